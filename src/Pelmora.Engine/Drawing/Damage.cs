namespace Pelmora.Engine;

/// <summary>
/// Finds the parts of the picture that differ from the last frame, so that only they are drawn again: most of a place stands still while
/// somebody walks through it. Without a graphics card the game depends on it.
/// </summary>
internal sealed class Damage
{
    private const int MostBoxes = 24;

    // Each box costs some draw calls of its own: so many pixels more cost about the same.
    private const long CheapWaste = 4000;

    // Beyond this part of the surface one pass over everything is cheaper.
    private const float LargestPart = 0.6f;

    private readonly List<Box> boxes = [];
    private bool[] met = new bool[512];

    // The part of the surface that still shows the frame before.
    private Box kept;

    /// <summary>What has to be drawn again. No two boxes overlap.</summary>
    public IReadOnlyList<Box> Boxes => boxes;

    public bool IsWhole { get; private set; }

    /// <summary>Everything has to be drawn again.</summary>
    public void TakeAll(Recording now, in Box surface)
    {
        foreach (ref Stroke stroke in now.Strokes)
        {
            stroke.Box = now.Measure(stroke);
        }

        TakeWhole(surface);
    }

    /// <summary>Compares two frames. The picture of the first is taken to have slid by so many whole pixels.</summary>
    public void Find(Recording before, Recording now, in Box surface, Vector2 slide)
    {
        kept = surface.Moved(slide).Within(surface);
        boxes.Clear();
        IsWhole = false;
        Span<Stroke> old = before.Strokes;
        if (met.Length < old.Length)
        {
            met = new bool[old.Length * 2];
        }

        Array.Clear(met, 0, old.Length);
        int last = -1;
        foreach (ref Stroke stroke in now.Strokes)
        {
            if (stroke.Before < 0)
            {
                stroke.Box = now.Measure(stroke);
                Add(stroke.Box);
                continue;
            }

            // Of two things that have changed their order, the one that comes later now counts as changed.
            ref Stroke was = ref old[stroke.Before];
            met[stroke.Before] = true;
            bool inOrder = stroke.Before > last;
            last = Math.Max(last, stroke.Before);
            Space space = before.SpaceOf(was);
            bool same = now.SpaceOf(stroke) == space with { Start = space.Start + slide } && now.ClipOf(stroke) == before.ClipOf(was)
                && now.BytesOf(stroke).SequenceEqual(before.BytesOf(was));
            stroke.Box = same && slide == default ? was.Box : now.Measure(stroke);
            if (!same || !inOrder)
            {
                Add(was.Box.Moved(slide));
                Add(stroke.Box);
            }
        }

        for (int i = 0; i < old.Length; i++)
        {
            if (!met[i])
            {
                Add(old[i].Box.Moved(slide));
            }
        }

        // What has slid into view: a strip at one side, and one above or below the rest.
        AddAsItIs(surface with { Right = kept.Left });
        AddAsItIs(surface with { Left = kept.Right });
        AddAsItIs(kept with { Bottom = surface.Bottom, Top = kept.Bottom });
        AddAsItIs(kept with { Bottom = kept.Top, Top = surface.Top });
        long area = 0;
        foreach (Box box in boxes)
        {
            area += box.Area;
        }

        if (kept.IsEmpty || area > surface.Area * LargestPart)
        {
            TakeWhole(surface);
        }
    }

    /// <summary>These parts have to be drawn again as well.</summary>
    public void Add(IReadOnlyList<Box> parts)
    {
        for (int i = 0; i < parts.Count && !IsWhole; i++)
        {
            Add(parts[i]);
        }
    }

    private void TakeWhole(in Box surface)
    {
        boxes.Clear();
        boxes.Add(surface);
        IsWhole = true;
    }

    private void AddAsItIs(in Box box)
    {
        if (!box.IsEmpty)
        {
            boxes.Add(box);
        }
    }

    private void Add(Box box)
    {
        box = box.Within(kept);
        if (box.IsEmpty)
        {
            return;
        }

        // Two boxes become one when they overlap, when that adds little, or when there are too many.
        while (true)
        {
            int nearest = -1;
            long leastWaste = boxes.Count < MostBoxes ? CheapWaste : long.MaxValue;
            for (int i = 0; i < boxes.Count; i++)
            {
                Box other = boxes[i];
                long waste = box.Touches(other) ? 0 : box.With(other).Area - box.Area - other.Area;
                if (waste <= leastWaste)
                {
                    (nearest, leastWaste) = (i, waste);
                }
            }

            if (nearest < 0)
            {
                boxes.Add(box);
                return;
            }

            box = box.With(boxes[nearest]);
            boxes.RemoveAt(nearest);
        }
    }
}
