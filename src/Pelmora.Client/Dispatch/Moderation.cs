namespace Pelmora.Client;

/// <summary>Bans, mutes and refusals.</summary>
internal static class Moderation
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Later("youHasBeenBanned", message =>
            Main.instance.ShowBan(message["reason"], message.TextOf("comment"), GameManager.instance.m_time + message["time"].Long));
        multiplayer.Later("youHasBeenMuted", _ =>
        {
            Timers.instance.StartMuteCountdown();
            Notices.Show("youHasBeenMuted");
        });

        // The chat shows for how long and why, but it may be collapsed.
        multiplayer.Later(ChatMessages.ChatIsOff, _ => Notices.Show("youHasBeenMuted"));
        multiplayer.Now("successedBanned", _ => Notices.Show("successedBanned"));
        multiplayer.Now("successedMuted", _ => Notices.Show("successedMuted"));
        multiplayer.Now("deskRefused", message =>
            Notices.Show(message["why"].Text == "moderator" ? "ModeratorsAreSafe" : "NotAllowed"));
        multiplayer.Now("denyToInteractionUser", _ => Notices.Show("denyToInteractionUser"));
    }
}
