namespace Pelmora.Client;

internal static class SocialTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<HomeKick>();
        GameTables.Windows.Register<FriendsList>();
        GameTables.Windows.Register<DeleteFriendConf>();
        GameTables.Windows.Register<FriendsListForSend>();
        GameTables.Windows.Register<RequestConsumablesFriends>();
        GameTables.Windows.Register<Mailbox>();
        GameTables.Windows.Register<RequestConsumables>();
        GameTables.Windows.Register<GiveConsumableWindow>();
    }
}
