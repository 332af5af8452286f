/*
 * Holds the shared colours as fixed values, written as hexadecimal strings that convert to Tint or
 * mixed from colours declared here. Static fields are initialised from top to bottom, so the mixed
 * woods and the array must stay below the colours they read.
 */
namespace Pelmora.Artwork.Painting;

/// <summary>The colours that come back all over the home.</summary>
internal static class Palette
{
    public static readonly Tint Cream = "FFF4DC";
    public static readonly Tint Butter = "FFD45E";
    public static readonly Tint Honey = "F2A93B";
    public static readonly Tint Brown = "7A4A21";
    public static readonly Tint DeepBrown = "4A2C14";
    public static readonly Tint Sky = "8FD0F0";
    public static readonly Tint Blue = "3E93C9";
    public static readonly Tint Mint = "8FD9A8";
    public static readonly Tint Leaf = "4FA66A";
    public static readonly Tint Coral = "F2785C";
    public static readonly Tint Rose = "F49AB0";
    public static readonly Tint Lilac = "A98BD6";
    public static readonly Tint Stone = "B9B2A6";
    public static readonly Tint White = "FFFBF2";
    public static readonly Tint Graphite = "5B5A6B";
    public static readonly Tint Steel = "E8E6E6";
    /// <summary>
    /// Reads Honey while the class is being initialised; moved above Honey, it would mix from a
    /// default value instead of F2A93B.
    /// </summary>
    public static readonly Tint Wood = Honey.Mix("C98A50", 0.55);
    /// <summary>
    /// Depends on Brown in the same way, so it has to follow that field.
    /// </summary>
    public static readonly Tint DarkWood = Brown.Mix("B9783F", 0.45);
    public static readonly Tint PaleWood = "E8C79A";

    /// <summary>Bindings of books, and whatever else comes in many colours.</summary>
    public static readonly Tint[] Many = [Coral, Butter, "7CC3DE", Mint, Lilac, "FFF1DA", Honey, Rose, Leaf, Blue];
}
