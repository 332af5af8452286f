using Pelmora.Artwork.Interface.Festive;
using Pelmora.Artwork.Kit;
using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>
/// The first thing that a player sees: a street of the town that leads to the sea, in the last sun, and those who wait there.
/// </summary>
internal static class EveningStreet
{
    private const int Width = 1280;
    private const int Height = 800;

    /// <summary>Where the street ends at the sea.</summary>
    private const int Quay = 466;

    private static readonly Spot sunset = new(Width / 2, 430);

    /// <summary>From the far end of the street to the near one: the place of the corner that stands in front, and the size.</summary>
    private static readonly (double X, double Y, double Size, ShopHouse House)[] houses =
    [
        (434, 521, 0.26, new(-20, -22, 0, 0, "FBE8C8", "D9826A") { Storeys = 1, Right = [new("CAFE", "8CCBB8", "4FA690", Ware.Cups)] }),
        (846, 521, 0.26, new(-22, -20, 0, 0, "E4D4F0", "7C68B8") { Storeys = 1, Left = [new("MAGIC", "8C70C4", "B088E0", Ware.Potions)] }),
        (274, 599, 0.4, new(-18, -24, 0, 0, "D4E8F2", "6F9FD0") { Storeys = 1, Right = [new("BOOKS", "6C9CC8", "5C8CC0", Ware.Books)] }),
        (1006, 599, 0.4, new(-24, -18, 0, 0, "FBE6BC", "5FA0B4") { Storeys = 1, Left = [new("GELATO", "8CC4E4", Palette.Rose, Ware.Ices)] }),
        (2, 712, 0.68, new(-18, -24, 0, 0, "FBD9D4", "C8708C") { Right = [new("CAKES", "F2A0B4", "E8708C", Ware.Cakes)] }),
        (1278, 712, 0.68, new(-24, -18, 0, 0, "FBF0D4", "E8866A") { Left = [new("FLORA", "7CBC8C", Palette.Rose, Ware.Flowers)] }),
    ];

    /// <summary>Those who wait. Nobody stands where a window opens, however wide the screen is.</summary>
    public static void Friends(SKCanvas canvas, SKRect at)
    {
        using Easel.Held here = Fit(canvas, at);
        Stand(canvas, 184, 645, () => Actor.Woman(22).Draw(canvas, 0, 0, 216, Gesture.Waves));
        Stand(canvas, 274, 651, () => Actor.Man(12).Draw(canvas, 0, 0, 222, Gesture.Shows, "balloon"));
        Stand(canvas, 232, 662, () => PetActor.Draw(canvas, 0, 0, 106, "Skin1"));
        Stand(canvas, 1006, 651, () => IconBook.Draw(canvas, "Lumko", 0, -80, 174));
        Stand(canvas, 1096, 645, () => Actor.Woman(24).Draw(canvas, 0, 0, -216, Gesture.Waves));
        Stand(canvas, 1052, 662, () => PetActor.Draw(canvas, 0, 0, -102, "Skin12"));
    }

    public static void Houses(SKCanvas canvas, SKRect at)
    {
        using Easel.Held here = Fit(canvas, at);
        using var g = new Easel(canvas);
        Sky(g);
        Ground(g);
        Sea(g);
        using (g.In("F8DCDC"))
        {
            foreach (var (x, y, size, house) in houses)
            {
                if (size > 0.5)
                {
                    g.Crown(new Spot(x < sunset.X ? 250 : 1030, 262), 136, Foliage.Cherry);
                }

                using Easel.Held corner = g.Standing(new Spot(x, y), size);
                house.Draw(g);
            }

            foreach (var (x, y, size) in new[] { (510, 510, 0.22), (770, 510, 0.22), (424, 562, 0.34), (856, 562, 0.34) })
            {
                using Easel.Held foot = g.Standing(new Spot(x, y), size);
                g.LampPost(0, 0, Palette.Rose);
            }

            using (g.Standing(new Spot(1150, 395), mirrored: true))
            {
                g.Cat(default, "5B5470");
            }

            using Easel.Held far = g.Standing(new Spot(sunset.X, 246), 0.6);
            g.Bulbs(new Spot(-266, 0), new Spot(266, 0), sag: 80);
        }

        // What is far away lies in the haze around the sun.
        Shine(g, 400, 300, 0.55);
        using Easel.Held sky = g.Clip(Shape.Box(0, 0, Width, sunset.Y));
        g.Dot(sunset - new Spot(0, 16), 54, "FFFBE0");
    }

    /// <summary>The picture's own measures, whatever the size at which it is drawn.</summary>
    private static Easel.Held Fit(SKCanvas canvas, SKRect at)
    {
        canvas.Save();
        canvas.Translate(at.Left, at.Top);
        canvas.Scale(at.Width / Width, at.Height / Height);
        return new Easel.Held(canvas);
    }

    /// <summary>Draws somebody against the light, with a bright edge towards the sun and a long shadow away from it.</summary>
    private static void Stand(SKCanvas canvas, float x, float y, Action draw)
    {
        float side = MathF.Sign(x - (Width / 2));
        using SKColorFilter dark = SKColorFilter.CreateBlendMode(new SKColor(0x60402A68), SKBlendMode.SrcIn);
        using SKImageFilter soft = SKImageFilter.CreateBlur(1.5f, 1.5f, SKImageFilter.CreateColorFilter(dark));
        using SKImageFilter edge = SKImageFilter.CreateDropShadow(-2.4f * side, -1.6f, 0.6f, 0.6f, new SKColor(0xFFFFE9A8));
        using var shadow = new SKPaint { ImageFilter = soft };
        using var light = new SKPaint { ImageFilter = edge };
        SKRect room = new(-160, -260, 160, 40);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Save();
        canvas.Concat(new SKMatrix(1, -0.45f * side, 0, 0, -0.6f, 0, 0, 0, 1));
        canvas.SaveLayer(room, shadow);
        draw();
        canvas.Restore();
        canvas.Restore();
        canvas.SaveLayer(room, light);
        draw();
        canvas.Restore();
        canvas.Restore();
    }

    private static void Shine(Easel g, double rx, double ry, double strength) => g.Fill(Shape.Oval(sunset.X, sunset.Y, rx, ry),
        Fade.Around(sunset.X, sunset.Y, rx, ry, (0, "FFD890", strength), (0.4, "FFB488", strength * 0.5), (1, "E088C0", 0)));

    private static void Sky(Easel g)
    {
        g.Fill(Shape.Box(0, 0, Width, Height), Fade.Along(0, 0, 0, sunset.Y,
            (0, "4C66B8", 1), (0.3, "7C7CCC", 1), (0.56, "D090C0", 1), (0.8, "F8A49C", 1), (1, "FDB884", 1)));
        Shine(g, 620, 420, 0.9);
        foreach (var (x, y, wide) in new[] { (120, 96, 150), (236, 118, 90), (1130, 70, 170), (1010, 92, 80) })
        {
            Shape cloud = Shape.Oval(0, 0, 1, 0.09).Add(Shape.Oval(-0.2, -0.06, 0.42, 0.12)).Add(Shape.Oval(0.24, -0.1, 0.3, 0.14));
            g.Fill(cloud.Map(p => (p * wide) + new Spot(x, y)),
                Fade.Along(0, y - (wide * 0.2), 0, y + (wide * 0.1), (0, "E8A8CC", 0.8), (1, "FFE4B4", 0.95)));
        }
    }

    private static void Ground(Easel g)
    {
        g.Fill(Shape.Box(0, Quay, Width, Height - Quay),
            Fade.Along(0, Quay, 0, Height, (0, "FFD8A8", 1), (0.3, "D8A8A8", 1), (1, "8070A8", 1)));

        // The rows of stones run across, and their joints into the sun.
        var scatter = new Pick("evening");
        Spot Joint(double across, double near) => sunset + (new Spot(across, 370) * near);
        double front = 1.04;
        for (int row = 0; front > 0.1; row++, front *= 0.91)
        {
            for (double left = (row % 2 * 30) - 840; left < 840; left += 60)
            {
                double far = (front * 0.91) + 0.003;
                g.Fill(Shape.Polygon(Joint(left, front), Joint(left + 57, front), Joint(left + 57, far), Joint(left, far)),
                    scatter.Of<Tint>("FFE8C8", "F8D0C0", "E8C0D0", "FFDCA8"), 0.3);
            }
        }

        Shine(g, 300, 400, 0.8);
        using (g.In("C09CC0"))
        {
            using Easel.Held near = g.Standing(new Spot(sunset.X, 716), 0.5);
            g.Rosette(default, 13, "7FBCC0", "F0907C");
            g.Fallen(-18, 14, 16, Foliage.Cherry, Palette.White);
            g.Fallen(14, -18, 16, Foliage.Cherry, Palette.White);
        }
    }

    private static void Sea(Easel g)
    {
        g.Fill(Shape.Box(480, sunset.Y, 320, Quay - sunset.Y), Fade.Across(480, 800,
            (0, "7078C0", 1), (0.34, "B888C0", 1), (0.5, "FFE8B0", 1), (0.66, "B888C0", 1), (1, "7078C0", 1)));
        for (int i = 0; i < 6; i++)
        {
            double x = sunset.X - 56 + (i * 29 % 46);
            g.Stroke(Shape.Line(x, sunset.Y + 4 + (i * 5), x + 66, sunset.Y + 4 + (i * 5)), "FFFBE0", 2, 0.9);
        }

        g.Stroke(Shape.Line(480, Quay, 800, Quay), Strokes.Stone.Ink, 6, 0.5);
        g.Stroke(Shape.Line(480, Quay, 800, Quay), Strokes.Cream, 3);
        using (g.Standing(new Spot(570, 448), 0.1))
        {
            g.Sailboat(0, 0, Palette.Coral);
        }
    }
}
