namespace Pelmora.Client;

/// <summary>Asks a friend for a hobby material. Each friend can be asked once a day; until then it tells the time that is left.</summary>
public sealed class RequestConsumables : GameWindow
{
    public string userID = "";

    /// <summary>Chosen already: the request goes out as soon as the friend may be asked.</summary>
    public string thing = "";

    /// <summary>A request that lies two hours or more in the future is a wrong clock's, and doesn't count.</summary>
    private const int LongestLock = 93_600;

    private const double TimeoutSeconds = 10;
    private const float StripWidth = 566;
    private const float Pitch = 105;

    private static readonly string[] consumablesNames = ["C_Fur", "C_Glue", "C_Thread", "C_Cloth", "C_Rim", "C_Paint", "C_Nails"];

    private Json? whoRequested;
    private SceneObject strip = null!;
    private Button left = null!;
    private Button right = null!;

    private static float StripEnd => StripWidth + 5 - (Pitch * consumablesNames.Length);

    private long Remaining =>
        long.TryParse(whoRequested?.TextOf(GameManager.user_id), out long asked)
            && asked - GameManager.instance.m_time + ServerDate.SecondsInDay is var left and < LongestLock
            ? left
            : 0;

    protected override IEnumerator Build()
    {
        yield return Await(() => userID.Length > 0, TimeoutSeconds);
        OnData("successedGetWhoRequested",
            reply => whoRequested = Json.TryParse(reply.TextOf("whoRequested"), out Json? who) ? who : Json.Object());
        SocketDataCommunication.Send("getWhoRequested", ("userID", userID));

        // Without an answer the player may try: the server has the last word anyway.
        yield return Wait.Until(() => whoRequested is not null, TimeoutSeconds);
        long remaining = Remaining;
        if (remaining < 1 && thing.Length > 0)
        {
            Ask(thing);
            yield break;
        }

        yield return Panel("RequestConsumablesWindow");
        right = Arrow((695, 260), Pointing.Back, "ArrowBlue.png", name: "right").OnTap(() => SlideTo(StripEnd));
        left = Picture("ArrowBlue.png", at: (49, 260), name: "left").OnTap(() => SlideTo(0));
        left.Enable(false);
        strip = Holder(on: Clip(at: (120, 220), size: (StripWidth, 206), name: "consumablesMasked"), name: "consumablesContainer");
        foreach ((int place, string name) in consumablesNames.Index())
        {
            Image icon = Picture(Showcase.ThingPicture(name), at: (50 + (Pitch * place), 103), on: strip, name: name);
            icon.Rect.Pivot = Corner.Center;
            icon.Object.Add<Description>();
            icon.OnTap(() => Ask(name)).Enable(remaining < 1);
        }

        ShowWhole();
        var shadow = new Color(0.117257f, 0.5625448f, 0.8018868f);
        var letters = new Lettering(33) { Spacing = 0.8f, Shadow = shadow, ShadowAt = (3, -3), ShadowOnBothSides = true, Fits = true };
        string text = remaining < 1 ? T("descRequestCons2") : $"{T("descRequestCons")}\n{InWords(remaining)}";
        Label(text, at: (44, 40), size: (723, 155), letters, name: "desc");
        Cross(at: (746, 448));
    }

    private static string InWords(long seconds)
    {
        (double unit, string key) = seconds >= 3600 ? (3600, "h.") : seconds >= 60 ? (60, "m.") : (1, "s.");
        return $"{(long)Math.Round(seconds / unit, MidpointRounding.ToEven)} {T(key)}";
    }

    /// <summary>What the end of the shelf would cut is shown only while the things move past it.</summary>
    private void ShowWhole()
    {
        foreach (SceneObject thing in strip.Children)
        {
            float middle = strip.Rect!.AnchoredPosition.X + thing.Rect!.AnchoredPosition.X;
            float reach = thing.Rect.Width / 2;
            thing.ActiveSelf = middle >= reach && middle <= StripWidth - reach;
        }
    }

    private void SlideTo(float x)
    {
        foreach (SceneObject thing in strip.Children)
        {
            thing.ActiveSelf = true;
        }

        RectTransform rect = strip.Rect!;
        Tweens.Start(
            TweenKey("strip"), rect.AnchoredPosition, new Vector2(x, 0), 0.2, Ease.CubicOut, at => rect.AnchoredPosition = at,
            ShowWhole, this);
        left.Enable(x < 0);
        right.Enable(x > StripEnd);
    }

    private void Ask(string wanted)
    {
        QuestEvents.Report($"ask{wanted}Action");
        SocketMultiplayer.Send("requestCons", ("userID", userID), ("consumableName", wanted), ("nickname", Me.Nickname));
        close();
    }
}
