using Xunit;

namespace Pelmora.Client.Tests.Events;

public sealed class NewsTests : FestiveTest
{
    [Theory]
    [InlineData("UpdateNewsEvent", null, """{"command":"connectToEventLocation"}""")]
    [InlineData("UpdateNews4", "Upd62", """{"command":"connectToFreeLocation","location":"Alley","type":"normal"}""")]
    public void News_of_a_place_leads_there_once(string name, string? sheet, string request)
    {
        Open(name, sheet);
        Tap("YellowButtonTwo.png");
        Tap("YellowButtonTwo.png");
        Assert.Equal([request], TakeSent());
    }

    [Theory]
    [InlineData("UpdateNews6", null, typeof(SaleEvents), true)]
    [InlineData("UpdateNewsSimple", "Upd80", typeof(ClothesShop), false)]
    public void News_of_a_shop_opens_it(string name, string? sheet, Type shop, bool stays)
    {
        GameWindow news = Open(name, sheet);
        Tap("YellowButtonTwo.png");
        Assert.Equal(stays, news.IsAlive);
        Assert.IsType(shop, Opened<SaleEvents>() ?? (GameWindow?)Opened<ClothesShop>());
    }

    [Fact]
    public void News_whose_picture_does_not_come_can_be_read_and_closed()
    {
        Preload();
        UpdateNews3 news = GUIManager.addWindow<UpdateNews3>();
        Until(() => news.goPanel is not null);
        Assert.Equal("LimitDescUpd", Written("desc"));
        Tap("Close.png");
        Assert.False(news.IsAlive);
    }
}
