/*
 * Paints five workrooms, each from a public method that gives Room a floor size, two wall tints
 * and a lambda for the inside. Room lays out the garden, raises the walls, calls the lambda, then
 * paints the floor's front edge and finishes the scene, so a lambda finds the walls already there.
 * In the lambdas the left wall is Facade.AlongY(0) and the right one is Facade.AlongX(0); places
 * on them are given as a distance along the wall and a height. Chart, Clock, Board, Guitar and the
 * like paint single pieces and keep no state.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>The rooms in which people work: one for each profession, in a garden at the edge of the town.</summary>
internal static class Workrooms
{
    /// <summary>
    /// Floor of the three rooms that are 87 by 113. It has to match the sizes that these rooms pass
    /// to Room, or floor and walls would part.
    /// </summary>
    public static readonly Plot Office = Plot.Of((0, 0, 87, 113));
    public static readonly Plot Diner = Plot.Of((14, 0, 88, 92));

    /// <summary>
    /// Height of the walls in each room. What hangs on them has to stay below it: windows end at
    /// 350 or lower, and vines start at 376.
    /// </summary>
    private const double High = 384;

    public static void Businessman(Scenery s) => Room(s, 87, 113, "E3ECF2", "BCD2DF", g =>
    {
        g.Checks(Office, "F1E8D8", "E6DAC4", 6);
        g.Carpet(54, 2, 86, 68, "A9C6DA", "6F93AE");
        g.Carpet(12, 2, 40, 60, "C9D9C4", "86A98C");
        g.Carpet(52, 78, 84, 108, "F0CFA6", "C99560");
        var left = Facade.AlongY(0);
        var right = Facade.AlongX(0);
        for (int i = 0; i < 6; i++)
        {
            // The place given is the window's middle, so six of them stand at 11, 30 and so on up
            // to 106.
            g.Skylight(left, 11 + i * 19, 11, 130, 326);
        }

        for (int i = 0; i < 3; i++)
        {
            g.Skylight(right, 28 + i * 22, 12, 130, 326);
        }

        // Chart and clock hang in the gaps between the windows at 28, 50 and 72, and the pictures
        // on the left between those at 11 and 30 and at 49 and 68.
        Chart(g, right, 39);
        Clock(g, right, 62, 300);
        g.Framed(left, 20.5, 4.6, 190, 280, 0);
        g.Framed(left, 58.5, 4.6, 190, 280, 2);
    });

    public static void Cook(Scenery s) => Room(s, 88, 92, "FBEBCB", "F2B98C", g =>
    {
        g.Boards(Plot.Of((0, 0, 88, 92)), "E6BD88", true, 2.6);
        // Tiles go over the boards in one corner, and the narrow strip at 47 covers the seam
        // between them.
        g.Checks(Plot.Of((0, 34, 47, 92)), "FFF8EC", "F3C0AE", 5);
        g.Fill(Grounds.Area(47, 34, 47.5, 92), "B98A5C");
        var left = Facade.AlongY(0);
        var right = Facade.AlongX(0);
        for (int i = 0; i < 3; i++)
        {
            g.Skylight(right, 22 + i * 24, 12, 130, 320, Palette.Coral);
            // Windows are 24 apart, and the picture 12 further on hangs halfway to the next one.
            g.Framed(right, 34 + i * 24, 5, 190, 280, i);
        }

        g.Skylight(left, 16, 12, 130, 320, Palette.Coral);
        g.Shelf(left, 40, 60, 210, "spices");
        g.Shelf(left, 40, 60, 280, "tins2");
        g.Shelf(left, 66, 88, 250, "pots");

        // the far end of the kitchen, where nobody needs to go
        foreach (var (from, to, high, colour) in (ReadOnlySpan<(double, double, double, Tint)>)[(36, 44, 232, "BFE0D4"), (45, 54, 92, "F4E3C8"), (55, 64, 92, "D9D5D8"), (65, 74, 92, "F4E3C8"), (75, 88, 92, "F4E3C8")])
        {
            g.Box(1, from, 0, 9, to, high, colour, 0.2, 5, 0, 2.6);
            var face = Facade.AlongY(9);
            // Two doors per unit with a gap of 0.4 in the middle. The unit from 55 to 64 has them
            // at 55.8 to 59.3 and at 59.7 to 63.2.
            g.Draw(face.Panel(from + 0.8, 12, (from + to) / 2 - 0.2, high - 14, 6), face.Tone(colour.Light(0.3)), colour.Ink, 2);
            g.Draw(face.Panel((from + to) / 2 + 0.2, 12, to - 0.8, high - 14, 6), face.Tone(colour.Light(0.3)), colour.Ink, 2);
        }

        // Both plates lie on the unit from 55 to 64, whose top is at 92. The pots start at 93,
        // just above them.
        foreach (double y in (ReadOnlySpan<double>)[57.4, 61.6])
        {
            Spot p = Iso.At(5, y, 92);
            g.Draw(Shape.Oval(p.X, p.Y, 34, 17), "5B5A6B", "3A3948", 2.2);
            g.Turned(5, y, Palette.Coral, [(26, 93), (28, 120), (28, 126)], 2.4, false, "F7E3C0");
        }
    });

    public static void Florist(Scenery s) => Room(s, 87, 113, "E4F1DC", "A9CDA0", g =>
    {
        g.Pave(Office, "EBDCC2", 6);
        g.Boards(Plot.Of((10, 56, 46, 102)), "D9B07C", true, 2.4);
        g.Carpet(52, 76, 80, 104, "F6C8CF", "CF8A98");
        var left = Facade.AlongY(0);
        var right = Facade.AlongX(0);
        Glasshouse(g, left, 113);
        Glasshouse(g, right, 87);
        // Vines follow the glass on both walls, because they hang in front of it.
        Vines(g, left, 113);
        Vines(g, right, 87);
    });

    public static void Musician(Scenery s) => Room(s, 88, 113, "F3DDE6", "C9A0C0", g =>
    {
        g.Boards(Plot.Of((0, 0, 88, 113)), "DDAF78", false, 2.6);
        g.Carpet(20, 6, 48, 54, "B9A6DC", "8473AE");
        g.Carpet(52, 10, 82, 70, "F2B8A6", "C07F74");
        g.Carpet(54, 84, 86, 110, "9CCBD6", "5F97A8");
        var left = Facade.AlongY(0);
        var right = Facade.AlongX(0);
        for (int i = 0; i < 4; i++)
        {
            g.Skylight(left, 14 + i * 28, 12, 130, 320, Palette.Lilac);
            Guitar(g, left, 28 + i * 28, i);
        }

        for (int i = 0; i < 3; i++)
        {
            g.Skylight(right, 28 + i * 25, 12, 130, 320, Palette.Lilac);
            // Records hang halfway between windows, which are 25 apart: 15.5, 40.5 and 65.5
            // against 28, 53 and 78.
            Record(g, right, 15.5 + i * 25, i);
        }
    });

    public static void Scientist(Scenery s) => Room(s, 87, 113, "E9F4F2", "B5D9D6", g =>
    {
        g.Checks(Office, "F6FAF8", "D5E9E8", 6);
        g.Fill(Grounds.Area(16, 14, 17, 78), "8FC4C8", 0.8);
        g.Fill(Grounds.Area(50, 14, 51, 78), "8FC4C8", 0.8);
        g.Fill(Grounds.Area(10, 80, 84, 81), "8FC4C8", 0.8);
        var left = Facade.AlongY(0);
        var right = Facade.AlongX(0);
        for (int i = 0; i < 3; i++)
        {
            g.Skylight(left, 26 + i * 30, 13, 130, 320);
            g.Shelf(left, 35 + i * 30, 47 + i * 30, 210, $"flasks{i}");
            g.Shelf(left, 35 + i * 30, 47 + i * 30, 280, $"jars{i}");
        }

        // The board takes up 36 to 58 and so fits between the windows at 16 and 72, with the clock
        // at 29 in the gap to its left.
        Board(g, right, 47);
        g.Skylight(right, 16, 12, 130, 320);
        g.Skylight(right, 72, 12, 130, 320);
        Clock(g, right, 29, 290);
    });

    /// <summary>
    /// The order matters. Garden and plants come before the walls, which cover what lies behind
    /// them; furnish needs the walls; and the last Finish follows the room, so that what it paints
    /// can stand in front.
    /// </summary>
    private static void Room(Scenery s, double width, double length, Tint paint, Tint panel, Action<Easel> furnish)
    {
        Easel g = s.G;
        s.Meadow();
        // Paving before the house, along its right side up to the back, a short piece at the left
        // corner, and a path 16 wide that leads away. For a width of 87 that path runs from 34.8
        // to 50.8.
        Plot way = Plot.Of((-16, length, width + 18, length + 16), (width, -160, width + 18, length + 16), (-16, length - 20, 0, length + 16), (width * 0.4, length + 12, width * 0.4 + 16, 300));
        g.Pave(way, Grounds.Slab, 6);
        s.Bare.And(way).And(Plot.Of((-5, -5, width + 2, length + 2)));
        // Three pieces of hedge on each side of the path, 18 long with gaps of 6, and 2 away from
        // its edges.
        for (double y = length + 20; y < length + 90; y += 24)
        {
            s.Hedge(width * 0.4 - 4, y, width * 0.4 - 2, y + 18, 36);
            s.Hedge(width * 0.4 + 18, y, width * 0.4 + 20, y + 18, 36);
        }

        foreach (double x in (ReadOnlySpan<double>)[-6, 20])
        {
            s.Bare.And(Plot.Of((x, length + 18, x + 14, length + 26)));
            g.FlowerBed(x - 4, length + 19, x + 9, length + 25, s.Season, $"bed{x}");
        }

        Spot corner = Iso.At(width, length);
        Spot west = Iso.At(0, length);
        Spot east = Iso.At(width, 0);
        // The wall's tint is part of the key, so the five rooms pass different texts to Grow.
        // Repainting a wall changes that key as well.
        s.Grow("work" + paint.Base, 76);
        s.Finish(0, 0);
        g.Walls(0, 0, width, length, High, paint, panel);
        furnish(g);
        // The floor's two front edges, shown as strips 10 pixels high. They come after furnish, so
        // floor paint can't run over them.
        g.Draw(Shape.Line(west.X, west.Y, corner.X, corner.Y, corner.X, corner.Y + 10, west.X, west.Y + 10).Close(), "E2CFAE", "8A5A34", 2);
        g.Draw(Shape.Line(corner.X, corner.Y, east.X, east.Y, east.X, east.Y + 10, corner.X, corner.Y + 10).Close(), "CDB28C", "8A5A34", 2);
        s.Finish();
        s.Daylight(0.9);
    }

    private static void Chart(Easel g, Facade face, double middle)
    {
        Shape board = face.Panel(middle - 4, 180, middle + 4, 290, 5);
        g.Stroke(board, Palette.Graphite, 10);
        g.Fill(board, "FFFBF2");
        Tint[] bars = [Palette.Coral, Palette.Butter, Palette.Mint, "62AACF"];
        for (int i = 0; i < 4; i++)
        {
            // The bars share a base at 190 and rise by 18 each, to 212, 230, 248 and 266, inside a
            // board that ends at 290.
            g.Draw(face.Panel(middle - 3.2 + i * 1.7, 190, middle - 2.1 + i * 1.7, 212 + i * 18, 2), bars[i], bars[i].Ink, 1.6);
        }
    }

    private static void Clock(Easel g, Facade face, double middle, double up)
    {
        g.Draw(face.Lay(Shape.Oval(middle, up, 1.9, 38)), Palette.Honey, Palette.Honey.Ink, 2.6);
        g.Draw(face.Lay(Shape.Oval(middle, up, 1.45, 29)), "FFFBF2", Palette.Honey.Ink, 2);
        // The long hand points straight up by 20. The short one goes 0.8 along the wall, about 16
        // in height units, so both stay within the dial of 29.
        g.Stroke(face.Line(middle, up, middle, up + 20), Palette.DeepBrown, 4);
        g.Stroke(face.Line(middle, up, middle + 0.8, up - 4), Palette.DeepBrown, 4);
    }

    private static void Board(Easel g, Facade face, double middle)
    {
        Shape board = face.Panel(middle - 11, 150, middle + 11, 300, 4);
        g.Stroke(board, Palette.Wood.Ink, 16);
        g.Stroke(board, Palette.Wood, 11);
        g.Fill(board, "4F8F84");
        foreach (var (a, z, wide) in (ReadOnlySpan<(double, double, double)>)[(-9, 270, 6), (-9, 244, 4), (-2, 262, 5), (-9, 214, 7), (-9, 190, 5)])
        {
            g.Stroke(face.Lay(Shape.Curve(middle + a, z, middle + a + wide * 0.3, z + 9, middle + a + wide * 0.6, z - 5, middle + a + wide, z + 3)), "F1F7F4", 3.4, 0.85);
        }

        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 3);
            // Sine and cosine of the next corner, 60 degrees on. At i = 5 this is a full turn,
            // which closes the hexagon at its first corner.
            var (next, aside) = Math.SinCos((i + 1) * Math.PI / 3);
            g.Stroke(face.Line(middle + 6 + cos * 1.8, 210 + sin * 34, middle + 6 + aside * 1.8, 210 + next * 34), "F1F7F4", 3.4, 0.9);
            g.Fill(face.Lay(Shape.Oval(middle + 6 + cos * 1.8, 210 + sin * 34, 0.4, 8)), i % 2 == 0 ? Palette.Butter : Palette.Rose);
        }
    }

    private static void Glasshouse(Easel g, Facade face, double length)
    {
        Tint bar = "FFF6E4";
        // Panes stand 11 apart and stop 10 before the end, so that none reaches past the wall: ten
        // fit on a length of 113 and seven on 87.
        for (double a = 1; a < length - 10; a += 11)
        {
            g.Skylight(face, a + 6, 9.4, 118, 350);
        }

        g.Stroke(face.Line(0, 356, length, 356), bar, 8);
    }

    private static void Vines(Easel g, Facade face, double length)
    {
        var scatter = new Pick("vines");
        for (double a = 1; a < length; a += 1.5)
        {
            double drop = scatter.Between(8, 70);
            // Leaves follow every 13 downwards from 376. A drop of 8 gives one leaf, and a drop of
            // 70 gives six.
            for (double z = 376; z > 376 - drop; z -= 13)
            {
                Spot p = face.At(a + scatter.Between(-0.5, 0.5), 0.3, z);
                Tint leaf = scatter.Of<Tint>("7FBF6E", "97CB78", "6DB07A");
                g.Draw(Shape.Oval(p.X, p.Y, 13, 9), leaf, leaf.Ink, 1.6);
            }

            if (scatter.Next(4) == 0)
            {
                // The blossom hangs near the vine's lower end, and 0.4 before the wall where the
                // leaves have 0.3.
                Spot p = face.At(a, 0.4, 370 - drop);
                Tint petals = scatter.Of(Palette.Rose, Palette.Coral, Palette.Butter);
                g.Draw(Shape.Oval(p.X, p.Y, 9, 8), petals, petals.Ink, 1.6);
            }
        }
    }

    private static void Guitar(Easel g, Facade face, double middle, int kind)
    {
        Tint[] woods = ["E2935C", "62AACF", Palette.Butter, Palette.Coral];
        Tint body = woods[kind % 4];
        g.Draw(face.Panel(middle - 0.3, 220, middle + 0.3, 320, 2), Palette.DarkWood, Palette.DarkWood.Ink, 2);
        g.Draw(face.Panel(middle - 0.55, 312, middle + 0.55, 336, 3), Palette.DarkWood, Palette.DarkWood.Ink, 2);
        // The body is painted over the neck, which starts at 220, inside the body's outline up to
        // 246; the hole and the string follow on top.
        Shape shape = face.Lay(Shape.Blob(middle, 246, middle + 1.3, 236, middle + 1.1, 214, middle + 1.9, 188, middle + 1.2, 156, middle, 150, middle - 1.2, 156, middle - 1.9, 188, middle - 1.1, 214, middle - 1.3, 236));
        g.Draw(shape, body, body.Ink, 2.6);
        g.Draw(face.Lay(Shape.Oval(middle, 204, 0.6, 12)), Palette.DeepBrown, body.Ink, 1.8);
        g.Stroke(face.Line(middle, 172, middle, 312), "FFF1DA", 2);
    }

    private static void Record(Easel g, Facade face, double middle, int kind)
    {
        Tint[] labels = [Palette.Coral, Palette.Butter, Palette.Mint];
        // Discs of shrinking size around one centre, so the order from the largest to the label
        // has to stay. Radii keep to 20 height units for one along the wall, which makes them
        // round.
        g.Draw(face.Lay(Shape.Oval(middle, 240, 2.6, 52)), "5B5A6B", "3A3948", 2.6);
        g.Stroke(face.Lay(Shape.Oval(middle, 240, 1.9, 38)), "77768A", 2);
        g.Stroke(face.Lay(Shape.Oval(middle, 240, 1.4, 28)), "77768A", 2);
        g.Draw(face.Lay(Shape.Oval(middle, 240, 0.9, 18)), labels[kind % 3], "3A3948", 2);
    }
}
