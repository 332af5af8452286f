using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Events;

public sealed class EventShopTests : FestiveTest
{
    private const string Goods = """
        {"furniture":{"Vase":{"Urn":{"priceEventValute":31,"priceDiamonds":4},"Jug":{"priceEventValute":0,"priceDiamonds":5}}},
         "clothes":{"Hat":{
            "GenM":{"Cap":{"priceEventValute":1,"priceDiamonds":1},"Fez":{"priceEventValute":2,"priceDiamonds":2}},
            "GenF":{"Veil":{"priceEventValute":"30","priceDiamonds":"9"},"Cap":{"priceEventValute":3,"priceDiamonds":3}}}}}
        """;

    private const string Bought =
        """{"command":"successfulPurchaseEventValute","eventValute":0,"valuteTwo":7,"buyedClothesUnity":{"Hat":["Veil"]}}""";

    private static readonly Dictionary<string, (string Key, string File, string? Sheet)> shops = new()
    {
        ["EventUniversalShop"] = ("ShopEventJson", "ShopEaster2023", null),
        ["SaleEvents"] = ("SaleEvents", "SaleSummerFest201620172018201920202021", null),
        ["HalloweenShop"] = ("ShopHalloween", "ShopHalloween2022", null),
        ["NewYearShop"] = ("ShopNewYear", "ShopNewYear", "NewYearShopWindow"),
        ["AutumnShop"] = ("ShopAutumn", "ShopAutumn", "AutumnShopWindow"),
        ["MarchShop"] = ("ShopMarch", "ShopMarch", "8MarchShopWindow"),
    };

    [Theory]
    [InlineData("EventUniversalShop", 0, "Veil Cap Urn", "Jug")]
    [InlineData("EventUniversalShop", 60, "Cap Fez Veil", "Urn Jug")]
    [InlineData("MarchShop", 60, "Veil Cap Urn", "Jug")]
    public void Clothes_come_first_and_some_shops_show_a_vip_those_of_both_genders(string name, int vipSeconds, string first, string second)
    {
        State["vip"] = GameManager.instance.m_time + vipSeconds;
        Shop(name);
        Assert.Equal((first, "3"), (string.Join(' ', Cells("shopMasked")), Written(Find("Cap"), "priceEventValute")));
        Tap("down");
        Assert.Equal(second, string.Join(' ', Cells("shopMasked")));
    }

    [Fact]
    public void The_whole_balance_buys_once_and_the_thing_is_ticked_when_the_purchase_closes()
    {
        Shop("EventUniversalShop");
        BuyingEvents window = Ask("Veil");
        Assert.Equal("30", Written(window.container, "Price"));
        Assert.Equal("Veil", window.container.GetAll<Player>().Single().m_clothes["Hat"][0]);
        Tap("YellowButtonTwo.png");
        State["eventValute"]["count"] = 0;
        Tap("YellowButtonTwo.png");
        Assert.Equal(
            ["""{"command":"buyEvents","typeOfPurchase":"Clothes","categoryOfPurchase":"Hat","nameOfPurchase":"Veil","count":1"""
                + ""","addit":{}}"""], TakeSent());

        Answer(Bought);
        Pass(1);
        Assert.Equal((false, "0", true), (window.IsAlive, Written("countValute"), IsTicked("Veil")));
        Assert.Equal(["Thank you for your purchase"], Told);
        Assert.False(Find(Find("Veil"), "buyValute").Get<Button>()!.Interactable);
    }

    [Theory]
    [InlineData("""{"count":30}""")]
    [InlineData("null")]
    public void Too_little_currency_is_told_and_nothing_is_sent(string purse)
    {
        State["eventValute"] = Json.Parse(purse);
        Shop("AutumnShop");
        BuyingEvents window = Ask("Urn", "buyLanterns");
        Tap("YellowButtonTwo.png");
        Assert.Equal((true, 0), (window.IsAlive, Sent.Count));
        Assert.Equal(["Not enough EventValute"], Told);
    }

    [Theory]
    [InlineData("HalloweenShop", "Veil", "ClothesEvent Hat 9", false)]
    [InlineData("NewYearShop", "Urn", "FurnitureEventNY Vase 4", false)]
    [InlineData("SaleEvents", "Urn", "FurnitureEventSale Vase 4", true)]
    public void Diamonds_are_asked_for_under_the_shops_own_type(string name, string item, string asked, bool ticksFurniture)
    {
        State["buyedFurnitureUnity"] = Json.Parse("""{"Vase":{"Urn":1}}""");
        GameWindow shop = Shop(name);
        Assert.Equal((ticksFurniture, ticksFurniture), (IsTicked("Urn"), !Texts(shop.container).Contains("or")));
        Assert.Equal(asked.Split(' ')[^1], Written(Find(item), "priceDiamonds"));
        Mouse.Tap(Find(Find(item), "buyDiamonds"));
        Buying window = Built(Asked);
        Assert.EndsWith(" Diamond", AskedPrice, StringComparison.Ordinal);
        Assert.Equal((asked, item), ($"{window.typeOfPurchase} {window.categoryOfPurchase} {Written("Price")}", window.nameOfPurchase));
    }

    [Fact]
    public void The_New_Years_shop_shows_both_of_its_currencies()
    {
        Shop("NewYearShop");
        Assert.Equal(("30", "7"), (Written("countValute"), Written("countValuteTwo")));
        Assert.Equal(("30", "9"), (Written(Find("Veil"), "priceEventValute"), Written(Find("Veil"), "priceDiamonds")));
    }

    [Fact]
    public void Clothes_that_were_just_bought_are_not_asked_for_again()
    {
        Shop("HalloweenShop");
        State["buyedClothesUnity"] = Json.Parse("""{"Hat":{"Veil":1}}""");
        Mouse.Tap(Find(Find("Veil"), "buyDiamonds"));
        Assert.Equal(["ClothesAlreadyOwned"], Told);
    }

    [Theory]
    [InlineData("SaleEvents", "EasterShop NewYearShop")]
    [InlineData("NewYearShop", "NewYearShop")]
    [InlineData("MarchShop", "NewYearShop")]
    [InlineData("HalloweenShop", "")]
    public void A_closed_shop_frees_its_sellers(string name, string freed) => Assert.Equal(freed, FreedBy(Shop(name)));

    [Fact]
    public void Without_a_catalogue_the_shop_gives_up_and_its_seller_can_be_asked_again()
    {
        EasterMiniGameManager.clickedShop = true;
        Assert.Equal((false, false), (Shop("EventUniversalShop", "<html>").IsAlive, EasterMiniGameManager.clickedShop));
        Assert.Equal(["WindowFailed"], Told);
    }

    [Theory]
    [InlineData("MarchShop")]
    [InlineData("MarchEventValute")]
    public void What_stands_on_a_plain_panel_is_written_in_white(string name)
    {
        Catalogue("ShopMarch", Goods, "ShopMarch.json");
        GameWindow window = Open(name);
        Assert.All(window.container.GetAll<Label>().Where(label => label.Text.Length > 0),
            label => Assert.Contains(label.Color, (Color[])[Color.White, EventInk.Brown]));
    }

    private static bool IsTicked(string item) => Find(item).Find("daw") is not null;

    private GameWindow Shop(string name, string goods = Goods)
    {
        (string key, string file, string? sheet) = shops[name];
        Catalogue(key, goods, file + ".json");
        return Open(name, sheet);
    }

    private BuyingEvents Ask(string item, string button = "buyValute")
    {
        Mouse.Tap(Find(Find(item), button));
        BuyingEvents window = Built(Opened<BuyingEvents>()!);
        Pass(1);
        return window;
    }
}
