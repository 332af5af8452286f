/*
 * Draws sprite sheets from recipes and serves them as files by address. Make passes the address to
 * the keeper, which was given DrawSheet as its way to get a sheet; DrawSheet finds the recipes in
 * the table, paints them and packs the pictures. BuiltIn draws from a second table and goes past
 * the keeper.
 */
namespace Pelmora.Artwork.Interface;

/// <summary>Draws windows, buttons, icons and everything else that lies flat on the screen.</summary>
public sealed class InterfaceArtist : IContentSource
{
    private readonly SpriteTable table = SpriteTable.Load("sheets/");
    private readonly AtlasKeeper keeper;

    public InterfaceArtist() => keeper = new AtlasKeeper(DrawSheet);

    public IEnumerable<string> KnownAddresses => table.Addresses.SelectMany(a => new[] { a + ".crn", a + ".xml" });

    public byte[]? Make(string address) => keeper.File(address);

    /// <summary>The sheets that the game brings along, by name.</summary>
    public static IEnumerable<(string Name, Atlas Sheet)> BuiltIn()
    {
        SpriteTable all = SpriteTable.Load("sheets/", "built-in");
        // Sheets are drawn only as the caller enumerates, so a second pass draws them again.
        return all.Addresses.Where(address => !address.Contains('/')).Select(name => (name, DrawSheet(all.Find(name)!)));
    }

    private Atlas? DrawSheet(string address) => table.Find(address) is { } sprites ? DrawSheet(sprites) : null;

    private static Atlas DrawSheet(IReadOnlyList<SpriteRecipe> sprites)
    {
        var sheet = new SpriteSheet();
        var drawn = new IReadOnlyList<DrawnSprite>[sprites.Count];
        // Each recipe fills only its own slot, so sprites reach the sheet in recipe order,
        // whichever thread ends first.
        Parallel.For(0, sprites.Count, i => drawn[i] = SpritePainter.Draw(sprites[i]));
        foreach (DrawnSprite sprite in drawn.SelectMany(d => d))
        {
            if (sprite.Pivot is { } pivot)
            {
                sheet.AddPivoted(sprite.Name, sprite.Picture, pivot[0], pivot[1], sprite.Extra);
            }
            else
            {
                sheet.Add(sprite.Name, sprite.Picture, sprite.Extra);
            }
        }

        return sheet.Pack();
    }
}
