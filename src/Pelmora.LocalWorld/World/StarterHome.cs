using Pelmora.Artwork.Rooms;

namespace Pelmora.LocalWorld;

/// <summary>Furnishes the first room of a home from one of the plans; plan 0 is everybody's first home.</summary>
internal static class StarterHome
{
    /// <summary>Lays out the first room, and gives its furniture to the owner.</summary>
    public static void Furnish(Account owner, int plan)
    {
        HomeDesign home = HomeDesigns.All[plan % HomeDesigns.All.Count];
        var furniture = new JsonObject();
        foreach (HomePiece piece in home.Furniture)
        {
            // What stands on something may share its cell.
            string id = $"{piece.X}_{piece.Y}_0";
            id = furniture.ContainsKey(id) ? $"{piece.X}_{piece.Y}_2" : id;
            JsonObject entry = Entry(piece, id);
            entry["orientation"] = piece.Orientation;
            furniture[id] = entry;
            Belongings.GiveFurniture(owner, piece.Category, piece.Name);
        }

        var walls = new JsonObject();
        foreach (HomePiece piece in home.Walls)
        {
            string id = $"{piece.X}_{piece.Y}_{piece.Orientation}";
            JsonObject entry = Entry(piece, id);
            entry["orientation"] = piece.Orientation;
            entry["sort"] = walls.Count;
            walls[id] = entry;
        }

        var floor = new JsonObject();
        foreach (HomePiece piece in home.Floor)
        {
            string id = $"{piece.X}_{piece.Y}";
            JsonObject entry = Entry(piece, id);
            entry["sort"] = floor.Count;
            floor[id] = entry;
        }

        owner.Rooms["0"] = new JsonObject { ["Furniture"] = furniture, ["Walls"] = walls, ["Floor"] = floor };
    }

    private static JsonObject Entry(HomePiece piece, string id) => new()
    {
        ["isoName"] = piece.Name, ["isoTag"] = piece.Category, ["isoID"] = id, ["isoPointX"] = piece.X, ["isoPointY"] = piece.Y,
    };
}
