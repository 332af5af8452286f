/*
 * Keeps a six by six match-three board in a dictionary from cell to kind, where row 0 is the top
 * and a missing key is an empty cell. Read fills it from JSON, Follow replays the other side's
 * move on it, and Move picks a swap, plays it out and returns the record of it. Both use Lines to
 * find runs and Drop to take them away and let the rest fall. Between calls the board must be
 * full, so one that Follow has refused is not to be used again.
 */
using Cell = (int Col, int Row);

namespace Pelmora.LocalWorld;

/// <summary>The match-three board as a neighbour has it in mind: it follows the player's moves and finds its own.</summary>
public sealed class DuelBoard
{
    private const int Side = 6;
    private const int Kinds = 5;
    private const int Candy = 5;

    private static readonly Cell[] cells =
        [.. from col in Enumerable.Range(0, Side) from row in Enumerable.Range(0, Side) select (col, row)];

    private readonly Dictionary<Cell, int> kinds = [];

    /// <summary>Null unless every cell has a kind.</summary>
    public static DuelBoard? Read(JsonNode? grid)
    {
        var board = new DuelBoard();
        foreach (JsonObject entry in Entries(grid))
        {
            if (CellOf(entry, "col", "row") is { } cell && entry.Whole("type", 1, Kinds) is { } kind)
            {
                board.kinds[cell] = kind;
            }
        }

        // Invalid entries are skipped and a repeated cell overwrites itself, so it takes 36
        // different valid cells to make a board.
        return board.kinds.Count == cells.Length ? board : null;
    }

    /// <summary>Does what the player has done. False if that made no sense: the board is of no more use then.</summary>
    public bool Follow(JsonObject? scenario)
    {
        if (CellOf(scenario.Object("swapped").Object("p1")) is not { } first
            || CellOf(scenario.Object("swapped").Object("p2")) is not { } second)
        {
            return false;
        }

        // A swap marked as bad leaves both pieces where they were.
        if (scenario.Member("badSwap") is null)
        {
            Swap(first, second);
        }

        foreach (JsonNode? wave in scenario.Items("newPieces"))
        {
            // The lines are worked out here, not read from the record, and must be gone before the
            // new pieces fill the gaps at the top.
            Drop(Lines());
            foreach (JsonObject piece in (wave as JsonArray ?? []).SelectMany(Entries))
            {
                if (CellOf(piece) is { } cell && piece.Whole("t", 1, Kinds) is { } kind)
                {
                    kinds[cell] = kind;
                }
            }
        }

        return kinds.Count == cells.Length;
    }

    /// <summary>Makes a move and tells its record; null on a board that has none. Candies are seen most of the time, not always.</summary>
    public JsonObject? Move()
    {
        bool isSharp = Random.Shared.Next(4) > 0;
        // Trying only the right and the lower neighbour brings up each pair once. The random part
        // is below 1, so it settles ties but can't outweigh a candy: a line of three candies is
        // worth 3 to 4, a line of another kind less than 1.
        var moves =
            from one in cells
            from other in new Cell[] { (one.Col + 1, one.Row), (one.Col, one.Row + 1) }
            where kinds.ContainsKey(other)
            let taken = Try(one, other)
            where taken.Length > 0
            select (One: one, Other: other, Worth: (isSharp ? taken.Count(kind => kind == Candy) : 0) + Random.Shared.NextDouble());
        return moves.ToList() is { Count: > 0 } found && found.MaxBy(move => move.Worth) is var best ? Play(best.One, best.Other) : null;
    }

    private static IEnumerable<JsonObject> Entries(JsonNode? list) => (list as JsonArray ?? []).OfType<JsonObject>();

    private static Cell? CellOf(JsonObject? entry, string column = "c", string row = "r") =>
        entry.Whole(column, 0, Side - 1) is { } c && entry.Whole(row, 0, Side - 1) is { } r ? (c, r) : null;

    private static JsonObject Written(Cell cell) => new() { ["c"] = cell.Col, ["r"] = cell.Row };

    private JsonObject Play(Cell first, Cell second)
    {
        Swap(first, second);
        JsonArray deleted = [];
        JsonArray added = [];
        // New pieces may form new lines, so this goes on until none is left. The lines are written
        // down before Drop moves anything, and both arrays get one entry per round.
        while (Lines() is { Count: > 0 } lines)
        {
            deleted.Add(new JsonArray([.. lines.Select(line => new JsonArray([.. line.Select(Written)]))]));
            Drop(lines);
            added.Add(new JsonArray([.. Enumerable.Range(0, Side).Select(Refill)]));
        }

        var swapped = new JsonObject { ["p1"] = Written(first), ["p2"] = Written(second) };
        return new JsonObject { ["swapped"] = swapped, ["deletedPieces"] = deleted, ["newPieces"] = added };
    }

    /// <summary>The kinds that a swap would take at once.</summary>
    private int[] Try(Cell first, Cell second)
    {
        // Swaps on the board itself and back again, so that Move can test a swap without a copy. A
        // cell in both a row and a column line counts twice.
        Swap(first, second);
        int[] taken = [.. Lines().SelectMany(line => line).Select(cell => kinds[cell])];
        Swap(first, second);
        return taken;
    }

    private void Swap(Cell first, Cell second) => (kinds[first], kinds[second]) = (kinds[second], kinds[first]);

    /// <summary>The lines of the rows from the top, then those of the columns from the left.</summary>
    private List<Cell[]> Lines() => [.. Runs(cells.OrderBy(cell => cell.Row), (1, 0)), .. Runs(cells, (0, 1))];

    /// <summary>
    /// A run starts where the cell before it has another kind; outside the board or in a gap the
    /// lookup gives 0, which is no kind. In a row of 2 2 2 2 1 3 the first 2 starts a run of four,
    /// and the second doesn't start another.
    /// </summary>
    private IEnumerable<Cell[]> Runs(IEnumerable<Cell> starts, Cell way) =>
        from start in starts
        where kinds.ContainsKey(start) && kinds.GetValueOrDefault((start.Col - way.Col, start.Row - way.Row)) != kinds[start]
        let run = Enumerable.Range(0, Side).Select(step => (start.Col + (step * way.Col), start.Row + (step * way.Row)))
            .TakeWhile(cell => kinds.GetValueOrDefault(cell) == kinds[start]).ToArray()
        where run.Length >= 3
        select run;

    private void Drop(List<Cell[]> lines)
    {
        // A cell where two lines cross comes up twice; the second removal does nothing.
        lines.SelectMany(line => line).ToList().ForEach(cell => kinds.Remove(cell));
        for (int col = 0; col < Side; col++)
        {
            // The lowest row not yet filled. With rows 3 to 5 taken, row 2 falls to 5, row 1 to 4
            // and row 0 to 3.
            int floor = Side - 1;
            for (int row = floor; row >= 0; row--)
            {
                if (kinds.Remove((col, row), out int kind))
                {
                    kinds[(col, floor--)] = kind;
                }
            }
        }
    }

    private JsonArray Refill(int col)
    {
        JsonArray column = [];
        for (int row = Side - 1; row >= 0; row--)
        {
            // TryAdd leaves occupied cells alone, so only the gaps get a piece and go on record.
            if (kinds.TryAdd((col, row), Random.Shared.Next(1, Kinds + 1)))
            {
                column.Add(new JsonObject { ["c"] = col, ["r"] = row, ["t"] = kinds[(col, row)] });
            }
        }

        return column;
    }
}
