namespace Pelmora.Client;

/// <summary>A cell of the match-three board. Columns count from the left, rows from the top.</summary>
public readonly record struct BoardCell(int Col, int Row)
{
    /// <summary>Column by column, each from the top.</summary>
    public static IReadOnlyList<BoardCell> All { get; } =
        [.. from col in Enumerable.Range(0, BoardRules.fieldSize) from row in Enumerable.Range(0, BoardRules.fieldSize)
            select new BoardCell(col, row)];

    public bool IsOnBoard => Col is >= 0 and < BoardRules.fieldSize && Row is >= 0 and < BoardRules.fieldSize;

    public static BoardCell operator +(BoardCell cell, (int Col, int Row) by) => new(cell.Col + by.Col, cell.Row + by.Row);

    /// <summary>What can't be read lies outside of the board.</summary>
    public static BoardCell Read(Json? cell) => new(cell?.IntOf("c", -1) ?? -1, cell?.IntOf("r", -1) ?? -1);

    public bool IsBeside(BoardCell other) => Math.Abs(Col - other.Col) + Math.Abs(Row - other.Row) == 1;

    public Json ToJson() => new() { { "c", Col }, { "r", Row } };
}
