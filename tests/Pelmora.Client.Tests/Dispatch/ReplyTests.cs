using Pelmora.Client.Tests.Acting;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

/// <summary>What the player has, sees and reads after an answer or a piece of news, and what goes out because of it.</summary>
public sealed class ReplyTests : ActionTest
{
    private const string Hat = """{\"Hat\":[\"HatA\",\"0\"]}""";

    public ReplyTests()
    {
        State["locationData"]["nickname"] = Json.Parse("""{"7":"Robin","8":"Ann"}""");
        State["pets"] = Json.Parse("""{"0":{"nickname":"Rex","look":{},"status":{}}}""");
        State["scared"] = Json.Parse("""{"8":1600003600}""");
        State["skillsTimestamp"] = 1_600_009_000;

        // This quest waits for everything that an answer can count for.
        QuestWants(
            1, "newClothesSlotAction", "hobbieCreateAction", "hobbieCreateClothesAction", "buyRodAction", "buyBaitAction", "buyTableAction",
            "buySofaAction", "buyFurnitureAction", "addFriendAction", "takeLikeAction", "turnIntoPumpkin",
            "upRelationshipsRelationships2Action", "upRelationshipsRelationships3Action");
    }

    /// <summary>The answer; of the state, what is new or changed; windows, notices and boxes; what is sent or counted.</summary>
    [Theory]
    [InlineData("""{"command":"badOpenedBox","notContainsGender":1}""", "{}", "Clothing is not suitable for your character's gender")]
    [InlineData("""{"command":"updateSubscriptions","subscriptions":{}}""", """{"subscriptions":{}}""", "onSubscriptionCancel")]
    [InlineData("""{"command":"looksSlotWasSaved"}""", "{}", "looksSlotWasSaved", "newClothesSlotAction")]
    [InlineData("""{"command":"complaintSuccessed"}""", "{}", "Complaint sent for review")]
    [InlineData("""{"command":"complaintBadTime"}""", "{}", "You can send a new complaint in 15 minutes")]
    [InlineData("""{"command":"successedRemoveComplaint"}""", "{}", "successedRemoveComplaint")]
    [InlineData("""{"command":"successfulHomeSettingsSaved"}""", "{}", "successfulHomeSettingsSaved")]
    [InlineData("""{"command":"friendWasDeleted"}""", "{}", "A friend was removed from the notebook")]
    [InlineData(
        """
        {"command":"successfullyCompletedJob","goldCoins":9,"atWorkUnity":1,"professionsExpUnity":2,"thingsInventoryUnity":3,"experience":4}
        """,
        """{"goldCoins":9,"atWorkUnity":1,"professionsExpUnity":2,"thingsInventoryUnity":3,"experience":4}""")]
    [InlineData(
        """{"command":"successfullyUppedSkill","skillsUnity":{"cook":{}},"skillsTimestamp":8}""",
        """{"skillsUnity":{"cook":{}},"skillsTimestamp":8}""")]
    [InlineData(
        """{"command":"successfullMutedByUser","userID":"8","mutedData":{"nickname":"Ann"}}""",
        """{"mutedList":{"8":{"nickname":"Ann"}}}""",
        "PlayerWasMutedAnn")]
    [InlineData("""{"command":"yourFriendAlreadyScared","scaredID":"8"}""", "{}", "yourFriendAlreadyScared 1 h. ")]
    [InlineData(
        """{"command":"youCatchFish","fishing":{"level":2},"thingsInventoryUnity":{"eel":1},"rewardName":"eel"}""",
        """{"fishing":{"level":2},"thingsInventoryUnity":{"eel":1}}""",
        "FishingGameCatched")]
    [InlineData(
        """{"command":"successfullyTakeGiftEntries","rewards":[{"Type":"Clothes","Category":"Hat","Name":"HatA"}]}""",
        "{}",
        "OpenedBox | You took a gift")]
    [InlineData(
        """
        {"command":"successfullyCompletedQuest","completedQuests":1,"questVariables":2,"takenQuests":3,"goldCoins":4,"diamonds":5,
         "luxury":6,"experience":7,"rating":8,"hobbieRecipe":9,"newRecipe":1,"newMailPackage":1,"mailbox":{"1":{}}}
        """,
        """
        {"completedQuests":1,"questVariables":2,"takenQuests":3,"goldCoins":4,"diamonds":5,
         "luxury":6,"experience":7,"rating":8,"hobbieRecipe":9,"mailbox":{"1":{}}}
        """,
        "newRecipe | \u0421heck the mailbox, you received a parcel!")]
    [InlineData(
        """
        {"command":"successfullyCompletedQuest","completedQuests":1,"questVariables":2,"takenQuests":3,"goldCoins":4,"diamonds":5,
         "luxury":6,"experience":7,"rating":8,"hobbieRecipe":9,"buyedClothesUnity":{"Hat":{"HatA":{"quantity":1}}},
         "buyedFurnitureUnity":{"Cupboard":{"Duck":{"quantity":2}},"Sofa":{"SofaA":{"quantity":1}}},
         "thingsInventoryUnity":{"counter":4,"C_Nails":{"quantity":"3"}}}
        """,
        """{"buyedFurnitureUnity":{"Cupboard":{"Duck":{"quantity":2}},"Sofa":{"SofaA":{"quantity":1}}}}""",
        "NowInWardrobe\nNowWithFurniture Cupboard, Sofa\nNowWithThings")]
    [InlineData(
        """{"command":"successedGetEventValuteNewYear","valuteTwo":4,"thingsInventoryUnity":{"toy":1}}""",
        """{"eventValute":{"valuteTwo":4},"thingsInventoryUnity":{"toy":1}}""")]
    [InlineData(
        """{"command":"successedGetEventValuteScared","valuteTwo":4,"scared":{"9":5},"scaredID":"8"}""",
        """{"eventValute":{"valuteTwo":4},"scared":{"9":5}}""")]
    [InlineData(
        """
        {"command":"toyMachineWin","luxury":3,"rating":4,"gotLuxury":9,
         "rewardName":"HatA","rewardCategory":"Hat","rewardType":"Clothes"}
        """,
        """{"luxury":3,"rating":4}""",
        "ToyMachineWin | You got +9 luxury | NowInWardrobe")]
    [InlineData(
        """
        {"command":"toyMachineWin","luxury":3,"rating":4,"gotLuxury":9,"buyedFurnitureUnity":{"Sofa":{}},
         "rewardName":"SofaA","rewardCategory":"Sofa","rewardType":"furniture"}
        """,
        """{"buyedFurnitureUnity":{"Sofa":{}}}""",
        "ToyMachineWin | You got +9 luxury | NowWithFurniture Sofa")]
    [InlineData(
        """{"command":"winFindTwo","thingsInventoryUnity":{"C_Nails":1},"rewardName":"C_Nails"}""",
        """{"thingsInventoryUnity":{"C_Nails":1}}""",
        "FishingGameCatched")]
    [InlineData(
        """
        {"command":"successfullySelectProfession","currentProfessionUnity":"cook","professionsUnity":1,"skillsUnity":{},"atWorkUnity":3,
         "changeWorkTimer":4,"professionsExpUnity":5}
        """,
        """
        {"currentProfessionUnity":"cook","professionsUnity":1,"skillsUnity":{},"atWorkUnity":3,
         "changeWorkTimer":4,"professionsExpUnity":5}
        """,
        "Congratulations on the choice of profession")]
    [InlineData(
        """{"command":"successfullyGetPackages","thingsInventoryUnity":{"C_Nails":1}}""",
        """{"thingsInventoryUnity":{"C_Nails":1},"mailbox":{}}""")]
    [InlineData(
        """{"command":"successedGetEventValute","countValute":4,"takeTime":5,"valuteTwo":6,"collected":7}""",
        """{"eventValute":{"count":4,"takeTime":5,"valuteTwo":6},"collectedNYEvent":7}""")]
    [InlineData(
        """{"command":"successedGetEventValuteAutumn","countValute":4,"thingsInventoryUnity":{},"availableAutumnValute":5}""",
        """{"eventValute":{"count":4},"thingsInventoryUnity":{},"availableAutumnValute":5}""")]
    [InlineData(
        """{"command":"successfulPurchaseEventValute","eventValute":4,"valuteTwo":5,"buyedFurnitureUnity":{"Sofa":{}}}""",
        """{"eventValute":{"count":"4","valuteTwo":"5"},"buyedFurnitureUnity":{"Sofa":{}}}""")]
    [InlineData(
        """{"command":"successfulPurchaseEventValute","eventValute":4,"valuteTwo":5,"buyedClothesUnity":{"Hat":{}}}""",
        """{"buyedClothesUnity":{"Hat":{}}}""")]
    [InlineData(
        """{"command":"successfullyGetQuest","takenQuests":{"main":{}},"completedQuests":{"daily":{}}}""",
        """{"takenQuests":{"main":{}},"completedQuests":{"daily":{}}}""",
        "successfullyGetQuest")]
    [InlineData(
        """{"command":"successfully_update_inventory","thingsInventoryUnity":"{\"C_Nails\":1}"}""",
        """{"thingsInventoryUnity":{"C_Nails":1}}""")]
    [InlineData("""{"command":"successfullySetQuestVariables","questVariables":{"eatAction":2}}""", """{"questVariables":{"eatAction":2}}""")]
    public void What_the_account_answers(string answer, string state, string shown = "", string sent = "")
    {
        Data(answer);
        Check(state, shown, sent);
    }

    /// <summary>The same for the parts that the answer to a purchase may have.</summary>
    [Theory]
    [InlineData(
        """{"successfullyBuyedCraft":1,"type":"clothes","recipeCategory":"Hat","recipeName":"HatA","thingsInventoryUnity":{"wool":1}}""",
        """{"thingsInventoryUnity":{"wool":1}}""",
        "Now you can get this item by opening the inventory box",
        "hobbieCreateAction hobbieCreateClothesAction")]
    [InlineData(
        """{"successfullyBuyedPetClothes":1,"updateBuyedPetsClothes":{"Hat":{}},"luxury":3,"rating":4}""",
        """{"buyedPetsClothes":{"Hat":{}},"luxury":3,"rating":4}""")]
    [InlineData(
        """{"successfullyBuyedRoom":1,"countLuxury":20,"luxury":3,"rating":4}""",
        """{"luxury":3,"rating":4}""",
        "You got 20 luxury")]
    [InlineData("""{"successfullySkillTime":1}""", """{"skillsTimestamp":0}""")]
    [InlineData("""{"successfullyBuyedFishing":1,"fishing":{"rods":{"Rod1":1},"baits":{}}}""", "{}", "", "buyRodAction")]
    [InlineData("""{"successfullyBuyedFishing":1,"fishing":{"rods":{},"baits":{"Worm":1}}}""", "{}", "", "buyBaitAction")]
    [InlineData(
        """{"updateSubscriptions":1,"active_simple_sub_name":"Small","active_simple_sub_time":9}""",
        """{"active_simple_sub":"1","active_simple_sub_name":"Small","active_simple_sub_time":9}""",
        "",
        "updateSubscriptionsSimple")]
    [InlineData(
        """{"updateBuyedFurniture":1,"category":"Sofa","buyedFurnitureUnity":{"Sofa":{}},"luxury":3,"rating":4}""",
        """{"buyedFurnitureUnity":{"Sofa":{}},"luxury":3,"rating":4}""",
        "",
        "buySofaAction buyFurnitureAction")]
    [InlineData(
        """{"updateBuyedFurniture":1,"category":"Half_Table","buyedFurnitureUnity":{},"luxury":3,"rating":4}""",
        "{}",
        "",
        "buyTableAction buyFurnitureAction")]
    [InlineData("""{"updateVIP":1,"vip":9,"buyedClothesUnity":{},"newVIPRewards":1}""", """{"vip":9}""", "NewVIPRewards", "updateVIP")]
    [InlineData("""{"updatePets":1,"petIndex":"1","newPet":{"nickname":"Tom"}}""", "{}", "PetMovedIn", "addBuyedPetInRoom")]
    [InlineData(
        """{"successfullyBuyedDiamondsEventClothes":1,"buyedClothesUnity":{"Hat":{}}}""",
        """{"buyedClothesUnity":{"Hat":{}}}""")]
    [InlineData(
        """{"successfullyBuyedDiamondsEventFurniture":1,"buyedFurnitureUnity":{"Sofa":{}}}""",
        """{"buyedFurnitureUnity":{"Sofa":{}}}""")]
    [InlineData(
        """{"updateBuyedClothes":1,"buyedClothesUnity":{"Hat":{}},"luxury":3,"rating":4}""",
        """{"buyedClothesUnity":{"Hat":{}},"luxury":3,"rating":4}""")]
    [InlineData(
        """
        {"updateBuyedClothes":1,"buyedClothesUnity":{"Hat":{"HatA":{"quantity":1}},"SkinID":{"Bee":{"quantity":1}}},"luxury":3,"rating":4,
         "look":"{\"Hat\":[\"HatA\",\"0\"]}"}
        """,
        "{}",
        "",
        "updatePlayerLook")]
    [InlineData(
        """{"updateBuyedClothes":1,"buyedClothesUnity":{"Hat":{"HatB":{"quantity":1}}},"luxury":3,"rating":4}""",
        "{}",
        "NowInWardrobe")]
    [InlineData(
        """
        {"successfullyBuyedPetClothes":1,"updateBuyedPetsClothes":{},"luxury":3,"rating":4,"petIndex":"0","petLook":{"Hat":["HatA","0"]}}
        """,
        """{"pets":{"0":{"nickname":"Rex","look":{"Hat":["HatA","0"]},"status":{}}}}""")]
    [InlineData("""{"successfullyBuyedThing":1,"thingsInventoryUnity":{"C_Nails":1}}""", """{"thingsInventoryUnity":{"C_Nails":1}}""")]
    [InlineData("""{"updateConsumables":1,"thingsInventoryUnity":{"C_Nails":1}}""", """{"thingsInventoryUnity":{"C_Nails":1}}""")]
    [InlineData("""{"updateBuyedAnimations":1,"buyedAnimations":{"sleep":1}}""", """{"buyedAnimations":{"sleep":1}}""")]
    [InlineData("""{"updateBuyedMenuAnimations":1,"menuAnimations":{"menu1":{}}}""", """{"menuAnimations":{"menu1":{}}}""")]
    [InlineData("""{"roomIndex":"1"}""", """{"interiorUnity":{"0":{},"1":{}}}""")]
    [InlineData("""{"updateLooksSlots":1}""", """{"looks":{"Look1":{}}}""")]
    public void What_a_purchase_brings(string parts, string state, string shown = "", string sent = "")
    {
        Data("{\"command\":\"successfulPurchase\"," + parts[1..]);
        Check(state, shown, sent);
    }

    [Theory]
    [InlineData("""{"command":"denyMatchThreeGame","userID":"8"}""", "{}", "Ann deny game match three")]
    [InlineData("""{"command":"errorMatchThreeGame","userID":"8","error":"enemyInGame"}""", "{}", "Ann player in game match three")]
    [InlineData("""{"command":"errorMatchThreeGame","userID":"8","error":"enemyAttempts"}""", "{}", "Ann enemy attempts match three")]
    [InlineData(
        """{"command":"errorMatchThreeGame","userID":"8","error":"yourAttempts","attemptsTime":1600000060}""",
        "{}",
        "your attempts match three 1 m. ")]
    [InlineData(
        """
        {"command":"endGameMatchThreeInfo","resources":{"n_keys":3},"buyedClothesUnity":{"Hat":{}},
         "rewards":[{"Type":"Clothes","Category":"Hat","Name":"HatA"}]}
        """,
        """{"matchThree":{"n_keys":3},"buyedClothesUnity":{"Hat":{}}}""",
        "OpenedBox")]
    [InlineData(
        """{"command":"friendWasAdded","friendID":"8","look":"{}","nickname":"Ann"}""",
        """{"friendsList":{"8":{"look":"{}","nickname":"Ann"}}}""",
        "friendWasAdded",
        "addFriendAction")]
    [InlineData(
        """{"command":"youLiked","nickname":"Ann","likes":4,"rating":9}""",
        """{"likes":4,"rating":9}""",
        "YouLiked Ann",
        "takeLikeAction")]
    [InlineData(
        """{"command":"relationshipUpped","friendID":"8","nickname":"Ann","level":2.5}""",
        """{"relationships":{"8":2.5}}""",
        "Your relationship with the player Ann has risen to the level of: Relationships2",
        "upRelationshipsRelationships2Action")]
    [InlineData("""{"command":"startExchange","userID":"8"}""", "{}", "Ann предлагает обмен | Accept | Refuse")]
    [InlineData("""{"command":"requestCons","userID":"8","requestCons":{"8":{}}}""", "{}", "GiveConsumableWindow")]
    [InlineData("""{"command":"successfulSavedStatus","status":"Hello"}""", """{"status":"Hello"}""", "Status was saved")]
    [InlineData(
        """{"command":"updateSubscriptions","subscriptions":{"a":1}}""",
        """{"subscriptions":{"a":1}}""",
        "Successfull subscription")]
    [InlineData("""{"command":"offerFailed","why":"left"}""", "{}", "PlayerHasLeft")]
    [InlineData("""{"command":"youHasBeenMuted"}""", "{}", "youHasBeenMuted")]
    [InlineData("""{"command":"successEffectOnUser","userID":"8","effect":"PumpkinCat","effectTime":60}""", "{}", "", "turnIntoPumpkin")]
    [InlineData("""{"command":"locationLifeTimeout"}""", "{}", "PlaceHasClosed", "connectToRoom")]
    [InlineData("""{"command":"youHasBeenKicked"}""", "{}", "youHasBeenKicked", "connectToRoom")]
    [InlineData(
        """{"command":"haveGift","nickname":"Ann","giftName":"C_Nails","thingsInventoryUnity":{"C_Nails":1}}""",
        """{"thingsInventoryUnity":{"C_Nails":1}}""",
        "Gamer Ann give gift: C_Nails")]
    [InlineData(
        """{"command":"friendWasFound","locationData":{"locationID":"L","locationType":"LumkoHome"}}""",
        "{}",
        "Friend at lumkoHome")]
    [InlineData(
        """{"command":"friendWasFound","locationData":{"locationID":"L","locationType":"EventLocation"}}""",
        "{}",
        "Friend at eventLocation")]
    [InlineData("""{"command":"friendWasFound","locationData":{"locationID":"L","locationType":"job"}}""", "{}", "Friend at work")]
    [InlineData("""{"command":"friendWasFound","locationData":{"locationID":"7"}}""", "{}", "Your friend is somewhere nearby")]
    [InlineData("""{"command":"enterLocationPassword","wrongPassword":1,"wait":1}""", "{}", "TooManyPasswords")]
    [InlineData("""{"command":"enterLocationPassword","wrongPassword":1}""", "{}", "WrongPassword")]
    [InlineData(
        """{"command":"enterLocationPassword","locationName":"Park","locationID":"1","locationType":"location"}""",
        "{}",
        "PasswordLocation")]
    [InlineData(
        """{"command":"youValentined","nickname":"AnonymeValentine14.02.2020","valentines_count":3,"countValute":8}""",
        """{"valentines_count":3,"eventValute":{"count":8}}""",
        "YouValentined AnonymeValentine +BonusValentine")]
    [InlineData(
        """{"command":"requestEngagementWedding","mode":"engagement","userID":"8","nickname":"Ann","gender":"GenF"}""",
        "{}",
        "Ann предлагает помолвку | Accept | Refuse")]
    [InlineData(
        """{"command":"requestEngagementWedding","mode":"wedding","userID":"8","nickname":"Ann","gender":"GenF"}""",
        "{}",
        "Ann предлагает пожениться | Accept | Refuse")]
    [InlineData(
        """{"command":"successfullWedding","wedding":["8",2,"Ann"],"friendID":"8"}""",
        """{"wedding":["8",2,"Ann"]}""",
        "Congratulations on your marriage")]
    [InlineData(
        """{"command":"successfullEngagement","wedding":["8",1,"Ann"],"friendID":"8"}""",
        """{"wedding":["8",1,"Ann"]}""",
        "Congratulations on your engagement")]
    [InlineData("""{"command":"divorce","nickname":"Ann"}""", """{"wedding":[]}""", "Now you are divorced from Ann")]
    [InlineData(
        """{"command":"addFriendRequest","userID":"8","nickname":"Ann"}""",
        "{}",
        "Ann wants to add you as a friend | Accept | Refuse")]
    public void What_the_others_and_the_place_tell(string news, string state, string shown = "", string sent = "")
    {
        Multiplayer(news);
        Check(state, shown, sent);
    }

    /// <summary>The server says it again to whoever may have missed it with a lost line.</summary>
    [Theory]
    [InlineData("""{"command":"friendWasAdded","friendID":"8","look":"{}","nickname":"Ann"}""")]
    [InlineData("""{"command":"successfullWedding","wedding":["8",2,"Ann"],"friendID":"8"}""")]
    [InlineData("""{"command":"successfullDivorce"}""")]
    public void What_is_confirmed_again_is_told_once(string news)
    {
        State["wedding"] = Json.Parse("""["8",1,"Ann"]""");
        Multiplayer(news);
        Multiplayer(news);
        Pass(0.5);
        Assert.Equal(1, Told.Length + World.Find("notificationsCenterArea")!.Children.Count);
    }

    /// <summary>Not every server says so when somebody ends a friendship.</summary>
    [Fact]
    public void Who_has_ended_a_friendship_and_asks_anew_is_a_new_friend()
    {
        State["MainQuests"]["1"]["needs"]["actions"]["addFriendAction"] = 2;
        foreach (string look in (string[])["old", "new"])
        {
            Multiplayer("""{"command":"addFriendRequest","userID":"8","nickname":"Ann"}""");
            Pass(1);
            Tap("accept");
            Multiplayer($$"""{"command":"friendWasAdded","friendID":"8","look":"{{look}}","nickname":"Ann"}""");
        }

        Pass(0.5);
        Assert.Equal("new", State["friendsList"]["8"]["look"].Text);
        Assert.Equal(["friendWasAdded", "friendWasAdded"], Told);
        Assert.Equal(2, Sent.Count(static message => message.TextOf("event") == "addFriendAction"));
    }

    /// <summary>Why something came to nothing, or that it was done. Each of these is all that the player ever hears of it.</summary>
    [Theory]
    [InlineData("offerFailed", "over", "OfferIsOver")]
    [InlineData("offerFailed", "busy", "PlayerIsBusy")]
    [InlineData("offerFailed", "full", "FriendsAreFull")]
    [InlineData("offerFailed", "taken", "This player is already in a relationship")]
    [InlineData("offerFailed", "distant", "Need to raise relationships to level: Friends forever")]
    [InlineData("denyWedding", "", "Ann refused you")]
    [InlineData("denyAddFriend", "", "Ann refused to add you to the notebook")]
    [InlineData("forbiddenToAddToFriends", "", "forbiddenToAddToFriends")]
    [InlineData("denyToInteractionUser", "", "denyToInteractionUser")]
    [InlineData("success requestCons", "", "success requestCons")]
    [InlineData("wrongEffect", "", "WrongEffect")]
    [InlineData("deskRefused", "rights", "NotAllowed")]
    [InlineData("successedBanned", "", "successedBanned")]
    [InlineData("successedMuted", "", "successedMuted")]
    [InlineData("friendNotFound", "", "Friend is not in the game")]
    [InlineData("denyAccess", "", "denyAccess")]
    [InlineData("roomInEditMode", "", "roomInEditMode")]
    [InlineData("youHaveThisLocation", "", "YouHaveThisLocation")]
    [InlineData("locationNotExist", "", "LocationNotExist")]
    [InlineData("tooEarlyForWork", "", "TooEarlyForWork")]
    public void How_it_ended_is_said(string command, string why, string told)
    {
        Multiplayer($$"""{"command":"{{command}}","why":"{{why}}","userID":"8","nickname":"Ann"}""");
        Check("{}", told, "");
    }

    /// <summary>A copy of a place that the player has opened, or their home on the list of places.</summary>
    [Theory]
    [InlineData("location", "L", "", """{"command":"connectToLocation","locationName":"Park","locationID":"L"}""")]
    [InlineData("room", "L", "", """{"command":"connectToRoom","room":"7"}""")]
    [InlineData("room", "7", "HomeIsOnTheList", "")]
    public void What_one_has_opened_is_paid_and_entered(string kind, string place, string told, string journey)
    {
        Multiplayer($$"""
            {"command":"successfullyCreatedOwnLocation","locationType":"{{kind}}","locationID":"{{place}}","locationName":"Park",
             "diamonds":3,"goldCoins":4}
            """);
        Assert.Equal(("3", "4", told, journey),
            (State["diamonds"].Text, State["goldCoins"].Text, string.Concat(Told), string.Concat(TakeSent())));
    }

    /// <summary>The window names what the account has got.</summary>
    [Theory]
    [InlineData(
        """{"command":"successfullyTakeGiftEntries","buyedClothesUnity":{},"clothesCategory":"Hat","clothesName":"HatA"}""",
        """[{"Type":"Clothes","Category":"Hat","Name":"HatA"}]""")]
    [InlineData(
        """
        {"command":"successfullyOpenedBox","buyedClothesUnity":{},"buyedFurnitureUnity":{},"thingsInventoryUnity":{},
         "rewards":[{"Type":"Furniture","Category":"Sofa","Name":"SofaA"}]}
        """,
        """[{"Type":"Furniture","Category":"Sofa","Name":"SofaA"}]""")]
    [InlineData(
        """
        {"command":"toyMachineWin","luxury":3,"rating":4,"gotLuxury":9,"rewardName":"HatA","rewardCategory":"Hat","rewardType":"Clothes"}
        """,
        "Clothes Hat HatA")]
    [InlineData("""{"command":"youCatchFish","fishing":{},"rewardName":"eel"}""", "eel")]
    public void What_was_won_is_shown(string answer, string shown)
    {
        Data(answer);
        Assert.Equal(shown, GameManager.instance.windowsGUI.Get<GameWindow>() switch
        {
            OpenedBox box => box.rewards.Write(),
            ToyMachineWin win => $"{win.rewardType} {win.rewardCategory} {win.rewardName}",
            FishingGameCatched fish => fish.rewardName,
            _ => "",
        });
    }

    /// <summary>However the player came to it, the avatar wears what the account has, and the others hear of what was bought.</summary>
    [Theory]
    [InlineData("successfullSavedLook", "", "")]
    [InlineData("successfulPurchase", ""","updateBuyedClothes":1,"buyedClothesUnity":{},"luxury":1,"rating":1""", "updatePlayerLook")]
    [InlineData(
        "successfulPurchase",
        ""","successfullyChangedGender":1,"buyedClothesUnity":{},"gender":"GenM" """,
        "updatePlayerLook updateGender")]
    public void A_new_look_is_kept_worn_and_told(string command, string parts, string sent)
    {
        Me.gender = "GenF";
        string news = $$"""{"command":"{{command}}","look":"{{Hat}}"{{parts}}}""";
        Data(news);
        Multiplayer(news);
        Assert.All(Sent.Where(message => message["command"].Text == "updateGender"), message => Assert.Equal("GenM", message["gender"].Text));
        Assert.All(Sent.Where(message => message.Has("look")), message => Assert.Equal(Hat.Replace("\\", ""), message["look"].Text));
        Assert.Equal((Hat.Replace("\\", ""), sent), (State["look"].Text, Commands()));
        Assert.Equal(["Hat"], Me.clothes.Keys);
        string gender = parts.Contains("GenM", StringComparison.Ordinal) ? "GenM" : "GenF";
        Assert.Equal((gender, gender), (State["gender"].Text, Me.gender));
    }

    /// <summary>Their cards and name plates, and whoever comes later, read it there.</summary>
    [Theory]
    [InlineData("newPlayerLook", "look")]
    [InlineData("updatePlayerNickname", "nickname")]
    [InlineData("updateGender", "gender")]
    [InlineData("updateUserVIP", "vip")]
    [InlineData("updateUserSubscriptions", "subscriptions")]
    [InlineData("updateProfileBkg", "profileBkg", "bkg")]
    [InlineData("updateStatus", "status")]
    [InlineData("updateLikes", "likes")]
    [InlineData("updateValentines", "valentines_count")]
    [InlineData("updateWedding", "wedding")]
    [InlineData("denyToInteractive", "denyToInteractive")]
    public void What_others_change_about_themselves_is_known_here(string command, string attribute, string? member = null)
    {
        State["locationData"][attribute] = Json.Parse("""{"8":"1"}""");
        Multiplayer($$"""{"command":"{{command}}","userID":"8","{{member ?? attribute}}":"2000000000"}""");
        Multiplayer($$"""{"command":"{{command}}","userID":"9","{{member ?? attribute}}":"5"}""");
        Assert.Equal("""{"8":"2000000000"}""", State["locationData"][attribute].Write());
        Assert.Equal((attribute == "nickname", attribute == "gender", attribute == "vip"),
            (Guest.nickname == "2000000000", Guest.gender == "2000000000", Guest.vip == 2_000_000_000));
    }

    [Fact]
    public void A_potion_works_at_once_on_others_too_until_its_end()
    {
        float usual = Guest.Object.LocalScale.X;
        Multiplayer("""{"command":"successEffectOnUser","userID":"8","effect":"C_Increase","effectTime":60}""");
        Assert.True(Guest.Object.LocalScale.X > usual);
        Multiplayer("""{"command":"successDeleteUserEffect","userID":"8","effect":"C_Increase"}""");
        Assert.Equal(usual, Guest.Object.LocalScale.X);
    }

    [Fact]
    public void The_own_potion_is_used_up()
    {
        Multiplayer("""
            {"command":"successEffect","effect":"C_Increase","effectTime":60,"effects":{"C_Increase":1600000060},"thingsInventoryUnity":{}}
            """);
        Assert.Equal(("C_Increase", "{}"), (GameManager.instance.getActualEffect(State["effects"]), State["thingsInventoryUnity"].Write()));
        Assert.NotNull(World.Find("C_IncreaseEffect"));
        Gui.ShowEffects();
        Assert.Single(Gui.gui.Children, part => part.Name == "C_IncreaseEffect");
        Pass(59);
        Assert.True(Me.Object.LocalScale.X > Guest.Object.LocalScale.X);
        Pass(2);
        Assert.Equal(Guest.Object.LocalScale.X, Me.Object.LocalScale.X);
    }

    [Fact]
    public void What_somebody_says_is_seen_over_them_unless_they_are_muted()
    {
        Multiplayer("""{"command":"incomingText","id":"8","text":"Hello"}""");
        Assert.Equal("Hello", Bubble());
        Data("""{"command":"successfullMutedByUser","userID":"8","mutedData":{"nickname":"Ann"}}""");
        Multiplayer("""{"command":"incomingText","id":"8","text":"Buy this"}""");
        Assert.Equal("Hello", Bubble());
        Data("""{"command":"successfullDeletedFromMuted","deleteFromMutedList":["8"]}""");
        Multiplayer("""{"command":"incomingText","id":"8","text":"Sorry"}""");
        Assert.Equal("Sorry", Bubble());

        string? Bubble() => Guest.Object.Tree().Select(part => part.Get<WorldText>()?.Text).LastOrDefault(text => text is { Length: > 0 });
    }

    [Fact]
    public void A_sticker_takes_the_place_of_words_for_a_while()
    {
        Sheet("StickersLamb", ("3.png", 60, 60));
        Multiplayer("""{"command":"incomingText","id":"8","text":"Hello"}""");
        Multiplayer("""{"command":"incomingSticker","id":"8","sticker":"3","stickersName":"Lamb"}""");
        Assert.Equal("3.png", Shown());
        Pass(20);
        Assert.Equal("", Shown());

        string Shown() => string.Join(' ', Guest.Object.Tree()
            .Where(part => part.IsActive)
            .Select(part => part.Get<WorldText>()?.Text ?? part.Get<SpriteRenderer>()?.Sprite?.Name)
            .Where(seen => seen is "Hello" or "3.png"));
    }

    [Fact]
    public void A_subscription_that_was_cancelled_is_over()
    {
        State["active_simple_sub"] = State["active_simple_sub_name"] = State["active_simple_sub_time"] = "1";
        Data("""{"command":"successfullyCancelledSubscription"}""");
        Check("{}", "onSubscriptionCancel", "");
        Assert.DoesNotContain(State.Names, static name => name.StartsWith("active_simple_sub", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("job")]
    [InlineData("room")]
    public void What_somebody_asks_for_during_a_shift_or_a_game_waits_for_its_end(string kind)
    {
        State["locationType"] = kind;
        if (kind == "room")
        {
            GUIManager.addWindow<MatchThreeGame>();
        }

        Multiplayer("""{"command":"requestCons","userID":"8","requestCons":{"8":{"C_Nails":1}}}""");
        Check("""{"requestCons":{"8":{"C_Nails":1}}}""", kind == "room" ? "MatchThreeGame" : "", "");
        Assert.Null(Opened<GiveConsumableWindow>());
    }

    /// <summary>Some servers count a mute by these reports.</summary>
    [Fact]
    public void The_time_of_a_mute_is_reported_once_however_often_it_is_told()
    {
        Multiplayer("""{"command":"youHasBeenMuted"}""");
        Multiplayer("""{"command":"youHasBeenMuted"}""");
        Sent.Clear();
        Frame.StepMany(22, seconds: 1);
        Assert.Equal(2, Sent.Count(message => message["command"].Text == "decreaseMute"));
    }

    private void Check(string state, string shown, string sent)
    {
        Json expected = Json.Parse(state);
        Assert.All(expected.Names, key => Assert.Equal(expected[key].Write(), State[key].Write()));

        SceneObject boxes = World.Find("notificationsCenterArea")!;
        string?[] seen = [GameManager.instance.windowsGUI.Get<GameWindow>()?.GetType().Name, .. Told, .. Texts(boxes)];
        Assert.Equal(shown, string.Join(" | ", seen.OfType<string>()));
        Assert.Equal(sent, string.Join(' ', Sent.Select(message => message.TextOf("event", message["command"].Text))));
    }
}
