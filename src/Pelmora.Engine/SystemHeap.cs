using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>The memory that the game, its pictures, the drawing library and the graphics driver take from the system.</summary>
public static unsafe class SystemHeap
{
    private const int OwnMappingFrom = -3;
    private const int TrimFrom = -1;
    private const int MostHeaps = -8;
    private const int LargeBlock = 1 << 20;

    // The software renderer allocates and frees megabytes of small blocks in every frame; they mustn't be returned each time.
    private const int KeptFree = 32 << 20;

    /// <summary>
    /// Returns unused memory to the system. This blocks the game for a moment, so it is done behind the travel screen. Does nothing
    /// without a window.
    /// </summary>
    public static void GiveBack()
    {
        if (Renderer.Batch is null)
        {
            return;
        }

        // A few unused letters would keep a whole page of textures alive.
        GlyphAtlas.Reset();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (Find("malloc_trim") is not 0 and var trim)
        {
            ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0);
        }
    }

    /// <summary>
    /// Has large blocks returned to the system when they are freed. By default the C library of Linux keeps them for each thread that
    /// ever unpacked a picture: hundreds of megabytes after a few journeys. It must run early, since it doesn't change the heaps that
    /// threads have already.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (Find("mallopt") is not 0 and var setOption)
        {
            var set = (delegate* unmanaged[Cdecl]<int, int, int>)setOption;
            set(OwnMappingFrom, LargeBlock);
            set(TrimFrom, KeptFree);
            set(MostHeaps, 2);
        }
    }

    /// <summary>A function of that library; 0 on other systems.</summary>
    private static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library)
            && NativeLibrary.TryGetExport(library, function, out nint found)
            ? found
            : 0;
}
