using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>The rules of the game that every client is told: quests, dialogs, levels, professions, prices that aren't in a shop.</summary>
internal static class Rules
{
    public static JsonObject All { get; } = Read("Rules");

    /// <summary>What a player owns at the very beginning.</summary>
    public static JsonObject NewPlayer { get; } = Read("NewPlayer");

    private static JsonObject Read(string name)
    {
        using Stream file = typeof(Rules).Assembly.GetManifestResourceStream(name)
            ?? throw new InvalidOperationException(name + " is missing from the program");
        using var reader = new StreamReader(file);
        return Json.Parse(reader.ReadToEnd()) ?? throw new InvalidOperationException(name + " is no JSON object");
    }
}
