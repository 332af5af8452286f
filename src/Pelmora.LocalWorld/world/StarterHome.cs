/*
 * Builds the first room of an account as JSON and gives the owner each piece of furniture that
 * stands in it. Furnish is the way in: it places the furniture from a fixed table, has Walls and
 * Floor lay the coverings, and stores the three together in the account's state. The style shifts
 * the number at the end of each model name, so one layout serves for several designs. Pieces are
 * keyed by their coordinates, so a repeated key would replace an earlier piece.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>The home that everybody begins with: one large room with a corner for everything that a day needs.</summary>
internal static class StarterHome
{
    /// <summary>Coverings are laid in pieces of this many cells.</summary>
    private const int Piece = 5;

    private const int FirstX = 2;
    private const int FirstY = 3;
    /// <summary>
    /// 14 pieces of 5 cells make 70 cells each way: x from 2 to 71 and y from 3 to 72. The two
    /// doors stand on the far edges, at y 72 and x 71.
    /// </summary>
    private const int PiecesAlong = 14;

    /// <summary>
    /// Order matters where two things share a cell: the lower one comes first and gets the key
    /// ending in _0, the one on it _2. Nightstand and lamp at 7, 4 become 7_4_0 and 7_4_2. There is
    /// no key for a third. Each name has to end in a number, which Restyle needs.
    /// </summary>
    private static readonly (string Category, string Name, int X, int Y, int Orientation)[] Furniture =
    [
        // To sleep.
        ("Painting", "Painting3", 13, 3, -1), ("Double_Bed", "Double_Bed6", 12, 4, 1), ("Nightstand", "Nightstand7", 7, 4, 1),
        ("Nightstand", "Nightstand7", 21, 4, 1), ("Lamp", "Lamp9", 7, 4, 1), ("Lamp", "Lamp9", 21, 4, 1),
        ("BigCupboard", "BigCupboard7", 2, 16, 1), ("Window", "Window7", 24, 3, -1),

        // To sit, read and watch.
        ("Bookcase", "Bookcase1", 2, 33, 1), ("Painting", "Painting2", 2, 51, 1), ("Sofa", "Sofa1", 3, 47, 1), ("Chair", "Chair9", 14, 40, -1),
        ("Half_Table", "Half_Table1", 14, 51, 1), ("Vase", "Vase1", 15, 53, 1), ("Window", "Window1", 2, 61, 1), ("Guitar", "Guitar1", 3, 64, 1),

        // To cook and eat.
        ("Fridge", "Fridge5", 35, 4, -1), ("Stove", "Stove1", 41, 4, -1), ("KitchenSink", "KitchenSink5", 47, 4, -1), ("Window", "Window4", 46, 3, -1),
        ("Full_Table", "Full_Table7", 47, 42, -1), ("Vase", "Vase11", 51, 44, 1), ("Chair", "Chair8", 43, 44, 1), ("Chair", "Chair8", 48, 38, -1),
        ("Chair", "Chair8", 54, 38, -1), ("Stool", "Stool7", 48, 50, 1), ("Stool", "Stool7", 54, 50, 1),

        // To wash.
        ("Shower", "Shower1", 57, 4, -1), ("Toilet", "Toilet1", 66, 13, -1),

        // The ways out.
        ("Door", "Door1", 52, 72, -1), ("Door", "Door1", 71, 39, 1),
    ];

    /// <summary>Lays out the first room, and gives its furniture to the owner.</summary>
    public static void Furnish(Account owner, int style)
    {
        var pieces = new JsonObject();
        foreach ((string category, string model, int x, int y, int orientation) in Furniture)
        {
            string name = Restyle(model, style);

            // What stands on something may share its cell.
            string id = pieces.ContainsKey($"{x}_{y}_0") ? $"{x}_{y}_2" : $"{x}_{y}_0";
            pieces[id] = Entry(name, category, id, x, y, orientation);
            // Takes the restyled name, so that what the owner has matches what stands in the room.
            Belongings.GiveFurniture(owner, category, name);
        }

        // Replaces the whole interior, not just room "0".
        owner.State["interiorUnity"] = new JsonObject
        {
            ["0"] = new JsonObject { ["Furniture"] = pieces, ["Walls"] = Walls(style), ["Floor"] = Floor(style) },
        };
    }

    private static JsonObject Walls(int style)
    {
        var walls = new JsonObject();
        for (int i = 0; i < PiecesAlong; i++)
        {
            // Runs along y with orientation 1, while the next line runs along x with -1. Both
            // start at 2, 3, and only the orientation keeps their keys apart: 2_3_1 and 2_3_-1.
            // The design changes at y 33.
            Add(FirstX, FirstY + i * Piece, 1, i < 6 ? "Wall8" : "Wall14");
            // Changes design at x 32 (piece 6) and x 57 (piece 11), the same limits as the floor's
            // first six rows.
            Add(FirstX + i * Piece, FirstY, -1, i < 6 ? "Wall8" : i < 11 ? "Wall5" : "Wall18");
        }

        return walls;

        void Add(int x, int y, int orientation, string name)
        {
            string id = $"{x}_{y}_{orientation}";
            JsonObject entry = Entry(Restyle(name, style), "Wall", id, x, y, orientation);
            // Read before the entry is added, so the numbers run from 0 to 27 without a gap.
            entry["sort"] = walls.Count;
            walls[id] = entry;
        }
    }

    private static JsonObject Floor(int style)
    {
        var floor = new JsonObject();
        for (int row = 0; row < PiecesAlong; row++)
        {
            for (int column = 0; column < PiecesAlong; column++)
            {
                int x = FirstX + column * Piece;
                int y = FirstY + row * Piece;
                string id = $"{x}_{y}";
                // From row 6, y 33 on, one design covers the full width; above it, the column
                // decides.
                string name = Restyle(row >= 6 ? "Floor1" : column < 6 ? "Floor17" : column < 11 ? "Floor3" : "Floor18", style);
                floor[id] = new JsonObject
                {
                    ["isoName"] = name, ["isoTag"] = "Floor", ["isoID"] = id, ["isoPointX"] = x, ["isoPointY"] = y, ["sort"] = floor.Count,
                };
            }
        }

        return floor;
    }

    /// <summary>The same kind of thing with another number: another design in other colours.</summary>
    private static string Restyle(string name, int style)
    {
        // Cuts off only the digits at the end: with style 2, "Double_Bed6" becomes "Double_Bed8"
        // and "Wall18" becomes "Wall20". A name without a number fails in the parse below.
        string kind = name.TrimEnd([.. "0123456789"]);
        return kind + (int.Parse(name.AsSpan(kind.Length), CultureInfo.InvariantCulture) + style).ToString(CultureInfo.InvariantCulture);
    }

    private static JsonObject Entry(string name, string tag, string id, int x, int y, int orientation) => new()
    {
        ["isoName"] = name, ["isoTag"] = tag, ["isoID"] = id, ["isoPointX"] = x, ["isoPointY"] = y, ["orientation"] = orientation,
    };
}
