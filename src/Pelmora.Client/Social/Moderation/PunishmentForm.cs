namespace Pelmora.Client;

/// <summary>A moderator's form: for what, for how long, and a word to the punished player.</summary>
public abstract class PunishmentForm(PunishmentForm.Kind kind) : ReasonForm
{
    private InputField inputFieldDays = null!;
    private InputField inputFieldHours = null!;
    private InputField inputFieldMinutes = null!;
    private InputField inputFieldComment = null!;

    protected override float Shade => 0;

    protected override IReadOnlyList<string> complaintTypes => kind.Reasons;

    protected override bool IsComplete => base.IsComplete && Seconds > 0 && inputFieldComment.Text != "";

    /// <summary>Null while a field holds no number.</summary>
    private int? Seconds => (Count(inputFieldDays) * 86400) + (Count(inputFieldHours) * 3600) + (Count(inputFieldMinutes) * 60);

    protected override IEnumerator Build()
    {
        yield return ForOpener();
        yield return Panel(kind.Panel);
        AskForReasons($"Indicate the reason for the {kind.Command}", kind.HeadingY, kind.FirstRow);
        Label(T("CommentForPlayer"), (36, 267), (490, 20), ModerationText.Printed(14, Alignment.MiddleLeft));
        inputFieldComment = CommentField(y: 158, height: 104);
        inputFieldDays = Duration("Days", x: 114);
        inputFieldHours = Duration("Hours", x: 367);
        inputFieldMinutes = Duration("Minutes", x: 622);
        Finish(kind.Caption, kind.CrossY);
    }

    protected override Request? Send() => SocketMultiplayer.Ask(
        kind.Command, ("userID", complaintID), ("nickname", complaintNickname), (kind.Command + "Time", Seconds ?? 0),
        ("reason", complaits), ("comment", inputFieldComment.Text));

    private static int? Count(InputField field) =>
        field.Text == "" ? 0 : int.TryParse(field.Text, System.Globalization.CultureInfo.InvariantCulture, out int count) ? count : null;

    private InputField Duration(string unit, float x)
    {
        Label(T(unit), (x - 100, 88), (90, 50), ModerationText.Printed(20, Alignment.MiddleRight));
        InputField field = goPanel!.Input((x, 86), (120, 56), new Lettering(25, Ink.Navy), limit: 4, name: $"inputText{unit}GO");
        field.Accepts = (before, letter) => char.IsAsciiDigit(letter) || (letter == '-' && before == "");
        return Watched(field);
    }

    /// <summary>All in which a ban's form and a mute's differ.</summary>
    public sealed record Kind(string Command, string Caption, string Panel,
        IReadOnlyList<string> Reasons, float HeadingY, float FirstRow, float CrossY);
}
