using System.Text;
using Pelmora.Engine;

namespace Pelmora.Client.Tests.Gui;

/// <summary>
/// The interface's layers with their managers, sheets of plain sprites, and connections that only remember what was sent.
/// </summary>
public abstract class GuiTest : SceneTest
{
    private static readonly byte[] onePixel = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg==");

    private readonly string folder = TestFolder.Create("pelmora-gui");
    private readonly Func<Uri, ISocket> opener = WebSocket.Opener;

    protected GuiTest()
    {
        Screen.SetSize(1280, 800);
        Frame.Step(0.3);
        GameSettings.Current = new GameSettings { DataFolder = folder };
        GameManager.socialFriends = [];
        GameManager.user_id = "7";
        (GameManager.secureType, GameManager.domain, GameManager.path) = ("http", "127.0.0.1:9", "");
        WebSocket.Opener = _ => new Line(Sent, () => IsUnplugged);
        Files = new DeviceStorage(Path.Combine(folder, "cache"));
        Sheet(
            "GUIElements",
            ("AvaBkg.png", 91, 120), ("AvaBkgPreview.png", 81, 92), ("RightBkg.png", 168, 180), ("OneFloor.png", 146, 48),
            ("Arrow.png", 22, 30), ("GreenSquareRoom.png", 24, 24), ("CurrentRoom.png", 24, 24), ("AddRoom.png", 20, 20),
            ("BuyRoom.png", 250, 160), ("Notification.png", 290, 98), ("AcceptNotif.png", 86, 32), ("DenyNotif.png", 86, 32),
            ("Relationships2.png", 48, 48), ("NextDialogue.png", 183, 56), ("DialogButton.png", 183, 56), ("Close.png", 50, 50),
            ("YellowButtonTwo.png", 214, 62), ("Refresh.png", 48, 48), ("NeedsBkg.png", 76, 14), ("NeedsStrip.png", 74, 12));
        Text("localizedText_en", """
            {"d.":"d","h.":"h","m.":"m","s.":"s","Lumko":"Lumko","HungerDesc":"Food",
             "LocationsDesc":"A long text about all the places that one can travel to, and what waits there"}
            """);

        FirstScene.Build();
        World.Find("Start")!.Destroy();
        var game = new SceneObject("Game");
        game.Add<AssetsManager>();
        Downloaded("localizedText_en", "localizedText_en.json");
        Run(game.Add<LocalizationManager>().LoadLocalizedText("localizedText_en"));
        Run(game.Add<GameManager>().initManager());
        Connect(SocketDataCommunication.instance);
        Connect(SocketMultiplayer.instance);
        GameManager.instance.m_time = 1_600_000_000;
        GameManager.initializationData = Json.Parse("""
            {"vip":0,"diamonds":5,"goldCoins":6,"needs":{"food":20,"talk":10,"soap":0,"game":5},"timestampCalendar":1600000000,
             "takeGiftEntries":"1","effects":{},"interiorUnity":{"0":{}},"locationID":"7","nickname":"Robin"}
            """);
        Frame.StepMany(3);
        Sent.Clear();
    }

    /// <summary>The messages that went out, unwrapped.</summary>
    protected List<Json> Sent { get; } = [];

    protected IEnumerable<string> SentCommands => Sent.Select(message => message.TextOf("command"));

    /// <summary>What the world was told for quests.</summary>
    protected IEnumerable<string> ToldDeeds => Sent.Where(message => message.Has("event")).Select(message => message["event"].Text);

    /// <summary>While it is true, both connections are lost and no attempt succeeds.</summary>
    protected bool IsUnplugged { get; set; }

    protected DeviceStorage Files { get; }

    protected static GUIManager Gui => GUIManager.instance!;

    public override void Dispose()
    {
        base.Dispose();
        WebSocket.Opener = opener;
        GameSettings.Current = new GameSettings();
        Directory.Delete(folder, true);
    }

    /// <summary>The player has a quest that asks for these deeds, so many times each.</summary>
    protected static void QuestWants(int times, params string[] deeds)
    {
        GameManager.initializationData["takenQuests"] = Json.Parse("""{"main":{"1":1}}""");
        GameManager.initializationData["MainQuests"] = Json.Parse("""{"1":{"needs":{"actions":{}}}}""");
        Array.ForEach(deeds, deed => GameManager.initializationData["MainQuests"]["1"]["needs"]["actions"][deed] = times);
    }

    protected static SceneObject Find(string name) => World.Find(name) ?? throw new InvalidOperationException($"nothing is called {name}");

    /// <summary>Taps as the mouse would; of several elements of that name, the first that it can reach.</summary>
    protected static void Tap(string name) =>
        Mouse.Tap(Canvas.All.SelectMany(layer => layer.Object.Tree()).FirstOrDefault(thing => thing.Name == name && Mouse.CanReach(thing))
            ?? Find(name));

    protected static void Pass(double seconds)
    {
        for (double passed = 0; passed < seconds - 1e-9; passed += 0.1)
        {
            Frame.Step(0.1);
        }
    }

    /// <summary>A message from the server, handled to its end.</summary>
    protected static void Hear(string message)
    {
        SocketDataCommunication.instance.Heard(message);
        Frame.Step(0.01);
    }

    /// <summary>Both lines are lost, and the player comes back. What goes out from then on can be taken.</summary>
    protected void LoseLine()
    {
        IsUnplugged = true;
        Pass(0.2);
        IsUnplugged = false;
        TakeSent();
        SocketMultiplayer.instance.Reopen();
    }

    /// <summary>What has gone out since the last look, without its times.</summary>
    protected string[] TakeSent()
    {
        string[] texts = [.. Sent.Select(message =>
        {
            message.Remove("requestTime");
            message.Remove("deed");
            return message.Write();
        })];
        Sent.Clear();
        return texts;
    }

    protected void Sheet(string name, params (string Name, int Width, int Height)[] sprites) => Sheet(name, onePixel, sprites);

    protected void Sheet(string name, byte[] texture, IEnumerable<(string Name, int Width, int Height)> sprites)
    {
        Files.Write(name + "Texture", texture);
        IEnumerable<string> entries = sprites.Select(s =>
            $"""<SubTexture name="{s.Name}" x="0" y="0" width="{s.Width}" """
            + $"""height="{s.Height}" frameX="0" frameY="0" frameHeight="{s.Height}"/>""");
        Text(name + "Xml", $"<TextureAtlas>{string.Concat(entries)}</TextureAtlas>");
    }

    /// <summary>Puts an item's files into the cache: "Door" with part 0 has "Door.png" and "Door_part0.png".</summary>
    protected void Item(string kind, string name, int width, int length, params int[] parts)
    {
        string size = $"""isoWidth="{width}" isoLength="{length}" """;
        IEnumerable<string> sprites = parts.Select(part => $"{kind}_part{part}.png").Prepend(kind + ".png");
        Sheet(name);
        Files.Write("texture_" + name, Files.Read(name + "Texture"));
        IEnumerable<string> entries = sprites.Select(s =>
            $"""<SubTexture name="{s}" x="0" y="0" width="40" height="60" frameX="0" frameY="0" frameHeight="60" {size}/>""");
        Text("xml_" + name, $"<TextureAtlas>{string.Concat(entries)}</TextureAtlas>");
        Downloaded("texture_" + name, name + ".crn");
        Downloaded("xml_" + name, name + ".xml");
    }

    /// <summary>Lets a file that was put there count as fetched from its address.</summary>
    protected void Downloaded(string key, string fileName)
    {
        AssetsManager.instance.cacheControl[fileName] = new Json { { "size", Files.LengthOf(key) }, { "date", "1" } };
        Text(key + "_CCData", """{"date":"1"}""");
    }

    protected void Text(string key, string content) => Files.Write(key, Encoding.UTF8.GetBytes(content));

    private static void Connect<T>(ServerConnection<T> connection)
        where T : ServerConnection<T>
    {
        connection.platform = "vk";
        connection.queryvars = Json.Object();
        connection.StartRoutine(connection.Connect("ws://127.0.0.1/"));
    }

    private sealed class Line(List<Json> sent, Func<bool> isUnplugged) : ISocket
    {
        public SocketState State => isUnplugged() ? SocketState.Closed : SocketState.Open;

        public string Error => "";

        public bool Send(byte[] message)
        {
            sent.Add(Json.Parse(Json.Parse(Encoding.UTF8.GetString(message))["data"].Text));
            return true;
        }

        public bool TryTake(out byte[] message)
        {
            message = [];
            return false;
        }

        public void Close()
        {
        }
    }
}
