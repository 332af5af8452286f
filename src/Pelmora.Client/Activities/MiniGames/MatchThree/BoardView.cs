namespace Pelmora.Client;

/// <summary>The picture of a match-three board: it tells of taps and plays moves that are decided already.</summary>
public sealed class BoardView : Component
{
    public const float pieceSize = 95;
    public const float Side = pieceSize * BoardRules.fieldSize;

    private const double SwapSeconds = 0.6;
    private const double FallSeconds = 0.5;
    private const double PopSeconds = 0.2;

    private readonly PieceMT[,] grid = new PieceMT[BoardRules.fieldSize, BoardRules.fieldSize];
    private Atlas art = null!;
    private SceneObject hints = null!;
    private SceneObject marks = null!;
    private SceneObject gameField = null!;
    private SceneObject arrows = null!;
    private int piecesCounter;

    public Signal<BoardCell> Tapped { get; } = new();

    public PieceMT this[BoardCell cell]
    {
        get => grid[cell.Col, cell.Row];
        private set => grid[cell.Col, cell.Row] = value;
    }

    public static BoardView Lay(SceneObject on, Atlas art)
    {
        SceneObject container = on.Holder("m_container", corner: Corner.BottomCenter);
        container.Rect!.Size = new Vector2(Side);
        BoardView view = container.Add<BoardView>();

        // The game itself lets a tap be heard if it counts.
        container.Add<Quiet>();
        view.art = art;
        container.Picture(art["BoardFrame.png"], corner: Corner.Center);
        foreach (BoardCell cell in BoardCell.All)
        {
            // The whole cell takes the tap, not only what the piece covers of it.
            Put(container, art["Bkg.png"], cell, $"Bkg_{cell.Row} {cell.Col}", takesTaps: true).OnTap(() => view.Tapped.Raise(cell));
        }

        view.hints = container.Holder("hints");
        view.marks = container.Holder("marks");
        view.gameField = container.Clip("gameField", default, (Side, Side));
        view.arrows = container.Holder("arrows");
        return view;
    }

    /// <summary>Shows another board at once.</summary>
    public void Show(BoardRules board)
    {
        gameField.DestroyChildren();
        piecesCounter = 0;
        Select();
        foreach (BoardCell cell in BoardCell.All)
        {
            AddPiece(cell, board[cell]);
        }
    }

    /// <summary>Lets another board fall in from above.</summary>
    public IEnumerator DropIn(BoardRules board)
    {
        Show(board);
        foreach (PieceMT piece in grid)
        {
            piece.rectTransform.AnchoredPosition += new Vector2(0, Side);
        }

        return MovePiecesTween(FallSeconds, Ease.QuadraticOut);
    }

    /// <summary>Marks these cells, and no others.</summary>
    public void Select(params BoardCell[] cells)
    {
        marks.DestroyChildren();
        foreach (BoardCell cell in cells)
        {
            Put(marks, art["Select.png"], cell, "selected");
        }
    }

    /// <summary>Lets arrows bob over these cells, and no others.</summary>
    public void PointAt(params BoardCell[] cells)
    {
        hints.DestroyChildren();
        arrows.DestroyChildren();
        if (Shared.Sheet("ArrowCalendar") is not { } frames)
        {
            return;
        }

        foreach (BoardCell cell in cells)
        {
            Put(hints, art["Hint.png"], cell, "hint");
            Image arrow = Put(arrows, frames["Arrow.png"], cell, "Arrow.png");
            arrow.Rect.AnchoredPosition += new Vector2(-22, 15);
            Juggler.instance.add(new JugglerData(arrow, frames, "Arrow.png", framerate: 24, this[cell].Object.Name));
        }
    }

    /// <summary>Plays a move. <paramref name="removed"/> hears of each line as it goes: its kind, and where its pieces were seen.</summary>
    public IEnumerator Play(MoveRecord move, Action<int, Vector2[]> removed)
    {
        yield return SwapPieces(move.First, move.Second);
        Select();
        if (move.IsBadSwap)
        {
            yield return SwapPieces(move.First, move.Second);
        }

        foreach (MoveRecord.Wave wave in move.Waves)
        {
            foreach (BoardCell[] line in wave.Lines)
            {
                removed(this[line[0]].type, [.. line.Select(cell => this[cell].Object.ToWorld(Vector2.Zero))]);
            }

            PieceMT[] gone = [.. wave.Cells.Distinct().Select(cell => this[cell])];
            StartRoutine(Pop(gone));
            BoardRules.Collapse(grid, wave.Lines);
            foreach ((BoardCell cell, int kind) in wave.NewPieces)
            {
                // They wait above the board, in the order in which they will lie.
                int gaps = wave.NewPieces.Count(other => other.Cell.Col == cell.Col);
                AddPiece(cell, kind).rectTransform.AnchoredPosition += new Vector2(0, gaps * pieceSize);
            }

            yield return MovePiecesTween(FallSeconds, Ease.QuadraticOut);
        }
    }

    private static Vector2 MiddleOf(BoardCell cell) => new((cell.Col + 0.5f) * pieceSize, Side - ((cell.Row + 0.5f) * pieceSize));

    private static Image Put(SceneObject on, Sprite? sprite, BoardCell cell, string name, bool takesTaps = false)
    {
        Image picture = on.Picture(sprite, MiddleOf(cell), name: name);
        picture.Rect.Pivot = Corner.Center;
        picture.TakesTaps = takesTaps;
        return picture;
    }

    private PieceMT AddPiece(BoardCell cell, int type)
    {
        PieceMT piece = Put(gameField, art[$"{type}.png"], cell, $"piece_{++piecesCounter}").Object.Add<PieceMT>();
        piece.type = type;
        return this[cell] = piece;
    }

    private IEnumerator SwapPieces(BoardCell first, BoardCell second)
    {
        (this[first], this[second]) = (this[second], this[first]);
        return MovePiecesTween(SwapSeconds, Ease.SineInOut);
    }

    /// <summary>Brings every piece that is away from its cell there.</summary>
    private IEnumerator MovePiecesTween(double seconds, Ease ease)
    {
        (RectTransform Rect, Vector2 From, Vector2 To)[] ways =
        [
            .. from cell in BoardCell.All
               let rect = this[cell].rectTransform
               where Vector2.DistanceSquared(rect.AnchoredPosition, MiddleOf(cell)) > 0.01f
               select (rect, rect.AnchoredPosition, MiddleOf(cell)),
        ];
        return Glide("MatchThree.Move", seconds, ease, part =>
        {
            foreach ((RectTransform rect, Vector2 from, Vector2 to) in ways)
            {
                rect.AnchoredPosition = Vector2.Lerp(from, to, part);
            }
        });
    }

    private IEnumerator Pop(PieceMT[] pieces)
    {
        yield return Glide("MatchThree.Pop", PopSeconds, Ease.QuadraticIn,
            part => Array.ForEach(pieces, piece => piece.Object.LocalScale = new Vector2(1 - part)));
        Array.ForEach(pieces, piece => piece.Object.Destroy());
    }

    private IEnumerator Glide(string key, double seconds, Ease ease, Action<float> step)
    {
        Tweens.Start(key, 0, 1, seconds, ease, step, owner: this);
        yield return Wait.Until(() => !Tweens.IsRunning(key));
    }
}
