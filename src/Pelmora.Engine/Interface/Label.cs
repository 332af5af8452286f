namespace Pelmora.Engine;

/// <summary>A copy of the letters behind them.</summary>
public readonly record struct Shadow(Vector2 Offset, Color Color);

/// <summary>A text in a box, drawn literally. Lines that don't fit the height vanish unless it may overflow.</summary>
public sealed class Label : Graphic
{
    private TextLayout? layout;
    private TextLayout? seen;
    private float layoutWidth;
    private float seenHeight;

    public string Text { get; set => Set(ref field, value); } = "";

    /// <summary>Font, size, alignment, line spacing. Its width is the box's.</summary>
    public TextStyle Style { get; set => Set(ref field, value); } =
        new(Font.Load("Fonts/peace_sans"), 20) { Alignment = Alignment.MiddleCenter };

    /// <summary>Breaks lines at the box's width.</summary>
    public bool Wraps { get; set; } = true;

    /// <summary>Shows lines beyond the box's height too.</summary>
    public bool Overflows { get; set; }

    /// <summary>Drawn first to last, then the text itself.</summary>
    public List<Shadow> Shadows { get; } = [];

    /// <summary>How much of their distance the shadows keep, for letters that were made smaller.</summary>
    public float ShadowScale { get; set; } = 1;

    /// <summary>The height that the whole text needs at the box's width; exact at once, also for hidden texts.</summary>
    public float PreferredHeight => Layout().Size.Y;

    /// <summary>The width of the text if no line were broken.</summary>
    public float PreferredWidth => TextLayout.Create(Text, Style with { Width = null }).Size.X;

    /// <summary>The field that edits this text decides which part of it is seen.</summary>
    internal InputField? Field { get; set; }

    public override void Draw(Painter painter)
    {
        InputField? field = Field.Alive();
        TextLayout shown = field?.View.Shown ?? Seen();
        Vector2 corner = CornerOf(shown.Size);
        field?.DrawSelection(painter);
        foreach (Shadow shadow in Shadows)
        {
            painter.Text(shown, corner + (shadow.Offset * ShadowScale), shadow.Color.WithAlpha(shadow.Color.A * Color.A));
        }

        painter.Text(shown, corner, ShownColor);
        field?.DrawCaret(painter);
    }

    internal TextLayout Layout()
    {
        float width = Wraps ? Rect.Width : 0;
        if (layout is null || layoutWidth != width)
        {
            layout = TextLayout.Create(Text, Style with { Width = Wraps ? width : null });
            layoutWidth = width;
            seen = null;
        }

        return layout;
    }

    /// <summary>The upper left corner of a text of this size, aligned in the box.</summary>
    internal Vector2 CornerOf(Vector2 size) => Rect.LowerLeft + ((Rect.Size - size) * Style.Alignment.Fraction()) + new Vector2(0, size.Y);

    private void Set<T>(ref T kept, T value)
        where T : IEquatable<T>
    {
        if (!kept.Equals(value))
        {
            kept = value;
            layout = null;
        }
    }

    /// <summary>The lines that fit the box.</summary>
    private TextLayout Seen()
    {
        TextLayout whole = Layout();
        if (Overflows || whole.LineCount == 1)
        {
            return whole;
        }

        if (seen is null || seenHeight != Rect.Height)
        {
            seenHeight = Rect.Height;
            seen = whole.Lines(0, whole.LinesIn(seenHeight)).Text;
        }

        return seen;
    }
}
