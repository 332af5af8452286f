/*
 * Opens the shops and exchanges of festivals for a player whom Provide has given both festival
 * currencies and some things to trade.
 */
namespace Pelmora.Stage;

/// <summary>Festivals and news.</summary>
internal sealed class FestivalSamples : Samples
{
    protected override Sample[] Windows =>
    [
        Tapped<HalloweenShop>("buying", "buyCandiesAndvaluteTwo"),
        Tapped<EventUniversalExchangeValute>("chosen", "plus", "plus"),
        Window<BuyingEvents>(window =>
        {
            // The same window is shown two things in turn, first the vase and then its price.
            window.Show(window.setPreviewFurniture("Vase", "VaseNest"));
            window.Show(window.setPrice("0", "35"));
        }),
        new("AutumnEventValute.waiting", stage =>
        {
            Json purse = GameManager.initializationData["eventValute"];
            // A time ahead of the game's clock makes the exchange one that is still waiting. It is
            // set before the window opens, and then returned to the zero that Provide gives.
            purse["takeTime"] = GameManager.instance.m_time + 11_120;
            stage.Open<AutumnEventValute>();
            purse["takeTime"] = 0;
        }),
    ];

    protected override void Provide(Account player, LocalWorld.World world)
    {
        Set(player, """{"eventValute": {"count": 128, "takeTime": 0, "valuteTwo": 36, "takeTimeValuteTwo": 0}}""");
        foreach (string thing in (string[])["Fish2", "Fish7", "Seafood2", "C_Paint", "C_Penny"])
        {
            Belongings.Give(player, thing, 4);
        }
    }
}
