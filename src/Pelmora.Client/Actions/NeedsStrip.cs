namespace Pelmora.Client;

/// <summary>How much is left of one of the avatar's needs.</summary>
public sealed class NeedsStrip : Component
{
    private static readonly Vector2 size = new(74, 12);

    private RectTransform? imgMasked;

    /// <summary>Moves the strip to a value out of 20, as soon as it is built.</summary>
    public IEnumerator setCount(float value)
    {
        yield return Wait.Until(() => imgMasked is not null, 30);
        imgMasked?.Size = new Vector2(value / Needs.Full * size.X, size.Y);
    }

    protected override void Started()
    {
        SceneObject bed = Object.Picture(Shared.Art("NeedsBkg.png")).Object;
        SceneObject masked = bed.Clip("stripMasked", (1, 1), size);
        masked.Picture(Shared.Art("NeedsStrip.png"));
        imgMasked = masked.Rect;
    }
}
