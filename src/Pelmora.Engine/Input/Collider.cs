namespace Pelmora.Engine;

/// <summary>A shape that world taps can hit. It follows its object, mirrored and scaled with it.</summary>
public abstract class Collider : Component
{
    private static readonly List<Collider> all = [];

    /// <summary>In the order of creation.</summary>
    internal static IReadOnlyList<Collider> All => all;

    /// <summary>Is this point of the own space inside?</summary>
    public abstract bool Contains(Vector2 local);

    protected override void Created() => all.Add(this);

    protected override void Destroyed() => all.Remove(this);
}
