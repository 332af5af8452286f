using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>The memory that pictures, the drawing library and the graphics driver take from the system.</summary>
internal static unsafe class SystemHeap
{
    private const int OwnMappingFrom = -3;
    private const int TrimFrom = -1;
    private const int LargeBlock = 1 << 20;

    // Drawing without a graphics card takes and frees megabytes of small blocks in every frame: they must not go back each time.
    private const int KeptFree = 32 << 20;

    /// <summary>
    /// Makes large blocks go back to the system when they are freed. Left alone, the usual C library of Linux keeps them for each
    /// thread that ever unpacked a picture: hundreds of megabytes after a few journeys.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) &&
            NativeLibrary.TryGetExport(library, "mallopt", out nint setOption))
        {
            var set = (delegate* unmanaged[Cdecl]<int, int, int>)setOption;
            set(OwnMappingFrom, LargeBlock);
            set(TrimFrom, KeptFree);
        }
    }
}
