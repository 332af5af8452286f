using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// A client whose line is lost can't know whether its last messages have arrived, and sends them again, letter for letter. Meanwhile others
/// go on, and the world may have been started again.
/// </summary>
public sealed class RepetitionTests
{
    /// <param name="before">What leads to the deed.</param>
    /// <param name="deed">Its message comes twice.</param>
    /// <param name="since">Happens between the two times.</param>
    /// <param name="answer">Comes each time; empty for what has none.</param>
    /// <param name="isDueAgain">The same may then be done once more.</param>
    [Theory]
    [InlineData("selectProfession profession=cook; connectToJob location=CookJob", "endJob resultSalary=100", "updateTime",
        "successfullyCompletedJob", false)]
    [InlineData("playFindTwo gameIndex=0", "winFindTwo gameIndex=0", "playFindTwo gameIndex=0", "winFindTwo", true)]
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
        test.Play(ann, bob, deed + " requestTime=5");
        string first = await Answer();

        await test.PassOn(isKilled: true);
        await using Client annAgain = ann = await ann.Return(test.Server);
        await using Client bobAgain = bob = await bob.Return(test.Server);
        await ann.GoHome();
        await bob.Visit(ann);
        test.Play(ann, bob, since.Split("; "));
        string[] known = Known();
        test.Play(ann, bob, deed + " requestTime=5");
        Assert.Equal(first, await Answer());
        Assert.Equal(known, Known());

        test.Play(ann, bob, deed + " requestTime=6");
        Assert.Equal(isDueAgain, !known.SequenceEqual(Known()));

        string[] Known() => [test.Saved(ann).ToJsonString(), test.Saved(bob).ToJsonString()];

        async Task<string> Answer()
        {
            Client doer = deed.StartsWith("bob ", StringComparison.Ordinal) ? bob : ann;
            bool isSeen = Tale.IsSeenByOthers(deed.Replace("bob ", "").Split(' ')[0]);
            return answer.Length == 0 ? "" : (await (isSeen ? doer.Hear(answer) : doer.HearData(answer))).ToJsonString();
        }
    }

    [Fact]
    public async Task Two_games_that_are_won_in_the_same_words_both_pay_while_no_line_is_lost()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        for (int game = 0; game < 2; game++)
        {
            test.Play(ann, bob, "playFindTwo gameIndex=0");
            string before = test.Saved(ann).ToJsonString();
            test.Play(ann, bob, "winFindTwo gameIndex=0 requestTime=5");
            Assert.NotEqual(before, test.Saved(ann).ToJsonString());
        }
    }
}
