using System.Runtime.InteropServices;

namespace Pelmora.Engine;

/// <summary>
/// Checks for a screen before Raylib does, which crashes on Linux if no X server answers. The connection is kept until the window is
/// open, since some X servers restart when their last client leaves.
/// </summary>
internal sealed partial class ScreenConnection : IDisposable
{
    private const string X = "libX11.so.6";

    private readonly nint display;

    public ScreenConnection()
    {
        if (OperatingSystem.IsLinux())
        {
            // Raylib asks for this too, and it has to come before any other call.
            XInitThreads();
            display = XOpenDisplay(0);
        }
    }

    /// <summary>Other systems always have a screen.</summary>
    public bool Answers => display != 0 || !OperatingSystem.IsLinux();

    public void Dispose()
    {
        if (display != 0)
        {
            XCloseDisplay(display);
        }
    }

    [LibraryImport(X)]
    private static partial int XInitThreads();

    [LibraryImport(X)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X)]
    private static partial int XCloseDisplay(nint display);
}
