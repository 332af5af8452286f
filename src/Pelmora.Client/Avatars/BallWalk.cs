namespace Pelmora.Client;

/// <summary>Rolls an avatar on a ball to and fro, until it does something else.</summary>
internal sealed class BallWalk
{
    private const float Way = 0.3f;
    private const float WorldScale = 0.32f;

    private readonly Player player;
    private readonly Vector3 start;
    private readonly int facing;
    private readonly PuppetSlot slot;
    private readonly string walkKey;
    private readonly string turnKey;

    public BallWalk(Player player)
    {
        this.player = player;
        start = player.Object.LocalPosition;
        facing = Facing;
        slot = player.Body["BallWalking", "Ball"]!;
        slot.Sprite = Shared.Sheet("BallWalking")?["BallWalking.png"];

        // Previews have no id, and several may roll at a time.
        string id = player.isoID.Length > 0 ? player.isoID : Guid.NewGuid().ToString("N");
        walkKey = id + "BallWalking";
        turnKey = id + "BallRotating";
        BallWalking();
        BallRotating(0);
    }

    private int Facing => player.Object.LocalScale.X < 0 ? -1 : 1;

    public void End()
    {
        Tweens.Stop(walkKey);
        Tweens.Stop(turnKey);
        slot.Sprite = null;
        if (player.IsAlive)
        {
            player.Object.LocalPosition = start with { Z = player.Object.LocalPosition.Z };
            Turn(facing);
        }
    }

    private void BallWalking()
    {
        SceneObject thing = player.Object;

        // In windows the way is as long against the figure as in the world.
        float way = thing.Canvas is null ? Way : Way * Math.Abs(thing.LocalScale.X) / WorldScale;
        float from = thing.LocalPosition.X;
        Tweens.Start(walkKey, from, from - (way * Facing), 2, Ease.Linear,
            x => thing.LocalPosition = thing.LocalPosition with { X = x }, RollBack, player);
    }

    private void RollBack()
    {
        Turn(-Facing);
        BallWalking();
    }

    private void Turn(int side)
    {
        SceneObject thing = player.Object;
        if (GameManager.IsThere && GameManager.instance.isoEngine is { } engine && engine.getIsoObject(player.isoID) == thing)
        {
            engine.rotateIso(player.isoID, side);
        }
        else
        {
            thing.LocalScale = thing.LocalScale with { X = side * Math.Abs(thing.LocalScale.X) };
        }
    }

    private void BallRotating(float from) =>
        Tweens.Start(turnKey, from, from + 45, 1, Ease.Linear, Place, () => BallRotating((from + 45) % 360), player);

    private void Place(float degrees)
    {
        Vector2 middle = slot.Sprite is { } ball ? ball.Units * (new Vector2(0.5f) - ball.Pivot) : default;
        player.Body.Picture.Joints[slot.Joint] = Matrix3x2.CreateTranslation(-middle)
            * Matrix3x2.CreateRotation(degrees * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(0, 0.774f);
    }
}
