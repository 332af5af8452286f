using static System.FormattableString;
using static Pelmora.Artwork.Kit.Embedded;

namespace Pelmora.Artwork.Kit;

/// <summary>
/// Drawings of any size, written like the icons of <see cref="IconBook"/>. Several strokes may share a line, parted by "; ", and
/// there are some more of them:
/// <code>
/// put bat 40 20 .5 15 night       a drawing of "motifs.txt": middle, scale (below 0: mirrored), turn, and the colour for its "$"
/// twin 338 rose o 300 190 9       the stroke, and its mirror image about an upright line
/// row 4 10 0 butter o 0 0 3       the stroke several times: how often, step
/// ring 6 0 0 rose o 0 -9 5        the stroke several times, turned round a point
/// inside o 0 0 20                 cuts what follows to a form, until the next "move"
/// slant 0 -250                    lays what follows on the front of a piece of furniture, until the next "move"
/// veil sky .4 o 0 0 20            a form that can be seen through
/// glow butter 0 0 60              light: middle, radius
/// </code>
/// </summary>
internal static class Sketchbook
{
    private static readonly Lazy<Dictionary<string, string[]>> motifs =
        new(() => Read("motifs").ToDictionary(page => page.Title, page => page.Strokes));

    /// <summary>One drawing of a file: a title at the margin, and indented strokes, under the last "[section]".</summary>
    public sealed record Page(string Section, string Title, string[] Strokes);

    /// <summary>The drawings of a file. A short one may have its strokes behind the title, after ": ".</summary>
    public static List<Page> Read(string file)
    {
        using StreamReader reader = Embedded.Open($"drawings/{file}.txt");
        var pages = new List<Page>();
        string section = "";
        while (reader.ReadLine() is { } line)
        {
            if (line.StartsWith('['))
            {
                section = line.Trim('[', ']');
            }
            else if (line.StartsWith(' '))
            {
                pages[^1] = pages[^1] with { Strokes = [.. pages[^1].Strokes, .. Split(line)] };
            }
            else if (line.Length > 0 && line[0] != '#')
            {
                string[] halves = line.Split(": ", 2);
                pages.Add(new Page(section, halves[0], [.. halves.Skip(1).SelectMany(Split)]));
            }
        }

        return pages;

        static string[] Split(string line) => line.Split("; ", StringSplitOptions.TrimEntries);
    }

    /// <param name="own">Draws the strokes that only the caller knows, and tells whether this was one.</param>
    public static void Draw(SKCanvas canvas, IEnumerable<string> strokes, Func<string[], bool>? own = null)
    {
        int start = canvas.Save();
        foreach (string stroke in strokes)
        {
            try
            {
                Stroke(canvas, stroke, start, own);
            }
            catch (Exception failure)
                when (failure is FormatException or ArgumentException or IndexOutOfRangeException or KeyNotFoundException)
            {
                throw new FormatException($"'{stroke}': {failure.Message}", failure);
            }
        }

        canvas.RestoreToCount(start);
    }

    /// <summary>Draws an icon, or a motif that is as large as one, round a middle point.</summary>
    public static void Icon(SKCanvas canvas, string name, float x, float y, float size, float turn = 0) => Draw(
        canvas, [IconBook.Has(name)
            ? Invariant($"use {name} {x} {y} {size} {turn}")
            : Invariant($"put {name} {x} {y} {size / IconBook.Size} {turn}")]);

    private static void Stroke(SKCanvas canvas, string stroke, int start, Func<string[], bool>? own)
    {
        string[] words = stroke.Split(' ');
        switch (words[0])
        {
            case "put":
                Put(canvas, words);
                break;
            case "twin":
                Repeat(2, SKMatrix.CreateScale(-1, 1, At(1), 0), From(2));
                break;
            case "row":
                Repeat((int)At(1), SKMatrix.CreateTranslation(At(2), At(3)), From(4));
                break;
            case "ring":
                Repeat((int)At(1), SKMatrix.CreateRotationDegrees(360 / At(1), At(2), At(3)), From(4));
                break;
            case "inside":
                using (SKPath form = IconBook.Form(From(1)))
                {
                    canvas.ClipPath(form, antialias: true);
                }

                break;
            case "slant":
                IconBook.DrawPart(canvas, "move " + From(1), start);
                canvas.Skew(0, -0.5f);
                break;
            case "veil":
                using (SKPath form = IconBook.Form(From(3)))
                {
                    Felt.Fill(canvas, form, Hue.Of(words[1]).Base.WithAlpha((byte)(255 * At(2))));
                }

                break;
            case "glow":
                Glow(canvas, Hue.Of(words[1]).Base, new SKPoint(At(2), At(3)), At(4));
                break;
            default:
                if (own?.Invoke(words) != true)
                {
                    IconBook.DrawPart(canvas, stroke, start);
                }

                break;
        }

        float At(int word) => Number(words[word]);

        string From(int word) => string.Join(' ', words[word..]);

        void Repeat(int times, SKMatrix step, string repeated)
        {
            canvas.Save();
            for (int i = 0; i < times; i++)
            {
                Stroke(canvas, repeated, start, own);
                canvas.Concat(in step);
            }

            canvas.Restore();
        }
    }

    private static void Put(SKCanvas canvas, string[] words)
    {
        string colour = words.Length > 2 && Hue.Exists(words[^1]) ? words[^1] : "";
        float[] at = Array.ConvertAll(colour.Length > 0 ? words[2..^1] : words[2..], Number);
        float scale = at.Length > 2 ? at[2] : 1;
        using SKAutoCanvasRestore place = canvas.At(at.ElementAtOrDefault(0), at.ElementAtOrDefault(1));
        canvas.RotateDegrees(at.ElementAtOrDefault(3));
        canvas.Scale(scale, Math.Abs(scale));
        Draw(canvas, motifs.Value[words[1]].Select(stroke => stroke.Replace("$", colour, StringComparison.Ordinal)));
    }

    private static void Glow(SKCanvas canvas, SKColor light, SKPoint middle, float radius)
    {
        using SKShader fade = SKShader.CreateRadialGradient(middle, radius,
            [light.WithAlpha(170), light.WithAlpha(0)], [0.25f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade };
        canvas.DrawCircle(middle, radius, paint);
    }
}
