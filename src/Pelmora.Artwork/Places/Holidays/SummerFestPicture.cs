using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>The summer festival at dusk: a street of stalls under paper lanterns, which leads to the quay.</summary>
internal static class SummerFestPicture
{
    public static readonly Plot Walk = Plot.Of((0, 97, 113, 121), (113, 0, 148, 229), (88, 153, 114, 218));

    public static readonly Tint Lacquer = "E05848";

    /// <summary>How high the poles are that the strings of lanterns are tied to.</summary>
    public const double Pole = 400;

    private const double Quay = 148.4;

    private static readonly Kiosk[] stalls =
    [
        new(12, 86, 25, 95, new("FLORA", "7CBC8C", Palette.Rose, Ware.Flowers)),
        new(30, 86, 43, 95, new("TOYS", "F2B45C", "6FA8DC", Ware.Toys)),
        new(48, 86, 61, 95, new("FRUIT", "8CC47C", Palette.Honey, Ware.Fruit)),
        new(66, 86, 79, 95, new("SUSHI", "6C9CC8", Lacquer, Ware.Fish)),
        new(85, 86, 98, 95, new("GELATO", "8CCBB8", "F27C9C", Ware.Ices)),
        new(101, 70, 110, 84, new("KIMONO", "B094D8", Lacquer, Ware.Clothes)),
        new(102, 52, 111, 65, new("CAKES", "F2A0B4", "6FA8DC", Ware.Cakes)),
    ];

    /// <summary>The poles that the string over the street runs between; those at 49, 76 and 103 belong to the counters.</summary>
    private static readonly Spot[] zigzag =
        [new(8, 96), new(22, 121.6), new(27.5, 96), new(49.6, 121.6), new(63.5, 96), new(76.6, 121.6), new(82, 96), new(103.6, 121.6)];

    private static readonly Spot[] poles = [.. zigzag.Where(pole => pole.Y < 100 || pole.X < 30), new(87, 154), new(87, 184), new(87, 214),
        new(112, 46), new(112, 10), new(105, 102), new(130, 87)];

    private static readonly (double X, double Y, double High)[] cherries =
    [
        (56, 152, 560), (40, 158, 640), (76, 178, 660), (16, 146, 500), (72, 208, 680), (88, 70, 680), (58, 70, 700), (28, 70, 640),
        (102, 28, 680), (100, -2, 640), (46, 188, 620),
    ];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Ground(s);
        Nightfall dusk = Lights();
        dusk.LightGround(g, s.View);
        using (g.In(dusk.OnThings))
        {
            Things(s);
            s.Finish();
        }

        g.LanternString(Top(new(87, 154)), Top(new(87, 184)));
        g.LanternString(Top(new(87, 184)), Top(new(87, 214)));
        g.LanternString(Top(new(112, 46)), Top(new(112, 10)));
        g.LanternString(Top(zigzag[^1]), Top(new(105, 102)), sag: 60);
        g.LanternString(Top(new(105, 102)), Top(new(130, 87)), sag: 30);
        var scatter = new Pick("lotus");
        for (int i = 0; i < 62; i++)
        {
            g.Lotus(Iso.At(160 + (i % 4 * 13) + scatter.Between(-3, 3), 10 + (i * 2.7)),
                scatter.Between(0.8, 1.15), PaperLanterns.Papers[i % 3]);
        }
    }

    /// <summary>The strings that hang over the heads of the people.</summary>
    public static void Strings(Easel g)
    {
        foreach (var (from, to) in zigzag.Zip(zigzag.Skip(1)))
        {
            g.LanternString(Top(from), Top(to), sag: 30);
        }

        g.LanternString(Iso.At(96, 149, 330), Top(new(87, 154)), sag: 30);
    }

    /// <summary>The great lantern on the pole of the last counter; the game hangs it on the other two as well.</summary>
    public static void GreatLantern(Easel g) => g.PaperLantern(Top(zigzag[^1]) - new Spot(0, 76), 36, PaperLanterns.Papers[0]);

    private static Spot Top(Spot pole) => Iso.At(pole.X, pole.Y, Pole);

    private static Nightfall Lights()
    {
        var dusk = new Nightfall("8468B8");
        for (double x = 18; x < 110; x += 18)
        {
            dusk.Pool(x, 104, 17);
        }

        for (double y = 20; y < 225; y += 33)
        {
            dusk.Pool(130, y, 20, y % 2 == 0 ? "FFC080" : "FFA8A8");
            dusk.Pool(176, y, 34, "F098C8");
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
            [(103, 139), (116, 82), (116, 58), (100, 172), (100, 200), (80, 138), (55, 130)])
        {
            dusk.Pool(x, y, 16);
        }

        return dusk;
    }

    private static void Ground(Scenery s)
    {
        Easel g = s.G;
        Tint brick = "E8A890";
        Tint teal = "7FBCC0";
        s.Lawn();
        g.Fill(s.View.Whole, "40D8B0", 0.55);
        s.Bare.And(Plot.Of((-60, 76, 150, 140), (80, -60, 330, 330)));
        g.Setts(Plot.Of((-30, 83, 114, 130), (99, 48, 114, 84), (111, -30, Quay, 260), (84, 130, 114, 154)),
            "F0DEC8", length: 5, width: 3.4, round: 4);
        g.Setts(Plot.Of((-30, 102, 124, 116), (123, -30, 138, 260)), brick, length: 3, width: 1.6, round: 2);
        g.Edging(121.6, -30, 123, 102, Strokes.Cream);
        g.Edging(121.6, 116, 123, 260, Strokes.Cream);
        g.Edging(138, -30, 139.4, 260, Strokes.Cream);
        g.Edging(-30, 100.6, 121.6, 102, Strokes.Cream);
        g.Edging(-30, 116, 121.6, 117.4, Strokes.Cream);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(130.5, 119), (130.5, 53), (130.5, 185)])
        {
            g.Rosette(new Spot(x, y), 9, teal, Lacquer, Mosaic.Waves);
        }

        g.Boards(Plot.Of((86, 153, 114, 219)), "E8BC84", alongX: false, width: 2, rim: 8);
        g.Boards(Plot.Of((140, 46, Quay, 152)), "E8BC84", alongX: true, width: 2);
        foreach (var (x, y, radius, colour) in (ReadOnlySpan<(double, double, double, Tint)>)
            [(105.5, 136, 7, Lacquer.Light(0.2)), (113.5, 86.5, 5, Palette.Lilac), (107, 172, 6.5, teal), (107, 197, 6.5, Palette.Rose)])
        {
            g.Mat(x, y, radius, colour, r => CherryBlossom(g, r, colour));
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
            [(70, 110), (104, 104), (126, 140), (134, 84), (96, 160), (120, 168), (124, 34)])
        {
            g.Fallen(x, y, 12, Foliage.Cherry, Palette.White);
        }

        g.RaisedBed(Planting.Oblong(8, 131, 66, 138), Planting.Cool);
        g.Kerbed(Planting.Outline(6, 69, 131, 91, 131, 91, 151, 69, 151), "58B8E0");
        g.RaisedBed(Planting.Oblong(101, 144, 112, 152), Planting.Cool);
        g.RaisedBed(Planting.Oblong(116, 123, 121, 151, 2), Planting.Warm);
        FishPool(g);
        Canal(s);
    }

    private static void CherryBlossom(Easel g, double radius, Tint petals)
    {
        for (int i = 0; i < 5; i++)
        {
            // Each petal has a notch at its tip.
            Shape petal = new Shape().From(0, -0.1).Bend(-0.62, -0.5, -0.4, -1, -0.12, -0.96).To(0, -0.82).To(0.12, -0.96)
                .Bend(0.4, -1, 0.62, -0.5, 0, -0.1).Close().Map(p => p * radius);
            g.Draw(petal, petals.Light(0.25), petals, 3);
            g.Canvas.RotateDegrees(72);
        }

        g.Fill(Shape.Star(0, 0, radius * 0.24, points: 10), Palette.Butter);
    }

    /// <summary>The basin where children fish for goldfish.</summary>
    private static void FishPool(Easel g)
    {
        g.Kerbed(Planting.Circle(123, 95, 7.4), "58B8E0", high: 28);
        for (int i = 0; i < 7; i++)
        {
            using Easel.Held water = g.OnGround(123, 95, up: 28);
            g.Canvas.RotateDegrees(i * 52);
            g.Inked(Shape.Blob(-20, 0, 4, -10, 22, 0, 4, 10).Add(Shape.Line(-18, 0, -34, -11, -34, 11).Close()).Shift(0, 84 + (i % 2 * 18)),
                i % 3 == 0 ? Palette.White : "FF8838", 1.4);
        }
    }

    private static void Canal(Scenery s)
    {
        Easel g = s.G;
        g.Water(Iso.Area(Quay, -80, 420, 330), s.View, "canal");
        g.Fill(Iso.Area(Quay, -80, Quay + 7, 330), "2F7EAE", 0.3);
        using (g.OnWall(Facade.AlongY(Quay), 260))
        {
            for (int i = 0; i < 160; i++)
            {
                g.Inked(Shape.Box((i / 2 * 72) + (i % 2 * 36), i % 2 * 25, 72, 25, 3),
                    Strokes.Stone.Shade(0.4 + (i % 2 * 0.2) + (i * 7 % 5 * 0.04)), 1.4);
            }

            g.Stroke(Shape.Line(0, 52, 5800, 52), "FFFFFF", 5, 0.6);
        }

        g.Edging(Quay - 1.6, -30, Quay, 260, Strokes.Cream);
        g.Rowboat(214, 96, Lacquer);
        g.Rowboat(170, 190, "5CA8DC");
    }

    private static void Things(Scenery s)
    {
        Easel g = s.G;
        foreach (Kiosk stall in stalls)
        {
            s.Build(stall.X0, stall.Y0, stall.X1, stall.Y1, 480, () =>
            {
                using Easel.Lit lit = g.In("F0D4DC");
                stall.Draw(g);
                g.PaperLantern(Iso.At(stall.X1 + 1, stall.Y1 + 1, 286), 22, stall.Shop.Cloth);
            });
        }

        foreach (Spot pole in poles)
        {
            s.Stand(pole.X + 5, pole.Y + 5, 620, 120, () =>
            {
                g.Footing(pole.X, pole.Y, 20);
                g.Rod(Iso.At(pole.X, pole.Y), Top(pole), Lacquer, 10);
                g.PaperLantern(Top(pole) - new Spot(0, 44), 22, PaperLanterns.Papers[1]);
            });
        }

        foreach (var (x, y, high) in cherries)
        {
            s.Bare.And(Plot.Of((x - 9, y - 9, x + 9, y + 9)));
            s.Stand(x, y, high * 1.1, high * 0.45, () =>
            {
                g.ShadeTree(x, y, high, Foliage.Cherry);
                g.LanternString(Iso.At(x - 4.4, y + 4.4, high * 0.58), Iso.At(x + 4.4, y - 4.4, high * 0.6), sag: 50);
            });
        }

        foreach (var (i, (x, y)) in new[] { (74, 136), (83, 137), (77, 144), (86, 145) }.Index())
        {
            s.Stand(x, y, 140, 140, () => g.Lotus(Iso.At(x, y, 24), size: 1.2, PaperLanterns.Papers[i % 3]));
        }

        s.Build(70, 36, 92, 58, 1100, () => Pagoda(g, 81, 47));
        s.Stand(123, 95, 200, 200, () => g.Lotus(Iso.At(123, 95, 30), size: 1.9, PaperLanterns.Papers[2]));
        for (double y = 0; y < 240; y += 11)
        {
            double at = y;
            s.Stand(Quay, y, 120, 100, () => g.Turned(Quay - 0.8, at, Strokes.Iron, [(13, 0), (10, 24), (16, 32), (8, 42)]));
        }

        s.Woods("summer festival");
    }

    private static void Pagoda(Easel g, double x, double y)
    {
        for (int floor = 0; floor < 3; floor++)
        {
            double half = 9 - (floor * 2.2);
            double foot = floor == 0 ? 0 : 130 + (floor * 250);
            double eaves = 320 + (floor * 230);
            g.Box(x - half, y - half, foot, x + half, y + half, eaves, Lacquer, edge: 0.05, top: 0);
            foreach (var (face, middle) in new[] { (Facade.AlongX(y + half), x), (Facade.AlongY(x + half), y) })
            {
                using Easel.Lit own = g.In(null);
                for (double a = middle - half + 1; a < middle + half - 2; a += ((half * 2) - 1.4) / 4)
                {
                    for (double z = foot + 24; z < eaves - 60; z += 62)
                    {
                        g.Draw(face.Panel(a, z, a + (((half * 2) - 1.4) / 4) - 0.6, z + 58), "FFE4A0", Lacquer.Ink, 3);
                    }
                }
            }

            double reach = half + 3;
            g.HippedRoof((x - reach, y - reach, x + reach, y + reach), eaves, floor == 2 ? 190 : 150, "4C9C9C");
            foreach (var (east, south) in (ReadOnlySpan<(double, double)>)[(-reach, reach), (reach, reach), (reach, -reach)])
            {
                g.PaperLantern(Iso.At(x + east, y + south, eaves - 10), 22, PaperLanterns.Papers[floor]);
            }
        }
    }
}
