/*
 * The park scene is built on a Scenery. Draw lays the ground first (lawn, ways, pond, flower
 * beds), then stands up the arbor's posts, the hedges and the woods, and calls Finish last. Arbor
 * paints the beams separately, for use above the people, and shares the posts and the Beams height
 * with Draw. Coordinates are cells, with 20 units to a cell wherever something is painted flat on
 * the ground.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>
/// The park: one may walk on all its lawns, so only low things lie there. The pond in the back keeps people away, and has the
/// tall trees on its banks, a summer house on its island and a bridge over its near end.
/// </summary>
internal static class ParkPicture
{
    /// <summary>
    /// Four overlapping rectangles, each as left, top, right, bottom, leave out the pond's corner.
    /// The narrow ones reach further along its banks: x from 78 to 86 is open only up to y 62, and
    /// y from 78 to 81 only up to x 67.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((0, 81, 201, 201), (86, 0, 201, 201), (78, 0, 86, 62), (0, 78, 67, 81));

    /// <summary>
    /// Height at which the posts end and the long beams begin; Draw and Arbor both build on it.
    /// </summary>
    private const double Beams = 340;

    private static readonly Tint gravel = "F3E4C4";
    private static readonly Tint brick = "E8B094";
    /// <summary>
    /// The near corner cell of each post, which is one cell square. Both halves of the arbor read
    /// this list, so a moved post stays whole, but the beams have positions of their own and must
    /// be moved by hand.
    /// </summary>
    private static readonly Spot[] posts = [new(0, 88), new(24, 88), new(0, 118), new(24, 118)];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Lawn();
        // The order matters: the clock in Lawns covers the middle of the round place that Ways
        // lays, so Ways must run first.
        Ways(g);
        Pond(s);
        Lawns(s);
        foreach (Spot post in posts)
        {
            // The painting is handed over as an action. The foreach gives every action its own
            // post, so it does not matter when it runs.
            s.Stand(post.X, post.Y, 360, 70, () =>
            {
                g.Footing(post.X + 0.5, post.Y + 0.5, 34);
                g.Box(post.X, post.Y, 0, post.X + 1, post.Y + 1, Beams, Strokes.Cream, edge: 0.1, top: 0);
                // Roses at heights 20, 58 and so on to 248, the lowest one larger. The sine of the
                // height moves them up to 16 to either side, the same way in every drawing.
                for (int up = 20; up < Beams - 60; up += 38)
                {
                    g.Posy(Iso.At(post.X + 0.5, post.Y + 0.5, up) + new Spot(Math.Sin(up) * 16, 0), up == 20 ? 34 : 19, Palette.Rose);
                }
            });
        }

        // These plots lie where two ways run out beyond the edge. The way at y = 90 is 232 / 20 =
        // 11.6 cells wide with its border, so it fills about 84 to 96, inside 80 to 98. The hedges
        // start at 100 to leave the same opening.
        s.Bare.And(Plot.Of((-60, 80, 0, 98), (80, -60, 98, 0)));
        s.Build(100, -6, 200, -2, 120, () => g.Hedgerow(new(100, -3.5), new(200, -3.5), 46, Foliage.Dark, Palette.White));
        s.Build(-6, 100, -2, 200, 120, () => g.Hedgerow(new(-3.5, 100), new(-3.5, 200), 46, Foliage.Dark, Palette.Rose), order: 60);
        s.Woods("park");
        s.Finish();
    }

    /// <summary>Above everybody's heads: thin beams, with roses that climb along them.</summary>
    public static void Arbor(Easel g)
    {
        foreach (Spot post in posts)
        {
            // Only the top 50 of each post is painted again, so the beams join on to something in
            // this separate layer.
            g.Box(post.X, post.Y, Beams - 50, post.X + 1, post.Y + 1, Beams, Strokes.Cream, edge: 0.1, top: 0, depth: 0);
        }

        g.Box(-0.2, 85, Beams, 0.8, 121, Beams + 14, Strokes.Cream, edge: 0.1, top: 2, depth: 0);
        g.Box(24.2, 85, Beams, 25.2, 121, Beams + 14, Strokes.Cream, edge: 0.1, top: 2, depth: 0);
        for (double y = 88; y < 120; y += 6)
        {
            // Six cross beams, from y 88 to 118, resting on the long ones, whose top is Beams +
            // 14.
            g.Box(-1.5, y, Beams + 14, 26.5, y + 0.7, Beams + 24, Strokes.Cream, edge: 0.1, top: 2, depth: 0);
        }

        for (double a = 0; a < 34; a += 2.2)
        {
            g.Posy(Iso.At(0.4, 86 + a, Beams + 30), 34 + (6 * Math.Sin(a)), Palette.Rose);
            g.Posy(Iso.At(a * 0.74, 88, Beams + 30), 32 + (6 * Math.Sin(a * 2)), "F27C9C");
            // The second long beam has roses at its ends alone: of the steps of 2.2, those up to
            // 6.6 and from 28.6 pass.
            if (a is < 8 or > 27)
            {
                g.Posy(Iso.At(24.6, 86 + a, Beams + 26), 28, Palette.Rose);
            }
        }
    }

    private static void Ways(Easel g)
    {
        // Flat lists of x, y pairs in cells. All five ways meet at (102, 102), and their other
        // ends lie outside the park so that no end shows. A list needs an even count, or pair[1]
        // below throws.
        double[][] ways =
        [
            [-40, 90, 10, 90, 40, 86, 72, 97, 102, 102], [102, 102, 99, 74, 89, 44, 89, -40],
            [102, 102, 122, 120, 150, 134, 176, 168, 230, 230], [102, 102, 86, 128, 66, 158, 40, 190, 20, 230],
            [102, 102, 128, 88, 160, 84, 200, 70, 240, 50],
        ];
        Spot[][] lines = [.. ways.Select(way => way.Chunk(2).Select(pair => new Spot(pair[0], pair[1]) * 20).ToArray())];
        using (g.OnGround())
        {
            // From the widest to the narrowest, and every way in one colour before the next
            // colour. Painted way by way, the border of one would cut across the gravel of another
            // where they meet.
            foreach (var (wide, colour) in (ReadOnlySpan<(double, Tint)>)[(232, "6FA85C"), (222, brick.Shade(0.5)), (214, brick),
                (182, gravel.Shade(0.5)), (176, gravel)])
            {
                Array.ForEach(lines, line => g.Stroke(Shape.Smooth(line, false), colour, wide));
            }

            var scatter = new Pick("flags");
            foreach (Spot[] line in lines)
            {
                int side = 1;
                foreach (var (at, angle) in Paving.Along(Shape.Smooth(line, false), step: 54))
                {
                    using Easel.Held here = g.Shift(at);
                    g.Canvas.RotateRadians(angle);
                    // The side flips at each step, so the joint between the two slabs lies left
                    // and right of the middle in turn. With a joint of 20 the slabs reach from -80
                    // to 16 and from 24 to 80: the gap is 8, like that between rows, 54 - 46.
                    double joint = scatter.Between(10, 34) * (side = -side);
                    g.Draw(Shape.Box(-23, -80, 46, 76 + joint, 14), gravel.Light(scatter.Between(0.1, 0.7)), gravel.Shade(0.5), 2);
                    g.Draw(Shape.Box(-23, joint + 4, 46, 76 - joint, 14), gravel.Light(scatter.Between(0.1, 0.7)), gravel.Shade(0.5), 2);
                }
            }
        }

        Tint teal = "8CC4B4";
        // The round places come after the ways because they hide their crossings and bends.
        g.Rings(new Spot(103, 103), 16, 1.6, brick, gravel);
        g.Rings(new Spot(118, 67), 15, 1.5, brick, gravel, "F4B8C4", gravel, gravel, gravel);
        Deck(g, 163, 85, 25);
        g.Rings(new Spot(12, 103), 19, 2.1, brick, gravel, gravel, gravel, teal, gravel, gravel, gravel, brick);
        g.Rings(new Spot(66, 161), 41, 2.5, brick, Strokes.Cream, gravel, gravel, gravel, teal, gravel, gravel, gravel, gravel, gravel);

        g.Draughts(54, 149, "7FAE98", Palette.Coral);
    }

    /// <summary>A round floor of boards under the tables, level with the lawn.</summary>
    private static void Deck(Easel g, double x, double y, double radius)
    {
        // The rim's inner edge is at radius + 2 - 2.4, a little inside the floor, so the boards
        // cover the seam.
        g.Rings(new Spot(x, y), radius + 2, 2.4, Strokes.Cream);
        Shape floor = Iso.Top(0, Shape.Oval(x, y, radius, radius));
        using (g.Clip(floor))
        {
            // Opposite quarters share a direction and a tone. The plots are squares; the clip cuts
            // them to the circle.
            g.Boards(Plot.Of((x - radius, y - radius, x, y), (x, y, x + radius, y + radius)), "E4B886", alongX: true, width: 2);
            g.Boards(Plot.Of((x, y - radius, x + radius, y), (x - radius, y, x, y + radius)), "EBC698", alongX: false, width: 2);
        }

        g.Stroke(floor, Strokes.Timber.Ink, 3);
    }

    private static void Pond(Scenery s)
    {
        Easel g = s.G;
        s.Pond(8, 16, 24, 5, 48, 7, 66, 12, 69, 34, 68, 54, 76, 65, 87, 74, 87, 85, 75, 85, 65, 75, 54, 68, 30, 70, 10, 66, 6, 40);
        // Covers the whole pond and its banks, and is added before Draw calls Woods.
        s.Bare.And(Plot.Of((0, 0, 90, 88)));
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
            [(60, 56), (63, 52), (52, 60), (24, 62), (28, 64), (62, 26), (60, 22), (85, 77), (77, 84), (20, 24), (16, 28)])
        {
            using Easel.Held large = g.Shrink(Iso.At(x, y), 1.5);
            // A remainder of 2 means no flower: 24 + 62 = 86 gives 2 and stays bare, 60 + 56 = 116
            // gives 0 and blooms.
            g.Lily(x, y, flower: (int)(x + y) % 4 != 2);
        }

        // The island must be laid before the summer house that stands on its middle.
        g.Kerbed(Planting.Circle(42, 42, 13), s.Season.Grass, high: 12);
        s.SummerHouse(42, 42, "6FB0B8");
        s.Stand(72, 72, 360, 440, () => Bridge(g));
        s.Stand(80, 80, 120, 90, () => g.Swan(82, 81, left: false));
        s.Stand(56, 30, 120, 90, () => g.Swan(58, 38, left: true));
        s.Stand(28, 56, 160, 240, () => g.Rowboat(24, 52, Palette.Coral));
        s.Stand(44, 61, 60, 60, () => g.Duck(44, 61, "FFE08A", left: true));
        s.Plant(75, 46, 680, Foliage.Green);
        s.Plant(75, 16, 640, Foliage.Lime);
        s.Plant(18, 75, 660, Foliage.Dark);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
            [(73, 30), (74, 55), (85, 68), (52, 74), (38, 75), (29, 75), (68, 84), (4, 72)])
        {
            s.Shrub(x, y, 62, Planting.Cool[(int)x % 4]);
            // The x in the text differs for every clump in this list, which gives each a name of
            // its own.
            s.Stand(x - 4, y - 3, 120, 60, () => g.Reeds(x - 4, y - 3, $"reeds{x}"));
        }

        s.Stand(88, 86, 100, 100, () => g.Rocks(88, 85, 50));
    }

    private static void Bridge(Easel g)
    {
        using Easel.Held here = g.Standing(73, 73);
        const double Half = 290;
        Tint red = "EE7C64";
        // A parabola over t from -1 to 1: no rise at the ends, 82.5 halfway, 110 in the middle. A
        // smaller down lies higher in the picture, so -50 is the far edge of the deck and 20 the
        // near one.
        Spot Deck(double t, double down) => new(t * Half, down - (110 * (1 - (t * t))));
        Spot[] Bow(double down) => [.. Enumerable.Range(-12, 25).Select(i => Deck(i / 12.0, down))];
        void Rail(double down)
        {
            for (int i = -12; i <= 12; i++)
            {
                // Every fourth post is thick and 104 high, the others end at 84 under the
                // handrail. The balls below use thirds of t, which are just the places of the
                // thick posts: 4 / 12 = 1 / 3.
                g.Rod(Deck(i / 12.0, down), Deck(i / 12.0, down - (i % 4 == 0 ? 104 : 84)), red, i % 4 == 0 ? 12 : 4);
            }

            g.Rod(Shape.Smooth(Bow(down - 84), false), red, 10);
            for (int i = -3; i <= 3; i++)
            {
                g.Ball(Deck(i / 3.0, down - 112), 10, Palette.Butter);
            }
        }

        g.Blur(Shape.Oval(0, 10, 220, 40), "2F6E96", 8, 0.35);
        // Far rail, deck, side beam, near rail: whoever changes this order lets the deck cover the
        // near rail or the far rail cover the deck.
        Rail(-50);
        // The second edge is reversed so that the outline runs around the deck instead of crossing
        // itself.
        g.Inked(Shape.Polygon([.. Bow(-50), .. Enumerable.Reverse(Bow(20))]), Strokes.Timber.Top);
        for (int i = -11; i < 12; i++)
        {
            g.Stroke(Shape.Polygon(Deck(i / 12.0, -50), Deck(i / 12.0, 20)), Strokes.Timber.Ink, 1.6, 0.4);
        }

        g.Inked(Shape.Polygon([.. Bow(20), .. Enumerable.Reverse(Bow(48))]), red.Right);
        Rail(24);
    }

    /// <summary>A clock of mosaic in a wreath of flowers, level with the lawn.</summary>
    private static void FlowerClock(Easel g, double x, double y)
    {
        // Starts at 16 - 1.6 = 14.4, where the brick ring from Ways ends, and reaches inwards to
        // 10.5, just under the 10.6 of the dial.
        g.Rings(new Spot(x, y), 14.4, 1.3, Strokes.Cream, "7FC0A8", "7FC0A8");
        using (g.OnGround(x, y))
        {
            // On the ground the axes follow the cells; this turn makes the dial upright for the
            // viewer.
            g.Canvas.RotateDegrees(-45);
            g.Draw(Shape.Oval(0, 0, 212, 212), "FBF0D8", brick, 12);
            g.Fill(Shape.Star(0, 0, 130, points: 12, inner: 0.72), "F8C4D0");
            g.Fill(Shape.Oval(0, 0, 84, 84), "B4DC88");
            for (int hour = 1; hour <= 12; hour++)
            {
                var (sin, cos) = Math.SinCos(hour * Math.PI / 6);
                // Sine and negative cosine count clockwise from the top: 12 falls on (0, -166), 3
                // on (166, 0). The room of 44 narrows 10, 11 and 12 only.
                g.Write($"{hour}", new Spot(sin, -cos) * 166, 44, "3E8C60", room: 44);
            }

            g.Stroke(Shape.Line(-74, -54, 0, 0, 112, -68), Palette.Honey.Right, 14);
            g.Inked(Shape.Oval(0, 0, 20, 20), Palette.Coral);
            for (int i = 0; i < 36; i++)
            {
                // The turns add up, 36 * 10 = 360 degrees. Since 36 is divisible by 4, the colours
                // also meet without a break.
                g.Canvas.RotateDegrees(10);
                g.Inked(Shape.Star(0, 238, 19, points: 6, inner: 0.66), Planting.Warm[i % 4], 1.6);
                g.Fill(Shape.Oval(0, 238, 6, 6), Palette.Honey);
            }
        }
    }

    /// <summary>Flowers in the grass, blankets, and the shade of the trees that the game sets.</summary>
    private static void Lawns(Scenery s)
    {
        Easel g = s.G;
        (double X, double Y, double Radius)[] patches =
        [
            (130, 105, 6), (140, 115, 4.6), (106, 130, 6), (112, 139, 5), (96, 126, 4), (64, 110, 6), (75, 113, 5), (112, 15, 6),
            (125, 14, 5), (186, 120, 6), (195, 114, 4.6), (107, 46, 4), (122, 48, 4), (136, 72, 3.6),
        ];
        foreach (var (i, (x, y, radius)) in patches.Index())
        {
            g.Daisies(x, y, radius, ((Tint[])["F27C9C", Palette.Butter, "A68BE0"])[i % 3]);
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(99, 43), (47, 95), (158, 52), (170, 52)])
        {
            g.Dapple(x, y, 250);
            g.Fallen(x + 2, y + 2, 20, Foliage.Cherry, Palette.White);
        }

        FlowerClock(g, 103, 103);
        g.Blanket(134, 50, Palette.Coral);
        g.Blanket(164, 126, "5CA8DC");
        g.Blanket(134, 156, Palette.Honey);
        g.BeachBall(136, 61);
        g.Flock(112, 108, "B4B8D0");
        g.Cat(Iso.At(141, 67), "F2B070");
        using Easel.Held kite = g.OnGround(116, 30);
        g.Stroke(Shape.Curve(70, 0, 130, 30, 190, -20, 260, 20), Palette.White, 3);
        for (int i = 0; i < 4; i++)
        {
            // Four triangles make one kite: the first two share the tip at -80, the others the tip
            // at 70, with corners at -50 and 50.
            g.Inked(Shape.Line(-30, 0, i < 2 ? -80 : 70, 0, -30, (i % 2 * 100) - 50).Close(), Strokes.Bright[i]);
            g.Inked(Shape.Star(110 + (i * 46), 20 - (i % 3 * 16), 14, points: 4), Strokes.Bright[i], 1.4);
        }
    }
}
