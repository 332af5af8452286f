namespace Pelmora.Client;

/// <summary>
/// The display as it is built for one place: what stands where, and what a tap on it does. Places count in units of the layer, whose
/// height is at least 600, from the corner that the element hangs from.
/// </summary>
internal sealed class Display(GUIManager manager, string mode)
{
    public const float BalanceSize = 16;

    public static readonly Color Plum = new(0.2353f, 0.0118f, 0.4431f);
    public static readonly Color Sea = new(0.1126f, 0.2873f, 0.434f);

    /// <summary>What the display covers at the sides and at the upper edge, as parts of the view.</summary>
    public static readonly Vector2 CoveredAbove = new(0.17f, 0.21f);

    private static readonly Color green = new(0.0449f, 0.9151f, 0);
    private static readonly Color crimson = new(1, 0, 0.2365f);
    private static readonly Vector2 tl = Corner.TopLeft;
    private static readonly Vector2 tr = Corner.TopRight;
    private static readonly Vector2 bl = Corner.BottomLeft;
    private static readonly Vector2 br = Corner.BottomRight;

    private readonly SceneObject root = manager.gui;
    private readonly Json state = State;
    private readonly DatedOffers offers = new(GameManager.instance.m_time);
    private Image? calendar;
    private Image? questBook;
    private Image? questMark;

    public Label? m_diamondsText { get; private set; }

    public Label? m_goldCoinsText { get; private set; }

    public NeedsStrip? foodStrip { get; private set; }

    public NeedsStrip? talkStrip { get; private set; }

    public NeedsStrip? soapStrip { get; private set; }

    public NeedsStrip? gameStrip { get; private set; }

    /// <summary>The mark on the calendar while a gift waits in it.</summary>
    public Image? exclamation { get; private set; }

    public float Width => root.Rect!.Width;

    /// <summary>Marks the calendar once its gift is due; the mark goes with the gift.</summary>
    public void MarkCalendar() => exclamation = Mark(calendar, exclamation, CalendarEntries.HasGift, (46.6f, 0));

    /// <summary>Marks the quest book until it has been opened once, and while a quest in it can be handed in.</summary>
    public void MarkQuests()
    {
        bool isDue = Quests.IsUnread || QuestKind.All.Any(static kind => kind.Listed.Any(static quest => quest.IsDone));
        questMark = Mark(questBook, questMark, isDue, (-8, 0));
    }

    public void Build()
    {
        foreach (SceneObject old in root.Children.ToArray())
        {
            if (old.Name != "Chat")
            {
                old.Destroy();
            }
        }

        Picture("LanguagesIcon", tr, (-257, -25), opens: "LanguagesSelect").Object.Add<Description>();
        Templates.Create("Prefabs/SettingsPanel", root);
        SceneObject avatarsContainer = root.Holder("avatarsContainer", (301, 0));

        UpperLeft();
        offers.Build(this);
        Tools();
        UpperRight();
        LowerLeft();
        LowerRight(avatarsContainer);
    }

    /// <summary>A picture of the display; a tap on it opens a window.</summary>
    public Image Picture(
        string name, Vector2 corner, Pair at, string? opens = null, string? sprite = null, SceneObject? on = null)
    {
        Image image = (on ?? root).Picture(Shared.Art(sprite ?? (name + ".png")), at, corner, name);
        if (opens is not null)
        {
            image.OnTap(() => GUIManager.Open(opens));
        }

        return image;
    }

    /// <summary>The coloured words below an icon, on a dark plate within <paramref name="size"/> unless the icon brings its own.</summary>
    public static void Caption(
        Image icon, string name, string key, Pair at, Pair size, Color shadow, Color? color = null, bool plate = true)
    {
        var letters = new Lettering(17, color ?? green)
        {
            Spacing = 0.6f, Shadow = shadow, ShadowAt = (1, -1), ShadowOnBothSides = true, Fits = true,
        };
        Label label = icon.Object.Text(Shared.Text(key), at, (size.X - (2 * Backing.Margin), size.Y), letters, Corner.BottomCenter, name);
        if (plate)
        {
            Backing.Lay(label, "DarkTag.png", rim: 3.5f);
        }
    }

    private void UpperLeft()
    {
        if (mode is "Guest" or "inLocation" or "Lumko")
        {
            Image home = Picture("ToHome", tl, (36, -140));
            home.OnTap(Places.AskHome);
            home.Object.Add<Description>();
        }

        Image vip = Picture("VIP", tl, (24, -5), opens: "VIPBuyShop");
        Label vipTime = Countdown(vip, "vipTimeTextGO", (-24, -23));

        Image top = Picture("Top", tl, (121, -12), opens: "TopPlayers");
        Caption(top, "topText", "TopPlayers", (0, 4), (77, 23), Plum, plate: false);

        Image subscribes = Picture("Subscribes", tl, (236, -17), opens: "Subscribes");
        Caption(subscribes, "subscriptionsText", "Subscriptions", (0, -18), (118, 50), Plum);
        Label subscriptionTime = Countdown(subscribes, "subscriptionTimeTextGO", (-38, -29));

        manager.Countdowns.Attach(vipTime, subscriptionTime);
        manager.Countdowns.SetVip(Vip.End);
        if (Subscription.IsBought)
        {
            manager.Countdowns.SetSubscription(state.LongOf("active_simple_sub_time"));
        }
    }

    private void Tools()
    {
        if (mode == "Player")
        {
            Picture("HomeSettings", br, (-12, 194), opens: "HomeKick").Object.Add<Description>();
        }

        if (state.TextOf("adminRights") is "admin" or "moderator")
        {
            Picture("Administration", br, (-100, 203), opens: "Administration", sprite: "Stamp.png");
        }

        if (mode == "inLocation" && state.Has("youOwner"))
        {
            Picture("HomeSettings", br, (-12, 194), opens: "LocationKick").Object.Add<Description>();
        }

        Atlas? mobileGUIAtlas = Shared.Sheet("MobileGUI");
        Image chat = root.Picture(mobileGUIAtlas?["ChatMobile.png"], (33, 160), bl, "ChatIcon");
        Caption(chat, "chatText", "chat", (0, -30), (103, 50), Plum);
        chat.OnTap(manager.ToggleChat);
    }

    private void UpperRight()
    {
        calendar = Picture("Calendar", tr, (-176, -15), opens: "CalendarEntries");
        calendar.Object.Add<Description>();
        MarkCalendar();

        m_diamondsText = Balance((-41, -23), "BalanceDiamonds", "diamonds");
        Picture("Diamond", tr, (-117, -20));
        Picture("AddValuteDiamonds", tr, (-16, -20), opens: offers.DiamondsShop);

        m_goldCoinsText = Balance((-41, -67), "BalanceGold", "goldCoins");
        Picture("GoldCoin", tr, (-126, -64));
        Picture("AddValuteGold", tr, (-16, -64), opens: "GoldCoinsShop");
    }

    private void LowerLeft()
    {
        SceneObject panel = Picture("LeftBkg", bl, (0, 0)).Object;
        foodStrip = Need(panel, "Hunger", (133, 65), "FoodStrip", (168, 73), "food");
        talkStrip = Need(panel, "Talking", (133, 95), "TalkStrip", (168, 103), "talk");
        soapStrip = Need(panel, "Hygiene", (133, 4), "SoapStrip", (168, 13), "soap");
        gameStrip = Need(panel, "Entertainment", (133, 34), "GameStrip", (168, 42), "game");

        questBook = Book(panel, "Quests", (23, 83.3f), "Quests", "questsTextGO", "Quests", (13, 2));
        Book(panel, "Profile", (14, 48.4f), "Profile", "profileTextGO", "Profile", (22, 0));
        Book(panel, "Notebook", (20, 10.2f), "FriendsList", "friendsListTextGO", "Friends", (16, 2));
        MarkQuests();
    }

    private void LowerRight(SceneObject avatarsContainer)
    {
        // Counted from the right edge, so that they stay with it while the window is drawn wider.
        Image rightBkg = Picture("RightBkg", bl, (-168, 0));
        Image locations = Picture("Locations", bl, (-122.6f, 51.3f), opens: "Locations");
        locations.Object.Add<Description>();
        rightBkg.Rect.Anchor = locations.Rect.Anchor = br;
        new ArcMenu(rightBkg, mode).generateMainRightIcons();

        var friends = new FriendsStrip(manager, avatarsContainer);
        Image left = Picture("AvaArrowsBkg", bl, (301, 0));
        left.Object.LocalScale = new Vector2(-1, 1);
        left.OnTap(friends.leftAvatars).Object.Add<Quiet>();
        friends.generateAvatars(0);
        Picture("AvaArrowsBkg", bl, ((friends.countAvas * FriendsStrip.Pitch) + 301, 0)).OnTap(friends.rightAvatars)
            .Object.Add<Quiet>();
    }

    private static Image? Mark(Image? button, Image? mark, bool isDue, Pair at)
    {
        if (isDue)
        {
            return mark.Alive() ?? button.Alive()?.Object.Animated("Exclamation", "Exclamation", at, framerate: 24, name: "Exclamation");
        }

        mark.Alive()?.Object.Destroy();
        return null;
    }

    private static Label Countdown(Image icon, string name, Pair at) =>
        Backing.Lay(icon.Object.Text("", at, (144, 30), new Lettering(16, crimson), name: name), "LightTag.png");

    private Label Balance(Pair at, string name, string key)
    {
        Image plate = Picture("ValuteBkg", tr, at);
        return plate.Object.Text(state.TextOf(key), (29, 3), (68, 25),
            new Lettering(BalanceSize) { Align = Alignment.MiddleRight, Fits = true }, name: name);
    }

    private NeedsStrip Need(SceneObject panel, string icon, Pair at, string name, Pair stripAt, string need)
    {
        Picture(icon, bl, at, on: panel).Object.Add<Description>();
        NeedsStrip strip = panel.Holder(name, stripAt).Add<NeedsStrip>();
        strip.Object.Add<Description>().Of = icon;
        strip.StartRoutine(strip.setCount(state.Find("needs")?.IntOf(need) ?? 0));
        return strip;
    }

    private Image Book(SceneObject panel, string name, Pair at, string window, string textName, string key, Pair textAt)
    {
        Image book = Picture(name, bl, at, opens: window, on: panel);
        var letters = new Lettering(15) { Shadow = Color.Black.WithAlpha(0.8f), ShadowAt = (1.2f, -1.2f), Fits = true };

        // Between the icon and the rounded end.
        book.Object.Text(Shared.Text(key), (textAt.X + 16, textAt.Y), (68, 30), letters, name: textName);
        return book;
    }
}
