using System.Text.RegularExpressions;

namespace Pelmora.LocalWorld;

/// <summary>
/// What people and pets wear. A look goes from one player to all others, who make file names of what is in it: so nothing gets
/// in but plain names and colour settings.
/// </summary>
internal static partial class Looks
{
    private const int MostCategories = 60;

    private static readonly string[] whole = ["SelfTop", "SwimsuitFull"];
    private static readonly string[] upper = ["Top", "SwimsuitTop"];
    private static readonly string[] lower = ["Pants", "Shorts", "SwimsuitBottom"];

    /// <summary>Clothes that can't be worn together: whatever of one side is put on takes the place of the other.</summary>
    private static readonly (string[] One, string[] Other)[] rivals =
    [
        (whole, [.. upper, .. lower]), (["SelfTop"], ["SwimsuitFull"]), (["Top"], ["SwimsuitTop"]),
        (["Pants"], ["Shorts", "SwimsuitBottom"]), (["Shorts"], ["SwimsuitBottom"]), (["Shoes"], ["Skates"]),
    ];

    /// <summary>The usual clothes of a new character, in a copy that may be changed.</summary>
    public static JsonObject Default(string gender) => (JsonObject?)Rules.All.Object("Default" + gender).Copy() ?? [];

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
            if (!Names.IsPlain(category) || value is not JsonArray { Count: >= 1 and <= 7 } entry || !Names.IsPlain(entry[0].Text())
                || entry.Skip(1).Any(setting => !Setting().IsMatch(setting.Text())))
            {
                return null;
            }

            clean[category] = new JsonArray([.. entry.Select(part => (JsonNode)part.Text())]);
        }

        return clean;
    }

    /// <summary>What a look has in a category; empty when it has nothing there.</summary>
    public static string Item(JsonObject? look, string category) =>
        look.Member(category) is JsonArray { Count: > 0 } entry ? entry[0].Text() : "";

    /// <summary>Goes by the gender tags in an item's name, or in the "Gender" of a look. A VIP wears those of both genders.</summary>
    public static bool Suits(Account account, string tags, long now) =>
        account.IsVip(now) || tags.Contains(account.Gender, StringComparison.Ordinal);

    /// <summary>
    /// Puts clothes on over a look. What can't be worn with them gives way, and where a dress or an overall has gone, the usual
    /// clothes cover the rest.
    /// </summary>
    public static JsonObject Over(JsonObject look, IEnumerable<KeyValuePair<string, JsonNode?>> clothes, string gender)
    {
        bool wasWhole = false;
        foreach ((string category, JsonNode? entry) in clothes)
        {
            foreach (string rival in look.Select(part => part.Key).Where(worn => AreRivals(worn, category)).ToList())
            {
                look.Remove(rival);
                wasWhole |= whole.Contains(rival);
            }

            look[category] = entry.Copy();
        }

        foreach (string[] half in wasWhole && !whole.Any(look.ContainsKey) ? new[] { upper, lower } : [])
        {
            if (!half.Any(look.ContainsKey))
            {
                (string category, JsonNode? entry) = Default(gender).First(part => half.Contains(part.Key));
                look[category] = entry.Copy();
            }
        }

        return look;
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

        account.State["look"] = Over([], look, account.Gender);
        foreach (JsonObject message in messages)
        {
            message["look"] = account.LookText;
        }
    }

    /// <summary>Somebody's look with a costume over it, which is one idea from head to toe: no socks show under it.</summary>
    public static JsonObject WithCostume(Account account, JsonObject costume)
    {
        var look = (JsonObject)account.State.Section("look").DeepClone();
        if (whole.Any(costume.ContainsKey))
        {
            look.Remove("Socks");
        }

        return Over(look, costume.Where(part => part.Key != "Price")
            .Select(part => KeyValuePair.Create(part.Key, (JsonNode?)new JsonArray(Item(costume, part.Key), "0"))), account.Gender);
    }

    /// <summary>The clothes that somebody comes into the world with hang in the wardrobe too.</summary>
    public static void StartWith(Account account, JsonObject look)
    {
        account.State["look"] = look;
        foreach (string category in look.Select(part => part.Key).Except(["Skin"]))
        {
            Belongings.GiveClothes(account, category, Item(look, category));
        }
    }

    /// <summary>Nobody pays for the usual clothes, but whoever has put some on finds them in the wardrobe later.</summary>
    public static void HangUpUsual(Account account)
    {
        JsonObject usual = Default(account.Gender);
        foreach (string category in usual.Select(part => part.Key).Except(["Skin"]))
        {
            if (Item(usual, category) == Item(account.State.Section("look"), category))
            {
                Belongings.GiveClothes(account, category, Item(usual, category));
            }
        }
    }

    /// <summary>
    /// Owned clothes may be worn, and what nobody sells: the usual clothes of a new character, and the skin under it all.
    /// </summary>
    public static bool MayWear(Account account, string category, string item) =>
        Belongings.OwnsClothes(account, category, item)
        || Item(account.State.Section("look"), category) == item
        || Item(Default(account.Gender), category) == item
        || (category == "Skin" && Catalogue.Read("CharacterCreation/CharacterCreation.json").Object(category)?.ContainsKey(item) == true)
        || OwnsAsPart(account, "SkinID", "Shops/SkinsLookByID.json", category, item)
        || OwnsAsPart(account, "Look", "Shops/LooksPrice.json", category, item);

    public static bool MayWear(Account account, JsonObject look) => look.All(part => MayWear(account, part.Key, Item(look, part.Key)));

    /// <summary>A costume or a ready-made look brings its parts along.</summary>
    private static bool OwnsAsPart(Account account, string kind, string list, string category, string item) =>
        (account.State.Section("buyedClothesUnity").Object(kind) ?? [])
            .Any(owned => Item(Catalogue.Read(list).Object(owned.Key), category) == item);

    private static bool AreRivals(string category, string other) => rivals.Any(sides =>
        (sides.One.Contains(category) && sides.Other.Contains(other)) || (sides.One.Contains(other) && sides.Other.Contains(category)));

    [GeneratedRegex(@"^[A-Za-z0-9.,+\-]{0,20}\z")]
    private static partial Regex Setting();
}
