namespace Pelmora.Client;

internal static class WorldTables
{
    public static void Fill()
    {
        GameTables.SceneScripts.Register<Home>();
        GameTables.SceneScripts.Register<AnotherPlayerHome>();
        GameTables.SceneScripts.Register<LumkoHome>();
    }
}
