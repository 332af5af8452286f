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
        GameTables.Windows.Register<LocationKick>();
        GameTables.Windows.Register<BlocksWindow>();
        GameTables.Windows.Register<Complaint>();
        GameTables.Windows.Register<Administration>();
        GameTables.Windows.Register<AdminComplaints>();
        GameTables.Windows.Register<AdminChatLog>();
        GameTables.Windows.Register<BanReason>();
        GameTables.Windows.Register<MuteReason>();
        GameTables.Windows.Register<FriendsList>();
        GameTables.Windows.Register<DeleteFriendConf>();
        GameTables.Windows.Register<FriendsListForSend>();
        GameTables.Windows.Register<RequestConsumablesFriends>();
        GameTables.Windows.Register<Mailbox>();
        GameTables.Windows.Register<RequestConsumables>();
        GameTables.Windows.Register<GiveConsumableWindow>();
    }
}
