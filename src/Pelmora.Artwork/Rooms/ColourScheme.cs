namespace Pelmora.Artwork.Rooms;

/// <summary>A main colour, two accents and the wood that goes with them.</summary>
internal sealed record ColourScheme(string Name, Tint Main, Tint Accent, Tint Second, Tint Wood)
{
    /// <summary>How often the design has stood on its shelf before it comes in these colours.</summary>
    public int Round { get; init; }

    public static readonly ColourScheme[] All =
    [
        new("Sky", "62AACF", Palette.Butter, "F28A74", Palette.Wood),
        new("Coral", "F0917A", Palette.Cream, Palette.Mint, Palette.DarkWood),
        new("Mint", "86C9A2", Palette.Honey, Palette.Rose, Palette.PaleWood),
        new("Lilac", "B5A0DC", Palette.Butter, Palette.Mint, Palette.PaleWood),
        new("Honey", "EDB560", "62AACF", Palette.Cream, Palette.DarkWood),
        new("Rose", "F2A9BA", Palette.Mint, Palette.Butter, Palette.Wood),
        new("Lagoon", "569FA6", Palette.Honey, Palette.Cream, Palette.Wood),
        new("Olive", "A9C088", Palette.Coral, Palette.Cream, Palette.DarkWood),
        new("Night", "6673A6", Palette.Butter, Palette.Rose, Palette.PaleWood),
        new("Sand", "EBD6B0", Palette.Coral, "62AACF", Palette.Wood),
    ];
}
