namespace Pelmora.Client;

/// <summary>Where the player is, as the server names the place.</summary>
public static class Whereabouts
{
    /// <summary>In a home it is the id of the owner.</summary>
    public static string ID => State.TextOf("locationID");

    public static string Name => State.TextOf("locationName");

    /// <summary>"room", "location", "job", "LumkoHome" or "EventLocation".</summary>
    public static string Type => State.TextOf("locationType");

    public static bool IsOwnHome => ID == GameManager.user_id;

    /// <summary>Adds the place to a message that the others there are to hear.</summary>
    public static Json Stamp(Json message)
    {
        foreach (string member in (ReadOnlySpan<string>)["locationID", "locationName", "locationType"])
        {
            message[member] = State.Find(member)?.Clone() ?? "";
        }

        return message;
    }
}
