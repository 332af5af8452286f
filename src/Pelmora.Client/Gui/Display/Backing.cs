namespace Pelmora.Client;

/// <summary>
/// A plate behind a centred text that would otherwise stand on whatever the world shows there. It is as large as the words, and
/// gone while there are none.
/// </summary>
internal sealed class Backing : Component
{
    /// <summary>From the words to the plate's ends.</summary>
    public const float Margin = 9;

    private Label label = null!;
    private Image plate = null!;
    private float rim;
    private string? fitted;

    /// <summary>Lays one of the game's tags behind a text: "DarkTag.png", "LightTag.png" or "WoodTag.png".</summary>
    /// <param name="rim">From the words to the plate's upper and lower edge.</param>
    public static Label Lay(Label label, string tag, float rim = 1)
    {
        Backing backing = label.Object.Add<Backing>();
        backing.label = label;
        backing.rim = rim;
        backing.plate = label.Object.Parent!.Plate(BuiltInPictures.Get("Panels", tag), default, default, label.Rect.AnchorMin);
        backing.plate.Object.Index = label.Object.Index;
        backing.Follow();
        return label;
    }

    protected override void LateUpdate()
    {
        if (!ReferenceEquals(fitted, label.Text))
        {
            Follow();
        }
    }

    private void Follow()
    {
        fitted = label.Text;
        plate.Object.ActiveSelf = fitted.Length > 0;
        Vector2 words = TextLayout.Create(fitted, label.Style with { Width = label.Rect.Width }).Size;
        plate.Rect.Size = words + (2 * new Vector2(Margin, rim));
        plate.Rect.AnchoredPosition =
            label.Rect.AnchoredPosition + ((label.Rect.Size - plate.Rect.Size) * (Corner.Center - label.Rect.Pivot));
    }
}
