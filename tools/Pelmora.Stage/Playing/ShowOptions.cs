using System.Globalization;

namespace Pelmora.Stage;

/// <summary>What the stage is asked to show, and how.</summary>
/// <param name="Folder">Where the pictures go.</param>
public sealed record ShowOptions(string Folder, bool Places)
{
    /// <summary>Classes, or single samples such as "Buying.pet". None: all.</summary>
    public IReadOnlyList<string> Names { get; init; } = [];

    public IReadOnlyList<string> Languages { get; init; } = ["en", "ru"];

    public (int Width, int Height) Size { get; init; } = (1280, 800);

    public DateTimeOffset? Date { get; init; }

    /// <summary>Draws the grid over each place.</summary>
    public bool Grid { get; init; }

    /// <summary>The game plays at a server that has only what every server has.</summary>
    public bool Plain { get; init; }

    /// <summary>The last picture stays on the screen, and the game goes on until its window is closed.</summary>
    public bool Stay { get; init; }

    /// <summary>Keeps the drawn content from one run to the next.</summary>
    public string Drawn { get; init; } = DrawnIn(Folder);

    /// <summary>Throws an <see cref="ArgumentException"/> that says what is wrong with the words.</summary>
    public static ShowOptions Read(string[] words)
    {
        if (words is not [var folder, "windows" or "places", ..])
        {
            throw new ArgumentException("What shall be shown?");
        }

        var options = new ShowOptions(folder, Places: words[1] == "places");
        var rest = new Queue<string>(words[2..]);
        while (rest.TryDequeue(out string? word))
        {
            options = word switch
            {
                "--lang" => options with { Languages = [ReadLanguage(Value())] },
                "--size" => options with { Size = ReadSize(Value()) },
                "--date" => options with { Date = ReadDay(Value()) },
                "--grid" => options with { Grid = true },
                "--plain" => options with { Plain = true },
                "--stay" => options with { Stay = true },
                ['-', ..] => throw new ArgumentException($"{word} is no option"),
                _ => options with { Names = [.. options.Names, word] },
            };

            string Value() => rest.TryDequeue(out string? value) ? value : throw new ArgumentException($"{word} needs a value");
        }

        return options;
    }

    /// <summary>Takes a picture of each sample.</summary>
    internal bool Pictures { get; init; } = true;

    /// <summary>Is told the name of each sample while that is shown, and what was there before.</summary>
    internal Action<string, IReadOnlySet<Component>>? OnShown { get; init; }

    internal static string DrawnIn(string folder) => Path.Combine(folder, ".drawn");

    private static string ReadLanguage(string text) =>
        text is "en" or "ru" ? text : throw new ArgumentException($"{text} is neither en nor ru");

    private static (int, int) ReadSize(string text) =>
        text.Split('x') is [var wide, var high] && int.TryParse(wide, out int width) && int.TryParse(high, out int height)
        && width >= 960 && height >= 640
            ? (width, height)
            : throw new ArgumentException($"{text} is no size of at least 960x640");

    internal static DateTimeOffset ReadDay(string text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTimeOffset day)
            ? day
            : throw new ArgumentException($"{text} is no date");
}
