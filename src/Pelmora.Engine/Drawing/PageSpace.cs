/*
 * Keeps only the bookkeeping of a page: shelves stacked without holes from y = 0, each with a
 * sorted list of free stretches. TryTake picks or opens a shelf and cuts a piece from a gap;
 * GiveBack returns the piece and merges gaps, then empty shelves. A shelf in use is never split or
 * joined, so its y stays valid for giving back.
 */
namespace Pelmora.Engine;

/// <summary>Allocates rectangles on a square page: in shelves over its whole width, each for things of about the same height.</summary>
internal sealed class PageSpace(int side)
{
    private const int HeightStep = 16;

    private readonly List<Shelf> shelves = [];

    public bool IsEmpty => shelves.Count == 0;

    private int Top => shelves.Count == 0 ? 0 : shelves[^1].Y + shelves[^1].Height;

    public bool TryTake(int width, int height, out int x, out int y)
    {
        // Rounded up to whole steps: a height of 20 wants 32, and the first search then accepts
        // shelves up to 32 + 8 + 16 = 56 high, which limits the waste.
        int wanted = (height + HeightStep - 1) / HeightStep * HeightStep;
        Shelf? shelf = Lowest(width, height, wanted + (wanted / 4) + HeightStep);
        if (shelf is null && Top + wanted <= side && width <= side)
        {
            shelf = new Shelf(Top, wanted);
            shelf.Gaps.Add((0, side));
            shelves.Add(shelf);
        }

        // With no room for a new shelf, any shelf that is high enough will do, however much height
        // is lost.
        shelf ??= Lowest(width, height, side);
        if (shelf is null)
        {
            x = y = 0;
            return false;
        }

        // Only an empty shelf can be split: one of 96 for a wanted 32 becomes 32 and an empty 64
        // right after it.
        if (shelf.IsEmptyFor(side) && shelf.Height > wanted * 2)
        {
            var rest = new Shelf(shelf.Y + wanted, shelf.Height - wanted);
            rest.Gaps.Add((0, side));
            shelves.Insert(shelves.IndexOf(shelf) + 1, rest);
            shelf.Height = wanted;
        }

        // Always finds one, because Lowest checked for such a gap and a new shelf is free over the
        // whole side.
        int gap = shelf.Gaps.FindIndex(free => free.To - free.From >= width);
        (int from, int to) = shelf.Gaps[gap];
        if (to - from == width)
        {
            shelf.Gaps.RemoveAt(gap);
        }
        else
        {
            shelf.Gaps[gap] = (from + width, to);
        }

        x = from;
        y = shelf.Y;
        return true;
    }

    /// <summary>
    /// Takes the position from TryTake and the same width; the height isn't needed, as y alone
    /// identifies the shelf.
    /// </summary>
    public void GiveBack(int x, int y, int width)
    {
        int index = shelves.FindIndex(shelf => shelf.Y == y);
        List<(int From, int To)> gaps = shelves[index].Gaps;
        int next = gaps.FindIndex(free => free.From > x);
        next = next < 0 ? gaps.Count : next;
        gaps.Insert(next, (x, x + width));
        // Merging with both neighbours keeps a free shelf recognisable as one gap: (0, 10) and
        // (30, 64) with 10 to 30 returned become (0, 64).
        if (next + 1 < gaps.Count && gaps[next + 1].From == x + width)
        {
            gaps[next] = (x, gaps[next + 1].To);
            gaps.RemoveAt(next + 1);
        }

        if (next > 0 && gaps[next - 1].To == x)
        {
            gaps[next - 1] = (gaps[next - 1].From, gaps[next].To);
            gaps.RemoveAt(next);
        }

        if (shelves[index].IsEmptyFor(side))
        {
            JoinEmpty(index);
        }
    }

    private void JoinEmpty(int index)
    {
        if (index + 1 < shelves.Count && shelves[index + 1].IsEmptyFor(side))
        {
            shelves[index].Height += shelves[index + 1].Height;
            shelves.RemoveAt(index + 1);
        }

        if (index > 0 && shelves[index - 1].IsEmptyFor(side))
        {
            // The index is lowered first, so index + 1 is the shelf that was just emptied.
            shelves[--index].Height += shelves[index + 1].Height;
            shelves.RemoveAt(index + 1);
        }

        // An empty last shelf is dropped, which lowers Top and lets the next shelf there have
        // another height.
        if (index == shelves.Count - 1)
        {
            shelves.RemoveAt(index);
        }
    }

    private Shelf? Lowest(int width, int height, int highest)
    {
        Shelf? best = null;
        foreach (Shelf shelf in shelves)
        {
            if (shelf.Height >= height && shelf.Height <= highest && (best is null || shelf.Height < best.Height)
                && shelf.Gaps.Exists(free => free.To - free.From >= width))
            {
                best = shelf;
            }
        }

        return best;
    }

    private sealed class Shelf(int y, int height)
    {
        public int Y => y;

        public int Height { get; set; } = height;

        /// <summary>Free stretches from left to right.</summary>
        public List<(int From, int To)> Gaps { get; } = [];

        public bool IsEmptyFor(int side) => Gaps.Count == 1 && Gaps[0] == (0, side);
    }
}
