using System.Globalization;
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface;

/// <summary>
/// The sheets of the interface, as written in the files of "Sheets": a line "# address", then one line for each sprite.
/// A star in an address stands for any name, and in a sprite's name for the same one. "= address" takes over the sprites of
/// a sheet written earlier, and "= address One.png Two.png" only those. After "density 2" a sheet's sprites are drawn twice as fine,
/// for what every screen shows enlarged.
/// Each subsystem has a file of its own. On the panels of windows, trays and plates lie where the windows put their lists and
/// texts: white texts stand on blue or brown, dark ones on cream. A title plate is as high as 44 and straddles the upper edge.
/// </summary>
public sealed class SpriteTable
{
    private readonly Dictionary<string, List<SpriteRecipe>> sheets = [];
    private readonly List<(string Before, string After, List<SpriteRecipe> Sprites)> families = [];

    /// <summary>Reads the files whose names begin with one of <paramref name="files"/>.</summary>
    public static SpriteTable Load(params string[] files)
    {
        var table = new SpriteTable();
        foreach (string resource in files.SelectMany(Embedded.Names))
        {
            using StreamReader reader = Embedded.Open(resource);
            table.Read(reader, resource);
        }

        return table;
    }

    public IEnumerable<string> Addresses => sheets.Keys;

    /// <summary>The sprites behind an address without ending; null if there is no such sheet.</summary>
    public IReadOnlyList<SpriteRecipe>? Find(string address)
    {
        if (sheets.TryGetValue(address, out List<SpriteRecipe>? sprites))
        {
            return sprites;
        }

        foreach ((string before, string after, List<SpriteRecipe> family) in families)
        {
            if (address.Length > before.Length + after.Length
                && address.StartsWith(before, StringComparison.Ordinal) && address.EndsWith(after, StringComparison.Ordinal))
            {
                string name = address[before.Length..^after.Length];
                return name.Contains('/')
                    ? null
                    : [.. family.Select(s => s with
                    {
                        Name = s.Name.Replace("*", name),
                        Layers = [.. s.Layers.Select(l => l with { Words = [.. l.Words.Select(w => w == "*" ? name : w)] })],
                    })];
            }
        }

        return null;
    }

    /// <summary>"Pearl[1-3].png 20x20 icon pearl %" stands for three lines, "%" for the number.</summary>
    private static IEnumerable<string> Series(string line)
    {
        int open = line.IndexOf('[');
        if (open < 0)
        {
            return [line];
        }

        int close = line.IndexOf(']', open);
        int[] ends = Array.ConvertAll(line[(open + 1)..close].Split('-'), Embedded.Whole);
        return Enumerable.Range(ends[0], ends[1] - ends[0] + 1)
            .Select(n => n.ToString(CultureInfo.InvariantCulture))
            .Select(n => line[..open] + n + line[(close + 1)..].Replace("%", n));
    }

    private IEnumerable<SpriteRecipe> Some(string[] words, int density)
    {
        Dictionary<string, SpriteRecipe> sheet = sheets[words[0]].ToDictionary(sprite => sprite.Name);
        return words.Skip(1).Select(name => sheet[name] with { Density = density });
    }

    private void Read(TextReader reader, string file)
    {
        List<SpriteRecipe> current = [];
        int number = 0;
        int density = 1;
        while (reader.ReadLine() is { } line)
        {
            number++;
            if (line.Length == 0 || line[0] == ';')
            {
                continue;
            }

            try
            {
                if (line[0] == '=')
                {
                    string[] words = line[1..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
                    current.AddRange(words.Length == 1 ? sheets[words[0]] : Some(words, density));
                }
                else if (line[0] == '#')
                {
                    current = [];
                    density = 1;
                    string address = line[1..].Trim();
                    int star = address.IndexOf('*');
                    if (star < 0)
                    {
                        sheets.Add(address, current);
                    }
                    else
                    {
                        families.Add((address[..star], address[(star + 1)..], current));
                    }
                }
                else if (line.Split(' ') is ["density", var times])
                {
                    density = Embedded.Whole(times);
                }
                else
                {
                    current.AddRange(Series(line).Select(sprite => SpriteRecipe.Parse(sprite) with { Density = density }));
                }
            }
            catch (Exception failure)
                when (failure is FormatException or IndexOutOfRangeException or ArgumentException or KeyNotFoundException)
            {
                throw new FormatException($"{file}, line {number}: {failure.Message}", failure);
            }
        }
    }
}
