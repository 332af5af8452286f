namespace Pelmora.Client;

/// <summary>Terms of service: the player accepts them and the privacy policy. It stays until the server has confirmed it.</summary>
public sealed class AcceptanceOfConditions : GameWindow
{
    private static readonly Color ink = new(0.067f, 0.322f, 0.482f);
    private static readonly Color link = new(0.04743683f, 0.154722f, 0.7735849f);

    /// <summary>Language of the two documents, set by the opener.</summary>
    public string language = "none";

    /// <summary>Whatever else wants the player's eyes waits for it to close.</summary>
    public static bool IsOpen => Layer.Get<AcceptanceOfConditions>() is not null;

    private static SceneObject Layer => World.Find("AcceptanceOfConditionsContainer")!;

    /// <summary>Opens the window in front of everything but errors, unless it is open already.</summary>
    public static void Open()
    {
        if (!IsOpen)
        {
            Layer.Add<AcceptanceOfConditions>().language = GameManager.language;
        }
    }

    protected override IEnumerator Build()
    {
        yield return Panel("AcceptanceOfConditions");
        OnData("successfullyAcceptanceOfConditions", _ => close());
        Button("YellowButtonTwo.png", (0, -120), T("Accept"), Accept,
            new Lettering(26, new Color(0.5529412f, 0.227451f, 0.04313726f)), Corner.Center, name: "Accept");
        Label("Pelmora", (0, 175), (545, 60), new Lettering(29, ink), Corner.Center, name: "title");
        Link("TermsOfService", 119);
        Label(T("and"), (0, 86), (500, 38), new Lettering(24, ink), Corner.Center, name: "desc");
        Link("PrivacyPolicy", 55);
        Label(T("AcceptanceOfConditionsDesc"), (0, -24), (530, 80),
            new Lettering(23, ink) { Spacing = 0.7f, Fits = true }, Corner.Center, name: "desc");
    }

    private static void Accept() => SocketDataCommunication.Send("acceptanceOfConditions");

    private void Link(string document, float y)
    {
        Label text = Label(T(document), (0, y), (550, 38), new Lettering(27, link), Corner.Center, name: "desc");
        text.Object.Plain("underline", link, (0, -14), (text.PreferredWidth, 2), Corner.Center);
        text.TakesTaps = true;
        text.OnTap(() => Links.Open(
            $"{GameManager.secureType}://{GameManager.domain}/docs/{document}{(language == "ru" ? "RU" : "EN")}.html"));
    }
}
