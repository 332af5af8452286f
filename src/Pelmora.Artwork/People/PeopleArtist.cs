using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Pets;
using Pelmora.Artwork.People.Things;

namespace Pelmora.Artwork.People;

/// <summary>Draws clothes of any category and name, for people and pets: "Clothes/Hair/GenF_Hair3.crn" and its list.</summary>
public sealed class PeopleArtist : IContentSource
{
    private const string Beside = "PlayerAnimations";

    /// <summary>A hat that covers this spot of the head presses the hair. Wreaths and headphones don't.</summary>
    private static readonly SKPointI crown = new(316, 174);

    /// <summary>One that also covers this spot, below the chin, goes round the whole head. Flaps over the ears don't.</summary>
    private static readonly SKPointI chin = new(340, 326);

    /// <summary>Hair that leaves this spot free leaves the whole head bald.</summary>
    private static readonly SKPointI skull = new(316, 204);

    private readonly AtlasKeeper sheets = new(DrawSheet);

    public IEnumerable<string> KnownAddresses =>
        Flourishes.Names.SelectMany(name => (string[])[$"{Beside}/{name}.crn", $"{Beside}/{name}.xml"]);

    public byte[]? Make(string address) =>
        address.Split('/') is ["Clothes", _, { } file] && AllThings.Draw(file) is { } thing ? thing : sheets.File(address);

    private static Atlas? DrawSheet(string address) => address.Split('/') switch
    {
        [Beside, { } name] => Flourishes.Draw(name),
        ["Clothes", { Length: > 0 } category, { Length: > 0 } name] => Sheet(Racks.Make(category, name).Item),
        ["ClothesAnthroPets", { Length: > 0 } category, { Length: > 0 } name] => Sheet(PetRacks.Make(category, name).Item),
        _ => null,
    };

    /// <summary>Cuts an item into one sprite for each container.</summary>
    private static Atlas Sheet(Item item)
    {
        var sheet = new SpriteSheet();
        using var bitmap = new SKBitmap(new SKImageInfo(Pen.CanvasWidth, Pen.CanvasHeight));
        using var canvas = new SKCanvas(bitmap);

        // The game washes the item's own colour out before it dyes it, and must know how light that is.
        string tone = item.IsDyed ? $"tone=\"{Ramp.Lightness(item.Cloth.Base)}\"" : "";
        foreach ((string container, Action<SKCanvas> draw) in item.Parts)
        {
            canvas.Clear(SKColors.Transparent);
            draw(canvas);
            string movement = item.Parts.ContainsKey(container + "_0") ? $"framerate=\"{item.Framerate}\"" : "";
            bool Covers(SKPointI spot) => bitmap.GetPixel(spot.X, spot.Y).Alpha > 100;
            string marks = (item.Category, container) switch
            {
                ("Hat", _) when Covers(crown) => Covers(chin) ? "presses=\"1\" encloses=\"1\"" : "presses=\"1\"",
                ("Hair", "Head") when !Covers(skull) => "bare=\"1\"",
                _ => "",
            };
            sheet.AddCutOut(container + ".png", bitmap, string.Join(' ', new[] { tone, movement, marks }.Where(word => word.Length > 0)));
        }

        return sheet.Pack();
    }
}
