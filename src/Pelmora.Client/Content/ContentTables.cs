namespace Pelmora.Client;

internal static class ContentTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<LanguagesSelect>();
        GameTables.SceneScripts.Register<LanguageSelection>();
        Templates.Register("Prefabs/SettingsPanel", SettingsPanel.Create);
    }
}
