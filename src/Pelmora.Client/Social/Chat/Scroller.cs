namespace Pelmora.Client;

/// <summary>Moves a content behind its mask, by the wheel and by a bar, and keeps the bar true while the content grows.</summary>
internal sealed class Scroller : Control
{
    /// <summary>A notch of the wheel goes a tenth of the way, but in a long content no farther than this part of what is seen.</summary>
    private const float LongestNotch = 0.6f;

    private bool placing;

    /// <summary>Hangs from the mask's upper left corner.</summary>
    public SceneObject Content { get; private set; } = null!;

    public ScrollBar Bar { get; private set; } = null!;

    /// <summary>How much of the content lies above the mask.</summary>
    public float Offset { get; private set; }

    public float Seen => Object.Rect!.Height;

    /// <summary>The offset at which the content's end is seen.</summary>
    public float End => MathF.Max(0, Content.Rect!.Height - Seen);

    public Signal Moved { get; } = new();

    public static Scroller On(SceneObject mask, ScrollBar bar, string contentName)
    {
        Scroller scroller = mask.Add<Scroller>();
        mask.Plain("wheel", Color.Clear, default, default).Rect.Fill();
        scroller.Content = mask.Holder(contentName, corner: Corner.TopLeft);
        scroller.Bar = bar;
        bar.Changed.Add(scroller.scrollBarValue);
        return scroller;
    }

    public void MoveTo(float offset)
    {
        float end = End;
        Offset = Math.Clamp(offset, 0, end);
        Content.Rect!.AnchoredPosition = new Vector2(0, Offset);
        placing = true;
        Bar.Part = Seen / (Seen + end);
        Bar.Value = end > 0 ? 1 - (Offset / end) : 0;
        Bar.WheelStep = MathF.Min(0.1f, LongestNotch * Seen / MathF.Max(1, end));
        placing = false;
        Moved.Raise();
    }

    protected override bool WheelTurned(float notches)
    {
        Bar.Value += notches * Bar.WheelStep;
        return true;
    }

    private void scrollBarValue(float value)
    {
        if (!placing)
        {
            MoveTo((1 - value) * End);
        }
    }
}
