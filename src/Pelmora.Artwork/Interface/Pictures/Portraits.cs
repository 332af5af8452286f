using Pelmora.Artwork.Kit;
using SkiaSharp;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Heads and shoulders of the people who speak to the player. Anybody unknown gets a look of their own by name.</summary>
public static class Portraits
{
    private const string Shoulders = "M6.5 102C5.5 72 18.5 67 31.5 63Q40.5 71 49.5 63C62.5 67 75.5 72 74.5 102Z";
    private const string Head = "M22.5 38C22.5 16 58.5 16 58.5 38C58.5 54 49.5 63 40.5 63C31.5 63 22.5 54 22.5 38Z";

    /// <summary>Hair behind the head, hair in front of it.</summary>
    private static readonly (string Back, string Front)[] Styles =
    [
        ("M40.5 12C60 11 66 28 64 46C63 58 69 66 66 76C52 82 29 82 15 76C12 66 18 58 17 46C15 28 21 13 40.5 12Z",
            "M20 45C17 25 27 14 43 14.5C58 15 65 28 61 46C58 40 57 35 55.5 31C47 33 39 30 34.5 25.5C33 33 26 37 20 45Z"),
        (
            "",
            "M19.5 42C13 24 22 11 36 12C41 5 61 9 62.5 24C65 31 62 38 60.5 43C59 37 57.5 33 55 30"
            + "C50 32.5 43 31 39 27.5C35 32 27 33.5 24 32C22.5 35 21.5 38 19.5 42Z"),
        ("M50 13C50 18.3 45.8 22.5 40.5 22.5C35.3 22.5 31 18.3 31 13C31 7.8 35.3 3.5 40.5 3.5C45.8 3.5 50 7.8 50 13Z",
            "M19.5 46C16 25 26 15 40.5 15C55 15 65 25 61.5 46C59.5 42 58.5 38 58.5 34C52 34 44 31 40.5 25C37 31 29 34 22.5 34C22.5 38 21.5 42 19.5 46Z"),
        ("", "M20 40C16 22 27 13 41 13C56 13 65 23 61 40C59 36 58.5 32 56 29C48 25 34 25 25.5 29C22.5 32 22 36 20 40Z"),
        ("M12 30C8 38 9 54 15 60C21 60 22 50 20 40ZM69 30C73 38 72 54 66 60C60 60 59 50 61 40Z",
            "M19.5 44C16 24 27 14 40.5 14C54 14 65 24 61.5 44C60 38 56 31 49 28C42 33 28 33 22.5 35C21.5 38 20.5 41 19.5 44Z"),
    ];

    private static readonly string[] HairTones = ["#C4612F", "#4C4260", "#F3C75E", "#7A4B2B", "#3F3A44", "#D9D3CB", "#A85C86"];
    private static readonly string[] SkinTones = ["#F6CBA4", "#D99E6C", "#F9DABB", "#B5784B"];
    private static readonly string[] Cloth = ["leaf", "coral", "lilac", "blue", "honey", "rose", "night", "mint"];

    /// <summary>Fills the place from its lower edge upwards; the drawing is 81 wide and 102 high.</summary>
    public static void Paint(SKCanvas canvas, SKRect at, string name)
    {
        if (IconBook.Has(name))
        {
            Known(canvas, at, name);
            return;
        }

        float scale = Math.Min(at.Width / 81, at.Height / 100);
        canvas.Save();
        canvas.ClipRect(at);
        canvas.Translate(at.MidX - (40.5f * scale), at.Bottom - (100 * scale));
        canvas.Scale(scale);
        Person(canvas, Seed.Stirred(name));
        canvas.Restore();
    }

    /// <summary>Somebody with a drawing of their own: to the waist on high places, the head alone on square ones.</summary>
    private static void Known(SKCanvas canvas, SKRect at, string name)
    {
        bool whole = at.Height > 1.3f * at.Width;
        float size = whole ? Math.Min(at.Width, at.Height / 400 * 256) : at.Width * 1.04f;
        canvas.Save();
        canvas.ClipRect(at);
        IconBook.Draw(canvas, name, at.MidX, whole ? at.Bottom - (size / 2) : at.Top + (1.04f * size), size);
        canvas.Restore();
    }

    private static void Person(SKCanvas canvas, uint seed)
    {
        Hue skin = Hue.Of(Pick(SkinTones, seed));
        Hue hair = Hue.Of(Pick(HairTones, seed / 7));
        Hue cloth = Hue.Of(Pick(Cloth, seed / 53));
        (string back, string front) = Styles[seed / 431 % Styles.Length];
        if (back.Length > 0)
        {
            Part(canvas, back, hair);
        }

        Part(canvas, Shoulders, cloth);
        Part(
            canvas,
            "M38.5 52L42.5 52C45.3 52 47.5 54.2 47.5 57L47.5 67C47.5 69.8 45.3 72 42.5 72"
            + "L38.5 72C35.7 72 33.5 69.8 33.5 67L33.5 57C33.5 54.2 35.7 52 38.5 52Z",
            skin);
        foreach (float x in new[] { 22f, 59f })
        {
            using SKPath ear = Felt.Oval(x, 45, 4, 5);
            Felt.Shape(canvas, ear, skin, 1, 2);
        }

        Part(canvas, Head, skin);
        Face(canvas, seed);
        Part(canvas, front, hair);
        if (seed / 1103 % 4 == 0)
        {
            SKColor frame = Hue.Of("night").Line;
            Felt.Line(canvas, Felt.Rect(26.1f, 38.4f, 13.2f, 12, 5.4f), frame, 1.9f);
            Felt.Line(canvas, Felt.Rect(41.7f, 38.4f, 13.2f, 12, 5.4f), frame, 1.9f);
            Felt.Line(canvas, Felt.Parse("M39 43.5L42 43.5"), frame, 1.9f);
        }
    }

    private static void Face(SKCanvas canvas, uint seed)
    {
        SKColor blush = Hue.Of("coral").Base.WithAlpha(90);
        SKColor eye = new(seed % 3 == 0 ? 0xFF2C5E8C : seed % 3 == 1 ? 0xFF4A2C14 : 0xFF2F6B45);
        foreach (float side in new[] { -1f, 1f })
        {
            float x = 40.5f + (side * 7.6f);
            Felt.Fill(canvas, Felt.Oval(40.5f + (side * 11), 51, 4, 2.6f), blush);
            Felt.Fill(canvas, Felt.Oval(x, 44.4f, 2.7f, 3.7f), eye);
            Felt.Fill(canvas, Felt.Oval(x - 0.9f, 43, 1, 1), SKColors.White);
            Felt.Line(canvas, Felt.Parse(FormattableString.Invariant($"M{x - 4} 37.8Q{x} 35 {x + 4} 37.8")), new SKColor(0xFF6B4424), 1.7f);
        }

        Felt.Line(canvas, Felt.Parse("M38.9 50.2Q40.7 51.6 42.3 50"), new SKColor(0xFF8C5230), 1.5f);
        Felt.Line(canvas, Felt.Parse("M35.9 55Q40.5 59.4 45.1 55"), new SKColor(0xFF9A3D2C), 2);
    }

    private static void Part(SKCanvas canvas, string data, Hue hue)
    {
        using SKPath path = Felt.Parse(data);
        Felt.Shape(canvas, path, hue, 3, 2.2f);
    }

    private static string Pick(string[] from, uint seed) => from[seed % from.Length];
}
