namespace Pelmora.Client;

/// <summary>Takes things from the inventory for a festival's currency, one for one.</summary>
public abstract class ExchangeWindow(ExchangeSettings settings) : GameWindow
{
    /// <summary>How far the picture above the panel reaches over its rim.</summary>
    private const float HeadOverlap = 10;

    /// <summary>What a thing leaves free of its tile on each side, for its count and its buttons.</summary>
    private const float RoomForButtons = 30;

    private static readonly HashSet<string> thingsNames =
    [
        "C_Fur", "C_Nails", "C_Glue", "C_Thread", "C_Cloth", "C_Rim", "C_Mechanism", "C_Scoth", "C_Lightbulb", "C_Scissors",
        "Fish1", "Fish2", "Fish3", "Fish4", "Fish5", "Fish6", "Fish7", "Fish8", "Fish9",
        "Seafood1", "Seafood2", "Seafood3", "Seafood4", "Seafood5", "Seafood6",
        "C_Conductor", "C_Glass", "C_Paint", "C_Rope", "C_SmallShells", "C_Boards",
        "C_Ottoman", "C_DecorOctopus", "C_MicrophoneStatue", "C_Mediator", "C_Penny",
    ];

    private static readonly Lettering figures = new(32) { Shadow = Ink.Shadow };

    private readonly OrderedDictionary<string, int> thingsForExchange = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Label> countTextPool = new(StringComparer.Ordinal);

    /// <summary>How many of each thing there were when the list was built.</summary>
    private Dictionary<string, int> held = [];
    private PagedGrid<string> cards = null!;
    private Label countThingsText = null!;
    private Label countCarrotsText = null!;
    private Label? availableValuteText;
    private Sprite? head;

    protected override float Shade => 0;

    protected override Pair PanelShift => head is null ? default : (0, (HeadOverlap - head.Size.Y) / 2);

    private int Total => thingsForExchange.Values.Sum();

    private int Available => settings.Cap is { } cap ? State.IntOf(cap) : int.MaxValue;

    protected override IEnumerator Build()
    {
        if (settings.CoinAt is not null)
        {
            yield return OpenSheet(EventPurse.CoinSheet, EventPurse.CoinFile);
        }

        yield return Panel(settings.Panel, settings.Sheet, settings.File, plain: (settings.CloseAt.X + 50, settings.CloseAt.Y + 45));
        Sheet(EventPurse.SpareSheet);
        AddHead();
        countThingsText = Label("0", settings.Counters.Things, (150, 55), figures, Corner.TopLeft, name: "countThingsText");
        countCarrotsText = Label("0", settings.Counters.Coins, (150, 55), figures, Corner.TopLeft, name: "countCarrotsText");
        if (settings.Cap is not null)
        {
            availableValuteText = Label("", settings.CapAt, (532, 55), figures with { Size = 24 }, Corner.TopLeft, name: "maxDescTextGO");
        }

        var layout = new PageLayout(settings.ListAt, Size: (355, 354))
        {
            Columns = 3,
            Rows = 3,
            From = Corner.TopLeft,
            First = (7, 0),
            Step = (115, 118),
            Slide = (0, 354),
            Scrolls = true,
        };
        var hint = new Lettering(22) { Shadow = Ink.Shadow, Fits = true };
        cards = Paged<string>(layout, AddCard, name: "inventoryMasked")
            .Arrows(Arrow(settings.Arrows.Up, Pointing.Up, name: "upButton"),
                Arrow(settings.Arrows.Down, Pointing.Down, name: "downButton"))
            .WhenEmpty(Label(T("NothingToExchange"), (Vector2)settings.ListAt + new Vector2(25, 77), (305, 200), hint, name: "empty"));

        Image button = Picture("YellowButtonTwo.png", settings.ButtonAt, name: "exchangeButton");
        button.Object.LocalScale = new Vector2(0.8f);
        Label(T("Exchange"), (0, 6.2f), (214, 50),
            new Lettering(26, new Color(0.3113208f, 0.1500986f, 0.03083838f)), on: button, name: "buttonText");
        button.OnTap(exchange);
        Cross(settings.CloseAt);
        OnData(settings.Reply, incomingData);
        OnData("exchangesRenewed", _ => ShowCap());
        loadThings();
    }

    protected override void Destroyed()
    {
        settings.Clears.Clear();
        base.Destroyed();
    }

    private void AddHead()
    {
        // The counters hang from the panel's upper edge, so the festival's picture can't be a part of the panel.
        if (Sheet(settings.Sheet)?.TryGet("Head.png", out head) == true)
        {
            Picture(head, (0, head.Size.Y - HeadOverlap), Corner.TopCenter);
            resolutionChanged();
        }

        if (settings.CoinAt is { } at)
        {
            Picture("Valute.png", at, name: "valute");
        }

        if (HasPlainPanel)
        {
            // The festival's own panel tells by pictures that the things become coins.
            (Pair things, Pair coins) = settings.Counters;
            Label("=", ((things.X + coins.X) / 2, things.Y), (150, 55), figures, Corner.TopLeft, name: "equals");
        }
    }

    private void loadThings()
    {
        string[] things = [.. Owned.Things.Where(thingsNames.Contains)];
        held = things.ToDictionary(thing => thing, Owned.CountOf);
        thingsForExchange.Clear();
        countTextPool.Clear();
        cards.Show(things);
        ShowCap();
        ShowTotal();
    }

    private void ShowCap() => availableValuteText?.Text = T(settings.Cap!) + Digits(Available);

    private void AddCard(string thing, Cell cell)
    {
        Image card = cell.Object.ThingCell(thing, count: null, corner: Corner.TopLeft, margin: RoomForButtons);
        var look = new Lettering(26) { Align = Alignment.MiddleLeft, Outline = Ink.Navy };
        countTextPool[thing] = Label("", (7, 0), (100, 40), look, Corner.TopLeft, card, "count_" + thing);
        Button("PlusInventory.png", (67, -63), () => plusHandler(thing), Corner.TopLeft, card, "plus").Repeats = true;
        Button("MinusInventory.png", (1.3f, -63), () => minusHandler(thing), Corner.TopLeft, card, "minus").Repeats = true;
        ShowCount(thing);
    }

    private void plusHandler(string thing)
    {
        int chosen = thingsForExchange.GetValueOrDefault(thing);
        if (Total < Available && (chosen == 0 || chosen < held[thing]))
        {
            Choose(thing, chosen + 1);
        }
    }

    private void minusHandler(string thing) => Choose(thing, thingsForExchange.GetValueOrDefault(thing) - 1);

    private void Choose(string thing, int count)
    {
        if (count > 0)
        {
            thingsForExchange[thing] = count;
        }
        else
        {
            thingsForExchange.Remove(thing);
        }

        ShowCount(thing);
        ShowTotal();
    }

    private void ShowCount(string thing) =>
        countTextPool[thing].Rewrite(FormattableString.Invariant($"{thingsForExchange.GetValueOrDefault(thing)}/{held[thing]}"),
            largest: 26);

    private void ShowTotal() => countThingsText.Text = countCarrotsText.Text = Digits(Total);

    private void exchange()
    {
        if (settings.TellsOfCap && Available <= 0)
        {
            Notices.Show("exchangedAllCurrenciesEvent");
        }
        else if (Total > 0)
        {
            var choice = Json.Object();
            foreach ((string thing, int count) in thingsForExchange)
            {
                choice[thing] = count;
            }

            SocketDataCommunication.Ask(settings.Command, ("thingsForExchange", choice));
        }
    }

    /// <summary>The state is up to date already.</summary>
    private void incomingData(Json reply)
    {
        Notices.Show(settings.Done);
        loadThings();
    }
}
