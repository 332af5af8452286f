using System.Numerics;

namespace Pelmora.Engine;

public sealed class CircleCollider : Collider
{
    public Vector2 Offset { get; set; }

    public float Radius { get; set; }

    public override bool Contains(Vector2 local) => Vector2.DistanceSquared(local, Offset) <= Radius * Radius;
}
