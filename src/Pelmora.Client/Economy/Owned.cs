namespace Pelmora.Client;

/// <summary>What the player owns: things, clothes, furniture, rooms.</summary>
public static class Owned
{
    /// <summary>Stands among the goods of an inventory, and is none of them.</summary>
    private const string Counter = "counter";

    /// <summary>The names of all things in the inventory, the newest first.</summary>
    public static IEnumerable<string> Things => NewestFirst(ThingsInventory);

    /// <summary>The rooms of the own home by their numbers, from "0" on, each as it was saved last.</summary>
    public static Json Rooms => PlayerState.Section("interiorUnity");

    private static Json? ThingsInventory => State.Find("thingsInventoryUnity");

    /// <summary>The names in one table of an inventory, such as the sofas or the pets' hats.</summary>
    public static IEnumerable<string> NewestFirst(Json? goods) =>
        goods is { IsObject: true } ? goods.Names.Except([Counter]).OrderByDescending(name => goods[name].IntOf("index")) : [];

    public static bool HasThing(string thing) => thing != Counter && ThingsInventory?.Has(thing) == true;

    public static int CountOf(string thing) => ThingsInventory?.Find(thing)?.IntOf("quantity") ?? 0;

    /// <summary>Also answers for the categories "SkinID" and "Look".</summary>
    public static bool HasClothes(string category, string name) => Holds("buyedClothesUnity", category, name);

    public static bool HasFurniture(string category, string name) => Holds("buyedFurnitureUnity", category, name);

    public static bool HasPetClothes(string category, string name) => Holds("buyedPetsClothes", category, name);

    /// <summary>What there is more of in one table of an inventory than there was.</summary>
    public static IEnumerable<string> Gained(Json? before, Json? now) =>
        NewestFirst(now).Where(name => now![name].IntOf("quantity") > (before?.Find(name)?.IntOf("quantity") ?? 0));

    private static bool Holds(string inventory, string category, string name) =>
        name != Counter && State.Find(inventory, category)?.Contains(name) == true;
}
