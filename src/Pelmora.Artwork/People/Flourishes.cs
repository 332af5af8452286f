/*
 * Renders small frame-by-frame pictures, such as hearts, a book and a speech balloon, and packs
 * the frames of one of them into an Atlas. Draw finds the name in a table of canvas size, frame
 * count and drawing method, then calls that method for each frame on one reused bitmap. The
 * drawing methods keep no state: the frame number alone decides the picture. Rising, Book, Balloon
 * and Kisses hold their cycle length as a literal, so a new frame count in the table must be
 * matched there.
 */
namespace Pelmora.Artwork.People;

/// <summary>
/// The small moving pictures beside people: "PlayerAnimations/Ilu1" and the like. The game shows each at a fixed place and scale
/// beside the figure, which decides on how large they are drawn here.
/// </summary>
internal static class Flourishes
{
    private static readonly Ramp heart = Ramp.Of(0xF0566A);
    private static readonly Ramp paper = new(Ramp.Rgb(0xFFF8E8), Ramp.Rgb(0xE6D8BE), SKColors.White, Ramp.Rgb(0x7A5A3A));

    /// <summary>Name, base sprite, width, height, pictures, and how one of them is drawn.</summary>
    private static readonly Dictionary<string, (string Sprite, int Width, int Height, int Frames, Action<SKCanvas, int> Draw)> all = new()
    {
        ["Ilu1"] = ("ilu", 254, 96, 44, Hearts),
        ["HeartsBack"] = ("HeartsBack", 150, 300, 36, Rising),
        ["AnimBook1"] = ("AnimBook", 34, 34, 120, Book),
        ["Talking1"] = ("Talking", 86, 40, 48, Balloon),
        ["Kiss1"] = ("Kiss", 130, 330, 40, Kisses),
    };

    public static IEnumerable<string> Names => all.Keys;

    /// <summary>
    /// Null means that the table has no such name; the lookup is exact, case included.
    /// </summary>
    public static Atlas? Draw(string name)
    {
        if (!all.TryGetValue(name, out var picture))
        {
            return null;
        }

        var sheet = new SpriteSheet();
        using var bitmap = new SKBitmap(new SKImageInfo(picture.Width, picture.Height));
        using var canvas = new SKCanvas(bitmap);
        // The extra pass at -1 draws frame 0 once more under the bare sprite name, so Ilu1 yields
        // ilu.png and then ilu_0.png to ilu_43.png.
        for (int i = -1; i < picture.Frames; i++)
        {
            canvas.Clear(SKColors.Transparent);
            picture.Draw(canvas, Math.Max(0, i));
            sheet.AddCutOut(picture.Sprite + (i < 0 ? "" : "_" + i) + ".png", bitmap);
        }

        return sheet.Pack();
    }

    private static void DrawHeart(SKCanvas c, float x, float y, float r)
    {
        // Callers pass tiny or zero sizes for hearts that are just appearing or nearly gone; those
        // are left out here.
        if (r > 1.5f)
        {
            c.Rounded(
                Curve.Heart(x, y, r), heart,
                () => c.Stroke(Curve.Open((x - (r * 0.6f), y - (r * 0.1f)), (x - (r * 0.4f), y - (r * 0.5f))), heart.Light, r * 0.2f),
                -r * 0.12f, -r * 0.12f, line: 2.4f);
        }
    }

    /// <summary>Grows past its size and settles.</summary>
    private static float Pop(float t) => t <= 0 ? 0 : t >= 1 ? 1 : 1 + (MathF.Pow(2, -9 * t) * MathF.Sin(((t * 9) - 0.75f) * 2.094f));

    /// <summary>A large heart over the head, then one at each side.</summary>
    private static void Hearts(SKCanvas c, int frame)
    {
        // Pop is 0 until its argument passes 0, which staggers the hearts: the second starts at
        // frame 10, the third at 15. The large one overshoots to about 41 at frame 2, and from
        // frame 34 on all three stand still.
        DrawHeart(c, 127, 52, 30 * Pop((frame + 1) / 22f));
        DrawHeart(c, 78, 62, 17 * Pop((frame - 9) / 20f));
        DrawHeart(c, 176, 62, 17 * Pop((frame - 14) / 20f));
    }

    private static void Rising(SKCanvas c, int frame)
    {
        for (int i = 0; i < 5; i++)
        {
            // The hearts run a fifth of a cycle apart. One cycle takes 36 frames, so the last
            // frame leads into the first.
            float t = ((frame / 36f) + (i / 5f)) % 1;
            float x = 75 + (34 * MathF.Sin((i * 2.2f) + (t * 3)));
            // The size is 0 at both ends of the way, which hides the jump from top to bottom.
            // Halfway, t = 0.5 gives min(1, 3, 2) = 1, a full 13 at height 155.
            DrawHeart(c, x, 280 - (t * 250), 13 * MathF.Min(1, MathF.Min(t * 6, (1 - t) * 4)) * (i % 2 == 0 ? 1 : 0.75f));
        }
    }

    /// <summary>Opens, then a page turns now and again. It is shown three times as large.</summary>
    private static void Book(SKCanvas c, int frame)
    {
        // Fully open from frame 14; the floor of 0.12 still leaves a closed book pages 1.68 wide.
        float open = Math.Clamp(frame / 14f, 0.12f, 1);
        const float Middle = 17;
        float wide = 14 * open;
        Ramp cover = Ramp.Of(0xB5523A);
        SKPath Page(float to, float lift) => Curve.Closed(
            new(Middle, 11, true), new(to, 9 - lift, true), new(to, 27 - lift, true), new(Middle, 29, true));
        foreach (int side in (int[])[-1, 1])
        {
            float edge = Middle + (side * (wide + 1));
            SKPath back = Curve.Closed(new(Middle, 12, true), new(edge, 10, true), new(edge, 29, true), new(Middle, 31, true));
            c.Fill(back, cover.Base);
            c.Stroke(back, cover.Line, 1.3f);
            c.Fill(Page(Middle + (side * wide), 0), side < 0 ? paper.Shadow : paper.Base);
            for (int i = 0; i < 4 && open > 0.9f; i++)
            {
                float line = i * 3.6f;
                c.Stroke(Curve.Open((Middle + (side * 3), 14 + line), (Middle + (side * 11), 13.2f + line)), Ramp.Rgb(0xB9A68C), 0.9f);
            }
        }

        // A page turns in frames 37 to 53 and again in 97 to 113. Its edge follows a cosine from
        // about x = 31 across the middle to 3, and its lift peaks at 5 in frame 45.
        float turn = ((frame % 60) - 36) / 18f;
        if (frame > 20 && turn is > 0 and < 1)
        {
            SKPath page = Page(Middle + (wide * MathF.Cos(turn * MathF.PI)), 5 * MathF.Sin(turn * MathF.PI));
            c.Fill(page, paper.Base);
            c.Stroke(page, paper.Line, 0.8f);
        }

        c.Stroke(Curve.Open((Middle, 11), (Middle, 30)), paper.Line, 1);
    }

    /// <summary>Three dots that hop in a balloon.</summary>
    private static void Balloon(SKCanvas c, int frame)
    {
        SKPath balloon = Curve.Closed((24, 15), (43, 6), (62, 15), (55, 26), (45, 28), new(36, 36, true), new(36, 27.5f, true), (29, 25));
        c.Fill(balloon, SKColors.White);
        c.Stroke(balloon, Ramp.Rgb(0x3E93C9), 1.8f);
        for (int i = 0; i < 3; i++)
        {
            // Cutting off the negative half of the sine lets each dot rest half the time; each
            // next dot is 0.12 of a cycle, nearly 6 frames, behind.
            float hop = MathF.Max(0, MathF.Sin(((frame / 48f) - (i * 0.12f)) * MathF.Tau));
            c.Fill(Curve.Circle(35 + (i * 8), 18 - (hop * 4), 2.5f), Ramp.Rgb(0x3E93C9));
        }
    }

    /// <summary>Hearts and a pair of lips that rise over the two heads.</summary>
    private static void Kisses(SKCanvas c, int frame)
    {
        for (int i = 0; i < 4; i++)
        {
            float t = ((frame / 40f) + (i / 4f)) % 1;
            float x = 54 + (34 * t * MathF.Sin((t * 5) + (i * 2)));
            float y = 160 - (136 * t);
            // Grows to 19 in the first fifth of the way and shrinks in the last quarter, so that
            // the restart isn't seen.
            float r = 19 * MathF.Min(1, MathF.Min(t * 5, (1 - t) * 4));
            if (i == 0 && r > 2)
            {
                SKPath lips = Curve.Closed(
                    new(x - (r * 1.3f), y, true), (x - (r * 0.5f), y - (r * 0.7f)), new(x, y - (r * 0.4f), true),
                    (x + (r * 0.5f), y - (r * 0.7f)), new(x + (r * 1.3f), y, true), (x, y + (r * 0.9f)));
                SKPath between = Curve.Open((x - r, y), (x, y + (r * 0.15f)), (x + r, y));
                c.Rounded(lips, heart, () => c.Stroke(between, heart.Line, 1.8f), -1, -2, 2.2f);
            }
            else
            {
                DrawHeart(c, x, y, r * 0.85f);
            }
        }
    }
}
