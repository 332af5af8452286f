namespace Pelmora.Client;

/// <summary>
/// A pet that goes out with the player has had its walk when it comes home. Three walks make it dirty, and a dirty pet gets a
/// little sicker at every homecoming.
/// </summary>
internal static class PetsAtHome
{
    private const int DirtyAfter = 3;
    private const int SickAfter = 3;

    private static Json Pets => PlayerState.Section("pets");

    public static void Leave()
    {
        var walked = new Json();
        foreach (string index in Pets.Names)
        {
            Json pet = Pets[index];
            if (pet.TextOf("isWalking") == "y" && pet.Find("status", "isWalked") is { Text: "n" })
            {
                pet["status"]["isWalked"] = "y";
                walked[index] = index;
            }
        }

        if (walked.Count > 0)
        {
            SocketDataCommunication.Send("setPetWalked", ("petsWalked", walked));
        }
    }

    public static void Return()
    {
        var changed = new Json();
        foreach (string index in Pets.Names)
        {
            if (Pets[index].Find("status") is { } status && ComeHome(status))
            {
                changed[index] = status;
            }
        }

        if (changed.Count > 0)
        {
            SocketMultiplayer.Send("savePetsStatus", ("status", changed), ("locationID", GameManager.initializationData["locationID"]));
        }
    }

    private static bool ComeHome(Json status)
    {
        bool changed = false;
        int walks = status.IntOf("walkingCount");
        if (walks < DirtyAfter && status.TextOf("isWalked") == "y")
        {
            status["isWalked"] = "n";
            status["walkingCount"] = ++walks;
            changed = true;
        }

        int sickness = status.IntOf("sickCount");
        if (walks >= DirtyAfter && sickness <= SickAfter)
        {
            status["sickCount"] = ++sickness;
            if (sickness > SickAfter)
            {
                status["isSick"] = "y";
            }

            changed = true;
        }

        return changed;
    }
}
