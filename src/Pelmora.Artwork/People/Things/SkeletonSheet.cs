using System.Globalization;
using System.Text;
using System.Xml.Linq;

namespace Pelmora.Artwork.People.Things;

/// <summary>Packs the pictures of a skeleton, and lists them in the form that skeletons read.</summary>
internal sealed class SkeletonSheet
{
    private readonly SpriteSheet sheet = new();

    /// <summary>Adds what is visible of a canvas and tells where it was.</summary>
    public SKRectI Add(string name, SKBitmap canvas)
    {
        if (!sheet.AddCutOut(name, canvas))
        {
            throw new InvalidOperationException("a picture of a thing is empty");
        }

        return SpriteSheet.Used(canvas);
    }

    public (byte[] Png, string List) Pack(string page)
    {
        Atlas packed = sheet.Pack();
        var text = new StringBuilder(page + ".png\nformat: RGBA8888\nfilter: Linear,Linear\nrepeat: none\n");
        foreach (XElement sprite in XElement.Parse(Encoding.UTF8.GetString(packed.List)).Elements())
        {
            string Value(string name) => sprite.Attribute(name)!.Value;
            string size = $"{Value("width")}, {Value("height")}";
            text.Append(
                CultureInfo.InvariantCulture,
                $"{Value("name")}\n  rotate: false\n  xy: {Value("x")}, {Value("y")}\n  size: {size}\n"
                + $"  orig: {size}\n  offset: 0, 0\n  index: -1\n");
        }

        return (packed.Png, text.ToString());
    }
}
