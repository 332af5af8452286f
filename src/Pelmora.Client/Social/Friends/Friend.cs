using System.Globalization;

namespace Pelmora.Client;

/// <summary>An entry of the player's friends, which the state keeps in the order in which every list shows them.</summary>
public sealed record Friend(string ID, Json Entry)
{
    private const int HighestLevel = 5;

    public static IEnumerable<Friend> All => List.Names.Select(id => new Friend(id, List[id]));

    public string Nickname => ChatLine.Sanitize(Entry.TextOf("nickname"));

    public Look Look => Look.From(Entry.TextOf("look"));

    private static Json List => PlayerState.Section("friendsList");

    public static bool Is(string userID) => List.Has(userID);

    /// <summary>Asks somebody to be friends.</summary>
    public static void Ask(string userID)
    {
        if (Is(userID))
        {
            Notices.Show("AlreadyFriends");
        }
        else
        {
            SocketMultiplayer.AskPlayer("addFriendRequest", "friendRequest", ("userID", userID));
        }
    }

    /// <summary>How close the player is to somebody, from 1 to 5.</summary>
    public static int LevelOf(string userID) =>
        double.TryParse(PlayerState.Section("relationships").TextOf(userID), CultureInfo.InvariantCulture, out double level) && level >= 1
            ? (int)Math.Min(level, HighestLevel)
            : 1;

    /// <summary>No talk and no gift brings the two any closer.</summary>
    public static bool IsClosest(string userID) => LevelOf(userID) == HighestLevel;

    /// <summary>Of somebody who is here, the place knows name and clothes better than the list.</summary>
    public void Refresh()
    {
        if (Presence.Find("look", ID) is { } look)
        {
            Entry["nickname"] = Presence.Nickname(ID);
            Entry["look"] = look.IsObject ? look.Write() : look.Text;
        }
    }

    public void Delete()
    {
        List.Remove(ID);
        SocketDataCommunication.Send("deleteFriend", ("friendID", ID));
    }
}
