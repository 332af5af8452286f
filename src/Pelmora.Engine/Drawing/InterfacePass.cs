/*
 * Draws the active root canvases in list order, beginning with the last one that is both opaque
 * and active, so those before it are skipped. Each goes through DrawTree, which draws an object's
 * own drawables first and then calls itself for the active children, so that children land on top.
 * The recording's clip is shared along the way: a mask narrows it for the children, and DrawTree
 * puts it back afterwards.
 */
namespace Pelmora.Engine;

/// <summary>Draws the interface layers in the order of their hierarchies, cut by their masks.</summary>
internal static class InterfacePass
{
    public static void Draw(Painter painter, Recording recording)
    {
        IReadOnlyList<Canvas> canvases = Canvas.All;
        int first = canvases.Count - 1;
        // Without such a canvas the search ends at 0; an empty list starts at -1, which Math.Max
        // lifts to 0 below.
        while (first > 0 && canvases[first] is not { IsOpaque: true, IsActive: true })
        {
            first--;
        }

        for (int i = Math.Max(first, 0); i < canvases.Count; i++)
        {
            Canvas canvas = canvases[i];
            if (canvas.IsActive && canvas.IsRoot)
            {
                DrawTree(canvas.Object, painter, recording, Matrix3x2.CreateScale(canvas.ScaleFactor));
            }
        }
    }

    /// <summary>An object with all below it; the matrix leads from its world to the surface's pixels.</summary>
    public static void DrawTree(SceneObject at, Painter painter, Recording recording, in Matrix3x2 toPixels)
    {
        Matrix3x2 place = at.WorldMatrix * toPixels;
        Mask? mask = null;
        IReadOnlyList<Component> components = at.Components;
        // Sought before anything is drawn, because the mask may come after its image among the
        // components; of several enabled ones the last counts.
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is Mask { Enabled: true } found)
            {
                mask = found;
            }
        }

        for (int i = 0; i < components.Count; i++)
        {
            // A mask that hides its graphic holds back images only; other drawables still appear.
            if (components[i] is Drawable { Enabled: true } drawable && (mask is null || mask.ShowsGraphic || drawable is not Image))
            {
                (Vector2 from, Vector2 to) = Renderer.Measure(drawable, place);
                if (recording.Clip.Touches(from, to))
                {
                    Renderer.Draw(drawable, painter, recording, OnWholePixels(place, from));
                }
            }
        }

        IReadOnlyList<SceneObject> children = at.Children;
        if (children.Count == 0)
        {
            return;
        }

        Clip before = recording.Clip;
        if (mask is not null && at.Rect is { } rect)
        {
            Sprite? shape = at.Get<Image>()?.Sprite;
            bool plain = shape is null || shape.Size is { X: <= 1, Y: <= 1 };
            var rim = new Vector2(mask.Rim);
            Clip inner = before.Within(rect.LowerLeft + rim, rect.Size - (2 * rim), place, plain ? null : shape);
            if (inner.IsEmpty)
            {
                // The clip is still unchanged here, so nothing has to be restored.
                return;
            }

            recording.SetClip(inner);
        }

        for (int i = 0; i < children.Count; i++)
        {
            SceneObject child = children[i];
            if (child.ActiveSelf)
            {
                // The matrix goes down unchanged, since each object multiplies it by its own
                // WorldMatrix.
                DrawTree(child, painter, recording, toPixels);
            }
        }

        if (mask is not null)
        {
            recording.SetClip(before);
        }
    }

    /// <summary>Pictures at their own size would blur between two pixels.</summary>
    private static Matrix3x2 OnWholePixels(in Matrix3x2 place, Vector2 corner)
    {
        // Only unrotated places with a scale within 0.001 of 1 or -1 are moved: a corner at 10.3
        // shifts by -0.3 to 10.
        bool ownSize = place is { M12: 0, M21: 0 } && MathF.Abs(MathF.Abs(place.M11) - 1) < 1e-3f
            && MathF.Abs(MathF.Abs(place.M22) - 1) < 1e-3f;
        return ownSize
            ? place * Matrix3x2.CreateTranslation(MathF.Round(corner.X) - corner.X, MathF.Round(corner.Y) - corner.Y)
            : place;
    }
}
