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
        if (Partner.Own is not { } partner)
        {
            close();
            yield break;
        }

        Heading("Divorce", y: 173);
        string name = partner.Nickname.Length > 0 ? " " + partner.Nickname : "";
        Label($"{T("Do you really want to divorce a player")}{name}?", (24, 72), (336, 92), Words, name: "desc");
        Answers("Divorce", () => SocketMultiplayer.Ask("divorce"), y: 22);
    }
}
