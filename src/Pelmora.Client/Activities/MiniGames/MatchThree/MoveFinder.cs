namespace Pelmora.Client;

/// <summary>Looks for swaps that make a line. It finds one on every board that has any, but not always all of them.</summary>
public static class MoveFinder
{
    /// <summary>A second piece of the same kind, and where a third may stand with the cell that it must move to.</summary>
    private static readonly Pattern[] patterns =
    [
        new(Partner: (1, 0), [.. To((-1, 0), (-2, 0), (-1, -1), (-1, 1)), .. To((2, 0), (2, -1), (2, 1), (3, 0))]),
        new(Partner: (0, 1), [.. To((0, -1), (0, -2), (-1, -1), (1, -1)), .. To((0, 2), (-1, 2), (1, 2), (0, 3))]),
        new(Partner: (2, 0), [.. To((1, 0), (1, -1), (1, 1))]),
        new(Partner: (0, 2), [.. To((0, 1), (-1, 1), (1, 1))]),
    ];

    /// <summary>
    /// "easy" is the bot's choice: candies if it can. "0", "1" and "2" are the moves of the lessons: keys, hearts, candies. Any other
    /// word gives all that are found.
    /// </summary>
    public static List<Hint> GetHintMoves(BoardRules board, string difficulty)
    {
        List<Hint> all = [.. Scan(board)];
        List<Hint> First(params int[] kinds) => [.. all.Where(hint => kinds.Contains(board[hint.Start])).Take(1)];
        return difficulty switch
        {
            "easy" when all.Count > 0 => First(BoardRules.Candy) is { Count: > 0 } sweet ? sweet : [all[Chance.Dice.Next(all.Count)]],
            "0" => First(BoardRules.Key, BoardRules.TwoKeys),
            "1" => First(BoardRules.Heart, BoardRules.TwoHearts),
            "2" => First(BoardRules.Candy),
            _ => all,
        };
    }

    private static IEnumerable<Hint> Scan(BoardRules board) =>
        from anchor in BoardCell.All
        from pattern in patterns
        where board[anchor + pattern.Partner] == board[anchor]
        from step in pattern.Steps.Where(step => board[anchor + step.From] == board[anchor]).Take(1)
        select new Hint(anchor + step.From, anchor + step.To);

    private static IEnumerable<Step> To((int, int) target, params (int, int)[] candidates) =>
        candidates.Select(from => new Step(from, target));

    /// <summary>The piece at <paramref name="Start"/> completes a line at <paramref name="Fin"/>.</summary>
    public readonly record struct Hint(BoardCell Start, BoardCell Fin);

    private readonly record struct Step((int Col, int Row) From, (int Col, int Row) To);

    private sealed record Pattern((int Col, int Row) Partner, Step[] Steps);
}
