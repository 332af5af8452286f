using Pelmora.Artwork.People.Clothes;
using SkiaSharp;

namespace Pelmora.Artwork.People.Pets;

/// <summary>What pets wear on nose and neck, and what they hold in the near paw.</summary>
internal static class PetExtras
{
    private static readonly (float X, float Y)[] eyes = [(227, 358), (280, 358)];

    public static readonly Rack Glasses = new(Palette.Bright,
        new Cut("Round glasses", item => Frames(item, false, (x, y) => Curve.Circle(x, y, 19))),
        new Cut("Sunglasses", item => Frames(item, true, (x, y) => Curve.Closed((x - 21, y - 12), (x, y - 15), (x + 21, y - 12), (x + 18, y + 9), (x, y + 16), (x - 18, y + 9)))),
        new Cut("Star glasses", item => Frames(item, true, (x, y) => Print.StarShape(x, y + 1, 25, 14))),
        new Cut("Heart glasses", item => Frames(item, true, (x, y) => Print.HeartShape(x, y, 21))));

    public static readonly Rack Neck = new(Palette.Cloth,
        new Cut("Scarf", item => PetHats.Trace(item, "Neck_Scarf")),
        new Cut("Bow tie", BowTie),
        new Cut("Collar with a bell", Bell),
        new Cut("Neckerchief", Kerchief),
        new Cut("Garland", Garland),
        new Cut("Tie", Tie));

    public static readonly Rack InHand = new(Palette.Bright,
        new Cut("Balloon", Balloon),
        new Cut("Lollipop", Lollipop),
        new Cut("Flower", Flower),
        new Cut("Flag", Flag));

    private static void Frames(Item item, bool dark, Func<float, float, SKPath> shape) => item.Put("Head", c =>
    {
        c.Stroke(Curve.Open((242, 353), (254, 349), (264, 353)), item.Cloth.Line, 5);
        c.Stroke(Curve.Open((242, 353), (254, 349), (264, 353)), item.Cloth.Base, 2);
        foreach ((float x, float y) in eyes)
        {
            SKPath lens = shape(x, y);
            c.Fill(lens, dark ? item.Cloth.Line.WithAlpha(225) : new SKColor(0xE6, 0xF6, 0xFF, 70));
            c.Within(lens, () => c.Stroke(Curve.Open((x - 14, y + 6), (x + 4, y - 16)), SKColors.White.WithAlpha(dark ? (byte)90 : (byte)150), 6));
            c.Stroke(lens, item.Cloth.Line, 6.4f);
            c.Stroke(lens, item.Cloth.Base, 2.8f);
        }
    });

    /// <summary>A band round the neck, on which most other things hang.</summary>
    private static void Band(SKCanvas c, Ramp ramp, float width)
    {
        SKPath band = Curve.Open((237, 392), (256, 400), (277, 397));
        c.Stroke(band, ramp.Line, width + 5);
        c.Stroke(band, ramp.Base, width);
    }

    private static void BowTie(Item item) => item.Put("Body", c =>
    {
        Band(c, item.Cloth, 3);
        foreach (int side in (int[])[-1, 1])
        {
            c.Rounded(Curve.Closed(new(262, 403, true), new(262 + (side * 19), 392, true), (262 + (side * 21), 403), new(262 + (side * 18), 415, true)), item.Cloth, null, -2, -3);
        }

        c.Rounded(Curve.Oval(262, 403, 5, 6), item.Accent, null, -1, -1, 2.4f);
    });

    private static void Bell(Item item) => item.Put("Body", c =>
    {
        Band(c, item.Cloth, 6);
        Ramp gold = Ramp.Of(0xF2B83A);
        c.Rounded(Curve.Circle(264, 410, 9), gold, () => c.Stroke(Curve.Open((254, 411), (274, 411)), gold.Line, 2.2f), -3, -3);
        c.Fill(Curve.Circle(264, 414.5f, 2), gold.Line);
    });

    private static void Kerchief(Item item) => item.Put("Body", c =>
    {
        SKPath cloth = Curve.Closed(new(236, 390, true), (258, 399), new(281, 394, true), (276, 412), new(264, 428, true), (247, 409));
        c.Rounded(cloth, item.Cloth, () =>
        {
            foreach ((float x, float y) in ((float, float)[])[(252, 403), (264, 405), (274, 402), (258, 412), (268, 414), (264, 422)])
            {
                c.Fill(Curve.Circle(x, y, 2), item.Accent.Light);
            }
        }, -2, -4);
    });

    private static void Garland(Item item) => item.Put("Body", c =>
    {
        (float X, float Y)[] places = [(238, 395), (246, 404), (257, 409), (268, 407), (277, 400)];
        for (int i = 0; i < places.Length; i++)
        {
            Ramp petals = i % 2 == 0 ? item.Cloth : item.Accent;
            for (int petal = 0; petal < 5; petal++)
            {
                float a = petal * 1.2566f;
                c.Rounded(Curve.Circle(places[i].X + (4.4f * MathF.Sin(a)), places[i].Y - (4.4f * MathF.Cos(a)), 3.6f), petals, null, -1, -1, 1.8f);
            }

            c.Fill(Curve.Circle(places[i].X, places[i].Y, 2.8f), Ramp.Rgb(0xF7C84E));
        }
    });

    private static void Tie(Item item) => item.Put("Body", c =>
    {
        Band(c, item.Accent, 5);
        SKPath tie = Curve.Closed(new(258, 406, true), new(268, 406, true), new(274, 438, true), new(264, 449, true), new(255, 438, true));
        c.Rounded(tie, item.Cloth, () =>
        {
            for (int i = 0; i < 4; i++)
            {
                c.Stroke(Curve.Open((250, 424 + (i * 11)), (280, 412 + (i * 11))), item.Accent.Base, 3);
            }
        }, -2, -2);
        c.Rounded(Curve.Closed(new(256, 399, true), new(270, 399, true), new(267, 408, true), new(259, 408, true)), item.Cloth, null, -1, -1, 2.4f);
    });

    // The near paw closes round things at this place.
    private static void Hold(Item item, Action<SKCanvas, float, float> draw) => item.Put("WristFront", c => draw(c, 226, 454));

    private static void Balloon(Item item) => Hold(item, (c, x, y) =>
    {
        c.Stroke(Curve.Open((x, y), (x - 24, y - 40), (x - 44, y - 78)), Ramp.Rgb(0x6A5A60), 2);
        SKPath balloon = Curve.Closed((x - 47, y - 80), (x - 70, y - 108), (x - 48, y - 140), (x - 24, y - 110));
        c.Rounded(balloon, item.Cloth, () => c.Stroke(Curve.Open((x - 61, y - 112), (x - 56, y - 124)), item.Cloth.Light, 5));
        c.Rounded(Curve.Closed(new(x - 46, y - 81, true), new(x - 41, y - 74, true), new(x - 51, y - 74, true)), item.Cloth, null, -1, -1, 2.4f);
    });

    private static void Lollipop(Item item) => Hold(item, (c, x, y) =>
    {
        c.Stroke(Curve.Open((x + 2, y + 10), (x - 10, y - 30)), Ramp.Pale.Line, 6);
        c.Stroke(Curve.Open((x + 2, y + 10), (x - 10, y - 30)), Ramp.Pale.Light, 2.6f);
        SKPath disc = Curve.Circle(x - 15, y - 45, 19);
        c.Rounded(disc, item.Cloth, () =>
        {
            var swirl = new SKPathBuilder();
            swirl.MoveTo(x - 15, y - 45);
            for (int i = 1; i < 60; i++)
            {
                float a = i * 0.25f;
                swirl.LineTo(x - 15 + (MathF.Cos(a) * i * 0.36f), y - 45 + (MathF.Sin(a) * i * 0.36f));
            }

            c.Stroke(swirl.Detach(), item.Accent.Light, 3.4f);
        }, -3, -3);
    });

    private static void Flower(Item item) => Hold(item, (c, x, y) =>
    {
        Ramp green = Ramp.Of(0x4FA66A);
        c.Stroke(Curve.Open((x + 3, y + 14), (x - 3, y - 12), (x - 12, y - 32)), green.Line, 6);
        c.Stroke(Curve.Open((x + 3, y + 14), (x - 3, y - 12), (x - 12, y - 32)), green.Base, 2.8f);
        c.Rounded(Curve.Closed(new(x - 4, y - 12, true), (x + 6, y - 24), new(x + 17, y - 24, true), (x + 10, y - 13)), green, null, -1, -2, 2.2f);
        for (int petal = 0; petal < 6; petal++)
        {
            float a = petal * MathF.PI / 3;
            c.Rounded(Curve.Circle(x - 13 + (12 * MathF.Sin(a)), y - 42 - (12 * MathF.Cos(a)), 9), item.Cloth, null, -2, -2, 2.4f);
        }

        c.Rounded(Curve.Circle(x - 13, y - 42, 8), Ramp.Of(0xF2B83A), null, -2, -2, 2.2f);
    });

    private static void Flag(Item item) => Hold(item, (c, x, y) =>
    {
        SKPath cloth = Curve.Closed(new(x - 14, y - 76, true), (x - 32, y - 82), (x - 48, y - 72), new(x - 62, y - 76, true), new(x - 57, y - 42, true), (x - 42, y - 40), (x - 26, y - 48), new(x - 8, y - 44, true));
        c.Rounded(cloth, item.Cloth, () => c.Fill(Print.HeartShape(x - 36, y - 60, 9), item.Accent.Light), -3, -4);
        c.Stroke(Curve.Open((x + 3, y + 14), (x - 14, y - 82)), Ramp.Of(0xB98A5A).Line, 7);
        c.Stroke(Curve.Open((x + 3, y + 14), (x - 14, y - 82)), Ramp.Of(0xB98A5A).Base, 3);
    });
}
