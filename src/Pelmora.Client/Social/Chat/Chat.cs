namespace Pelmora.Client;

/// <summary>
/// The talk of a place at the left of the display: a log that can be folded away or made tall, and a line to type in. It is made
/// anew in every place; height and colour stay as the player chose them.
/// </summary>
public sealed class Chat : ChatWindow
{
    /// <summary>Is the pointer over the chat?</summary>
    public static bool isMouseOver;

    /// <summary>Above the lower panel, beside the chat icon.</summary>
    private static readonly Vector2 pos = new(106, 142);

    /// <summary>At its full size it would reach the middle of the screen, where the player stands.</summary>
    private const float Scale = 0.72f;

    private const float InputHeight = 27;
    private const float LogHeight = 200;

    private static readonly TranscriptStyle style = new(FontSize: 15, StickerScale: 0.5f, MenuHeight: 160);

    private readonly FloodGuard flood = new();
    private Image chatImage = null!;
    private Image expandCollapseImage = null!;
    private SceneObject buttons = null!;
    private SceneObject mask = null!;
    private ScrollBar bar = null!;
    private bool isShowed = true;

    /// <summary>The log's height: 1 normal, 2 tall.</summary>
    internal static int m_size { get; set; } = 1;

    internal static Color? colorText { get; set; }

    protected override Color? PickedColor
    {
        get => colorText;
        set => colorText = value;
    }

    private float Top => InputHeight + (isShowed ? LogHeight * m_size : 0);

    /// <summary>Gives the display its chat unless it has one.</summary>
    public static void Provide(SceneObject display)
    {
        if (display.Find("Chat") is null && Shared.Sheet("ChatGui") is not null)
        {
            display.Holder("Chat", pos).Add<Chat>();
        }

        display.Find("Chat")?.Get<Chat>()?.ShowHint();
    }

    /// <summary>A text that may not go out just vanishes. The caret stays for the next one.</summary>
    public void send()
    {
        string text = inputField.Text;
        if (!flood.block_chat && text.Length > 0 && ChatMessages.PlaceHasChat && !flood.FloodCheck(text, Frame.Time))
        {
            flood.last_text_sended = text;
            ChatMessages.SendText(text, colorText);
        }

        inputField.Text = "";
        inputField.Focus();
    }

    /// <summary>The buttons above the log would peep out behind the stickers.</summary>
    public override void ShowStickers(bool value, string stickersName)
    {
        base.ShowStickers(value, stickersName);
        buttons.ActiveSelf = !value;
    }

    public void showHide(bool value)
    {
        isShowed = value;
        chatImage.Object.ActiveSelf = bar.Object.ActiveSelf = value;
        expandCollapseImage.Object.LocalScale = new Vector2(1, value ? 1 : -1);
        expandCollapseImage.Rect.AnchoredPosition = new Vector2(423, value ? 0 : expandCollapseImage.Rect.Height);
        buttons.Rect!.AnchoredPosition = new Vector2(0, Top);
        showColorPicker(false);

        Json state = State;
        if (state.TextOf("expandChat") == (value ? "0" : "1"))
        {
            state["expandChat"] = value ? "1" : "0";
            SocketDataCommunication.Send("showHideChat", ("value", state.TextOf("expandChat")));
        }
    }

    public void setSize(int size)
    {
        m_size = size;
        Stretch();
        showHide(true);
    }

    protected override void Created()
    {
        Object.LocalScale = new Vector2(Scale);
        HoverArea area = Object.Add<HoverArea>();
        area.Entered.Add(() => isMouseOver = true);
        area.Left.Add(() => isMouseOver = false);

        chatImage = Object.Plate(BuiltInPictures.Get("Panels", "ChatLog.png"), (0, InputHeight), default, name: "ChatBkg");
        mask = chatImage.Object.Clip("chatFieldMasked", (8, 6), default);
        bar = Object.Bar((432, 36), height: 180);
        Transcript log = Transcript.On(mask, bar, style);
        chatImage.OnTap(log.HideMenu).ShowsPress = false;

        Object.Picture(Art("Input.png"), name: "Input.crn");
        InputField input = Object.Input((15, -2), (378, 30), style.Typed(), name: "text");
        Button(Object, "Stickers", (397, 2.4f), ToggleStickers);
        Button(Object, "Send", (422, 2), send);

        buttons = Object.Holder("buttons");
        expandCollapseImage = Button(buttons, "ExpandCollapse", (423, 0), () => showHide(!isShowed));
        Button(buttons, "Size", (392, 0), () => setSize(m_size == 1 ? 2 : 1));
        Button(buttons, "Theme", (362, 0), ToggleColorPicker);

        Connect(log, input, send);
        Stretch();
        showHide(State.TextOf("expandChat") == "1");
    }

    protected override void Update()
    {
        // The editor's buttons stand where the chat does, and a home that is being rearranged has no guests.
        float scale = RoomManager.instance is { inEditor: true } || !ChatMessages.PlaceHasChat ? 0 : Scale;
        if (Object.LocalScale.X != scale)
        {
            Object.LocalScale = new Vector2(scale);
        }

        // An empty log hides little of the room.
        chatImage.Color = Color.White.WithAlpha(Log!.Lines.Count > 0 ? 0.88f : 0.45f);

        // Return brings the caret here, unless it is busy in another field or something lies over the chat.
        if (Input.WasPressed(Key.Return) && !IsSomebodyTyping() && IsUncovered())
        {
            send();
        }
    }

    protected override void Destroyed() => isMouseOver = false;

    protected override void SendSticker(int number, string pack) => ChatMessages.SendSticker(number, pack, colorText, colorFirst: false);

    protected override void PlaceStickers(SceneObject panel) => panel.Rect!.AnchoredPosition = new Vector2(8, 32);

    protected override void PlaceColorPicker(SceneObject picker) => picker.Rect!.AnchoredPosition = new Vector2(137, Top + 3);

    protected override NicknameMenu AddMenu(SceneObject holder) => holder.Add<ChatMenu>();

    private static Image Button(SceneObject on, string name, Pair at, Action tap)
    {
        Image face = on.Picture(Art(name + ".png"), at, name: name + ".crn");
        face.OnTap(tap);
        return face;
    }

    // A field that Return has just closed with its window is still selected in that frame.
    private static bool IsSomebodyTyping() =>
        Interface.Selected is { } selected && (!selected.IsAlive || selected.Get<InputField>() is { ReadOnly: false });

    private bool IsUncovered() =>
        Interface.At(inputField.Object.ToWorld(inputField.Object.Rect!.Size / 2) * Object.Canvas!.ScaleFactor) is [var front, ..]
        && front == inputField.Object;

    private void Stretch()
    {
        float height = LogHeight * m_size;
        chatImage.Rect.Size = new Vector2(458, height);
        mask.Rect!.Size = new Vector2(422, height - 12);
        bar.Object.Rect!.Size = new Vector2(bar.Object.Rect.Width, height - 20);
    }
}
