/*
 * Maps how far time has moved between two keys to how far the value has moved. Cubic samples its
 * curve into a table once, so that At only searches and interpolates. A default instance is
 * neither stepped nor sampled and acts as a straight line.
 */
namespace Pelmora.Engine;

/// <summary>The way from one key to the next.</summary>
internal readonly struct KeyCurve
{
    private const int Parts = 12;

    private readonly bool stepped;
    /// <summary>
    /// Pairs of x and y at 2i and 2i + 1, 26 numbers for 12 parts; null for stepped and straight
    /// curves.
    /// </summary>
    private readonly float[]? samples;

    private KeyCurve(bool stepped, float[]? samples)
    {
        this.stepped = stepped;
        this.samples = samples;
    }

    public static KeyCurve Stepped => new(true, null);

    /// <summary>A cubic curve from (0, 0) to (1, 1) by its two inner points, sampled once.</summary>
    public static KeyCurve Cubic(float x1, float y1, float x2, float y2)
    {
        var samples = new float[(Parts + 1) * 2];
        for (int i = 0; i <= Parts; i++)
        {
            float t = i / (float)Parts;
            float u = 1 - t;
            samples[i * 2] = (3 * u * u * t * x1) + (3 * u * t * t * x2) + (t * t * t);
            samples[(i * 2) + 1] = (3 * u * u * t * y1) + (3 * u * t * t * y2) + (t * t * t);
        }

        return new KeyCurve(false, samples);
    }

    public float At(float part)
    {
        if (stepped)
        {
            return 0;
        }

        if (samples is null)
        {
            return part;
        }

        int i = 2;
        while (i < samples.Length - 2 && samples[i] < part)
        {
            i += 2;
        }

        // Two samples with the same x would divide by zero, so the later one's y is taken.
        float width = samples[i] - samples[i - 2];
        return width <= 0 ? samples[i + 1] : samples[i - 1] + ((samples[i + 1] - samples[i - 1]) * (part - samples[i - 2]) / width);
    }
}
