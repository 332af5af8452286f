namespace Pelmora.Client;

/// <summary>Going down the water slides.</summary>
public sealed partial class ActionsManager
{
    /// <summary>Before everything else in the place.</summary>
    private const int SlidingOrder = 32000;

    /// <summary>
    /// Somebody else tells that their action is over. On a slide they may be a moment ahead of what is seen here, and mustn't stay
    /// hanging above the water.
    /// </summary>
    internal void EndAction(string playerID)
    {
        if (actionsIDPool.TryGetValue(playerID, out ActionRecord? record) && Tweens.IsRunning(SlideKey(playerID))
            && Ride.Of(record.isoID) is { } ride)
        {
            GetOff(record, ride);
        }
        else
        {
            cancelAction(playerID, true);
        }
    }

    private static string SlideKey(string playerID) => playerID + "Slide";

    private void GoDown(ActionRecord record, Ride ride)
    {
        string playerID = record.playerID;
        isoEngine.rotateIso(playerID, 1);
        if (playerID == GameManager.user_id)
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
        if (!IsRunning(record))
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
        Tweens.Start(SlideKey(record.playerID), from, to, seconds, Ease.Linear, Carry, () => Slide(record, ride, number + 1), this);

        void Carry(Vector2 place)
        {
            if (isoEngine.getIsoObject(record.playerID).Alive() is { } avatar)
            {
                avatar.LocalPosition = new Vector3(place, avatar.LocalPosition.Z);
            }
        }
    }

    private void GetOff(ActionRecord record, Ride ride)
    {
        cancelAction(record.playerID, true);
        isoEngine.setPositionPoint(record.playerID, ride.Landing.X, ride.Landing.Y, 0);
        moving.moveToPoint(record.playerID, ride.Exit.X, ride.Exit.Y);
    }
}
