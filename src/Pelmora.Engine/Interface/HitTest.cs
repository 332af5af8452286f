namespace Pelmora.Engine;

/// <summary>Finds interface elements by their place on the screen, turned, mirrored, scaled and masked as they are drawn.</summary>
internal static class HitTest
{
    /// <summary>The front-most element that takes taps there, or null. With a list, all of them, the front-most first.</summary>
    public static SceneObject? At(Vector2 screen, List<SceneObject>? all = null)
    {
        IReadOnlyList<Canvas> canvases = Canvas.All;
        SceneObject? front = null;
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (In(canvases[i], screen, all) is { } hit)
            {
                front ??= hit;
                if (!LetsWorldThrough(hit))
                {
                    return front;
                }
            }
        }

        if (all?.TrueForAll(LetsWorldThrough) == true)
        {
            all.Clear();
        }

        return null;
    }

    /// <summary>The same in one layer, whatever lies in front of it.</summary>
    public static SceneObject? In(Canvas canvas, Vector2 screen, List<SceneObject>? all = null) =>
        canvas.IsActive && canvas.IsRoot ? In(canvas.Object, canvas.FromScreen(screen), all) : null;

    /// <summary>A place of the layer in the object's own space; false when the object is scaled to nothing.</summary>
    public static bool TryPlace(SceneObject thing, Vector2 point, out Vector2 place)
    {
        bool hasArea = Matrix3x2.Invert(thing.WorldMatrix, out Matrix3x2 back);
        place = hasArea ? Vector2.Transform(point, back) : default;
        return hasArea;
    }

    private static bool LetsWorldThrough(SceneObject hit) => hit.Get<Graphic>() is { LetsWorldThrough: true };

    private static SceneObject? In(SceneObject at, Vector2 point, List<SceneObject>? all)
    {
        if (!at.ActiveSelf)
        {
            return null;
        }

        Graphic? graphic = null;
        IReadOnlyList<Component> components = at.Components;
        for (int i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Mask { Enabled: true } mask when !mask.Contains(point):
                    return null;
                case Graphic { Enabled: true, TakesTaps: true } found:
                    graphic = found;
                    break;
            }
        }

        IReadOnlyList<SceneObject> children = at.Children;
        for (int i = children.Count - 1; i >= 0; i--)
        {
            if (In(children[i], point, all) is { } hit)
            {
                return hit;
            }
        }

        if (graphic is null || !TryPlace(at, point, out Vector2 place) || !graphic.Rect.Contains(place))
        {
            return null;
        }

        all?.Add(at);
        return all is null ? at : null;
    }
}
