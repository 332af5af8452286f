namespace Pelmora.Artwork.People.Clothes;

/// <summary>How socks are knitted.</summary>
public enum Knit
{
    /// <summary>In one colour, with a border.</summary>
    Plain,
    Striped,
    Dotted,
    Hearts,
    Frilled,

    /// <summary>Ribs down to a pale foot.</summary>
    Ribbed,
}
