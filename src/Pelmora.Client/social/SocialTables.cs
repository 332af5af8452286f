namespace Pelmora.Client;

internal static class SocialTables
{
    public static void Fill()
    {
        GameTables.Windows.Register<Profile>();
        GameTables.Windows.Register<VisitCard>();
        GameTables.Windows.Register<Divorce>();
        GameTables.Windows.Register<ChangeNickname>();
        GameTables.Windows.Register<ChangeGender>();
        GameTables.Windows.Register<TopPlayers>();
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
