namespace Pelmora.Client;

/// <summary>Counts the walks of pets: they begin when the player leaves home and end on return. The server is told of both.</summary>
internal static class PetsAtHome
{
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
            if (Pets[index].Find("status") is { } status && PetStatus.ComeHome(status))
            {
                changed[index] = status;
            }
        }

        if (changed.Count > 0)
        {
            SocketMultiplayer.Send("savePetsStatus", ("status", changed), ("locationID", State["locationID"]));
        }
    }
}
