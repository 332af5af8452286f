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
        Label(T("ChatLogTitle"), (215, 586), (320, 44), ModerationText.Printed(25, Alignment.MiddleCenter), name: "title");
        chatLog = Tag().Replace(chatLog, "");

        // The field is as high as its text, and the list moves it. The reported line is among the last.
        ScrollList list = Scrolling((36, 32), (Width, 535)).Bar();
        Lettering look = ModerationText.Typed(18);
        float[] heights = [.. chatLog.Split('\n').Select(line => TextLayout.Create(line, look.Style with { Width = Width }).Size.Y)];
        float height = heights.Sum() + look.Size;
        SceneObject paper = list.Add(height).Object;
        float y = height;
        foreach (float[] lines in heights.Chunk(2))
        {
            paper.Plain("stripe", Color.Hex(0xE6F6FD), (0, y - lines[0]), (Width, lines[0]));
            y -= lines.Sum();
        }

        paper.ReadOnlyText(chatLog, default, (Width, height), look, "log", multiline: true).Hint = T("NothingWasSaid");
        list.ScrollTo(list.End);
    }

    [GeneratedRegex(@"\ <\w+\>")]
    private static partial Regex Tag();
}
