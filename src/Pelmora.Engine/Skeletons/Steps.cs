namespace Pelmora.Engine;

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
