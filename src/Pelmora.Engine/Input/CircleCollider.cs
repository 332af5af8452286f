namespace Pelmora.Engine;

public sealed class CircleCollider : Collider
{
    public Vector2 Offset { get; set; }

    public float Radius { get; set; }

    /// <summary>Gives an object the circle that is as wide as its picture.</summary>
    public static void Around(Sprite picture, SceneObject owner)
    {
        CircleCollider touch = owner.Add<CircleCollider>();
        touch.Offset = (new Vector2(0.5f) - picture.Pivot) * picture.Units;
        touch.Radius = picture.Units.X / 2;
    }

    public override bool Contains(Vector2 local) => Vector2.DistanceSquared(local, Offset) <= Radius * Radius;
}
