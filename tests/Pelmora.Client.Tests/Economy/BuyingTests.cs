using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class BuyingTests : WindowTest
{
    private const string Time = """{"command":"updateClientTime","time":1}""";

    public BuyingTests() => Sheet("BuyingWindow", ("BuyingWindow.png", 341, 450));

    [Theory]
    [InlineData("0", "0", "", true)]
    [InlineData("6", "0", "Price=6", true)]
    [InlineData("7", "0", "Price=7", false)]
    [InlineData("0", "5", "Price=5", true)]
    [InlineData("0", "6", "Price=6", false)]
    [InlineData("6", "5", "PriceGoldCoins=6 PriceDiamonds=5", true)]
    [InlineData("7", "5", "PriceGoldCoins=7 PriceDiamonds=5", false)]
    public void The_price_is_shown_and_must_be_covered(string gold, string diamonds, string shown, bool bought)
    {
        Buying buying = Buying.Ask("Rods", Price.Gold(new Json(gold).Int), plus: Price.Diamonds(new Json(diamonds).Int));
        Frame.StepMany(3);
        Assert.Equal(shown, string.Join(' ',
            buying.goPanel!.Children.Where(
                piece => piece.Name.StartsWith("Price", StringComparison.Ordinal) && piece.Get<Label>() is not null)
            .Select(piece => $"{piece.Name}={piece.Get<Label>()!.Text}")));
        buying.buy();
        buying.buy();
        Assert.Equal(bought ? 1 : 0, Sent.Count);
        Assert.True(buying.IsAlive);
    }

    [Fact]
    public void One_more_room_is_sold_at_the_price_of_the_day()
    {
        State["Rooms"] = Json.Parse("""{"Valute":"D","Price":30,"Luxury":5}""");
        Preload();
        Gui.Init("Player");
        Pass(0.1);
        Tap("AddRoom");
        Built(Asked);
        Assert.Equal(("Rooms", "30 Diamond"), (Asked.typeOfPurchase, AskedPrice));
    }

    [Fact]
    public void Without_a_connection_an_order_is_not_kept_for_later()
    {
        Buying buying = Buying.Ask("Pet", Price.Gold(1));
        Frame.StepMany(3);
        IsUnplugged = true;
        Pass(0.2);
        buying.buy();
        Assert.Equal(["NoConnection"], Told);

        IsUnplugged = false;
        Pass(6);
        Assert.Equal(["""{"command":"init"}"""], TakeSent());
        buying.buy();
        Assert.Single(TakeSent());
    }

    [Fact]
    public void On_a_line_that_hangs_the_same_is_not_bought_again()
    {
        string[] Try(string name)
        {
            Buying buying = Buying.Ask("Furniture", Price.Gold(1), "Sofa", name);
            Frame.StepMany(3);
            buying.buy();
            buying.close();
            return TakeSent();
        }

        Assert.Single(Try("Sofa1"));
        Pass(2);

        // The line may still deliver the first one, whatever was tried in between.
        Assert.Empty(Try("Sofa2"));
        Assert.Empty(Try("Sofa1"));
        Assert.Equal(["PurchaseUnanswered", "PurchaseUnanswered"], Told);
        Hear("""{"command":"successfulPurchase"}""");
        Assert.Single(Try("Sofa2"));

        // A refusal has no answer, but what is asked later has one.
        Hear(Time);
        Pass(9);
        Assert.Empty(Try("Sofa2"));
        Pass(2);
        Assert.Equal(["""{"command":"updateTime"}"""], Try("Sofa2"));
        Hear(Time);
        Assert.Contains("Unanswered", Told);
        Assert.Single(Try("Sofa2"));
    }

    [Fact]
    public void Who_clicks_again_while_the_line_hangs_hears_why_nothing_happens()
    {
        Built(Buying.Ask("Furniture", Price.Gold(1), "Sofa", "Sofa1"));
        Pass(1);
        Tap("YellowButtonTwo.png");
        Pass(2);
        Tap("YellowButtonTwo.png");
        Assert.Equal(["PurchaseUnanswered"], Told);
        Assert.Single(TakeSent());
    }

    /// <summary>Festivals have answers of their own.</summary>
    [Theory]
    [InlineData("buy", "successfulPurchase")]
    [InlineData("buyEvents", "successfulPurchaseEventValute")]
    [InlineData("exchangeAvailableValute", "successedGetAvailableEventValute")]
    [InlineData("exchangeAutumnValute", "successedGetEventValuteAutumn")]
    [InlineData("exchangeEasterValute", "successedGetEventValuteEaster")]
    [InlineData("exchangeNewYearValute", "successedGetEventValuteNewYear")]
    [InlineData("buy", "accountIsFull")]
    public void After_any_answer_the_same_can_be_ordered_again(string command, string answer)
    {
        Assert.NotNull(SocketDataCommunication.Ask(command));
        Assert.Null(SocketDataCommunication.Ask(command));
        Hear($$"""{"command":"{{answer}}"}""");
        Pass(2);
        Assert.NotNull(SocketDataCommunication.Ask(command));
    }

    [Fact]
    public void A_tall_picture_leaves_the_price_in_sight()
    {
        Buying buying = Buying.Ask("Repairs", Price.Gold(6));
        buying.ShowPicture(Shared.Art("YellowButtonTwo.png"));
        Frame.StepMany(3);
        string[] pieces = [.. buying.goPanel!.Children.Select(piece => piece.Name)];
        Assert.InRange(Array.IndexOf(pieces, "Preview"), 0, Array.IndexOf(pieces, "PriceBkg.png") - 1);
    }

    [Fact]
    public void An_answer_is_handed_on_and_ends_it()
    {
        Buying buying = Buying.Ask("Repairs", Price.Gold(6), "Wall", "Wall3");
        buying.Show(buying.setCount(3));
        var heard = new List<string>();
        buying.buyingEvent.Add(reply => heard.Add(reply["goldCoins"].Text));
        buying.closeBuyingEvent.Add(() => heard.Add("closed"));
        Frame.StepMany(3);
        Assert.Equal("x3", Written(buying.goPanel!, "Count"));
        buying.buy();
        Assert.Equal(
            """{"command":"buy","typeOfPurchase":"Repairs","categoryOfPurchase":"Wall","nameOfPurchase":"Wall3","count":3,"addit":{}}""",
            Assert.Single(TakeSent()));
        Hear("""{"command":"newPost"}""");
        Assert.Empty(heard);
        Hear("""{"command":"successfulPurchase","goldCoins":0}""");
        Assert.Equal(["0", "closed"], heard);
        Assert.False(buying.IsAlive);
    }

    [Fact]
    public void For_want_of_room_it_ends_without_thanks()
    {
        Buying buying = Buying.Ask("Rooms", Price.Gold(1));
        Frame.StepMany(3);
        buying.buy();
        Hear("""{"command":"accountIsFull"}""");
        Pass(0.1);
        Assert.Empty(GameManager.instance.windowsGUI.Children);
        Assert.Empty(Told);
    }

    [Fact]
    public void Without_an_answer_it_can_be_left()
    {
        Buying buying = Buying.Ask("Pet", Price.Gold(1));
        buying.ShowPet(new Look { ["Skin"] = ["Cat1", "0"] });
        Frame.StepMany(3);
        buying.buy();
        buying.close();
        Frame.Step(0.1);
        Hear("""{"command":"successfulPurchase"}""");
        Assert.Empty(GameManager.instance.windowsGUI.Children);
    }

    [Fact]
    public void A_burst_of_clicks_neither_confirms_nor_buys_again_what_lies_beneath()
    {
        int asked = 0;
        GameManager.instance.windowsGUI.Shade(Color.Clear).OnTap(() =>
        {
            asked++;
            Buying.Ask("Pet", Price.Gold(1));
        });

        // The middle of the Buy button.
        Vector2 place = (Screen.Size / 2) + new Vector2(0, -180);
        Burst();
        Assert.Equal((1, 0), (asked, Sent.Count));
        Pass(0.5);
        Burst();
        Assert.Equal((1, 1), (asked, Sent.Count));
        Pass(0.5);
        Assert.Null(World.Find("tapGuard"));

        void Burst()
        {
            for (int step = 0; step < 20; step++)
            {
                Input.Feed(new InputFrame { Pointer = place, Down = step % 2 == 0 });
                Frame.Step(0.05);
                if (Asked is { Purchase: not null })
                {
                    Hear("""{"command":"successfulPurchase"}""");
                }
            }
        }
    }

    [Fact]
    public void A_figure_that_finds_no_panel_does_not_stay_behind()
    {
        Buying buying = Buying.Ask("Clothes", default);
        Player avatar = Previews.Avatar(GameManager.instance.windowsGUI, 0, 0, 1);
        GameManager.instance.StartRoutine(buying.setPreview(avatar));
        buying.close();
        Frame.StepMany(2);
        Assert.False(avatar.IsAlive);
    }

    [Fact]
    public void A_high_picture_is_made_to_fit()
    {
        Sheet("Tall", ("tall.png", 200, 600));
        Buying buying = Buying.Ask("Box", default);
        buying.Show(buying.setPreview(AssetsManager.instance.ParseAtlas("TallTexture", "TallXml")!["tall.png"]));
        Frame.StepMany(3);
        RectTransform preview = buying.goPanel!.Find("Preview")!.Rect!;
        Assert.Equal((100, 300), (preview.Width, preview.Height));
        Assert.Equal((120.5f, 75), (preview.AnchoredPosition.X, preview.AnchoredPosition.Y));
    }
}
