/*
 * Holds the palettes that racks and cuts choose from, such as Cloth for the rack of Dresses and
 * Calm for the suit in Ensembles. A name is unique only within its palette: "Blue" is 0x5E8FBE in
 * Calm, 0x4E8FC0 in Eyes and 0x4A90D9 in Bright, so a name has to be looked up in the right array.
 * The arrays are shared and readonly guards just the reference, so writing to an element would
 * change that colour for all its users.
 */
namespace Pelmora.Artwork.People.Clothes;

/// <summary>Soft colours for large pieces, calm ones for what stands below them, natural and bold ones for hair.</summary>
public static class Dyes
{
    public static readonly Dye[] Cloth =
    [
        new("Coral", 0xF07E66), new("Sky", 0x8FD0F0), new("Lilac", 0xA98BD6), new("Mint", 0x6DBF8A), new("Honey", 0xF7C84E),
        new("Rose", 0xF49AB0), new("Ocean", 0x3E93C9), new("Cream", 0xF4EADA), new("Forest", 0x4FA66A), new("Amber", 0xF2A93B),
        new("Denim", 0x5B77B8), new("Sand", 0xB89468), new("Berry", 0xC2527E), new("Graphite", 0x5C5F74),
    ];

    /// <summary>
    /// A cut can take this in place of its rack's palette by setting Colours, as the suit does.
    /// </summary>
    public static readonly Dye[] Calm =
    [
        new("Blue", 0x5E8FBE), new("Slate", 0x566084), new("Grey", 0x8A8FA6), new("Sand", 0xB89468), new("Plum", 0x6A6480),
        new("Olive", 0x7A8F6A), new("Navy", 0x4A5578), new("Beige", 0xD8C6A4), new("Rust", 0xB5694C), new("Black", 0x45424F),
    ];

    /// <summary>
    /// Rose has the same value as in Cloth, but Lilac differs: 0x9C8AC8 here, 0xA98BD6 there.
    /// </summary>
    public static readonly Dye[] Hair =
    [
        new("Chestnut", 0xA0603A), new("Dark", 0x60402C), new("Golden", 0xE3B566), new("Black", 0x4A3646), new("Ginger", 0xE08A44),
        new("Espresso", 0x3E2C2A), new("Auburn", 0xB0583A), new("Lilac", 0x9C8AC8), new("Platinum", 0xE9DCC0), new("Rose", 0xF49AB0),
        new("Silver", 0xA9ABB8), new("Azure", 0x6FA8C8),
    ];

    /// <summary>Brows must be seen on any skin, so there are no pale ones.</summary>
    public static readonly Dye[] Brows =
    [
        new("Chestnut", 0x8A4E2C), new("Dark", 0x54362A), new("Black", 0x3C2C38), new("Golden", 0xB98434), new("Ginger", 0xC06A2C),
        new("Espresso", 0x3E2C2A), new("Auburn", 0x964428), new("Violet", 0x7A62B0), new("Slate", 0x5E6484), new("Teal", 0x3C7E98),
    ];

    public static readonly Dye[] Eyes =
    [
        new("Blue", 0x4E8FC0), new("Green", 0x4F9A7A), new("Brown", 0x7A5230), new("Dark", 0x6A4630),
        new("Violet", 0x8A6AC0), new("Grey", 0x7A8A9A), new("Amber", 0xB98434),
    ];

    public static readonly Dye[] Bright =
    [
        new("Red", 0xE4604E), new("Yellow", 0xF7C84E), new("Blue", 0x4A90D9), new("Green", 0x57B26A), new("Pink", 0xF386A8),
        new("Purple", 0x9470CF), new("Orange", 0xF2953B), new("Turquoise", 0x43B8B0), new("White", 0xF6F1EA), new("Black", 0x4A4656),
    ];

    /// <summary>Shoes are small, so they may be loud.</summary>
    public static readonly Dye[] Shoes =
    [
        new("Red", 0xE4604E), new("Yellow", 0xF2B03B), new("Blue", 0x4A90D9), new("White", 0xEFE8E4), new("Purple", 0x7A4A9A),
        new("Pink", 0xF386A8), new("Black", 0x45424F), new("Turquoise", 0x43B8B0), new("Brown", 0x8A5634),
    ];

    public static readonly Dye[] Leather =
        [new("Brown", 0x7A4A2C), new("Black", 0x45424F), new("Tan", 0xC08A50), new("Cherry", 0x9A3440), new("Plum", 0x5A4470)];

    /// <summary>
    /// One grey entry, not an empty array, for racks whose drawings use fixed colours, like those
    /// in Faces.
    /// </summary>
    public static readonly Dye[] None = [new("", 0x808080)];
}
