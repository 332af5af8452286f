namespace Pelmora.Client;

/// <summary>
/// The purchase of a wallpaper or floor, from the question for the money to the laid pieces. The player may close the window, change
/// rooms or leave home meanwhile, and buy something else: answers don't name their purchase, so this one is then known by its price.
/// </summary>
internal sealed class CoveringOrder : Component
{
    /// <summary>So long an answer may still come after the window was closed. A refusal has none.</summary>
    private const double LatestAnswer = 60;

    /// <summary>For so long a clearer answer may follow one that has cost just as much.</summary>
    private const double LongestDoubt = 3;

    private const string Kind = "Repairs";

    /// <summary>The oldest first, as the answers come.</summary>
    private static readonly List<CoveringOrder> orders = [];

    /// <summary>When this one was begun, the answer to something else may still have been on its way.</summary>
    private readonly bool isSecond = LastPurchase.instance is { IsOpen: true, Kind: not Kind };

    private Buying window = null!;
    private Price price;
    private (int Gold, int Diamonds) before = (Wallet.Gold, Wallet.Diamonds);
    private double closedFor;
    private double doubtEnds = double.PositiveInfinity;
    private bool isPaid;

    /// <summary>What is gone since the last frame, of the currency that this is paid in.</summary>
    private int Spent => price.Currency == Currency.Diamonds ? before.Diamonds - Wallet.Diamonds : before.Gold - Wallet.Gold;

    /// <summary>Asks for the money for a stretch of a room, unless nobody sells what is to cover it.</summary>
    /// <param name="laid">What covers the room by now.</param>
    public static bool Ask(RoomManager home, IsoEngine laid, Stretch stretch)
    {
        if (ShopOffer.From(home.shop?.Find(stretch.Kind, stretch.Name), stretch.Name) is not { } offer)
        {
            Log.Warn($"nobody sells {stretch.Kind} {stretch.Name}");
            return false;
        }

        GridPoint[] pieces = [.. stretch.Pieces().Where(at => stretch.IsLaid(laid, at))];
        string room = RoomManager.RoomNumber;
        Json bought = RoomEntry.EmptyRoom();
        foreach ((int i, GridPoint at) in pieces.Index())
        {
            new RoomEntry(stretch.Name, stretch.Kind, stretch.IdOf(at), at.X, at.Y, stretch.Side, i).AddTo(bought);
        }

        CoveringOrder order = GameManager.instance.Object.Add<CoveringOrder>();
        order.price = offer.Price * pieces.Length;
        order.window = Buying.Ask(Kind, order.price, stretch.Kind, stretch.Name);
        order.window.Show(order.window.setCount(pieces.Length));
        order.window.Show(order.window.setPreview(FurnitureFiles.Sheet(stretch.Name)?[stretch.Kind + ".png"]));

        // Should the answer be lost, the server tells of it with the state, and it is laid then.
        order.window.addit = new Json { { "roomNumber", room }, { "interior", bought } };
        order.Await(isOpen =>
        {
            if (isOpen && home.IsAlive && !home.isLoadingRoom && room == RoomManager.RoomNumber)
            {
                Coverings.Lay(laid, stretch, pieces);
                home.SaveCoverings(stretch.Kind == "Floor");
            }
            else
            {
                LayLate(room, bought);
            }
        });
        order.window.closeBuyingEvent.Add(() =>
        {
            home.PutBack();

            // Whoever has moved furniture before decides about that with the strip.
            if (order.isPaid || !home.HasUnsavedChanges)
            {
                home.setEditMode(false);
            }
        });
        return true;
    }

    /// <summary>Lays what is paid and not laid yet, since the answer to the purchase never came.</summary>
    public static void LayUnlaid()
    {
        // Where the server doesn't tell of it, the money is gone all the same.
        Json unlaid = State.Find("unlaidCoverings") is { IsArray: true } notes
            ? notes
            : Json.Array(orders.Where(static order => order.window.IsBuying && !order.isPaid && order.Spent >= order.price.Amount)
                .Select(static order => order.window.addit));
        foreach (Json note in unlaid)
        {
            LayLate(note.TextOf("roomNumber"), note["interior"]);
        }

        State.Remove("unlaidCoverings");

        // The whole state has come anew, with all that was paid until then: no answer is awaited any more.
        orders.ToList().ForEach(static order => order.Destroy());
    }

    protected override void LateUpdate()
    {
        if (Renewal.instance.IsUnderWay)
        {
            return;
        }

        if (!isPaid && Frame.Time >= doubtEnds)
        {
            isPaid = true;
            LayLate(window.addit.TextOf("roomNumber"), window.addit["interior"]);
        }

        before = (Wallet.Gold, Wallet.Diamonds);
        closedFor += window.IsAlive ? 0 : Frame.Delta;
        if (isPaid || closedFor > (window.IsBuying ? LatestAnswer : 0))
        {
            Destroy();
        }
    }

    protected override void Destroyed() => orders.Remove(this);

    /// <summary>
    /// The answer has come after the window was closed. What is paid goes into its room as that was saved last, wherever the player is
    /// by now and whatever they are trying out.
    /// </summary>
    private static void LayLate(string number, Json bought)
    {
        Json room = RoomEntry.EmptyRoom();
        Json? saved = Owned.Rooms.Find(number);
        foreach (string name in saved?.Names ?? [])
        {
            room[name] = saved![name].IsObject ? saved[name].Clone() : Json.Object();
        }

        foreach (string section in (string[])[RoomEntry.Walls, RoomEntry.Floor])
        {
            int order = room[section].Select(static piece => piece.IntOf("sort")).DefaultIfEmpty(-1).Max() + 1;
            foreach (string id in bought[section].Names)
            {
                bought[section][id]["sort"] = order++;
                room[section][id] = bought[section][id].Clone();
            }
        }

        RoomManager.Store(room, number);
        if (Whereabouts.IsOwnHome && RoomManager.instance is { } home)
        {
            home.StartRoutine(ShowLate(home, number, bought));
        }

        Notices.Show("Interior saved");
    }

    private static IEnumerator ShowLate(RoomManager home, string number, Json added)
    {
        yield return Wait.Until(() => !home.isLoadingRoom);
        if (number == RoomManager.RoomNumber && added[RoomEntry.Floor].Count > 0)
        {
            RoomManager.Tell("updateRoomFloor", Owned.Rooms[number][RoomEntry.Floor]);
            yield return home.loadFloor(added[RoomEntry.Floor]);
        }
        else if (number == RoomManager.RoomNumber)
        {
            yield return home.loadWalls(added[RoomEntry.Walls]);
        }
    }

    /// <param name="deliver">Is told whether the window was still open, and with it the room that the purchase is for.</param>
    private void Await(Action<bool> deliver)
    {
        orders.Add(this);
        this.OnData("successfulPurchase", reply =>
        {
            if (!window.IsBuying || orders.Exists(static other => other.isPaid))
            {
                return;
            }

            if (IsAnswer(reply))
            {
                isPaid = true;
                bool isOpen = window.IsAlive;
                DoOnMainThread.ExecuteOnMainThread.Enqueue(() => deliver(isOpen));
            }
            else if (IsItsPrice(reply))
            {
                doubtEnds = Frame.Time + LongestDoubt;
            }
        });
    }

    private bool IsAnswer(Json reply)
    {
        // The answer for goods of another kind has a flag, but for gold, which shows in the balance.
        bool isOnlyKind = !isSecond && LastPurchase.instance.Kind == Kind;
        bool hasFlag = reply.Names.Any(static name =>
            name.StartsWith("successfully", StringComparison.Ordinal) || name.StartsWith("update", StringComparison.Ordinal));
        return (isOnlyKind || !hasFlag)
            && (IsItsPrice(reply) || (window.IsAlive && before.Gold >= reply.IntOf("goldCoins", before.Gold))
                || (isOnlyKind && orders.Count == 1));
    }

    private bool IsItsPrice(Json reply)
    {
        int gold = before.Gold - reply.IntOf("goldCoins", before.Gold);
        int diamonds = before.Diamonds - reply.IntOf("diamonds", before.Diamonds);
        return (gold, diamonds) == (price.Currency == Currency.Diamonds ? (0, price.Amount) : (price.Amount, 0));
    }
}
