namespace Pelmora.Client;

/// <summary>A location or room that a player has opened for others, as the server lists it.</summary>
internal sealed class LocationRow(Json row)
{
    public string Title => row.TextOf("locationUserName");

    public string Owner => row.TextOf("nickname");

    /// <summary>The public place that it is a copy of, or "Home".</summary>
    public string Location => row.TextOf("location");

    public int Rating => row.IntOf("rating");

    public long SecondsLeft => row.LongOf("time") - GameManager.instance.m_time;

    public bool IsLocked => row.Has("passMD5");

    public bool IsOwn => row.TextOf("id") == GameManager.user_id;

    /// <summary>The rows of a list that haven't run out, best first. Each element of the list is a text with several rows in it.</summary>
    public static IEnumerable<LocationRow> Read(Json list) => list
        .SelectMany(text => Json.TryParse(text.Text, out Json? rows) ? rows : [])
        .Where(row => row.IsObject && row.Has("locationUserName"))
        .Select(row => new LocationRow(row))
        .Where(row => row.SecondsLeft >= 1)
        .OrderByDescending(row => row.Rating);

    public bool Matches(string search) => Title.Mentions(search) || Owner.Mentions(search);

    public void AskToEnter()
    {
        switch (row.TextOf("locationType"))
        {
            case "location":
                SocketMultiplayer.Ask("connectToLocation", ("locationName", Copy("location")), ("locationID", Copy("locationID")));
                break;
            case "room":
                SocketMultiplayer.Ask("connectToRoom", ("room", Copy("id")), ("roomID", row.TextOf("locationID") + "1"));
                break;
        }
    }

    private Json Copy(string member) => row.Find(member)?.Clone() ?? "";
}
