namespace Pelmora.Client;

/// <summary>Offers the languages of the game. The server confirms the choice; only then do the texts change.</summary>
public sealed class LanguagesSelect : GameWindow
{
    private static readonly (string Name, string Label, string Code)[] options =
        [("English", "English", "en"), ("Russian", "Русский", "ru")];

    /// <summary>Raised with the code of the chosen language.</summary>
    public Signal<string> languageSelectedEvent { get; } = new();

    protected override float Shade => 0;

    protected override IEnumerator Build()
    {
        yield return Panel("WindowLanguage", "LanguagesGUI", "//GUIElements//LanguagesGUI");
        for (int i = 0; i < options.Length; i++)
        {
            (string name, string label, string code) = options[i];
            Button button = Button("ButtonLanguage.png", (30, 187 + (96 * i)), () => Choose(code), name: name);
            Picture(name + "Flag.png", (235, 11), on: button, name: "flag");
            Label(label, (5, 18), (228, 50), new Lettering(28, new Color(0.3103413f, 0.4056604f, 0)), on: button, name: name);
        }
    }

    private void Choose(string code)
    {
        close();
        languageSelectedEvent.Raise(code);
        if (State.Count > 0 && code != GameManager.language)
        {
            SocketDataCommunication.Send("setLanguage", ("language", code));
        }
    }
}
