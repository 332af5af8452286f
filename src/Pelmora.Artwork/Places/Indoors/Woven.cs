namespace Pelmora.Artwork.Places.Indoors;

/// <summary>What is woven into a rug. Each place has its own.</summary>
internal enum Woven
{
    Plain,
    Medallion,
    Fans,
    Arches,
    Wreath,
    Hearts,
    Snowflake,
}
