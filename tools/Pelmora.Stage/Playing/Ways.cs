namespace Pelmora.Stage;

/// <summary>How a player gets to each kind of place.</summary>
internal static class Ways
{
    /// <summary>Asks the world for a place, by the name of its script. What the world doesn't know is entered without asking.</summary>
    /// <param name="host">Tells whose home to visit.</param>
    /// <param name="takeUp">Gives the player a profession, without which nobody is let into its workplace.</param>
    public static void Ask(string place, Func<string> host, Action<string> takeUp)
    {
        switch (place)
        {
            case "Home":
                Places.GoHome();
                break;
            case "AnotherPlayerHome":
                Places.GoToRoom(host());
                break;
            case "LumkoHome":
                SocketMultiplayer.Ask("connectToLumkoHome");
                break;
            case "Easter":
                Places.GoToEvent();
                break;
            case [.. var calling, 'J', 'o', 'b']:
                takeUp(calling.ToLowerInvariant());
                SocketMultiplayer.Ask("connectToJob", ("location", place));
                break;
            case var _ when LocalWorld.PublicLocation.Find(place) is not null:
                Places.GoToPublic(place);
                break;
            default:
                Main.instance.Travel(place);
                break;
        }
    }
}
