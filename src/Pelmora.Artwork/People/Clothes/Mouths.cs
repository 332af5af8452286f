namespace Pelmora.Artwork.People.Clothes;

/// <summary>Mouths, and the beards that belong to them. They keep their own colours.</summary>
internal static class Mouths
{
    private static readonly SKColor lips = Ramp.Rgb(0x521E1E);
    private static readonly SKColor inside = Ramp.Rgb(0x8E2F38);
    private static readonly Ramp beard = Ramp.Of(0x6A4630);

    public static readonly Cut[] More =
    [
        new("Open smile", item => item.Put("Head", c =>
        {
            SKPath mouth = Curve.Closed(new(329, 287, true), (343, 290), new(357, 286, true), (352, 298), (343, 302), (334, 299));
            c.Fill(mouth, inside);
            c.Within(mouth, () => c.Fill(Curve.Closed((324, 280), (362, 280), (357, 292), (343, 294), (330, 293)), SKColors.White));
            c.Stroke(mouth, lips, 2.2f);
        })),
        new("Smirk", item => item.Put("Head", c =>
        {
            c.Stroke(Curve.Open((333, 294), (345, 295), (354, 288)), lips, 2.7f);
            c.Stroke(Curve.Open((354, 285), (357, 290)), lips, 2);
        })),
        new("Full lips", item => item.Put("Head", c =>
        {
            SKPath whole = Curve.Closed(
                new(329, 292, true), (337, 286.6f), (343, 288.6f), (349, 286.4f),
                new(357, 291, true), (350, 299), (343, 300.4f), (336, 299));
            c.Fill(whole, Ramp.Rgb(0xD9566A));
            c.Stroke(Curve.Open((330, 292), (343, 293.4f), (356, 291)), Ramp.Rgb(0x8A2A40), 2);
            c.Stroke(Curve.Open((339, 297), (346, 297)), Ramp.Rgb(0xFFB8C4), 2);
        }), "GenF"),
        new("Moustache", item => item.Put("Head", c =>
        {
            c.Stroke(Curve.Open((334, 297), (343, 299), (352, 296)), lips, 2.4f);
            Ramp hair = Ramp.Of(0x6A4630);
            c.Rounded(
                Curve.Closed(
                    new(343, 284, true), (332, 284), (318, 292), new(312, 286, true), (316, 299), (334, 295), new(343, 290, true),
                    (352, 294), (370, 297), new(374, 284, true), (366, 290), (354, 283)),
                hair, null, -2, -2, 2.2f);
        }), "GenM"),
        Mouth("Beam", c => Teeth(c, () =>
        {
            c.Stroke(Curve.Open((322, 294), (343, 297), (363, 293)), Ramp.Rgb(0xB9AEB6), 1.6f);
            foreach (float x in (float[])[333, 343, 353])
            {
                c.Stroke(Curve.Open((x, 284), (x, 304)), Ramp.Rgb(0xB9AEB6), 1.4f);
            }
        })),
        Mouth("Cat's smile", c => c.Stroke(Curve.Open((329, 290), (335, 296.4f), new(343, 291, true), (351, 296), (357, 289)), lips, 2.7f)),
        new("Tongue out", item => item.Put("Head", c =>
        {
            c.Rounded(
                Curve.Closed(new(339, 293, true), (345, 294), new(352, 291, true), (353, 301), (346, 305), (340, 301)),
                new Ramp(Ramp.Rgb(0xF08C88), Ramp.Rgb(0xD96E70), Ramp.Rgb(0xFFB8B0), lips), null, -1, -1, 2);
            c.Stroke(Curve.Open((330, 290), (343, 294), (356, 288)), lips, 2.7f);
        })),
        Mouth("Goatee", c =>
        {
            c.Stroke(Curve.Open((331, 289), (343, 294), (355, 288)), lips, 2.7f);
            c.Rounded(
                Curve.Closed((334, 302), (343, 300), (353, 301), (354, 314), (344, 328), (334, 315)), beard,
                () => c.Stroke(Curve.Open((343, 305), (344, 320)), beard.Shadow, 2), -2, -2, 2.2f);
        }, "GenM"),
        Mouth("Smiling red lips", c =>
        {
            SKPath whole = Curve.Closed(
                new(326, 287, true), (336, 285), (343, 287), (350, 284.6f), new(360, 286, true), (353, 299), (343, 303), (333, 300));
            SKPath teeth = Curve.Closed(
                new(331, 289.6f, true), (343, 291), new(355, 288.8f, true), (350, 295), (343, 296.6f), (336, 295.6f));
            c.Fill(whole, Ramp.Rgb(0xD8343F));
            c.Fill(teeth, SKColors.White);
            c.Stroke(whole, Ramp.Rgb(0x8A1E2A), 1.8f);
        }, "GenF"),
        new("Surprised mouth", item => item.Put("Head", c =>
        {
            c.Fill(Curve.Oval(343, 294, 5.4f, 6.6f), inside);
            c.Stroke(Curve.Oval(343, 294, 5.4f, 6.6f), lips, 2.2f);
        })),
        Mouth("Pout", c =>
        {
            c.Stroke(Curve.Open((334, 297.6f), (343, 291.4f), (352, 297)), lips, 2.8f);
            c.Stroke(Curve.Open((339, 301), (347, 300.6f)), lips.WithAlpha(120), 2.2f);
        }),
        Mouth("Gap-toothed grin", c =>
        {
            SKPath mouth = Curve.Closed(new(328, 287, true), (343, 290), new(358, 286, true), (352, 299), (343, 302), (334, 300));
            c.Fill(mouth, inside);
            c.Within(mouth, () =>
            {
                c.Fill(Curve.Closed(new(326, 282, true), new(341, 282, true), new(341, 295, true), new(326, 294, true)), SKColors.White);
                c.Fill(Curve.Closed(new(345, 282, true), new(362, 282, true), new(362, 293, true), new(345, 295, true)), SKColors.White);
            });
            c.Stroke(mouth, lips, 2.2f);
        }),
        Mouth("Smile with dimples", c =>
        {
            c.Stroke(Curve.Open((328, 290), (343, 298), (358, 289)), lips, 2.8f);
            c.Stroke(Curve.Open((325, 286), (323, 290), (326, 294)), lips.WithAlpha(170), 2);
            c.Stroke(Curve.Open((361, 285), (363, 289), (360, 293)), lips.WithAlpha(170), 2);
        }),
        Mouth("Braces", c => Teeth(c, () =>
        {
            c.Stroke(Curve.Open((322, 293), (343, 296), (364, 292)), Ramp.Rgb(0x5A8EC8), 2);
            foreach (float x in (float[])[330, 338.5f, 347.5f, 356])
            {
                c.Fill(
                    Curve.Closed(new(x - 2.6f, 292, true), new(x + 2.6f, 292, true),
                        new(x + 2.6f, 297.4f, true), new(x - 2.6f, 297.4f, true)),
                    Ramp.Rgb(0x8C97AA));
            }
        })),
        Mouth("Fangs", c =>
        {
            foreach (float x in (float[])[333, 350])
            {
                SKPath fang = Curve.Closed(new(x, 291.6f, true), new(x + 6, 291.8f, true), new(x + 3, 301, true));
                c.Fill(fang, SKColors.White);
                c.Stroke(fang, lips, 1.6f);
            }

            c.Stroke(Curve.Open((328, 289), (343, 293.6f), (358, 288)), lips, 2.8f);
        }),
        Mouth("Whistle", c =>
        {
            c.Fill(Curve.Oval(345, 293.6f, 6.4f, 6.8f), Ramp.Rgb(0xD98078));
            c.Fill(Curve.Oval(345.6f, 293.6f, 2.8f, 3.2f), inside);
        }),
        Mouth("Bubble gum", c => c.Rounded(Curve.Circle(346, 296, 13), new Ramp(
            Ramp.Rgb(0xF9A8C6), Ramp.Rgb(0xEE86AE), SKColors.White, Ramp.Rgb(0xB04A78)), () =>
            c.Stroke(Curve.Open((337, 294), (339, 289), (344, 287)), SKColors.White, 3), -3, -3, 2.2f)),
        Mouth("Lollipop", c =>
        {
            c.Stroke(Curve.Open((352, 298), (368, 316)), Ramp.Rgb(0x8A7460), 5);
            c.Stroke(Curve.Open((352, 298), (368, 316)), SKColors.White, 2.4f);
            c.Rounded(Curve.Circle(346, 293, 9.4f), Ramp.Of(0xE4506A),
                () => c.Stroke(Curve.Open((340, 292), (345, 287)), SKColors.White, 2.6f), -2, -2, 2.2f);
            c.Stroke(Curve.Open((331, 291), (338, 294.6f)), lips, 2.8f);
        }),
        Mouth("Berry lips", c => Lips(c, 0x9A2E5C, 0x5E1438, 4.4f), "GenF"),
        Mouth("Peach lips", c => Lips(c, 0xF08A6C, 0xB5543C, 2.6f), "GenF"),
        Mouth("Thin moustache", c =>
        {
            c.Stroke(Curve.Open((332, 295), (343, 298), (355, 294)), lips, 2.6f);
            c.Stroke(Curve.Open((341, 286), (330, 287.4f), (321, 284)), beard.Line, 3.6f);
            c.Stroke(Curve.Open((345, 286), (356, 287), (364, 283)), beard.Line, 3.6f);
        }, "GenM"),
        Mouth("Round beard", c =>
        {
            SKPath ring = Curve.Closed((328, 283), (343, 281), (359, 282), (364, 296), (356, 314), (343, 319), (330, 314), (323, 297));
            c.Rounded(ring, beard, null, -3, -3, 2.2f);
            c.Fill(Curve.Oval(343.4f, 295, 13, 6), Ramp.Rgb(0xE8A088));
            c.Stroke(Curve.Open((333, 293), (343, 297), (354, 292)), lips, 2.6f);
        }, "GenM"),
    ];

    private static Cut Mouth(string label, Action<SKCanvas> draw, string only = "") => new(label, item => item.Put("Head", draw), only);

    /// <summary>Two closed rows of teeth.</summary>
    private static void Teeth(SKCanvas c, Action detail)
    {
        SKPath mouth = Curve.Closed(new(326, 286.6f, true), (343, 290), new(360, 285.6f, true), (355, 299), (343, 303), (331, 300));
        c.Fill(mouth, SKColors.White);
        c.Within(mouth, detail);
        c.Stroke(mouth, lips, 2.4f);
    }

    private static void Lips(SKCanvas c, uint colour, uint line, float full)
    {
        SKPath whole = Curve.Closed(
            new(331, 292.4f, true), (337, 290 - (full * 0.7f)), (343, 291 - (full * 0.5f)), (349, 289.6f - (full * 0.7f)),
            new(355.6f, 291.6f, true), (350, 294 + full), (343, 295.4f + full), (336, 294 + full));
        c.Fill(whole, Ramp.Rgb(colour));
        c.Stroke(Curve.Open((331, 292.4f), (343, 293.6f), (355.6f, 291.6f)), Ramp.Rgb(line), 2.2f);
        c.Stroke(Curve.Open((339, 296.4f), (345, 296.6f)), SKColors.White.WithAlpha(150), 1.8f);
    }
}
