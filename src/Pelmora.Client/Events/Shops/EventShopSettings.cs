namespace Pelmora.Client;

/// <summary>What sets one festival's shop apart from the others.</summary>
/// <param name="Key">Under which the catalogue is fetched and kept in the state.</param>
/// <param name="File">The catalogue's file, without its ending.</param>
public sealed record EventShopSettings(string Key, string File)
{
    /// <summary>The name of the panel's picture.</summary>
    public required string Panel { get; init; }

    /// <summary>The sheet that the panel lies on, if it has none of its own name.</summary>
    public string? PanelSheet { get; init; }

    /// <summary>The sheet with cards, buttons and arrows, and its file.</summary>
    public required (string Name, string File) Sheet { get; init; }

    /// <summary>The sheet of the news whose small picture hangs above the list.</summary>
    public string? Banner { get; init; }

    public Caption? Title { get; init; }

    /// <summary>A shop that shows no balance sells for diamonds only.</summary>
    public Pair? BalanceAt { get; init; }

    public Pair? SecondBalanceAt { get; init; }

    public Lettering Balance { get; init; } = EventInk.Letters(29, Color.White, EventInk.Brown);

    public required Pair ListAt { get; init; }

    public required (Pair Up, Pair Down) Arrows { get; init; }

    public required Pair CloseAt { get; init; }

    public float CloseScale { get; init; } = 1;

    public CardLayout Card { get; init; } = new();

    public bool VipSeesAll { get; init; }

    public bool TicksFurniture { get; init; }

    /// <summary>What follows "Clothes" or "Furniture" in the type of a purchase for diamonds.</summary>
    public string DiamondKind { get; init; } = "Event";

    public OpenOnce Clears { get; init; }

    /// <summary>
    /// The pictures and places of one card. Prices and "or" count from the card's middle, buttons by their upper left corner.
    /// </summary>
    public sealed record CardLayout
    {
        public string Strip { get; init; } = "Strip.png";

        public string Mask { get; init; } = "Mask.png";

        public Pair MaskAt { get; init; } = (7, 16);

        public Pair TickAt { get; init; } = (111, 100);

        /// <summary>For a strip that has no picture of the currency.</summary>
        public Pair? CoinAt { get; init; }

        public string EventButton { get; init; } = "buyValute";

        public Pair EventButtonAt { get; init; } = (386, 131);

        public Pair DiamondButtonAt { get; init; } = (386, 61);

        public Pair EventPriceAt { get; init; } = (31, 31);

        public Pair DiamondPriceAt { get; init; } = (31, -37);

        public Pair OrAt { get; init; } = (193, -2);

        public Lettering Letters { get; init; } = EventInk.Letters(20, Color.White, EventInk.Brown);

        /// <summary>The colour of the prices and of "or", if it isn't that of the buttons.</summary>
        public Color? PriceInk { get; init; }
    }
}
