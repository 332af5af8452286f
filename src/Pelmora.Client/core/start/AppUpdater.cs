namespace Pelmora.Client;

/// <summary>Tells that this version is too old, and where to get the new one. There is no way past it.</summary>
public sealed class AppUpdater : Component
{
    /// <summary>The version file: its texts in both languages.</summary>
    public Json info = new();

    private Label description = null!;

    internal static SceneObject Create(SceneObject? parent)
    {
        var window = new SceneObject("AppUpdater", parent);
        window.AddRect().Fill();
        window.Add<AppUpdater>();
        return window;
    }

    protected override void Created()
    {
        Image panel = Object.Picture(BuiltInPictures.Get("Start", "UpdatePanel.png"), (0, -194), Corner.Center);
        description = panel.Object.Text("", (0, 40), (540, 200), new Lettering(24, Color.Hex(0x7A4A21)), Corner.Center, "description");
        Image button = panel.Object.Picture(BuiltInPictures.Get("Start", "Button.png"), (0, 30), Corner.BottomCenter, "updateButton");
        button.Object.Text(Shared.BuiltIn("Update", "Обновить"), (0, 3), (190, 40), new Lettering(26, Ink.Brown), Corner.Center);
        button.OnTap(static () => Links.Open(GameSettings.Current.DownloadPage, opened: Desktop.Quit));
    }

    protected override void Started()
    {
        description.Text =
            Shared.BuiltIn("An update has been released, please update the game:\n", "Вышло обновление, пожалуйста обновите игру:\n") +
            info.TextOf(Shared.BuiltIn("info_english", "info_russian"));
        description.Fit();
    }
}
