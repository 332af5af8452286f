/*
 * Lets the game's BoardRules and the neighbour's DuelBoard take turns on the same board, handing
 * moves to each other as JSON. A move that the other side refuses fails the test.
 */
using System.Text.Json.Nodes;
using Pelmora.Client;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>The game and the neighbours each have match-three rules of their own, so each checks the other.</summary>
public class DuelRulesTests
{
    [Fact]
    public void The_game_accepts_every_move_of_a_neighbour_who_has_followed_the_players()
    {
        var dice = new Random(3);
        for (int game = 0; game < 40; game++)
        {
            BoardRules board = BoardRules.GenerateRandomGrid(dice);
            LocalWorld.DuelBoard neighbour = LocalWorld.DuelBoard.Read(JsonNode.Parse(board.ToJson().Write()))!;
            // Turns 3, 7, 11 and so on swap two fixed cells instead of following a hint.
            for (int turn = 0; turn < 20 && board.HasMove; turn++)
            {
                (BoardCell first, BoardCell second) = turn % 4 == 3 ? new(new(0, 0), new(1, 0)) : MoveFinder.GetHintMoves(board, "easy")[0];
                Assert.True(neighbour.Follow(JsonNode.Parse(board.Play(first, second, dice).ToJson().Write())!.AsObject()));
                JsonObject? answer = neighbour.Move();
                // Both must agree on whether a move is left: the answer is null exactly when
                // HasMove is false.
                Assert.Equal(board.HasMove, answer is not null);
                if (answer is not null)
                {
                    // The game reads the answer by its own rules, and the next turn starts from
                    // the board that this leaves.
                    board = Assert.NotNull(MoveRecord.Read(Json.Parse(answer.ToJsonString()), board)).After;
                }
            }
        }
    }
}
