using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>
/// The pictures that the game brings along for the screens that show before, or without, anything downloaded. Their sheets are
/// "Start" (title, sign-in, progress), "Panels" (sounds, notices, dialogs, chat, furniture menu) and "Travel" (the globe between
/// two places). They are drawn by <c>dotnet run --project tools/Pelmora.Draw -- built-in src/Pelmora.Client/Resources/Pictures</c>.
/// </summary>
public static class BuiltInPictures
{
    private static readonly Dictionary<string, (Texture Texture, Dictionary<string, Sprite> Sprites)> Sheets = [];

    /// <summary>A sprite such as "Start", "Logo.png". Stretchable ones have a border; draw them sliced.</summary>
    public static Sprite Get(string sheet, string name)
    {
        if (!Sheets.TryGetValue(sheet, out (Texture Texture, Dictionary<string, Sprite> Sprites) loaded) || !loaded.Texture.IsAlive)
        {
            loaded = Load(sheet);
            Sheets[sheet] = loaded;
        }

        return loaded.Sprites[name];
    }

    /// <summary>Frees a sheet that no screen shows any longer; the next <see cref="Get"/> reads it again.</summary>
    public static void Release(string sheet)
    {
        if (Sheets.Remove(sheet, out (Texture Texture, Dictionary<string, Sprite> Sprites) loaded))
        {
            loaded.Texture.Destroy();
        }
    }

    private static (Texture Texture, Dictionary<string, Sprite> Sprites) Load(string sheet)
    {
        using Stream picture = Open(sheet + ".png");
        var file = new byte[picture.Length];
        picture.ReadExactly(file);
        Texture texture = Texture.FromPng(file, sheet) ?? throw new InvalidDataException($"the picture {sheet} is damaged");
        using Stream list = Open(sheet + ".xml");
        return (texture, XElement.Load(list).Elements().Select(e => Cut(texture, e)).ToDictionary(s => s.Name));
    }

    private static Sprite Cut(Texture texture, XElement entry)
    {
        float Number(string name) => float.Parse(entry.Attribute(name)!.Value, CultureInfo.InvariantCulture);
        var size = new Vector2(Number("width"), Number("height"));
        float[] border = entry.Attribute("border") is { } edges
            ? Array.ConvertAll(edges.Value.Split(' '), n => float.Parse(n, CultureInfo.InvariantCulture))
            : new float[4];
        return new Sprite(
            texture,
            entry.Attribute("name")!.Value,
            new Vector2(Number("x"), texture.Height - Number("y") - size.Y),
            size,
            new Vector2(Number("frameX") / size.X, 1 - ((Number("frameY") + Number("frameHeight")) / size.Y)))
        {
            Border = new Vector4(border[0], border[1], border[2], border[3]),
        };
    }

    private static Stream Open(string name) =>
        typeof(BuiltInPictures).Assembly.GetManifestResourceStream("Pictures/" + name)
        ?? throw new FileNotFoundException($"the game has no picture '{name}' of its own");
}
