namespace Pelmora.Stage;

/// <summary>Where, as whom and for how long a monkey plays.</summary>
/// <param name="Folder">Holds the world, the logs and a picture of each fault.</param>
internal sealed record MonkeyOptions(string Folder)
{
    /// <summary>The sign-in networks, each with an account of its own. The last is an administrator.</summary>
    public static readonly string[] Players = ["vk", "ok", "gp"];

    public string Player { get; init; } = Players[0];

    public int Minutes { get; init; } = 5;

    /// <summary>Fixes the dice, but not the moments at which the world answers: two runs soon part ways.</summary>
    public int Seed { get; init; } = Random.Shared.Next(1_000_000);

    public DateTimeOffset? Date { get; init; }

    /// <summary>With <c>--after EditMode,EasterGo</c>, only those that have one of these steps.</summary>
    public Whim[] Whims { get; init; } = Whim.All;

    /// <summary>Throws an <see cref="ArgumentException"/> that says what is wrong with the words.</summary>
    public static MonkeyOptions Read(string[] words) => words[2..].Chunk(2).Aggregate(
        new MonkeyOptions(Path.GetFullPath(words[0])),
        (options, pair) => pair switch
        {
            ["--player", var player] when Players.Contains(player) => options with { Player = player },
            ["--minutes", var text] when int.TryParse(text, out int minutes) && minutes > 0 => options with { Minutes = minutes },
            ["--seed", var text] when int.TryParse(text, out int seed) => options with { Seed = seed },
            ["--date", var day] => options with { Date = ShowOptions.ReadDay(day) },
            ["--after", var steps] when Array.FindAll(Whim.All, whim => whim.Steps.Intersect(steps.Split(',')).Any()) is [_, ..] whims =>
                options with { Whims = whims },
            _ => throw new ArgumentException($"{string.Join(' ', pair)} means nothing to a monkey"),
        });
}
