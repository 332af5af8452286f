using System.Globalization;

namespace Pelmora.Client;

/// <summary>The furniture that the player owns and that stands nowhere. A tap brings a piece into the room.</summary>
public sealed class FurnitureInventory : FurnitureWindow
{
    private readonly OrderedDictionary<string, int> countFurniture = new(StringComparer.Ordinal);
    private Json inventory = new();

    protected override void Created()
    {
        base.Created();
        inventory = GameManager.initializationData.Find("buyedFurnitureUnity")?.Clone() ?? new Json();
    }

    protected override IEnumerator Build()
    {
        yield return Panel("FurnitureWindow");
        LayOut(FurnitureRules.InventoryCategories, first: "Partition");
    }

    protected override bool Has(string category) => inventory.Has(category);

    /// <summary>What isn't placed in any room, the newest first.</summary>
    protected override List<string> ItemsOf(string category)
    {
        Dictionary<string, int> elsewhere = PlacedInOtherRooms(category);
        Json owned = inventory[category];
        countFurniture.Clear();
        foreach (string name in Owned.NewestFirst(owned))
        {
            int here =
                (GameManager.instance.isoEngine?.getCountIsoObjectsByName(name) ?? 0) + (RoomManager.instance?.CountPending(name) ?? 0);
            int free = owned[name].IntOf("quantity") - here - elsewhere.GetValueOrDefault(name);
            if (free > 0)
            {
                countFurniture[name] = free;
            }
        }

        return [.. countFurniture.Keys];
    }

    protected override void Mark(string category, string name, SceneObject on) => on.CountTag((0, -15), countFurniture[name]);

    protected override void Choose(string category, string name)
    {
        if (RoomManager.instance is { } room)
        {
            room.setEditMode(true);
            StartRoutine(room.addPlacedIsoObject(name, category));
        }

        close();
    }

    private static Dictionary<string, int> PlacedInOtherRooms(string category)
    {
        var placed = new Dictionary<string, int>(StringComparer.Ordinal);
        Json? home = GameManager.initializationData.Find("interiorUnity");
        string shown = RoomManager.currentRoom.ToString(CultureInfo.InvariantCulture);
        foreach (string room in home?.Names ?? [])
        {
            if (room != shown && home![room].Find("Furniture") is { IsObject: true } furniture)
            {
                foreach (Json piece in furniture)
                {
                    if (piece.TextOf("isoTag") == category)
                    {
                        string name = piece.TextOf("isoName");
                        placed[name] = placed.GetValueOrDefault(name) + 1;
                    }
                }
            }
        }

        return placed;
    }
}
