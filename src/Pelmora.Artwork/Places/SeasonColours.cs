/*
 * Defines four ready-made sets of tints for ground, blades and petals; drawing code takes one as
 * its season, and the Snow flag, false unless given, makes the square switch to wintry paving and
 * roofs.
 */
namespace Pelmora.Artwork.Places;

/// <summary>The colours of meadows, leaves and flowers at a time of the year.</summary>
internal sealed record SeasonColours(
    Tint Light, Tint Grass, Tint Deep, Tint Patch, Tint Hollow, Tint Blade, Tint[] Petals, bool Snow = false)
{
    public static readonly SeasonColours Summer = new(
        "C6E09C", "B7D68C", "A9CD86", "C9E3A2", "A6CB80", "86B467", [Palette.Rose, Palette.Butter, "FFF3D6", Palette.Coral]);

    public static readonly SeasonColours Spring = new(
        "D2E8A0", "C3DF92", "B3D488", "DAEDAE", "AFD384", "8FBF6C", [Palette.Rose, Palette.Butter, "FFFBF2", Palette.Lilac, Palette.Coral]);

    public static readonly SeasonColours Autumn = new(
        "DFE0A4", "CFD292", "BCC283", "E8E8B4", "B9BC7C", "97A062", [Palette.Honey, Palette.Coral, "FFF3D6"]);

    /// <summary>
    /// Alone among the four in passing true for Snow; its Petals still hold one tint, so the array
    /// isn't empty.
    /// </summary>
    public static readonly SeasonColours Winter = new(
        "F8FBFC", "EDF4F8", "DEEAF2", "FFFFFF", "D6E4EE", "C3D5E2", [Palette.Coral], true);
}
