/*
 * Looks up a pet category's rack to list its names or to draw a named item, with grey fur, dirt
 * and foam drawn by direct calls in Make.
 */
using Pelmora.Artwork.People.Clothes;

namespace Pelmora.Artwork.People.Pets;

/// <summary>Finds the rack of a pets' category and makes items by name.</summary>
public static class PetRacks
{
    /// <summary>
    /// "Dirt" and "Cleaning" have no rack: Make handles them, but Shapes and NamesOf throw for a
    /// category that isn't a key here.
    /// </summary>
    private static readonly Dictionary<string, Rack> byCategory = new()
    {
        ["Skin"] = Furs.Rack,
        ["Hat"] = PetHats.Rack,
        ["Glasses"] = PetExtras.Glasses,
        ["Horns"] = PetHats.Horns,
        ["Neck"] = PetExtras.Neck,
        ["InHand"] = PetHands.Rack,
    };

    public static IEnumerable<string> Categories => byCategory.Keys;

    /// <inheritdoc cref="Racks.Shapes"/>
    public static int Shapes(string category) => byCategory[category].Cuts.Count(cut => cut.Names is []);

    public static IEnumerable<string> NamesOf(string category) => byCategory[category].Cuts.SelectMany(cut => cut.Names);

    public static (Item Item, string Label) Make(string category, string name)
    {
        var item = new Item(category, name);
        switch (category)
        {
            // Plain grey fur bypasses the rack; other "Skin" names fall through to the default.
            case "Skin" when name == "Grey":
                Furs.DrawPlain(item);
                return (item, "Grey fur");
            case "Dirt":
                Grooming.Dirty(item);
                return (item, "Mud");
            case "Cleaning":
                Grooming.Foam(item);
                return (item, "Foam");
            default:
                // An unknown category doesn't throw: the item comes back undrawn, with its name as
                // the label.
                return (item, byCategory.TryGetValue(category, out Rack? rack) ? rack.Make(item) : name);
        }
    }
}
