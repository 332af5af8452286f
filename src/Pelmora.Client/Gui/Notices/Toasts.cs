namespace Pelmora.Client;

/// <summary>
/// Short notices in the lower right: a new one grows in below the others and pushes them up. Each goes after 10 s in sight or a tap.
/// </summary>
internal sealed class Toasts(GUIManager manager, SceneObject notifications)
{
    /// <summary>A notice whose upper edge is above this makes room for a new one.</summary>
    private const float Ceiling = 265;

    private const double SecondsInSight = 10;
    private const double SecondsToRead = 3;

    private static readonly Color blue = new(0.0635f, 0.557f, 0.7925f);

    /// <summary>Clear of the dial and the tools beside it, and above the friends and the room editor's buttons.</summary>
    private static readonly Vector2 besideDial = new(-205, 172);

    /// <summary>Above the buttons of a dialog or of the room editor, at the edge.</summary>
    private static readonly Vector2 overButtons = new(-2, 172);

    /// <summary>An open window takes the middle of the screen and shades the tools below it.</summary>
    private static readonly Vector2 inCorner = new(-2, 2);

    private readonly SceneObject notificationsArea = notifications.Holder("notificationsArea", default, Corner.BottomRight);
    private readonly List<Image> notificationsPool = [];

    /// <summary>The owner is at work on the floor, and each click is meant for it.</summary>
    private static bool IsFurnishing => RoomManager.instance is { inEditor: true };

    public static Lettering Letters { get; } = new(18, blue) { Spacing = 0.7f };

    /// <summary>The box behind notices and tooltips.</summary>
    public static Sprite Box => BuiltInPictures.Get("Panels", "Notice.png");

    public void Show(string text)
    {
        Sounds.Play("notificationSmall");
        KeepClear();
        string name = $"{++manager.counterNotifications}";
        Image box = notificationsArea.Plate(Box, default, (195, 35), Corner.BottomRight, name);
        Label label = box.Object.Text(text, (5, -10), (185, 35),
            Letters with { Shadow = Color.White.WithAlpha(0.7f), ShadowAt = (1, -1) }, Corner.TopLeft, "notificationGO");
        float height = label.PreferredHeight;
        label.Rect.Size = new Vector2(185, height);
        box.Rect.Size = new Vector2(195, height + 20);
        box.Rect.AnchoredPosition = new Vector2(0, -(height + 20));

        foreach (Image older in notificationsPool.ToArray())
        {
            if (!older.Exists() || older.Rect.AnchoredPosition.Y + older.Rect.Height > Ceiling)
            {
                Remove(older);
            }
        }

        notificationsPool.Add(box);
        foreach (Image shown in notificationsPool)
        {
            shown.Rect.AnchoredPosition += new Vector2(0, height + 20);
        }

        box.Object.LocalScale = Vector2.Zero;
        Tweens.Start(name + "_scale", Vector2.Zero, Vector2.One, 1.5, Ease.ElasticOut, scale => box.Object.LocalScale = scale, owner: box);
        box.OnTap(() => Remove(box)).ShowsPress = false;
        box.LetsWorldThrough = IsFurnishing;
        manager.StartRoutine(deleteNotification(box));
    }

    /// <summary>
    /// Notices take taps, so they stand where they cover no button that can be used. In the room editor they keep to the edge and take
    /// none that is meant for the room. One that lies over a button there goes by a tap, as everywhere, and leaves the button to the next.
    /// </summary>
    public void KeepClear()
    {
        bool isFurnishing = IsFurnishing;
        Vector2 place = isFurnishing ? overButtons
            : GameManager.instance.windowsGUI.Get<GameWindow>() is null ? besideDial
            : GameManager.instance.dialogsGUI.Children.Count > 0 ? overButtons : inCorner;
        if (notificationsArea.Rect is { } area && area.AnchoredPosition != place)
        {
            area.AnchoredPosition = place;
        }

        foreach (Image shown in notificationsPool)
        {
            shown.LetsWorldThrough = isFurnishing;
        }
    }

    private IEnumerator deleteNotification(Image box)
    {
        // Nobody can read it behind a loading screen. Once read, it doesn't come along: "you need skates here" isn't true elsewhere.
        double seen = 0;
        yield return Wait.Until(() =>
        {
            bool isCovered = LoadingManager.Instance is { Covers: true };
            seen += isCovered ? 0 : Frame.Delta;
            return seen >= (isCovered ? SecondsToRead : SecondsInSight);
        });
        Remove(box);
    }

    private void Remove(Image box)
    {
        box.Alive()?.Object.Destroy();
        notificationsPool.Remove(box);
    }
}
