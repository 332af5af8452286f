namespace Pelmora.Client;

/// <summary>A place or a size in a layout, written as a pair: <c>at: (24, 128), size: (252, 40)</c>.</summary>
public readonly record struct Spot(float X, float Y)
{
    public static implicit operator Spot((float X, float Y) pair) => new(pair.X, pair.Y);

    public static implicit operator Spot(Vector2 vector) => new(vector.X, vector.Y);

    public static implicit operator Vector2(Spot spot) => new(spot.X, spot.Y);
}

/// <summary>What an element is placed on. Objects and their components (a picture, a button) serve alike.</summary>
public readonly record struct Base(SceneObject? Object)
{
    public static implicit operator Base(SceneObject thing) => new(thing);

    public static implicit operator Base(Component component) => new(component.Object);
}

/// <summary>The point of the parent's rectangle that an element hangs from, by the same point of its own. Without one it is the lower left.</summary>
public static class Corner
{
    public static readonly Vector2 BottomLeft = new(0, 0);
    public static readonly Vector2 BottomCenter = new(0.5f, 0);
    public static readonly Vector2 BottomRight = new(1, 0);
    public static readonly Vector2 MiddleLeft = new(0, 0.5f);
    public static readonly Vector2 Center = new(0.5f, 0.5f);
    public static readonly Vector2 MiddleRight = new(1, 0.5f);
    public static readonly Vector2 TopLeft = new(0, 1);
    public static readonly Vector2 TopCenter = new(0.5f, 1);
    public static readonly Vector2 TopRight = new(1, 1);
}
