namespace Pelmora.Artwork;

/// <summary>
/// Keeps the atlases drawn last, because a texture and its list are asked for one after the other and come from one drawing.
/// </summary>
public sealed class RecentAtlases(int most = 24)
{
    private readonly Lock gate = new();
    private readonly LinkedList<(string Address, Lazy<Atlas?> Atlas)> newestFirst = [];

    /// <summary>The atlas of an address; <paramref name="draw"/> runs once however many ask at the same time.</summary>
    public Atlas? Get(string address, Func<string, Atlas?> draw)
    {
        Lazy<Atlas?>? atlas = null;
        lock (gate)
        {
            for (var node = newestFirst.First; node != null; node = node.Next)
            {
                if (node.Value.Address == address)
                {
                    atlas = node.Value.Atlas;
                    break;
                }
            }

            if (atlas == null)
            {
                atlas = new Lazy<Atlas?>(() => draw(address));
                newestFirst.AddFirst((address, atlas));
                if (newestFirst.Count > most)
                {
                    newestFirst.RemoveLast();
                }
            }
        }

        return atlas.Value;
    }
}
