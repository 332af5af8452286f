/*
 * Tests the rules of the match-three board without a window. BoardRules plays a swap and gives
 * back a MoveRecord, which lists what was taken and what came in; MoveRecord.Read checks such a
 * record against a board and gives the board after it. Two players stay equal in this way, so the
 * tests cover the way out and back through JSON, the refusal of impossible records, and
 * MoveFinder's hints. DuelTests uses the boards and helpers from here.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Games;

public class BoardRulesTests
{
    /// <summary>
    /// Each group is a row, from the top down, and a digit's place in it is the column. A cell is
    /// written column first: here (1, 3) holds 4 and (1, 2) holds 3.
    /// </summary>
    internal const string Lesson = "454531 513314 434414 243341 543154 255154";
    /// <summary>
    /// A board with no lines on it and no swap that would make one.
    /// </summary>
    internal const string Dead = "123451 345123 512345 234512 451234 123451";

    /// <summary>Swapping (1,3) and (1,2) of the lesson's board takes three of row 2, and three of row 3 with them.</summary>
    internal static Json FirstMove() => BoardRules.Of(Lesson).Play(new(1, 3), new(1, 2), new Random(1)).ToJson();

    internal static int[] Kinds(BoardRules board) => [.. BoardCell.All.Select(cell => board[cell])];

    [Fact]
    public void A_second_board_stays_equal_by_the_records_alone()
    {
        var dice = new Random(5);
        int cascades = 0;
        for (int game = 0; game < 60; game++)
        {
            BoardRules mine = BoardRules.GenerateRandomGrid(dice);
            BoardRules theirs = BoardRules.Read(Json.Parse(mine.ToJson().Write()))!;
            for (int turn = 0; turn < 30 && mine.HasMove; turn++)
            {
                Assert.Empty(mine.LookForMatches());
                // "none" asks for all the moves there are; the other codes narrow them down to
                // one.
                List<MoveFinder.Hint> hints = MoveFinder.GetHintMoves(mine, "none");
                (BoardCell first, BoardCell second) = turn % 5 == 4 ? new(new(2, 2), new(2, 3)) : hints[dice.Next(hints.Count)];
                MoveRecord move = mine.Play(first, second, dice);
                // On each fifth turn a fixed pair is swapped whether it makes a line or not, so
                // that undone swaps go through the records too. On the other turns a hint must
                // prove good.
                Assert.True(turn % 5 == 4 || !move.IsBadSwap);
                cascades += move.Waves.Count > 2 ? 1 : 0;

                // The second board is fed by nothing but the written record. Read gives null for a
                // record that does not fit, which would end the test here.
                theirs = MoveRecord.Read(Json.Parse(move.ToJson().Write()), theirs)!.Value.After;
                Assert.Equal(Kinds(mine), Kinds(theirs));
            }
        }

        // Guards the test itself: if no move had more than two waves, chains would not have been
        // tried.
        Assert.True(cascades > 0);
    }

    [Fact]
    public void A_crossing_is_told_twice_and_refilled_once()
    {
        BoardRules board = BoardRules.Of("523451 545123 155345 534512 451234 123451");
        // Listed by column, then row. The crossing takes three cells from column 0 and one each
        // from columns 1 and 2, so five pieces come in.
        int[][] fresh = [[3, 4, 3], [1], [4]];
        MoveRecord move = board.Play(new(0, 3), new(0, 2), (_, gap) => fresh[gap.Col][gap.Row])!;

        // Cell (0, 2) belongs to both the row and the column and is listed in each. The new pieces
        // of a column are told from the lowest gap up.
        Assert.Equal(
            """{"swapped":{"p1":{"c":0,"r":3},"p2":{"c":0,"r":2}}"""
            + ""","deletedPieces":[[[{"c":0,"r":2},{"c":1,"r":2},{"c":2,"r":2}],[{"c":0,"r":0},{"c":0,"r":1},{"c":0,"r":2}]]]"""
            + ""","newPieces":[[[{"c":0,"r":2,"t":3},{"c":0,"r":1,"t":4},{"c":0,"r":0,"t":3}]"""
            + """,[{"c":1,"r":0,"t":1}],[{"c":2,"r":0,"t":4}],[],[],[]]]}""",
            move.ToJson().Write());
        Assert.Equal(Kinds(BoardRules.Of("314451 423123 345345 134512 451234 123451")), Kinds(board));
    }

    [Fact]
    public void A_swap_without_a_line_is_undone()
    {
        BoardRules board = BoardRules.Of(Dead);
        Assert.Equal(
            """{"swapped":{"p1":{"c":0,"r":0},"p2":{"c":1,"r":0}},"badSwap":1,"deletedPieces":[]}""",
            board.Play(new(0, 0), new(1, 0), new Random(1)).ToJson().Write());
        Assert.Equal(Kinds(BoardRules.Of(Dead)), Kinds(board));
        Assert.Empty(MoveFinder.GetHintMoves(board, "easy"));
    }

    [Theory]
    [InlineData("0", 1, 3, 1, 2)]
    [InlineData("1", 4, 3, 3, 3)]
    [InlineData("2", 0, 4, 0, 5)]
    [InlineData("easy", 0, 4, 0, 5)]
    public void Each_lesson_and_the_bot_have_their_move(string code, int col, int row, int toCol, int toRow)
    {
        // Differs from Lesson in the 1 at (4, 3). Swapped with (3, 3), it stands above the ones at
        // (3, 4) and (3, 5), which gives code "1" its move.
        BoardRules board = BoardRules.Of("454531 513314 434414 243311 543154 255154");
        Assert.Equal([new(new(col, row), new(toCol, toRow))], MoveFinder.GetHintMoves(board, code));
        Assert.Equal(14, MoveFinder.GetHintMoves(board, "none").Count);
    }

    [Theory]
    [InlineData("outside")]
    [InlineData("apart")]
    [InlineData("kind")]
    [InlineData("no refill")]
    [InlineData("more taken")]
    [InlineData("garbage")]
    public void A_move_that_cannot_have_happened_is_refused(string fault)
    {
        Json move = FirstMove();
        BoardRules board = BoardRules.Of(Lesson);
        // The record is good before it is spoiled, so each refusal below is due to the one change.
        Assert.NotNull(MoveRecord.Read(move, board));
        switch (fault)
        {
            case "outside": move["swapped"]["p1"]["c"] = 6; break;
            case "apart": move["swapped"]["p1"]["r"] = 4; break;
            case "kind": move["newPieces"][0][0][0]["t"] = 6; break;
            case "no refill": move.Remove("newPieces"); break;
            case "more taken": move["deletedPieces"][0][0].Add(new BoardCell(5, 5).ToJson()); break;
            default: move["newPieces"] = Json.Parse("""[7,"x",[null,[3]]]"""); break;
        }

        Assert.Null(MoveRecord.Read(move, board));
        // Neither the accepted reading nor the refused one may touch the board it was checked
        // against.
        Assert.Equal(Kinds(BoardRules.Of(Lesson)), Kinds(board));
    }

    [Theory]
    [InlineData("col", "6")]
    [InlineData("row", "1")]
    [InlineData("type", "0")]
    [InlineData("type", "red")]
    public void A_board_must_name_each_cell_once(string member, string value)
    {
        Json grid = BoardRules.Of(Lesson).ToJson();
        grid[0][member] = value;
        Assert.Null(BoardRules.Read(grid));
        // With the first entry left out, one cell has no piece.
        Assert.Null(BoardRules.Read(Json.Array(grid.Skip(1))));
    }
}
