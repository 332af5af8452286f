namespace Pelmora.Client;

/// <summary>Takes taps on head and torso, wherever the movement has brought them, or on the pumpkin that hides them.</summary>
internal sealed class MannequinCollider : Collider
{
    public Mannequin? Body { get; set; }

    public override bool Contains(Vector2 local) => Body is { Picture.IsHidden: true }
        ? Vector2.Distance(local, Player.PumpkinMiddle) <= Player.PumpkinMiddle.Y
        : Touches("Head", round: true, local) || Touches("Body", round: false, local);

    private bool Touches(string container, bool round, Vector2 local)
    {
        if (Body?["Skin", container] is not { Sprite: { } sprite } slot
            || !Matrix3x2.Invert(Body.Picture.Joints[slot.Joint], out Matrix3x2 back))
        {
            return false;
        }

        Vector2 half = sprite.Units / 2;
        Vector2 away = (Vector2.Transform(local, back) + (sprite.Pivot * sprite.Units) - half) / half;
        return round ? away.LengthSquared() <= 1 : Math.Abs(away.X) <= 1 && Math.Abs(away.Y) <= 1;
    }
}
