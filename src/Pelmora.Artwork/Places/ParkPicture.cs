/*
 * Paints the park in layers on a Scenery. Meadow, flowers, ways and water go onto the canvas at
 * once, while posts, ducks, reeds and the summer house are only queued with a drawing action.
 * Finish then paints the queue from back to front, and Daylight tints the result, so it has to
 * come last. Ground must be added to Bare before Grow is called. Arbor is painted separately, as a
 * hanging picture that PlaceBook asks for, and has to match the posts placed in Draw.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>
/// The park: one may walk on all its lawns, so nothing grows tall there. Only the pond in the back keeps people away, and it
/// has trees on its banks and a summer house at its near corner.
/// </summary>
internal static class ParkPicture
{
    /// <summary>
    /// The rectangles overlap and leave the back corner closed, where the pond lies: (100, 40) is
    /// in the second one, (40, 40) in none.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((0, 81, 201, 201), (86, 0, 201, 201), (78, 0, 86, 62), (0, 78, 67, 81));

    private static readonly Tint gravel = "F1E3C4";

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        Flowers(s);
        Ways(g);
        Pond(s);
        // Walk ends at 0, but the ways are painted on to -40; these strips keep the ground beside
        // the plot bare there too.
        s.Bare.And(Plot.Of((-60, 80, 0, 98), (80, -60, 98, 0)));
        // The same four corners and the height of 318 stand in Arbor; change them together, or the
        // beams lose their posts. The loop variables are new in each round, so the delayed action
        // still sees its own x and y.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0, 88), (24, 88), (0, 118), (24, 118)])
        {
            s.Stand(x, y, 330, 40, () => g.Box(x, y, 0, x + 1, y + 1, 318, "FFF6E4", 0.1, 0, 0, 2.2, 0));
        }

        // The summer house is drawn at the middle of its plot: (78 + 91) / 2 = 84.5 and (77 + 88)
        // / 2 = 82.5.
        s.Build(78, 77, 91, 88, 360, () => g.Gazebo(84.5, 82.5, "E8866A"));
        // Hedges run along both back edges, at 4 to 26, 38 to 60, 126 to 148 and 162 to 184; the
        // gap from 60 to 126 leaves the ways open.
        foreach (double x in (ReadOnlySpan<double>)[10, 44, 132, 168])
        {
            s.Hedge(x - 6, -5, x + 16, -2.6, 40);
            s.Hedge(-5, x - 6, -2.6, x + 16, 40);
        }

        s.Grow("park", 80);
        s.Finish();
        s.Daylight();
    }

    public static void Arbor(Easel g)
    {
        // above everybody's heads: thin beams, with roses that climb along them
        Tint wood = "FFF6E4";
        const double Up = 318;
        // Only the top 60 pixels of the posts are repeated here, from 258 to 318, so that they
        // join the full posts in the place's picture.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0, 88), (24, 88), (0, 118), (24, 118)])
        {
            g.Box(x, y, Up - 60, x + 1, y + 1, Up, wood, 0.1, 0, 0, 2.2, 0);
        }

        for (double y = 87; y < 120; y += 5)
        {
            g.Box(-1.5, y, Up, 26.5, y + 0.8, Up + 12, wood, 0.1, 2, 0, 2.2, 0);
        }

        g.Box(-0.2, 85, Up + 12, 0.8, 121, Up + 24, wood, 0.1, 2, 0, 2.2, 0);
        g.Box(24.2, 85, Up + 12, 25.2, 121, Up + 24, wood, 0.1, 2, 0, 2.2, 0);
        var scatter = new Pick("roses");
        for (int i = 0; i < 74; i++)
        {
            bool side = i % 2 == 0;
            // Even leaves sit on one of the seven cross beams, in the middle of its 0.8 cells; odd
            // ones alternate between the long beams at 0.4 and 24.6. Flowers follow for even
            // numbers, so they grow on the cross beams only.
            Spot p = Iso.At(side ? scatter.Between(-1, 26) : i % 4 == 1 ? 0.4 : 24.6, side ? 87.4 + 5 * scatter.Next(7) : scatter.Between(85, 121), Up + 22);
            Tint leaf = i % 3 == 0 ? "97CB78" : "7FBF6E";
            g.Draw(Shape.Oval(p.X, p.Y, 15, 11), leaf, leaf.Ink, 1.8);
            if (i % 2 == 0)
            {
                Tint petals = i % 4 == 0 ? Palette.Rose : Palette.Coral.Mix("FFFFFF", 0.3);
                g.Draw(Shape.Oval(p.X + 4, p.Y - 3, 8, 7), petals, petals.Ink, 1.5);
            }
        }
    }

    private static void Ways(Easel g)
    {
        void Way(double width, params ReadOnlySpan<double> places)
        {
            Shape line = Iso.Top(0, Shape.Curve(places));
            g.Stroke(line, "D5C095", width + 12, 0.9);
            g.Stroke(line, gravel, width);
        }

        void Court(double x, double y, double rx, double ry)
        {
            // Half of this stroke is covered by the fill, which leaves an edge of 6 pixels, as
            // wide as that of a Way.
            g.Stroke(Iso.Top(0, Shape.Oval(x, y, rx, ry)), "D5C095", 12, 0.9);
            g.Fill(Iso.Top(0, Shape.Oval(x, y, rx, ry)), gravel);
        }

        for (int layer = 0; layer < 2; layer++)
        {
            // twice, so that no way's edge runs across another
            Way(150, -40, 90, 40, 89, 72, 96, 98, 98, 98, 74, 90, 40, 89, -40);
            Way(130, 100, 100, 124, 122, 150, 140, 176, 176, 230, 230);
            Way(110, 100, 100, 84, 130, 66, 158, 40, 190, 20, 230);
            Way(110, 100, 100, 130, 88, 160, 84, 200, 60, 240, 50);
            Court(100, 100, 17, 17);
            Court(160, 84, 27, 25);
            Court(66, 161, 46, 33);
            Court(12, 102, 19, 19);
        }

        var scatter = new Pick("gravel");
        for (int i = 0; i < 26; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 13);
            g.Trace("DCC79C", 3, 0.7, 100 + cos * 5, 100 + sin * 5, 100 + cos * 16, 100 + sin * 16);
        }

        g.Stroke(Iso.Top(0, Shape.Oval(100, 100, 11, 11)), "E6C3A4", 20);
        // a chessboard to walk on
        g.Fill(Grounds.Area(51, 146, 81, 176, 0.5), "C9A27A");
        // 28 cells at 3.5 for a field make 8 by 8 fields.
        g.Checks(Plot.Of((52, 147, 80, 175)), "F9EFD9", "D9B48A", 3.5);
        g.Stroke(Iso.Top(0, Shape.Oval(66, 161, 28, 24)), "E6C3A4", 14);
        for (int i = 0; i < 60; i++)
        {
            // Even the farthest pebble, 18 and 16 cells from the middle, lies within the court of
            // 27 by 25 painted above.
            Spot p = Iso.At(160 + scatter.Between(-18, 18), 84 + scatter.Between(-16, 16));
            g.Fill(Shape.Oval(p.X, p.Y, 3.4, 2.2), "D5C095", 0.8);
        }
    }

    private static void Pond(Scenery s)
    {
        Easel g = s.G;
        Shape water = Iso.Top(0, Shape.Blob(8, 16, 24, 5, 48, 7, 68, 9, 72, 30, 70, 50, 73, 66, 62, 72, 44, 69, 24, 73, 8, 66, 6, 40));
        g.Water(water, s.View, "pond", 15);
        s.Bare.And(Plot.Of((6, 6, 74, 74)));
        foreach (var (x, y, flower) in (ReadOnlySpan<(double, double, bool)>)[(60, 62, true), (64, 58, false), (56, 66, false), (24, 62, true), (28, 66, false), (66, 26, true), (62, 22, false), (52, 58, true)])
        {
            g.Lily(x, y, flower);
        }

        // a small island
        Shape island = Iso.Top(0, Shape.Blob(32, 38, 40, 32, 50, 36, 50, 46, 42, 50, 34, 47));
        g.Stroke(island, "C9B58E", 18);
        g.Fill(island, s.Season.Grass);
        s.Tree(40, 40, 104, 2);
        s.Tree(46, 42, 84, 4);
        s.Bush(40, 47, 42, 1);
        s.Bush(48, 46, 34, 2);
        // Ducks are queued while the lilies are already painted, so a duck covers a leaf and is
        // sorted among the trees and reeds.
        foreach (var (x, y, left, kind) in (ReadOnlySpan<(double, double, bool, int)>)[(58, 44, false, 0), (62, 47, false, 1), (30, 58, true, 0), (46, 62, true, 1), (61, 34, true, 1)])
        {
            s.Stand(x, y, 50, 40, () => g.Duck(x, y, kind == 0 ? "FFF8EA" : "C9A27A", left));
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(74, 42), (43, 73), (71, 70), (9, 71), (73, 12), (22, 75)])
        {
            // The x in the seed differs for all six clumps, so no two share a seed.
            s.Stand(x, y, 120, 40, () => g.Reeds(x, y, $"reeds{x}"));
        }
    }

    /// <summary>Flowers small enough to walk through.</summary>
    private static void Flowers(Scenery s)
    {
        var scatter = new Pick("lawn");
        for (int patch = 0; patch < 34; patch++)
        {
            // Patches fall on the lawn right of the pond; those under a way vanish because Ways
            // paints afterwards.
            double x = scatter.Between(96, 196);
            double y = scatter.Between(6, 196);
            Tint petals = s.Season.Petals[patch % s.Season.Petals.Length];
            for (int i = 0; i < 16; i++)
            {
                Spot p = Iso.At(x + scatter.Between(-5, 5), y + scatter.Between(-5, 5));
                s.G.Fill(Shape.Oval(p.X, p.Y + 5, 7, 4), s.Season.Hedge, 0.7);
                s.G.Draw(Shape.Oval(p.X, p.Y, 5.4, 4.6), petals, petals.Ink, 1.2);
            }
        }
    }
}
