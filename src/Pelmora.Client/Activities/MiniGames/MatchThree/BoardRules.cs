namespace Pelmora.Client;

/// <summary>The kinds on a match-three board, and what a swap does to them. It knows nothing of pictures or time.</summary>
public sealed class BoardRules
{
    public const int fieldSize = 6;
    public const int numPieces = 5;

    public const int Heart = 1;
    public const int TwoHearts = 2;
    public const int Key = 3;
    public const int TwoKeys = 4;
    public const int Candy = 5;

    private const int Empty = 0;
    private const int ShortestLine = 3;

    private readonly int[,] kinds = new int[fieldSize, fieldSize];

    public bool HasMove => MoveFinder.GetHintMoves(this, "none").Count > 0;

    /// <summary>Outside of the board there is no kind: 0.</summary>
    public int this[BoardCell cell]
    {
        get => cell.IsOnBoard ? kinds[cell.Col, cell.Row] : Empty;
        private set => kinds[cell.Col, cell.Row] = value;
    }

    public static bool IsKind(int kind) => kind is >= 1 and <= numPieces;

    /// <summary>A board as it is seen: six rows of six digits, with blanks between the rows.</summary>
    public static BoardRules Of(string rows) => Filled(cell => rows[(cell.Row * (fieldSize + 1)) + cell.Col] - '0');

    /// <summary>A board without a line, and with a move.</summary>
    public static BoardRules GenerateRandomGrid(Random dice)
    {
        while (true)
        {
            BoardRules board = Filled(_ => Roll(dice));
            if (board.LookForMatches().Count == 0 && board.HasMove)
            {
                return board;
            }
        }
    }

    /// <summary>Another player's board; null unless it names each cell once, with a kind that exists.</summary>
    public static BoardRules? Read(Json? grid)
    {
        if (grid?.Count != BoardCell.All.Count)
        {
            return null;
        }

        var board = new BoardRules();
        foreach (Json entry in grid)
        {
            var cell = new BoardCell(entry.IntOf("col", -1), entry.IntOf("row", -1));
            if (!cell.IsOnBoard || board[cell] != Empty || !IsKind(entry.IntOf("type")))
            {
                return null;
            }

            board[cell] = entry.IntOf("type");
        }

        return board;
    }

    public Json ToJson() =>
        Json.Array(BoardCell.All.Select(cell => new Json { { "type", this[cell] }, { "col", cell.Col }, { "row", cell.Row } }));

    public BoardRules Copy() => Filled(cell => this[cell]);

    /// <summary>The lines of the rows, then those of the columns. A piece at a crossing is in both of its lines.</summary>
    public List<BoardCell[]> LookForMatches() =>
        [.. Lines((across, along) => new BoardCell(along, across)), .. Lines((across, along) => new BoardCell(across, along))];

    /// <summary>Plays a move to its end, with new pieces by chance.</summary>
    public MoveRecord Play(BoardCell first, BoardCell second, Random dice) => Play(first, second, (_, _) => Roll(dice))!;

    /// <summary>
    /// Plays a move to its end. <paramref name="refill"/> names the new piece for a cell in a wave; if that is no kind, the move
    /// breaks off with null and the board is of no more use.
    /// </summary>
    public MoveRecord? Play(BoardCell first, BoardCell second, Func<int, BoardCell, int> refill)
    {
        Swap(first, second);
        var waves = new List<MoveRecord.Wave>();
        while (LookForMatches() is { Count: > 0 } lines)
        {
            var fresh = new List<(BoardCell, int)>();
            foreach (BoardCell gap in Collapse(kinds, lines))
            {
                this[gap] = refill(waves.Count, gap);
                if (!IsKind(this[gap]))
                {
                    return null;
                }

                fresh.Add((gap, this[gap]));
            }

            waves.Add(new MoveRecord.Wave(lines, fresh));
        }

        if (waves.Count == 0)
        {
            Swap(first, second);
        }

        return new MoveRecord(first, second, waves);
    }

    /// <summary>
    /// Takes lines out of a grid of anything and lets the rest drop. Tells the gaps: by columns, each from its lowest upwards.
    /// </summary>
    public static List<BoardCell> Collapse<T>(T[,] grid, IEnumerable<BoardCell[]> lines)
    {
        HashSet<BoardCell> taken = [.. lines.SelectMany(line => line)];
        var gaps = new List<BoardCell>();
        for (int col = 0; col < fieldSize; col++)
        {
            int floor = fieldSize - 1;
            for (int row = floor; row >= 0; row--)
            {
                if (!taken.Contains(new BoardCell(col, row)))
                {
                    grid[col, floor--] = grid[col, row];
                }
            }

            for (; floor >= 0; floor--)
            {
                gaps.Add(new BoardCell(col, floor));
            }
        }

        return gaps;
    }

    private static int Roll(Random dice) => dice.Next(1, numPieces + 1);

    private static BoardRules Filled(Func<BoardCell, int> kindOf)
    {
        var board = new BoardRules();
        foreach (BoardCell cell in BoardCell.All)
        {
            board[cell] = kindOf(cell);
        }

        return board;
    }

    private void Swap(BoardCell first, BoardCell second) => (this[first], this[second]) = (this[second], this[first]);

    private IEnumerable<BoardCell[]> Lines(Func<int, int, BoardCell> cellAt)
    {
        for (int across = 0; across < fieldSize; across++)
        {
            int start = 0;
            for (int end = 1; end <= fieldSize; end++)
            {
                if (this[cellAt(across, end)] == this[cellAt(across, start)])
                {
                    continue;
                }

                if (end - start >= ShortestLine)
                {
                    yield return [.. Enumerable.Range(start, end - start).Select(along => cellAt(across, along))];
                }

                start = end;
            }
        }
    }
}
