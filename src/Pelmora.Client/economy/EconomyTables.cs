namespace Pelmora.Client;

internal static class EconomyTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<Buying>();
        GameTables.Windows.Register<FurnitureInventory>();
        GameTables.Windows.Register<FurnitureShop>();
    }
}
