namespace Pelmora.Client;

/// <summary>
/// What each kind of furniture does, by the category of its pieces: where one stands to use it, what one does there and for how long,
/// which needs and skills that raises, and what the piece shows meanwhile. A kind without a row can't be used. Water slides and flying
/// lanterns are not in the table: see <see cref="AttractionActions"/>.
/// </summary>
internal sealed record FurnitureKind
{
    private static readonly UseStep sitting = new("sit");
    private static readonly UseStep eating = new("eat", 2) { Holds = [("Ramen", "Ramen1"), ("Fork", "Fork1")] };
    private static readonly UseStep unseen = new("");

    private static readonly FurnitureKind chair = new() { Stand = Seat(), Does = [sitting] };
    private static readonly FurnitureKind sofa = new() { Stand = Seat(along: 3) with { OtherSeat = 7 }, Does = [sitting] };
    private static readonly FurnitureKind bed = new() { Stand = Before(along: 5), Does = [unseen], IsBed = true, HidesUser = true };
    private static readonly FurnitureKind sink = new() { Does = [new("emptyAction", 2)], Gives = [("soap", 2)], GivesWhenGone = true };
    private static readonly FurnitureKind table = new() { IsTable = true };
    private static readonly FurnitureKind small = new() { IsSmall = true };
    private static readonly FurnitureKind hanging = new() { Hangs = true };

    private static readonly FurnitureKind instrument = new()
    {
        Stand = OnStage(away: -4), Trains = "creation", IsMusic = true, IsTiring = true, Events = ["gameAction"],
    };

    private static readonly FurnitureKind none = new();

#pragma warning disable format // A table, in as few lines as can be read.
    private static readonly Dictionary<string, FurnitureKind> kinds = new(StringComparer.Ordinal)
    {
        ["Chair"] = chair,
        ["Stool"] = chair,
        ["Toilet"] = chair,
        ["Sofa"] = sofa,
        ["Bench"] = sofa,
        ["BenchSummerFest"] = sofa,
        ["Moto"] = new() { Stand = Seat(along: 2), Does = [new("sitMoto")] },
        ["Bed"] = bed,
        ["Double_Bed"] = bed,

        ["Sink"] = sink with { Stand = Before(along: 0) },
        ["KitchenSink"] = sink with { Stand = Before(along: 1) },
        ["Shower"] = new()
        {
            Stand = Before(along: 1), Does = [unseen with { Seconds = 4 }], Gives = [("soap", 4)], Events = ["showerAction"],
            HidesUser = true, HasUsedLook = true, Shows = new("SteamShower", "SteamShower1", 2, new(-1.14f, 2.78f)),
        },
        ["Fridge"] = new()
        {
            Stand = Before(along: 2, away: 4), Does = [eating], Gives = [("food", 2)], Events = ["fridgeEatAction", "eatAction"],
            HasUsedLook = true,
        },
        ["Stove"] = new()
        {
            Stand = Before(along: 1), Does = [new("cooking", 3), eating], Gives = [("food", 4)], Trains = "cookery", TrainsFirst = true,
            Events = ["eatAction"], Shows = new("Pan", "Pan1", 2, new(-0.45f, -0.075f)),
        },
        ["Bollard"] = table with
        {
            Stand = Before(along: 1), Does = [new("emptyAction", 4)], Trains = "cleaning",
            Shows = new("Cleanup", "CleanupAtlas", 1, new(-0.71f, -0.09f)),
        },
        ["Bookcase"] = new()
        {
            Stand = Before(along: 1), Does = [new("reading", 5)], Gives = [("talk", 2), ("game", 2)], GivesWhenGone = true,
            Trains = "intelligence",
        },
        ["Dumbbells"] = new()
        {
            Stand = Before(along: 1, away: 1), Does = [new("dumbbells", 4) { IsGraded = true, HoldsPiece = true }], Trains = "power",
            IsTiring = true, HasUsedLook = true,
        },

        ["Guitar"] = instrument with
        {
            Stand = Before(along: 1, away: 1), Does = [new("guitar", 4) { IsGraded = true, HoldsPiece = true }], HasUsedLook = true,
        },
        ["KeysClub"] = instrument with { Does = [new("keys")] },
        ["Microphone"] = instrument with { Does = [new("singing")] },
        ["MicrophoneClub"] = instrument with { Does = [new("singing")], Trains = "" },
        ["Drums"] = instrument with
        {
            Stand = OnStage(away: -2, along: 5), Does = [new("drums") { Holds = [("DrumSticks", "DrumSticks1")] }], Trains = "",
        },
        ["DrumsClub"] = new() { Trains = "creation" },
        ["Recorder"] = instrument with
        {
            Stand = Before(along: 1, away: 1) with { FindsRoom = true }, Does = [new("danceMaid")], Events = ["gameAction", "danceAction"],
            IsSmall = true,
        },

        ["FishingPlace"] = new()
        {
            Stand = On(3, 3), Does = [new("fishing") { Holds = [("InHandGames", "Rod")] }], IsForgotten = true,
        },
        ["ResultJob"] = new() { Stand = On(6, 3) },

        ["Full_Table"] = table,
        ["Half_Table"] = table,
        ["Nightstand"] = table,
        ["Vase"] = small,
        ["Computer"] = small,
        ["TV"] = small,
        ["Lamp"] = small,
        ["Window"] = hanging,
        ["Painting"] = hanging,
        ["Wall_TV"] = hanging,
        ["Door"] = new() { HasUsedLook = true },
        ["ToyMachineGold"] = new() { Shows = new("JumpingGoldCoin", "JumpingGoldCoinAtlas", 1, new(-0.45f, 0.98f)) { IsAlways = true } },
        ["ToyMachineDiamonds"] = new() { Shows = new("JumpingDiamond", "JumpingDiamondAtlas", 1, new(-0.45f, 0.98f)) { IsAlways = true } },
    };
#pragma warning restore format

    /// <summary>Where one stands to use it; null for what can't be used.</summary>
    public UseSpot? Stand { get; private init; }

    /// <summary>What one does there, step by step. A step without a time lasts until the player does something else.</summary>
    public UseStep[] Does { get; private init; } = [];

    /// <summary>The needs that it raises: at the end, or at the start of what lasts.</summary>
    public (string Need, int Count)[] Gives { get; private init; } = [];

    /// <summary>The needs also rise when the piece has been removed meanwhile.</summary>
    public bool GivesWhenGone { get; private init; }

    /// <summary>The skill that its icon invites to train, and that is raised at the end; or "".</summary>
    public string Trains { get; private init; } = "";

    /// <summary>The server is asked for the skill before it is told the needs.</summary>
    public bool TrainsFirst { get; private init; }

    /// <summary>Raises "game" by the player's skill "creation", which is also raised at the start.</summary>
    public bool IsMusic { get; private init; }

    /// <summary>Players without any food left can't use it.</summary>
    public bool IsTiring { get; private init; }

    /// <summary>The quest events of its use, reported at the start.</summary>
    public string[] Events { get; private init; } = [];

    /// <summary>Players who come later don't see people at it, though it lasts.</summary>
    public bool IsForgotten { get; private init; }

    /// <summary>While it is used, part 0 of its picture is shown instead of the main one.</summary>
    public bool HasUsedLook { get; private init; }

    /// <summary>The animation on it while it is used.</summary>
    public FurnitureEffect? Shows { get; private init; }

    /// <summary>The avatar is hidden while it uses the piece.</summary>
    public bool HidesUser { get; private init; }

    /// <summary>A copy of the avatar sleeps in it.</summary>
    public bool IsBed { get; private init; }

    /// <summary>Small things can stand on it.</summary>
    public bool IsTable { get; private init; }

    /// <summary>It can stand on a table.</summary>
    public bool IsSmall { get; private init; }

    /// <summary>It hangs on one of the back walls, and nowhere else.</summary>
    public bool Hangs { get; private init; }

    /// <summary>Its use lasts until the player does something else.</summary>
    public bool Lasts => Does is [.., { Seconds: 0 }];

    public static FurnitureKind Of(string category) => kinds.GetValueOrDefault(category, none);

    /// <summary>At its front edge with the back to it.</summary>
    private static UseSpot Seat(int? along = null) => new(0, along, 1);

    /// <summary>In front of it, looking at it.</summary>
    private static UseSpot Before(int along, int away = 0) => new(away, along, -1);

    /// <summary>Behind it, looking at the audience.</summary>
    private static UseSpot OnStage(int away, int? along = null) => new(away, along, 1) { IsFromCorner = true };

    private static UseSpot On(int away, int along) => new(away, along, -1) { IsFromCorner = true };
}

/// <summary>
/// Where one stands to use a piece as it is drawn, in cells: how far out from its front edge, how far along it (null: in the middle), and
/// the way to look, 1 or -1. For a turned piece the two directions change places.
/// </summary>
internal sealed record UseSpot(int Away, int? Along, int Facing)
{
    /// <summary>Counted from the corner of the piece instead of from its front edge.</summary>
    public bool IsFromCorner { get; init; }

    /// <summary>Two can sit on it: how far along the other one does. The tapped half counts.</summary>
    public int? OtherSeat { get; init; }

    /// <summary>When something stands there, the next free cells further out do as well.</summary>
    public bool FindsRoom { get; init; }
}

/// <summary>A movement, and for how many seconds one makes it; 0 lasts.</summary>
internal sealed record UseStep(string Movement, double Seconds = 0)
{
    /// <summary>How well it looks depends on the skill that the kind trains: "guitarLow", "guitarMedium", "guitarHard".</summary>
    public bool IsGraded { get; init; }

    /// <summary>Clothes items that the avatar holds meanwhile.</summary>
    public (string Category, string Item)[] Holds { get; init; } = [];

    /// <summary>The avatar holds the piece itself.</summary>
    public bool HoldsPiece { get; init; }
}

/// <summary>An animation on a piece of furniture: its file, its size and where it lies.</summary>
internal sealed record FurnitureEffect(string Name, string File, float Scale, Vector2 Place)
{
    /// <summary>Also while nobody uses the piece. It isn't mirrored with it, either.</summary>
    public bool IsAlways { get; init; }
}
