using SkiaSharp;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>For the water and the ice: swimwear, rings, skates, and snow that fell on somebody.</summary>
internal static class Outdoors
{
    private static readonly Ramp steel = new(Ramp.Rgb(0xC3CAD6), Ramp.Rgb(0x99A3B5), SKColors.White, Ramp.Rgb(0x4E5568));
    private static readonly Ramp snow = new(Ramp.Rgb(0xF7FBFF), Ramp.Rgb(0xCBE0F0), SKColors.White, Ramp.Rgb(0x7FA6C4));

    public static readonly Rack Tops = new(Palette.Cloth,
        new Cut("Swim top", item => Torso.Sew(item, 398, 2.4f, Torso.Neck.Round, item.Pick(4))),
        new Cut("Bathing shirt", item =>
        {
            Torso.Sew(item, 416, 2.2f, Torso.Neck.Round, item.Pick(6));
            Sleeves.Sew(item, 0.45f, 2.2f);
        }));

    public static readonly Rack Bottoms = new(Palette.Cloth,
        new Cut("Swim shorts", item =>
        {
            Legwear.Pelvis(item, 406, 2.6f);
            Legwear.Legs(item, 1.05f, 2.6f, 16, 16, true);
        }),
        new Cut("Striped swim shorts", item =>
        {
            Legwear.Pelvis(item, 406, 2.6f, null, c => Bands(c, item));
            Legwear.Legs(item, 1.05f, 2.6f, 16, 16, false, c => Bands(c, item));
        }));

    public static readonly Rack Suits = new(Palette.Cloth,
        new Cut("Bathing suit", item => Suit(item, 0)),
        new Cut("Striped bathing suit", item => Suit(item, Print.Stripes)),
        new Cut("Dotted bathing suit", item => Suit(item, Print.Dots)));

    public static readonly Rack Rings = new(Palette.Bright, new Cut("Swim ring", item => Ring(item, false)), new Cut("Duck ring", item => Ring(item, true)));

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

    private static void Bands(SKCanvas c, Item item)
    {
        for (float y = 416; y < 500; y += 17)
        {
            c.Stroke(Curve.Open((270, y), (336, y + 5), (400, y)), item.Accent.Base, 6);
        }
    }

    private static void Suit(Item item, int print)
    {
        Legwear.Pelvis(item, 406, 2.2f);
        Legwear.Legs(item, 1.02f, 2.2f, 15, 15, true);
        Torso.Sew(item, 430, 2.4f, Torso.Neck.Round, print);
    }

    /// <summary>The far half lies behind the body, the near one before it.</summary>
    private static void Ring(Item item, bool duck)
    {
        Ramp ramp = duck ? Ramp.Of(0xF7CB45) : item.Cloth;
        foreach (bool front in (bool[])[false, true])
        {
            item.Put(front ? "Body" : "BodyBack", c =>
            {
                c.Save();
                c.ClipRect(front ? new SKRect(200, 432, 480, 520) : new SKRect(200, 360, 480, 432));
                SKPath tube = Curve.Oval(334, 432, 66, 20);
                c.Stroke(tube, ramp.Line, 35);
                c.Stroke(tube, ramp.Base, 29);
                c.Within(Curve.Oval(334, 432, 82, 36), () =>
                {
                    for (int i = 0; i < 10 && !duck; i += 2)
                    {
                        float a = i * MathF.Tau / 10;
                        float b = (i + 1) * MathF.Tau / 10;
                        Pt At(float angle, float r) => (334 + ((66 + r) * MathF.Cos(angle)), 432 + ((20 + r) * MathF.Sin(angle)));
                        c.Fill(Curve.Closed(At(a, -14), At(a, 14), At((a + b) / 2, 15), At(b, 14), At(b, -14), At((a + b) / 2, -14)), item.Accent.Light.WithAlpha(225));
                    }
                });
                c.Stroke(Curve.Open((272, 440), (296, 455), (330, 460)), SKColors.White.WithAlpha(170), 4);
                c.Restore();
                if (duck && front)
                {
                    c.Rounded(Curve.Closed((392, 430), (384, 392), (402, 372), (426, 382), (428, 408), (418, 440)), ramp, null, -5, -5);
                    c.Rounded(Curve.Closed((424, 392), (446, 396), (442, 406), (422, 406)), Ramp.Of(0xF2803B), null, -2, -2, 2.6f);
                    c.Fill(Curve.Circle(412, 392, 4), Ramp.Rgb(0x3A2A30));
                }
            });
        }
    }
}
