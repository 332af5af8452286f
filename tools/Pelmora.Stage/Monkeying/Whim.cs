namespace Pelmora.Stage;

/// <summary>What a monkey is after for one round. Chance alone would never finish a shift, or find a trade behind five clicks.</summary>
/// <param name="Steps">Beginnings of the names or tags of what it would rather click. Of those in reach, the last one draws most.</param>
internal sealed record Whim(params string[] Steps)
{
    /// <summary>The step of a click on some spot near the middle of the screen.</summary>
    public const string Spot = "(spot)";

    /// <summary>The step of a click on any piece of furniture.</summary>
    private const string Piece = "(piece)";

    public static Whim Trade { get; } = new("Player", "iconNext", "exchange", "accept", "checkOneSender", "C_")
    {
        Pause = 1.2, Repeats = 3, Moves = 30, Goal = "checkOneSender",
    };

    /// <summary>Takes over at a workplace.</summary>
    public static Whim Work { get; } = new("Pin", "WishReady") { Pause = 2, Repeats = 100, Moves = 70 };

    /// <summary>Turns, moves and bins something, saves the room, and puts up something from the store.</summary>
    public static Whim Furnish { get; } = new(
        "ToHome", "Back", "EditMode", Piece, "FurnitureRotate", Spot,
        Piece, "FurnitureMove", Spot, Spot, Piece, "FurnitureDelete", "SaveRoom",
        "Other", "FurnitureInventory", "Stool", "previewMasked_", Spot, Spot, "SaveRoom")
    {
        InOrder = true, Moves = 40,
    };

    public static Whim[] All { get; } =
    [
        new(),
        new(),
        Trade,
        new("Player", "iconNext", "gameMatchThree", "accept") { Pause = 1, Repeats = 3 },
        new("Player", "GuestMenu", "accept") { Pause = 1, Repeats = 6 },
        new("Pet", "PetMenu", "UserMenu") { Pause = 1, Repeats = 4 },
        new("Back", "Job", "cook", "jobButton") { Moves = 8 },
        new("Locations", "previewButtons_", "arrowRight"),
        new("Locations", "previewButtons_", "arrowRight") { Repeats = 2 },
        new("Locations", "previewButtons_S", "Event", "Witch") { Pause = 1, Repeats = 2 },
        new("Event", "EasterGo") { Opens = (nameof(UpdateNewsEvent), Season.Easter), Pause = 2, Repeats = 2, Moves = 40 },
        new("Locations", "createLocation", "createGoldCoins"),
        new("Locations", "previewButtons_Beach", "FishingPlace", "FindTwoNPC", "Choose") { Pause = 3, Repeats = 2 },
        Furnish,
        Furnish,
        new("Administration", "find", "View"),
        new("ToHome", "Shops", "FurnitureShop", "YellowButton"),
        new("Shops", "ClothesShop", "YellowButton"),
        new("Shops", "ZooMarket", "YellowButton"),
        new("Other", "Inventory", "Box", "Open"),
        new("Other", "ClothesInventory"),
        new("Other", "Animations"),
        new("Back", "Hobbie", "YellowButton"),
    ];

    /// <summary>Seconds after a step.</summary>
    public double Pause { get; init; } = 0.6;

    /// <summary>How often a step is taken before it loses its charm.</summary>
    public int Repeats { get; init; } = 1;

    /// <summary>A window that the game shows only once in its season, and that is opened again for this round.</summary>
    public (string Window, Season Season)? Opens { get; init; }

    /// <summary>The steps are taken one after the other, past those that are out of reach.</summary>
    public bool InOrder { get; init; }

    public int Moves { get; init; } = 24;

    /// <summary>The step after which the monkey keeps still until a countdown is through.</summary>
    public string? Goal { get; init; }

    public double PauseAfter(Target step) => step.Name == Goal ? 12 : Pause;

    public static bool IsStep(Target target, string step) => step == Piece
        ? target.Part.Object.GetInParents<FurnitureController>() is not null && target.Part.Object.Get<FurnitureButton>() is null
        : target.Name != GameManager.user_id
            && (target.Name.StartsWith(step, StringComparison.Ordinal)
                || target.Part.Object.Tag.StartsWith(step, StringComparison.Ordinal));
}
