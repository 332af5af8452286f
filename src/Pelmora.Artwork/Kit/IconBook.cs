using System.Collections.Concurrent;
using static Pelmora.Artwork.Kit.Embedded;

namespace Pelmora.Artwork.Kit;

/// <summary>
/// Every icon by its name, 64 x 64. Most are written as recipes in the text files of Drawings: a name, and below it, indented, its
/// parts from back to front. A part is a colour and a form:
/// <code>
/// apple
///   brown s 4 M32 20Q34 12 40 10      a thick line: width, path
///   coral o 32 40 20 18               oval: middle, radii
///   cream r 20 30 24 10 3             rectangle: corner, size, radius
///   leaf M40 10Q52 6 54 16Z           any path; sharp corners are rounded
///   butter star 32 32 20 5 .5         star: middle, radius, points, inner part
///   rose heart 32 32 20               heart: middle, size
///   skin o 32 20 9 + s 6 M32 20V50    several forms grown into one, with one outline
///   coral.light o 25 33 4 6           one tone of a colour, flat, without an outline
///   coral.line pen 2 M20 20L30 30     a plain line
///   use star 32 32 24 15              another icon: middle, size, turn
///   move 32 32 .5 15                  places what follows: middle, scale, turn; "move" alone ends it
///   clip r 4 4 56 56 12               cuts what follows to a form; "move" ends it
/// </code>
/// </summary>
public static class IconBook
{
    public const float Size = 64;

    private static readonly Lazy<Dictionary<string, string[]>> recipes = new(Read);
    private static readonly ConcurrentDictionary<string, Lazy<SKPicture>> pictures = new();

    public static IEnumerable<string> Names => recipes.Value.Keys.Concat(SvgDrawings.Icons.Names);

    public static bool Has(string name) => recipes.Value.ContainsKey(name) || SvgDrawings.Icons.Has(name);

    public static SKPicture Get(string name) =>
        recipes.Value.TryGetValue(name, out string[]? recipe)
            ? pictures.GetOrAdd(name, key => new Lazy<SKPicture>(() => Record(key, recipe))).Value
            : SvgDrawings.Icons.Has(name) ? SvgDrawings.Icons[name] : throw new FormatException($"no icon '{name}'");

    /// <summary>Draws an icon around a middle point.</summary>
    public static void Draw(SKCanvas canvas, string name, float x, float y, float size, float turn = 0)
    {
        using SKAutoCanvasRestore place = canvas.At(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(size / Size);
        canvas.Translate(-Size / 2, -Size / 2);
        canvas.DrawPicture(Get(name));
    }

    private static Dictionary<string, string[]> Read()
    {
        var all = new Dictionary<string, string[]>();
        foreach (string file in (string[])["icons", "games", "people", "treasure"])
        {
            Read($"drawings/{file}.txt", all);
        }

        return all;
    }

    private static void Read(string file, Dictionary<string, string[]> into)
    {
        using StreamReader reader = Embedded.Open(file);
        string? name = null;
        var parts = new List<string>();
        while (reader.ReadLine() is { } line)
        {
            if (line.Length == 0 || line[0] == '#')
            {
                continue;
            }

            if (line[0] == ' ')
            {
                parts.Add(line.Trim());
                continue;
            }

            Finish();
            name = line.Trim();
        }

        Finish();

        void Finish()
        {
            if (name != null)
            {
                into.Add(name, [.. parts]);
                parts.Clear();
            }
        }
    }

    private static SKPicture Record(string name, string[] recipe)
    {
        using var recorder = new SKPictureRecorder();
        SKCanvas canvas = recorder.BeginRecording(new SKRect(-Size, -2 * Size, 2 * Size, 2 * Size));
        int start = canvas.Save();
        foreach (string part in recipe)
        {
            try
            {
                DrawPart(canvas, part, start);
            }
            catch (Exception failure) when (failure is FormatException or ArgumentException or IndexOutOfRangeException)
            {
                throw new FormatException($"icon '{name}', '{part}': {failure.Message}", failure);
            }
        }

        canvas.RestoreToCount(start);
        return recorder.EndRecording();
    }

    internal static void DrawPart(SKCanvas canvas, string part, int start)
    {
        string[] words = part.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
        if (words[0] == "move")
        {
            canvas.RestoreToCount(start);
            canvas.Save();
            if (words.Length > 1)
            {
                float[] at = Numbers(part[5..]);
                canvas.Translate(at[0], at[1]);
                canvas.RotateDegrees(at.Length > 3 ? at[3] : 0);
                float scale = at.Length > 2 ? at[2] : 1;
                canvas.Scale(scale, at.Length > 4 ? at[4] : scale);
            }

            return;
        }

        if (words[0] == "clip")
        {
            canvas.RestoreToCount(start);
            canvas.Save();
            using SKPath window = Form(part[5..].Trim());
            canvas.ClipPath(window, SKClipOperation.Intersect, true);
            return;
        }

        if (words[0] == "use")
        {
            float[] at = Numbers(words[2]);
            Draw(canvas, words[1], at[0], at[1], at[2], at.Length > 3 ? at[3] : 0);
            return;
        }

        int dot = words[0].IndexOf('.');
        Hue hue = Hue.Of(dot < 0 ? words[0] : words[0][..dot]);
        string tone = dot < 0 ? "" : words[0][(dot + 1)..];
        string form = part[(words[0].Length + 1)..].Trim();
        if (words[1] == "pen")
        {
            string[] pen = words[2].Split(' ', 2);
            using SKPath path = Felt.Parse(pen[1]);
            Felt.Line(canvas, path, Tone(hue, tone.Length == 0 ? "line" : tone), Number(pen[0]));
            return;
        }

        using SKPath shape = form.Split(" + ").Select(Form).Aggregate(Joined);
        if (tone.Length > 0)
        {
            Felt.Fill(canvas, shape, Tone(hue, tone));
            return;
        }

        SKRect bounds = shape.Bounds;
        float side = Math.Min(bounds.Width, bounds.Height);
        Felt.Shape(canvas, shape, hue, Math.Clamp(side / 9, 1.2f, 4), side < 9 ? 2 : side < 18 ? 2.5f : 3);
    }

    private static SKPath Joined(SKPath one, SKPath other)
    {
        using (one)
        using (other)
        {
            return one.Op(other, SKPathOp.Union) ?? throw new FormatException("the forms can't be joined");
        }
    }

    internal static SKPath Form(string all)
    {
        string[] words = all.Split(' ', 2, StringSplitOptions.TrimEntries);
        string rest = words[^1];
        switch (words[0])
        {
            case "o":
                float[] o = Numbers(rest);
                return Felt.Oval(o[0], o[1], o[2], o.Length > 3 ? o[3] : o[2]);
            case "r":
                float[] r = Numbers(rest);
                return Felt.Rect(r[0], r[1], r[2], r[3], r.Length > 4 ? r[4] : 3);
            case "s":
                string[] s = rest.Split(' ', 2);
                using (SKPath line = Felt.Parse(s[1]))
                {
                    return Felt.Thick(line, Number(s[0]));
                }

            case "star":
                float[] t = Numbers(rest);
                using (SKPath star = Felt.Star(t[0], t[1], t[2], t.Length > 3 ? (int)t[3] : 5, t.Length > 4 ? t[4] : 0.5f))
                {
                    return Felt.Softened(star, t[2] / 6);
                }

            case "heart":
                float[] h = Numbers(rest);
                return Felt.Heart(h[0], h[1], h[2]);
            default:
                using (SKPath path = Felt.Parse(all))
                {
                    return Felt.Softened(path, 2.5f);
                }
        }
    }

    private static SKColor Tone(Hue hue, string tone) => tone switch
    {
        "light" => hue.Light,
        "base" => hue.Base,
        "shadow" => hue.Shadow,
        "line" => hue.Line,
        _ => throw new FormatException($"no tone '{tone}'"),
    };

    internal static float[] Numbers(string text) =>
        Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), Number);
}
