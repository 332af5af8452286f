namespace Pelmora.Client;

/// <summary>The festivals' shops, gifts and exchanges, and the news.</summary>
internal static class EventsTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<BuyingEvents>();
        GameTables.Windows.Register<EventUniversalShop>();
        GameTables.Windows.Register<SaleEvents>();
        GameTables.Windows.Register<HalloweenShop>();
        GameTables.Windows.Register<NewYearShop>();
        GameTables.Windows.Register<AutumnShop>();
        GameTables.Windows.Register<DefenderShop>();
        GameTables.Windows.Register<MarchShop>();
        GameTables.Windows.Register<ValentineShop>();

        GameTables.Windows.Register<EventUniversalTakeEventValute>();
        GameTables.Windows.Register<AutumnEventValute>();
        GameTables.Windows.Register<DefenderEventValute>();
        GameTables.Windows.Register<HalloweenEventValute>();
        GameTables.Windows.Register<MarchEventValute>();
        GameTables.Windows.Register<NewYearEventValute>();
        GameTables.Windows.Register<ValentineEventValute>();

        GameTables.Windows.Register<EventUniversalExchangeValute>();
        GameTables.Windows.Register<HalloweenExchange>();
        GameTables.Windows.Register<NewYearExchange>();
        GameTables.Windows.Register<EasterExchange>();
        GameTables.Windows.Register<AutumnExchange>();

        GameTables.Windows.Register<UpdateNews>();
        GameTables.Windows.Register<UpdateNews2>();
        GameTables.Windows.Register<UpdateNews3>();
        GameTables.Windows.Register<UpdateNews4>();
        GameTables.Windows.Register<UpdateNews5>();
        GameTables.Windows.Register<UpdateNews6>();
        GameTables.Windows.Register<UpdateNews7>();
        GameTables.Windows.Register<UpdateNews8>();
        GameTables.Windows.Register<UpdateNewsBoxes>();
        GameTables.Windows.Register<UpdateNewsEvent>();
        GameTables.Windows.Register<UpdateNewsSaleShop>();
        GameTables.Windows.Register<UpdateNewsSimple>();
        GameTables.Windows.Register<UpdateNewsSimple1>();
    }
}
