namespace Pelmora.Client;

/// <summary>
/// A whole move: the swap and every wave of lines that followed. It is all that the other side needs to keep its board equal.
/// </summary>
public sealed record MoveRecord(BoardCell First, BoardCell Second, IReadOnlyList<MoveRecord.Wave> Waves)
{
    /// <summary>
    /// Each wave has a chance of one in three to be followed by another, so nobody ever sees so many. A made-up move could go on for hours.
    /// </summary>
    private const int MostWaves = 25;

    /// <summary>No line was made: the pieces go back, and the turn is lost.</summary>
    public bool IsBadSwap => Waves.Count == 0;

    /// <summary>
    /// Another player's move with the board after it; null if it isn't what that swap does on this board. The given board stays
    /// as it is.
    /// </summary>
    public static (MoveRecord Move, BoardRules After)? Read(Json? scenario, BoardRules board)
    {
        BoardCell first = BoardCell.Read(scenario?.Find("swapped", "p1"));
        BoardCell second = BoardCell.Read(scenario?.Find("swapped", "p2"));
        if (scenario is null || !first.IsOnBoard || !second.IsOnBoard || !first.IsBeside(second))
        {
            return null;
        }

        Json[][] refills = Flattened(scenario.Find("newPieces"));
        int Told(int wave, BoardCell gap) =>
            refills.Take(MostWaves).ElementAtOrDefault(wave)?.FirstOrDefault(piece => BoardCell.Read(piece) == gap)?.IntOf("t") ?? 0;

        BoardRules after = board.Copy();
        Json[][] removed = Flattened(scenario.Find("deletedPieces"));
        return after.Play(first, second, Told) is { } move
            && move.Waves.Count == removed.Length
            && move.Waves.Zip(removed).All(wave => wave.First.Cells.SequenceEqual(wave.Second.Select(BoardCell.Read)))
            ? (move, after)
            : null;
    }

    public Json ToJson()
    {
        var scenario = new Json { { "swapped", new Json { { "p1", First.ToJson() }, { "p2", Second.ToJson() } } } };
        if (IsBadSwap)
        {
            scenario["badSwap"] = 1;
        }

        scenario["deletedPieces"] = Json.Array(Waves.Select(wave => wave.LinesToJson()));
        if (!IsBadSwap)
        {
            scenario["newPieces"] = Json.Array(Waves.Select(wave => wave.RefillToJson()));
        }

        return scenario;
    }

    /// <summary>For each wave, the entries of all its lists.</summary>
    private static Json[][] Flattened(Json? waves) => [.. (waves ?? []).Select(wave => wave.SelectMany(list => list).ToArray())];

    /// <summary>Lines that went at once, where they stood, and the pieces that came in for them.</summary>
    public sealed record Wave(IReadOnlyList<BoardCell[]> Lines, IReadOnlyList<(BoardCell Cell, int Kind)> NewPieces)
    {
        /// <summary>A crossing comes twice.</summary>
        public IEnumerable<BoardCell> Cells => Lines.SelectMany(line => line);

        internal Json LinesToJson() => Json.Array(Lines.Select(line => Json.Array(line.Select(cell => cell.ToJson()))));

        internal Json RefillToJson() => Json.Array(Enumerable.Range(0, BoardRules.fieldSize).Select(col => Json.Array(
            from piece in NewPieces
            where piece.Cell.Col == col
            select new Json { { "c", col }, { "r", piece.Cell.Row }, { "t", piece.Kind } })));
    }
}
