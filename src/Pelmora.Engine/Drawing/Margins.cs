namespace Pelmora.Engine;

/// <summary>The clear margins of a picture, which need no memory.</summary>
internal static class Margins
{
    /// <summary>
    /// Moves what lies within the margins to the start of the same memory, and tells which part that is, with rows counted from the
    /// top. It begins on the grid of the smaller copies, and keeps a clear edge that they have too.
    /// </summary>
    public static (int X, int Y, int Width, int Height) CutOff(Span<uint> pixels, int width, int height)
    {
        const int Grid = TexturePage.Grid;
        int top = Math.Max(pixels.IndexOfAnyExcept(0u), 0) / width;
        int bottom = Math.Max(pixels.LastIndexOfAnyExcept(0u), 0) / width;
        (int left, int right) = (width - 1, 0);
        for (int y = top; y <= bottom; y++)
        {
            Span<uint> row = pixels.Slice(y * width, width);
            left = row[..left].IndexOfAnyExcept(0u) is >= 0 and var first ? first : left;
            right += Math.Max(row[right..].LastIndexOfAnyExcept(0u), 0);
        }

        static int Before(int first) => Math.Max((first / Grid) - 1, 0) * Grid;
        static int After(int last, int length) => Math.Min(((last / Grid) + 2) * Grid, length);
        (left, top) = (Before(Math.Min(left, right)), Before(top));
        (int wide, int high) = (After(right, width) - left, After(bottom, height) - top);
        for (int y = 0; y < high && (wide < width || top > 0); y++)
        {
            pixels.Slice(((top + y) * width) + left, wide).CopyTo(pixels[(y * wide)..]);
        }

        return (left, top, wide, high);
    }
}
