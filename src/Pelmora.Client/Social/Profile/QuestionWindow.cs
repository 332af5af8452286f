namespace Pelmora.Client;

/// <summary>A small window above the profile: a heading, a question, and two buttons of which the right one cancels.</summary>
public abstract class QuestionWindow : GameWindow
{
    protected static readonly Lettering Words = new(25, new Color(0.072f, 0.460f, 0.660f)) { Fits = true };

    protected override float Shade => 0;

    protected void Heading(string key, float y) =>
        Label(T(key), (70, y), (244, 40), new Lettering(25) { Shadow = Ink.Shadow, Fits = true }, name: "label");

    protected void Answers(string key, Action agree, float y)
    {
        var letters = new Lettering(25, new Color(0.377f, 0.130f, 0.005f));
        Button("YellowButtonTwo.png", (38, y), T(key), agree, letters, name: "agree").Object.LocalScale = new Vector2(0.7f);
        Button("YellowButtonTwo.png", (196, y), T("Cancel"), close, letters, name: "cancel").Object.LocalScale = new Vector2(0.7f);
    }
}
