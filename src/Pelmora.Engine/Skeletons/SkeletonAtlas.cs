using System.Globalization;

namespace Pelmora.Engine;

/// <summary>The pictures of a skeleton: names on one texture, read from an atlas text.</summary>
public sealed class SkeletonAtlas
{
    private readonly Dictionary<string, Region> regions = new(StringComparer.Ordinal);

    private SkeletonAtlas(Texture texture) => Texture = texture;

    /// <summary>A cut-out; the place brings it onto its untrimmed picture, whose middle is the origin, in pixels.</summary>
    private sealed record Region(Sprite Sprite, Matrix3x2 Place, Vector2 Whole);

    public Texture Texture { get; }

    public int Count => regions.Count;

    /// <summary>Reads an atlas text of one page; null for a damaged one, with a log line that names it.</summary>
    public static SkeletonAtlas? Read(string text, Texture texture, string name)
    {
        var atlas = new SkeletonAtlas(texture);
        try
        {
            // The first line is the page's file; what follows it up to the first picture's name says nothing about the pictures.
            string? region = null;
            var fields = new Dictionary<string, string>(StringComparer.Ordinal);
            foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Select(line => line.TrimEnd()).Where(line => line.Length > 0).Skip(1))
            {
                int colon = line.IndexOf(':', StringComparison.Ordinal);
                if (colon > 0 && (region is null || char.IsWhiteSpace(line[0])))
                {
                    fields[line[..colon].Trim()] = line[(colon + 1)..].Trim();
                }
                else
                {
                    atlas.Add(region, fields, texture);
                    region = line;
                    fields.Clear();
                }
            }

            atlas.Add(region, fields, texture);
            return atlas;
        }
        catch (Exception error) when (error is FormatException or KeyNotFoundException or OverflowException or ArgumentException)
        {
            Log.Warn($"the atlas {name} is damaged: {error.Message}");
            return null;
        }
    }

    /// <summary>Draws what a skeleton shows, in its own space.</summary>
    public void Draw(Painter painter, SkeletonPlayer skeleton, in ColorShift shift)
    {
        foreach (int slot in skeleton.DrawOrder)
        {
            if (skeleton.Shown(slot) is not { } shown || !regions.TryGetValue(shown.Name, out Region? region))
            {
                continue;
            }

            Vector2 size = new Vector2(shown.Width, shown.Height) * Sprite.PixelsPerUnit / region.Whole;
            Matrix3x2 place = region.Place
                * Matrix3x2.CreateScale(size.X * shown.ScaleX, size.Y * shown.ScaleY)
                * Matrix3x2.CreateRotation(shown.Rotation * (MathF.PI / 180))
                * Matrix3x2.CreateTranslation(shown.X, shown.Y)
                * skeleton.World(skeleton.Data.Slots[slot].Bone);
            painter.Sprite(region.Sprite, place, skeleton.SlotColor(slot), shift);
        }
    }

    private void Add(string? name, Dictionary<string, string> fields, Texture texture)
    {
        if (name is null)
        {
            return;
        }

        Vector2 at = Pair(fields["xy"]);
        Vector2 size = Pair(fields["size"]);
        Vector2 whole = fields.TryGetValue("orig", out string? told) ? Pair(told) : size;
        Vector2 offset = fields.TryGetValue("offset", out string? cut) ? Pair(cut) : Vector2.Zero;
        bool turned = fields.GetValueOrDefault("rotate") is "true" or "90";
        Vector2 stored = turned ? new Vector2(size.Y, size.X) : size;
        var sprite = new Sprite(texture, name, new Vector2(at.X, texture.Height - at.Y - stored.Y), stored, Vector2.Zero);

        // A turned picture was laid down clockwise: its stored lower left corner is its own lower right one.
        Matrix3x2 place = turned
            ? Matrix3x2.CreateRotation(MathF.PI / 2) * Matrix3x2.CreateTranslation(size.X / Sprite.PixelsPerUnit, 0)
            : Matrix3x2.Identity;
        place *= Matrix3x2.CreateTranslation((offset - (whole / 2)) / Sprite.PixelsPerUnit);
        regions[name] = new Region(sprite, place, whole);
    }

    private static Vector2 Pair(string text)
    {
        float[] parts = [.. text.Split(',').Select(static part => float.Parse(part, CultureInfo.InvariantCulture))];
        return parts.Length == 2 && parts.All(float.IsFinite)
            ? new Vector2(parts)
            : throw new FormatException($"\"{text}\" is no pair of numbers");
    }
}
