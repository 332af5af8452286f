namespace Pelmora.Client;

/// <summary>The people and pets of the present place.</summary>
public sealed class LocationDataManager : SingleComponent<LocationDataManager>
{
    public static void DestroyByInstance() => instance?.Destroy();

    /// <summary>Puts everybody into the place who isn't there yet.</summary>
    public IEnumerator initPetsAndUsers()
    {
        yield break;
    }

    public void deleteUser(string id)
    {
    }

    /// <summary>Removes a player's pets; called before the player's entries go.</summary>
    public void deletePets(string id)
    {
    }

    public void deletePet(string isoID)
    {
    }
}
