namespace Pelmora.Client;

/// <summary>
/// How actions end: each kind goes on for its time, rewards the player who has held out, and is cancelled. Whatever ends an action,
/// also half-way, <see cref="Restore"/> leaves people, pets and furniture as they were.
/// </summary>
public sealed partial class ActionsManager
{
    private const string Soap = "Soap.png";
    private const string Cookie = "Cookie.png";
    private const string Joystick = "Joystick.png";
    private const string Talk = "Talk.png";

    /// <summary>The other one's client may end an action so much before this one does.</summary>
    private const double ClientsDiffer = 1;

    private const double LongestWaitForPictures = 4;

    private IEnumerator stopActionSink(ActionRecord record)
    {
        yield return Wait.Seconds(2);
        if (IsOwnAndRunning(record))
        {
            PiecesManager.Burst(Soap, 2, record.furnitureID);
            setNeedCount(2, "soap");
        }

        End(record);
    }

    private IEnumerator stopActionFridge(ActionRecord record)
    {
        yield return Eat(record);
        if (IsOwnAndRunning(record) && FurnitureOf(record) is not null)
        {
            PiecesManager.Burst(Cookie, 2, record.furnitureID);
            setNeedCount(2, "food");
        }

        End(record);
    }

    private IEnumerator stopActionShower(ActionRecord record)
    {
        yield return Wait.Seconds(4);
        if (IsOwnAndRunning(record) && FurnitureOf(record) is not null)
        {
            PiecesManager.Burst(Soap, 4, record.furnitureID);
            setNeedCount(4, "soap");
        }

        End(record);
    }

    private IEnumerator stopActionStove(ActionRecord record)
    {
        yield return Wait.Seconds(3);
        if (IsRunning(record))
        {
            Animate(record, record.playerID, "eat", true);
            yield return Eat(record);
        }

        if (IsOwnAndRunning(record) && FurnitureOf(record) is { } stove)
        {
            PiecesManager.Burst(Cookie, 4, record.furnitureID);
            tryUpSkill(stove.getSkillByFurnName());
            setNeedCount(4, "food");
        }

        End(record);
    }

    private IEnumerator stopActionBollard(ActionRecord record)
    {
        yield return Wait.Seconds(4);
        if (IsOwnAndRunning(record) && FurnitureOf(record) is { } bollard)
        {
            tryUpSkill(bollard.getSkillByFurnName());
        }

        End(record);
    }

    private IEnumerator stopActionDumbbells(ActionRecord record)
    {
        if (FurnitureOf(record) is { } dumbbells)
        {
            yield return TakeUp(record, ("Dumbbells", record.isoName));
            yield return Wait.Seconds(4);
            if (IsOwnAndRunning(record) && dumbbells.IsAlive)
            {
                tryUpSkill(dumbbells.getSkillByFurnName());
            }
        }

        End(record);
    }

    private IEnumerator stopActionGuitar(ActionRecord record)
    {
        if (FurnitureOf(record) is { } guitar)
        {
            yield return TakeUp(record, ("Guitar", record.isoName));
            yield return Wait.Seconds(4);
            if (IsOwnAndRunning(record) && guitar.IsAlive)
            {
                int fun = MusicFun();
                PiecesManager.Burst(Joystick, fun, record.furnitureID);
                setNeedCount(fun, "game");
                tryUpSkill(guitar.getSkillByFurnName());
            }
        }

        End(record);
    }

    private IEnumerator stopActionBookcase(ActionRecord record)
    {
        yield return Wait.Seconds(5);
        if (IsOwnAndRunning(record))
        {
            PiecesManager.Burst(Talk, 2, record.furnitureID);
            PiecesManager.Burst(Joystick, 2, record.furnitureID);
            setNeedCount(2, "talk");
            setNeedCount(2, "game");
            tryUpSkill("intelligence");
        }

        End(record);
    }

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
            tryUpSkill("charisma");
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

    /// <summary>Takes a bowl of noodles and eats it.</summary>
    private IEnumerator Eat(ActionRecord record)
    {
        yield return TakeUp(record, ("Ramen", "Ramen1"), ("Fork", "Fork1"));
        yield return Wait.Seconds(2);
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

        PiecesManager.Burst(Talk, 4, record.playerID);
        setNeedCount(4, "talk");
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
        switch (record.isoTag)
        {
            case "Bed" or "Double_Bed":
                ShowInBed(record, thing, inUse);
                break;
            case "Shower":
                Hide(record, inUse);
                thing?.showInUse(inUse);
                thing?.showSteamShower(inUse);
                break;
            case "Stove":
                thing?.showPan(inUse);
                break;
            case "Bollard":
                thing?.showBollardCleanup(inUse);
                break;
            case "Fridge" or "Dumbbells" or "Guitar":
                thing?.showInUse(inUse);
                break;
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

        Hide(record, inBed);
    }

    private void Hide(ActionRecord record, bool hidden)
    {
        if (isoEngine.getIsoObject(record.playerID).Alive() is { } avatar)
        {
            avatar.ActiveSelf = !hidden;
        }
    }
}
