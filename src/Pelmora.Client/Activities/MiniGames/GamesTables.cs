namespace Pelmora.Client;

internal static class GamesTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<MatchThreeGame>();
        GameTables.Windows.Register<FishingGame>();
        GameTables.Windows.Register<FishingGameStageOne>();
        GameTables.Windows.Register<FishingGameStageTwo>();
        GameTables.Windows.Register<FishingGameCatched>();
        GameTables.Windows.Register<FishingShop>();
        GameTables.Windows.Register<FindTwoGame>();
        GameTables.Windows.Register<FindTwoGamePlay>();
        GameTables.Windows.Register<ToyMachine>();
        GameTables.Windows.Register<ToyMachineCollections>();
        GameTables.Windows.Register<ToyMachineWin>();
    }
}
