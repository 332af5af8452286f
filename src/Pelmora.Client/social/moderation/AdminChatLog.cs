using System.Text.RegularExpressions;

namespace Pelmora.Client;

/// <summary>What was said around a complaint.</summary>
public sealed partial class AdminChatLog : GameWindow
{
    public string chatLog = "";

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Panel("AdminChatLogWindow");
        Cross((705, 574));
        Label(T("ChatLogTitle"), (215, 586), (320, 44), Paperwork.Printed(25, Alignment.MiddleCenter), name: "title");
        chatLog = Tag().Replace(chatLog, "");
        goPanel!.Record(chatLog, (36, 32), (680, 535), Paperwork.Typed(18), "log").Hint = T("NothingWasSaid");
    }

    [GeneratedRegex(@"\ <\w+\>")]
    private static partial Regex Tag();
}
