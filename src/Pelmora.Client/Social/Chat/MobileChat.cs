namespace Pelmora.Client;

/// <summary>
/// The talk of a place as a panel over the whole screen, opened from the display. It listens while it is hidden, and follows the
/// screen's size with all that was said and typed. There is no flood check here.
/// </summary>
public sealed class MobileChat : ChatWindow
{
    /// <summary>Above the display, below the windows that the nickname menu opens.</summary>
    private const int Order = 5;

    /// <summary>Rims and bar are drawn for the windows' layer, whose units are twice as large.</summary>
    private const float Enlarged = 2;

    private const float Margin = 24;
    private const float Inside = 64;
    private const float LogBottom = 190;
    private const float LogTop = 124;
    private const float ButtonSize = 104;
    private const float ButtonStep = 120;

    private static readonly Vector2 reference = new(2560, 1440);
    private static readonly TranscriptStyle style = new(FontSize: 45, StickerScale: 1.5f, MenuHeight: 480);

    private Image chatBkg = null!;
    private Image inputBkg = null!;
    private SceneObject mask = null!;
    private SceneObject paper = null!;
    private ScrollBar scrollbarChat = null!;
    private Label title = null!;
    private Label quiet = null!;
    private Vector2 dimension;

    internal static Color? colorText { get; set; }

    protected override Color? PickedColor
    {
        get => colorText;
        set => colorText = value;
    }

    /// <summary>A hidden panel on a layer of its own.</summary>
    public static MobileChat Create()
    {
        MobileChat chat = Canvas.Create("MobileChat", Order, reference).Add<MobileChat>();
        chat.Object.ActiveSelf = false;
        return chat;
    }

    public void Toggle()
    {
        Object.ActiveSelf = !Object.ActiveSelf;
        if (Object.ActiveSelf)
        {
            ResizeChat();
            ShowHint();
            title.Text = Shared.Text("chat");
            quiet.Text = Shared.Text("ChatIsQuiet");
            inputField.Focus();
        }
    }

    public void Send()
    {
        if (inputField.Text.Length > 0 && ChatMessages.PlaceHasChat)
        {
            ChatMessages.SendText(inputField.Text, colorText);
        }

        inputField.Text = "";
        inputField.Focus();
    }

    protected override void Created()
    {
        Object.Shade(Color.Black.WithAlpha(0.5f));
        chatBkg = Plate("MenuPanel.png", (Margin, Margin), "chatBkg");
        SceneObject plate = Object.Picture(Art("Title.png"), (0, -4), Corner.TopCenter).Object;
        plate.LocalScale = new Vector2(Enlarged);
        title = plate.Text("", (110, 2), (200, 42), new Lettering(26, Ink.Navy), name: "title");
        SceneObject picture = Object.Picture(Art("Quiet.png"), (0, 120), Corner.Center).Object;
        picture.LocalScale = new Vector2(Enlarged);
        quiet = picture.Text("", (0, -56), (600, 40), new Lettering(22, Ink.Cocoa), Corner.BottomCenter, "quiet");

        mask = Object.Clip("chatMasked", (Inside, LogBottom), default);
        Image print = mask.Picture(Art("ChatPaper.png"), default, Corner.Center);
        print.Color = Color.White.WithAlpha(0.45f);
        paper = print.Object;
        paper.LocalScale = new Vector2(2 * Enlarged);
        scrollbarChat = Object.Bar((-Inside, LogBottom), height: 0, Corner.BottomRight);
        scrollbarChat.Object.LocalScale = new Vector2(Enlarged);
        Transcript log = Transcript.On(mask, scrollbarChat, style);
        chatBkg.OnTap(log.HideMenu).ShowsPress = false;

        inputBkg = Plate("ChatInput.png", (Inside, Inside), "inputBkg");
        InputField input = Object.Input((Inside + 30, Inside + 5), default, style.Typed(), name: "text");
        Button("ChatColour.png", (-Inside - (2 * ButtonStep), Inside), Corner.BottomRight, "colorButton", ToggleColorPicker);
        Button("ChatStickers.png", (-Inside - ButtonStep, Inside), Corner.BottomRight, "stickersButton", ToggleStickers);
        Button("ChatSend.png", (-Inside, Inside), Corner.BottomRight, "sendButton", Send);
        Button("ChatClose.png", (-14, -14), Corner.TopRight, "closeButton", Toggle);
        Connect(log, input, Send);
    }

    protected override void Update()
    {
        if (dimension != Object.Rect!.Size)
        {
            ResizeChat();
        }

        quiet.Object.Parent!.ActiveSelf = Log!.Lines.Count == 0;
        paper.ActiveSelf = Log.Lines.Count > 0;

        // The caret comes back after a click elsewhere on the panel.
        if (Input.WasPressed(Key.Return) && !inputField.IsFocused && Interface.At(Screen.Size / 2) is [var front, ..]
            && front.Canvas == Object.Canvas)
        {
            Send();
        }
    }

    protected override void SendSticker(int number, string pack) => ChatMessages.SendSticker(number, pack, colorText, colorFirst: true);

    protected override void PlaceStickers(SceneObject panel) => Place(panel, (-263, LogBottom));

    protected override void PlaceColorPicker(SceneObject picker) => Place(picker, (-228, LogBottom));

    protected override NicknameMenu AddMenu(SceneObject holder) => holder.Add<MobileChatMenu>();

    private static void Place(SceneObject panel, Pair at)
    {
        panel.Rect!.Hang(Corner.BottomRight).AnchoredPosition = at;
        panel.LocalScale = new Vector2(3);
    }

    private void ResizeChat()
    {
        dimension = Object.Rect!.Size;
        Vector2 log = dimension - new Vector2(2 * Inside, LogBottom + LogTop);
        float inputWidth = log.X - (3 * ButtonStep);
        chatBkg.Rect.Size = (dimension - new Vector2(2 * Margin, 3 * Margin)) / Enlarged;
        mask.Rect!.Size = log - new Vector2(60, 0);
        scrollbarChat.Object.Rect!.Size = new Vector2(scrollbarChat.Object.Rect.Width, log.Y / Enlarged);
        inputBkg.Rect.Size = new Vector2(inputWidth, ButtonSize) / Enlarged;
        inputField.Object.Rect!.Size = new Vector2(inputWidth - 60, 95);
    }

    private Image Plate(string picture, Pair at, string name)
    {
        Image plate = Object.Plate(BuiltInPictures.Get("Panels", picture), at, default, name: name);
        plate.Object.LocalScale = new Vector2(Enlarged);
        return plate;
    }

    private void Button(string picture, Pair at, Vector2 corner, string name, Action tap)
    {
        Image face = Object.Picture(BuiltInPictures.Get("Panels", picture), at, corner, name);
        face.Rect.Size = new Vector2(ButtonSize);
        face.OnTap(tap);
    }
}
