namespace Pelmora.Client;

/// <summary>Counts the walks of pets: they begin when the player leaves home and end on return. The server is told of both.</summary>
internal static class PetsAtHome
{
    public static void Leave()
    {
        var walked = new Json();
        foreach (PetRecord pet in Pets.Own)
        {
            if (pet.GoOut())
            {
                walked[pet.Index] = pet.Index;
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
        foreach (PetRecord pet in Pets.Own)
        {
            if (pet.ComeHome())
            {
                changed[pet.Index] = pet.Status;
            }
        }

        if (changed.Count > 0)
        {
            SocketMultiplayer.Send("savePetsStatus", ("status", changed), ("locationID", State["locationID"]));
        }
    }
}
