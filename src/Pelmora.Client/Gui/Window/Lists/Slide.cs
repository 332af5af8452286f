namespace Pelmora.Client;

/// <summary>The glide with which every list moves its content. A new one goes on from where the last has got to.</summary>
internal sealed class Slide(Component owner, RectTransform content)
{
    private const double Seconds = 0.5;

    private static int made;

    private readonly string key = $"slide{++made}";

    public void To(Vector2 target, Action? arrived) =>
        Tweens.Start(key, content.AnchoredPosition, target, Seconds, Ease.CubicOut,
            place => content.AnchoredPosition = place, arrived, owner);

    public void Jump(Vector2 target)
    {
        Tweens.Stop(key);
        content.AnchoredPosition = target;
    }
}
