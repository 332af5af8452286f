namespace Pelmora.Client;

/// <summary>Going to a piece of furniture to use it.</summary>
public sealed partial class ActionsManager
{
    public void setActionOnFurniture(string playerID, string furnitureID, float x, float y)
    {
        if (isoEngine.getIsoParameters(furnitureID) is not { } thing)
        {
            return;
        }

        bool isOwn = playerID == GameManager.user_id;
        FurnitureKind use = FurnitureKind.Of(thing.isoTag);
        if (isOwn && use.IsTiring && Needs.Of("food") == 0)
        {
            Say("I'm too hungry");
            return;
        }

        if (thing.isoTag == "SpecialActionLocation" && thing.isoID == "SpecialActionLocationHalloween")
        {
            TalkToPumpkin();
            return;
        }

        if ((thing.isoTag == "SpecialActionLocation" ? AttractionSpot(thing) : FurnitureSpots.Find(isoEngine, thing, x, y))
            is not var (cell, facing))
        {
            return;
        }

        // The four lanes of a slide begin at one cell, and each has room for somebody.
        string kind = thing.isoTag == "SpecialActionLocation" ? thing.isoID : thing.isoTag;
        string spot = FormattableString.Invariant($"{cell.X}_{cell.Y}_{kind}");
        if (inAction(playerID) || busyActionsIDPool.ContainsKey(spot) || !isoEngine.isWalkable(cell.X, cell.Y))
        {
            return;
        }

        cancelAction(playerID, false);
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
        if (WalkToAction(record, cell) && isOwn && Whereabouts.Type is "room" or "location")
        {
            WalkMessages.ToFurniture(furnitureID, new GridPoint((int)x, (int)y), cell, facing, use is { Lasts: true, IsForgotten: false });
            movePets(cell.X, cell.Y, facing);
        }
    }

    private static void TalkToPumpkin()
    {
        bool hasHelped = State.Find("completedQuests", "event")?.Contains("35") == true;
        NPCDialogManager.instance?.showDialog(hasHelped ? 1 : 0, "PumpkinDictator");
        if (!hasHelped)
        {
            QuestEvents.Report("talkPumpkinAction");
        }
    }

    /// <summary>Where the slides begin and the lanterns stand.</summary>
    private static (GridPoint Cell, int Facing)? AttractionSpot(IsoParameters thing) => thing.isoID switch
    {
        "AquaParkSlide2" => (new GridPoint(227, 237), 1),
        "AquaParkSlide1_1" or "AquaParkSlide1_2" or "AquaParkSlide1_3" or "AquaParkSlide1_4" => (new GridPoint(165, 235), 1),
        _ when IsLantern(thing.isoID) && thing.orientation is 1 or -1 =>
            (new GridPoint(thing.isoPointX, thing.isoPointY), thing.orientation),
        _ => null,
    };

    private static bool IsLantern(string id) => id is "LanternInterSummer2021_0" or "LanternInterSummer2021_1" or "LanternInterSummer2021_2"
        or "LanternInterSummer2021_3" or "LanternInterSummer2021_4";

    /// <summary>
    /// Enters an accepted action and sends its player there; who stands there already begins within this call. False when there is no
    /// way.
    /// </summary>
    private bool WalkToAction(ActionRecord record, GridPoint cell)
    {
        string playerID = record.playerID;
        actionsPosPool[playerID] = cell;
        actionsIDPool[playerID] = record;
        if (moving.moveToPoint(playerID, cell.X, cell.Y) is { Count: > 0 })
        {
            return true;
        }

        cancelAction(playerID, true);
        if (playerID == GameManager.user_id)
        {
            Say("PlayerCantFindPath");
        }

        return false;
    }
}
