namespace Pelmora.Client;

/// <summary>Asks before an engagement or a marriage is ended.</summary>
public sealed class Divorce : QuestionWindow
{
    protected override IEnumerator Build()
    {
        // If the partner was quicker, there is nothing left to ask.
        OnMultiplayer("successfullDivorce", _ => close());
        OnMultiplayer("divorce", _ => close());
        yield return Panel("DivorceWindow");
        if (State.Find("wedding") is not { IsArray: true, Count: > 0 } couple)
        {
            close();
            yield break;
        }

        string partner = couple.Count > 2 ? " " + couple[2].Text : "";
        Heading("Divorce", y: 173);
        Label($"{T("Do you really want to divorce a player")}{partner}?", (24, 72), (336, 92), Words, name: "desc");
        Answers("Divorce", () => SocketMultiplayer.Send("divorce"), y: 22);
    }
}
