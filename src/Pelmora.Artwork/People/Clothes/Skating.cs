using SkiaSharp;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>Boots with blades and wheels.</summary>
internal static class Skating
{
    private static readonly Ramp steel = new(Ramp.Rgb(0xC3CAD6), Ramp.Rgb(0x99A3B5), SKColors.White, Ramp.Rgb(0x4E5568));

    public static readonly Rack Rack = new(Dyes.Bright,
        Boots("Ice skates", 14, Blade, (c, item, x, a) => Footwear.Laces(c, item, x, a)),
        Boots("Roller skates", 14, (c, item, x, y) =>
        {
            Plate(c, x, y);
            Wheel(c, item.Accent, x - 4, y + 8, 7);
            Wheel(c, item.Accent, x + 21, y + 8, 7);
            c.Rounded(Curve.Circle(x + 33, y + 2, 4.6f), item.Accent, null, -1, -1, 2);
        }, (c, item, x, a) => Footwear.Laces(c, item, x, a)),
        Boots("Inline skates", 19, (c, item, x, y) =>
        {
            Plate(c, x, y);
            for (int i = 0; i < 4; i++)
            {
                Wheel(c, item.Accent, x - 9 + (i * 12), y + 8, 5.4f);
            }
        }, (c, item, x, a) =>
        {
            foreach (float y in (float[])[-12, -2, 7])
            {
                c.Stroke(Curve.Open((x - 16, a + y), (x + 18, a + y + 2)), item.Accent.Light, 4);
            }
        }),
        Boots("Skates with fur", 12, Blade, (c, item, x, a) => Footwear.Laces(c, item, x, a), (c, item, x, a) =>
        {
            for (int i = -2; i <= 2; i++)
            {
                c.Rounded(Curve.Circle(x + (i * 5.4f), a - 12 + (i % 2 == 0 ? 0 : 2), 5), item.Accent, null, -1, -2, 2);
            }
        }),
        Boots("Winged skates", 14, Blade, (c, item, x, a) => Footwear.Laces(c, item, x, a), (c, _, x, a) =>
        {
            for (int i = 2; i >= 0; i--)
            {
                c.Rounded(
                    Curve.Closed(
                        new(x - 4, a + 2 - (i * 2), true), (x - 16, a - 2 - (i * 5)),
                        new(x - 27 + (i * 3), a - 9 - (i * 6), true), (x - 13, a + 5 - (i * 5))),
                    new Ramp(SKColors.White, Ramp.Rgb(0xD8D6E2), SKColors.White, Ramp.Rgb(0x76708A)), null, -1, -1, 2.2f);
            }
        }),
        Boots("Star skates", 17, Blade, (c, item, x, a) => c.Fill(Curve.Star(x + 4, a + 3, 10, 4.6f), item.Accent.Light)));

    /// <param name="under">What it runs on.</param>
    /// <param name="beside">What stands out of the boot.</param>
    private static Cut Boots(
        string label, float shaft, Action<SKCanvas, Item, float, float> under, Action<SKCanvas, Item, float, float> print,
        Action<SKCanvas, Item, float, float>? beside = null) => new(label, item =>
    {
        Footwear.Shoes(item, shaft, 4, true, (c, x, a) => print(c, item, x, a));
        foreach (Side side in Figure.Sides)
        {
            item.Put("Foot" + side.Name, c =>
            {
                under(c, item, side.Knee.X, side.Ankle + 20);
                beside?.Invoke(c, item, side.Knee.X, side.Ankle);
            });
        }
    });

    private static void Blade(SKCanvas c, Item item, float x, float y)
    {
        foreach (float post in (float[])[-4, 18])
        {
            c.Stroke(Curve.Open((x + post, y), (x + post, y + 6)), steel.Line, 5.4f);
        }

        c.Stroke(Curve.Open((x - 14, y + 7), (x + 28, y + 7), (x + 36, y + 2)), steel.Line, 5.4f);
        c.Stroke(Curve.Open((x - 14, y + 6.6f), (x + 28, y + 6.6f), (x + 35, y + 2)), steel.Light, 2);
    }

    private static void Plate(SKCanvas c, float x, float y)
    {
        c.Stroke(Curve.Open((x - 10, y + 2), (x + 27, y + 2)), steel.Line, 6);
        c.Stroke(Curve.Open((x - 10, y + 2), (x + 27, y + 2)), steel.Base, 2.6f);
    }

    private static void Wheel(SKCanvas c, Ramp ramp, float x, float y, float r)
    {
        c.Rounded(Curve.Circle(x, y, r), ramp, null, -1, -1, 2.6f);
        c.Fill(Curve.Circle(x, y, r * 0.32f), steel.Line);
    }
}
