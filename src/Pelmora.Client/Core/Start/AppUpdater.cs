namespace Pelmora.Client;

/// <summary>
/// Tells that this version is too old, and leads to the page that has the new one, if the settings name any. There is no way past it.
/// </summary>
public sealed class AppUpdater : Component
{
    /// <summary>The version file: its texts in both languages.</summary>
    public Json info = new();

    private Label description = null!;

    private static bool HasPage => GameSettings.Current.DownloadPage.Length > 0;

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
        description = panel.Object.Text("", (0, 40), (460, 200), new Lettering(22, Color.Hex(0x7A4A21)), Corner.Center, "description");
        Image button = panel.Object.Picture(BuiltInPictures.Get("Start", "Button.png"), (0, 30), Corner.BottomCenter, "updateButton");
        string caption = Shared.Text(HasPage ? "UpdateGame" : "CloseGame");
        button.Object.Text(caption, (0, 3), (190, 40), new Lettering(26, Ink.Brown), Corner.Center);
        button.OnTap(HasPage ? static () => Links.Open(GameSettings.Current.DownloadPage, opened: Desktop.Quit) : Desktop.Quit);
    }

    protected override void Started()
    {
        description.Text = $"{Shared.Text("UpdateIsOut")}\n{info.TextOf(GameManager.language == "ru" ? "info_russian" : "info_english")}";
        if (!HasPage)
        {
            description.Text += "\n" + Shared.Text("UpdateIsElsewhere");
        }

        description.Fit();
    }
}
