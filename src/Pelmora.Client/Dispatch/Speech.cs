namespace Pelmora.Client;

/// <summary>Speech bubbles and stickers over avatars. The chats keep their logs themselves.</summary>
internal static class Speech
{
    public static void Register(CommandTable multiplayer)
    {
        multiplayer.Now("incomingText", message => Hear(message, avatar =>
            avatar.showText(ChatLine.Sanitize(message["text"].Text, ChatMessages.LongestText))));
        multiplayer.Now("incomingSticker", message => Hear(message, avatar =>
            avatar.ShowSticker(message["sticker"].Text, message.TextOf("stickersName", "RedPanda"))));
    }

    /// <summary>Messages of blocked players aren't shown.</summary>
    private static void Hear(Json message, Action<Player> say)
    {
        string id = message["id"].Text;
        if (!ChatMessages.IsMuted(id) && People.Avatar(id) is { } avatar)
        {
            say(avatar);
        }
    }
}
