namespace Pelmora.Client;

/// <summary>Bans, mutes and refusals.</summary>
internal static class Moderation
{
    public static void Enter(CommandTable multiplayer)
    {
        multiplayer.Later("youHasBeenBanned", message =>
        {
            YouHasBeenBanned notice = Main.instance.importantNotificationsContainer.Add<YouHasBeenBanned>();
            notice.reason = message["reason"];
            notice.comment = message["comment"].Text;
            notice.time = GameManager.instance.m_time + message["time"].Int;
            Main.RemoveStartScreen();
        });
        multiplayer.Later("youHasBeenMuted", _ =>
        {
            Main.instance.startMuteCountdown();
            Notices.Show("youHasBeenMuted");
        });
        multiplayer.Now("successedBanned", _ => Notices.Show("successedBanned"));
        multiplayer.Now("successedMuted", _ => Notices.Show("successedMuted"));
        multiplayer.Now("denyToInteractionUser", _ => Notices.Show("denyToInteractionUser"));
    }
}
