using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// A client whose line is lost can't know whether its last messages have arrived, and sends them again, letter for letter. Meanwhile others
/// go on, and the world may have been started again.
/// </summary>
public sealed class RepetitionTests
{
    private const string Order = """{"command":"buy","typeOfPurchase":"ThingCraft","nameOfPurchase":"C_Glue","count":1,"deed":5}""";

    /// <param name="before">What leads to the deed.</param>
    /// <param name="deed">Its message comes twice.</param>
    /// <param name="since">Happens between the two times.</param>
    /// <param name="answer">Comes each time; empty for what has none.</param>
    /// <param name="isDueAgain">The same may then be done once more.</param>
    [Theory]
    [InlineData("selectProfession profession=cook; connectToJob location=CookJob", "endJob resultSalary=100", "updateTime",
        "successfullyCompletedJob", false)]
    [InlineData("playFindTwo gameIndex=0", "winFindTwo gameIndex=0", "playFindTwo gameIndex=0", "winFindTwo", true)]
    [InlineData("updateTime", "playToyMachine mode=G index=0", "updateTime", "toyMachineWin", true)]
    [InlineData("requestMatchThreeGame userID=BOB; bob createMatchThreeGame userID=ANN; sendMatchThreeGrid userID=BOB grid=BOARD",
        "endMatchThree n_keys=30 res=win",
        "requestMatchThreeGame userID=BOB; bob createMatchThreeGame userID=ANN; sendMatchThreeGrid userID=BOB grid=BOARD",
        "endGameMatchThreeInfo", true)]
    [InlineData("buy PetAccessories//3", "savePetsStatus status={'0':{'isWalked':'n','walkingCount':3}}", "cleaningPet petIndex=0", "", true)]
    [InlineData("updateTime", "deleteFriend friendID=BOB", "addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN",
        "friendWasDeleted", true)]
    [InlineData("mute userID=BOB", "deleteMuted value=['BOB']", "updateTime", "successfullDeletedFromMuted", false)]
    [InlineData("updateTime", "requestCons userID=BOB consumableName=C_Nails", "updateTime", "success requestCons", false)]
    [InlineData("CLOSE; requestEngagementWedding userID=BOB mode=engagement", "bob wedding userID=ANN",
        "requestEngagementWedding userID=BOB mode=wedding", "successfullEngagement", true)]
    [InlineData("updateTime", "buy Furniture/Sofa/Sofa3", "updateTime", "successfulPurchase", true)]
    [InlineData("updateTime", "like userID=BOB", "updateTime", "updateLikes", false)]
    [InlineData("updateTime", "saveStatus status=away", "updateTime", "successfulSavedStatus", false)]
    [InlineData("deleteFriend friendID=BOB", "addFriendRequest userID=BOB",
        "bob confirmAddFriend userID=ANN; bob deleteFriend friendID=ANN", "", false)]
    [InlineData("updateTime", "complaint complaintID=BOB complaints={'spam':'1'}", "updateTime", "complaintSuccessed", false)]
    public async Task What_is_sent_again_counts_once_and_has_the_same_answer(
        string before, string deed, string since, string answer, bool isDueAgain)
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        foreach ((Client one, Client other, string gender) in new[] { (ann, bob, "GenF"), (bob, ann, "GenM") })
        {
            test.Change(one, account =>
            {
                Tale.Provide(account);
                account.State["gender"] = gender;
                account.State["matchThree"] = new JsonObject { ["n_hearts"] = 30 };
                account.State.Section("friendsList")[other.Id] = new JsonObject();
            });
        }

        test.Play(ann, bob, before.Split("; "));
        test.Play(ann, bob, deed + " deed=5");
        string first = await Answer();

        await test.PassOn();
        await using Client annAgain = ann = await ann.Return(test.Server);
        await using Client bobAgain = bob = await bob.Return(test.Server);
        await ann.GoHome();
        await bob.Visit(ann);
        test.Play(ann, bob, since.Split("; "));
        string[] known = Known();
        Client witness = deed.StartsWith("bob ", StringComparison.Ordinal) ? ann : bob;
        Assert.Empty(test.Overhear(witness, () => test.Play(ann, bob, deed + " deed=5")));
        Assert.Equal(first, await Answer());
        Assert.Equal(known, Known());

        test.Play(ann, bob, deed + " deed=6");
        Assert.Equal(isDueAgain, !known.SequenceEqual(Known()));

        string[] Known() => [test.Saved(ann).ToJsonString(), test.Saved(bob).ToJsonString()];

        async Task<string> Answer()
        {
            Client doer = deed.StartsWith("bob ", StringComparison.Ordinal) ? bob : ann;
            bool isSeen = Tale.IsSeenByOthers(deed.Replace("bob ", "").Split(' ')[0]);
            return answer.Length == 0 ? "" : (await (isSeen ? doer.Hear(answer) : doer.HearData(answer))).ToJsonString();
        }
    }

    /// <summary>A purchase may come first over the other line, and a balance is never an old one.</summary>
    [Fact]
    public async Task A_repeated_order_is_answered_with_what_there_is_by_then()
    {
        await using TestWorld test = await TestWorld.Start();
        Client ann = await test.SignIn("ann");
        await ann.AskData(Order, "successfulPurchase");
        long left = (await ann.Buy("ThingCraft//C_Glue"))["goldCoins"].Number()!.Value;
        await ann.DisposeAsync();
        await using Client back = await ann.Return(test.Server);
        JsonObject again = await back.AskData(Order, "successfulPurchase");
        Assert.Equal((left, 2), (again["goldCoins"].Number(), (int)again["thingsInventoryUnity"]!["C_Glue"]!["quantity"]!));
    }

    /// <summary>A look that was saved over a line that died comes after what was bought over the other one meanwhile.</summary>
    [Theory]
    [InlineData("buy Clothes addit={'Skin':['GenM_GenF_Skin1','0'],'Belt':['GenM_GenF_Belt301','0']}", "savePlayerLook look=LOOK")]
    [InlineData("buy Gender", "savePlayerLook look=LOOK")]
    [InlineData("buy PetClothesShop addit={'petIndex':0,'forBuying':{'Hat':'PetHat1'}}", "savePetLook petIndex=0 look={'Skin':['PetSkin7','0']}")]
    public async Task An_older_look_that_comes_late_undoes_nothing_that_was_bought(string purchase, string look)
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        test.Play(ann, bob, purchase + " requestTime=6");
        string[] Worn() => [test.Saved(ann)["look"]!.ToJsonString(), test.Saved(ann)["pets"]!.ToJsonString()];
        string[] bought = Worn();
        test.Play(ann, bob, look + " requestTime=5");
        Assert.Equal(bought, Worn());
        test.Play(ann, bob, look + " requestTime=7");
        Assert.NotEqual(bought, Worn());
    }

    /// <summary>Somebody plays twice, and one of the games was offline.</summary>
    [Theory]
    [InlineData("saveRoom roomNumber=0 interior=ROOM", "saveRoom roomNumber=0 interior={'Furniture':{}}")]
    [InlineData("savePlayerLook look=LOOK", "savePlayerLook look={'Skin':['GenM_GenF_Skin1','0']}")]
    [InlineData("saveStatus status=new", "saveStatus status=old")]
    public async Task What_another_game_has_changed_since_stays(string newer, string older)
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        test.Play(ann, bob, "buy Furniture/Sofa/Sofa3", newer + " requestTime=6");
        string[] Kept() => [.. new[] { "interiorUnity", "look", "status" }.Select(part => $"{test.Saved(ann)[part]?.ToJsonString()}")];
        string[] kept = Kept();
        test.Play(ann, bob, older + " requestTime=5");
        Assert.Equal(kept, Kept());
        test.Play(ann, bob, older + " requestTime=7");
        Assert.NotEqual(kept, Kept());
    }

    [Fact]
    public async Task What_is_saved_after_the_machines_clock_was_set_back_counts()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Play(ann, bob, "saveStatus status=before");
        test.Pass(-3600);
        foreach (string status in (string[])["first", "second"])
        {
            test.Play(ann, bob, "saveStatus status=" + status);
            Assert.Equal(status, (string?)test.Saved(ann)["status"]);
        }
    }

    /// <param name="before">What leads to the deed.</param>
    /// <param name="deed">Its message comes again when it is over.</param>
    /// <param name="end">What ends it.</param>
    /// <param name="heard">What Bob hears then.</param>
    [Theory]
    [InlineData("addFriendRequest userID=BOB", "bob confirmAddFriend userID=ANN", "deleteFriend friendID=BOB", "orderRefused")]
    [InlineData("addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN; CLOSE; requestEngagementWedding userID=BOB mode=engagement",
        "bob wedding userID=ANN", "divorce", "orderRefused")]
    [InlineData("bob buy Potions//C_Increase", "bob useIt thingName=C_Increase", "bob deleteEffect effectName=C_Increase", "orderRefused")]
    [InlineData("addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN", "bob deleteFriend friendID=ANN",
        "addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN", "friendWasDeleted")]
    public async Task What_is_over_is_not_told_as_new_when_it_comes_again(string before, string deed, string end, string heard)
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, account => account.State["gender"] = "GenF");
        test.Change(bob, account => account.State["gender"] = "GenM");
        test.Play(ann, bob, [.. before.Split("; "), deed + " deed=5", .. end.Split("; ")]);
        string ended = test.Saved(bob).ToJsonString();
        Assert.Equal(heard, test.Overhear(bob, () => test.Play(ann, bob, deed + " deed=5")));
        Assert.Equal(ended, test.Saved(bob).ToJsonString());
    }

    /// <summary>A line can hang for a minute, or be away for an evening while the other one is there.</summary>
    [Theory]
    [InlineData("saveStatus status=away", 0)]
    [InlineData("trackQuestEvent event=pasteFurnitureAction", 60)]
    public async Task What_was_given_is_known_again_however_much_was_done_since(string then, int minutes)
    {
        const string Parcel = "sendPackage IDForSend=BOB gifts={'C_Nails':1} deed=5";
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, account =>
        {
            Tale.Provide(account);
            QuestBook.Enter(account, "main", "18");
        });
        test.Play(ann, bob, Parcel);
        test.Pass(minutes * 60);
        test.Play(ann, bob, [.. Enumerable.Range(6, 60).Select(deed => $"{then} deed={deed}")]);
        string known = test.Saved(ann).ToJsonString();
        test.Overhear(ann, () => test.Play(ann, bob, Parcel));
        Assert.Equal(known, test.Saved(ann).ToJsonString());
    }
}
