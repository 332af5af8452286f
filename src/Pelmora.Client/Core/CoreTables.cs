namespace Pelmora.Client;

internal static class CoreTables
{
    public static void Fill()
    {
        Templates.Register("SocialLogin/SocialLogin", SocialLogin.Create);
        Templates.Register("AppUpdater/AppUpdater", AppUpdater.Create);
        Templates.Register("Prefabs/LoadingMainPrefab", LoadingMainScript.Create);
    }
}
