namespace Pelmora.Client;

/// <summary>The words in which a window's layout is written. Without <c>on</c> an element stands on the panel.</summary>
public abstract partial class GameWindow
{
    /// <summary>The text of a key in the present language.</summary>
    protected static string T(string key) => Shared.Text(key);

    /// <summary>
    /// Opens the window's own sheet and puts its panel into the middle. "PasswordWindow" means the sheet of that name, its picture
    /// "PasswordWindow.png", and the file "//Windows//PasswordWindowAtlas" in case it isn't there yet; each can be told apart.
    /// </summary>
    /// <param name="plain">The size of the blue panel that stands in where a server may have no such sheet.</param>
    protected IEnumerator Panel(string name, string? sheet = null, string? file = null, Pair? plain = null)
    {
        sheet ??= name;
        file ??= $"//Windows//{name}Atlas";
        if (plain is not null)
        {
            AssetsManager.instance.CanDoWithout(file);
        }

        yield return OpenSheet(sheet, file);
        if (plain is { } size)
        {
            BluePanel(size, Sheet(sheet), name + ".png");
            yield break;
        }

        Sprite? picture = Sheet(sheet)?[name + ".png"];
        yield return Need(picture is not null, $"the picture {name}");
        PutPanel(picture);
    }

    /// <summary>Opens a sheet, and fetches it first if it is missing or outdated. It costs no frame if it is there.</summary>
    protected IEnumerator OpenSheet(string name, string file)
    {
        if (AssetsManager.instance.IsOutdated(name + "Texture", AssetsManager.Address(file + ".crn")) || Sheet(name) is null)
        {
            yield return LoadSheet(name, file);
        }
    }

    /// <summary>Puts a panel into the middle that comes from elsewhere.</summary>
    protected void PutPanel(Sprite? sprite)
    {
        if (sprite is not null)
        {
            imagePanel = container.Picture(sprite);
            sign.Alive()?.Object.SetLast();
            resolutionChanged();
        }
    }

    /// <summary>Whether the window stands on a blue panel instead of a picture of its own.</summary>
    protected bool HasPlainPanel { get; private set; }

    /// <summary>Puts a blue panel of any size into the middle, for which nothing has to be downloaded.</summary>
    /// <remarks>Where the sheet is at hand, its picture of that size takes the place of the plain blue.</remarks>
    protected void BluePanel(Pair size, Atlas? sheet, string picture)
    {
        if (sheet?[picture] is { } drawn)
        {
            PutPanel(drawn);
            return;
        }

        imagePanel = container.Plate(BuiltInPictures.Get("Faces", "BluePanel.png"), default, size, name: "bkg");
        HasPlainPanel = true;
        resolutionChanged();
    }

    /// <summary>Puts a panel into the middle that isn't seen itself, and cuts off what reaches over its edge.</summary>
    protected void ClearPanel(Pair size, string name)
    {
        imagePanel = container.Plain(name, Color.White, default, size);
        imagePanel.Object.Add<Mask>();
        resolutionChanged();
    }

    /// <summary>A loaded sheet; its pictures are found by name from then on.</summary>
    protected Atlas? Sheet(string name)
    {
        Atlas? atlas = Shared.Sheet(name);
        if (atlas is not null && !sheets.Contains(atlas))
        {
            sheets.Add(atlas);
        }

        return atlas;
    }

    /// <summary>Fetches a sheet: <c>yield return LoadSheet("Consumables", "//Consumables//Consumables")</c>.</summary>
    protected IEnumerator LoadSheet(string name, string file)
    {
        yield return AssetsManager.instance.LoadSheet(name, file);
        Sheet(name);
    }

    /// <summary>Fetches what <see cref="Showcase.ThingPicture"/> needs: the pictures of things, and which of them the boxes have.</summary>
    protected IEnumerator LoadThings()
    {
        yield return AssetsManager.instance.parallelLoad(
            [LoadJson("Boxes", "//Boxes.json"), LoadSheet("Consumables", "//Consumables//Consumables")]);
        State["Boxes"] = Catalogue("Boxes");
    }

    /// <summary>Fetches a catalogue for <see cref="AssetsManager.getJSON"/>.</summary>
    protected static IEnumerator LoadJson(string key, string file) => AssetsManager.instance.LoadJson(key, file);

    /// <summary>
    /// Fetches catalogues side by side, each under the name of its file: "//Shops//Sale.json" is then <c>Catalogue("Sale")</c>.
    /// </summary>
    protected static IEnumerator LoadCatalogues(params string[] files) =>
        AssetsManager.instance.parallelLoad([.. files.Select(file => LoadJson(Path.GetFileNameWithoutExtension(file), file))]);

    /// <summary>A fetched catalogue, parsed anew for the caller; an empty one if it didn't come.</summary>
    protected static Json Catalogue(string key) => AssetsManager.instance.getJSON(key) ?? Json.Object();

    /// <summary>A picture by name: from the window's sheets in the order in which they were opened, then from the shared one.</summary>
    protected Sprite? Art(string name)
    {
        foreach (Atlas sheet in sheets)
        {
            if (sheet.TryGet(name, out Sprite? sprite))
            {
                return sprite;
            }
        }

        return Shared.Art(name);
    }

    /// <summary>A point that carries a group of elements.</summary>
    protected SceneObject Holder(Pair at = default, Vector2 corner = default, Base on = default, string name = "holder") =>
        Under(on).Holder(name, at, corner);

    protected Image Picture(string sprite, Pair at, Vector2 corner = default, Base on = default, string? name = null) =>
        Under(on).Picture(Art(sprite), at, corner, name ?? sprite);

    protected Image Picture(Sprite? sprite, Pair at, Vector2 corner = default, Base on = default, string? name = null) =>
        Under(on).Picture(sprite, at, corner, name);

    protected Label Label(
        string text, Pair at, Pair size, Lettering look, Vector2 corner = default, Base on = default, string name = "text") =>
        Under(on).Text(text, at, size, look, corner, name);

    /// <summary>
    /// A line on a slip of paper, such as one that says why a list is empty: it hides what is printed on the list's ground.
    /// </summary>
    protected Image Note(string text, Pair at, Pair size, Lettering look, Vector2 corner = default, Base on = default)
    {
        Image paper = Under(on).Plate(Art("Note.png"), at, size, corner, "note");
        Picture("NoteTape.png", (0, 12), Corner.TopCenter, on: paper);
        Label(text, default, paper.Rect.Size - new Vector2(28, 20), look with { Fits = true }, Corner.Center, paper, "hint");
        return paper;
    }

    /// <summary>The window's title, in the middle of the plate on the panel's upper edge unless told otherwise.</summary>
    protected Label Title(string text, Pair? at = null, float size = 28)
    {
        Vector2 panel = imagePanel!.Rect.Size;
        var letters = new Lettering(size, Ink.Cocoa) { Shadow = Ink.Cream, Fits = true };
        return Label(text, at ?? ((panel.X / 2) - 150, panel.Y - 44), (300, 44), letters, name: "title");
    }

    /// <summary>A picture that is a button.</summary>
    protected Button Button(string sprite, Pair at, Action tap, Vector2 corner = default, Base on = default, string? name = null) =>
        Picture(sprite, at, corner, on, name).OnTap(tap);

    /// <summary>
    /// A button with a caption in the middle of its face. Dark letters on yellow, white ones on every other colour, unless told
    /// otherwise.
    /// </summary>
    protected Button Button(
        string sprite, Pair at, string caption, Action tap, Lettering? look = null,
        Vector2 corner = default, Base on = default, string? name = null)
    {
        canBeClosed |= tap == close;
        Image face = Picture(sprite, at, corner, on, name);
        Vector2 size = face.Rect.Size;
        Color ink = sprite.StartsWith("Yellow", StringComparison.Ordinal) ? Ink.Brown : Color.White;
        Lettering letters = look ?? new Lettering(MathF.Round(size.Y * 0.42f), ink);
        float lip = size.Y * 0.1f;
        face.Object.Text(caption, (8, lip), (size.X - 16, size.Y - lip), letters with { Fits = true }, name: "caption");
        return face.OnTap(tap);
    }

    /// <summary>The cross that closes the window.</summary>
    protected Button Cross(Pair at, string sprite = "Close.png")
    {
        canBeClosed = true;
        return Picture(Shared.Art(sprite), at).OnTap(close);
    }

    /// <summary>An arrow for a list's <c>Arrows</c>.</summary>
    protected Image Arrow(Pair at, Pointing way, string sprite = "YellowButtonUp.png", Base on = default, string? name = null) =>
        Picture(sprite, at, on: on, name: name ?? ("arrow" + way)).Point(way);

    /// <summary>A check box, which has turned round already when <paramref name="tapped"/> is called.</summary>
    protected TickBox Tick(
        bool isOn, Pair at, Action<TickBox> tapped, Vector2 corner = default, Base on = default, string name = "checkBox") =>
        TickBox.Lay(Picture("CheckBoxOff.png", at, corner, on, name), Art("CheckBoxOn.png"), Art("CheckBoxOff.png"), isOn, tapped);

    /// <summary>A clipped grid, strip or column with pages. <paramref name="build"/> puts one entry's elements on its cell.</summary>
    protected PagedGrid<T> Paged<T>(PageLayout layout, Action<T, Cell> build, string name = "pages") =>
        Under().Paged(layout, build, name);

    /// <summary>A clipped list of rows that scrolls.</summary>
    protected ScrollList Scrolling(Pair at, Pair size, string name = "list") => Under().Scrolling(at, size, name);

    /// <summary>A field to type in. Its text stands at the left unless told otherwise.</summary>
    protected InputField Input(
        Pair at, Pair size, Lettering look, int limit = 0, string hint = "", string name = "input") =>
        Under().Input(at, size, look.Align == Alignment.MiddleCenter ? look with { Align = Alignment.MiddleLeft } : look,
            limit, hint, name: name);

    /// <summary>
    /// A dressed avatar. <paramref name="at"/> is where its feet stand, <paramref name="scale"/> the pixels for one of its units, of
    /// which it is about four high. Dressing ends with the avatar.
    /// </summary>
    protected Player Avatar(Look look, Pair at, float scale, Base on = default) => Under(on).Avatar(look, at, scale);

    /// <summary>An area that cuts off what lies outside of it.</summary>
    protected SceneObject Clip(Pair at, Pair size, Base on = default, string name = "masked") => Under(on).Clip(name, at, size);

    private SceneObject Under(Base on = default) => on.Object ?? goPanel ?? throw new InvalidOperationException("the panel comes first");
}
