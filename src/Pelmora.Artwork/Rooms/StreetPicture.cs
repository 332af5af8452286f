using Pelmora.Artwork.Places;
using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Rooms;

/// <summary>
/// The street around a home, in cells of the room's grid. Where people walk everything lies flat, and whatever stands beyond
/// the road is so far off that it covers no cell they can reach. It is calmer and paler than the home, which is to catch the eye.
/// </summary>
internal static class StreetPicture
{
    private static readonly View view = new(-2724, -468, 2316, 2354);
    private static readonly Tint slab = "EFE0C6";
    private static readonly Tint brick = "E6BFA6";
    private static readonly Tint teal = "8FC4C4";

    private static readonly ShopHouse[] houses =
    [
        new(-74, 34, -40, 64, "FBEBCB", "86AEC4") { Left = [new("CAFE", "A6D2C4", "7DB8A8", Ware.Cups)] },
        new(24, -58, 56, -26, "F8E2D4", "E6A48C") { Right = [new("FLORA", "A4CCA4", "F0A8B4", Ware.Flowers)] },
    ];

    private static readonly (double X, double Y, double High, Tint Leaves)[] trees =
    [
        (-18, 26, 520, Foliage.Cherry), (16, -8, 480, Foliage.Lime), (2, 140, 600, Foliage.Green), (24, 154, 560, Foliage.Lime),
        (38, 138, 460, Foliage.Cherry), (156, 52, 600, Foliage.Green), (143, 69, 440, Foliage.Cherry),
    ];

    private static readonly (double X, double Y, Tint? Flowers)[] lamps =
    [
        (-44, 83, null), (91, 0.5, null), (36, 109.6, Palette.Rose), (80, 109.6, null), (119.6, 68, null), (119.6, 14, Palette.Rose),
    ];

    /// <summary>Pieces of the public places. The mirrored ones look to the lower left.</summary>
    private static readonly (string Category, string Name, double X, double Y, bool Mirrored)[] pieces =
    [
        ("Half_Table", "Half_TableCity1", -24, 50, false), ("Stool", "StoolCity1", -27, 51, false), ("Stool", "StoolCity1", -22, 56, false),
        ("Half_Table", "Half_TableCity1", -18, 60, false), ("Stool", "StoolCity1", -21, 62, false),
        ("Cupboard", "CupboardPark2", -38, 66, false),
        ("Bench", "Bench1", -2, 112, true), ("Trash", "Trash1", 12, 112, false),
        ("Sofa", "SofaPark1", 52, 120, true), ("BenchSummerFest", "BenchSummerFest", 121, 30, false),
        ("Cupboard", "CupboardCity2", 66, -34, false), ("Cupboard", "CupboardPark3", 58, -24, false),
    ];

    public static void Draw(Easel g)
    {
        var s = new Scenery(g, view, new Plot(), SeasonColours.Summer);
        s.Lawn();
        g.Fill(view.Whole, "CFE3AC", 0.35);
        Roads(g);
        Yard(g);
        Surroundings(s);
        s.Finish();

        // The room's own shadow belongs to the street: the shell's pictures end at its walls.
        g.Blur(Shape.Polygon(Iso.At(2, 73), Iso.At(40, 40), Iso.At(72, 3), Iso.At(74, 4), Iso.At(74, 75), Iso.At(3, 75)),
            "6B4A2A", 6, 0.45);

        // Nobody sees what lies behind the room. Left plain, it takes no space in files that are read at every start.
        g.Fill(Shape.Polygon(Iso.At(3, 72), Iso.At(71, 72), Iso.At(71, 4), Iso.At(71, 4, 430), Iso.At(3, 4, 430), Iso.At(3, 72, 430)), slab);
    }

    private static void Roads(Easel g)
    {
        Plot pavement = Plot.Of((-160, 64, 2, 86), (-40, 40, -6, 66), (0, 72, 96, 86), (88, -160, 96, 72), (56, -62, 88, -18),
            (-160, 106, 96, 118), (84, 106, 96, 260), (116, -160, 128, 86), (116, 74, 260, 86), (116, 106, 260, 260));
        Plot road = Plot.Of((-160, 86, 260, 106), (96, -160, 116, 260));
        g.Stroke(pavement.ToShape(), slab.Shade(0.45), 9);
        g.Setts(pavement, slab, length: 6, width: 4, round: 3);
        g.Setts(road, "C2BBCB", length: 3.4, width: 2.4, round: 14);

        // A veil, so that so many stones don't draw the eye away from the home.
        g.Fill(road.ToShape(), "BDB6C8", 0.55);
        g.Fill(pavement.ToShape(), slab, 0.3);
        foreach (var (x0, y0, x1, y1) in (ReadOnlySpan<(double, double, double, double)>)
        [
            (-160, 84.6, 96, 86), (94.6, -160, 96, 84.6), (-160, 106, 96, 107.4), (94.6, 107.4, 96, 260), (116, -160, 117.4, 86),
            (117.4, 84.6, 260, 86), (116, 106, 260, 107.4), (116, 107.4, 117.4, 260),
        ])
        {
            g.Edging(x0, y0, x1, y1, Strokes.Cream);
        }

        for (double a = 0; a < 17; a += 3.8)
        {
            g.Fill(Iso.Area(76, 87.4 + a, 87, 89.4 + a, 0.3).Add(Iso.Area(97.4 + a, 66, 99.4 + a, 77, 0.3)), "FFFBF2", 0.8);
        }

        g.Rings(new Spot(106, 96), 7, 1.4, "D2CBD8", "C2BACD", "D8D2DC", "C2BACD");
        g.Manhole(50, 94);
        g.Manhole(108, 50);
        g.Hopscotch(54, 79);
        g.Flock(62, 112, "B4B8D0");
    }

    /// <summary>The home's own ground: a garden at its side, in which people walk and put up furniture.</summary>
    private static void Yard(Easel g)
    {
        Shape lawn = Iso.Area(72, 2, 88, 72);
        g.Fill(lawn, "BFDD92");
        for (double y = 2; y < 72; y += 10)
        {
            g.Fill(Iso.Area(72, y, 88, y + 5), "CDE6A2");
        }

        g.Edging(87, 2, 88, 72, Strokes.Cream);
        g.Edging(72, 71, 88, 72, Strokes.Cream);
        foreach (var (i, y) in ((double[])[7, 14, 22, 29, 37, 44, 52, 60, 67]).Index())
        {
            g.Daisies(74.8 + (i % 2 * 0.6), y, 1.6 + (i % 3 * 0.4), Planting.Cool[i % 4]);
        }

        for (int i = 0; i < 17; i++)
        {
            Shape stone = Iso.Top(0, Shape.Oval(81.5 + (Math.Sin(i * 0.55) * 2.2), 68.5 - (i * 4), 1.5 - (i % 3 * 0.15), 1.2));
            g.Fill(stone.Shift(2, 4), "7CA860", 0.7);
            g.Draw(stone, slab, slab.Ink.Mix(slab, 0.4), 1.8);
        }

        g.Rings(new Spot(81, 34), 5.6, 1.4, brick, slab, brick, slab);
    }

    private static void Surroundings(Scenery s)
    {
        Easel g = s.G;
        foreach (ShopHouse house in houses)
        {
            house.AddTo(s);
        }

        s.Bed(Planting.Oblong(-10, 122, 34, 128), Planting.Cool);
        s.Bed(Planting.Oblong(132, 20, 138, 50), Planting.Sunny);
        s.Pond(60, 136, 70, 132, 80, 136, 80, 146, 70, 152, 60, 146);
        g.Duck(70, 142, "FFE08A", left: false);
        s.Stand(80, 0, 200, 420, () => g.Hedgerow(new(74, 0), new(87, 0), 40, Foliage.Green, Palette.Rose));
        foreach (var (x, y, radius, blossom) in (ReadOnlySpan<(double, double, double, Tint)>)
            [(56, 150, 60, Palette.White), (86, 134, 56, Palette.Rose), (146, 58, 56, Palette.White), (-36, 30, 70, Palette.Rose)])
        {
            s.Shrub(x, y, radius, blossom);
        }

        foreach (var (x, y, high, leaves) in trees)
        {
            s.Plant(x, y, high, leaves);
        }

        foreach (var (x, y, petals) in lamps)
        {
            s.Stand(x, y, 460, 100, () => g.LampPost(x, y, petals));
        }

        foreach (var (category, name, x, y, mirrored) in pieces)
        {
            Design piece = Furnishings.Find(category, name)!;
            s.Stand(x + 2, y + 2, piece.Height + 40, 300, () => g.Put(piece, x, y, mirrored: mirrored));
        }

        foreach (var (x, y, paint, mirrored, van) in (ReadOnlySpan<(double, double, Tint, bool, bool)>)
            [(-36, 88, "A8D8C4", false, true), (-2, 97, "F2CC84", false, false), (108, 30, "F0AC9C", true, false)])
        {
            s.Stand(x + 5, y + 5, 220, 320, () => g.Car(x, y, paint, mirrored, van));
        }

        // It sits on the wall of the home.
        s.Stand(1, 53, 600, 60, () => g.Cat(Iso.At(1.1, 53, 436), "F2B070"));
    }
}
