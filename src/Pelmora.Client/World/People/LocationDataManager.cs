namespace Pelmora.Client;

/// <summary>People in a place: puts everybody who is present into it, dressed and where they stand, and takes them out again.</summary>
public sealed partial class LocationDataManager : SingleComponent<LocationDataManager>
{
    private IsoEngine isoEngine = null!;

    public static void DestroyByInstance() => instance?.Destroy();

    /// <summary>
    /// Creates everybody who isn't there yet. Passes may overlap: nobody is created twice, because each is registered in the frame in
    /// which it is created.
    /// </summary>
    public IEnumerator initPetsAndUsers()
    {
        yield return Wait.Until(static () => RoomManager.instance is not { isLoadingRoom: true }, 10);
        yield return Wait.Until(static () => !AssetsManager.instance.unloadInProcess, 5);
        if (Presence.Data is not { } present)
        {
            yield break;
        }

        if (present.IsObject)
        {
            // They are there before the player can walk off, and follow.
            bool hasPets = Whereabouts.Name != "Aquapark";
            IWaitable[] dressing = hasPets ? MakeOwnPets() : [];

            // Messages change the tables while people are dressed, so each name is looked up again. The player comes first, to be there
            // when the travel screen goes.
            foreach (string userID in NamesOf(present.Find("id")).OrderBy(static id => id != GameManager.user_id))
            {
                yield return Bring(userID);
            }

            foreach (IWaitable ownPet in dressing)
            {
                yield return ownPet;
            }

            if (hasPets)
            {
                yield return BringOthersPets();
            }
        }

        if (RoomManager.instance is { } rooms)
        {
            StartRoutine(rooms.freePlayersPositions());
        }
    }

    /// <summary>Removes an avatar.</summary>
    public void deleteUser(string id)
    {
        if (ActionsManager.instance is { } actions)
        {
            if (ActionsManager.clickedPlayerID == id)
            {
                actions.HideInteractionElements();
            }

            Moving.instance?.stop(id);
            actions.cancelAction(id);
            actions.PartFrom(id);
        }

        isoEngine.destroyIso(id);
    }

    /// <summary>Removes a player's pets, or those at the player's side; called before the player's entries go.</summary>
    public void deletePets(string id, bool onlyWalking = false)
    {
        foreach (PetRecord pet in Pets.Of(id))
        {
            if (!onlyWalking || pet.IsWalking)
            {
                RemovePet(pet.IsoID);
            }
        }

        AssetsManager.instance.purgeUnusedTextures();
    }

    public void deletePet(string isoID)
    {
        RemovePet(isoID);
        ActionsManager.instance?.cancelAction(isoID);
    }

    /// <summary>Empties the place of people and pets before another room is shown.</summary>
    public void deletePetsAndUsers() => Delete(static _ => true);

    /// <summary>Only the player stays, with the own pets that belong here, and whoever is as they were before.</summary>
    internal void DeleteChanged(Json before)
    {
        string[] stay =
        [
            GameManager.user_id, .. OwnPetsHere.Select(static pet => pet.IsoID),
            .. Presence.IDs.Where(id => Presence.Data!.Names.Except(["pets"])
                .All(table => Renewed.IsSame(before.Find(table, id), Presence.Find(table, id)))),
        ];
        Delete(id => !stay.Contains(id));
    }

    internal static string PetID(string index, string ownerID) => $"Pet_{index}_{ownerID}";

    protected override void Created()
    {
        base.Created();
        isoEngine = Object.Get<IsoEngine>()!;
    }

    private static string[] NamesOf(Json? table) => table is null ? [] : [.. table.Names];

    private void Delete(Predicate<string> goes)
    {
        foreach (IsoParameters p in isoEngine.getIsoParemetersList().Where(p => goes(p.isoID)).ToArray())
        {
            if (p.isoTag == "Player")
            {
                deleteUser(p.isoID);
            }
            else if (p.isoTag == "Pet")
            {
                deletePet(p.isoID);
            }
        }
    }

    private void RemovePet(string isoID)
    {
        if (ActionsManager.clickedPetID == isoID)
        {
            ActionsManager.instance?.HideInteractionElements();
        }

        Moving.instance?.stop(isoID);
        isoEngine.destroyIso(isoID);
    }
}
