/*
 * Plays a duel by answering its messages, with a DuelBoard as the memory of the game. A new game
 * clears the board and leaves the first move to the other side, a grid fills the board, and a
 * scenario is replayed on it and passes the turn. Think then waits a moment and sends a move, or
 * leaves the duel if the board is lost.
 */
namespace Pelmora.LocalWorld;

/// <summary>A neighbour's side of a match-three duel. The challenger makes the board, and tells the world when the game is over.</summary>
internal sealed class Duellist(World world, Player self)
{
    private DuelBoard? board;
    private bool isMyTurn;

    public void Hear(string other, JsonObject message)
    {
        switch (message.Text("command"))
        {
            case "createMatchThreeGame":
                (board, isMyTurn) = (null, false);
                world.Schedule.After(1, () => Tell(other, "readyMatchThreeGame"));
                break;
            case "getMatchThreeGrid":
                board = DuelBoard.Read(message.Member("grid"));
                world.Schedule.After(0.3, () => Tell(other, "readyMatchThreeGame"));
                break;
            case "refreshMatchThreeGrid":
                board = DuelBoard.Read(message.Member("grid"));
                // Matters when this side found no move: the turn is still its own, and it tries
                // again on the new board.
                Think(other);
                break;
            // During its own turn a further scenario is ignored, so it isn't replayed on the
            // board.
            case "matchThreeScenario" when !isMyTurn:
                isMyTurn = true;
                board = board?.Follow(message.Object("scenario")) == true ? board : null;
                Think(other);
                break;
        }
    }

    /// <summary>
    /// Turn and board are looked at after the wait of 0.6 to 2 seconds, so a second call already
    /// scheduled finds the turn gone and does nothing.
    /// </summary>
    private void Think(string other) => world.Schedule.After(0.6 + (1.4 * Random.Shared.NextDouble()), () =>
    {
        if (!isMyTurn)
        {
            return;
        }

        if (board is null)
        {
            // Whoever has lost track of the board leaves the game to the bot.
            isMyTurn = false;
            world.Duels.Leave(self.Id);
        }
        else if (board.Move() is { } scenario)
        {
            isMyTurn = false;
            Tell(other, "matchThreeScenario", scenario);
        }
    });

    private void Tell(string other, string command, JsonObject? scenario = null) =>
        world.Answer(self, overMultiplayer: true, new JsonObject { ["command"] = command, ["userID"] = other, ["scenario"] = scenario });
}
