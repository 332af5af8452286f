using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld.Tests;

/// <summary>All that players read: the world's own texts, and those that the game brings along.</summary>
internal static class Texts
{
    public static JsonObject English { get; } = All("en");

    public static JsonObject Russian { get; } = All("ru");

    public static JsonObject In(string language) => language == "en" ? English : Russian;

    /// <summary>A text that stands in both files fails here: the game would never show its own words for it.</summary>
    private static JsonObject All(string language)
    {
        string file = $"src/Pelmora.Client/Resources/Texts/{language}.json";
        JsonObject own = Json.ParseOwn(File.ReadAllText(Path.Combine(ProjectFolder.Root, file)), file)!;
        return new(Catalogue.Read($"Localization/localizedText_{language}.json").Concat(own)
            .Select(text => KeyValuePair.Create(text.Key, text.Value?.DeepClone())));
    }
}
