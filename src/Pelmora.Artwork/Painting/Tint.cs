namespace Pelmora.Artwork.Painting;

/// <summary>
/// One colour and all the tones that follow from it. Warm colours lean to cream and rust, cold ones to cool white and
/// indigo, so that no light or shadow turns grey.
/// </summary>
internal readonly record struct Tint(SKColor Base)
{
    private static readonly SKColor coldLight = SKColor.Parse("F1FBFF");
    private static readonly SKColor warmLight = SKColor.Parse("FFF7E2");
    private static readonly SKColor coldShade = SKColor.Parse("3F569E");
    private static readonly SKColor warmShade = SKColor.Parse("A8503F");
    private static readonly SKColor coldInk = SKColor.Parse("1C3557");
    private static readonly SKColor warmInk = SKColor.Parse("55290F");

    /// <summary>Thin lights on upper edges.</summary>
    public Tint Glint => Light(0.66);

    /// <summary>What looks up.</summary>
    public Tint Top => Light(0.32);

    /// <summary>What looks to the lower right; the lower left side has the colour itself.</summary>
    public Tint Right => Shade(0.36);

    public Tint Deep => Shade(0.75);

    /// <summary>Outlines.</summary>
    public Tint Ink => Multiply(Base, 0.5).Mix(Lean(coldInk, warmInk), 0.52);

    private double Warmth => Math.Clamp((Base.Red - Base.Blue + 40) / 90.0, 0, 1);

    public Tint Light(double amount)
    {
        double dark = 1 - (((0.30 * Base.Red) + (0.59 * Base.Green) + (0.11 * Base.Blue)) / 255);
        return Multiply(Base, 1 + (0.65 * amount * dark)).Mix(Lean(coldLight, warmLight), 0.94 * amount);
    }

    public Tint Shade(double amount) => Multiply(Base, 1 - (0.24 * amount)).Mix(Lean(coldShade, warmShade), 0.40 * amount);

    public Tint Mix(Tint other, double amount) => Blend(Base, other.Base, amount);

    /// <param name="alpha">From 0, which can't be seen, to 1.</param>
    public SKColor WithAlpha(double alpha) => Base.WithAlpha((byte)Math.Round(Math.Clamp(alpha, 0, 1) * 255));

    public static implicit operator Tint(string hex) => new(SKColor.Parse(hex));

    public static implicit operator Tint(SKColor colour) => new(colour);

    private Tint Lean(SKColor cold, SKColor warm) => Blend(cold, warm, Warmth);

    private static Tint Blend(SKColor a, SKColor b, double t)
    {
        byte Channel(byte from, byte to) => (byte)Math.Clamp(Math.Round(from + ((to - from) * t)), 0, 255);
        return new SKColor(Channel(a.Red, b.Red), Channel(a.Green, b.Green), Channel(a.Blue, b.Blue));
    }

    private static Tint Multiply(SKColor c, double k)
    {
        byte Channel(byte value) => (byte)Math.Clamp(Math.Round(value * k), 0, 255);
        return new SKColor(Channel(c.Red), Channel(c.Green), Channel(c.Blue));
    }
}
