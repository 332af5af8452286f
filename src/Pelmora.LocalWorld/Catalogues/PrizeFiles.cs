using System.Globalization;
using System.Text.Json.Nodes;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>Things that are won or found: in boxes, in toy machines, behind the doors of December.</summary>
internal static class PrizeFiles
{
    public static JsonObject Boxes()
    {
        var boxes = new JsonArray();
        foreach (string name in Catalogue.Read("Boxes.json").Select(box => box.Key))
        {
            bool dear = boxes.Count % 3 == 2;
            boxes.Add(new JsonObject
            {
                ["boxName"] = name,
                ["priceGoldCoins"] = dear ? "0" : (400 + 50 * boxes.Count).ToString(CultureInfo.InvariantCulture),
                ["priceDiamonds"] = dear ? (6 + boxes.Count).ToString(CultureInfo.InvariantCulture) : "0",
            });
        }

        var rewards = new JsonArray();
        foreach (Good good in Collections.Of("Boxes"))
        {
            rewards.Add(new JsonObject
            {
                ["type"] = good.IsFurniture ? "Furniture" : "Clothes",
                ["name"] = good.Name,
                ["category"] = good.Category,
                ["gender"] = good.IsFurniture ? "" : Wardrobe.Everybody,
            });
        }

        return new JsonObject { ["BoxesList"] = boxes, ["RewardsList"] = rewards };
    }

    public static JsonObject ToyMachines() => new()
    {
        ["G"] = new JsonArray(Machine(1, "Plush zoo", price: 100), Machine(2, "Sweets", price: 150), Machine(3, "Sea", price: 200)),
        ["D"] = new JsonArray(Machine(4, "Space", price: 3), Machine(5, "Magic", price: 5), Machine(6, "Royal", price: 8)),
    };

    public static JsonObject Advent()
    {
        var days = new JsonObject();
        var gifts = new Queue<Good>(Collections.Of("Advent"));
        for (int day = 1; day <= 21; day++)
        {
            days[day.ToString(CultureInfo.InvariantCulture)] = day switch
            {
                <= 3 or 7 or 14 => Gift(gifts.Dequeue()),
                21 => new JsonObject { ["type"] = "diamonds", ["count"] = "15" },
                _ when day % 4 == 1 => new JsonObject { ["type"] = "potion", ["name"] = day % 8 == 1 ? "C_Increase" : "C_Decrease", ["count"] = "1" },
                _ when day % 4 == 3 => new JsonObject { ["type"] = "diamonds", ["count"] = "2" },
                _ => new JsonObject { ["type"] = "goldCoins", ["count"] = (100 + 10 * day).ToString(CultureInfo.InvariantCulture) },
            };
        }

        return days;
    }

    private static JsonObject Gift(Good good) => new() { ["type"] = KindOf(good), ["category"] = good.Category, ["name"] = good.Name };

    /// <summary>The last toy of a collection is the rarest, the one before it is rare, the others are common.</summary>
    private static JsonObject Machine(int number, string collection, int price)
    {
        var machine = new JsonObject { ["price"] = price, ["sticker"] = "Sticker" + number, ["clothes"] = new JsonObject(), ["furniture"] = new JsonObject() };
        IReadOnlyList<Good> toys = Collections.Of(collection);
        foreach ((int place, Good toy) in toys.Index())
        {
            int rarity = Math.Max(1, place + 4 - toys.Count);
            JsonNode shelf = machine.Section(KindOf(toy))[toy.Category] ??= new JsonArray();
            shelf.AsArray().Add(new JsonObject { ["name"] = toy.Name, ["rarity"] = rarity.ToString(CultureInfo.InvariantCulture) });
        }

        return machine;
    }

    private static string KindOf(Good good) => good.IsFurniture ? "furniture" : "clothes";
}
