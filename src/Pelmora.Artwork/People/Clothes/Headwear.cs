namespace Pelmora.Artwork.People.Clothes;

/// <summary>Hats, glasses, and ears of animals.</summary>
internal static class Headwear
{
    private static readonly (float X, float R)[] eyes = [(321, 17), (359, 15.5f)];

    public static readonly Cut[] MoreHats =
    [
        Hat("Beret", (c, item) =>
        {
            c.Rounded(Curve.Oval(338, 150, 4, 8), item.Cloth, null, -1, -1, 2.6f);
            c.Rounded(
                Curve.Closed((276, 216), (262, 188), (290, 162), (346, 152), (402, 168), (410, 198), (396, 222), (366, 210), (306, 211)),
                item.Cloth, () => c.Stroke(Curve.Open((276, 206), (336, 198), (398, 210)), item.Cloth.Shadow, 3));
        }),
        Hat("Top hat", (c, item) =>
        {
            c.Rounded(
                Curve.Closed(new(286, 208, true), new(280, 116, true), (338, 110), new(398, 114, true), new(392, 208, true)), item.Cloth,
                () => c.Stroke(Curve.Open((276, 182), (338, 190), (402, 182)), item.Accent.Base, 17));
            c.Rounded(Curve.Closed((256, 206), (300, 196), (380, 195), (422, 204), (410, 220), (338, 226), (268, 222)), item.Cloth);
        }),
        Hat("Crown", (c, item) =>
        {
            c.Rounded(
                Curve.Closed(
                    new(280, 218, true), new(270, 162, true), new(298, 188, true), new(316, 150, true), new(340, 184, true),
                    new(364, 148, true), new(380, 186, true), new(408, 160, true), new(398, 216, true), (338, 226)),
                Ramp.Gold, () => c.Stroke(Curve.Open((276, 208), (338, 216), (402, 207)), Ramp.Gold.Light, 4));
            foreach ((float x, float y) in ((float, float)[])[(270, 159), (316, 146), (364, 144), (408, 157), (338, 204)])
            {
                c.Rounded(Curve.Circle(x, y, 6.4f), item.Cloth, null, -2, -2, 2.4f);
            }
        }),
        Hat("Party hat", (c, item) =>
        {
            c.Rounded(Curve.Closed(new(300, 196, true), new(350, 84, true), new(386, 190, true), (344, 202)), item.Cloth, () =>
            {
                for (int i = 0; i < 5; i++)
                {
                    c.Stroke(Curve.Open((290, 190 - (i * 22)), (346, 196 - (i * 22)), (396, 184 - (i * 22))), item.Accent.Light, 8);
                }
            });
            c.Rounded(Curve.Circle(351, 82, 12), item.Accent, null, -3, -3);
        }),
        Hat("Witch's hat", (c, item) =>
        {
            c.Rounded(Curve.Closed(
                new(284, 206, true), (306, 150), (330, 104), new(388, 70, true),
                (370, 118), (384, 160), new(394, 204, true)), item.Cloth, () =>
            {
                c.Stroke(Curve.Open((280, 188), (338, 196), (400, 186)), item.Accent.Base, 14);
                c.Stroke(Curve.Open((328, 120), (344, 128), (366, 118)), item.Cloth.Line, 2.6f);
            });
            c.Cord(Curve.Closed(new(329, 185, true), new(347, 185, true), new(347, 201, true), new(329, 201, true)), Ramp.Gold, 6, 3);
            c.Rounded(Curve.Closed((244, 212), (290, 198), (384, 196), (434, 206), (402, 224), (338, 228), (272, 226)), item.Cloth);
        }),
        Hat("Chef's hat", (c, _) =>
        {
            c.Rounded(Curve.Closed(
                (284, 186), (258, 166), (268, 132), (298, 130), (322, 106), (356, 112),
                (376, 128), (408, 134), (412, 168), (392, 186)), Ramp.White, () =>
            {
                foreach (float x in (float[])[304, 332, 362])
                {
                    c.Stroke(Curve.Open((x, 190), (x - 3, 160), (x + 3, 138)), Ramp.White.Shadow, 3);
                }
            });
            c.Rounded(Curve.Closed(
                new(278, 180, true), (338, 186), new(396, 178, true), new(394, 216, true), (338, 223), new(281, 218, true)), Ramp.White);
        }) with { Dyed = false },
        Hat("Flower wreath", (c, item) =>
        {
            c.Cord(Curve.Open((276, 212), (336, 198), (398, 210)), Ramp.Of(0x4FA66A), 13, 8);
            for (int i = 0; i < 7; i++)
            {
                float x = 278 + (i * 20);
                float y = 198 + (MathF.Pow(i - 3, 2) * 1.5f);
                c.Flower(x, y, i % 2 == 0 ? item.Cloth : item.Accent, 7, 5.6f, 4.4f, line: 2);
            }
        }),
        Hat("Headphones", (c, item) =>
        {
            SKPath arc = Curve.Open((285, 256), (278, 220), (303, 194), (338, 186), (371, 193), (393, 217), (390, 252));
            c.Cord(arc, item.Cloth, 15, 9);
            c.Rounded(Curve.Oval(286, 260, 14, 21), item.Accent, null, -3, -4);
            c.Rounded(Curve.Oval(389, 256, 9, 19), item.Accent, null, -2, -4);
        }),
        Hat("Head scarf", (c, item) =>
        {
            c.Rounded(
                Curve.Closed(new(272, 216, true), (240, 214), new(232, 232, true), (254, 230), new(242, 252, true), (268, 236)),
                item.Cloth, null, -3, -4);
            c.Rounded(Curve.Closed(
                new(276, 234, true), (272, 204), (294, 176), (338, 166), (380, 176),
                (402, 206), new(400, 226, true), (340, 212)), item.Cloth, () =>
            {
                for (int i = 0; i < 14; i++)
                {
                    c.Fill(Curve.Circle(284 + (i % 5 * 26) + (i / 5 * 10), 184 + (i / 5 * 17), 4), item.Accent.Light);
                }
            });
        }),
    ];

    public static readonly Cut[] MoreGlasses =
    [
        Frames(
            "Square glasses", false,
            (x, r) => Curve.Closed(new(x - r, 248, true), new(x + r, 248, true),
                new(x + (r * 0.94f), 274, true), new(x - (r * 0.94f), 274, true))),
        Frames("Heart glasses", true, (x, r) => Curve.Heart(x, 261, r + 4)),
        Frames("Star glasses", true, (x, r) => Curve.Star(x, 262, r + 7, (r + 7) * 0.55f)),
        Frames("Cat-eye glasses", false, (x, r) => x < 340
            ? Curve.Closed(new(x - r - 6, 245, true), (x + (r * 0.3f), 249), (x + r, 256), (x + (r * 0.5f), 273), (x - (r * 0.6f), 272))
            : Curve.Closed(new(x + r + 6, 245, true), (x - (r * 0.3f), 249), (x - r, 256), (x - (r * 0.5f), 273), (x + (r * 0.6f), 272))),
        new Cut("Sports visor", item => item.Put("Head", c =>
        {
            SKPath glass = Curve.Closed((294, 250), (340, 246), (390, 249), (389, 268), (366, 278), (343, 268), (318, 279), (295, 270));
            c.Fill(glass, item.Cloth.Base.WithAlpha(215));
            c.Within(glass, () => c.Stroke(Curve.Open((300, 276), (330, 244)), SKColors.White.WithAlpha(150), 9));
            c.Stroke(glass, item.Cloth.Line, 3.4f);
        })),
        new Cut("Monocle", item => item.Put("Head", c =>
        {
            c.Stroke(Curve.Open((374, 266), (386, 292), (380, 326)), Ramp.Gold.Line, 2.4f);
            c.Fill(Curve.Circle(359, 260, 16), new SKColor(0xE6, 0xF6, 0xFF, 60));
            c.Cord(Curve.Circle(359, 260, 16), Ramp.Gold, 6.4f, 3);
        })),
    ];

    public static readonly Cut[] MoreEars =
    [
        Ears("Bunny ears", (c, item, side) =>
        {
            c.Rounded(Curve.Closed(new(-13, 12, true), (-19, -34), (-10, -86), (6, -92), (17, -48), new(13, 12, true)), item.Cloth, () =>
                c.Fill(Curve.Closed((-6, 8), (-9, -34), (-2, -74), (8, -44), (6, 8)), Ramp.Rgb(0xF4B4BC)), -4, -4);
        }),
        Ears("Bear ears", (c, item, _) =>
            c.Rounded(Curve.Circle(0, -6, 19), item.Cloth, () => c.Fill(Curve.Circle(1, -3, 10), item.Cloth.Light), -4, -4)),
        Ears("Fox ears", (c, item, side) => c.Rounded(Curve.Closed(
            new(-20, 14, true), (-14, -20), new(side * 6, -54, true), (16, -18), new(20, 12, true)), item.Cloth, () =>
        {
            c.Fill(Curve.Closed(new(-10, 14, true), new(side * 4, -30, true), new(12, 14, true)), Ramp.Rgb(0xFFF1DC));
            c.Fill(Curve.Closed(new(-16, -28, true), new(side * 6, -60, true), new(18, -28, true), (0, -36)), item.Cloth.Line);
        }, -4, -4)),
        Ears("Mouse ears", (c, item, _) =>
            c.Rounded(Curve.Circle(0, -14, 28), item.Cloth, () => c.Fill(Curve.Circle(2, -10, 17), Ramp.Rgb(0xF4B4BC)), -5, -5)),
    ];

    private static Cut Hat(string label, Action<SKCanvas, Item> draw) => new(label, item => item.Put("Head", c => draw(c, item)));

    public static Cut Ears(string label, Action<SKCanvas, Item, int> draw) => new(label, item => item.Put("Head", c =>
    {
        foreach ((float x, float turn, int side) in ((float, float, int)[])[(302, -14, -1), (374, 14, 1)])
        {
            using SKAutoCanvasRestore place = c.At(x, 188);
            c.RotateDegrees(turn);
            draw(c, item, side);
        }
    }));

    private static Cut Frames(string label, bool dark, Func<float, float, SKPath> shape) => new(label, item => item.Put("Head", c =>
    {
        foreach ((SKColor colour, float width) in ((SKColor, float)[])[(item.Cloth.Line, 5), (item.Cloth.Base, 2)])
        {
            c.Stroke(Curve.Open((336, 257), (340, 255), (345, 257)), colour, width);
            c.Stroke(Curve.Open((291, 256), (305, 258)), colour, width);
            c.Stroke(Curve.Open((374, 257), (388, 256)), colour, width);
        }

        foreach ((float x, float r) in eyes)
        {
            SKPath lens = shape(x, r);
            c.Fill(lens, dark ? item.Cloth.Line.WithAlpha(215) : new SKColor(0xE6, 0xF6, 0xFF, 60));
            c.Within(lens,
                () => c.Stroke(Curve.Open((x - 12, 268), (x + 4, 246)), SKColors.White.WithAlpha(dark ? (byte)90 : (byte)140), 5));
            c.Cord(lens, item.Cloth, 5.6f, 2.6f);
        }
    }));
}
