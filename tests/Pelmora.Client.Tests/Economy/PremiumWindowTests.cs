using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Economy;

public sealed class PremiumWindowTests : WindowTest
{
    private const string DiamondPacks = """
        {"item3":{"diamonds":240,"bonus":21},"item1":{"diamonds":"50","bonus":"0"},
         "item2":{"diamonds":"110","bonus":"5"},"item5":{"diamonds":1}}
        """;

    private const string Subscriptions = """{"sub1":{"priceDiamonds":2,"days":"07"},"sub2":{"priceDiamonds":"5","days":21}}""";

    private readonly ScriptedStore store = new();

    public PremiumWindowTests()
    {
        new SceneObject("purchaser").Add<PurchaserAndroid>().Store = store;
        Catalogue("ValuteID", "{}");
    }

    [Theory]
    [InlineData("DiamondsShop", "DiamondsPrice", "DiamondsPriceGP.json", "item3", "1.50")]
    [InlineData("DiamondsShopSale", "DiamondsPriceSale", "DiamondsPriceGPSale.json", "item_sale3", "0.90")]
    public void A_diamond_row_shows_its_pack_and_buys_its_product(string window, string key, string file, string product, string price)
    {
        Catalogue(key, DiamondPacks, file);
        SceneObject[] rows = Rows(Built((GameWindow)GUIManager.addWindow(window)!));

        Assert.Equal(3, rows.Length);
        Assert.Equal(["Buy", "+50", price, "EUR"], Texts(rows[0]));
        Assert.Equal(["Buy", "+240", price, "EUR", "+bonus\n21 DiamondsPluralLocalization1", "salesLeader"], Texts(rows[2]));
        Mouse.Tap(rows[2]);
        Assert.Equal([product], store.Bought);
        Assert.Empty(Sent);
    }

    [Fact]
    public void A_store_that_never_answers_leaves_a_way_out()
    {
        store.Answers = false;
        DiamondsShop shop = GUIManager.addWindow<DiamondsShop>();
        Pass(1);
        Tap("Close.png");
        Assert.False(shop.IsAlive);
    }

    [Theory]
    [InlineData("DiamondsShop", "DiamondsPrice", "DiamondsPriceGP.json", "<html>")]
    [InlineData("GoldCoinsShop", "GoldCoinsPrice", "GoldCoinsPrice.json", "[]")]
    [InlineData("Subscribes", "SubscribesPrice", "SubscribesPrice.json", """{"sub1":{"priceDiamonds":1,"days":1}}""")]
    public void Without_prices_a_shop_closes_with_a_notice(string window, string key, string file, string content)
    {
        Catalogue(key, content, file);
        Assert.False(Built((GameWindow)GUIManager.addWindow(window)!).IsAlive);
        Assert.Equal(["WindowFailed"], Told);
    }

    [Theory]
    [InlineData("GoldCoinsShop", "GoldCoinsPrice", "GoldCoinsPrice.json", "+500", "GoldCoins")]
    [InlineData("VIPBuyShop", "VIPPrice", "VIPBuyPrice.json", "+30 DaysVIP", "VIP")]
    public void A_pack_is_bought_for_its_diamonds(string window, string key, string file, string amount, string type)
    {
        Catalogue(key, """{"item2":{"goldCoins":500,"days":"30","price":4},"item1":{"goldCoins":1,"days":1,"price":99}}""", file);
        GameWindow shop = Built((GameWindow)GUIManager.addWindow(window)!);
        Assert.Equal([amount, "4"], Texts(Rows(shop)[1]));

        Mouse.Tap(Rows(shop)[1]);
        State["goldCoins"] = 0;
        Built(Asked).buy();
        Assert.Equal(
            [$$$"""{"command":"buy","typeOfPurchase":"{{{type}}}","categoryOfPurchase":"","nameOfPurchase":"item2","count":1"""
                + $$$""","addit":{}}"""], TakeSent());
        Assert.Equal("4 Diamond", AskedPrice);
        Assert.True(shop.IsAlive);
    }

    [Theory]
    [InlineData("", false, "buttonSub1", "Subscribe", "buy sub1 for 2 Diamond")]
    [InlineData("", false, "buttonSub2", "Subscribe", "buy sub2 for 5 Diamond")]
    [InlineData("sub1", false, "buttonSub1", "Unsubscribe", "cancelSubscription")]
    [InlineData("sub1", false, "buttonSub2", "Subscribe", "")]
    [InlineData("sub2", true, "buttonSub2", "Unsubscribe", "cancelSubscription")]
    [InlineData("other", false, "buttonSub1", "Subscribe", "")]
    [InlineData("", true, "buttonSub1", "Unsubscribe", "")]
    public void A_subscription_button_does_what_the_state_allows(
        string bought, bool throughNetwork, string button, string caption, string effect)
    {
        Catalogue("SubscribesPrice", Subscriptions);
        State["subscriptions"] = Json.Parse(throughNetwork ? """{"sub1":1}""" : "{}");
        if (bought != "")
        {
            (State["active_simple_sub"], State["active_simple_sub_name"]) = ("1", bought);
        }

        Subscribes window = Open<Subscribes>();
        Assert.Equal(
            [
                "2 DiamondsPluralLocalization2 / 07 DaysPluralLocalization3",
                "5 DiamondsPluralLocalization3 / 21 DaysPluralLocalization1",
            ],
            Texts(window.goPanel!).Where(text => text.Contains(" / ")));
        Assert.Equal([caption], Texts(Find(button)));
        Assert.Equal(throughNetwork && bought == "" ? ["pleaseUnsubcribeWithSocNetwork"] : [], Told);

        Mouse.TapAt(Find(button).OnScreen(new(0.5f, 0.85f)));
        Assert.Equal(effect, Opened<Buying>() is { } asked
            ? $"buy {Built(asked).nameOfPurchase} for {AskedPrice}"
            : string.Concat(SentCommands));
        Assert.Equal(effect == "", window.IsAlive);
    }

    [Fact]
    public void A_subscription_that_ends_while_its_window_is_open_can_be_bought_there_again()
    {
        Catalogue("SubscribesPrice", Subscriptions);
        (State["active_simple_sub"], State["active_simple_sub_name"]) = ("1", "sub1");
        Open<Subscribes>();
        Answer("""{"command":"successfullyCancelledSubscription"}""");
        Assert.Equal(["Subscribe"], Texts(Find("buttonSub1")));
        Tap("buttonSub1");
        Assert.Equal("sub1", Opened<Buying>()!.nameOfPurchase);
    }

    [Theory]
    [InlineData("""{"method":"showPayment"}""", 2)]
    [InlineData("""{"method":"showInvite"}""", 0)]
    [InlineData("showPayment", 0)]
    public void A_pages_payment_asks_for_the_balance(string text, int requests)
    {
        Main.instance.OK_API_callback(text);
        Main.instance.FB_API_callback(text);
        Assert.Equal(Enumerable.Repeat("""{"command":"updateBalance"}""", requests), TakeSent());
    }

    [Theory]
    [InlineData(null, ""","buyedClothesUnity":{"Hat":{"New":1}}""", "New", null)]
    [InlineData("0", "", "Old", "VKPromoActionSuccess")]
    [InlineData("7", "", "Old", "VKPromoActionError")]
    public void The_promotion_is_asked_for_once_and_ends_with_its_answer(string? pageCode, string members, string hat, string? notice)
    {
        DrawnSheet("VKPromoActionDesc");
        State["buyedClothesUnity"] = Json.Parse("""{"Hat":["Old"]}""");
        VKPromoAction window = Open<VKPromoAction>(promo => promo.Page = pageCode is null ? null : new Page(pageCode));
        Tap("getButton");
        window.showReward();
        Frame.StepMany(2);
        Tap("getButton");
        Assert.Equal(["""{"command":"getVKPromoActionReward"}"""], TakeSent());

        Answer($$"""{"command":"successfullyGetVKPromoActionReward"{{members}}}""");
        Assert.False(window.IsAlive);
        Assert.True(Owned.HasClothes("Hat", hat));
        Assert.Equal(notice, Told.SingleOrDefault());
    }

    [Theory]
    [InlineData("ok", """{"rooms":"1"}""", true)]
    [InlineData("gp", """{"rooms":1}""", false)]
    [InlineData("vk", """{"pets":"0","rooms":0,"diamonds":300}""", false)]
    [InlineData("vk", """{"pets":2,"read":0}""", false)]
    public void A_payback_is_due_for_pets_or_rooms_on_two_networks(string network, string record, bool isDue)
    {
        GameManager.platform = network;
        State["moneyReturn"] = Json.Parse(record);
        Assert.Equal(isDue, MoneyReturn.IsDue);
    }

    [Fact]
    public void A_payback_is_told_until_it_is_acknowledged()
    {
        DrawnSheet("MoneyReturnWindow");
        State["moneyReturn"] = Json.Parse("""{"pets":2,"rooms":"0","diamonds":100}""");
        string[] texts = Texts(Open<MoneyReturn>().goPanel!);
        Assert.Equal(["За питомцев, 2шт.\n", "+100 алмазов\n+Бонус от нас 50 алмазов"], texts[1..3]);
        Tap("Close.png");
        Assert.True(MoneyReturn.IsDue);
        Assert.Empty(Sent);

        Open<MoneyReturn>();
        Tap("GreenButton");
        Assert.False(MoneyReturn.IsDue);
        Assert.Equal(["""{"command":"moneyReturnWasRead"}"""], TakeSent());
    }

    private static SceneObject[] Rows(GameWindow shop) => [.. shop.goPanel!.Children.Where(child => child.Name == "Strip.png")];

    private sealed class Page(string code) : IHostingPage
    {
        public void Call(string method, IReadOnlyDictionary<string, string> arguments, Action<string> answer)
        {
            Assert.Equal(("apps.promoUseGift", "1"), (method, arguments["promo_id"]));
            answer($$$"""{"error":{"errorCode":"{{{code}}}"}}""");
        }
    }

    private sealed class ScriptedStore : IStore, IStoreController, IStoreExtensions
    {
        public bool Answers { get; set; } = true;

        public List<string> Bought { get; } = [];

        public bool IsOffered => true;

        public bool HasUnconfirmed => false;

        public bool AwaitsPayment => false;

        public void Initialize(IStoreListener listener, IReadOnlyList<string> productIDs)
        {
            if (Answers)
            {
                DoOnMainThread.ExecuteOnMainThread.Enqueue(() => listener.OnInitialized(this, this));
            }
        }

        public StoreProduct WithID(string id) => new(id, id.Contains("sale") ? 0.90m : 1.50m, "EUR");

        public void InitiatePurchase(StoreProduct product) => Bought.Add(product.ID);

        public void ConfirmPendingPurchase(StoreProduct product) => Bought.Remove(product.ID);
    }
}
