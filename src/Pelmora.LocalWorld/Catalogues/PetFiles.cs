using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>Pets and their clothes.</summary>
internal static class PetFiles
{
    public static readonly string[] ClothesCategories = ["Hat", "Neck", "Horns", "InHand"];

    private const int ClothesPerCategory = 14;

    private static readonly string[] Kinds = ["Cat", "Dog", "Fox", "Rabbit", "Panda", "Bear"];

    /// <summary>Cats and dogs for everybody, rarer animals for diamonds.</summary>
    public static JsonObject Shop()
    {
        var shop = new JsonObject();
        for (int coat = 1; coat <= 3; coat++)
        {
            for (int kind = 0; kind < Kinds.Length; kind++)
            {
                bool common = kind < 2 && coat < 3;
                shop[shop.Count.ToString()] = new JsonObject
                {
                    ["price"] = common ? 600 + 200 * coat + 100 * kind : 20 + 5 * kind + 5 * coat,
                    ["valute"] = common ? "G" : "D",
                    ["luxury"] = common ? 15 + 5 * coat : 40 + 10 * kind,
                    ["skin"] = Kinds[kind] + coat,
                };
            }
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
                shelf[(number - 1).ToString()] = new JsonObject
                {
                    ["name"] = $"Pet{category}{number}",
                    ["price"] = price,
                    ["valute"] = dear ? "D" : "G",
                    ["luxury"] = Belongings.Luxury(dear ? "D" : "G", price),
                };
            }

            shop[category] = shelf;
        }

        return shop;
    }
}
