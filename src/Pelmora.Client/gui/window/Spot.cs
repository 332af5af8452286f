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
