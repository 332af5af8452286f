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
    private const float InputTop = 137;

    private static readonly Vector2 Reference = new(2560, 1440);
    private static readonly TranscriptStyle Style = new(FontSize: 45, StickerScale: 1.5f, MenuHeight: 480);

    private Image chatBkg = null!;
    private Image inputBkg = null!;
    private SceneObject mask = null!;
    private ScrollBar scrollbarChat = null!;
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
        MobileChat chat = Canvas.Create("MobileChat", Order, Reference).Add<MobileChat>();
        chat.Object.ActiveSelf = false;
        return chat;
    }

    public void Toggle()
    {
        Object.ActiveSelf = !Object.ActiveSelf;
        if (Object.ActiveSelf)
        {
            ResizeChat();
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
        chatBkg = Plate("MenuPanel.png", (Margin, InputTop), "chatBkg");
        mask = Object.Clip("chatMasked", (Margin + 40, InputTop + 36), default);
        scrollbarChat = Scroller.NewBar(Object, (-Margin - 46, InputTop + 40), height: 0, Corner.BottomRight);
        scrollbarChat.Object.LocalScale = new Vector2(Enlarged);
        Transcript log = Transcript.On(mask, scrollbarChat, Style);
        chatBkg.OnTap(log.HideMenu).ShowsPress = false;

        inputBkg = Plate("ChatInput.png", (Margin, 16), "inputBkg");
        InputField input = Object.Input((Margin + 40, 24), default, Style.Letters(ChatLine.DefaultColor) with { Align = Alignment.MiddleLeft }, name: "text");
        Button("ChatColour.png", (-Margin - 240, 20), Corner.BottomRight, "colorButton", ToggleColorPicker);
        Button("ChatStickers.png", (-Margin - 120, 20), Corner.BottomRight, "stickersButton", ToggleStickers);
        Button("ChatSend.png", (-Margin, 20), Corner.BottomRight, "sendButton", Send);
        Button("ChatClose.png", (-Margin + 10, -Margin + 10), Corner.TopRight, "closeButton", Toggle);
        Connect(log, input, Send);
    }

    protected override void Update()
    {
        if (dimension != Object.Rect!.Size)
        {
            ResizeChat();
        }

        // The caret comes back after a click elsewhere on the panel.
        if (Input.WasPressed(Key.Return) && !inputField.IsFocused && Interface.At(Screen.Size / 2) is [var front, ..] && front.Canvas == Object.Canvas)
        {
            Send();
        }
    }

    protected override void SendSticker(int number, string pack) => ChatMessages.SendSticker(number, pack, colorText, colorFirst: true);

    protected override void PlaceStickers(SceneObject panel) => Place(panel, (-263, 150));

    protected override void PlaceColorPicker(SceneObject picker) => Place(picker, (-228, 150));

    protected override NicknameMenu AddMenu(SceneObject holder) => holder.Add<MobileChatMenu>();

    private static void Place(SceneObject panel, Spot at)
    {
        panel.Rect!.Hang(Corner.BottomRight).AnchoredPosition = at;
        panel.LocalScale = new Vector2(3);
    }

    private void ResizeChat()
    {
        dimension = Object.Rect!.Size;
        var room = new Vector2(dimension.X - (2 * Margin), dimension.Y - InputTop - Margin);
        chatBkg.Rect.Size = room / Enlarged;
        mask.Rect!.Size = room - new Vector2(150, 72);
        scrollbarChat.Object.Rect!.Size = new Vector2(scrollbarChat.Object.Rect.Width, (room.Y - 150) / Enlarged);
        inputBkg.Rect.Size = new Vector2(room.X - 360, 111) / Enlarged;
        inputField.Object.Rect!.Size = new Vector2(room.X - 440, 95);
    }

    private Image Plate(string picture, Spot at, string name)
    {
        Image plate = Object.Plate(BuiltInPictures.Get("Panels", picture), at, default, name: name);
        plate.Object.LocalScale = new Vector2(Enlarged);
        return plate;
    }

    private void Button(string picture, Spot at, Vector2 corner, string name, Action tap)
    {
        Image face = Object.Picture(BuiltInPictures.Get("Panels", picture), at, corner, name);
        face.Rect.Size = new Vector2(104);
        face.OnTap(tap);
    }
}
