using System.Globalization;

namespace Pelmora.Client;

/// <summary>
/// What the windows that ask before a purchase share, whatever it is paid with: the panel, the previews, one message, the thanks.
/// </summary>
public abstract class PurchaseWindow : GameWindow
{
    public string typeOfPurchase = "";
    public string categoryOfPurchase = "";
    public string nameOfPurchase = "";
    public int count = 1;

    /// <summary>What else the server must know about the purchase.</summary>
    public Json addit = new();

    private const double TimeoutSeconds = 30;

    private static readonly Vector2 buyAt = new(85, 21);
    private static readonly Lettering number = new(23) { Shadow = Ink.Shadow, Fits = true };

    private Vector2 buySize;

    /// <summary>The one that was sent and may still succeed: nothing else is bought here.</summary>
    internal Request? Purchase { get; private set; }

    /// <summary>Is told of the purchase when it is sent. It may be answered after the window was closed.</summary>
    public Action<Request>? Sent { get; set; }

    protected override float Shade => 0.2f;

    /// <summary>Runs a drawing routine for as long as the window is open, whatever becomes of its opener.</summary>
    public void Show(IEnumerator drawing) => StartRoutine(drawing);

    /// <summary>Shows a picture of what is bought.</summary>
    public void ShowPicture(Sprite? sprite) => Show(setPreview(sprite));

    /// <summary>Says what is bought, where no picture can.</summary>
    public void ShowCaption(string text) => Show(OnPanel(() => Label(
        text, (38, 328), (264, 56), new Lettering(21, Ink.Brown) { Fits = true }, name: "Caption")));

    /// <summary>Shows an avatar dressed in what is bought.</summary>
    public Player ShowAvatar(Look look, string gender)
    {
        // It has no size until it stands on the panel.
        Player avatar = Previews.Avatar(container, 0, 0, 0);
        avatar.gender = gender;
        avatar.StartRoutine(avatar.Wear(look, false, true));
        Show(setPreview(avatar));
        return avatar;
    }

    /// <summary>Shows a pet dressed in what is bought.</summary>
    public void ShowPet(Look look)
    {
        AnthroPet pet = Previews.Pet(container, 0, 0, 0);
        pet.StartRoutine(pet.wear(look, false));
        Show(setPreview(pet));
    }

    /// <summary>Shows by how many percent the price is lowered.</summary>
    public IEnumerator setSale(string percent)
    {
        if (percent != "0")
        {
            yield return OnPanel(() =>
            {
                Image flag = Picture("SaleBigFlag.png", (40, 363));
                Label(percent + "%", (-2.2f, 55.8f), (70, 41), new Lettering(19) { Shadow = Ink.Shadow }, on: flag, name: "Percents");
                Label(T("Sale"), (-2.2f, 34.4f), (70, 41), new Lettering(13) { Shadow = Ink.Shadow, Fits = true }, on: flag, name: "Sale");
            });
        }
    }

    /// <summary>Sets how many are bought, and shows it. The price is told for all of them together.</summary>
    public IEnumerator setCount(int number)
    {
        count = number;
        var look = new Lettering(41, new Color(1, 0.94f, 0)) { Align = Alignment.MiddleRight, Shadow = Ink.Shadow, Fits = true };
        yield return OnPanel(() => Label("x" + Digits(number), (178, 340), (120, 50), look, name: "Count"));
    }

    public IEnumerator setPreview(Sprite? sprite) => OnPanel(() =>
    {
        SceneObject picture = Picture(sprite, default, name: "Preview").Object;
        RectTransform preview = picture.Rect!;

        // The icon of a button would be lost on the panel.
        float longest = Math.Max(1, Math.Max(preview.Width, preview.Height));
        preview.Size *= longest < 160 ? Math.Min(2.5f, 160 / longest) : Math.Min(1, 300 / Math.Max(preview.Height, 1));
        Center(picture);
    });

    /// <summary>Moves a picture onto the panel.</summary>
    public IEnumerator setPreview(SceneObject picture) => Take(picture, () =>
    {
        picture.LocalScale = Vector2.One;
        picture.Rect!.Hang(default);
        picture.Get<Image>()?.SetNativeSize();
        Center(picture);
    });

    /// <summary>Moves an avatar onto the panel that was dressed in what is bought.</summary>
    public IEnumerator setPreview(Player avatar) => Stand(avatar.Object, 50);

    /// <summary>Moves a pet onto the panel.</summary>
    public IEnumerator setPreview(AnthroPet pet) => Stand(pet.Object, 70);

    public IEnumerator setPreviewFurniture(string category, string name) => OnPanel(() =>
    {
        Pair size = (276, 258);
        Show(FurniturePreview.Show(Clip((32, 100), size, name: "previewMasked"), size, scale: null, category, name));
    });

    protected IEnumerator BuildPanel(Action buy)
    {
        yield return Panel("BuyingWindow");
        Cross((296, 403), "CloseViolet.png");
        Image button = Picture("YellowButtonTwo.png", buyAt);
        button.Object.LocalScale = new Vector2(0.8f, 0.8f);
        Label(T("Buy"), (11, 3), (189, 60), new Lettering(30, Ink.Brown) { Shadow = Color.White, Fits = true }, on: button, name: "Buy");
        button.OnTap(() =>
        {
            // Between the answer and the window's end the purse is emptier already: a second click would be told that it doesn't suffice.
            Purchase?.TellOfWait();
            if (Purchase is null)
            {
                buy();
            }
        });
        buySize = button.Rect.Size * 0.8f;
        TapGuard.Lay(goPanel!, buyAt, buySize);
    }

    /// <summary>The answer is told to <paramref name="bought"/>, and ends the window with thanks.</summary>
    protected void SendOnce(string command, Signal<Json> bought)
    {
        if (Purchase is not null || SocketDataCommunication.Ask(
            command,
            ("typeOfPurchase", typeOfPurchase),
            ("categoryOfPurchase", categoryOfPurchase),
            ("nameOfPurchase", nameOfPurchase),
            ("count", count),
            ("addit", addit)) is not { } sent)
        {
            return;
        }

        Purchase = sent;
        Sent?.Invoke(sent);
        sent.Then(bought.Raise).Then(_ => Thank()).Else(refusal =>
        {
            Purchase = null;
            if (refusal?.TextOf("command") == "accountIsFull" && IsAlive)
            {
                close();
            }
        });
    }

    protected void PricePlate(string plate, float plateX, string text, string price, float textX)
    {
        Picture("PriceBuying.png", (plateX, 72), name: plate);
        Label(price, (textX, 84), (100, 41), number, name: text);
    }

    protected static int Whole(string text) => int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    /// <summary>Draws once the panel is there. A routine that its opener runs also ends when the window goes before that.</summary>
    protected IEnumerator OnPanel(Action draw)
    {
        yield return Wait.Until(() => goPanel.Exists() || !IsAlive, TimeoutSeconds);
        if (goPanel.Exists())
        {
            draw();
        }
    }

    /// <summary>Takes over a preview that the opener has made. Without a panel to go to it would stay behind for good.</summary>
    private IEnumerator Take(SceneObject preview, Action place)
    {
        yield return OnPanel(() =>
        {
            if (preview.Exists())
            {
                preview.SetParent(goPanel);
                place();
            }
        });
        if (!goPanel.Exists())
        {
            preview.Destroy();
        }
    }

    private IEnumerator Stand(SceneObject figure, float scale) => Take(figure, () =>
    {
        figure.LocalPosition = new Vector3(175, 150, 0);
        figure.LocalScale = new Vector2(scale);
    });

    /// <summary>A tall picture reaches down to the price, which stays in front of it.</summary>
    private void Center(SceneObject picture)
    {
        picture.Rect!.AnchoredPosition = (imagePanel!.Rect.Size - picture.Rect.Size) / 2;
        picture.SetFirst();
    }

    private void Thank()
    {
        if (IsAlive)
        {
            Notices.Show("Thank you for your purchase");
            if (imagePanel.Exists())
            {
                TapGuard.Lay(Object, imagePanel.Rect.AnchoredPosition + buyAt, buySize);
            }

            close();
        }
    }
}
