using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Ann is Tobias's guest, stands beside him and does something. He answers as people do: in words and in deeds.</summary>
public sealed class NeighbourTests : IAsyncLifetime
{
    private const string Host = "100000102";
    private const string Hug = "actionOnOtherPlayer actionID=HOST animation=hug";

    private TestWorld test = null!;
    private Client ann = null!;
    private Player guest = null!;
    private Player host = null!;

    public async ValueTask InitializeAsync()
    {
        test = await TestWorld.Start(settings => settings with { Neighbours = true, Pace = 0.01 });
        ann = await test.SignIn("ann");
        (guest, host) = (test.World.Find(ann.Id)!, test.World.Find(Host)!);
        test.World.Run(() =>
        {
            foreach ((Account one, Account other) in new[] { (guest.Account, host.Account), (host.Account, guest.Account) })
            {
                one.State.Section("friendsList")[other.Id] = new JsonObject();
                one.State.Section("relationships")[other.Id] = 2.75;
            }

            host.Account.Rooms["1"] = new JsonObject();
            Belongings.Give(guest.Account, "petFood1");
        });
        await ann.Ask($$"""{"command":"connectToRoom","room":"{{Host}}"}""", "successfullyConnectedToRoom");

        // By then he has said hello, and come to the end of whatever way he was on.
        await test.Later(20, () => true);
        Do("setPosition");
        await test.Later(15, () => true);
    }

    public async ValueTask DisposeAsync()
    {
        await ann.DisposeAsync();
        await test.DisposeAsync();
    }

    [Theory]
    [InlineData("touch", Hug, "cancelAction")]
    [InlineData("push", "actionOnOtherPlayer actionID=HOST animation=push", "cancelAction")]
    [InlineData("chat", "actionOnOtherPlayer actionID=HOST animation=talking", "cancelAction")]
    [InlineData("friend", "deleteFriend friendID=HOST", "addFriendRequest userID=HOST")]
    [InlineData("gift", "sendPackage IDForSend=HOST gifts={'petFood1':1}")]
    [InlineData("game", "requestMatchThreeGame userID=HOST")]
    [InlineData("trade", "startExchange userID=HOST")]
    public async Task Whatever_is_done_to_a_neighbour_gets_its_word(string topic, params string[] deeds)
    {
        Array.ForEach(deeds, Do);
        await Until(() => HasSaid(topic));

        // A parcel is taken out, too.
        await Until(() => test.World.Run(() => host.Account.State.Section("mailbox").Count == 0));
    }

    [Theory]
    [InlineData("100000101", "Рада помочь, Robin!")]
    [InlineData(Host, "Рад помочь, Robin!")]
    public void Women_and_men_speak_of_themselves_in_their_own_way(string speaker, string words)
    {
        test.World.Run(() => guest.Account.State["nickname"] = "Robin");
        Assert.Equal(words, Phrasebook.Spoken("Рада помочь, {0}!|Рад помочь, {0}!", test.World.Find(speaker)!, guest));
    }

    [Theory]
    [InlineData("en", false)]
    [InlineData("ru", true)]
    public void What_neighbours_say_is_in_the_language_of_their_company(string language, bool isCyrillic)
    {
        string[] lines = test.World.Run<string[]>(() =>
        {
            guest.Account.State["language"] = language;
            return
            [
                Phrasebook.Answer("hello", guest),
                .. Enumerable.Range(0, 20).SelectMany(_ => Phrasebook.Remark(host, guest, hasPartner: true, test.World.Now) ?? []),
            ];
        });
        Assert.True(lines.Length > 20);
        Assert.All(lines, line => Assert.Equal(isCyrillic, line.Any(letter => letter is >= 'а' and <= 'я')));
    }

    [Fact]
    public async Task A_hug_brings_two_closer_and_turns_them_to_each_other()
    {
        Do(Hug);
        Do("cancelAction");
        JsonObject closer = await ann.Hear("relationshipUpped");
        Assert.Equal((Host, "3"), (Client.Text(closer, "friendID"), Client.Text(closer, "level")));
        Assert.Equal(0, test.World.Run(() => guest.Orientation + host.Orientation));
    }

    [Fact]
    public async Task The_pet_of_a_neighbour_makes_room_for_a_hug()
    {
        test.World.Run(() =>
        {
            Pets.Add(host.Account, "PetSkin2", "Rex").IsWalking = true;
            host.Account.Rooms["0"] = new JsonObject();
            host.StandAt(30, 40, 1);
            Do(Hug);
        });
        JsonObject pet = await ann.Hear("movingPet");
        Assert.Equal(("32", "38", 28), (Client.Text(pet, "x"), Client.Text(pet, "y"), guest.X));
        Do("cancelAction");
    }

    [Fact]
    public async Task A_hug_that_was_given_up_gets_no_word()
    {
        test.World.Run(() =>
        {
            Do(Hug);
            Do("cancelAction");
            guest.StandAt(host.X > 30 ? host.X - 20 : host.X + 20, host.Y, 1);
        });
        Assert.False(await test.Later(5, () => HasSaid("touch")));
    }

    [Fact]
    public async Task A_wave_and_a_sticker_are_returned()
    {
        Do("actionOnPlayer animation=wavingHand");
        JsonObject wave = await ann.Hear("actionOnPlayer");
        Assert.Equal((Host, "wavingHand"), (Client.Text(wave, "id"), Client.Text(wave, "animation")));

        Do("sendSticker sticker=7 stickersName=Lamb");
        foreach (string speaker in (string[])[ann.Id, Host])
        {
            JsonObject sticker = await ann.Hear("incomingSticker");
            Assert.Equal((speaker, "7", "Lamb"),
                (Client.Text(sticker, "id"), Client.Text(sticker, "sticker"), Client.Text(sticker, "stickersName")));
        }
    }

    [Fact]
    public async Task A_neighbour_on_the_way_to_a_seat_leaves_it_to_a_player_who_was_there_first()
    {
        (int X, int Y) seat = default;
        test.World.Run(() =>
        {
            (int X, int Y) stood = (host.X, host.Y);
            IListener line = guest.Multiplayer!;
            guest.Multiplayer = new TestWorld.Ear(_ =>
            {
                if ((host.X, host.Y) != stood)
                {
                    (guest.Multiplayer, seat) = (line, (host.X, host.Y));
                    test.World.Answer(guest, overMultiplayer: true, new JsonObject
                    {
                        ["command"] = "actionOnFurniture", ["actionID"] = "Chair", ["x"] = seat.X, ["y"] = seat.Y,
                        ["destX"] = seat.X, ["destY"] = seat.Y,
                    });
                }
            });

            // He would stay with somebody near.
            guest.StandAt(host.X > 35 ? 5 : 65, host.Y, 1);
        });
        await Until(() => test.World.Run(() => seat != default && seat != (host.X, host.Y)));
    }

    [Fact]
    public async Task A_host_comes_along_into_another_room()
    {
        Do("changeRoom newRoom=1");
        Assert.Equal(Host, Client.Text(await ann.Hear("userChangedLocalRoom"), "id"));
        Assert.Equal(1, test.World.Run(() => host.LocalRoom));
    }

    [Fact]
    public async Task A_neighbour_accepts_the_proposal_of_a_close_friend()
    {
        test.World.Run(() => guest.Account.State.Section("relationships")[Host] = 5);
        Do("requestEngagementWedding userID=HOST mode=engagement");
        Assert.Equal(Host, Client.Text(await ann.Hear("successfullEngagement"), "friendID"));
        Assert.True(HasSaid("couple"));
    }

    /// <summary>Ann does something from where she stands, two steps from the host.</summary>
    private void Do(string deed) => test.World.Run(() =>
    {
        string[] words = deed.Replace("HOST", Host).Split(' ');
        JsonObject message = Tale.Message(words, guest.Account.State, ann.Id, Host);
        int x = host.X > 2 ? host.X - 2 : host.X + 2;
        (message["x"], message["y"], message["destX"], message["destY"]) = (x, host.Y, x, host.Y);
        test.World.Answer(guest, Tale.IsSeenByOthers(words[0]), message);
    });

    private bool HasSaid(string topic) => test.World.Run(() =>
        Rules.Read("Phrases")["en"]![topic]!.AsArray().Any(line => guest.Heard.ContainsKey(line.Text())));

    private async Task Until(Func<bool> happens)
    {
        for (int i = 0; i < 3000 && !happens(); i++)
        {
            await Task.Delay(20);
        }

        Assert.True(happens());
    }
}
