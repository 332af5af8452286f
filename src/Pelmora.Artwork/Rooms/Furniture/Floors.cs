/*
 * Paints the room's floor tiles as flat designs that join on all four sides. Tile wraps a painter
 * in a Design and clips it to the tile with its bleed, so a painter may draw over the edges
 * freely. The painters lay a ground first, then the pieces, then joints and highlights, because
 * later strokes cover earlier ones. Positions are in cells from 0 to 5, while stroke widths and
 * the radii of Dot are in pixels. A change to a pattern must keep what meets at 0 and at 5 in
 * step.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>
/// Floor tiles of 5 x 5 cells. Whatever leaves a tile at one edge comes in at the opposite one, and each tile reaches a
/// pixel under its neighbours, so that no seam shows.
/// </summary>
internal static class Floors
{
    /// <summary>
    /// In cells. Ground and clip thus run from -0.05 to 5.05, and a shape that should fill a tile
    /// to its rim has to use Low and High in place of 0 and 5.
    /// </summary>
    private const double Bleed = 0.05;
    private const double Low = -Bleed;
    private const double High = 5 + Bleed;

    public static readonly Design[] All =
    [
        Tile("Plank floor", Planks),
        Tile("Basket parquet", Basket),
        Tile("Checkered tiles", Chequers),
        Tile("Herringbone parquet", Herringbone),
        Tile("Carpet with blossoms", Blossoms),
        Tile("Mosaic", Mosaic),
        Tile("Octagon tiles", Octagons),
        Tile("Carpet with rings", Rings),
        Tile("Lawn", Lawn),
        Tile("Starry carpet", Stars),
        Tile("Stone slabs", Slabs),
        Tile("Striped carpet", Stripes),
    ];

    public const string EraserName = "DelFloor";

    /// <summary>What the room editor carries while tiles are taken away.</summary>
    public static readonly Design Eraser = Tile("Take away", (g, _) =>
    {
        g.Fill(Iso.Area(Low, Low, High, High), "F2785C", 0.45);
        g.Stroke(Iso.Area(0.25, 0.25, 4.75, 4.75, 0.4), "FFFFFF", 4, 0.9);
        // Both arms are drawn in the wide dark colour before either is drawn in the narrow light
        // one. Taken arm by arm, the dark rim of the second would cut through the light middle of
        // the first.
        foreach ((Tint colour, double width) in (ReadOnlySpan<(Tint, double)>)[("B23A2A", 13), ("FFF4DC", 7)])
        {
            g.Stroke(Iso.Top(0, Shape.Line(1.2, 2.5, 3.8, 2.5)), colour, width);
            g.Stroke(Iso.Top(0, Shape.Line(2.5, 1.2, 2.5, 3.8)), colour, width);
        }
    });

    /// <summary>
    /// The clip is held while the painter runs and is released afterwards, even if the painter
    /// throws. Without it, half rings and slanted planks at the rim would spill over the
    /// neighbouring tiles.
    /// </summary>
    private static Design Tile(string label, Action<Easel, Piece> draw) => new(label, 5, 5, 0, (g, p) =>
    {
        using (g.Clip(Iso.Area(Low, Low, High, High)))
        {
            draw(g, p);
        }
    });

    private static void Ground(Easel g, Tint colour) => g.Fill(Iso.Area(Low, Low, High, High), colour);

    private static void Line(Easel g, double x0, double y0, double x1, double y1, Tint colour, double width, double alpha) =>
        g.Stroke(Iso.Top(0, Shape.Line(x0, y0, x1, y1)), colour, width, alpha);

    /// <summary>
    /// The middle is given in cells and gets projected, but rx and ry are screen pixels. A dot that
    /// should look flat on the floor therefore needs an ry of about half its rx.
    /// </summary>
    private static void Dot(Easel g, double x, double y, double rx, double ry, Tint colour, double alpha = 1)
    {
        Spot p = Iso.At(x, y);
        g.Fill(Shape.Oval(p.X, p.Y, rx, ry), colour, alpha);
    }

    /// <summary>The main colour as a large quiet area.</summary>
    private static Tint Soft(Piece p) => p.Colour.Light(0.42);

    private static Tint Timber(Piece p) => p.Wood.Mix("EBC088", 0.62);

    /// <summary>
    /// Starts from Timber, so a stained floor still takes part of its tone from the piece's wood.
    /// </summary>
    private static Tint Stained(Piece p, Tint stain) => Timber(p).Mix(stain.Light(0.42), 0.7);

    private static void Planks(Easel g, Piece p)
    {
        // The second one is of darker wood, and the third would be the same.
        Tint wood = p.Round > 1 ? Stained(p, p.Accent) : Timber(p);
        Ground(g, wood);
        // One entry for each of the five rows: the x where two planks meet end to end.
        // Neighbouring rows differ, so the joints are staggered.
        ReadOnlySpan<double> joints = [0.9, 3.4, 1.9, 4.4, 2.7];
        // A negative tone darkens the plank by its absolute value, the others lighten it: -0.1
        // becomes Shade(0.1).
        ReadOnlySpan<double> tones = [0, 0.16, -0.1, 0.1, -0.04];
        for (int i = 0; i < 5; i++)
        {
            Tint plank = tones[i] < 0 ? wood.Shade(-tones[i]) : wood.Light(tones[i]);
            // The first and last planks reach out to the bleed, otherwise a strip of bare ground
            // would show along the seam.
            g.Fill(Iso.Area(Low, i == 0 ? Low : i, High, i == 4 ? High : i + 1), plank);
            foreach (var (across, from, length) in (ReadOnlySpan<(double, double, double)>)
                [(0.32, joints[i] + 0.6, 1.7), (0.68, joints[i] + 2.2, 1.5)])
            {
                // The start wraps round at 5 and the end stops there, so a line of grain doesn't
                // cross the seam. In row 1 the second line starts at 3.4 + 2.2 = 5.6, which
                // becomes 0.6, and ends at 2.1; the first starts at 4 and is cut from 5.7 to 5.
                double x0 = from % 5;
                double x1 = Math.Min(5, x0 + length);
                g.Stroke(Iso.Top(0, Shape.Curve(x0, i + across, (x0 + x1) / 2, i + across + 0.05, x1, i + across)), wood.Deep, 1.3, 0.34);
            }

            Line(g, joints[i], i + 0.04, joints[i], i + 0.96, wood.Deep, 1.6, 0.7);
            Dot(g, joints[i] + 0.22, i + 0.5, 1.2, 0.8, wood.Ink, 0.5);
        }

        // Six lines for five planks, as the edges at 0 and 5 both get one. The clip cuts those
        // two, and the adjoining tile draws the rest. They come after the planks, whose fills
        // would hide them.
        for (int i = 0; i <= 5; i++)
        {
            Line(g, Low, i, High, i, wood.Deep, 1.5, 0.65);
            Line(g, Low, i + 0.07, High, i + 0.07, wood.Glint, 1.1, 0.5);
        }
    }

    private static void Basket(Easel g, Piece p)
    {
        Tint wood = Timber(p).Shade(0.18);
        Ground(g, wood);
        ReadOnlySpan<double> tones = [0, 0.16, 0.05, 0.1];
        for (int i = 0; i < 2; i++)
        {
            for (int j = 0; j < 2; j++)
            {
                double x = i * 2.5;
                double y = j * 2.5;
                // Blocks whose i + j is even have their three slats along x, the others along y.
                // With two blocks each way, the change of direction also holds across the seam.
                bool along = (i + j) % 2 == 0;
                for (int s = 0; s < 3; s++)
                {
                    double a = s * 2.5 / 3;
                    double b = (s + 1) * 2.5 / 3;
                    g.Fill(along ? Iso.Area(x, y + a, x + 2.5, y + b) : Iso.Area(x + a, y, x + b, y + 2.5),
                        wood.Light(tones[((s * 3) + i + (j * 2)) % 4]));
                    if (along)
                    {
                        Line(g, x + 0.1, y + a + 0.07, x + 2.4, y + a + 0.07, wood.Glint, 1.1, 0.5);
                        Line(g, x, y + a, x + 2.5, y + a, wood.Deep, 1.3, 0.55);
                    }
                    else
                    {
                        Line(g, x + a + 0.07, y + 0.1, x + a + 0.07, y + 2.4, wood.Glint, 1.1, 0.5);
                        Line(g, x + a, y, x + a, y + 2.5, wood.Deep, 1.3, 0.55);
                    }
                }
            }
        }

        // The block borders go last, over the slats, and include 0 and 5 so that the seam looks
        // like the joints inside.
        for (double v = 0; v <= 5; v += 2.5)
        {
            Line(g, v, Low, v, High, wood.Deep, 1.5, 0.6);
            Line(g, Low, v, High, v, wood.Deep, 1.5, 0.6);
        }
    }

    private static void Chequers(Easel g, Piece p)
    {
        Ground(g, "DCCDB2");
        for (int i = 0; i < 2; i++)
        {
            for (int j = 0; j < 2; j++)
            {
                double x = i * 2.5;
                double y = j * 2.5;
                // Two tiles each way is an even number, so light and coloured tiles still
                // alternate where one floor tile meets the next.
                Tint tile = (i + j) % 2 == 0 ? "FBF0DA" : Soft(p);
                // The inset of 0.06 on all sides leaves the ground visible as a joint 0.12 wide.
                g.Fill(Iso.Area(x + 0.06, y + 0.06, x + 2.44, y + 2.44, 0.18), tile);
                g.Stroke(Iso.Top(0, Shape.Line(x + 0.2, y + 2.2, x + 0.2, y + 0.2, x + 2.2, y + 0.2)), "FFFFFF", 1.4, 0.6);
                Shape vein = (i + j) % 2 == 0
                    ? Shape.Curve(x + 0.5, y + 1.9, x + 1.1, y + 1.5, x + 1.9, y + 1.7)
                    : Shape.Curve(x + 0.6, y + 0.8, x + 1.3, y + 1.1, x + 2, y + 0.7);
                g.Stroke(Iso.Top(0, vein), tile.Shade(0.35), 1.3, 0.35);
            }
        }
    }

    private static void Octagons(Easel g, Piece p)
    {
        Tint clay = p.Colour.Mix("E5A27B", 0.45).Light(0.2);
        Ground(g, clay.Deep.Light(0.25));
        // How far the corners of the octagons are cut back, in cells. The little diamonds below
        // take their size from it, so the two change together.
        const double Cut = 0.62;
        ReadOnlySpan<double> tones = [0, 0.07, 0.12, 0.03];
        for (int i = 0; i < 2; i++)
        {
            for (int j = 0; j < 2; j++)
            {
                double x = i * 2.5;
                double y = j * 2.5;
                g.Fill(
                    Iso.Top(
                        0,
                        Shape.Line(
                            x + Cut, y + 0.06, x + 2.5 - Cut, y + 0.06, x + 2.44, y + Cut, x + 2.44, y + 2.5 - Cut, x + 2.5 - Cut, y + 2.44,
                            x + Cut, y + 2.44, x + 0.06, y + 2.5 - Cut, x + 0.06, y + Cut).Close()),
                    clay.Light(tones[(i * 2) + j]));
                g.Stroke(
                    Iso.Top(0, Shape.Line(x + 0.14, y + 1.8, x + 0.14, y + Cut + 0.05, x + Cut + 0.05, y + 0.14, x + 1.8, y + 0.14)),
                    clay.Glint, 1.4, 0.6);
            }
        }

        // Three by three corners, those on the rim included. The clip leaves a half or a quarter
        // of the outer diamonds, and the adjoining tiles supply the rest.
        for (int i = 0; i <= 2; i++)
        {
            for (int j = 0; j <= 2; j++)
            {
                double x = i * 2.5;
                double y = j * 2.5;
                Shape Diamond(double r) => Iso.Top(0, Shape.Line(x, y - r, x + r, y, x, y + r, x - r, y).Close());
                // The cut side of an octagon lies where the distances along x and y from the
                // corner add up to 0.62 + 0.06 = 0.68. This diamond ends at a sum of 0.5, and the
                // ground between them forms the joint.
                g.Fill(Diamond(Cut - 0.12), "FBEBCD");
                g.Fill(Diamond(0.22), p.Accent.Mix("6FB3CF", 0.4));
            }
        }
    }

    private static void Blossoms(Easel g, Piece p)
    {
        Tint wool = Soft(p).Light(0.15);
        Ground(g, wool);
        for (int i = 0; i < 5; i++)
        {
            for (int j = 0; j < 5; j++)
            {
                // Puts one blossom in each row and each column: at j = 0, 3, 1, 4 and 2 for i = 0
                // to 4. The rule repeats after five cells, so the spacing carries on over the
                // seam. The other cells get a short dash.
                if (((i * 2) + j) % 5 == 0)
                {
                    Dot(g, i + 0.5, j + 0.5, 5.4, 2.9, wool.Glint, 0.95);
                    Dot(g, i + 0.5, j + 0.5, 2.1, 1.2, p.Accent.Light(0.3));
                    continue;
                }

                Spot s = Iso.At(i + 0.5, j + 0.5);
                g.Stroke(Shape.Line(s.X - 2.5, s.Y - 0.6, s.X + 2.5, s.Y + 0.6),
                    (i + j) % 2 == 0 ? wool.Shade(0.3) : wool.Light(0.4), 1.5, 0.9);
            }
        }
    }

    private static void Mosaic(Easel g, Piece p)
    {
        Tint stone = Soft(p);
        Ground(g, stone.Glint);
        ReadOnlySpan<double> tones = [0, 0.18, -0.15, 0.3, 0.08];
        for (int i = 0; i < 5; i++)
        {
            for (int j = 0; j < 5; j++)
            {
                // The product i * j breaks up the diagonals that a plain sum would show. Cell (1,
                // 0) gets index 2 and is shaded by 0.15; cell (1, 1) gives 6, so index 1, and is
                // lightened by 0.18.
                double tone = tones[((i * 2) + (j * 3) + (i * j)) % 5];
                // The fixed colour wins over the tone and falls on two cells, (0, 2) and (3, 3),
                // where the sums are 4 and 15.
                Tint tile = ((i * 3) + (j * 2)) % 11 == 4 ? "F7D9A0" : tone < 0 ? stone.Shade(-tone) : stone.Light(tone);
                g.Fill(Iso.Area(i + 0.06, j + 0.06, i + 0.94, j + 0.94, 0.14), tile);
                g.Stroke(Iso.Top(0, Shape.Line(i + 0.18, j + 0.7, i + 0.18, j + 0.18, i + 0.7, j + 0.18)), "FFFFFF", 1.1, 0.6);
            }
        }
    }

    private static void Herringbone(Easel g, Piece p)
    {
        Tint wood = p.Again ? Stained(p, p.Colour) : Timber(p).Light(0.08);
        Ground(g, wood);
        ReadOnlySpan<double> tones = [0, 0.2, 0.08, 0.14];
        for (int column = 0; column < 2; column++)
        {
            // Slanted planks have to start well above the tile to fill it: the one at i = -2
            // begins at y = -2.5 and comes down to 0 at x = 2.5. What lies outside is clipped.
            for (int i = -3; i < 6; i++)
            {
                double x = column * 2.5;
                double y = i * 1.25;
                // The left column falls by 2.5 and the right one rises by the same, starting at
                // the height where the left one ends. So they meet in a point at x = 2.5, and
                // again at the seam between two tiles.
                double fall = column == 0 ? 2.5 : -2.5;
                double start = column == 0 ? y : y + 2.5;
                Shape plank = Iso.Top(0,
                    Shape.Line(x, start, x + 2.5, start + fall, x + 2.5, start + fall + 1.25, x, start + 1.25).Close());
                // Adding 8 keeps the remainder from going negative. Four planks of 1.25 make up
                // the 5 cells of a tile, so a tone that repeats after four matches at the seam: i
                // = -3 and i = 1 both give 1.
                int tone = (((i + 8) % 4) + column) % 4;
                g.Fill(plank, wood.Light(tones[tone]));
                g.Stroke(plank, wood.Deep, 1.3, 0.5);
                g.Stroke(
                    Iso.Top(0, Shape.Line(x + 0.1, start + (0.12 * 1) + (0.1 * fall / 2.5), x + 2.4, start + 0.12 + (2.4 * fall / 2.5))),
                    wood.Glint, 1, 0.45);
            }
        }
    }

    private static void Rings(Easel g, Piece p)
    {
        Tint wool = Soft(p);
        Ground(g, wool);
        // The rings at the corners are cut to quarters, which four tiles join into whole ones. The
        // middle is about 3.54 cells from a corner, more than twice the radius of 1.5, so the
        // rings stay apart.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0, 0), (5, 0), (0, 5), (5, 5), (2.5, 2.5)])
        {
            g.Stroke(Iso.Top(0, Shape.Oval(x, y, 1.5, 1.5)), wool.Glint, 4, 0.9);
            g.Stroke(Iso.Top(0, Shape.Oval(x, y, 0.9, 0.9)), p.Accent.Light(0.25), 3, 0.85);
            Dot(g, x, y, 6, 3, p.Second.Light(0.2), 0.9);
        }

        // These lie halfway along the edges; each tile shows one half of the dot and its neighbour
        // the other.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(2.5, 0), (2.5, 5), (0, 2.5), (5, 2.5)])
        {
            Dot(g, x, y, 5, 2.5, wool.Shade(0.3), 0.7);
        }
    }

    private static void Slabs(Easel g, Piece p)
    {
        Tint stone = Palette.Stone.Mix(Soft(p), p.Again ? 0.8 : 0.35).Light(0.3);
        Ground(g, stone.Deep.Light(0.2));
        foreach (var (x0, y0, x1, y1, tone) in (ReadOnlySpan<(double, double, double, double, double)>)
        [
            (0, 0, 3, 2, 0), (3, 0, 5, 3, 0.14), (0, 2, 2, 5, 0.2), (2, 2, 3, 3, 0.08), (2, 3, 5, 5, 0.04),
        ])
        {
            g.Fill(Iso.Area(x0 + 0.07, y0 + 0.07, x1 - 0.07, y1 - 0.07, 0.22), stone.Light(tone));
            g.Stroke(Iso.Top(0, Shape.Line(x0 + 0.2, y1 - 0.4, x0 + 0.2, y0 + 0.2, x1 - 0.4, y0 + 0.2)), "FFFFFF", 1.3, 0.45);
            Dot(g, ((x0 + x1) / 2) + 0.3, ((y0 + y1) / 2) + 0.2, 2.4, 1.1, stone.Deep, 0.25);
        }
    }

    private static void Stars(Easel g, Piece p)
    {
        Tint night = p.Colour.Mix("5C6CA0", 0.55).Light(0.12);
        Ground(g, night);
        foreach (var (x, y, r) in (ReadOnlySpan<(double, double, double)>)
        [
            (1, 1.2, 0.5), (3.6, 0.8, 0.3), (2.5, 2.6, 0.42), (4.3, 3.3, 0.5), (1.1, 3.9, 0.32), (3, 4.4, 0.28),
        ])
        {
            // The x position also serves as part of the angle, which turns the stars differently
            // without a further number in the list.
            g.Fill(Iso.Top(0, Shape.Star(x, y, r, inner: 0.45, turn: x + (Math.PI / 2))), "FFE3A0", 0.95);
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
            [(2.2, 0.7), (0.5, 2.5), (3.5, 2), (2, 3.5), (4.6, 1.8), (4.4, 4.6), (0.5, 4.8)])
        {
            Dot(g, x, y, 1.8, 1, "E6EBFA", 0.9);
        }
    }

    private static void Lawn(Easel g, Piece p)
    {
        Tint grass = p.Again ? "92C07C" : "A9CF83";
        Ground(g, grass);
        var scatter = new Pick("lawn");
        for (int i = 0; i < 26; i++)
        {
            // The margin of 0.3 keeps the roots of the tufts off the edges, so the seam needs no
            // matching tuft. The blades themselves are drawn in pixels around the projected spot.
            double x = scatter.Between(0.3, 4.7);
            double y = scatter.Between(0.3, 4.7);
            Spot s = Iso.At(x, y);
            g.Stroke(
                Shape.Line(s.X - 4, s.Y - 3, s.X - 1.5, s.Y + 1, s.X, s.Y - 5, s.X + 2, s.Y + 1, s.X + 5, s.Y - 3),
                i % 2 == 0 ? grass.Shade(0.5) : grass.Light(0.5), 1.6, 0.7);
            // Flowers grow at i = 0, 8, 16 and 24, cream at 0 and 16 and in the accent at the
            // other two. If the piece is Again, the nine other even tufts get one in the main
            // colour.
            if (i % 8 == 0)
            {
                Dot(g, x + 0.2, y, 3, 2.4, i % 16 == 0 ? Palette.Cream : p.Accent);
            }
            else if (p.Again && i % 2 == 0)
            {
                Dot(g, x + 0.2, y, 3.4, 2.6, p.Colour);
            }
        }
    }

    private static void Stripes(Easel g, Piece p)
    {
        Tint wool = Soft(p);
        Ground(g, wool);
        // The bands run the full length in x. Across the seam in y the gap is 0.3 + 0.4 = 0.7, the
        // same as between the bands that end at 2.2 and start at 2.9.
        g.Fill(Iso.Area(Low, 0.4, High, 1.4), wool.Glint, 0.85);
        g.Fill(Iso.Area(Low, 1.9, High, 2.2), p.Accent.Light(0.2), 0.85);
        g.Fill(Iso.Area(Low, 2.9, High, 3.9), wool.Shade(0.22));
        g.Fill(Iso.Area(Low, 4.4, High, 4.7), p.Second.Light(0.2), 0.85);
        // Ten fine threads from 0.25 to 4.75; the distance over the seam is again 0.5.
        for (double x = 0.25; x < 5; x += 0.5)
        {
            Line(g, x, Low, x, High, wool.Deep, 0.9, 0.13);
        }
    }
}
