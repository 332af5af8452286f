using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// A large texture on the graphics card that many pictures share, so that a hundred clothes go out in a few draw calls. For things
/// that are shown much smaller than drawn it has up to two smaller copies, each made when it is first needed.
/// </summary>
internal sealed unsafe class TexturePage
{
    /// <summary>A pixel of the smallest copy: pictures begin on its grid and have an edge of its width.</summary>
    public const int Grid = 1 << (Levels - 1);

    private const int Side = 2048;

    // With its edge. A larger picture would leave much of its shelf empty, and gets a page of just its size.
    private const int LargestShared = Side / 4;

    // Pictures go up in bands of so many rows, so that no copy of a whole one is needed.
    private const int Band = 32;

    private const int Levels = 3;

    // A copy is used only if it needn't be enlarged, so that pictures stay sharp. The tolerance keeps pictures shown at exactly half
    // their size from switching to and fro between two copies.
    private const float ShrunkForCopy = 2.07f;

    private static readonly List<TexturePage> pages = [];
    private static readonly Dictionary<uint, TexturePage> byHandle = [];
    private static uint[] band = [];

    // None on a page of one picture.
    private readonly PageSpace? space;

    // The page itself, then its copies, each of half the width and height of the one before.
    private readonly List<uint> levels = [];

    private TexturePage(int width, int height, PageSpace? space)
    {
        this.space = space;
        Size = new Vector2(width, height);
        Handle = Gl.NewTexture(width, height);
        levels.Add(Handle);
        byHandle[Handle] = this;
        pages.Add(this);

        // Something on a shared page is nearly always shown small, and an empty copy needn't be worked out.
        if (space is not null)
        {
            levels.Add(Gl.NewTexture(width / 2, height / 2));
        }
    }

    /// <summary>What all pages take on the graphics card, their smaller copies included.</summary>
    public static long Bytes =>
        pages.Sum(static page => Enumerable.Range(0, page.levels.Count).Sum(level => (long)(page.Size.X * page.Size.Y * 4) >> (2 * level)));

    public uint Handle { get; }

    public Vector2 Size { get; }

    /// <summary>Is a picture of this size too large for a shared page?</summary>
    public static bool IsLarge(int width, int height) => Outer(width) > LargestShared || Outer(height) > LargestShared;

    /// <summary>Finds room for a picture and fills it in; its own pixels begin one edge further in.</summary>
    public static PagePlace Put(int width, int height, ReadOnlySpan<uint> pixels, bool alone)
    {
        int wide = Outer(width);
        int high = Outer(height);
        if (alone)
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
        while (pages.Count > 0)
        {
            pages[^1].Unload();
        }
    }

    /// <summary>
    /// The texture to draw from, when a stretch of a page (in parts of its size) is shown so many pixels wide and high. A page that is
    /// gone has none.
    /// </summary>
    public static uint HandleFor(uint handle, Vector2 stretch, Vector2 shown)
    {
        if (!byHandle.TryGetValue(handle, out TexturePage? page))
        {
            return 0;
        }

        Vector2 taken = Vector2.Abs(stretch) * page.Size;

        // What is squeezed one way only stays sharp the other way.
        int level = 0;
        for (shown *= ShrunkForCopy; level < Levels - 1 && taken.X > shown.X && taken.Y > shown.Y; shown *= 2)
        {
            level++;
        }

        while (page.levels.Count <= level)
        {
            page.AddCopy();
        }

        return page.levels[level];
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

            for (int level = 0; level < levels.Count; level++)
            {
                if (level > 0)
                {
                    Halve(band, wide >> (level - 1), rows >> (level - 1));
                }

                Gl.Fill(levels[level], x >> level, (y + first) >> level, wide >> level, rows >> level, band);
            }
        }

        return new PagePlace(this, x, y, wide);
    }

    private void AddCopy()
    {
        int width = (int)Size.X >> (levels.Count - 1);
        int height = (int)Size.Y >> (levels.Count - 1);
        void* read = Rlgl.ReadTexturePixels(levels[^1], width, height, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new Span<uint>(read, width * height);
        Halve(pixels, width, height);
        levels.Add(Gl.NewTexture(width / 2, height / 2));
        Gl.Fill(levels[^1], 0, 0, width / 2, height / 2, pixels);
        Raylib.MemFree(read);
    }

    private void Unload()
    {
        if (pages.Remove(this))
        {
            byHandle.Remove(Handle);
            levels.ForEach(Rlgl.UnloadTexture);
        }
    }

    /// <summary>Leaves a picture of half the width and height at the start of the same memory.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Halve(Span<uint> pixels, int width, int height)
    {
        const uint Pair = 0x00FF00FF, Half = 0x00020002;
        int at = 0;
        for (int row = 0; row < height; row += 2)
        {
            ReadOnlySpan<uint> upper = pixels.Slice(row * width, width);
            ReadOnlySpan<uint> lower = pixels.Slice((row + 1) * width, width);
            for (int i = 0; i < upper.Length; i += 2)
            {
                // Two of the four channels at a time.
                uint a = upper[i], b = upper[i + 1], c = lower[i], d = lower[i + 1];
                uint low = ((a & Pair) + (b & Pair) + (c & Pair) + (d & Pair) + Half) >> 2;
                uint high = ((a >> 8) & Pair) + ((b >> 8) & Pair) + ((c >> 8) & Pair) + ((d >> 8) & Pair) + Half;
                pixels[at++] = (low & Pair) | (((high >> 2) & Pair) << 8);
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
            if (Page.space?.IsEmpty != false)
            {
                Page.Unload();
            }
        }
    }
}
