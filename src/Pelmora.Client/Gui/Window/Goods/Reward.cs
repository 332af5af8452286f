namespace Pelmora.Client;

/// <summary>Something that is won, sold or given.</summary>
/// <param name="Type">"Clothes", "Furniture", "InventoryThing" or "Valute".</param>
/// <param name="Category">Of clothes and furniture.</param>
/// <param name="Name">The item; for things and currencies the name of their picture without its ending.</param>
public sealed record Reward(string Type, string Category, string Name, int Count = 1)
{
    /// <summary>Reads {"Type", "Category", "Name", "Count"}.</summary>
    public static Reward From(Json entry) =>
        new(entry.TextOf("Type"), entry.TextOf("Category"), entry.TextOf("Name"), entry.Has("Count") ? entry.IntOf("Count") : 1);
}
