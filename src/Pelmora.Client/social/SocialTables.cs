namespace Pelmora.Client;

internal static class SocialTables
{
    public static void Fill() => GameTables.Windows.Register<HomeKick>();
}
