/*
 * Tests the choice of a profession in JobSelection and the promotion in CareerLadder. The
 * constructor makes the player a cook on step 7 of 8 who has the skills for the next step but
 * lacks experience and things, and the tests change State from there before a window opens. Ladder
 * opens the ladder, or takes one that is open, feeds it the server's answer and waits until it is
 * built. Messages gather in Sent, so a test empties it before it checks what one tap sends.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Working;

public sealed class CareerTests : WindowTest
{
    private const string Refused = """{"command":"cantPromoteProfession"}""";

    public CareerTests()
    {
        (State["currentProfessionUnity"], State["diamonds"]) = ("cook", 50);
        State["ChangeJobPrice"] = Json.Parse("""{"Price":"15"}""");
        State["professionsUnity"] = Json.Parse("""{"cook":7}""");
        State["professionsExpUnity"] = Json.Parse("""{"cook":25}""");
        State["skillsUnity"] = Json.Parse("""{"cook":{"cookery":2,"power":1}}""");
        State["thingsInventoryUnity"] = Json.Parse("""{"C_Scoth":{"quantity":1}}""");
        // Pay is salary times clients: 20 * 5 = 100 on step 7 and 30 * 6 = 180 on step 8. The
        // first salary is a string, which has to be read like a number, and just step 8 has a
        // rest.
        State["JobRequirements"] = Json.Parse("""{"cook":{"Levels":{"7":{"Salary":"20","Clients":5},"8":{"Salary":30,"Clients":6,"Rest":60}}}}""");
        State["ProfessionsConditions"] = Json.Parse("""
            {"cook":{"name":"cook","conditions":{"8":{"experience":100,"thing":{"C_Scoth":2},"skill":{"cookery":2,"power":1}}}},
             "musician":{"name":"musician"},"scientist":{"name":"scientist"},"businessman":{"name":"businessman"},
             "florist":{"name":"florist","conditions":{"2":{"experience":0}}}}
            """);
    }

    private static long Now => GameManager.instance.m_time;

    [Fact]
    public void A_profession_beyond_the_first_four_is_chosen_and_its_ladder_opens()
    {
        // A timer that stands at the present moment has run out. Without this line the tap on the
        // card would be answered with a notice to wait.
        State["changeWorkTimer"] = Now;
        JobSelection window = Open<JobSelection>();
        Assert.False(Mouse.CanReach(Find("florist")));
        window.RightPage();
        window.RightPage();
        Assert.Equal(-200, Find("jobsPreviewContainer").Rect!.AnchoredPosition.X);
        Tap("florist");
        Built(Opened<JobSelectionConfirm>()!);
        // A choice made while the connection is down is not kept for later: after the reconnection
        // only "init" has gone out. The button has to work again, so that the second tap can send
        // the choice.
        IsUnplugged = true;
        Pass(0.2);
        Tap("changeButton");
        IsUnplugged = false;
        Pass(6);
        Assert.Equal(["""{"command":"init"}"""], TakeSent());
        Tap("changeButton");
        Assert.Equal(["""{"command":"selectProfession","profession":"florist"}"""], TakeSent());

        // The answer carries experience for the cook and none for the florist, which leads to the
        // "0/0" below.
        Answer("""
            {"command":"successfullySelectProfession","currentProfessionUnity":"florist","professionsUnity":{"florist":1},"skillsUnity":{},
             "atWorkUnity":0,"changeWorkTimer":0,"professionsExpUnity":{"cook":26}}
            """);
        Assert.False(window.IsAlive);
        Assert.Equal(26, State["professionsExpUnity"].IntOf("cook"));
        Ladder(Refused, Opened<CareerLadder>());

        // Nothing is known of a florist's experience, and none is asked for.
        Assert.Equal(("0/0", 576, "---"), (Written("expCount"), Find("expProgress").Rect!.Width, Written("itemsEmptyDesc")));
    }

    [Fact]
    public void The_own_card_is_in_sight_at_once()
    {
        State["currentProfessionUnity"] = "florist";
        Open<JobSelection>();
        Assert.Equal(["florist"],
            Find("jobsPreviewContainer").Children.Where(card => card.Find("selected") is not null).Select(card => card.Name));
        // The tap works without turning a page, so the fifth card was brought into reach on
        // opening. One's own card leads to the ladder and not to the question about a change.
        Tap("florist");
        Assert.NotNull(Opened<CareerLadder>());
    }

    [Fact]
    public void A_change_has_to_wait_until_the_wait_is_bought_away()
    {
        Open<JobSelection>();
        Tap("musician");
        Assert.Null(Opened<JobSelectionConfirm>());
        Assert.Equal(["You cannot change your profession yet"], Told);

        Tap("buyButton");
        Built(Asked);
        Assert.Equal("15 Diamond", AskedPrice);
        Asked.buy();
        Assert.Equal("JobChange", Assert.Single(Sent).TextOf("typeOfPurchase"));
        // 50 diamonds less the price of 15 leave 35. The answer also ends the wait, so the same
        // tap that was turned down above now opens the confirmation.
        Answer("""{"command":"successfulPurchase","successfullyJobChange":1,"diamonds":35}""");
        Pass(0.5);
        Assert.Equal("profDescTwoCanSelect", Written("profDescTwo"));
        Assert.Null(World.Find("buyButton"));
        Tap("musician");
        Assert.Equal("musician", Opened<JobSelectionConfirm>()!.profession);
    }

    [Fact]
    public void A_refused_promotion_shows_what_is_lacking_and_the_way_to_work()
    {
        // The rest ends now, so the button for work can be used at once.
        State["atWorkUnity"] = Now;
        CareerLadder ladder = Ladder(Refused);
        Assert.Equal(["""{"command":"tryProfessionPromotion"}"""], TakeSent());
        Assert.Equal(("Current salary: 100", "Salary 180"), (Written("profDescTwo"), Written("profDescFour")));
        Assert.Equal(("", "RestAfterShift"), (Written("profDescTwoRest"), Written("profDescFourRest")));
        Assert.Equal(("cookerySkill - 2 powerSkill - 1 ", "25/100", "1/2"), (Written("profSkills"), Written("expCount"), Written("count")));
        // A quarter of the full width: 576 * 25 / 100 = 144.
        Assert.Equal(144, Find("expProgress").Rect!.Width);
        Assert.All(["profDescSixMet", "expDescUnmet", "itemsDescUnmet"], (string mark) => Assert.NotNull(World.Find(mark)));
        Assert.Empty(Told);

        Tap("jobButton");
        Assert.Equal(["""{"command":"connectToJob","location":"CookJob"}"""], TakeSent());

        // The world's clock may be a moment behind.
        Multiplayer("""{"command":"tooEarlyForWork"}""");
        Assert.Equal(["TooEarlyForWork"], Told);
        Assert.False(ladder.IsAlive);
    }

    [Theory]
    [InlineData(1, 100, 2, "Unmet Met Met")]
    [InlineData(2, 99, 2, "Met Unmet Met")]
    [InlineData(2, 100, 1, "Met Met Unmet")]
    [InlineData(3, 101, 3, "Met Met Met")]
    public void Each_condition_of_a_promotion_is_ticked_once_it_is_met(int cookery, int experience, int tapes, string ticks)
    {
        // Step 8 asks for cookery 2, experience 100 and two things. Each of the first three rows
        // falls one short in one place and meets the other two limits exactly, which shows that
        // reaching a limit is enough.
        State["skillsUnity"]["cook"]["cookery"] = cookery;
        State["professionsExpUnity"]["cook"] = experience;
        State["thingsInventoryUnity"]["C_Scoth"]["quantity"] = tapes;
        Ladder(Refused);
        Assert.Equal(ticks, string.Join(' ', new[] { "profDescSix", "expDesc", "itemsDesc" }
            .Select(condition => World.Find(condition + "Met") is null ? "Unmet" : "Met")));
    }

    [Theory]
    [InlineData("musician", "MusicianJob")]
    [InlineData("scientist", "ScientistJob")]
    [InlineData("businessman", "BusinessmanJob")]
    [InlineData("florist", "FloristJob")]
    public void Each_profession_has_its_own_workplace(string profession, string place)
    {
        (State["currentProfessionUnity"], State["atWorkUnity"]) = (profession, Now);
        QuestWants(1, "toAJobAction");
        Ladder(Refused);
        // Drops the request for promotion that the ladder sent on opening, so that just the two
        // messages of the tap remain, the quest event before the connection.
        TakeSent();
        Tap("jobButton");
        Assert.Equal(
            ["""{"command":"trackQuestEvent","event":"toAJobAction","count":1}""", $$"""{"command":"connectToJob","location":"{{place}}"}"""],
            TakeSent());
    }

    [Fact]
    public void A_promotion_to_the_top_is_told_to_the_player_and_to_quests()
    {
        QuestWants(1, "promoteProfessionAction", "promoteMaxProfessionAction");
        Ladder("""
            {"command":"promoteProfession","thingsInventoryUnity":{},
             "professionsExpUnity":{"cook":100},"professionsUnity":{"cook":8}}
            """);
        Assert.Equal("Profession: cook (Step 8/8)", Written("profDescOne"));
        Assert.Equal("You have reached the end of the career ladder", Written("profDescThree"));
        Assert.Equal(["CongratulationsPromotion"], Told);
        // The empty text comes from the request for promotion, which has no "event" member. The
        // event for the top step follows the one for a promotion because step 8 is the last.
        Assert.Equal(["", "promoteProfessionAction", "promoteMaxProfessionAction"], Sent.Select(message => message.TextOf("event")));
    }

    [Fact]
    public void Without_an_answer_the_ladder_shows_in_the_end_and_nobody_works_before_the_rest_is_over()
    {
        // 4000 seconds are 1 h. 6 m. 40 s.; the 40 seconds leave room for the time that passes
        // before the caption is read.
        State["atWorkUnity"] = Now + 4000;
        Preload();
        CareerLadder ladder = GUIManager.addWindow<CareerLadder>();
        // After 14 seconds without an answer the ladder is not yet built, but the player can
        // already close it.
        Pass(14);
        Assert.Null(World.Find("jobButton"));
        Assert.True(Mouse.CanReach(Find("closeButton")));
        Built(ladder);
        Assert.Equal("To work\n(1 h. 6 m.)", Written(Find("jobButton"), "caption"));
        Sent.Clear();
        Tap("jobButton");
        // A tap during the rest sends nothing at all.
        Assert.Empty(Sent);

        GameManager.instance.m_time = State.IntOf("atWorkUnity") - 30;
        Pass(0.1);
        // The clock runs on during the short wait, so either 30 or 29 seconds may be left.
        Assert.Matches(@"^To work\n\((30|29) s\.\)$", Written(Find("jobButton"), "caption"));
        Pass(30);
        Assert.Equal("To work", Written(Find("jobButton"), "caption"));
        Tap("jobButton");
        Assert.Single(TakeSent());
    }

    private CareerLadder Ladder(string answer, CareerLadder? opened = null)
    {
        Preload();
        CareerLadder ladder = opened ?? GUIManager.addWindow<CareerLadder>();
        // The answer is held back until the window has its goPanel; the time is taken right after
        // it.
        Until(() => ladder.goPanel is not null);
        Answer(answer);
        double answered = Frame.Time;
        Built(ladder);
        // A silent server keeps the ladder back for more than 14 seconds, so five at most show
        // that the answer itself brought it up.
        Assert.InRange(Frame.Time - answered, 0, 5);
        return ladder;
    }
}
