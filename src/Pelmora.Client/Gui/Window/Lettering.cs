namespace Pelmora.Client;

/// <summary>
/// How a text looks. A bare number is a size: white, centred, without a shadow. Everything else is added by name:
/// <c>new Lettering(19, Ink.Brown) { Align = Alignment.MiddleLeft }</c>.
/// </summary>
public readonly record struct Lettering(float Size, Color? Color = null)
{
    public static readonly Font PeaceSans = Font.Load("Fonts/peace_sans");
    public static readonly Font Mono = Font.Load("Fonts/NotoMono-Regular");

    /// <summary>The display font unless another is given.</summary>
    public Font? Font { get; init; }

    public Alignment Align { get; init; } = Alignment.MiddleCenter;

    /// <summary>From line to line, 1 being the font's own way.</summary>
    public float Spacing { get; init; } = 1;

    public bool Bold { get; init; }

    /// <summary>A copy of the letters behind them in this colour.</summary>
    public Color? Shadow { get; init; }

    public Pair ShadowAt { get; init; } = (2, -2);

    /// <summary>The shadow is repeated one pixel up and to the left, so that the letters have an edge on both sides.</summary>
    public bool ShadowOnBothSides { get; init; }

    /// <summary>A line all round the letters in this colour, for texts that lie on pictures.</summary>
    public Color? Outline { get; init; }

    /// <summary>Makes the letters smaller until the whole text stands inside its box.</summary>
    public bool Fits { get; init; }

    public static implicit operator Lettering(float size) => new(size);

    // Tight lines were meant for a font with taller ones; here they'd touch.
    private float LineSpacing => Spacing < 1 ? (1 + Spacing) / 2 : Spacing;

    internal TextStyle Style => new(Font ?? PeaceSans, Size) { Alignment = Align, LineSpacing = LineSpacing, Bold = Bold };
}
