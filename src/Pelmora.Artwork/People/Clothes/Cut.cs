namespace Pelmora.Artwork.People.Clothes;

/// <summary>A shape that items of a category can have.</summary>
/// <param name="Only">The gender that it is made for, or "" for everybody.</param>
/// <param name="Dyed">It comes in the category's colours; otherwise it always has its own.</param>
public sealed record Cut(string Label, Action<Item> Draw, string Only = "", bool Dyed = true)
{
    /// <summary>Its own names for good, as furniture has them: "GenM_GenF_HatMushroom27".</summary>
    public string[] Names { get; init; } = [];

    /// <summary>Its own colours, where those of the category don't suit it.</summary>
    public Dye[]? Colours { get; init; }

    public bool Fits(Item item) => Only switch { "GenF" => item.ForWomen, "GenM" => item.ForMen, _ => true };
}
