namespace Pelmora.Client;

/// <summary>Asks the player which network to sign in with, and marks the one by which they last came in.</summary>
public sealed class SocialLogin : Component
{
    /// <summary>The chosen network, or null until there is a choice.</summary>
    public static string? platform;

    internal static SceneObject Create(SceneObject? parent)
    {
        var window = new SceneObject("SocialLogin", parent);
        window.AddRect().Fill();
        window.Add<SocialLogin>();
        window.SetFirst();
        return window;
    }

    protected override void Created()
    {
        platform = null;
        Image panel = Object.Picture(BuiltInPictures.Get("Start", "SignInPanel.png"), (0, -160), Corner.Center);
        panel.Object.Text(
            Shared.Text("ChooseNetwork"),
            (0, -24), (460, 40), new Lettering(22, Color.Hex(0x7A4A21)) { Fits = true }, Corner.TopCenter, "description");
        Choice(panel, "vk", "VkButton.png", "VK", -156);
        Choice(panel, "ok", "OkButton.png", "OK", 0);
        Choice(panel, "gp", "GpButton.png", "GP", 156);
    }

    private void Choice(Image panel, string network, string sprite, string caption, float x)
    {
        Image face = panel.Object.Picture(BuiltInPictures.Get("Start", sprite), (x, 34), Corner.BottomCenter, network);
        face.Object.Text(caption, (0, 4), (130, 50), new Lettering(32) { Shadow = new Color(0, 0, 0, 0.35f) }, Corner.Center);
        if (network == LastSignIn.Network)
        {
            face.Object.Picture(BuiltInPictures.Get("Start", "Tick.png"), (3, 9), Corner.TopRight);
        }

        face.OnTap(() =>
        {
            platform = network;
            Object.Destroy();
        });
    }
}
