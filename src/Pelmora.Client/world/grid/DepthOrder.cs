namespace Pelmora.Client;

/// <summary>Finds the order in which the things of a place are drawn, from back to front.</summary>
internal sealed class DepthOrder
{
    private readonly List<int> sorted = [];
    private DepthBox[] boxes = [];

    /// <summary>A row for each thing, with how it stands to each of the others.</summary>
    private Relation[] relations = [];
    private int[] draft = [];
    private bool[] placed = [];

    [Flags]
    private enum Relation : byte
    {
        None = 0,
        Behind = 1,
        InFront = 2,
    }

    /// <summary>The things by their places in the list, from back to front. Valid until the next call.</summary>
    public IReadOnlyList<int> Sort(List<IsoParameters> things, float cellSize)
    {
        int count = things.Count;
        if (boxes.Length != count)
        {
            (boxes, relations, draft, placed) = (new DepthBox[count], new Relation[count * count], new int[count], new bool[count]);
        }

        // Most things stand where they stood.
        for (int i = 0; i < count; i++)
        {
            var box = new DepthBox(things[i], cellSize);
            if (box != boxes[i])
            {
                boxes[i] = box;
                Compare(i);
            }
        }

        Exchange();
        sorted.Clear();
        Array.Clear(placed);
        foreach (int thing in draft)
        {
            Place(thing);
        }

        return sorted;
    }

    private Span<Relation> Row(int thing) => relations.AsSpan(thing * boxes.Length, boxes.Length);

    private void Compare(int thing)
    {
        ref readonly DepthBox box = ref boxes[thing];
        Span<Relation> row = Row(thing);
        for (int i = 0; i < row.Length; i++)
        {
            bool isBehind = DepthBox.IsBehind(box, boxes[i]);
            bool isInFront = DepthBox.IsBehind(boxes[i], box);
            row[i] = (isBehind ? Relation.Behind : 0) | (isInFront ? Relation.InFront : 0);
            relations[(i * row.Length) + thing] = (isBehind ? Relation.InFront : 0) | (isInFront ? Relation.Behind : 0);
        }
    }

    /// <summary>
    /// Many pairs may be drawn either way round. What this double loop makes of the order of registration is how places and homes
    /// were furnished to look.
    /// </summary>
    private void Exchange()
    {
        int[] order = draft;
        for (int i = 0; i < order.Length; i++)
        {
            order[i] = i;
        }

        for (int i = 0; i < order.Length; i++)
        {
            Span<Relation> row = Row(order[i]);
            for (int j = 0; j < order.Length; j++)
            {
                if ((row[order[j]] & Relation.Behind) != 0)
                {
                    (order[i], order[j]) = (order[j], order[i]);
                    row = Row(order[i]);
                }
            }
        }
    }

    /// <summary>The double loop leaves some pairs the wrong way round: here whatever must be behind a thing comes before it.</summary>
    private void Place(int thing)
    {
        if (placed[thing])
        {
            return;
        }

        placed[thing] = true;
        Span<Relation> row = Row(thing);
        foreach (int other in draft)
        {
            if (row[other] == Relation.InFront && !placed[other])
            {
                Place(other);
            }
        }

        sorted.Add(thing);
    }
}
