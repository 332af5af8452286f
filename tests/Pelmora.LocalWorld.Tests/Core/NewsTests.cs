/*
 * Checks that news which one player causes for another is told once, even when the line over which
 * it should go is lost. The theory plays a script up to a deed, lets Bob do the deed while Ann is
 * away or still connected, and then brings her back twice: the first return must hear the news and
 * the second must not. The other two tests cover a line that is replaced without being closed, and
 * two equal parcels whose news must differ.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

/// <summary>
/// What Bob does for Ann she hears once, also if she is away, or if her line and the world die in that moment: nobody knows then whether
/// she has heard it.
/// </summary>
public sealed class NewsTests
{
    /// <param name="before">What leads to it.</param>
    [Theory]
    [InlineData("addFriendRequest userID=BOB", "bob denyAddFriend userID=ANN", "denyAddFriend")]
    [InlineData("addFriendRequest userID=BOB", "bob confirmAddFriend userID=ANN", "friendWasAdded")]
    [InlineData("FRIENDS; requestEngagementWedding userID=BOB mode=engagement", "bob denyWedding userID=ANN", "denyWedding")]
    [InlineData("FRIENDS; requestEngagementWedding userID=BOB mode=engagement", "bob wedding userID=ANN", "successfullEngagement")]
    [InlineData("FRIENDS; requestEngagementWedding userID=BOB mode=engagement; bob wedding userID=ANN", "bob divorce", "divorce")]
    [InlineData("requestCons userID=BOB consumableName=C_Nails", "bob giveCons userID=ANN consumableName=C_Nails", "haveGift")]
    [InlineData("updateTime", "bob sendPackage IDForSend=ANN gifts={'C_Nails':1}", "newMailPackage")]
    [InlineData("updateTime", "bob requestCons userID=ANN consumableName=C_Nails", "requestCons")]
    [InlineData("addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN; upRelationships userID=BOB action=talking; "
        + "upRelationships userID=BOB action=talking; upRelationships userID=BOB action=talking",
        "bob sendPackage IDForSend=ANN gifts={'C_Nails':1}", "relationshipUpped")]
    [InlineData("updateTime", "bob like userID=ANN", "youLiked")]
    [InlineData("updateTime", "bob giveValentineGift userID=ANN", "youValentined")]
    public async Task Whoever_could_not_hear_what_somebody_did_for_them_hears_it_once_when_they_are_back(
        string before, string deed, string news)
    {
        // Away means that the world has already forgotten Ann when Bob acts. Otherwise her client
        // is still connected then, and the news may go into a line that she never reads.
        foreach (bool isAway in new[] { true, false })
        {
            await using TestWorld test = await TestWorld.Start(Set);
            (Client ann, Client bob) = await test.Meet();
            test.Change(ann, account => account.State["gender"] = "GenF");
            test.Change(bob, account => account.State["gender"] = "GenM");
            test.Change(bob, Tale.Provide);
            // FRIENDS has to be written out before the split, because it stands for several steps:
            // "FRIENDS; requestEngagementWedding ..." becomes a request, Bob's yes, CLOSE and then
            // the proposal. Steps that begin with "bob" are his, the others Ann's.
            test.Play(ann, bob, before.Replace("FRIENDS", "addFriendRequest userID=BOB; bob confirmAddFriend userID=ANN; CLOSE").Split("; "));
            await ann.GoHome();
            if (isAway)
            {
                await ann.DisposeAsync();
                // Closing the client doesn't make the world notice at once, so the deed has to
                // wait until Ann can't be found any more.
                await test.Until(() => test.World.Find(ann.Id) is null);
            }

            test.Play(ann, bob, deed);
            await test.PassOn(Set);
            await using (Client back = await ann.Return(test.Server))
            {
                await back.Send(Home(ann));
                // Hear returns whichever of the two comes first. News that was lost, or that came
                // only after the room, would show up here as successfullyConnectedToRoom.
                Assert.Equal(news, Client.Text(await back.Hear(news, "successfullyConnectedToRoom"), "command"));
                // This question and its answer show that the client went on after the news, before
                // its line is dropped and the second return begins.
                await back.Ask("""{"command":"updateSubscriptions"}""", "updateSubscriptions");
            }

            await using Client later = await ann.Return(test.Server);
            await later.Send(Home(ann));
            Assert.Equal("successfullyConnectedToRoom", Client.Text(await later.Hear(news, "successfullyConnectedToRoom"), "command"));
        }

        // The day is fixed to Valentine's Day for the giveValentineGift case, and PassOn gets the
        // same function as Start so that the day holds after it too.
        static LocalWorldSettings Set(LocalWorldSettings settings) => settings with { Date = new(2023, 2, 14, 9, 0, 0, TimeSpan.Zero) };

        static string Home(Client player) => $$"""{"command":"connectToRoom","room":"{{player.Id}}"}""";
    }

    /// <summary>Nobody has noticed yet that the line is dead.</summary>
    [Fact]
    public async Task News_that_went_into_a_dead_line_is_told_again_over_the_next_one()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        // Ann's first client is neither closed nor read, so only the line that comes next can show
        // whether the like was kept for her.
        test.Play(ann, bob, "bob like userID=ANN");
        await using Client back = await ann.Return(test.Server);
        await back.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        Assert.Equal("youLiked", Client.Text(await back.Hear("youLiked", "successfullyConnectedToRoom"), "command"));
    }

    /// <summary>A game leaves out news that it has shown already.</summary>
    [Fact]
    public async Task A_parcel_that_comes_when_the_news_of_another_one_may_not_have_arrived_is_news_of_its_own()
    {
        // Both parcels come from the same words, so nothing in the deed itself tells them apart.
        const string Parcel = "bob sendPackage IDForSend=ANN gifts={'C_Nails':1}";
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(bob, Tale.Provide);
        test.Play(ann, bob, Parcel);
        JsonObject first = await ann.Hear("newMailPackage");
        await ann.DisposeAsync();
        await test.Until(() => test.World.Find(ann.Id) is null);
        test.Play(ann, bob, Parcel);
        await using Client back = await ann.Return(test.Server);
        await back.Send($$"""{"command":"connectToRoom","room":"{{ann.Id}}"}""");
        // The value under "news" has to differ, or the game would take the second parcel for the
        // first and leave it out.
        Assert.NotEqual(Client.Text(first, "news"), Client.Text(await back.Hear("newMailPackage"), "news"));
    }
}
