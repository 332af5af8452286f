/*
 * Builds the rack of swim rings, which share one oval centred on X and Y. Ring makes the Cut: it
 * paints the tube twice, clipped to the upper half for BodyBack and to the lower half for Body, so
 * that the wearer comes between them. A print callback decorates the tube inside a further clip,
 * and a head callback draws on the near side once the clips are gone. Prints can place points with
 * At, by an angle and a distance from the tube's centre line; heads use plain canvas coordinates.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Rings to swim in: the far half lies behind the body, the near one before it, and some have a head.</summary>
internal static class SwimRings
{
    private const float X = 334;
    private const float Y = 432;

    private static readonly Ramp orange = Ramp.Of(0xF2803B);

    public static readonly Rack Rack = new(Dyes.Bright,
        Ring("Swim ring", null, (c, item) => Segments(c, item.Accent.Light.WithAlpha(225), 10)),
        Ring("Duck ring", 0xF7CB45, null, (c, ramp) =>
        {
            Neck(c, ramp);
            c.Rounded(Curve.Closed((424, 390), (449, 394), (444, 406), (422, 406)), orange, null, -2, -2, 2.6f);
            Eye(c, 411, 388);
        }),
        Ring("Doughnut ring", 0xD9A066, (c, _) =>
        {
            // Icing that runs down, and sprinkles.
            var drops = new List<Pt>();
            // Outer edge of the icing, with long and short drips in turn. As 24 is even, the last
            // point meets the first on a long drip and the pattern closes.
            for (int i = 0; i <= 24; i++)
            {
                float a = i / 24f * MathF.Tau;
                drops.Add(At(a, i % 2 == 0 ? 11 : 4));
            }

            // Back along the inner edge in the opposite direction, so that the path encloses a
            // band round the hole and not the hole itself.
            for (int i = 24; i >= 0; i--)
            {
                drops.Add(At(i / 24f * MathF.Tau, -16));
            }

            c.Fill(Curve.Closed([.. drops]), Ramp.Rgb(0xF58FB4));
            uint[] colours = [0xFFFFFF, 0xF7C84E, 0x6FC3E8, 0x7ED08A];
            for (int i = 0; i < 34; i++)
            {
                // The term i * 5 % 15 runs through 0, 5 and 10, which gives rows at -10, -5 and 0,
                // while 34 steps of 0.37 go about twice round.
                Pt at = At(i * 0.37f, -10 + (i * 5 % 15));
                // The tilt follows i % 3 too: sprinkle 0 rises, 1 lies flat and is 5.2 long, 2
                // falls.
                c.Stroke(Curve.Open(at, at + (new Pt((i % 3) - 1 == 0 ? 4 : 2.6f, (i % 3) - 1) * 1.3f)), Ramp.Rgb(colours[i % 4]), 3);
            }
        }),
        Ring("Flamingo ring", 0xF59AB8, null, (c, ramp) =>
        {
            SKPath neck = Curve.Open((398, 434), (418, 410), (400, 386), (400, 358), (420, 350));
            c.Cord(neck, ramp, 21, 15);
            c.Rounded(Curve.Oval(420, 352, 15, 12.6f), ramp, null, -3, -3);
            c.Rounded(
                Curve.Closed(new(431, 345, true), (448, 350), new(449, 372, true), (438, 364), new(429, 360, true)), Ramp.White,
                () => c.Fill(Curve.Circle(450, 372, 10), Ramp.Rgb(0x45424F)), -2, -2, 2.6f);
            Eye(c, 421, 349);
        }),
        Ring("Lifebuoy", 0xF6F1EA, (c, _) => Segments(c, Ramp.Rgb(0xE4604E), 8), (c, _) =>
        {
            SKPath rope = Curve.Open((262, 438), (276, 462), (300, 458), (322, 474), (346, 464), (372, 470), (392, 456), (406, 438));
            c.Stroke(rope, Ramp.Rgb(0x8A6A44), 5.4f);
            c.Stroke(rope, Ramp.Rgb(0xE8D2A8), 2.6f);
        }),
        Ring("Unicorn ring", 0xF8F4FC, (c, _) => Segments(c, Ramp.Rgb(0xC9B4F0), 6), (c, ramp) =>
        {
            uint[] mane = [0xF49AB0, 0xF7C84E, 0x8FD0F0];
            // The mane is painted before the neck, which then covers its right part and leaves
            // tufts standing out behind.
            for (int i = 0; i < 3; i++)
            {
                c.Rounded(Curve.Oval(385 + (i * 3), 416 - (i * 20), 12, 14), Ramp.Of(mane[i]), null, -2, -3, 2.4f);
            }

            Neck(c, ramp);
            c.Rounded(
                Curve.Closed(new(404, 374, true), new(420, 336, true), new(420, 374, true)), Ramp.Of(0xF2B83A),
                () => c.Stroke(Curve.Open((404, 364), (424, 354)), Ramp.Rgb(0xFFF1C8), 3), -2, -2, 2.6f);
            c.Rounded(Curve.Closed((420, 388), (444, 392), (446, 408), (426, 412)), Ramp.Of(0xF6C0D0), null, -2, -2, 2.6f);
            Eye(c, 413, 388);
        }),
        Ring("Watermelon ring", 0x57B26A, (c, _) =>
        {
            c.Stroke(Curve.Oval(X, Y, 55, 13), Ramp.Rgb(0xF4F0DC), 14);
            // Covers the inner part of the pale oval: sideways this one reaches 52 + 6 = 58 and
            // the pale one 55 + 7 = 62, so a pale rim 4 wide remains.
            c.Stroke(Curve.Oval(X, Y, 52, 10), Ramp.Rgb(0xF0566A), 12);
            for (int i = 0; i < 16; i++)
            {
                Pt at = At(i * MathF.Tau / 16, -11);
                c.Fill(Curve.Oval(at.X, at.Y, 1.8f, 2.6f), Ramp.Rgb(0x3A2A30));
                c.Stroke(Curve.Open(At(i * MathF.Tau / 16, 6), At((i * MathF.Tau / 16) + 0.06f, 17)), Ramp.Rgb(0x2F7A46), 4);
            }
        }),
        Ring("Crocodile ring", 0x7CC576, (c, _) => Segments(c, Ramp.Rgb(0x5AA65E), 14), (c, ramp) =>
        {
            c.Rounded(Curve.Closed(
                (384, 432), (386, 400), (408, 392), (430, 404), (462, 408), (466, 424), (436, 432), (408, 444)), ramp, () =>
                c.Stroke(Curve.Open((414, 426), (440, 420), (466, 419)), ramp.Line, 2.4f), -4, -4);
            for (int i = 0; i < 4; i++)
            {
                c.Fill(
                    Curve.Closed(new(424 + (i * 10), 424 - i, true),
                        new(432 + (i * 10), 423 - i, true), new(428 + (i * 10), 431 - i, true)),
                    SKColors.White);
            }

            c.Rounded(Curve.Circle(404, 393, 9), ramp, null, -2, -2, 2.6f);
            Eye(c, 405, 393);
        }),
        Ring("Starry ring", null, (c, item) =>
        {
            for (int i = 0; i < 16; i++)
            {
                // Stars of radius 8, moved 5 off the centre line, reach 13 and so stay inside the
                // 14.5 that Ring's clip allows.
                Pt at = At(i * MathF.Tau / 16, i % 2 == 0 ? 5 : -5);
                c.Fill(Curve.Star(at.X, at.Y, 8, 3.6f), item.Accent.Light);
            }
        }),
        Ring("Swan ring", 0xF8F6F4, null, (c, ramp) =>
        {
            c.Rounded(
                Curve.Closed((256, 438), (236, 412), new(226, 384, true), (256, 396), (282, 420), (290, 446)), ramp,
                () => c.Stroke(Curve.Open((238, 396), (258, 416), (276, 436)), ramp.Shadow, 2.6f), -4, -4);
            SKPath neck = Curve.Open((400, 436), (424, 412), (414, 384), (402, 362), (416, 346));
            c.Cord(neck, ramp, 21, 15);
            c.Rounded(Curve.Oval(418, 348, 14, 12), ramp, null, -3, -3);
            c.Rounded(Curve.Closed(new(428, 343, true), new(450, 354, true), new(427, 358, true)), orange, null, -2, -2, 2.6f);
            Eye(c, 420, 345);
        }),
        Ring("Bee ring", 0xF7C84E, (c, _) => Segments(c, Ramp.Rgb(0x4A4048), 12), (c, ramp) =>
        {
            // The feelers come first, so that the head of radius 24 hides their feet at y 384.
            foreach (float x in (float[])[402, 420])
            {
                c.Stroke(Curve.Open((x, 384), (x + 3, 366), (x + 9, 358)), ramp.Line, 3.4f);
                c.Fill(Curve.Circle(x + 9, 358, 4.6f), ramp.Line);
            }

            c.Rounded(Curve.Circle(410, 402, 24), ramp, null, -4, -4);
            Eye(c, 406, 399);
            Eye(c, 422, 399);
            c.Stroke(Curve.Open((407, 410), (414, 415), (421, 410)), ramp.Line, 2.6f);
        }),
        Ring("Flower ring", null, (c, item) =>
        {
            for (int i = 0; i < 11; i++)
            {
                Pt at = At(i * MathF.Tau / 11, 0);
                c.Flower(at.X, at.Y, SKColors.White, 5.4f, 4.4f, 3.6f);
            }
        }));

    /// <param name="colour">The ring's own colour, or none for the item's.</param>
    /// <param name="print">Drawn on the tube, all round.</param>
    /// <param name="head">Drawn on the near side.</param>
    private static Cut Ring(string label, uint? colour, Action<SKCanvas, Item>? print, Action<SKCanvas, Ramp>? head = null) =>
        new(label, item =>
    {
        Ramp ramp = colour is { } own ? Tones(own) : item.Cloth;
        // Both passes run the same drawing; the clip and the head are what differ, so the two
        // halves meet along Y.
        foreach (bool front in (bool[])[false, true])
        {
            item.Put(front ? "Body" : "BodyBack", c =>
            {
                c.Save();
                c.ClipRect(front ? new SKRect(200, Y, 480, 520) : new SKRect(200, 360, 480, Y));
                SKPath tube = Curve.Oval(X, Y, 66, 20);
                c.Cord(tube, ramp, 35, 29);
                if (print is not null)
                {
                    using SKPath hole = Curve.Oval(X, Y, 51.5f, 5.5f);
                    c.Save();
                    // Without the hole and within the outer oval, the print keeps to 14.5 either
                    // side of the centre line, half of the 29 given to Cord: 66 - 14.5 is 51.5 and
                    // 66 + 14.5 is 80.5. Prints may therefore reach too far, as Segments does with
                    // 16 and 17.
                    c.ClipPath(hole, SKClipOperation.Difference, antialias: true);
                    c.Within(Curve.Oval(X, Y, 80.5f, 34.5f), () => print(c, item));
                    c.Restore();
                }

                // This shade and the highlight after it lie below Y, so they show in the near pass
                // only.
                c.Stroke(Curve.Open((270, 450), (298, 461), (334, 464), (370, 461), (398, 450)), ramp.Line.WithAlpha(50), 6);
                c.Stroke(Curve.Open((270, 439), (294, 452), (326, 457)), SKColors.White.WithAlpha(170), 4);
                c.Restore();
                // The half's clip is undone by now, which lets a head rise far above Y; the
                // unicorn's horn reaches 336.
                if (front)
                {
                    head?.Invoke(c, ramp);
                }
            });
        }
    }, "", colour is null);

    private static Ramp Tones(uint rgb)
    {
        SKColor body = Ramp.Rgb(rgb);
        Kit.Hue hue = Kit.Hue.Around(body);
        return new Ramp(body, hue.Shadow, hue.Light, hue.Line);
    }

    /// <summary>
    /// Adds out_ to both radii, so 0 is the centre line and negative values go towards the hole;
    /// below -20 the upright radius would change sign and swap near and far. As y grows downwards,
    /// angles from 0 to half a turn are on the near side: a quarter turn with 11 gives (334, 463).
    /// </summary>
    private static Pt At(float angle, float out_) => (X + ((66 + out_) * MathF.Cos(angle)), Y + ((20 + out_) * MathF.Sin(angle)));

    private static void Segments(SKCanvas c, SKColor colour, int count)
    {
        // Fills one segment and skips the next, so count must be even for the pattern to close: 10
        // gives five patches of 36 degrees, while an odd count would put two patches side by side.
        for (int i = 0; i < count; i += 2)
        {
            float a = i * MathF.Tau / count;
            float b = (i + 1) * MathF.Tau / count;
            c.Fill(Curve.Closed(At(a, -16), At(a, 16), At((a + b) / 2, 17), At(b, 16), At(b, -16), At((a + b) / 2, -16)), colour);
        }
    }

    private static void Neck(SKCanvas c, Ramp ramp) =>
        c.Rounded(Curve.Closed((390, 430), (383, 392), (402, 370), (426, 380), (429, 406), (418, 440)), ramp, null, -5, -5);

    private static void Eye(SKCanvas c, float x, float y)
    {
        c.Fill(Curve.Oval(x, y, 3.8f, 4.8f), Ramp.Rgb(0x3A2A30));
        // The glint sits up and to the left of the centre and has to follow the dark oval, which
        // would cover it.
        c.Fill(Curve.Circle(x - 1.2f, y - 1.8f, 1.4f), SKColors.White);
    }
}
