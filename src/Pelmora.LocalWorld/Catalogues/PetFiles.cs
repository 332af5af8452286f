using System.Globalization;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>Pets and their clothes.</summary>
internal static class PetFiles
{
    public static readonly string[] ClothesCategories = ["Hat", "Neck", "Horns", "InHand"];

    private const int ClothesPerCategory = 14;

    /// <summary>How the pets are called until their owners think of something better; one for each fur.</summary>
    private static readonly string[] Names =
        ["Honey", "Smoky", "Cocoa", "Lilac", "Snowy", "Midnight", "Ginger", "Minty", "Sandy", "Rosie", "Bamboo", "Patch", "Mocha", "Hazel"];

    public static string NameOf(int index) => Names[index % Names.Length];

    /// <summary>Four pets for everybody, rarer ones for diamonds.</summary>
    public static JsonObject Shop()
    {
        var shop = new JsonObject();
        for (int i = 0; i < Names.Length; i++)
        {
            bool common = i < 4;
            shop[i.ToString(CultureInfo.InvariantCulture)] = new JsonObject
            {
                ["price"] = common ? 600 + 150 * i : 10 + 4 * i,
                ["valute"] = common ? "G" : "D",
                ["luxury"] = common ? 15 + 5 * i : 30 + 8 * i,
                ["skin"] = "PetSkin" + (i + 1),
            };
        }

        return shop;
    }

    public static JsonObject Clothes()
    {
        var shop = new JsonObject();
        foreach (string category in ClothesCategories)
        {
            var shelf = new JsonObject();
            for (int number = 1; number <= ClothesPerCategory; number++)
            {
                bool dear = number % 5 == 0;
                int price = dear ? 4 + number / 5 : 80 + 20 * (number * 3 % 7);
                shelf[(number - 1).ToString(CultureInfo.InvariantCulture)] = new JsonObject
                {
                    ["name"] = $"Pet{category}{number}",
                    ["price"] = price,
                    ["valute"] = dear ? "D" : "G",
                    ["luxury"] = new PriceEntry(dear ? "D" : "G", price).Luxury,
                };
            }

            shop[category] = shelf;
        }

        return shop;
    }
}
