/*
 * Builds the rack of skates. Boots turns a label, a shaft and a print into a Cut that first has
 * Footwear.Shoes make the boots and then puts a blade on the foot of either side. The optional
 * beside callback draws after the blade, placed by the knee's x and the ankle's y.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Boots for the ice.</summary>
internal static class Skating
{
    public static readonly Rack Rack = new(Dyes.Bright,
        Boots("Ice skates", 14, Footwear.Laces),
        Boots("Pompom skates", 14, Footwear.Laces, (c, item, x, a) =>
            c.Rounded(Curve.Circle(x + 8, a - 7, 8), item.Accent, null, -1, -2, 2.4f)),
        Boots("Hockey skates", 19, (c, item, x, a) =>
        {
            foreach (float y in (float[])[-12, -2, 7])
            {
                c.Stroke(Curve.Open((x - 16, a + y), (x + 18, a + y + 2)), item.Accent.Light, 4);
            }
        }),
        Boots("Skates with fur", 12, Footwear.Laces, (c, item, x, a) =>
        {
            // Five tufts stand 5.4 apart with radius 5, so neighbours overlap into a band. Odd
            // ones sit 2 lower; comparing the remainder with 0 also works for i = -1, where it is
            // -1.
            for (int i = -2; i <= 2; i++)
            {
                c.Rounded(Curve.Circle(x + (i * 5.4f), a - 12 + (i % 2 == 0 ? 0 : 2), 5), item.Accent, null, -1, -2, 2);
            }
        }),
        Boots("Winged skates", 14, Footwear.Laces, (c, _, x, a) =>
        {
            // Counts down so that the lowest feather is painted last and overlaps the others: its
            // tip is at x - 27, a - 9, against x - 21, a - 21 for i = 2.
            for (int i = 2; i >= 0; i--)
            {
                c.Rounded(
                    Curve.Closed(
                        new(x - 4, a + 2 - (i * 2), true), (x - 16, a - 2 - (i * 5)),
                        new(x - 27 + (i * 3), a - 9 - (i * 6), true), (x - 13, a + 5 - (i * 5))),
                    new Ramp(SKColors.White, Ramp.Rgb(0xD8D6E2), SKColors.White, Ramp.Rgb(0x76708A)), null, -1, -1, 2.2f);
            }
        }),
        Boots("Star skates", 17, (c, item, x, a) => c.Fill(Curve.Star(x + 4, a + 3, 10, 4.6f), item.Accent.Light)));

    /// <param name="beside">What stands out of the boot.</param>
    private static Cut Boots(
        string label, float shaft, Action<SKCanvas, Item, float, float> print,
        Action<SKCanvas, Item, float, float>? beside = null) => new(label, item =>
    {
        Footwear.Shoes(item, shaft, 4, true, (c, x, a) => print(c, item, x, a));
        foreach (Side side in Figure.Sides)
        {
            item.Put("Foot" + side.Name, c =>
            {
                Blade(c, side.Knee.X, side.Ankle + 20);
                beside?.Invoke(c, item, side.Knee.X, side.Ankle);
            });
        }
    });

    private static void Blade(SKCanvas c, float x, float y)
    {
        foreach (float post in (float[])[-4, 18])
        {
            c.Stroke(Curve.Open((x + post, y), (x + post, y + 6)), Ramp.Steel.Line, 5.4f);
        }

        c.Stroke(Curve.Open((x - 14, y + 7), (x + 28, y + 7), (x + 36, y + 2)), Ramp.Steel.Line, 5.4f);
        // The thinner light line runs 0.4 higher than the dark one, which leaves about 1.3 of dark
        // above it and 2.1 below.
        c.Stroke(Curve.Open((x - 14, y + 6.6f), (x + 28, y + 6.6f), (x + 35, y + 2)), Ramp.Steel.Light, 2);
    }
}
