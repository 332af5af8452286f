using System.Text.RegularExpressions;

namespace Pelmora.Stage;

/// <summary>Compares what the game believes its player to have with the account as it lies on the disk.</summary>
/// <param name="folder">Where the monkeys' world keeps its accounts.</param>
internal sealed partial class Ledger(string folder)
{
    /// <summary>
    /// The game keeps its settings elsewhere, hears of friends only what it shows, forgets whom it has shown asking, and tells of the
    /// stickers that it has open only with the next one.
    /// </summary>
    private static readonly string[] unread =
    [
        "language", "musicOn", "musicLevel", "soundsOn", "soundsLevel", "friendsList", "relationships", "requestCons", "stickersName",
        "handmade",
    ];

    /// <summary>What differs now.</summary>
    public string[] Differences() => GameManager.initializationData.Count > 0 && Read() is { } account ? Differences(account) : [];

    /// <summary>What the game and an account tell differently: "-" is only in the account, "+" only in the game.</summary>
    public static string[] Differences(Json account)
    {
        string[] parts = [.. account.Names.Except(unread)];
        IEnumerable<string> there = Comparable(Facts(account, parts));
        IEnumerable<string> here = Comparable(Facts(GameManager.initializationData, parts));
        return [.. there.Except(here).Select(static fact => "-" + fact), .. here.Except(there).Select(static fact => "+" + fact)];
    }

    /// <summary>A line for each value in these parts of a player's state.</summary>
    public static string[] Facts(Json state, IEnumerable<string> parts) =>
        [.. parts.SelectMany(part => Facts(part, state.Find(part)))];

    /// <summary>
    /// The game and its world note the same moment by clocks that are a second apart, and the world leaves the dirt on a pet to the game.
    /// </summary>
    private static IEnumerable<string> Comparable(string[] facts) =>
        from fact in facts where !fact.Contains("/look/Dirt/", StringComparison.Ordinal) select Moment().Replace(fact, "some time");

    [GeneratedRegex(@"\b\d{10}$")]
    private static partial Regex Moment();

    private Json? Read()
    {
        try
        {
            return Json.Parse(File.ReadAllText(Path.Combine(folder, GameManager.user_id + ".json")))["state"];
        }
        catch (IOException)
        {
            // It is being replaced just now.
            return null;
        }
    }

    /// <summary>A line for each value. Some parts travel as texts.</summary>
    private static IEnumerable<string> Facts(string path, Json? value) => value switch
    {
        null => [],
        { IsObject: true } => value.Names.SelectMany(name => Facts($"{path}/{name}", value[name])),
        { IsArray: true } => value.SelectMany((item, i) => Facts($"{path}/{i}", item)),
        { Text: ['{' or '[', ..] text } when Json.TryParse(text, out Json? inner) => Facts(path, inner),
        _ => [$"{path} {value.Text}"],
    };
}
