using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class LocationsWindowTests : WindowTest
{
    private static string[] Titles =>
        [.. Cells("listLocationsMasked").Select(Find).Where(Mouse.CanReach).Select(strip => Written(strip, "locationName"))];

    public LocationsWindowTests() => DrawnSheet("Postcards");

    [Fact]
    public void The_list_is_ordered_paged_and_searched()
    {
        Open<Locations>();
        List(
        [
            Row("Gone", 99, seconds: 0), "7", """{"rating":98}""", .. Enumerable.Range(1, 8).Select(n => Row("Place" + n, rating: n / 2)),
        ]);
        Assert.Equal(["Place8", "Place6", "Place7", "Place4", "Place5", "Place2"], Titles);

        Tap("downButton");
        Pass(0.6);
        Assert.Equal(["Place3", "Place1"], Titles);

        // The only match is on the first page.
        Find("listLocationsMasked").Parent!.GetAll<InputField>().Single().Text = "ACE7";
        Pass(0.6);
        Assert.Equal(["Place7"], Titles);
        Find("listLocationsMasked").Parent!.GetAll<InputField>().Single().Text = "mira";
        Pass(0.6);
        Assert.Equal(6, Titles.Length);
        Assert.True(Mouse.CanReach(Find("locationStrip 0")));
    }

    [Fact]
    public void One_journey_is_asked_for_at_a_time()
    {
        Open<Locations>();
        string[] rows = [Row("Mine", 2, owner: 7, type: "room"), Row("Hers", 1)];
        List(rows);
        Assert.Equal(["""{"command":"getLocationsList"}"""], TakeSent());
        Tap("locationStrip 1");
        Tap("locationStrip 0");
        Assert.Equal(["""{"command":"connectToLocation","locationName":"Park","locationID":57}"""], TakeSent());

        AnswerMultiplayer("""{"command":"denyAccess"}""");
        Tap("myLocations");
        List(rows);
        Assert.Equal(["Mine"], Titles);
        InputField search = Find("listLocationsMasked").Parent!.GetAll<InputField>().Single();
        search.Text = "mira";
        Pass(0.6);
        Assert.Equal(["Mine"], Titles);
        Tap("locationStrip 0");
        Assert.Equal(["""{"command":"getLocationsList"}""", """{"command":"connectToRoom","room":7,"roomID":"571"}"""], TakeSent());

        // Back to all places, and to all of them.
        Tap("myLocations");
        List(rows);
        Assert.Equal(("", 2), (search.Text, Titles.Length));
    }

    [Fact]
    public void A_list_that_was_lost_with_the_line_is_asked_for_again()
    {
        Open<Locations>();
        LoseLine();
        Pass(1);
        Assert.Contains("""{"command":"getLocationsList"}""", TakeSent());
    }

    /// <summary>No list comes unasked, and a server may also say nothing.</summary>
    [Theory]
    [InlineData("locationNotExist", "getLocationsList")]
    [InlineData("denyAccess")]
    [InlineData("roomInEditMode")]
    [InlineData("enterLocationPassword")]
    [InlineData("nothing")]
    public void Who_is_turned_away_can_go_elsewhere(string answer, params string[] asked)
    {
        Open<Locations>();
        string[] rows = [Row("Closed", 2), Row("Open", 1, owner: 8, type: "room")];
        List(rows);
        Tap("locationStrip 0");
        TakeSent();
        AnswerMultiplayer($$"""{"command":"{{answer}}","locationName":"Park","locationID":"57","locationType":"location"}""");
        if (answer == "nothing")
        {
            // It isn't the line that is slow: a later question is answered.
            Pass(11);
            List(rows);
            TakeSent();
        }

        Opened<PasswordLocation>()?.close();
        Pass(0.1);
        Tap("locationStrip 1");
        Assert.Equal([.. asked, "connectToRoom"], SentCommands);
    }

    [Fact]
    public void A_festival_pushes_the_aquapark_to_a_second_page()
    {
        GameManager.instance.m_time = (int)new DateTimeOffset(2023, 1, 15, 20, 59, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        Open<Locations>();
        Assert.Equal("previewButtons_SquareNewYear", Cells("previewButtons")[0]);
        Tap("arrowRight");
        Pass(0.6);
        Sent.Clear();
        Tap("previewButtons_Aquapark");
        Assert.Equal(["""{"command":"connectToFreeLocation","location":"Aquapark","type":"normal"}"""], TakeSent());
        Assert.Null(Opened<Locations>());

        GameManager.instance.m_time += 60;
        Open<Locations>();
        Assert.Equal("previewButtons_IceRink", Cells("previewButtons")[0]);
    }

    [Theory]
    [InlineData("2023-03-31T20:59Z", "IceRink")]
    [InlineData("2023-03-31T21:00Z", "EventLocation")]
    [InlineData("2023-04-30T20:59Z", "EventLocation")]
    [InlineData("2023-04-30T21:00Z", "IceRink")]
    public void The_Easter_garden_can_be_visited_while_it_is_open(string moment, string first)
    {
        GameManager.instance.m_time = (int)DateTimeOffset.Parse(moment, null).ToUnixTimeSeconds();
        Open<Locations>();
        Sent.Clear();
        Tap(Cells("previewButtons")[0]);
        Assert.Equal(
            first == "EventLocation"
                ? """{"command":"connectToEventLocation"}"""
                : """{"command":"connectToFreeLocation","location":"IceRink","type":"normal"}""",
            Assert.Single(TakeSent()));
    }

    [Fact]
    public void Locked_places_have_a_lock_and_a_new_one_can_be_opened()
    {
        Open<Locations>();
        List([Row("Den", 2).TrimEnd()[..^1] + ""","passMD5":"x"}""", Row("Cove", 1)]);
        Assert.Equal([true, false], new[] { "locationStrip 0", "locationStrip 1" }.Select(strip => Find(strip).Find("lock") is not null));
        Tap("createLocation");
        Assert.Null(Opened<Locations>());
        Assert.NotNull(Opened<CreateLocation>());
    }

    private static string Row(string title, int rating, int seconds = 1000, int owner = 9, string type = "location") => $$"""
        {"location":"Park","locationID":57,"locationType":"{{type}}","locationUserName":"{{title}}","nickname":"Mira","rating":"{{rating}}",
         "time":{{GameManager.instance.m_time + seconds}},"id":{{owner}}}
        """;

    private static void List(string[] rows) => AnswerMultiplayer(
        new Json { { "command", "locationsList" }, { "locationsList", Json.Array(["no list", $"[{string.Join(',', rows)}]"]) } }.Write());
}
