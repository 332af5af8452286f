/*
 * Plays the home owner's window from opening to saving: taps send a guest away, ban one and lift
 * an old ban, while the test follows the messages in Sent and the shared State.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class HomeKickTests : WindowTest
{
    private static string[] Names(string list) => [.. Find(list).Tree().Where(thing => thing.Name == "nickname").Select(thing => thing.Get<Label>()!.Text)];

    [Fact]
    public void The_owner_sees_guests_off_and_keeps_the_unwelcome_out()
    {
        State["blackList"] = Json.Parse("""{"3":"Rude"}""");
        State["locationData"] = Json.Parse("""{"id":{"7":1,"8":1,"9":1},"nickname":{"7":"Robin","8":"Mira","9":"Tom"}}""");
        Open<HomeKick>();
        Assert.Equal(["Mira", "Tom"], Names("KickFromHome"));

        Tap("KickHome");
        Assert.Equal("""{"command":"kickFrom","userID":"8","locationID":"7","requestTime":1600000000}""", Assert.Single(Sent).Write());
        State["locationData"]["id"].Remove("8");
        // Guest 8 has left the id table by now, so this tap must send nothing.
        Tap("KickHome");
        Assert.Single(Sent);

        Tap("BanHome");
        Tap("BanHome");
        Assert.Equal(["Rude", "Mira"], Names("BlackList"));
        Tap("DeleteHome");
        Tap("checkBox");
        // Changes to the list are held in the window; State gets them on save.
        Assert.True(State["blackList"].Has("3"));
        Tap("save");
        Assert.Equal("""{"command":"saveHomeSettingHome","blackList":{"8":"Mira"},"denyAccess":"1","requestTime":1600000000}""", Sent[1].Write());
        Assert.Equal(["8"], State["blackList"].Names);
    }
}
