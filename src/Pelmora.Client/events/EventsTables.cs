namespace Pelmora.Client;

internal static class EventsTables
{
    public static void Fill()
    {
        FestiveWindows.Register();
    }
}
