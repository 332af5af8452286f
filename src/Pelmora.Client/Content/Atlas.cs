using System.Diagnostics.CodeAnalysis;
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>The sprites of a texture by name. One for each texture, shared by everybody who asks for it.</summary>
public sealed class Atlas
{
    private readonly Dictionary<string, Sprite> sprites;
    private HashSet<string>? missed;

    internal Atlas(Texture texture, XElement? list, Dictionary<string, Sprite> sprites)
    {
        Texture = texture;
        List = list;
        this.sprites = sprites;
    }

    public Texture Texture { get; }

    /// <summary>The list that the sprites were cut by.</summary>
    public XElement? List { get; }

    public int Count => sprites.Count;

    public IEnumerable<string> Names => sprites.Keys;

    /// <summary>
    /// A sprite by name. When the atlas has none of that name it is what <see cref="OwnPictures"/> has instead, or null with one log line.
    /// </summary>
    public Sprite? this[string name]
    {
        get
        {
            if (sprites.TryGetValue(name, out Sprite? sprite) || OwnPictures.TryReplace(name, out sprite))
            {
                return sprite;
            }

            if ((missed ??= new HashSet<string>(StringComparer.Ordinal)).Add(name))
            {
                Log.Warn($"no picture \"{name}\" among the {Count} of its sheet");
            }

            return null;
        }
    }

    public bool Has(string name) => sprites.ContainsKey(name);

    public bool TryGet(string name, [NotNullWhen(true)] out Sprite? sprite) => sprites.TryGetValue(name, out sprite);
}
