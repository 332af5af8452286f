namespace Pelmora.Client;

/// <summary>Where a new player chooses the language, before there is an avatar.</summary>
public sealed class LanguageSelection : SceneScript
{
    private Backdrop? background;

    protected override void Started() => StartRoutine(Build());

    private IEnumerator Build()
    {
        AssetsManager assets = AssetsManager.instance;
        m_progress = 0.1;
        yield return assets.parallelLoad(
        [
            assets.LoadSheet("Gears", "//GUIElements//GearsAtlas"),
            assets.LoadSheet("LanguageBkg", "//GUIElements//LanguageBkgAtlas"),
            assets.LoadSheet("LanguagesGUI", "//GUIElements//LanguagesGUI"),
        ]);
        if (Shared.Sheet("LanguagesGUI") is null)
        {
            Main.instance.showErrorNotif(Shared.Text("NoWorld"), static () => Main.instance.Travel(nameof(LanguageSelection)));
            yield break;
        }

        background = Backdrop.Lay(GameManager.instance.windowsGUI, Shared.Sheet("LanguageBkg")?["LanguageBkg.png"]);
        Image wordMark = GameManager.instance.windowsGUI.Picture(BuiltInPictures.Get("Start", "Logo.png"), (0, 292), Corner.Center, "logo");
        wordMark.Rect.Size *= 0.5f;
        m_progress = 0.2;
        yield return null;
        Offer();
        yield return null;
        m_progress = 1;
        m_isDone = true;
    }

    private void Offer() => GUIManager.addWindow<LanguagesSelect>().languageSelectedEvent.Add(onLanguageSelected);

    /// <summary>Turns the gears until the server has answered. If it doesn't, the player can choose again.</summary>
    private void onLanguageSelected(string code)
    {
        SceneObject gears = BusyGears.Show(background!.Object);
        SocketDataCommunication.Ask("firstSetLanguage", ("language", code))?.Else(_ =>
        {
            gears.Destroy();
            Offer();
        });
    }
}
