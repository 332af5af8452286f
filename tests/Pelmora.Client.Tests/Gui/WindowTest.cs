using Pelmora.Artwork.Interface;
using Pelmora.Client.Tests.Dispatched;
using Pelmora.Engine;
using SkiaSharp;

namespace Pelmora.Client.Tests.Gui;

/// <summary>
/// For the tests of any window. The sheets that the game fetches at its start are there with blank sprites of the sizes that the
/// artwork gives them, so a tap meets what a player's would. A text of the language file reads as its key.
/// </summary>
public abstract class WindowTest : DispatchTest
{
    private const int LargestMask = 512;

    private static readonly SpriteTable artwork = SpriteTable.Load("sheets/");
    private static readonly byte[] solid = SolidPicture();
    private static readonly string keys = EachKeyAsItself();

    private bool hasPreloads;

    protected WindowTest()
    {
        GameTables.Fill();
        DrawnSheet("GUIElements", "//GUIElements//GUIElements");
        Catalogue("localizedText_en", keys);
        Run(LocalizationManager.instance.LoadLocalizedText("localizedText_en"));

        // The player has worked and played a while ago, and still has to wait for the next time.
        State["changeWorkTimer"] = State["atWorkUnity"] = GameManager.instance.m_time + 3600;
        State["matchThree"] = new Json { { "time", State["atWorkUnity"] } };
    }

    /// <summary>The purchase window, if one is open.</summary>
    protected static Buying Asked => Opened<Buying>()!;

    /// <summary>What the purchase window asks for, such as "15 Diamond".</summary>
    protected static string AskedPrice =>
        $"{Written(Asked.container, "Price")} {Path.GetFileNameWithoutExtension(Find(Asked.container, "Valute.png").Get<Image>()!.Sprite!.Name)}";

    /// <summary>The notices on show, the oldest first.</summary>
    protected static string[] Told => World.Find("notificationsArea") is { } area ? Texts(area) : [];

    protected static T? Opened<T>()
        where T : Component => GameManager.instance.windowsGUI.Get<T>();

    /// <summary>An element anywhere below another; the nearest one if several have the name.</summary>
    protected static SceneObject Find(SceneObject thing, string name) =>
        thing.Find(name) ?? thing.Tree().Skip(1).FirstOrDefault(part => part.Name == name)
        ?? throw new InvalidOperationException($"nothing on {thing.Name} is called {name}");

    protected static string Written(SceneObject thing, string name) => Find(thing, name).Get<Label>()!.Text;

    protected static string Written(string name) => Find(name).Get<Label>()!.Text;

    /// <summary>All texts that are shown on an element and below it.</summary>
    protected static string[] Texts(SceneObject thing) =>
        [.. thing.Tree().Where(part => part.IsActive).Select(part => part.Get<Label>()?.Text).OfType<string>()];

    /// <summary>The name of the first element in each cell of a list, in the order of the entries.</summary>
    protected static string[] Cells(string list = "pages") =>
        [.. Find(list).Tree()
            .Select(part => part.Get<Cell>()).OfType<Cell>().OrderBy(cell => cell.Index).Select(cell => cell.Object.Children[0].Name)];

    /// <summary>A message on the data connection, first for the state and then for the windows.</summary>
    protected static void Answer(string reply)
    {
        Dispatch.onDataMessage(reply);
        Hear(reply);
    }

    /// <summary>The same on the multiplayer connection.</summary>
    protected static void AnswerMultiplayer(string reply)
    {
        Dispatch.onMultiplayerMessage(reply);
        SocketMultiplayer.instance.Heard(reply);
        Frame.Step(0.01);
    }

    /// <summary>Opens a window by its name in the game's tables, and waits until it stands or has given up.</summary>
    protected T Open<T>(Action<T>? setFields = null)
        where T : GameWindow
    {
        var window = GUIManager.addWindow(typeof(T).Name) as T
            ?? throw new InvalidOperationException($"{typeof(T).Name} isn't in the table of windows");
        setFields?.Invoke(window);
        return Built(window);
    }

    /// <summary>Waits for a window that something else has opened.</summary>
    protected T Built<T>(T window)
        where T : GameWindow
    {
        Preload();
        Until(() => window.IsBuilt || !window.IsAlive);
        Frame.StepMany(2);
        return window;
    }

    /// <summary>A catalogue that counts as fetched from the file of its own name, or of another.</summary>
    protected void Catalogue(string key, string content, string? file = null)
    {
        Text(key, content);
        Downloaded(key, file ?? (key + ".json"));
    }

    /// <summary>A sheet that a window fetches itself: <c>DrawnSheet("Fishing", "//MiniGames//Fishing//Fishing")</c>.</summary>
    protected void DrawnSheet(string name, string? file = null)
    {
        string address = (file ?? $"//Windows//{name}Atlas").Replace("//", "/").TrimStart('/');
        IReadOnlyList<SpriteRecipe> sprites = artwork.Find(address)
            ?? throw new InvalidOperationException($"the artwork has no sheet {address}");
        Sheet(name, solid, sprites.Select(sprite => (sprite.Name, sprite.Width, sprite.Height)));
        Downloaded(name + "Texture", Path.GetFileName(address) + ".crn");
        Downloaded(name + "Xml", Path.GetFileName(address) + ".xml");
    }

    /// <summary>Puts the sheets of the game's start there, apart from those that the test has brought itself.</summary>
    protected void Preload()
    {
        if (hasPreloads)
        {
            return;
        }

        hasPreloads = true;
        foreach ((string name, string file) in Preloads.Sheets)
        {
            if (Files.LengthOf(name + "Xml") < 0 && artwork.Find(file.Replace("//", "/").TrimStart('/')) is not null)
            {
                DrawnSheet(name, file);
            }
        }
    }

    private static byte[] SolidPicture()
    {
        using var picture = new SKBitmap(LargestMask, LargestMask);
        picture.Erase(SKColors.White);
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private static string EachKeyAsItself()
    {
        using var english = new StreamReader(typeof(WindowTest).Assembly.GetManifestResourceStream("english")!);
        var texts = Json.Object();
        foreach (string key in Json.Parse(english.ReadToEnd()).Names.Concat(OwnTexts.In("en").Names))
        {
            texts[key] = key;
        }

        return texts.Write();
    }
}
