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

    /// <summary>The inner walls with their doors: kind, name, cell, side.</summary>
    private static readonly (string Kind, string Name, int X, int Y, int Side, string ID)[] structure =
    [
        .. Row("Partition2", 43, 2, 7, 18, 27, 38, 41), .. Row("Partition2", 42, 21),
        .. Row("Partition2", 28, 27, 32, 37, 42, 47, 52, 57, 62, 67), .. Column("Partition2", 27, 3, 8, 19),
        .. Column("Partition2", 26, 23, 28, 33, 38, 43, 48, 53, 64, 67),
        .. Column("Partition4", 46, 29, 34, 39),
        ("Door", "Door2", 12, 43, -1, ""), ("Door", "Door2", 26, 58, 1, ""), ("Door", "Door2", 27, 13, 1, ""),
        ("Door", "Door4", 32, 43, -1, "32_44_0"), ("Door", "Door16", 46, 72, -1, ""),
    ];

    /// <summary>Kind, name, cell, side, and the room that there is for another piece.</summary>
    public static FurniturePlace[] Furniture { get; } =
    [
        // Living room.
        new("Full_Table", "Full_Table3", 2, 3, -1, (16, 9)), new("Recorder", "Recorder1001", 6, 4, -1, ID: "7_5_4"),
        new("Vase", "Vase2", 3, 5), new("Painting", "Painting4", 2, 17, 1, (5, 9)), new("Sofa", "Sofa6", 3, 13, 1, (8, 11)),
        new("Guitar", "Guitar1", 2, 24, 1, (6, 6)), new("Stool", "Stool1", 8, 29, 1, (5, 5)),
        new("Full_Table", "Full_Table1", 13, 20, 1, (9, 13)), new("TV", "TV2", 14, 26, ID: "14_26_4"), new("Vase", "Vase6", 2, 30),

        // Study.
        new("Bookcase", "Bookcase3", 2, 46, 1, (6, 12)), new("Painting", "Painting2", 2, 61, 1, (5, 9)),
        new("Full_Table", "Full_Table7", 3, 59, 1, (9, 13)), new("Computer", "Computer1001", 3, 66, ID: "3_66_4"),
        new("Stool", "Stool5", 12, 65, 1, (5, 5)), new("Vase", "Vase12", 17, 63),

        // Bedroom.
        new("Bookcase", "Bookcase1", 29, 3, -1, (13, 6)), new("Painting", "Painting3", 42, 3, -1, (9, 5)),
        new("Bed", "Bed2", 42, 4, 1, (9, 19)), new("BigCupboard", "BigCupboard2", 51, 3, -1, (15, 7)), new("Vase", "Vase6", 66, 4),
        new("Dumbbells", "Dumbbells1", 61, 11, 1, (9, 13)),

        // Bath.
        new("Shower", "Shower1", 33, 29, -1, (13, 8)), new("Sink", "Sink6", 27, 29, 1, (6, 9)), new("Toilet", "Toilet2", 41, 37, -1, (5, 6)),

        // Kitchen.
        new("Fridge", "Fridge3", 48, 29, -1, (6, 6)), new("Stove", "Stove1", 54, 29, -1, (7, 6)),
        new("Full_Table", "Full_Table5", 62, 32, 1, (9, 14)), new("Vase", "Vase3", 65, 36),
        new("Stool", "Stool1", 57, 35, 1, (5, 5)), new("Stool", "Stool1", 57, 40, 1, (5, 5)),

        // Hall.
        new("Full_Table", "Full_Table6", 50, 47, -1, (12, 8)), new("Vase", "Vase17", 57, 49, ID: "57_49_4"),
        new("Stool", "Stool3", 45, 49, 1, (5, 5)), new("Stool", "Stool3", 62, 49, 1, (5, 5)), new("Stool", "Stool3", 54, 55, 1, (5, 5)),
        new("Vase", "Vase12", 38, 67), new("Vase", "Vase6", 28, 67),
    ];

    /// <summary>Paper, side, first and last place, and the order of the first piece.</summary>
    private static readonly (string Name, int Side, int From, int To, int Sort)[] walls =
        [("Wall28", 1, 3, 38, 20), ("Wall28", -1, 2, 22, 27), ("Wall49", 1, 43, 68, 22), ("Wall18", -1, 27, 67, 27)];

    /// <param name="pieces">The furniture, as far as the server has it.</param>
    public static Json Document(IEnumerable<RoomEntry> pieces)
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

        IEnumerable<RoomEntry> inside = structure.Select(static part =>
            new RoomEntry(part.Name, part.Kind, part.ID.Length > 0 ? part.ID : RoomEntry.IdOf(part.X, part.Y, 0), part.X, part.Y, part.Side));

        // From back to front, which the depth order gets right most easily.
        foreach (RoomEntry piece in inside.Concat(pieces).OrderBy(static piece => piece.X + piece.Y))
        {
            piece.AddTo(room);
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
