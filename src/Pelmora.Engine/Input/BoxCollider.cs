/*
 * Tests a point in the object's own space against an unrotated box centred on Offset, edges
 * included.
 */
namespace Pelmora.Engine;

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
