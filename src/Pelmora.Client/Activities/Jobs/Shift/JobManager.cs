namespace Pelmora.Client;

/// <summary>
/// A shift: one client after the other wants something, the player fetches what it is made of and brings it. The longer a client
/// waits, the less it pays.
/// </summary>
public sealed class JobManager : ClickManager<JobManager>
{
    private const int Seats = 5;

    /// <summary>The most cells between the player and a client who is served: as far as the other side of the client's flowers.</summary>
    private const int ArmsLength = 14;

    private const string InHand = "InHandJob";
    private const double SecondsToEndWindow = 0.6;

    /// <summary>Each as often as its chance in 24.</summary>
    private static readonly string[] drops =
    [
        .. Enumerable.Repeat("C_Mechanism", 4), .. Enumerable.Repeat("C_Scissors", 5), .. Enumerable.Repeat("C_Scoth", 6),
        .. Enumerable.Repeat("C_Lightbulb", 9),
    ];

    private readonly Json piecesConsumables = Json.Object();
    private JobDisplay? display;
    private Json recipeData = Json.Object();
    private string profession = "";
    private int maxPieceSalary;
    private int clients;
    private int served;
    private Routine? takingUp;

    public int resultSalary { get; private set; }

    public int bonusSalary { get; private set; }

    public bool doneJob { get; private set; }

    /// <summary>Null before the shift and after it.</summary>
    internal WorkOrder? Order { get; private set; }

    internal Random Dice { get; set; } = Chance.Dice;

    /// <summary>Puts up the display of the shift.</summary>
    public IEnumerator init()
    {
        yield return AssetsManager.instance.LoadSheet("GUIJob", "//GUIElements//GUIJob");
        if (Shared.Sheet("GUIJob") is { } sheet)
        {
            display = JobDisplay.Lay(sheet, isoEngine, Tap);
        }
    }

    /// <summary>Can a shift with these recipes be brought to its end here?</summary>
    public bool CanWork(Json recipes) => display is not null && recipes.Count > 0
        && recipes.All(recipe => recipe.Find("Ingredients")?.Names.All(thing => isoEngine.getIsoObject(thing).Exists()) == true);

    /// <summary>Runs until the last client is served.</summary>
    public IEnumerator startJob(Json recipeValue, Json levelValue, string professionValue)
    {
        (recipeData, profession) = (recipeValue, professionValue);
        (maxPieceSalary, clients) = (levelValue.IntOf("Salary"), levelValue.IntOf("Clients"));
        initRecipe();
        bool isShown = true;
        while (!doneJob)
        {
            yield return null;
            isShown &= Order?.KeepWaiting((float)Frame.Delta) != true;

            // A pin that is laid anew under a press would lose the click.
            if (!isShown && !Input.Held)
            {
                ShowState();
                isShown = true;
            }
        }
    }

    /// <summary>Sends the player to the cell beside a thing. If nobody can stand there, the walk goes on as before.</summary>
    public void setActionOn(string playerID, string ingredientID)
    {
        if (playerID == Own && isoEngine.getIsoParameters(ingredientID) is { } thing && WorkSpots.Beside(thing) is var (cell, facing)
            && isoEngine.isWalkable(cell.X, cell.Y))
        {
            WalkTo(new WalkTarget(ingredientID, cell, facing));
        }
    }

    internal override void Tap(string id) => setActionOn(Own, id);

    protected override void Created()
    {
        base.Created();
        GameManager.instance.Leaving.Add(this, LeaveEarly);
    }

    protected override void ArrivedElsewhere()
    {
        cancelAction(Own);
        if (Order is { IsComplete: true } order && IsBeside(order.Client))
        {
            Serve(order);
        }
    }

    protected override void Arrived(WalkTarget target)
    {
        cancelAction(Own);
        if (Order is not { } order)
        {
            return;
        }

        if (!order.IsComplete)
        {
            order.Receive(target.Thing);
            ShowState();
            if (order.IsComplete)
            {
                TakeUp();
            }
        }
        else if (WorkSpots.ClientAt(target.Thing) == order.Client || IsBeside(order.Client))
        {
            Serve(order);
        }
    }

    protected override void Destroyed()
    {
        display.Alive()?.Object.Destroy();
    }

    private void initRecipe()
    {
        Order = new WorkOrder(recipe: recipeData[Dice.Next(recipeData.Count)], client: Dice.Next(1, Seats + 1));
        ShowState();
    }

    private void ShowState() => display?.Show(Order, served, clients, resultSalary);

    /// <summary>Whatever the player went there for: a client's flowers or chair are as good as the client.</summary>
    private bool IsBeside(int client)
    {
        GridPoint player = CellOf(Own)!.Value;
        return Enumerable.Range(1, Seats).MinBy(CellsTo) == client && CellsTo(client) <= ArmsLength;

        int CellsTo(int seat) => CellOf($"Client{seat}") is var (x, y)
            ? Math.Max(Math.Abs(x - player.X), Math.Abs(y - player.Y))
            : int.MaxValue;
    }

    private GridPoint? CellOf(string id) => isoEngine.getIsoParameters(id) is { } it ? new GridPoint(it.isoPointX, it.isoPointY) : null;

    private void Serve(WorkOrder order)
    {
        GridPoint cell = CellOf(Own)!.Value;
        Vector2 feet = isoEngine.pointToPixelsWorldUnits(new Vector3(cell.X, cell.Y, 0)).AsVector2();
        Vector2 at = feet + new Vector2(0, 0.5f);
        served++;
        int pay = order.Pay(maxPieceSalary);
        resultSalary += pay;
        SalaryCoin.Toss(Object.Parent!, at, pay);
        if (Vip.IsActive || Dice.Next(10) < 5)
        {
            Drop(drops[Dice.Next(drops.Length)], at);
        }

        PutDown();
        if (served < clients)
        {
            initRecipe();
        }
        else
        {
            EndShift();
        }
    }

    private void Drop(string piece, Vector2 at)
    {
        Log.Info("pieceName " + piece);
        piecesConsumables[piece] = piecesConsumables.IntOf(piece) + 1;
        if (PiecesManager.instance is { } pieces && Shared.Sheet("Consumables") is { } sheet)
        {
            StartRoutine(pieces.createPiece(piece + ".png", sheet, count: 1, scale: 0.6f, at.X, at.Y));
        }
    }

    /// <summary>What is finished is carried in the hand.</summary>
    private void TakeUp()
    {
        if (OwnAvatar is not { } worker)
        {
            return;
        }

        string item =
            profession switch { "Cook" => "Tray", "Scientist" => "TubeInHand", "Florist" => "FlowersInHand", _ => "PapersInHand" };
        if (item == "Tray")
        {
            (worker.walkAnimation, worker.stayAnimation) = ("trayWalk", "trayStay");
            worker.play("trayStay", true);
        }

        takingUp = StartRoutine(worker.Wear(Look.Of((InHand, item)), false, true));
    }

    private void PutDown()
    {
        takingUp?.Stop();
        if (OwnAvatar is { } worker)
        {
            worker.removeClothes(InHand, true);
            (worker.walkAnimation, worker.stayAnimation) = ("walk", "stay");
            worker.play("stay", true);
        }
    }

    private void EndShift()
    {
        if (resultSalary >= maxPieceSalary * clients)
        {
            QuestEvents.Report("maxSalaryAction");
        }

        QuestEvents.Report("doneJobAction");
        CashUp();
        StartRoutine(endJobDelayed());
    }

    /// <summary>The player goes before the last client is served. The others have paid.</summary>
    private void LeaveEarly()
    {
        if (served > 0 && !doneJob)
        {
            CashUp();
            Notices.ShowText($"{Shared.Text("PaidForServed")} +{resultSalary + bonusSalary}");
        }
    }

    private void CashUp()
    {
        (Order, doneJob) = (null, true);
        ShowState();
        bonusSalary = Vip.IsActive ? Rounding.Nearest(resultSalary * 0.25f) : 0;
        (string, Json?)[] report =
            [("resultSalary", resultSalary), ("bonusSalary", bonusSalary), ("piecesConsumables", piecesConsumables)];
        SocketDataCommunication.Send("endJob", served < clients ? [.. report, ("served", served)] : report);
    }

    private IEnumerator endJobDelayed()
    {
        yield return Wait.Seconds(SecondsToEndWindow);
        GUIManager.addWindow<EndJob>().setEarned(resultSalary, bonusSalary);
    }
}
