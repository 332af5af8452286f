using System.Collections;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

public sealed class PlaceTests : DispatchTest
{
    private const string Park =
        """
        {"command":"successfullyConnectedToLocation","locationID":"Park1","locationName":"Nowhere",
         "locationType":"location","locationData":{"id":{"7":1}}}
        """;

    [Fact]
    public void Pets_that_went_out_count_their_walk_at_home()
    {
        State["pets"] = Json.Parse("""
            {"0":{"isWalking":"y","status":{"isWalked":"y","walkingCount":5,"sickCount":3,"isSick":"n"}},
             "1":{"isWalking":"y","status":{"isWalked":"n","walkingCount":"2","sickCount":0,"isSick":"n"}},
             "2":{"isWalking":"n","status":{"isWalked":"n","walkingCount":5,"sickCount":4,"isSick":"y"}},
             "3":{"isWalking":"n","status":{"isWalked":"n","walkingCount":0,"sickCount":0,"isSick":"n"}}}
            """);
        Multiplayer(Park);
        Assert.Equal("""{"command":"setPetWalked","petsWalked":{"1":"1"}}""", TakeSent()[0]);
        Assert.Equal(("Park1", "Park1"), (State["locationID"].Text, State["lastLocationID"].Text));

        Multiplayer(
            """{"command":"successfullyConnectedToRoom","locationID":"7","locationName":"Home","locationType":"room","locationData":{}}""");
        Assert.Equal(
            """{"command":"savePetsStatus","status":{"0":{"isWalked":"y","walkingCount":5,"sickCount":4,"isSick":"y"},"1":""" +
            """{"isWalked":"n","walkingCount":3,"sickCount":1,"isSick":"n"}},"locationID":"7"}""",
            TakeSent().Single(text => text.Contains("savePetsStatus", StringComparison.Ordinal)));
    }

    [Fact]
    public void Work_is_no_place_to_return_to()
    {
        Multiplayer(Park.Replace("\"locationType\"", "\"youOwner\":1,\"locationType\"", StringComparison.Ordinal));
        Assert.True(State.Has("youOwner"));
        Multiplayer("""{"command":"successfullyConnectedToJob","locationID":"c7","locationName":"CookJob","locationType":"job"}""");
        Assert.Equal(("c7", "Park1"), (State["locationID"].Text, State["lastLocationID"].Text));
        Assert.False(State.Has("youOwner") || State.Has("locationData"));
        TakeSent();
        Places.GoBack();
        Assert.Equal(["""{"command":"connectToLocation","locationName":"Nowhere","locationID":"Park1"}"""], TakeSent());
    }

    [Fact]
    public void A_place_that_the_game_does_not_know_leads_home()
    {
        State["locationID"] = "x";
        Multiplayer(Park);
        Assert.Equal(["""{"command":"connectToRoom","room":"7"}"""], TakeSent());
        Assert.False(GameManager.sceneIsLoading);
    }

    [Theory]
    [InlineData("room", """{"command":"connectToRoom","room":"9"}""")]
    [InlineData("location", """{"command":"connectToLocation","locationName":"Home","locationID":"9"}""")]
    [InlineData("job", null)]
    public void A_friend_is_followed_where_one_may_go(string kind, string? journey)
    {
        Multiplayer(
            $$"""{"command":"friendWasFound","locationData":{"locationID":"9","locationType":"{{kind}}","locationName":"Home"} }""");
        Assert.Equal(journey is null ? [] : [journey], TakeSent());
        Multiplayer("""{"command":"friendWasFound","locationData":{"locationID":"7","locationType":"room","locationName":"Home"} }""");
        Assert.Empty(TakeSent());
    }

    [Fact]
    public void A_home_that_stands_is_taken_down_behind_the_travel_screen()
    {
        GameTables.SceneScripts.Register<TestPlace>();
        int left = 0;
        GameManager.instance.Leaving.Add(() => left++);
        AudioSource effects = SoundManager.instance.efxSource;
        effects.Volume = 0;
        Chat.isMouseOver = true;
        foreach (int number in (int[])[1, 2])
        {
            Main.instance.Travel("TestPlace");
            Pass(0.3);
            Main.instance.Travel("TestPlace");
            Pass(1.2);
            Assert.True(GameManager.sceneIsLoading);
            Assert.Single(World.Find("LoadingScreen")!.Children);
            Assert.False(GameManager.instance.mainCamera.Enabled);
            Pass(3);
            Assert.False(GameManager.sceneIsLoading);
            Assert.Empty(World.Find("LoadingScreen")!.Children);
            Assert.Equal((number, 2 * number, true), (TestPlace.Built, left, GameManager.instance.mainCamera.Enabled));

            // Steps are heard again, and the wheel is no longer the old chat's.
            Assert.Equal((GameManager.soundsLevel, false), (effects.Volume, Chat.isMouseOver));
            Assert.Single(World.Scenes, scene => scene.Name == "EmptyScene");
        }
    }

    /// <summary>Nothing is given up on while it still comes along.</summary>
    [Theory]
    [InlineData(50, "")]
    [InlineData(70, """{"command":"connectToRoom","room":"7"}""")]
    public void A_place_that_loads_slowly_is_waited_for_until_it_stands_still(int secondsBetweenSteps, string journey)
    {
        GameTables.SceneScripts.Register<SlowPlace>();
        SlowPlace.Pause = secondsBetweenSteps;
        Main.instance.Travel("SlowPlace");
        Frame.StepMany(200, seconds: 1);
        Assert.Equal((journey, false), (TakeSent().FirstOrDefault(""), GameManager.sceneIsLoading));
    }

    /// <summary>Else the game would try to go home for ever.</summary>
    [Fact]
    public void A_home_that_never_stands_is_tried_again_only_when_the_player_says_so()
    {
        GameTables.SceneScripts.Register<Home>();
        try
        {
            Main.instance.Travel("Home");
            Frame.StepMany(100, seconds: 1);
        }
        finally
        {
            GameTables.SceneScripts.Register<Pelmora.Client.Home>();
        }

        Assert.Empty(TakeSent());
        Find("ImportantNotifications").Get<ErrorNotification>()!.TryAgain!();
        Assert.Equal(["""{"command":"connectToRoom","room":"7"}"""], TakeSent());
    }

    private sealed class Home : SceneScript;

    private sealed class SlowPlace : SceneScript
    {
        public static int Pause { get; set; }

        protected override void Started() => StartRoutine(Build());

        private IEnumerator Build()
        {
            for (; m_progress < 1; m_progress += 0.5)
            {
                yield return Wait.RealSeconds(Pause);
            }

            m_isDone = true;
        }
    }

    private sealed class TestPlace : SceneScript
    {
        public static int Built { get; private set; }

        protected override void Started()
        {
            Built++;
            m_isDone = true;
        }
    }
}
