using System.Numerics;
using Pelmora.Artwork;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class PublicPlaceTests : LocationTest
{
    private const string Ring = "SwimmingCircle";

    public static TheoryData<string> Places =>
        [.. Locations.PlacesOn(default), "Halloween", "DefenderDay", "SquareNewYear", "SummerFest2021"];

    /// <summary>The world knows the places by a list of its own, and nobody checks the ways that it sends.</summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void The_neighbours_walk_only_where_players_can_and_every_cell_and_seat_can_be_reached(string place)
    {
        // Most of the sellers are out on this day.
        SetClock("2022-03-01T12:00");
        Enter(place);
        Json known = Known(place);
        var closed = Areas("closed").ToList();
        foreach (string[] words in (known.Find("things") ?? []).Select(thing => thing.Text.Split(' ')))
        {
            IsoParameters p = Grid.getIsoParameters(words[2])!;
            Assert.Equal(words, (string[])[p.isoTag, p.isoName, p.isoID, $"{p.isoPointX}", $"{p.isoPointY}", $"{p.orientation}"]);
            closed.Add(CellRange.Closed(p.isoPointX, p.isoPointY,
                p.isoPointX + (int)(p.isoWidth / 7) - 1, p.isoPointY + (int)(p.isoLength / 7) - 1));
        }

        Assert.Empty(
            from area in Areas("haunts").Concat(Areas("ways"))
            from x in CellRange.Steps(area.X0, area.X1)
            from y in CellRange.Steps(area.Y0, area.Y1)
            where !Grid.isWalkable(x, y) && !closed.Exists(range => range.Contains(x, y))
            select (x, y));
        var entrance = new GridPoint(known["entrance"][0].Int, known["entrance"][1].Int);
        Assert.True(Grid.isWalkable(entrance.X, entrance.Y));
        Assert.Equal((Grid.GetGridCols, Grid.GetGridRows), (known["size"][0].Int, known["size"][1].Int));
        Assert.Empty(
            from seat in Grid.getIsoParemetersList()
            where seat.isoTag is "Bench" or "BenchSummerFest" or "Sofa" or "Chair" or "Stool" or "Bed" or "Microphone" or "FishingPlace"
            let cell = FurnitureSpots.Find(Grid, seat, 0, 0)!.Value.Cell
            where AStar.instance!.findPath(entrance.X, entrance.Y, cell.X, cell.Y) is not { Count: > 0 }
            select seat.isoID);
        HashSet<GridPoint> reached = ReachedFrom(entrance);
        Assert.Empty(
            from x in Enumerable.Range(0, Grid.GetGridCols)
            from y in Enumerable.Range(0, Grid.GetGridRows)
            where Grid.isWalkable(x, y) && !reached.Contains(new(x, y))
            select (x, y));

        IEnumerable<CellRange> Areas(string name) =>
            (known.Find(name) ?? []).Select(a => CellRange.Open(a[0].Int, a[1].Int, a[2].Int, a[3].Int));
    }

    /// <summary>From afar the place's own view does that, and it stays as it is.</summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void Whoever_comes_in_sees_themselves_clear_of_the_display(string place)
    {
        Camera camera = GameManager.instance.mainCamera;
        Json present = State["locationData"];
        Vector3 ownView = Visit(4, 1280, 800).View;
        present["id"]["7"] = 1;
        Json entrance = Known(place)["entrance"];
        present["position"] = new Json { { "7", new Json { { "x", entrance[0].Int }, { "y", entrance[1].Int } } } };
        Assert.Equal(ownView, Visit(4, 1280, 800).View);
        foreach ((float zoom, int width, int height) in ((float, int, int)[])[(4, 960, 1000), (2, 1280, 800), (2, 2560, 1080)])
        {
            Vector2 feet = Visit(zoom, width, height).Player!.Value / Screen.Size;
            Assert.InRange(feet.X, 0.33f, 0.67f);
            Assert.InRange(feet.Y, 0.28f, 0.6f);
        }

        (Vector3 View, Vector2? Player) Visit(float zoom, int width, int height)
        {
            Screen.SetSize(width, height);
            camera.Size = GameManager.instance.MoveCamera!.orthographicSize = zoom;
            SceneScript scene = Enter(place);
            Vector2? player = Grid.getIsoObject("7") is { } own ? camera.ToScreen(own.Position.AsVector2()) : null;
            Vector3 view = camera.Object.Position;
            scene.Destroy();
            Frame.StepMany(2);
            return (view, player);
        }
    }

    /// <summary>
    /// What the world doesn't know by name is fetched anew at each start, and isn't drawn while somebody makes up names without end.
    /// </summary>
    [Theory]
    [MemberData(nameof(Places))]
    [InlineData("CookJob")]
    public void The_world_knows_by_name_whatever_a_place_shows(string place)
    {
        SetClock("2022-03-01T12:00");
        Enter(place);
        using var file = new StreamReader(typeof(PublicPlaceTests).Assembly.GetManifestResourceStream("scenes")!);
        IEnumerable<string> known = Studio.Artists.SelectMany(artist => artist.KnownAddresses).Concat(file.ReadToEnd().Split('\n'));
        Assert.NotEmpty(Fetched);
        Assert.Empty(Fetched.Select(NameOf).Except(known.Select(NameOf)));

        static string NameOf(string address) => address.Split('/')[^1].Split('.')[0].Replace("_Instr", "").Replace("_Dragon", "");
    }

    [Fact]
    public void Sample_looks_stand_on_the_beach_in_rows_of_three_and_a_repeated_one_moves_on()
    {
        Enter("Beach");
        foreach (int index in (int[])[1, 2, 3, 4, 1])
        {
            Answer($$"""{"command":"successedGetLookTest","index":{{index}},"look":"{}"}""");
        }

        Assert.Equal([(25, 25), (25, 20), (30, 20), (20, 25)], ((string[])["1", "2", "3", "4"]).Select(CellOf));
    }

    [Fact]
    public void A_place_opens_at_once_without_what_is_missing_or_damaged_and_leaves_nothing_behind()
    {
        Lost.Add("Fountain2");
        CutOff.Add("Lantern1");
        double begun = Frame.Time;
        SceneScript square = Enter("Square");
        Assert.InRange(Frame.Time - begun, 0, 5);
        Assert.Null(World.Find("Bkg1-1"));
        Assert.Null(Grid.getIsoObject("Fountain2_ID1"));
        Assert.Null(Grid.getIsoObject("Lantern_ID1"));
        Assert.Equal((true, false), (Grid.isWalkable(30, 30), Grid.isWalkable(0, 8)));
        Assert.Equal((true, false, true, false),
            (Grid.isWalkable(3, 61), Grid.isWalkable(3, 62), Grid.isWalkable(62, 3), Grid.isWalkable(63, 3)));

        square.Destroy();
        Frame.StepMany(2);
        Assert.Null(World.Find("Bench1_ID1"));
    }

    [Theory]
    [InlineData("Park", "2022-02-07T20:59", "")]
    [InlineData("Park", "2022-02-07T21:00", "EventSellerNPC EventExchangeNPC1")]
    [InlineData("Park", "2023-03-21T20:59", "EventExchangeNPC1 EventExchangeNPC2")]
    [InlineData("Park", "2023-03-21T21:00", "")]
    [InlineData("City", "2022-03-06T12:00", "EventSellerNPC EventExchangeNPC1")]
    [InlineData("City", "2022-03-07T12:00", "")]
    [InlineData("CityNight", "2022-03-06T12:00", "")]
    [InlineData("Alley", "2022-03-16T12:00", "EventQuestNPC")]
    [InlineData("Alley", "2030-02-15T12:00", "")]
    [InlineData("Alley", "2030-02-15T12:00", "EventQuestNPC", """{"19":{}}""")]
    public void Sellers_come_on_their_days(string place, string time, string present, string quests = "{}")
    {
        SetClock(time);
        State["EventQuests"] = Json.Parse(quests);
        Enter(place);
        Assert.Equal(present, string.Join(' ',
            Grid.getIsoParemetersList().Select(p => p.isoID).Where(id => id.StartsWith("Event", StringComparison.Ordinal))));
    }

    [Fact]
    public void A_tap_on_an_arrow_is_one_on_what_it_points_at()
    {
        Enter("Aquapark");
        Sheet("ArrowCalendar", ("Arrow.png", 20, 20));
        SceneObject start = Grid.getIsoObject("AquaParkSlide2")!;
        Marker.Arrow.Put(start, at: new(0, 5), "arrow");
        Vector2 middle = World.Find("Arrow.crn")!.Position.AsVector2() + new Vector2(0.1f);
        Input.Feed(new InputFrame { Pointer = GameManager.instance.mainCamera.ToScreen(middle) });
        Frame.StepMany(1);
        Assert.Same(start, WorldClicks.Tapped());

        // A menu that has opened around the thing comes first, though the arrow is in front of it.
        Sheet("AnimationIcons", ("sleep.png", 60, 60));
        RingMenu.Open(Grid.Object, start, RingMenu.Style.Own, 1).Add("sleep", 1);
        Pass(3);
        SceneObject icon = World.Find("sleep")!;
        World.Find("Arrow.crn")!.Position = icon.Position;
        Input.Feed(new InputFrame { Pointer = GameManager.instance.mainCamera.ToScreen(icon.Position.AsVector2() + new Vector2(0.1f)) });
        Frame.StepMany(1);
        Assert.Same(icon, WorldClicks.Tapped());
    }

    [Fact]
    public void Only_skaters_get_across_the_ice()
    {
        Enter("IceRink");
        string own = GameManager.user_id;
        (Player skater, Player walker) = (Stand("8", 10, 10), Stand(own, 10, 20));
        skater.m_clothes["Skates"] = ["GenM_GenF_Skates1", "0"];
        Moving.instance!.moveToPoint("8", 40, 10);
        State["needs"] = Json.Parse("""{"soap":10}""");
        ActionsManager.instance!.setActionOnOtherPlayer(own, "8", "hug");
        Sent.Clear();
        Pass(1.5);
        Assert.Equal(("skates", "sitTwo"), (skater.animState, walker.animState));
        Pass(4);
        Assert.Equal(40, CellOf("8").X);

        // The others hear where the player has been stopped, and that nobody comes for a hug any more.
        Assert.Equal(["cancelAction", "moving"], SentCommands);
        Assert.Equal(CellOf(own), (Sent[1]["x"].Int, Sent[1]["y"].Int));
        Assert.NotEqual(10, CellOf(own).X);
    }

    [Fact]
    public void A_player_without_skates_is_told_once_why_they_sit()
    {
        Enter("IceRink");
        Stand(GameManager.user_id, 10, 10);
        Pass(4);
        Assert.Single(Told, "NeedSkates");
    }

    [Theory]
    [InlineData("Club", "Barman")]
    [InlineData("MaidenCafe", "Maiden3")]
    public void The_staff_get_to_all_three_of_their_spots(string place, string worker)
    {
        Enter(place);
        Sent.Clear();
        var spots = new HashSet<(int, int)>();
        for (int second = 0; second < 1500 && spots.Count < 3; second++)
        {
            Pass(1);
            if (Grid.getIsoObject(worker)!.Get<Player>()!.animState == "emptyAction")
            {
                spots.Add(CellOf(worker));
            }
        }

        Assert.Equal(3, spots.Count);
        Assert.DoesNotContain(Sent, message => message.TextOf("command") == "moving");
    }

    [Fact]
    public void The_barman_stands_still_while_the_player_talks_to_him_and_then_goes_on()
    {
        Enter("Club");
        State["Dialogs"] = Json.Parse("""
            {"Barman":[{"dialog":{"0":{"name":"Barman","id":"BarmanDialog0_0","image":"/"}},
             "questInfo":{"type":"end","index":"0"}}]}
            """);
        Pass(1);
        DialogsManager.instance!.ShowDialog("Barman");
        Pass(1);
        (int, int) stands = CellOf("Barman");
        Pass(20);
        Assert.Equal(stands, CellOf("Barman"));

        DialogsManager.instance.closeDialog();
        Pass(2);
        Assert.NotEqual(stands, CellOf("Barman"));
    }

    [Fact]
    public void A_rider_who_is_done_a_moment_earlier_than_seen_here_still_ends_in_the_pool()
    {
        Enter("Aquapark");
        Stand("9", 165, 235);
        ActionsManager.instance!.setActionOnFurniture("9", "AquaParkSlide1_4", 0, 0);
        Pass(2);
        AnswerMultiplayer("""{"command":"cancelAction","playerID":"9"}""");
        Pass(4);
        Assert.Equal((226, 284), CellOf("9"));
    }

    [Fact]
    public void Whoever_lets_a_lantern_fly_is_free_again_when_it_has_risen()
    {
        Enter("SummerFest2021");
        Player visitor = Stand("7", 40, 40);
        IsoParameters lantern = Grid.getIsoParameters("LanternInterSummer2021_0")!;
        Grid.setPositionPoint("7", lantern.isoPointX, lantern.isoPointY, 0);
        ActionsManager.instance!.setActionOnFurniture("7", "LanternInterSummer2021_0", 0, 0);
        Pass(0.3);
        Assert.Equal(("emptyAction", true), (visitor.animState, ActionsManager.instance.inAction("7")));
        Until(() => !ActionsManager.instance.inAction("7"), step: 0.1);
        Assert.Equal("stay", visitor.animState);
    }

    [Theory]
    [InlineData("Park", "SpringMusic")]
    [InlineData("Halloween", "Spooky8bitMusic")]
    public void A_place_has_its_music(string place, string track)
    {
        foreach (string file in (string[])["SpringMusic", "Spooky8bitMusic"])
        {
            Files.Write(file, Content.SoundTests.Silence);
        }

        Enter(place);
        Pass(2);
        Assert.Equal((track, true), (SoundManager.instance.musicSource.Clip?.Name, SoundManager.instance.musicSource.IsPlaying));
    }

    [Fact]
    public void The_pumpkin_who_rules_the_grounds_counts_for_a_quest_until_it_has_been_helped()
    {
        QuestWants(1, "talkPumpkinAction");
        State["Dialogs"] = Json.Parse("""
            {"PumpkinDictator":[{"dialog":{"0":{"name":"n","id":"PumpkinDictatorDialog0_0","image":"/"} } },
                                {"dialog":{"0":{"name":"n","id":"PumpkinDictatorDialog1_0","image":"/"} } }]}
            """);
        Enter("Halloween");
        Stand("7", 130, 87);
        foreach (string helped in (string[])["[]", "[\"35\"]"])
        {
            State["completedQuests"] = Json.Parse($$"""{"event":{{helped}} }""");
            TakeSent();
            ActionsManager.instance!.setActionOnFurniture("7", "SpecialActionLocationHalloween", 0, 0);
            Assert.Equal(helped == "[]" ? 1 : 0, Sent.Count(message => message.TextOf("event") == "talkPumpkinAction"));
            Until(() => World.Find("close") is not null);
            Assert.Contains($"PumpkinDictatorDialog{(helped == "[]" ? 0 : 1)}_0", Texts(GameManager.instance.dialogsGUI));
            NPCDialogManager.instance!.closeDialog();
        }
    }

    [Fact]
    public void A_large_building_is_put_together_and_stays_at_its_depth()
    {
        Enter("Aquapark");
        SceneObject slide = Grid.getIsoObject("Slide1_ID1")!;
        SpriteRenderer[] parts = [.. slide.Children.Select(part => part.Get<SpriteRenderer>()).OfType<SpriteRenderer>()];
        Assert.Equal(8, parts.Length);
        foreach (int order in (int[])[slide.Get<Drawable>()!.Order, 900])
        {
            slide.Get<Drawable>()!.Order = order;
            Frame.StepMany(1);
            int depth = slide.Get<Drawable>()!.Order;
            Assert.All(parts, part => Assert.Equal((depth + 1, "Objects"), (part.Order, part.SortingLayer)));
            Assert.All(parts, part => Assert.NotNull(part.Sprite));
        }
    }

    /// <summary>Here they may have come a step further.</summary>
    [Fact]
    public void Who_stops_to_dance_before_the_water_dances_on_dry_ground()
    {
        Enter("Aquapark");
        Player bather = Stand("8", 216, 300);
        Frame.StepMany(2);
        Assert.True(bather.denyMenuClick);
        AnswerMultiplayer("""{"command":"actionOnPlayer","id":"8","animation":"danceMaid","x":214,"y":300,"orientation":1}""");
        Frame.StepMany(3);
        Assert.Equal(("danceMaid", (214, 300), false), (bather.animState, CellOf("8"), bather.denyMenuClick));
    }

    [Fact]
    public void Swimmers_wear_their_ring_in_the_water_only_and_keep_it_over_a_change_of_clothes()
    {
        Enter("Aquapark");
        State["locationData"]["look"] = Json.Parse("""{"8":"{}"}""");
        Player bather = Stand("8", 214, 300);
        foreach ((int x, int y, bool isWater) in ((int, int, bool)[])
            [(215, 300, true), (214, 300, false), (303, 341, true), (303, 342, false), (263, 221, true)])
        {
            Grid.setPositionPoint("8", x, y, 0);
            Frame.StepMany(2);
            Assert.Equal((isWater, isWater, isWater),
                (bather.animState == "swimmingLay", bather.m_clothes.ContainsKey(Ring), bather.denyMenuClick));
        }

        Assert.Equal(["GenM_GenF_SwimmingCircleLay1", "808080"], bather.m_clothes[Ring]);
        AnswerMultiplayer(
            """{"command":"newPlayerLook","userID":"8","look":"{\"Hat\":[\"Hat1\",\"0\"]}","swimmingCircle":["Duck","FF0000"]}""");
        Pass(1);
        Assert.Equal(["Hat1", "Duck"], bather.m_clothes.Values.Select(entry => entry[0]));

        AnswerMultiplayer("""{"command":"newPlayerLook","userID":"8","look":"{}","swimmingCircle":["Half"]}""");
        Pass(1);
        Assert.Equal("GenM_GenF_SwimmingCircleLay1", bather.m_clothes[Ring][0]);

        Player own = Stand("7", 215, 310);
        Frame.StepMany(2);
        AnswerMultiplayer("""{"command":"successfullSavedLook","look":"{}","swimmingCircle":["Swan","0"]}""");
        Pass(1);
        Assert.Equal("Swan", own.m_clothes[Ring][0]);
        Answer("""
            {"command":"successfulPurchase","updateBuyedClothes":0,"luxury":1,"rating":1,"buyedClothesUnity":{},
             "swimmingCircle":["Whale","0"]}
            """);
        Pass(1);
        Assert.Equal("Whale", own.m_clothes[Ring][0]);
    }

    private static HashSet<GridPoint> ReachedFrom(GridPoint start)
    {
        HashSet<GridPoint> reached = [start];
        var edge = new Queue<GridPoint>(reached);
        while (edge.TryDequeue(out GridPoint cell))
        {
            for (int step = 0; step < 9; step++)
            {
                var next = new GridPoint(cell.X + (step % 3) - 1, cell.Y + (step / 3) - 1);
                if (Grid.isWalkable(next.X, next.Y) && reached.Add(next))
                {
                    edge.Enqueue(next);
                }
            }
        }

        return reached;
    }

    /// <summary>What the world knows of a place's ground.</summary>
    private static Json Known(string place)
    {
        using var file = new StreamReader(typeof(PublicPlaceTests).Assembly.GetManifestResourceStream("grounds")!);
        return Json.Parse(file.ReadToEnd())[place];
    }
}
