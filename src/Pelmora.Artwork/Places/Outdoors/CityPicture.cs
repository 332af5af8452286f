/*
 * Paints a town scene on an isometric grid of cells, as a whole by day or by night, with two
 * further passes for what hangs over people's heads. Draw and Night share one path: Ground paints
 * the flat surfaces straight onto the canvas, Gardens paints the beds and hands upright things to
 * the Scenery as callbacks, and Finish follows. Night puts light on the ground between those two
 * steps and hangs strings of bulbs after Finish. Overhead and Strings work on an Easel alone and
 * repeat positions from the same tables of lamps, trees and the store, so those tables must stay
 * in step with all the passes.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>
/// The middle of the town, by day and by night: a row of shops on a boulevard, a cafe's terrace, a fountain and a side street.
/// </summary>
internal static class CityPicture
{
    /// <summary>
    /// Four-number entries are rectangles, and the parts added by And are polygons given corner by
    /// corner. The first rectangle lies 1 to 2 cells inside the paved square that Terraces lays
    /// from 46, 47 to 89, 90. The closing triangle's slanted side runs along y = x - 62, three
    /// cells before the bed edge in Gardens on y = x - 65, so a change to that bed needs a change
    /// here.
    /// </summary>
    public static readonly Plot Walk = Plot.Of(
        (48, 49, 88, 89), (88, 50, 98, 60), (90, 8, 98, 50), (0, 119, 260, 260), (130, 0, 155, 120), (118, 0, 131, 70))
        .And(88, 59, 98, 59, 130, 119, 117, 119).And(155, 93, 181, 119, 155, 119);

    private static readonly Tint brick = "E8B094";
    private static readonly Tint teal = "7FBCC0";
    private static readonly Tint pigeon = "B4B8D0";
    /// <summary>
    /// Shared by Lights and Overhead, so that crowns painted again at night get the same tone as
    /// the rest of the scene.
    /// </summary>
    private static readonly Tint sky = "5660B4";

    /// <summary>The two before the terrace are low, so that they hide nobody who sits there.</summary>
    private static readonly ShopHouse[] houses =
    [
        new(14, 44, 46, 90, "FBD9D4", "C8708C") { Storeys = 1, Right = [new("CAKES", "F2A0B4", "E8708C", Ware.Cakes),
            new("CAFE", "8CCBB8", "4FA690", Ware.Cups)] },
        new(46, 16, 88, 47, "FBE6BC", "E8866A") { Storeys = 1, Left = [new("COFFEE", "C98A64", Palette.Coral, Ware.Cups),
            new("GELATO", "8CC4E4", Palette.Rose, Ware.Ices)] },
        new(-30, 94, -2, 117, "E6DCF0", "9A86BE") { Storeys = 2, Left = [new("FRUIT", "8CC47C", Palette.Honey, Ware.Fruit)] },
        new(-2, 96, 24, 117, "FBE8C8", "D9826A") { Storeys = 2, Left = [new("BOOKS", "6C9CC8", "5C8CC0", Ware.Books)] },
        new(24, 97, 50, 117, "D4E8F2", "6F9FD0") { Storeys = 1, Left = [new("TOYS", "F2B45C", Palette.Coral, Ware.Toys)] },
        new(50, 107, 76, 117, "FBF0D4", "E8866A") { Ridge = 118, Left = [new("FLORA", "7CBC8C", Palette.Rose, Ware.Flowers)] },
        new(76, 107, 102, 117, "E4D4F0", "7C68B8") { Ridge = 118, Left = [new("MAGIC", "8C70C4", "B088E0", Ware.Potions)] },
    ];

    /// <summary>
    /// Held apart from the other houses because Overhead draws it a second time by itself; Gardens
    /// appends it to the row.
    /// </summary>
    private static readonly ShopHouse store = new(188, 93, 244, 117, "FBDCC4", "5FA0B4")
    {
        Storeys = 1, Ridge = 260,
        Left = [new("BOUTIQUE", "E88C9C", "E8708C", Ware.Clothes), new("MODA", "6CB0B8", Palette.Honey, Ware.Clothes)],
    };

    /// <summary>
    /// Night and Strings pick lamps by index (2 to 6 and 8), so inserting or reordering entries
    /// moves the strings of bulbs. Each entry also gets a post in Gardens and a pool of light in
    /// Lights.
    /// </summary>
    private static readonly Spot[] lamps =
    [
        new(24, 118.2), new(50, 118.2), new(89.5, 68), new(99.5, 50), new(128.4, 72), new(128, 108),
        new(157, 90), new(184, 117), new(157, 56),
    ];

    /// <summary>Trees whose crowns hang over those who walk behind them.</summary>
    private static readonly (Spot Cell, double High, Tint Leaves)[] trees =
        [(new(109, 16), 640, Foliage.Green), (new(109, 42), 600, Foliage.Cherry), (new(168, 44), 680, Foliage.Green),
            (new(170, 72), 640, Foliage.Lime), (new(174, 98), 600, Foliage.Cherry)];

    /// <summary>
    /// Two rows 12 cells apart, with 30 cells between neighbours; the second row is shifted by
    /// about half of that, 16. Terraces lays a mat at each and Lights a pool of light, and the
    /// order decides the colour of the mat.
    /// </summary>
    private static readonly (double X, double Y)[] tables = [(91.5, 181.5), (121.5, 181.5), (151.5, 181.5), (107.5, 193.5), (137.5, 193.5)];

    public static void Draw(Scenery s)
    {
        // Ground has to come first, as it would cover whatever already stood there.
        Ground(s);
        Gardens(s);
        s.Finish();
    }

    public static void Night(Scenery s)
    {
        Ground(s);
        Nightfall night = Lights();
        // The pools go onto the bare ground, before anything stands on it. The tint opened next
        // stays in force to the end of the method, so it also covers the bulbs.
        night.LightGround(s.G, s.View);
        using Easel.Lit dark = s.G.In(night.OnThings);
        Gardens(s);
        s.Finish();
        // After Finish, so that the strings lie over the things they pass. The pairs form one
        // chain from lamp 2 to lamp 5.
        foreach (var (from, to) in (ReadOnlySpan<(int, int)>)[(2, 3), (3, 4), (4, 5)])
        {
            s.G.Bulbs(Head(lamps[from]), Head(lamps[to]));
        }

        // Nearly taut along the fronts of the two houses between x 50 and 102, one cell before
        // their walls at 117.
        s.G.Bulbs(Iso.At(50, 118, 416), Iso.At(102, 118, 416), sag: 4);
        s.G.Bulbs(Iso.At(103, 117, 384), Head(lamps[5]));
        // From the corner of the cake shop's house across the checked terrace, hence the deep sag.
        s.G.Bulbs(Iso.At(46.5, 89, 384), Head(lamps[2]), sag: 70);
    }

    /// <summary>The crowns of the trees and the upper floor of the store, from above the heads of those who pass before them.</summary>
    public static void Overhead(Easel g, bool night)
    {
        using Easel.Lit light = g.In(night ? new Nightfall(sky).OnThings : (Tint?)null);
        foreach (var (cell, high, leaves) in trees)
        {
            // The same height, radius and leaves as ShadeTree passes to Crown, so this crown falls
            // exactly on the one already there. Change the factors in both places together.
            g.Crown(Iso.At(cell.X, cell.Y, high * 0.69), high * 0.33, leaves);
        }

        // The clip is a band in the plane of the store's front, from x 182 to 300 and from 390
        // upwards. The whole store is drawn, but below 390 the picture keeps what it had, people
        // included.
        double left = store.X0 - 6;
        using Easel.Held above = g.Clip(Shape.Polygon(Iso.At(left, store.Y1, 390), Iso.At(300, store.Y1, 390), Iso.At(300, store.Y1, 2400),
            Iso.At(left, store.Y1, 2400)));
        store.Draw(g);
    }

    /// <summary>Strings of bulbs across the side street, over whoever walks there.</summary>
    public static void Strings(Easel g)
    {
        // Lamps 4 and 5 stand near x 128 and lamps 6 and 8 at x 157, so each string spans the
        // cobbles from 133 to 152. No light is opened here; the tint is whatever the caller has
        // set.
        g.Bulbs(Head(lamps[5]), Head(lamps[6]));
        g.Bulbs(Head(lamps[4]), Head(lamps[6]));
        g.Bulbs(Head(lamps[4]), Head(lamps[8]));
    }

    private static Spot Head(Spot lamp) => Iso.At(lamp.X, lamp.Y, 334);

    /// <summary>
    /// Gathers the pools without painting; Night applies them with LightGround. Many positions
    /// repeat places from other methods, such as 119, 81 for the fountain, and do not follow when
    /// those move.
    /// </summary>
    private static Nightfall Lights()
    {
        var night = new Nightfall(sky);
        night.Pool(122, 186, 52, "E0A080");
        night.Pool(142, 140, 24, "FFB0B0");
        night.Pool(142, 96, 20);
        night.Pool(89, 124, 19, "E0A0FF");
        night.Pool(119, 81, 18, "90E0FF");
        night.Pool(40, 166, 15, "FF9CD0");
        // The first three are the middles of shop fronts, as (24 + 50) / 2 = 37. The front with
        // its middle at 89 is left out, as it has its own coloured pool above.
        foreach (double x in (ReadOnlySpan<double>)[11, 37, 63, 111, 202, 228])
        {
            night.Pool(x, 123, 14);
        }

        foreach (Spot lamp in lamps)
        {
            night.Pool(lamp.X, lamp.Y, 15);
        }

        (double X, double Y)[] furniture =
            [(56, 77), (66, 61), (76, 52), (89, 165), (145, 165), (119, 209), (72, 173), (133, 63), (179, 154), (122, 165), (47, 131)];
        // A table that moves takes its light along, while the listed points have to be moved by
        // hand.
        foreach (var (x, y) in tables.Concat(furniture))
        {
            night.Pool(x, y, 15);
        }

        return night;
    }

    /// <summary>
    /// Paints in layers, each over the last: paving, cobbles, kerbs, ornaments, terraces, then what
    /// lies loose on them.
    /// </summary>
    private static void Ground(Scenery s)
    {
        Easel g = s.G;
        g.Setts(Plot.Of((-40, -30, 260, 262)), "F3E4C8", length: 6, width: 4, round: 3);

        // The boulevard's carriageway and the side street are cobbled.
        g.Setts(Plot.Of((-40, 132, 270, 152), (133, -30, 152, 132)), "C4BCD0", length: 2.6, width: 2, round: 12);
        g.Edging(-40, 152, 270, 153.6, Strokes.Cream);
        // The near kerb is in two pieces, leaving x 133 to 152 open where the side street joins
        // the boulevard.
        g.Edging(-40, 130.4, 133, 132, Strokes.Cream);
        g.Edging(152, 130.4, 270, 132, Strokes.Cream);
        g.Edging(131.4, -30, 133, 130.4, Strokes.Cream);
        g.Edging(152, -30, 153.6, 130.4, Strokes.Cream);
        // Five stripes for each crossing, with a at 0, 3.8, 7.6, 11.4 and 15.2. The last ends 17.2
        // past the first one's start, just inside the kerbs.
        for (double a = 0; a < 17; a += 3.8)
        {
            g.Fill(Iso.Area(133.9 + a, 116, 135.9 + a, 126, 0.3), "FFFBF2", 0.88);
            g.Fill(Iso.Area(100, 133.4 + a, 111, 135.4 + a, 0.3), "FFFBF2", 0.88);
        }

        g.Rosette(new Spot(142.5, 141), 13, brick, teal);
        g.Rosette(new Spot(30, 184), 17, teal, brick);
        g.Rosette(new Spot(208, 172), 14, teal, "F2B45C");
        // Paves the slanted way of Walk and stops at 131.4 and 130.4, where the kerbs begin.
        g.Setts(new Plot().And(88, 58, 99, 58, 131.4, 119, 131.4, 130.4, 116, 130.4, 116, 117).And(89, -10, 99, -10, 99, 58, 89, 58), brick,
            length: 3, width: 1.6, round: 2);
        g.Rings(new Spot(119, 81), 13.5, 1.5, teal, Strokes.Cream, brick, brick);
        g.Rings(new Spot(89, 123), 7.4, 1.3, "9C84CC", "D8C8F0", "B8A0E0", "D8C8F0", "9C84CC");
        Terraces(g);
        g.Manhole(143, 96);
        g.Manhole(72, 142);
        g.Manhole(192, 143);
        g.Puddle(124, 148);
        g.Puddle(147, 78, 0.8);
        g.Puddle(40, 146, 1.2);
        g.Hopscotch(158, 122);
        g.Hopscotch(26, 158);
        // The shade is wider than the crown that casts it: a tree of 640 gets a radius of 256 here
        // and 211 for its crown.
        foreach (var (cell, high, leaves) in trees)
        {
            g.Dapple(cell.X - 4, cell.Y + 4, high * 0.4);
            g.Fallen(cell.X - 10, cell.Y + 8, 16, leaves, leaves.Light(0.4));
        }

        g.Fallen(64, 126, 10, Palette.Rose, Palette.White, Foliage.Lime);
        g.Fallen(104, 156, 14, Palette.Butter, Foliage.Lime);
        g.Flock(86, 143, pigeon);
        g.Flock(140, 104, pigeon);
        g.Flock(176, 138, pigeon);
    }

    private static void Terraces(Easel g)
    {
        g.Draw(Iso.Area(46, 47, 89, 90), "E8A0A4", "B87078", 2.4);
        g.Checks(Plot.Of((47.5, 48.5, 87.5, 88.5)), "FFF3E4", "F6C8C4", 4);
        g.Mat(66, 62, 9, "8CCBB8");
        g.Mat(57, 77, 8, "8CC4E4");
        // The shadow reaches one cell further than the boards on two sides only, and must lie
        // beneath them.
        g.Blur(Iso.Area(77, 161, 191, 215), Strokes.Shadow, 5, 0.3);
        g.Boards(Plot.Of((77, 161, 190, 214)), "E8BC84", alongX: true, width: 2, rim: 12);
        for (int i = 0; i < tables.Length; i++)
        {
            g.Mat(tables[i].X, tables[i].Y, 8.6, ((Tint[])[teal, "F0907C", "F2C060"])[i % 3]);
        }
    }

    /// <summary>
    /// The beds are painted at once, in this order, so they lie under everything that Stand
    /// receives afterwards.
    /// </summary>
    private static void Gardens(Scenery s)
    {
        Easel g = s.G;
        g.RaisedBed(Planting.Oblong(100.5, -20, 116.5, 49, 5), Planting.Cool);
        g.RaisedBed(Planting.Outline(4, 100.5, 52, 116.5, 52, 116.5, 68, 107, 72), Planting.Sunny);
        g.RaisedBed(Planting.Outline(4, 48, 91, 90, 91, 90, 68, 115.5, 117.5, 48, 117.5), Planting.Warm);
        g.RaisedBed(Planting.Outline(5, 117, 93, 129, 90, 129, 116), Planting.Cool);
        g.RaisedBed(Planting.Outline(6, 157, -10, 186, -10, 186, 117, 182, 117, 157, 92), Planting.Sunny);
        s.Stand(119, 81, 420, 220, () =>
        {
            using Easel.Held here = g.Standing(119, 81, size: 0.84);
            g.Tiered();
            if (g.AfterDark)
            {
                // Lamps under the water of each bowl.
                foreach (var (up, wide) in (ReadOnlySpan<(double, double)>)[(50, 330), (226, 190), (366, 110)])
                {
                    // Up is negative inside Standing, and its scale applies too: the top bowl at
                    // 366 ends up about 307 pixels above the ground.
                    g.Halo(0, -up, wide, "90F0FF", 0.62);
                }
            }
        });
        foreach (ShopHouse house in houses.Append(store))
        {
            // Houses in the row at 117 get an order that rises from left to right: 58, 84, 110,
            // 136, 162 and 304 for the store. The two by the terrace end at 90 and 47 and pass
            // NaN.
            house.AddTo(s, order: house.Y1 > 100 ? house.X1 + 60 : double.NaN);
        }

        // Each turn of the loop has its own lamp, so a callback that runs later still finds the
        // right one.
        foreach (Spot lamp in lamps)
        {
            s.Stand(lamp.X, lamp.Y, 520, 140, () => g.LampPost(lamp.X, lamp.Y, Palette.Rose));
        }

        foreach (var (cell, high, leaves) in trees)
        {
            s.Stand(cell.X, cell.Y, high * 1.1, high * 0.4, () => g.ShadeTree(cell.X, cell.Y, high, leaves));
        }

        // This shrub, the figure and the next shrub stand within the Warm bed, so they are lifted
        // by 20, 16 and 20 to its soil.
        s.Stand(107, 110, 200, 120, () => g.Shrub(107, 110, 70, Foliage.Dark, Palette.Rose, up: 20));
        s.Stand(103, 103, 360, 140, () => g.FloweringLumko(103, 103));
        s.Stand(97, 93, 200, 120, () => g.Shrub(97, 93, 64, Foliage.Green, Palette.White, up: 20));
        s.Stand(76, 119, 220, 80, () => g.Topiary(76, 118.6, "B088E0", Palette.White));
        s.Stand(88, 48, 220, 80, () => g.Topiary(88.4, 48.4, Strokes.Cream, Palette.Rose));
        s.Stand(187, 119, 220, 120, () => g.Bicycle(Facade.AlongX(118.4), 194, Palette.Coral));
        s.Stand(31, 119, 220, 120, () => g.Bicycle(Facade.AlongX(118.4), 30, teal));
        s.Stand(49, 119, 420, 120, () => g.Balloons(Iso.At(45, 118.4, 60)));
        // The flowers leave a gap of 120 in the middle of the front, which runs from 50 to 76 with
        // its middle at 63.
        s.Stand(60, 119, 120, 300, () =>
        {
            using Easel.Held wall = g.OnWall(Facade.AlongX(118.4), 63);
            g.Display(Ware.Flowers, -230, -60, 0);
            g.Display(Ware.Flowers, 60, 230, 0, first: 3);
        });
        // Registered at 118, before the house front at 117, although it is painted at 112 over the
        // roof; a cell of 112 would lie inside the house's own footprint.
        s.Stand(92, 118, 620, 120, () => g.Cat(Iso.At(92, 112, 518), "5B5470"));
    }
}
