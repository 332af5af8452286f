/*
 * Keeps drawables sorted by key in one array and draws those that touch the view. Add and Remove
 * only note a change: newcomers wait in a list, and removed items leave null gaps. Merge sorts in
 * the former and closes the latter; it has to run before Draw, which takes each slot below the
 * count as filled. A drawable's Place holds its layer and index, so a sorted one is found without
 * a search.
 */
namespace Pelmora.Engine;

/// <summary>
/// The drawables of one sorting layer in their order. They are boxed in blocks, so that a block outside the view costs one look.
/// </summary>
internal sealed class SortedLayer(string name)
{
    private const int BlockLength = 32;

    private readonly List<Drawable> added = [];
    private Drawable?[] items = new Drawable?[64];
    private Drawable?[] spare = new Drawable?[64];
    private Block[] blocks = new Block[2];
    private int count;
    /// <summary>
    /// The lowest index emptied since the last merge; int.MaxValue means that there is no gap.
    /// </summary>
    private int firstGap = int.MaxValue;

    public string Name => name;

    public void Add(Drawable drawable)
    {
        drawable.Place.Layer = this;
        // A negative index marks a drawable that still waits: Remove then looks for it in the
        // list, and TryMove refuses it.
        drawable.Place.Index = -1;
        added.Add(drawable);
    }

    public void Remove(WorldPlace place)
    {
        if (place.Index >= 0)
        {
            items[place.Index] = null;
            firstGap = Math.Min(firstGap, place.Index);
        }
        else
        {
            added.RemoveAll(waiting => waiting.Place == place);
        }

        place.Layer = null;
    }

    /// <summary>Takes a new key and box in place; false when the order changes by it.</summary>
    public bool TryMove(WorldPlace place, in (long, int) key)
    {
        int at = place.Index;
        if (at < 0)
        {
            return false;
        }

        // A new key must lie strictly between its neighbours: between (3, 0) and (8, 0), (5, 0)
        // fits but (8, 0) doesn't. A gap compares as null, which also counts as a refusal.
        if (key != place.Key
            && ((at > 0 && !(items[at - 1]?.Place.Key.CompareTo(key) < 0))
                || (at + 1 < count && !(items[at + 1]?.Place.Key.CompareTo(key) > 0))))
        {
            return false;
        }

        place.Key = key;
        blocks[at / BlockLength].IsOld = true;
        return true;
    }

    /// <summary>Closes the gaps and sorts in what was added.</summary>
    public void Merge()
    {
        if (added.Count == 0 && firstGap == int.MaxValue)
        {
            return;
        }

        added.Sort(static (a, b) => a.Place.Key.CompareTo(b.Place.Key));
        if (spare.Length < count + added.Count)
        {
            spare = new Drawable?[(count + added.Count) * 2];
        }

        int next = 0;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            if (items[i] is not { } item)
            {
                continue;
            }

            // Old items 2, gap, 6 and a waiting 4 become 2, 4, 6. On equal keys the item already
            // sorted stays in front.
            while (next < added.Count && added[next].Place.Key.CompareTo(item.Place.Key) < 0)
            {
                Put(added[next++], kept++);
            }

            Put(item, kept++);
        }

        while (next < added.Count)
        {
            Put(added[next++], kept++);
        }

        added.Clear();
        // This array is the next spare, so it must keep no old drawables beyond what a later merge
        // overwrites.
        Array.Clear(items, 0, count);
        (items, spare) = (spare, items);
        count = kept;
        firstGap = int.MaxValue;
        // Rounds up: 64 slots need 2 blocks, 65 need 3.
        int needed = ((items.Length - 1) / BlockLength) + 1;
        if (blocks.Length < needed)
        {
            blocks = new Block[needed];
        }

        for (int i = 0; i * BlockLength < count; i++)
        {
            blocks[i].IsOld = true;
        }
    }

    public void Draw(Painter painter, Recording recording, Vector2 from, Vector2 to)
    {
        for (int first = 0; first < count; first += BlockLength)
        {
            int end = Math.Min(first + BlockLength, count);
            ref Block block = ref blocks[first / BlockLength];
            // Boxes are measured only here, so many moves between two drawings cost one measuring.
            if (block.IsOld)
            {
                block = Around(first, end);
            }

            if (!Touch(block.From, block.To, from, to))
            {
                continue;
            }

            for (int i = first; i < end; i++)
            {
                Drawable drawable = items[i]!;
                if (Touch(drawable.Place.From, drawable.Place.To, from, to) && drawable.Enabled)
                {
                    Renderer.Draw(drawable, painter, recording, drawable.Object.WorldMatrix);
                }
            }
        }
    }

    private static bool Touch(Vector2 from, Vector2 to, Vector2 otherFrom, Vector2 otherTo) =>
        from.X < otherTo.X && to.X > otherFrom.X && from.Y < otherTo.Y && to.Y > otherFrom.Y;

    private void Put(Drawable drawable, int index)
    {
        spare[index] = drawable;
        drawable.Place.Index = index;
    }

    private Block Around(int first, int end)
    {
        Vector2 from = items[first]!.Place.From;
        Vector2 to = items[first]!.Place.To;
        for (int i = first + 1; i < end; i++)
        {
            from = Vector2.Min(from, items[i]!.Place.From);
            to = Vector2.Max(to, items[i]!.Place.To);
        }

        // IsOld stays false, which marks the box as measured.
        return new Block { From = from, To = to };
    }

    private struct Block
    {
        public Vector2 From;
        public Vector2 To;
        public bool IsOld;
    }
}
