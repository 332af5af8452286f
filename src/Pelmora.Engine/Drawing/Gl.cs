using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>The OpenGL calls that Raylib doesn't expose. All of them exist since the first versions of OpenGL.</summary>
internal static unsafe class Gl
{
    private const int Texture2D = 0x0DE1, Rgba = 0x1908, Bgra = 0x80E1, UnsignedByte = 0x1401;

    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> texImage2D;
    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> texSubImage2D;
    private static readonly delegate* unmanaged<int, int, float, void> texParameterFloat;
    private static readonly delegate* unmanaged<int, byte*> getString;

    static Gl()
    {
        string[] names = OperatingSystem.IsWindows() ? ["opengl32.dll"]
            : OperatingSystem.IsMacOS() ? ["/System/Library/Frameworks/OpenGL.framework/OpenGL"]
            : ["libGL.so.1", "libOpenGL.so.0", "libGL.so"];
        nint library = 0;
        foreach (string name in names)
        {
            if (NativeLibrary.TryLoad(name, out library))
            {
                break;
            }
        }

        texImage2D =
            (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)NativeLibrary.GetExport(library, "glTexImage2D");
        texSubImage2D =
            (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)NativeLibrary.GetExport(library, "glTexSubImage2D");
        texParameterFloat = (delegate* unmanaged<int, int, float, void>)NativeLibrary.GetExport(library, "glTexParameterf");
        getString = (delegate* unmanaged<int, byte*>)NativeLibrary.GetExport(library, "glGetString");
    }

    /// <summary>
    /// Does the window still show the last frame when the next one is drawn? Only the software renderer guarantees it, and only there it
    /// saves time.
    /// </summary>
    public static bool KeepsWindow { get; private set; }

    /// <summary>Once, after the window was opened.</summary>
    public static void Start()
    {
        const int Renderer = 0x1F01;
        KeepsWindow = Marshal.PtrToStringUTF8((nint)getString(Renderer))?.Contains("llvmpipe", StringComparison.Ordinal) == true;
    }

    /// <summary>
    /// Creates an empty texture, bilinear and clamped, in BGRA order and without mip levels: the software renderer draws upright quads of
    /// such textures several times faster.
    /// </summary>
    public static uint NewTexture(int width, int height)
    {
        const int MagnifyFilter = 0x2800, MinifyFilter = 0x2801, WrapAcross = 0x2802, WrapDown = 0x2803, MaxLevel = 0x813D;
        const int Linear = 0x2601, ClampToEdge = 0x812F;
        uint handle = Rlgl.LoadTexture(null, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.EnableTexture(handle);
        texParameterFloat(Texture2D, MagnifyFilter, Linear);
        texParameterFloat(Texture2D, MinifyFilter, Linear);
        texParameterFloat(Texture2D, WrapAcross, ClampToEdge);
        texParameterFloat(Texture2D, WrapDown, ClampToEdge);
        texParameterFloat(Texture2D, MaxLevel, 0);
        texImage2D(Texture2D, 0, Rgba, width, height, 0, Bgra, UnsignedByte, null);
        Rlgl.DisableTexture();
        return handle;
    }

    /// <summary>Fills a part of a texture with RGBA rows.</summary>
    public static void Fill(uint texture, int x, int y, int width, int height, ReadOnlySpan<uint> pixels)
    {
        Rlgl.EnableTexture(texture);
        fixed (uint* at = pixels)
        {
            texSubImage2D(Texture2D, 0, x, y, width, height, Rgba, UnsignedByte, at);
        }

        Rlgl.DisableTexture();
    }
}
