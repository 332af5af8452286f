using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

/// <summary>The whole state comes anew in the middle of the game.</summary>
public sealed class RenewedTests : WindowTest
{
    public RenewedTests() => SocketMultiplayer.instance.onMessage.Add(Dispatch.onMultiplayerMessage);

    [Theory]
    [InlineData("""{"nickname":"Zoe"}""", "updatePlayerNickname")]
    [InlineData("""{"gender":"GenM","look":"{\"Top\":[\"GenM_Top1\",\"0\"]}"}""", "updateGender updatePlayerLook")]
    [InlineData("""{"vip":99}""", "updateVIP")]
    [InlineData("""{"active_simple_sub":"1","active_simple_sub_time":99}""", "updateSubscriptionsSimple")]
    [InlineData("""{"pets":{"0":{"nickname":"Rex"}}}""", "addBuyedPetInRoom")]
    [InlineData("""{"experience":"7"}""", "")]
    public void Others_are_told_what_they_can_see_of_it_and_only_once(string news, string told)
    {
        Assert.Equal(told, Told(news));
        Assert.Equal("", Told(news.Replace(":99", ":\"99\"")));

        string Told(string parts)
        {
            Renew(parts);
            return string.Join(' ', TakeSent().Select(message => Json.Parse(message)["command"].Text).Order());
        }
    }

    [Theory]
    [InlineData("""{"friendsList":{"21":{"look":"{}","nickname":"Ann"}}}""", "friendWasAdded")]
    [InlineData("""{"mailbox":{"3":{}}}""", Rewards.NewParcel)]
    [InlineData("""{"wedding":["23",1,"Ann"]}""", "Congratulations on your engagement")]
    [InlineData("""{"wedding":["23","2","Ann"]}""", "Congratulations on your marriage")]
    [InlineData("""{"wedding":[]}""", "Now you are divorced from Ann")]
    public void What_others_did_is_told_unless_the_server_tells_it_itself(string news, string told)
    {
        State["wedding"] = Json.Parse(news.Contains("[]") ? """["23",1,"Ann"]""" : "[]");
        Json before = State.Clone();
        Renew(news);
        Assert.Equal([told], News());

        GameManager.initializationData = before;
        before["repeatsCountOnce"] = 1;
        Renew(news);
        Assert.Equal([told], News());

        static IEnumerable<string> News() => Texts(Find("notificationsArea").Parent!).Where(text => text.Length > 2);
    }

    /// <summary>Such as what was in a box that had just been opened.</summary>
    [Theory]
    [InlineData("""{"buyedClothesUnity":{"Hat":{"GenF_Hat3":{"quantity":1,"index":1}}}}""", "GenF_Hat3")]
    [InlineData("""{"thingsInventoryUnity":{"C_Nails":{"quantity":2,"index":1}}}""", "C_Nails")]
    public void What_the_player_has_got_is_shown_like_a_prize(string news, string prize)
    {
        State["look"] = "{}";
        (State["buyedClothesUnity"], State["thingsInventoryUnity"]) = (Json.Object(), Json.Object());
        Renew(news);
        Assert.Equal(prize, Assert.Single(Opened<OpenedBox>()!.rewards).TextOf("Name"));
        Opened<OpenedBox>()!.close();
        Renew(news);
        Assert.Null(Opened<OpenedBox>());
    }

    /// <summary>Some servers count by it how long the mute still lasts.</summary>
    [Fact]
    public void Who_was_muted_during_a_lost_line_counts_down()
    {
        Renew("""{"muted":{"time":99}}""");
        Pass(10);
        Assert.Contains("decreaseMute", SentCommands);
    }

    /// <summary>Else the next answer would pass for an older one, and what the player has missed would never be seen.</summary>
    [Fact]
    public void An_answer_that_was_lost_while_the_state_was_about_to_be_asked_for_again_is_not_waited_for()
    {
        Renewal.instance.Begin();
        Pass(1);
        Renewal.instance.Begin();
        Pass(0.2);
        IsUnplugged = true;
        Pass(0.1);
        IsUnplugged = false;
        Pass(3);
        Json state = State.Clone();
        state["nickname"] = "Zoe";
        Renewal.instance.Take(state);
        Assert.Equal("Zoe", Me.Nickname);
    }

    private void Renew(string news)
    {
        Json state = State.Clone();
        foreach (string part in Json.Parse(news).Names)
        {
            state[part] = Json.Parse(news)[part];
        }

        Renewed.TakeOver(state);
        Pass(1);
    }
}
