namespace Pelmora.Client;

/// <summary>The pets of a place: who is shown depends on whose home it is, and on who has come along for a walk.</summary>
public sealed partial class LocationDataManager
{
    private static readonly Vector2 petScale = new(0.25f);

    /// <summary>At home: the own pets that are shown in this room, and the pets that visitors have brought along.</summary>
    private IEnumerator BringPetsHome()
    {
        yield return Bring(Pets.Own, IsShownHere);
        yield return BringPresentPets(static pet => IsOnWalk(pet) && IsInThisRoom(pet.OwnerID));
    }

    /// <summary>Elsewhere: the own pets that came along, then the host's at a home, or everybody else's in a location.</summary>
    private IEnumerator BringPetsOut()
    {
        yield return Bring(Pets.Own, IsOnWalk);
        yield return BringPresentPets(static pet => Whereabouts.Type switch
        {
            "room" => pet.OwnerID == Whereabouts.ID && Presence.Has(pet.OwnerID) && IsShownHere(pet),
            "location" => IsOnWalk(pet),
            _ => false,
        });
    }

    /// <summary>The others' pets. What the place's document says of the own ones is as old as the player's arrival.</summary>
    private IEnumerator BringPresentPets(Func<PetRecord, bool> isWanted)
    {
        foreach (string owner in Pets.Owners.Where(static owner => owner != GameManager.user_id))
        {
            yield return Bring(Pets.Of(owner), isWanted);
        }
    }

    /// <summary>Brings those of somebody's pets that are wanted.</summary>
    private IEnumerator Bring(IEnumerable<PetRecord> pets, Func<PetRecord, bool> isWanted)
    {
        var beside = 0;
        foreach (PetRecord pet in pets)
        {
            if (isWanted(pet))
            {
                yield return MakePet(pet, ref beside);
            }
        }
    }

    private static bool IsShownHere(PetRecord pet) => pet.IsShown && pet.Room == RoomManager.currentRoom;

    private static bool IsOnWalk(PetRecord pet) => pet is { IsWalking: true, IsSick: false };

    /// <summary>Returns the dressing, to wait for it; null if the pet exists already.</summary>
    private IWaitable? MakePet(PetRecord record, ref int beside)
    {
        string isoID = record.IsoID;
        if (isoEngine.getIsoObject(isoID).Exists())
        {
            return null;
        }

        SceneObject thing = Templates.Create("Pets/Anthro/AnthroPet");
        AnthroPet pet = thing.Get<AnthroPet>()!;
        pet.isoID = isoID;
        pet.petIndex = record.Index;
        pet.nickname = record.Nickname;
        pet.sick = record.IsSick ? "y" : "n";
        pet.dirty = record.IsDirty ? "y" : "n";
        isoEngine.addIso(isoID, "Pet", isoID, thing);
        isoEngine.setSizePoint(isoID, 1, 1, 5);
        thing.LocalScale = petScale;
        bool isBeside = record.IsWalking && IsInThisRoom(record.OwnerID);
        beside += isBeside ? 1 : 0;
        if ((isBeside ? PetPlaces.Told(isoID) : Presence.Find("petsPositionData", record.Index)) is not { } spot)
        {
            Json? position = Presence.Find("position", record.OwnerID);
            setWalkedPetPosition(isoID, position?.IntOf("x") ?? 0,
                position?.IntOf("y") ?? 0, position?.IntOf("orientation", 1) ?? 1, beside);
        }
        else
        {
            isoEngine.setPositionPoint(isoID, spot.IntOf("x"), spot.IntOf("y"), 0);
            isoEngine.rotateIso(isoID, spot.IntOf("orientation") < 0 ? -1 : 1);
        }

        pet.play(pet.sick == "y" ? "sit" : "stay", true);
        return UntilDressed(StartRoutine(pet.wear(record.Look, false)));
    }

    private void setWalkedPetPosition(string isoID, int x, int y, int orientation, int order)
    {
        isoEngine.rotateIso(isoID, orientation >= 1 ? 1 : -1);
        GridPoint spot = PetPlaces.Beside(isoEngine, x, y, orientation, order, true);
        isoEngine.setPositionPoint(isoID, spot.X, spot.Y, 0);
    }
}
