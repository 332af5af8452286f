namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>What a shop or a stall has on show.</summary>
internal enum Ware
{
    Potions,
    Cakes,
    Clothes,
    Flowers,
    Books,
    Toys,
    Ices,
    Cups,
    Fish,
    Skates,
    Cards,
    Fruit,
}
