namespace Pelmora.Client;

/// <summary>
/// Somebody speaks, a page at a time: a portrait on a panel along the lower edge, a name, a text, and a button to go on. All dialogs
/// share one layer, and closing one empties it.
/// </summary>
public abstract class PagedDialog<T> : SingleComponent<T>
    where T : PagedDialog<T>
{
    private const float PanelHeight = 220;
    private const float LargestLetters = 32;

    /// <summary>Seconds after which the talk goes on without a portrait that is still on its way.</summary>
    private const double TimeoutSeconds = 2;

    private static readonly Lettering shadowed = new(LargestLetters) { Shadow = Ink.Shadow };

    private readonly List<SceneObject> buttons = [];
    private Routine? step;
    private Routine? portrait;
    private Image? bkg;
    private Image character = null!;
    private Label textCharacterName = null!;
    private Label textDialogue = null!;
    private int dialogNumber;

    /// <summary>False also after another dialog has emptied the layer.</summary>
    public bool isShown => bkg.Exists();

    private static SceneObject Layer => GameManager.instance.dialogsGUI;

    public void closeDialog()
    {
        StopPage();
        Tweens.Stop("character");
        if (GameManager.IsThere && Layer.Exists())
        {
            Layer.DestroyChildren();
            GameManager.instance.Talking.Raise(false);
        }

        dialogNumber = 0;
    }

    /// <summary>Shade, panel and text stretch with the layer by themselves; the letters may have to give way.</summary>
    public void resolutionChanged()
    {
        if (isShown)
        {
            textDialogue.Rewrite(textDialogue.Text, LargestLetters);
        }
    }

    /// <summary>Opens a talk at its first page.</summary>
    protected void Show(int dialogIndex, string npcID)
    {
        dialogNumber = 0;
        Turn(dialogIndex, npcID);
    }

    /// <summary>What else the last button does, before the dialog closes.</summary>
    protected virtual void Closing(int dialogIndex)
    {
    }

    /// <summary>The ways out of a talk's last page.</summary>
    protected virtual void LayLastButtons(Json talk, int dialogIndex) => Button("DialogButton.png", "close", "Close", () =>
    {
        Closing(dialogIndex);
        closeDialog();
    });

    /// <summary>A button that stays until the page is turned.</summary>
    protected void Button(string sprite, string name, string caption, Action tap, float fromRight = 25)
    {
        Image face = bkg!.Object.Picture(Shared.Art(sprite), (-fromRight, 20), Corner.BottomRight, name);
        face.Object.Text(Shared.Text(caption), (0, 3), (183, 53), 23, name: name + "Text");
        face.OnTap(tap);
        buttons.Add(face.Object);
    }

    protected override void Started() => GameManager.instance.resolutionChanged.Add(this, resolutionChanged);

    protected override void Destroyed()
    {
        if (isShown)
        {
            closeDialog();
        }
    }

    private static Json? Talk(int dialogIndex, string npcID) =>
        State.Find("Dialogs", npcID) is { IsArray: true } sets && dialogIndex >= 0 && dialogIndex < sets.Count
            ? sets[dialogIndex]
            : null;

    private static void Span(RectTransform rect, float margins, float height)
    {
        rect.AnchorMax = Corner.BottomRight;
        rect.SizeDelta = new Vector2(-margins, height);
    }

    private void Turn(int dialogIndex, string npcID)
    {
        StopPage();
        step = StartRoutine(dialog(dialogIndex, npcID));
    }

    private void StopPage()
    {
        step?.Stop();
        portrait?.Stop();
        buttons.ForEach(static button => button.Destroy());
        buttons.Clear();
    }

    /// <summary>Shows the page that is due. A talk that isn't there closes the dialog.</summary>
    private IEnumerator dialog(int dialogIndex, string npcID)
    {
        Json? talk = Talk(dialogIndex, npcID);
        Json? pages = talk?.Find("dialog");
        if (pages?.Find($"{dialogNumber}") is not { } page)
        {
            Log.Warn($"{npcID} has no page {dialogNumber} of talk {dialogIndex}");
            closeDialog();
            yield break;
        }

        if (!isShown)
        {
            Build();
            Write(page);
        }

        Routine coming = portrait = StartRoutine(ShowPortrait(page.TextOf("image")));
        yield return Wait.Until(() => coming.IsDone, TimeoutSeconds);
        if (!isShown)
        {
            yield break;
        }

        Write(page);
        bool isTurned = dialogNumber > 0;
        bool isLast = dialogNumber >= pages.Count - 1;
        if (isLast)
        {
            LayLastButtons(talk!, dialogIndex);
        }
        else
        {
            dialogNumber++;
            Button("NextDialogue.png", "next", "Next", () => Turn(dialogIndex, npcID));
        }

        if (isTurned)
        {
            // A double click on "Next" would skip a page, or decide something unread. Who knows the talk may click through it.
            buttons.ForEach(isLast ? TapGuard.Lay : TapGuard.LayBriefly);
        }
    }

    /// <summary>A portrait that can't be had leaves its place empty.</summary>
    private IEnumerator ShowPortrait(string image)
    {
        Image figure = character;
        Sprite? sprite = null;
        if (ContentNames.IsPlain(image))
        {
            yield return AssetsManager.instance.LoadSheet(image, "//Characters//" + image);
            sprite = Shared.Sheet(image)?[image + ".png"];
        }

        figure.Sprite = sprite;
        figure.Color = sprite is null ? Color.Clear : Color.White;
        figure.SetNativeSize();
        Tweens.Start("character", 0.7f, 1, 0.25, Ease.CubicOut, height => figure.Object.LocalScale = new Vector2(1, height), owner: figure);
    }

    private void Write(Json page)
    {
        textCharacterName.Text = Shared.Text(page.TextOf("name"));
        textDialogue.Rewrite(Shared.Text(page.TextOf("id")), LargestLetters);
    }

    private void Build()
    {
        GameManager.instance.Talking.Raise(true);
        Layer.Cover("container").Shade(Color.Black.WithAlpha(0.2f));
        character = Layer.Picture(null, (0, PanelHeight), name: "character");
        bkg = Layer.Plate(BuiltInPictures.Get("Panels", "DialogPanel.png"), default, default, name: "BkgDialogs");
        Span(bkg.Rect, 0, PanelHeight);
        SceneObject plate = Layer.Picture(BuiltInPictures.Get("Panels", "DialogName.png"), (262, 228), name: "BkgNameDialogs").Object;
        textCharacterName = plate.Text("", (23, 0), (400, 50),
            shadowed with { Size = 28, Align = Alignment.MiddleLeft }, name: "characterName");
        textDialogue = bkg.Object.Text("", (48, 88), default, shadowed with { Align = Alignment.MiddleLeft }, name: "dialogue");
        Span(textDialogue.Rect, 96, 106);
    }
}
