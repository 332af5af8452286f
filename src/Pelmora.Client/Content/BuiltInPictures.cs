using System.Collections.Concurrent;
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>
/// The pictures that the game brings along for the screens that show before, or without, anything downloaded. Their sheets are
/// "Start" (title, sign-in), "Error", "Panels" (sounds, notices, dialogs, chat, furniture menu, progress), "Travel" (the globe
/// between two places) and "Faces" (what <see cref="OwnPictures"/> has for other servers). They are drawn by
/// <c>dotnet run --project tools/Pelmora.Draw -- built-in src/Pelmora.Client/Resources/Pictures</c>.
/// </summary>
public static class BuiltInPictures
{
    private static readonly ConcurrentDictionary<string, Task<Atlas>> sheets = new(StringComparer.Ordinal);

    /// <summary>Unpacks a sheet aside, so that the screen that needs it soon needn't wait.</summary>
    public static void Prepare(string sheet) => sheets.GetOrAdd(sheet, static name => Task.Run(() => Load(name)));

    /// <summary>A sprite such as "Start", "Logo.png". Stretchable ones have a border; draw them sliced.</summary>
    public static Sprite Get(string sheet, string name) =>
        Sheet(sheet).TryGet(name, out Sprite? sprite)
            ? sprite
            : throw new KeyNotFoundException($"the game has no picture {name} of its own");

    public static Atlas Sheet(string name)
    {
        Prepare(name);
        return sheets[name].GetAwaiter().GetResult();
    }

    /// <summary>Frees a sheet that no screen shows any longer; the next <see cref="Get"/> reads it again.</summary>
    public static void Release(string sheet)
    {
        if (sheets.TryRemove(sheet, out Task<Atlas>? loaded))
        {
            loaded.GetAwaiter().GetResult().Texture.Destroy();
        }
    }

    /// <summary>Frees all sheets: their pixels go with the window, and the next game must read them anew.</summary>
    internal static void ReleaseAll()
    {
        foreach (string sheet in sheets.Keys)
        {
            Release(sheet);
        }
    }

    /// <summary>Frees the large sheets of the start and of errors, unless something still shows them.</summary>
    internal static void ReleaseUnshown()
    {
        HashSet<Texture> shown = AssetsManager.TexturesOf(World.Scenes.SelectMany(static scene => scene.Tree()));
        foreach (string sheet in (string[])["Start", "Error"])
        {
            if (sheets.GetValueOrDefault(sheet) is { IsCompletedSuccessfully: true } loaded && !shown.Contains(loaded.Result.Texture))
            {
                Release(sheet);
            }
        }
    }

    private static Atlas Load(string sheet)
    {
        using Stream picture = Open(sheet + ".png");
        byte[] file = new byte[picture.Length];
        picture.ReadExactly(file);
        Texture texture = Texture.FromPng(file, sheet) ?? throw new InvalidDataException($"the picture {sheet} is damaged");
        using Stream list = Open(sheet + ".xml");
        return AssetsManager.Cut(texture, XElement.Load(list));
    }

    private static Stream Open(string name) =>
        typeof(BuiltInPictures).Assembly.GetManifestResourceStream("Pictures/" + name)
        ?? throw new FileNotFoundException($"the game has no picture '{name}' of its own");
}
