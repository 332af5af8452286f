using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>The calls that Raylib doesn't hand through. Every OpenGL library has had them from its first version on.</summary>
internal static unsafe class Gl
{
    private const int Texture2D = 0x0DE1, Rgba = 0x1908, UnsignedByte = 0x1401;

    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> texSubImage2D;
    private static readonly delegate* unmanaged<int, int, int, void> texParameter;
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

        texSubImage2D = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)NativeLibrary.GetExport(library, "glTexSubImage2D");
        texParameterFloat = (delegate* unmanaged<int, int, float, void>)NativeLibrary.GetExport(library, "glTexParameterf");
        getString = (delegate* unmanaged<int, byte*>)NativeLibrary.GetExport(library, "glGetString");
        texParameter = (delegate* unmanaged<int, int, int, void>)NativeLibrary.GetExport(library, "glTexParameteri");
    }

    /// <summary>
    /// Does the window's next frame begin with the picture of the last? Only drawing by software promises it, and only there it pays
    /// to count on it.
    /// </summary>
    public static bool KeepsWindow { get; private set; }

    /// <summary>Once, after the window was opened.</summary>
    public static void Start()
    {
        const int Renderer = 0x1F01;
        KeepsWindow = Marshal.PtrToStringUTF8((nint)getString(Renderer))?.Contains("llvmpipe", StringComparison.Ordinal) == true;
    }

    /// <summary>Fills a part of one mip level of the bound texture.</summary>
    public static void Fill(int level, int x, int y, int width, int height, uint[] pixels)
    {
        fixed (uint* at = pixels)
        {
            texSubImage2D(Texture2D, level, x, y, width, height, Rgba, UnsignedByte, at);
        }
    }

    /// <summary>
    /// Tells how many mip levels the bound texture has. The next smaller one serves only once it needn't be enlarged: pictures stay
    /// sharp.
    /// </summary>
    public static void SetLevels(int count)
    {
        const int MaxLevel = 0x813D, LodBias = 0x8501;
        texParameter(Texture2D, MaxLevel, count - 1);
        texParameterFloat(Texture2D, LodBias, -0.5f);
    }
}
