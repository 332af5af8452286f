namespace Pelmora.Engine;

/// <summary>Where a drawable stands among those of the world.</summary>
internal sealed class WorldPlace
{
    private static int lastBirth;

    public int Birth { get; } = ++lastBirth;

    public SortedLayer? Layer { get; set; }

    public int Index { get; set; }

    /// <summary>Order, then nearer z, then creation.</summary>
    public (long OrderAndDepth, int Birth) Key { get; set; }

    public Vector2 From { get; set; }

    public Vector2 To { get; set; }

    /// <summary>It waits to be sorted in anew.</summary>
    public bool IsQueued { get; set; }
}

/// <summary>
/// Draws the world from back to front. Only what has changed is looked at again: things that stand still cost nothing but their
/// drawing, and nothing at all outside the view.
/// </summary>
internal static class WorldPass
{
    private static readonly Dictionary<string, SortedLayer> layers = new(StringComparer.Ordinal);
    private static readonly List<Drawable> changed = [];
    private static SortedLayer[] backToFront = [];

    public static void Refresh(Drawable drawable)
    {
        WorldPlace place = drawable.Place;
        if (place.IsQueued || (place.Layer is null && drawable.Object.Canvas is not null))
        {
            return;
        }

        // Without a window nothing empties the queue, so destroyed drawables are removed here.
        if (changed.Count == changed.Capacity)
        {
            changed.RemoveAll(static waiting => !waiting.IsAlive && waiting.Place.Layer is null);
        }

        place.IsQueued = true;
        changed.Add(drawable);
    }

    /// <summary>The layers' order was set anew.</summary>
    public static void SortLayers() => backToFront = [.. layers.Values.OrderBy(static layer => SortingLayers.IndexOf(layer.Name))];

    public static void Draw(Painter painter, Recording backdrop, Recording front, Vector2 from, Vector2 to)
    {
        TakeChanges();
        int stage = SortingLayers.IndexOf(SortingLayers.Stage);
        foreach (SortedLayer layer in backToFront)
        {
            Recording recording = SortingLayers.IndexOf(layer.Name) < stage ? backdrop : front;
            painter.Begin(recording);
            layer.Draw(painter, recording, from, to);
        }
    }

    private static void TakeChanges()
    {
        for (int i = 0; i < changed.Count; i++)
        {
            Drawable drawable = changed[i];
            WorldPlace place = drawable.Place;
            place.IsQueued = false;
            SortedLayer? layer =
                drawable.IsAlive && drawable.Object is { IsActive: true, Canvas: null } ? LayerOf(drawable.SortingLayer) : null;
            if (layer is not null)
            {
                (place.From, place.To) = Renderer.Measure(drawable, drawable.Object.WorldMatrix);
            }

            var key = (((long)drawable.Order << 32) | NearerLast(drawable.Object.WorldDepth), place.Birth);
            if (layer is null || layer != place.Layer || !layer.TryMove(place, key))
            {
                place.Layer?.Remove(place);
                place.Key = key;
                layer?.Add(drawable);
            }
        }

        changed.Clear();
        foreach (SortedLayer layer in backToFront)
        {
            layer.Merge();
        }
    }

    /// <summary>A number that grows as z shrinks.</summary>
    private static uint NearerLast(float depth)
    {
        int bits = BitConverter.SingleToInt32Bits(-depth + 0f);
        return (uint)(bits < 0 ? ~bits : bits ^ int.MinValue);
    }

    private static SortedLayer LayerOf(string name)
    {
        if (!layers.TryGetValue(name, out SortedLayer? layer))
        {
            layers[name] = layer = new SortedLayer(name);
            SortLayers();
        }

        return layer;
    }
}
