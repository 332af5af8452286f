using SkiaSharp;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>For the cold: skates, and snow that fell on somebody.</summary>
internal static class Outdoors
{
    private static readonly Ramp steel = new(Ramp.Rgb(0xC3CAD6), Ramp.Rgb(0x99A3B5), SKColors.White, Ramp.Rgb(0x4E5568));
    private static readonly Ramp snow = new(Ramp.Rgb(0xF7FBFF), Ramp.Rgb(0xCBE0F0), SKColors.White, Ramp.Rgb(0x7FA6C4));

    public static readonly Rack Skates = new(Palette.Bright, new Cut("Ice skates", item =>
    {
        Footwear.Shoes(item, 14, 4, true, (c, x, a) => Footwear.Laces(c, item, x, a));
        foreach (Side side in Figure.Sides)
        {
            float x = side.Knee.X;
            float y = side.Ankle + 20;
            item.Put("Foot" + side.Name, c =>
            {
                foreach (float post in (float[])[-4, 18])
                {
                    c.Stroke(Curve.Open((x + post, y), (x + post, y + 6)), steel.Line, 5.4f);
                }

                c.Stroke(Curve.Open((x - 14, y + 7), (x + 28, y + 7), (x + 36, y + 2)), steel.Line, 5.4f);
                c.Stroke(Curve.Open((x - 14, y + 6.6f), (x + 28, y + 6.6f), (x + 35, y + 2)), steel.Light, 2);
            });
        }
    }));

    public static readonly Rack Snow = new(Palette.None, new Cut("Snow", item =>
    {
        item.Put("Head", c => c.Rounded(Curve.Closed((282, 206), (292, 182), (318, 166), (346, 162), (374, 172), (394, 198), (388, 208), (376, 196), (362, 204), (346, 190), (328, 202), (312, 192), (296, 210)), snow, null, -5, -5));
        item.Put("RootFront", c =>
        {
            c.Rounded(Curve.Closed((262, 548), (276, 530), (304, 524), (330, 534), (352, 526), (386, 530), (406, 548), (334, 554)), snow, null, -5, -5);
            foreach ((float x, float y) in ((float, float)[])[(252, 536), (416, 534), (288, 518), (380, 518)])
            {
                c.Rounded(Curve.Circle(x, y, 4), snow, null, -1, -1, 2);
            }
        });
    }));
}
