/*
 * Registers windows by class, so that GUIManager.addWindow can open them by name.
 */
namespace Pelmora.Client;

internal static class GuiTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<HelpingWindow>();
        GameTables.Windows.Register<DeleteEffectConfirmation>();
    }
}
