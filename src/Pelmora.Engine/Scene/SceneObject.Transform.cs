namespace Pelmora.Engine;

/// <summary>The place of an object: position, turn and scale in its parent's space, y up. Scales may be negative and 0.</summary>
public sealed partial class SceneObject
{
    private Vector2 position;
    private float depth;
    private Matrix3x2 world = Matrix3x2.Identity;
    private bool moved = true;

    /// <summary>The rectangle of an interface element, or null for a plain object, which counts as a point.</summary>
    public RectTransform? Rect { get; private set; }

    /// <summary>The place of the own pivot, counted from the parent's pivot. z only sorts.</summary>
    public Vector3 LocalPosition
    {
        get => new(Flat(), depth);
        set
        {
            Set(ref depth, value.Z);
            Vector2 flat = value.AsVector2();
            if (Rect is { } rect)
            {
                rect.AnchoredPosition = flat - rect.AnchorPoint();
            }
            else
            {
                Set(ref position, flat);
            }
        }
    }

    public Vector2 LocalScale { get; set => Set(ref field, value); } = Vector2.One;

    /// <summary>Degrees, counter-clockwise, in the parent's space.</summary>
    public float Rotation { get; set => Set(ref field, value); }

    /// <summary>From the own space to the world's (or to the interface layer's).</summary>
    public Matrix3x2 WorldMatrix
    {
        get
        {
            if (moved)
            {
                Matrix3x2 local = LocalMatrix();
                world = Parent is { } parent ? local * parent.WorldMatrix : local;
                moved = false;
            }

            return world;
        }
    }

    public Vector3 Position
    {
        get
        {
            Matrix3x2 matrix = WorldMatrix;
            return new Vector3(matrix.M31, matrix.M32, WorldDepth);
        }

        set
        {
            Vector2 flat = value.AsVector2();
            if (Parent is { } parent)
            {
                flat = parent.FromWorld(flat);
            }

            LocalPosition = new Vector3(flat, value.Z - (Parent?.WorldDepth ?? 0));
        }
    }

    /// <summary>The scales of the object and all its parents multiplied, signs included.</summary>
    public Vector2 WorldScale => Parent is { } parent ? LocalScale * parent.WorldScale : LocalScale;

    internal float WorldDepth => depth + (Parent?.WorldDepth ?? 0);

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// <summary>A world point in the own space. A scale of 0 has no way back and gives the pivot.</summary>
    public Vector2 FromWorld(Vector2 point) =>
        Matrix3x2.Invert(WorldMatrix, out Matrix3x2 back) ? Vector2.Transform(point, back) : Vector2.Zero;

    /// <summary>The pixel of a point on an interface element, whose lower left corner is (0, 0) and whose upper right one (1, 1).</summary>
    public Vector2 OnScreen(Vector2 part) => ToWorld(Rect!.LowerLeft + (Rect.Size * part)) * Canvas!.ScaleFactor;

    /// <summary>Makes the object an interface element, if it isn't one yet.</summary>
    public RectTransform AddRect()
    {
        if (Rect is null)
        {
            Rect = new RectTransform(this);
            MarkMoved();
        }

        return Rect;
    }

    /// <summary>Changes a part of the place, and with it all that depends on it.</summary>
    internal void Set<T>(ref T part, T value)
        where T : IEquatable<T>
    {
        if (!part.Equals(value))
        {
            part = value;
            MarkMoved();
        }
    }

    internal void MarkMoved()
    {
        // A branch under a moved object is marked already: reading a child cleans its parents first.
        if (moved)
        {
            return;
        }

        moved = true;
        foreach (Component component in components)
        {
            (component as Drawable)?.Moved();
        }

        foreach (SceneObject child in children)
        {
            child.MarkMoved();
        }
    }

    private Vector2 Flat() => Rect is { } rect ? rect.AnchorPoint() + rect.AnchoredPosition : position;

    private Matrix3x2 LocalMatrix()
    {
        Vector2 at = Flat();
        if (Rotation == 0)
        {
            return new Matrix3x2(LocalScale.X, 0, 0, LocalScale.Y, at.X, at.Y);
        }

        (float sin, float cos) = MathF.SinCos(Rotation * (MathF.PI / 180));
        return new Matrix3x2(cos * LocalScale.X, sin * LocalScale.X, -sin * LocalScale.Y, cos * LocalScale.Y, at.X, at.Y);
    }
}
