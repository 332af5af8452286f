namespace Pelmora.Client;

/// <summary>
/// What the two chats share: the lines of the place, the nickname menu, stickers and the choice of a colour. A line of the
/// player's own shows when it comes back from the server, like everybody's.
/// </summary>
public abstract class ChatWindow : Component
{
    private const int LongestStickerName = 12;

    private SceneObject? stickers;
    private SceneObject? colorPicker;

    /// <summary>Null as long as the chat isn't built; lines that come before are dropped.</summary>
    internal Transcript? Log { get; private set; }

    protected InputField inputField { get; private set; } = null!;

    protected bool isStickerShowed => stickers.Exists();

    /// <summary>The colour that the player has picked for this chat, if any.</summary>
    protected abstract Color? PickedColor { get; set; }

    public void addText(string nickname, string id, string textValue, string serverTime, string color) =>
        Log?.Add(ChatLine.From(nickname, id, serverTime, color) with { Text = ChatLine.Sanitize(textValue) });

    public void AddSticker(string nickname, string id, string sticker, string serverTime, string color, string stickersName) =>
        Log?.Add(ChatLine.From(nickname, id, serverTime, color) with
        {
            Sticker = ChatLine.Sanitize(sticker, LongestStickerName),
            Pack = stickersName,
        });

    public virtual void ShowStickers(bool value, string stickersName)
    {
        stickers?.Destroy();
        stickers = value ? StickerPanel.Build(Object, stickersName, number => ChooseSticker(number, stickersName), ChangePack) : null;
        if (stickers is not null)
        {
            showColorPicker(false);
            PlaceStickers(stickers);
        }
    }

    /// <summary>Colours come with a subscription; one that was picked outlives it.</summary>
    public void showColorPicker(bool show)
    {
        colorPicker?.Destroy();
        colorPicker = null;
        if (show && !Subscription.IsActive)
        {
            Notices.Show("colorPickerChat");
        }
        else if (show)
        {
            ShowStickers(false, "");
            colorPicker = Object.Plate(BuiltInPictures.Get("Panels", "WhitePanel.png"), default, (220, 170), name: "colorPicker").Object;
            SceneObject area = colorPicker.Holder("picker", (14, 16));
            area.Rect!.Size = new Vector2(192, 140);
            ColorPicker picker = area.Add<ColorPicker>();
            picker.Color = PickedColor ?? ChatLine.DefaultColor;
            picker.Changed.Add(colorChangedHandler);
            PlaceColorPicker(colorPicker);
        }
    }

    /// <summary>A picture of the chats' own sheet.</summary>
    internal static Sprite? Art(string name) => Shared.Sheet("ChatGui")?[name];

    /// <summary>Puts log and input line to work.</summary>
    private protected void Connect(Transcript log, InputField input, Action send)
    {
        Log = log;
        log.NicknameClicked.Add(click => ShowMenu(click.Line, click.Depth));
        inputField = input;
        input.Limit = ChatMessages.LongestText;
        input.Changed.Add(_ => ColorInput());
        ColorInput();
        input.Submitted.Add(_ => send());

        this.OnMultiplayer("incomingText", message => Hear(message, isSticker: false));
        this.OnMultiplayer("incomingSticker", message => Hear(message, isSticker: true));
        this.OnMultiplayer(ChatMessages.ChatIsOff, notice => addText("", "", ChatMessages.WhyChatIsOff(notice), "", ""));
    }

    /// <summary>The language, or the place, may have changed since the chat was made.</summary>
    protected void ShowHint()
    {
        inputField.ReadOnly = !ChatMessages.PlaceHasChat;
        inputField.Hint = Shared.Text(inputField.ReadOnly ? "ChatIsElsewhere" : "ChatHint");
    }

    protected void ToggleStickers()
    {
        if (ChatMessages.PlaceHasChat)
        {
            ShowStickers(!isStickerShowed, State.TextOf("stickersName"));
        }
        else
        {
            Notices.Show("ChatIsElsewhere");
        }
    }

    protected void ToggleColorPicker() => showColorPicker(!colorPicker.Exists());

    protected abstract void SendSticker(int number, string pack);

    protected abstract void PlaceStickers(SceneObject panel);

    protected abstract void PlaceColorPicker(SceneObject picker);

    protected abstract NicknameMenu AddMenu(SceneObject holder);

    private void Hear(Json message, bool isSticker)
    {
        (string nickname, string id, string time, string color) =
            (message.TextOf("nickname"), message.TextOf("id"), message.TextOf("serverTime"), message.TextOf("color"));
        if (ChatMessages.IsMuted(id))
        {
            return;
        }

        if (isSticker)
        {
            AddSticker(nickname, id, message.TextOf("sticker"), time, color, message.TextOf("stickersName", "RedPanda"));
        }
        else
        {
            addText(nickname, id, message.TextOf("text"), time, color);
        }
    }

    private void ShowMenu(ChatLine line, float depth)
    {
        // A double click would close the menu again, or mute somebody by a button that has come under the pointer.
        TapGuard.Lay(Log!.Object);
        if (Log.HasMenu)
        {
            Log.HideMenu();
            return;
        }

        NicknameMenu menu = AddMenu(Object.Holder("menu", corner: Corner.TopLeft));
        (menu.userID, menu.nickname, menu.serverTime) = (line.ID, line.Nickname, line.ServerTime);
        Log.ShowMenu(menu.Object, depth);
    }

    private void ChooseSticker(int number, string pack)
    {
        if (ChatMessages.PlaceHasChat)
        {
            SendSticker(number, pack);
        }

        ShowStickers(false, pack);
        inputField.Focus();
    }

    private void ChangePack(string pack)
    {
        State["stickersName"] = pack;
        ShowStickers(true, pack);
    }

    private void colorChangedHandler(Color color)
    {
        PickedColor = color;
        ColorInput();
    }

    /// <summary>The player types in the colour that the others will see; the hint is pale.</summary>
    private void ColorInput() =>
        inputField.Label!.Color = (PickedColor ?? ChatLine.DefaultColor).WithAlpha(inputField.Text.Length > 0 ? 1 : 0.5f);
}
