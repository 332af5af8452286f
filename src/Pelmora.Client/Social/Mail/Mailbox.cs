namespace Pelmora.Client;

/// <summary>The letters that wait at the player's door, and what they bring.</summary>
public sealed class Mailbox : GameWindow
{
    private const int LettersOnPage = 5;
    private const float RowStep = 95;
    private const int GiftsInRow = 4;
    private const float GiftStep = 55;

    /// <summary>The sender of the game's own letters.</summary>
    private const string TheGame = "-1";

    private static readonly Color postal = new(0.1294118f, 0.3568628f, 0.5333334f);

    private readonly Dictionary<Json, Image> mailIconsPool = new(ReferenceEqualityComparer.Instance);
    private Json? selected;
    private PagedGrid<Json> letters = null!;
    private ScrollList giftsContainer = null!;
    private SceneObject getPackagesButton = null!;
    private Label empty = null!;

    protected override IEnumerator Build()
    {
        yield return LoadThings();
        yield return Panel("MailWindow");

        var layout = new PageLayout(At: (24, 53), Size: (329, 478))
        {
            Rows = LettersOnPage, From = Corner.TopLeft, First = (7, -5), Step = (0, RowStep),
            Slide = (0, LettersOnPage * RowStep), Scrolls = true,
        };
        empty = Label(T("Mailbox is empty"), at: (34, 226), size: (309, 60), new Lettering(21) { Fits = true }, name: "empty");
        Picture("NoMail.png", at: (0, 60), Corner.BottomCenter, on: empty);
        letters = Paged<Json>(layout, BuildRow, name: "incomingMsgMasked").WhenEmpty(empty).Arrows(
            Arrow((161, 544), Pointing.Up, "YellowButtonUpAnim.png", name: "upButton"),
            Arrow((161, 11), Pointing.Down, "YellowButtonUpAnim.png", name: "downButton"));
        giftsContainer = Scrolling(at: (377, 246), size: (220, 220), name: "giftsContainer");

        var takeAll = new Lettering(23, new Color(0.5411765f, 0.2156863f, 0.03137255f));
        getPackagesButton =
            Button("YellowButtonTwo.png", at: (376, 64), T("Take all"), getPackages, takeAll, name: "getPackagesButton").Object;
        Cross(at: (573, 547));
        Label(T("Mail"), at: (159, 578), size: (309, 60), new Lettering(24, new Color(0.4056604f, 0.3148271f, 0.02870238f)),
            name: "mailboxLabel");
        Label(T("Items"), at: (330, 464), size: (309, 60), new Lettering(21, postal), name: "items");

        OnData("successfullyGetPackages", _ => ShowTaken());
        OnMultiplayer("newMailPackage", _ => ShowWaiting());
        ShowWaiting();
    }

    /// <summary>What comes while the window is open joins the rest: "Take all" takes it along.</summary>
    private void ShowWaiting()
    {
        Json waiting = State.Find("mailbox")?.Clone() ?? Json.Object();
        letters.Show([.. letters.Entries, .. waiting.Skip(letters.Entries.Count)], letters.Page);
        getPackagesButton.ActiveSelf = letters.Entries.Count > 0;
        showMail(selected ?? letters.Entries.FirstOrDefault());
    }

    private void BuildRow(Json letter, Cell cell)
    {
        bool fromGame = letter.TextOf("id") == TheGame;
        string sender = fromGame ? T(letter.TextOf("nickname")) : ChatLine.Sanitize(letter.TextOf("nickname"));
        Image row = Picture("IncomingMailBkg.png", default, Corner.TopLeft, on: cell, name: $"{cell.Index}");
        row.OnTap(() => showMail(letter));
        Label(sender, at: (86, 15), size: (150, 60), new Lettering(18, postal) { Font = Lettering.Mono, Fits = true },
            on: row, name: "sender");
        mailIconsPool[letter] = Picture(Envelope(letter), at: (236, 20), on: row, name: "envelope");

        Look look = Look.From(letter.TextOf("look"));
        if (look.Count > 0)
        {
            row.Object.Portrait(look, at: (6, 9));
        }
        else
        {
            // The game's own letters are brought by Lumko.
            Picture(fromGame ? "FromLumko.png" : "FromNobody.png", at: (6, 9), on: row);
        }
    }

    private Sprite? Envelope(Json letter) => Art(ReferenceEquals(letter, selected) ? "GreenMail.png" : "BlueMail.png");

    private void showMail(Json? letter)
    {
        selected = letter;
        foreach ((Json other, Image icon) in mailIconsPool)
        {
            icon.Sprite = Envelope(other);
        }

        loadGifts(letter?.Find("gift") ?? Json.Object());
    }

    private void loadGifts(Json gift)
    {
        var count = new Lettering(17, new Color(0.06852971f, 0.2627254f, 0.4150943f))
        {
            Align = Alignment.LowerRight, Outline = Color.White, Fits = true,
        };
        giftsContainer.Clear();
        foreach (string[] things in gift.Names.Chunk(GiftsInRow))
        {
            Cell row = giftsContainer.Add(GiftStep);
            foreach ((int column, string thing) in things.Index())
            {
                SceneObject tile = Picture("GiftTile.png", at: (column * GiftStep, 3), on: row, name: thing).Object;
                tile.Add<Description>();
                tile.ShowPicture(Showcase.ThingPicture(thing), margin: 1, name: "picture");
                Label(gift.TextOf(thing), default, size: (50, 50), count, on: tile, name: "count_" + thing);
            }
        }
    }

    /// <summary>The letters stay until the server has handed the things over.</summary>
    private void getPackages()
    {
        getPackagesButton.ActiveSelf = false;
        (GameManager.instance.sceneScript as Home).Alive()?.ShowMail(isThere: false);
        SocketDataCommunication.Ask("getPackages")?.Else(_ =>
        {
            if (IsAlive)
            {
                ShowWaiting();
            }
        });
        QuestEvents.Report("mailboxGetAction");
    }

    private void ShowTaken()
    {
        empty.Rewrite(T("You took all the mail"), largest: 21);
        selected = null;
        letters.Show([]);
        ShowWaiting();
    }
}
