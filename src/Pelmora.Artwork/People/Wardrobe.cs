using System.Collections.Concurrent;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.People;

/// <summary>
/// The good names: items chosen so that a shop shows many different shapes. Any other name can be worn as well, since
/// everything is drawn from category and name.
/// </summary>
public static class Wardrobe
{
    public const string Women = "GenF";
    public const string Men = "GenM";
    public const string Everybody = "GenM_GenF";

    /// <summary>Categories whose items are cut for women or men; all others are offered to everybody.</summary>
    private static readonly HashSet<string> byGender =
    [
        "Hair", "Top", "SelfTop", "Pants", "Shorts", "Shoes", "Skin", "Mouth", "Eye", "Eyebrows",
        "SwimsuitTop", "SwimsuitBottom", "SwimsuitFull",
    ];

    private static readonly ConcurrentDictionary<(string Category, string Gender), IReadOnlyList<WardrobeItem>> lists = new();

    /// <summary>All categories that shops can offer, in the order in which a wardrobe shows them.</summary>
    public static IReadOnlyList<string> Categories { get; } =
    [
        "Hair", "Eye", "Eyebrows", "Mouth", "Skin", "Top", "Pants", "Shorts", "SelfTop", "Shoes", "Socks",
        "Hat", "Glasses", "Neck", "Ears", "Tail", "Blush", "Sticker",
        "Horns", "Mask", "Belt", "Wings", "InHand", "HatAura", "BackAura", "BottomAura", "Rev2BottomAura",
        "SwimsuitTop", "SwimsuitBottom", "SwimsuitFull", "SwimmingCircle", "Skates",
    ];

    /// <summary>The items that the first numbers of a category stand for, as a gender ("GenF", "GenM") is offered them.</summary>
    public static IReadOnlyList<WardrobeItem> Items(string category, string gender) =>
        lists.GetOrAdd((category, gender), key => List(key.Category, key.Gender));

    /// <summary>All that the shops have of a category.</summary>
    public static IEnumerable<string> Names(string category) =>
        Items(category, Women).Concat(Items(category, Men)).Select(item => item.Name).Concat(Racks.NamesOf(category)).Distinct();

    /// <summary>What people call an item of any name.</summary>
    public static string Label(string category, string name) => Racks.Make(category, name).Label;

    /// <summary>
    /// A whole outfit from a number: for neighbours, shop assistants and passers-by. Category to item name. They dress with some
    /// taste: a friendly face, mostly hair of a natural colour, calm things below loud ones.
    /// </summary>
    public static IReadOnlyDictionary<string, string> Outfit(string gender, int number)
    {
        var chance = new Item("Outfit", gender + number);
        var look = new Dictionary<string, string>();
        bool woman = gender == Women;
        bool bold = chance.Pick(5) == 0;
        string skin = Choose("Skin");
        string hair = Choose("Hair", label => bold || !Has(label, "Lilac", "Rose", "Azure", "Silver"));
        string[] dark = ["Dark", "Black", "Espresso"];
        Choose("Eye", label => Has(label, "round", "calm", "cat", "big", "almond", "lashes", "bright"));
        Choose(
            "Eyebrows",
            label => Has(label, Has(hair, dark) || Has(skin, "Brown", "Deep") ? dark : [hair.Split(' ')[0], "Chestnut"])
                && !Has(label, "stern", "joined", "worried", "tousled", "short", "gap", "raised", woman ? "bushy" : "thin"));
        Choose("Mouth", label => label is "Lips" or "Smile" or "Grin" or "Open smile" or "Smirk" or "Smile with dimples" or "Peach lips");
        int kind = woman ? chance.Pick(4) : 0;
        if (kind == 3)
        {
            Choose("SelfTop", label => Has(label, "dress", "dungarees"));
        }
        else
        {
            string colour = Choose("Top").Split(' ')[0];
            Choose(kind == 0 ? "Pants" : "Shorts", label => !Has(label, colour, "checked", "flowered", "long"));
        }

        Choose("Shoes", label => !Has(label, "slippers"));
        return look;

        string Choose(string category, Func<string, bool>? suits = null)
        {
            WardrobeItem[] items = [.. Items(category, gender).Where(item => suits?.Invoke(item.Label) ?? true)];
            WardrobeItem chosen = items[chance.Pick(items.Length)];
            look[category] = chosen.Name;
            return chosen.Label;
        }
    }

    private static bool Has(string label, params string[] words) => label.Split(' ').Intersect(words).Any();

    private static List<WardrobeItem> List(string category, string gender)
    {
        string prefix = byGender.Contains(category) ? gender : Everybody;
        int count = Racks.Shapes(category) == 0 ? 0 : category == "Skin" ? 6 : 24;

        // What has no choice of colours would come back sooner, and a shop needs each thing once.
        return Enumerable.Range(1, 2 * count).Select(i => prefix + "_" + category + i).Where(name => !Uniforms.Has(name))
            .Select(name => new WardrobeItem(name, Label(category, name))).DistinctBy(item => item.Label).Take(count).ToList();
    }
}
