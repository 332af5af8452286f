/*
 * Pet care runs in two stages that share an ActionRecord and petPosPool. setActionOnPet checks
 * supplies and the way, remembers the pet's cell and sends the avatar walking; CareForPet then
 * begins the action, provided the pet still stands on that cell. Only the player's own avatar
 * needs supplies, speaks complaints and reports to the server; for others the same code just shows
 * the scene.
 */
namespace Pelmora.Client;

/// <summary>Stroking, washing, healing and training a pet.</summary>
public sealed partial class ActionsManager
{
    /// <summary>From this level on a trick is known: it needs no food and no rest.</summary>
    private const int MasteredTrick = 6;

    /// <summary>
    /// Checks run before cancelAction, so a refused request leaves what the avatar is doing
    /// untouched. An action unknown to SuppliesFor ends silently.
    /// </summary>
    public void setActionOnPet(string playerID, string petID, string petIndex, string action)
    {
        // The target cell and the facing are both computed from the orientation, so it has to be 1
        // or -1.
        if (isoEngine.getIsoParameters(petID) is not { orientation: 1 or -1 } pet)
        {
            return;
        }

        bool isOwn = playerID == GameManager.user_id;
        if (SuppliesFor(petIndex, action) is not var (things, complaint))
        {
            return;
        }

        // One of the listed things is enough, and an empty list asks for nothing. A trick without
        // a skill entry counts as not mastered, so it needs food.
        if (isOwn && things.Length > 0 && !things.Any(Owned.HasThing))
        {
            setActionOnPlayer(playerID, "iDontHave");
            Say(complaint);
            return;
        }

        int facing = -pet.orientation;
        // Two cells off on both axes: a pet at (10, 10) with orientation 1 gives cell (12, 8) and
        // facing -1; with orientation -1 it gives (8, 12) and facing 1.
        var cell = new GridPoint(pet.isoPointX + (2 * pet.orientation), pet.isoPointY - (2 * pet.orientation));
        bool isTaken = busyActionsIDPool.ContainsKey(petID);
        if (inAction(playerID) || isTaken || !isoEngine.isWalkable(cell.X, cell.Y))
        {
            if (isOwn && !inAction(playerID))
            {
                Say(isTaken ? "PetIsBusy" : "PlayerCantFindPath");
            }

            return;
        }

        cancelAction(playerID, false);
        petPosPool[playerID] = new GridPoint(pet.isoPointX, pet.isoPointY);
        var record = new ActionRecord
        {
            actionID = petID,
            playerID = playerID,
            action = action,
            isoName = pet.isoName,
            isoTag = pet.isoTag,
            destPlayerOrientation = facing,
        };
        if (WalkToAction(record, cell) && isOwn)
        {
            WalkMessages.ToPet(petID, petIndex, cell, facing, action);
        }
    }

    /// <summary>
    /// These names are also the keys under "skills" in the state and the movements the pet plays,
    /// so a new trick must match in all three.
    /// </summary>
    private static bool IsTrick(string action) => action is "lay" or "sit" or "givePaw" or "jump";

    /// <summary>What one of must be at hand, and what is said when it isn't; null for what can't be done with pets.</summary>
    private static (string[] Things, string Complaint)? SuppliesFor(string petIndex, string action) => action switch
    {
        _ when IsTrick(action) => State.Find("pets", petIndex, "skills", action)?.IntOf("level") >= MasteredTrick
            ? ([], "")
            : (["petFood1", "petFood2", "petFood3"], "IHaveNoFoodAtAll"),
        "stroke" => ([], ""),
        "cleaning" => (["soapPet"], "IHaveNoSoap"),
        "vet" => (["pillPet"], "IHaveNoPill"),
        _ => null,
    };

    /// <summary>Begins what the owner, or a guest, has come to the pet for.</summary>
    private void CareForPet(ActionRecord record)
    {
        string petID = record.actionID;
        if (Pet(petID) is not { } pet || Avatar(record.playerID) is null)
        {
            return;
        }

        bool isOwn = record.playerID == GameManager.user_id;
        // The avatar was sent to a cell beside the pet's old place, so a pet that has moved since
        // ends the action before anything is reported.
        if (petPosPool.GetValueOrDefault(record.playerID) != CellOf(petID))
        {
            cancelAction(record.playerID, true);
            if (isOwn)
            {
                Say("PetWalkedOff");
            }

            return;
        }

        bool isWell = pet.sick != "y" && pet.dirty != "y";

        // The news of a cure can reach those who watch before they see the owner arrive.
        bool needsCare = !isWell || !isOwn;
        switch (record.action)
        {
            case var trick when isWell && IsTrick(trick):
                // The training is shown either way; Train decides whether it counts.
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
                StartRoutine(pet.wear(new Look { ["Cleaning"] = ["Cleaning", "0"] }, false));
                if (isOwn)
                {
                    Treat(pet, "cleaningPet", PetStatus.Wash);
                    pet.dirty = "n";
                }

                break;
            case "vet" when needsCare:
                Care(record, "jump", "");
                if (isOwn)
                {
                    Treat(pet, "vetPet", PetStatus.Cure);
                    // IsFree and CallPetsBack accept only a pet whose flag is "n", so this lets it
                    // stroll and follow again without waiting for an answer.
                    pet.sick = "n";
                }

                break;
            // Reached by tricks and stroking, whose cases above demand a well pet. Sickness is
            // named before dirt when both apply.
            case var _ when !isWell:
                pet.play("sit", true);
                pet.showEmotion("Sick");
                cancelAction(record.playerID, true);
                if (isOwn)
                {
                    Say(pet.sick == "y" ? "PetNeedsCure" : "PetNeedsBath");
                }

                break;
        }
    }

    private void Care(ActionRecord record, string petMovement, string movement)
    {
        BeginTimed(record, movement, stopActionPet(record));
        Animate(record, record.actionID, petMovement, true);
    }

    /// <summary>A trick grows by one step, unless the pet still rests from the last time or knows it.</summary>
    private static void Train(AnthroPet pet, string trick)
    {
        Json? skill = State.Find("pets", pet.petIndex, "skills", trick);
        int level = skill?.IntOf("level") ?? 0;
        // With level 3 and time 5000, nothing happens at m_time 4999; at 5000 progress 4 is shown
        // and sent. A missing skill counts as level 0 with no rest. The level in the state isn't
        // raised here.
        if (level < MasteredTrick && (skill?.IntOf("time") ?? 0) <= GameManager.instance.m_time)
        {
            pet.setProgress(level + 1);
            SocketDataCommunication.Send("trainingPet", ("petIndex", pet.petIndex), ("action", trick));
        }
    }

    /// <summary>
    /// Tells the server, then applies the change to the pet's record in the state, if there is one.
    /// The flag on the pet itself is left to the caller.
    /// </summary>
    private static void Treat(AnthroPet pet, string command, Action<Json> treat)
    {
        SocketMultiplayer.SendHere(command, ("petIndex", pet.petIndex), ("petID", pet.isoID));
        if (State.Find("pets", pet.petIndex) is { } record)
        {
            treat(record);
        }
    }
}
