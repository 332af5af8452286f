namespace Pelmora.Client;

/// <summary>What both chats send, and how they read the notice that the player's chat is off.</summary>
internal static class ChatMessages
{
    /// <summary>The world passes no longer line on.</summary>
    public const int LongestText = 300;

    public const string ChatIsOff = "You have disabled chat for";

    /// <summary>Nobody listens at Lumko's, nor in the places that one has to oneself.</summary>
    public static bool PlaceHasChat => Whereabouts.Type is not ("LumkoHome" or "EventLocation");

    public static bool IsMuted(string id) => State.Find("mutedList")?.Has(id) == true;

    public static void SendText(string text, Color? color)
    {
        Json message = Begin("sendText");
        message["text"] = text;
        message["language"] = GameManager.language;
        AddColor(message, color);
        SocketMultiplayer.SendJson(message);
    }

    public static void SendSticker(int number, string pack, Color? color, bool colorFirst)
    {
        Json message = Begin("sendSticker");
        message["sticker"] = $"{number}";
        AddColor(message, colorFirst ? color : null);
        message["stickersName"] = pack;
        AddColor(message, colorFirst ? null : color);
        SocketMultiplayer.SendJson(message);
    }

    /// <summary>For how long and why a moderator has switched the player's chat off.</summary>
    public static string WhyChatIsOff(Json notice)
    {
        string time = Duration.InFull(notice.LongOf("time")).TrimEnd();
        string opening = $"{Shared.Text(notice.TextOf("text"))} {time} {Shared.Text("for reason")}:";
        string comment = notice.TextOf("comment");
        return Reasons.Line(opening, Reasons.Parse(notice.TextOf("reason")))
            + (comment.Length > 0 ? $". {Shared.Text("Comment")}: {comment}" : "");
    }

    private static Json Begin(string command)
    {
        Json message = Whereabouts.Stamp(new Json { { "command", command } });
        message["nickname"] = Me.Nickname;
        return message;
    }

    private static void AddColor(Json message, Color? color)
    {
        if (color is { } picked)
        {
            message["color"] = picked.ToHex();
        }
    }
}
