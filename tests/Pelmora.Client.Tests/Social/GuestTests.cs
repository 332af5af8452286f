/*
 * Checks how an owner sends guests away, bars them and closes the home, and how the block list is
 * kept. Each test writes the people into the state, opens HomeKick, LocationKick or BlocksWindow
 * over it, and taps. A kick goes out at once, whereas the home's settings wait for save and the
 * marks in the block list for the end of the window.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Social;

public sealed class GuestTests : WindowTest
{
    /// <summary>
    /// The names come in tree order, which is the order that the tests compare.
    /// </summary>
    private static string[] Names(string list) =>
        [.. Find(list).Tree().Where(thing => thing.Name == "nickname").Select(thing => thing.Get<Label>()!.Text)];

    [Fact]
    public void The_owner_sees_guests_off_and_keeps_the_unwelcome_out()
    {
        State["blackList"] = Json.Parse("""{"3":"Rude"}""");
        State["locationData"] = Json.Parse("""{"id":{"7":1,"8":1,"9":1},"nickname":{"7":"Robin","8":"Mira","9":"Tom"}}""");
        Open<HomeKick>();
        // The player, id 7, isn't among the guests to be sent away.
        Assert.Equal(["Mira", "Tom"], Names("KickFromHome"));

        Tap("KickHome");
        Assert.Equal("""{"command":"kickFrom","userID":"8","locationID":"7","requestTime":1600000000}""", Assert.Single(Sent).Write());
        State["locationData"]["id"].Remove("8");
        // The row is still there, but Mira has left the place, so the tap sends nothing and only
        // tells why.
        Tap("KickHome");
        Assert.Single(Sent);
        Assert.Equal(["playerNotFoundHome"], Told);

        Tap("BanHome");
        // The second tap on the same guest must not enter her twice.
        Tap("BanHome");
        Assert.Equal(["Rude", "Mira"], Names("BlackList"));
        Tap("DeleteHome");
        Tap("checkBox");
        // Deleting Rude changes only the window; the state follows with save.
        Assert.True(State["blackList"].Has("3"));
        Tap("save");
        Assert.Equal("""{"command":"saveHomeSettingHome","blackList":{"8":"Mira"},"denyAccess":"1","requestTime":1600000000}""",
            Sent[1].Write());
        Assert.Equal(["8"], State["blackList"].Names);
    }

    [Fact]
    public void Saving_an_untouched_switch_sends_it_as_it_came()
    {
        State["denyAccess"] = 1;
        Open<HomeKick>();
        Assert.True(Find("checkBox").Get<TickBox>()!.IsOn);
        Tap("save");
        // Written as JSON, a number gives 1 and a string would give "1" in quotes, so this shows
        // that the type is kept too.
        Assert.Equal("1", Assert.Single(Sent)["denyAccess"].Write());
    }

    [Fact]
    public void A_cancelled_switch_closes_the_home_neither_now_nor_later()
    {
        State["denyAccess"] = "0";
        Open<HomeKick>();
        Tap("checkBox");
        Tap("cancel");
        // The second window starts from the state, which the cancelled tap must have left at "0".
        Open<HomeKick>();
        Tap("save");
        Assert.Equal("0", Assert.Single(Sent).TextOf("denyAccess"));
    }

    [Fact]
    public void The_owner_of_a_place_reaches_the_seventeenth_guest_on_the_second_page()
    {
        Json people = Json.Object();
        // Ids 7 to 24 are 18 people. Without the player that leaves 17 guests, so with 16 on a
        // page, 24 stands alone on the second.
        for (int id = 7; id <= 24; id++)
        {
            people[$"{id}"] = $"Guest {id}";
        }

        State["locationData"] = new Json { { "id", people }, { "nickname", people } };
        (State["locationID"], State["locationName"], State["locationType"]) = ("Cove7", "Beach", "location");
        Open<LocationKick>();
        Assert.Equal("Guest 8", Names("guests")[0]);
        Tap("arrowDown");
        Pass(0.6);
        Tap("KickHome");
        Assert.Equal(
            """
            {"command":"kickFrom","userID":"24",
            "locationID":"Cove7","locationName":"Beach","locationType":"location","requestTime":1600000000}
            """.ReplaceLineEndings(""),
            Assert.Single(Sent).Write());
    }

    [Fact]
    public void Marks_in_the_block_list_survive_paging_and_go_out_in_their_order_however_it_ends()
    {
        // Missing names and a look that can't be read must not keep the rows from being built. A
        // page holds four, so "5" is on the second.
        State["mutedList"] = Json.Parse("""{"1":{"nickname":"A"},"2":{"nickname":"B","look":"{"},"3":{},"4":{},"5":{"nickname":"E"}}""");
        Open<BlocksWindow>();
        Tap("arrowDown");
        Pass(0.6);
        Assert.Equal("5", Written("Number"));
        Tap("DeleteFriend");
        Tap("arrowUp");
        Pass(0.6);
        Tap("DeleteFriend");
        Tap("arrowDown");
        Pass(0.6);
        // The mark shows as half transparency and is still there after paging away and back.
        Assert.Equal(0.5f, Find("row").Get<Image>()!.Color.A, 0.01f);
        Assert.Empty(Sent);
        // The window is destroyed without its cross, and the marks still go out, in the order they
        // were made: 5, then 1.
        GameManager.instance.windowsGUI.Get<BlocksWindow>()!.Destroy();
        Frame.StepMany(2);
        Assert.Equal(("deleteMuted", """["5","1"]"""), (Assert.Single(Sent).TextOf("command"), Sent[0]["value"].Write()));
    }

    [Theory]
    [InlineData(0, 1, "")]
    [InlineData(60, 1, "1")]
    [InlineData(60, 2, "")]
    public void Only_a_vip_can_ask_not_to_be_disturbed(int vipLeft, int taps, string sent)
    {
        (State["vip"], State["denyToInteractive"]) = (GameManager.instance.m_time + vipLeft, "0");
        // With 0 s left, VIP ends at this very moment and no longer counts: the tap is refused
        // with a notice and the box stays off. With 60 s, one tap is sent at closing, and two
        // cancel each other out.
        Open<BlocksWindow>();
        for (int i = 0; i < taps; i++)
        {
            Tap("checkBox");
        }

        Assert.Equal(vipLeft > 0 ? [] : ["NeedVIP2"], Told);
        Assert.Equal(sent == "1", Find("checkBox").Get<TickBox>()!.IsOn);
        Tap("Close.png");
        Assert.Equal(sent, string.Concat(Sent.Select(message => message.TextOf("value"))));
        Assert.Equal(sent == "1" ? "1" : "0", State.TextOf("denyToInteractive"));
    }
}
