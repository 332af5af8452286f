using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Pets;
using SkiaSharp;

namespace Pelmora.Artwork.People;

/// <summary>Draws clothes of any category and name, for people and pets: "Clothes/Hair/GenF_Hair3.crn" and its list.</summary>
public sealed class PeopleArtist : IArtist
{
    public IEnumerable<string> KnownAddresses => [];

    public byte[]? Draw(string address)
    {
        if (address.Split('/') is not [("Clothes" or "ClothesAnthroPets") and { } folder, { Length: > 0 } category, { } file])
        {
            return null;
        }

        string name = Path.GetFileNameWithoutExtension(file);
        Item Make() => (folder == "Clothes" ? Racks.Make(category, name) : PetRacks.Make(category, name)).Item;
        return Path.GetExtension(file) switch
        {
            ".crn" => Sheet(Make().Parts).Png,
            ".xml" => Sheet(Make().Parts).List,
            _ => null,
        };
    }

    /// <summary>Cuts a drawing into one sprite for each container.</summary>
    public static Atlas Sheet(IReadOnlyDictionary<string, Action<SKCanvas>> parts)
    {
        var sheet = new SpriteSheet();
        using var bitmap = new SKBitmap(new SKImageInfo(Pen.CanvasWidth, Pen.CanvasHeight, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        foreach ((string container, Action<SKCanvas> draw) in parts)
        {
            canvas.Clear(SKColors.Transparent);
            draw(canvas);
            sheet.AddCutOut(container + ".png", bitmap);
        }

        return sheet.Pack();
    }
}
