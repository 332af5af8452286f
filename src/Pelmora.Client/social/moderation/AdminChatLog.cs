using System.Text.RegularExpressions;

namespace Pelmora.Client;

/// <summary>What was said around a complaint.</summary>
public sealed partial class AdminChatLog : GameWindow
{
    private const float Width = 658;

    public string chatLog = "";

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Panel("AdminChatLogWindow");
        Cross((705, 574));
        Label(T("ChatLogTitle"), (215, 586), (320, 44), Paperwork.Printed(25, Alignment.MiddleCenter), name: "title");
        chatLog = Tag().Replace(chatLog, "");

        // The field is as high as its text, and the list moves it. The reported line is among the last.
        ScrollList list = Scrolling((36, 32), (Width, 535)).Bar();
        Lettering look = Paperwork.Typed(18);
        float height = TextLayout.Create(chatLog, look.Style with { Width = Width }).Size.Y + look.Size;
        list.Add(height).Object.Record(chatLog, default, (Width, height), look, "log").Hint = T("NothingWasSaid");
        list.ScrollTo(list.End);
    }

    [GeneratedRegex(@"\ <\w+\>")]
    private static partial Regex Tag();
}
