using System.Text.Json.Nodes;
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>What the people of each profession make by hand in their free time.</summary>
internal static class RecipeFiles
{
    private const int PerProfession = 12;

    private static readonly Dictionary<string, (string[] Things, string[] Furniture, string[] Clothes)> Hobbies = new(StringComparer.Ordinal)
    {
        ["musician"] = (["C_Conductor", "C_Mediator", "C_Glue", "C_Boards", "C_MicrophoneStatue"], ["Guitar", "Recorder", "Lamp"], ["Glasses", "Hat", "Top"]),
        ["scientist"] = (["C_Glass", "C_Lightbulb", "C_Conductor", "C_Mechanism", "C_Scoth"], ["Computer", "Lamp", "Bookcase"], ["Glasses", "Top", "Shoes"]),
        ["businessman"] = (["C_Cloth", "C_Thread", "C_Penny", "C_Scissors", "C_Nails"], ["Bollard", "Chair", "Painting"], ["Pants", "Shoes", "Hat"]),
        ["cook"] = (["C_Glass", "C_Paint", "C_Glue", "C_Boards", "C_Cloth"], ["Vase", "Half_Table", "Stool"], ["Top", "Hat", "Neck"]),
        ["florist"] = (["C_Rope", "C_SmallShells", "C_Paint", "C_Thread", "C_Fur"], ["Vase", "Nightstand", "Lamp"], ["Hat", "Ears", "Neck"]),
        ["summerFest"] = (["C_SmallShells", "C_Rope", "C_DecorOctopus", "C_Ottoman", "C_Paint"], ["Sofa", "Vase", "Chair"], ["Hat", "Glasses", "Neck"]),
    };

    public static JsonObject All()
    {
        var all = new JsonObject();
        int item = 701;
        foreach ((string group, (string[] things, string[] furniture, string[] clothes)) in Hobbies)
        {
            var recipes = new JsonArray();
            for (int i = 0; i < PerProfession; i++)
            {
                string category = (i % 2 == 0 ? furniture : clothes)[i / 2 % 3];
                var result = new JsonObject
                {
                    ["type"] = i % 2 == 0 ? "furniture" : "clothes",
                    ["name"] = (i % 2 == 0 ? "" : Wardrobe.Everybody + "_") + category + item,
                    ["category"] = category,
                    ["price"] = 8 + i,
                };
                if (i % 2 == 1)
                {
                    result["gender"] = Wardrobe.Everybody;
                    result["position"] = PositionOf(category);
                }

                recipes.Add(new JsonObject
                {
                    ["result"] = result,
                    ["needs"] = new JsonArray(
                        new JsonObject { ["name"] = things[i % 5], ["count"] = 1 + i / 4 },
                        new JsonObject { ["name"] = things[(i + 2) % 5], ["count"] = 1 + i / 6 },
                        new JsonObject { ["name"] = things[(i + 3) % 5], ["count"] = 1 }),
                });
                item++;
            }

            all[group] = recipes;
        }

        return all;
    }

    /// <summary>Where the figure stands in the small preview, so that a thing shows: low for a hat, high for shoes.</summary>
    public static string PositionOf(string category) => category switch
    {
        "Shoes" or "Socks" => "moreUpper",
        "Pants" or "Shorts" => "upper",
        "Hat" or "Ears" or "Hair" or "Glasses" => "lower",
        _ => "middle",
    };
}
