/*
 * Shows a centred sign whose picture Update turns in each frame; it has no end of its own, so
 * whoever calls Show must remove it.
 */
namespace Pelmora.Client;

/// <summary>A turning sign while files load, with a cross to give up.</summary>
internal sealed class WaitingSign : Component
{
    private Image? wheel;

    public static WaitingSign Show(SceneObject on, Action? close)
    {
        WaitingSign sign = on.Holder("waiting", corner: Corner.Center).Add<WaitingSign>();
        sign.wheel = sign.Object.Picture(Shared.Art("Refresh.png"), corner: Corner.Center);
        sign.wheel.Object.LocalScale = new Vector2(1.5f, 1.5f);
        if (close is not null)
        {
            sign.Object.Picture(Shared.Art("Close.png"), (0, -80), Corner.Center).OnTap(close);
        }

        return sign;
    }

    protected override void Update()
    {
        // At 180 degrees a second a full turn takes two seconds; the minus makes it clockwise.
        wheel.Alive()?.Object.Rotation -= (float)(180 * Frame.Delta);
    }
}
