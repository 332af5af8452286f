/*
 * Plays shifts through JobManager and checks what the cook carries, what the display shows, what
 * is paid and what is sent. The constructor builds the grid, the path finder, the walker and the
 * things to fetch. A test then calls Begin to start a shift and Go to send avatar "7" from thing
 * to thing, each walk running to its end before the next starts. Pass lets time go by without a
 * new errand. The last tests need no shift: they tap through the EndJob window and read its
 * requests with TakeSent.
 */
using System.Numerics;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Working;

/// <summary>
/// A kitchen with three things and two clients. The dice always show 0: the first recipe, client 1, and a mechanism each time.
/// </summary>
public sealed class ShiftTests : WindowTest
{
    /// <summary>
    /// The order is complete with one Cabbage and one Tomatoes, so Milk, which also stands in the
    /// kitchen, is the thing that is never wanted.
    /// </summary>
    private static readonly Json recipes = Json.Parse("""{"0":{"Result":"Salad","Ingredients":{"Cabbage":1,"Tomatoes":1}}}""");

    private readonly IsoEngine engine;
    private readonly JobManager job;
    private readonly Player cook;

    public ShiftTests()
    {
        Preload();
        DrawnSheet("GUIJob", "//GUIElements//GUIJob");
        Gui.Init(GUIManager.AtWork);
        engine = GameManager.instance.isoEngine = new SceneObject("isometry", new SceneObject("room")).Add<IsoEngine>();
        engine.cellSize = 7;
        engine.SetGrid(30, 30);
        engine.setWalkableRange(0, 0, 30, 30, true);
        engine.Object.Add<AStar>();
        engine.Object.Add<Moving>();
        job = engine.Object.Add<JobManager>();
        // The dice are replaced before init runs and before a shift starts, so that no draw comes
        // from real chance.
        job.Dice = new LowestDice();
        cook = LocationDataManager.PutAvatar(engine, "7", "Player", 10, 10);
        (string, int, int)[] things =
            [("Cabbage", 2, 2), ("Tomatoes", 2, 6), ("Milk", 2, 10), ("Client1", 12, 4), ("Client2", 12, 10), ("Stool2", 16, 16)];
        // The positions matter to the tests below: the cook fetches a thing from the cell 6
        // further in x and 3 further in y, so Tomatoes at (2, 6) is taken from (8, 9).
        foreach ((string id, int x, int y) in things)
        {
            engine.addIso(id, "Thing", id, new SceneObject(id));
            engine.setPositionPoint(id, x, y, 0);
        }

        Run(job.init());
    }

    [Fact]
    public void What_others_ask_waits_for_the_end_of_the_shift()
    {
        Gui.showCenterNotification("text", "addFriend", "8");
        Frame.Step(0.1);
        SceneObject box = Find("notificationsCenterArea").Children[0];
        Assert.False(box.IsActive);
        // Destroying the manager stands for the end of the shift here. The box was made earlier
        // and only kept inactive, so the same object must now appear.
        job.Destroy();
        Frame.Step(0.1);
        Assert.True(box.IsActive);
    }

    [Theory]
    [InlineData(15, 0, 15)]
    [InlineData(15, 41, 15)]
    [InlineData(15, 46, 10)]
    [InlineData(5, 46, 4)]
    [InlineData(45, 100, 32)]
    [InlineData(45, 107, 18)]
    [InlineData(5, 200, 2)]
    public void The_longer_a_client_waits_the_less_it_pays(int salary, int seconds, int paid)
    {
        // Two clients are needed: after the first is served, the second one's fresh patience must
        // fill the bar again to its full width of 150.
        Begin(salary, clients: 2);
        Pass(seconds);
        Go("Cabbage", "Tomatoes", "Client1");
        // The rows agree with shares of 1, 0.7 and 0.4 of the salary, halves going to the even
        // number: 15 gives 10.5 and pays 10, while 5 gives 3.5 and pays 4. The walks take time as
        // well, so the real wait is somewhat longer than the seconds given.
        Assert.Equal(paid, job.resultSalary);
        Assert.Equal($"+{paid}", Find("salary text").Get<WorldText>()!.Text);
        Assert.Equal(150, Find("progress").Rect!.Width);
    }

    [Fact]
    public void Only_the_whole_order_at_the_right_client_is_served_and_the_cook_carries_it_there()
    {
        Begin(salary: 20, clients: 2);
        // A second Cabbage and the unwanted Milk must change nothing, and the client must not
        // accept half an order. The pin of Tomatoes therefore stays.
        Go("Cabbage", "Cabbage", "Milk", "Client1");
        Assert.Equal(["pinClient1", "pinTomatoes"], Find("pins").Children.Select(pin => pin.Name));
        Assert.Contains(Find("pinTomatoes").GetAll<Image>(), part => part.Sprite?.Name == "Tomatoes.png");
        Assert.Equal(("JobFetch", "walk"), (Written("hint"), cook.walkAnimation));

        // Now the order is whole, but neither the other client nor that client's stool may take
        // it: the pay stays 0 and the tray stays in the cook's hands.
        Go("Tomatoes", "Client2", "Stool2");
        Assert.Equal((0, "JobServe 1", "trayWalk"), (job.resultSalary, Written("hint"), cook.walkAnimation));

        Go("Client1");
        Assert.Equal((20, "1/2", "20"), (job.resultSalary, Written(Find("served"), "amount"), Written(Find("earned"), "amount")));
        // The dice choose client 1 again, but the new order is still empty, so a second visit must
        // not pay again.
        Go("Client1");
        Assert.Equal(20, job.resultSalary);
    }

    [Theory]
    [InlineData("Cook", "Tray", "trayWalk")]
    [InlineData("Scientist", "TubeInHand", "walk")]
    [InlineData("Florist", "FlowersInHand", "walk")]
    [InlineData("Businessman", "PapersInHand", "walk")]
    [InlineData("Musician", "PapersInHand", "walk")]
    public void A_finished_order_is_in_the_workers_hands_until_it_is_served(string profession, string carried, string walk)
    {
        Begin(salary: 20, clients: 2, profession);
        Go("Cabbage");
        // One of two ingredients is not yet an order, so nothing may be shown in the hands.
        Assert.Equal("", InHands());
        Go("Tomatoes");
        Assert.Equal((carried, walk), (InHands(), cook.walkAnimation));
        Go("Client1");
        Assert.Equal(("", "walk"), (InHands(), cook.walkAnimation));

        // A missing entry counts as empty hands, so the checks hold whether or not anything was
        // ever put there.
        string InHands() => cook.m_clothes.GetValueOrDefault("InHandJob")?[0] ?? "";
    }

    /// <summary>The flowers at a client's side can be clicked too, and so can the ground there.</summary>
    [Theory]
    [InlineData(14, 3, 20)]
    [InlineData(26, 3, 20)]
    [InlineData(15, 12, 0)]
    [InlineData(27, 4, 0)]
    public void Whoever_stands_beside_the_client_with_the_finished_order_serves(int x, int y, int paid)
    {
        Begin(salary: 20, clients: 2);
        Go("Cabbage", "Tomatoes");
        // The walk is started directly, without naming the client. Serving must follow from the
        // cell where the cook stops: (26, 3) pays, while (27, 4), one cell off each way, does not.
        engine.Object.Get<Moving>()!.moveToPoint("7", x, y);
        Go();
        Assert.Equal(paid, job.resultSalary);
    }

    [Fact]
    public void A_tap_during_a_walk_ends_the_errand_unless_it_leads_nowhere()
    {
        Begin(salary: 20, clients: 1);
        GameManager.instance.MoveCamera!.setBorder(-900, -900, 900, 900);
        GameManager.instance.mainCamera.Object.Position = new Vector3(0, 0, -100);
        // Milk at (2, 10) would be taken from (8, 13). With that cell blocked, a click on Milk
        // leads nowhere and the errand for Cabbage must survive it.
        engine.setWalkableRange(8, 13, 8, 13, false);
        job.setActionOn("7", "Cabbage");
        Pass(0.1);
        Go("Milk");
        Assert.True(job.Order!.Has("Cabbage"));

        // On the floor, at the very cell that the errand led to.
        job.setActionOn("7", "Tomatoes");
        Pass(0.1);
        // The point (8.4, 9.4) lies in cell (8, 9), where Tomatoes would be taken. Arriving there
        // is thus not enough: the tap on the floor has already ended the errand.
        Mouse.TapAt(Mouse.OnGround(engine, 8.4f, 9.4f));
        Go();
        Assert.Equal((8, 9), (engine.getIsoParameters("7")!.isoPointX, engine.getIsoParameters("7")!.isoPointY));
        Assert.False(job.Order.Has("Tomatoes"));
    }

    [Fact]
    public void A_click_on_a_pin_counts_though_the_client_loses_patience_meanwhile()
    {
        Begin(salary: 20, clients: 1);
        // The press comes at 14.9 seconds and the release after 15.1, so the loss of patience
        // falls between them. If the pin were replaced at that moment, the click would be lost.
        Pass(14.9);
        Vector2 pin = Find("pinCabbage").OnScreen(default);
        Input.Feed(new InputFrame { Pointer = pin, Down = true });
        Pass(0.2);
        Input.Feed(new InputFrame { Pointer = pin });
        Pass(0.1);
        Go();
        Assert.True(job.Order!.Has("Cabbage"));
        // The bar has gone from 150 to 135, which proves that patience was really lost during the
        // click.
        Assert.Equal(135, Find("progress").Rect!.Width);
    }

    /// <summary>The tomatoes stand right before the cabbage, so an upright pin over them would cover it.</summary>
    [Fact]
    public void A_pin_leans_aside_rather_than_hide_what_another_pin_asks_for()
    {
        GameManager.instance.mainCamera.Object.Position = new Vector3(0, 0, -100);
        // The cells (5, 5) and (2, 2) lie on one diagonal, which an isometric view shows as one
        // column. Upright pins would have nearly the same X, so a gap of 20 to 40 can only come
        // from leaning.
        engine.setPositionPoint("Tomatoes", 5, 5, 0);
        Begin(salary: 20, clients: 1);
        Pass(0.1);
        Vector2[] heads = [.. new[] { "pinCabbage", "pinTomatoes" }.Select(pin => Find(pin).Rect!.AnchoredPosition)];
        Assert.InRange(Math.Abs(heads[0].X - heads[1].X), 20, 40);
    }

    [Fact]
    public void A_walk_that_ends_elsewhere_ends_the_errand()
    {
        Begin(salary: 20, clients: 1);
        Moving moving = job.Object.Get<Moving>()!;
        job.setActionOn("7", "Tomatoes");
        // The second walk replaces the one to Tomatoes and ends at (8, 11). Going to (8, 9)
        // afterwards reaches the right cell, but must not revive the old errand.
        moving.moveToPoint("7", 8, 11);
        Go();
        moving.moveToPoint("7", 8, 9);
        Go();
        Assert.Equal((8, 9), (engine.getIsoParameters("7")!.isoPointX, engine.getIsoParameters("7")!.isoPointY));
        Assert.False(job.Order!.Has("Tomatoes"));
    }

    [Theory]
    [InlineData(0, 0, 30, 0, "maxSalaryAction doneJobAction")]
    [InlineData(9999, 0, 30, 8, "maxSalaryAction doneJobAction")]
    [InlineData(9999, 50, 25, 6, "doneJobAction")]
    public void The_last_client_ends_the_shift_once(int vipSeconds, int dawdling, int pay, int bonus, string events)
    {
        // VIP time is an end point on the game's clock, so adding 0 means that it has already run
        // out.
        State["vip"] = GameManager.instance.m_time + vipSeconds;
        QuestWants(1, "maxSalaryAction", "doneJobAction");
        Begin(salary: 15, clients: 2);
        // Dawdling for 50 seconds costs the first client's full pay: 10 + 15 makes 25 instead of
        // 30, and the deed for the highest salary is not told.
        Pass(dawdling);
        // Three rounds for two clients: the third must neither pay nor report the end again. The
        // VIP bonus is a quarter of the pay, rounded: 30 gives 7.5 and so 8, 25 gives 6.25 and so
        // 6.
        for (int round = 0; round < 3; round++)
        {
            Go("Cabbage", "Tomatoes", "Client1");
        }

        Assert.Equal(events, string.Join(' ', ToldDeeds));
        Assert.Equal(
            $$$"""{"command":"endJob","resultSalary":{{{pay}}},"bonusSalary":{{{bonus}}},"piecesConsumables":{"C_Mechanism":2}}""",
            Assert.Single(TakeSent(), message => message.Contains("endJob")));
        Built(Opened<EndJob>()!);
        Assert.Equal(($"+{pay}", $"+{bonus}"), (Written("earnedText"), Written("bonusText")));
    }

    [Theory]
    [InlineData(0, 0, null, null)]
    [InlineData(1, 0, """{"command":"endJob","resultSalary":20,"bonusSalary":0,"piecesConsumables":{"C_Mechanism":1},"served":1}""",
        "PaidForServed +20")]
    [InlineData(2, 9999, """{"command":"endJob","resultSalary":40,"bonusSalary":10,"piecesConsumables":{"C_Mechanism":2},"served":2}""",
        "PaidForServed +50")]
    public void Who_leaves_early_is_paid_once_for_those_who_were_served(int served, int vipSeconds, string? report, string? told)
    {
        State["vip"] = GameManager.instance.m_time + vipSeconds;
        Begin(salary: 20, clients: 3);
        for (int i = 0; i < served; i++)
        {
            Go("Cabbage", "Tomatoes", "Client1");
        }

        // Empties the list of messages, so that only those caused by leaving are compared.
        TakeSent();
        // Leaving is raised twice because the pay must be reported once. SingleOrDefault throws if
        // there are two reports, and gives null for the row where nobody was served.
        GameManager.instance.Leaving.Raise();
        GameManager.instance.Leaving.Raise();
        Assert.Equal(report, TakeSent().SingleOrDefault());
        Assert.Equal(told, Told.SingleOrDefault());
    }

    [Theory]
    [InlineData(0, "{}")]
    [InlineData(9999, """{"C_Mechanism":2}""")]
    public void A_VIP_finds_something_after_every_client_whatever_the_dice_show(int vipSeconds, string found)
    {
        State["vip"] = GameManager.instance.m_time + vipSeconds;
        // A 9 out of ten finds nothing for an ordinary worker, as the row without VIP time shows.
        // Only the VIP's certainty can then give two mechanisms for two clients.
        job.Dice = new LowestDice { OutOfTen = 9 };
        Begin(salary: 20, clients: 3);
        Go("Cabbage", "Tomatoes", "Client1", "Cabbage", "Tomatoes", "Client1");
        TakeSent();
        GameManager.instance.Leaving.Raise();
        Assert.Equal(found, Json.Parse(Assert.Single(TakeSent()))["piecesConsumables"].Write());
    }

    [Fact]
    public void The_display_of_the_shift_outlasts_a_new_size_and_its_way_home_is_asked_for_once()
    {
        Begin(salary: 20, clients: 2);
        Go("Cabbage", "Tomatoes", "Client1");
        // The new size makes the interface lay itself out again. Afterwards there must be exactly
        // one display, neither lost nor doubled.
        Screen.SetSize(960, 640);
        Pass(1);
        Assert.Equal(["jobDisplay"], GameManager.instance.gui.Children.Select(part => part.Name));
        Sent.Clear();
        Tap("ToHome");
        Tap("ToHome");
        Assert.Equal(["""{"command":"connectToRoom","room":"7"}"""], TakeSent());
    }

    [Fact]
    public void A_shift_that_could_never_end_is_known_beforehand()
    {
        Assert.True(job.CanWork(recipes));
        Assert.False(job.CanWork(Json.Object()));
        // The recipe is still there, but an ingredient is gone from the scene, so the order could
        // not be completed.
        engine.destroyIso("Tomatoes");
        Assert.False(job.CanWork(recipes));
    }

    [Theory]
    [InlineData("location", """{"command":"connectToLocation","locationName":"Park","locationID":"8"}""")]
    [InlineData("room", """{"command":"connectToRoom","room":"8"}""")]
    [InlineData("", """{"command":"connectToRoom","room":"7"}""")]
    public void The_end_window_leads_back_once_and_home_if_that_place_is_gone(string type, string request)
    {
        (State["lastLocationType"], State["lastLocationName"], State["lastLocationID"]) = (type, "Park", "8");
        Open<EndJob>(window => window.setEarned(10, 0));
        Tap("take");
        Tap("take");
        // Two taps give one request. Without a known place before, the window asks for room 7, the
        // player's own.
        Assert.Equal([request], TakeSent());
        AnswerMultiplayer("""{"command":"locationNotExist"}""");
        Assert.Equal(["""{"command":"connectToRoom","room":"7"}"""], TakeSent());
    }

    [Theory]
    [InlineData("denyAccess")]
    [InlineData("roomInEditMode")]
    [InlineData("enterLocationPassword")]
    public void Nobody_stays_at_work_because_the_place_before_is_closed_now(string refusal)
    {
        (State["lastLocationType"], State["lastLocationID"]) = ("room", "8");
        Open<EndJob>(window => window.setEarned(10, 0));
        Tap("take");
        // Drops the request for room 8, so that the next check sees only what the refusal causes.
        TakeSent();
        AnswerMultiplayer($$"""{"command":"{{refusal}}","locationName":"Home","locationID":"8","locationType":"room"}""");
        Assert.Equal(["""{"command":"connectToRoom","room":"7"}"""], TakeSent());
    }

    private void Begin(int salary, int clients, string profession = "Cook") =>
        job.StartRoutine(job.startJob(recipes, new Json { { "Salary", salary }, { "Clients", clients } }, profession));

    /// <summary>Walks to each of the things, and to the end of whatever walk is under way.</summary>
    private void Go(params string[] things)
    {
        // Without arguments the loop still runs once, with an empty name. That names no thing,
        // leaves a running errand alone and only waits for the walk to end.
        foreach (string thing in things.DefaultIfEmpty(""))
        {
            job.setActionOn("7", thing);
            // The walk is a tween under the avatar's ID, so the next errand starts only when this
            // one has arrived.
            Until(() => !Tweens.IsRunning("7"));
        }
    }

    private sealed class LowestDice : Random
    {
        public int OutOfTen { get; init; }

        /// <summary>
        /// Only a roll out of ten can be set apart. The other draws stay at their lowest, so
        /// changing the luck does not change the recipe or the client.
        /// </summary>
        public override int Next(int maxValue) => maxValue == 10 ? OutOfTen : 0;

        public override int Next(int minValue, int maxValue) => minValue;
    }
}
