/*
 * Builds the catalogues of boxes, toy machines and the advent calendar, whose goods come from
 * Collections by name. The order of a collection carries meaning: it decides how rare a toy is and
 * on which day a gift comes. Prices come from PriceList, and most numbers are written as strings.
 */
using System.Globalization;
using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>Things that are won or found: in boxes, in toy machines, behind the doors of December.</summary>
internal static class PrizeFiles
{
    /// <summary>
    /// A box has its price in one currency and "0" in the other. The rewards of all boxes go into
    /// one flat list, where "box" tells which one they belong to.
    /// </summary>
    public static JsonObject Boxes()
    {
        var boxes = new JsonArray();
        var rewards = new JsonArray();
        foreach (string name in Catalogue.Read("Boxes.json").Select(box => box.Key))
        {
            PriceEntry price = PriceList.Current.Box(name);
            string amount = price.Full.ToString(CultureInfo.InvariantCulture);
            boxes.Add(new JsonObject
            {
                ["boxName"] = name,
                ["priceGoldCoins"] = price.Currency == "D" ? "0" : amount,
                ["priceDiamonds"] = price.Currency == "D" ? amount : "0",
            });
            foreach (Good good in Collections.Of(name))
            {
                rewards.Add(new JsonObject
                {
                    ["type"] = good.IsFurniture ? "Furniture" : "Clothes",
                    ["name"] = good.Name,
                    ["category"] = good.Category,
                    ["gender"] = good.IsFurniture ? "" : Wardrobe.Everybody,
                    ["box"] = name,
                });
            }
        }

        return new JsonObject { ["BoxesList"] = boxes, ["RewardsList"] = rewards };
    }

    /// <summary>
    /// Numbers run on through both currencies and pick the sticker. PriceList keeps the prices by
    /// collection name without a currency, so a machine must stand under the one its price is meant
    /// for; a name unknown there throws.
    /// </summary>
    public static JsonObject ToyMachines() => new()
    {
        ["G"] = new JsonArray(Machine(1, "Plush zoo"), Machine(2, "Sweets"), Machine(3, "Sea")),
        ["D"] = new JsonArray(Machine(4, "Space"), Machine(5, "Magic"), Machine(6, "Royal")),
    };

    public static JsonObject Advent()
    {
        var days = new JsonObject();
        // Gifts leave in the collection's order on days 1, 2, 3, 7 and 14, so it needs at least
        // five goods, or Dequeue throws.
        var gifts = new Queue<Good>(Collections.Of("Advent"));
        for (int day = 1; day <= 21; day++)
        {
            // The first case that fits wins, so gift days and day 21 must stand before the
            // remainders, which would catch them too. Potions fall on 5, 9, 13 and 17, with
            // C_Increase on 9 and 17; two diamonds on 11, 15 and 19. The other days give gold,
            // from 140 on day 4 to 300 on day 20.
            days[day.ToString(CultureInfo.InvariantCulture)] = day switch
            {
                <= 3 or 7 or 14 => Gift(gifts.Dequeue()),
                21 => new JsonObject { ["type"] = "diamonds", ["count"] = "15" },
                _ when day % 4 == 1 => new JsonObject
                {
                    ["type"] = "potion", ["name"] = day % 8 == 1 ? "C_Increase" : "C_Decrease", ["count"] = "1",
                },
                _ when day % 4 == 3 => new JsonObject { ["type"] = "diamonds", ["count"] = "2" },
                _ => new JsonObject { ["type"] = "goldCoins", ["count"] = (100 + (10 * day)).ToString(CultureInfo.InvariantCulture) },
            };
        }

        return days;
    }

    private static JsonObject Gift(Good good) => new() { ["type"] = KindOf(good), ["category"] = good.Category, ["name"] = good.Name };

    /// <summary>The last toy of a collection is the rarest, the one before it is rare, the others are common.</summary>
    private static JsonObject Machine(int number, string collection)
    {
        var machine = new JsonObject
        {
            ["price"] = PriceList.ToyMachine(collection), ["sticker"] = "Sticker" + number,
            ["clothes"] = new JsonObject(), ["furniture"] = new JsonObject(),
        };
        IReadOnlyList<Good> toys = Collections.Of(collection);
        foreach ((int place, Good toy) in toys.Index())
        {
            // Counted from the end: of six toys, place 5 gets 3, place 4 gets 2 and all before
            // them 1.
            int rarity = Math.Max(1, place + 4 - toys.Count);
            // The first toy of a category creates its array, and later ones join it.
            JsonNode shelf = machine.Section(KindOf(toy))[toy.Category] ??= new JsonArray();
            shelf.AsArray().Add(new JsonObject { ["name"] = toy.Name, ["rarity"] = rarity.ToString(CultureInfo.InvariantCulture) });
        }

        return machine;
    }

    /// <summary>
    /// These words are also the keys that Machine sets up for its two groups, so they must stay the
    /// same.
    /// </summary>
    private static string KindOf(Good good) => good.IsFurniture ? "furniture" : "clothes";
}
