namespace Pelmora.Engine;

/// <summary>
/// A field to type in: selection by mouse and keyboard, clipboard, key repeat, scrolling when the text is longer than the box. Its
/// text is drawn by the label on its object (or below it).
/// </summary>
public sealed class InputField : Component
{
    private string text = "";

    public string Text
    {
        get => text;
        set
        {
            if (text != value)
            {
                text = value;
                Changed.Raise(text);
            }
        }
    }

    /// <summary>Shown while nothing was typed yet. With <see cref="HintOnlyOnce"/> it doesn't come back after the first edit.</summary>
    public string Hint { get; set; } = "";

    public bool HintOnlyOnce { get; set; }

    /// <summary>The most letters; 0 for any number.</summary>
    public int Limit { get; set; }

    public bool Multiline { get; set; }

    public bool ReadOnly { get; set; }

    /// <summary>Shows dots.</summary>
    public bool Hidden { get; set; }

    /// <summary>Lets only some letters in; none takes all.</summary>
    public Func<string, char, bool>? Accepts { get; set; }

    public Color CaretColor { get; set; } = Color.Black;

    public Color SelectionColor { get; set; } = new(0.4f, 0, 1, 0.2f);

    /// <summary>The label that shows the text.</summary>
    public Label? Label { get; set; }

    /// <summary>Raised on every change, by typing or by code, when the text differs.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>Return in a field of one line.</summary>
    public Signal<string> Submitted { get; } = new();

    public bool IsFocused => Interface.Selected == Object;

    public void Focus() => Interface.Select(Object);
}
