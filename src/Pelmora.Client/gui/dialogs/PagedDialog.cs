using System.Globalization;

namespace Pelmora.Client;

/// <summary>
/// Somebody speaks, a page at a time: a portrait on a panel along the lower edge, a name, a text, and a button to go on. All dialogs
/// share one layer, and closing one empties it.
/// </summary>
public abstract class PagedDialog<T> : SingleComponent<T>
    where T : PagedDialog<T>
{
    private const float PanelHeight = 220;

    private static readonly Lettering letters = new(23) { Spacing = 0.7f };
    private static readonly Lettering shadowed = letters with { Shadow = Lettering.Soft };

    private Routine? step;
    private Image guiBkgForDenyClickImage = null!;
    private Image character = null!;
    private Image bkg = null!;
    private Label textCharacterName = null!;
    private Label textDialogue = null!;
    private SceneObject? button;
    private int dialogNumber;

    public bool isShown { get; private set; }

    private static SceneObject Layer => GameManager.instance.dialogsGUI;

    private static Vector2 LayerSize => GameManager.instance.windowsGUIRect.Size;

    public static void DestroyByInstance() => instance?.Destroy();

    public void closeDialog()
    {
        step?.Stop();
        Tweens.Stop("character");
        if (GameManager.IsThere && Layer.Exists())
        {
            Layer.DestroyChildren();
        }

        button = null;
        dialogNumber = 0;
        isShown = false;
    }

    public void resolutionChanged()
    {
        if (isShown && bkg.Exists())
        {
            guiBkgForDenyClickImage.Rect.Size = LayerSize;
            bkg.Rect.Size = new Vector2(LayerSize.X, PanelHeight);
        }
    }

    /// <summary>Opens a talk at its first page.</summary>
    protected void Show(int dialogIndex, string npcID)
    {
        dialogNumber = 0;
        step = StartRoutine(dialog(dialogIndex, npcID));
    }

    /// <summary>What else the last button does, before the dialog closes.</summary>
    protected virtual void Closing(int dialogIndex)
    {
    }

    protected override void Started() => GameManager.instance.resolutionChanged.Add(resolutionChanged);

    protected override void Destroyed()
    {
        if (GameManager.IsThere)
        {
            GameManager.instance.resolutionChanged.Remove(resolutionChanged);
        }

        if (isShown)
        {
            closeDialog();
        }
    }

    private static string Text(string key) => LocalizationManager.instance.GetLocalizedValue(key);

    private static Json? Pages(int dialogIndex, string npcID) =>
        GameManager.initializationData.Find("Dialogs", npcID) is { IsArray: true } sets && dialogIndex >= 0 && dialogIndex < sets.Count
            ? sets[dialogIndex].Find("dialog")
            : null;

    /// <summary>Shows the page that is due. A talk that isn't there closes the dialog; a missing portrait leaves only its place empty.</summary>
    private IEnumerator dialog(int dialogIndex, string npcID)
    {
        Json? pages = Pages(dialogIndex, npcID);
        if (pages?.Find(dialogNumber.ToString(CultureInfo.InvariantCulture)) is not { } page)
        {
            Log.Warn($"{npcID} has no page {dialogNumber} of talk {dialogIndex}");
            closeDialog();
            yield break;
        }

        if (!isShown)
        {
            isShown = true;
            Build();
            Write(page);
        }

        string image = page.TextOf("image");
        if (ContentNames.IsPlain(image))
        {
            AssetsManager assets = AssetsManager.instance;
            string file = AssetsManager.Address("//Characters//" + image);
            yield return assets.loadWWW2DTexture(image + "Texture", file + ".crn");
            yield return assets.loadWWWXML(image + "Xml", file + ".xml");
            character.Sprite = assets.ParseAtlas(image + "Texture", image + "Xml")?[image + ".png"];
        }

        character.Color = character.Sprite is null ? Color.Clear : Color.White;
        character.SetNativeSize();
        SceneObject figure = character.Object;
        Tweens.Start("character", 0.7f, 1, 0.25, Ease.CubicOut, height => figure.LocalScale = new Vector2(1, height), owner: character);
        Write(page);
        button?.Destroy();
        if (dialogNumber >= pages.Count - 1)
        {
            button = Button("DialogButton.png", "close", "Close", () =>
            {
                Closing(dialogIndex);
                closeDialog();
            });
        }
        else
        {
            dialogNumber++;
            button = Button("NextDialogue.png", "next", "Next", () =>
            {
                button!.ActiveSelf = false;
                step = StartRoutine(dialog(dialogIndex, npcID));
            });
        }
    }

    private void Write(Json page)
    {
        textCharacterName.Text = Text(page.TextOf("name"));
        textDialogue.Text = Text(page.TextOf("id"));
    }

    private void Build()
    {
        guiBkgForDenyClickImage = Layer.Holder("container").Shade(Color.Black.WithAlpha(0.2f), LayerSize);
        character = Layer.Picture(null, (0, PanelHeight), name: "character");
        bkg = Layer.Plate(BuiltInPictures.Get("Panels", "DialogPanel.png"), default, (LayerSize.X, PanelHeight), name: "BkgDialogs");
        SceneObject plate = Layer.Picture(BuiltInPictures.Get("Panels", "DialogName.png"), (262, 228), name: "BkgNameDialogs").Object;
        textCharacterName = plate.Text("", (23, 0), (400, 50), shadowed with { Align = Alignment.MiddleLeft }, name: "characterName");
        textDialogue = bkg.Object.Text("", (40, 76), (LayerSize.X - 60, 120), shadowed with { Align = Alignment.UpperLeft }, name: "dialogue");
    }

    private SceneObject Button(string sprite, string name, string caption, Action tap)
    {
        Atlas? pieces = AssetsManager.instance.ParseAtlas("GUIElementsTexture", "GUIElementsXml");
        Image face = bkg.Object.Picture(pieces?[sprite], (-25, 20), Corner.BottomRight, name);
        face.Object.Text(Text(caption), default, (183, 56), letters with { Fits = true }, name: name + "Text");
        face.OnTap(tap);
        return face.Object;
    }
}
