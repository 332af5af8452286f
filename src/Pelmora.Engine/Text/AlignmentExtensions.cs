namespace Pelmora.Engine;

public static class AlignmentExtensions
{
    /// <summary>The place in a box: (0, 0) for its lower left, (1, 1) for its upper right corner.</summary>
    public static Vector2 Fraction(this Alignment alignment) => new((int)alignment % 3 / 2f, 1 - ((int)alignment / 3 / 2f));
}
