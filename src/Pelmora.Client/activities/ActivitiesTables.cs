namespace Pelmora.Client;

internal static class ActivitiesTables
{
    public static void Fill()
    {
    }
}
