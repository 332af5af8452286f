namespace Pelmora.Client;

/// <summary>Sells the player another nickname.</summary>
public sealed class ChangeNickname() : ChangeWindow("Nickname")
{
    internal const int LongestNickname = 14;

    protected override void Lay()
    {
        Heading("Change of nickname", y: 162);
        Label(T("Enter a new nickname"), (24, 116), (336, 40), Words with { Align = Alignment.MiddleLeft }, name: "desc");
        InputField inputField = Input((28, 78), (214, 30), new Lettering(21, Words.Color), LongestNickname, name: "nickname");
        inputField.Text = Me.Nickname;
        inputField.Focus();
        inputField.SelectAll();
        Answers("Change", () =>
        {
            if (Nicknames.IsNewOrTells(inputField.Text, Me.Nickname))
            {
                Offer("EditNickname.png", inputField.Text);
            }
        }, y: 16);
    }
}
