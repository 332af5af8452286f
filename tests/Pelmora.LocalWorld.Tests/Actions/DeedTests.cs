/*
 * Plays short stories of commands between two prepared accounts and compares the numbers in both
 * states before and after. A row lists the deeds, the changes expected and, if need be, the day on
 * which it happens. The test prepares Ann and Bob alike, takes the numbers, plays the deeds, takes
 * the numbers again and writes the differences as one sorted line. Leaves walks through a state
 * and finds the numbers, and Listed.Fill puts prices and rewards into the expected line. Since the
 * lines must be equal, an unexpected side effect fails just like a missing change.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>A deed changes what it is for, with the one who does it and with the other one, and nothing else.</summary>
public sealed class DeedTests
{
    /// <param name="changes">
    /// All numbers that are different afterwards, and by how much. Times are left out. Prices and rewards are <see cref="Listed"/>.
    /// </param>
    [Theory]
    [InlineData("bob like userID=ANN; bob like userID=ANN", "ann.likes +1, ann.rating +1, bob.whoLiked.ANN +1")]
    [InlineData("bob giveValentineGift userID=ANN; bob giveValentineGift userID=ANN", "ann.eventValute.count +5, ann.valentines_count +1")]
    [InlineData("sendPackage IDForSend=BOB gifts={'petFood1':2}; bob getPackages; bob getPackages",
        "ann.petFood1 -2, ann.relationships.BOB +0.25, bob.petFood1 +2, bob.relationships.ANN +0.25")]
    [InlineData("bob requestCons userID=ANN consumableName=C_Nails; giveCons userID=BOB consumableName=C_Nails",
        "ann.C_Nails -1, ann.relationships.BOB +0.25, bob.C_Nails +1, bob.relationships.ANN +0.25")]
    [InlineData("CLOSE; upRelationships userID=BOB action=talking", "ann.relationships.BOB +3, bob.relationships.ANN +3")]
    [InlineData("trainingPet petIndex=0 action=sit; trainingPet petIndex=0 action=sit", "ann.petFood1 -1, ann.pets.0.skills.sit.level +1")]
    [InlineData("trainingPet petIndex=0 action=jump", "")]
    [InlineData("buy PetAccessories//2; trainingPet petIndex=0 action=lay",
        "ann.diamonds -{Shops/PetAccessories.json/2/price}, ann.petFood1 -1, ann.petFood3 +1, ann.pets.0.skills.lay.level +1")]
    [InlineData("cleaningPet petIndex=0; cleaningPet petIndex=0", "ann.pets.0.status.walkingCount -3, ann.soapPet -1")]
    [InlineData("vetPet petIndex=0; vetPet petIndex=0", "ann.pets.0.status.sickCount -2, ann.pillPet -1")]
    [InlineData("useIt thingName=C_Increase; useIt thingName=C_Increase", "ann.C_Increase -1")]
    [InlineData("decreaseNeeds", "ann.needs.food -1, ann.needs.game -1, ann.needs.soap -1, ann.needs.talk -1")]
    [InlineData("takeGiftCalendarEntries; takeGiftCalendarEntries",
        "ann.goldCoins +{CalendarEntriesExtended2020/month1/1/goldCoins}, ann.takeGiftEntries +1")]
    [InlineData("buy Rooms", "ann.diamonds -{Rooms/Price}, ann.luxury +{Rooms/Luxury}, ann.rating +{Rooms/Luxury}")]
    [InlineData("buy Pet//1",
        "ann.goldCoins -{Shops/PetShop.json/1/price}, ann.luxury +{Shops/PetShop.json/1/luxury}, "
            + "ann.rating +{Shops/PetShop.json/1/luxury}")]
    [InlineData("getQuest type=additional index=11; trackQuestEvent event=hugAction count=9; tryCompleteQuest type=additional index=11",
        "ann.completedQuests.additional.11 +1, ann.experience +{AdditionalQuests/11/rewards/experience}, "
            + "ann.goldCoins +{AdditionalQuests/11/rewards/goldCoins}, ann.questVariables.hugAction +2")]
    [InlineData("selectProfession profession=cook; tryUpSkill skillName=cookery; tryUpSkill skillName=cookery",
        "ann.professionsUnity.cook +1, ann.skillsUnity.cook.cookery +1")]
    [InlineData("getQuest type=additional index=9; trackQuestEvent event=promoteProfessionAction count=3; "
            + "tryCompleteQuest type=additional index=9",
        "ann.BoxParty +{AdditionalQuests/9/rewards/things/0/count}, ann.completedQuests.additional.9 +1, "
            + "ann.diamonds +{AdditionalQuests/9/rewards/diamonds}, ann.experience +{AdditionalQuests/9/rewards/experience}, "
            + "ann.goldCoins +{AdditionalQuests/9/rewards/goldCoins}, ann.questVariables.promoteProfessionAction +3")]
    [InlineData("getQuest type=additional index=13; tryCompleteQuest type=additional index=13; tryCompleteQuest type=additional index=13",
        "ann.C_Glue -1, ann.C_Nails -1, ann.completedQuests.additional.13 +1, "
            + "ann.experience +{AdditionalQuests/13/rewards/experience}, ann.goldCoins +{AdditionalQuests/13/rewards/goldCoins}")]
    [InlineData("getQuest type=additional index=11; trackQuestEvent event=hugAction; tryCompleteQuest type=additional index=11",
        "ann.questVariables.hugAction +1, ann.takenQuests.additional.11 +1")]
    [InlineData("getQuest type=additional index=11; getQuest type=additional index=12; getQuest type=additional index=14",
        "ann.takenQuests.additional.11 +1, ann.takenQuests.additional.12 +1")]
    [InlineData("trackQuestEvent event=buyHatAction; tryCompleteQuest type=main index=6", "")]
    [InlineData("buy Quest/main/1",
        "ann.Lamp.Lamp2 +1, ann.completedQuests.main.1 +1, ann.experience +{MainQuests/1/rewards/experience}, "
            + "ann.goldCoins -{MainQuests/1/price/cost}+{MainQuests/1/rewards/goldCoins}, "
            + "ann.luxury +{MainQuests/1/rewards/luxury}, ann.rating +{MainQuests/1/rewards/luxury}, "
            + "ann.takenQuests.main.1 -1, ann.takenQuests.main.3 +1")]
    [InlineData("buy Quest/main/2",
        "ann.Glasses.GenM_GenF_Glasses2 +1, ann.completedQuests.main.2 +1, ann.experience +{MainQuests/2/rewards/experience}, "
            + "ann.goldCoins -{MainQuests/2/price/cost}+{MainQuests/2/rewards/goldCoins}, "
            + "ann.takenQuests.main.2 -1, ann.takenQuests.main.3 +1")]
    [InlineData("buy ClothesEvent/Ears/GenM_GenF_EarsLop; buy ClothesEvent/Ears/GenM_GenF_EarsLop",
        "ann.Ears.GenM_GenF_EarsLop +1, "
            + "ann.diamonds -{Shops/Events/ShopEaster2023.json/clothes/Ears/GenF/GenM_GenF_EarsLop/priceDiamonds}")]
    [InlineData("buy FurnitureEventSale/Stool/StoolMelon; buy FurnitureEventSale/Stool/StoolMelon",
        "ann.Stool.StoolMelon +2, "
            + "ann.diamonds -2{Shops/Events/SaleSummerFest201620172018201920202021.json/furniture/Stool/StoolMelon/priceDiamonds}")]
    [InlineData("buy Subscribe//sub1; cancelSubscription", "ann.diamonds -{Shops/SubscribesPrice.json/sub1/priceDiamonds}")]
    [InlineData("exchangeAvailableValute thingsForExchange={'Fish1':2}",
        "ann.Fish1 -2, ann.availableAutumnValute -2, ann.availableExchangeValute -2, ann.eventValute.count +2")]
    [InlineData("exchangeNewYearValute thingsForExchange={'Fish1':2}", "ann.Fish1 -2, ann.eventValute.valuteTwo +2", "2022-12-26")]
    [InlineData("getPlayingUsers items=[['BOB']]; setEventValuteTwo countValute=1; setEventValuteTwo countValute=1",
        "ann.eventValute.valuteTwo +1", "2022-10-15")]
    [InlineData("setEventValuteSnowed snowedID=BOB; setEventValuteSnowed snowedID=BOB", "ann.eventValute.valuteTwo +1", "2022-12-20")]
    [InlineData("connectToLocation locationName=NewYear; repairEventFurniture currentRecipe=0; repairEventFurniture currentRecipe=0; "
            + "repairEventFurniture currentRecipe=1",
        "ann.collectedNYEvent +1, ann.eventValute.count +15, ann.eventValute.valuteTwo -{ChaletRepair}", "2022-12-26")]
    [InlineData("check_advent_reward; check_advent_reward",
        "ann.Hat.GenM_GenF_HatFir +1, ann.Neck.GenM_GenF_NeckLights +1, ann.Top.GenM_GenF_TopGingerbread +1, "
            + "ann.goldCoins +{AdventCalendar2022.json/4/count}", "2022-12-13")]
    [InlineData("getVKPromoActionReward; getVKPromoActionReward", "ann.Hat.GenM_GenF_Hat1011 +1")]
    [InlineData("savePetsStatus status={'0':{'isWalked':'y','walkingCount':1,'sickCount':3}}", "ann.pets.0.status.sickCount +1")]
    [InlineData("createOwnLocation locationUserName=Cove location=Beach mode=diamonds time=1 rating=9; "
            + "createOwnLocation locationUserName=Cove location=Beach mode=diamonds time=1 rating=9",
        "ann.diamonds -{PlaceForAnHourInDiamonds}-9")]
    [InlineData("createOwnLocation locationUserName=Cove location=Beach mode=goldCoins time=1 rating=9",
        "ann.goldCoins -{PlaceForAnHourInGold}")]
    [InlineData("selectProfession profession=cook; tryUpSkill skillName=cookery; buy SkillTime; tryUpSkill skillName=cookery",
        "ann.diamonds -{SkillTime/PerHour}, ann.professionsUnity.cook +1, ann.skillsUnity.cook.cookery +2")]
    [InlineData("selectProfession profession=cook; connectToJob location=CookJob; "
            + "endJob resultSalary=100 piecesConsumables={'C_Scissors':1}; endJob resultSalary=100",
        "ann.C_Scissors +1, ann.experience +10, ann.goldCoins +100, ann.professionsExpUnity.cook +10, "
            + "ann.professionsUnity.cook +1")]
    [InlineData("requestMatchThreeGame userID=BOB; bob createMatchThreeGame userID=ANN; sendMatchThreeGrid userID=BOB grid=BOARD; "
            + "endMatchThree n_keys=9 res=win; bob endMatchThree n_keys=4 res=loose; endMatchThree n_keys=9 res=win",
        "ann.matchThree.attempts +5, ann.matchThree.n_keys +9, bob.matchThree.attempts +5, bob.matchThree.n_keys +2")]
    [InlineData("startExchange userID=BOB; bob acceptedExchange userID=ANN; sendPreviewsForExchange forUserID=BOB things={'C_Nails':2}; "
            + "bob sendPreviewsForExchange forUserID=ANN things={'C_Glue':1}; setCheckBoxExchange forUserID=BOB status=On; "
            + "bob setCheckBoxExchange forUserID=ANN status=On; "
            + "beginExchange forUserID=BOB thingsForSend={'C_Nails':2} thingsForReceive={'C_Glue':1}; "
            + "bob beginExchange forUserID=ANN thingsForSend={'C_Glue':1} thingsForReceive={'C_Nails':2}",
        "ann.C_Glue +1, ann.C_Nails -2, bob.C_Glue -1, bob.C_Nails +2")]
    [InlineData("buy NewAnimation//reading; buy NewAnimation//reading",
        "ann.buyedAnimations.reading +1, ann.goldCoins -{Shops/AnimationsPrice.json/reading/Price}")]
    [InlineData("buy Rods//Rod1; buy Rods//Rod1; buy Baits//Bait1 addit={'count':3}; buy Baits//Bait1 addit={'count':4}; "
            + "tryCatchFishing rod=Rod1 bait=Bait1 status=missed",
        "ann.fishing.baits.Bait1.count +6, "
            + "ann.goldCoins -{FishingShopAndChance/Rods/Rod1/price}-7{FishingShopAndChance/Baits/Bait1/price}")]
    [InlineData("selectProfession profession=cook; createCraft profession=cook index=0; openBox boxName=BoxHandmade",
        "ann.C_Cherries -1, ann.C_Eggs -1, ann.C_Milk -1, ann.Vase.VaseCake +1, ann.professionsUnity.cook +1")]
    [InlineData("deleteFriend friendID=BOB", "ann.relationships.BOB -2, bob.relationships.ANN -2")]
    [InlineData("buyEvents Furniture/Lamp/LampPumpkin; buyEvents Furniture/Lamp/LampPumpkin",
        "ann.Lamp.LampPumpkin +2, "
            + "ann.eventValute.count -2{Shops/Events/ShopHalloween2022.json/furniture/Lamp/LampPumpkin/priceEventValute}", "2022-10-15")]
    [InlineData("useIt thingName=C_Increase; deleteEffect effectName=C_Increase; useIt thingName=C_Increase", "ann.C_Increase -2")]
    [InlineData("exchangeEasterValute thingsForExchange={'Fish1':2}",
        "ann.Fish1 -2, ann.availableAutumnValute -2, ann.availableExchangeValute -2, ann.eventValute.count +2", "2023-04-07")]
    [InlineData("createOwnLocation locationUserName=Fair location=SummerFest2021 mode=goldCoins time=1 rating=0; "
            + "connectToLocation locationName=SummerFest2021 locationID=SummerFest2021_ANN; "
            + "exchangeAutumnValute thingsForExchange={'Fish1':2}",
        "ann.Fish1 -2, ann.availableAutumnValute -2, ann.availableExchangeValute -2, ann.eventValute.count +2, "
            + "ann.goldCoins -{PlaceForAnHourInGold}", "2022-09-14")]
    [InlineData("buy GoldCoins//item2",
        "ann.diamonds -{Shops/GoldCoinsPrice.json/item2/price}, ann.goldCoins +{Shops/GoldCoinsPrice.json/item2/goldCoins}")]
    [InlineData("saveBkg bkg=3", "")]
    [InlineData("setSoundSettings musicOn=0 soundsOn=1 musicLevel=0.3 soundsLevel=0.4",
        "ann.musicLevel -0.4, ann.musicOn -1, ann.soundsLevel -0.6")]
    [InlineData("setSoundSettings musicOn=1 soundsOn=0", "ann.soundsOn -1")]
    [InlineData("showHideChat value=1", "ann.expandChat +1")]
    [InlineData("saveMenuAnimations menuAnimations={'menu1':{'reading':1,'laught':1,'sleep':1}}",
        "ann.menuAnimations.menu1.embarrassment -1, ann.menuAnimations.menu1.wavingHand -1")]
    [InlineData("setDenyToFriends value=1", "ann.denyToFriends +1")]
    [InlineData("saveHomeSettingHome denyAccess=1", "ann.denyAccess +1")]
    [InlineData("buy VIP//item1; setDenyToInteractive value=1; read_vip_unisex_notification",
        "ann.denyToInteractive +1, ann.diamonds -{Shops/VIPBuyPrice.json/item1/price}, ann.read_vip_unisex +1")]
    [InlineData("savePetsData inRoom={'0':1}", "")]
    [InlineData("buy Rooms; savePetsData inRoom={'0':1}",
        "ann.diamonds -{Rooms/Price}, ann.luxury +{Rooms/Luxury}, ann.pets.0.inRoom +1, ann.rating +{Rooms/Luxury}")]
    public async Task A_deed_changes_what_it_is_for_and_nothing_else(string deeds, string changes, string day = "2023-02-14")
    {
        // The world takes its day from the row and not from the clock of the machine, because some
        // deeds belong to an event: the row that buys LampPumpkin with event valute plays on
        // 2022-10-15, while those that name no day play on 2023-02-14. The Z fixes the hour to
        // UTC, so the time zone of the machine can't move the day.
        await using TestWorld test = await TestWorld.Start(settings => settings with { Date = DateTimeOffset.Parse(day + "T09:00Z", null) });
        (Client ann, Client bob) = await test.Meet();
        // Both get the same things, as deeds go in both directions: in the exchange Ann gives
        // C_Nails and Bob gives C_Glue. All of this happens before the first count, so nothing
        // given here shows up as a change.
        foreach ((Client one, Client other) in new[] { (ann, bob), (bob, ann) })
        {
            test.Change(one, account =>
            {
                Tale.Provide(account);
                // Two of each show that a rule, and not an empty bag, stops the second try.
                // Washing twice takes one soapPet, and using C_Increase twice takes one; only when
                // deleteEffect comes in between are both used up, which gives -2.
                Array.ForEach(["soapPet", "C_Increase"], thing => Belongings.Give(account, thing, 2));
                // With an empty mailbox, getPackages can bring only what the row itself has sent,
                // such as the two petFood1.
                account.State["mailbox"] = new JsonObject();
                account.State.Section("friendsList")[other.Id] = new JsonObject();
                // Starting at 2 leaves room for changes both ways: a package adds 0.25 for either
                // side, and deleteFriend takes the entry away altogether, which is counted as -2
                // for both.
                account.State.Section("relationships")[other.Id] = 2;
                // At level 10 there is nothing more to learn. The row that trains jump expects no
                // change at all, so not even petFood1 may be spent, while a first lesson in sit
                // costs one and adds a level.
                Pets.Find(account, "0")!.Skill("jump")["level"] = 10;
                // The counts start above zero so that deeds can be seen to clear them: washing
                // brings walkingCount from 3 to 0 and the vet brings sickCount from 2 to 0. In the
                // row with savePetsStatus, the sent walkingCount of 1 leaves the 3 alone, whereas
                // a sickCount of 3 replaces the 2, so +1 is the only change.
                Pets.Find(account, "0")!.Take("status", JsonNode.Parse("""{"isWalked":"y","walkingCount":3,"sickCount":2,"isSick":"y"}"""));
            });
        }

        // This has to come after the preparation and before the first deed, or the things given
        // above would count as changes.
        Dictionary<string, decimal> before = Numbers();
        // Deeds are parted by a semicolon and a blank; one that starts with "bob" is his, the
        // others are Ann's. Their order is part of the test: hugAction with a count of 9 adds 2
        // once quest 11 is taken. Many rows repeat a deed to show whether it counts again: a
        // second like adds nothing, so likes stay at +1, while a second StoolMelon gives +2 at
        // twice the price.
        test.Play(ann, bob, deeds.Split("; "));
        Dictionary<string, decimal> after = Numbers();
        // The names of both counts are joined, and a number missing on one side is taken as 0, so
        // new entries appear as a plus and removed ones as a minus. The format writes the sign
        // always and two decimals at most: 0.25 becomes "+0.25" and -2 stays "-2". Ordinal order
        // puts capitals first, so ann.Lamp.Lamp2 stands before ann.completedQuests, and rows must
        // be written that way. A name appears once with its net change, which is why a row may
        // hold a price and a reward side by side. An empty row demands that no number changes.
        Assert.Equal(Listed.Fill(changes), string.Join(", ", before.Keys.Union(after.Keys)
            .Select(name => (Name: name, Change: after.GetValueOrDefault(name) - before.GetValueOrDefault(name)))
            .Where(number => number.Change != 0).OrderBy(number => number.Name, StringComparer.Ordinal)
            .Select(number => string.Create(CultureInfo.InvariantCulture, $"{number.Name} {number.Change:+0.##;-0.##}"))));

        // The state is copied inside World.Run, so the walk through it works on a copy that later
        // deeds can't alter; otherwise the numbers taken before could already hold what came
        // after. ToDictionary throws if two ways are shortened to the same name, so a new part in
        // Short must not make two numbers alike.
        Dictionary<string, decimal> Numbers() => new[] { ("ann", ann), ("bob", bob) }
            .SelectMany(one => Leaves(one.Item1, test.World.Run(() => test.World.Accounts.Find(one.Item2.Id)!.State.DeepClone())))
            .ToDictionary(leaf => Short(leaf.Way), leaf => leaf.Number);

        // Ids become ANN and BOB, since the rows can't know them, and the names of the containers
        // are cut out wherever they occur. A way such as ann.thingsInventoryUnity.C_Nails.quantity
        // is thus shortened to ann.C_Nails.
        string Short(string way) => new[] { "thingsInventoryUnity.", "buyedClothesUnity.", "buyedFurnitureUnity.", ".quantity" }
            .Aggregate(way.Replace(ann.Id, "ANN").Replace(bob.Id, "BOB"), (name, part) => name.Replace(part, ""));
    }

    /// <summary>
    /// Goes down through objects by name and through lists by index, adding each step to the way,
    /// as in ann.pets.0.skills.sit.level. Members called counter, index or id are skipped with all
    /// that lies below them. A value counts if its text reads as a number, so "1" in quotes is
    /// found as well, while words like the "y" of isWalked take no part. Numbers from a billion
    /// upwards are dropped, because times in seconds since 1970 are that large and would differ
    /// from run to run; amounts compared here must stay below that.
    /// </summary>
    private static IEnumerable<(string Way, decimal Number)> Leaves(string way, JsonNode? node) => node switch
    {
        JsonObject members => members.Where(member => member.Key is not ("counter" or "index" or "id"))
            .SelectMany(member => Leaves($"{way}.{member.Key}", member.Value)),
        JsonArray items => items.SelectMany((item, i) => Leaves($"{way}.{i}", item)),
        _ => decimal.TryParse(node.Text(), CultureInfo.InvariantCulture, out decimal number) && number < 1_000_000_000 ? [(way, number)] : [],
    };
}
