namespace Pelmora.Engine;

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
