using System.Numerics;

namespace Pelmora.Engine;

/// <summary>A shape that world taps can hit. It follows its object, mirrored and scaled with it.</summary>
public abstract class Collider : Component
{
    /// <summary>Is this point of the own space inside?</summary>
    public abstract bool Contains(Vector2 local);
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

public sealed class PolygonCollider : Collider
{
    /// <summary>One or more closed outlines.</summary>
    public IReadOnlyList<Vector2[]> Paths { get; set; } = [];

    public override bool Contains(Vector2 local)
    {
        bool inside = false;
        foreach (Vector2[] path in Paths)
        {
            for (int i = 0, before = path.Length - 1; i < path.Length; before = i++)
            {
                Vector2 a = path[i];
                Vector2 b = path[before];
                if ((a.Y > local.Y) != (b.Y > local.Y) && local.X < ((b.X - a.X) * (local.Y - a.Y) / (b.Y - a.Y)) + a.X)
                {
                    inside = !inside;
                }
            }
        }

        return inside;
    }

    /// <summary>The outline of a sprite's visible part, simplified to this tolerance in units.</summary>
    public void TakeOutline(Sprite sprite, float tolerance) => throw new NotImplementedException();
}

/// <summary>Finds what lies under a point of the world.</summary>
public static class Picking
{
    /// <summary>
    /// All colliders under the point, the front-most drawn first: by the sorting of the nearest drawable on the collider's object or
    /// above it, then by nearer z, then the newer.
    /// </summary>
    public static IReadOnlyList<Collider> At(Vector2 point) => throw new NotImplementedException();
}
