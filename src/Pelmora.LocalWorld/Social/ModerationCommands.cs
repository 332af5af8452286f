using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>Complaints, bans and mutes, personal blocks, and who may come into a home.</summary>
internal sealed class ModerationCommands(World world) : Commands(world)
{
    private const int ComplaintRest = 900;
    internal const int LongestComment = 320;
    private const int CommentLines = 12;
    private const int HistoryKept = 200;

    /// <summary>Of the complaints about one player. Each keeps the chat of its place, and they lie in that player's account.</summary>
    internal const int ComplaintsKept = 30;

    private static readonly string[] knownReasons =
    [
        "nickname", "flood chatting or interactive", "profile status", "spam", "obscene language", "insults", "other",
        "offensive language", "flood chatting",
    ];

    [OnData("complaint"), Awaited, Once]
    private void Complain(Player from, JsonObject message)
    {
        if (World.Accounts.Find(message.Text("complaintID")) is not { } target || target == from.Account
            || Reasons(message.Object("complaints")) is not { Count: > 0 } reasons)
        {
            return;
        }

        if (from.Account.Own.Number("complainedAt") + ComplaintRest > Now)
        {
            from.TellData(new JsonObject { ["command"] = "complaintBadTime" });
            return;
        }

        from.Account.Own["complainedAt"] = Now;
        string place = from.Place?.Id ?? "";
        var complaint = new JsonObject
        {
            ["nickname"] = from.Account.Nickname,
            ["id"] = from.Id,
            ["complaints"] = reasons,
            ["comment"] = Comment(message),
            ["time"] = Now,
            ["locationID"] = place,
            ["chatTime"] = Names.Tidy(message.Text("serverTime"), 20),
        };
        target.Own.List("complaints").Add(complaint);

        // The chat as it was then: nobody has to hope that it is still there when a moderator looks.
        target.Own.Section("complaintLogs")[LogKey(complaint.Text("time"), place)] = World.ChatLog.Of(place);
        ForgetOldComplaints(target);
        from.TellData(new JsonObject { ["command"] = "complaintSuccessed" });
    }

    /// <summary>Keeps the newest. A chat may belong to several, and goes with the last of them.</summary>
    public static void ForgetOldComplaints(Account target)
    {
        if (target.OwnReader.Copy("complaints") is not JsonArray { Count: > ComplaintsKept })
        {
            return;
        }

        JsonArray complaints = target.Own.List("complaints");
        complaints.RemoveRange(0, complaints.Count - ComplaintsKept);
        HashSet<string> kept = [.. complaints.OfType<JsonObject>().Select(c => LogKey(c.Text("time"), c.Text("locationID")))];
        JsonObject logs = target.Own.Section("complaintLogs");
        foreach (string old in logs.Select(log => log.Key).Where(key => !kept.Contains(key)).ToList())
        {
            logs.Remove(old);
        }
    }

    [OnData("getAdminComplaints")]
    private void Complaints(Player from, JsonObject message)
    {
        if (!MayJudge(from))
        {
            return;
        }

        var open = new JsonObject();
        var history = new JsonArray();
        foreach (Account account in World.Accounts.All)
        {
            if (account.OwnReader.Copy("complaints") is JsonArray { Count: > 0 } complaints)
            {
                open[account.Id] = new JsonObject { ["nickname"] = account.Nickname, ["reason"] = complaints };
            }
        }

        foreach (JsonNode? entry in World.Accounts.All.SelectMany(a => a.OwnReader.Copy("history") as JsonArray ?? [])
            .OrderBy(e => (e as JsonObject).Number("at")))
        {
            history.Add(entry.Copy());
        }

        from.TellData(
            new JsonObject { ["command"] = "successedGetAdminComplaints", ["complaints"] = open, ["historyComplaints"] = history });
    }

    [OnData("removeComplaint"), Once]
    private void Close(Player from, JsonObject message)
    {
        if (MayJudge(from, asAdmin: true) && World.Accounts.Find(message.Text("complaintID")) is { } target)
        {
            target.Own.Remove("complaints");
            target.Own.Remove("complaintLogs");
            from.TellData(new JsonObject { ["command"] = "successedRemoveComplaint" });
        }
    }

    [OnData("getChatLog")]
    private void Log(Player from, JsonObject message)
    {
        if (MayJudge(from))
        {
            string key = LogKey(message.Text("complaintTime"), message.Text("locationID"));
            string log = World.Accounts.All.Select(a => (a.OwnReader.Copy("complaintLogs") as JsonObject).Text(key))
                .FirstOrDefault(l => l.Length > 0) ?? "";
            from.TellData(new JsonObject { ["command"] = "successedGetChatLog", ["log"] = log });
        }
    }

    [OnMultiplayer("ban"), Awaited, Once]
    private void Ban(Player from, JsonObject message) => Punish(
        from, message, "banTime", "Ban", "successedBanned", (target, time, reason, comment) =>
    {
        if (World.Find(target.Id) is { } present)
        {
            present.Tell(new JsonObject
            {
                ["command"] = "youHasBeenBanned",
                ["reason"] = reason.Copy(),
                ["comment"] = comment,
                ["time"] = time,
            });
            World.Places.Leave(present);
        }

        target.State["banned"] = new JsonObject { ["reason"] = Json.Write(reason), ["comment"] = comment, ["time"] = Now + time };
    });

    [OnMultiplayer("mute"), Awaited, Once]
    private void Mute(Player from, JsonObject message) => Punish(
        from, message, "muteTime", "Silence", "successedMuted", (target, time, reason, comment) =>
    {
        target.State["muted"] = new JsonObject { ["reason"] = reason.Copy(), ["comment"] = comment, ["time"] = Now + time };
        World.Find(target.Id)?.Tell(new JsonObject { ["command"] = "youHasBeenMuted" });
    });

    /// <summary>Comes every ten seconds once somebody was muted. A mute ends by the world's own clock, before any command.</summary>
    [OnData("decreaseMute")]
    private void DecreaseMute(Player from, JsonObject message)
    {
    }

    /// <summary>A player's own block: nobody else notices it.</summary>
    [OnData("mute"), Awaited, Once]
    private void Block(Player from, JsonObject message)
    {
        if (World.Accounts.Find(message.Text("userID")) is { } other && other != from.Account)
        {
            var entry = new JsonObject { ["nickname"] = other.Nickname, ["look"] = other.LookText };
            from.Account.State.Section("mutedList")[other.Id] = entry;
            from.TellData(new JsonObject { ["command"] = "successfullMutedByUser", ["userID"] = other.Id, ["mutedData"] = entry.Copy() });
        }
    }

    [OnData("deleteMuted"), Awaited, Once]
    private void Unblock(Player from, JsonObject message)
    {
        JsonObject muted = from.Account.State.Section("mutedList");
        JsonArray removed = [.. message.Items("value").Select(id => id.Text()).Where(muted.Remove)];
        from.TellData(new JsonObject { ["command"] = "successfullDeletedFromMuted", ["deleteFromMutedList"] = removed });
    }

    [OnData("saveHomeSettingHome"), Awaited]
    private void HomeSettings(Player from, JsonObject message)
    {
        var blackList = new JsonObject();
        foreach ((string id, _) in message.Object("blackList") ?? [])
        {
            if (World.Accounts.Find(id) is { } unwelcome && unwelcome != from.Account)
            {
                blackList[id] = unwelcome.Nickname;
            }
        }

        from.Account.State["blackList"] = blackList;
        from.Account.State["denyAccess"] = message.Text("denyAccess") == "1" ? "1" : "0";
        from.TellData(new JsonObject { ["command"] = "successfulHomeSettingsSaved" });
    }

    [OnMultiplayer("kickFrom")]
    private void Kick(Player from, JsonObject message)
    {
        if (from.Place?.Owner == from.Account && from.Beside(message.Text("userID")) is { } guest)
        {
            World.Places.Leave(guest);
            guest.Tell(new JsonObject { ["command"] = "youHasBeenKicked" });
        }
    }

    private void Punish(
        Player from, JsonObject message, string timeMember, string type, string reply, Action<Account, int, JsonObject, string> act)
    {
        if (!MayJudge(from))
        {
            return;
        }

        if (World.Accounts.Find(message.Text("userID")) is not { } target
            || message.Whole(timeMember, 1, int.MaxValue) is not { } time || Reasons(message.Object("reason")) is not { Count: > 0 } reason)
        {
            Refuse(message, "nobody to punish, or no time or reason");
            return;
        }

        if (Rights(target).Length > 0)
        {
            Deny(from, "moderator");
            return;
        }

        string comment = Comment(message);
        act(target, time, reason, comment);
        JsonArray history = target.Own.List("history");
        history.Add(new JsonObject
        {
            ["at"] = Now,
            ["date"] = GameTime.ClockAt(Now).ToString("dd.MM.yyyy HH:mm", CultureInfo.InvariantCulture),
            ["nickname"] = target.Nickname,
            ["id"] = target.Id,
            ["type"] = type,
            ["time"] = time,
            ["adminName"] = from.Account.Nickname,
            ["reason"] = reason.Copy(),
            ["comment"] = comment,
        });
        if (history.Count > HistoryKept)
        {
            history.RemoveAt(0);
        }

        // One shows the notice, the other closes the desk.
        from.Tell(new JsonObject { ["command"] = reply });
        from.TellData(new JsonObject { ["command"] = reply });
    }

    private static string Rights(Account account) => account.StateReader.Text("adminRights");

    /// <summary>Whoever has lost the right still has the desk's button until the next start, and is told.</summary>
    private static bool MayJudge(Player player, bool asAdmin = false)
    {
        string rights = Rights(player.Account);
        bool may = rights == "admin" || (rights == "moderator" && !asAdmin);
        if (!may)
        {
            Deny(player, "rights");
        }

        return may;
    }

    private static void Deny(Player player, string why) => player.Tell(new JsonObject { ["command"] = "deskRefused", ["why"] = why });

    private static string Comment(JsonObject message) => Names.TidyLines(message.Text("comment"), LongestComment, CommentLines);

    /// <summary>Two complaints can come in the same second from different places.</summary>
    private static string LogKey(string time, string place) => $"{time} {place}";

    /// <summary>The ticked reasons and nothing else: they are kept in somebody else's account.</summary>
    private static JsonObject Reasons(JsonObject? ticked) =>
        Json.Table((ticked ?? []).Select(reason => reason.Key).Where(knownReasons.Contains), "1");
}
