namespace Pelmora.Client;

/// <summary>The pets of a place: who is shown depends on whose home it is, and on who has come along for a walk.</summary>
public sealed partial class LocationDataManager
{
    private static readonly Vector2 petScale = new(0.25f);

    /// <summary>At home: the own pets that are shown in this room, and the pets that visitors have brought along.</summary>
    private IEnumerator BringPetsHome()
    {
        yield return BringOwnPets(IsShownHere);
        yield return BringPresentPets(static (owner, pet) => owner != GameManager.user_id && IsOnWalk(pet) && IsInThisRoom(owner));
    }

    /// <summary>Elsewhere: the own pets that came along, then the host's at a home, or everybody's in a location.</summary>
    private IEnumerator BringPetsOut()
    {
        yield return BringOwnPets(IsOnWalk);
        yield return BringPresentPets(static (owner, pet) => Whereabouts.Type switch
        {
            "room" => owner == Whereabouts.ID && Presence.Has(owner) && IsShownHere(pet),
            "location" => IsOnWalk(pet),
            _ => false,
        });
    }

    private IEnumerator BringOwnPets(Func<Json, bool> isWanted)
    {
        var beside = 0;
        foreach (string index in NamesOf(State.Find("pets")))
        {
            if (State.Find("pets", index) is { } pet && isWanted(pet))
            {
                yield return MakePet(index, GameManager.user_id, pet, ref beside);
            }
        }
    }

    private IEnumerator BringPresentPets(Func<string, Json, bool> isWanted)
    {
        foreach (string owner in NamesOf(Presence.Find("pets")))
        {
            var beside = 0;
            foreach (string index in NamesOf(Presence.Find("pets", owner)))
            {
                if (Presence.Find("pets", owner, index) is { } pet && isWanted(owner, pet))
                {
                    yield return MakePet(index, owner, pet, ref beside);
                }
            }
        }
    }

    private static bool IsShownHere(Json pet) => pet.TextOf("isShowed") == "y" && pet.IntOf("inRoom") == RoomManager.currentRoom;

    private static bool IsOnWalk(Json pet) => pet.TextOf("isWalking") == "y" && !PetStatus.IsSick(pet.Find("status"));

    /// <summary>Returns the dressing, to wait for it; null if the pet exists already.</summary>
    private IWaitable? MakePet(string index, string owner, Json record, ref int beside)
    {
        string isoID = PetID(index, owner);
        if (isoEngine.getIsoObject(isoID).Exists())
        {
            return null;
        }

        SceneObject thing = Templates.Create("Pets/Anthro/AnthroPet");
        AnthroPet pet = thing.Get<AnthroPet>()!;
        pet.isoID = isoID;
        pet.petIndex = index;
        pet.nickname = record.TextOf("nickname");
        pet.sick = record.Find("status")?.TextOf("isSick", "n") ?? "n";
        Json look = record.Find("look") is { IsObject: true } own ? own : Json.Object();
        if (PetStatus.IsDirty(record.Find("status")))
        {
            pet.dirty = "y";
            PetStatus.AddDirt(look);
        }

        isoEngine.addIso(isoID, "Pet", isoID, thing);
        isoEngine.setSizePoint(isoID, 1, 1, 5);
        thing.LocalScale = petScale;
        bool isBeside = record.TextOf("isWalking") == "y" && IsInThisRoom(owner);
        beside += isBeside ? 1 : 0;
        if ((isBeside ? PetPlaces.Told(isoID) : Presence.Find("petsPositionData", index)) is not { } spot)
        {
            Json? position = Presence.Find("position", owner);
            setWalkedPetPosition(isoID, position?.IntOf("x") ?? 0,
                position?.IntOf("y") ?? 0, position?.IntOf("orientation", 1) ?? 1, beside);
        }
        else
        {
            isoEngine.setPositionPoint(isoID, spot.IntOf("x"), spot.IntOf("y"), 0);
            isoEngine.rotateIso(isoID, spot.IntOf("orientation") < 0 ? -1 : 1);
        }

        pet.play(pet.sick == "y" ? "sit" : "stay", true);
        return UntilDressed(StartRoutine(pet.wear(look, false)));
    }

    private void setWalkedPetPosition(string isoID, int x, int y, int orientation, int order)
    {
        isoEngine.rotateIso(isoID, orientation >= 1 ? 1 : -1);
        GridPoint spot = PetPlaces.Beside(isoEngine, x, y, orientation, order, true);
        isoEngine.setPositionPoint(isoID, spot.X, spot.Y, 0);
    }
}
