using SkiaSharp;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>Eyes, mouths, brows and what sticks to a cheek.</summary>
internal static class Features
{
    private static readonly SKColor lid = Ramp.Rgb(0x4A2C22);
    private static readonly SKColor lips = Ramp.Rgb(0x6B2C28);

    public static readonly Cut[] MoreEyes =
    [
        new("Big eyes", item => Eyes(item, 10.8f, 8.8f, 0, 2, 8.7f)),
        new("Sleepy eyes", item => Eyes(item, 5.4f, 7.4f, -1, 1, 8.2f, 4.6f)),
        new("Almond eyes", item => Eyes(item, 8, 6.4f, 3.6f, 1, 7.8f)),
        new("Eyes with long lashes", item => Eyes(item, 10, 8, 1, 4, 8.8f), "GenF"),
        new("Starry eyes", item => Eyes(item, 10.6f, 8.8f, 0, 2, 8.7f, 3.4f, true)),
        new("Narrow eyes", item => Eyes(item, 6, 5, 1.4f, 0, 7)),
        new("Bright eyes", item => Eyes(item, 9.6f, 8.4f, -2, 0, 7.6f, 2.8f)),
    ];

    public static readonly Cut[] MoreMouths =
    [
        new("Open smile", item => item.Put("Head", c =>
        {
            SKPath mouth = Curve.Closed(new(329, 287, true), (343, 290), new(357, 286, true), (352, 298), (343, 302), (334, 299));
            c.Fill(mouth, Ramp.Rgb(0x8E2F38));
            c.Within(mouth, () => c.Fill(Curve.Closed((324, 280), (362, 280), (357, 292), (343, 294), (330, 293)), SKColors.White));
            c.Stroke(mouth, lips, 2.2f);
        })),
        new("Surprised mouth", item => item.Put("Head", c =>
        {
            c.Fill(Curve.Oval(343, 294, 5.4f, 6.6f), Ramp.Rgb(0x8E2F38));
            c.Stroke(Curve.Oval(343, 294, 5.4f, 6.6f), lips, 2.2f);
        })),
        new("Smirk", item => item.Put("Head", c =>
        {
            c.Stroke(Curve.Open((333, 294), (345, 295), (354, 288)), lips, 2.7f);
            c.Stroke(Curve.Open((354, 285), (357, 290)), lips, 2);
        })),
        new("Tongue out", item => item.Put("Head", c =>
        {
            c.Rounded(Curve.Closed(new(339, 293, true), (345, 294), new(352, 291, true), (353, 301), (346, 305), (340, 301)), new Ramp(Ramp.Rgb(0xF08C88), Ramp.Rgb(0xD96E70), Ramp.Rgb(0xFFB8B0), lips), null, -1, -1, 2);
            c.Stroke(Curve.Open((330, 290), (343, 294), (356, 288)), lips, 2.7f);
        })),
        new("Full lips", item => item.Put("Head", c =>
        {
            SKPath whole = Curve.Closed(new(329, 292, true), (337, 286.6f), (343, 288.6f), (349, 286.4f), new(357, 291, true), (350, 299), (343, 300.4f), (336, 299));
            c.Fill(whole, Ramp.Rgb(0xD9566A));
            c.Stroke(Curve.Open((330, 292), (343, 293.4f), (356, 291)), Ramp.Rgb(0x8A2A40), 2);
            c.Stroke(Curve.Open((339, 297), (346, 297)), Ramp.Rgb(0xFFB8C4), 2);
        }), "GenF"),
        new("Moustache", item => item.Put("Head", c =>
        {
            c.Stroke(Curve.Open((334, 297), (343, 299), (352, 296)), lips, 2.4f);
            Ramp hair = Ramp.Of(0x6A4630);
            c.Rounded(Curve.Closed(new(343, 284, true), (332, 284), (318, 292), new(312, 286, true), (316, 299), (334, 295), new(343, 290, true), (352, 294), (370, 297), new(374, 284, true), (366, 290), (354, 283)), hair, null, -2, -2, 2.2f);
        }), "GenM"),
    ];

    public static readonly Cut[] MoreBrows =
    [
        new("Thin brows", item => Brows(item, 2.4f, 4, 0)),
        new("Bushy brows", item => Brows(item, 8, 3, 0)),
        new("Stern brows", item => Brows(item, 5, 1, -5)),
        new("Worried brows", item => Brows(item, 4.4f, 2, 5)),
        new("Short brows", item => Brows(item, 6, 1, 0, 0.55f)),
    ];

    public static readonly Cut[] MoreStickers =
    [
        Sticker("Flower sticker", c =>
        {
            for (int petal = 0; petal < 5; petal++)
            {
                float a = petal * 1.2566f;
                c.Rounded(Curve.Circle(5.4f * MathF.Sin(a), -5.4f * MathF.Cos(a), 4.2f), Ramp.Of(0xF386A8), null, -1, -1, 1.8f);
            }

            c.Fill(Curve.Circle(0, 0, 3.2f), Ramp.Rgb(0xF7C84E));
        }),
        Sticker("Plaster", c =>
        {
            c.RotateDegrees(-28);
            c.Rounded(Curve.Closed((-13, -5), (0, -5.6f), (13, -5), (13, 5), (0, 5.6f), (-13, 5)), Ramp.Of(0xE8B98A), null, -1, -1, 2);
            foreach (float x in (float[])[-3, 3])
            {
                c.Fill(Curve.Circle(x, -1.6f, 1), Ramp.Rgb(0x9A6A44));
                c.Fill(Curve.Circle(x, 2.2f, 1), Ramp.Rgb(0x9A6A44));
            }
        }),
        Sticker("Paw sticker", c =>
        {
            c.Fill(Curve.Oval(0, 3, 5.6f, 4.6f), Ramp.Rgb(0x5C5F84));
            foreach ((float x, float y) in ((float, float)[])[(-6.4f, -2), (-2.4f, -5.8f), (2.6f, -5.8f), (6.6f, -2)])
            {
                c.Fill(Curve.Oval(x, y, 2.2f, 2.8f), Ramp.Rgb(0x5C5F84));
            }
        }),
        Sticker("Rainbow", c =>
        {
            uint[] colours = [0xE4604E, 0xF7C84E, 0x57B26A, 0x4A90D9, 0x9470CF];
            for (int i = 0; i < colours.Length; i++)
            {
                float r = 12 - (i * 2.2f);
                c.Stroke(Curve.Open((-r, 5), (0, 5 - r), (r, 5)), Ramp.Rgb(colours[i]), 2.4f);
            }
        }),
    ];

    /// <param name="slant">How much higher the outer corners stand.</param>
    /// <param name="iris">Its radius.</param>
    private static void Eyes(Item item, float top, float bottom, float slant, int lashes, float iris, float line = 3.4f, bool stars = false) => item.Put("Head", c =>
    {
        SKColor Dyed(uint grey) => Ramp.Dye(Ramp.Rgb(grey), item.Colour);
        foreach ((float x, float half, int outer) in ((float, float, int)[])[(320, 12, -1), (359.5f, 11, 1)])
        {
            Pt corner = new(x + (outer * half), 260 - slant, true);
            Pt inner = new(x - (outer * half), 260 + (slant * 0.4f), true);
            Pt[] upper = [corner, (x + (outer * half * 0.42f), 260 - top), (x - (outer * half * 0.5f), 260 - (top * 0.9f)), inner];
            SKPath eye = Curve.Closed([.. upper, (x - (outer * half * 0.3f), 260 + bottom), (x + (outer * half * 0.5f), 260 + (bottom * 0.9f))]);
            c.Fill(eye, SKColors.White);
            float middle = x + 1;
            c.Within(eye, () =>
            {
                c.Fill(Curve.Closed((x - 16, 240), (x + 16, 240), (x + 14, 260 - (top * 0.6f)), (x, 260 - (top * 0.66f)), (x - 14, 260 - (top * 0.6f))), Ramp.Rgb(0xD9D3E4));
                c.Fill(Curve.Circle(middle, 259.5f, iris), Dyed(0x544D5A));
                c.Fill(Curve.Circle(middle, 260.4f, iris - 1.4f), Dyed(0x8E8C90));
                c.Fill(Curve.Oval(middle, 264, iris * 0.6f, iris * 0.36f), Dyed(0xC0BEBC));
                c.Fill(Curve.Circle(middle, 259.4f, iris * 0.48f), Ramp.Rgb(0x2A1F28));
                if (stars)
                {
                    c.Fill(Print.StarShape(middle - 2.4f, 256, 5.4f, 2.2f), SKColors.White);
                }
                else
                {
                    c.Fill(Curve.Circle(middle - (iris * 0.36f), 256.4f, iris * 0.28f), SKColors.White);
                }

                c.Fill(Curve.Circle(middle + (iris * 0.4f), 263, iris * 0.14f), SKColors.White);
            });
            c.Stroke(Curve.Open(upper), lid, line);
            c.Stroke(Curve.Open((x + (outer * half * 0.7f), 260 + (bottom * 0.7f)), (x, 260 + bottom)), lid.WithAlpha(150), 1.6f);
            for (int i = 0; i < lashes; i++)
            {
                Pt at = Pt.Lerp(upper[0], upper[1], i * 0.3f);
                c.Stroke(Curve.Open(at, at + new Pt(outer * (5.4f - (i * 0.8f)), -2.4f - (i * 1.3f))), lid, 2);
            }
        }
    });

    /// <param name="slant">How much higher the inner ends stand.</param>
    private static void Brows(Item item, float thick, float arch, float slant, float length = 1) => item.Put("Head", c =>
    {
        SKColor colour = Ramp.Dye(Ramp.Rgb(0x6E6A74), item.Colour);
        foreach ((float inner, float outer) in ((float, float)[])[(330, 307), (349, 368)])
        {
            float end = inner + ((outer - inner) * length);
            float middle = (inner + end) / 2;
            float y = 243 - (arch * 0.5f);
            c.Fill(Curve.Closed(
                (inner, y - slant - (thick * 0.5f)), (middle, y - arch - (thick * 0.55f)), new(end, y + (slant * 0.7f) + 1, true), (middle, y - arch + (thick * 0.45f)), (inner, y - slant + (thick * 0.5f))), colour);
        }
    });

    private static Cut Sticker(string label, Action<SKCanvas> draw) => new(label, item => item.Put("Head", c =>
    {
        c.Save();
        c.Translate(308, 279);
        draw(c);
        c.Restore();
    }));
}
