/*
 * Shows links to two documents and a button that accepts them. Open adds the window to its
 * container and then sets language. Accept only sends the command; the window closes when the
 * server's confirmation reaches the handler that Build registers.
 */
namespace Pelmora.Client;

/// <summary>Lets the player accept the terms of service and the privacy policy. It stays until the server has confirmed it.</summary>
public sealed class AcceptanceOfConditions : GameWindow
{
    private static readonly Color ink = new(0.067f, 0.322f, 0.482f);
    private static readonly Color link = new(0.04743683f, 0.154722f, 0.7735849f);

    /// <summary>Language of the two documents, set by the opener.</summary>
    public string language = "none";

    /// <summary>Opens the window in front of everything but errors.</summary>
    public static void Open() =>
        World.Find("AcceptanceOfConditionsContainer")!.Add<AcceptanceOfConditions>().language = GameManager.language;

    protected override IEnumerator Build()
    {
        yield return Panel("AcceptanceOfConditions");
        // Registered before the button is drawn, so the handler is in place before a tap can cause
        // the reply.
        OnData("successfullyAcceptanceOfConditions", _ => close());
        SceneObject middle = Holder((0, 0), Corner.Center);
        Picture("YellowButtonTwo.png", (0, -120), Corner.Center, middle, "Accept").OnTap(Accept);
        Label(T("Accept"), (-4, -117), (300, 40), new Lettering(26, new Color(0.5529412f, 0.227451f, 0.04313726f)) { Spacing = 0.8f }, Corner.Center, middle, "accept");
        Label("Pelmora", (0, 142), (545, 60), new Lettering(29, ink), Corner.Center, middle, "title");
        Link("TermsOfService", 107, middle);
        Label(T("and"), (0, 80), (500, 38), new Lettering(27, ink), Corner.Center, middle, "desc");
        Link("PrivacyPolicy", 55, middle);
        Label(T("AcceptanceOfConditionsDesc"), (0, -24), (550, 121), new Lettering(27, ink) { Spacing = 0.7f, Fits = true }, Corner.Center, middle, "desc");
    }

    private static void Accept() => SocketDataCommunication.SendJson(new Json { { "command", "acceptanceOfConditions" } });

    /// <summary>
    /// The document's name serves as text key and as part of the address. "TermsOfService" opens
    /// TermsOfServiceRU.html for "ru" and TermsOfServiceEN.html for any other language, "none"
    /// included.
    /// </summary>
    private void Link(string document, float y, SceneObject on)
    {
        Label text = Label(T(document), (0, y), (550, 38), new Lettering(27, link), Corner.Center, on, "desc");
        text.TakesTaps = true;
        // The address is put together at the tap, so it uses the language that Open sets after
        // adding the window.
        text.OnTap(() => Desktop.OpenLink(
            $"{GameManager.secureType}://{GameManager.domain}/docs/{document}{(language == "ru" ? "RU" : "EN")}.html"));
    }
}
