using Pelmora.Artwork.Goods;
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>What the people of each profession make by hand in their free time.</summary>
internal static class RecipeFiles
{
    /// <summary>What each hobby works with. What it makes is the collection of the same name.</summary>
    private static readonly Dictionary<string, string[]> hobbies = new(StringComparer.Ordinal)
    {
        ["musician"] = ["C_Conductor", "C_Mediator", "C_Glue", "C_Boards", "C_MicrophoneStatue"],
        ["scientist"] = ["C_Glass", "C_Lightbulb", "C_Conductor", "C_Mechanism", "C_Scoth"],
        ["businessman"] = ["C_Cloth", "C_Thread", "C_Penny", "C_Scissors", "C_Nails"],
        ["cook"] = ["C_Eggs", "C_Cloth", "C_Milk", "C_Cherries", "C_Bun"],
        ["florist"] = ["C_Rope", "C_SmallShells", "C_Paint", "C_Thread", "C_Fur"],
        ["summerFest"] = ["C_SmallShells", "C_Rope", "C_DecorOctopus", "C_Ottoman", "C_Paint"],
    };

    public static JsonObject All()
    {
        var all = new JsonObject();
        foreach ((string group, string[] things) in hobbies)
        {
            var recipes = new JsonArray();
            foreach ((int i, Good good) in Collections.Of(group).Index())
            {
                var result = new JsonObject
                {
                    ["type"] = good.IsFurniture ? "furniture" : "clothes",
                    ["name"] = good.Name,
                    ["category"] = good.Category,
                    ["price"] = PriceList.Current.Craft(good.Name, i).Full,
                };
                if (!good.IsFurniture)
                {
                    result["gender"] = Wardrobe.Everybody;
                    result["position"] = PositionOf(good.Category);
                }

                recipes.Add(new JsonObject
                {
                    ["result"] = result,
                    ["needs"] = new JsonArray(
                        new JsonObject { ["name"] = things[i % 5], ["count"] = 1 + (i / 2) },
                        new JsonObject { ["name"] = things[(i + 2) % 5], ["count"] = 1 + (i / 3) },
                        new JsonObject { ["name"] = things[(i + 3) % 5], ["count"] = 1 }),
                });
            }

            all[group] = recipes;
        }

        return all;
    }

    /// <summary>Where the figure stands in the small preview, so that a thing shows: low for a hat, high for shoes.</summary>
    private static string PositionOf(string category) => category switch
    {
        "Shoes" or "Socks" => "moreUpper",
        "Pants" or "Shorts" => "upper",
        "Hat" or "Ears" or "Hair" or "Glasses" => "lower",
        _ => "middle",
    };
}
