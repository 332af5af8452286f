namespace Pelmora.Client;

/// <summary>The capsule machines of one currency, one at a time. A play is paid for when its capsule has come to rest.</summary>
public sealed class ToyMachine : GameWindow
{
    private static readonly Vector2 capsuleHome = new(380, 436);

    private static readonly (string Color, Pair At, float Angle)[] balls =
    [
        ("Blue", (363, 464), 19), ("Red", (566, 491), -15), ("Green", (479, 491), -25), ("Violet", (417, 459), 7),
        ("Blue", (505, 401), -5), ("Green", (363, 396), 8), ("Red", (428, 399), -34), ("Violet", (565, 400), -4),
    ];

    /// <summary>What a play costs: "G" gold coins, "D" diamonds.</summary>
    public string mode = "";

    private int toyMachineIndex;
    private bool inPlaying;
    private SceneObject toyMachineContainer = null!;
    private SceneObject controls = null!;
    private Image rotate = null!;
    private Image fallingBall = null!;
    private Button left = null!;
    private Button right = null!;

    private Json Machines => ToyPrize.Machines(mode);

    protected override IEnumerator Build()
    {
        yield return LoadJson("ToyMachine", "//MiniGames//ToyMachine//ToyMachine.json");
        State["ToyMachine"] = Catalogue("ToyMachine");
        yield return Await(() => mode != "", seconds: 5);
        yield return Need(Machines.Count > 0 && Sheet("ToyMachine") is not null);
        yield return Panel("ToyMachineWindow");

        toyMachineContainer = Holder(name: "toyMachineContainer");
        controls = Holder(name: "controls");
        right = Picture("YellowButtonRight.png", (671, 245), on: controls, name: "right").OnTap(() => TurnPage(1));
        left = Arrow((214, 245), Pointing.Back, "YellowButtonRight.png", on: controls, name: "left").OnTap(() => TurnPage(-1));
        var green =
            new Lettering(42, new Color(0.0648f, 0.3302f, 0)) { Shadow = new Color(0.7529f, 0.9255f, 0.6745f, 0.8f), ShadowAt = (0, -2) };
        Button("GreenButtonPlay.png", (316, 5), T("Play"), Play, green, on: controls);
        Cross((873, 595));

        // The newest machine is the last of the list, and comes first.
        loadToyMachine(Machines.Count - 1);
    }

    private void TurnPage(int by)
    {
        if (inPlaying)
        {
            return;
        }

        QuestEvents.Report("toyMachineSwitchAction");
        int index = toyMachineIndex - by;
        if (index >= 0 && index < Machines.Count)
        {
            loadToyMachine(index);
            Tweens.Start(TweenKey("Move"), 200 * by, 0, 0.5, Ease.CubicOut,
                x => toyMachineContainer.Rect!.AnchoredPosition = new Vector2(x, 0), owner: this);
        }
    }

    private void loadToyMachine(int index)
    {
        toyMachineIndex = index;

        // An arrow that leads nowhere is pale, but its tap still counts for the quest.
        left.Object.Get<Image>()!.Color = Color.White.WithAlpha(index < Machines.Count - 1 ? 1 : 0.4f);
        right.Object.Get<Image>()!.Color = Color.White.WithAlpha(index > 0 ? 1 : 0.4f);
        toyMachineContainer.DestroyChildren();
        foreach ((string color, Pair at, float angle) in balls)
        {
            Ball(color, at, angle);
        }

        Picture("ToyMachineBack.png", (314, 96), on: toyMachineContainer).Object.LocalScale = new Vector2(1.1f);
        fallingBall = Ball("Violet", capsuleHome, -4);
        fallingBall.Object.Name = "fallingBall";
        Image body = Picture("ToyMachine.png", (300, 61), on: toyMachineContainer);
        var price = new Lettering(30) { Align = Alignment.MiddleRight, Fits = true };
        Label(Machines[index].TextOf("price"), (202, 511), (73, 40), price, on: body, name: "priceText");
        bool isDear = mode == "D";
        Picture(isDear ? "BigDiamond.png" : "BigGoldCoin.png", isDear ? (273, 516) : (275, 510), on: body, name: "valute")
            .Object.LocalScale = new Vector2(isDear ? 0.45f : 0.4f);
        rotate = Picture("Rotate.png", (3, -67), Corner.Center, body);
        Picture("RotateLighting.png", (125, 172), on: body);
        var info = new Lettering(18) { Shadow = Color.Black.WithAlpha(0.8f), ShadowAt = (0, -2) };
        Button("Info.png", (64, 285), T("Click to find out about collection"), ShowCollection, info, on: body);
        body.StartRoutine(PutSticker(body, index));
    }

    private Image Ball(string color, Pair at, float angle)
    {
        Image ball = Picture(color + "Ball.png", at, on: toyMachineContainer);
        ball.Rect.Pivot = Corner.Center;
        ball.Object.Rotation = angle;
        return ball;
    }

    private IEnumerator PutSticker(Image body, int index)
    {
        string sticker = Machines[index].TextOf("sticker");
        (string texture, string xml) = ($"texture_Sticker{mode}{index}", $"xml_Sticker{mode}{index}");
        string file = $"//MiniGames//ToyMachine//Stickers//{mode}//{sticker}";
        AssetsManager assets = AssetsManager.instance;
        yield return assets.loadWWW2DTexture(texture, AssetsManager.Address(file + ".crn"));
        yield return assets.loadWWWXML(xml, AssetsManager.Address(file + ".xml"));
        if (assets.ParseAtlas(texture, xml)?[sticker + ".png"] is { } picture)
        {
            Picture(picture, (25, 312), on: body, name: $"{index}.png").OnTap(ShowCollection).Object.SetFirst();
        }
    }

    private void ShowCollection() =>
        GUIManager.Open<ToyMachineCollections>(window =>
        {
            (window.mode, window.index) = (mode, toyMachineIndex);
            StartRoutine(StepBack(window));
        });

    /// <summary>Arrows and button would stick out behind the collection.</summary>
    private IEnumerator StepBack(GameWindow collection)
    {
        controls.ActiveSelf = false;
        yield return Wait.Until(() => !collection.IsAlive);
        controls.ActiveSelf = true;
    }

    private void Play()
    {
        if (!inPlaying && Wallet.AffordsOrTells(Price.Of(mode, Machines[toyMachineIndex].IntOf("price")))
            && SocketDataCommunication.IsThereOrTells())
        {
            StartRoutine(Play(toyMachineIndex));
        }
    }

    /// <summary>
    /// The request goes by the clock, not by the capsule: that may be gone with its page, or be needed for the next play.
    /// </summary>
    private IEnumerator Play(int index)
    {
        inPlaying = true;
        Tweens.Stop(TweenKey("FallingBall"));
        Place(fallingBall, capsuleHome, angle: 0);
        Image knob = rotate;
        for (int half = 0; half < 3; half++)
        {
            yield return Wait.Seconds(0.3);
            Sounds.Play("GachaPon");
            Tweens.Start(TweenKey("Rotating"), -180 * half, -180 * (half + 1), 0.4, Ease.Linear,
                angle => knob.Object.Rotation = angle, owner: knob);
            yield return Wait.Seconds(0.4);
        }

        Tweens.Stop(TweenKey("Rotating"));
        knob.Object.Rotation = 0;
        Sounds.Play("GachaToyOut");
        Drop(fallingBall);
        inPlaying = false;
        yield return Wait.Seconds(0.6);

        if (SocketDataCommunication.Ask("playToyMachine", ("mode", mode), ("index", index)) is not null)
        {
            QuestEvents.Report("toyMachinePlayAction");
            QuestEvents.Report(mode == "D" ? "playToyMachineDiamondsAction" : "playToyMachineGoldAction");
        }
    }

    private void Drop(Image capsule)
    {
        Vector2 tray = capsuleHome with { Y = 160 };
        Tweens.Start(TweenKey("FallingBall"), capsuleHome, tray, 0.4, Ease.CubicIn, at => Place(capsule, at, angle: 0), Roll, capsule);

        void Roll() =>
            Tweens.Start(TweenKey("FallingBall"), 0, 10, 0.2, Ease.Linear,
                way => Place(capsule, tray + new Vector2(way, 0), -way), owner: capsule);
    }

    private static void Place(Image capsule, Vector2 at, float angle) =>
        (capsule.Rect.AnchoredPosition, capsule.Object.Rotation) = (at, angle);
}
