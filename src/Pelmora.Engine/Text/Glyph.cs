namespace Pelmora.Engine;

/// <summary>The picture of one letter at one size.</summary>
internal sealed class Glyph
{
    /// <summary>None for letters that show nothing.</summary>
    public Texture? Picture { get; init; }

    /// <summary>The picture's lower left corner, counted in pixels from the pen.</summary>
    public Vector2 Corner { get; init; }

    public Vector2 Size { get; init; }

    /// <summary>It has colours of its own and takes only the text's transparency.</summary>
    public bool IsColored { get; init; }
}
