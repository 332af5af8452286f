namespace Pelmora.Client;

/// <summary>Gestures: by oneself, and with somebody else.</summary>
internal sealed class PeopleActions(IsoEngine isoEngine, Moving moving, RunningActions actions, PetWalks pets)
{
    /// <summary>The most cells between two who do something together.</summary>
    private const int ArmsLength = 6;

    /// <summary>Waits for the end of the player's emote.</summary>
    private Routine? emoting;

    /// <summary>In the mascot's home nobody walks about, and no messages about actions are sent.</summary>
    public static bool IsAtMascot => Whereabouts.Type == "LumkoHome";

    public static bool IsBeside(GridPoint cell, IsoParameters person) =>
        Math.Abs(cell.X - person.isoPointX) <= ArmsLength && Math.Abs(cell.Y - person.isoPointY) <= ArmsLength;

    /// <summary>Lets an avatar make a gesture where it stands, until it walks on.</summary>
    /// <param name="told">How it stands for its own client, which may have broken off a walk.</param>
    public void Emote(string playerID, string animation, (GridPoint Cell, int Facing)? told = null)
    {
        bool isOwn = playerID == GameManager.user_id;
        if (isoEngine.getIsoParameters(playerID) is not { } stands || actions.Avatar(playerID) is not { } avatar)
        {
            return;
        }

        // The others' clients have asked this themselves; here they may have come a step further, into the water for example.
        if (isOwn && (avatar.denyMenuClick || actions.IsBusy(playerID) || actions.IsTaken(playerID)
            || !isoEngine.isWalkable(stands.isoPointX, stands.isoPointY)))
        {
            return;
        }

        if (isOwn && animation is "ILU" or "wavingHand")
        {
            QuestEvents.Report(animation == "ILU" ? "iluAction" : "wavingHandAction");
        }

        moving.stop(playerID);
        actions.Cancel(playerID);
        if (told is var (cell, facing))
        {
            if (cell != actions.CellOf(playerID))
            {
                isoEngine.setPositionPoint(playerID, cell.X, cell.Y, 0);
            }

            isoEngine.rotateIso(playerID, facing);
        }

        avatar.Emote(animation);
        if (isOwn && !IsAtMascot)
        {
            WalkMessages.Emote(new GridPoint(stands.isoPointX, stands.isoPointY), stands.orientation, animation);
            emoting?.Stop();
            emoting = actions.Run(TellEnd(avatar));
        }
    }

    /// <summary>Sends somebody to another avatar to do something with it. A snowball is thrown from where one stands.</summary>
    /// <param name="told">
    /// Where the actor's own client has sent them. People who walk stand on different cells on different clients.
    /// </param>
    public void Approach(string playerID, string guestID, string animation, (GridPoint Cell, int Facing)? told)
    {
        bool isOwn = playerID == GameManager.user_id;
        bool isThrow = animation == "scare";
        if ((isOwn && !MayApproach(guestID, animation)) || isoEngine.getIsoParameters(playerID) is not { } actor)
        {
            return;
        }

        if (isoEngine.getIsoParameters(guestID) is not { } guest)
        {
            GoAsTold(playerID, told?.Cell);
            return;
        }

        // Two who went to each other would only change places: one of them waits for the other.
        if (!isThrow && actions.Records.GetValueOrDefault(guestID) is { TargetCell: { } meeting } theirs && theirs.guestID == playerID)
        {
            if (isOwn)
            {
                ReturnTo(meeting);
                return;
            }

            // Both set out before they heard of each other. All clients decide alike who goes.
            if (string.CompareOrdinal(guestID, playerID) > 0)
            {
                // This one comes to a halt, wherever they were going before.
                moving.stop(playerID);
                actions.Cancel(playerID);
                return;
            }

            PutBack(theirs);
        }

        (GridPoint cell, int facing) = told ?? (isThrow
            ? (new GridPoint(actor.isoPointX, actor.isoPointY), guest.Object.Position.X < actor.Object.Position.X ? -1 : 1)
            : SpotBeside(guest, animation));
        if (isThrow)
        {
            ThrowSnowball(actor, guest, isOwn);
        }

        if (told is null && !isoEngine.isWalkable(cell.X, cell.Y))
        {
            cell = new GridPoint(guest.isoPointX - 1, guest.isoPointY - 1);
            facing = guest.orientation is 1 or -1 ? -guest.orientation : facing;
        }

        if (isOwn && (actions.IsBusy(playerID) || actions.IsTaken(guestID)))
        {
            return;
        }

        var record = new ActionRecord
        {
            actionID = guestID,
            playerID = playerID,
            guestID = guestID,
            animation = animation,
            Start = new GridPoint(actor.isoPointX, actor.isoPointY),
            isoName = guest.isoName,
            isoTag = guest.isoTag,
            destPlayerOrientation = facing,
            TargetCell = new GridPoint(guest.isoPointX, guest.isoPointY),
        };
        if (actions.WalkTo(cell, record, Begin) && isOwn && !IsAtMascot)
        {
            WalkMessages.ToPlayer(guestID, cell, facing, animation);

            // Pets stand where their owner looks, and that is where the other one is.
            pets.Follow(cell, isThrow ? facing : -facing);
        }
    }

    /// <summary>
    /// Sends somebody where their own client has, though whom or what they go to can't be seen here. What they do there ends the walk
    /// that they were on.
    /// </summary>
    public void GoAsTold(string playerID, GridPoint? told)
    {
        if (told is { } cell)
        {
            actions.Cancel(playerID);
            actions.Stroll(playerID, cell);
        }
    }

    /// <summary>Somebody leaves: ends what others do with them, or are on their way to do.</summary>
    public void PartFrom(string playerID)
    {
        foreach (ActionRecord record in actions.Records.Values.Where(record => record.guestID == playerID).ToArray())
        {
            actions.Cancel(record.playerID);
        }
    }

    /// <summary>The player may do this with somebody now. If not, they are told why. Valentines are written in a window.</summary>
    private bool MayApproach(string guestID, string animation)
    {
        if (animation == "valentine" && IsListed(guestID))
        {
            GUIManager.addWindow<GiftValentine>().receiverID = guestID;
            return false;
        }

        if (RefusesInteractions(guestID))
        {
            Notices.Show("denyToInteractionUser");
            return false;
        }

        if (actions.Avatar(guestID) is { denyMenuClick: true } || actions.Avatar(GameManager.user_id) is { denyMenuClick: true })
        {
            return false;
        }

        bool isClean = animation == "scare" || Needs.Of("soap") > 0;
        if (!isClean)
        {
            actions.Say("I need to wash");
        }

        return isClean;
    }

    /// <summary>
    /// An emote may end by itself, or because somebody comes for a hug: those who come later must not see it. Whoever walks on says so.
    /// </summary>
    private static IEnumerator TellEnd(Player avatar)
    {
        yield return Wait.Until(
            () => !avatar.IsAlive || avatar.animState == avatar.stayAnimation || avatar.animState == avatar.walkAnimation);
        if (avatar.IsAlive && avatar.animState == avatar.stayAnimation)
        {
            WalkMessages.Cancel();
        }
    }

    /// <summary>The state says whether somebody may be approached.</summary>
    private static bool IsListed(string guestID) =>
        Presence.Find("denyToInteractive")?.Has(guestID) == true && Presence.Find("vip")?.Has(guestID) == true;

    /// <summary>VIPs may refuse everything but valentines.</summary>
    private static bool RefusesInteractions(string guestID) =>
        IsListed(guestID) && Presence.Find("denyToInteractive")!.TextOf(guestID) == "1" && Presence.IsVip(guestID);

    /// <summary>Something stops the player half-way: they stand there for everybody, and what they had set out for is over.</summary>
    public void Halt()
    {
        string own = GameManager.user_id;
        if (!Tweens.IsRunning(own) || isoEngine.getIsoParameters(own) is not { } stands)
        {
            return;
        }

        var cell = new GridPoint(stands.isoPointX, stands.isoPointY);
        moving.stop(own);
        actions.Cancel(own);
        WalkMessages.Walk(cell, [cell], stands.orientation);
        pets.Follow(cell, stands.orientation);
    }

    /// <summary>Takes the player back to where somebody who is on the way expects them, if they have left it.</summary>
    private void ReturnTo(GridPoint cell)
    {
        string own = GameManager.user_id;
        if (actions.IsBusy(own) || actions.CellOf(own) == cell)
        {
            return;
        }

        actions.Cancel(own);
        if (actions.Stroll(own, cell))
        {
            pets.Follow(cell, isoEngine.getIsoParameters(own)!.orientation);
        }
    }

    /// <summary>Puts somebody who has only just set out back to where they were.</summary>
    private void PutBack(ActionRecord record)
    {
        actions.Cancel(record.playerID);
        moving.stop(record.playerID);
        isoEngine.setPositionPoint(record.playerID, record.Start.X, record.Start.Y, 0);
        if (record.IsOwn)
        {
            int facing = isoEngine.getIsoParameters(record.playerID)!.orientation;
            WalkMessages.Walk(record.Start, [record.Start], facing);
            pets.Follow(record.Start, facing);
        }
    }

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

        actions.Run(Flights.Snowball(isoEngine.Object, actor.Object, guest.Object));
    }

    /// <summary>Begins what somebody has come to the other avatar for.</summary>
    private void Begin(ActionRecord record)
    {
        if (actions.Avatar(record.playerID) is not { } avatar || actions.Avatar(record.guestID) is not { } guest)
        {
            return;
        }

        if (!record.IsOwn && isoEngine.getIsoParameters(record.guestID) is { } met && actions.CellOf(record.playerID) is { } cell
            && IsBeside(cell, met))
        {
            // Their own client has seen to it that they meet; here the other one may have come a moment later.
            record.TargetCell = actions.CellOf(record.guestID);
        }

        if (!actions.Reaches(record))
        {
            actions.Cancel(record.playerID);
            return;
        }

        // The person who is approached stops what they were doing.
        actions.Cancel(record.guestID);
        switch (record.animation)
        {
            case "scare":
                avatar.play("shot", false);
                guest.play("shoted", false);
                actions.Cancel(record.playerID);
                break;
            case "push":
                Together("push", "pushed", EndAfter(record, 1));
                break;
            case "charisma":
                Together("talking", "talking", Talk(record, trains: true), "talkAction");
                break;
            case "talking":
                Together("talking", "talking", Talk(record, trains: false), "talkAction");
                break;
            case "handshake":
                Together("handshakeOne", "handshakeTwo", EndAfter(record, 2), "handshakeAction");
                break;
            case "kiss":
                Together("kiss", "kissed", EndAfter(record, 1));
                break;
            case "hug":
                Together("hug", "hug", EndAfter(record, 1), "hugAction");
                break;
        }

        void Together(string movement, string guestMovement, IEnumerator ending, string questEvent = "")
        {
            if (record.IsOwn && questEvent.Length > 0)
            {
                QuestEvents.Report(questEvent);
            }

            actions.BeginTimed(record, movement, ending);
            actions.Animate(record, record.guestID, guestMovement);

            // The actor may have found room only behind the other avatar.
            isoEngine.rotateIso(record.guestID, -record.destPlayerOrientation);
            if (record.guestID == GameManager.user_id && actions.CellOf(record.guestID) is { } stands)
            {
                WalkMessages.StandAt(stands, -record.destPlayerOrientation);
                pets.CallBack(record.playerID, record.destPlayerOrientation);
            }
        }
    }

    /// <summary>Nobody goes on with somebody who has walked off.</summary>
    private IWaitable WhileTogether(ActionRecord record, double seconds) => Wait.Until(() => !actions.Reaches(record), seconds);

    private IEnumerator EndAfter(ActionRecord record, double seconds)
    {
        yield return WhileTogether(record, seconds);
        actions.End(record);
        actions.Run(Resume(record.guestID));
    }

    /// <summary>On the other one's own screen it may not have come to the gesture: then they go on with what they did before.</summary>
    private static IEnumerator Resume(string guestID)
    {
        yield return Wait.Seconds(ActionRecord.ClientsDiffer);
        if (guestID != GameManager.user_id)
        {
            LocationDataManager.RestoreAction(guestID);
        }
    }

    private IEnumerator Talk(ActionRecord record, bool trains)
    {
        yield return WhileTogether(record, 5);
        if (actions.Reaches(record))
        {
            RewardTalk(record);
            if (trains && record.IsOwn && actions.IsRunning(record))
            {
                SkillTraining.TryRaise("charisma");
            }
        }

        actions.End(record);
        actions.Run(Resume(record.guestID));
    }

    /// <summary>Both who talked enjoy it; friends come closer to each other.</summary>
    private static void RewardTalk(ActionRecord record)
    {
        bool isAsked = record.guestID == GameManager.user_id;
        if (!record.IsComplete || !(isAsked || record.IsOwn))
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
}
