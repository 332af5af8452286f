namespace Pelmora.Client;

/// <summary>Gestures: by oneself, and with somebody else.</summary>
public sealed partial class ActionsManager
{
    /// <summary>The most cells between two who do something together.</summary>
    private const int ArmsLength = 6;

    /// <summary>Makes an avatar do something where it stands, until it walks on.</summary>
    public void setActionOnPlayer(string playerID, string animation)
    {
        if (isoEngine.getIsoParameters(playerID) is not { } stands || Avatar(playerID) is not { denyMenuClick: false } avatar ||
            inAction(playerID) || busyActionsIDPool.ContainsKey(playerID) || !isoEngine.isWalkable(stands.isoPointX, stands.isoPointY))
        {
            return;
        }

        bool isOwn = playerID == GameManager.user_id;
        if (isOwn && animation is "ILU" or "wavingHand")
        {
            QuestEvents.Report(animation == "ILU" ? "iluAction" : "wavingHandAction");
        }

        moving.stop(playerID);
        cancelAction(playerID, false);
        avatar.Emote(animation);
        if (!isOwn || IsAtMascot)
        {
            return;
        }

        WalkMessages.Emote(new GridPoint(stands.isoPointX, stands.isoPointY), stands.orientation, animation);
    }

    /// <summary>Sends somebody to another avatar to do something with it. A snowball is thrown from where one stands.</summary>
    /// <param name="told">Where the actor's own client has sent them: somebody who walks isn't on the same cell for everybody.</param>
    public void setActionOnOtherPlayer(string playerID, string guestID, string animation, (GridPoint Cell, int Facing)? told = null)
    {
        bool isOwn = playerID == GameManager.user_id;
        if (isOwn && animation == "valentine" && IsListed(guestID))
        {
            GUIManager.addWindow<GiftValentine>().receiverID = guestID;
            return;
        }

        if (RefusesInteractions(guestID))
        {
            if (isOwn)
            {
                Notices.Show("denyToInteractionUser");
            }

            return;
        }

        if (Avatar(guestID) is { denyMenuClick: true } || Avatar(playerID) is { denyMenuClick: true })
        {
            return;
        }

        bool isThrow = animation == "scare";
        if (isOwn && !isThrow && Needs.Of("soap") == 0)
        {
            Say("I need to wash");
            return;
        }

        if (isoEngine.getIsoParameters(guestID) is not { } guest || isoEngine.getIsoParameters(playerID) is not { } actor)
        {
            return;
        }

        if (told is var (sentTo, _) && !IsBeside(sentTo, isThrow ? actor : guest))
        {
            told = null;
        }

        (GridPoint cell, int facing) = told ?? (isThrow
            ? (new GridPoint(actor.isoPointX, actor.isoPointY), guest.Object.Position.X < actor.Object.Position.X ? -1 : 1)
            : SpotBeside(guest, animation));
        if (isThrow)
        {
            ThrowSnowball(actor, guest, isOwn);
        }

        if (!isoEngine.isWalkable(cell.X, cell.Y))
        {
            cell = new GridPoint(guest.isoPointX - 1, guest.isoPointY - 1);
            facing = guest.orientation is 1 or -1 ? -guest.orientation : facing;
        }

        if (inAction(playerID) || busyActionsIDPool.ContainsKey(guestID) || !isoEngine.isWalkable(cell.X, cell.Y))
        {
            return;
        }

        cancelAction(playerID, true);
        guestPosPool[playerID] = new GridPoint(guest.isoPointX, guest.isoPointY);
        var record = new ActionRecord
        {
            actionID = guestID,
            playerID = playerID,
            guestID = guestID,
            animation = animation,
            isoName = guest.isoName,
            isoTag = guest.isoTag,
            destPlayerOrientation = facing,
        };
        if (WalkToAction(record, cell) && isOwn && !IsAtMascot)
        {
            WalkMessages.ToPlayer(guestID, cell, facing, animation);

            // Pets stand where their owner looks, and that is where the other one is.
            movePets(cell.X, cell.Y, isThrow ? facing : -facing);
        }
    }

    /// <summary>Ends what others do with somebody who goes, or are on their way to do.</summary>
    internal void PartFrom(string playerID)
    {
        foreach (ActionRecord record in actionsIDPool.Values.Where(record => record.guestID == playerID).ToArray())
        {
            cancelAction(record.playerID, true);
        }
    }

    /// <summary>Adds to new clothes what somebody holds for as long as an action lasts.</summary>
    internal void KeepInHands(string playerID, Look look)
    {
        foreach ((string category, string[] entry) in actionsIDPool.GetValueOrDefault(playerID)?.Things ?? [])
        {
            look[category] = entry;
        }
    }

    private static bool IsBeside(GridPoint cell, IsoParameters person) =>
        Math.Abs(cell.X - person.isoPointX) <= ArmsLength && Math.Abs(cell.Y - person.isoPointY) <= ArmsLength;

    /// <summary>Does the place know whether somebody may be approached?</summary>
    private static bool IsListed(string guestID) =>
        Presence.Find("denyToInteractive")?.Has(guestID) == true && Presence.Find("vip")?.Has(guestID) == true;

    /// <summary>VIPs may refuse everything but valentines.</summary>
    private static bool RefusesInteractions(string guestID) =>
        IsListed(guestID) && Presence.Find("denyToInteractive")!.TextOf(guestID) == "1" && Presence.IsVip(guestID);

    /// <summary>A place in front of somebody, or the one on the other side when that is taken.</summary>
    private (GridPoint Cell, int Facing) SpotBeside(IsoParameters guest, string animation)
    {
        (int near, int aside) = animation switch
        {
            "push" or "charisma" or "talking" or "kiss" or "hug" => (4, -3),
            "handshake" => (3, -2),
            _ => (5, 0),
        };
        var right = (Cell: new GridPoint(guest.isoPointX + near, guest.isoPointY + aside), Facing: -1);
        var left = (Cell: new GridPoint(guest.isoPointX + aside, guest.isoPointY + near), Facing: 1);
        (var first, var second) = guest.orientation == -1 ? (left, right) : (right, left);
        return isoEngine.isWalkable(first.Cell.X, first.Cell.Y) ? first : second;
    }

    private void ThrowSnowball(IsoParameters actor, IsoParameters guest, bool isOwn)
    {
        if (isOwn)
        {
            SocketDataCommunication.Send("setEventValuteSnowed", ("snowedID", guest.isoID));
            SocketMultiplayer.Send("setSnowed", ("snowedID", guest.isoID));
        }

        StartRoutine(Flights.Snowball(Object, actor.Object, guest.Object));
    }
}
