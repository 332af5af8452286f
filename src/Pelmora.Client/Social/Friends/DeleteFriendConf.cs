namespace Pelmora.Client;

/// <summary>Asks whether a friend is really to be deleted. The deleting is up to the opener.</summary>
public sealed class DeleteFriendConf : GameWindow
{
    public readonly Signal deleteConfirmEvent = new();

    public string nickname = "";

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Panel("ConfirmationDeleteFriendWindow");

        // The answers hang below the panel, so its frame reaches further down than it does.
        Picture("Frame.png", at: (0, -48));
        var question = new Lettering(18, new Color(0.03297438f, 0.2169528f, 0.5377358f)) { Font = Lettering.Mono, Fits = true };
        Label($"{T("Do you really want to delete")} {nickname}?", at: (24, 38), size: (336, 70), question, name: "Notice");
        Answer("confirm", x: 37, T("Delete"), Confirm);
        Answer("cancel", x: 197, T("Cancel"), close);
    }

    private void Answer(string name, float x, string caption, Action tap)
    {
        var letters = new Lettering(27, new Color(0.3867925f, 0.1526539f, 0.02006942f));
        Button("YellowButtonTwo.png", at: (x, -10), caption, tap, letters, name: name).Object.LocalScale = new Vector2(0.7f);
    }

    private void Confirm()
    {
        close();
        deleteConfirmEvent.Raise();
    }
}
