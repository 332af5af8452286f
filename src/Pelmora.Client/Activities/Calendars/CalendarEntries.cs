namespace Pelmora.Client;

/// <summary>Daily gifts: a month of them, one for each day on which the player comes and puts a stamp.</summary>
public sealed class CalendarEntries : GameWindow
{
    private const int Columns = 8;

    private static readonly Color sea = new(0, 0.32f, 0.49f);
    private static readonly Lettering notes = new(25, Color.Hex(0x0A62C8)) { Fits = true };

    private SceneObject? currentCalendarIcon;
    private Label timeAndDescText = null!;
    private Button putStamp = null!;

    private static Json Months => State.Find("CalendarEntriesExtended") ?? Json.Object();

    private static Json Month => Months.Find("month" + State.TextOf("currentMonth")) ?? Json.Object();

    private static long SecondsLeft => ServerDate.SecondsInDay - (GameManager.instance.m_time - State.LongOf("timestampCalendar"));

    /// <summary>A full day has gone by since the last gift, and the next one waits: today's, or the one after it.</summary>
    internal static bool HasGift => (State.TextOf("takeGiftEntries") == "0" && SecondsLeft <= 0) || IsDayOver;

    /// <summary>
    /// The state is that of the sign-in. If a day has gone by since the stamp, the server has moved on to the next square.
    /// </summary>
    private static bool IsDayOver => State.TextOf("takeGiftEntries") == "1" && SecondsLeft <= 0 && Month.Count > 0;

    /// <summary>The stamp stands at once; the gift comes with the server's answer.</summary>
    public void putStampHandler()
    {
        if (currentCalendarIcon is null || SocketDataCommunication.Ask("takeGiftCalendarEntries") is not { } gift)
        {
            return;
        }

        gift.Else(_ => this.Alive()?.close());

        Stamp(currentCalendarIcon);
        currentCalendarIcon = null;
        State["timestampCalendar"] = GameManager.instance.m_time;
        State["takeGiftEntries"] = 1;
        ShowWhatIsDue();
    }

    protected override IEnumerator Build()
    {
        TurnPage();
        yield return Need(Month.Count > 0);
        yield return Panel("CalendarEntriesWindow");
        var gold = new Lettering(36, new Color(1, 0.794f, 0)) { Shadow = new Color(0.425f, 0.338f, 0), Fits = true };
        Label(T("CalendarEntries"), (254, 638), (330, 52), gold, name: "label");
        for (int day = 1; day <= Month.Count; day++)
        {
            AddSquare(day, Month.Find($"{day}") ?? Json.Object());
        }

        string month = $"{T("Now ")}{State.TextOf("currentMonth")}{T(" month out of ")}{Months.Count}";
        Label(month, (199, 170), (440, 48), new Lettering(30) { Shadow = sea, Fits = true }, name: "currentMonth");
        Label(T("WarningCalendar"), (150, 110), (540, 56), notes with { Size = 19, Spacing = 0.8f }, name: "warningText");
        timeAndDescText = Label("", (150, 64), (540, 44), notes, name: "takeDescText");
        putStamp = Button("PutStamp.png", (326, 14), T("Put a stamp"), putStampHandler,
            new Lettering(24) { Shadow = sea }, name: "putStamp");
        putStamp.Object.Add<Quiet>();
        Cross((791, 580));
        ShowWhatIsDue();

        // Today's arrow reaches into the row above.
        goPanel!.Find("calendarIcon" + State.TextOf("currentDay"))?.SetLast();
    }

    private static void TurnPage()
    {
        if (!IsDayOver)
        {
            return;
        }

        bool isMonthOver = State.IntOf("currentDay") >= Month.Count;
        State["takeGiftEntries"] = 0;
        State["currentDay"] = isMonthOver ? 1 : State.IntOf("currentDay") + 1;
        if (isMonthOver)
        {
            State["currentMonth"] = (State.IntOf("currentMonth") % Months.Count) + 1;
        }
    }

    private void ShowWhatIsDue()
    {
        timeAndDescText.Rewrite(
            SecondsLeft > 0
                ? T("You can pick up in: ") + Duration.ToTheMinute(SecondsLeft)
                : T("To pick up the reward, put a stamp"),
            notes.Size);
        putStamp.Enable(currentCalendarIcon is not null);
    }

    private void AddSquare(int day, Json gift)
    {
        Image square = Picture("CalendarIcon.png", default, name: $"calendarIcon{day}");
        float width = square.Rect.Width;
        (int row, int column) = Math.DivRem(day - 1, Columns);
        square.Rect.AnchoredPosition = new Vector2(46 + (column * (width - 2)), 503 - (row * width));
        Label($"{day}", (4, 66), (86, 30), 18, on: square, name: "day");
        AddMoney(square, gift.Find("goldCoins"), "BigGoldCoin.png", (26, 24), scale: 0.4f);
        AddMoney(square, gift.Find("diamonds"), "BigDiamond.png", (25, 24), scale: 0.5f);

        int today = State.IntOf("currentDay");
        if (gift.Find("clothes") is { } clothes)
        {
            AddClothes(square, clothes, isSecret: day > today);
        }

        string taken = State.TextOf("takeGiftEntries");
        if (day < today || (day == today && taken == "1"))
        {
            Stamp(square.Object);
        }

        if (day == today)
        {
            currentCalendarIcon = taken == "0" ? square.Object : null;
            Image arrow = square.Object.Animated("ArrowCalendar", "Arrow", (2, 70), framerate: 24);
            arrow.TakesTaps = false;
            arrow.Object.LocalScale = new Vector2(0.5f);
        }
    }

    private void AddMoney(Image square, Json? amount, string sprite, Pair at, float scale)
    {
        if (amount is not null)
        {
            Picture(sprite, at, on: square, name: "valute").Object.LocalScale = new Vector2(scale);
            Label(amount.Text, (5, 4), (85, 26),
                new Lettering(19, sea) { Outline = Color.White, Fits = true }, on: square, name: "valuteText");
        }
    }

    private void AddClothes(Image square, Json clothes, bool isSecret)
    {
        if (isSecret)
        {
            Picture("CalendarGift.png", (12, 8), on: square, name: "giftIcon").Object.LocalScale = new Vector2(0.78f);
        }
        else if (clothes.Find(Me.Gender) is { IsArray: true, Count: > 1 } item)
        {
            SceneObject frame = Clip((6, 6), (83, 60), on: square, name: "previewMasked");
            frame.ShowClothes(item[0].Text, item[1].Text);
        }
    }

    /// <summary>Nothing of what was there to be had looks out behind the stamp.</summary>
    private void Stamp(SceneObject square)
    {
        foreach (string gift in (string[])["valute", "valuteText", "giftIcon", "previewMasked"])
        {
            square.Find(gift)?.Destroy();
        }

        Picture("Stamp.png", (14, 3), on: square, name: "stamp");
    }
}
