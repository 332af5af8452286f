namespace Pelmora.Client;

/// <summary>
/// The mascot's home, as a room document: a living room and a study on the left, a bedroom at the back, bath, kitchen and hall.
/// </summary>
internal static class LumkoRoom
{
    private static readonly (string Name, int[] X, int[] Y)[] floors =
    [
        ("Floor52", [2, 7, 12, 17, 20], Steps(3, 38)),
        ("Floor53", Steps(2, 17), Steps(42, 67)),
        ("Floor20", Steps(27, 67), Steps(3, 23)),
        ("Floor51", Steps(26, 41), [29, 34, 39]),
        ("Floor47", Steps(47, 67), [29, 34, 39]),
        ("Floor28", Steps(26, 66), Steps(43, 68)),
        ("Floor59", [46], [73, 78, 79]),
    ];

    /// <summary>Kind, name, cell, side; what stands on a table says so.</summary>
    private static readonly (string Kind, string Name, int X, int Y, int Side, string ID)[] furniture =
    [
        // Inner walls with their doors.
        .. Row("Partition2", 43, 2, 7, 18, 27, 38, 41), .. Row("Partition2", 42, 21),
        .. Row("Partition2", 28, 27, 32, 37, 42, 47, 52, 57, 62, 67), .. Column("Partition2", 27, 3, 8, 19),
        .. Column("Partition2", 26, 23, 28, 33, 38, 43, 48, 53, 64, 67),
        .. Column("Partition4", 46, 29, 34, 39),
        ("Door", "Door2", 12, 43, -1, ""), ("Door", "Door2", 26, 58, 1, ""), ("Door", "Door2", 27, 13, 1, ""),
        ("Door", "Door4", 32, 43, -1, "32_44_0"), ("Door", "Door16", 46, 72, -1, ""),

        // Living room.
        ("Full_Table", "Full_Table3", 2, 3, -1, ""), ("Recorder", "Recorder1001", 6, 4, -1, "7_5_4"), ("Vase", "Vase2", 3, 5, 1, ""),
        ("Painting", "Painting4", 2, 17, 1, ""), ("Sofa", "Sofa6", 3, 13, 1, ""), ("Guitar", "Guitar1", 2, 24, 1, ""),
        ("Stool", "Stool1", 8, 29, 1, ""),
        ("Full_Table", "Full_Table1", 13, 20, 1, ""), ("TV", "TV2", 14, 26, 1, "14_26_4"), ("Vase", "Vase6", 2, 30, 1, ""),

        // Study.
        ("Bookcase", "Bookcase3", 2, 46, 1, ""), ("Painting", "Painting2", 2, 61, 1, ""), ("Full_Table", "Full_Table7", 3, 59, 1, ""),
        ("Computer", "Computer1001", 3, 66, 1, "3_66_4"), ("Stool", "Stool5", 12, 65, 1, ""), ("Vase", "Vase12", 17, 63, 1, ""),

        // Bedroom.
        ("Bookcase", "Bookcase1", 29, 3, -1, ""), ("Painting", "Painting3", 42, 3, -1, ""), ("Bed", "Bed2", 42, 4, 1, ""),
        ("BigCupboard", "BigCupboard2", 51, 3, -1, ""), ("Vase", "Vase6", 66, 4, 1, ""), ("Dumbbells", "Dumbbells1", 61, 11, 1, ""),

        // Bath.
        ("Shower", "Shower1", 33, 29, -1, ""), ("Sink", "Sink6", 27, 29, 1, ""), ("Toilet", "Toilet2", 41, 37, -1, ""),

        // Kitchen.
        ("Fridge", "Fridge3", 48, 29, -1, ""), ("Stove", "Stove1", 54, 29, -1, ""), ("Full_Table", "Full_Table5", 62, 32, 1, ""),
        ("Vase", "Vase3", 65, 36, 1, ""), ("Stool", "Stool1", 57, 35, 1, ""),
        ("Stool", "Stool1", 57, 40, 1, ""),

        // Hall.
        ("Full_Table", "Full_Table6", 50, 47, -1, ""), ("Vase", "Vase17", 57, 49, 1, "57_49_4"), ("Stool", "Stool3", 45, 49, 1, ""),
        ("Stool", "Stool3", 62, 49, 1, ""), ("Stool", "Stool3", 54, 55, 1, ""),
        ("Vase", "Vase12", 38, 67, 1, ""), ("Vase", "Vase6", 28, 67, 1, ""),
    ];

    /// <summary>Paper, side, first and last place, and the order of the first piece.</summary>
    private static readonly (string Name, int Side, int From, int To, int Sort)[] walls =
        [("Wall28", 1, 3, 38, 20), ("Wall28", -1, 2, 22, 27), ("Wall49", 1, 43, 68, 22), ("Wall18", -1, 27, 67, 27)];

    public static Json Document()
    {
        Json room = RoomEntry.EmptyRoom();
        foreach ((string name, int x, int y) in from floor in floors from x in floor.X from y in floor.Y select (floor.Name, x, y))
        {
            new RoomEntry(name, "Floor", RoomEntry.IdOf(x, y), x, y, Sort: room[RoomEntry.Floor].Count).AddTo(room);
        }

        foreach ((string name, int side, int first, int last, int sort) in walls)
        {
            foreach ((int i, int place) in Steps(first, last).Index())
            {
                (int x, int y) = side == 1 ? (HomeGrid.FirstX, place) : (place, HomeGrid.FirstY);
                new RoomEntry(name, "Wall", RoomEntry.IdOf(x, y, side), x, y, side, sort + (i * side)).AddTo(room);
            }
        }

        // From back to front, which the depth order gets right most easily.
        foreach ((string kind, string name, int x, int y, int side, string id) in furniture.OrderBy(static piece => piece.X + piece.Y))
        {
            new RoomEntry(name, kind, id.Length > 0 ? id : RoomEntry.IdOf(x, y, 0), x, y, side).AddTo(room);
        }

        return room;
    }

    private static int[] Steps(int from, int to) => [.. CellRange.Steps(from, to, step: 5)];

    private static IEnumerable<(string Kind, string Name, int X, int Y, int Side, string ID)> Row(string name, int y, params int[] all) =>
        all.Select(x => ("Partition", name, x, y, -1, ""));

    private static IEnumerable<(string Kind, string Name, int X, int Y, int Side, string ID)> Column(
        string name, int x, params int[] all) =>
        all.Select(y => ("Partition", name, x, y, 1, ""));
}
