using System.Collections.Concurrent;

namespace Pelmora.Artwork;

/// <summary>
/// A texture and its list are asked for one after the other, often at the same time, and come from one drawing: the first
/// who asks draws it, and it is forgotten once both halves are handed out.
/// </summary>
public sealed class AtlasKeeper(Func<string, Atlas?> draw)
{
    private readonly ConcurrentDictionary<string, Lazy<Atlas?>> drawn = new();
    private readonly ConcurrentDictionary<string, string> halfGiven = new();

    /// <summary>The file behind an address ending in ".crn", ".png" or ".xml"; null for what isn't drawn here.</summary>
    public byte[]? File(string address)
    {
        int dot = address.LastIndexOf('.');
        string ending = dot < 0 ? "" : address[dot..];
        if (ending is not (".crn" or ".png" or ".xml"))
        {
            return null;
        }

        string name = address[..dot];
        string half = ending == ".xml" ? "list" : "picture";
        Atlas? atlas = drawn.GetOrAdd(name, key => new Lazy<Atlas?>(() => draw(key))).Value;
        if (atlas == null || (halfGiven.TryGetValue(name, out string? given) && given != half))
        {
            drawn.TryRemove(name, out _);
            halfGiven.TryRemove(name, out _);
        }
        else
        {
            halfGiven[name] = half;
        }

        return half == "list" ? atlas?.List : atlas?.Png;
    }
}
