using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Economy;

public class ThingTests : WindowTest
{
    public ThingTests()
    {
        Catalogue("Boxes", """{"Surprise":{"Image":"BoxHome"}}""");
        Catalogue("RulesForThings", """{"C_Increase":{"Apply":"y","Open":"Y","Send":"y"},"Surprise":{"Send":"n","Open":"y"}}""");
        State["thingsInventoryUnity"] = Json.Parse("""
            {"counter":9,"C_Glue":{"quantity":0,"index":5},"C_Increase":{"quantity":"2","index":9},"Surprise":{"quantity":1,"index":7}}
            """);
        State["friendsList"] = Json.Parse("""{"8":{"nickname":"Kim","look":"{}"}}""");
        (State["goldCoins"], State["diamonds"]) = (1000, 20);
    }

    [Theory]
    [InlineData("C_Increase", "Apply Send…", "Apply", """{"command":"useIt","thingName":"C_Increase","locationID":""")]
    [InlineData("Surprise", "Open", "Open", """{"command":"openBox","boxName":"Surprise"}""")]
    public void A_thing_offers_what_its_rules_allow(string thing, string buttons, string action, string sent)
    {
        Inventory window = Open<Inventory>();
        Assert.Equal(["C_Increase", "Surprise", "C_Glue"], Cells());
        Tap("C_Glue");
        Assert.Empty(Texts(Find("buttonsRulesContainer")));

        Tap(thing);
        Assert.Equal(buttons.Split(' '), Texts(Find("buttonsRulesContainer")));
        Tap(action);
        Assert.StartsWith(sent, Assert.Single(TakeSent()));
        Assert.False(window.IsAlive);
    }

    [Fact]
    public void A_parcel_holds_no_more_than_is_owned_and_can_be_unpacked()
    {
        BeginParcel();
        Taps("plus", "plus", "plus", "C_Glue", "plus", "Surprise", "plus", "minus", "minus");
        Assert.Equal(["2/2", "0/1", "0/0"], Texts(Find("pages")));

        Taps("C_Increase", "Cancel");
        Assert.Equal(["2", "1", "0"], Texts(Find("pages")));

        PickFriend();
        Tap("Send");
        Assert.Equal(["Select items to send!"], Told);
        Assert.Empty(TakeSent());
    }

    [Theory]
    [InlineData("4.5", true)]
    [InlineData("5", false)]
    public void A_parcel_counts_as_sent_when_the_server_says_so(string level, bool bringsCloser)
    {
        State["relationships"] = new Json { { "8", level } };
        QuestWants(9, "sendC_IncreaseAction", "sendBoxAction", "sendInventoryGiftAction", "sendGiftAction");
        BeginParcel();
        Taps("plus", "plus", "Surprise", "plus", "Send");

        Assert.Equal(bringsCloser ? ["sendPackage", "upRelationships"] : ["sendPackage"], SentCommands);
        string[] sent = TakeSent();
        Assert.Equal("""{"command":"sendPackage","gifts":{"C_Increase":2,"Surprise":1},"IDForSend":"8"}""", sent[0]);
        Assert.All(sent[1..], message => Assert.Equal("""{"command":"upRelationships","userID":"8","action":"gift"}""", message));
        Assert.Empty(Told);

        AnswerMultiplayer("""{"command":"succesfullySendedPackage","thingsInventoryUnity":{"counter":9}}""");
        Pass(1);
        Assert.Equal(
            ["sendC_IncreaseAction 2", "sendBoxAction 1", "sendInventoryGiftAction 1", "sendGiftAction 1"],
            Sent.Where(message => message.Has("event")).Select(message => $"{message.TextOf("event")} {message.TextOf("count")}"));
        Assert.Equal(bringsCloser ? ["Package sent!", "You raised your relationship with a player"] : ["Package sent!"], Told);
    }

    [Fact]
    public void Thanks_go_to_the_parcel_that_was_taken_and_not_to_the_refused_one_before()
    {
        State["relationships"] = Json.Parse("""{"8":5}""");
        QuestWants(9, "sendC_IncreaseAction", "sendSurpriseAction");
        BeginParcel();
        Taps("plus", "Send");
        SocketMultiplayer.instance.Heard("""{"command":"packageRefused"}""");
        BeginParcel();
        Taps("Surprise", "plus", "Send");
        TakeSent();
        AnswerMultiplayer("""{"command":"succesfullySendedPackage","thingsInventoryUnity":{"counter":9}}""");
        Pass(1);
        Assert.Equal(["Package sent!"], Told);
        Assert.Equal("sendSurpriseAction", Assert.Single(Sent).TextOf("event"));
    }

    [Fact]
    public void A_parcel_that_nobody_confirms_is_not_called_sent()
    {
        BeginParcel();
        Taps("plus", "Send");
        Pass(10.5);
        AnswerMultiplayer("""{"command":"locationsList"}""");
        AnswerMultiplayer("""{"command":"succesfullySendedPackage","thingsInventoryUnity":{"counter":9}}""");

        Assert.Equal(["Unanswered", "Package sent!", "You raised your relationship with a player"], Told);
    }

    [Fact]
    public void A_box_is_bought_by_its_place_in_the_list_and_costs_both_prices()
    {
        string boxes = string.Join(",",
            Enumerable.Range(15, 7).Select(price => $$"""{"boxName":"Surprise","priceGoldCoins":"400","priceDiamonds":{{price}}}"""));
        Catalogue("BoxesShop", $$"""{"BoxesList":[{{boxes}}],"RewardsList":[]}""");
        Open<BoxesShop>();
        Assert.Equal(("400", "15"), (Written(Find("Surprise"), "goldCoins"), Written(Find("Surprise"), "diamonds")));
        Tap("downButton");
        foreach (SceneObject buy in Find("pages").Tree().Where(part => part.Name == "buy").ToList())
        {
            Mouse.Tap(buy);
            Built(Asked).buy();
            Asked.close();
        }

        Assert.Equal(("Box", "5"), (Assert.Single(Sent).TextOf("typeOfPurchase"), Sent[0].TextOf("nameOfPurchase")));
        Assert.Equal(["Not enough Diamonds"], Told);
    }

    [Theory]
    [InlineData("", "", "BoxSpringDesc BoxSummerDesc BoxHomeDesc")]
    [InlineData("A", "E", "BoxSpringDesc BoxSummerDesc BoxHomeDesc")]
    [InlineData("A B", "", "BoxOutOfClothes BoxSummerDesc BoxHomeDesc")]
    [InlineData("A B", "D E", "BoxOutOfNews BoxSummerDesc BoxOutOfNews")]
    public void The_shop_says_which_boxes_hold_no_clothes_or_nothing_new_for_the_player(string hats, string sofas, string told)
    {
        Catalogue("BoxesShop", """
            {"BoxesList":[{"boxName":"BoxSpring"},{"boxName":"BoxSummer"},{"boxName":"BoxHome"}],"RewardsList":[
            {"type":"Clothes","category":"Hat","name":"A","box":"BoxSpring"},
            {"type":"Clothes","category":"Hat","name":"B","box":"BoxSpring"},
            {"type":"Clothes","category":"Hat","name":"C","box":"BoxSummer"},
            {"type":"Furniture","category":"Sofa","name":"D","box":"BoxSpring"},
            {"type":"Furniture","category":"Sofa","name":"D","box":"BoxHome"},
            {"type":"Furniture","category":"Sofa","name":"E","box":"BoxHome"}]}
            """);
        State["buyedClothesUnity"] = Goods("Hat", hats);
        State["buyedFurnitureUnity"] = Goods("Sofa", sofas);
        Open<BoxesShop>();
        Assert.Equal(told, string.Join(' ',
            Find("pages").Tree().Where(part => part.Name == "descText").Select(part => part.Get<Label>()!.Text)));

        static Json Goods(string category, string names) => new()
        {
            { category, Json.Parse($"{{{string.Join(',', names.Split(' ').Select(name => $"\"{name}\":{{}}"))}}}") },
        };
    }

    [Fact]
    public void The_collection_shows_what_the_boxes_hold_and_whom_it_suits()
    {
        Catalogue("BoxesShop", """
            {"BoxesList":[{"boxName":"BoxHome"}],"RewardsList":[
            {"type":"Clothes","category":"Hat","name":"Fez","gender":"GenM"},{"type":"Furniture","category":"Sofa","name":"Sofa3"},
            {"type":"Clothes","category":"Hat","name":"Veil","gender":"GenF"}]}
            """);
        Open<BoxesShop>();
        Tap("showCollectionButton");
        SceneObject pages = Find(Built(Opened<BoxesShopCollection>()!).container, "pages");
        Assert.Equal(["Fez GenMShort", "Sofa3 ", "Veil GenFShort"],
            new[] { "Fez", "Sofa3", "Veil" }.Select(name => $"{name} {string.Concat(Texts(Find(pages, name)))}"));
    }

    [Theory]
    [InlineData("buyDecrease", "C_Decrease", "300", "GoldCoin.png")]
    [InlineData("buyIncrease", "C_Increase", "15", "Diamond.png")]
    public void Each_potion_is_sold_for_its_own_price(string button, string potion, string price, string coin)
    {
        State["PotionsShop"] = Json.Parse("""{"C_Increase":{"valute":"D","price":15},"C_Decrease":{"valute":"G","price":"300"}}""");
        Open<PotionsShop>();
        SceneObject half = Find(button).Parent!;
        Assert.Equal((potion[2..] + "Shop", price), (Written(half, "desc"), Written(half, "price")));
        Tap(button);
        Built(Asked);

        Assert.Equal(("Potions", potion, price), (Asked.typeOfPurchase, Asked.nameOfPurchase, Written(Asked.container, "Price")));
        Assert.Equal(coin, Find(Asked.container, "Valute.png").Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void Rewards_are_shown_one_after_the_other()
    {
        Assert.False(Open<OpenedBox>(window => window.rewards = Json.Array()).IsAlive);

        Answer("""
            {"command":"successfullyOpenedBox","buyedClothesUnity":{},"buyedFurnitureUnity":{},"thingsInventoryUnity":{},"rewards":
             [{"Type":"Valute","Name":"BigGoldCoin","Count":100},{"Type":"Riddle"},{"Type":"InventoryThing","Name":"Increase","Count":"2"}]}
            """);
        OpenedBox box = Built(Opened<OpenedBox>()!);
        foreach (string count in (string[])["100", "", "2"])
        {
            Assert.Equal(count, string.Concat(Texts(Find("reward"))));
            Tap("getButton");
        }

        Assert.False(box.IsAlive);
        Assert.Equal(["NowWithThings"], Told);
    }

    private static void Taps(params string[] names) => Array.ForEach(names, Tap);

    private void BeginParcel()
    {
        Open<Inventory>();
        PickFriend();
    }

    private void PickFriend()
    {
        Tap("Send");
        Built(Opened<FriendsListForSend>()!);
        Tap("select");
    }
}
