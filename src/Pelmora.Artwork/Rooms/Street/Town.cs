/*
 * Draws single things of a town onto an Easel from a footprint in grid cells and heights in a
 * finer unit. Only the faces toward larger x (Iso.Front) and larger y (Iso.Side) get details, as
 * those are the ones in view. Each method paints its own parts from back to front, but nothing
 * here sorts one thing against another, so callers must draw farther things first. House builds on
 * Window, Roof and Edge, while Car maps one set of flat drawings onto either direction. The only
 * shared state is three fixed tints.
 */
namespace Pelmora.Artwork.Rooms.Street;

/// <summary>Houses, cars and what else stands along a street.</summary>
internal static class Town
{
    private static readonly Tint frame = "FFF6E4";
    private static readonly Tint iron = "4C6A7E";
    private static readonly Tint sill = "C98A50";

    /// <summary>A house whose ridge runs along x, so that its gable with the door looks to the lower right.</summary>
    public static void House(
        this Easel g, double x0, double y0, double x1, double y1, double height, double roof, Tint wall, Tint tiles, Tint door)
    {
        // The ridge, the door and the gable window all sit on this line, halfway through the
        // depth.
        double middle = (y0 + y1) / 2;
        double length = x1 - x0;
        double depth = y1 - y0;
        const double Eaves = 2.2;
        g.Blur(Shape.Polygon(Iso.At(x0, y1), Iso.At(x1, y1 + 1), Iso.At(x1 + 5, y1 - 1), Iso.At(x1 + 6, y0), Iso.At(x1, y0)),
            "4A4A3A", 8, 0.22);
        g.Box(x0, y0, 0, x1, y1, height, wall, 0.05, 0, 0, 0, 0.14);
        // The triangle that closes the wall under the ridge. Its outline has its own fill colour,
        // so no dark line separates it from the wall below.
        g.Draw(Shape.Polygon(Iso.At(x1, y0, height), Iso.At(x1, middle, height + roof), Iso.At(x1, y1, height)), wall.Right, wall.Right, 1);
        Edge(g, wall.Ink, 2.6, 1, Iso.At(x0, y1), Iso.At(x1, y1), Iso.At(x1, y0));
        Edge(g, wall.Ink, 1.6, 0.5, Iso.At(x1, y1), Iso.At(x1, y1, height));
        Edge(g, wall.Ink, 2.6, 1, Iso.At(x0, y1), Iso.At(x0, y1, height));
        Edge(g, wall.Ink, 2.6, 1, Iso.At(x1, y0), Iso.At(x1, y0, height));
        Tint foot = "C9B79A";
        g.Fill(Iso.Side(y1, Iso.Panel(x0, 0, x1, 26)), foot.Mix(wall, 0.2));
        g.Fill(Iso.Front(x1, Iso.Panel(y0, 0, y1, 26)), foot.Shade(0.3));

        // Here u is the middle of a window, not its edge. A house 36 long gets windows at 5, 14,
        // 23 and 32, and the last, 4.4 wide, ends at 34.2.
        for (double u = 5; u < length - 3; u += 9)
        {
            // The 0.02 puts the drawing on a plane just in front of the wall.
            g.Window(flat => Iso.Side(y1 + 0.02, flat), x0 + u, height * 0.42, 4.4, height * 0.34);
        }

        g.Window(flat => Iso.Front(x1 + 0.02, flat), middle, height + (roof * 0.18), 3.6, roof * 0.34);
        Shape entry = Iso.Front(x1 + 0.02, Shape.Box(middle - 2.6, 0, 5.2, height * 0.72, 0.3, 8));
        // Two strokes of falling width under the fill make a pale frame with a dark rim of 1.75 on
        // each side. The order matters, as each layer covers the middle of the one before.
        g.Stroke(entry, frame.Ink, 11);
        g.Stroke(entry, frame, 7.5);
        g.Draw(entry, door, door.Ink, 2);
        g.Draw(Iso.Front(x1 + 0.02, Shape.Oval(middle, height * 0.5, 1.3, 24)), "FFE9A8", door.Ink, 2);
        g.Ball(Iso.At(x1, middle + 1.8, height * 0.3), 5, Palette.Butter, 1.4);
        g.Box(x1, middle - 3.6, 0, x1 + 2.6, middle + 3.6, 12, "E9D9BC", 0.2, 3);
        g.Window(flat => Iso.Front(x1 + 0.02, flat), y0 + (depth * 0.17), height * 0.42, 3.6, height * 0.32);
        g.Window(flat => Iso.Front(x1 + 0.02, flat), y1 - (depth * 0.17), height * 0.42, 3.6, height * 0.32);

        // Carries the slope on past the wall: the roof drops by its full rise over half the depth,
        // so 2.2 cells of overhang drop roof * 2.2 * 2 / depth. With height 300, roof 210 and
        // depth 34 that is about 27, so low is about 273. The depth must be above zero.
        double low = height - (roof * Eaves * 2 / depth);
        Roof(
            g, tiles, Iso.At(x0 - Eaves, y1 + Eaves, low), Iso.At(x1 + Eaves, y1 + Eaves, low), Iso.At(x1 + Eaves, middle, height + roof),
            Iso.At(x0 - Eaves, middle, height + roof), Iso.At(x1 + Eaves, y0 - Eaves, low),
            Iso.At(x0 - Eaves, y0 - Eaves, low), (int)(depth / 3.4), (int)(length / 2.1), 14);

        // Drawn after the roof so that it stands on it, and at a y beyond the middle, which is the
        // near slope. The wider cap starts 6 below the top of the stack and hides the join.
        double chimney = x0 + (length * 0.3);
        g.Box(chimney, middle + 2, height + (roof * 0.62), chimney + 3.4, middle + 5, height + roof + 52, "D98B6A", 0.1, 2, 0, 2.6);
        g.Box(chimney - 0.3, middle + 1.7, height + roof + 46, chimney + 3.7, middle + 5.3, height + roof + 58, "F3DDB8", 0.1, 3, 0, 2.4);
    }

    /// <summary>
    /// A roof from its six corners: the near eaves (a, b), the ridge (c, d), the far eaves (e, f), with rows of tiles and a
    /// board along the edges.
    /// </summary>
    public static void Roof(this Easel g, Tint tiles, Spot a, Spot b, Spot c, Spot d, Spot e, Spot f, int rows, int columns, double board)
    {
        // The far slope goes first, because the boards and the near slope must cover its edge.
        g.Draw(Shape.Polygon(d, c, e, f), Fade.Along(d.X, d.Y, f.X, f.Y, (0, tiles.Right, 1), (1, tiles, 1)), tiles.Ink, board / 5);
        // Picture y grows downward, so adding this moves a corner down by the thickness of the
        // board.
        Spot down = new(0, board);
        g.Draw(Shape.Polygon(c, e, e + down, c + (down * 1.15)), frame.Right, frame.Ink, 2.2);
        g.Draw(Shape.Polygon(b, c, c + (down * 1.15), b + down), frame, frame.Ink, 2.2);
        Shape slope = Shape.Polygon(a, b, c, d);
        g.Fill(slope, Fade.Along(d.X, d.Y, (a.X + b.X) / 2, b.Y, (0, tiles.Top, 1), (1, tiles, 1)));
        // The tile curves sag below their row, so they are clipped to the slope. The clip ends
        // before the outline is stroked, which would otherwise lose its outer half.
        using (g.Clip(slope))
        {
            for (int row = 1; row < rows; row++)
            {
                // A point on the left edge, row / rows of the way from ridge to eaves; way then
                // leads to the matching point on the right edge. The cast matters, since
                // whole-number division would give 0 in each row. Ten rows give nine lines.
                Spot from = d + ((a - d) * ((double)row / rows));
                Spot way = c + ((b - c) * ((double)row / rows)) - from;
                Shape line = new Shape().From(from.X, from.Y);
                for (int i = 0; i < columns; i++)
                {
                    Spot p = from + (way * ((double)i / columns));
                    Spot q = from + (way * ((i + 1.0) / columns));
                    // Each curve ends exactly at q, which is the next tile's p, so the scallops
                    // join into one line.
                    line.Bend(p.X + 5, p.Y + (board * 0.9), q.X - 4, q.Y + (board * 0.75), q.X, q.Y);
                }

                g.Stroke(line, tiles.Ink, 2, 0.44);
            }
        }

        g.Stroke(slope, tiles.Ink, board / 5);
        g.Draw(Shape.Polygon(a, b, b + down, a + down), frame, frame.Ink, 2.2);
        g.Stroke(Shape.Line(d.X, d.Y, c.X, c.Y), tiles.Glint, board / 3, 0.9);
    }

    public static void Car(this Easel g, double x, double y, Tint colour, bool alongX, bool van = false)
    {
        // The given x and y are the corner with the smallest values, and the front is at the far
        // end, x1 or y1 depending on alongX.
        double length = van ? 15 : 13;
        const double Width = 6.4;
        double x1 = alongX ? x + length : x + Width;
        double y1 = alongX ? y + Width : y + length;
        double roof = van ? 128 : 98;
        g.Blur(Iso.Ring(x + 0.3, y + 0.3, x1 + 1.2, y1 + 0.5, 1.5, 0), "3A3448", 5, 0.4);
        g.Box(x, y, 14, x1, y1, van ? 72 : 58, colour, 1.2, 13, 6, 3, 0.16);

        // The side with the wheels looks to the lower left when the car stands along x, else to the lower right.
        Shape Flank(Shape flat) => alongX ? Iso.Side(y1 - 0.48, flat) : Iso.Front(x1 - 0.48, flat);
        // The cabin stands 0.5 in from the flank and bonnet in from the front. Flank uses 0.48 and
        // the windscreen bonnet - 0.02, so the glass lies 0.02 before the cabin's faces. Change
        // these pairs together.
        Shape Nose(double inset, Shape flat) => alongX ? Iso.Front(x1 - inset, flat) : Iso.Side(y1 - inset, flat);
        double start = alongX ? x : y;
        double cabin = van ? 0.8 : 2.4;
        double bonnet = van ? 4.2 : 3.4;
        if (alongX)
        {
            g.Box(x + cabin, y + 0.5, 48, x1 - bonnet, y1 - 0.5, roof, colour, 1, 15, 0, 3, 0.05);
        }
        else
        {
            g.Box(x + 0.5, y + cabin, 48, x1 - 0.5, y1 - bonnet, roof, colour, 1, 15, 0, 3, 0.05);
        }

        // Offsets are measured from start along the car, so one list serves both directions. On a
        // car the cabin runs from 2.4 to 9.6, and the windows at 3.3 and 6.3, each 2.5 wide, stay
        // inside it.
        foreach (double u in van ? (ReadOnlySpan<double>)[start + 1.7, start + 5.6, start + 9.4] : [start + 3.3, start + 6.3])
        {
            g.Draw(Flank(Shape.Box(u, van ? 80 : 62, van ? 3.2 : 2.5, van ? 32 : 24, 0.4, 7)), "CDEBF5", colour.Ink, 2);
            g.Stroke(Flank(Shape.Line(u + 0.5, van ? 86 : 67, u + 1.4, van ? 106 : 80)), "FFFFFF", 3, 0.7);
        }

        double across = alongX ? y : x;
        g.Draw(Nose(bonnet - 0.02, Shape.Box(across + 1.1, van ? 82 : 63, Width - 2.2, van ? 32 : 24, 0.4, 7)), "B8DFEE", colour.Ink, 2);
        foreach (double u in (ReadOnlySpan<double>)[across + 1.3, across + Width - 1.3])
        {
            Spot lamp = alongX ? Iso.At(x1, u, 40) : Iso.At(u, y1, 40);
            g.Draw(Shape.Oval(lamp.X, lamp.Y, 8, 9), "FFF3C4", colour.Ink, 2);
        }

        // The strip sticks out 0.35 beyond the front, so it is painted after the body.
        if (alongX)
        {
            g.Box(x1 - 0.5, y + 0.2, 16, x1 + 0.35, y1 - 0.2, 28, "F3EDE2", 0.3, 4, 3, 2);
        }
        else
        {
            g.Box(x + 0.2, y1 - 0.5, 16, x1 - 0.2, y1 + 0.35, 28, "F3EDE2", 0.3, 4, 3, 2);
        }

        foreach (double u in (ReadOnlySpan<double>)[start + 2.9, start + length - 2.9])
        {
            // The radii differ because one is in cells and the other in height units, at about 19
            // to the cell: 22 / 1.15 and 11.5 / 0.6 give nearly the same ratio. Keep it when
            // resizing, or the wheels turn oval.
            Shape Wheel(double rx, double ry) =>
                alongX ? Iso.Side(y1, Shape.Oval(u, 15, rx, ry)) : Iso.Front(x1, Shape.Oval(u, 15, rx, ry));
            g.Draw(Wheel(1.15, 22), "4A4658", "2F2C3C", 2);
            g.Draw(Wheel(0.6, 11.5), "E6DFD2", "8A8496", 1.8);
        }
    }

    public static void StreetLamp(this Easel g, double x, double y)
    {
        Spot p = Iso.At(x, y);
        g.Turned(x, y, iron, [(13, 0), (13, 8), (7, 14)], 2.4, false);
        g.Box(x - 0.16, y - 0.16, 12, x + 0.16, y + 0.16, 262, iron, 0.1, 0, 0, 2.2, 0);
        // The glow lies over the post but under the lantern, which is drawn next and stays crisp.
        // Neighbouring parts overlap in height, such as the post up to 262 and the glass from 258,
        // so no gap shows.
        g.Fill(Shape.Oval(p.X, p.Y - 290, 54, 54), Fade.Around(p.X, p.Y - 290, 54, 54, (0, "FFE9A0", 0.55), (1, "FFE9A0", 0)));
        g.Turned(x, y, "FFE08A", [(9, 258), (19, 268), (22, 300), (14, 312)], 2.4, false);
        g.Turned(x, y, iron, [(25, 308), (17, 322), (4, 330)], 2.4, false);
    }

    /// <summary>A bench of 4 x 9 cells that looks to the lower left.</summary>
    public static void ParkBench(this Easel g, double x, double y)
    {
        Tint wood = "D99A5B";
        g.Blur(Iso.Ring(x, y, x + 9.4, y + 3.8, 0.4, 0), "4A4A3A", 4, 0.3);
        // Painted from the back toward the viewer: legs, then backrest, then seat. The front legs
        // end at 42, inside the seat boards at 40 to 47, which cover their tops.
        foreach (double u in (ReadOnlySpan<double>)[0.8, 7.6])
        {
            g.Box(x + u, y + 0.2, 0, x + u + 0.4, y + 0.6, 84, iron, 0.05, 0, 0, 2);
            g.Box(x + u, y + 2.4, 0, x + u + 0.4, y + 2.8, 42, iron, 0.05, 0, 0, 2);
        }

        foreach (double z in (ReadOnlySpan<double>)[56, 74])
        {
            g.Box(x, y + 0.55, z, x + 9, y + 0.8, z + 13, wood, 0.1, 2, 2, 2);
        }

        foreach (double v in (ReadOnlySpan<double>)[0.9, 1.7, 2.5])
        {
            g.Box(x, y + v, 40, x + 9, y + v + 0.65, 47, wood, 0.1, 2, 2, 2);
        }
    }

    private static void Edge(Easel g, Tint colour, double width, double alpha, params ReadOnlySpan<Spot> spots)
    {
        // Needs at least one spot, as an empty list fails here. The line stays open and does not
        // return to its start.
        Shape line = new Shape().From(spots[0].X, spots[0].Y);
        foreach (Spot spot in spots[1..])
        {
            line.To(spot.X, spot.Y);
        }

        g.Stroke(line, colour, width, alpha);
    }

    /// <summary>A window with a box of flowers, on the plane that <paramref name="on"/> lays drawings onto.</summary>
    public static void Window(this Easel g, Func<Shape, Shape> on, double middle, double low, double width, double height)
    {
        // Each part passes through on, so the same window fits either wall. Widths are in cells
        // and heights in the finer unit.
        Shape pane = on(Shape.Box(middle - (width / 2), low, width, height, 0.25, 5));
        g.Stroke(pane, frame.Ink, 10);
        g.Stroke(pane, frame, 6.5);
        g.Fill(pane, "FFE5A0");
        g.Stroke(on(Shape.Line(middle, low, middle, low + height)), frame, 4);
        g.Stroke(on(Shape.Line(middle - (width / 2), low + (height * 0.55), middle + (width / 2), low + (height * 0.55))), frame, 4);
        g.Draw(on(Shape.Box(middle - (width / 2) - 0.4, low - 11, width + 0.8, 9, 0.1, 2)), sill, sill.Ink, 1.8);
        for (int i = 0; i < 5; i++)
        {
            // Dividing by 4 spreads five plants from edge to edge: on a window 4.4 wide they stand
            // 1.1 apart, with the outer two right at the corners.
            double u = middle - (width / 2) + (width * i / 4);
            g.Fill(on(Shape.Oval(u, low + 3, 0.4, 6.5)), "7DBB74");
            g.Fill(on(Shape.Oval(u, low + 7, 0.2, 4)), i % 2 == 0 ? Palette.Coral : "FFF1DA");
        }
    }
}
