using System.Reflection;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld.Tests;

/// <summary>Something that Ann and Bob do, in a few words. Whatever costs, gives or promises something has its line here.</summary>
internal sealed record Tale(string Name, string Steps, string Day = "2022-09-14")
{
    private const string Mira = "100000101";

    /// <summary>
    /// What Ann does, and "bob" Bob. The world can end at a semicolon, but not at a plus. "buy Kind/Category/Name" is a purchase. "not"
    /// stands before what must change nothing, and "first" before what shows only with the next step. CLOSE makes the two the best of
    /// friends, ABLE teaches Ann all that a cook can learn, and WAIT gives a neighbour time until something has changed.
    /// </summary>
    public static Tale[] All { get; } =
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
            + "endJob resultSalary=100 piecesConsumables={'C_Scissors':1}; not endJob resultSalary=100; tryUpSkill skillName=cookery; "
            + "buy SkillTime; tryUpSkill skillName=cookery; buy JobChange; selectProfession profession=florist"),
        new("A promotion", "selectProfession profession=cook; ABLE; tryProfessionPromotion"),
        new("Crafting", "selectProfession profession=cook; buy BuyCraft/cook/1; openBox boxName=BoxHandmade; buy ThingCraft//C_Eggs; "
            + "createCraft profession=cook index=0; openBox boxName=BoxHandmade"),
        new("A pet", "buy Pet//1; buy PetChangeNickname addit={'petIndex':'1','nickname':'Rex'}; trainingPet petIndex=1 action=sit; "
            + "savePetsStatus status={'1':{'isWalked':'y','sickCount':3}}; vetPet petIndex=1; buy PetAccessories//3; "
            + "cleaningPet petIndex=1; buy PetClothesShop addit={'petIndex':0,'forBuying':{'Hat':'PetHat1'}}; "
            + "savePetLook petIndex=0 look={'Skin':['PetSkin7','0']}"),
        new("A parcel", "sendPackage IDForSend=BOB gifts={'petFood1':2}; bob getPackages"),
        new("A request", "bob requestCons userID=ANN consumableName=C_Nails; giveCons userID=BOB consumableName=C_Nails"),
        new("A couple", "addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN; CLOSE; "
            + "requestEngagementWedding userID=BOB mode=engagement; bob wedding userID=ANN; "
            + "requestEngagementWedding userID=BOB mode=wedding; bob wedding userID=ANN; divorce; deleteFriend friendID=BOB"),
        new("A complaint", "first bob sendText text=ouch; complaint complaintID=BOB complaints={'insults':'1'}"),
        new("An own place", "createOwnLocation locationUserName=Cove location=Beach mode=diamonds time=1 rating=9; "
            + "bob connectToLocation locationName=Beach locationID=Beach_ANN"),
        new("Quests", "getQuest type=additional index=11; trackQuestEvent event=hugAction count=1; "
            + "trackQuestEvent event=hugAction count=1; tryCompleteQuest type=additional index=11; buy Quest/main/1"),
        new("Gifts", "takeGiftCalendarEntries; not takeGiftCalendarEntries; like userID=BOB; giveValentineGift userID=BOB", "2023-02-14"),
        new("A neighbour", "first requestCons userID=MIRA consumableName=C_Nails; WAIT; like userID=MIRA; WAIT"),
        new("Swaps", "exchangeAvailableValute thingsForExchange={'Fish1':2}; exchangeAutumnValute thingsForExchange={'Fish1':2}; "
            + "exchangeEasterValute thingsForExchange={'Fish1':2}", "2023-04-07"),
        new("Winter", "getPlayingUsers items=[['BOB']]; takeEventValute countValute=1; setEventValuteSnowed snowedID=BOB; "
            + "check_advent_reward; not check_advent_reward", "2022-12-20"),
        new("A festival", "getPlayingUsers items=[['BOB']]; setEventValuteTwo countValute=1; buyEvents Furniture/Lamp/LampPumpkin; "
            + "buy FurnitureEvent/Lamp/LampPumpkin; buy ClothesEvent/Ears/GenM_GenF_EarsLop; "
            + "applyEffectOnUser newEffectName=PumpkinCat user_id=BOB", "2022-10-15"),
        new("The chalet", "exchangeNewYearValute thingsForExchange={'Fish1':2}; "
            + "connectToLocation locationName=NewYear + repairEventFurniture currentRecipe=0", "2022-12-26"),
        new("Habits", "setNeed needName=food needValue=20; decreaseNeeds; setLanguage language=ru; "
            + "setSoundSettings musicOn=0 soundsOn=1; setSoundSettings musicOn=0 soundsOn=0; "
            + "setSoundSettings musicOn=0 soundsOn=0 musicLevel=0.3; setSoundSettings musicOn=0 soundsOn=0 soundsLevel=0.4; "
            + "showHideChat value=1; setDenyToFriends value=1; saveShowHideNameTop value=1; mute userID=BOB; "
            + "deleteMuted value=['BOB']; savePetsData isShowed={'0':'n'}; savePetsData isWalking={'0':'y'}; "
            + "saveHomeSettingHome denyAccess=1"),
    ];

    /// <summary>What two people do at the same moment may end with the world, but takes nothing from them then.</summary>
    public static Tale Trade { get; } = new("A trade",
        "startExchange userID=BOB + bob acceptedExchange userID=ANN + sendPreviewsForExchange forUserID=BOB things={'C_Nails':1} + "
            + "setCheckBoxExchange forUserID=BOB status=On + bob setCheckBoxExchange forUserID=ANN status=On + "
            + "beginExchange forUserID=BOB thingsForSend={'C_Nails':1} thingsForReceive={}; "
            + "bob beginExchange forUserID=ANN thingsForSend={} thingsForReceive={'C_Nails':1}");

    public static string Board { get; } = $"[{string.Join(',', "454531513314434414243341543154255154"
        .Select((kind, i) => $$"""{"type":{{kind}},"col":{{i % 6}},"row":{{i / 6}}}"""))}]";

    private static readonly string[] belongings =
        [.. Catalogue.Read("Shops/ThingsPrice.json").Select(thing => thing.Key), "petFood1", "pillPet"];

    private static readonly HashSet<string> seenByOthers =
    [
        .. typeof(World).Assembly.GetTypes().SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic))
            .SelectMany(method => method.GetCustomAttributes<OnMultiplayerAttribute>()).Select(mark => mark.Name).Except(["mute"]),
    ];

    private static readonly HashSet<string> sentAgain =
    [
        .. typeof(World).Assembly.GetTypes().SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic))
            .Where(method => method.IsDefined(typeof(OnceAttribute)) || method.IsDefined(typeof(AwaitedAttribute)))
            .SelectMany(method => method.GetCustomAttributes<MarkAttribute>()).Select(mark => mark.Name)
            .Where(name => !name.StartsWith("connectTo", StringComparison.Ordinal)),
    ];

    /// <summary>Between them the world can end.</summary>
    public string[] Parts { get; } = Steps.Split("; ");

    /// <summary>A world on the day of the tale, with neighbours only if one of them takes part.</summary>
    public LocalWorldSettings Set(LocalWorldSettings settings) => settings with
    {
        Neighbours = Steps.Contains("MIRA", StringComparison.Ordinal),
        Pace = 0.1,
        Date = DateTimeOffset.Parse(Day + "T09:00Z", null),
    };

    /// <summary>Gives somebody all that the tales take for granted.</summary>
    public static void Provide(Account account)
    {
        (account.GoldCoins, account.Diamonds) = (90_000, 9_000);
        Purse.Add(account, Purse.First, 500);
        Purse.Add(account, Purse.Second, 500);
        Array.ForEach(belongings, thing => Belongings.Give(account, thing, 30));
    }

    /// <summary>Helps along at CLOSE and ABLE. False for whatever the two do themselves.</summary>
    public static bool Arrange(string step, Account ann, Account bob)
    {
        switch (step)
        {
            case "CLOSE":
                ann.State.Section("relationships")[bob.Id] = 5;
                bob.State.Section("relationships")[ann.Id] = 5;
                return true;
            case "ABLE":
                ann.State.Section("professionsExpUnity")["cook"] = 9000;
                JsonObject skills = ann.State.Section("skillsUnity").Section("cook");
                skills.Select(skill => skill.Key).ToList().ForEach(skill => skills[skill] = 90);
                return true;
            default:
                return false;
        }
    }

    /// <summary>A step without what is only said about it.</summary>
    public static string Deed(string step) => step.Replace("not ", "").Replace("first ", "");

    /// <summary>Whether a command belongs to the connection on which players hear of each other.</summary>
    public static bool IsSeenByOthers(string command) => seenByOthers.Contains(command);

    /// <summary>Whether a step's message comes again after a loss. It must do nothing then.</summary>
    public static bool IsSentAgain(string step) => sentAgain.Contains(step.Replace("bob ", "").Split(' ')[0]);

    /// <summary>The message that a step's words stand for, from somebody with this state.</summary>
    public static JsonObject Message(string[] words, JsonNode state, string ann, string bob)
    {
        var message = new JsonObject { ["command"] = words[0], ["count"] = 1 };
        foreach (string word in words[1..])
        {
            Add(word.Replace("ANN", ann).Replace("BOB", bob).Replace("MIRA", Mira).Replace('\'', '"'));
        }

        return message;

        void Add(string word)
        {
            if (word.Split('=', 2) is [var name, var value])
            {
                message[name] = value switch
                {
                    "ROOM" => Furnished(state),
                    "LOOK" => Dyed(state),
                    "BOARD" => JsonNode.Parse(Board),
                    _ => value[0] is '{' or '[' ? JsonNode.Parse(value) : value,
                };
                return;
            }

            string[] members = ["typeOfPurchase", "categoryOfPurchase", "nameOfPurchase"];
            foreach ((string member, string good) in members.Zip(word.Split('/')))
            {
                message[member] = good;
            }
        }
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
}
