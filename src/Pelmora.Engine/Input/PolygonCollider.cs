namespace Pelmora.Engine;

/// <summary>Any shape; what lies within two outlines at once is a hole.</summary>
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
    public void TakeOutline(Sprite sprite, float tolerance) => Paths = SpriteOutline.Of(sprite, tolerance);
}
