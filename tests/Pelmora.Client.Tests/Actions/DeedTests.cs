/*
 * Checks which deeds are told to a quest after gestures, work with furniture, server messages,
 * windows and needs. The constructor lets one quest wait for the whole list of deeds, so a test
 * also notices a deed that is told without reason. Each test brings about one event and compares
 * Counted, which joins the told deeds in their order and then empties Sent. Where a test calls
 * Counted twice, the second call therefore covers just what happened in between.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Acting;

/// <summary>What players do counts for the quests that wait for it: once, and only what they do themselves.</summary>
public sealed class DeedTests : ActionTest
{
    /// <summary>
    /// What the quest waits for. A deed that a new test expects belongs here as well, since deeds
    /// count for quests that wait for them.
    /// </summary>
    private static readonly string[] deeds =
    [
        "iluAction", "wavingHandAction", "danceAction", "hugAction", "handshakeAction", "talkAction", "showerAction", "fridgeEatAction",
        "eatAction", "gameAction", "maxFoodValueAction", "charismaSkillAction", "intelligenceSkillAction",
        "intelligenceLevelFiveSkillAction", "intelligenceMaxSkillAction",
        "creationSkillAction", "atWorkAction", "locationAction",
        "exchangeAction", "openBoxAction", "buyHatAction", "buyGlassesAction", "newClothesAction", "talkMerchantLunarAction",
        "likeAction", "mailboxGetAction", "askC_GlueAction", "animationsPanelAction", "openZooMarketAction", "seeFurnitureShopAction",
        "talkWitchAction", "hobbieOpenAction", "gameFishingAction", "fishingAction", "getAJobAction", "catchFishAction",
        "gameFindTwoAction", "findTwoGameAction",
    ];

    /// <summary>
    /// Runs anew before every test case. The skills start at 1, so that practice still has
    /// something to raise.
    /// </summary>
    public DeedTests()
    {
        QuestWants(1, deeds);
        State["currentProfessionUnity"] = "cook";
        State["skillsUnity"] = Json.Parse("""{"cook":{"charisma":1,"creation":1,"intelligence":1}}""");
        State["thingsInventoryUnity"] = Json.Object();
    }

    /// <summary>
    /// The same gesture is made by the player and then by the guest; the guest's must add nothing.
    /// "sleep" stands for gestures that no deed belongs to.
    /// </summary>
    [Theory]
    [InlineData("ILU", "iluAction")]
    [InlineData("wavingHand", "wavingHandAction")]
    [InlineData("danceMaid", "danceAction")]
    [InlineData("sleep", "")]
    public void Gestures_of_ones_own(string emote, string counted)
    {
        Actions.setActionOnPlayer("7", emote);
        Assert.Equal(counted, Counted());
        Actions.setActionOnPlayer("8", emote);
        Assert.Equal("", Counted());
    }

    [Theory]
    [InlineData("hug", "hugAction")]
    [InlineData("handshake", "handshakeAction")]
    [InlineData("talking", "talkAction")]
    [InlineData("charisma", "talkAction charismaSkillAction")]
    public void What_one_does_with_somebody(string gesture, string counted)
    {
        Actions.setActionOnOtherPlayer("7", "8", gesture);
        Arrive("7");
        // Gestures between two take their time after the walk, and 5.5 seconds let them finish.
        // Charisma tells two deeds, the talk and the practice.
        Pass(5.5);
        Assert.Equal(counted, Counted());
        // The guest is given a destination beside the player, 4 cells further in x and 3 back in
        // y, and the direction to face. The player is now the one something is done to, which must
        // not count.
        Actions.setActionOnOtherPlayer("8", "7", gesture, (new GridPoint(Cell("7").X + 4, Cell("7").Y - 3), -1));
        Arrive("8");
        Pass(5.5);
        Assert.Equal("", Counted());
    }

    /// <summary>
    /// One second is enough for deeds that are told at the start. The bookcase needs 6, because its
    /// deed comes when the reading is over, after about 5 seconds.
    /// </summary>
    [Theory]
    [InlineData("Shower", "showerAction")]
    [InlineData("Fridge", "fridgeEatAction eatAction")]
    [InlineData("Guitar", "gameAction creationSkillAction")]
    [InlineData("Stove", "eatAction")]
    [InlineData("Bookcase", "intelligenceSkillAction", 6)]
    public void What_one_does_with_furniture(string kind, string counted, int seconds = 1)
    {
        Furnish(kind, 30, 40);
        Use("7", kind);
        Pass(seconds);
        Assert.Equal(counted, Counted());
    }

    /// <summary>A milestone counts from its level on, and the last level once more.</summary>
    [Theory]
    [InlineData(3, "intelligenceSkillAction")]
    [InlineData(4, "intelligenceSkillAction intelligenceLevelFiveSkillAction")]
    [InlineData(9, "intelligenceSkillAction intelligenceMaxSkillAction intelligenceLevelFiveSkillAction intelligenceLevelFiveSkillAction")]
    [InlineData(10, "")]
    public void What_one_learns(int level, string counted)
    {
        // This is the level before the rise: 4 becomes 5 and reaches the milestone, 9 becomes 10
        // and tells the milestone twice besides the maximum. At 10 nothing can be raised, so not
        // even the practice counts.
        State["skillsUnity"]["cook"]["intelligence"] = level;
        SkillTraining.TryRaise("intelligence");
        Assert.Equal(counted, Counted());
    }

    /// <summary>
    /// These deeds hang on the server's news, not on the player's wish to go there: a message
    /// alone, without any tap, must tell them.
    /// </summary>
    [Theory]
    [InlineData("""{"command":"successfullExchange","thingsInventoryUnity":{}}""", "exchangeAction")]
    [InlineData(
        """{"command":"successfullyConnectedToJob","locationID":"c7","locationName":"CookJob","locationType":"job"}""",
        "atWorkAction")]
    [InlineData(
        """
        {"command":"successfullyConnectedToLocation","locationID":"Park1","locationName":"Nowhere",
         "locationType":"location","locationData":{"id":{"7":1}}}
        """,
        "locationAction")]
    public void Where_one_gets_to(string news, string counted)
    {
        Multiplayer(news);
        Assert.Equal(counted, Counted());
    }

    /// <summary>
    /// One purchase with a hat and glasses tells a deed for each of the two kinds, then one for new
    /// clothes in general.
    /// </summary>
    [Theory]
    [InlineData(
        """
        {"command":"successfullyOpenedBox","buyedClothesUnity":{},"buyedFurnitureUnity":{},"thingsInventoryUnity":{},
         "rewards":[{"Type":"Clothes","Category":"Hat","Name":"HatA"}]}
        """,
        "openBoxAction")]
    [InlineData(
        """
        {"command":"successfulPurchase","updateBuyedClothes":1,"newBuyedClothes":{"Hat":{},"Glasses":{} },
         "buyedClothesUnity":{},"luxury":1,"rating":1}
        """,
        "buyHatAction buyGlassesAction newClothesAction")]
    public void What_one_gets(string answer, string counted)
    {
        Data(answer);
        Assert.Equal(counted, Counted());
    }

    [Theory]
    [InlineData("VisitCard", "Like.png", "likeAction")]
    [InlineData("Mailbox", "getPackagesButton", "mailboxGetAction")]
    [InlineData("RequestConsumables", "C_Glue", "askC_GlueAction")]
    public void What_one_does_in_a_window(string name, string button, string counted)
    {
        // One gift from "8" lies in the mailbox, so that there is a button to fetch it with.
        State["mailbox"] = Json.Parse("""{"0":{"id":"8","nickname":"Ann","gift":{"C_Glue":1} } }""");
        var window = (GameWindow)GUIManager.addWindow(name)!;
        (window as VisitCard)?.userID = "8";
        (window as RequestConsumables)?.userID = "8";
        // The windows get their user before they are built, since building is what fills them.
        Built(window);
        // Opening these windows must not count yet; the deed belongs to the button.
        Assert.Equal("", Counted());
        Tap(button);
        Assert.Equal(counted, Counted());
    }

    /// <summary>
    /// Unlike the windows above, these tell their deed as soon as they are shown, without a tap.
    /// </summary>
    [Theory]
    [InlineData("Animations", "animationsPanelAction")]
    [InlineData("ZooMarket", "openZooMarketAction")]
    [InlineData("FurnitureShop", "seeFurnitureShopAction")]
    [InlineData("PotionsShop", "talkWitchAction")]
    [InlineData("Hobbie", "hobbieOpenAction")]
    [InlineData("FishingGameStageOne", "gameFishingAction")]
    [InlineData("FishingGameStageTwo", "fishingAction")]
    [InlineData("FishingGameCatched", "catchFishAction")]
    [InlineData("FindTwoGamePlay", "gameFindTwoAction findTwoGameAction")]
    public void What_one_looks_at(string name, string counted)
    {
        // The shop gets one floor to show. It is set for every case, as the other windows don't
        // mind it.
        Catalogue("FurnitureShop", """{"Floor":{"Floor1":["G",1]} }""");
        var window = (GameWindow)GUIManager.addWindow(name)!;
        (window as FishingGameCatched)?.rewardName = "C_Fish1";
        (window as FindTwoGamePlay)?.gameIndex = 0;
        Built(window);
        Assert.Equal(counted, Counted());
    }

    [Fact]
    public void A_profession_is_chosen()
    {
        // The window is told its profession before Change confirms the choice, which is what
        // counts.
        GUIManager.addWindow<JobSelectionConfirm>().profession = "cook";
        Opened<JobSelectionConfirm>()!.Change();
        Assert.Equal("getAJobAction", Counted());
    }

    /// <summary>
    /// The merchant's deed depends on the running event: with an entry "19" among the event quests
    /// the talk counts, with none it doesn't.
    /// </summary>
    [Theory]
    [InlineData("{}", "")]
    [InlineData("""{"19":{} }""", "talkMerchantLunarAction")]
    public void A_talk_with_the_merchant_whose_festival_it_is(string quests, string counted)
    {
        State["EventQuests"] = Json.Parse(quests);
        Actions.Tap(new SceneObject("merchant", Scene) { Tag = "EventQuestNPC" });
        Assert.Equal(counted, Counted());
    }

    [Fact]
    public void A_need_that_is_full()
    {
        // One point below full: 19 and 1 make 20, and the deed is told on reaching it.
        State["needs"]["food"] = 19;
        Client.Needs.Fill("food", 1);
        Assert.Equal("maxFoodValueAction", Counted());
    }

    /// <summary>
    /// Empties Sent after reading, so a deed that was told once doesn't turn up in the next call.
    /// </summary>
    private string Counted()
    {
        string counted = string.Join(' ', ToldDeeds);
        Sent.Clear();
        return counted;
    }
}
