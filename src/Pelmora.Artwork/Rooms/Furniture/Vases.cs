/*
 * Holds the small ornaments and plants on offer and the methods that paint them, one for each
 * entry in the list. A painter lays the shadow, finds the spot on the floor at the middle of the
 * piece and places most details in pixels from there, with smaller Y being higher. Round vessels
 * are turned from pairs of radius and height, and their returned outline can clip what belongs
 * inside or on them. Order does the rest: stems and trunks go down before the pot that hides their
 * lower ends, and far things before near ones.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Vases, pots and small ornaments.</summary>
internal static class Vases
{
    public static readonly Design[] All =
    [
        new("Vase with flowers", 2, 2, 128, Bouquet),
        new("Tulips", 2, 2, 104, Tulips),
        new("Fruit bowl", 3, 3, 44, Fruit),
        new("Cactus", 2, 2, 84, Cactus),
        new("Goldfish bowl", 2, 2, 62, Fishbowl),
        new("House plant", 4, 4, 190, Plant),
        new("Bonsai", 3, 3, 92, Bonsai),
        new("Teapot with cups", 3, 3, 46, Tea),
        new("Candles", 2, 2, 58, Candles),
        new("Photo frame", 2, 2, 54, Photo),
        new("Sunflowers", 2, 2, 142, Sunflowers),
        new("Palm in a basket", 4, 4, 216, Palm),
    ];

    private static void Bouquet(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.22, 0.9);
        Spot o = Iso.At(1, 1);
        g.Leaf(o.X, o.Y - 46, o.X - 34, o.Y - 74, 9, Palette.Leaf);
        g.Leaf(o.X, o.Y - 46, o.X + 34, o.Y - 70, 9, Palette.Leaf);
        // The stems begin at 44, below the mouth of the vase at 51, so the vase painted afterwards
        // hides where they start. Their ends lie close to the middles of the four flowers below
        // and have to be moved along with them.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-20, 98), (2, 112), (22, 96), (-4, 84)])
        {
            g.Stem(o.X, o.Y - 44, o.X + x, o.Y - y, Palette.Leaf);
        }

        g.Flower(o.X - 20, o.Y - 98, 13, p.Accent);
        g.Flower(o.X + 22, o.Y - 95, 12, Palette.Butter);
        g.Flower(o.X + 1, o.Y - 113, 14, p.Second);
        g.Flower(o.X - 2, o.Y - 80, 11, "FFF6E4");
        g.Turned(1, 1, p.Colour, [(11, 0), (17, 8), (19, 20), (14, 34), (8.5, 43), (10.5, 51)], inside: p.Colour.Deep);
        g.Fill(Shape.Oval(o.X - 9, o.Y - 22, 3, 7.5), "FFFFFF", 0.55);
    }

    private static void Tulips(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.2, 0.9);
        Spot o = Iso.At(1, 1);
        foreach (var (x, y, bend) in (ReadOnlySpan<(double, double, double)>)[(-20, 70, -4), (20, 66, 4), (-30, 52, -5), (30, 50, 5)])
        {
            g.Leaf(o.X, o.Y - 30, o.X + x, o.Y - y, 6, Palette.Leaf, bend);
        }

        foreach (var (x, y, first) in (ReadOnlySpan<(double, double, bool)>)
            [(-16, 88, true), (17, 84, false), (0, 96, true), (-4, 72, false)])
        {
            // The stem stops 8 pixels below the middle of the bell, exactly at its lower edge, so
            // it does not show through the gap between the petals.
            g.Stem(o.X, o.Y - 34, o.X + x, o.Y - y + 8, Palette.Leaf, 2.6);
            Tint c = first ? p.Colour : p.Accent;
            // Seven points around the middle: the base at +8, the sides at 9 to left and right,
            // and two tips at -12 with a dip to -6 between them.
            Shape bell = Shape.Blob(
                o.X + x - 9, o.Y - y - 4, o.X + x - 5, o.Y - y - 12, o.X + x, o.Y - y - 6, o.X + x + 5, o.Y - y - 12,
                o.X + x + 9, o.Y - y - 4, o.X + x + 5, o.Y - y + 8, o.X + x - 5, o.Y - y + 8);
            g.Draw(bell, Fade.Across(o.X + x - 9, o.X + x + 9, (0, c.Top, 1), (1, c.Right, 1)), c.Ink, 1.7);
        }

        // The repeat version has a vase in the second colour with a darker inside; otherwise it is
        // pale glass.
        Tint glass = p.Again ? p.Second : "DDF0F5";
        g.Turned(1, 1, glass, [(15, 0), (16, 18), (18, 38)], 2, false, p.Again ? glass.Deep : "B9DDE8");
        g.Fill(Shape.Oval(o.X - 8, o.Y - 18, 2.6, 10), "FFFFFF", 0.7);
    }

    private static void Fruit(Easel g, Piece p)
    {
        g.Shadow(3, 3, 0.2, 1.4, -0.3);
        Spot o = Iso.At(1.5, 1.5);
        g.Turned(1.5, 1.5, p.Colour, [(16, 0), (11, 6), (30, 16), (40, 26)], inside: p.Colour.Deep);
        // The three fruits at the back come first. Each gets its stalk before the next fruit is
        // painted, so a fruit in front covers the stalks behind it.
        foreach (var (x, y, r, c) in (ReadOnlySpan<(double, double, double, Tint)>)
        [
            (-18, -32, 11, Palette.Coral), (16, -34, 11, Palette.Honey), (-2, -40, 11, Palette.Leaf),
            (-9, -25, 10, Palette.Honey), (10, -24, 11, Palette.Coral),
        ])
        {
            g.Ball(new Spot(o.X + x, o.Y + y), r, c, 1.6);
            g.Stroke(Shape.Line(o.X + x, o.Y + y - r + 2, o.X + x + 2, o.Y + y - r - 4), Palette.Brown, 1.8);
        }

        // Paints the front wall of the bowl a second time, over the fruit, which makes the fruit
        // sit inside it. Its corners, 40 to either side and 26 up, repeat the last pair of the
        // bowl's profile and must change with it.
        Tint rim = p.Colour;
        g.Draw(
            new Shape().From(o.X - 40, o.Y - 26).Bend(o.X - 36, o.Y + 1, o.X + 36, o.Y + 1, o.X + 40, o.Y - 26)
                .Bend(o.X + 24, o.Y - 9, o.X - 24, o.Y - 9, o.X - 40, o.Y - 26).Close(),
            rim, rim.Ink, 2);
    }

    private static void Cactus(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.2, 0.9);
        Spot o = Iso.At(1, 1);
        Tint green = "6DB87F";
        // Heights are counted upwards from the floor here. The line leaves sideways from its start
        // and turns up to its end. Three strokes give it body: ink 4.4 wider than the green, hence
        // a border of 2.2 on each side, then the green, then a narrow light moved to the left.
        void Arm(double x0, double y0, double x1, double y1, double wide)
        {
            Shape line = new Shape().From(o.X + x0, o.Y - y0).Bend(o.X + x1, o.Y - y0, o.X + x1, o.Y - y0, o.X + x1, o.Y - y1);
            g.Stroke(line, green.Ink, wide + 4.4);
            g.Stroke(line, green, wide);
            g.Stroke(line.Shift(-wide * 0.18, 0), green.Top, wide * 0.34);
        }

        Arm(0, 46, -22, 62, 12);
        Arm(0, 54, 21, 72, 11);
        // The trunk has the same x at both ends, so the bend becomes a straight upright. It
        // follows the arms to cover their starts, and itself starts at 26, below the rim of the
        // pot at 30.
        Arm(0, 26, 0, 74, 22);
        g.Flower(o.X, o.Y - 86, 9, p.Accent);
        // The remainder spreads the spines over three columns at -6, 0 and 6, while each one sits
        // 5.5 higher than the last.
        for (int i = 0; i < 7; i++)
        {
            g.Stroke(Shape.Line(o.X - 6 + (i % 3 * 6), o.Y - 38 - (i * 5.5), o.X - 4 + (i % 3 * 6), o.Y - 42 - (i * 5.5)),
                Palette.Cream, 1.5);
        }

        g.Turned(1, 1, p.Colour, [(14, 0), (19, 24), (20, 30)], 2, false, "7A5A40");
    }

    private static void Fishbowl(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.2, 0.9);
        Spot o = Iso.At(1, 1);
        Shape bowl = g.Turned(1, 1, "CDEBF5", [(16, 0), (30, 16), (31, 34), (21, 54), (23, 58)], 2.2, inside: "E8F6FA");
        // Water and sand are drawn larger than needed: the water is 80 wide and the bowl at most
        // 62. The clip gives them the shape of the glass.
        using (g.Clip(bowl))
        {
            g.Fill(Shape.Box(o.X - 40, o.Y - 42, 80, 70), "8FD0E8", 0.8);
            g.Fill(Shape.Oval(o.X, o.Y - 42, 27, 8), "BFE6F4");
            g.Fill(Shape.Oval(o.X, o.Y + 2, 28, 12), p.Again ? p.Accent : Palette.Butter);
            g.Leaf(o.X + 14, o.Y, o.X + 18, o.Y - 32, 4, Palette.Leaf, 4);
            // The fish changes colour together with the sand, so a butter-coloured fish never
            // swims over butter-coloured sand.
            Tint fish = p.Again ? Palette.Butter : Palette.Coral;
            g.Draw(Shape.Blob(o.X + 10, o.Y - 24, o.X + 19, o.Y - 31, o.X + 18, o.Y - 16), fish, fish.Ink, 1.4);
            // The body comes after the tail and covers the joint between them.
            g.Draw(Shape.Oval(o.X - 1, o.Y - 23, 12, 8), fish, fish.Ink, 1.6);
            g.Fill(Shape.Oval(o.X - 7, o.Y - 25, 1.8, 2.2), Palette.DeepBrown);
            g.Stroke(Shape.Oval(o.X - 15, o.Y - 35, 2.4, 2.4), "FFFFFF", 1.3);
        }

        g.Stroke(Shape.Curve(o.X - 24, o.Y - 34, o.X - 26, o.Y - 22, o.X - 20, o.Y - 10), "FFFFFF", 3, 0.8);
        // The rim matches the last pair of the profile, radius 23 at height 58. It is drawn once
        // the clip has ended, so its line keeps its full width.
        g.Stroke(Shape.Oval(o.X, o.Y - 58, 23, 8), p.Colour, 3);
    }

    private static void Plant(Easel g, Piece p)
    {
        g.Shadow(4, 4, 0.24, 1.9, 0);
        Spot o = Iso.At(2, 2);
        // Stems and leaves are measured from this point, 52 up and so 5 below the rim of the pot,
        // which is painted last and hides it.
        double b = o.Y - 52;
        Tint[] greens = [Palette.Leaf, "6BBF7C", "3C8F62"];
        foreach (var (x, y, wide, green) in bush)
        {
            g.Stroke(Shape.Curve(o.X, b, o.X + (x * 0.18), b + (y * 0.45), o.X + (x * 0.4), b + (y * 0.6)), Palette.Leaf.Ink, 2.6);
            // The leaf starts partway along its stem and ends at the full offset. The bend takes
            // its sign from x, so leaves on the left and on the right curve opposite ways.
            g.Leaf(o.X + (x * 0.28), b + (y * 0.44), o.X + x, b + y, wide, greens[green], x * 0.06);
        }

        // Runs only for the repeat version. Every second entry of bush gets a flower at 85 percent
        // of the way to the leaf tip: seven flowers for the fourteen leaves.
        for (int i = 0; p.Again && i < bush.Length; i += 2)
        {
            g.Flower(o.X + (bush[i].X * 0.85), b + (bush[i].Y * 0.85), 9, p.Second);
        }

        Tint pot = p.Colour.Mix("EFA07C", 0.5);
        g.Turned(2, 2, pot, [(20, 0), (27, 46), (30, 47), (30, 57)], 2.2, false, "6A4530");
        g.Stroke(Shape.Curve(o.X - 26, o.Y - 29, o.X, o.Y - 17, o.X + 25, o.Y - 29), "FFF1DA", 3.4, 0.9);
    }

    private static void Palm(Easel g, Piece p)
    {
        g.Shadow(4, 4, 0.24, 1.9, 0);
        Spot o = Iso.At(2, 2);
        Shape trunk = Shape.Curve(o.X, o.Y - 40, o.X + 6, o.Y - 90, o.X, o.Y - 138);
        // The ink is 4 pixels wider than the wood, which leaves an outline of 2 on each side.
        g.Stroke(trunk, Palette.DarkWood.Ink, 15);
        g.Stroke(trunk, Palette.DarkWood, 11);
        for (int i = 0; i < 8; i++)
        {
            g.Stroke(Shape.Line(o.X - 3, o.Y - 56 - (i * 10), o.X + 9, o.Y - 59 - (i * 10)), Palette.DarkWood.Deep, 2);
        }

        // The fronds share one root at 138, the upper end of the trunk, and are painted after it
        // to cover that end. Those on the left have a positive bend and those on the right a
        // negative one; the last, short one has none.
        foreach (var (x, y, bend, dark) in (ReadOnlySpan<(double, double, double, bool)>)
        [
            (-72, -36, 16, true), (72, -36, -16, true), (-52, -72, 12, false), (54, -70, -12, false), (-16, -78, 4, true),
            (20, -80, -4, false), (-66, 6, 14, false), (66, 8, -14, true), (4, -20, 0, false),
        ])
        {
            g.Leaf(o.X, o.Y - 138, o.X + x, o.Y - 138 + y, 11, dark ? "3C8F62" : "6BBF7C", bend);
        }

        Tint straw = p.Own("E3B87A");
        Shape basket = g.Turned(2, 2, straw, [(26, 0), (34, 20), (32, 46)], inside: "6A4530");
        using (g.Clip(basket))
        {
            // The weave runs 36 pixels to either side, past the widest radius of 34, and is
            // trimmed by the clip. Row 2, the middle one, is a coloured band 8 wide; the others
            // are thin lines in the straw's dark tint.
            for (int row = 0; row < 5; row++)
            {
                g.Stroke(
                    Shape.Curve(o.X - 36, o.Y - 44 + (row * 10), o.X, o.Y - 28 + (row * 10), o.X + 36, o.Y - 44 + (row * 10)),
                    row != 2 ? straw.Deep : p.Again ? Palette.Cream : p.Colour, row == 2 ? 8 : 2, 0.7);
            }
        }
    }

    private static void Bonsai(Easel g, Piece p)
    {
        g.Shadow(3, 3, 0.2, 1.4, -0.3);
        Spot o = Iso.At(1.5, 1.5);
        g.Box(0.35, 0.35, 0, 2.65, 2.65, 17, p.Colour, 0.3, 2, 3);
        g.Fill(Iso.Top(17, Shape.Box(0.55, 0.55, 1.9, 1.9, 0.2)), "7FA86A");
        Shape trunk = Shape.Curve(o.X + 4, o.Y - 16, o.X - 8, o.Y - 34, o.X + 8, o.Y - 50, o.X - 4, o.Y - 66);
        g.Stroke(trunk, Palette.DarkWood.Ink, 10);
        g.Stroke(trunk, Palette.DarkWood, 6.6);
        // Each cushion is painted with its highlight before the next, so the top one, last in the
        // list, lies over the other two. The highlight is moved up and to the left in proportion
        // to r.
        foreach (var (x, y, r) in (ReadOnlySpan<(double, double, double)>)[(-24, -46, 16), (24, -54, 17), (-6, -76, 21)])
        {
            g.Draw(Shape.Oval(o.X + x, o.Y + y, r, r * 0.62), Palette.Leaf, Palette.Leaf.Ink, 2.2);
            g.Fill(Shape.Oval(o.X + x - (r * 0.15), o.Y + y - (r * 0.18), r * 0.7, r * 0.34), "8CCF93");
        }
    }

    private static void Tea(Easel g, Piece p)
    {
        g.Shadow(3, 3, 0.16, 1.4, -0.3);
        // The pot stands at 1.2, a little behind the middle of the tray at 1.5, which leaves room
        // in front for the cups.
        Spot o = Iso.At(1.2, 1.2);
        Tint c = p.Colour;
        Spot tray = Iso.At(1.5, 1.5);
        g.Draw(Shape.Oval(tray.X, tray.Y, 42, 21), p.Wood.Top, p.Wood.Ink, 2.2);
        // Spout and handle are each drawn twice, wide in ink and narrower in colour, to get an
        // outline. They precede the body, which covers the ends where they join it.
        g.Stroke(Shape.Curve(o.X + 18, o.Y - 12, o.X + 30, o.Y - 20, o.X + 33, o.Y - 32), c.Ink, 8);
        g.Stroke(Shape.Curve(o.X + 18, o.Y - 12, o.X + 30, o.Y - 20, o.X + 33, o.Y - 32), c, 4.6);
        g.Stroke(Shape.Curve(o.X - 16, o.Y - 28, o.X - 32, o.Y - 26, o.X - 17, o.Y - 8), c.Ink, 5.6);
        g.Stroke(Shape.Curve(o.X - 16, o.Y - 28, o.X - 32, o.Y - 26, o.X - 17, o.Y - 8), c, 2.8);
        g.Turned(1.2, 1.2, c, [(13, 1), (22, 12), (20, 24), (11, 31)]);
        g.Ball(new Spot(o.X, o.Y - 37), 4.4, p.Accent, 1.5);
        g.Flower(o.X + 2, o.Y - 14, 7, Palette.Cream);
        g.Turned(1.3, 2.6, Palette.White, [(5, 1), (9, 8), (9, 13)], 1.6, inside: "B9783F");
        g.Turned(2.6, 1.6, Palette.White, [(5, 1), (9, 8), (9, 13)], 1.6, inside: "B9783F");
    }

    private static void Candles(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.18, 0.9, -0.2);
        g.Turned(1, 1, p.Colour, [(26, 0), (28, 5)], 2, false);
        // Ordered from back to front and from tall to short, so a near candle covers the foot of a
        // far one and the flames behind stay visible.
        foreach (var (x, y, high, c) in
            (ReadOnlySpan<(double, double, double, Tint)>)
                [(0.75, 0.75, 42, Palette.Cream), (1.35, 0.85, 30, p.Accent), (0.9, 1.4, 22, p.Second)])
        {
            // Equal radii at both heights make a straight cylinder. It starts at 5, the upper edge
            // of the dish.
            g.Turned(x, y, c, [(8, 5), (8, high)], 1.8, false);
            Spot wick = Iso.At(x, y, high);
            g.Blur(Shape.Oval(wick.X, wick.Y - 8, 10, 11), Palette.Butter, 4, 0.5);
            g.Draw(
                Shape.Blob(wick.X, wick.Y - 17, wick.X + 4.4, wick.Y - 7, wick.X, wick.Y - 1, wick.X - 4.4, wick.Y - 7),
                Palette.Butter, Palette.Honey.Ink, 1.2);
            g.Fill(Shape.Oval(wick.X, wick.Y - 5, 1.8, 3), Palette.Coral);
        }
    }

    private static void Photo(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.18, 0.5, -0.2);
        g.Box(0.6, 0.15, 0, 0.85, 1.85, 50, p.Own(p.Wood), 0.05, 2, 0, 2);
        // The picture lies at x 0.87, just in front of the frame's face at 0.85.
        Shape photo = Iso.Front(0.87, Iso.Panel(0.4, 7, 1.6, 43, 2));
        g.Draw(photo, "CBE9F2", p.Wood.Ink, 1.4);
        using (g.Clip(photo))
        {
            // The hill is wider than the picture and relies on the clip to be cut off at its
            // edges.
            Spot o = Iso.At(0.87, 1, 8);
            g.Fill(Shape.Oval(o.X, o.Y + 4, 30, 14), "9ACB86");
            foreach (double side in (ReadOnlySpan<double>)[-5.5, 5.5])
            {
                Tint coat = side < 0 ? p.Accent : p.Colour;
                // The term with side raises the right figure and lowers the left one by 1.65
                // pixels each, so they stand 3.3 apart in height. The heads below use the same
                // term and must keep it to stay on their bodies.
                g.Draw(Shape.Oval(o.X + side, o.Y - 4 - (side * 0.3), 5.5, 9), coat, coat.Ink, 1.2);
                g.Draw(Shape.Oval(o.X + side, o.Y - 17 - (side * 0.3), 5, 5.4), "F7CDA8", "9A5F3C", 1.2);
            }
        }
    }

    private static void Sunflowers(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.22, 0.9);
        Spot o = Iso.At(1, 1);
        g.Leaf(o.X, o.Y - 50, o.X - 32, o.Y - 66, 9, Palette.Leaf);
        g.Leaf(o.X, o.Y - 50, o.X + 34, o.Y - 70, 9, Palette.Leaf);
        foreach (var (x, y, r) in (ReadOnlySpan<(double, double, double)>)[(-20, 98, 17), (20, 94, 16), (2, 122, 18)])
        {
            g.Stem(o.X, o.Y - 44, o.X + x, o.Y - y, Palette.Leaf);
            // Twelve petals at steps of 30 degrees, centred at 0.72 of r. With a radius of 0.34
            // they reach inwards to 0.38, and the brown middle of 0.52, drawn afterwards, covers
            // those inner ends.
            for (int i = 0; i < 12; i++)
            {
                var (sin, cos) = Math.SinCos(i * Math.PI / 6);
                g.Draw(Shape.Oval(o.X + x + (cos * r * 0.72), o.Y - y + (sin * r * 0.72), r * 0.34, r * 0.34),
                    Palette.Butter, Palette.Honey.Ink, 1.2);
            }

            g.Draw(Shape.Oval(o.X + x, o.Y - y, r * 0.52, r * 0.52), "8A5A34", Palette.DeepBrown, 1.6);
        }

        g.Turned(1, 1, p.Colour.Mix(Palette.Steel, 0.4), [(15, 0), (16, 30), (13, 44), (17, 52)], inside: Palette.Graphite);
    }

    /// <summary>
    /// Leaf tips as offsets from the root in the pot, with negative Y pointing up. The order is the
    /// order of painting, so later leaves lie over earlier ones, and it also decides which leaves
    /// get a flower. Green is an index into the three greens in Plant; anything outside 0 to 2
    /// would throw. The field is set after All, which does no harm, since All only stores the
    /// painters and Plant reads bush when it is run.
    /// </summary>
    private static readonly (double X, double Y, double Wide, int Green)[] bush =
    [
        (-58, -92, 17, 2), (56, -96, 17, 2), (-18, -134, 17, 2), (26, -128, 16, 2), (-74, -52, 16, 0), (74, -56, 16, 0), (-44, -116, 16, 1),
        (48, -74, 15, 1), (4, -108, 17, 1), (-52, -34, 14, 1), (56, -30, 14, 0), (-22, -74, 16, 0), (24, -66, 15, 1), (2, -46, 14, 1),
    ];
}
