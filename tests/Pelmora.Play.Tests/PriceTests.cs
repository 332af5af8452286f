using Pelmora.Client;
using Pelmora.LocalWorld.Catalogues;
using Xunit;

namespace Pelmora.Play.Tests;

public class PriceTests
{
    [Fact]
    public void The_game_asks_as_much_as_the_world_where_no_catalogue_tells_the_price()
    {
        Assert.Equal(PriceList.PlaceForAnHourInGold, CreateLocation.GoldForUnit);
        Assert.Equal(PriceList.PlaceForAnHourInDiamonds, CreateLocation.DiamondsForUnit);
        Assert.Equal(PriceList.ChaletRepair, EventInteractiveManager.MoodNeeded);
    }
}
