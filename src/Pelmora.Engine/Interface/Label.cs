using System.Numerics;

namespace Pelmora.Engine;

/// <summary>A copy of the letters behind them.</summary>
public readonly record struct Shadow(Vector2 Offset, Color Color);

/// <summary>A text in a box, drawn literally. Lines that don't fit the height vanish unless it may overflow.</summary>
public sealed class Label : Graphic
{
    private TextLayout? layout;
    private float layoutWidth;
    private string text = "";
    private TextStyle style = new(Font.Load("Fonts/peace_sans"), 20) { Alignment = Alignment.MiddleCenter };

    public string Text
    {
        get => text;
        set
        {
            if (text != value)
            {
                text = value;
                layout = null;
            }
        }
    }

    /// <summary>Font, size, alignment, line spacing. Its width is the box's.</summary>
    public TextStyle Style
    {
        get => style;
        set
        {
            if (style != value)
            {
                style = value;
                layout = null;
            }
        }
    }

    /// <summary>Breaks lines at the box's width.</summary>
    public bool Wraps { get; set; } = true;

    /// <summary>Shows lines beyond the box's height too.</summary>
    public bool Overflows { get; set; }

    /// <summary>Drawn first to last, then the text itself.</summary>
    public List<Shadow> Shadows { get; } = [];

    /// <summary>The height that the whole text needs at the box's width; exact at once, also for hidden texts.</summary>
    public float PreferredHeight => Layout().Size.Y;

    /// <summary>The width of the text if no line were broken.</summary>
    public float PreferredWidth => TextLayout.Create(text, style with { Width = null }).Size.X;

    public override void Draw(Painter painter) => throw new NotImplementedException();

    internal TextLayout Layout()
    {
        float width = Wraps ? Rect.Width : 0;
        if (layout is null || layoutWidth != width)
        {
            layout = TextLayout.Create(text, style with { Width = Wraps ? width : null });
            layoutWidth = width;
        }

        return layout;
    }
}
