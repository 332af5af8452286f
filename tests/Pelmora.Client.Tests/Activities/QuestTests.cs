using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Activities;

public sealed class QuestTests : WindowTest
{
    private const string Folded = """
        "completedQuests":{},"questVariables":{},"goldCoins":1,"diamonds":1,"luxury":0,"experience":0,"rating":0,"hobbieRecipe":{}
        """;

    public QuestTests()
    {
        Catalogue("Boxes", """{"BoxHome":{"Image":"BoxHome"}}""");
        State["gender"] = "GenM";
        State["MainQuests"] = Json.Parse("""
            {"0":{"character":"Lumko","needs":{"things":{},"actions":{"openQuestsAction":1}},"price":{"valute":"G","cost":"5"}},
             "3":{"character":"Lumko","needs":{"things":{"C_Glue":5},"actions":{"eatAction":2}},"price":{"valute":"D","cost":4},
                  "rewards":{"clothes":{"0":{"gender":"GenF","category":"Hat","name":"Hers"}},"things":{"0":{"name":"C_Fur","count":3}},
                             "goldCoins":11,"diamonds":12,"luxury":13,"experience":14}},
             "4":{"character":"Lumko","needs":{"things":{},"actions":{"getAJobAction":1}}}}
            """);
        State["DailyQuests"] = Json.Parse("""{"1":{},"2":{}}""");
        State["takenQuests"] = Json.Parse("""{"main":{"0":1,"3":1},"daily":{"1":1,"2":1}}""");
        State["Dialogs"] = Json.Parse("""
            {"Barman":[{"dialog":{"0":{"name":"Barman","id":"BarmanDialog0_0","image":"/"}},"questInfo":{"type":"additional","index":"0"}},
                       {"dialog":{"0":{"name":"Barman","id":"BarmanDialog1_0","image":"/"}},"questInfo":{"type":"additional","index":1}},
                       {"dialog":{"0":{"name":"Barman","id":"BarmanDialog6_0","image":"/"}},"questInfo":{"type":"end","index":"0"}}],
             "BarmanQuestRanges":[{"r1":0,"r2":"1"},{"r1":9,"r2":7}]}
            """);
    }

    private static string[] Rows =>
        [.. Find("questsContainer").Children.Where(row => row.Get<Image>() is not null).Select(row => row.Name)];

    [Theory]
    [InlineData(3, """{"eatAction":2}""", "3/5 2/2", false)]
    [InlineData(7, """{"eatAction":9}""", "5/5 2/2", true)]
    [InlineData(7, """{"eatAction":2,"C_Glue":1}""", "1/5 2/2", false)]
    [InlineData(9, "{}", "5/5 0/2", false)]
    public void A_quest_is_handed_in_once_and_only_when_every_need_is_met(int glue, string counters, string progress, bool isDone)
    {
        State["thingsInventoryUnity"] = new Json { { "C_Glue", new Json { { "quantity", glue } } } };
        State["questVariables"] = Json.Parse(counters);
        Open<Quests>();
        Assert.Equal(["""{"command":"trackQuestEvent","event":"openQuestsAction","count":1}"""], TakeSent());
        Tap("main3");
        Assert.Equal(progress, string.Join(' ', Texts(Find("needsContainer")).Where(text => text.Contains('/'))));
        Assert.Equal([true, false], Find("needsContainer").Children.Where(row => row.Name == "NeedsQuestBkg")
            .Select(row => row.Find("icon") is not null));
        Assert.Equal(["11", "12", "13", "14"], Texts(Find("rewardsContainer")).Where(text => !text.StartsWith('x')));
        Assert.Equal(["x3"], Find("rewardsContainer").Children.Where(box => box.Name == "reward").Select(box => Texts(box).Single()));

        Tap("CompleteQuest");
        Tap("CompleteQuest");
        Assert.Equal(isDone ? ["""{"command":"tryCompleteQuest","type":"main","index":"3"}"""] : [], TakeSent());

        // Nobody pays for what is done already.
        Mouse.Tap(Find(Find("main3"), "SkipQuest"));
        Assert.Equal(isDone, Opened<Buying>() is null);
    }

    [Fact]
    public void What_can_be_handed_in_is_ticked_and_marks_the_book_on_the_display()
    {
        Sheet("Exclamation", ("Exclamation.png", 20, 40));
        State["takenQuests"].Remove("daily");
        GUIManager.instance!.Init("Player");
        Open<Quests>();
        Tap("main0");
        Assert.Equal(("", true), Marked());

        // The book itself was the quest.
        Answer("""{"command":"successfullySetQuestVariables","questVariables":{"openQuestsAction":1} }""");
        Assert.Equal(("main0", true), Marked());
        for (int attempt = 0; attempt < 2; attempt++)
        {
            Hear("""{"command":"orderRefused","order":"tryCompleteQuest"}""");
            Sent.Clear();
            Tap("CompleteQuest");
            Assert.Equal(["""{"command":"tryCompleteQuest","type":"main","index":"0"}"""], TakeSent());
        }

        Answer($$$"""{"command":"successfullyCompletedQuest","type":"main","index":"0",{{{Folded}}},"takenQuests":{"main":{"3":1} }}""");
        Assert.Equal(("", false), Marked());

        // After a lost line only the whole state tells what was counted.
        State["questVariables"] = Json.Parse("""{"C_Glue":5,"eatAction":2}""");
        Answer("""{"command":"initialization","takenQuests":"" }""");
        Assert.Equal(("main3", true), Marked());

        static (string Rows, bool Display) Marked() => (
            string.Join(' ', Find("questsContainer").Children.Where(row => row.Find("daw") is { ActiveSelf: true }).Select(row => row.Name)),
            GUIManager.instance!.gui.Tree().Single(part => part.Name == "Quests").Find("Exclamation") is not null);
    }

    [Theory]
    [InlineData("main", "3", "MainQuests", "Main3", "Lumko.png")]
    [InlineData("additional", "1", "AdditionalQuests", "Additional1", "Lumko.png")]
    [InlineData("daily", "2", "DailyQuests", "Daily2", null)]
    [InlineData("event", "19", "EventQuests", "EventQuest19", "Lumko.png")]
    public void Each_quest_has_its_own_title_words_and_giver(string kind, string index, string catalogue, string text, string? giver)
    {
        State[catalogue] = new Json { { index, Json.Parse("""{"character":"Lumko","needs":{"actions":{"danceAction":1} } }""") } };
        State["takenQuests"] = new Json { { kind, new Json { { index, 1 } } } };
        Open<Quests>();
        SceneObject row = Find(kind + index);
        Assert.Equal(("Title" + text, giver), (Written(row, "Title"), row.Find("Lumko")?.Get<Image>()!.Sprite!.Name));
        Tap(kind + index);
        Assert.Equal(("Desc" + text, "danceAction"), (Written("Description"), Written(Find("needsContainer"), "needDesc")));
    }

    [Fact]
    public void A_book_that_is_open_at_midnight_shows_the_new_days_quest()
    {
        State["DailyQuests"] = Json.Parse("""{"1":{},"2":{"needs":{"actions":{"eatAction":1}},"price":{"valute":"G","cost":5}}}""");
        Open<Quests>();
        Tap("daily2");
        Mouse.Tap(Find(Find("daily2"), "SkipQuest"));
        Built(Asked);
        Assert.Equal(("Quest", "daily", "2"), (Asked.typeOfPurchase, Asked.categoryOfPurchase, Asked.nameOfPurchase));
        Answer("""{"command":"successfullyGetQuest","takenQuests":{"main":{"3":1},"daily":{"1":1} }}""");
        Assert.Null(Opened<Buying>());
        Assert.Equal(["main3", "ButtonBlockedQuest", "daily1"], Rows);
        Sent.Clear();
        Tap("CompleteQuest");
        Assert.Empty(TakeSent());
    }

    [Fact]
    public void A_bought_quest_leaves_the_book_and_the_next_learns_what_is_reached()
    {
        State["currentProfessionUnity"] = "cook";
        Open<Quests>();
        Assert.Equal(["main0", "main3", "ButtonBlockedQuest", "daily2"], Rows);
        Tap("main3");
        Mouse.Tap(Find(Find("main0"), "SkipQuest"));
        Built(Asked);
        Assert.Equal("5 GoldCoin", AskedPrice);
        Sent.Clear();
        Asked.buy();
        Assert.Contains("""typeOfPurchase":"Quest","categoryOfPurchase":"main","nameOfPurchase":"0""", TakeSent().Single());

        Answer($$$"""
            {"command":"successfulPurchase","successfullyCompletedQuest":1,
             "type":"main","index":"0",{{{Folded}}},"takenQuests":{"main":{"3":1,"4":1} }}
            """);
        Assert.Equal(["main3", "main4", "ButtonBlockedQuest"], Rows);
        Assert.Contains("0/5", Texts(Find("needsContainer")));
        Assert.Equal(["""{"command":"trackQuestEvent","event":"getAJobAction","count":1}"""], TakeSent());

        Answer($$$"""{"command":"successfullyCompletedQuest","type":"main","index":"3",{{{Folded}}},"takenQuests":{"main":{"4":1} }}""");
        Assert.Empty(Find("needsContainer").Children);
        Assert.Contains("QuestComplete", Told);

        // Without a price it isn't for free.
        Tap("SkipQuest");
        Assert.Null(Opened<Buying>());
    }

    [Fact]
    public void A_festivals_quest_has_its_place_in_the_book_until_it_is_done()
    {
        State["EventQuests"] = Json.Parse("""{"19":{"character":"Lumko"},"20":{"character":"Lumko"}}""");
        State["takenQuests"] = Json.Parse("""{"event":{"19":1,"20":1},"daily":{"1":1}}""");
        Quests book = Open<Quests>();
        Assert.Equal(["event19", "daily1"], Rows);
        State["takenQuests"]["event"] = Json.Object();
        State["completedQuests"] = Json.Parse("""{"event":{"19":1,"20":1} }""");
        book.loadQuests();
        Assert.Equal(["daily1"], Rows);
        Assert.Contains("FestivalQuestDone", Texts(Find("questsContainer")));
    }

    /// <summary>Some servers list the completed quests, others note something of each.</summary>
    [Theory]
    [InlineData("{}", "NoQuestYet WhoGivesQuests NoQuestYet")]
    [InlineData("""{"main":{"0":1},"additional":[],"daily":[2]}""", "NoQuestYet WhoGivesQuests DailyQuestDone")]
    [InlineData("""{"main":["0","3","4"],"additional":{"0":1}}""", "StoryFinished FavoursFinished NoQuestYet")]
    public void An_empty_page_says_that_all_is_done_only_when_it_is(string completed, string notes)
    {
        State["AdditionalQuests"] = Json.Parse("""{"0":{}}""");
        State["takenQuests"] = Json.Object();
        State["completedQuests"] = Json.Parse(completed);
        Open<Quests>();
        Assert.Equal(notes, string.Join(' ', Texts(Find("questsContainer")).Where(text => text != "BlockedQuest")));
    }

    [Fact]
    public void Lumko_has_a_word_for_the_first_quest_and_another_for_the_second()
    {
        State["MainQuests"] = Json.Parse("""{"0":{},"1":{},"2":{}}""");
        State["Dialogs"] = Json.Parse("""
            {"Lumko":[{"dialog":{}},{"dialog":{"0":{"name":"Lumko","id":"LumkoDialog1_0","image":"/"}}},
             {"dialog":{"0":{"name":"Lumko","id":"LumkoDialog2_0","image":"/"}}}]}
            """);
        foreach ((string carried, string quest, string said) in new[]
        {
            ("""{"0":1,"1":1,"2":1}""", "0", "LumkoDialog1_0"), ("""{"1":1,"2":1}""", "1", "LumkoDialog2_0"), ("""{"2":1}""", "2", ""),
        })
        {
            State["takenQuests"] = Json.Parse($$"""{"main":{{carried}}}""");
            Quests book = Open<Quests>();
            book.generateNeeds(new Quest(QuestKind.Main, quest));
            Tap("CompleteQuest");
            Hear("""{"command":"successfullyCompletedQuest"}""");
            Pass(1);
            Assert.Equal(said, string.Concat(
                Texts(GameManager.instance.dialogsGUI).Where(text => text.StartsWith("LumkoDialog", StringComparison.Ordinal))));
            NPCDialogManager.instance!.closeDialog();
            book.close();
        }
    }

    [Theory]
    [InlineData("", "8", 10, "")]
    [InlineData("cook", "7", 2, "getAJobAction")]
    [InlineData("cook", "9", 9, "getAJobAction powerLevelThreeSkillAction")]
    [InlineData("cook", "8", 10,
        "getAJobAction promoteProfessionAction*10 promoteMaxProfessionAction "
        + "powerSkillAction*10 powerMaxSkillAction powerLevelThreeSkillAction")]
    public void Career_and_skills_of_the_present_profession_count_as_reached(string profession, string rank, int power, string events)
    {
        State["currentProfessionUnity"] = profession;
        State["professionsUnity"] = new Json { { "cook", rank } };
        State["skillsUnity"] = new Json { { "cook", new Json { { "power", power } } }, { "florist", new Json { { "charisma", 10 } } } };
        Assert.Equal(events,
            string.Join(' ', Achievements.Reached().Select(row => row.Count == 1 ? row.Event : $"{row.Event}*{row.Count}")));
    }

    [Theory]
    [InlineData("charisma", 10, "charismaSkillAction*10 charismaMaxSkillAction")]
    [InlineData("cleaning", 10, "cleaningSkillAction*10 cleaningMaxSkillAction")]
    [InlineData("cookery", 10, "cookerySkillAction*10 cookeryMaxSkillAction")]
    [InlineData("creation", 3, "creationLevelThreeSkillAction")]
    [InlineData("creation", 10, "creationSkillAction*10 creationMaxSkillAction creationLevelThreeSkillAction")]
    [InlineData("intelligence", 4, "")]
    [InlineData("intelligence", 5, "intelligenceLevelFiveSkillAction")]
    [InlineData("intelligence", 10, "intelligenceLevelFiveSkillAction intelligenceSkillAction*10 intelligenceMaxSkillAction")]
    public void Every_skill_counts_as_reached_for_the_quests_that_ask_for_it(string skill, int level, string events)
    {
        State["currentProfessionUnity"] = "cook";
        State["skillsUnity"] = new Json { { "cook", new Json { { skill, level } } } };
        Assert.Equal(events, string.Join(' ', Achievements.Reached().Where(row => row.Event != "getAJobAction")
            .Select(row => row.Count == 1 ? row.Event : $"{row.Event}*{row.Count}")));
    }

    [Theory]
    [InlineData("""{"rods":["Rod1"],"baits":{}}""", "buyRodAction")]
    [InlineData("""{"rods":[],"baits":{"Bait1":{"count":1}}}""", "buyBaitAction")]
    public void Fishing_gear_that_is_owned_counts_as_bought(string gear, string counted)
    {
        State["fishing"] = Json.Parse(gear);
        Assert.Equal((counted, 1), Assert.Single(Achievements.Reached()));
    }

    [Fact]
    public void Only_the_first_real_task_explains_itself_unasked()
    {
        State["MainQuests"]["1"] = Json.Parse("""{"character":"Lumko"}""");
        State["takenQuests"] = Json.Parse("""{"main":{"1":1,"3":1}}""");
        Open<Quests>();
        Tap("main3");
        Assert.Null(Opened<HelpingWindow>());
        Tap("main1");
        Assert.Equal("1", Opened<HelpingWindow>()?.questIndex);
    }

    [Theory]
    [InlineData("{}", """{"main":["0"]}""", "0")]
    [InlineData("""{"8":1}""", """{"additional":["0"]}""", "1")]
    [InlineData("{}", """{"additional":{"0":1,"1":1}}""", "nothing")]
    [InlineData("""{"1":1}""", "{}", "refused")]
    [InlineData("""{"20":1,"21":1}""", "{}", "refused")]
    public void The_barman_offers_his_first_open_quest_to_who_has_room_for_it(string carried, string completed, string outcome)
    {
        State["takenQuests"]["additional"] = Json.Parse(carried);
        State["completedQuests"] = Json.Parse(completed);
        DialogsManager dialogs = DialogsManager.instance!;
        dialogs.ShowDialog("Barman");
        if (outcome == "refused")
        {
            Assert.Equal(["uncomplitedQuest"], Told);
        }
        else
        {
            string button = outcome == "nothing" ? "close" : "apply";
            Until(() => World.Find(button) is not null);
            Tap(button);
        }

        Assert.False(dialogs.isShown);
        Assert.Equal(outcome.Length == 1 ? [$$"""{"command":"getQuest","type":"additional","index":"{{outcome}}"}"""] : [], TakeSent());
    }

    [Fact]
    public void Every_deed_that_a_quest_of_the_local_world_waits_for_is_reported()
    {
        string code = string.Concat(Sources.Client.Select(File.ReadAllText));

        // Some names are put together from a category of clothes or a level of friendship, and the world counts duels itself.
        bool IsReported(string deed) => code.Contains($"\"{deed}\"") || deed switch
        {
            "buyHatAction" or "buyGlassesAction" => code.Contains("$\"buy{category}Action\""),
            "upRelationshipsRelationships3Action" => code.Contains("$\"upRelationshipsRelationships{level}Action\""),
            "duelAction" => Sources.Read("src/Pelmora.LocalWorld/Activities/DuelCommands.cs").Contains($"\"{deed}\""),
            _ => false,
        };
        string[] awaited = [.. Json.Parse(Sources.Read("src/Pelmora.LocalWorld/Catalogues/Rules/Quests.json"))
            .SelectMany(book => book).SelectMany(quest => quest["needs"]["actions"].Names).Distinct()];
        Assert.NotEmpty(awaited);
        Assert.Equal([], awaited.Where(deed => !IsReported(deed)));
    }
}
