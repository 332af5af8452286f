using System.Numerics;

namespace Pelmora.Engine;

/// <summary>Nine places of a text in its box.</summary>
public enum Alignment
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

/// <summary>What a text should look like. Sizes are in the units of the space that it is drawn in.</summary>
public readonly record struct TextStyle(Font Font, float Size)
{
    public bool Bold { get; init; }

    /// <summary>A factor on the font's own line height.</summary>
    public float LineSpacing { get; init; } = 1;

    public Alignment Alignment { get; init; }

    /// <summary>Lines are broken at this width; none means that only line breaks in the text count.</summary>
    public float? Width { get; init; }
}

/// <summary>A text broken into lines and measured; exact and available at once, without a window.</summary>
public sealed class TextLayout
{
    private TextLayout(string text, TextStyle style)
    {
        Text = text;
        Style = style;
    }

    public string Text { get; }

    public TextStyle Style { get; }

    /// <summary>Width of the longest line, height of all lines.</summary>
    public Vector2 Size { get; private set; }

    public int LineCount { get; private set; }

    public static TextLayout Create(string text, in TextStyle style) => new(text, style);

    /// <summary>The place before the letter at this position: its x from the left edge, its line's top counted down from the text's top.</summary>
    public Vector2 PlaceOf(int position) => throw new NotImplementedException();

    /// <summary>The position whose place is nearest to a point, counted like <see cref="PlaceOf"/>.</summary>
    public int PositionAt(Vector2 point) => throw new NotImplementedException();
}
