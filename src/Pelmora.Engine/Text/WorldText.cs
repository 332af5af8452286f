namespace Pelmora.Engine;

/// <summary>A text in the world. A line is as high as character size times font size / 10 units.</summary>
public sealed class WorldText : Drawable
{
    private TextLayout? layout;

    public string Text { get; set => Change(ref field, value); } = "";

    public Font Font { get; set => Change(ref field, value); } = Font.Load("Fonts/peace_sans");

    public float FontSize { get; set => Change(ref field, value); } = 30;

    public float CharacterSize { get; set => Change(ref field, value); } = 0.1f;

    public bool Bold { get; set => Change(ref field, value); }

    public float LineSpacing { get; set => Change(ref field, value); } = 1;

    /// <summary>Which point of the text lies on the object's place, and how its lines stand to each other.</summary>
    public Alignment Anchor { get; set => Change(ref field, value); } = Alignment.MiddleCenter;

    public Color Color { get; set; } = Color.White;

    /// <summary>The size of the laid-out text in units, before scaling.</summary>
    public Vector2 Size => Layout().Size;

    public override (Vector2 From, Vector2 To) LocalBounds
    {
        get
        {
            Vector2 size = Size;
            Vector2 from = -size * Anchor.Fraction();
            return (from, from + size);
        }
    }

    /// <summary>Makes the letters smaller if the text is wider than this.</summary>
    public void Fit(float width)
    {
        if (Size.X > width)
        {
            FontSize *= width / Size.X;
        }
    }

    public override void Draw(Painter painter)
    {
        (Vector2 from, Vector2 to) = LocalBounds;
        painter.Text(Layout(), new Vector2(from.X, to.Y), Color);
    }

    private TextLayout Layout() => layout ??= TextLayout.Create(
        Text,
        new TextStyle(Font, CharacterSize * FontSize / 10 / TextLayout.LineHeight)
        {
            Bold = Bold,
            LineSpacing = LineSpacing,
            Alignment = Anchor,
        });

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            layout = null;
            Moved();
        }
    }
}
