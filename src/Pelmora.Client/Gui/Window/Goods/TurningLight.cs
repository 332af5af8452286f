namespace Pelmora.Client;

/// <summary>The rays behind a prize, which turn slowly with the clock.</summary>
public sealed class TurningLight : Component
{
    private const float DegreesPerSecond = 18;

    /// <summary>Lays the light into the middle of an element. What is added to that later lies in front of it.</summary>
    public static TurningLight Lay(SceneObject on)
    {
        Atlas? sheet = Shared.Sheet("OpenedBoxLighting");
        return on.Picture(sheet?["OpenedBoxLighting.png"], corner: Corner.Center, name: "OpenedBoxLighting.png").Object.Add<TurningLight>();
    }

    protected override void Update() => Object.Rotation = (Object.Rotation - (DegreesPerSecond * (float)Frame.Delta)) % 360;
}
