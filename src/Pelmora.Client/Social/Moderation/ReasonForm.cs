namespace Pelmora.Client;

/// <summary>A form about one player: reasons to tick, a comment, and a button that stays pale until the form can be sent.</summary>
public abstract class ReasonForm : GameWindow
{
    public string complaintID = "";
    public string complaintNickname = "";

    protected readonly Json complaits = Json.Object();

    private const int RowStep = 40;

    private Button sendButton = null!;

    protected abstract IReadOnlyList<string> complaintTypes { get; }

    protected virtual bool IsComplete => complaintID != "" && complaits.Count > 0;

    /// <summary>Null if the server still considers the one before.</summary>
    protected abstract Request? Send();

    protected IWaitable ForOpener() => Wait.Until(() => complaintID != "", 5);

    /// <summary>The heading, the reasons from <paramref name="firstRow"/> downwards, and beside them whom it is about.</summary>
    protected void AskForReasons(string heading, float headingY, float firstRow)
    {
        var look = new Lettering(25, Ink.Navy) { Fits = true };
        Label(T(heading), (150, headingY), (450, 50), look, name: "label");
        float y = firstRow;
        foreach (string reason in complaintTypes)
        {
            Tick(false, (31, y), box => setCheckBoxShow(reason, box), name: "checkBoxShow");
            Label(Reasons.Text(reason), (76, y), (450, RowStep), look with { Align = Alignment.MiddleLeft }, name: reason);
            y -= RowStep;
        }

        Label(complaintNickname, (552, y + RowStep + 4), (180, 30), new Lettering(20, Ink.Cocoa) { Fits = true }, name: "nickname");
    }

    protected InputField CommentField(float y, float height, string hint = "")
    {
        InputField field = Input((36, y), (700, height), ModerationText.Typed(18), ModerationText.LongestComment, hint, name: "comment");
        (field.Multiline, field.HintOnlyOnce) = (true, true);
        return Watched(field);
    }

    /// <summary>Lets the button follow what is typed into a field.</summary>
    protected InputField Watched(InputField field)
    {
        field.Changed.Add(_ => ShowIfComplete());
        return field;
    }

    /// <summary>The last step of a layout: from here on the form can be sent or closed.</summary>
    protected void Finish(string caption, float crossY)
    {
        Cross((705, crossY));
        sendButton = Button("YellowButtonTwo.png", (269, 10), T(caption), SendAndClose, name: "send");
        ShowIfComplete();
    }

    private void setCheckBoxShow(string reason, TickBox box)
    {
        if (box.IsOn)
        {
            complaits[reason] = "1";
        }
        else
        {
            complaits.Remove(reason);
        }

        ShowIfComplete();
    }

    private void ShowIfComplete() => sendButton.Enable(IsComplete);

    private void SendAndClose()
    {
        if (Send() is not null)
        {
            close();
        }
    }
}
