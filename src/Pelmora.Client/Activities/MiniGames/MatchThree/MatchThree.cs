namespace Pelmora.Client;

/// <summary>
/// The course of a match-three game: whose turn it is, and where each move comes from, be it taps, the bot or another player.
/// One routine plays one thing after the other, so a turn never changes in the middle of a cascade.
/// </summary>
public sealed class MatchThree : Component
{
    /// <summary>How long the other player may be silent before the bot takes that side.</summary>
    private const double TimeoutSeconds = 80;
    private const int Lessons = 3;

    /// <summary>The lessons begin on the first board. The second stands in when chance has left no move for the next one.</summary>
    private const string FirstLesson = "454531 513314 434414 243341 543154 255154";
    private const string SpareLesson = "454531 513314 434414 243311 543154 255154";

    /// <summary>What the other player has sent, in its order.</summary>
    private readonly Queue<Received> inbox = new();
    private BoardCell? firstPiece;
    private BoardCell? secondPiece;
    private BoardCell[]? learningClickPieces;
    private bool blockClicking = true;
    private bool awaitsScenario;
    private bool awaitsBoard;
    private double silentUntil;

    /// <summary>"host", "client" or "learning". Only a host, or the bot, replaces a board that has no move.</summary>
    public string mode = MatchThreeVars.host;

    public BoardView View { get; set; } = null!;

    /// <summary>The board as it stands once the running move is over.</summary>
    public BoardRules grid { get; private set; } = null!;

    /// <summary>The bot plays the other side, for good.</summary>
    public bool IsBot { get; private set; }

    /// <summary>Taps count now.</summary>
    public bool IsPlayersMove => !blockClicking;

    /// <summary>A line of the player's, or of the other side's: its kind, and where its pieces were seen.</summary>
    public Signal<(int Kind, Vector2[] Places)> OnMatchThreePiecesEvent { get; } = new();

    public Signal<(int Kind, Vector2[] Places)> OnMatchThreePiecesEnemyEvent { get; } = new();

    /// <summary>The player's move, for the other player.</summary>
    public Signal<Json> OnScenarioEvent { get; } = new();

    /// <summary>The host has made a new board, which the other player needs.</summary>
    public Signal OnRefreshGrid { get; } = new();

    /// <summary>Whose turn it is now. The other side's is told as soon as the player has swapped.</summary>
    public Signal<string> OnTurnMT { get; } = new();

    public Signal OnEndTurn { get; } = new();

    public Signal OnEndLearning { get; } = new();

    /// <summary>Shows a board; without one a random one.</summary>
    public void SetupGrid(BoardRules? board = null)
    {
        grid = board ?? BoardRules.GenerateRandomGrid(Chance.Dice);
        View.Show(grid);
        View.Tapped.Add(ClickPiece);
    }

    public void RunBot() => IsBot = true;

    /// <summary>Takes the other player's move: one in each of their turns.</summary>
    public void RunScenario(Json? scenario)
    {
        if (!IsBot && awaitsScenario)
        {
            (awaitsScenario, awaitsBoard) = (false, true);
            inbox.Enqueue(new Received(Move: scenario ?? Json.Object()));
        }
    }

    /// <summary>Takes the host's new board: one after each move. It waits until that move has been shown.</summary>
    public void ReplaceGrid(BoardRules board)
    {
        if (!IsBot && mode == MatchThreeVars.client && awaitsBoard && board.HasMove)
        {
            awaitsBoard = false;
            inbox.Enqueue(new Received(Board: board));
        }
    }

    /// <summary>Plays turn by turn, until somebody who hears of a turn's end destroys the board.</summary>
    public IEnumerator Run(string firstTurn)
    {
        silentUntil = Frame.Time + TimeoutSeconds;
        for (string side = firstTurn; IsAlive; side = side == MatchThreeVars.player ? MatchThreeVars.enemy : MatchThreeVars.player)
        {
            (awaitsScenario, awaitsBoard) = (side == MatchThreeVars.enemy, awaitsBoard || side == MatchThreeVars.enemy);
            OnTurnMT.Raise(side);
            yield return KeepPlayable();
            yield return side == MatchThreeVars.player ? PlayersTurn() : EnemysTurn();
            OnEndTurn.Raise();
        }
    }

    /// <summary>Three moves under arrows, each explained by the mascot. Nothing counts.</summary>
    public IEnumerator RunLearning()
    {
        mode = MatchThreeVars.learning;

        // Nobody explains a board that is gone.
        Gone.Add(static () => NPCDialogManager.instance.Alive()?.closeDialog());
        OnTurnMT.Raise(MatchThreeVars.player);
        SetupGrid(BoardRules.Of(FirstLesson));
        for (int learningStep = 0; learningStep < Lessons; learningStep++)
        {
            string lesson = $"{learningStep}";
            if (MoveFinder.GetHintMoves(grid, lesson).Count == 0)
            {
                yield return DropIn(BoardRules.Of(SpareLesson));
            }

            (BoardCell start, BoardCell fin) = MoveFinder.GetHintMoves(grid, lesson)[0];
            learningClickPieces = [start, fin];
            View.PointAt(start, fin);
            NPCDialogManager.instance.Alive()?.showDialog(learningStep, "LumkoMatchThree");
            yield return AwaitSwap();
            View.PointAt();
            yield return View.Play(TakeSwap(), static (_, _) => { });
        }

        OnEndLearning.Raise();
    }

    private void ClickPiece(BoardCell cell)
    {
        if (blockClicking)
        {
            return;
        }

        Sounds.Click();
        if (learningClickPieces?.Contains(cell) == false)
        {
            return;
        }

        if (firstPiece is { } first && first.IsBeside(cell))
        {
            secondPiece = cell;
            blockClicking = true;
            View.Select(first, cell);
        }
        else
        {
            firstPiece = firstPiece == cell ? null : cell;
            View.Select(firstPiece is null ? [] : [cell]);
        }
    }

    private IEnumerator AwaitSwap()
    {
        (firstPiece, secondPiece, blockClicking) = (null, null, false);
        yield return Wait.Until(() => secondPiece is not null);
    }

    private MoveRecord TakeSwap() => grid.Play(firstPiece!.Value, secondPiece!.Value, Chance.Dice);

    private IEnumerator PlayersTurn()
    {
        yield return AwaitSwap();
        silentUntil = Frame.Time + TimeoutSeconds;
        OnTurnMT.Raise(MatchThreeVars.enemy);
        MoveRecord move = TakeSwap();
        yield return View.Play(move, (kind, places) => OnMatchThreePiecesEvent.Raise((kind, places)));
        yield return Wait.Seconds(IsBot ? 0.5 : 1);
        if (!IsBot)
        {
            OnScenarioEvent.Raise(move.ToJson());
        }
    }

    private IEnumerator EnemysTurn()
    {
        yield return AwaitInbox();
        while (inbox.TryDequeue(out Received? received))
        {
            if (received.Board is { } board)
            {
                yield return DropIn(board);
                yield return AwaitInbox();
                continue;
            }

            // What can't have happened on this board counts as no move.
            if (MoveRecord.Read(received.Move, grid) is var (move, after))
            {
                grid = after;
                yield return PlayForEnemy(move);
            }

            silentUntil = Frame.Time + TimeoutSeconds;
            yield break;
        }

        yield return Wait.Seconds(1);
        yield return KeepPlayable();
        (BoardCell start, BoardCell fin) = MoveFinder.GetHintMoves(grid, "easy")[0];
        yield return PlayForEnemy(grid.Play(start, fin, Chance.Dice));
    }

    private IEnumerator PlayForEnemy(MoveRecord move)
    {
        View.Select(move.First, move.Second);
        yield return View.Play(move, (kind, places) => OnMatchThreePiecesEnemyEvent.Raise((kind, places)));
        yield return Wait.Seconds(0.5);
    }

    /// <summary>Ends when something has come from the other player, or the bot has taken over.</summary>
    private IEnumerator AwaitInbox()
    {
        yield return Wait.Until(() => inbox.Count > 0 || IsBot, Math.Max(0, silentUntil - Frame.Time));
        if (inbox.Count == 0 && !IsBot)
        {
            RunBot();
            Notices.Show("player afk");
        }
    }

    /// <summary>Sees to it that the board has a move: a client gets a new one from the host, everybody else makes it.</summary>
    private IEnumerator KeepPlayable()
    {
        while (!grid.HasMove || (inbox.TryPeek(out Received? next) && next.Board is not null))
        {
            if (inbox.Count == 0 && mode == MatchThreeVars.client)
            {
                yield return AwaitInbox();
            }

            if (inbox.TryDequeue(out Received? received) && received.Board is { } board)
            {
                yield return DropIn(board);
            }
            else if (mode == MatchThreeVars.host || IsBot)
            {
                Notices.Show("no moves");
                grid = BoardRules.GenerateRandomGrid(Chance.Dice);
                if (!IsBot)
                {
                    OnRefreshGrid.Raise();
                }

                yield return DropIn(grid);
            }
        }
    }

    private IEnumerator DropIn(BoardRules board) => View.DropIn(grid = board);

    private sealed record Received(Json? Move = null, BoardRules? Board = null);
}
