using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// A large texture on the graphics card that many pictures share, so that a hundred clothes go out in a few draw calls. It has two
/// smaller copies for things that are shown smaller than drawn.
/// </summary>
internal sealed class TexturePage
{
    private const int Side = 2048;

    // With its edge. A larger picture would leave no room for another like it, and gets a page of just its size.
    private const int LargestShared = Side / 2;

    // Pictures go up in bands of so many rows, so that no copy of a whole one is needed.
    private const int Band = 32;

    private const int Levels = 3;

    // A pixel of the smallest copy: pictures begin on its grid and have an edge of its width.
    private const int Grid = 1 << (Levels - 1);

    private static readonly List<TexturePage> pages = [];
    private static uint[] band = [];

    // None on a page of one picture.
    private readonly PageSpace? space;

    private TexturePage(int width, int height, PageSpace? space)
    {
        this.space = space;
        Size = new Vector2(width, height);
        Handle = Gl.NewTexture(width, height, Levels);
        pages.Add(this);
    }

    /// <summary>What all pages take on the graphics card, their smaller copies included.</summary>
    public static long Bytes => pages.Sum(static page => (long)(page.Size.X * page.Size.Y * 4 * 21 / 16));

    public uint Handle { get; }

    public Vector2 Size { get; }

    /// <summary>Finds room for a picture and fills it in; its own pixels begin one edge further in.</summary>
    public static PagePlace Put(int width, int height, ReadOnlySpan<uint> pixels)
    {
        int wide = Outer(width);
        int high = Outer(height);
        if (wide > LargestShared || high > LargestShared)
        {
            return new TexturePage(wide, high, null).Fill(0, 0, width, height, pixels);
        }

        foreach (TexturePage page in pages)
        {
            if (page.space is { } shared && shared.TryTake(wide, high, out int x, out int y))
            {
                return page.Fill(x, y, width, height, pixels);
            }
        }

        var fresh = new PageSpace(Side);
        fresh.TryTake(wide, high, out int left, out int top);
        return new TexturePage(Side, Side, fresh).Fill(left, top, width, height, pixels);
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
        if (band.Length < wide * Band)
        {
            band = new uint[wide * Band];
        }

        Rlgl.EnableTexture(Handle);
        for (int first = 0; first < high; first += Band)
        {
            int rows = Math.Min(Band, high - first);
            for (int row = 0; row < rows; row++)
            {
                // The outermost pixels are repeated outwards, as if the picture's texture were its own and clamped.
                ReadOnlySpan<uint> from = pixels.Slice(Math.Clamp(first + row - Grid, 0, height - 1) * width, width);
                Span<uint> to = band.AsSpan(row * wide, wide);
                to[..Grid].Fill(from[0]);
                from.CopyTo(to[Grid..]);
                to[(Grid + width)..].Fill(from[^1]);
            }

            for (int level = 0; level < Levels; level++)
            {
                if (level > 0)
                {
                    Halve(band, wide >> (level - 1), rows >> (level - 1));
                }

                Gl.Fill(level, x >> level, (y + first) >> level, wide >> level, rows >> level, band);
            }
        }

        Rlgl.DisableTexture();
        return new PagePlace(this, x, y, wide);
    }

    /// <summary>Leaves a picture of half the width and height at the start of the same memory.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Halve(uint[] pixels, int width, int height)
    {
        const uint Pair = 0x00FF00FF, Half = 0x00020002;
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
                pixels[at++] = (low & Pair) | ((high >> 2) & Pair) << 8;
            }
        }
    }

    /// <summary>The rectangle that a picture holds on a page.</summary>
    internal sealed record PagePlace(TexturePage Page, int X, int Y, int Width)
    {
        public int Left => X + Grid;

        public int Top => Y + Grid;

        public void GiveBack()
        {
            Page.space?.GiveBack(X, Y, Width);
            if (Page.space?.IsEmpty != false && pages.Remove(Page))
            {
                Rlgl.UnloadTexture(Page.Handle);
            }
        }
    }
}
