namespace Pelmora.Client;

/// <summary>A place or a size in a layout, written as a pair: <c>at: (24, 128), size: (252, 40)</c>.</summary>
public readonly record struct Pair(float X, float Y)
{
    public static implicit operator Pair((float X, float Y) pair) => new(pair.X, pair.Y);

    public static implicit operator Pair(Vector2 vector) => new(vector.X, vector.Y);

    public static implicit operator Vector2(Pair pair) => new(pair.X, pair.Y);
}

/// <summary>What an element is placed on. Objects and their components (a picture, a button) serve alike.</summary>
public readonly record struct Base(SceneObject? Object)
{
    public static implicit operator Base(SceneObject thing) => new(thing);

    public static implicit operator Base(Component component) => new(component.Object);
}
