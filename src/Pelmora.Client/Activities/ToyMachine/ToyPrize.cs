namespace Pelmora.Client;

/// <summary>Something that a toy machine gives: a piece of clothing or of furniture.</summary>
public sealed record ToyPrize(bool IsClothes, string Category, string Name, string Rarity = "")
{
    /// <summary>The machines that take "G" gold coins or "D" diamonds.</summary>
    public static Json Machines(string mode) => State.Find("ToyMachine", mode) ?? Json.Array();

    /// <summary>All that is in a machine, clothes first.</summary>
    public static IEnumerable<ToyPrize> Of(Json machine) =>
        from kind in (string[])["clothes", "furniture"]
        from category in machine.Find(kind)?.Names ?? []
        from prize in machine[kind][category]
        select new ToyPrize(kind == "clothes", category, prize.TextOf("name"), prize.TextOf("rarity"));

    /// <summary>Fills a box that cuts off what reaches over its edge.</summary>
    public void ShowIn(SceneObject box)
    {
        if (IsClothes)
        {
            box.ShowClothes(Category, Name);
        }
        else
        {
            box.ShowFurniture(Category, Name);
        }
    }
}
