using System.Numerics;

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

public sealed class BoxCollider : Collider
{
    public Vector2 Offset { get; set; }

    public Vector2 Size { get; set; }

    public override bool Contains(Vector2 local)
    {
        Vector2 away = Vector2.Abs(local - Offset);
        return away.X <= Size.X / 2 && away.Y <= Size.Y / 2;
    }
}

public sealed class CircleCollider : Collider
{
    public Vector2 Offset { get; set; }

    public float Radius { get; set; }

    public override bool Contains(Vector2 local) => Vector2.DistanceSquared(local, Offset) <= Radius * Radius;
}
