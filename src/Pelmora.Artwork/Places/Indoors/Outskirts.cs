using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>What lies around each interior.</summary>
internal static class Outskirts
{
    /// <summary>Around the cafe: gabled houses, cherry trees and a cobbled street with a garden across it.</summary>
    public static void OldTown(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        Plot street = Plot.Of((-40, 104, 200, 154));
        g.Setts(street, "F0DFC8");
        Plot cobbles = Plot.Of((-40, 118, 200, 142));
        g.Flagged(cobbles, 2.4, "CFC0CC", "B0A0B4", round: 13);
        g.Border(cobbles, "F7ECD6", "F7ECD6");
        g.Rosette(new Spot(46, 130), 11, "E9A898", CafeFurniture.Mint, Mosaic.Blossom);
        g.Hopscotch(66, 110);
        g.Manhole(92, 128);
        g.Puddle(14, 136);
        g.Strew(street, 380, 7, "FBD0DA", "F7AFC0");
        g.Strew(Plot.Of((-10, 156, 110, 190)), 300, 7, "FFFDF4", Palette.Butter, Palette.Rose);
        for (int i = 0; i < 6; i++)
        {
            g.Inked(Iso.Area(53 + (i % 2 * 1.5), 156 + (i * 4.4), 61 + (i % 2 * 1.5), 159.4 + (i * 4.4), 1.6), "EEE0C8");
        }

        Houses(s, ["F6D2B8", "CFE4D8", "F9E6B4", "DCD2EE"], ["DD8468", "7F9CC4", "C9706C", "E29A6C"], Foliage.Cherry, "FFF3F0");
        s.Finish();
    }

    /// <summary>Around the club: dark blocks with lit windows, and a wet street.</summary>
    public static void NightTown(Scenery s)
    {
        Easel g = s.G;
        g.Fill(s.View.Whole, "1F1D42");
        Plot pavement = Plot.Of((-140, -60, 162, 222));
        g.Flagged(pavement, 7, "35345F", "28274C");
        g.Border(pavement, "4A4A7C", "4A4A7C");
        Tint[] walls = ["3A3C78", "4A3874", "2F4878"];
        for (int row = 0; row < 3; row++)
        {
            for (int i = 0; i < 7; i++)
            {
                double x = (i < 4 ? -88 : -116) + (row * 36);
                double y = -14 + (i * 30);
                g.Block(Plot.Of((x, y, x + 28, y + 24)), 0, 520 + (Flooring.Vary(i, row, 4) * 110) - (row * 60),
                    walls[(i + row) % 3], "FFD98A", night: true);
            }
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(10, 220), (40, 220), (160, 110), (160, 80)])
        {
            g.Glow(Iso.At(x, y), 340, 170, "FFD98A", 0.4);
            g.LampPost(x, y);
        }
    }

    /// <summary>Around the office: its own tower going down, and the roofs of lower ones in the haze.</summary>
    public static void Downtown(Scenery s, Hall hall)
    {
        const double Street = -900;
        Easel g = s.G;
        g.Fill(s.View.Whole, "A9B4CC");
        Tint[] walls = ["A9C4E4", "E9D2C0", "C4BCE4", "9CC8CC", "F0DCB4", "E4B8B0"];
        for (int sum = -12; sum < 8; sum++)
        {
            for (int i = -8; i < 6; i++)
            {
                double x = i * 36;
                double y = (sum - i) * 36;
                bool front = x > hall.X1 - 30 || y > hall.Y1 - 30;
                double high = Street + 300 + (Flooring.Vary(i, sum, 5) * (front ? 70 : 190));
                g.Fill(Iso.Ring(x - 2, y - 2, x + 27, y + 27, 1, Street), "DDE0E8");
                g.Block(Plot.Of((x, y, x + 24, y + 24)), Street, high, walls[Flooring.Vary(sum, i, 6)], "8FC4EC", storey: 70);
            }
        }

        g.Fill(s.View.Whole, "DDEEFA", 0.34);
        var scatter = new Pick("clouds");
        for (int i = 0; i < 16; i++)
        {
            double x = scatter.Between(s.View.Left, s.View.Right);
            double y = scatter.Between(s.View.Top, s.View.Bottom);
            g.Fill(Shape.Box(x - 190, y, 380, 70, 35).Add(Shape.Oval(x - 50, y, 90, 60)).Add(Shape.Oval(x + 60, y + 10, 70, 44)),
                "FFFFFF", 0.8);
        }

        g.Block(hall.Floor, -1500, -30, "DCE6F2", "6FB0E4", storey: 250);
    }

    /// <summary>Around the restaurant: a quay with lemon trees, boats before it and white houses behind.</summary>
    public static void Harbour(Scenery s, Hall hall)
    {
        Easel g = s.G;
        g.Water(s.View.Whole, s.View, "harbour");
        var quay = new Hall(-200, -200, hall.X1 + 16, hall.Y1 + 16);
        g.Flagged(quay.Floor, 5, "EEE0C8", "D2BFA4", round: 10);
        quay.Plinth(g, "CDB8A0", deep: 70);
        Houses(s, ["FBF2E4", "F9DCB0", "F6CDBC", "DCEAF0"], ["E08C68", "5F9CC8", "D97C60", "E9A070"], Foliage.Green, "FFDD4E");
        s.Finish();
        for (double a = -20; a < 104; a += 20)
        {
            g.Turned(a, quay.Y1 - 1.6, "56688C", [(16, 0), (12, 30), (20, 36), (16, 44)], 2, false);
            g.Turned(quay.X1 - 1.6, a, "56688C", [(16, 0), (12, 30), (20, 36), (16, 44)], 2, false);
        }

        RestaurantFurniture.LemonTree(g, 4, hall.Y1 + 6);
        RestaurantFurniture.LemonTree(g, hall.X1 + 7, -8);
        RestaurantFurniture.Crate(g, 20, hall.Y1 + 6, 0, "8FB8DC");
        RestaurantFurniture.Crate(g, 23, hall.Y1 + 6.5, 0, Palette.Butter);
        g.Flock(hall.X1 + 9, 60, "FFFFFF");
        g.Chalkboard(62, hall.Y1 + 9, Ware.Fish);
        g.Rowboat(124, 10, Palette.Butter);
        g.Sailboat(134, 44, Palette.Coral);
        g.Rowboat(128, 84, "7FD0A4");
        g.Sailboat(24, 134, "5CA8DC");
        g.Rowboat(62, 126, Palette.Coral);
        g.Sailboat(70, 158, Palette.Lilac);
    }

    /// <summary>Around the flower shop: stripes of tulips as far as one can see.</summary>
    public static void TulipFields(Scenery s, Hall hall)
    {
        Easel g = s.G;
        g.Fill(s.View.Whole, "D2B48C");
        Tint[] colours = ["F2707C", "FFD45E", "F9A8C8", "B48CE4", "FFF8EC", "FF9A62"];
        Plot yard = Plot.Of((hall.X0 - 8, hall.Y0 - 8, hall.X1 + 14, hall.Y1 + 10));
        for (int row = -12; row < 20; row++)
        {
            Tint colour = colours[(row + 12) % 6];
            g.Box(row * 11, -130, 0, (row * 11) + 8.6, 230, 22, "6DB46E", 1, 5, 0, 2, 0);
            g.Fill(Iso.Ring((row * 11) + 0.3, -130, (row * 11) + 8.2, 230, 1, 26), colour.Mix("5FA868", 0.14));
            Shape[] heads = [new(), new()];
            for (int i = 0; i < 3 * 150; i++)
            {
                double x = (row * 11) + 1.4 + (i % 3 * 2.9) + (Flooring.Vary(i + 7, row, 5) * 0.15);
                double y = (i / 3 * 2.4) - 129 + (Flooring.Vary(i, row, 9) * 0.15);
                Spot at = Iso.At(x, y, 36);
                if (!yard.Holds(x, y) && !yard.Holds(x - 2.6, y - 2.6) && g.Sees(at.X - 20, at.Y - 20, at.X + 20, at.Y + 20))
                {
                    heads[Flooring.Vary(row, i, 2)].Add(Shape.Line(-11, -13, -5, -6, 0, -15, 5, -6, 11, -13)
                        .Bend(16, 18, -16, 18, -11, -13).Close().Map(p => at + (p * 1.4)));
                }
            }

            g.Draw(heads[0], colour.Light(0.12), colour.Deep, 2);
            g.Draw(heads[1], colour.Light(0.4), colour.Deep, 2);
        }

        g.Flagged(yard, 3, "E9CDB0", "D2B08C", round: 10);
        g.Border(yard, "F7ECD6", "F7ECD6");
        Windmill(g, -40, 78);
        Windmill(g, 78, 168);
    }

    private static void Windmill(Easel g, double x, double y)
    {
        Spot foot = Iso.At(x, y);
        g.Disc(foot.Up(10), 250, "A5D084", 2.4);
        g.Footing(x, y, 150);
        g.Turned(x, y, "FBEBD0", [(140, 0), (92, 400)], 2.6, false);
        g.Turned(x, y, "D9705C", [(112, 392), (92, 450), (10, 510)], 2.6);
        g.Inked(Strokes.Arch(foot.X - 20, foot.Y + 66, 76, 170), "5F9C8C");
        using Easel.Held hub = g.Shift(foot.Up(380, -10));
        for (int i = 0; i < 4; i++)
        {
            g.Canvas.RotateDegrees(i == 0 ? 28 : 90);
            g.Inked(Shape.Box(60, 0, 230, 62), Palette.White);
            for (double rung = 88; rung < 290; rung += 29)
            {
                g.Stroke(Shape.Line(rung, 0, rung, 62), Palette.Wood, 3);
            }

            g.Rod(Shape.Line(0, 0, 300, 0), Palette.DarkWood, 10);
        }

        g.Ball(default, 18, Palette.DarkWood);
    }

    /// <summary>Around the studio: brick warehouses and a street with the band's van.</summary>
    public static void BrickYard(Scenery s, Hall hall)
    {
        Easel g = s.G;
        g.Fill(s.View.Whole, "A49CB4");
        Plot pavement = Plot.Of((-200, -200, hall.X1 + 14, hall.Y1 + 14));
        foreach (Plot side in (ReadOnlySpan<Plot>)
            [pavement, Plot.Of((-40, hall.Y1 + 44, 200, 260)), Plot.Of((hall.X1 + 44, -60, 240, hall.Y1 + 14))])
        {
            g.Flagged(side, 6, "DDD0CC", "BFB0B4");
            g.Border(side, "F0E6DC", "F0E6DC");
        }

        for (double a = -60; a < 200; a += 14)
        {
            g.Trace("FBEFD8", 9, 0.9, a, hall.Y1 + 29, a + 7, hall.Y1 + 29);
            g.Trace("FBEFD8", 9, a < hall.Y1 ? 0.9 : 0, hall.X1 + 29, a, hall.X1 + 29, a + 7);
        }

        Tint[] walls = ["C98468", "B8707C", "DDA47C", "9C84A4"];
        foreach (double back in (ReadOnlySpan<double>)[-118, -80, -42])
        {
            for (int i = -1; i < 4; i++)
            {
                double along = (i * 36) - 14;
                int kind = Flooring.Vary(i, (int)back, 4);
                g.Block(Plot.Of((back, along, back + 30, along + 31)), 0, 480 + (kind * 60), walls[kind], "FFE4B0", storey: 170);
                g.Block(Plot.Of((along + 36, back, along + 67, back + 30)), 0, 620 - (kind * 60), walls[3 - kind], "BFDCF0", storey: 170);
            }
        }

        g.Car(26, hall.Y1 + 18, StudioFurniture.Teal, van: true);
        g.Car(hall.X1 + 18, 30, StudioFurniture.Orange, mirrored: true);
        g.Manhole(70, hall.Y1 + 22);
        g.Puddle(hall.X1 + 24, 80);
        g.Flock(60, hall.Y1 + 8, "B4B8D0");
        g.LampPost(-8, hall.Y1 + 11, Palette.Rose);
        g.LampPost(hall.X1 + 11, -8, Palette.Rose);
        for (int i = 0; i < 4; i++)
        {
            g.ShadeTree(30 + (i * 26), hall.Y1 + 56, 560, i % 2 == 0 ? "E9A84C" : "DD8458");
            g.ShadeTree(hall.X1 + 56, 10 + (i * 28), 560, i % 2 == 0 ? "DD8458" : "E9C05C");
        }
    }

    /// <summary>Around the laboratory: a mountain meadow with solar panels, dishes and firs.</summary>
    public static void Highland(Scenery s, Hall hall)
    {
        Easel g = s.G;
        s.Meadow();
        g.Fill(s.View.Whole, "8FCCB8", 0.4);
        Plot apron = Plot.Of((hall.X0 - 8, hall.Y0 - 8, hall.X1 + 10, hall.Y1 + 10));
        g.Flagged(apron, 8, "D5DAE4", "B4BCD0");
        g.Border(apron, "EEF1F6", "EEF1F6");
        s.Bare.And(apron);
        for (int i = 0; i < 12; i++)
        {
            double x = i < 6 ? 108 + (i % 2 * 16) : 6 + (i % 3 * 24);
            double y = i < 6 ? 8 + (i / 2 * 24) : 136 + (i % 2 * 16);
            s.Build(x, y, x + 10, y + 10, 100, () =>
            {
                Spot At(double a, double b) => Iso.At(x + (a * 9), y + (b * 14), 90 - (a * 64));
                g.Fill(Iso.Area(x + 1, y + 1, x + 10, y + 14), "3A5060", 0.22);
                g.Rod(Iso.At(x + 1, y + 13.6), At(0.1, 0.97), "C5CFDE", 6);
                g.Draw(Shape.Polygon(At(0, 0), At(1, 0), At(1, 1), At(0, 1)), "EEF5F8", "56688C", 6);
                for (int cell = 0; cell < 15; cell++)
                {
                    var (a, b) = ((cell % 3 / 3.0) + 0.01, (cell / 3 / 5.0) + 0.008);
                    g.Fill(Shape.Polygon(At(a, b), At(a + 0.31, b), At(a + 0.31, b + 0.184), At(a, b + 0.184)),
                        cell % 4 == 0 ? "6F9CE0" : "4F74C0");
                }
            });
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-44, 70), (-46, 24), (44, -38)])
        {
            s.Build(x - 8, y - 8, x + 8, y + 8, 640, () =>
            {
                g.Footing(x, y, 110);
                g.Turned(x, y, LabFurniture.Enamel, [(90, 0), (80, 50), (40, 70), (24, 340)], 2.4, false);
                using Easel.Held dish = g.Shift(Iso.At(x, y, 400));
                g.Canvas.RotateDegrees(-28);
                g.Inked(new Shape().From(-230, 0).Bend(-170, 170, 170, 170, 230, 0).Close(), "C5CFDE", 2.6);
                g.Inked(Shape.Oval(0, 0, 230, 90), LabFurniture.Enamel, 2.6);
                g.Stroke(Shape.Oval(0, 10, 150, 56).Add(Shape.Oval(0, 18, 70, 26)), "B4C4DC", 3);
                g.Rod(Shape.Line(-150, 10, 0, -170, 150, 10), "C5CFDE", 5);
                g.Ball(new Spot(0, -170), 17, Palette.Coral);
            });
        }

        Forest(s, snow: false);
    }

    /// <summary>Firs wherever the ground is free and they hide nobody. Paints everything that has been stood up.</summary>
    public static void Forest(Scenery s, bool snow)
    {
        var scatter = new Pick("forest");
        for (double down = s.View.Top; down < s.View.Bottom + 600; down += 190)
        {
            for (double across = s.View.Left; across < s.View.Right + 100; across += 270)
            {
                double u = (across + scatter.Between(-110, 110)) / 20;
                double v = (down + scatter.Between(-80, 80)) / 10;
                var (x, y) = ((v + u) / 2, (v - u) / 2);
                double high = scatter.Between(400, 620);
                Tint needles = scatter.Of<Tint>("5E9A8C", "4F8C84", "6FA58E");
                if (scatter.Next(5) > 0 && !s.Bare.Holds(x, y) && !s.Bare.Holds(x - 10, y - 10) && !s.Hides(x, y, high, high * 0.25))
                {
                    s.Stand(x, y, high * 1.1, high * 0.5, () =>
                    {
                        s.G.Glow(Iso.At(x + 2, y), high * 0.36, high * 0.16, "3F569E", 0.4);
                        s.G.Fir(x, y, high, needles, snow);
                    });
                }
            }
        }

        s.Finish();
    }

    /// <summary>Two rows of town houses behind both walls of a room, and trees before them.</summary>
    private static void Houses(Scenery s, Tint[] walls, Tint[] roofs, Tint leaves, Tint blossom)
    {
        for (int i = 0; i < 10; i++)
        {
            double back = i < 5 ? -50 : -94;
            double along = (i % 5 * 36) - 50;
            new ShopHouse(back, along, back + 26, along + 30, walls[i % 4], roofs[i % 4]) { Storeys = 1 }.AddTo(s);
            new ShopHouse(along + 36, back, along + 66, back + 26, walls[(i + 1) % 4], roofs[(i + 2) % 4]) { Storeys = 1 }.AddTo(s);
        }

        for (int i = 0; i < 7; i++)
        {
            var (x, y) = i < 3 ? (-11, 26 + (i * 34)) : ((i * 36) - 80, -13);
            s.Stand(x, y, 760, 320, () => s.G.ShadeTree(x, y, 660, leaves, blossom));
        }
    }

    /// <summary>A building with rows of windows and a flat roof, between two heights.</summary>
    public static void Block(
        this Easel g, Plot plot, double low, double high, Tint wall, Tint glass, bool night = false, double storey = 120)
    {
        var (x0, y0, x1, y1) = (plot.Left, plot.Top, plot.Right, plot.Bottom);
        if (!g.Sees(Iso.At(x0, y1).X, Iso.At(x0, y0, high + 120).Y, Iso.At(x1, y0).X, Iso.At(x1, y1, low).Y))
        {
            return;
        }

        double pitch = storey / 28;
        foreach (var (face, from, to) in (ReadOnlySpan<(Facade, double, double)>)[(Facade.AlongX(y1), x0, x1), (Facade.AlongY(x1), y0, y1)])
        {
            g.Inked(face.Panel(from, low, to, high), face.Tone(wall), 2.4);
            int columns = (int)((to - from - 1) / pitch);
            double start = (from + to - (columns * pitch)) / 2;
            Shape[] panes = [new(), new()];
            for (int row = 0; high - ((row + 1) * storey) > low; row++)
            {
                double z = high - ((row + 1) * storey);
                g.Stroke(face.Line(from, z - (storey * 0.12), to, z - (storey * 0.12)), wall.Top, storey / 24, 0.6);
                for (int i = 0; i < columns; i++)
                {
                    panes[Flooring.Vary(i + (int)from, row + (int)y1, 5) < 2 ? 0 : 1].Add(face.Panel(start + ((i + 0.18) * pitch), z,
                        start + ((i + 0.82) * pitch), z + (storey * 0.62)));
                }
            }

            g.Stroke(panes[0], glass, storey / 6, night ? 0.16 : 0);
            g.Draw(panes[0], night ? glass : glass.Top, wall.Deep, 2);
            g.Draw(panes[1], night ? wall.Ink : face.Tone(glass), wall.Deep, 2);
        }

        Tint rim = night ? wall.Light(0.12) : wall.Top;
        g.Inked(Iso.Ring(x0, y0, x1, y1, 0, high), rim, 2.4);
        g.Inked(Iso.Ring(x0 + 1, y0 + 1, x1 - 1, y1 - 1, 0, high), wall.Shade(0.3), 1.6);
        using Easel.Held roof = g.On(x0, y0, high);
        double size = storey / 24;
        g.Box(3, 3, 0, 3 + (size * 1.5), 3 + size, size * 13, wall, 0.1, 2);
        for (int i = 0; i < 2; i++)
        {
            double x = x1 - x0 - 3 - (size * (0.7 + i));
            g.Box(x, y1 - y0 - 3 - (size * 0.7), 0, x + (size * 0.7), y1 - y0 - 3, size * 6, rim, 0.1, 2);
            g.Disc(Iso.At(x + (size * 0.35), y1 - y0 - 3 - (size * 0.35), size * 6), size * 7, wall.Deep);
        }
    }
}
