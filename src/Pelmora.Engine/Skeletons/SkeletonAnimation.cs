namespace Pelmora.Engine;

/// <summary>The way from one key to the next.</summary>
internal readonly struct KeyCurve
{
    private const int Parts = 12;

    private readonly bool stepped;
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

        float width = samples[i] - samples[i - 2];
        return width <= 0 ? samples[i + 1] : samples[i - 1] + ((samples[i + 1] - samples[i - 1]) * (part - samples[i - 2]) / width);
    }
}

/// <summary>Values over time: one, two or four a key.</summary>
internal sealed class Timeline(int target, float[] times, float[] values, KeyCurve[] curves)
{
    private readonly int width = values.Length / times.Length;

    /// <summary>The bone or slot that it moves.</summary>
    public int Target => target;

    public float End => times[^1];

    public void At(float time, Span<float> result)
    {
        int next = Array.BinarySearch(times, time);
        next = next < 0 ? ~next : next + 1;
        if (next == 0 || next == times.Length)
        {
            int edge = next == 0 ? 0 : times.Length - 1;
            values.AsSpan(edge * width, width).CopyTo(result);
            return;
        }

        int key = next - 1;
        float part = curves[key].At((time - times[key]) / (times[next] - times[key]));
        for (int i = 0; i < width; i++)
        {
            float from = values[(key * width) + i];
            result[i] = from + ((values[(next * width) + i] - from) * part);
        }
    }
}

/// <summary>Things that change at once at certain times.</summary>
internal sealed class Steps<T>(int target, float[] times, T[] values)
{
    public int Target => target;

    public float End => times[^1];

    /// <summary>False before the first key.</summary>
    public bool At(float time, out T value)
    {
        int key = Array.BinarySearch(times, time);
        key = key < 0 ? ~key - 1 : key;
        value = values[Math.Max(0, key)];
        return key >= 0;
    }
}

/// <summary>One movement of a skeleton, relative to its set-up pose.</summary>
public sealed class SkeletonAnimation
{
    internal SkeletonAnimation(string name) => Name = name;

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length { get; internal set; }

    /// <summary>Named moments in their order.</summary>
    public (float Time, string Name)[] Events { get; internal set; } = [];

    internal List<Timeline> Rotations { get; } = [];

    internal List<Timeline> Moves { get; } = [];

    internal List<Timeline> Scales { get; } = [];

    internal List<Timeline> Colors { get; } = [];

    internal List<Steps<string?>> Attachments { get; } = [];

    internal Steps<int[]>? DrawOrder { get; set; }
}
