namespace Pelmora.Artwork.People.Clothes;

/// <summary>Auras that are a little scene of their own: weather over the head, a meadow round the feet.</summary>
internal static class SceneAuras
{
    private static readonly Ramp gold = Ramp.Of(0xF7CF5A);
    private static readonly Ramp cloud = new(Ramp.Rgb(0xF7FAFF), Ramp.Rgb(0xCFDDEE), SKColors.White, Ramp.Rgb(0x7E98B8));

    public static void Cloud(Item item) => item.Animate("Head", 12, 8, (c, frame) =>
    {
        for (int i = 0; i < 5; i++)
        {
            float fall = ((frame / 8f) + (i * 0.37f)) % 1;
            float x = 306 + (i * 16);
            c.Stroke(Curve.Open((x, 142 + (fall * 34)), (x - 2, 151 + (fall * 34))),
                Ramp.Water.Line.WithAlpha((byte)(255 * (1 - (fall * 0.7f)))), 4.6f);
            c.Stroke(Curve.Open((x, 142 + (fall * 34)), (x - 2, 151 + (fall * 34))),
                Ramp.Water.Base.WithAlpha((byte)(255 * (1 - (fall * 0.7f)))), 2.4f);
        }

        Puff(c, 338, 122, 1);
    });

    public static void Sunbeams(Item item) =>
        item.Animate("HeadBack", 8, 6, (c, frame) => Rays(c, item.Cloth, 338, 246, 70, 112, 14, frame / 6f));

    /// <summary>A lamp that lights up.</summary>
    public static void Idea(Item item) => item.Animate("Head", 6, 8, (c, frame) =>
    {
        bool lit = frame is > 1 and not 4;
        if (lit)
        {
            for (int i = 0; i < 8; i++)
            {
                float a = (i - 3.5f) * 0.52f;
                Pt way = (MathF.Sin(a), -MathF.Cos(a));
                c.Cord(Curve.Open((338, 112) + (way * 32), (338, 112) + (way * 43)), gold, 6, 3);
            }
        }

        Ramp glass = lit
            ? new Ramp(Ramp.Rgb(0xFFE680), Ramp.Rgb(0xF7C84E), SKColors.White, gold.Line)
            : new Ramp(Ramp.Rgb(0xEEF3F6), Ramp.Rgb(0xCBD6E0), SKColors.White, Ramp.Rgb(0x76808E));
        c.Rounded(Curve.Closed(
            new(329, 139, true), (326, 130), (316, 116), (320, 98), (338, 90),
            (356, 98), (360, 116), (350, 130), new(347, 139, true)), glass, () =>
            c.Stroke(Curve.Open((331, 138), (331, 118), (338, 124), (345, 118), (345, 138)), glass.Line, 2), -4, -4);
        c.Rounded(
            Curve.Closed(new(329, 138, true), new(347, 138, true), new(346, 150, true), (338, 154), new(330, 150, true)), Ramp.Grey,
            () => c.Stroke(Curve.Open((327, 145), (350, 143)), Ramp.Grey.Line, 1.8f), -2, -2, 2.6f);
    });

    public static void Meadow(Item item)
    {
        foreach (bool front in (bool[])[false, true])
        {
            item.Put(front ? "RootFront" : "RootBack", c =>
            {
                Ramp green = Ramp.Of(0x5DBB63);
                float y = front ? 550 : 528;
                if (!front)
                {
                    c.Fill(Curve.Oval(336, 537, 104, 21), green.Base);
                    c.Stroke(Curve.Oval(336, 537, 104, 21), green.Line, 2.6f);
                }

                var chance = new Random(front ? 4 : 9);
                for (int i = 0; i < 17; i++)
                {
                    float t = (i - 8) / 8.6f;
                    float x = 336 + (t * 98);
                    float low = y + ((front ? 6 : -8) * (1 - (t * t)));
                    float tall = 10 + (float)(chance.NextDouble() * (front ? 8 : 18));
                    c.Rounded(
                        Curve.Closed(
                            new(x - 4, low, true), (x - 1, low - (tall * 0.6f)), new(x + (t * 10), low - tall, true),
                            (x + 4, low - (tall * 0.5f)), new(x + 5, low, true)),
                        green, null, -1, -1, 1.8f);
                    if (i % 4 == (front ? 1 : 3))
                    {
                        Flower(c, i % 8 < 4 ? item.Cloth : item.Accent, x + (t * 10), low - tall);
                    }
                }
            });
        }
    }

    public static void Flames(Item item)
    {
        foreach (bool front in (bool[])[false, true])
        {
            item.Animate(front ? "RootFront" : "RootBack", 10, 8, (c, frame) =>
            {
                for (int i = 0; i < 9; i++)
                {
                    float t = (i - 4) / 4.4f;
                    float x = 336 + (t * 90);
                    float y = 534 + ((front ? 18 : -16) * MathF.Sqrt(1 - (t * t)));
                    float high = (front ? 20 : 52) + (9 * MathF.Sin((frame / 8f * MathF.Tau) + (i * 2.3f)));
                    float lean = 4 * MathF.Sin((frame / 8f * MathF.Tau) + (i * 1.7f));
                    Tongue(c, item.Cloth.Base, item.Cloth.Line, x, y, 12, high, lean);
                    Tongue(c, item.Cloth.Light, SKColors.Transparent, x, y - 2, 6, high * 0.56f, lean * 0.6f);
                }
            });
        }
    }

    public static void Clouds(Item item)
    {
        item.Put("RootBack", c =>
        {
            Puff(c, 278, 532, 0.9f);
            Puff(c, 394, 532, 0.9f);
            Puff(c, 336, 526, 1);
        });
        item.Put("RootFront", c =>
        {
            Puff(c, 292, 552, 0.86f);
            Puff(c, 382, 552, 0.86f);
            Puff(c, 336, 558, 0.8f);
        });
    }

    public static void Puddle(Item item) => item.Animate("RootBack", 8, 8, (c, frame) =>
    {
        SKPath pool = Curve.Closed(
            (240, 538), (268, 520), (312, 522), (352, 514), (400, 522), (436, 536), (412, 552), (362, 552), (322, 560), (270, 554));
        c.Rounded(pool, Ramp.Water, () =>
        {
            for (int i = 0; i < 2; i++)
            {
                float grow = ((frame / 8f) + (i * 0.5f)) % 1;
                c.Stroke(Curve.Oval(336, 536, 20 + (grow * 76), 5 + (grow * 17)), SKColors.White.WithAlpha((byte)(230 * (1 - grow))), 3);
            }
        }, -4, -3);
    });

    public static void Rainbow(Item item) => item.Put("BodyBack", c =>
    {
        uint[] colours = [0xF0665A, 0xF7A145, 0xF9D65C, 0x6CC47A, 0x5AA7E2, 0x9A7BD6];
        SKPath Arc(float r) => Curve.Open(
            (336 - r, 452), (336 - (r * 0.71f), 452 - (r * 0.86f)), (336, 452 - (r * 1.2f)),
            (336 + (r * 0.71f), 452 - (r * 0.86f)), (336 + r, 452));
        c.Save();
        c.ClipRect(new SKRect(0, 0, Pen.CanvasWidth, 454));
        c.Stroke(Arc(125), Ramp.Rgb(0x6A5A80), 66);
        for (int i = 0; i < colours.Length; i++)
        {
            c.Stroke(Arc(150 - (i * 10)), Ramp.Rgb(colours[i]), 11);
        }

        c.Restore();
        Puff(c, 212, 456, 0.9f);
        Puff(c, 460, 456, 0.9f);
    });

    public static void Sunburst(Item item) => item.Animate("RootBack", 8, 6, (c, frame) =>
    {
        c.Fill(Curve.Circle(336, 350, 112), item.Cloth.Light.WithAlpha(110));
        Rays(c, item.Cloth, 336, 350, 92, 172, 16, frame / 6f);
    });

    public static void Moon(Item item) => item.Put("BodyBack", c =>
    {
        Ramp moon = new(Ramp.Rgb(0xFFF3C4), Ramp.Rgb(0xF3D98C), SKColors.White, Ramp.Rgb(0xA8803C));
        c.Rounded(Curve.Circle(336, 330, 132), moon, () =>
        {
            foreach ((float x, float y, float r) in
                ((float, float, float)[])[(246, 300, 17), (262, 372, 11), (420, 280, 14), (428, 370, 20), (396, 234, 9), (272, 244, 10)])
            {
                c.Fill(Curve.Circle(x, y, r), moon.Shadow);
                c.Fill(Curve.Circle(x + 2, y + 2, r - 3), Ramp.Rgb(0xF8E4A2));
            }
        }, -10, -8);
        foreach ((float x, float y) in ((float, float)[])[(196, 236), (478, 218), (488, 400), (188, 416)])
        {
            c.Fill(Curve.Star(x, y, 13, 6), moon.Line);
            c.Fill(Curve.Star(x, y, 9.6f, 4.4f), gold.Base);
        }
    });

    private static void Rays(SKCanvas c, Ramp ramp, float x, float y, float from, float to, int count, float turn)
    {
        for (int i = 0; i < count; i++)
        {
            // Every second ray is short; after all pictures each stands where the next but one stood.
            float a = (i + (turn * 2)) * MathF.Tau / count;
            float end = i % 2 == 0 ? to : from + ((to - from) * 0.6f);
            Pt way = (MathF.Cos(a), MathF.Sin(a));
            Pt side = (-way.Y, way.X);
            float wide = from * MathF.PI / count * 0.66f;
            Pt foot = new Pt(x, y) + (way * from);
            SKPath ray = Curve.Closed(
                (foot + (side * wide)) with { Corner = true },
                (new Pt(x, y) + (way * end)) with { Corner = true }, (foot - (side * wide)) with { Corner = true });
            c.Fill(ray, ramp.Base);
            c.Stroke(ray, ramp.Line, 2.6f);
        }
    }

    private static void Tongue(SKCanvas c, SKColor colour, SKColor line, float x, float y, float wide, float high, float lean)
    {
        SKPath flame = Curve.Closed(
            (x, y + 3), (x - wide, y - (high * 0.25f)), (x - (wide * 0.4f) + lean, y - (high * 0.66f)),
            new(x + lean, y - high, true), (x + (wide * 0.7f), y - (high * 0.5f)), (x + wide, y - (high * 0.16f)));
        c.Fill(flame, colour);
        if (line.Alpha > 0)
        {
            c.Stroke(flame, line, 2.4f);
        }
    }

    private static void Flower(SKCanvas c, Ramp ramp, float x, float y) => c.Flower(x, y, ramp, 5, 4.2f, 2.8f, gold.Base, 1.6f);

    private static void Puff(SKCanvas c, float x, float y, float size)
    {
        using SKAutoCanvasRestore place = c.At(x, y);
        c.Scale(size);
        c.Rounded(
            Curve.Closed(
                (-42, 16), (-52, 4), (-42, -9), new(-30, -10, true), (-18, -25), new(0, -22, true), (16, -29),
                new(28, -13, true), (46, -10), (52, 5), (42, 16), (0, 19)),
            cloud, null, -5, -5);
    }
}
