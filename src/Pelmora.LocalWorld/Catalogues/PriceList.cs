using System.Globalization;
using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>
/// What things cost: a formula for each family. PriceExceptions.json goes before the formulas: it names single things with a price of
/// their own, such as "Sofa3": 480, in the currency that their family has. What follows no formula is priced where it is listed,
/// in Rules/Prices.json or in the file of its shop.
/// </summary>
public sealed class PriceList
{
    /// <summary>The client knows these by itself, since no catalogue tells them. A test holds them together.</summary>
    public const int PlaceForAnHourInGold = 250;

    /// <inheritdoc cref="PlaceForAnHourInGold"/>
    public const int PlaceForAnHourInDiamonds = 3;

    /// <inheritdoc cref="PlaceForAnHourInGold"/>
    public const int ChaletRepair = 10;

    private const int OtherClothes = 300;

    private static readonly Dictionary<string, int> clothesWorth = new(StringComparer.Ordinal)
    {
        ["Hair"] = 300, ["Eye"] = 160, ["Eyebrows"] = 100, ["Mouth"] = 120, ["Blush"] = 80, ["Sticker"] = 60, ["Socks"] = 90,
        ["Shorts"] = 200, ["Shoes"] = 220, ["Hat"] = 240, ["Glasses"] = 180, ["Neck"] = 150, ["Top"] = 250, ["Pants"] = 260,
        ["SelfTop"] = 450, ["Ears"] = 350, ["Tail"] = 380, ["Wings"] = 700, ["BackAura"] = 800, ["BottomAura"] = 800, ["HatAura"] = 800,
    };

    /// <summary>A turn at the machines for coins, and at those for diamonds.</summary>
    private static readonly Dictionary<string, int> toyMachines = new(StringComparer.Ordinal)
    {
        ["Plush zoo"] = 100, ["Sweets"] = 150, ["Sea"] = 200,
        ["Space"] = 3, ["Magic"] = 5, ["Royal"] = 8,
    };

    private readonly JsonObject exceptions;

    internal PriceList(JsonObject exceptions) => this.exceptions = exceptions;

    internal static JsonObject Exceptions { get; } = Rules.Read("PriceExceptions");

    internal static PriceList Current { get; } = new(Exceptions);

    internal static PriceEntry LimitedBundle { get; } = new("D", 120);

    internal static int ToyMachine(string collection) => toyMachines[collection];

    /// <summary>Bigger pieces cost more. Walls and floors are paid by the piece.</summary>
    internal PriceEntry Furniture(FurnitureItem item)
    {
        // What has a word in its name, such as the pieces of rugs, is priced by its size alone.
        int number = int.TryParse(item.Name.Replace(item.Category, "", StringComparison.Ordinal), CultureInfo.InvariantCulture, out int own)
            ? own
            : 1;
        int worth = 60 + (6 * item.Width * item.Length) + (15 * (number % 7));
        return item.Category switch
        {
            "Wall" => Shelved(item.Name, number, gold: 5 * (2 + (number % 4)), diamonds: 1),
            "Floor" => Shelved(item.Name, number, gold: 2 * (2 + (number % 4)), diamonds: 1),
            _ => Shelved(item.Name, number, gold: worth / 10 * 10, diamonds: Math.Max(3, worth / 30)),
        };
    }

    /// <param name="number">The place on the shelf, from 1.</param>
    internal PriceEntry Clothes(string category, string item, int number)
    {
        int worth = clothesWorth.GetValueOrDefault(category, OtherClothes);
        return Worn(item, worth + (worth / 10 * (number * 7 % 9)), number);
    }

    internal PriceEntry Costume(string name, int number) => Worn(name, 900 + (70 * (number % 5)), number);

    /// <summary>Four pets for everybody, rarer ones for diamonds.</summary>
    /// <param name="place">In the shop, from 0.</param>
    internal PriceEntry Pet(string skin, int place) => place < 4 ? Tag(skin, "G", 600 + (150 * place)) : Tag(skin, "D", 10 + (4 * place));

    internal PriceEntry PetClothes(string item, int number) =>
        number % 5 == 0 ? Tag(item, "D", 4 + (number / 5)) : Tag(item, "G", 80 + (20 * (number * 3 % 7)));

    /// <summary>One season is worth as much as another. Only what one makes an entrance with costs diamonds.</summary>
    internal PriceEntry Box(string name) => name == "BoxParty" ? Tag(name, "D", 8) : Tag(name, "G", 450);

    /// <summary>What a recipe makes, bought instead of made.</summary>
    /// <param name="place">Among the recipes of its hobby, from 0.</param>
    internal PriceEntry Craft(string good, int place) => Tag(good, "D", 8 + (3 * place));

    /// <summary>A festival's thing in the festival's own currency. It costs half as many diamonds.</summary>
    /// <param name="place">In its collection, from 0.</param>
    internal long FestivalGood(string good, int place) => exceptions.Number(good, 20 + (10 * place));

    private PriceEntry Worn(string item, int gold, int number) =>
        Shelved(item, number, gold / 10 * 10, Math.Max(number % 10 == 0 ? 3 : 2, gold / 40));

    /// <summary>Every fifth thing is sold for diamonds, every tenth to VIP players alone.</summary>
    private PriceEntry Shelved(string thing, int number, int gold, int diamonds) =>
        number % 5 == 0 ? Tag(thing, "D", diamonds, needsVip: number % 10 == 0) : Tag(thing, "G", gold);

    private PriceEntry Tag(string thing, string currency, int price, bool needsVip = false) =>
        new(currency, exceptions.Number(thing, price), NeedsVip: needsVip);
}
