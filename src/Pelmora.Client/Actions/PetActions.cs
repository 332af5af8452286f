namespace Pelmora.Client;

/// <summary>Stroking, washing, healing and training a pet.</summary>
internal sealed class PetActions(IsoEngine isoEngine, RunningActions actions, PeopleActions people)
{
    /// <summary>Sends somebody to a pet to do something with it. The own player needs the things for it.</summary>
    /// <param name="told">
    /// Where the actor's own client has sent them. Who stands in the way, and how far a pet has come on its walk, differs between clients.
    /// </param>
    public void Approach(string playerID, string petID, string petIndex, string action, (GridPoint Cell, int Facing)? told)
    {
        if (isoEngine.getIsoParameters(petID) is not { orientation: 1 or -1 } pet)
        {
            people.GoAsTold(playerID, told?.Cell);
            return;
        }

        bool isOwn = playerID == GameManager.user_id;
        if (isOwn && !MayApproach(petID, petIndex, action))
        {
            return;
        }

        (GridPoint cell, int facing) = told ?? SpotBefore(pet, playerID);
        if (!isoEngine.isWalkable(cell.X, cell.Y))
        {
            if (isOwn)
            {
                actions.Say("PlayerCantFindPath");
            }

            return;
        }

        isoEngine.rotateIso(petID, -facing);
        actions.Cancel(playerID);
        var record = new ActionRecord
        {
            actionID = petID,
            playerID = playerID,
            action = action,
            isoName = pet.isoName,
            isoTag = pet.isoTag,
            destPlayerOrientation = facing,
            TargetCell = new GridPoint(pet.isoPointX, pet.isoPointY),
        };
        if (actions.WalkTo(cell, record, Begin) && isOwn)
        {
            WalkMessages.ToPet(petID, petIndex, cell, facing, action);
        }
    }

    /// <summary>The player has what it takes, and nobody else is at the pet. If not, the avatar says why.</summary>
    private bool MayApproach(string petID, string petIndex, string action)
    {
        string own = GameManager.user_id;
        if (actions.IsBusy(own) || SuppliesFor(petIndex, action) is not var (things, complaint))
        {
            return false;
        }

        if (things.Length > 0 && !things.Any(Owned.HasThing))
        {
            people.Emote(own, "iDontHave");
            actions.Say(complaint);
            return false;
        }

        bool isFree = !actions.IsTaken(petID);
        if (!isFree)
        {
            actions.Say("PetIsBusy");
        }

        return isFree;
    }

    /// <summary>
    /// Where one looks into the pet's face. If a wall, a piece of furniture or somebody is in the way there, the pet turns round.
    /// </summary>
    private (GridPoint Cell, int Facing) SpotBefore(IsoParameters pet, string playerID)
    {
        int side = ((int[])[pet.orientation, -pet.orientation]).MinBy(Obstacle);
        return (Before(side, 2), -side);

        GridPoint Before(int side, int cells) => new(pet.isoPointX + (side * cells), pet.isoPointY - (side * cells));

        // Beyond a thin wall there is room, but no way to the pet.
        int Obstacle(int side) =>
            !IsOpen(Before(side, 2)) ? 3
            : !IsOpen(Before(side, 1)) ? 2
            : HasSomebody(Before(side, 2), playerID) ? 1 : 0;

        bool IsOpen(GridPoint cell) => isoEngine.isWalkable(cell.X, cell.Y);
    }

    private static bool IsTrick(string action) => action is "lay" or "sit" or "givePaw" or "jump";

    /// <summary>The things of which the player needs one, and what the avatar says without; null for an unknown action.</summary>
    private static (string[] Things, string Complaint)? SuppliesFor(string petIndex, string action) => action switch
    {
        _ when IsTrick(action) => Pets.Find(petIndex)?.Masters(action) == true
            ? ([], "")
            : (["petFood1", "petFood2", "petFood3"], "IHaveNoFoodAtAll"),
        "stroke" => ([], ""),
        "cleaning" => (["soapPet"], "IHaveNoSoap"),
        "vet" => (["pillPet"], "IHaveNoPill"),
        _ => null,
    };

    /// <summary>Somebody else stands on a cell, or all but on it.</summary>
    private bool HasSomebody(GridPoint cell, string playerID) => Presence.IDs.Any(id =>
        id != playerID && actions.CellOf(id) is { } stands && Math.Abs(stands.X - cell.X) <= 1 && Math.Abs(stands.Y - cell.Y) <= 1);

    /// <summary>Begins what the player has come to the pet for.</summary>
    private void Begin(ActionRecord record)
    {
        string petID = record.actionID;
        if (actions.Pet(petID) is not { } pet || actions.Avatar(record.playerID) is null)
        {
            return;
        }

        bool isOwn = record.IsOwn;
        bool isThere = isOwn
            ? record.TargetCell == actions.CellOf(petID)
            : actions.CellOf(record.playerID) is { } cell && PeopleActions.IsBeside(cell, isoEngine.getIsoParameters(petID)!);
        if (!isThere)
        {
            actions.Cancel(record.playerID);
            if (isOwn)
            {
                actions.Say("PetWalkedOff");
            }

            return;
        }

        bool isWell = pet.sick != "y" && pet.dirty != "y";

        // The message of a cure may have come before the owner's avatar arrives here.
        bool needsCare = !isWell || !isOwn;
        switch (record.action)
        {
            case var trick when isWell && IsTrick(trick):
                if (isOwn)
                {
                    Train(pet, trick);
                }

                Care(record, trick, "trainingPet");
                break;
            case "stroke" when isWell:
                Care(record, "stroke", "strokeNew");
                break;
            case "cleaning" when needsCare:
                Care(record, "stroke", "strokeNew");
                record.Things.Add("Cleaning", ["Cleaning", "0"]);
                actions.Run(pet.wear(new Look { ["Cleaning"] = ["Cleaning", "0"] }, false));
                if (isOwn)
                {
                    Treat(pet, "cleaningPet", static record => record.Wash());
                    pet.dirty = "n";
                }

                break;
            case "vet" when needsCare:
                Care(record, "jump", "");
                if (isOwn)
                {
                    Treat(pet, "vetPet", static record => record.Cure());
                    pet.sick = "n";
                }

                break;
            case var _ when !isWell:
                pet.play("sit", true);
                pet.showEmotion("Sick");
                actions.Cancel(record.playerID);
                if (isOwn)
                {
                    actions.Say(pet.sick == "y" ? "PetNeedsCure" : "PetNeedsBath");
                }

                break;
        }
    }

    private void Care(ActionRecord record, string petMovement, string movement)
    {
        actions.BeginTimed(record, movement, EndCare(record));
        actions.Animate(record, record.actionID, petMovement);
    }

    private IEnumerator EndCare(ActionRecord record)
    {
        yield return Wait.Seconds(3);
        if (record.IsComplete && actions.Pet(record.actionID) is { } pet)
        {
            pet.showEmotion("Happy");
            pet.removeClothes("Dirt", true);
        }

        actions.End(record);
    }

    /// <summary>A trick grows by one step, unless the pet still rests from the last time or knows it.</summary>
    private static void Train(AnthroPet pet, string trick)
    {
        if (Pets.Find(pet.petIndex) is { } record && !record.Masters(trick) && record.RestFrom(trick) == 0)
        {
            pet.setProgress(record.LevelOf(trick) + 1);
            SocketDataCommunication.Send("trainingPet", ("petIndex", pet.petIndex), ("action", trick));
        }
    }

    private static void Treat(AnthroPet pet, string command, Action<PetRecord> treat)
    {
        SocketMultiplayer.SendHere(command, ("petIndex", pet.petIndex), ("petID", pet.isoID));
        if (Pets.Find(pet.petIndex) is { } record)
        {
            treat(record);
        }
    }
}
