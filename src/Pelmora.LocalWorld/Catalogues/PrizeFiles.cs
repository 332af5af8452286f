using System.Globalization;
using System.Text.Json.Nodes;
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>Things that are won or found: in boxes, in toy machines, behind the doors of December.</summary>
internal static class PrizeFiles
{
    /// <summary>Prizes have numbers that no shop sells.</summary>
    private const int First = 601;

    private static readonly string[] ClothesPrizes = ["Hair", "Top", "Hat", "Ears", "Tail", "Shoes", "Glasses", "Neck"];

    private static readonly string[] FurniturePrizes = ["Vase", "Lamp", "Sofa", "Chair", "Painting", "Bookcase"];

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
        for (int number = First; number < First + 3; number++)
        {
            foreach (string category in ClothesPrizes)
            {
                rewards.Add(new JsonObject
                {
                    ["type"] = "Clothes",
                    ["name"] = $"{Wardrobe.Everybody}_{category}{number}",
                    ["category"] = category,
                    ["gender"] = Wardrobe.Everybody,
                });
            }

            foreach (string category in FurniturePrizes)
            {
                rewards.Add(new JsonObject { ["type"] = "Furniture", ["name"] = category + number, ["category"] = category, ["gender"] = "" });
            }
        }

        return new JsonObject { ["BoxesList"] = boxes, ["RewardsList"] = rewards };
    }

    public static JsonObject ToyMachines() => new()
    {
        ["G"] = new JsonArray(Machine(1, 100), Machine(2, 150), Machine(3, 200)),
        ["D"] = new JsonArray(Machine(4, 3), Machine(5, 5), Machine(6, 8)),
    };

    public static JsonObject Advent()
    {
        var days = new JsonObject();
        for (int day = 1; day <= 21; day++)
        {
            days[day.ToString(CultureInfo.InvariantCulture)] = day switch
            {
                <= 3 => new JsonObject { ["type"] = "clothes", ["category"] = ClothesPrizes[day + 1], ["name"] = $"{Wardrobe.Everybody}_{ClothesPrizes[day + 1]}{First + 20}" },
                21 => new JsonObject { ["type"] = "diamonds", ["count"] = "15" },
                _ when day % 7 == 0 => new JsonObject { ["type"] = "furniture", ["category"] = FurniturePrizes[day / 7], ["name"] = FurniturePrizes[day / 7] + (First + 20) },
                _ when day % 4 == 1 => new JsonObject { ["type"] = "potion", ["name"] = day % 8 == 1 ? "C_Increase" : "C_Decrease", ["count"] = "1" },
                _ when day % 4 == 3 => new JsonObject { ["type"] = "diamonds", ["count"] = "2" },
                _ => new JsonObject { ["type"] = "goldCoins", ["count"] = (100 + 10 * day).ToString(CultureInfo.InvariantCulture) },
            };
        }

        return days;
    }

    private static JsonObject Machine(int number, int price)
    {
        int item = First + 30 + number;
        return new JsonObject
        {
            ["price"] = price,
            ["sticker"] = "Sticker" + number,
            ["clothes"] = Table([ClothesPrizes[number % 8], ClothesPrizes[(number + 3) % 8], ClothesPrizes[(number + 5) % 8]], Wardrobe.Everybody + "_"),
            ["furniture"] = Table([FurniturePrizes[number % 6], FurniturePrizes[(number + 2) % 6]], ""),
        };

        JsonObject Table(string[] categories, string prefix)
        {
            var table = new JsonObject();
            foreach (string category in categories)
            {
                table[category] = new JsonArray([.. Enumerable.Range(0, 3).Select(i =>
                    new JsonObject { ["name"] = prefix + category + (item + 10 * i), ["rarity"] = (i + 1).ToString(CultureInfo.InvariantCulture) })]);
            }

            return table;
        }
    }
}
