namespace Pelmora.Client;

/// <summary>Asks whether the effect on the avatar shall end.</summary>
public sealed class DeleteEffectConfirmation : GameWindow
{
    /// <summary>The effect's name.</summary>
    public string actualEffect = "";

    protected override IEnumerator Build()
    {
        yield return Await(() => actualEffect.Length > 0);
        yield return Panel("DeleteEffectWindow");
        var question = new Lettering(30) { Shadow = new Color(0.08f, 0.4094f, 0.5849f), Fits = true };
        Label(T("ConfirmDeleteEffect"), at: (24, 105), size: (404, 150), question, name: "desc");
        Button("YellowButtonTwo.png", at: (120, 29), T("Delete"), Delete, new Lettering(26, Ink.Brown), name: "deleteButton");
        Cross(at: (418, 250));
    }

    private void Delete()
    {
        SocketMultiplayer.SendHere("deleteEffect", ("effectName", actualEffect));
        close();
    }
}
