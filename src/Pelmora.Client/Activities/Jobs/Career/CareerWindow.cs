namespace Pelmora.Client;

/// <summary>The lettering and the buttons that the windows about professions share.</summary>
public abstract class CareerWindow : GameWindow
{
    private protected const float CaptionSize = 26;
    private protected const char NoBreak = '\u00A0';

    private protected static Lettering OnBlue(float size) =>
        new(size) { Spacing = 0.8f, Shadow = new Color(0.080f, 0.409f, 0.585f), Fits = true };

    /// <summary>What a change takes is told before the choice.</summary>
    private protected string WithPriceOfChange(string key) =>
        T(key).Replace("{0} ", Career.EarlyChange.Text + NoBreak, StringComparison.Ordinal);

    private protected Button YellowButton(string name, Pair at, string caption, Action tap) =>
        Button("YellowButtonTwo.png", at, caption, tap, new Lettering(CaptionSize, Ink.Brown) { Spacing = 0.6f }, name: name);
}
