namespace Pelmora.Client;

/// <summary>The furniture that the player owns and that stands nowhere. A tap brings a piece into the room.</summary>
public sealed class FurnitureInventory : FurnitureWindow
{
    /// <summary>The shelves that hold something, each with its pieces and their numbers.</summary>
    private readonly OrderedDictionary<string, OrderedDictionary<string, int>> shelves = new(StringComparer.Ordinal);
    private Json inventory = new();

    protected override string EmptyShelfWords => T(shelves.Count == 0 ? "AllFurniturePlaced" : "FurnitureWaitsUnder");

    protected override void Created()
    {
        base.Created();
        inventory = State.Find("buyedFurnitureUnity")?.Clone() ?? new Json();
    }

    protected override IEnumerator Build()
    {
        yield return Panel("FurnitureWindow");
        foreach (string category in FurnitureRules.InventoryCategories.Where(inventory.Has))
        {
            if (FreePieces(category) is { Count: > 0 } pieces)
            {
                shelves[category] = pieces;
            }
        }

        LayOut(FurnitureRules.InventoryCategories, first: "Partition");
    }

    protected override bool Has(string category) => shelves.ContainsKey(category);

    /// <summary>What isn't placed in any room, the newest first.</summary>
    protected override List<string> ItemsOf(string category) => [.. shelves[category].Keys];

    protected override void Mark(string category, string name, SceneObject on) => on.CountTag((0, -15), shelves[category][name]);

    protected override void Choose(string category, string name)
    {
        if (RoomManager.instance is { } room)
        {
            room.setEditMode(true);
            StartRoutine(room.addPlacedIsoObject(name, category));
        }

        close();
    }

    private OrderedDictionary<string, int> FreePieces(string category)
    {
        Dictionary<string, int> elsewhere = PlacedInOtherRooms(category);
        Json owned = inventory[category];
        var pieces = new OrderedDictionary<string, int>(StringComparer.Ordinal);
        foreach (string name in Owned.NewestFirst(owned))
        {
            int here =
                (GameManager.instance.isoEngine?.getCountIsoObjectsByName(name) ?? 0) + (RoomManager.instance?.CountPending(name) ?? 0);
            int free = owned[name].IntOf("quantity") - here - elsewhere.GetValueOrDefault(name);
            if (free > 0)
            {
                pieces[name] = free;
            }
        }

        return pieces;
    }

    private static Dictionary<string, int> PlacedInOtherRooms(string category)
    {
        var placed = new Dictionary<string, int>(StringComparer.Ordinal);
        string shown = Digits(RoomManager.currentRoom);
        foreach (string room in Owned.Rooms.Names)
        {
            if (room != shown && Owned.Rooms[room].Find("Furniture") is { IsObject: true } furniture)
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
