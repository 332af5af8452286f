using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Pelmora.Artwork.Tests;

/// <summary>An atlas read back as the game reads it: sprites by name, each with its place against its pivot.</summary>
public sealed class DrawnAtlas : IDisposable
{
    private readonly SKBitmap texture;

    public DrawnAtlas(string address)
    {
        Atlas atlas = Drawings.Of(address);
        texture = SKBitmap.Decode(atlas.Png);
        Entries = List(atlas).ToDictionary(entry => (string)entry.Attribute("name")!);
    }

    public IReadOnlyDictionary<string, XElement> Entries { get; }

    /// <summary>The entries of a sheet's list alone.</summary>
    public static IEnumerable<XElement> List(string address) => List(Drawings.Of(address));

    public static IEnumerable<XElement> List(Atlas atlas) => XElement.Load(new MemoryStream(atlas.List)).Elements("SubTexture");

    /// <summary>Where an entry's picture lies on the texture.</summary>
    public static SKRectI Place(XElement entry) => SKRectI.Create(
        (int)entry.Attribute("x")!, (int)entry.Attribute("y")!, (int)entry.Attribute("width")!, (int)entry.Attribute("height")!);

    /// <summary>Draws a sprite so that its pivot comes to (x, y); pixels count downwards.</summary>
    public void Show(SKCanvas canvas, string name, float x, float y)
    {
        SKRectI place = Place(name);
        var (left, bottom) = Offset(name);
        canvas.DrawBitmap(texture, place,
            SKRect.Create(x + left, y - bottom - place.Height, place.Width, place.Height), SKSamplingOptions.Default);
    }

    /// <summary>Where the picture's lower left corner lies, right of and above the pivot.</summary>
    public (float Left, float Bottom) Offset(string name)
    {
        SKRectI place = Place(name);
        float pivotX = Number(name, "frameX") / place.Width;
        float pivotY = 1 - ((Number(name, "frameY") + Number(name, "frameHeight")) / place.Height);
        return (-pivotX * place.Width, -pivotY * place.Height);
    }

    public SKRectI Place(string name) => Place(Entries[name]);

    public float Number(string name, string attribute) =>
        float.Parse((string)Entries[name].Attribute(attribute)!, CultureInfo.InvariantCulture);

    public void Dispose() => texture.Dispose();
}
