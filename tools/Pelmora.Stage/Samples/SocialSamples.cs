/*
 * Shows friends, gifts, the mailbox and requests between players. Provide makes two friends and
 * fills the mailbox from six senders, and the samples for empty lists open the same windows with
 * that part of the state left out. Mira and Tobias are the other side in most samples, so both
 * must exist in the world.
 */
namespace Pelmora.Stage;

/// <summary>Friends, gifts and visits.</summary>
internal sealed class SocialSamples : Samples
{
    protected override Sample[] Windows =>
    [
        new("GiftValentine", stage =>
        {
            // The valentine is given on a visit, so the journey to the other home comes first.
            stage.Travel("AnotherPlayerHome");
            stage.Open<GiftValentine>(window => window.receiverID = Mira);
        }),
        Window<FriendsList>(),
        Tapped<FriendsList>("delete", "DeleteFriend"),
        new("FriendsList.nobody", stage => Without("friendsList", () => stage.Open<FriendsList>())),
        Window<DeleteFriendConf>(window => window.nickname = "Mira"),
        Window<Mailbox>(),
        new("Mailbox.empty", stage => Without("mailbox", () => stage.Open<Mailbox>())),
        Window<RequestConsumables>(window => window.userID = Mira),
        new("RequestConsumables.locked", stage =>
        {
            // The request is recorded on the friend's side, under the player's id and with the
            // present time, so the window opens for someone who has just been asked.
            stage.InWorld((player, world) =>
                world.Accounts.Find(Tobias)!.Own["askedBy"] = new System.Text.Json.Nodes.JsonObject { [player.Id] = world.Now });
            stage.Open<RequestConsumables>(window => window.userID = Tobias);
        }),
        Window<GiveConsumableWindow>(window =>
            window.requestCons = new Json { { Mira, new Json { { "con", "C_Thread" }, { "nick", "Mira" } } } }),
    ];

    protected override void Provide(Account player, LocalWorld.World world)
    {
        foreach (string friend in (string[])[Mira, Tobias])
        {
            // Friendship is entered from both sides, since one call takes the players in one order
            // only.
            LocalWorld.FriendCommands.Befriend(player, world.Accounts.Find(friend)!);
            LocalWorld.FriendCommands.Befriend(world.Accounts.Find(friend)!, player);
        }

        for (int i = 1; i <= 6; i++)
        {
            // The numbers 1 to 6 give the ids 100000101 to 100000106. The sender's number is also
            // the count of glue, so the third gift holds 3 glue and 12 fur, and no two gifts are
            // alike.
            Account sender = world.Accounts.Find($"10000010{i}")!;
            LocalWorld.GiftCommands.Post(world, player, sender.Nickname, sender.Id, sender.LookText,
                new() { ["C_Glue"] = i, ["C_Fur"] = 12 });
        }

        Set(player, """{"rating": 510, "likes": 12, "status": "Back after tea.", "blackList": {"200000001": "Grumbler"}}""");
    }
}
