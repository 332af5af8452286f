namespace Pelmora.Client;

/// <summary>Arriving, and beginning what one came for.</summary>
public sealed partial class ActionsManager
{
    /// <summary>Somebody has come to the end of a way. Who came just like that, finds nothing to do.</summary>
    private void destinationEvent(string playerID)
    {
        ActionRecord? record = actionsIDPool.GetValueOrDefault(playerID);
        if (Avatar(playerID) is { } avatar)
        {
            // Who is approached stops what they were doing, unless they have gone to do it elsewhere.
            if (record is not null && Reaches(record))
            {
                cancelAction(record.actionID, false);
            }

            if (avatar.denyMenuClick)
            {
                cancelAction(playerID, false);
                return;
            }
        }

        if (!actionsPosPool.TryGetValue(playerID, out GridPoint destination) || CellOf(playerID) is not { } cell)
        {
            return;
        }

        if (record is null || cell != destination || busyActionsIDPool.ContainsKey(record.actionID))
        {
            cancelAction(playerID, true);
            if (record is { furnitureID.Length: > 0 } && cell == destination)
            {
                StepAside(playerID, cell);
            }

            return;
        }

        isoEngine.rotateIso(playerID, record.destPlayerOrientation);
        if (record.furnitureID.Length > 0)
        {
            if (!associatedFurnitureIDPool.TryGetValue(record.furnitureID, out List<string>? users))
            {
                associatedFurnitureIDPool[record.furnitureID] = users = [];
            }

            users.Add(playerID);
        }

        busyActionsIDPool[record.actionID] = playerID;
        actionsPosPool.Remove(playerID);
        if (record.furnitureID.Length > 0)
        {
            UseFurniture(record);
        }
        else if (record.guestID.Length > 0)
        {
            MeetPlayer(record);
        }
        else
        {
            CareForPet(record);
        }
    }

    /// <summary>
    /// Somebody else was at the spot first. The player tells the way: the others may hear that they gave up before they see them arrive.
    /// </summary>
    private void StepAside(string playerID, GridPoint taken)
    {
        foreach ((int x, int y) in (ReadOnlySpan<(int, int)>)[(4, -3), (-3, 4), (5, 0), (0, 5), (-5, 0), (0, -5)])
        {
            var cell = new GridPoint(taken.X + x, taken.Y + y);
            if (isoEngine.isWalkable(cell.X, cell.Y) && moving.moveToPoint(playerID, cell.X, cell.Y) is { Count: > 0 } route)
            {
                if (playerID == GameManager.user_id && Whereabouts.Type is "room" or "location" && Avatar(playerID) is { } avatar)
                {
                    WalkMessages.Walk(cell, route, moving.FacingAtEnd(avatar.Object, route));
                }

                return;
            }
        }
    }

    /// <summary>Begins what the table has for the piece. Slides, lanterns and fishing have code of their own.</summary>
    private void UseFurniture(ActionRecord record)
    {
        if (record.isoTag == "SpecialActionLocation")
        {
            UseAttraction(record);
            return;
        }

        FurnitureKind kind = FurnitureKind.Of(record.isoTag);
        bool isOwn = record.playerID == GameManager.user_id;
        if (kind.Does is [] || (isOwn && record.isoTag == "FishingPlace" && !GoFishing(record)))
        {
            return;
        }

        if (!kind.Lasts)
        {
            inActionIDPool[record.playerID] = record.actionID;
        }

        SetInUse(record, true);
        StartRoutine(Use(record.playerID));
        ReportIfOwn(isOwn, kind.Events);
        if (isOwn && kind.Lasts)
        {
            Reward(record, kind);
        }

        if (isOwn && kind.IsMusic)
        {
            SkillTraining.TryRaise("creation");
        }
    }

    private void UseAttraction(ActionRecord record)
    {
        if (Ride.Of(record.isoID) is { } ride)
        {
            inActionIDPool[record.playerID] = record.actionID;
            GoDown(record, ride);
        }
        else if (IsLantern(record.isoID))
        {
            BeginTimed(record, "emptyAction", StopActionEmptyAction(record));
        }
    }

    /// <summary>Opens the game. False without a rod: the others would see one in the player's hands.</summary>
    private bool GoFishing(ActionRecord record)
    {
        GUIManager.Open("FishingGame");
        bool hasRod = State.Find("fishing", "rods") is { Count: > 0 };
        if (!hasRod)
        {
            cancelAction(record.playerID, true);
        }

        return hasRod;
    }

    private void MeetPlayer(ActionRecord record)
    {
        string playerID = record.playerID;
        string guestID = record.guestID;
        if (Avatar(playerID) is not { } avatar || Avatar(guestID) is not { } guest)
        {
            return;
        }

        if (!Reaches(record))
        {
            cancelAction(playerID, true);
            return;
        }

        bool isOwn = playerID == GameManager.user_id;
        switch (record.animation)
        {
            case "scare":
                avatar.play("shot", false);
                guest.play("shoted", false);
                cancelAction(playerID, true);
                break;
            case "push":
                Together("push", "pushed", stopActionPush(record));
                break;
            case "charisma":
                ReportIfOwn(isOwn, "talkAction");
                Together("talking", "talking", stopActionTalkingCharisma(record));
                break;
            case "talking":
                ReportIfOwn(isOwn, "talkAction");
                Together("talking", "talking", stopActionTalking(record));
                break;
            case "handshake":
                ReportIfOwn(isOwn, "handshakeAction");
                Together("handshakeOne", "handshakeTwo", stopActionHandshake(record));
                break;
            case "kiss":
                Together("kiss", "kissed", stopActionKiss(record));
                break;
            case "hug":
                ReportIfOwn(isOwn, "hugAction");
                Together("hug", "hug", stopActionHug(record));
                break;
        }

        void Together(string movement, string guestMovement, IEnumerator ending)
        {
            // When there was no room in front of them, they turn round.
            isoEngine.rotateIso(guestID, -record.destPlayerOrientation);
            CallPetsBack(guestID, playerID, record.destPlayerOrientation);
            BeginTimed(record, movement, ending);
            Animate(record, guestID, guestMovement, record.Repeats);
        }
    }

    /// <summary>Is the other one still where the actor went to meet them? A snowball finds them anywhere.</summary>
    private bool Reaches(ActionRecord record) =>
        record.animation == "scare" || (guestPosPool.TryGetValue(record.playerID, out GridPoint cell) && cell == CellOf(record.guestID));

    /// <summary>Begins an action that ends by itself: until then its player can do nothing else.</summary>
    private void BeginTimed(ActionRecord record, string movement, IEnumerator ending)
    {
        inActionIDPool[record.playerID] = record.actionID;
        SetInUse(record, true);
        if (movement.Length > 0)
        {
            Animate(record, record.playerID, movement, record.Repeats);
        }

        StartRoutine(ending);
    }

    /// <summary>Lets an avatar or pet move for as long as the action lasts.</summary>
    private void Animate(ActionRecord record, string isoID, string movement, bool loop)
    {
        Avatar(isoID)?.play(movement, loop);
        Pet(isoID)?.play(movement, loop);
        record.Movements.Add((isoID, movement));
    }

    /// <summary>Puts things into the actor's hands for as long as the action lasts.</summary>
    private Routine? Hold(ActionRecord record, params (string Category, string Item)[] things)
    {
        if (things.Length == 0 || Avatar(record.playerID) is not { } avatar)
        {
            return null;
        }

        var look = new Look();
        foreach ((string category, string item) in things)
        {
            look[category] = [item, "0"];
            record.Things[category] = look[category];
        }

        return StartRoutine(avatar.Wear(look, false, true));
    }

    private static void ReportIfOwn(bool isOwn, params ReadOnlySpan<string> questEvents)
    {
        foreach (string name in questEvents)
        {
            if (isOwn)
            {
                QuestEvents.Report(name);
            }
        }
    }

    /// <summary>How well it looks. Of the others nobody knows how good they are.</summary>
    private static string SkillGrade(bool isOwn, string skill) => (isOwn ? Career.Skill(skill) : 4) switch
    {
        <= 3 => "Low",
        <= 7 => "Medium",
        _ => "Hard",
    };
}
