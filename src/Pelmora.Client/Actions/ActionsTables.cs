namespace Pelmora.Client;

internal static class ActionsTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<GiftValentine>();
        GameTables.Windows.Register<Skills>();
    }
}
