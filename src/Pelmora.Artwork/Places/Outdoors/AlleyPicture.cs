/*
 * Paints a promenade with a garden behind it and a canal in front. Draw runs the stages from the
 * lawn to Finish, and each later stage may cover the ground laid by an earlier one. Flat things go
 * straight to the Easel of the Scenery, while trees, arches and hedges are handed to the Scenery
 * itself, some of them as callbacks. The stages share only fixed places and tints, and many
 * numbers in one stage have to agree with those in another, such as the garden path and the gap in
 * the borders.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>A long promenade between a row of trees and a canal.</summary>
internal static class AlleyPicture
{
    /// <summary>
    /// The rectangles touch or overlap, so together they make one connected area: promenade, garden
    /// path, round place and court. The main one ends at 184, just before the flower boxes that
    /// start at 184.8. Keep this in step with the paving below.
    /// </summary>
    public static readonly Plot Walk = Plot.Of(
        (22, 132, 260, 184), (126, 72, 141, 89), (123, 65, 135, 72), (129, 89, 135, 94),
        (130, 94, 136, 132), (190, 96, 236, 124), (199, 123, 236, 132));

    private static readonly Tint brick = "E8B094";
    private static readonly Tint teal = "7FBCC0";
    /// <summary>
    /// Shared by Promenade, which puts dappled light and fallen petals under the trees, and
    /// Borders, which plants them. The even spacing of 28 lets an arch stand 14 after a tree,
    /// halfway to the next.
    /// </summary>
    private static readonly double[] treeRow = [2, 30, 58, 86, 114];

    public static void Draw(Scenery s)
    {
        s.Lawn();
        Garden(s);
        Promenade(s.G);
        Canal(s);
        Borders(s);
        // Garden has added its own plots by now, and this one covers everything from the borders
        // to the canal. Both have to be in place before Woods runs.
        s.Bare.And(Plot.Of((-60, 116, 330, 330)));
        s.Woods("alley");
        s.Finish();
    }

    private static void Promenade(Easel g)
    {
        g.Setts(Plot.Of((-10, 131, 300, 191)), "F3E4C8", length: 6, width: 4, round: 3);
        // The brick band lies over the paler paving, and the two edgings after it cover its seams
        // at 146 and 166.
        g.Setts(Plot.Of((-10, 146, 300, 166)), brick, length: 3, width: 1.6, round: 2);
        g.Edging(-10, 144.5, 300, 146, Strokes.Cream);
        g.Edging(-10, 166, 300, 167.5, Strokes.Cream);
        // Four basins, at 55, 100, 145 and 190. Each has jets at 7, 17 and 27, evenly about its
        // middle at 17.
        for (double x = 55; x < 200; x += 45)
        {
            Shape field = Iso.Area(x, 149, x + 34, 163, 7);
            g.Stroke(field, Strokes.Stone.Ink, 20, 0.6);
            g.Stroke(field, Strokes.Cream, 16);
            using (g.Clip(field))
            {
                g.Setts(Plot.Of((x, 149, x + 34, 163)), "86CCE0", length: 1.4, width: 1.4, round: 3);
            }

            for (double jet = 7; jet < 30; jet += 10)
            {
                g.Rings(new Spot(x + jet, 156), 4.4, 1.1, "E8F8FC", "5CACD8", "B4E4F0", "4C94C4");
            }

            g.Puddle(x + 26, 168, 0.7);
        }

        // Two rosettes a turn, 45 apart, with their colours swapped, so that they alternate along
        // the whole walk.
        for (double x = 4.5; x < 280; x += 90)
        {
            g.Rosette(new Spot(x, 175.6), 6.4, teal, brick, Mosaic.Sun);
            g.Rosette(new Spot(x + 45, 175.6), 6.4, brick, teal, Mosaic.Sun);
        }

        foreach (double x in treeRow)
        {
            g.Dapple(x + 6, 137, 210);
            g.Fallen(x + 4, 140, 15, Foliage.Cherry, Palette.White, Foliage.Lime);
        }

        g.Hopscotch(110, 175);
        g.Flock(160, 175, "B4B8D0");
        g.Flock(72, 175, "B4B8D0");
    }

    private static void Canal(Scenery s)
    {
        Easel g = s.G;
        const double Quay = 191;
        g.Water(Iso.Area(-60, Quay, 330, 330), s.View, "canal");
        g.Fill(Iso.Area(-60, Quay, 330, Quay + 7), "2F7EAE", 0.25);
        using (g.OnWall(Facade.AlongX(Quay), 0))
        {
            // Three rows of blocks, filled column by column; the middle row is shifted by half a
            // block. Number 4 is column 1, row 1: it lies at 72 + 36 = 108 along and 26 down, and
            // its shade is 0.3 + 0.14 + 0.12 = 0.56.
            for (int i = 0; i < 240; i++)
            {
                g.Inked(Shape.Box((i / 3 * 72) + (i % 3 % 2 * 36), i % 3 * 26, 72, 26, 3),
                    Strokes.Stone.Shade(0.3 + (i % 3 * 0.14) + (i * 7 % 5 * 0.04)), 1.4);
            }

            g.Stroke(Shape.Line(0, 80, 6000, 80), "FFFFFF", 5, 0.7);
        }

        g.Edging(-10, 189, 300, Quay, Strokes.Cream);
        for (double x = 2; x < 280; x += 28)
        {
            // The boxes take entries 1, 2 and 3 of Warm in turn: x = 58 gives 2 and so entry 3, x
            // = 86 gives 3 and so entry 1 again. Warm needs at least four entries.
            g.RaisedBed(Planting.Oblong(x + 1, 184.8, x + 27, 188.4, 1.8), [Planting.Warm[1 + ((int)(x / 28) % 3)]], high: 10);
        }

        g.Railing(new(2, 190), new(282, 190), Strokes.Iron, high: 110);

        // The landing stage lies a little above the water.
        using (g.Shift(new Spot(0, 40)))
        {
            g.Jetty(126, 192.6, 158, 205);
            g.Rowboat(145, 214, Palette.Coral);
            g.Rowboat(171, 203, Palette.Butter);
            g.Turned(131, 197, Strokes.Timber, [(26, 0), (31, 30), (26, 60)]);
            // The bird sits on the post drawn just before, so its height of 60 has to match the
            // last step of that post.
            g.Bird(131, 197, Palette.White, up: 60);
            g.Cat(Iso.At(150, 201), "F2B070");
            g.Sample(Ware.Flowers, Iso.At(137, 195), 0, size: 1.4);
            g.Sample(Ware.Fruit, Iso.At(141, 196), 1, size: 1.4);
        }

        g.Sailboat(136, 240, "5CA8DC");
        g.Rowboat(96, 210, "7FD0A4");
        g.Swan(178, 220, left: false);
        g.Swan(186, 218, left: true);
        g.Duck(116, 208, "FFE08A", left: true);
        // The scale is held about the lily's own spot, so the plant grows without moving, and it
        // is released at the end of each turn. Those whose x is a multiple of 4 bloom.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(164, 224), (167, 228), (112, 201), (200, 202), (204, 204)])
        {
            using Easel.Held large = g.Shrink(Iso.At(x, y), 1.5);
            g.Lily(x, y, flower: x % 4 == 0);
        }
    }

    /// <summary>Behind the trees: a pond, a summer house at the end of a path, and a court.</summary>
    private static void Garden(Scenery s)
    {
        Easel g = s.G;
        s.Pond(62, 88, 78, 78, 96, 80, 112, 88, 116, 104, 100, 112, 80, 114, 64, 106);
        s.Bare.And(Plot.Of((54, 74, 190, 120), (108, 44, 150, 80), (186, 90, 240, 130)));
        g.Swan(104, 98, left: true);
        g.Lily(84, 92, flower: true);
        g.Lily(100, 88, flower: true);
        g.Setts(Plot.Of((129, 80, 137, 131), (189, 95, 237, 131)), brick, length: 3, width: 1.6, round: 2);
        g.Edging(127.8, 90, 129, 131, Strokes.Cream);
        g.Edging(137, 90, 138.2, 131, Strokes.Cream);
        // The round place is laid after the path, which starts at 80 beneath it, and so hides the
        // path's end.
        g.Rings(new Spot(132, 78), 16.5, 1.7, Strokes.Cream, brick, brick, "F3E4C8", "F3E4C8");
        g.Rosette(new Spot(132, 78), 9, teal, brick, Mosaic.Sun);
        g.Rosette(new Spot(213, 112), 13, teal, "F0A0B0", Mosaic.Sun);
        s.SummerHouse(117, 56, "F0907C");
        s.Bed(Planting.Outline(5, 151, 62, 162, 66, 162, 90, 150, 92), Planting.Cool);
        s.Bed(Planting.Outline(5, 84, 62, 104, 62, 112, 78, 90, 72), Planting.Warm);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(121, 102), (120, 113), (60, 84), (72, 74), (142, 56), (176, 106)])
        {
            // The row number picks the flowers: 113 gives entry 1, and 84 gives entry 0.
            s.Shrub(x, y, 70, Planting.Warm[(int)y % 4]);
        }

        s.Bed(Planting.Oblong(140, 97, 150, 122, 4), Planting.Sunny);
        s.Bed(Planting.Circle(163, 108, 10.5), Planting.Warm);
        s.Stand(163, 108, 360, 160, () =>
        {
            using Easel.Held small = g.Standing(163, 108, up: 20, size: 0.55);
            g.Tiered();
        });
        new Kiosk(198, 84, 212, 93, new("GELATO", "8CCBB8", "F27C9C", Ware.Ices)).AddTo(s);
        // The hedges run along the middle of the strips they are built on. The second one starts
        // at 215 and so leaves the kiosk, which ends at 212, clear.
        s.Build(185, 94, 188, 122, 120, () => g.Hedgerow(new(186.5, 94), new(186.5, 120), 42, Foliage.Dark, Palette.White));
        s.Build(215, 91, 240, 94, 120, () => g.Hedgerow(new(216, 92.5), new(240, 92.5), 42, Foliage.Dark, Palette.White));
        s.Plant(178, 88, 620, Foliage.Green);
    }

    private static void Borders(Scenery s)
    {
        // Between this bed and the next, 126.5 to 139.5 stays open for the garden path, which
        // takes 127.8 to 138.2 with its edgings.
        s.Bed(Planting.Oblong(-10, 120, 126.5, 130), Planting.Cool);
        s.Bed(Planting.Oblong(139.5, 124, 197.5, 130), Planting.Cool);
        for (int i = 0; i < treeRow.Length; i++)
        {
            // A new variable for each turn, as the callback below captures it and must keep the
            // place of its own arch.
            double x = treeRow[i];
            s.Plant(x, 125, 660, i % 2 == 0 ? Foliage.Cherry : Foliage.Green);
            // The last tree gets no arch: it would stand at 128, on the path, where the arch at
            // 133 already spans 128 to 138.
            if (i < treeRow.Length - 1)
            {
                s.Stand(x + 14, 128, 460, 200, () => RoseArch(s.G, x + 14, 128));
            }
        }

        s.Stand(184, 128, 460, 200, () => RoseArch(s.G, 184, 128));
        s.Stand(133, 129, 460, 200, () => RoseArch(s.G, 133, 129));
    }

    private static void RoseArch(Easel g, double x, double y)
    {
        var face = Facade.AlongX(y);
        // Follows the hoop as t goes from 0 to 3: up the left post, over half an ellipse, down the
        // right post. At 0.5 it is 135 up on the left, at 1.5 in the middle at 370. The pieces
        // meet at 270 for t = 1 and t = 2, so the hoop has no break.
        Spot Point(double t, double ahead) => t switch
        {
            < 1 => face.At(x - 5, ahead, t * 270),
            > 2 => face.At(x + 5, ahead, (3 - t) * 270),
            _ => face.At(x - (5 * Math.Cos((t - 1) * Math.PI)), ahead, 270 + (100 * Math.Sin((t - 1) * Math.PI))),
        };
        foreach (double ahead in (ReadOnlySpan<double>)[-1.4, 0.6])
        {
            g.Rod(Shape.Smooth([.. Enumerable.Range(0, 25).Select(i => Point(i / 8.0, ahead))], false), Strokes.Cream, 6);
        }

        // Rungs join the two hoops at the same 25 points that shaped them. Four points stay
        // without flowers, two on each post, and the bunches are larger over the curve. The sine
        // moves them between 0.7 behind and 0.1 ahead, always between the hoops.
        for (int i = 0; i <= 24; i++)
        {
            g.Rod(Point(i / 8.0, -1.4), Point(i / 8.0, 0.6), Strokes.Cream, 3);
            if (i is not (2 or 4 or 20 or 22))
            {
                g.Posy(Point(i / 8.0, (Math.Sin(i * 2) * 0.4) - 0.3), i is > 6 and < 18 ? 31 : 22, i % 3 == 0 ? Palette.Rose : "F2607C");
            }
        }
    }
}
