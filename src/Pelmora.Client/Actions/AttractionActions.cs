namespace Pelmora.Client;

/// <summary>What single places have beside furniture: water slides, flying lanterns and a talking pumpkin.</summary>
internal sealed class AttractionActions(ActionsManager manager, IsoEngine isoEngine, Moving moving, RunningActions actions)
{
    public const string Tag = "SpecialActionLocation";

    /// <summary>Before everything else in the place.</summary>
    private const int SlidingOrder = 32000;

    /// <summary>
    /// How near to the view's lower left and upper right the player gets on a slide, which leads far out of it, in parts of the view. There
    /// is room for the steps out of the water.
    /// </summary>
    private static readonly (Vector2 Low, Vector2 High) leash = (new(0.45f, 0.5f), new(0.35f, 0.35f));

    /// <summary>Where the slides begin and the lanterns stand, and the way to look there.</summary>
    public static (GridPoint Cell, int Facing)? SpotOf(IsoParameters thing) => thing.isoID switch
    {
        "AquaParkSlide2" => (new GridPoint(227, 237), 1),
        "AquaParkSlide1_1" or "AquaParkSlide1_2" or "AquaParkSlide1_3" or "AquaParkSlide1_4" => (new GridPoint(165, 235), 1),
        _ when IsLantern(thing.isoID) && thing.orientation is 1 or -1 =>
            (new GridPoint(thing.isoPointX, thing.isoPointY), thing.orientation),
        _ => null,
    };

    /// <summary>Opens the dialog of an attraction that only talks. False for all others.</summary>
    public static bool Talk(string isoID)
    {
        if (isoID != "SpecialActionLocationHalloween")
        {
            return false;
        }

        bool hasHelped = State.Find("completedQuests", "event")?.Contains("35") == true;
        NPCDialogManager.instance?.showDialog(hasHelped ? 1 : 0, "PumpkinDictator");
        if (!hasHelped)
        {
            QuestEvents.Report("talkPumpkinAction");
        }

        return true;
    }

    /// <summary>Begins what the player has come for.</summary>
    public void Begin(ActionRecord record)
    {
        if (Ride.Of(record.isoID) is { } ride)
        {
            actions.MakeBusy(record);
            GoDown(record, ride);
        }
        else if (IsLantern(record.isoID))
        {
            actions.BeginTimed(record, "emptyAction", LaunchLantern(record));
        }
    }

    /// <summary>
    /// Another player's client tells that their ride is over, perhaps a moment before it is here: puts them on the ground below the
    /// slide. False when they aren't on one.
    /// </summary>
    public bool EndRide(string playerID)
    {
        if (actions.Records.TryGetValue(playerID, out ActionRecord? record) && Tweens.IsRunning(Ride.TweenOf(playerID))
            && Ride.Of(record.isoID) is { } ride)
        {
            GetOff(record, ride);
            return true;
        }

        return false;
    }

    private static bool IsLantern(string id) => id is "LanternInterSummer2021_0" or "LanternInterSummer2021_1" or "LanternInterSummer2021_2"
        or "LanternInterSummer2021_3" or "LanternInterSummer2021_4";

    private IEnumerator LaunchLantern(ActionRecord record)
    {
        if (actions.Avatar(record.playerID) is { } avatar)
        {
            Routine flight = actions.Run(Flights.Lantern(isoEngine.Object, avatar.Object, record.playerID));
            yield return Wait.Until(() => flight.IsDone, RunningActions.LongestWaitForPictures);
            flight.Stop();
        }

        yield return Wait.Seconds(1);
        actions.End(record);
    }

    private void GoDown(ActionRecord record, Ride ride)
    {
        string playerID = record.playerID;
        isoEngine.rotateIso(playerID, 1);
        if (record.IsOwn)
        {
            WalkMessages.StandAt(ride.Exit, ride.ExitFacing);
        }

        if (isoEngine.getIsoParameters(playerID) is { } parameters)
        {
            parameters.calculateRenderDepth = false;
            (parameters.isoPointX, parameters.isoPointY) = (ride.Landing.X, ride.Landing.Y);
        }

        Slide(record, ride, 0);
        isoEngine.setIsoSortingOrder(playerID, SlidingOrder);
    }

    private void Slide(ActionRecord record, Ride ride, int number)
    {
        if (!actions.IsRunning(record))
        {
            return;
        }

        if (number == ride.Segments)
        {
            GetOff(record, ride);
            return;
        }

        if (number == ride.TurnsAt)
        {
            isoEngine.rotateIso(record.playerID, -1);
        }

        (Vector2 from, Vector2 to, float seconds) = ride.Segment(number);
        Tweens.Start(
            Ride.TweenOf(record.playerID), from, to, seconds, Ease.Linear, Carry, () => Slide(record, ride, number + 1), manager);

        void Carry(Vector2 spot)
        {
            if (isoEngine.getIsoObject(record.playerID).Alive() is { } avatar)
            {
                avatar.LocalPosition = new Vector3(spot, avatar.LocalPosition.Z);
                if (record.IsOwn)
                {
                    (Vector2 low, Vector2 high) = GameManager.instance.mainCamera.View;
                    Vector2 view = high - low;
                    GameManager.instance.MoveCamera?.KeepInSight(avatar.Position.AsVector2(), view * leash.Low, view * leash.High);
                }
            }
        }
    }

    private void GetOff(ActionRecord record, Ride ride)
    {
        actions.Cancel(record.playerID);
        isoEngine.setPositionPoint(record.playerID, ride.Landing.X, ride.Landing.Y, 0);
        moving.moveToPoint(record.playerID, ride.Exit.X, ride.Exit.Y);
    }
}
