/*
 * Builds a resident's clothes as a JSON object that maps a category to an array of an item name
 * and "0". LookOf starts from the wardrobe's outfit for the resident's gender and outfit number,
 * lays the resident's "extra" over it, then adapts the result to the occasion. Since categories
 * are the keys, whatever is put on later replaces what was there.
 */
using Pelmora.Artwork.People;

namespace Pelmora.LocalWorld;

/// <summary>What the residents wear: every day, in the snow, on the ice and by the water.</summary>
internal static class Attire
{
    private static readonly string[] streetClothes = ["Top", "SelfTop", "Pants", "Shorts", "Shoes", "Socks", "Neck"];

    /// <param name="occasion">"winter", "skates", "swimwear", or anything else for every day.</param>
    public static JsonObject LookOf(JsonObject resident, string occasion = "")
    {
        var look = new JsonObject();
        foreach ((string category, string item) in Wardrobe.Outfit(resident.Text("gender"), (int)resident.Number("outfit")))
        {
            look[category] = new JsonArray(item, "0");
        }

        Add("extra");
        switch (occasion)
        {
            case "winter":
                WrapUp();
                break;
            case "skates":
                WrapUp();
                Change(["Shoes"], "Skates");
                break;
            case "swimwear":
                // Only the categories in streetClothes come off; others from the outfit or the
                // extras stay on.
                Change(streetClothes, resident.Text("gender") == Wardrobe.Women ? "SwimsuitFull" : "SwimsuitBottom");
                break;
        }

        return look;

        void Add(string things)
        {
            foreach ((string category, JsonNode? item) in resident.Object(things) ?? [])
            {
                look[category] = new JsonArray(item.Text(), "0");
            }
        }

        void WrapUp()
        {
            // These two go first, so that the resident's own winter things can still bring the
            // same categories back.
            look.Remove("SelfTop");
            look.Remove("Shorts");
            Add("winter");
        }

        void Change(string[] off, string on)
        {
            Array.ForEach(off, category => look.Remove(category));
            look[on] = Own(resident, on);
        }
    }

    /// <summary>The one thing of a category that this resident has.</summary>
    public static JsonArray Own(JsonObject resident, string category)
    {
        IReadOnlyList<WardrobeItem> items = Wardrobe.Items(category, resident.Text("gender"));
        // The remainder keeps the outfit number within the list: number 7 with 3 items takes index
        // 1. The list must not be empty.
        return new JsonArray(items[(int)resident.Number("outfit") % items.Count].Name, "0");
    }
}
