using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Painting;

/// <summary>
/// A row of choices that depends on a name alone and stays the same on every machine. New choices go to the end of the
/// row, or known pieces change their looks.
/// </summary>
internal sealed class Pick(string name)
{
    private uint state = Seed.Of(name);

    /// <summary>A whole number from 0 to below <paramref name="count"/>.</summary>
    public int Next(int count)
    {
        state += 0x9E3779B9;
        uint mixed = (state ^ (state >> 16)) * 0x85EBCA6B;
        mixed = (mixed ^ (mixed >> 13)) * 0xC2B2AE35;
        return (int)((mixed ^ (mixed >> 16)) % (uint)count);
    }

    public T Of<T>(params ReadOnlySpan<T> choices) => choices[Next(choices.Length)];

    /// <summary>A fraction from 0 to below 1, for scattering.</summary>
    public double Part() => Next(1 << 20) / (double)(1 << 20);

    public double Between(double low, double high) => low + (Part() * (high - low));
}
