namespace Pelmora.Engine;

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
