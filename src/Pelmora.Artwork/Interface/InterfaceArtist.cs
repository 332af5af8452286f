using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface;

/// <summary>Draws windows, buttons, icons and everything else that lies flat on the screen.</summary>
public sealed class InterfaceArtist : IArtist
{
    private readonly SpriteTable table = SpriteTable.Load("sheets/");
    private readonly AtlasKeeper keeper;

    public InterfaceArtist() => keeper = new AtlasKeeper(DrawSheet);

    public IEnumerable<string> KnownAddresses => table.Addresses.SelectMany(a => new[] { a + ".crn", a + ".xml" });

    public byte[]? Draw(string address) => keeper.File(address);

    /// <summary>The sheets that the game brings along, by name.</summary>
    public static IEnumerable<(string Name, Atlas Sheet)> BuiltIn()
    {
        SpriteTable own = SpriteTable.Load("built-in");
        return own.Addresses.Select(name => (name, DrawSheet(own.Find(name)!)));
    }

    private Atlas? DrawSheet(string address) => table.Find(address) is { } sprites ? DrawSheet(sprites) : null;

    private static Atlas DrawSheet(IReadOnlyList<SpriteRecipe> sprites)
    {
        var sheet = new SpriteSheet();
        foreach (SpriteRecipe sprite in sprites)
        {
            SpritePainter.Add(sheet, sprite);
        }

        return sheet.Pack();
    }
}
