namespace Pelmora.Client;

internal static class ActionsTables
{
    public static void Fill()
    {
    }
}
