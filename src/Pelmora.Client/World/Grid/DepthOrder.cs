namespace Pelmora.Client;

/// <summary>
/// Finds the order in which the things of a place are drawn, from back to front. Many pairs may be drawn either way round: there
/// furniture goes by its middle, and whoever walks about by registration, so that nothing changes places as people pass.
/// </summary>
internal sealed class DepthOrder
{
    private readonly List<int> sorted = [];
    private readonly List<int> furniture = [];
    private readonly Comparison<int> byMiddle;
    private DepthBox[] boxes = [];

    /// <summary>A row for each thing, with those that must be drawn before it.</summary>
    private bool[] needs = [];
    private int[] draft = [];
    private bool[] placed = [];

    public DepthOrder() => byMiddle = (a, b) =>
        boxes[a].Middle.CompareTo(boxes[b].Middle) is var nearer and not 0 ? nearer : a.CompareTo(b);

    /// <summary>The things by their places in the list, from back to front. Valid until the next call.</summary>
    public IReadOnlyList<int> Sort(List<IsoParameters> things, float cellSize)
    {
        int count = things.Count;
        if (boxes.Length != count)
        {
            (boxes, needs, draft, placed) = (new DepthBox[count], new bool[count * count], new int[count], new bool[count]);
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

        Draft(things);
        sorted.Clear();
        Array.Clear(placed);
        foreach (int thing in draft)
        {
            Place(thing);
        }

        return sorted;
    }

    private Span<bool> NeedsOf(int thing) => needs.AsSpan(thing * boxes.Length, boxes.Length);

    private void Compare(int thing)
    {
        ref readonly DepthBox box = ref boxes[thing];
        Span<bool> own = NeedsOf(thing);
        for (int i = 0; i < own.Length; i++)
        {
            bool isBehind = DepthBox.IsBehind(box, boxes[i]);
            bool isInFront = DepthBox.IsBehind(boxes[i], box);
            own[i] = isInFront && !isBehind;
            needs[(i * own.Length) + thing] = isBehind && !isInFront;
        }
    }

    private void Draft(List<IsoParameters> things)
    {
        furniture.Clear();
        for (int i = 0; i < things.Count; i++)
        {
            if (!things[i].IsSomebody)
            {
                furniture.Add(i);
            }
        }

        furniture.Sort(byMiddle);
        int next = 0;
        for (int i = 0; i < things.Count; i++)
        {
            draft[i] = things[i].IsSomebody ? i : furniture[next++];
        }
    }

    /// <summary>Adds a thing, and before it whatever must be behind it.</summary>
    private void Place(int thing)
    {
        if (placed[thing])
        {
            return;
        }

        placed[thing] = true;
        Span<bool> behind = NeedsOf(thing);
        foreach (int other in draft)
        {
            if (behind[other] && !placed[other])
            {
                Place(other);
            }
        }

        sorted.Add(thing);
    }
}
