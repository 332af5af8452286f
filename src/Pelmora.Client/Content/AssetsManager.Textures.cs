using System.Globalization;
using System.Xml.Linq;

namespace Pelmora.Client;

/// <summary>Textures and the sprites that their lists cut out of them, each made once.</summary>
public sealed partial class AssetsManager
{
    /// <summary>Files of at least this size are unpacked on other threads.</summary>
    private const int LargeFile = 50_000;

    private static readonly byte[] pngMark = [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];

    /// <summary>Half of the cores: forty pictures at once would leave none for the frames.</summary>
    private static readonly TaskScheduler unpackers =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(2, Environment.ProcessorCount / 2)).ConcurrentScheduler;

    private readonly Dictionary<string, Texture> textures = new(StringComparer.Ordinal);
    private readonly Dictionary<string, XElement> xml = new(StringComparer.Ordinal);
    private readonly Dictionary<int, Atlas> atlases = [];

    // Textures that are being unpacked, or are unpacked and weren't read yet.
    private readonly Dictionary<string, Task<Texture?>> unpacking = new(StringComparer.Ordinal);

    // How many callers of Claim still want a texture.
    private readonly Dictionary<string, int> claims = new(StringComparer.Ordinal);

    /// <summary>How many textures are in memory.</summary>
    internal int TexturesHeld => textures.Count + unpacking.Count;

    /// <summary>The pivot of a sprite in an atlas list; (0, 0) when the list has none of that name.</summary>
    public static Vector2 getImagePivot(XElement xml, string imageName) =>
        xml.Elements("SubTexture").FirstOrDefault(entry => (string?)entry.Attribute("name") == imageName) is { } found
            && TryPivot(found, out Vector2 pivot) ? pivot : Vector2.Zero;

    public Texture? getTexture(string key)
    {
        if (textures.TryGetValue(key, out Texture? texture) && texture.IsAlive)
        {
            return texture;
        }

        if (unpacking.Remove(key, out Task<Texture?>? ahead))
        {
            return Take(key, ahead.GetAwaiter().GetResult());
        }

        CatchUp(key);
        return storage.Has(key) ? Take(key, Unpack(key)) : null;
    }

    public XElement? getXML(string key)
    {
        if (xml.TryGetValue(key, out XElement? list))
        {
            return list;
        }

        CatchUp(key);
        if (key.Length == 0 || storage.Read(key) is not { } file)
        {
            return null;
        }

        list = ReadList(file);
        if (list is null)
        {
            Invalidate(key);
            return null;
        }

        xml[key] = list;
        return list;
    }

    /// <summary>The sprites of a texture; without a list, one sprite of that name that is the whole texture.</summary>
    public Atlas? ParseAtlas(string textureName, string xmlName, string spriteName = "")
    {
        XElement? list = getXML(xmlName);
        return ParseAtlas(getTexture(textureName), list, list is null ? spriteName : "");
    }

    /// <summary>The sprites of a texture that needs its list: without that, it would count as one big picture from then on.</summary>
    public Atlas? ParseSheet(string textureName, string xmlName) =>
        getXML(xmlName) is { } list ? ParseAtlas(getTexture(textureName), list) : null;

    public Atlas? ParseAtlas(Texture? texture, XElement? xml, string spriteName = "")
    {
        if (texture is null)
        {
            return null;
        }

        if (!atlases.TryGetValue(texture.ID, out Atlas? atlas))
        {
            atlases[texture.ID] = atlas = Cut(texture, xml, spriteName);
        }

        return atlas;
    }

    /// <summary>Cuts a texture by its list. An entry that isn't whole is left out, with a log line.</summary>
    internal static Atlas Cut(Texture texture, XElement? list, string spriteName = "")
    {
        var sprites = new Dictionary<string, Sprite>(StringComparer.Ordinal);
        if (list is null)
        {
            sprites[spriteName] = Sprite.Whole(texture, spriteName);
            return new Atlas(texture, null, sprites);
        }

        foreach (XElement entry in list.Elements("SubTexture"))
        {
            if (TryNumber(entry, "x", out float x) && TryNumber(entry, "y", out float y) && TryNumber(entry, "width", out float width)
                && TryNumber(entry, "height", out float height) && TryPivot(entry, out Vector2 pivot)
                && (string?)entry.Attribute("name") is { } name)
            {
                float density = TryNumber(entry, "density", out float finer) && finer > 1 ? finer : 1;
                var from = new Vector2(x, texture.Height - y - height);
                sprites.TryAdd(name,
                    new Sprite(texture, name, from, new Vector2(width, height) / density, pivot, density) { Border = Border(entry) });
            }
            else
            {
                string named = (string?)entry.Attribute("name") ?? "";
                Log.Warn($"the entry \"{named[..Math.Min(named.Length, 80)]}\" of a sheet's list isn't whole");
            }
        }

        return new Atlas(texture, list, sprites);
    }

    private static Texture? Unpack(byte[] file, string name) =>
        file.AsSpan().StartsWith(pngMark) ? Texture.FromPng(file, name) : CrunchedTexture.Read(file, name);

    private Texture? Unpack(string key) => storage.Read(key) is { } file ? Unpack(file, key) : null;

    private Texture? Take(string key, Texture? texture)
    {
        if (texture is null)
        {
            Invalidate(key);
        }
        else
        {
            textures[key] = texture;
        }

        return texture;
    }

    /// <summary>Keeps count of who loads these textures, so that the last <see cref="GiveUp"/> can free what was never read.</summary>
    internal void Claim(string[] keys)
    {
        foreach (string key in keys)
        {
            claims[key] = claims.GetValueOrDefault(key) + 1;
        }
    }

    /// <summary>Ends a claim. The last one frees the texture if it was unpacked but never read.</summary>
    internal void GiveUp(string[] keys)
    {
        foreach (string key in keys)
        {
            if (--claims[key] == 0 && claims.Remove(key) && unpacking.Remove(key, out Task<Texture?>? unread))
            {
                unread.ContinueWith(static done => done.Result?.Destroy(), TaskContinuationOptions.OnlyOnRanToCompletion);
            }
        }
    }

    /// <summary>Begins to unpack a large texture that will be wanted soon, if the cache holds it already.</summary>
    internal void UnpackAhead(string key, string url)
    {
        if (IsCurrent(key, url))
        {
            BeginUnpacking(key);
        }
    }

    /// <summary>Starts to unpack a large texture on another thread. Null if it is small or in memory already.</summary>
    private Task<Texture?>? BeginUnpacking(string key)
    {
        if (storage.LengthOf(key) < LargeFile || textures.GetValueOrDefault(key) is { IsAlive: true })
        {
            return null;
        }

        return unpacking.GetValueOrDefault(key) ??
            (unpacking[key] = Task.Factory.StartNew(() => Unpack(key), CancellationToken.None, TaskCreationOptions.None, unpackers));
    }

    /// <summary>Unpacks a large texture on another thread, so that reading it doesn't delay a frame.</summary>
    private IEnumerator UnpackAside(string key)
    {
        if (BeginUnpacking(key) is not { } task)
        {
            yield break;
        }

        yield return Wait.Until(() => task.IsCompleted);
    }

    private static bool TryPivot(XElement entry, out Vector2 pivot)
    {
        bool whole = TryNumber(entry, "width", out float width) & TryNumber(entry, "height", out float height) &
            TryNumber(entry, "frameX", out float frameX) & TryNumber(entry, "frameY", out float frameY)
                & TryNumber(entry, "frameHeight", out float frameHeight);
        pivot = whole && width != 0 && height != 0 ? new Vector2(frameX / width, 1 - ((frameY + frameHeight) / height)) : Vector2.Zero;
        return whole;
    }

    private static bool TryNumber(XElement entry, string name, out float number)
    {
        number = 0;
        return entry.Attribute(name) is { } attribute
            && float.TryParse(attribute.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
    }

    /// <summary>Left, lower, right and upper edge of pictures that are stretched only in their middle.</summary>
    private static Vector4 Border(XElement entry)
    {
        string[] edges = ((string?)entry.Attribute("border"))?.Split(' ') ?? [];
        Span<float> widths = stackalloc float[4];
        for (int i = 0; i < edges.Length && i < 4; i++)
        {
            _ = float.TryParse(edges[i], NumberStyles.Float, CultureInfo.InvariantCulture, out widths[i]);
        }

        return new Vector4(widths);
    }
}
