namespace Pelmora.Client;

/// <summary>Boxes near the top of the screen that wait for an answer or a tap: what others ask of the player, and what they did.</summary>
internal sealed class RequestBoxes(GUIManager manager, SceneObject notifications)
{
    private const float AreaWidth = 435;
    private const float AreaHeight = 147;

    // Below the icons of the upper edge. A box that hangs in its middle still lies wholly on the screen.
    private readonly SceneObject notificationsCenterArea = Area(notifications);

    /// <summary>What another player did or asks. The kind decides on the picture, the buttons and what they send.</summary>
    public void Show(string text, string type, string userID)
    {
        Sounds.Play("notificationBig");
        Image box = Box(Corner.TopCenter, 1.5f);
        Label label = Fill(box, Icon(type, userID), text);
        if (type != "requestMatchThreeGame")
        {
            box.OnTap(() => Close(box)).ShowsPress = false;
        }

        string? accept = type switch
        {
            "addFriend" => "confirmAddFriend",
            "requestMatchThreeGame" => "createMatchThreeGame",
            "engagement" or "wedding" => "wedding",
            _ => null,
        };
        if (accept is not null)
        {
            Buttons(box, () => Answer(accept, userID), () => Answer(type switch
            {
                "addFriend" => "denyAddFriend",
                "requestMatchThreeGame" => "denyMatchThreeGame",
                _ => "denyWedding",
            }, userID));
        }
        else if (!type.StartsWith("congrat", StringComparison.Ordinal))
        {
            TakeRoom(label);
        }
    }

    /// <summary>Somebody offers a trade.</summary>
    public void ShowExchange(string receiverID, string receiverName)
    {
        Sounds.Play("notificationBig");
        Image box = Box(Corner.Center, 1);
        LocalizationManager texts = LocalizationManager.instance;
        string offers = texts.Contains("offersExchange") ? " " + texts.GetLocalizedValue("offersExchange") : " предлагает обмен";
        Fill(box, Pieces()?["Exchange.png"], receiverName + offers);
        box.OnTap(() => Close(box)).ShowsPress = false;
        Buttons(
            box,
            () =>
            {
                Answer("acceptedExchange", receiverID);
                if (manager.Open("Exchange") is Exchange window)
                {
                    window.receiverID = receiverID;
                    window.receiverName = receiverName;
                }
            },
            () => Answer("denyExchange", receiverID));
    }

    /// <summary>A gift came in.</summary>
    public void ShowGift(string text, string consumable)
    {
        Image box = Box(Corner.Center, 1);
        Atlas? things = AssetsManager.instance.ParseAtlas("ConsumablesTexture", "ConsumablesXml");
        Label label = Fill(box, things?[consumable + ".png"], text, 0.8f);
        TakeRoom(label);
        box.OnTap(() => Close(box)).ShowsPress = false;
    }

    private static SceneObject Area(SceneObject notifications)
    {
        SceneObject area = notifications.Holder("notificationsCenterArea", (0, -120), Corner.TopCenter);
        area.Rect!.Size = new Vector2(AreaWidth, AreaHeight);
        return area;
    }

    private static Atlas? Pieces() => AssetsManager.instance.ParseAtlas("GUIElementsTexture", "GUIElementsXml");

    private static Sprite? Icon(string type, string userID)
    {
        string? name = type switch
        {
            "addFriend" or "requestMatchThreeGame" => "AddFriend",
            "engagement" or "successfullEngagement" => "Engagement",
            "wedding" or "successfullWedding" => "Wedding",
            "valentine" => "Valentine",
            "divorce" or "denyWedding" or "denyFriend" or "disconnected" => "Deny",
            "upRelationships" => "Relationships" + Level(userID),
            _ => null,
        };
        return name is null ? null : Pieces()?[name + ".png"];
    }

    private static int Level(string userID) =>
        GameManager.initializationData.Find("relationships", userID) is { } level ? (int)Math.Floor(level.Double) : 1;

    private static void Answer(string command, string userID)
    {
        var answer = new Json { { "command", command }, { "userID", userID } };
        if (command == "denyWedding")
        {
            answer["nickname"] = GameManager.initializationData.TextOf("nickname");
        }

        SocketMultiplayer.SendJson(answer);
    }

    private static void Close(Image box) => box.Alive()?.Object.Destroy();

    private static Label Fill(Image box, Sprite? icon, string text, float scale = 1)
    {
        box.Object.Picture(icon, (-104, 0), Corner.Center, "icon").Object.LocalScale = new Vector2(scale, scale);
        return box.Object.Text(text, (95, -14), (185, 35), Toasts.Letters, Corner.TopLeft, "notificationTextGO");
    }

    /// <summary>Without buttons the text has the whole height, in whose middle it stands.</summary>
    private static void TakeRoom(Label label)
    {
        label.Rect.AnchoredPosition = new Vector2(95, -14);
        label.Rect.Size = new Vector2(185, 70);
        label.Fit();
    }

    private static void Buttons(Image box, Action accept, Action refuse)
    {
        Choice("accept", "AcceptNotif.png", 105, "Accept", accept);
        Choice("deny", "DenyNotif.png", 204, "Refuse", refuse);

        void Choice(string name, string sprite, float x, string caption, Action act)
        {
            Image button = box.Object.Picture(Pieces()?[sprite], (x, 4), name: name);
            button.Object.Text(LocalizationManager.instance.GetLocalizedValue(caption), default, (button.Rect.Width - 10, 35), new Lettering(15) { Spacing = 0.7f, Fits = true }, Corner.Center, name + "Text");
            Display.OnTap(button, () =>
            {
                act();
                Close(box);
            });
        }
    }

    private Image Box(Vector2 corner, float scale)
    {
        string name = $"Notification{++Toasts.counterNotifications}";
        Image box = notificationsCenterArea.Picture(Pieces()?["Notification.png"], corner == Corner.Center ? (0, 100) : default, corner, name);
        box.Object.LocalScale = new Vector2(scale, scale);
        Tweens.Start(name + "_moving", new Vector2(0, 100), Vector2.Zero, 0.15, Ease.CubicOut, place => box.Rect.AnchoredPosition = place, owner: box);
        return box;
    }
}
