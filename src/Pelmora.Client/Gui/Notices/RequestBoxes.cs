namespace Pelmora.Client;

/// <summary>
/// Boxes near the top of the screen that wait for an answer or a tap: what others ask of the player, and what they did. One is shown at a
/// time, the oldest first, so that nobody accepts what they couldn't read. An offer that has ended takes its box along.
/// </summary>
internal sealed class RequestBoxes(GUIManager manager, SceneObject notifications)
{
    /// <summary>In the corner beside an open window, the large chat, a ring of icons or a room that is being arranged.</summary>
    private const float SizeAside = 0.75f;

    private const string Trade = "startExchange";
    private const string Duel = "requestMatchThreeGame";
    private const string Couple = "requestEngagementWedding";

    private static readonly Dictionary<string, Kind> kinds = new(StringComparer.Ordinal)
    {
        ["addFriend"] = new("AddFriend", "addFriendRequest", "confirmAddFriend", "denyAddFriend", "friendWasAdded"),
        ["requestMatchThreeGame"] = new("AddFriend", Duel, "createMatchThreeGame", "denyMatchThreeGame"),
        ["engagement"] = new("Engagement", Couple, "wedding", "denyWedding", "successfullEngagement"),
        ["wedding"] = new("Wedding", Couple, "wedding", "denyWedding", "successfullWedding"),
        ["successfullEngagement"] = new("Engagement"),
        ["successfullWedding"] = new("Wedding"),
        ["valentine"] = new("Valentine"),
        ["divorce"] = new("Deny"),
        ["denyWedding"] = new("Deny"),
        ["denyFriend"] = new("Deny"),
        ["disconnected"] = new("Deny", "disconnected"),
        ["worldCannotSave"] = new(null, "worldCannotSave"),
    };

    private readonly SceneObject notificationsCenterArea = notifications.Holder("notificationsCenterArea");

    private Image? wayBack;

    /// <summary>The one in view; after it has gone, the one that was in view last.</summary>
    private RequestBox? shown;

    /// <summary>What another player did or asks. The kind decides on the picture, the buttons and what they send.</summary>
    public void Show(Func<string> text, string type, string userID)
    {
        if (type == "reconnect")
        {
            OfferWayBack(text);
            return;
        }

        Kind kind = type == "upRelationships" ? new Kind($"Relationships{Friend.LevelOf(userID)}") : kinds.GetValueOrDefault(type);
        if (kind.Offer is not null && Stands(kind.Offer, userID))
        {
            return;
        }

        Image box = Box(Corner.TopCenter, 1.5f, closesByTap: kind.Offer != Duel);
        Fill(box, kind.Icon is null ? null : Shared.Art(kind.Icon + ".png"), text, asks: kind.Accept is not null);
        if (kind is { Accept: not null, Refuse: { } refuse })
        {
            Buttons(box, () => Answer(kind.Accept, userID), () => Answer(refuse, userID));
        }

        box.Object.Get<RequestBox>()!.Outcome = kind.Outcome;
        Appear(box, kind.Offer, userID);
    }

    /// <summary>Somebody offers a trade.</summary>
    public void ShowExchange(string receiverID, string receiverName)
    {
        if (Stands(Trade, receiverID))
        {
            return;
        }

        Image box = Box(Corner.Center, 1);
        Fill(box, Shared.Art("Exchange.png"), () => $"{receiverName} {Shared.Text("предлагает обмен")}", asks: true);
        Buttons(box, Accept, () => Answer("denyExchange", receiverID));
        Appear(box, Trade, receiverID);

        void Accept()
        {
            Answer("acceptedExchange", receiverID);
            Exchange.Begin(receiverID, receiverName);
        }
    }

    /// <summary>A gift came in.</summary>
    public void ShowGift(Func<string> text, string consumable)
    {
        Atlas? things = Shared.Sheet("Consumables");
        Sprite? gift = things?[consumable + ".png"];
        float scale = gift is null ? 1 : MathF.Min(0.8f, 58 / MathF.Max(gift.Size.X, gift.Size.Y));
        Image box = Box(Corner.Center, 1);
        Fill(box, gift, text, asks: false, scale);
        box.Object.Get<RequestBox>()!.IsLoud = false;
        Appear(box);
    }

    public void End(string offer, string userID) => Close(box => (box.Offer, box.UserID) == (offer, userID));

    public void EndAnswered(string outcome, string userID) => Close(box => (box.Outcome, box.UserID) == (outcome, userID));

    /// <summary>Puts all texts into the language of now.</summary>
    public void Translate()
    {
        foreach (SceneObject box in notificationsCenterArea.Children)
        {
            box.Get<RequestBox>()!.Translate();
        }
    }

    /// <summary>Nobody trades or duels with somebody who is elsewhere.</summary>
    public void EndMeetings() => Close(static box => box.Offer is Trade or Duel);

    /// <summary>
    /// Boxes take taps, so they stand where they cover no button that can be used. They wait while a game is played or a shift is worked,
    /// and behind a loading screen, where nobody can read them.
    /// </summary>
    public void KeepClear()
    {
        IReadOnlyList<SceneObject> boxes = notificationsCenterArea.Children;
        if (boxes.Count == 0)
        {
            shown = null;
            return;
        }

        // The large chat's lines begin at the left, and its cross is at the right.
        bool isOverChat = manager.mobileChat.Alive()?.Object.ActiveSelf == true;
        bool isAside = isOverChat || GameManager.instance.windowsGUI.Get<GameWindow>() is not null || ActionsManager.IsMenuOpen
            || RoomManager.instance is { inEditor: true };

        // Else below the icons of the upper edge, in an area as large as the largest box.
        RectTransform area = notificationsCenterArea.Rect!;
        area.Hang(isOverChat ? Corner.TopRight : isAside ? Corner.TopLeft : Corner.TopCenter);
        area.AnchoredPosition = isOverChat ? new Vector2(-46, -2) : isAside ? new Vector2(2, -2) : new Vector2(0, -124);
        area.Size = isAside ? new Vector2(290, 98) * SizeAside : new Vector2(435, 147);
        bool waits = GameWindow.IsPlaying || JobManager.instance is { doneJob: false } || LoadingManager.Instance is { Covers: true };
        RequestBox? first = waits ? null : boxes[0].Get<RequestBox>();
        bool isNext = shown is not null && shown != first;
        if (isNext)
        {
            shown.Alive()?.Hide();
        }

        shown = first;
        first?.Show(isAside ? SizeAside : null, boxes.Count - 1, isNext);
    }

    private static void Answer(string command, string userID)
    {
        var answer = new Json { { "command", command }, { "userID", userID } };
        if (command == "denyWedding")
        {
            answer["nickname"] = Me.Nickname;
        }

        SocketMultiplayer.SendJson(answer);
    }

    /// <summary>The text has all the room that the picture and the buttons leave, and gets smaller where it needs more.</summary>
    private static void Fill(Image box, Sprite? icon, Func<string> text, bool asks, float iconScale = 1)
    {
        box.Object.Picture(icon, (-104, 0), Corner.Center, "icon").Object.LocalScale = new Vector2(iconScale);
        float left = icon is null ? 14 : 84;
        Pair room = (273 - left, asks ? 47 : 72);
        Write(box, box.Object, text, (left, -13), room, Toasts.Letters, Corner.TopLeft, "notificationTextGO");
        if (!asks)
        {
            // News stays until it is tapped, anywhere. The cross only says so.
            box.Object.Picture(Shared.Art("Close.png"), (8, 8), Corner.TopRight, "cross").Object.LocalScale = new Vector2(0.55f);
        }
    }

    private static void Write(
        Image box, SceneObject on, Func<string> text, Pair at, Pair size, Lettering letters, Vector2 corner, string name)
    {
        Label label = on.Text(text(), at, size, letters with { Fits = true }, corner, name);
        box.Object.Get<RequestBox>()!.Translations.Add(() => label.Rewrite(text(), letters.Size));
    }

    private static void Buttons(Image box, Action accept, Action refuse)
    {
        Choice(box, "accept", "AcceptNotif.png", 105, "Accept", "addText", accept);
        Choice(box, "deny", "DenyNotif.png", 204, "Refuse", "denyText", refuse);
    }

    private static void Choice(Image box, string name, string sprite, float x, string caption, string textName, Action act)
    {
        Image button = box.Object.Picture(Shared.Art(sprite), (x, 4), name: name);
        Write(box, button.Object, () => Shared.Text(caption), (-1.5f, 2), (62, 35), new Lettering(15), Corner.Center, textName);
        button.OnTap(() =>
        {
            act();
            box.Object.Destroy();
        });
    }

    /// <summary>One such box at a time. It stays until the player asks for the way back, or has found another.</summary>
    private void OfferWayBack(Func<string> text)
    {
        wayBack.Alive()?.Object.Destroy();
        wayBack = Box(Corner.TopCenter, 1.5f, closesByTap: false);
        Fill(wayBack, Shared.Art("Deny.png"), text, asks: true);
        Choice(wayBack, "reconnect", "AcceptNotif.png", 142, "Reconnect", "reconnectText", static () => WayBack.instance.Take());

        // No answer reaches the others before.
        wayBack.Object.SetFirst();
        Appear(wayBack);
        if (!wayBack.Object.ActiveSelf)
        {
            // A game or a shift goes on without the others.
            Notices.Show("PlayOn");
        }

        SocketMultiplayer.instance.onOpen.Add(wayBack, wayBack.Object.Destroy);
    }

    /// <summary>
    /// Of a kind, each player has one box. A repeated request doesn't replace it: a new box takes no clicks at first, so it could never be
    /// answered.
    /// </summary>
    private bool Stands(string offer, string userID) => notificationsCenterArea.Children
        .Any(box => box.Get<RequestBox>() is { } standing && (standing.Offer, standing.UserID) == (offer, userID));

    /// <summary>Shows a box that is put together.</summary>
    private void Appear(Image image, string? offer = null, string userID = "")
    {
        RequestBox box = image.Object.Get<RequestBox>()!;
        (box.Offer, box.UserID) = (offer, userID);
        KeepClear();
    }

    private void Close(Predicate<RequestBox> ends)
    {
        foreach (SceneObject box in notificationsCenterArea.Children.Where(box => ends(box.Get<RequestBox>()!)).ToArray())
        {
            box.Destroy();
        }
    }

    private Image Box(Vector2 corner, float scale, bool closesByTap = true)
    {
        string name = $"Notification{++manager.counterNotifications}";
        Image box = notificationsCenterArea.Picture(Shared.Art("Notification.png"), default, corner, name);
        box.Object.Add<RequestBox>().Scale = scale;
        box.Object.ActiveSelf = false;
        if (closesByTap)
        {
            box.OnTap(box.Object.Destroy).ShowsPress = false;
        }

        return box;
    }

    /// <summary>A box's picture; for an offer the command that brings it, those behind its two buttons, and what a yes leads to.</summary>
    private readonly record struct Kind(
        string? Icon, string? Offer = null, string? Accept = null, string? Refuse = null, string? Outcome = null);
}
