using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface;

/// <summary>Draws windows, buttons, icons and everything else that lies flat on the screen.</summary>
public sealed class InterfaceArtist : IArtist
{
    private readonly SpriteTable table = SpriteTable.Load();
    private readonly AtlasKeeper keeper;

    public InterfaceArtist() => keeper = new AtlasKeeper(DrawSheet);

    public IEnumerable<string> KnownAddresses => table.Addresses.SelectMany(a => new[] { a + ".crn", a + ".xml" });

    public byte[]? Draw(string address) => keeper.File(address);

    private Atlas? DrawSheet(string address)
    {
        if (table.Find(address) is not { } sprites)
        {
            return null;
        }

        var sheet = new SpriteSheet();
        foreach (SpriteRecipe sprite in sprites)
        {
            SpritePainter.Add(sheet, sprite);
        }

        return sheet.Pack();
    }
}
