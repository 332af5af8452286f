using static Pelmora.Artwork.Kit.Embedded;

namespace Pelmora.Artwork.Interface;

/// <summary>How one sprite is drawn.</summary>
public sealed record SpriteRecipe(string Name, int Width, int Height, IReadOnlyList<Layer> Layers)
{
    /// <summary>Pixels of the texture for one of the sprite, each way.</summary>
    public int Density { get; init; } = 1;

    /// <summary>
    /// Reads a line such as "Buy.png 112x50 button butter | icon shop @8,4,40,40": the name, the size in pixels, and the
    /// layers from back to front.
    /// </summary>
    public static SpriteRecipe Parse(string line)
    {
        string[] head = line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
        string[] size = head[1].Split('x');
        return new SpriteRecipe(head[0], Whole(size[0]), Whole(size[1]), ReadLayers(head.Length > 2 ? head[2] : ""));
    }

    private static List<Layer> ReadLayers(string text)
    {
        var layers = new List<Layer>();
        foreach (string part in text.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = new List<string>(part.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            float[]? place = null;
            if (words[^1][0] == '@')
            {
                place = Array.ConvertAll(words[^1][1..].Split(','), Number);
                words.RemoveAt(words.Count - 1);
            }

            layers.Add(new Layer(words[0], [.. words.Skip(1)], place));
        }

        return layers;
    }
}
