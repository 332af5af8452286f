namespace Pelmora.Client;

internal static class LocationsTables
{
    public static void Fill()
    {
        Templates.Register("Prefabs/LoadingLocationPrefab", LoadingLocationScript.Create);
        GameTables.Windows.Register<Locations>();
        GameTables.Windows.Register<CreateLocation>();
        GameTables.Windows.Register<PasswordLocation>();
        GameTables.SceneScripts.Register<IceRink>();
        GameTables.SceneScripts.Register<Square>();
        GameTables.SceneScripts.Register<Alley>();
        GameTables.SceneScripts.Register<Park>();
        GameTables.SceneScripts.Register<City>();
        GameTables.SceneScripts.Register<CityNight>();
        GameTables.SceneScripts.Register<Aquapark>();
        GameTables.SceneScripts.Register<Beach>();
        GameTables.SceneScripts.Register<Club>();
        GameTables.SceneScripts.Register<MaidenCafe>();
        GameTables.SceneScripts.Register<Halloween>();
        GameTables.SceneScripts.Register<DefenderDay>();
        GameTables.SceneScripts.Register<SquareNewYear>();
        GameTables.SceneScripts.Register<SummerFest2021>();
        GameTables.SceneScripts.Register<Easter>();
        GameTables.SceneScripts.Register<NewYear>();
    }
}
