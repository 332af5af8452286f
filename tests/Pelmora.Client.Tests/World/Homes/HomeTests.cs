using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

/// <summary>Whole homes, as one comes into them.</summary>
public sealed class HomeTests : LocationTest
{
    private const string Full = "MailboxFull_ID1";
    private const string Empty = "Mailbox_ID1";

    public HomeTests()
    {
        (State["locationID"], State["locationName"], State["locationType"]) = ("7", "Home", "room");
        (State["gender"], State["mailbox"]) = ("GenF", Json.Object());
        State["locationData"] = Json.Parse("""
            {"locationType":"room","id":{"7":1,"8":1},"look":{"7":"{}","8":"{}"},"position":{},"localRoom":{"7":0,"8":0},
             "interior":{"0":{} } }
            """);
        QuestWants(1, "inGuestAction", "inGuestLumkoAction");
    }

    [Theory]
    [InlineData("{}", Empty)]
    [InlineData("""{"1":{} }""", Full)]
    public void The_mailbox_shows_whether_there_is_mail(string mail, string atFirst)
    {
        State["mailbox"] = Json.Parse(mail);
        GameManager.instance.sceneScript = Enter("Home");
        Assert.Equal(atFirst, Mailbox());
        AnswerMultiplayer("""{"command":"newMailPackage","mailbox":{"2":{} } }""");
        Until(() => Mailbox() == Full);
        Open<Mailbox>();
        Tap("getPackagesButton");
        Until(() => Mailbox() == Empty);

        static string Mailbox() =>
            string.Join(' ', Grid.getIsoParemetersList().Select(thing => thing.isoID).Where(id => id is Full or Empty));
    }

    [Fact]
    public void What_waits_at_home_comes_one_after_the_other()
    {
        State["requestCons"] = Json.Parse("""{"8":{"C_Nails":1} }""");
        State["takenQuests"]["main"]["0"] = 1;
        State["Dialogs"] = Json.Parse("""{"Lumko":[{"dialog":{"0":{"name":"n","id":"a","image":"Lumko"} } }]}""");
        State["moneyReturn"] = Json.Parse("""{"pets":"2"}""");
        SetClock("2022-12-20T12:00");
        GameManager.updShowed = false;
        Assert.Equal(["GiveConsumableWindow", "dialog", "MoneyReturn", "AdventCalendar"], Greetings());

        // News are no news at the next homecoming.
        Assert.Equal(["GiveConsumableWindow", "dialog", "MoneyReturn"], Greetings());

        static List<string> Greetings()
        {
            SceneScript home = Enter("Home");
            var seen = new List<string>();
            for (int i = 0; i < 100; i++)
            {
                Frame.Step(0.03);
                if (Opened<GameWindow>() is { } window)
                {
                    seen.Add(window.GetType().Name);
                    window.close();
                }
                else if (NPCDialogManager.instance is { isShown: true } dialog)
                {
                    seen.Add("dialog");
                    dialog.closeDialog();
                }
            }

            home.Destroy();
            Frame.StepMany(2);
            return seen;
        }
    }

    [Fact]
    public void A_visitor_sees_how_the_host_lives()
    {
        State["locationID"] = "8";
        State["interiorUnity"] = Json.Parse($$"""{"0":{"Furniture":{"own":{{Chair("own")}} } } }""");
        State["locationData"]["interior"] = Json.Parse($$"""{"0":{"Furniture":{"theirs":{{Chair("theirs")}} } } }""");
        Enter("AnotherPlayerHome");
        Assert.Equal(["theirs"], Grid.getIsoParemetersList().Where(thing => thing.isoTag == "Chair").Select(thing => thing.isoID));

        static string Chair(string id) =>
            $$"""{"isoName":"Chair1","isoTag":"Chair","isoID":"{{id}}","isoPointX":30,"isoPointY":30,"orientation":1}""";
    }

    [Theory]
    [InlineData("AnotherPlayerHome", "inGuestAction", "7 8")]
    [InlineData("LumkoHome", "inGuestAction inGuestLumkoAction", "7")]
    public void A_visit_counts_and_the_visitor_is_there(string home, string counted, string people)
    {
        State["locationID"] = "8";
        State["mailbox"] = Json.Parse("""{"1":{} }""");
        Enter(home);
        Pass(3);
        Assert.Equal(counted, string.Join(' ', ToldDeeds));
        Assert.DoesNotContain("MailboxFull", Grid.getIsoParemetersList().Select(thing => thing.isoTag));
        Assert.Equal(people, string.Join(' ', Grid.getIsoObjectsPool().Keys.Where(id => id is "7" or "8").Order()));
    }
}
