namespace Pelmora.Client;

/// <summary>One game of find-two: cards are turned two at a time, equal ones leave, and each other pair costs an attempt.</summary>
public sealed class FindTwoGamePlay : GameWindow
{
    private const float Pitch = 155;
    private const float Gap = 5;
    private const float TableSide = 469.7f;

    private static readonly string[] faces = ["Ball", "Flower", "PalmBranch", "SeaHorse", "Seaweed", "Shell", "Starfish", "Turtle"];
    private static readonly string[] winEvents = ["findTwoLowAction", "findTwoMediumAction", "findTwoHardAction"];

    public int gameIndex = -1;

    private int attempts;
    private int counterCards;
    private bool denyToClick;
    private Image? openCard;
    private Label attemptsText = null!;

    protected override float Shade => 0;

    protected override bool IsGame => true;

    protected override void Created()
    {
        base.Created();
        QuestEvents.Report("gameFindTwoAction");
    }

    protected override IEnumerator Build()
    {
        yield return Await(() => gameIndex >= 0, seconds: 5);
        QuestEvents.Report("findTwoGameAction");
        Json board = FindTwoGame.Boards.Find($"{gameIndex}") ?? Json.Object();
        (int columns, int rows) = (board.IntOf("sizeX"), board.IntOf("sizeY"));
        yield return Need(columns > 0 && rows > 0 && Sheet("FindTwo") is not null);
        yield return Panel("FindTwoWindow");

        attempts = board.IntOf("attempts", 10);
        var look = new Lettering(24) { Outline = Ink.Navy, Fits = true };
        Label(T("FindTwoGame"), (211, 554), (240, 42), new Lettering(28) { Shadow = Ink.Shadow, Fits = true }, name: "title");
        Label(T("AttemptsLeft") + ":", (120, 514), (260, 36), look with { Align = Alignment.MiddleRight }, name: "attemptsDescText");
        attemptsText = Label($"{attempts}", (388, 514), (70, 36),
            look with { Align = Alignment.MiddleLeft, Color = Ink.Lemon }, name: "attemptsText");
        Cross((618, 544));
        Deal(columns, rows + (columns * rows % 2));

        // A double click on "Play" turns no card.
        TapGuard.Lay(goPanel!);
    }

    private void Deal(int columns, int rows)
    {
        counterCards = columns * rows;
        string[] drawn = Chance.Dice.GetItems(faces, counterCards / 2);
        string[] deck = [.. drawn, .. drawn];
        Chance.Dice.Shuffle(deck);

        (float width, float height) = ((columns * Pitch) - Gap, (rows * Pitch) - Gap);
        float scale = height >= 470 ? TableSide / height : width >= 470 ? TableSide / width : 1;
        SceneObject table = Holder((96 + ((TableSide - (width * scale)) / 2), -90), Corner.TopLeft, name: "cardsContainer");
        table.LocalScale = new Vector2(scale);
        table.Add<Quiet>();
        for (int k = 0; k < deck.Length; k++)
        {
            Image card = Picture("Shirt.png", ((k % columns * Pitch) + 75, (-(k / columns) * Pitch) - 75), on: table, name: deck[k]);
            card.Rect.Pivot = Corner.Center;
            card.OnTap(() =>
            {
                if (!denyToClick)
                {
                    StartRoutine(clickCard(card));
                }
            });
        }
    }

    /// <summary>A card is named after its face.</summary>
    private IEnumerator clickCard(Image card)
    {
        Sounds.Click();
        Image? other = openCard;
        openCard = other is null ? card : null;
        Turn(card, isFaceUp: card != other);
        if (other is null)
        {
            yield break;
        }

        denyToClick = true;
        if (other != card && other.Object.Name == card.Object.Name)
        {
            yield return Wait.Seconds(0.3);
            Take(card, other);
        }
        else
        {
            attemptsText.Text = $"{Math.Max(0, --attempts)}";
            if (other != card)
            {
                yield return Wait.Seconds(0.7);
                Turn(card, isFaceUp: false);
                Turn(other, isFaceUp: false);
            }

            if (attempts < 1)
            {
                Notices.Show("FindTwoLost");
                close();
            }
        }

        denyToClick = false;
    }

    private void Turn(Image card, bool isFaceUp)
    {
        card.Object.DestroyChildren();
        card.Sprite = Art(isFaceUp ? "Face.png" : "Shirt.png");
        if (isFaceUp)
        {
            Picture(card.Object.Name + ".png", default, Corner.Center, card);
        }

        // The new side shows at once and unfolds; a card that is nearly edge-on couldn't be hit by a quick second tap.
        Tweens.Start(TweenKey($"Turn{card.Rect.AnchoredPosition}"), 0.5f, 1, 0.15, Ease.QuadraticOut,
            width => card.Object.LocalScale = new Vector2(width, 1), owner: card);
    }

    private void Take(params Image[] pair)
    {
        foreach (Image card in pair)
        {
            card.Object.Get<Button>()!.Destroy();
            Tweens.Start(TweenKey($"Turn{card.Rect.AnchoredPosition}"), 1, 0, 0.2, Ease.QuadraticIn,
                size => card.Object.LocalScale = new Vector2(size), card.Object.Destroy, owner: card);
        }

        counterCards -= pair.Length;
        if (counterCards > 0)
        {
            return;
        }

        SocketDataCommunication.Send("winFindTwo", ("gameIndex", $"{gameIndex}"));
        if (gameIndex < winEvents.Length)
        {
            QuestEvents.Report(winEvents[gameIndex]);
        }

        close();
    }
}
