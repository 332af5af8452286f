/*
 * Composes the town square out of houses, a clock tower, a kiosk, paving and planting. Draw lays
 * the ground first, then hands the buildings to the scenery with explicit orders, adds the beds
 * and woods, and ends with Finish. The season's snow decides throughout which colours and objects
 * appear. Lights is a separate step that hangs bulbs before the house fronts, so its fixed
 * coordinates have to agree with the table of houses.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The town's square with its clock tower and its fountain, in summer and on New Year's days.</summary>
internal static class SquarePicture
{
    /// <summary>
    /// Two overlapping rectangles, one towards the back corner and one towards the front, with two
    /// corner pieces that fill the notches between them. Together they make a broad diagonal band.
    /// </summary>
    public static readonly Plot Walk =
        Plot.Of((0, 0, 60, 60), (38, 38, 98, 97)).And(0, 60, 2, 60, 38, 97, 60, 60).And(60, 0, 98, 38, 60, 60);

    /// <summary>
    /// The position in this table sets the drawing order, and Draw treats indices 4 and 5 in a
    /// special way. Insert or move a house only together with that condition.
    /// </summary>
    private static readonly ShopHouse[] houses =
    [
        new(-36, -36, -9, 17, "FBE6BC", "E8866A") { Storeys = 1, Ridge = 290,
            Right = [new("MODA", "6C9CC8", "5C8CC0", Ware.Clothes), new("CAFE", "8CCBB8", "4FA690", Ware.Cups)] },
        new(-32, 17, -9, 43, "FBD9D4", "9A86BE") { Storeys = 1, Ridge = 250, Right = [new("CAKES", "F2A0B4", "E8708C", Ware.Cakes)] },
        new(-9, -32, 17, -9, "D4E8F2", "6F9FD0") { Storeys = 1, Ridge = 250, Left = [new("BOUTIQUE", "B094D8", "9C7CD0", Ware.Clothes)] },
        new(17, -32, 43, -9, "FBF0D4", "E09060") { Storeys = 1, Ridge = 250, Left = [new("TOYS", "F2B45C", Palette.Coral, Ware.Toys)] },
        new(-34, 58, -12, 84, "DCECD0", "D9826A") { Storeys = 1, Ridge = 240, Right = [new("FRUIT", "8CC47C", Palette.Honey, Ware.Fruit)] },
        new(-34, 84, -12, 110, "FBE8C8", "5FA0B4") { Ridge = 240, Right = [new("BOOKS", "6CB0B8", Palette.Coral, Ware.Books)] },
        new(43, -44, 69, -22, "F4DCEC", "C8708C") { Storeys = 1, Ridge = 240, Left = [new("FLORA", "7CBC8C", Palette.Rose, Ware.Flowers)] },
        new(69, -44, 95, -22, "FBE6BC", "E8866A") { Storeys = 1, Ridge = 240, Left = [new("COFFEE", "C98A64", Palette.Coral, Ware.Cups)] },
    ];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        bool snow = s.Season.Snow;
        s.Lawn();
        Ground(s);
        for (int i = 0; i < houses.Length; i++)
        {
            // Most houses get orders from -100 upwards and so come before the clock tower at 30.
            // FRUIT and BOOKS, at indices 4 and 5, get 44 and 45 and come after it, as they stand
            // further along y than the tower.
            houses[i].AddTo(s, order: i - 100 + (i == 4 || i == 5 ? 140 : 0));
        }

        // The height of 900 is the tip of the roof at 850 and the flagpole of 50. ClockTower
        // repeats the ground measures in its own numbers, so move both together.
        s.Build(-16, 43, -2, 57, 900, () => ClockTower(g, snow), order: 30);
        new Kiosk(50, -13, 63, -4, snow ? new("COCOA", "C98A64", Palette.Coral, Ware.Cups) : new("GELATO", "8CCBB8", "F27C9C", Ware.Ices))
            .AddTo(s);
        // Balloons, the board for ices and the bicycle are left out when there is snow; the kiosk
        // stays and sells cocoa.
        if (!snow)
        {
            s.Stand(66, -4, 420, 120, () => g.Balloons(Iso.At(63.4, -5, 150)));
            s.Stand(68, 0, 160, 80, () => g.Chalkboard(68, 0, Ware.Ices));
            s.Stand(-4, 66, 200, 120, () => g.Bicycle(Facade.AlongY(-4), 66, Palette.Coral));
        }

        // Ground and Beds both add to the bare area, and they do so before the woods are asked
        // for.
        Beds(s);
        s.Woods("square");
        s.Finish();
    }

    /// <summary>Strings of coloured bulbs along the houses, over the signs, where they cross nobody's face.</summary>
    public static void Lights(Easel g)
    {
        foreach (bool left in (ReadOnlySpan<bool>)[true, false])
        {
            // The fronts stand at -9, so the hooks hang 0.4 before them. At a height of 500 they
            // clear the shop boards, which end at 369.
            Spot Hook(double along) => left ? Iso.At(-8.6, along, 500) : Iso.At(along, -8.6, 500);
            // Three strings on each side, starting at 39.4, 23.4 and 7.4. The last ends at -8.6,
            // which is the same corner point for both sides, so the two rows meet there.
            for (double along = 39.4; along > 0; along -= 16)
            {
                g.Bulbs(Hook(along), Hook(along - 16), sag: 34);
            }
        }
    }

    private static void Ground(Scenery s)
    {
        Easel g = s.G;
        bool snow = s.Season.Snow;
        // Mixes every stone colour towards a pale blue when there is snow, so that the pattern
        // stays visible but faint.
        Tint Frosted(Tint stone) => snow ? stone.Mix("E4EEFA", 0.62) : stone;
        Tint brick = Frosted("E8B094");
        Tint teal = Frosted("7FBCC0");
        Tint sand = Frosted("F3E4C8");
        Plot streets = Plot.Of((-50, -60, 150, 2), (-50, -60, 2, 150)).And(-2, 60, 0, 0, 60, -2, 76, 2, 102, 38, 102, 101, 38, 101, 2, 76);
        // Besides the streets, two long strips along the back edges, where houses stand, are
        // marked as bare.
        s.Bare.And(streets).And(Plot.Of((-160, -160, 100, 0), (-160, -160, 0, 116)));
        g.Setts(streets, sand, length: 6, width: 4, round: 3);
        Plot middle = new Plot().And(7, 7, 58, 7, 93, 42, 93, 92, 42, 92, 7, 57);
        // Both strokes are centred on the outline, and the setts are laid after them. Outside the
        // paving, 13 of cream and then 2 of the darker sand remain as a border.
        g.Stroke(middle.ToShape(), sand.Shade(0.8), 30);
        g.Stroke(middle.ToShape(), Strokes.Cream, 26);
        g.Setts(middle, Frosted("CCC4D4"), length: 2.6, width: 2, round: 12);
        g.Rings(new Spot(37, 37),
            25, 1.7, Strokes.Cream, brick, brick, sand, sand, sand, teal, Strokes.Cream, brick, brick, sand, sand, sand, sand);
        g.Rosette(new Spot(72, 72), 14, brick, teal, Mosaic.Blossom);
        g.Rosette(new Spot(43, 76), 7, teal, brick, Mosaic.Blossom);
        g.Rosette(new Spot(76, 43), 7, teal, brick, Mosaic.Blossom);
        if (snow)
        {
            Drifts(g);
            // Leaves early, so the birds, the puddle and the fallen petals below belong to days
            // without snow.
            return;
        }

        g.Flock(52, 58, "B4B8D0");
        g.Flock(56, 22, "B4B8D0");
        g.Bird(14, 40, "B4B8D0");
        g.Puddle(28, 68);
        g.Fallen(22, 74, 14, Foliage.Cherry, Palette.White);
        g.Fallen(76, 26, 14, Foliage.Lime, Palette.Butter);
    }

    /// <summary>Snow that has been swept aside or has fallen since, and the tracks of those who went through it.</summary>
    private static void Drifts(Easel g)
    {
        var scatter = new Pick("drifts");
        (double X, double Y, double Radius)[] drifts =
        [
            (-3, -3, 7), (-4, 12, 5), (-3, 24, 6), (12, -4, 6), (28, -4, 6), (44, -3, 6), (2, 50, 6), (10, 66, 8), (22, 78, 9), (34, 92, 7),
            (70, 8, 7), (82, 20, 7), (93, 36, 7), (51, 52, 11), (60, 94, 6), (94, 62, 6), (92, 92, 7),
        ];
        // Each heap is a closed curve through 11 points around its centre, each at 0.72 to 1.15 of
        // the radius; a radius of 7 gives 5.04 to 8.05. The outlines are kept in an array because
        // they are used twice: drawing new random distances would make the tops miss their edges.
        Shape[] heaps = [.. drifts.Select(drift => Shape.Smooth([.. Enumerable.Range(0, 11).Select(i =>
        {
            double far = drift.Radius * scatter.Between(0.72, 1.15);
            return Iso.At(drift.X + (Math.Cos(i * Math.Tau / 11) * far), drift.Y + (Math.Sin(i * Math.Tau / 11) * far));
        })], closed: true))];
        // All the lower edges are painted before the first top, so heaps that overlap run together
        // into one.
        Array.ForEach(heaps, heap => g.Draw(heap.Shift(0, 7), "D0E0F4", "B0C4E4", 2));
        Array.ForEach(heaps, heap => g.Fill(heap, Roofs.Snow));
        for (int step = 0; step < 44; step++)
        {
            // Footprints go from (8, 62) to about (59.6, 11.6). Odd steps are set 1.3 aside for
            // the other foot. The sine covers half a turn over the 44 steps, so the path bows by
            // up to 26 in between and returns to its line at the end.
            Spot print = Iso.At(8 + (step * 1.2), 62 - (step * 1.2) + (step % 2 * 1.3) - (Math.Sin(step * 0.073) * 26));
            g.Fill(Shape.Oval(print.X, print.Y, 10, 5), "FFFFFF", 0.85);
        }
    }

    private static void Beds(Scenery s)
    {
        s.Bed(Planting.Outline(4, 0.5, 63, 36, 99, 27, 108, -2, 79), Planting.Cool);
        s.Bed(Planting.Outline(4, 71, 8, 100, 37, 109, 28, 80, -1), Planting.Cool);
        s.Bed(Planting.Oblong(39, 100, 99, 112, 5), Planting.Warm);
        s.Bed(Planting.Oblong(101, 40, 113, 99, 5), Planting.Warm);
        s.Bed(Planting.Circle(108, 107, 7), Planting.Sunny);
        s.Bare.And(Plot.Of((0, 0, 126, 126), (0, 0, 140, 30), (0, 0, 30, 136)));
        s.Plant(22, 101, 600, Foliage.Cherry);
        s.Plant(102, 23, 600, Foliage.Cherry);
        // The season is part of the condition, so without snow the loop does not run. With snow it
        // sets six pairs, from a = 46 to 93.5.
        for (double a = 46; s.Season.Snow && a < 100; a += 9.5)
        {
            s.Shrub(a, 108, 62, Palette.Coral);
            s.Shrub(109, a + 1, 62, Palette.Coral);
        }

        if (s.Season.Snow)
        {
            s.Stand(5, 75, 260, 120, () => IceRinkPicture.Snowman(s.G, 5, 75));
            s.Stand(80, 8, 260, 120, () => IceRinkPicture.Snowman(s.G, 80, 8));
        }

        s.Shrub(30, 102, 64, Palette.White);
        s.Shrub(103, 31, 64, Palette.Rose);
    }

    /// <summary>
    /// Paints from the ground up: brick base, stone band, upper storey, the details of both visible
    /// faces, then roof and flag.
    /// </summary>
    private static void ClockTower(Easel g, bool snow)
    {
        Tint brick = "EEA884";
        g.Blur(Iso.Area(-15, 44, 3, 57), Strokes.Shadow, 7, 0.24);
        g.Box(-14.6, 43.4, 0, -2.6, 55.6, 380, brick, edge: 0.05, top: 0);
        // The band starts at 372, below the top of the base at 380, so the joint is hidden.
        g.Box(-15, 43, 372, -2.2, 56, 392, Strokes.Stone, edge: 0.05, top: 2);
        g.Box(-14.2, 43.8, 392, -3, 55.2, 620, Strokes.Cream, edge: 0.05, top: 0);
        // The middles are the centres of the base: -8.6 between -14.6 and -2.6, and 49.5 between
        // 43.4 and 55.6. One face gets the door, the other a window.
        foreach (var (face, middle, door) in new[] { (Facade.AlongX(55.6), -8.6, false), (Facade.AlongY(-2.6), 49.5, true) })
        {
            using (g.OnWall(face, middle))
            {
                // Twelve rows of 31 make 372, just up to the stone band. Long and short corner
                // stones alternate by row.
                for (int row = 0; row < 12; row++)
                {
                    double wide = row % 2 == 0 ? 38 : 24;
                    g.Stroke(Shape.Line(-120, -row * 31, 120, -row * 31), brick.Ink, 1.4, 0.25);
                    g.Inked(Shape.Box(-121, (-row * 31) - 31, wide, 31).Add(Shape.Box(121 - wide, (-row * 31) - 31, wide, 31)),
                        face.Tone(Strokes.Stone), 1.5);
                }

                if (door)
                {
                    g.Rod(Strokes.Arch(0, 0, 120, 300), Strokes.Stone, 16);
                    g.Inked(Strokes.Arch(0, 0, 112, 294).Add(Shape.Line(0, 0, 0, -294)), "4F9098");
                    g.Stroke(Shape.Oval(-16, -120, 8, 8).Add(Shape.Oval(16, -120, 8, 8)), Palette.Butter, 3.4);
                }
                else
                {
                    using Easel.Held sill = g.Shift(new Spot(0, -140));
                    // Number 0 means that this window is lit after dark.
                    ShopHouse.Casement(g, "5FA0B4", 0, snow);
                }
            }

            // The upper storey stands 0.4 further in than the base, so the dial is moved back by
            // as much to lie on its wall.
            using (g.OnWall(face, middle, up: 496, ahead: -0.4))
            {
                g.Dial(72);
            }
        }

        g.HippedRoof((-15.4, 42.5, -1.8, 56.5), 620, 230, "5FA8A8", snow);
        // The roof starts at 620 and rises by 230, and its outline is centred on (-8.6, 49.5), so
        // this is its peak. Pole and flag hang on this point.
        Spot tip = Iso.At(-8.6, 49.5, 850);
        g.Rod(tip, tip - new Spot(0, 50), Palette.Butter, 4);
        g.Inked(Shape.Line(2, -50, 50, -40, 2, -26).Close().Shift(tip.X, tip.Y), Palette.Coral);
    }
}
