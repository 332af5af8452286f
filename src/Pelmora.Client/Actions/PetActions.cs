namespace Pelmora.Client;

/// <summary>Stroking, washing, healing and training a pet.</summary>
internal sealed class PetActions(IsoEngine isoEngine, RunningActions actions, PeopleActions people, PetWalks pets)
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

        var stands = new GridPoint(pet.isoPointX, pet.isoPointY);
        GridPoint place = stands;
        if (isOwn && petID == LocationDataManager.PetID(petIndex, playerID) && !HasRoom(stands))
        {
            if (ComeOut(pet, petIndex) is not { } free)
            {
                actions.Say(Whereabouts.IsOwnHome ? "PetIsShutIn" : "PlayerCantFindPath");
                return;
            }

            place = free;
        }

        (GridPoint cell, int facing) = told ?? SpotBefore(place, pet.orientation, playerID);
        var record = new ActionRecord
        {
            actionID = petID,
            playerID = playerID,
            action = action,
            isoName = pet.isoName,
            isoTag = pet.isoTag,
            destPlayerOrientation = facing,
            TargetCell = place,
        };
        if (actions.WalkTo(cell, record, isOwn && place == stands ? Begin : Await) && isOwn)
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
    /// Calls an own pet out of a corner in which nobody can get before its face, to the nearest place that has room for both. Null when
    /// furniture shuts it in.
    /// </summary>
    private GridPoint? ComeOut(IsoParameters pet, string petIndex)
    {
        var corner = new GridPoint(pet.isoPointX, pet.isoPointY);
        var seen = new HashSet<GridPoint> { corner };
        var near = new Queue<GridPoint>(seen);
        while (near.TryDequeue(out GridPoint place))
        {
            if (HasRoom(place))
            {
                return pets.Send(petIndex, place, -SpotBefore(place, pet.orientation, GameManager.user_id).Facing) ? place : null;
            }

            foreach ((int x, int y) in (ReadOnlySpan<(int, int)>)[(1, 0), (0, 1), (-1, 0), (0, -1)])
            {
                var next = new GridPoint(place.X + x, place.Y + y);
                if (IsWalkable(next) && seen.Add(next))
                {
                    near.Enqueue(next);
                }
            }
        }

        return null;
    }

    private bool HasRoom(GridPoint pet) => IsOpen(pet, 1) || IsOpen(pet, -1);

    /// <summary>Somebody can come before the pet's face on this side. Beyond a thin wall there is room, but no way to the pet.</summary>
    private bool IsOpen(GridPoint pet, int side) => IsWalkable(Before(pet, side, 2)) && IsWalkable(Before(pet, side, 1));

    private bool IsWalkable(GridPoint cell) => isoEngine.isWalkable(cell.X, cell.Y);

    private static GridPoint Before(GridPoint pet, int side, int cells) => new(pet.X + (side * cells), pet.Y - (side * cells));

    /// <summary>
    /// Where one looks into the pet's face. If a wall, a piece of furniture or somebody is in the way there, the pet turns round.
    /// </summary>
    private (GridPoint Cell, int Facing) SpotBefore(GridPoint pet, int orientation, string playerID)
    {
        int side = ((int[])[orientation, -orientation]).MinBy(way =>
            !IsWalkable(Before(pet, way, 2)) ? 3
            : !IsOpen(pet, way) ? 2
            : HasSomebody(Before(pet, way, 2), playerID) ? 1 : 0);
        return (Before(pet, side, 2), -side);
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

    /// <summary>The pet is on its way, too, and may come later than the one who cares for it.</summary>
    private void Await(ActionRecord record)
    {
        actions.Run(Meet());

        IEnumerator Meet()
        {
            if (Tweens.IsRunning(record.actionID))
            {
                yield return Wait.Until(() => !actions.IsRunning(record) || !Tweens.IsRunning(record.actionID));
            }

            if (actions.IsRunning(record))
            {
                Begin(record);
            }
        }
    }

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

        isoEngine.rotateIso(petID, -record.destPlayerOrientation);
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
                actions.Run(pet.wear(Look.Of(("Cleaning", "Cleaning")), false));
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
                pet.showEmotion("Sick");
                actions.Animate(record, petID, "sit");
                record.IsRefused = true;
                actions.Run(EndRefusal(record));
                if (isOwn)
                {
                    actions.Say(pet.dirty == "y" ? "PetNeedsBath" : "PetNeedsCure");
                }

                break;
        }
    }

    /// <summary>As long as the pet's sign is seen, whoever comes to the same cell gives way.</summary>
    private IEnumerator EndRefusal(ActionRecord record)
    {
        yield return Wait.Seconds(5);
        actions.End(record);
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
            if (pet.dirty != "y")
            {
                pet.removeClothes("Dirt", true);
            }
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
