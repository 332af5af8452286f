using System.Numerics;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Games;

public class SmallGameTests : WindowTest
{
    public SmallGameTests()
    {
        State["goldCoins"] = 150;
        State["fishing"] = Json.Parse("""{"rods":["Rod1","Rod2"],"baits":{"Bait2":{"count":4}}}""");
        State["FishingShopAndChance"] = Json.Parse("""
            {"Rods":{"Rod1":{"price":30,"chance":10},"Rod2":{"price":90,"chance":"25"}},"Baits":{"Bait2":{"price":"10","chance":20}}}
            """);
        State["FishingGameChance"] = Json.Parse("""{"30":{"0":"Fish1"},"45":{"0":"Fish2","8":"Fish3","9":"Fish4"}}""");
        State["FindTwoSizePriceRewards"] = Json.Parse("""
            {"0":{"sizeX":5,"sizeY":5,"price":150,"valute":"G","attempts":2,"rewards":{}},
             "1":{"sizeX":2,"sizeY":2,"price":151,"valute":"D"}}
            """);
        Catalogue("ToyMachine", """
            {"G":[{"price":151,"sticker":"B","clothes":{},"furniture":{}},{"price":"150","sticker":"A","furniture":{},
            "clothes":{"Hat":[{"name":"a","rarity":1},{"name":"b"},{"name":"c"}],"Top":[{"name":"d"},{"name":"e"}]}}],
             "D":[{"price":1,"sticker":"C","clothes":{},"furniture":{"Sofa":[{"name":"f"}]}}]}
            """);
    }

    private static IEnumerable<string> Biting =>
        Find("previewsFishContainer").Children.Select(tile => tile.Name).Where(name => name.StartsWith("Fish"));

    private static SceneObject[] Cards => [.. Find("cardsContainer").Children];

    [Theory]
    [InlineData("""{"rods":[],"baits":{}}""", "NeedBuyRod")]
    [InlineData("""{"rods":["Rod1"],"baits":{}}""", "NeedBuyBaits")]
    public void Nobody_fishes_without_gear(string gear, string notice)
    {
        State["fishing"] = Json.Parse(gear);
        Assert.False(Open<FishingGame>().IsAlive);
        Assert.Equal([notice], Told);
    }

    [Theory]
    [InlineData(184.9f, false, null)]
    [InlineData(253.1f, false, null)]
    [InlineData(185, false, "missed")]
    [InlineData(253, true, "catched")]
    public void The_chosen_gear_is_cast_and_pulled(float castAt, bool waitsForBite, string? status)
    {
        State["fishing"]["baits"]["Bait3"] = Json.Parse("""{"count":1}""");
        State["FishingShopAndChance"]["Baits"]["Bait3"] = State["FishingShopAndChance"]["Baits"]["Bait2"].Clone();
        Open<FishingGame>();
        Tap("rightRod");
        Tap("rightBait");
        Assert.Equal(["Fish2", "Fish3"], Biting);
        Tap("Choose");
        Built(Opened<FishingGameStageOne>()!);
        Find("bobber").Rect!.AnchoredPosition = new Vector2(castAt, 12);
        Find("bkgForClick").Get<Button>()!.Click();
        if (Opened<FishingGameStageTwo>() is { } bite)
        {
            Built(bite);
            Until(() => bite.isBite == waitsForBite);
            Tap("bkgForClick");
        }

        Pass(0.1);
        Assert.Equal(status is null ? [] : [$$"""{"command":"tryCatchFishing","rod":"Rod2","bait":"Bait3","status":"{{status}}"}"""],
            TakeSent());
        Assert.Null(Opened<FishingStage>());
    }

    [Theory]
    [InlineData("Fish1", "catchFishAction")]
    [InlineData("Boot", "")]
    public void An_old_boot_is_no_catch_for_a_quest(string prize, string counted)
    {
        QuestWants(3, "catchFishAction");
        Open<FishingGameCatched>(window => window.rewardName = prize);
        Assert.Equal(counted, string.Join(' ', Sent.Select(message => message.TextOf("event"))));
    }

    [Fact]
    public void Another_bait_or_rod_shows_what_bites_on_it()
    {
        State["fishing"]["baits"]["Bait3"] = Json.Parse("""{"count":1}""");
        State["FishingShopAndChance"]["Baits"]["Bait3"] = Json.Parse("""{"price":10,"chance":35}""");
        Open<FishingGame>();
        Assert.Equal(["Fish1"], Biting);
        Tap("rightBait");
        Assert.Equal(["Fish2", "Fish3"], Biting);
        Tap("leftBait");
        Assert.Equal(["Fish1"], Biting);
        Tap("rightRod");
        Assert.Equal(["Fish2", "Fish3"], Biting);
    }

    [Fact]
    public void The_shop_sells_a_rod_once_and_baits_by_the_piece()
    {
        Open<FishingShop>();
        Tap("buyRodButton");
        Assert.Equal(["RodBuyed"], Told);
        Assert.DoesNotContain(Find("prices").Children, tag => tag.Name == "priceRods");
        Array.ForEach(["minus", "plus", "plus"], Tap);
        Assert.Equal(["30"], Texts(Find("priceBaits")));
        Tap("buyBaitButton");
        Built(Asked);
        Assert.Equal("30 GoldCoin", AskedPrice);
        Asked.buy();
        Json order = Json.Parse(Assert.Single(TakeSent()));
        Assert.Equal(("Baits", "Bait2", 1, 3),
            (order.TextOf("typeOfPurchase"), order.TextOf("nameOfPurchase"), order.IntOf("count"), order["addit"].IntOf("count")));

        Answer("""
            {"command":"successfulPurchase","successfullyBuyedFishing":1,
             "bait":"Bait2","count":7,"fishing":{"rods":[],"baits":{"Bait2":{"count":7}}}}
            """);
        Assert.Equal("7 PC.", Written(Find("previewsBaitsContainer"), "countText"));
    }

    [Fact]
    public void The_shop_asks_the_price_of_what_is_in_sight_and_marks_a_rod_that_was_bought()
    {
        State["fishing"] = Json.Parse("""{"rods":["Rod1"],"baits":{}}""");
        State["FishingShopAndChance"]["Baits"]["Bait3"] = Json.Parse("""{"price":25,"chance":35}""");
        Open<FishingShop>();
        Tap("rightBait");
        Assert.Equal(["25"], Texts(Find("priceBaits")));
        Tap("rightRod");
        Assert.Equal(["90"], Texts(Find("priceRods")));
        Tap("buyRodButton");
        Built(Asked);
        Assert.Equal(("Rods", "Rod2", "90 GoldCoin"), (Asked.typeOfPurchase, Asked.nameOfPurchase, AskedPrice));
        Answer("""
            {"command":"successfulPurchase","successfullyBuyedFishing":1,"rod":"Rod2","fishing":{"rods":["Rod1","Rod2"],"baits":{} } }
            """);
        Assert.Equal("Buyed", Written(Find("Rod2"), "buyedText"));
        Assert.Null(World.Find("priceRods"));
    }

    [Fact]
    public void Cards_are_paid_for_in_gold_and_a_cleared_board_wins_once()
    {
        Open<FindTwoGame>();
        Tap("yellowBtn1");
        Assert.Equal(["Not enough GoldCoins"], Told);
        Tap("yellowBtn0");
        FindTwoGamePlay play = Built(Opened<FindTwoGamePlay>()!);
        Assert.Equal(30, Cards.Length);
        foreach (SceneObject[] pair in Cards.OrderBy(card => card.Name).Chunk(2))
        {
            Array.ForEach(pair, Mouse.Tap);
            Pass(0.4);
        }

        Assert.False(play.IsAlive);
        Assert.Equal(["""{"command":"playFindTwo","gameIndex":"0"}""", """{"command":"winFindTwo","gameIndex":"0"}"""], TakeSent());
    }

    [Fact]
    public void Clicks_before_the_first_and_after_the_last_try_do_nothing()
    {
        Open<FindTwoGame>();
        Vector2 place = Find("yellowBtn0").OnScreen(new Vector2(0.5f));
        Mouse.TapAt(place);
        FindTwoGamePlay play = Built(Opened<FindTwoGamePlay>()!);
        Mouse.TapAt(Cards[0].OnScreen(new Vector2(0.5f)));
        Assert.DoesNotContain(Cards, card => card.Children.Count > 0);
        while (play.IsAlive)
        {
            Mouse.Tap(Cards[0]);
        }

        TakeSent();
        for (int click = 0; click < 5; click++)
        {
            Pass(0.5);
            Mouse.TapAt(place);
        }

        Assert.Empty(TakeSent());
        Pass(1);
        Mouse.TapAt(place);
        Assert.Single(TakeSent());
    }

    [Fact]
    public void Whoever_clicks_on_the_cross_again_and_again_gets_out()
    {
        FindTwoGame boards = Open<FindTwoGame>();
        Mouse.Tap(Find("yellowBtn0"));
        Built(Opened<FindTwoGamePlay>()!).close();
        Vector2 cross = Find("Close.png").OnScreen(new Vector2(0.5f));
        for (int click = 0; click < 8; click++)
        {
            Pass(0.5);
            Mouse.TapAt(cross);
        }

        Assert.False(boards.IsAlive);
    }

    [Fact]
    public void A_third_quick_card_stays_down_and_turning_one_back_costs_an_attempt()
    {
        FindTwoGamePlay play = Open<FindTwoGamePlay>(window => window.gameIndex = 0);
        SceneObject[] cards = [.. Cards.DistinctBy(card => card.Name).Take(2)];
        Array.ForEach([.. cards, Cards.Except(cards).First()], Mouse.Tap);
        Assert.Equal(cards, Cards.Where(card => card.Children.Count > 0));
        Assert.Equal("1", Written("attemptsText"));
        Pass(1);
        Assert.DoesNotContain(Cards, card => card.Children.Count > 0);

        Mouse.Tap(cards[0]);
        Mouse.Tap(cards[0]);
        Assert.False(play.IsAlive);
        Assert.Equal(["FindTwoLost"], Told);
        Assert.Empty(TakeSent());
    }

    [Theory]
    [InlineData("right", 1)]
    [InlineData("GreenButtonPlay.png", 2)]
    [InlineData("Close.png", 0)]
    public void What_is_tapped_while_the_capsule_falls_never_changes_the_machine_that_is_paid(string tapped, int plays)
    {
        ToyMachine machine = Open<ToyMachine>(window => window.mode = "G");
        Array.ForEach(["GreenButtonPlay.png", "right", "GreenButtonPlay.png"], Tap);
        Until(() => Find("fallingBall").Rect!.AnchoredPosition.Y < 430);
        Assert.Empty(TakeSent());
        Mouse.Tap(Find(machine.container, tapped));
        Pass(1);
        Hear("""{"command":"toyMachineWin"}""");
        Pass(3);
        Assert.Equal(Enumerable.Repeat("""{"command":"playToyMachine","mode":"G","index":1}""", plays),
            TakeSent().Where(static message => !message.Contains("updateTime", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("FindTwo", "yellowBtn0", "gameFindTwo44Action")]
    [InlineData("FindTwo", "yellowBtn1", "")]
    [InlineData("FindTwo", "yellowBtn2", "gameFindTwo66Action")]
    [InlineData("G", "GreenButtonPlay.png", "toyMachinePlayAction playToyMachineGoldAction")]
    [InlineData("D", "GreenButtonPlay.png", "toyMachinePlayAction playToyMachineDiamondsAction")]
    public void Each_game_counts_for_the_quests_that_ask_for_it(string game, string button, string counted)
    {
        (State["goldCoins"], State["diamonds"]) = (1000, 1000);
        State["FindTwoSizePriceRewards"]["2"] = Json.Parse("""{"sizeX":2,"sizeY":2,"price":1,"valute":"G"}""");
        Catalogue("ToyMachine", """
            {"G":[{"price":1,"sticker":"A","clothes":{},"furniture":{}}],"D":[{"price":1,"sticker":"A","clothes":{},"furniture":{}}]}
            """);
        QuestWants(
            1, "gameFindTwo44Action", "gameFindTwo66Action", "toyMachinePlayAction", "playToyMachineGoldAction",
            "playToyMachineDiamondsAction");
        _ = game == "FindTwo" ? (GameWindow)Open<FindTwoGame>() : Open<ToyMachine>(window => window.mode = game);
        Tap(button);
        Pass(4);
        Assert.Equal(counted, string.Join(' ', ToldDeeds));
    }

    [Theory]
    [InlineData(0, "findTwoLowAction")]
    [InlineData(1, "findTwoMediumAction")]
    [InlineData(2, "findTwoHardAction")]
    public void A_cleared_board_counts_by_how_hard_it_was(int board, string counted)
    {
        State["FindTwoSizePriceRewards"][$"{board}"] = Json.Parse("""{"sizeX":2,"sizeY":1}""");
        QuestWants(1, "findTwoLowAction", "findTwoMediumAction", "findTwoHardAction");
        Open<FindTwoGamePlay>(window => window.gameIndex = board);
        Array.ForEach(Cards, Mouse.Tap);
        Pass(1);
        Assert.Equal([counted], ToldDeeds);
        Assert.Contains($$"""{"command":"winFindTwo","gameIndex":"{{board}}"}""", TakeSent());
    }

    [Fact]
    public void A_machine_without_its_catalogue_closes_with_a_notice()
    {
        Catalogue("ToyMachine", "<html>");
        Assert.False(Open<ToyMachine>(window => window.mode = "G").IsAlive);
        Assert.Equal(["WindowFailed"], Told);
    }

    [Fact]
    public void Each_machine_has_its_collection_and_its_price()
    {
        Open<ToyMachine>(window => window.mode = "G");
        Tap("Info.png");
        ToyMachineCollections collection = Built(Opened<ToyMachineCollections>()!);
        Assert.False(Mouse.CanReach(Find("e")));
        Tap("downButton");
        Pass(0.7);
        Assert.Equal(["e"], Cells());

        // The machine's own arrows and button would stick out behind its collection.
        Assert.False(Find("controls").IsActive);
        collection.close();
        Pass(0.1);

        Array.ForEach(["right", "GreenButtonPlay.png"], Tap);
        Assert.Equal(["Not enough GoldCoins"], Told);
        Pass(4);
        Assert.Empty(TakeSent());
    }

    [Fact]
    public void The_machine_for_diamonds_has_a_collection_of_its_own()
    {
        Open<ToyMachine>(window => window.mode = "D");
        Tap("Info.png");
        Built(Opened<ToyMachineCollections>()!);
        Assert.Equal(["f"], Cells());
    }

    [Theory]
    [InlineData("clothes", "Hat", "Fez")]
    [InlineData("furniture", "Sofa", "Sofa3")]
    public void What_the_machine_gives_is_shown_as_what_it_is(string type, string category, string name)
    {
        Preload();
        Item("Sofa", "Sofa3", 8, 10);
        Answer($$"""
            {"command":"toyMachineWin","rewardName":"{{name}}","rewardCategory":"{{category}}","rewardType":"{{type}}",
             "luxury":1,"rating":1,"gotLuxury":1}
            """);
        SceneObject card = Find(Built(Opened<ToyMachineWin>()!).container, "card");
        Until(() => type == "clothes"
            ? card.GetAll<Player>().Single().m_clothes[category][0] == name
            : card.Tree().Any(part => part.Name == name));
    }

    [Fact]
    public void What_was_won_is_shown_with_its_name()
    {
        Preload();
        Answer("""{"command":"winFindTwo","rewardName":"Fish2"}""");
        Built(Opened<PrizeWindow>()!);
        Assert.Equal(("Fish2.png", "Fish2"), (Find("reward").Get<Image>()!.Sprite!.Name, Written("descText")));
    }

    [Theory]
    [InlineData("""{"command":"winFindTwo","rewardName":"Fish1"}""", 4.5)]
    [InlineData("""{"command":"toyMachineWin","rewardName":"a","rewardCategory":"Skin","rewardType":"clothes","luxury":1"""
        + ""","rating":1,"gotLuxury":1}""", 5)]
    public void A_prize_goes_away_by_itself(string reply, double seconds)
    {
        Preload();
        Answer(reply);
        PrizeWindow prize = Built(Opened<PrizeWindow>()!);
        Pass(seconds - 0.5);
        Assert.True(prize.IsAlive);
        Pass(0.8);
        Assert.False(prize.IsAlive);
    }
}
