namespace Pelmora.Client;

/// <summary>
/// What everybody in a place is doing or walking to do. An action is entered by <see cref="WalkTo"/>, begins on arrival and ends by
/// <see cref="Cancel"/>, which leaves people, pets and furniture as they were, also half-way.
/// </summary>
internal sealed class RunningActions(ActionsManager manager, IsoEngine isoEngine, Moving moving)
{
    /// <summary>In seconds. An action goes on without the pictures that come later.</summary>
    public const double LongestWaitForPictures = 4;

    /// <summary>By the player who acts.</summary>
    public Dictionary<string, ActionRecord> Records { get; } = new(StringComparer.Ordinal);

    /// <summary>The players who can't walk or begin anything before their action has ended by itself, with its spot.</summary>
    public Dictionary<string, string> Busy { get; } = new(StringComparer.Ordinal);

    /// <summary>From furniture to everybody who has ever used it here.</summary>
    public Dictionary<string, List<string>> FurnitureUsers { get; } = new(StringComparer.Ordinal);

    public bool IsBusy(string playerID) => Busy.ContainsKey(playerID);

    /// <summary>
    /// Somebody has arrived at this spot, person or pet, and has it until their action ends. Whom a pet has refused only has the
    /// <paramref name="cell"/> before it.
    /// </summary>
    public bool IsTaken(string spot, GridPoint? cell = null) => Records.Values.Any(record => Holds(record, spot, cell));

    /// <summary>What somebody does with a pet, or is on their way to do. It turns to them.</summary>
    public ActionRecord? ComingTo(string petID) =>
        Records.Values.FirstOrDefault(record => record.actionID == petID && !record.IsRefused);

    public bool IsRunning(ActionRecord record) => Records.GetValueOrDefault(record.playerID) == record;

    public Player? Avatar(string isoID) => isoEngine.getIsoObject(isoID).Alive()?.Get<Player>();

    public AnthroPet? Pet(string isoID) => isoEngine.getIsoObject(isoID).Alive()?.Get<AnthroPet>();

    public GridPoint? CellOf(string isoID) => isoEngine.getIsoParameters(isoID) is { } p ? new GridPoint(p.isoPointX, p.isoPointY) : null;

    public FurnitureController? FurnitureOf(ActionRecord record) => isoEngine.getFurnitureController(record.furnitureID).Alive();

    /// <summary>Lets the own avatar say the text of a key.</summary>
    public void Say(string key) => Avatar(GameManager.user_id)?.showText(Shared.Text(key));

    /// <summary>Runs something that ends with the place.</summary>
    public Routine Run(IEnumerator routine) => manager.StartRoutine(routine);

    /// <summary>
    /// Enters an accepted action in place of the last one, and sends its player to the cell where it begins. A player who stands there
    /// already begins within this call. False when there is no way: to a chair that was pushed right up to the table, for example.
    /// </summary>
    public bool WalkTo(GridPoint cell, ActionRecord record, Action<ActionRecord> begin)
    {
        if (isoEngine.isWalkable(cell.X, cell.Y))
        {
            Cancel(record.playerID);
            record.Destination = cell;
            record.Begin = begin;
            Records[record.playerID] = record;
            if (moving.moveToPoint(record.playerID, cell.X, cell.Y) is { Count: > 0 })
            {
                return true;
            }

            Cancel(record.playerID);
        }

        if (record.IsOwn)
        {
            Say("PlayerCantFindPath");
        }

        return false;
    }

    /// <summary>A walk has ended: begins the action that it was for, if any.</summary>
    public void Arrive(string playerID)
    {
        if (Avatar(playerID) is { denyMenuClick: true })
        {
            Cancel(playerID);
        }

        if (Records.GetValueOrDefault(playerID) is not { Destination: { } destination } record)
        {
            FaceAsTold(playerID);
            if (playerID != GameManager.user_id && !Records.ContainsKey(playerID))
            {
                CatchUp(playerID);
            }
        }
        else if (CellOf(playerID) != destination)
        {
            Cancel(playerID);
        }
        else if (!IsTaken(record.actionID, destination))
        {
            Begin(record);
        }
        else if (record.IsOwn)
        {
            GiveWay(record);
        }
        else
        {
            Run(ComeSecond(record));
        }
    }

    /// <summary>
    /// The other avatar still stands where the actor went to meet it, and isn't about to leave for something else. A snowball finds it
    /// anywhere.
    /// </summary>
    public bool Reaches(ActionRecord record) => record.animation == "scare"
        || (record.TargetCell is { } cell && cell == CellOf(record.guestID) && !Tweens.IsRunning(record.guestID)
            && Records.GetValueOrDefault(record.guestID)?.Destination is null);

    /// <summary>Where they stand, people and pets look the way that their own client has told.</summary>
    public void FaceAsTold(string isoID)
    {
        if ((Presence.Find("position", isoID) ?? PetPlaces.Told(isoID)) is { } told && told.Has("orientation")
            && CellOf(isoID) == new GridPoint(told.IntOf("x"), told.IntOf("y")))
        {
            isoEngine.rotateIso(isoID, told["orientation"].Int < 0 ? -1 : 1);
        }
    }

    /// <summary>
    /// Somebody has ended what wasn't seen here, such as a ride that had begun before the player came: they go to where their own client
    /// has them.
    /// </summary>
    public void CatchUp(string playerID)
    {
        if (Presence.Find("position", playerID) is { } told && !Tweens.IsRunning(playerID)
            && new GridPoint(told.IntOf("x"), told.IntOf("y")) is var cell && CellOf(playerID) is { } stands && stands != cell)
        {
            Stroll(playerID, cell);
        }
    }

    /// <summary>Until the action ends, its player can't walk or begin anything.</summary>
    public void MakeBusy(ActionRecord record) => Busy[record.playerID] = record.actionID;

    /// <summary>Begins an action that ends by itself.</summary>
    public void BeginTimed(ActionRecord record, string movement, IEnumerator ending)
    {
        MakeBusy(record);
        if (movement.Length > 0)
        {
            Animate(record, record.playerID, movement);
        }

        Run(ending);
    }

    /// <summary>Lets an avatar or pet move for as long as the action lasts.</summary>
    public void Animate(ActionRecord record, string isoID, string movement)
    {
        Avatar(isoID)?.play(movement, true);
        Pet(isoID)?.play(movement, true);
        record.Movements.Add((isoID, movement));
    }

    /// <summary>Puts things into the actor's hands for as long as the action lasts.</summary>
    public Routine? Hold(ActionRecord record, params (string Category, string Item)[] things)
    {
        if (things.Length == 0 || Avatar(record.playerID) is not { } avatar)
        {
            return null;
        }

        Look look = Look.Of(things);
        foreach ((string category, string[] entry) in look)
        {
            record.Things[category] = entry;
        }

        return Run(avatar.Wear(look, false, true));
    }

    /// <summary>The same, and waits until they are seen. When their pictures don't come in time, the action goes on without them.</summary>
    public IEnumerator TakeUp(ActionRecord record, params (string Category, string Item)[] things)
    {
        if (Hold(record, things) is { } wear)
        {
            yield return Wait.Until(() => wear.IsDone, LongestWaitForPictures);
            wear.Stop();
        }
    }

    /// <summary>Adds to new clothes what somebody holds for as long as an action lasts.</summary>
    public void KeepInHands(string playerID, Look look)
    {
        foreach ((string category, string[] entry) in Records.GetValueOrDefault(playerID)?.Things ?? [])
        {
            look[category] = entry;
        }
    }

    /// <summary>Ends an action whose time is over, unless its player does something else by now.</summary>
    public void End(ActionRecord record)
    {
        if (IsRunning(record))
        {
            Cancel(record.playerID);
        }
    }

    /// <summary>Gets everybody off the furniture, and whoever is on the way to it. It says no when somebody has to finish first.</summary>
    public bool EndAll()
    {
        bool isBusy = false;
        foreach (string user in FurnitureUsers.Values.SelectMany(static users => users).ToArray())
        {
            Cancel(user);
            isBusy = isBusy || IsBusy(user);
        }

        foreach (ActionRecord walk in Records.Values.Where(static record => record.Destination is not null).ToArray())
        {
            Cancel(walk.playerID);
        }

        return !isBusy;
    }

    /// <summary>Ends what somebody is doing or about to do. Without an action nothing happens, and nothing is sent.</summary>
    public void Cancel(string playerID)
    {
        if (!Records.Remove(playerID, out ActionRecord? record))
        {
            return;
        }

        Tweens.Stop(Ride.TweenOf(playerID));
        isoEngine.getIsoParameters(playerID)?.calculateRenderDepth = true;

        Busy.Remove(playerID);
        Restore(record);
        if (record is { guestID.Length: > 0, Destination: null })
        {
            FaceAsTold(record.guestID);
        }

        // What another player does stays in the state until they tell its end: out of sight they may go on with it.
        if (record.IsOwn)
        {
            Presence.Find("action")?.Remove(playerID);
            WalkMessages.Cancel();
        }
    }

    /// <summary>Sends somebody to a cell, for nothing but to stand there. False when there is no way.</summary>
    public bool Stroll(string playerID, GridPoint cell)
    {
        if (moving.moveToPoint(playerID, cell.X, cell.Y) is not { Count: > 0 } route)
        {
            return false;
        }

        if (playerID == GameManager.user_id && Whereabouts.Type is "room" or "location" && Avatar(playerID) is { } avatar)
        {
            WalkMessages.Walk(cell, route, moving.FacingAtEnd(avatar.Object, route));
        }

        return true;
    }

    private void Begin(ActionRecord record)
    {
        string playerID = record.playerID;
        isoEngine.rotateIso(playerID, record.destPlayerOrientation);
        if (record.furnitureID.Length > 0)
        {
            if (!FurnitureUsers.TryGetValue(record.furnitureID, out List<string>? users))
            {
                FurnitureUsers[record.furnitureID] = users = [];
            }

            users.Add(playerID);
        }

        record.Destination = null;
        record.Begin?.Invoke(record);
    }

    /// <summary>
    /// Somebody else reaches a spot that is taken here. Either their own client tells in a moment that they give way, or they were first
    /// there: then both clients let the one with the greater id have it. A slide is free again for whoever waits at its top.
    /// </summary>
    private IEnumerator ComeSecond(ActionRecord late)
    {
        yield return Wait.Until(() => !IsRunning(late) || !IsTaken(late.actionID, late.Destination), ActionRecord.ClientsDiffer);
        if (IsRunning(late) && Records.GetValueOrDefault(GameManager.user_id) is { } own && IsBefore(own, late)
            && string.CompareOrdinal(late.playerID, own.playerID) > 0)
        {
            GiveWay(own);
        }

        yield return Wait.Until(() => !IsRunning(late) || !Records.Values.Any(other => IsBefore(other, late)));
        if (IsRunning(late))
        {
            Begin(late);
        }
    }

    /// <summary>Somebody is at the spot that another one waits for.</summary>
    private bool IsBefore(ActionRecord first, ActionRecord late) =>
        Holds(first, late.actionID, late.Destination) && !Tweens.IsRunning(Ride.TweenOf(first.playerID));

    private bool Holds(ActionRecord record, string spot, GridPoint? cell) =>
        record.Destination is null && record.actionID == spot && (!record.IsRefused || CellOf(record.playerID) == cell);

    /// <summary>
    /// Sends the player away from a spot that somebody else has. The others are told the way, because "cancelAction" may reach them
    /// before they see the player arrive.
    /// </summary>
    private void GiveWay(ActionRecord record)
    {
        Cancel(record.playerID);
        if (CellOf(record.playerID) is not { } taken)
        {
            return;
        }

        // Not towards the person or pet that the action was about.
        bool isOtherSide = record.furnitureID.Length == 0 && record.destPlayerOrientation > 0;
        foreach ((int x, int y) in (ReadOnlySpan<(int, int)>)[(4, -3), (-3, 4), (5, 0), (0, 5), (-5, 0), (0, -5)])
        {
            GridPoint cell = isOtherSide ? new GridPoint(taken.X + y, taken.Y + x) : new GridPoint(taken.X + x, taken.Y + y);
            if (isoEngine.isWalkable(cell.X, cell.Y) && Stroll(record.playerID, cell))
            {
                return;
            }
        }
    }

    private void Restore(ActionRecord record)
    {
        record.EndedAt = Frame.Time;
        FurnitureInUse.Show(this, record, false);
        foreach (string thing in record.Things.Keys)
        {
            Avatar(record.playerID)?.removeClothes(thing, true);
            Pet(record.actionID)?.removeClothes(thing, true);
        }

        foreach ((string isoID, string movement) in record.Movements)
        {
            // A movement that was begun since belongs to something else.
            if (Avatar(isoID) is { } avatar && IsStillAt(avatar.animState, movement))
            {
                avatar.play(avatar.stayAnimation, true);
            }

            if (Pet(isoID) is { } pet && IsStillAt(pet.animState, movement))
            {
                pet.Rest();
            }
        }
    }

    /// <summary>The movement "sit" goes over into "sitBreathe".</summary>
    private static bool IsStillAt(string present, string movement) => present == movement || (movement == "sit" && present == "sitBreathe");
}
