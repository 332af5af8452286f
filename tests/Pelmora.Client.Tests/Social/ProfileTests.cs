/*
 * Checks the player's own profile, the visit card of somebody else, the purchase windows for name
 * and gender, and the top list. The constructor fills the shared State with an own player and with
 * a player 8 in the same location, and tests change those entries before they open a window.
 * Server messages then arrive through Answer, AnswerMultiplayer or Hear, and the test reads the
 * labels, the figures and the messages sent back. Rank builds the table behind the top list.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Social;

public sealed class ProfileTests : WindowTest
{
    /// <summary>
    /// Tells of player 9, the partner in the wedding entries below. Tests swap the id or the look
    /// by replacing text, so the exact spelling matters.
    /// </summary>
    private const string Partner = """{"command":"successfullyGetRelations","userID":"9","look":{},"nickname":"Cy"}""";

    public ProfileTests()
    {
        (State["gender"], State["look"], State["status"], State["wedding"]) = ("GenF", "{}", "", Json.Array());
        // Data about players in the location is kept by property first and by user id second. The
        // wedding entry holds the partner's id and the bond, where 1 is an engagement and 2 a
        // marriage.
        State["locationData"] = Json.Parse("""
            {"id":{"8":1},"nickname":{"8":"<b>Bo"},"gender":{"8":"GenM"},"look":{"8":"{}"},"likes":{"8":3},"wedding":{"8":["9",1]}}
            """);
    }

    /// <summary>
    /// A level is reached exactly at its threshold, and the fraction runs from there to the next:
    /// 175 lies 75 of 150 above 100, hence 0.5. Past the last level there is no next one and the
    /// bar is full. A table without level 1 starts at zero, and the 0 for level 3 does not lift 50
    /// points over the unreached level 2. Two equal thresholds give a fraction of 0 instead of a
    /// division by zero.
    /// </summary>
    [Theory]
    [InlineData("""{"1":0,"2":100,"3":250}""", 99, 1, 100, 0.99f)]
    [InlineData("""{"1":0,"2":100,"3":250}""", 100, 2, 250, 0)]
    [InlineData("""{"1":0,"2":100,"3":250}""", 175, 2, 250, 0.5f)]
    [InlineData("""{"1":0,"2":100,"3":250}""", 300, 3, null, 1)]
    [InlineData("""{"2":100,"3":0}""", 50, 1, 100, 0.5f)]
    [InlineData("""{"1":10,"2":10}""", 5, 1, 10, 0)]
    public void Experience_makes_a_level(string thresholds, int experience, int level, int? next, float progress)
    {
        // LevelAt is given no table and reads this entry, so it has to be set first.
        State["ExpLevels"] = Json.Parse(thresholds);
        var reached = new LevelProgress(LevelProgress.LevelAt(experience), experience);
        Assert.Equal((level, next, progress), (reached.Level, reached.NextAt, reached.Fraction));
    }

    [Theory]
    [InlineData("engagement", "Engagement.png")]
    [InlineData("wedding", "Wedding.png")]
    public void A_proposal_shows_the_picture_of_its_step(string mode, string picture)
    {
        AnswerMultiplayer($$"""{"command":"requestEngagementWedding","mode":"{{mode}}","userID":"8","nickname":"Ann","gender":"GenF"}""");
        // The newest notification is the last child of the area.
        SceneObject box = Find("notificationsCenterArea").Children[^1];
        Assert.Equal(picture, box.Find("icon")!.Get<Image>()!.Sprite?.Name);
    }

    [Fact]
    public void Only_a_typed_status_is_saved_and_one_can_go_back()
    {
        Open<Profile>();
        InputField status = Find("status").Get<InputField>()!;
        // Five saves give three messages. The first empty text changes nothing, "Hi" is sent both
        // times, the next empty text clears it, and the last one has nothing left to clear.
        foreach (string typed in (string[])["", "Hi", "Hi", "", ""])
        {
            status.Text = typed;
            Tap("saveStatus");
        }

        Assert.Equal(["Hi", "Hi", ""], Sent.Select(message => message.TextOf("status")));
    }

    [Fact]
    public void The_open_profile_follows_what_changes_about_the_player()
    {
        State["ExpLevels"] = Json.Parse("""{"1":0,"2":100,"3":250}""");
        (State["experience"], State["status"]) = (120, "At home");
        SceneObject profile = Open<Profile>().container;
        Assert.Equal(("2", "At home"), (Written("level"), Find(profile, "status").Get<InputField>()!.Text));
        Answer("""{"command":"successfulPurchase","successfullyChangedNickname":1,"nickname":"Wren"}""");
        // The look arrives as JSON inside a string, unlike the other values of this answer.
        Answer("""
            {"command":"successfulPurchase","successfullyChangedGender":1,"gender":"GenM","buyedClothesUnity":{},
             "look":"{\"Hat\":[\"Fez\",\"0\"]}"}
            """);
        Assert.Equal(("Wren", "GenM"), (Find(profile, "nickname").Get<InputField>()!.Text, Written("gender")));
        // Single also proves that the new figure replaces the old one and is not put beside it.
        Assert.Equal("Fez", Assert.Single(profile.GetAll<Player>()).m_clothes["Hat"][0]);

        AnswerMultiplayer("""{"command":"youLiked","nickname":"Ann","likes":41,"rating":92}""");
        Assert.Equal(("41", "92"), (Written("likesCount"), Written("ratingCount")));

        // The server shortens a status, but not what is typed meanwhile.
        InputField status = Find(profile, "status").Get<InputField>()!;
        // In the first round the field still holds what was sent, so the server's "Far too" takes
        // its place. In the second round it already holds "Brief", which the late answer must not
        // overwrite.
        foreach ((string meanwhile, string shown) in new[] { ("Far too long", "Far too"), ("Brief", "Brief") })
        {
            status.Text = "Far too long";
            Tap("saveStatus");
            status.Text = meanwhile;
            AnswerMultiplayer("""{"command":"successfulSavedStatus","status":"Far too"}""");
            Assert.Equal(shown, status.Text);
        }
    }

    [Theory]
    [InlineData("changeNickname", "", "ChangeNickname")]
    [InlineData("changeGender", "", "ChangeGender")]
    [InlineData("block", "", "BlocksWindow")]
    [InlineData("skills", "cook", "Skills")]
    [InlineData("skills", "", "FirstSelectProfession")]
    [InlineData("LogoutMobile", "", "the end")]
    public void The_profile_leads_to_whatever_can_be_changed_and_out_of_the_game(string button, string profession, string leadsTo)
    {
        State["currentProfessionUnity"] = profession;
        Profile profile = Open<Profile>();
        (Action quit, string end) = (Desktop.Quit, "");
        // Replaced for the tap, as the real action would end the test run.
        Desktop.Quit = () => end = "the end";
        Tap(button);
        // Put back before the assertion, so a failed comparison does not leave the replacement
        // behind for other tests.
        Desktop.Quit = quit;
        IEnumerable<string> opened = GameManager.instance.windowsGUI.Components.OfType<GameWindow>()
            .Where(window => window != profile).Select(window => window.GetType().Name);
        // Opened windows, messages to the player and the quit mark are joined into one text, so
        // anything that happens besides the expected outcome fails the test too.
        Assert.Equal(leadsTo, string.Concat(opened.Concat(Told).Append(end)));
    }

    [Fact]
    public void The_other_gender_is_offered_at_its_price()
    {
        Catalogue("GenderPrice", """{"Price":"30"}""", "Gender.json");
        Open<ChangeGender>();
        // The constructor made the player GenF, so the male gender is on offer.
        Assert.Contains("MaleGender", Written("desc"), StringComparison.Ordinal);
        Tap("agree");
        Assert.Equal(("Gender", "30 Diamond"), (Built(Asked).typeOfPurchase, AskedPrice));
    }

    /// <summary>
    /// Backgrounds do not wrap round: three steps right from 5 stop at 6, two steps left from 1
    /// stop at 0. One step left and one right end at the start, and then nothing is sent.
    /// </summary>
    [Theory]
    [InlineData(5, "right right right", "6")]
    [InlineData(1, "left left", "0")]
    [InlineData(2, "left right", null)]
    public void A_subscriber_saves_another_background_by_closing(int before, string taps, string? saved)
    {
        (State["profileBkg"], State["active_simple_sub"]) = (before, 1);
        Open<Profile>();
        Array.ForEach(taps.Split(' '), way => Tap(way + "Button"));
        Tap("Close.png");
        // SingleOrDefault throws on a second message, so this also proves that the taps themselves
        // send nothing.
        Assert.Equal(saved, Sent.SingleOrDefault()?.TextOf("bkg"));
        Assert.Equal(saved ?? $"{before}", State.TextOf("profileBkg"));
    }

    [Fact]
    public void A_divorce_names_the_partner_and_a_late_answer_does_not_bring_them_back()
    {
        State["wedding"] = Json.Array(["9", "2", "Bo"]);
        Open<Profile>();
        // An answer about player 10 must be ignored, because the partner is 9; the old name Bo
        // stays on screen.
        Answer(Partner.Replace("\"9\"", "\"10\""));
        Assert.Equal("FMarried to Bo", Written("relationsStatus"));
        // Sent twice to show that a repeated answer changes nothing more. The name in the label
        // and the third item of the wedding entry both become Cy.
        Answer(Partner);
        Answer(Partner);
        Assert.Equal(("FMarried to Cy", """["9","2","Cy"]"""), (Written("relationsStatus"), State["wedding"].Write()));

        Tap("divorce");
        Built(Opened<Divorce>()!);
        Assert.EndsWith(" Cy?", Written("desc"));
        Tap("agree");
        // One getRelations, made on opening, serves the whole visit; the answers did not cause
        // another.
        Assert.Equal(["getRelations", "divorce"], SentCommands);
        AnswerMultiplayer("""{"command":"successfullDivorce"}""");
        // The wedding is over by now, so this answer must neither write the label again nor put a
        // figure into the preview.
        Answer(Partner);
        Assert.Null(Opened<Divorce>());
        Assert.Equal(("", 0), (Written("relationsStatus"), Find("previewRelations").Children.Count));
    }

    [Fact]
    public void A_like_is_given_once_and_counted_by_the_server()
    {
        VisitCard card = Open<VisitCard>(window => window.userID = "8");
        Answer(Partner);
        Assert.Equal("MEngaged to\nCy", Written("relationsStatus"));
        Tap("Like.png");
        // The clouds are a passing effect and must have removed themselves within two seconds.
        Assert.NotNull(World.Find("LikeClouds.png"));
        Pass(2);
        Assert.Null(World.Find("LikeClouds.png"));
        // Meant for player 9, while the card shows 8. The count is also still 3 after the tap, so
        // the client does not add the like itself.
        AnswerMultiplayer("""{"command":"updateLikes","userID":"9","likes":50}""");
        Assert.Equal("3", Written("likesCount"));
        AnswerMultiplayer("""{"command":"updateLikes","userID":"8","likes":4}""");
        Assert.Equal("4", Written("likesCount"));

        card.close();
        // A new card for the same player must remember that the like was given, so the second tap
        // sends nothing.
        Open<VisitCard>(window => window.userID = "8");
        Tap("Like.png");
        // Filtered by command, since the cards also ask for the partner.
        Assert.Single(Sent, message => message.TextOf("command") == "like");

        // The shown player leaves.
        State["locationData"] = Json.Parse("""{"id":{},"wedding":{}}""");
        // Reaches a card whose player is no longer in the location data and must not fail on that.
        Answer(Partner);
        // A card for a player who is not there closes itself at once.
        Assert.False(Open<VisitCard>(window => window.userID = "8").IsAlive);
    }

    [Theory]
    [InlineData("GenM", 1, "MEngaged to")]
    [InlineData("GenF", 1, "FEngaged to")]
    [InlineData("GenM", 2, "MMarried to")]
    [InlineData("GenF", 2, "FMarried to")]
    public void A_card_tells_whom_its_owner_is_engaged_or_married_to(string gender, int bond, string words)
    {
        State["locationData"]["gender"]["8"] = gender;
        State["locationData"]["wedding"]["8"] = Json.Array(["9", bond]);
        VisitCard card = Open<VisitCard>(window => window.userID = "8");
        // The partner gets clothes here, so their figure can be told from the owner's, whose look
        // is empty.
        Answer(Partner.Replace("{}", """{"Hat":["Fez","0"]}"""));
        Assert.Contains(card.container.GetAll<Player>(), part => part.m_clothes.GetValueOrDefault("Hat") is ["Fez", ..]);
        Assert.Equal("""{"command":"getRelations","userID":"9"}""", Assert.Single(TakeSent()));
        Assert.Equal(words + "\nCy", Written("relationsStatus"));
    }

    [Theory]
    [InlineData(60, "VIP")]
    [InlineData(0, "")]
    public void A_visit_card_tells_how_far_its_owner_has_come(int vipSeconds, string badge)
    {
        State["ExpLevels"] = Json.Parse("""{"1":0,"2":100,"3":250}""");
        // The viewer's own experience differs from the owner's 120, so a card that read the wrong
        // one would show level 1.
        State["experience"] = 7;
        State["locationData"]["experience"] = Json.Parse("""{"8":120}""");
        State["locationData"]["status"] = Json.Parse("""{"8":"At the beach"}""");
        State["locationData"]["luxury"] = Json.Parse("""{"8":70}""");
        State["locationData"]["rating"] = Json.Parse("""{"8":800}""");
        State["locationData"]["look"]["8"] = """{"Hat":["Fez","0"]}""";
        // The entry is the moment at which VIP ends. Sixty seconds ahead shows the badge, while an
        // end that equals the present time already counts as over.
        State["locationData"]["vip"] = new Json { { "8", GameManager.instance.m_time + vipSeconds } };
        VisitCard card = Open<VisitCard>(window => window.userID = "8");
        Assert.Equal(("2", "120/250"), (Written("level"), Written("experience")));
        Assert.Equal(("120", "70", "3", "800"),
            (Written("experienceCount"), Written("luxuryCount"), Written("likesCount"), Written("ratingCount")));
        Assert.Equal("Fez", Assert.Single(card.container.GetAll<Player>()).m_clothes["Hat"][0]);
        Assert.Equal(("<b>Bo", "At the beach"), (Field("nickname"), Field("status")));
        Assert.Equal(badge, card.goPanel!.Find("VIP")?.Name ?? "");

        string Field(string name) => Find(card.container, name).Get<InputField>()!.Text;
    }

    [Theory]
    [InlineData("""{"Price":"3"}""", "Wren", null)]
    [InlineData("""{"Price":"3"}""", "  ", "NicknameUnseen")]
    [InlineData("""{"Price":"3"}""", "\u3164\u200B\u2800", "NicknameUnseen")]
    [InlineData("""{"Price":"3"}""", " Ro\u200Bbin ", "Новый ник должен отличаться от старого!")]
    [InlineData("{}", "Wren", "PriceUnknown")]
    public void A_nickname_is_offered_at_a_known_price_or_the_player_is_told_why_not(string file, string typed, string? refusal)
    {
        State["nickname"] = "Robin";
        Catalogue("NicknamePrice", file, "Nickname.json");
        ChangeNickname window = Open<ChangeNickname>();
        Find("nickname").Get<InputField>()!.Text = typed;
        Tap("agree");
        Assert.Equal(refusal is null ? typed : null, Opened<Buying>()?.nameOfPurchase);
        Assert.Equal(refusal, Told.SingleOrDefault());

        // The purchase of something else must leave the window open; the flag for the nickname
        // closes it.
        Hear("""{"command":"successfulPurchase","successfullyChangedGender":1}""");
        Assert.True(window.IsAlive);
        Hear("""{"command":"successfulPurchase","successfullyChangedNickname":1}""");
        Assert.False(window.IsAlive);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_short_top_list_has_only_its_podium(int players)
    {
        Rank(players);
        TopPlayers top = Open<TopPlayers>();
        // One "inGuest" per player shows that empty places of the podium are not drawn.
        Assert.Equal(players, top.container.Tree().Count(part => part.Name == "inGuest"));
    }

    [Fact]
    public void The_first_stands_in_the_middle_of_the_podium()
    {
        Rank(3);
        SceneObject panel = Open<TopPlayers>().goPanel!;
        Assert.Equal((string[])["N2", "N1", "N3"], FromTheLeft("nickname"));
        Assert.Equal((string[])["98", "99", "97"], FromTheLeft("rating"));

        // Sorted by position, because the order of the children says nothing about where they
        // stand.
        IEnumerable<string> FromTheLeft(string name) => panel.Children.Where(part => part.Name == name)
            .OrderBy(part => part.Rect!.AnchoredPosition.X).Select(part => part.Get<Label>()!.Text);
    }

    [Fact]
    public void The_choice_about_the_own_name_outlasts_paging_and_is_sent_on_closing()
    {
        // Eight players fill the podium, one page of the strip and the start of a second page,
        // where place 8 stands.
        Rank(8);
        Open<TopPlayers>();
        Tap("checkBox");
        Tap("downButton");
        Pass(0.6);
        Assert.Equal("8", Written("position"));
        // Searched within the strip, since the podium has buttons of the same name.
        Mouse.Tap(Find(Find("strip"), "inGuest"));
        Tap("upButton");
        Pass(0.6);
        Assert.False(Find("checkBox").Get<TickBox>()!.IsOn);

        Tap("Close.png");
        // The visit goes out with the tap, the choice about the name not before the window closes,
        // hence this order.
        Assert.Equal(["""{"command":"connectToRoom","room":"8"}""", """{"command":"saveShowHideNameTop","value":0}"""], TakeSent());
        Assert.Equal("0", State["topUsers"]["7"].TextOf("showName"));
    }

    private static void Rank(int players)
    {
        State["topUsers"] = Json.Object();
        // Filled from the last place to the first, so a window that took the entries as they come
        // would show them the wrong way round.
        for (int place = players; place > 0; place--)
        {
            State["topUsers"][$"{place}"] = new Json
            {
                { "id", place }, { "nickname", $"N{place}" }, { "rating", 100 - place }, { "look", "{}" }, { "showName", "1" },
            };
        }
    }
}
