using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Events;

public sealed class NewsTests : FestiveTest
{
    [Theory]
    [InlineData("UpdateNewsEvent", null, """{"command":"connectToEventLocation"}""")]
    [InlineData("UpdateNews4", "Upd62", """{"command":"connectToFreeLocation","location":"Alley","type":"normal"}""")]
    [InlineData("UpdateNewsSimple1", "Upd78", """{"command":"connectToFreeLocation","location":"Park","type":"normal"}""")]
    [InlineData("UpdateNews7", "Upd64", """{"command":"connectToFreeLocation","location":"Park","type":"normal"}""")]
    [InlineData("UpdateNews", "Upd55", """{"command":"connectToFreeLocation","location":"SummerFest2021","type":"normal"}""")]
    public void News_of_a_place_leads_there_once_and_again_when_that_has_failed(string name, string? sheet, string request)
    {
        Open(name, sheet);
        Tap("YellowButtonTwo.png");
        Tap("YellowButtonTwo.png");
        Assert.Equal([request], TakeSent());
        AnswerMultiplayer("""{"command":"locationNotExist"}""");
        Tap("YellowButtonTwo.png");
        Assert.Equal([request], TakeSent());
    }

    [Fact]
    public void News_of_a_place_leads_there_also_after_a_journey_that_was_lost()
    {
        Open("UpdateNewsEvent", null);
        Tap("YellowButtonTwo.png");
        IsUnplugged = true;
        Pass(0.2);
        IsUnplugged = false;
        TakeSent();
        Tap("YellowButtonTwo.png");
        Pass(1);
        Assert.Contains("""{"command":"connectToEventLocation"}""", TakeSent());
    }

    [Theory]
    [InlineData("UpdateNews6", null, typeof(SaleEvents), true)]
    [InlineData("UpdateNewsSimple", "Upd80", typeof(ClothesShop), false)]
    [InlineData("UpdateNews2", "Upd61", typeof(LimitShop), true)]
    [InlineData("UpdateNews3", "Upd79", typeof(LimitShop), true)]
    [InlineData("UpdateNews5", "UpdSale", typeof(DiamondsShopSale), true)]
    [InlineData("UpdateNewsSaleShop", "UpdSale", typeof(DiamondsShopSale), true)]
    [InlineData("UpdateNewsBoxes", "Upd81", typeof(BoxesShop), true)]
    public void News_of_a_shop_opens_it(string name, string? sheet, Type shop, bool stays)
    {
        GameSettings.Current = GameSettings.Current with { StoreKey = "key" };
        new SceneObject("purchaser").Add<PurchaserAndroid>();
        GameWindow news = Open(name, sheet);
        Tap("YellowButtonTwo.png");
        Assert.Equal(stays, news.IsAlive);
        Assert.IsType(shop, GameManager.instance.windowsGUI.Components.OfType<GameWindow>().Last());
    }

    [Theory]
    [InlineData("2022-12-10", "CalendarGift", "AdventCalendar")]
    [InlineData("2023-04-10", "BoxesShop", "BoxesShop")]
    [InlineData("2023-03-10", "LimitShop", "LimitShop")]
    [InlineData("2023-05-10", "EventValute", "SaleEvents")]
    [InlineData("2022-10-10", "EventLocation", """{"command":"connectToFreeLocation","location":"Halloween","type":"normal"}""")]
    [InlineData("2023-07-10", "", "")]
    public void Each_season_has_its_button_on_the_display(string day, string button, string leadsTo)
    {
        GameManager.instance.m_time = (int)DateTimeOffset.Parse(day + "T12:00Z", null).ToUnixTimeSeconds();
        Preload();
        Gui.Init("Player");
        Frame.StepMany(2);
        string[] seasonal = ["CalendarGift", "BoxesShop", "LimitShop", "EventValute", "EventLocation"];
        Assert.Equal(button, string.Concat(seasonal.Where(icon => Gui.gui.Find(icon) is not null)));
        if (button.Length > 0)
        {
            Sent.Clear();
            Tap(button);
            Assert.Equal(leadsTo, GameManager.instance.windowsGUI.Get<GameWindow>()?.GetType().Name ?? string.Concat(TakeSent()));
        }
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
