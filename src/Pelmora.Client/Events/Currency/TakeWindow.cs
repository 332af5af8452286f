using System.Globalization;

namespace Pelmora.Client;

/// <summary>A festival's gift: one coin for each friend who plays, now and then. It shows the state of the moment it opens.</summary>
public abstract class TakeWindow(TakeSettings settings) : GameWindow
{
    internal const int MostFriends = 40;

    /// <summary>What a long line leaves free on each side.</summary>
    private const float Margin = 62;

    private int countTakeValute;

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        // The first of the friends is the mascot.
        int friends = GameManager.socialFriends.Count - 1;
        countTakeValute = Math.Min(friends, MostFriends);
        OnData(settings.Reply, incomingData);
        if (settings.ButtonSheet is { } buttons)
        {
            yield return OpenSheet(buttons, "//GUIElements//" + buttons);
        }

        Pair plain = (settings.CloseAt.X + 60, settings.Title.At.Y + settings.Title.Size.Y + 20);
        yield return Panel(settings.Panel, settings.Sheet, $"//Windows//{settings.Sheet}Atlas", plain);
        Sheet(EventPurse.SpareSheet);
        if (settings.IsAnimated && Sheet(settings.Sheet) is { } frames)
        {
            Juggler.instance.add(new JugglerData(imagePanel!, frames, settings.Panel + ".png", framerate: 2, id: settings.Panel));
        }

        long left = EventPurse.TimeOf(settings.Members.Time) - GameManager.instance.m_time;
        Image take = Picture("Take.png", settings.TakeAt);
        string caption = T("Take") + settings.TakeBreak + Amount(countTakeValute);
        Pair room = (MathF.Max(100, take.Rect.Width - 30), 70);
        Label(caption, settings.TakeShift, room, settings.Take.On(HasPlainPanel), Corner.Center, take, "takeText");
        take.OnTap(Take).Enable(left < 1);

        Label(settings.Title.Text, settings.Title.At, settings.Title.Size, settings.Title.Look.On(HasPlainPanel), name: "title");
        AddLines(friends, left);
        if (settings.Banner is { } banner)
        {
            yield return OpenSheet(banner, $"//Windows//{banner}Atlas");
            Sheet("UniversalShop");
            Picture(banner + "Mini.png", (39, 332), name: "banner");
            Picture("EventShopUnivShadow.png", (39, 345));
        }

        Button("Close.png", settings.CloseAt, close);
    }

    private static string Fill(string sentence, params object[] values) => string.Format(CultureInfo.InvariantCulture, sentence, values);

    private void AddLines(int friends, long left)
    {
        string balance = Amount(EventPurse.Read(settings.Members.Balance), settings.FixedWords?.Balance);
        string worth = Amount(countTakeValute, settings.FixedWords?.Friends);
        (float x, float y) = settings.LinesAt;
        Line("balance", Fill(T("Ваш текущий баланс: {0}"), balance), (x, y), settings.Sizes.Balance);
        Line("friends", Fill(T("У вас {0} друзей = {1}"), friends, worth), (x, y - 39), settings.Sizes.Friends);
        Line("limit", Fill(T("(Максимум 40 друзей, 1 друг = 1 {0})"), settings.LimitWord), (x, y - 74), settings.Sizes.Limit);
        if (left > 0)
        {
            string time = Duration.ToTheMinute(left);
            Line("wait", Fill(T("Можно забрать через {0}"), time), settings.WaitAt, settings.Sizes.Wait, settings.WaitInk);
        }
    }

    private void Line(string name, string text, Pair at, float size, Color? ink = null) =>
        Label(text, (at.X + Margin, at.Y + 10), (575 - (2 * Margin), 40),
            (settings.Lines with { Size = size, Color = ink ?? settings.Lines.Color }).On(HasPlainPanel), name: name);

    private string Amount(int count, string? word = null) =>
        Fill("{0} {1}", count, word ?? GameManager.instance.pluralForm(count, settings.Words.One, settings.Words.Few, settings.Words.Many));

    private void Take()
    {
        if (countTakeValute > 0)
        {
            SocketDataCommunication.Ask(settings.Command, ("countValute", countTakeValute));
        }
    }

    private void incomingData(Json reply)
    {
        Notices.ShowText($"{T("YouGot")} {Amount(countTakeValute)}");
        close();
    }
}
