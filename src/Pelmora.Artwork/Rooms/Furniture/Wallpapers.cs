/*
 * Paints lengths of wallpaper that can stand side by side without a visible joint. Paper turns a
 * pattern method into a Design: it clips to the piece, runs the pattern and shades the foot of the
 * wall. Patterns work in flat u and v, and On slants their shapes into the plane of the wall. They
 * lay a ground first, then the motifs, and finish with Edges, Panels or Skirting and Rail, which
 * cover the loose ends of the motifs. To join up, a pattern has to repeat after 100 pixels of u,
 * keep its motifs clear of the sides, or draw them through Wrapped.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>
/// Pieces of wall, five cells long. They are drawn for the wall at the left, whose foot runs from the anchor 100 pixels to
/// the left and 50 down, and mirrored for the other one. Drawings count u along the wall and v up, both in pixels. Up to 28
/// pieces are seen at once: patterns are small and pale.
/// </summary>
internal static class Wallpapers
{
    /// <summary>
    /// Height of a piece in pixels, used for the Design, for the clip and as the line from which
    /// Rail hangs.
    /// </summary>
    public const double High = 440;

    private const double Wide = 100;
    /// <summary>
    /// Paint goes one pixel past both sides, so neighbours overlap a little instead of leaving a
    /// hairline between them.
    /// </summary>
    private const double Bleed = 1;

    private static readonly Tint board = "FFF6E4";

    /// <summary>
    /// Paper stores the pattern method in a delegate and does not run it here, so filling the list
    /// paints nothing.
    /// </summary>
    public static readonly Design[] All =
    [
        Paper("Sprigs", Sprigs),
        Paper("Stripes over panels", Stripes),
        Paper("Night sky", Night),
        Paper("Rose trellis", Trellis),
        Paper("Kitchen tiles", Tiles),
        Paper("Waves and bubbles", Waves),
        Paper("Brick wall", Bricks),
        Paper("Polka dots", Dots),
        Paper("Wooden boards", Boards),
        Paper("Clouds", Clouds),
        Paper("Chevrons", Chevrons),
        Paper("Leaves over panels", Leaves),
    ];

    /// <summary>
    /// The clip lets patterns overshoot the piece freely, which Trellis, Bricks, Chevrons and
    /// others rely on.
    /// </summary>
    private static Design Paper(string label, Action<Easel, Piece> draw) => new(label, 5, 5, (int)High, (g, p) =>
    {
        using (g.Clip(Area(-Bleed, 0, Wide + Bleed, High)))
        {
            draw(g, p);
            // A faint shade, from nothing at v = 110 to a tenth at the floor. It comes last so
            // that it darkens the skirting too.
            g.Fill(Area(-Bleed, 0, Wide + Bleed, 110), Fall(110, "8A5A4A", 0, 0, "8A5A4A", 0.10));
        }
    });

    /// <summary>
    /// Flips u to run left, drops half a pixel for each pixel of u, and turns v to point up. The
    /// corner (100, 440) lands on (-100, -390). Upright lines stay upright; circles come out
    /// slanted.
    /// </summary>
    private static Shape On(Shape flat) => flat.Map(p => new Spot(-p.X, (p.X / 2) - p.Y));

    /// <summary>
    /// Takes two opposite corners, lower one first, whereas Shape.Box wants a corner and a size.
    /// </summary>
    private static Shape Area(double u0, double v0, double u1, double v1, double radius = 0) =>
        On(Shape.Box(u0, v0, u1 - u0, v1 - v0, radius));

    private static void Ground(Easel g, Tint colour) => g.Fill(Area(-Bleed, 0, Wide + Bleed, High), colour);

    private static Tint Soft(Piece p) => p.Colour.Light(0.6).Mix("FBF0DC", 0.25);

    /// <summary>
    /// A change of tone from one height to another that follows the lean of the piece, so that neighbours meet without a step.
    /// </summary>
    private static Fade Fall(double from, Tint colour, double alpha, double to, Tint last, double lastAlpha)
    {
        // Lines of equal v run along (-2, 1) on the screen, so the fade must run along (1, 2) to
        // stay level with the wall. A point (x, y) has v = -x / 2 - y, which makes the end point's
        // v equal from - 2.5 * lean, that is, to. From 440 to 150 lean is 116 and the end is (116,
        // -208), where v is 150 again.
        double lean = ((2 * from) - (2 * to)) / 5;
        return Fade.Along(0, -from, lean, -from + (2 * lean), (0, colour, alpha), (1, last, lastAlpha));
    }

    private static void Skirting(Easel g, Tint colour, double height = 26)
    {
        // The lighter top strip and the dark foot lie over this fill, so it goes first. The shadow
        // reaches 3 above height, onto the wall, so the pattern must already be there.
        g.Fill(Area(-Bleed, 0, Wide + Bleed, height), colour);
        g.Fill(Area(-Bleed, height - 4, Wide + Bleed, height), colour.Light(0.65));
        g.Fill(Area(-Bleed, height, Wide + Bleed, height + 3), colour.Shade(0.9), 0.28);
        g.Fill(Area(-Bleed, 0, Wide + Bleed, 3), colour.Shade(0.9), 0.5);
    }

    private static void Rail(Easel g, Tint colour)
    {
        g.Fill(Area(-Bleed, High - 13, Wide + Bleed, High), colour);
        // A shadow on the paper below the rail, which is why the rail is painted after the
        // pattern.
        g.Fill(Area(-Bleed, High - 15.5, Wide + Bleed, High - 13), colour.Shade(0.9), 0.35);
        g.Fill(Area(-Bleed, High - 5, Wide + Bleed, High), colour.Light(0.6));
    }

    /// <summary>
    /// The usual last step of a pattern without panels: it hides motifs that run into the floor or
    /// the top.
    /// </summary>
    private static void Edges(Easel g, Tint colour)
    {
        Skirting(g, colour);
        Rail(g, colour);
    }

    private static void Panels(Easel g, Tint colour, double height, int count)
    {
        // Hides whatever the pattern painted below height, so callers can start their motifs a
        // little lower than that.
        g.Fill(Area(-Bleed, 0, Wide + Bleed, height), colour);
        double width = Wide / count;
        for (int i = 0; i < count; i++)
        {
            // A margin of 7 at both ends of a panel gives gaps of 14, also across the joint with
            // the next piece. With two panels they span 7 to 43 and 57 to 93. The height must be
            // above 52, or nothing is left between 36 and height - 16.
            Shape panel = Area((i * width) + 7, 36, ((i + 1) * width) - 7, height - 16, 4);
            g.Fill(panel, colour.Light(0.35));
            g.Stroke(panel, colour.Shade(0.9), 1.6, 0.55);
            g.Stroke(On(Shape.Line((i * width) + 9, height - 18.5, ((i + 1) * width) - 9, height - 18.5)), colour.Shade(0.8), 1.6, 0.35);
        }

        g.Fill(Area(-Bleed, height - 7, Wide + Bleed, height), colour.Light(0.55));
        g.Fill(Area(-Bleed, height - 9, Wide + Bleed, height - 7), colour.Shade(0.9), 0.45);
        g.Fill(Area(-Bleed, height, Wide + Bleed, height + 3), colour.Shade(0.9), 0.22);
        // Includes skirting and rail, so a pattern that calls Panels does not call Edges.
        Skirting(g, colour, 24);
        Rail(g, colour);
    }

    /// <summary>Runs a drawing at u and, when it crosses an edge of the piece, at the other edge too.</summary>
    private static void Wrapped(double u, double reach, Action<double> draw)
    {
        draw(u);
        // A motif near one side is repeated a full width away, where it supplies the part that the
        // clip cuts off the neighbour's copy. Reach is the motif's half width. It expects u from 0
        // to 100 and a reach of at most 50, since just one side is tested.
        if (u < reach)
        {
            draw(u + Wide);
        }
        else if (u > Wide - reach)
        {
            draw(u - Wide);
        }
    }

    private static void Sprigs(Easel g, Piece p)
    {
        Ground(g, Soft(p).Mix("FBE9C8", 0.5));
        Tint leaf = "A9C58F";
        Tint bud = p.Colour.Mix("EFA98C", 0.4);
        for (int row = 0; row < 8; row++)
        {
            for (int i = 0; i < 2; i++)
            {
                double v = 55 + (row * 48);
                // Even rows stand at 25 and 75, odd ones at 50 and 100, which the remainder turns
                // into 0. That sprig is within 12 of the side, so Wrapped draws it at 0 and at
                // 100.
                Wrapped((25 + (i * 50) + (row % 2 == 0 ? 0 : 25)) % Wide, 12, u =>
                {
                    g.Stroke(On(Shape.Curve(u, v - 9, u + 1, v, u, v + 8)), leaf, 1.8);
                    g.Fill(On(Shape.Blob(u, v - 3, u + 6, v, u + 9, v + 5, u + 3, v + 3)), leaf);
                    g.Fill(On(Shape.Blob(u, v - 5, u - 6, v - 2, u - 9, v + 3, u - 3, v + 1)), leaf);
                    g.Fill(On(Shape.Oval(u, v + 11, 3.6, 3.6)), bud);
                });
            }
        }

        Edges(g, board);
    }

    private static void Stripes(Easel g, Piece p)
    {
        Tint paper = Soft(p);
        Ground(g, paper);
        for (int i = 0; i < 4; i++)
        {
            // Stripes repeat every 25 pixels, four to a piece, so the rhythm carries on across the
            // joint. They start at 140 and the panels cover them up to 146.
            g.Fill(Area((i * 25) + 6, 140, (i * 25) + 18, High), paper.Shade(0.22));
            g.Stroke(On(Shape.Line((i * 25) + 21.5, 140, (i * 25) + 21.5, High)), "FFFFFF", 1.5, 0.6);
        }

        Panels(g, board, 146, 2);
    }

    private static void Night(Easel g, Piece p)
    {
        Tint sky = p.Colour.Mix("414E7A", 0.7);
        // The tone changes between the top and 150, where the panels begin, so the whole fade
        // stays in view.
        g.Fill(Area(-Bleed, 0, Wide + Bleed, High), Fall(High, sky.Shade(0.4), 1, 150, sky.Light(0.16), 1));
        // Places are chosen by hand: the stars and the dots below keep clear of the sides, so they
        // need no Wrapped, and lie above the panels.
        foreach (var (u, v, r) in (ReadOnlySpan<(double, double, double)>)
        [
            (22, 190, 5), (70, 214, 3.4), (44, 252, 3), (84, 276, 5.2),
            (16, 300, 3.2), (54, 326, 5), (86, 360, 3), (26, 372, 4.4), (62, 400, 3),
        ])
        {
            g.Fill(On(Shape.Star(u, v, r, inner: 0.45, turn: 0.2 + (Math.PI / 2))), "FFE3A0");
        }

        foreach (var (u, v) in
            (ReadOnlySpan<(double, double)>)
                [(50, 196), (10, 240), (88, 238), (30, 276), (66, 300), (38, 346), (74, 384), (8, 344), (46, 412)])
        {
            g.Fill(On(Shape.Oval(u, v, 1.5, 1.5)), "D8DEF4", 0.9);
        }

        Panels(g, "E3B57C", 150, 2);
    }

    private static void Trellis(Easel g, Piece p)
    {
        Tint paper = Soft(p);
        Ground(g, paper);
        for (int row = 0; row < 9; row++)
        {
            for (int i = 0; i < 2; i++)
            {
                double v = 18 + (row * 50);
                // Two diagonals cross in a square of 50, at (25, v + 25). Stacked squares make
                // lozenges, and nine rows reach v = 468, past the top, where the clip ends them.
                g.Stroke(On(Shape.Line(i * 50, v, (i * 50) + 50, v + 50)), paper.Glint, 3.4);
                g.Stroke(On(Shape.Line((i * 50) + 50, v, i * 50, v + 50)), paper.Glint, 3.4);
            }
        }

        Tint rose = p.Colour.Light(0.18);
        for (int row = 0; row < 8; row++)
        {
            foreach (double u in (ReadOnlySpan<double>)[25, 75])
            {
                // A rose sits in the middle of a lozenge: between the crossings at 43 and 93 above
                // u = 25 lies 68. It has one row fewer than the trellis because a lozenge needs
                // two rows of squares.
                double v = 68 + (row * 50);
                // Four petals around the centre, with the upper one lightest; the pale heart is
                // painted over their inner ends.
                foreach (var (du, dv, tone) in (ReadOnlySpan<(double, double, double)>)
                    [(-4.6, 0, 0), (4.6, 0, 0), (0, 4.6, 0.25), (0, -4.6, 0.05)])
                {
                    g.Fill(On(Shape.Oval(u + du, v + dv, 4.2, 4.2)), rose.Light(tone));
                }

                g.Fill(On(Shape.Oval(u, v, 2.9, 2.9)), "FFF1D6");
            }
        }

        Edges(g, board);
    }

    private static void Tiles(Easel g, Piece p)
    {
        Tint band = p.Colour.Light(0.12);
        Ground(g, "FCEBCB");
        // The joints between the tiles are this fill showing through, as tiles stay 1.2 inside
        // their cells. It ends at 268, under the band painted below.
        g.Fill(Area(-Bleed, 0, Wide + Bleed, 268), "D9D3C4");
        Tint[] glaze = ["FFFBF1", "FBF4E6", "FFF8EC"];
        for (int row = 0; row < 12; row++)
        {
            double v = 26 + (row * 20);
            // Starts at -1 because odd rows are shifted by 25, and the tile at u = -25 fills their
            // first half cell.
            for (int i = -1; i < 3; i++)
            {
                double u = (i * 50) + (row % 2 == 0 ? 0 : 25);
                double from = Math.Max(-Bleed, u + 1.2);
                double to = Math.Min(Wide + Bleed, u + 48.8);
                // Tiles wholly outside are left out. In an even row i = -1 gives from = -1 and to
                // = -1.2, and i = 2 gives 101.2 and 101.
                if (to <= from)
                {
                    continue;
                }

                // Tiles cut by a side get square corners so that the halves meet in a straight
                // joint. The 3 added to the index keeps it from going below zero for i = -1, since
                // a remainder in C# takes the sign of the left operand: row 0 gives 1.
                g.Fill(Area(from, v + 1.2, to, v + 18.8, u < 0 || u + 50 > Wide ? 0 : 2),
                    row == 10 ? band : glaze[(row + (i * 2) + 3) % 3]);
                g.Stroke(On(Shape.Line(Math.Max(from, u + 3), v + 17, to - 2, v + 17)), "FFFFFF", 1.2, 0.8);
            }
        }

        g.Fill(Area(-Bleed, 264, Wide + Bleed, 272), band.Shade(0.2));
        g.Fill(Area(-Bleed, 269, Wide + Bleed, 272), band.Glint);
        Skirting(g, band, 22);
        Rail(g, band);
    }

    private static void Waves(Easel g, Piece p)
    {
        Tint water = p.Colour.Mix("73B7D6", 0.5);
        g.Fill(Area(-Bleed, 0, Wide + Bleed, High), Fall(High, water.Light(0.55), 1, 150, water.Light(0.75), 1));
        foreach (var (u, v, r) in (ReadOnlySpan<(double, double, double)>)
        [
            (24, 196, 9), (70, 176, 5), (80, 232, 11), (40, 250, 5), (14, 290, 6), (56, 300, 8.5), (88, 330, 5),
            (28, 352, 10.5), (66, 378, 6), (44, 404, 4), (88, 402, 7), (9, 238, 3.5),
        ])
        {
            g.Fill(On(Shape.Oval(u, v, r, r)), "F4FBFC", 0.75);
            g.Stroke(On(Shape.Oval(u, v, r, r)), water.Light(0.3), 1.5, 0.8);
            // On flips u, so a smaller u lies further right: the glint sits at the upper right of
            // the bubble on the left wall.
            g.Fill(On(Shape.Oval(u - (r * 0.35), v + (r * 0.35), r * 0.28, r * 0.28)), "FFFFFF");
        }

        for (int row = 0; row < 3; row++)
        {
            // Rows go from 138 down to 66, the lower ones painted later and lightened less, so
            // that they stand in front of the higher ones.
            double top = 138 - (row * 36);
            for (int i = -1; i < 5; i++)
            {
                double u = (i * 25) + (row % 2 == 0 ? 0 : 12.5);
                // Each wave is a column down to the floor, widened by 0.7 on both sides so that
                // neighbouring columns overlap without a gap. The crest is stroked separately
                // without that widening.
                g.Fill(
                    On(new Shape().From(u - 0.7, 0).To(u - 0.7, top - 8.5).To(u, top - 8)
                        .Bend(u + 5, top + 8, u + 20, top + 8, u + 25, top - 8).To(u + 25.7, top - 8.5).To(u + 25.7, 0).Close()),
                    water.Light(0.42 - (row * 0.2)));
                g.Stroke(On(new Shape().From(u, top - 8).Bend(u + 5, top + 8, u + 20, top + 8, u + 25, top - 8)),
                    water.Light(0.85), 2.4, 0.9);
            }
        }

        Edges(g, board);
    }

    private static void Bricks(Easel g, Piece p)
    {
        Tint clay = p.Colour.Mix("E0A386", 0.5).Light(0.22);
        // This lighter ground is the mortar: bricks stay 1.6 inside their cells, which leaves
        // joints of 3.2.
        Ground(g, clay.Light(0.6));
        ReadOnlySpan<double> tones = [0, 0.12, 0.05, 0.18, 0.09];
        for (int row = 0; row < 22; row++)
        {
            double v = row * 20;
            for (int i = -1; i < 3; i++)
            {
                double u = (i * 50) + (row % 2 == 0 ? 0 : 25);
                // The tone depends on whether i is odd or even, so bricks two places apart match.
                // In odd rows the halves at u = -25 and u = 75 belong to one brick across the
                // joint: in row 1 both get index 3. Adding 3 keeps the remainder from going
                // negative.
                Tint brick = clay.Light(tones[((row * 3) + ((i + 3) % 2 * 2)) % 5]);
                g.Fill(Area(u + 1.6, v + 1.6, u + 48.4, v + 18.4, 2), brick);
                g.Stroke(On(Shape.Line(u + 4, v + 16.4, u + 46, v + 16.4)), brick.Glint, 1.2, 0.5);
            }
        }

        Edges(g, board);
    }

    private static void Dots(Easel g, Piece p)
    {
        Tint paper = Soft(p);
        Ground(g, paper);
        for (int row = 0; row < 14; row++)
        {
            for (int i = 0; i < 3; i++)
            {
                double v = 46 + (row * 29);
                // The accent moves one dot per row, which gives diagonals. Three dots to a piece
                // and a cycle of three let them run on into the next piece.
                Tint dot = (row + i) % 3 == 0 ? p.Accent.Light(0.35) : "FFFFFF";
                // The step is a third of the width, so the gap across the joint equals the others:
                // after 74.67 comes 108, the next piece's 8.
                Wrapped((i * 33.333) + (row % 2 == 0 ? 8 : 24.7), 8, u => g.Fill(On(Shape.Oval(u, v, 5, 5)), dot, 0.85));
            }
        }

        Edges(g, board);
    }

    private static void Boards(Easel g, Piece p)
    {
        Tint wood = p.Again ? Soft(p) : p.Wood.Mix("F1D9B0", 0.62);
        Ground(g, wood);
        for (int i = 0; i < 5; i++)
        {
            g.Fill(Area(i * 20, 0, (i * 20) + 20, High), wood.Light(i % 2 == 0 ? 0.05 : 0.2));
            g.Stroke(On(Shape.Line((i * 20) + 1.5, 26, (i * 20) + 1.5, High)), wood.Glint, 1.3, 0.6);
            for (int k = 0; k < 3; k++)
            {
                // Scatters the grain without a random source, so a board looks the same on every
                // drawing. For i = 1 and k = 2, 97 + 262 = 359 leaves 29, so v is 99. Starts lie
                // between 70 and 399, and the rail hides what runs too high.
                double v = 70 + (((i * 97) + (k * 131)) % 330);
                g.Stroke(On(Shape.Curve((i * 20) + 10, v, (i * 20) + 12, v + 26, (i * 20) + 9, v + 54)), wood.Deep, 1.2, 0.3);
            }
        }

        // The joints have their own loop because the fill of the next board would cover half of
        // the line before it. Six lines include both sides of the piece, where the neighbour
        // supplies the other half.
        for (int i = 0; i <= 5; i++)
        {
            g.Stroke(On(Shape.Line(i * 20, 0, i * 20, High)), wood.Deep, 1.5, 0.5);
        }

        Edges(g, p.Again ? board : p.Wood.Mix(board, 0.3));
    }

    private static void Clouds(Easel g, Piece p)
    {
        Tint sky = Soft(p).Mix("CDE9F5", p.Again ? 0 : 0.55);
        g.Fill(Area(-Bleed, 0, Wide + Bleed, High), Fall(High, sky.Shade(0.2), 1, 60, sky.Light(0.4), 1));
        foreach (var (middle, v, size) in (ReadOnlySpan<(double, double, double)>)
            [(30, 96, 1), (84, 172, 0.8), (28, 244, 0.9), (80, 316, 1), (30, 384, 0.75)])
        {
            // Clouds are up to 20 wide on either side of the middle. Those at 84 and 80 are within
            // 24 of the side and are drawn again at -16 and -20.
            Wrapped(middle, 24, u =>
            {
                // Four overlapping puffs, whose offsets and radii shrink together with size.
                foreach (var (du, dv, r) in (ReadOnlySpan<(double, double, double)>)[(-12, 0, 8), (0, 4, 11), (12, 0, 8), (0, -3, 9)])
                {
                    g.Fill(On(Shape.Oval(u + (du * size), v + (dv * size), r * size, r * size * 0.85)), "FFFFFF", 0.9);
                }
            });
        }

        Edges(g, board);
    }

    private static void Chevrons(Easel g, Piece p)
    {
        Tint paper = Soft(p);
        Ground(g, paper);
        for (int row = 0; row < 15; row++)
        {
            double v = 20 + (row * 30);
            // Starts a step outside the piece, at a low point, so the stroke crosses the side at
            // full width and with the right slope.
            var line = new Shape().From(-25, v);
            for (int i = 0; i < 6; i++)
            {
                // To is called for its effect on line. Even steps are high and odd ones low, so a
                // zigzag takes 50 pixels and two fit in a piece.
                line.To(i * 25, v + (i % 2 == 0 ? 18 : 0));
            }

            g.Stroke(On(line), row % 3 == 0 ? p.Accent.Light(0.45) : paper.Shade(0.28), 6, 0.75);
        }

        Edges(g, board);
    }

    private static void Leaves(Easel g, Piece p)
    {
        Tint paper = Soft(p).Mix("F4F1DC", p.Again ? 0 : 0.4);
        Ground(g, paper);
        Tint leaf = p.Colour.Mix("8DBB8B", p.Again ? 0.15 : 0.55).Light(0.2);
        for (int row = 0; row < 4; row++)
        {
            foreach (var (middle, lift) in (ReadOnlySpan<(double, double)>)[(25, 0), (75, 38)])
            {
                // The second column is lifted by 38, half of the row step of 76, so the twigs
                // stand in a staggered pattern. The lowest starts at 158, clear of the panels.
                double v = 158 + lift + (row * 76);
                g.Stroke(On(Shape.Curve(middle, v, middle + 3, v + 24, middle, v + 54)), leaf.Shade(0.4), 2);
                for (int i = 0; i < 4; i++)
                {
                    // Pairs of leaves at 8, 19, 30 and 41 up the twig. They reach 17 to either
                    // side, from 8 to 42 and from 58 to 92, so none crosses a side.
                    double at = v + 8 + (i * 11);
                    g.Fill(On(Shape.Blob(middle, at, middle + 10, at + 4, middle + 17, at + 13, middle + 6, at + 10)), leaf);
                    g.Fill(On(Shape.Blob(middle, at, middle - 10, at + 4, middle - 17, at + 13, middle - 6, at + 10)), leaf.Light(0.2));
                }
            }
        }

        Panels(g, board, 146, 2);
    }
}
