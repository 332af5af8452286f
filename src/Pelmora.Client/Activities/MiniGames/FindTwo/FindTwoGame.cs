namespace Pelmora.Client;

/// <summary>The boards of the find-two game, each with its price and prizes. It stays open under the board that is played.</summary>
public sealed class FindTwoGame : GameWindow
{
    private static readonly Lettering heading = new(19, Ink.Cocoa) { Fits = true };

    protected override float Shade => 0;

    /// <summary>The boards by their index: "0", "1" and so on.</summary>
    internal static Json Boards => State.Find("FindTwoSizePriceRewards") ?? Json.Object();

    protected override IEnumerator Build()
    {
        yield return Panel("FindTwoWindow");
        Sheet("FindTwo");
        Label(T("FindTwoGame"), (211, 554), (240, 42), new Lettering(28) { Shadow = Ink.Shadow, Fits = true }, name: "title");
        Picture("Sandcastle.png", (181, 18));
        for (int index = 0; Boards.Find($"{index}") is { } board; index++)
        {
            AddStrip(index, board);
        }

        Cross((618, 544));
    }

    private static void Play(int gameIndex, Json board)
    {
        // Whatever coin the strip shows, it is gold that is asked for.
        if (!Wallet.AffordsOrTells(Price.Gold(board.IntOf("price"))) || !SocketDataCommunication.IsThereOrTells())
        {
            return;
        }

        if (gameIndex is 0 or 2)
        {
            QuestEvents.Report(gameIndex == 0 ? "gameFindTwo44Action" : "gameFindTwo66Action");
        }

        FindTwoGamePlay play = GUIManager.addWindow<FindTwoGamePlay>();
        play.gameIndex = gameIndex;
        SocketDataCommunication.Ask("playFindTwo", ("gameIndex", $"{gameIndex}"))?.Else(_ => play.Alive()?.close());
    }

    private void AddStrip(int index, Json board)
    {
        Image strip = Picture("StripBkg.png", (31, 385 - (117 * index)), name: $"stripBkg{index}");
        Label($"{T("Reward")}: {T("OneOfThese")}", (18, 71), (172, 28), heading, on: strip, name: "rewardText");
        float x = 18;
        foreach (Json reward in board.Find("rewards") ?? [])
        {
            x += strip.Object.ThingCell(reward.Text, count: null, (x, 16), cell: Art("RewardBkg.png")).Rect.Width + 5;
        }

        Label(T("Field"), (250, 68), (140, 28), heading, on: strip, name: "fieldText");
        var size = new Lettering(42, Ink.Green) { Fits = true };
        Label($"{board.TextOf("sizeX")}x{board.TextOf("sizeY")}", (250, 14), (140, 60), size, on: strip, name: "sizeText");
        strip.Object.Amount(board.TextOf("price"), Marks.Coin(board.TextOf("valute")), (432, 68), (150, 34), heading with { Size = 26 });
        Button("YellowButtonPlay.png", (432, 14), T("Play"), () => Play(index, board), on: strip, name: $"yellowBtn{index}");
    }
}
