namespace Pelmora.Client;

/// <summary>Asks for the password of a locked place, and asks the server for the place again. Travelling there closes it.</summary>
public sealed class PasswordLocation : GameWindow
{
    public string locationName = "";
    public string locationID = "";

    /// <summary>"location" or "room".</summary>
    public string locationType = "";

    private const double SecondsForOpener = 5;

    private static readonly Lettering typed =
        new(21, new Color(0.04512284f, 0.4030446f, 0.735849f, 1)) { Font = Lettering.Mono, Bold = true };

    private InputField inputField = null!;

    protected override IEnumerator Build()
    {
        if (!IsAddressed())
        {
            yield return Wait.Until(IsAddressed, SecondsForOpener);
        }

        yield return Panel("PasswordWindow");
        Lettering heading = CreateLocation.Heading;
        Label(T("This location is password protected"), at: (11, 122), size: (260, 62),
            heading with { Size = 19, Align = Alignment.UpperCenter },
            name: "passwordDescText");
        Label(T("Enter password"), at: (11, 116), size: (260, 40), heading with { Size = 23 }, name: "enterPasswordDescText");
        inputField = Input(at: (29, 87), size: (231, 30), typed, CreateLocation.LongestText, name: "inputGO");
        inputField.Hidden = true;
        inputField.Submitted.Add(_ => Submit());
        inputField.Focus();
        Button("YellowButtonTwo.png", at: (66, 23), T("Enter"), Submit,
            new Lettering(27, Ink.Cocoa), name: "enter").Object.LocalScale = new Vector2(0.7f);
        Cross(at: (258, 184));

        bool IsAddressed() => locationName != "" || locationID != "" || locationType != "";
    }

    private void Submit()
    {
        string password = inputField.Text;
        if (password.Length == 0)
        {
            Notices.Show("Enter password");
        }
        else
        {
            Places.Unlock(locationType, locationName, locationID, password);
        }
    }
}
