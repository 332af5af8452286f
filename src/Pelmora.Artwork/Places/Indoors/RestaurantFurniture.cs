using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>The restaurant's tables, and its kitchen.</summary>
internal static class RestaurantFurniture
{
    public static readonly Tint Copper = "E08F5C";
    public static readonly Tint Steel = "D3DAE4";
    public static readonly Tint Blue = "5E9CC8";
    public static readonly Tint Red = "DD5E5A";
    private const double Counter = FurnitureBodies.CounterTop;

    public static readonly Design Range = new("Range", 5, 5, 170, (g, p) =>
    {
        g.Cabinet(5, 5, Counter, Steel, "6A6C82", 0);
        g.Inked(Iso.Front(4.88, Iso.Panel(0.7, 16, 4.3, 52, 5)), "F2A04C");
        g.Rod(Iso.At(5, 0.8, 57), Iso.At(5, 4.2, 57), Props.Brass, 3.4);
        for (int i = 0; i < 4; i++)
        {
            g.Knob(4.88, 1 + i, 67, 3.4, Red);
        }

        g.Pot(Iso.At(1.6, 1.7, Counter), Copper, "F2C05C");
        Spot pan = Iso.At(3.2, 3.4, Counter);
        g.Glow(pan, 44, 22, "FF9A4C", 0.9);
        g.Rod(pan.Up(4, -20), pan.Up(-2, -54), Palette.Brown, 5);
        g.Lathe(pan, Palette.Graphite, [(22, 0), (27, 9)], "45425A");
        g.Disc(pan.Up(9), 14, Props.China, 1);
        g.Disc(pan.Up(10), 6, Palette.Butter, 1);
    });

    public static readonly Dictionary<string, Design> All = new()
    {
        ["ThingJob/ThingJob1"] = new("Till", 3, 3, 80, (g, p) =>
        {
            using Easel.Held held = g.On(0.8, 0.8);
            CafeFurniture.Till(g, Props.Brass);
        }),
        ["ThingJob/ThingJob2"] = Range,
        ["ThingJob/ThingJob3"] = new("Kitchen counter", 5, 5, 90, (g, p) => g.Cabinet(5, 5, Counter, Blue, "F4F0E8", 2)),
        ["ThingJob/ThingJob4"] = new("Plates and a cloche", 3, 3, 120, (g, p) =>
        {
            for (int i = 0; i < 6; i++)
            {
                g.Plate(Iso.At(3.4, 1.3, 44 + (i * 5)));
            }

            Spot dish = Iso.At(2, 3.4, 44);
            g.Plate(dish, 30);
            g.Lathe(dish, Steel, [(25, 0), (22, 14), (12, 25), (2, 29)], smooth: true);
            g.Ball(dish.Up(33), 4.5, Props.Brass);
        }),
        ["ThingJob/ThingJob5"] = Chair(),
        ["ThingJob/ThingJob6"] = Chair(),
        ["ThingJob/ThingJob7"] = new("Laid table", 7, 7, 130, (g, p) => Table(g)),
        ["ThingJob/ThingJob9"] = new("Crates of vegetables", 5, 5, 150, (g, p) =>
        {
            g.Shadow(5, 5);
            Crate(g, 0, 0, 0, null);
            Crate(g, 0, 0, 40, Palette.Leaf);
            Crate(g, 2.5, 0, 0, Red);
        }),
        ["ThingJob/ThingJob10"] = new("Lemon tree", 5, 5, 300, (g, p) => LemonTree(g, 2.5, 2.5)),
        ["WallJob/WallJob1"] = new("Kitchen wall", 17, 2, 260, (g, p) =>
        {
            var face = Facade.AlongX(1.5);
            g.Box(0, 0, 0, 17, 1.5, 196, "F2D2A0", 0.05, 2);
            g.Bricks(face, 0.1, 16.9, 0, 192, "F8F6F0", "C4D2DC", variety: 0.08);
            g.Box(0, -0.2, 194, 17.2, 1.8, 204, Palette.DarkWood, 0.05, 2);
            Pans(g, face, 2, 16, 178);
            g.Vine(Iso.At(1, 0.8, 210), Iso.At(9, 0.8, 210), 15);
            g.Jar(Iso.At(12, 0.8, 204), Red);
            g.Bottle(Iso.At(14.6, 0.8, 204), "9CB84C");
        }),
    };

    /// <summary>Copper pans and ladles on a rail.</summary>
    public static void Pans(Easel g, Facade face, double from, double to, double up)
    {
        g.Rod(face.Line(from, up, to, up), Palette.Graphite, 4);
        for (int i = 0; from + 1.4 + (i * 2.8) < to; i++)
        {
            using Easel.Held flat = g.OnWall(face, from + 1.4 + (i * 2.8), up);
            double radius = i % 3 == 2 ? 10 : 23 - (i % 3 * 5);
            Tint metal = i % 3 == 2 ? Steel : Copper;
            g.Rod(Shape.Line(0, 0, 0, 40), metal, 4.5);
            g.Ball(new Spot(0, 36 + radius), radius, metal);
            g.Stroke(Shape.Oval(0, 36 + radius, radius * 0.7, radius * 0.7), metal.Ink, 1.4, 0.5);
        }
    }

    public static void Crate(Easel g, double x, double y, double z, Tint? fruit)
    {
        g.Box(x, y, z, x + 2.5, y + 5, z + 40, Palette.PaleWood, 0.05, 1, 0, 2);
        foreach (double gap in (ReadOnlySpan<double>)[z + 13, z + 27])
        {
            g.Stroke(Iso.Top(gap, Shape.Line(x, y + 5, x + 2.5, y + 5, x + 2.5, y)), Palette.Brown, 2.4, 0.6);
        }

        for (int i = 0; fruit is { } colour && i < 10; i++)
        {
            g.Ball(Iso.At(x + 0.75 + (i % 2), y + 0.7 + (i / 2 * 0.9), z + 46), 12, colour, 1.4);
        }
    }

    public static void LemonTree(Easel g, double x, double y)
    {
        Spot foot = Iso.At(x, y);
        g.Glow(foot, 64, 32, "4A2C40", 0.45);
        g.Lathe(foot, "DD8F68", [(28, 0), (40, 40), (36, 58), (41, 64)], "6B4A38", smooth: true);
        using (g.Shift(new Spot(0, -60)))
        {
            g.Rod(foot, foot.Up(100), "9A6638", 13);
            g.Crown(foot.Up(142), 88, "6DB46E");
        }

        for (int i = 0; i < 10; i++)
        {
            g.Ball(foot.Up(198) + Touches.Round(i * 0.382, 20 * Math.Sqrt(i + 1)), 8.5, "FFDD4E", 1.4);
        }
    }

    private static Design Chair() => new("Dining chair", 7, 5, 130, (g, p) =>
    {
        using Easel.Held scale = g.Shrink(Iso.At(4, 2.5, 42), 1.14);
        g.Put(Seats.Chairs.Called("Dining chair with cushions").Dyed("5FA884", Palette.Cream, Red, Palette.DarkWood), 2, 0.5);
    });

    private static void Table(Easel g)
    {
        const double Top = FurnitureBodies.TableTop;
        g.Legs(7, 7, Palette.DarkWood, 6);
        Shape cloth = g.Box(0, 0, 30, 7, 7, Top, Palette.White, 0.3, 4, 0, 0, 0.04);
        for (double a = 0.4; a < 6.5; a += 1.38)
        {
            g.Fill(Iso.Top(Top, Shape.Box(a, 0, 0.7, 7)).Add(Iso.Side(7, Shape.Box(a, 30, 0.7, 30))), Red, 0.5);
            g.Fill(Iso.Top(Top, Shape.Box(0, a, 7, 0.7)).Add(Iso.Front(7, Shape.Box(a, 30, 0.7, 30))), Red, 0.5);
        }

        g.Stroke(Iso.Top(40, Shape.Line(0.2, 7, 7, 7, 7, 0.2)), Red, 10, 0.45);
        g.Stroke(cloth, Red.Ink, 2.2);
        g.Disc(Iso.At(3.6, 3.6, Top), 66, Palette.White, 1);
        g.Bottle(Iso.At(4.4, 1.3, Top), "4C8A5C");
        g.Candle(Iso.At(1.4, 4.4, Top));
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(5.5, 3.2), (3.4, 5.6)])
        {
            g.Plate(Iso.At(x, y, Top), 25);
            g.Lathe(Iso.At(x, y, Top), "5FA884", [(10, 0), (1, 20)]);
        }
    }
}
