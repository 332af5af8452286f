namespace Pelmora.Stage;

/// <summary>Friends, gifts and visits.</summary>
internal sealed class SocialSamples : Samples
{
    protected override Sample[] Windows =>
    [
        new("GiftValentine", stage =>
        {
            stage.Travel("AnotherPlayerHome");
            stage.Open<GiftValentine>(window => window.receiverID = Mira);
        }),
    ];

    protected override void Provide(Account player, LocalWorld.World world)
    {
        foreach (string friend in (string[])[Mira, Tobias])
        {
            LocalWorld.FriendCommands.Befriend(player, world.Accounts.Find(friend)!);
            LocalWorld.FriendCommands.Befriend(world.Accounts.Find(friend)!, player);
        }

        Set(player, """{"rating": 510, "likes": 12, "status": "Back after tea.", "blackList": {"200000001": "Grumbler"}}""");
    }
}
