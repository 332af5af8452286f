namespace Pelmora.Stage;

/// <summary>What a monkey is after for one round. Chance alone would never finish a shift, or find a trade behind four clicks.</summary>
/// <param name="Likes">Beginnings of the names or tags of what it would rather click.</param>
internal sealed record Whim(params string[] Likes)
{
    private static readonly string[] withOthers = ["Player", "accept"];

    public static Whim Trade { get; } = new([.. withOthers, "iconNext", "exchange", "C_", "checkOneSender"]) { Pause = 1, Moves = 30 };

    public static Whim[] All { get; } =
    [
        new(),
        new(),
        Trade,
        new([.. withOthers, "GuestMenu", "UserMenu", "Pet"]),
        new([.. withOthers, "iconNext", "gameMatchThree", "botMatchThree"]) { Pause = 0.6, Moves = 40 },
        new("Job", "cook", "jobButton") { Moves = 8 },
        new("Locations", "previewButtons_", "arrowRight") { Moves = 8 },
        new("Locations", "previewButtons_", "arrowRight") { Moves = 8 },
        new("Locations", "createLocation", "YellowButton"),
        new("Locations", "previewButtons_Park", "FishingPlace", "Choose") { Pause = 1 },
        new("ToHome", "EditMode", "Furniture", "SaveRoom"),
        new("Shops", "FurnitureShop", "YellowButton"),
        new("Shops", "ClothesShop", "YellowButton"),
        new("Shops", "ZooMarket", "YellowButton"),
        new("Other", "Inventory", "Box", "Open", "Send"),
        new("Other", "ClothesInventory", "FurnitureInventory", "Animations"),
        new("Back", "Hobbie", "YellowButton"),
        new("NPC", "Furniture") { Pause = 0.6 },
    ];

    /// <summary>Takes over at a workplace.</summary>
    public static Whim Work { get; } = new("Pin") { Pause = 2, Moves = 70, Tires = false };

    /// <summary>Seconds after a click on something that it likes.</summary>
    public double Pause { get; init; } = 0.4;

    public int Moves { get; init; } = 24;

    /// <summary>Each click on a kind of thing makes the next one less likely.</summary>
    public bool Tires { get; init; } = true;

    public bool IsAfter(Target target) => Likes.Any(like =>
        target.Name.StartsWith(like, StringComparison.Ordinal) || target.Part.Object.Tag.StartsWith(like, StringComparison.Ordinal));
}
