using System.Reflection;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>What two players hear of a deed: every word of it, and nothing else.</summary>
public sealed class HearingTests
{
    /// <summary>Members that stand elsewhere in an account than under their own name.</summary>
    private static readonly Dictionary<string, string> places = new()
    {
        ["countValute"] = "eventValute/count", ["resources"] = "matchThree",
    };

    private static readonly Dictionary<string, string> beginnings = new()
    {
        ["ENGAGED"] = "CLOSE; requestEngagementWedding userID=BOB mode=engagement; bob wedding userID=ANN",
        ["STRANGERS"] = "deleteFriend friendID=BOB",
        ["AGREED"] = "TRADE; sendPreviewsForExchange forUserID=BOB things={'C_Increase':1}; "
            + "setCheckBoxExchange forUserID=BOB status=On; bob setCheckBoxExchange forUserID=ANN status=On",
        ["BOB CONFIRMS"] = "bob beginExchange forUserID=ANN thingsForSend={} thingsForReceive={'C_Increase':1}",
        ["TRADE"] = "startExchange userID=BOB; bob acceptedExchange userID=ANN",
        ["DUEL"] = "requestMatchThreeGame userID=BOB; bob createMatchThreeGame userID=ANN",
    };

    /// <param name="deeds">Only the last of them is listened to.</param>
    /// <param name="heard">
    /// Who hears it, the command, and its members in the order of the alphabet. Prices, rewards and looks may change: what stands like
    /// this in the listener's account is only named, and "BOB.look" is what stands there in Bob's.
    /// </param>
    [Theory]
    [InlineData("sendText text=hello color=B0247A", "ANN incomingText id nickname serverTime=0min text=hello",
        "BOB incomingText ANN.id ANN.nickname serverTime=0min text=hello")]
    [InlineData("buy Subscribe//sub1; sendSticker sticker=Smile stickersName=Cats color=B0247A",
        "ANN incomingSticker color=B0247A id nickname serverTime=0min sticker=Smile stickersName=Cats",
        "BOB incomingSticker color=B0247A ANN.id ANN.nickname serverTime=0min sticker=Smile stickersName=Cats")]
    [InlineData("deleteFriend friendID=BOB", "ANN friendIsGone friendID=BOB", "ANN friendWasDeleted", "BOB friendIsGone friendID=ANN")]
    [InlineData("STRANGERS; bob deleteFriend friendID=ANN", "BOB friendIsGone friendID=ANN", "BOB friendWasDeleted")]
    [InlineData("STRANGERS; addFriendRequest userID=BOB", "BOB addFriendRequest ANN.nickname userID=ANN")]
    [InlineData("STRANGERS; addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN",
        "ANN friendWasAdded friendID=BOB BOB.look BOB.nickname", "BOB friendWasAdded friendID=ANN ANN.look ANN.nickname")]
    [InlineData("bob confirmAddFriend userID=ANN", "BOB friendWasAdded friendID=ANN ANN.look ANN.nickname")]
    [InlineData("addFriendRequest userID=BOB", "ANN friendWasAdded friendID=BOB BOB.look BOB.nickname")]
    [InlineData("ENGAGED; bob wedding userID=ANN", "BOB successfullEngagement friendID=ANN wedding")]
    [InlineData("ENGAGED; divorce; divorce", "ANN successfullDivorce")]
    [InlineData("STRANGERS; addFriendRequest userID=BOB; bob denyAddFriend userID=ANN", "ANN denyAddFriend BOB.nickname")]
    [InlineData("findFriendOnLocation friendID=BOB",
        "ANN friendWasFound locationData=(locationID=ANN locationName=Home locationType=room)")]
    [InlineData("upRelationships userID=BOB action=talking", "ANN relationshipUpped friendID=BOB level=3 BOB.nickname",
        "BOB relationshipUpped friendID=ANN level=3 ANN.nickname")]
    [InlineData("CLOSE; requestEngagementWedding userID=BOB mode=engagement",
        "BOB requestEngagementWedding ANN.gender mode=engagement ANN.nickname userID=ANN")]
    [InlineData("CLOSE; requestEngagementWedding userID=BOB mode=engagement; bob denyWedding userID=ANN", "ANN denyWedding BOB.nickname")]
    [InlineData("CLOSE; requestEngagementWedding userID=BOB mode=engagement; bob wedding userID=ANN",
        "ANN updateWedding userID=BOB BOB.wedding", "ANN updateWedding userID=ANN wedding",
        "ANN successfullEngagement friendID=BOB wedding", "BOB updateWedding userID=BOB wedding",
        "BOB successfullEngagement friendID=ANN wedding", "BOB updateWedding userID=ANN ANN.wedding")]
    [InlineData("ENGAGED; requestEngagementWedding userID=BOB mode=wedding",
        "BOB requestEngagementWedding ANN.gender mode=wedding ANN.nickname userID=ANN")]
    [InlineData("ENGAGED; divorce", "ANN updateWedding userID=ANN wedding", "ANN successfullDivorce",
        "ANN updateWedding userID=BOB wedding", "BOB updateWedding userID=ANN ANN.wedding", "BOB updateWedding userID=BOB wedding",
        "BOB divorce ANN.nickname")]
    [InlineData("startExchange userID=BOB", "BOB startExchange userID=ANN")]
    [InlineData("startExchange userID=BOB; bob acceptedExchange userID=ANN", "ANN acceptedExchange userID=BOB")]
    [InlineData("startExchange userID=BOB; bob denyExchange userID=ANN", "ANN denyExchange userID=BOB")]
    [InlineData("TRADE; sendPreviewsForExchange forUserID=BOB things={'C_Nails':2}",
        "BOB setPreviewsForExchange fromUserID=ANN things=(C_Nails=2)")]
    [InlineData("TRADE; setCheckBoxExchange forUserID=BOB status=On", "BOB setCheckBoxExchange fromUserID=ANN status=On")]
    [InlineData("TRADE; setCheckBoxExchange forUserID=BOB status=Off", "BOB setCheckBoxExchange fromUserID=ANN status=Off")]
    [InlineData("TRADE; denyExchange userID=BOB", "ANN denyExchange byYou=1 userID=BOB", "BOB denyExchange userID=ANN")]
    [InlineData("TRADE; denyExchange userID=BOB; bob denyExchange userID=ANN")]
    [InlineData("TRADE; denyExchange userID=BOB; BOB CONFIRMS", "BOB denyExchange byYou=1 userID=ANN")]
    [InlineData("AGREED; BOB CONFIRMS; setCheckBoxExchange forUserID=BOB status=Off",
        "ANN denyExchange byYou=1 userID=BOB", "BOB denyExchange userID=ANN")]
    [InlineData("AGREED; useIt thingName=C_Increase; BOB CONFIRMS",
        "ANN denyExchange byYou=1 userID=BOB", "BOB denyExchange byYou=1 userID=ANN")]
    [InlineData("AGREED; sendPreviewsForExchange forUserID=BOB things={'C_Increase':1,'C_Nails':2}; setCheckBoxExchange forUserID=BOB status=On; "
        + "BOB CONFIRMS", "ANN denyExchange byYou=1 userID=BOB", "BOB denyExchange byYou=1 userID=ANN")]
    [InlineData("requestMatchThreeGame userID=BOB", "BOB requestMatchThreeGame userID=ANN")]
    [InlineData("requestMatchThreeGame userID=BOB; bob createMatchThreeGame userID=ANN", "ANN createMatchThreeGame turn=1 userID=BOB",
        "BOB createMatchThreeGame userID=ANN")]
    [InlineData("DUEL; requestMatchThreeGame userID=BOB", "BOB playerDisonnectedMatchThreeGame userID=ANN",
        "BOB requestMatchThreeGame userID=ANN")]
    [InlineData("requestMatchThreeGame userID=BOB; bob denyMatchThreeGame userID=ANN", "ANN denyMatchThreeGame userID=BOB")]
    [InlineData("DUEL; readyMatchThreeGame userID=BOB", "BOB readyMatchThreeGame userID=ANN")]
    [InlineData("DUEL; sendMatchThreeGrid userID=BOB grid=[{'type':1,'col':2,'row':3}]",
        "BOB getMatchThreeGrid grid=[{'type':1,'col':2,'row':3}] userID=ANN")]
    [InlineData("DUEL; refreshMatchThreeGrid userID=BOB grid=[{'type':1,'col':2,'row':3}]",
        "BOB refreshMatchThreeGrid grid=[{'type':1,'col':2,'row':3}] userID=ANN")]
    [InlineData("DUEL; matchThreeScenario userID=BOB scenario={'badSwap':1}", "BOB matchThreeScenario scenario=(badSwap=1) userID=ANN")]
    [InlineData("DUEL; sendMatchThreeGrid userID=BOB grid=BOARD; endMatchThree n_keys=9 res=win", "ANN endGameMatchThreeInfo resources",
        "ANN updateBalance diamonds goldCoins")]
    [InlineData("sendPackage IDForSend=BOB gifts={'petFood1':2}", "ANN relationshipUpped friendID=BOB level=3 BOB.nickname",
        "ANN succesfullySendedPackage thingsInventoryUnity", "BOB newMailPackage mailbox",
        "BOB relationshipUpped friendID=ANN level=3 ANN.nickname")]
    [InlineData("sendPackage IDForSend=BOB gifts={'petFood1':2}; bob getPackages", "BOB successfullyGetPackages thingsInventoryUnity")]
    [InlineData("requestCons userID=BOB consumableName=C_Nails", "ANN success requestCons", "BOB requestCons requestCons userID=ANN")]
    [InlineData("requestCons userID=BOB consumableName=C_Nails; bob giveCons userID=ANN consumableName=C_Nails",
        "ANN relationshipUpped friendID=BOB level=3 BOB.nickname", "ANN haveGift giftName=C_Nails BOB.nickname thingsInventoryUnity",
        "BOB relationshipUpped friendID=ANN level=3 ANN.nickname", "BOB successfully_update_inventory thingsInventoryUnity",
        "BOB consWereGiven")]
    [InlineData("like userID=BOB", "ANN updateLikes BOB.likes userID=BOB", "BOB updateLikes likes userID=BOB",
        "BOB youLiked likes ANN.nickname rating userID=ANN")]
    [InlineData("giveValentineGift userID=BOB", "ANN updateValentines userID=BOB BOB.valentines_count",
        "BOB youValentined countValute ANN.nickname valentines_count", "BOB updateValentines userID=BOB valentines_count")]
    [InlineData("getRelations userID=BOB", "ANN successfullyGetRelations BOB.look BOB.nickname userID=BOB")]
    [InlineData("mute userID=BOB", "ANN successfullMutedByUser mutedData=(BOB.look BOB.nickname) userID=BOB")]
    [InlineData("mute userID=BOB; deleteMuted value=['BOB']", "ANN successfullDeletedFromMuted deleteFromMutedList=['BOB']")]
    [InlineData("saveStatus status=away", "ANN successfulSavedStatus status", "BOB updateStatus ANN.status userID=ANN")]
    [InlineData("savePetLook petIndex=0 look={'Skin':['PetSkin7','0']}",
        "ANN newPetLook look=(Skin=['PetSkin7','0']) petID=Pet_0_ANN petIndex=0 userID=ANN",
        "BOB newPetLook look=(Skin=['PetSkin7','0']) petID=Pet_0_ANN petIndex=0 userID=ANN")]
    [InlineData("setDenyToInteractive value=1")]
    [InlineData("setDenyToInteractive value=0", "BOB denyToInteractive denyToInteractive userID=ANN")]
    [InlineData("kickFrom userID=BOB", "ANN userDisonnected BOB.id", "BOB youHasBeenKicked")]
    [InlineData("useIt thingName=C_Increase", "ANN successEffect effect=C_Increase effectTime=600 effects thingsInventoryUnity",
        "BOB successEffectOnUser effect=C_Increase effectTime=600 userID=ANN")]
    [InlineData("useIt thingName=C_Increase; deleteEffect effectName=C_Increase",
        "ANN successDeleteUserEffect effect=C_Increase userID=ANN", "BOB successDeleteUserEffect effect=C_Increase userID=ANN")]
    [InlineData("selectProfession profession=cook",
        "ANN successfullySelectProfession atWorkUnity changeWorkTimer=10080min currentProfessionUnity "
            + "professionsExpUnity professionsUnity skillsUnity")]
    [InlineData("selectProfession profession=cook; ABLE; tryProfessionPromotion",
        "ANN promoteProfession professionsExpUnity professionsUnity thingsInventoryUnity")]
    [InlineData("selectProfession profession=cook; connectToJob location=CookJob; endJob resultSalary=100",
        "ANN successfullyCompletedJob atWorkUnity=5min experience goldCoins professionsExpUnity thingsInventoryUnity")]
    [InlineData("buy Furniture/Sofa/Sofa3",
        "ANN successfulPurchase buyedFurnitureUnity category=Sofa diamonds goldCoins luxury rating updateBuyedFurniture=1")]
    [InlineData("buy Baits//Bait1 addit={'count':3}",
        "ANN successfulPurchase bait=Bait1 count=3 diamonds fishing goldCoins successfullyBuyedFishing=1")]
    [InlineData("buy Rods//Rod1", "ANN successfulPurchase diamonds fishing goldCoins rod=Rod1 successfullyBuyedFishing=1")]
    [InlineData("buy Pet//1; buy PetChangeNickname addit={'petIndex':'1','nickname':'Rex'}",
        "ANN successfulPurchase diamonds goldCoins nickname=Rex petIndex=1 successfullyChangedPetNickname=1")]
    [InlineData("buy Quest/main/1",
        "ANN successfulPurchase buyedClothesUnity buyedFurnitureUnity completedQuests diamonds experience goldCoins "
            + "hobbieRecipe index=1 luxury questVariables rating "
            + "successfullyCompletedQuest=1 takenQuests thingsInventoryUnity type=main")]
    [InlineData("buy Subscribe//sub1; cancelSubscription", "ANN successfullyCancelledSubscription",
        "ANN updateUserSubscriptions subscriptions userID=ANN", "BOB updateUserSubscriptions subscriptions userID=ANN")]
    [InlineData("selectProfession profession=cook; createCraft profession=cook index=0",
        "ANN successfullyCreatedCraft recipeCategory=cook recipeName=VaseCake thingsInventoryUnity type=furniture")]
    [InlineData("bob savePlayerLook look=LOOK", "ANN newPlayerLook BOB.look userID=BOB", "BOB successfullSavedLook look")]
    [InlineData("bob buy Skin//Skin1",
        "BOB successfulPurchase buyedClothesUnity diamonds goldCoins look luxury rating updateBuyedClothes=1")]
    [InlineData("bob giveValentineGift userID=ANN nickname=AnonymeValentine14.02.2020",
        "ANN youValentined countValute nickname=AnonymeValentine14.02.2020 valentines_count",
        "ANN updateValentines userID=ANN valentines_count", "BOB updateValentines userID=ANN valentines_count")]
    [InlineData("requestMatchThreeGame userID=BOB; bob denyMatchThreeGame userID=ANN isPlaying=1",
        "ANN errorMatchThreeGame error=enemyInGame userID=BOB")]
    public async Task Of_a_deed_each_hears_what_it_means_for_them(string deeds, params string[] heard)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = new(2023, 2, 14, 9, 0, 0, TimeSpan.Zero) });
        (Client ann, Client bob) = await test.Meet();
        (string Name, Player Player)[] both = [("ANN", test.World.Find(ann.Id)!), ("BOB", test.World.Find(bob.Id)!)];
        test.World.Run(() =>
        {
            foreach ((int i, (_, Player player)) in both.Index())
            {
                Tale.Provide(player.Account);
                Belongings.Give(player.Account, "C_Increase");
                JsonObject state = player.Account.State;
                (state["nickname"], state["gender"]) = (i == 0 ? "Wren" : "Rowan", i == 0 ? "GenF" : "GenM");
                (state["likes"], state["valentines_count"], state["rating"]) = (30 + i, 50 + i, 300 + i);
                state.Section("friendsList")[both[1 - i].Player.Id] = new JsonObject();
                state.Section("relationships")[both[1 - i].Player.Id] = 2.75;
            }
        });
        string[] steps = beginnings.Aggregate(deeds, (all, begun) => all.Replace(begun.Key, begun.Value)).Split("; ");
        test.Play(ann, bob, steps[..^1]);

        var said = new List<string>();
        IListener?[] lines = [.. both.SelectMany(one => new[] { one.Player.Data, one.Player.Multiplayer })];
        Listen(one => new TestWorld.Ear(message => said.Add($"{one.Name} {message.Text("command")}{Members(message, one.Player.Account)}")));
        test.Play(ann, bob, steps[^1]);
        Listen(null);
        Assert.Equal(heard, said.OrderBy(word => word[0]));

        void Listen(Func<(string Name, Player Player), IListener>? ear) => test.World.Run(() =>
        {
            foreach ((int i, (string Name, Player Player) one) in both.Index())
            {
                one.Player.Data = ear?.Invoke(one) ?? lines[2 * i];
                one.Player.Multiplayer = ear?.Invoke(one) ?? lines[(2 * i) + 1];
            }
        });

        string Members(JsonObject message, Account listener) => string.Concat(message.Where(member => member.Key is not ("command" or "news"))
            .OrderBy(member => member.Key, StringComparer.Ordinal).Select(member => $" {Told(member.Key, member.Value, listener)}"));

        string Told(string name, JsonNode? value, Account listener)
        {
            string text = Written(value);
            foreach ((string owner, Player player) in both.OrderByDescending(one => one.Player.Account == listener))
            {
                JsonNode? kept = places.GetValueOrDefault(name, name).Split('/')
                    .Aggregate((JsonNode?)player.Account.State, (node, part) => (node as JsonObject).Member(part));
                if (text.Length > 0 && text == (name == "look" ? player.Account.LookText : Written(kept)) && !text.EndsWith("min"))
                {
                    return player.Account == listener ? name : $"{owner}.{name}";
                }
            }

            text = value is JsonObject parts ? $"({Members(parts, listener).Trim()})" : text;
            return $"{name}={both.Aggregate(text, (told, one) => told.Replace(one.Player.Id, one.Name)).Replace('"', '\'')}";
        }

        string Written(JsonNode? value) => value is not JsonValue ? value?.ToJsonString() ?? ""
            : value.Number() - test.World.Now is > -GameTime.Day and var seconds ? $"{(long)Math.Round(seconds / 60.0)}min"
            : value.Text();
    }

    /// <summary>The account has a line of its own.</summary>
    [Theory]
    [InlineData("buy Subscribe//sub1", "cancelSubscription", "successfullyCancelledSubscription")]
    [InlineData("connectToLocation locationName=NewYear", "repairEventFurniture currentRecipe=0", "successedGetEventValute")]
    public async Task What_is_done_while_the_line_to_the_others_is_lost_is_answered_as_always(string before, string deed, string answer)
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = new(2022, 12, 26, 9, 0, 0, TimeSpan.Zero) });
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        test.Play(ann, bob, before);
        test.World.Run(() => test.World.HangUp(test.World.Find(ann.Id)!, test.World.Find(ann.Id)!.Multiplayer!));
        Assert.Equal(answer, test.Overhear(ann, () => test.Play(ann, bob, deed)));
    }

    /// <summary>Nobody waits for something that won't come.</summary>
    [Fact]
    public async Task Whoever_waits_for_something_that_is_refused_hears_so_once()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, _) = await test.Meet();
        foreach (MarkAttribute mark in typeof(World).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic))
            .Where(method => method.IsDefined(typeof(AwaitedAttribute))).SelectMany(method => method.GetCustomAttributes<MarkAttribute>()))
        {
            string heard = test.Overhear(ann, () => test.World.Answer(
                test.World.Find(ann.Id)!, mark is OnMultiplayerAttribute, new JsonObject { ["command"] = mark.Name }));
            Assert.True(heard == "orderRefused" || (heard.Length > 0 && !heard.Contains("orderRefused")), $"{mark.Name}: {heard}");
        }
    }
}
