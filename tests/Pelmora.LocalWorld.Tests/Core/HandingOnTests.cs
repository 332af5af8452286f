using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// The game that runs the world can end between any two commands, and another one carries the world on. Whatever costs, gives or promises
/// something has its line here, and must come to the same when that happens before each of its steps.
/// </summary>
public sealed class HandingOnTests
{
    private const string Mira = "100000101";

    /// <summary>
    /// What Ann does, and "bob" Bob. The world can end at a semicolon, but not at a plus. "buy Kind/Category/Name" is a purchase, and
    /// "not" stands before what must change nothing. CLOSE makes the two the best of friends, ABLE teaches Ann all that a cook can learn,
    /// and WAIT gives a neighbour time until something has changed.
    /// </summary>
    private static readonly Tale[] tales =
    [
        new("Furniture", "buy Furniture/Sofa/Sofa3; saveRoom roomNumber=0 interior=ROOM"),
        new("A floor", "buy Repairs/Floor/Floor2; saveRoom roomNumber=0 interior=ROOM"),
        new("A room", "buy Rooms; savePetsData inRoom={'0':1}"),
        new("Clothes", "buy Clothes addit={'Skin':['GenM_GenF_Skin1','0'],'Belt':['GenM_GenF_Belt301','0']}; buy Skin//Skin1; "
            + "buy LooksSlot; saveLookSlot slot=Look1 look=LOOK; buy LimitShop; buy Gender; savePlayerLook look=LOOK"),
        new("A card", "buy VIP//item1; setDenyToInteractive value=1; buy Nickname//Wren; saveStatus status=away; buy Subscribe//sub1; "
            + "saveBkg bkg=3; buy GoldCoins//item1; cancelSubscription; getVKPromoActionReward"),
        new("Emotes", "buy NewAnimation//reading; buy AnimationMenu//menu2; saveMenuAnimations menuAnimations={'menu1':{'reading':1}}"),
        new("A box", "buy Box//1; openBox boxName=BoxSummer"),
        new("A potion", "buy Potions//C_Increase; useIt thingName=C_Increase; deleteEffect effectName=C_Increase"),
        new("Fishing", "buy Rods//Rod1; buy Baits//Bait1 addit={'count':3}; tryCatchFishing rod=Rod1 bait=Bait1 status=missed"),
        new("Pairs", "playFindTwo gameIndex=0; winFindTwo gameIndex=0; not winFindTwo gameIndex=0"),
        new("A duel", "requestMatchThreeGame userID=BOB + bob createMatchThreeGame userID=ANN + sendMatchThreeGrid userID=BOB grid=BOARD; "
            + "endMatchThree n_keys=9 res=win; bob endMatchThree n_keys=4 res=loose; not endMatchThree n_keys=9 res=win"),
        new("A shift", "selectProfession profession=cook; connectToJob location=CookJob + setNeed needName=food needValue=20; "
            + "endJob resultSalary=100; not endJob resultSalary=100; tryUpSkill skillName=cookery; buy SkillTime; "
            + "tryUpSkill skillName=cookery; buy JobChange; selectProfession profession=florist"),
        new("A promotion", "selectProfession profession=cook; ABLE; tryProfessionPromotion"),
        new("Crafting", "selectProfession profession=cook; buy BuyCraft/cook/1; openBox boxName=BoxHandmade; buy ThingCraft//C_Eggs; "
            + "createCraft profession=cook index=0; openBox boxName=BoxHandmade"),
        new("A pet", "buy Pet//1; buy PetChangeNickname addit={'petIndex':'1','nickname':'Rex'}; trainingPet petIndex=1 action=sit; "
            + "savePetsStatus status={'1':{'isWalked':'y','sickCount':3}}; vetPet petIndex=1; buy PetAccessories//3; "
            + "cleaningPet petIndex=1; buy PetClothesShop addit={'petIndex':0,'forBuying':{'Hat':'PetHat1'}}; "
            + "savePetLook petIndex=0 look={'Skin':['PetSkin7','0'],'Hat':['PetHat1','0']}"),
        new("A parcel", "sendPackage IDForSend=BOB gifts={'petFood1':2}; bob getPackages"),
        new("A request", "bob requestCons userID=ANN consumableName=C_Nails; giveCons userID=BOB consumableName=C_Nails"),
        new("A couple", "addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN; CLOSE; "
            + "requestEngagementWedding userID=BOB mode=engagement; bob wedding userID=ANN; "
            + "requestEngagementWedding userID=BOB mode=wedding; bob wedding userID=ANN; divorce; deleteFriend friendID=BOB"),
        new("A complaint", "bob sendText text=ouch; complaint complaintID=BOB complaints={'insults':'1'}"),
        new("An own place", "createOwnLocation locationUserName=Cove location=Beach mode=diamonds time=1 rating=9; "
            + "bob connectToLocation locationName=Beach locationID=Beach_ANN"),
        new("Quests", "getQuest type=additional index=11; trackQuestEvent event=hugAction count=1; "
            + "trackQuestEvent event=hugAction count=1; tryCompleteQuest type=additional index=11; buy Quest/main/1"),
        new("Gifts", "takeGiftCalendarEntries; not takeGiftCalendarEntries; like userID=BOB; giveValentineGift userID=BOB", "2023-02-14"),
        new("A neighbour", "requestCons userID=MIRA consumableName=C_Nails; WAIT; like userID=MIRA; WAIT"),
        new("Swaps", "exchangeAvailableValute thingsForExchange={'Fish1':2}; exchangeAutumnValute thingsForExchange={'Fish1':2}; "
            + "exchangeEasterValute thingsForExchange={'Fish1':2}", "2023-04-07"),
        new("Winter", "getPlayingUsers items=[['BOB']]; takeEventValute countValute=1; setEventValuteSnowed snowedID=BOB; "
            + "check_advent_reward; not check_advent_reward", "2022-12-20"),
        new("A festival", "getPlayingUsers items=[['BOB']]; setEventValuteTwo countValute=1; buyEvents Furniture/Lamp/LampPumpkin; "
            + "buy FurnitureEvent/Lamp/LampPumpkin; applyEffectOnUser newEffectName=PumpkinCat user_id=BOB", "2022-10-15"),
        new("The chalet", "exchangeNewYearValute thingsForExchange={'Fish1':2}; "
            + "connectToLocation locationName=NewYear + repairEventFurniture currentRecipe=0", "2022-12-26"),
        new("Habits", "setNeed needName=food needValue=20; decreaseNeeds; setSoundSettings musicOn=0 soundsOn=1 musicLevel=0.3; "
            + "setLanguage language=ru; showHideChat value=1; setDenyToFriends value=1; saveShowHideNameTop value=1; mute userID=BOB; "
            + "deleteMuted value=['BOB']; "
            + "saveHomeSettingHome denyAccess=1 blackList={'BOB':'Bob'}"),
    ];

    /// <summary>What two people do at the same moment may end with the world, but takes nothing from them then.</summary>
    private static readonly Tale trade = new("A trade",
        "startExchange userID=BOB + bob acceptedExchange userID=ANN + sendPreviewsForExchange forUserID=BOB things={'C_Nails':1} + "
            + "setCheckBoxExchange forUserID=BOB status=On + bob setCheckBoxExchange forUserID=ANN status=On + "
            + "beginExchange forUserID=BOB thingsForSend={'C_Nails':1} thingsForReceive={}; "
            + "bob beginExchange forUserID=ANN thingsForSend={} thingsForReceive={'C_Nails':1}");

    private static readonly string[] belongings =
        [.. Catalogue.Read("Shops/ThingsPrice.json").Select(thing => thing.Key), "petFood1", "pillPet"];

    /// <summary>A client sends these as soon as the line is back, before it asks for a place.</summary>
    private static readonly string[] earned = ["endJob", "endMatchThree", "winFindTwo", "saveRoom"];

    /// <summary>Chance has a hand in what is won, so only the number of all pieces counts.</summary>
    private static readonly string[] drawnByLot = ["thingsInventoryUnity", "buyedClothesUnity", "buyedFurnitureUnity"];

    private static readonly HashSet<string> seenByOthers =
    [
        .. typeof(World).Assembly.GetTypes().SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic))
            .SelectMany(method => method.GetCustomAttributes<OnMultiplayerAttribute>()).Select(mark => mark.Name).Except(["mute"]),
    ];

    [Fact]
    public async Task A_world_that_ends_between_any_two_commands_takes_nothing_along()
    {
        var losses = new ConcurrentBag<string>();
        await Parallel.ForEachAsync(tales.Append(trade), new ParallelOptions { MaxDegreeOfParallelism = 8 }, async (tale, _) =>
        {
            List<string[]> whole = await Play(tale, isHandedOn: false);
            List<string[]> broken = await Play(tale, isHandedOn: true);
            foreach ((int i, string step) in tale.Parts.Index())
            {
                // What is asked of somebody shows with the next step.
                bool isVain = step.StartsWith("not ", StringComparison.Ordinal);
                int last = Math.Min(isVain ? i + 1 : i + 2, tale.Parts.Length);
                if (whole[(i + 1)..(last + 1)].Any(facts => !facts.SequenceEqual(whole[i])) == isVain && tale != trade)
                {
                    losses.Add($"{tale.Name}: with nothing lost, {step} doesn't do what it says");
                }
            }

            string[] expected = tale == trade ? whole[0] : whole[^1];
            if (!expected.SequenceEqual(broken[^1]))
            {
                losses.Add($"{tale.Name}: {string.Join(", ", expected.Except(broken[^1]))} "
                    + $"became {string.Join(", ", broken[^1].Except(expected))}");
            }
        });
        Assert.True(losses.IsEmpty, string.Join(Environment.NewLine, losses));
    }

    /// <summary>Tells what both players have at the beginning and after each step, as it lies on the disk.</summary>
    private static async Task<List<string[]>> Play(Tale tale, bool isHandedOn)
    {
        LocalWorldSettings Settings(LocalWorldSettings settings) => settings with
        {
            Neighbours = tale.Steps.Contains("MIRA", StringComparison.Ordinal),
            Pace = 0.1,
            Date = DateTimeOffset.Parse(tale.Day + "T09:00Z", null),
        };
        await using TestWorld test = await TestWorld.Start(Settings);
        Client ann = await test.SignIn("ann");
        Client bob = await test.SignIn("bob");
        long start = test.World.Now;
        foreach (Client player in new[] { ann, bob })
        {
            test.Change(player, account =>
            {
                (account.GoldCoins, account.Diamonds) = (90_000, 9_000);
                Purse.Add(account, Purse.First, 500);
                Purse.Add(account, Purse.Second, 500);
                Array.ForEach(belongings, thing => Belongings.Give(account, thing, 30));
            });
        }

        await GoHome();
        List<string[]> facts = [Facts()];
        foreach ((int i, string part) in tale.Parts.Index())
        {
            if (isHandedOn && i > 0)
            {
                await test.PassOn(isKilled: true, Settings);
                (ann, bob) = (await ann.Return(test.Server), await bob.Return(test.Server));
                if (!earned.Any(part.Contains))
                {
                    await GoHome();
                }
            }

            foreach (string step in part.Split(" + "))
            {
                await Do(step.Replace("not ", ""));
            }

            facts.Add(Facts());
        }

        await ann.DisposeAsync();
        await bob.DisposeAsync();
        return facts;

        async Task GoHome()
        {
            await ann.GoHome();
            await bob.Visit(ann);
        }

        async Task Do(string step)
        {
            switch (step)
            {
                case "WAIT":
                    for (int i = 0; i < 600 && Facts().SequenceEqual(facts[^1]); i++)
                    {
                        await Task.Delay(100);
                    }

                    return;
                case "CLOSE":
                    test.Change(ann, account => account.State.Section("relationships")[bob.Id] = 5);
                    test.Change(bob, account => account.State.Section("relationships")[ann.Id] = 5);
                    return;
                case "ABLE":
                    test.Change(ann, account =>
                    {
                        account.State.Section("professionsExpUnity")["cook"] = 9000;
                        JsonObject skills = account.State.Section("skillsUnity").Section("cook");
                        skills.Select(skill => skill.Key).ToList().ForEach(skill => skills[skill] = 90);
                    });
                    return;
            }

            string[] words = step.Split(' ');
            Client actor = words[0] == "bob" ? bob : ann;
            words = words[0] == "bob" ? words[1..] : words;
            var message = new JsonObject { ["command"] = words[0], ["count"] = 1 };
            foreach (string word in words[1..])
            {
                Add(word.Replace("ANN", ann.Id).Replace("BOB", bob.Id).Replace("MIRA", Mira).Replace('\'', '"'));
            }

            // The second question is answered when the first command is done.
            if (seenByOthers.Contains(words[0]))
            {
                await actor.Send(message.ToJsonString());
                await actor.Ask("""{"command":"updateSubscriptions"}""", "updateSubscriptions");
            }
            else
            {
                await actor.SendData(message.ToJsonString());
                await actor.AskData("""{"command":"updateTime"}""", "updateClientTime");
            }

            void Add(string word)
            {
                if (word.Split('=', 2) is [var name, var value])
                {
                    message[name] = value switch
                    {
                        "ROOM" => Furnished(test.Saved(actor)),
                        "LOOK" => Dyed(test.Saved(actor)),
                        "BOARD" => JsonNode.Parse(GameTests.Board),
                        _ => value[0] is '{' or '[' ? JsonNode.Parse(value) : value,
                    };
                    return;
                }

                string[] goods = word.Split('/');
                string[] members = ["typeOfPurchase", "categoryOfPurchase", "nameOfPurchase"];
                foreach ((string member, string good) in members.Zip(goods))
                {
                    message[member] = good;
                }
            }
        }

        string[] Facts() =>
        [
            .. new[] { (Name: "ann", Player: ann), (Name: "bob", Player: bob) }
                .SelectMany(one => Lines(one.Name, JsonNode.Parse(File.ReadAllText(test.FileOf(one.Player))), start))
                .Select(fact => fact.Replace(ann.Id, "ANN").Replace(bob.Id, "BOB")),
        ];
    }

    /// <summary>The first room with the new sofa if the player has it, and else with the new floor on one spot.</summary>
    private static JsonNode Furnished(JsonNode state)
    {
        JsonNode room = state["interiorUnity"]!["0"]!.DeepClone();
        if (state["buyedFurnitureUnity"]!["Sofa"]?["Sofa3"] is not null)
        {
            room["Furniture"]!["new"] =
                new JsonObject { ["isoName"] = "Sofa3", ["isoTag"] = "Sofa", ["isoPointX"] = 30, ["isoPointY"] = 30 };
        }
        else
        {
            room["Floor"]!.AsObject().First().Value!["isoName"] = "Floor2";
        }

        return room;
    }

    /// <summary>What is worn, with the skin in another tint.</summary>
    private static JsonNode Dyed(JsonNode state)
    {
        JsonNode look = state["look"]!.DeepClone();
        look["Skin"] = new JsonArray(look["Skin"]![0]!.Text(), look["Skin"]!.AsArray().Count == 2 ? "0.5" : "1", "0.5");
        return look;
    }

    /// <summary>One line for each value of an account. Times are told in minutes since the start.</summary>
    private static IEnumerable<string> Lines(string path, JsonNode? node, long start)
    {
        string name = path.Split('.')[^1];
        return name switch
        {
            "index" or "counter" or "clockOffset" or "signIn" or "id" => [],

            // Named by the second, and each line in them begins with one.
            "complaintLogs" => node!.AsObject().Select(log => $"{path}: {log.Value.Text().Split(": ")[^1]}"),
            "state" => [
                $"{path}: {drawnByLot.Sum(table => Pieces(node![table]))} pieces",
                $"{path}: {node!["thingsInventoryUnity"]!.AsObject().Count(thing => thing.Key.StartsWith("Box"))} kinds of boxes",
                .. node!.AsObject().Where(member => !drawnByLot.Contains(member.Key))
                    .SelectMany(member => Lines($"{path}.{member.Key}", member.Value, start)),
            ],
            _ => node switch
            {
                JsonObject members => members.SelectMany(member => Lines($"{path}.{member.Key}", member.Value, start)),
                JsonArray items => items.SelectMany((item, i) => Lines($"{path}.{i}", item, start)),
                _ => node.Number() is > 1_000_000_000 and < 5_000_000_000 and var time
                    ? [$"{path}: minute {Math.Round((time - start) / 60.0)}"]
                    : [$"{path}: {node.Text()}"],
            },
        };
    }

    private static long Pieces(JsonNode? node) => node is JsonObject members
        ? members.Sum(member => member.Key == "quantity" ? member.Value.Number() ?? 0 : Pieces(member.Value)) : 0;

    private sealed record Tale(string Name, string Steps, string Day = "2022-09-14")
    {
        public string[] Parts { get; } = Steps.Split("; ");
    }
}
