/*
 * Relays what a player writes, or the sticker picked, to the shared place the player is in. The
 * two handlers check only their own input; Say applies the conditions common to both, builds the
 * message and hands it to the place. Texts are also logged.
 */
using System.Text.RegularExpressions;

namespace Pelmora.LocalWorld;

/// <summary>Texts and stickers above people's heads.</summary>
internal sealed partial class ChatCommands(World world) : Commands(world)
{
    /// <summary>
    /// Counted in UTF-16 units after trimming, so many emoji take two.
    /// </summary>
    internal const int LongestText = 300;

    [OnMultiplayer("sendText")]
    private void Text(Player from, JsonObject message)
    {
        string text = message.Text("text").Trim();
        if (text.Length is > 0 and <= LongestText)
        {
            Say(from, message, "incomingText", ("text", text));
        }
    }

    [OnMultiplayer("sendSticker")]
    private void Sticker(Player from, JsonObject message)
    {
        string sticker = message.Text("sticker");
        string pack = message.Text("stickersName");
        if (Names.IsPlain(sticker) && (pack.Length == 0 || Names.IsPlain(pack)))
        {
            Say(from, message, "incomingSticker", ("sticker", sticker), ("stickersName", pack));
        }
    }

    private void Say(Player from, JsonObject message, string command, params (string Name, string Value)[] members)
    {
        // The place is tested first because Silenced also sends a notice: outside a shared place a
        // muted player gets none.
        if (from.Place is not { IsShared: true } place || Silenced(from))
        {
            return;
        }

        var news = new JsonObject { ["command"] = command, ["id"] = from.Id, ["nickname"] = from.Account.Nickname };
        foreach ((string name, string value) in members)
        {
            news[name] = value;
        }

        news["serverTime"] = Now;
        string color = message.Text("color");
        // "FF8800" passes, "#FF8800" does not; a refused colour is left out and the message still
        // goes.
        if (Color().IsMatch(color) && (from.WasSubscriber || PeopleTables.Subscriptions(from.Account).Count > 0))
        {
            news["color"] = color;
        }

        place.TellAll(news);
        if (command == "incomingText")
        {
            // Relies on Text passing the words as the first member.
            World.ChatLog.Keep(place, from, members[0].Value);
        }
    }

    private bool Silenced(Player from)
    {
        // Any "muted" object silences; the notice carries the time left, so an end of 1000 at 940
        // gives 60.
        if (from.Account.StateReader.Copy("muted") is not JsonObject muted)
        {
            return false;
        }

        from.Tell(new JsonObject
        {
            ["command"] = "You have disabled chat for",
            ["text"] = "You have disabled chat for",
            ["time"] = muted.Number("time") - Now,
            ["reason"] = Json.Write(muted.Section("reason")),
            ["comment"] = muted.Text("comment"),
        });
        return true;
    }

    [GeneratedRegex(@"^[0-9A-Fa-f]{6}\z")]
    private static partial Regex Color();
}
