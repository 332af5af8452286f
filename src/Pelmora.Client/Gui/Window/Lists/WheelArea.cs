namespace Pelmora.Client;

/// <summary>Hears the wheel over a list: over its cells, and over the gaps between them.</summary>
internal sealed class WheelArea : Control
{
    private Action<float> turned = null!;

    public static void Lay(SceneObject area, Action<float> turned)
    {
        // The gaps are caught from behind, so that nothing which overlaps the area is covered.
        RectTransform rect = area.Rect!;
        SceneObject gaps = area.Parent!.Plain("gaps", Color.Clear, rect.AnchoredPosition, rect.Size, rect.Pivot).Object;
        gaps.SetFirst();
        gaps.Add<WheelArea>().turned = turned;
        WheelArea own = area.Add<WheelArea>();
        own.turned = turned;
        own.Gaps = gaps;
    }

    private SceneObject? Gaps { get; set; }

    protected override bool WheelTurned(float notches)
    {
        turned(notches);
        return true;
    }

    protected override void Destroyed() => Gaps.Alive()?.Destroy();
}
