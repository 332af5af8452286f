namespace Pelmora.Engine;

/// <summary>
/// A typeface by its path: "Fonts/peace_sans" or "Fonts/NotoMono-Regular". Letters that it lacks come from whichever font of the
/// machine has them.
/// </summary>
public sealed class Font
{
    private Font(string path) => Path = path;

    public string Path { get; }

    public static Font Load(string path) => new(path);
}
