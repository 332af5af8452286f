namespace Pelmora.Client;

/// <summary>Tells a banned player why and for how long. There is no way past it.</summary>
public sealed class YouHasBeenBanned : GameWindow
{
    /// <summary>Its names are the reasons' codes.</summary>
    public Json reason = new();
    public string comment = "";

    /// <summary>The ban's end in server seconds. A long ban ends later than 32 bits can say.</summary>
    public long time;

    protected override bool HasWayOut => false;

    protected override IEnumerator Build()
    {
        yield return Panel("NotificationBackground");
        Line("label", T("youHasBeenBanned"), 60, 144, 100, Alignment.MiddleCenter);
        Line("time", Duration.InFull(time - GameManager.instance.m_time), 60, 40, 100, Alignment.MiddleCenter);
        Line("reason", Reasons.Line(T("Reason") + ":", reason), 30, -79, 116, Alignment.UpperCenter);
        Line("comment", comment.Length > 0 ? $"{T("Comment")}: {comment}" : "", 30, -255, 227, Alignment.UpperCenter);
    }

    private void Line(string name, string text, float size, float y, float height, Alignment align) => Label(
        text, (0, y), (1000, height),
        new Lettering(size) { Spacing = 0.7f, Align = align, Shadow = Ink.Shadow, ShadowAt = (5, -5), Fits = true },
        Corner.Center, name: name);
}
