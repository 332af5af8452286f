namespace Pelmora.Client;

/// <summary>Using furniture as its <see cref="FurnitureKind"/> says: going there, the movements, and what it gives.</summary>
internal sealed class FurnitureActions(IsoEngine isoEngine, RunningActions actions, PetWalks pets, AttractionActions attractions)
{
    /// <summary>Sends somebody to a piece of furniture to use it.</summary>
    /// <param name="x">The tapped cell: it tells which half of a sofa is meant.</param>
    public void Approach(string playerID, string furnitureID, float x, float y)
    {
        if (isoEngine.getIsoParameters(furnitureID) is not { } thing)
        {
            return;
        }

        bool isOwn = playerID == GameManager.user_id;
        FurnitureKind kind = FurnitureKind.Of(thing.isoTag);
        if (isOwn && kind.IsTiring && Needs.Of("food") == 0)
        {
            actions.Say("I'm too hungry");
            return;
        }

        bool isAttraction = thing.isoTag == AttractionActions.Tag;
        if (isAttraction && AttractionActions.Talk(thing.isoID))
        {
            return;
        }

        if ((isAttraction ? AttractionActions.SpotOf(thing) : FurnitureSpots.Find(isoEngine, thing, x, y)) is not var (cell, facing))
        {
            return;
        }

        // The four lanes of a slide begin at one cell, and each has room for somebody.
        string spot = FormattableString.Invariant($"{cell.X}_{cell.Y}_{(isAttraction ? thing.isoID : thing.isoTag)}");
        if (isOwn && thing.isoTag == "FishingPlace" && actions.Records.GetValueOrDefault(playerID) is { Destination: null } fishing
            && fishing.actionID == spot)
        {
            // Whoever sits there casts again.
            GoFishing(fishing);
            return;
        }

        if (isOwn && (actions.IsBusy(playerID) || actions.IsTaken(spot)))
        {
            return;
        }

        var record = new ActionRecord
        {
            actionID = spot,
            playerID = playerID,
            furnitureID = furnitureID,
            isoName = thing.isoName,
            isoTag = thing.isoTag,
            isoID = thing.isoID,
            destPlayerOrientation = facing,
        };
        if (actions.WalkTo(cell, record, isAttraction ? attractions.Begin : Begin) && isOwn && Whereabouts.Type is "room" or "location")
        {
            // The upper part of a tall piece can be seen beyond the edge of the ground, where no server knows a cell.
            var tapped = new GridPoint(
                Math.Clamp((int)x, 0, isoEngine.GetGridCols - 1), Math.Clamp((int)y, 0, isoEngine.GetGridRows - 1));
            WalkMessages.ToFurniture(furnitureID, tapped, cell, facing, kind is { Lasts: true, IsForgotten: false });
            pets.Follow(cell, facing);
        }
    }

    private void Begin(ActionRecord record)
    {
        FurnitureKind kind = FurnitureKind.Of(record.isoTag);
        if (kind.Does is [] || (record.IsOwn && record.isoTag == "FishingPlace" && !GoFishing(record)))
        {
            return;
        }

        if (!kind.Lasts)
        {
            actions.MakeBusy(record);
        }

        FurnitureInUse.Show(actions, record, true);
        actions.Run(Use(record, kind));
        if (!record.IsOwn)
        {
            return;
        }

        Array.ForEach(kind.Events, QuestEvents.Report);
        if (kind.Lasts)
        {
            Reward(record, kind);
        }

        if (kind.IsMusic)
        {
            SkillTraining.TryRaise("creation");
        }
    }

    /// <summary>Opens the fishing game. False without a rod: the action ends, as it would show one in the player's hands.</summary>
    private bool GoFishing(ActionRecord record)
    {
        GUIManager.Open("FishingGame");
        bool hasRod = State.Find("fishing", "rods") is { Count: > 0 };
        if (!hasRod)
        {
            actions.Cancel(record.playerID);
        }

        return hasRod;
    }

    /// <summary>
    /// Plays the steps of a piece's kind, then rewards the player and ends the action. It ends at once when the player was to hold the
    /// piece itself and it has been removed.
    /// </summary>
    private IEnumerator Use(ActionRecord record, FurnitureKind kind)
    {
        foreach (UseStep step in kind.Does)
        {
            if (step.Movement.Length > 0)
            {
                string grade = step.IsGraded ? SkillGrade(record.IsOwn, kind.Trains) : "";
                actions.Animate(record, record.playerID, step.Movement + grade);
            }

            if (step.Seconds == 0)
            {
                actions.Hold(record, step.Holds);
                yield break;
            }

            if (step.HoldsPiece && actions.FurnitureOf(record) is null)
            {
                break;
            }

            yield return actions.TakeUp(record, step.HoldsPiece ? [(record.isoTag, record.isoName)] : step.Holds);
            yield return Wait.Seconds(step.Seconds);
            if (!actions.IsRunning(record))
            {
                yield break;
            }
        }

        if (record.IsOwn)
        {
            Reward(record, kind);
        }

        actions.End(record);
    }

    /// <summary>Raises the needs and, at the end of what doesn't last, the skill of a piece's kind.</summary>
    private void Reward(ActionRecord record, FurnitureKind kind)
    {
        if (!kind.GivesWhenGone && actions.FurnitureOf(record) is null)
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

    /// <summary>By how much making music raises "game".</summary>
    private static int MusicFun() => Career.Skill("creation") switch
    {
        <= 3 => 2,
        <= 7 => 4,
        _ => 6,
    };

    /// <summary>How well a movement looks. The skills of other players aren't known: they count as medium.</summary>
    private static string SkillGrade(bool isOwn, string skill) => (isOwn ? Career.Skill(skill) : 4) switch
    {
        <= 3 => "Low",
        <= 7 => "Medium",
        _ => "Hard",
    };
}
