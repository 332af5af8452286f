namespace Pelmora.Client;

/// <summary>Who is in a place of the player's own.</summary>
public sealed class LocationKick : GuestWindow
{
    protected override IEnumerator Build()
    {
        yield return Panel("LocationKickWindow");
        Sheet("HomeKickGUI");
        OrderedDictionary<string, string> guests = Guests();
        var layout =
            new PageLayout((24, 44), (413, 510)) { Rows = 16, First = (23, 480), Step = (0, 32), Slide = (0, 512), Scrolls = true };
        Paged<string>(layout, (id, cell) => KickTool(Row(cell, id, guests[id]), id), name: "guests")
            .Arrows(Arrow((211, 556), Pointing.Up), Arrow((211, 5), Pointing.Down))
            .WhenEmpty(Nobody("NoGuests", (60, 280)))
            .Show(guests.Keys);
        Cross((431, 596));
    }

    protected override void SendKick(string id) => SocketMultiplayer.SendHere("kickFrom", ("userID", id));
}
