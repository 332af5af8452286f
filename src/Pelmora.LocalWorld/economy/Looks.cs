using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Pelmora.LocalWorld;

/// <summary>
/// What people and pets wear. A look goes from one player to all others, who make file names of what is in it: so nothing gets
/// in but plain names and colour settings.
/// </summary>
internal static partial class Looks
{
    private const int MostCategories = 60;

    /// <summary>The same look with everything in its proper form, or null when it is no look.</summary>
    public static JsonObject? Clean(JsonObject? look)
    {
        if (look is null || look.Count > MostCategories)
        {
            return null;
        }

        var clean = new JsonObject();
        foreach ((string category, JsonNode? value) in look)
        {
            if (!Name().IsMatch(category) || value is not JsonArray { Count: >= 1 and <= 7 } entry || !Name().IsMatch(entry[0].Text())
                || entry.Skip(1).Any(setting => !Setting().IsMatch(setting.Text())))
            {
                return null;
            }

            clean[category] = new JsonArray([.. entry.Select(part => (JsonNode)part.Text())]);
        }

        return clean;
    }

    /// <summary>Dresses somebody. A swimming ring is put aside for the pool, and told in the message if there is one.</summary>
    public static void PutOn(Account account, JsonObject look, params ReadOnlySpan<JsonObject> messages)
    {
        if (look.Member("SwimmingCircle") is JsonArray ring)
        {
            look.Remove("SwimmingCircle");
            account.State["swimmingCircle"] = new JsonArray([.. ring.Take(2).Select(part => part.Copy())]);
            foreach (JsonObject message in messages)
            {
                message["swimmingCircle"] = account.State["swimmingCircle"].Copy();
            }
        }

        account.State["look"] = look;
        account.Changed = true;
        foreach (JsonObject message in messages)
        {
            message["look"] = account.LookText;
        }
    }

    /// <summary>
    /// Owned clothes may be worn, and what nobody sells: the parts of the first character, gifts, the skin under it all.
    /// </summary>
    public static bool MayWear(Account account, string category, string item)
    {
        if (Belongings.OwnsClothes(account, category, item)
            || account.State.Section("look").Member(category) is JsonArray worn && worn[0].Text() == item)
        {
            return true;
        }

        if (Catalogue.Read("CharacterCreation/CharacterCreation.json").Object(category)?.ContainsKey(item) == true)
        {
            return true;
        }

        foreach (string gender in new[] { "DefaultGenF", "DefaultGenM" })
        {
            if (Rules.All.Object(gender).Member(category) is JsonArray usual && usual[0].Text() == item)
            {
                return true;
            }
        }

        // A skin or a ready-made look brings its parts along.
        return OwnsAsPart(account, "SkinID", "Shops/SkinsLookByID.json", category, item)
            || OwnsAsPart(account, "Look", "Shops/LooksPrice.json", category, item);
    }

    private static bool OwnsAsPart(Account account, string kind, string list, string category, string item) =>
        (account.State.Section("buyedClothesUnity").Object(kind) ?? []).Any(owned =>
            Catalogue.Read(list).Object(owned.Key).Member(category) is JsonArray part && part[0].Text() == item);

    [GeneratedRegex(@"^[A-Za-z0-9_\-]{1,60}\z")]
    private static partial Regex Name();

    [GeneratedRegex(@"^[A-Za-z0-9.,+\-]{0,20}\z")]
    private static partial Regex Setting();
}
