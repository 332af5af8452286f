namespace Pelmora.Client;

/// <summary>Asks whether the effect on the avatar shall end.</summary>
public sealed class DeleteEffectConfirmation : GameWindow
{
    /// <summary>The effect's name.</summary>
    public string actualEffect = "";

    protected override IEnumerator Build()
    {
        yield return Wait.Until(() => actualEffect.Length > 0);
        yield return Panel("DeleteEffectWindow");
        Label(T("ConfirmDeleteEffect"), at: (24, 105), size: (404, 150), new Lettering(30) { Shadow = new Color(0.08f, 0.4094f, 0.5849f), Fits = true }, name: "desc");
        Button("YellowButtonTwo.png", at: (120, 29), T("Delete"), Delete, name: "deleteButton");
        Cross(at: (418, 250));
    }

    private void Delete()
    {
        Json state = GameManager.initializationData;
        SocketMultiplayer.Send(
            "deleteEffect",
            ("effectName", actualEffect),
            ("locationID", Whereabouts.ID),
            ("locationName", Whereabouts.Name),
            ("locationType", Whereabouts.Type));
        close();
    }
}
