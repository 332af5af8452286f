namespace Pelmora.Artwork.People.Clothes;

/// <summary>All shapes of a category and the colours that they come in.</summary>
public sealed class Rack(Dye[] colours, params Cut[] cuts)
{
    public IReadOnlyList<Cut> Cuts => cuts;

    /// <summary>What every item of the rack gets, whatever its cut.</summary>
    public Action<Item>? Finish { get; init; }

    /// <summary>Draws the item of a name and returns what a shop would call it.</summary>
    public string Make(Item item)
    {
        Cut[] numbered = [.. cuts.Where(cut => cut.Names is [] && cut.Fits(item)).DefaultIfEmpty(cuts[0])];
        Cut cut = Array.Find(cuts, cut => cut.Names.Contains(item.Name)) ?? numbered[item.Shape(numbered.Length)];
        int named = Array.IndexOf(cut.Names, item.Name);
        item.Again |= named > 0;
        Dye[] dyes = cut.Colours ?? colours;
        return Make(item, cut, dyes[named < 0 ? item.Pick(dyes.Length) : item.Count(dyes.Length)]);
    }

    /// <summary>The same in a chosen cut and colour.</summary>
    public string Make(Item item, Cut cut, Dye dye)
    {
        item.Dress(dye.Colour);
        cut.Draw(item);
        Finish?.Invoke(item);
        item.IsDyed = dye.Name.Length > 0 && cut.Dyed;
        return item.IsDyed ? dye.Name + " " + char.ToLowerInvariant(cut.Label[0]) + cut.Label[1..] : cut.Label;
    }

    /// <summary>A cut that is kept as a drawing and dyed in the item's colour, or left in its own colours.</summary>
    public static Cut Drawn(string label, string id, string only = "", bool dyed = true) => new(label, item => Trace(item, id, dyed), only);

    public static void Trace(Item item, string id, bool dyed = true)
    {
        foreach ((string name, Stencil stencil) in Stencil.File("clothes"))
        {
            if (name.StartsWith(id + "-", StringComparison.Ordinal))
            {
                item.Put(name[(id.Length + 1)..], dyed ? c => stencil.Draw(c, item.Dyed) : c => stencil.Draw(c));
            }
        }
    }
}
