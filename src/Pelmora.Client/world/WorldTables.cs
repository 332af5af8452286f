namespace Pelmora.Client;

internal static class WorldTables
{
    public static void Fill()
    {
    }
}
