/*
 * Paints kitchen pieces as isometric pictures, back to front, so the order of the drawing calls
 * decides what hides what. Each table entry pairs a label and sizes with a callback, and painting
 * starts when that callback is given an Easel and a Piece. Fridges share one painter that branches
 * on the chosen part, while most stoves and the sinks lay down a cabinet with Body and then add
 * fronts, a top and loose objects. Floor positions run along x and y, with the visible faces at
 * high x and high y, and z counts upwards in pixels.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Fridges, stoves and kitchen sinks. Their tops are 84 pixels high.</summary>
internal static class Kitchen
{
    /// <summary>
    /// Worktop height. Pot, Basin and Plates place their drawing on it, so a surface under them has
    /// to end at this height.
    /// </summary>
    private const int Top = 84;
    /// <summary>
    /// Part number that the fridge painter compares with p.Part: a match shows the interior and a
    /// swung door, any other value the closed front.
    /// </summary>
    private const int Open = 0;

    public static readonly Design[] Fridges =
    [
        Fridge("Round fridge", 6, 214, 134, 17),
        Fridge("Freezer above", 6, 224, 156, 4),
        Fridge("Small fridge", 6, 150, 0, 20),
        Fridge("Two-door fridge", 6, 236, -1, 6),
        Fridge("Retro fridge", 6, 204, 0, 26),
        Fridge("Wooden icebox", 6, 180, 104, 3),
    ];

    /// <summary>
    /// The 106 of the plain and gas stoves equals Top + 22, where the back panel ends. The brick
    /// oven and iron stove have painters of their own because they do not stand on the cabinet from
    /// Body.
    /// </summary>
    public static readonly Design[] Stoves =
    [
        new("Stove", 6, 6, 106, (g, p) => Stove(g, p, Hob.Rings)),
        new("Range with hood", 6, 6, 300, (g, p) => Stove(g, p, Hob.Hood)),
        new("Gas stove", 6, 6, 106, (g, p) => Stove(g, p, Hob.Gas)),
        new("Brick oven", 6, 7, 250, BrickOven),
        new("Iron stove", 6, 6, 290, IronStove),
        new("Glass hob", 6, 6, 92, (g, p) => Stove(g, p, Hob.Glass)),
    ];

    /// <summary>
    /// Sizes must leave room for the fixed positions in Sink: a single basin runs from 1.2 to 5.6
    /// along y, and the second of a pair ends at 8.2.
    /// </summary>
    public static readonly Design[] Sinks =
    [
        new("Kitchen sink", 6, 9, Top, (g, p) => Sink(g, p, 1, false)),
        new("Double sink", 6, 10, Top, (g, p) => Sink(g, p, 2, false)),
        new("Farmhouse sink", 6, 9, Top, (g, p) => Sink(g, p, 1, true)),
        new("Small sink", 6, 6, Top, (g, p) => Sink(g, p, 0, false)),
        new("Sink with dish rack", 6, 10, Top, (g, p) => Sink(g, p, 3, false)),
        new("Washing machine and sink", 6, 9, Top, (g, p) => Sink(g, p, 4, false)),
    ];

    private enum Hob
    {
        Rings,
        Hood,
        Gas,
        Glass,
    }

    /// <param name="split">Height at which the upper door begins; 0 for one door, -1 for two side by side.</param>
    private static Design Fridge(string label, int size, int height, double split, double round) =>
        new(label, size, size, height, (g, p) => Fridge(g, p, split, round)) { Parts = [Open] };

    /// <summary>
    /// Paints the body, then the interior or the closed lower front, then the upper door, then the
    /// swung door. With a positive split the upper door is painted shut even when the fridge is
    /// open, so opening it shows just the space below the split.
    /// </summary>
    private static void Fridge(Easel g, Piece p, double split, double round)
    {
        double w = p.W;
        double l = p.L;
        double h = p.H;
        // The corner rounding also picks the material: 3 gives wood, while exactly 4 is still
        // painted.
        bool wood = round < 4;
        Tint c = wood ? p.Wood : p.Colour.Mix(Palette.Cream, 0.2);
        Tint handle = wood ? Palette.Butter : "F3EEE6";
        g.Shadow(w, l);
        // The corner at (0.9, 0.9) gets no leg because it lies behind the body.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.9, l - 0.9), (w - 0.9, l - 0.9), (w - 0.9, 0.9)])
        {
            g.Leg(x, y, 10, 5, Palette.Stone);
        }

        // The body stops 0.5 short of w, which leaves depth for the doors. Large roundings are
        // capped: 26 would give 26 / 24 = 1.08 and is cut to 0.8, and the second radius is cut to
        // 20.
        g.Box(0.1, 0.1, 8, w - 0.5, l - 0.1, h, c, Math.Min(0.8, round / 24), Math.Min(round, 20), 3, depth: 0.12);
        // Splits of 0 and -1 both give h - 2, so a two-door fridge opens as one undivided space
        // with a single swung door.
        double lower = split > 0 ? split : h - 2;
        if (p.Part == Open)
        {
            Inside(g, p, lower);
        }
        else if (split < 0)
        {
            // The two leaves leave a gap of 0.04 around l / 2, and the handles stand on either
            // side of it.
            Leaf(0.12, (l / 2) - 0.02, 10, h - 2);
            Leaf((l / 2) + 0.02, l - 0.12, 10, h - 2);
            Handle((l / 2) - 0.55, 96, 150);
            Handle((l / 2) + 0.3, 96, 150);
            g.Draw(Iso.Front(w + 0.03, Iso.Panel(0.9, 120, 2.2, 162, 4)), "5D6B7C", c.Ink, 1.6);
        }
        else
        {
            Leaf(0.12, l - 0.12, 10, lower);
            Handle(4.9, lower - 42, lower - 10);
            Notes(g, p, lower);
        }

        // With h = 214 and split = 134 the upper door runs from 138 to 212 and its handle from 146
        // to 172. Math.Min keeps the handle 10 below the top of the body if the upper door is
        // short.
        if (split > 0)
        {
            Leaf(0.12, l - 0.12, split + 4, h - 2);
            Handle(4.9, split + 12, Math.Min(split + 38, h - 10));
        }

        // Comes last because the open door stands nearest the viewer and must cover the body and
        // shelves behind it.
        if (p.Part == Open)
        {
            Swung(g, p, lower, c);
        }

        // A leaf reaches from w - 1 to w + 0.02, so it covers the front edge of the body at w -
        // 0.5. Wooden leaves get an extra panel, inset 0.4 at the sides and 10 above and below.
        void Leaf(double y0, double y1, double z0, double z1)
        {
            g.Box(w - 1, y0, z0, w + 0.02, y1, z1, c, Math.Min(0.55, round / 24), Math.Min(12, round), 6, 2.2, 0.1);
            if (wood)
            {
                g.Door(w + 0.03, y0 + 0.4, z0 + 10, y1 - 0.4, z1 - 10, c, 4);
            }
        }

        void Handle(double y, double z0, double z1) => g.Box(w + 0.08, y, z0, w + 0.34, y + 0.3, z1, handle, 0.14, 3, 3, 1.7);
    }

    /// <summary>
    /// Here top is the upper edge of the lower door, and the sheet hangs from 20 to 50 below it:
    /// for 134 it spans 84 to 114. The first ball is drawn after the sheet so that it overlaps its
    /// upper edge.
    /// </summary>
    private static void Notes(Easel g, Piece p, double top)
    {
        double x = p.W + 0.03;
        double z = top - 50;
        g.Draw(Iso.Front(x, Shape.Box(2, z, 1.5, 30, 0.05, 1)), "FFF8E6", Palette.Honey.Ink, 1.3);
        for (int i = 0; i < 3; i++)
        {
            g.Stroke(Iso.Front(x, Shape.Line(3.2, z + 11 + (i * 6), 2.3, z + 11 + (i * 6))), "C98A50", 1.3, 0.7);
        }

        g.Ball(Iso.At(x, 2.75, z + 28), 3.2, p.Accent, 1);
        g.Ball(Iso.At(x, 1.2, z + 18), 4, p.Second, 1.2);
    }

    private static void Inside(Easel g, Piece p, double top)
    {
        double x = p.W - 0.5;
        double l = p.L;
        Tint white = "F4F8F6";
        Tint[] fruit = [Palette.Coral, Palette.Leaf, Palette.Honey, Palette.Coral];
        // Three equal shelves share the height between 18 and top - 4. For top = 134 the step is
        // 112 / 3, about 37.3, which puts the shelf floors at 18, 55.3 and 92.7.
        double step = (top - 22) / 3;
        for (int shelf = 2; shelf >= 0; shelf--)
        {
            double z = 18 + (step * shelf);
            // The 2 taken off the height leaves a strip between neighbouring shelves. A shelf's
            // contents are drawn before its niche is disposed, and the next niche opens after
            // that.
            using (g.Niche(x, 1.2, 0.5, z, l - 0.5, z + step - 2, white))
            {
                switch (shelf)
                {
                    case 2:
                        g.Turned(3.6, 1.6, "F7F2E4", [(9, z), (9, z + 14), (4, z + 21), (4, z + 26)], 1.5);
                        g.Box(2.9, 2.7, z, 4.6, 4.9, z + 12, Palette.Butter, 0.2, 2, 0, 1.5);
                        break;
                    case 1:
                        for (int i = 0; i < 4; i++)
                        {
                            g.Ball(Iso.At(4, 1.5 + i, z + 9), 9, fruit[i], 1.5);
                        }

                        break;
                    default:
                        g.Box(3, 1, z, 4.8, 3, z + 18, "8FD0F0", 0.2, 2, 0, 1.5);
                        g.Turned(4, 4.1, "F0A48E", [(15, z), (17, z + 13)], 1.5, false);
                        break;
                }
            }
        }

        // A pale wash laid over the finished shelves so that it tints their contents too, fading
        // from 0.35 at the y = l side to nothing at y = 0.
        Shape all = Iso.Front(x, Iso.Panel(0.5, 18, l - 0.5, top - 4, 8));
        g.Fill(all, Fade.Across(Iso.At(x, l).X, Iso.At(x, 0).X, (0, "FFF8D8", 0.35), (1, "FFF8D8", 0)));
    }

    /// <summary>The open door stands out along x, with bottles on its inner side.</summary>
    private static void Swung(Easel g, Piece p, double top, Tint c)
    {
        double w = p.W;
        // The floor shadow goes first, or it would darken the door that stands over it.
        g.Fill(Shape.Polygon(Iso.At(w, 0.1), Iso.At(w + 5.2, 0.1), Iso.At(w + 5.4, 1.3), Iso.At(w, 1.1)), "5A2E2A", 0.2);
        g.Box(w - 0.3, 0.1, 10, w + 5.2, 1, top, c, 0.4, 9, 6, 2.2, 0.12);
        g.Box(w + 0.3, 1, 20, w + 4.7, 1.15, top - 10, "F4F8F6", 0.05, 0, 0, 1.5, 0.05);
        Tint[] bottles = [Palette.Coral, "F7F2E4", Palette.Butter, Palette.Leaf, "8FD0F0", Palette.Honey];
        // Two shelves of three bottles use up the six tints, so a third shelf would need more of
        // them. The height test drops a shelf whose floor is within 30 of the door top: for top =
        // 104 the second one, at 72, still passes because 72 < 74.
        for (int shelf = 0; shelf < 2 && 28 + (shelf * 44) < top - 30; shelf++)
        {
            double z = 28 + (shelf * 44);
            g.Box(w + 0.6, 1.1, z, w + 4.4, 1.8, z + 14, "DDF0F2", 0.1, 2, 0, 1.6, 0.05);
            for (int i = 0; i < 3; i++)
            {
                g.Turned(w + 1.3 + (i * 1.2), 1.45, bottles[i + (shelf * 3)], [(7, z + 10), (7, z + 24), (3, z + 30), (3, z + 34)], 1.4);
            }

            // The front of the tray is painted again, partly clear, over the bottles so that they
            // seem to stand inside it.
            g.Fill(Iso.Side(1.8, Shape.Box(w + 0.7, z, 3.6, 14, 0.1, 2)), "DDF0F2", 0.75);
        }
    }

    /// <summary>
    /// Lays the base that Stove and Sink build on. The plinth is set back 0.4 from the cabinet
    /// front, and the cabinet starts at 10 to overlap it by 2. Both callers put their doors at p.W
    /// - 0.15, the front set here, so the two must change together. The top edge at Top - 8 is
    /// hidden later by worktops that begin at Top - 9.
    /// </summary>
    private static void Body(Easel g, Piece p, Tint body)
    {
        g.Shadow(p.W, p.L);
        g.Box(0.2, 0.15, 0, p.W - 0.55, p.L - 0.15, 12, body.Shade(0.8), 0.1, 0);
        g.Box(0.05, 0.05, 10, p.W - 0.15, p.L - 0.05, Top - 8, body, 0.2, 0);
    }

    private static void Stove(Easel g, Piece p, Hob hob)
    {
        double w = p.W;
        double l = p.L;
        double x = w - 0.15;
        // Hood and Gas fall through to the last case and ignore p.Again, which changes the colour
        // for Rings and Glass.
        Tint c = hob switch
        {
            Hob.Rings => p.Again ? p.Accent.Mix(Palette.Cream, 0.3) : "FBEFD8",
            Hob.Glass => p.Colour.Mix(Palette.Cream, p.Again ? 0.3 : 0.75),
            _ => p.Colour.Mix(Palette.Cream, 0.3),
        };
        Tint dark = "5B5A6B";
        Body(g, p, c);
        if (hob != Hob.Glass)
        {
            g.Box(0.05, 0.05, Top - 8, 0.55, l - 0.05, Top + 22, c, 0.15, 5);
        }

        g.Box(0.05, 0.05, Top - 9, w, l - 0.05, Top, hob == Hob.Gas ? Palette.Steel : dark, 0.3, 3, 2);
        // Flat circles appear half as high as they are wide in this view: a ring of 18 is drawn 18
        // by 9, with an inner one of about 11.2 by 5.6. The first position is also where the pot
        // is placed below.
        foreach (var (bx, by, r) in (ReadOnlySpan<(double, double, double)>)
            [(2.1, 1.7, 15), (4.4, 1.7, 18), (2.1, 4.3, 18), (4.4, 4.3, 15)])
        {
            Spot ring = Iso.At(bx, by, Top + 0.5);
            g.Draw(Shape.Oval(ring.X, ring.Y, r, r / 2), hob == Hob.Glass ? "6E4B5B" : "3F3E50", dark.Ink, 1.6);
            g.Stroke(Shape.Oval(ring.X, ring.Y, r * 0.62, r * 0.31), hob == Hob.Glass ? Palette.Coral : "8A8798", 1.8);
            if (hob == Hob.Gas)
            {
                g.Stroke(Shape.Line(ring.X - r, ring.Y - 5, ring.X + r, ring.Y - 5), "3F3E50", 3.4);
                g.Stroke(Shape.Line(ring.X, ring.Y - 12, ring.X, ring.Y + 4), "3F3E50", 3.4);
            }
        }

        // Going up, the front holds the door from 18 to 54 with its bar at 45 to 50, this line at
        // 59, the knobs at 67 and the worktop from 75. Moving one band means checking its
        // neighbours.
        g.Stroke(Iso.Front(x, Shape.Line(0.2, Top - 25, l - 0.2, Top - 25)), c.Ink, 1.6, 0.7);
        for (int i = 0; i < 4; i++)
        {
            g.Knob(x + 0.05, 1.1 + (i * 1.25), Top - 17, 4.2, i == 2 ? Palette.Coral : "E9DFCF");
        }

        g.Door(x, 0.45, 18, l - 0.45, Top - 30, c, 6, false);
        Shape window = Iso.Front(x, Iso.Panel(1.1, 24, l - 1.1, Top - 43, 5));
        g.Draw(window, Fade.Across(Iso.At(x, l).X, Iso.At(x, 0).X, (0, "6E5160", 1), (1, "4B3A4B", 1)), c.Ink, 2);
        Spot glow = Iso.At(x, 3, 26);
        // Fills the window a second time with a glow that fades to nothing, so the dark glass
        // still shows away from its centre.
        g.Fill(window, Fade.Around(glow.X, glow.Y, 50, 26, (0, Palette.Honey, 0.75), (1, Palette.Honey, 0)));
        g.Box(x + 0.1, 1, Top - 39, x + 0.3, l - 1, Top - 34, "D9D2C8", 0.08, 2, 2, 1.6);
        if (hob == Hob.Hood)
        {
            Hood(g, l, c, p.H);
        }
        else if (hob == Hob.Rings)
        {
            Pot(g, 2.1, 1.7, p.Again ? p.Second : p.Accent);
        }
    }

    /// <summary>
    /// The chimney starts at 244 and the sloping faces, drawn after it, reach 246, so they hide its
    /// foot. The steel rim ends at 213 and covers the lower edge of the slopes at 212 in the same
    /// way.
    /// </summary>
    private static void Hood(Easel g, double l, Tint c, double high)
    {
        g.Box(0.05, 1.9, 244, 1.9, l - 1.9, high, c, 0.1, 3);
        g.Draw(Shape.Polygon(Iso.At(0.1, l - 0.2, 212), Iso.At(3.8, l - 0.2, 212), Iso.At(1.9, l - 1.9, 246), Iso.At(0.1, l - 1.9, 246)),
            c, c.Ink, 2.2);
        g.Draw(Shape.Polygon(Iso.At(3.8, l - 0.2, 212), Iso.At(3.8, 0.2, 212), Iso.At(1.9, 1.9, 246), Iso.At(1.9, l - 1.9, 246)),
            c.Right, c.Ink, 2.2);
        g.Box(0.05, 0.15, 200, 3.9, l - 0.15, 213, Palette.Steel, 0.1, 0, line: 2);
    }

    /// <summary>
    /// The bar for the handles is drawn first and reaches 24 to each side, so the pot, at most 18.5
    /// in radius, hides its middle and leaves the two ends showing.
    /// </summary>
    private static void Pot(Easel g, double x, double y, Tint colour)
    {
        Spot foot = Iso.At(x, y, Top);
        g.Stroke(Shape.Line(foot.X - 24, foot.Y - 18, foot.X + 24, foot.Y - 18), colour.Ink, 5);
        g.Turned(x, y, colour, [(17, Top + 1), (18, Top + 22)], 2, false);
        g.Turned(x, y, colour.Light(0.2), [(18.5, Top + 22), (15, Top + 27), (4, Top + 30)], 1.8, false);
        g.Ball(new Spot(foot.X, foot.Y - 33), 4, Palette.Butter, 1.5);
    }

    private static void BrickOven(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        Tint brick = p.Again ? p.Colour.Light(0.3) : "E0997A";
        g.Shadow(w, l);
        Shape body = g.Box(0.1, 0.1, 0, w, l - 0.1, 128, brick, 0.3, 4);
        using (g.Clip(body))
        {
            // Eleven rows of 12 reach 132, a little over the 128 of the body, and the clip trims
            // the rest.
            for (int row = 0; row < 11; row++)
            {
                double z = row * 12;
                g.Stroke(Iso.Front(w, Shape.Line(0, z, l, z)), Palette.Cream, 1.8, 0.75);
                g.Stroke(Iso.Side(l - 0.1, Shape.Line(0, z, w, z)), Palette.Cream, 1.8, 0.75);
                // Odd rows start at 0.8, half a brick, to stagger the joints. Both faces share
                // this loop and its limit l, and joints that fall outside the body are cut by the
                // clip.
                for (double a = row % 2 * 0.8; a < l; a += 1.6)
                {
                    g.Stroke(Iso.Front(w, Shape.Line(a, z, a, z + 12)), Palette.Cream, 1.8, 0.75);
                    g.Stroke(Iso.Side(l - 0.1, Shape.Line(a, z, a, z + 12)), Palette.Cream, 1.8, 0.75);
                }
            }
        }

        // The mortar lines run over the edge of the body, so its outline is stroked again once the
        // clip has ended.
        g.Stroke(body, brick.Ink, 2.4);
        Shape mouth = Iso.Front(w + 0.02,
            new Shape().From(1.7, 40).To(1.7, 66).Bend(1.7, 100, l - 1.7, 100, l - 1.7, 66).To(l - 1.7, 40).Close());
        g.Draw(mouth, "4B2F33", brick.Ink, 5);
        Spot fire = Iso.At(w, l / 2, 42);
        // The clip keeps the glow and both flames within the opening, since the flame shapes are
        // placed around a point and do not follow the arch.
        using (g.Clip(mouth))
        {
            g.Fill(mouth, Fade.Around(fire.X, fire.Y, 60, 50, (0, Palette.Butter, 0.9), (0.5, Palette.Coral, 0.6), (1, Palette.Coral, 0)));
            g.Fill(
                Shape.Blob(
                    fire.X - 20, fire.Y + 6, fire.X - 14, fire.Y - 22, fire.X - 4, fire.Y - 12, fire.X + 3, fire.Y - 36,
                    fire.X + 11, fire.Y - 14, fire.X + 20, fire.Y - 20, fire.X + 22, fire.Y + 6),
                Palette.Honey);
            g.Fill(Shape.Blob(fire.X - 9, fire.Y + 6, fire.X - 5, fire.Y - 10, fire.X + 3, fire.Y - 20, fire.X + 11, fire.Y + 6),
                Palette.Butter);
        }

        g.Box(-0.02, -0.02, 124, w + 0.1, l + 0.02, 134, Palette.Cream, 0.25, 4, 2);
        g.Box(0.2, (l / 2) - 1.6, 134, 2.6, (l / 2) + 1.6, p.H, brick.Light(0.15), 0.2, 4);
    }

    /// <summary>
    /// Depth is fixed at 6 here, not read from the piece: the body ends at 5.8, with the door at
    /// 5.82 and the slots at 5.84 just in front. The plate ends at Top so that Pot can stand on it.
    /// </summary>
    private static void IronStove(Easel g, Piece p)
    {
        double l = p.L;
        Tint iron = p.Colour.Shade(0.9).Mix("3F3E50", 0.45);
        g.Shadow(6, l);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.9, l - 0.9), (5.1, 0.9), (5.1, l - 0.9)])
        {
            g.Leg(x, y, 18, 6, iron);
        }

        g.Turned(1.6, l / 2, iron, [(13, 80), (13, p.H - 12)], 2, false);
        g.Box(0.3, 0.3, 14, 5.8, l - 0.3, 78, iron, 0.5, 4, 4);
        g.Box(0.05, 0.05, 76, 6, l - 0.05, Top, iron.Light(0.2), 0.5, 3, 2);
        Shape door = Iso.Front(5.82, Iso.Panel(1.2, 26, l - 1.2, 64, 8));
        g.Draw(door, iron.Light(0.12), Palette.Butter.Ink, 2.2);
        for (int i = 0; i < 4; i++)
        {
            // Slots are 3.5 high and 7 apart, from 32 up to 56.5, which keeps them within the door
            // at 26 to 64.
            Shape slot = Iso.Front(5.84, Iso.Panel(1.7, 32 + (i * 7), l - 1.7, 35.5 + (i * 7), 2));
            g.Fill(slot, i < 2 ? Palette.Butter : Palette.Honey);
        }

        g.Knob(5.9, 4.4, 58, 4, Palette.Butter);
        Pot(g, 4, 4, p.Accent);
    }

    /// <param name="kind">0 small, 1 one basin, 2 two basins, 3 with a rack, 4 with a washing machine.</param>
    private static void Sink(Easel g, Piece p, int kind, bool deep)
    {
        double w = p.W;
        double l = p.L;
        double x = w - 0.15;
        Tint c = p.Colour.Mix(Palette.Cream, 0.25);
        Tint slab = deep ? p.Wood : "FFF1D6";
        Body(g, p, c);
        // A small sink has one front across its whole length; the others split it with a gap of
        // 0.2. With l = 9 the fronts run from 0.3 to 4.4 and from 4.6 to 8.7.
        double half = kind == 0 ? l - 0.3 : (l / 2) - 0.1;
        if (kind == 4)
        {
            g.Door(x, 0.3, 14, half, Top - 12, Palette.White, 6, false);
            // Adding 0.15 gives the midpoint between 0.3 and half: for half = 4.4 the drum is
            // centred at 2.35.
            Spot drum = Iso.At(x, (half / 2) + 0.15, 42);
            g.Draw(Shape.Oval(drum.X, drum.Y, 24, 27), Palette.Steel, c.Ink, 2);
            g.Draw(
                Shape.Oval(drum.X, drum.Y, 17, 20),
                Fade.Along(drum.X - 14, drum.Y - 16, drum.X + 14, drum.Y + 16, (0, "DDF3FB", 1), (1, "74BEDD", 1)),
                c.Ink, 1.8);
        }
        else
        {
            Front(0.3, half);
        }

        if (kind != 0)
        {
            Front((l / 2) + 0.1, l - 0.3);
        }

        g.Box(0, 0, Top - 9, w, l, Top, slab, 0.3, 3, 2);
        Basin(g, 1.2, kind == 2 ? 3.2 : 4.4, deep);
        if (kind == 2)
        {
            // Starts at 5 because the first of the pair ends at 1.2 + 3.2 = 4.4.
            Basin(g, 5, 3.2, false);
        }
        else if (kind != 0)
        {
            Plates(g, l - 1.9, kind == 3);
        }

        void Front(double y0, double y1)
        {
            // The start y0 tells which front this is: the first begins at 0.3, the second beyond
            // 1. A deep sink lowers the door of the first by 2 and puts a white apron where the
            // drawer would be.
            double above = deep && y0 < 1 ? Top - 36 : Top - 34;
            g.Door(x, y0, 16, y1, above, c, 6, true, 8);
            g.Knob(x + 0.05, y1 - 0.5, 42, 4.2, Palette.Butter);
            if (!deep || y0 > 1)
            {
                g.Door(x, y0, Top - 29, y1, Top - 12, c, 4, false);
                g.Knob(x + 0.05, (y0 + y1) / 2, Top - 20.5, 4.2, Palette.Butter);
            }
            else
            {
                g.Box(x, y0 + 0.4, Top - 32, x + 0.35, y1 - 0.2, Top - 2, Palette.White, 0.2, 4, 4, 2);
            }
        }
    }

    private static void Basin(Easel g, double y, double length, bool deep)
    {
        Tint metal = deep ? Palette.White : "F4F1EC";
        g.Draw(Iso.Top(Top + 0.5, Shape.Box(1.2, y, 3.9, length, 0.7)), metal, "8D8790", 2);
        Shape basin = Iso.Top(Top + 0.5, Shape.Box(1.5, y + 0.3, 3.3, length - 0.6, 0.55));
        using (g.Clip(basin))
        {
            g.Fill(basin, "A9B4BE");
            // The floor of the basin is the same shape drawn 16 below the worktop. Clipped to the
            // opening, it leaves part of the darker fill uncovered, which reads as the inner
            // walls.
            g.Fill(Iso.Top(Top - 16, Shape.Box(1.5, y + 0.3, 3.3, length - 0.6, 0.55)), "D5DEE4");
            Spot drain = Iso.At(3.1, y + (length / 2), Top - 16);
            g.Fill(Shape.Oval(drain.X, drain.Y, 6, 3), "7C8792");
        }

        g.Stroke(basin, "8D8790", 1.5);
        Spot tap = Iso.At(0.75, y + (length / 2), Top);
        Shape pipe = new Shape()
            .From(tap.X, tap.Y).To(tap.X, tap.Y - 30).Bend(tap.X, tap.Y - 46, tap.X + 28, tap.Y - 36, tap.X + 28, tap.Y - 14);
        // Two strokes along one path, 10 and then 6 wide, leave a dark edge of 2 on each side of
        // the steel. The oval drawn next covers the foot of the pipe.
        g.Stroke(pipe, "7C7480", 10);
        g.Stroke(pipe, Palette.Steel, 6);
        g.Draw(Shape.Oval(tap.X, tap.Y, 8, 4), Palette.Steel, "7C7480", 1.8);
    }

    private static void Plates(Easel g, double y, bool rack)
    {
        if (rack)
        {
            g.Box(1.6, y - 1.6, Top, 4.8, y + 1.3, Top + 6, Palette.Steel, 0.3, 2, 0, 1.8);
            for (int i = 0; i < 4; i++)
            {
                // Plates go from low y to high y, so each nearer one overlaps the one behind it.
                Spot plate = Iso.At(3.2, y - 1.2 + (i * 0.75), Top + 22);
                Tint rim = i % 2 == 0 ? "F7B9A6" : "A9D8E8";
                g.Draw(Shape.Oval(plate.X, plate.Y, 13, 17), rim, rim.Ink, 1.5);
                g.Fill(Shape.Oval(plate.X - 1, plate.Y, 8, 11), Palette.White);
            }

            return;
        }

        Tint line = "E8C9A0";
        for (int i = 0; i < 3; i++)
        {
            // Drawn from the bottom up, each plate 5 higher and 2 narrower in radius: 21, 19, then
            // 17. The height radius stays at half of that.
            Spot plate = Iso.At(3.2, y, Top + 3 + (i * 5));
            g.Draw(Shape.Oval(plate.X, plate.Y, 21 - (i * 2), 10.5 - i), i == 1 ? "F7B9A6" : "FFF8EA", line.Ink, 1.6);
        }
    }
}
