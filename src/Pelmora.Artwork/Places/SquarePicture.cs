/*
 * Paints the town's square as one scene, with snow or without it. Draw lays the ground first, as
 * meadow, streets, paving and rings, then hands houses, trees, lamps and benches to the scenery,
 * and closes with Grow, Finish and Daylight. The snow flag comes from the season and chooses
 * paving tints, whitens roofs and leaves out the flower beds. Lights is separate: Draw doesn't
 * call it, so whoever wants the bulbs has to paint them on top.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>The town's square around its fountain, in summer and on New Year's days.</summary>
internal static class SquarePicture
{
    /// <summary>
    /// Two overlapping squares set corner to corner, with two polygons that fill the notches
    /// between them. Together they make a big square with two corners cut off, from 2, 60 to 38, 97
    /// and from 60, 0 to 98, 38.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((0, 0, 60, 60), (38, 38, 98, 97)).And(0, 60, 2, 60, 38, 97, 60, 60).And(60, 0, 98, 38, 60, 60);

    private static readonly Tint stone = "E9D8BA";

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        bool snow = s.Season.Snow;
        s.Meadow();
        Streets(s);
        // The cast makes the other arm an absent Tint. Without it the whole choice would be a
        // string, and a null string would go into the conversion.
        g.Pave(Walk, snow ? "E3E6EA" : stone, 5, snow ? (Tint?)"F4F8FB" : null);
        Rings(g, snow);
        Town(s);
        Front(s);
        s.Grow("square");
        s.Finish();
        s.Daylight(snow ? 0.7 : 1);
    }

    /// <summary>Strings of coloured bulbs from the square's edges to the tree in its middle.</summary>
    public static void Lights(Easel g)
    {
        Spot top = Iso.At(50, 50, 560);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0, 58), (0, 24), (24, 0), (58, 0), (97, 40), (40, 96)])
        {
            g.Garland(Iso.At(x, y, 330), top, 46, 8);
        }
    }

    /// <summary>Pavements behind the square, and paths that lead away in front of it.</summary>
    private static void Streets(Scenery s)
    {
        Tint slab = s.Season.Snow ? "DCE3EA" : Grounds.Slab;
        // The two short strips, at 24 to 34, join the streets to the square through the gaps that
        // Town leaves in its hedges between 23 and 35.
        Plot streets = Plot.Of((-24, -160, -12, 260), (-160, -24, 260, -12), (-13, 24, 0, 34), (24, -13, 34, 0));
        s.G.Pave(streets, slab, 6, s.Season.Snow ? (Tint?)"F4F8FB" : null);
        Plot paths = Plot.Of((98, 62, 260, 74), (62, 97, 74, 260));
        s.G.Pave(paths, slab, 6, s.Season.Snow ? (Tint?)"F4F8FB" : null);
        // This has to happen before Draw calls Grow. The last two strips, beside the square's back
        // edges, aren't paved but are entered here too.
        s.Bare.And(streets).And(paths).And(Plot.Of((-13, -13, 62, -1), (-13, -13, -1, 62)));
    }

    /// <summary>Rings of stones around the fountain's place.</summary>
    private static void Rings(Easel g, bool snow)
    {
        using (g.Clip(Walk.ToShape()))
        {
            Tint warm = snow ? "CBD6E2" : "DDB98E";
            Tint rose = snow ? "D5DDE6" : "E6C3A4";
            foreach (var (radius, wide, colour) in (ReadOnlySpan<(double, double, Tint)>)[(15, 2.4, warm), (20, 1.2, rose), (27, 2.4, warm), (38, 1.4, rose)])
            {
                // Centred on 37, 37. The widest ring, with a radius of 38, would reach to -1 and
                // so past the edge of the square, which is why the clip is needed.
                Shape ring = Iso.Top(0, Shape.Oval(37, 37, radius, radius));
                g.Stroke(ring, colour.Ink, wide * 24 + 4, 0.35);
                g.Stroke(ring, colour, wide * 24);
            }

            for (int i = 0; i < 24; i++)
            {
                // One joint every 15 degrees, from radius 14 to 28.4, across the three inner
                // rings.
                var (sin, cos) = Math.SinCos(i * Math.PI / 12);
                g.Trace(warm.Ink, 2, 0.35, 37 + cos * 14, 37 + sin * 14, 37 + cos * 28.4, 37 + sin * 28.4);
            }
        }
    }

    private static void Town(Scenery s)
    {
        Easel g = s.G;
        // In snow four fifths of the near-white tint go into the tiles, so each house keeps a hint
        // of its own colour.
        Tint Roof(Tint tiles) => s.Season.Snow ? tiles.Mix("F4F9FC", 0.8) : tiles;
        // The number after the corners goes with the one inside the lambda: 420 with 1, and 540
        // with 2. Change them together, and keep both sets of corners the same.
        s.Build(-70, -8, -26, 26, 420, () => g.TownHouse(-70, -8, -26, 26, 1, "F9E1BC", Roof("E8866A"), Palette.Coral));
        s.Build(-70, 32, -26, 62, 540, () => g.TownHouse(-70, 32, -26, 62, 2, "F4CFC4", Roof("8F7FB0"), "62AACF"));
        s.Build(-70, 68, -26, 104, 420, () => g.TownHouse(-70, 68, -26, 104, 1, "DCE9D2", Roof("D9826A"), Palette.Honey));
        s.Build(-8, -70, 26, -26, 420, () => g.TownHouse(-8, -70, 26, -26, 1, "DCEAF3", Roof("7FA9D2"), "F2A9BA"));
        s.Build(32, -70, 62, -26, 540, () => g.TownHouse(32, -70, 62, -26, 2, "FBE8C8", Roof("E09060"), "86C9A2"));
        s.Build(68, -70, 104, -26, 420, () => g.TownHouse(68, -70, 104, -26, 1, "EFD9EA", Roof("9A86BE"), Palette.Butter));
        foreach (var (from, to) in (ReadOnlySpan<(double, double)>)[(1, 23), (35, 58)])
        {
            s.Hedge(-5, from, -2.8, to);
            s.Hedge(from, -5, to, -2.8);
        }

        foreach (double a in (ReadOnlySpan<double>)[12, 46])
        {
            s.Tree(-8, a, 84, (int)a);
            s.Tree(a, -8, 84, (int)a + 1);
        }

        foreach (double a in (ReadOnlySpan<double>)[29, 76])
        {
            s.Lamp(-13.4, a + 1);
            s.Lamp(a + 1, -13.4);
        }
    }

    private static void Front(Scenery s)
    {
        Easel g = s.G;
        if (!s.Season.Snow)
        {
            foreach (var (x0, y0, x1, y1) in (ReadOnlySpan<(double, double, double, double)>)[(42, 101, 58, 109), (78, 101, 94, 109), (102, 42, 110, 58), (102, 78, 110, 94)])
            {
                // The margin is 2 at the near side and 10 at the far side. The beds end at 58 and
                // start again at 78, which leaves the paths between 62 and 74 free.
                s.Bare.And(Plot.Of((x0 - 2, y0 - 2, x1 + 10, y1 + 10)));
                g.FlowerBed(x0, y0, x1, y1, s.Season, $"bed{x0}{y0}");
            }
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(120, 76.5), (76.5, 120)])
        {
            s.Lamp(x, y);
        }

        s.Bench(128, 57);
        s.Bench(112, 57);
    }
}
