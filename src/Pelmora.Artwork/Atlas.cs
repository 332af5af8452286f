namespace Pelmora.Artwork;

/// <summary>A packed texture as PNG data, and the list of the sprites on it.</summary>
public sealed record Atlas(byte[] Png, byte[] List)
{
    private const int SlightDifference = 16;

    /// <summary>Does another file hold the same picture? Another machine may pack it otherwise, and round a shade differently.</summary>
    public bool LooksLike(byte[] png)
    {
        using SKBitmap? own = SKBitmap.Decode(Png);
        using SKBitmap? other = SKBitmap.Decode(png);
        return own is not null && own.Info.Size == other?.Info.Size
            && own.Pixels.Zip(other.Pixels).All(static pair => Difference(pair.First, pair.Second) < SlightDifference);
    }

    private static int Difference(SKColor one, SKColor other) => Math.Abs(one.Red - other.Red) + Math.Abs(one.Green - other.Green)
        + Math.Abs(one.Blue - other.Blue) + Math.Abs(one.Alpha - other.Alpha);
}
