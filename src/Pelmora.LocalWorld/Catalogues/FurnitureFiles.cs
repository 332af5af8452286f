using System.Text.Json.Nodes;
using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld.Catalogues;

/// <summary>What the furniture shop sells: the room artists' list.</summary>
internal static class FurnitureFiles
{
    /// <summary>The shop's shelves.</summary>
    public static readonly string[] Categories =
    [
        "Partition", "Stool", "Chair", "Sofa", "Computer", "Wall_TV", "TV", "Painting", "Vase", "Lamp", "Half_Table", "Full_Table", "Fridge",
        "Stove", "BigCupboard", "KitchenSink", "Bollard", "Nightstand", "Cupboard", "Toilet", "Shower", "Sink", "Dumbbells", "Guitar",
        "Recorder", "Bookcase", "Bed", "Double_Bed", "Floor", "Wall", "Door", "Window",
    ];

    public static JsonObject Shop()
    {
        ILookup<string, FurnitureItem> listed = FurnitureList.All.ToLookup(item => item.Category);
        var shop = new JsonObject();
        foreach (string category in Categories)
        {
            var shelf = new JsonObject();
            foreach (FurnitureItem item in listed[category])
            {
                shelf[item.Name] = PriceList.Current.Furniture(item).Listed;
            }

            shop[category] = shelf;
        }

        return shop;
    }
}
