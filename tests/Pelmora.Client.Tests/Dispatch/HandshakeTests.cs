using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

public sealed class HandshakeTests : DispatchTest
{
    [Fact]
    public void Each_answer_leads_to_the_next_question()
    {
        Main.instance.friendsIDs = ["11", "12", "13"];
        Main.instance.friendsData = Json.Parse("""{"11":{"first_name":"Ann","last_name":"A"},"13":{"first_name":"Bo","last_name":"B"}}""");
        Data("""{"command":"successfully_get_signature","logged_user_id":42,"sig_server_generated":"s"}""");
        Assert.Equal("42", GameManager.user_id);
        Assert.Equal("""{"logged_user_id":"42","sig_server_generated":"s"}""", SocketMultiplayer.instance.queryvars!.Write());
        Data("""{"command":"successfullGetTime","time":"1700000000"}""");
        Assert.Equal(1700000000, GameManager.instance.m_time);
        Data("""{"command":"successfullGetPlayingUsers","items":{"13":"{}","11":"{}","99":"{}"}}""");
        Assert.Equal(["""{"command":"getTime"}""", """{"command":"getPlayingUsers","items":{}}""", """{"command":"init"}"""], TakeSent());
        Assert.Equal(["Lumko", "11", "13"], GameManager.socialFriends.Select(friend => friend["id"].Text));
        Assert.False(GameManager.socialFriends[0].Has("look"));
        Assert.Equal("""{"id":"13","first_name":"Bo","last_name":"B","look":"{}"}""", GameManager.socialFriends[2].Write());
    }

    [Fact]
    public void At_most_a_hundred_friends_are_looked_up()
    {
        GameManager.platform = "ok";
        string[] ids = [.. Enumerable.Range(1000, 150).Select(i => i.ToString(System.Globalization.CultureInfo.InvariantCulture))];
        GameSettings.Current = GameSettings.Current with
        {
            Friends = () => Json.Array(ids.Select(id => new Json { { "id", id }, { "first_name", "F" + id }, { "last_name", "L" + id } })),
        };
        Main.instance.friendsIDs = ["5", .. ids];
        var playing = Json.Object();
        foreach (string id in ids)
        {
            playing[id] = "{}";
        }

        Data(new Json { { "command", "successfullGetPlayingUsers" }, { "items", playing } }.Write());
        Assert.Equal(ids[..100], Main.instance.friendsIDs);
        Assert.Equal(101, GameManager.socialFriends.Count);
        Assert.Equal(("F1000", "L1000"), (GameManager.socialFriends[1]["first_name"].Text, GameManager.socialFriends[1]["last_name"].Text));
        Assert.Equal(["""{"command":"init"}"""], TakeSent());
    }

    [Fact]
    public void The_state_arrives_with_its_texts_unfolded()
    {
        string[] required = ["moneyReturn", "needs", "ChangeJob", "SkillTime", "CalendarEntriesExtended2020", "pets"];
        var state = Json.Parse("""
            {"soundsOn":"0","musicOn":"1","soundsLevel":"0.7","musicLevel":1,
             "language":"../ru","friendsList":"{\"7\":1,\"8\":2}","wedding":"[\"8\",1]"}
            """);
        foreach (string key in required)
        {
            state[key] = $$"""{"from":"{{key}}"}""";
        }

        GameManager.soundsOn = true;
        GameManager.language = "en";
        GameManager.initializationData = new Json();
        Data(new Json { { "command", "initialization" }, { "updateClientTime", 55 }, { "initializationData", state } }.Write());
        Assert.Equal((55, false, 0.7f, "en"),
            (GameManager.instance.m_time, GameManager.soundsOn, GameManager.soundsLevel, GameManager.language));
        Assert.Equal(["8"], State["friendsList"].Names);
        Assert.Equal("ChangeJob", State["ChangeJobPrice"]["from"].Text);
        Assert.Equal(JsonKind.String, State["ChangeJob"].Kind);
        Assert.Equal("SkillTime", State["SkillTimePrice"]["from"].Text);
        Assert.True(State["wedding"].IsArray);
        Assert.Equal("", State["stickersName"].Text);
        Assert.Equal("""{"menu1":{"stroke":1,"training":1},"menu2":{"lay":1,"jump":1,"givePaw":1,"sit":1}}""",
            State["petAnimations"].Write());
        Assert.Contains(Lines, line => line.Contains("\"looks\"", StringComparison.Ordinal));
        GameManager.soundsOn = true;
    }

    [Fact]
    public void What_nobody_knows_or_can_read_changes_nothing()
    {
        ExpectError("the message successfullGetTime");
        string before = State.Write();
        foreach (string text in (string[])["{", "[]", "{}", """{"command":"Initialization"}""", """{"command":"successfullGetTime"}"""])
        {
            Data(text);
            Multiplayer(text);
        }

        Assert.Equal(before, State.Write());
        Assert.Empty(Sent);
        Data("""{"updateClientTime":"100"}""");
        Assert.Equal(100, GameManager.instance.m_time);
    }
}
