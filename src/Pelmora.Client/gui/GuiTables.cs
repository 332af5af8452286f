namespace Pelmora.Client;

internal static class GuiTables
{
    public static void Fill()
    {
    }
}
