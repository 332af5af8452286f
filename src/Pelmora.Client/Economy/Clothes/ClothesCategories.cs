namespace Pelmora.Client;

/// <summary>How the categories of clothes are sorted into tabs, in the shop as in the wardrobe.</summary>
internal static class ClothesCategories
{
    public const string SwimRing = "SwimmingCircle";

    /// <summary>The first eight tabs. The ninth is the window's own.</summary>
    public static readonly string[] Main = ["Clothes", "Face", "Hair", "Decorations", "Accessories", "Aura", "Skin", "Looks"];

    /// <summary>The tabs that have categories under them. A tab opens on its first.</summary>
    public static readonly IReadOnlyDictionary<string, string[]> Groups = new Dictionary<string, string[]>
    {
        ["Clothes"] = ["Top", "Pants", "Shoes", "Skates", "Socks", "SelfTop", "Shorts"],
        ["Accessories"] = ["Neck", "Belt", "Hat", "InHand", "Wings", "Mask", "Glasses"],
        ["Face"] = ["Eye", "Eyebrows", "Blush", "Sticker", "Mouth"],
        ["Decorations"] = ["Tail", "Ears", "Horns"],
        ["Aura"] = ["BackAura", "BottomAura", "HatAura"],
        ["AquaPark"] = ["SwimsuitTop", "SwimsuitBottom", "SwimsuitFull", SwimRing],
    };

    /// <summary>What a second tap takes off again. Everything else can only be changed for another.</summary>
    public static readonly string[] allowTakeOff =
    [
        "Hat", "Belt", "Neck", "Wings", "Ears", "Tail", "Decorations", "Mask", "Glasses", "InHand", "Socks", "Sticker", "Blush",
        "Eyebrows", "BackAura", "BackAuraNew", "BottomAura", "HatAura", "Rev2BottomAura", "Bolt", "Horns", SwimRing, "Shoes",
    ];

    /// <summary>True if an item's name, or the "Gender" of a ready-made look, holds the tag of a gender.</summary>
    public static bool Suits(string tags, string gender) => tags.Contains(gender, StringComparison.Ordinal);

    /// <summary>The clothes of a listed skin or ready-made look, in their own colours.</summary>
    public static Look Outfit(Json? listed) =>
        Look.Of(Look.From(listed).Where(part => part.Key is not ("Price" or "Gender")).Select(part => (part.Key, part.Value[0])));
}
