namespace Pelmora.Stage;

/// <summary>How a player gets to each kind of place.</summary>
internal static class Ways
{
    public static void Ask(StagedGame stage, string place)
    {
        switch (place)
        {
            case "Home":
                SocketMultiplayer.Send("connectToRoom", ("room", GameManager.user_id));
                break;
            case "AnotherPlayerHome":
                SocketMultiplayer.Send("connectToRoom", ("room", Samples.Mira));
                break;
            case "LumkoHome":
                SocketMultiplayer.Send("connectToLumkoHome");
                break;
            case "Easter":
                SocketMultiplayer.Send("connectToEventLocation");
                break;
            case [.. var calling, 'J', 'o', 'b']:
                string profession = calling.ToLowerInvariant();
                stage.InWorld((account, _) => account.State["currentProfessionUnity"] = profession);
                GameManager.initializationData["currentProfessionUnity"] = profession;
                SocketMultiplayer.Send("connectToJob", ("location", place));
                break;
            case var _ when LocalWorld.PublicLocation.Find(place) is not null:
                SocketMultiplayer.Send("connectToFreeLocation", ("location", place));
                break;
            default:
                Main.instance.Travel(place);
                break;
        }
    }
}
