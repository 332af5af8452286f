using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class OwnLocationTests : WindowTest
{
    public OwnLocationTests()
    {
        Preload();
        DrawnSheet("Postcards");
        (State["goldCoins"], State["diamonds"], State["nickname"]) = (Gold(hours: 2), Diamonds(hours: 2, rating: 2), "Ann");
    }

    [Theory]
    [InlineData("7", 0, "HomeIsOnTheList")]
    [InlineData("Park1", 1, "")]
    public void Who_opens_their_home_is_told_of_it_there_or_goes_there(string from, int journeys, string notice)
    {
        State["locationID"] = from;
        AnswerMultiplayer("""
            {"command":"successfullyCreatedOwnLocation","locationType":"room","locationName":"Home","locationID":"7","diamonds":1,
             "goldCoins":2}
            """);
        Assert.Equal((journeys, notice), (TakeSent().Length, string.Concat(Told)));
    }

    [Theory]
    [InlineData("timeGoldCoinsLess timeGoldCoinsMore ratingCountMore rightDiamondsLocations checkBox createGoldCoins", 2, 1, 1,
        """ "Den","location":"Home","locationType":"room","mode":"goldCoins","time":2,"rating":1,"nickname":"Ann" """)]
    [InlineData("ratingCountLess timeGoldCoinsMore rightDiamondsLocations rightDiamondsLocations createDiamonds", 2, 1, 0,
        """ "Cove","location":"Square","locationType":"location","mode":"diamonds","time":1,"rating":0,"nickname":"Ann" """)]
    [InlineData("ratingCountMore ratingCountMore timeDiamondsMore checkBox createDiamonds", 1, 2, 2,
        """ "Cove","location":"Home","locationType":"room","mode":"diamonds","time":2"""
        + ""","rating":2,"nickname":"Ann","passMD5":"c8dae1c50e092f3d877192fc555b1dcf" """)]
    public void Each_column_orders_by_its_own_choices(string taps, int hoursForGold, int hoursForDiamonds, int rating, string order)
    {
        CreateLocation window = Open<CreateLocation>();
        (Field("locationNameGoldCoins").Text, Field("locationNameDiamonds").Text, Field("passwordInput").Text) = ("Den", "Cove", "sesame");
        string[] buttons = taps.Split(' ');
        Array.ForEach(buttons[..^1], Tap);
        Assert.Equal($"{Gold(hoursForGold)} {Diamonds(hoursForDiamonds, rating)}", $"{Written("costGoldCoins")} {Written("costDiamonds")}");
        Assert.DoesNotContain("sesame", Texts(GameManager.instance.windowsGUI));

        Tap(buttons[^1]);
        Assert.Equal([$$"""{"command":"createOwnLocation","locationUserName":{{order.Trim()}}}"""], TakeSent());
        Assert.False(window.IsAlive);
    }

    [Theory]
    [InlineData("", "EnterLocationName")]
    [InlineData("Den", "Not enough GoldCoins")]
    public void The_name_is_asked_for_before_the_money(string name, string notice)
    {
        State["goldCoins"] = CreateLocation.GoldForUnit - 1;
        CreateLocation window = Open<CreateLocation>();
        Field("locationNameGoldCoins").Text = name;
        Tap("createGoldCoins");
        Assert.Equal([notice], Told);
        Assert.Empty(TakeSent());
        Assert.True(window.IsAlive);
    }

    [Fact]
    public void A_lock_needs_a_password()
    {
        Open<CreateLocation>();
        Field("locationNameDiamonds").Text = "Cove";
        Tap("checkBox");
        Tap("createDiamonds");
        Assert.Equal(["Enter password"], Told);
        Assert.Empty(TakeSent());
    }

    [Theory]
    [InlineData("2023-01-10", "IceRink")]
    [InlineData("2023-02-25", "SummerFest2021")]
    [InlineData("2023-02-26", "IceRink")]
    public void Of_the_holiday_places_only_the_festival_can_be_had(string day, string second) =>
        Assert.Equal(["Home", second], CreateLocation.KindsOn(DateOnly.Parse(day, null))[..2]);

    [Theory]
    [InlineData("location", """{"command":"connectToLocation","locationName":"Beach","locationID":"locked","password":" a "}""")]
    [InlineData("room", """{"command":"connectToRoom","room":"locked","password":" a "}""")]
    public void One_password_is_tried_at_a_time(string type, string request)
    {
        AnswerMultiplayer($$"""{"command":"enterLocationPassword","locationName":"Beach","locationID":"locked","locationType":"{{type}}"}""");
        Built(Opened<PasswordLocation>()!);
        Tap("enter");
        Assert.Equal(["Enter password"], Told);

        Field("inputGO").Text = " a ";
        Tap("enter");
        Tap("enter");
        Assert.Equal([request], TakeSent());
        Assert.DoesNotContain(" a ", Texts(GameManager.instance.windowsGUI));

        AnswerMultiplayer("""{"command":"enterLocationPassword","wrongPassword":0}""");
        Tap("enter");
        Assert.Equal([request], TakeSent());
        AnswerMultiplayer("""{"command":"roomInEditMode"}""");
        Tap("enter");
        Assert.Equal([request], TakeSent());
        AnswerMultiplayer("""{"command":"enterLocationPassword","wrongPassword":1,"wait":30}""");
        Assert.Equal(["WrongPassword", "roomInEditMode", "TooManyPasswords"], Told.TakeLast(3));

        // Nobody who is in has to type it again after a lost line.
        (State["locationType"], State["locationName"], State["locationID"]) = (type, "Beach", "locked");
        Places.Return();
        Assert.Equal([request], TakeSent());
    }

    private static InputField Field(string name) => Find(name).Get<InputField>()!;

    private static int Gold(int hours) => hours * CreateLocation.GoldForUnit;

    private static int Diamonds(int hours, int rating) => (hours * CreateLocation.DiamondsForUnit) + rating;
}
