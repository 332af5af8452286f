namespace Pelmora.Client;

/// <summary>The pets of a place: who is shown depends on whose home it is, and on who has come along for a walk.</summary>
public sealed partial class LocationDataManager
{
    private static readonly Vector2 petScale = new(0.25f);

    /// <summary>At home those that are shown in this room, elsewhere those that came along.</summary>
    private static IEnumerable<PetRecord> OwnPetsHere => Pets.Own.Where(Whereabouts.IsOwnHome ? IsShownHere : IsOnWalk);

    /// <summary>Creates the own pets, all at once. Returns their dressing, to wait for it.</summary>
    private IWaitable[] MakeOwnPets()
    {
        var beside = 0;
        return [.. OwnPetsHere.Select(pet => MakePet(pet, ref beside)).OfType<IWaitable>()];
    }

    /// <summary>Brings the others' pets. What the place's document says of the own ones is as old as the player's arrival.</summary>
    private IEnumerator BringOthersPets()
    {
        foreach (string owner in Pets.Owners.Where(static owner => owner != GameManager.user_id))
        {
            var beside = 0;
            foreach (PetRecord pet in Pets.Of(owner))
            {
                if (IsSeenHere(pet))
                {
                    yield return MakePet(pet, ref beside);
                }
            }
        }
    }

    /// <summary>To the own home visitors bring theirs; at somebody else's only the host's pets are seen.</summary>
    private static bool IsSeenHere(PetRecord pet) => Whereabouts.Type switch
    {
        _ when Whereabouts.IsOwnHome => IsOnWalk(pet) && IsInThisRoom(pet.OwnerID),
        "room" => pet.OwnerID == Whereabouts.ID && Presence.Has(pet.OwnerID) && IsShownHere(pet),
        "location" => IsOnWalk(pet),
        _ => false,
    };

    private static bool IsShownHere(PetRecord pet) => pet.IsShown && pet.Room == RoomManager.currentRoom;

    private static bool IsOnWalk(PetRecord pet) => pet is { IsWalking: true, IsSick: false };

    /// <summary>Returns the dressing, to wait for it; null if the pet exists already.</summary>
    private IWaitable? MakePet(PetRecord record, ref int beside)
    {
        // One that is there already has its place in the row, too.
        bool isBeside = record.IsWalking && IsInThisRoom(record.OwnerID);
        beside += isBeside ? 1 : 0;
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
        if ((PetPlaces.Told(isoID) ?? (isBeside ? null : Presence.Find("petsPositionData", record.Index))) is not { } spot)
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

        pet.Rest();
        return UntilDressed(StartRoutine(pet.wear(record.Look, false)));
    }

    private void setWalkedPetPosition(string isoID, int x, int y, int orientation, int order)
    {
        isoEngine.rotateIso(isoID, orientation >= 1 ? 1 : -1);
        GridPoint spot = PetPlaces.Beside(isoEngine, x, y, orientation, order, true);
        isoEngine.setPositionPoint(isoID, spot.X, spot.Y, 0);
    }
}
