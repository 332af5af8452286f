namespace Pelmora.Client;

/// <summary>
/// Repairs in the chalet: its taps. The player walks to a thing and works on it for a second: that collects it if the recipe asks for
/// it, and once all is collected it repairs it. The server hears only of the repair.
/// </summary>
public sealed class EventInteractiveManager : ClickManager<EventInteractiveManager>
{
    /// <summary>What a repair costs, which the world asks too.</summary>
    internal const int MoodNeeded = 10;

    private const int CellsSearched = 6;
    private const double SecondsOfWork = 1;

    /// <summary>The number of this visit's repair.</summary>
    public static int currentRecipe;

    /// <summary>Up from the tap that opens the window until an event window takes it down; it outlives the place.</summary>
    public static bool clickedShop;

    /// <inheritdoc cref="clickedShop"/>
    public static bool clickedExchange;

    private readonly HashSet<string> collected = [];
    private bool isRepaired;

    /// <summary>How many seconds the server lets the player wait for the next repair.</summary>
    private static long Rest => EventPurse.TimeOf("takeTime") - GameManager.instance.m_time;

    public void setActionOn(string ingredientID)
    {
        if (ingredientID == Own || TellsToComeBack() || !MayWorkOrTells())
        {
            return;
        }

        cancelAction(Own);
        if (isoEngine.getIsoParameters(ingredientID) is { } thing && Approach(thing) is { } next
            && RepairRecipe.Find(currentRecipe) is not null)
        {
            WalkTo(next);
        }
    }

    public bool checkThing(string thing) => RepairRecipe.Find(currentRecipe)?.ToCollect.Contains(thing) == true;

    internal override void Tap(string id)
    {
        switch (id)
        {
            case NewYear.ShopCupboard:
                OpenWindowOnce(ref clickedShop, "NewYearShop");
                break;
            case "EventExchangeNPC" when NewYear.IsWhole:
                Notices.Show("ChaletIsWhole");
                break;
            case "EventExchangeNPC":
                OpenWindowOnce(ref clickedExchange, "NewYearExchange");
                break;
            default:
                setActionOn(id);
                break;
        }
    }

    protected override void Arrived(WalkTarget target)
    {
        OwnAvatar?.play("emptyAction", true);
        StartRoutine(stopAction());
    }

    private static bool MayWorkOrTells()
    {
        int lacking = MoodNeeded - EventPurse.Second;
        if (Rest > 0)
        {
            Notices.ShowText(Shared.Text("canGetValuteTime") + Duration.ToTheMinute(Rest));
        }
        else if (lacking > 0)
        {
            Notices.ShowText($"{Shared.Text("notEnoughtMood")}{lacking}");
        }

        return Rest <= 0 && lacking <= 0;
    }

    /// <summary>The first free cell before a thing. The train on its table and the garland on the fence are reached from behind.</summary>
    private WalkTarget? Approach(IsoParameters thing)
    {
        (int x, int y) = (thing.isoPointX, thing.isoPointY);
        (float width, float length) = (thing.isoWidth / isoEngine.cellSize, thing.isoLength / isoEngine.cellSize);
        bool fromBehind = thing.isoName is "TrainRepair" or "Train" or "GarlandRepair";
        IEnumerable<GridPoint> cells = (fromBehind, thing.orientation) switch
        {
            (true, 1) => CellRange.Steps(1, CellsSearched).Select(i => new GridPoint(x - 2 - i, (int)(y + (length / 2)))),
            (true, -1) => CellRange.Steps(1, CellsSearched).Select(i => new GridPoint((int)(x + (width / 2)), y - 2 - i)),
            (false, 1) => CellRange.Steps(0, CellsSearched).Select(i => new GridPoint((int)(x + width), (int)(y + (length / 2)) + i)),
            (false, -1) => CellRange.Steps(0, CellsSearched).Select(i => new GridPoint((int)(x + (width / 2)) + i, (int)(y + length))),
            _ => [],
        };
        return cells.Where(cell => isoEngine.isWalkable(cell.X, cell.Y))
            .Select(cell => new WalkTarget(thing.isoID, cell, Facing: fromBehind ? thing.orientation : -thing.orientation))
            .FirstOrDefault();
    }

    /// <summary>Works on the target that the player has when the second is over, which a tap may have changed meanwhile.</summary>
    private IEnumerator stopAction()
    {
        yield return Wait.Seconds(SecondsOfWork);
        OwnAvatar?.play("stay", true);
        if (Target is { } done && isoEngine.getIsoParameters(done.Thing) is { } thing && RepairRecipe.Find(currentRecipe) is { } recipe)
        {
            if (collected.Count >= recipe.ToCollect.Length)
            {
                Repair(thing, recipe);
            }
            else if (checkThing(thing.isoName) && collected.Add(thing.isoName))
            {
                isoEngine.clearAreaFurnitureIso(done.Thing);
                isoEngine.destroyIso(done.Thing);
                if (collected.Count == recipe.ToCollect.Length)
                {
                    Notices.Show("MendUnderHammer");
                }
            }
            else
            {
                Notices.ShowText($"{Shared.Text("CollectBeforeRepair")}{recipe.ToCollect.Length - collected.Count}");
            }
        }

        cancelAction(Own);
        Sounds.Play("take");
    }

    /// <summary>Mends the thing under the hammer, and nothing else before its turn.</summary>
    private void Repair(IsoParameters thing, RepairRecipe recipe)
    {
        if (NewYear.Repair(currentRecipe) is not (var broken, var mended))
        {
            return;
        }

        if (thing.isoID != broken)
        {
            Notices.Show("MendUnderHammer");
        }
        else if (SocketDataCommunication.Ask("repairEventFurniture", ("currentRecipe", currentRecipe)) is not null)
        {
            isRepaired = true;
            isoEngine.destroyIso(broken);
            StartRoutine((mended with { Name = recipe.Repaired, ID = recipe.Repaired, TakesTaps = false }).PutOn(isoEngine));
        }
    }

    /// <summary>The things for the next repair are there from the next visit on.</summary>
    private bool TellsToComeBack()
    {
        if (isRepaired && RepairRecipe.Find(currentRecipe + 1) is not null)
        {
            Notices.ShowText(Rest > 0
                ? Shared.Text("RepairNextVisitIn").Replace("{0}", Duration.ToTheMinute(Rest).TrimEnd(), StringComparison.Ordinal)
                : Shared.Text("RepairNextVisit"));
        }

        return isRepaired;
    }
}
