namespace Pelmora.Client;

/// <summary>
/// The match-three duel against another player or the bot, and its lessons. Who first fills the strip of candies wins; keys and
/// hearts that are matched on the way open the prize boxes.
/// </summary>
public sealed class MatchThreeGame : GameWindow
{
    private const double ReadyTimeoutSeconds = 10;
    private const double BoardTimeoutSeconds = 15;

    private static MatchThreeGame? present;

    /// <summary>Set by the opener.</summary>
    public MatchThreeDuel duel = null!;

    /// <summary>The mascot shows how it is played. Set by the opener.</summary>
    public bool isLearning;

    private Atlas art = null!;
    private BoxProgress progress = null!;
    private BoxStrip stripBoxes = null!;
    private Duellist player1 = null!;
    private Duellist player2 = null!;
    private Label turnText = null!;
    private int piecesCounter;

    /// <summary>The duel that runs; null while there is none.</summary>
    public static MatchThreeDuel? Running => present.Alive()?.duel;

    public MatchThree matchThree { get; private set; } = null!;

    protected override float Shade => 0;

    protected override bool IsGame => true;

    public override void resolutionChanged()
    {
        if (imagePanel.Exists())
        {
            Vector2 room = LayerSize / imagePanel.Rect.Size;
            imagePanel.Rect.Hang(Corner.Center).AnchoredPosition = Vector2.Zero;
            imagePanel.Object.LocalScale = new Vector2(MathF.Max(room.X, room.Y));
        }
    }

    protected override void Created()
    {
        base.Created();
        MatchThreeGame? before = present.Alive();
        present = this;
        before?.close();
        matchThree = container.Add<MatchThree>();
        FromEnemy("matchThreeScenario", message => matchThree.RunScenario(message.Find("scenario")));
        FromEnemy("playerDisonnectedMatchThreeGame", _ => LoseEnemy());
        SocketMultiplayer.instance.onClose.Add(this, LoseEnemy);
        OnMultiplayer("refreshMatchThreeGrid", _ => Notices.Show("no moves"));
        FromEnemy("refreshMatchThreeGrid", message =>
        {
            if (BoardRules.Read(message.Find("grid")) is { } board)
            {
                matchThree.ReplaceGrid(board);
            }
        });
    }

    protected override IEnumerator Build()
    {
        AssetsManager assets = AssetsManager.instance;
        yield return assets.parallelLoad(
        [
            LoadJson("MatchThreeBoxes", "/MatchThree/MatchThreeBoxes.json"),
            assets.loadWWW2DTexture("Bkg6Texture", AssetsManager.Address("/MatchThree/Bkg6.crn")),
            assets.LoadSheet("GUIMatchThree", "/MatchThree/23/GUIMatchThreeAtlas23"),
            assets.loadWWW2DTexture("heartMaskTexture", AssetsManager.Address("/MatchThree/23/MaskAtlas23.png")),
            assets.loadWWWXML("heartMaskXml", AssetsManager.Address("/MatchThree/23/MaskAtlas23.xml")),
        ]);
        yield return Await(() => duel is not null);
        Json boxes = Catalogue("MatchThreeBoxes");
        int candiesMax = boxes.IntOf("maxCandies");
        Sprite? background = assets.ParseAtlas(assets.getTexture("Bkg6Texture"), null, "Bkg6")?["Bkg6"];
        yield return Need(candiesMax > 0 && background is not null && Sheet("GUIMatchThree") is not null && Sheet("heartMask") is not null);

        art = Sheet("GUIMatchThree")!;
        progress = new BoxProgress(boxes);
        PutPanel(background);
        matchThree.View = BoardView.Lay(container, art);
        stripBoxes = BoxStrip.Lay(container, progress, art, Art("Mask.png"));
        Image plate = Picture("BkgTurn.png", (0, BoardView.Side + 2), Corner.BottomCenter, on: container);
        turnText = Label("", default, (250, 44), new Lettering(27, Ink.Cocoa), Corner.Center, plate, "turnGOText");
        player1 = new Duellist(container, art, isOwn: true, (Me.Nickname, Me.Look, Me.Gender), candiesMax);
        player2 = new Duellist(container, art, isOwn: false, Enemy(), candiesMax);

        GameManager.instance.Talking.Add(this, player1.MakeRoom);
        GameManager.instance.Talking.Add(this, player2.MakeRoom);

        matchThree.OnMatchThreePiecesEvent.Add(MatchThreePiecesHandler);
        matchThree.OnMatchThreePiecesEnemyEvent.Add(MatchThreePiecesEnemyHandler);
        matchThree.OnScenarioEvent.Add(
            scenario => SocketMultiplayer.Send("matchThreeScenario", ("scenario", scenario), ("userID", duel.enemyID)));
        matchThree.OnRefreshGrid.Add(() => SendGrid("refreshMatchThreeGrid"));
        matchThree.OnTurnMT.Add(TurnMT);
        matchThree.OnEndTurn.Add(EndTurn);
        matchThree.OnEndLearning.Add(EndLearning);
        if (duel.IsWithBot)
        {
            matchThree.RunBot();
        }

        turnText.Rewrite(T("waitingForEnemy"), 27);
        matchThree.StartRoutine(isLearning ? matchThree.RunLearning() : duel.turn == MatchThreeVars.enemy ? Join() : Host());
    }

    private (string Name, Look Look, string Gender) Enemy() => duel.IsWithBot
        ? (T("Lumko"), Beach.Lumko.ToLook(), "GenF")
        : (Presence.Nickname(duel.enemyID), Look.From(Presence.Find("look")?.TextOf(duel.enemyID) ?? ""), Presence.Gender(duel.enemyID));

    private void SendReady() => SocketMultiplayer.Send("readyMatchThreeGame", ("userID", duel.enemyID));

    private void SendGrid(string command) =>
        SocketMultiplayer.Send(command, ("grid", matchThree.grid.ToJson()), ("userID", duel.enemyID));

    private void FromEnemy(string command, Action<Json> hear) => OnMultiplayer(command, message =>
    {
        if (message.TextOf("userID") == Running?.enemyID)
        {
            hear(message);
        }
    });

    /// <summary>The other side says that it is ready twice: for the board, and with it.</summary>
    private IEnumerator Host()
    {
        yield return AwaitEnemy(() => duel.enemyIsReady, ReadyTimeoutSeconds);
        matchThree.SetupGrid();
        if (!matchThree.IsBot)
        {
            duel.enemyIsReady = false;
            SendGrid("sendMatchThreeGrid");
            yield return AwaitEnemy(() => duel.enemyIsReady, BoardTimeoutSeconds);
        }

        yield return matchThree.Run(MatchThreeVars.player);
    }

    private IEnumerator Join()
    {
        matchThree.mode = MatchThreeVars.client;
        SendReady();
        yield return AwaitEnemy(() => duel.grid is not null, BoardTimeoutSeconds);
        matchThree.SetupGrid(duel.grid);
        SendReady();
        yield return matchThree.Run(MatchThreeVars.enemy);
    }

    /// <summary>Goes on when the opponent has done something, or the bot has taken over. Otherwise the window closes.</summary>
    private IEnumerator AwaitEnemy(Func<bool> hasDone, double seconds)
    {
        yield return Wait.Until(() => hasDone() || matchThree.IsBot, seconds);
        if (!hasDone() && !matchThree.IsBot)
        {
            Notices.Show("player not ready");
            close();
            yield return null;
        }
    }

    private void LoseEnemy()
    {
        if (!matchThree.IsBot)
        {
            matchThree.RunBot();
            Notices.Show("player left");
        }
    }

    private void TurnMT(string side)
    {
        bool isOwn = side == MatchThreeVars.player;
        turnText.Rewrite(T(isOwn ? "yourTurn" : "enemyTurn"), 27);
        turnText.Color = isOwn ? Ink.Cocoa : Color.White;
        turnText.Object.Parent!.Get<Image>()!.Sprite = art[isOwn ? "BkgTurn.png" : "BkgTurnEnemy.png"];
    }

    private void MatchThreePiecesHandler((int Kind, Vector2[] Places) line)
    {
        player1.Throw();
        foreach (Vector2 place in line.Places)
        {
            if (line.Kind == BoardRules.Candy)
            {
                player1.AddCandy();
            }

            progress.Count(line.Kind);
            Fly(line.Kind, place, line.Kind == BoardRules.Candy ? player1.Candy : stripBoxes.Object);
        }

        stripBoxes.Refresh();
    }

    private void MatchThreePiecesEnemyHandler((int Kind, Vector2[] Places) line)
    {
        player2.Throw();
        foreach (Vector2 place in line.Kind == BoardRules.Candy ? line.Places : [])
        {
            player2.AddCandy();
            Fly(line.Kind, place, player2.Candy);
        }
    }

    private void Fly(int kind, Vector2 from, SceneObject to)
    {
        Image piece = Picture($"{kind}.png", container.FromWorld(from), on: container, name: "piece");
        piece.TakesTaps = false;
        piece.Rect.Pivot = Corner.Center;
        piece.Object.LocalScale = new Vector2(0.6f);
        Vector2 target = container.FromWorld(to.ToWorld(to.Rect!.LowerLeft + (to.Rect.Size / 2)));
        Vector2 corner = container.Rect!.LowerLeft;
        piece.Rect.AnchoredPosition -= corner;
        Tweens.Start(TweenKey($"p{++piecesCounter}"), piece.Rect.AnchoredPosition, target - corner, 0.5, Ease.QuadraticIn,
            at => piece.Rect.AnchoredPosition = at, piece.Object.Destroy, owner: this);
    }

    /// <summary>The deciding move is shown to its end, and has gone out to the other player, before the game is over.</summary>
    private void EndTurn()
    {
        if (player1.HasWon || player2.HasWon)
        {
            SendEndGame(player1.HasWon);
        }
    }

    private void SendEndGame(bool isWon)
    {
        Notices.Show(isWon ? "WinMatchThree" : "LooseMatchThree");
        if (!progress.complete)
        {
            int kept = progress.Report(isWon);
            if (kept > 0)
            {
                Notices.ShowText($"{T(progress.IsKeysStage ? "keysForTheBox" : "heartsForTheBox")} +{kept}{(isWon ? "" : T("halfAfterDefeat"))}");
            }

            Notices.ShowText($"{T("DuelsLeft")} {BoxProgress.Today?.Left}");
        }

        close();
    }

    private void EndLearning()
    {
        Notices.Show("learnedMatchThree");
        close();
    }
}
