using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// What is new about Ann is told to Bob, who is there. Cleo comes later and finds the same, and so does Ann herself at her next start.
/// </summary>
public sealed class WitnessTests
{
    private const string PutOnRing = "savePlayerLook look={'Skin':['GenM_GenF_Skin1','0'],'SwimmingCircle':['Ring1','0']}";

    /// <param name="news">What Bob hears, and where each part of it stands in what Cleo is told: "bkg=profileBkg/ANN".</param>
    [Theory]
    [InlineData("newPlayerLook look=look/ANN swimmingCircle=swimmingCircle/ANN", PutOnRing)]
    [InlineData("newPlayerLook look=look/ANN", "buy Skin//Skin1", "updatePlayerLook")]
    [InlineData("newPlayerLook look=look/ANN swimmingCircle=swimmingCircle/ANN",
        "buy Clothes addit={'Skin':['GenM_GenF_Skin1','0'],'SwimmingCircle':['Ring1','0']}", "updatePlayerLook")]
    [InlineData("updateGender gender=gender/ANN", "buy Gender", "updateGender")]
    [InlineData("updateUserVIP vip=vip/ANN", "buy VIP//item1", "updateVIP")]
    [InlineData("updatePlayerNickname nickname=nickname/ANN", "buy Nickname//Wren", "updatePlayerNickname")]
    [InlineData("updateUserSubscriptions subscriptions=subscriptions/ANN", "buy Subscribe//sub1", "updateSubscriptionsSimple")]
    [InlineData("updateUserSubscriptions subscriptions=subscriptions/ANN", "buy Subscribe//sub1", "cancelSubscription")]
    [InlineData("updateStatus status=status/ANN", "saveStatus status=away")]
    [InlineData("updateProfileBkg bkg=profileBkg/ANN", "buy Subscribe//sub1", "saveBkg bkg=3")]
    [InlineData("denyToInteractive denyToInteractive=denyToInteractive/ANN", "buy VIP//item1", "setDenyToInteractive value=1")]
    [InlineData("updateLikes likes=likes/ANN", "bob like userID=ANN")]
    [InlineData("updateValentines valentines_count=valentines_count/ANN", "bob giveValentineGift userID=ANN")]
    [InlineData("updateWedding wedding=wedding/ANN", "requestEngagementWedding userID=BOB mode=engagement", "bob wedding userID=ANN")]
    [InlineData("successfullyAddBuyedPetInRoom newPet=pets/ANN/1 petPositionData=petsPositionData/1",
        "buy Pet//1", "addBuyedPetInRoom petIndex=1")]
    [InlineData("updatePetNickname nickname=pets/ANN/0/nickname",
        "buy PetChangeNickname addit={'petIndex':'0','nickname':'Rex'}", "updatePetNickname petIndex=0")]
    [InlineData("newPetLook look=pets/ANN/0/look", "buy PetClothesShop addit={'petIndex':0,'forBuying':{'Hat':'PetHat1'}}")]
    [InlineData("newPetLook look=pets/ANN/0/look", "savePetLook petIndex=0 look={'Skin':['PetSkin7','0']}")]
    [InlineData("newPetsData isShowed/0=pets/ANN/0/isShowed isWalking/0=pets/ANN/0/isWalking",
        "savePetsData isShowed={'0':'n'} isWalking={'0':'y'}")]
    [InlineData("userChangedLocalRoom newRoom=localRoom/ANN", "buy Rooms", "changeRoom newRoom=1")]
    public async Task Those_who_watch_and_those_who_come_later_know_the_same(string news, params string[] deeds)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = new(2023, 2, 14, 9, 0, 0, TimeSpan.Zero) });
        (Client ann, Client bob) = await test.Meet();
        foreach ((Client one, Client other) in new[] { (ann, bob), (bob, ann) })
        {
            test.Change(one, account =>
            {
                Tale.Provide(account);
                Belongings.GiveClothes(account, "SwimmingCircle", "Ring1");
                account.State.Section("friendsList")[other.Id] = new JsonObject();
                account.State.Section("relationships")[other.Id] = 5;
            });
        }

        test.Play(ann, bob, deeds);
        string[] parts = news.Replace("ANN", ann.Id).Split(' ');
        JsonObject told = await bob.Hear(parts[0]);
        if (Client.Text(told, "userID") == bob.Id)
        {
            told = await bob.Hear(parts[0]);
        }

        await using Client cleo = await test.SignIn("cleo");
        JsonNode found = (await cleo.Visit(ann))["locationData"]!;
        await ann.Init();
        foreach (string[] part in parts[1..].Select(part => part.Split('=')))
        {
            string heard = At(told, part[0]);
            Assert.NotEqual("", heard);
            Assert.Equal(heard, At(found, part[1]));

            // Her own state has the bought subscription under another name.
            if (At(ann.State, part[1].Replace("/" + ann.Id, "")) is { Length: > 0 } own and not "{}")
            {
                Assert.Equal(heard, own);
            }
        }
    }

    [Fact]
    public async Task Guests_are_told_of_a_new_room_and_of_a_heart_that_comes_from_elsewhere()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        await using Client cleo = await test.SignIn("cleo");
        test.Play(ann, bob, "buy Rooms");
        string room = Client.Text(await bob.Hear("newRoom"), "roomIndex");
        Assert.Contains(room, (await cleo.Visit(ann))["locationData"]!["interior"]!.AsObject());

        await cleo.GoHome();
        await cleo.Send($$"""{"command":"like","userID":"{{ann.Id}}"}""");
        Assert.Equal(ann.Id, Client.Text(await bob.Hear("updateLikes"), "userID"));
    }

    /// <summary>The host's line was down while they were rearranging the room, so it wasn't closed to visitors.</summary>
    [Fact]
    public async Task Guests_are_shown_a_room_that_is_saved_while_they_are_in_it()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        test.Play(ann, bob, "buy Furniture/Sofa/Sofa3", "saveRoom roomNumber=0 interior=ROOM", "saveRoom roomNumber=0 interior=ROOM", "buy Rooms");
        JsonObject told = await bob.Hear("newRoom");
        await ann.Init();
        Assert.Equal(ann.Part("interiorUnity")["0"]!.ToJsonString(), told["interior"]!.ToJsonString());
        Assert.Equal((ann.Id, "0"), (Client.Text(told, "locationID"), Client.Text(told, "roomIndex")));

        // Saved again as it was, it is no news.
        Assert.Equal("1", Client.Text(await bob.Hear("newRoom"), "roomIndex"));
    }

    [Theory]
    [InlineData("AnonymeValentine14.02.2020", false)]
    [InlineData("Somebody", true)]
    public async Task A_valentine_names_its_sender_unless_they_want_to_stay_unknown(string nickname, bool isNamed)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = new(2023, 2, 14, 9, 0, 0, TimeSpan.Zero) });
        (Client ann, Client bob) = await test.Meet();
        test.Play(ann, bob, $"bob giveValentineGift userID=ANN nickname={nickname}");
        JsonObject valentine = await ann.Hear("youValentined");
        Assert.Equal(isNamed ? Client.Text(bob.State, "nickname") : nickname, Client.Text(valentine, "nickname"));
        test.Change(ann, account => Assert.Equal(Purse.Has(account, Purse.First), valentine.Number("countValute")));
    }

    /// <param name="list">Where Ann finds Bob at her next start; in the mailbox under his letter.</param>
    [Theory]
    [InlineData("requestCons", "requestCons", "bob requestCons userID=ANN consumableName=C_Nails")]
    [InlineData("newMailPackage", "mailbox", "bob sendPackage IDForSend=ANN gifts={'C_Nails':1}")]
    [InlineData("friendWasAdded", "friendsList", "addFriendRequest userID=BOB", "bob confirmAddFriend userID=ANN")]
    public async Task Who_sends_something_or_makes_friends_is_shown_with_their_own_name_and_face(
        string news, string list, params string[] deeds)
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(bob, Tale.Provide);
        test.Play(ann, bob, deeds);
        JsonObject told = await ann.Hear(news);
        await ann.Init();
        Assert.NotEqual(Client.Text(ann.State, "look"), Client.Text(bob.State, "look"));
        JsonNode? heard = told[list] is JsonObject people ? people.Last().Value : told;
        foreach (JsonNode? shown in new[] { heard, ann.Part(list).AsObject().Last().Value })
        {
            Assert.Equal((Client.Text(bob.State, "nickname"), Client.Text(bob.State, "look")),
                (Client.Text(shown, "nickname") + Client.Text(shown, "nick"), Client.Text(shown, "look")));
            Assert.Contains(Client.Text(shown, "id"), new[] { "", bob.Id });
        }
    }

    /// <summary>The figures on a card, each another one.</summary>
    [Fact]
    public async Task Host_and_guest_see_the_figures_on_each_others_cards()
    {
        string[] figures = ["likes", "valentines_count", "experience", "rating", "luxury", "profileBkg", "vip"];
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        foreach ((Client one, int first) in new[] { (ann, 100), (bob, 200) })
        {
            test.Change(one, account => figures.Index().ToList().ForEach(figure => account.State[figure.Item] = first + figure.Index));
        }

        await ann.GoHome();
        JsonNode found = (await bob.Visit(ann))["locationData"]!;
        JsonNode introduced = (await ann.Hear("userConnected"))["locationData"]!;
        Assert.All(figures.Index(), figure => Assert.Equal(($"{100 + figure.Index}", $"{200 + figure.Index}"),
            (Client.Text(found[figure.Item], ann.Id), Client.Text(introduced[figure.Item], bob.Id))));
    }

    /// <summary>What stands there; parts of the state that travel as text are read.</summary>
    private static string At(JsonNode? node, string way)
    {
        foreach (string name in way.Split('/'))
        {
            node = (node is JsonValue && node.Text() is ['{', ..] text ? JsonNode.Parse(text) : node)?[name];
        }

        return node is JsonValue or null ? node.Text() : node.ToJsonString();
    }
}
