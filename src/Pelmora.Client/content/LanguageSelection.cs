/*
 * Shows the language window over a background picture and sends the chosen code to the server.
 * Started runs Build as a routine, which loads two sheets, places the background, adds the window
 * with onLanguageSelected attached, and sets m_isDone last.
 */
namespace Pelmora.Client;

/// <summary>Where a new player chooses the language, before there is an avatar.</summary>
public sealed class LanguageSelection : SceneScript
{
    private Image? background;

    protected override void Started() => StartRoutine(Build());

    private IEnumerator Build()
    {
        AssetsManager assets = AssetsManager.instance;
        m_progress = 0.1;
        yield return assets.parallelLoad([.. Sheet("Gears", "GearsAtlas"), .. Sheet("LanguageBkg", "LanguageBkgAtlas")]);
        background = GameManager.instance.windowsGUI.Picture(
            assets.ParseAtlas("LanguageBkgTexture", "LanguageBkgXml")?["LanguageBkg.png"], corner: Corner.Center, name: "LanguageBkg.crn");
        m_progress = 0.2;
        yield return null;
        GUIManager.addWindow<LanguagesSelect>().languageSelectedEvent.Add(onLanguageSelected);
        yield return null;
        m_progress = 1;
        m_isDone = true;
    }

    /// <summary>
    /// Yields two loads for each sheet, kept under key + "Texture" and key + "Xml". ParseAtlas has
    /// to ask for exactly these names, such as "LanguageBkgTexture".
    /// </summary>
    private static IEnumerable<IEnumerator> Sheet(string key, string file)
    {
        string address = AssetsManager.Address("//GUIElements//" + file);
        yield return AssetsManager.instance.loadWWW2DTexture(key + "Texture", address + ".crn");
        yield return AssetsManager.instance.loadWWWXML(key + "Xml", address + ".xml");
    }

    /// <summary>Turns the gears until the server has answered.</summary>
    private void onLanguageSelected(string code)
    {
        // Only the gears depend on the background; the choice is sent either way.
        if (background.Exists())
        {
            BusyGears.Show(background.Object);
        }

        SocketDataCommunication.SendJson(new Json { { "command", "firstSetLanguage" }, { "language", code } });
    }
}
