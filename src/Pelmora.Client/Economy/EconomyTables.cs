namespace Pelmora.Client;

internal static class EconomyTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<AquaParkShop>();
        GameTables.Windows.Register<BoxesShop>();
        GameTables.Windows.Register<BoxesShopCollection>();
        GameTables.Windows.Register<Buying>();
        GameTables.Windows.Register<Exchange>();
        GameTables.Windows.Register<Inventory>();
        GameTables.Windows.Register<OpenedBox>();
        GameTables.Windows.Register<PotionsShop>();
        GameTables.Windows.Register<ClothesInventory>();
        GameTables.Windows.Register<ClothesShop>();
        GameTables.Windows.Register<LimitShop>();
        GameTables.Windows.Register<DeferredPurchaseWindow>();
        GameTables.Windows.Register<DiamondsShop>();
        GameTables.Windows.Register<DiamondsShopSale>();
        GameTables.Windows.Register<GoldCoinsShop>();
        GameTables.Windows.Register<VIPBuyShop>();
        GameTables.Windows.Register<Subscribes>();
        GameTables.Windows.Register<VKPromoAction>();
        GameTables.Windows.Register<MoneyReturn>();
        GameTables.Windows.Register<FurnitureInventory>();
        GameTables.Windows.Register<FurnitureShop>();
    }
}
