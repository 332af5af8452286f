using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// A large texture on the graphics card that many pictures share, so that a hundred clothes go out in a few draw calls. It has two
/// smaller copies for things that are shown smaller than drawn.
/// </summary>
internal sealed unsafe class TexturePage
{
    public const int Side = 2048;

    /// <summary>Larger pictures get a texture of their own.</summary>
    public const int LargestPicture = 1024;

    private const int Levels = 3;

    // A pixel of the smallest copy: pictures begin on its grid and have an edge of its width.
    private const int Grid = 1 << (Levels - 1);

    private static readonly List<TexturePage> pages = [];

    private readonly PageSpace space = new(Side);

    private TexturePage()
    {
        Handle = Rlgl.LoadTexture(null, Side, Side, PixelFormat.UncompressedR8G8B8A8, Levels);
        TextureFilters.Set(Handle, hasMipLevels: true);
        Rlgl.EnableTexture(Handle);
        Gl.SetLevels(Levels);
        Rlgl.DisableTexture();
    }

    public static int Count => pages.Count;

    public uint Handle { get; }

    /// <summary>Finds room for a picture and fills it in; its own pixels begin one edge further in.</summary>
    public static PagePlace Put(int width, int height, ReadOnlySpan<uint> pixels)
    {
        int wide = Outer(width);
        int high = Outer(height);
        foreach (TexturePage page in pages)
        {
            if (page.space.TryTake(wide, high, out int x, out int y))
            {
                return page.Fill(x, y, width, height, pixels);
            }
        }

        var fresh = new TexturePage();
        pages.Add(fresh);
        fresh.space.TryTake(wide, high, out int left, out int top);
        return fresh.Fill(left, top, width, height, pixels);
    }

    public static void Reset()
    {
        foreach (TexturePage page in pages)
        {
            Rlgl.UnloadTexture(page.Handle);
        }

        pages.Clear();
    }

    private static int Outer(int length) => ((length + Grid - 1) / Grid * Grid) + (2 * Grid);

    private PagePlace Fill(int x, int y, int width, int height, ReadOnlySpan<uint> pixels)
    {
        int wide = Outer(width);
        int high = Outer(height);
        uint[] level = WithEdges(width, height, pixels, wide, high);
        Rlgl.EnableTexture(Handle);
        for (int i = 0; i < Levels; i++)
        {
            Gl.Fill(i, x >> i, y >> i, wide >> i, high >> i, level);
            if (i + 1 < Levels)
            {
                level = Halve(level, wide >> i, high >> i);
            }
        }

        Rlgl.DisableTexture();
        return new PagePlace(this, x, y, wide);
    }

    /// <summary>The outermost pixels are repeated outwards, as if the picture's texture were its own and clamped.</summary>
    private static uint[] WithEdges(int width, int height, ReadOnlySpan<uint> pixels, int wide, int high)
    {
        uint[] result = new uint[wide * high];
        for (int row = 0; row < high; row++)
        {
            ReadOnlySpan<uint> from = pixels.Slice(Math.Clamp(row - Grid, 0, height - 1) * width, width);
            Span<uint> to = result.AsSpan(row * wide, wide);
            to[..Grid].Fill(from[0]);
            from.CopyTo(to[Grid..]);
            to[(Grid + width)..].Fill(from[^1]);
        }

        return result;
    }

    private static uint[] Halve(uint[] pixels, int width, int height)
    {
        const uint Pair = 0x00FF00FF, Half = 0x00020002;
        uint[] result = new uint[pixels.Length / 4];
        int at = 0;
        for (int row = 0; row < height; row += 2)
        {
            ReadOnlySpan<uint> upper = pixels.AsSpan(row * width, width);
            ReadOnlySpan<uint> lower = pixels.AsSpan((row + 1) * width, width);
            for (int i = 0; i < upper.Length; i += 2)
            {
                // Two of the four channels at a time.
                uint a = upper[i], b = upper[i + 1], c = lower[i], d = lower[i + 1];
                uint low = ((a & Pair) + (b & Pair) + (c & Pair) + (d & Pair) + Half) >> 2;
                uint high = ((a >> 8) & Pair) + ((b >> 8) & Pair) + ((c >> 8) & Pair) + ((d >> 8) & Pair) + Half;
                result[at++] = (low & Pair) | ((high >> 2) & Pair) << 8;
            }
        }

        return result;
    }

    /// <summary>The rectangle that a picture holds on a page.</summary>
    internal sealed record PagePlace(TexturePage Page, int X, int Y, int Width)
    {
        public int Left => X + Grid;

        public int Top => Y + Grid;

        public void GiveBack()
        {
            Page.space.GiveBack(X, Y, Width);
            if (Page.space.IsEmpty && pages.Count > 1 && pages.Remove(Page))
            {
                Rlgl.UnloadTexture(Page.Handle);
            }
        }
    }
}

internal static class TextureFilters
{
    private const int MagnifyFilter = 0x2800, MinifyFilter = 0x2801, WrapAcross = 0x2802, WrapDown = 0x2803;
    private const int Linear = 0x2601, LinearMipNearest = 0x2701, ClampToEdge = 0x812F;

    /// <summary>Bilinear and clamped.</summary>
    public static void Set(uint handle, bool hasMipLevels)
    {
        Rlgl.TextureParameters(handle, MagnifyFilter, Linear);
        Rlgl.TextureParameters(handle, MinifyFilter, hasMipLevels ? LinearMipNearest : Linear);
        Rlgl.TextureParameters(handle, WrapAcross, ClampToEdge);
        Rlgl.TextureParameters(handle, WrapDown, ClampToEdge);
    }
}
