/*
 * Draws the promenade scene and holds in Walk the floor areas that go with it. Draw works from the
 * ground up: meadow, canal, paving and inlay, then the garden, with Grow, Finish and Daylight
 * last. Flat things are painted at once on the Easel, so a later one covers an earlier one.
 * Railings, boats, ducks, beds and the gazebo are handed to the Scenery instead, each as a place
 * with an action that paints it.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>A long promenade between a park and a canal.</summary>
internal static class AlleyPicture
{
    /// <summary>
    /// The pieces meet edge to edge and form one connected area: the lane from y 94 to 132 ends
    /// where the promenade begins. Draw paves the side paths from its own list of nearly equal
    /// plots, so a change here needs one there too.
    /// </summary>
    public static readonly Plot Walk = Plot.Of(
        (22, 132, 260, 184), (126, 72, 141, 89), (123, 65, 135, 72), (129, 89, 135, 94), (130, 94, 136, 132), (190, 96, 236, 124), (199, 123, 236, 132));

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        Canal(s);
        g.Pave(Plot.Of((-60, 132, 320, 184)), "EFDFC4", 6.5);
        Inlay(g);
        g.Pave(Plot.Of((126, 72, 141, 89), (123, 65, 135, 72), (129, 88, 135, 95), (130, 94, 136, 131), (190, 96, 236, 124), (199, 123, 236, 131)), "E9D3B4", 4.5);
        s.Bare.And(Plot.Of((-60, 126, 330, 330)));
        Garden(s);
        // Grow comes after the last s.Bare.And, the ones in Garden included, so that every bare
        // area is known by then.
        s.Grow("alley", 70);
        s.Finish();
        s.Daylight();
    }

    /// <summary>Fields of blue stones for the jets of water, and a border along both sides.</summary>
    private static void Inlay(Easel g)
    {
        foreach (double y in (ReadOnlySpan<double>)[139.5, 178])
        {
            g.Fill(Grounds.Area(-60, y, 320, y + 2.4), "DDB98E", 0.85);
        }

        foreach (double x in (ReadOnlySpan<double>)[55, 100, 145, 190, 235])
        {
            Plot field = Plot.Of((x, 149, x + 34, 163));
            Shape rim = field.ToShape();
            // The rim is stroked 20 wide before the checks, which then cover its inner half and
            // leave a border outside the field.
            g.Stroke(rim, "8FA7B4", 20, 0.9);
            g.Checks(field, "BFD3DC", "D3E2E8", 3.4);
            foreach (double jet in (ReadOnlySpan<double>)[7, 17, 27])
            {
                Spot p = Iso.At(x + jet, 156);
                g.Draw(Shape.Oval(p.X, p.Y, 26, 13), "A5C0CD", "7C97A6", 2);
                g.Fill(Shape.Oval(p.X, p.Y, 9, 4.5), "7C97A6");
            }
        }
    }

    private static void Canal(Scenery s)
    {
        Easel g = s.G;
        g.Box(-60, 184, -60, 320, 189, 0, "E2CFAE", 0.05, 0, 0, 2.4, 0.1);
        g.Fill(Grounds.Area(-60, 189, 320, 196), "CDB795");
        g.Water(Grounds.Area(-60, 191.5, 320, 232), s.View, "canal", 0);
        g.Fill(Grounds.Area(-60, 191.5, 320, 194), "3E8FB8", 0.28);
        g.Fill(Grounds.Area(-60, 232, 320, 235), "F3E7CC");
        for (double x = -60; x < 300; x += 14)
        {
            // A for loop has one x for all its rounds, so each action captures its own copy;
            // otherwise an action run later would paint at a later x.
            double at = x;
            s.Build(at, 186.6, at + 14, 187.6, 44, () =>
            {
                Tint stone = "FBF1DE";
                for (double post = at + 1; post < at + 13; post += 2)
                {
                    g.Turned(post, 187.1, stone, [(5, 0), (9, 14), (5, 30)], 1.6, false);
                }

                g.Box(at - 0.7, 186.3, 0, at + 0.7, 187.9, 46, stone, 0.1, 3, 0, 2.2, 0.1);
                g.Box(at, 186.5, 30, at + 14, 187.7, 38, stone, 0.1, 2, 0, 2, 0);
            });
        }

        foreach (var (x, y, kind) in (ReadOnlySpan<(double, double, int)>)[(84, 213, 0), (150, 216, 1), (196, 208, 2), (112, 222, 2)])
        {
            Tint[] hulls = [Palette.Coral, "62AACF", Palette.Butter];
            s.Stand(x, y, 120, 160, () => g.Boat(x, y, hulls[kind], false));
        }

        foreach (var (x, y, left) in (ReadOnlySpan<(double, double, bool)>)[(122, 204, false), (126, 206, false), (170, 203, true), (64, 205, true)])
        {
            s.Stand(x, y, 50, 40, () => g.Duck(x, y, "FFF8EA", left));
        }
    }

    private static void Garden(Scenery s)
    {
        Easel g = s.G;
        Shape pond = Iso.Top(0, Shape.Blob(62, 92, 78, 82, 96, 84, 110, 92, 112, 108, 98, 116, 80, 118, 64, 110));
        g.Water(pond, s.View, "pond", 14);
        s.Bare.And(Plot.Of((58, 80, 114, 120)));
        foreach (var (x, y, flower) in (ReadOnlySpan<(double, double, bool)>)[(76, 104, true), (80, 108, false), (100, 94, true), (96, 90, false), (104, 104, false)])
        {
            g.Lily(x, y, flower);
        }

        s.Stand(88, 98, 60, 40, () => g.Duck(88, 98, "FFF8EA", false));
        s.Stand(92, 100, 60, 40, () => g.Duck(92, 100, "C9A27A", false));
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(63, 102), (74, 84), (111, 98), (88, 119)])
        {
            s.Stand(x, y, 120, 40, () => g.Reeds(x, y, $"reeds{x}"));
        }

        for (double x = 20; x < 186; x += 20)
        {
            // Skips the beds at 120 and 140. The one at 120 would reach x 135 and lie across the
            // lane, which runs from x 130 to 136.
            if (x is > 112 and < 142)
            {
                continue;
            }

            double at = x;
            s.Bare.And(Plot.Of((at - 1, 124, at + 17, 130)));
            s.Stand(at + 8, 127, 60, 360, () => g.FlowerBed(at, 125, at + 15, 129.4, s.Season, $"row{at}"));
        }

        // The hedges stand just outside Walk: this one starts at x 142.4, and the path beside it
        // ends at 141.
        s.Hedge(142.4, 72, 144.4, 90, 34);
        s.Hedge(187, 100, 189, 123, 34);
        s.Hedge(192, 92.6, 236, 94.8, 40);
        s.Build(114, 40, 132, 58, 380, () => g.Gazebo(122, 50, "7FA9D2"));
    }
}
