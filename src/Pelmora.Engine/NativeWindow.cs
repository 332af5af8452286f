using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>Opens the system's window, or tells in one line why there is none.</summary>
internal static unsafe class NativeWindow
{
    private const string NoWindow = "no window could be opened: is there a screen, and does it have OpenGL 3.3?";

    /// <summary>How much higher than the window a screen must be: there are a title bar and the system's own bar.</summary>
    private const float WithBars = 1.1f;

    /// <summary>Errors that don't matter: a missing pointer shape, or a system that doesn't let programs place their windows.</summary>
    private static readonly string[] harmless = ["GLFW: Error: 65547", "GLFW: Error: 65548", "GLFW: Error: 65549"];

    /// <summary>Opens the window hidden, so that it can take its size before it is shown.</summary>
    public static void Open(string title, int width, int height)
    {
        try
        {
            Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow);
        }
        catch (DllNotFoundException)
        {
            throw new InvalidOperationException(
                $"no window could be opened: the window library (raylib) doesn't run on this system, {RuntimeInformation.RuntimeIdentifier}, or needs a newer version of it");
        }

        using var screen = new ScreenConnection();
        if (!screen.Answers)
        {
            throw new InvalidOperationException(NoWindow);
        }

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Listen);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetWindowMinSize(960, 640);
        Raylib.SetExitKey(KeyboardKey.Null);
    }

    public static void Show() => Raylib.ClearWindowState(ConfigFlags.HiddenWindow);

    /// <summary>Makes the window as large as it was meant on this screen: larger on a finely scaled one, and all of one that has no room for it.</summary>
    public static void FitToScreen()
    {
        int monitor = Raylib.GetCurrentMonitor();
        var screen = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));

        // macOS scales windows by itself.
        Vector2 scale = OperatingSystem.IsMacOS() ? Vector2.One : Raylib.GetWindowScaleDPI();
        Vector2 size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()) * scale;
        bool hasRoom = size.X < screen.X && size.Y * WithBars < screen.Y;
        if (!hasRoom)
        {
            // The size to which it returns from full screen. On Linux it is the whole screen, since there may be no window manager to
            // maximize it.
            size = Vector2.Min(size, OperatingSystem.IsLinux() ? screen : screen / WithBars);
        }

        Vector2 corner = Raylib.GetMonitorPosition(monitor) + ((screen - size) / 2);
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        if (!hasRoom)
        {
            Raylib.MaximizeWindow();
        }
    }

    /// <summary>Ends the program when no window could be created. Raylib only logs the error, and would crash a moment later.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Listen(int level, sbyte* text, sbyte* values)
    {
        string line = Logging.GetLogMessage((nint)text, (nint)values);
        if (line.StartsWith("GLFW: ", StringComparison.Ordinal) && !harmless.Any(line.StartsWith))
        {
            Console.Error.WriteLine(NoWindow);
            Console.Error.WriteLine(line);
            Environment.Exit(1);
        }
    }
}
