namespace Pelmora.Client;

/// <summary>
/// How actions end: each kind goes on for its time, rewards the player who has held out, and is cancelled. Whatever ends an action,
/// also half-way, <see cref="Restore"/> leaves people, pets and furniture as they were.
/// </summary>
public sealed partial class ActionsManager
{
    /// <summary>The other one's client may end an action so much before this one does.</summary>
    private const double ClientsDiffer = 1;

    private const double LongestWaitForPictures = 4;

    /// <summary>
    /// Plays the steps of a piece's kind, then rewards the player and ends the action. It ends at once when the player was to hold the
    /// piece itself and it has been removed.
    /// </summary>
    private IEnumerator Use(string playerID)
    {
        ActionRecord record = actionsIDPool[playerID];
        FurnitureKind kind = FurnitureKind.Of(record.isoTag);
        bool isOwn = playerID == GameManager.user_id;
        foreach (UseStep step in kind.Does)
        {
            if (step.Movement.Length > 0)
            {
                string grade = step.IsGraded ? SkillGrade(isOwn, kind.Trains) : "";
                Animate(record, playerID, step.Movement + grade, !step.IsOnce);
            }

            if (step.Seconds == 0)
            {
                Hold(record, step.Holds);
                yield break;
            }

            if (step.HoldsPiece && FurnitureOf(record) is null)
            {
                break;
            }

            yield return TakeUp(record, step.HoldsPiece ? [(record.isoTag, record.isoName)] : step.Holds);
            yield return Wait.Seconds(step.Seconds);
            if (!IsRunning(record))
            {
                yield break;
            }
        }

        if (isOwn)
        {
            Reward(record, kind);
        }

        End(record);
    }

    /// <summary>Raises the needs and, at the end of what doesn't last, the skill of a piece's kind.</summary>
    private void Reward(ActionRecord record, FurnitureKind kind)
    {
        if (!kind.GivesWhenGone && FurnitureOf(record) is null)
        {
            return;
        }

        string skill = kind.Lasts ? "" : kind.Trains;
        if (kind.TrainsFirst)
        {
            SkillTraining.TryRaise(skill);
        }

        foreach ((string need, int count) in kind.IsMusic ? [("game", MusicFun())] : kind.Gives)
        {
            Needs.Fill(need, count, record.furnitureID);
        }

        if (!kind.TrainsFirst)
        {
            SkillTraining.TryRaise(skill);
        }
    }

    /// <summary>How much fun making music is.</summary>
    private static int MusicFun() => Career.Skill("creation") switch
    {
        <= 3 => 2,
        <= 7 => 4,
        _ => 6,
    };

    private IEnumerator stopActionTalking(ActionRecord record)
    {
        yield return Wait.Seconds(5);
        RewardTalk(record);
        End(record);
    }

    private IEnumerator stopActionTalkingCharisma(ActionRecord record)
    {
        yield return Wait.Seconds(5);
        RewardTalk(record);
        if (IsOwnAndRunning(record))
        {
            SkillTraining.TryRaise("charisma");
        }

        End(record);
    }

    private IEnumerator stopActionHandshake(ActionRecord record) => EndAfter(record, 2);

    private IEnumerator stopActionHug(ActionRecord record) => EndAfter(record, 1);

    private IEnumerator stopActionKiss(ActionRecord record) => EndAfter(record, 1);

    private IEnumerator stopActionPush(ActionRecord record) => EndAfter(record, 1);

    private IEnumerator EndAfter(ActionRecord record, double seconds)
    {
        yield return Wait.Seconds(seconds);
        End(record);
    }

    private IEnumerator stopActionPet(ActionRecord record)
    {
        yield return Wait.Seconds(3);
        if (IsComplete(record) && Pet(record.actionID) is { } pet)
        {
            pet.showEmotion("Happy");
            pet.removeClothes("Dirt", true);
        }

        End(record);
    }

    private IEnumerator StopActionEmptyAction(ActionRecord record)
    {
        if (Avatar(record.playerID) is { } avatar)
        {
            Routine flight = StartRoutine(Flights.Lantern(Object, avatar.Object, record.playerID));
            yield return Wait.Until(() => flight.IsDone, LongestWaitForPictures);
            flight.Stop();
        }

        yield return Wait.Seconds(1);
        End(record);
    }

    /// <summary>Takes things into the hands. Whose pictures don't come in time, goes without them.</summary>
    private IEnumerator TakeUp(ActionRecord record, params (string Category, string Item)[] things)
    {
        if (Hold(record, things) is { } wear)
        {
            yield return Wait.Until(() => wear.IsDone, LongestWaitForPictures);
            wear.Stop();
        }
    }

    /// <summary>Both who talked enjoy it; friends come closer to each other.</summary>
    private void RewardTalk(ActionRecord record)
    {
        bool isAsked = record.guestID == GameManager.user_id;
        if (!IsComplete(record) || !(isAsked || record.playerID == GameManager.user_id))
        {
            return;
        }

        if (!isAsked)
        {
            RaiseRelationship(record.guestID);
        }

        Needs.Fill("talk", 4, record.playerID);
    }

    private static void RaiseRelationship(string guestID)
    {
        if (!Friend.Is(guestID))
        {
            if (guestID != "Lumko")
            {
                Notices.Show("You need be friends to enhance your relationship");
            }
        }
        else if (!Friend.IsClosest(guestID))
        {
            SocketMultiplayer.Send("upRelationships", ("userID", guestID), ("action", "talking"));
            Notices.Show("Continue the conversation to enhance your relationship");
        }
    }

    private bool IsRunning(ActionRecord record) => actionsIDPool.GetValueOrDefault(record.playerID) == record;

    /// <summary>Has the action lasted to its end, give or take a moment?</summary>
    private static bool IsComplete(ActionRecord record) => record.EndedAt is not { } end || Frame.Time - end < ClientsDiffer;

    private bool IsOwnAndRunning(ActionRecord record) => record.playerID == GameManager.user_id && IsRunning(record);

    private FurnitureController? FurnitureOf(ActionRecord record) => isoEngine.getFurnitureController(record.furnitureID).Alive();

    /// <summary>Ends an action whose time is over, unless its player does something else by now.</summary>
    private void End(ActionRecord record)
    {
        if (IsRunning(record))
        {
            cancelAction(record.playerID, true);
        }
    }

    private void Restore(ActionRecord record)
    {
        record.EndedAt = Frame.Time;
        SetInUse(record, false);
        foreach (string thing in record.Things.Keys)
        {
            Avatar(record.playerID)?.removeClothes(thing, true);
            Pet(record.actionID)?.removeClothes(thing, true);
        }

        foreach ((string isoID, string movement) in record.Movements)
        {
            // Who has begun something new goes on with it.
            if (Avatar(isoID) is { } avatar && IsStillAt(avatar.animState, movement))
            {
                avatar.play(avatar.stayAnimation, true);
            }

            if (Pet(isoID) is { } pet && IsStillAt(pet.animState, movement))
            {
                pet.play("stay", true);
            }
        }
    }

    /// <summary>Sitting down goes over into sitting.</summary>
    private static bool IsStillAt(string present, string movement) => present == movement || (movement == "sit" && present == "sitBreathe");

    /// <summary>Shows what using a piece of furniture changes on it, or puts it right again.</summary>
    private void SetInUse(ActionRecord record, bool inUse)
    {
        if (record.IsInUse == inUse)
        {
            return;
        }

        record.IsInUse = inUse;
        FurnitureController? thing = FurnitureOf(record);
        FurnitureKind kind = FurnitureKind.Of(record.isoTag);
        if (kind.IsBed)
        {
            ShowInBed(record, thing, inUse);
        }

        if (kind.HasUsedLook)
        {
            thing?.showInUse(inUse);
        }

        if (kind.Shows is { } effect)
        {
            thing?.showPart(effect.Name, inUse);
        }

        if (kind.HidesUser)
        {
            Hide(record, inUse);
        }
    }

    /// <summary>A copy of the avatar sleeps in the bed while the avatar itself is hidden.</summary>
    private void ShowInBed(ActionRecord record, FurnitureController? bed, bool inBed)
    {
        if (inBed && Avatar(record.playerID) is { } avatar)
        {
            bed?.showPlayerInBed(true, avatar.isoID, avatar.nickname, avatar.gender, avatar.clothes, avatar.effect, avatar.timeEffect);
        }
        else
        {
            bed?.showPlayerInBed(false, "", "", "", null, "", 0);
        }
    }

    private void Hide(ActionRecord record, bool hidden)
    {
        if (isoEngine.getIsoObject(record.playerID).Alive() is { } avatar)
        {
            avatar.ActiveSelf = !hidden;
        }
    }
}
