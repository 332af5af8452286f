namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The light of a place after dark: the blue of the sky, and the pools that lamps and windows lay on the ground.</summary>
internal sealed class Nightfall(Tint sky)
{
    private readonly List<(Spot Middle, double Radius, Tint Colour)> pools = [];

    /// <summary>The light for what stands upright and catches some of the lamps: paint it inside <see cref="Easel.In"/>.</summary>
    public Tint OnThings => sky.Mix("F0DCF0", 0.3);

    /// <param name="radius">In cells.</param>
    public void Pool(double x, double y, double radius, Tint? colour = null) => pools.Add((Iso.At(x, y), radius * 28, colour ?? "FFD47C"));

    /// <summary>Lights what has been painted so far, which should be the ground alone.</summary>
    public void LightGround(Easel g, View view)
    {
        using var lightFalls = new SkiaSharp.SKPaint { BlendMode = SkiaSharp.SKBlendMode.Modulate };
        g.Canvas.SaveLayer(lightFalls);
        g.Fill(view.Whole, sky);
        foreach (var (p, radius, colour) in pools)
        {
            Fade pool = Fade.Around(p.X, p.Y, radius, radius / 2, (0, colour.Light(0.5), 1), (0.4, colour, 0.78),
                (0.72, colour.Mix("F080A0", 0.4), 0.26), (1, colour, 0));
            g.Fill(Shape.Oval(p.X, p.Y, radius, radius / 2), pool);
        }

        g.Canvas.Restore();
    }
}
