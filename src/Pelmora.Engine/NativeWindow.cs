using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Pelmora.Engine;

/// <summary>Opens the system's window, or tells in one line why there is none.</summary>
internal static unsafe class NativeWindow
{
    private const string NoWindow = "No window could be opened: is there a screen, and does it have OpenGL 3.3?";

    /// <summary>How much higher than the window a screen must be: there are a title bar and the system's own bar.</summary>
    private const float WithBars = 1.1f;

    /// <summary>Opens the window hidden, so that it can take its size before it is shown.</summary>
    public static void Open(string title, int width, int height)
    {
        using ScreenConnection screen = Need("the screen's library (X11)", static () => new ScreenConnection());
        if (!screen.Answers)
        {
            throw new InvalidOperationException(NoWindow);
        }

        Need("the window library (raylib)", static () => Raylib.IsWindowReady());
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Listen);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetWindowMinSize(960, 640);
        Raylib.SetExitKey(KeyboardKey.Null);
        Need("the drawing library (Skia)", static () => SkiaSharpVersion.Native);
    }

    public static void Show() => Raylib.ClearWindowState(ConfigFlags.HiddenWindow);

    public static void Hide() => Raylib.SetWindowState(ConfigFlags.HiddenWindow);

    /// <summary>
    /// Makes the window as large as it was meant on this screen: larger on a finely scaled one, and all of one that has no room for it.
    /// </summary>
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

    private static T Need<T>(string library, Func<T> use)
    {
        try
        {
            return use();
        }
        catch (Exception failure) when ((failure.InnerException ?? failure) is DllNotFoundException missing)
        {
            // Most lines only name a folder without the library. The useful one says what the library itself needs.
            string? reason = missing.Message.Split('\n').Skip(1)
                .FirstOrDefault(static line =>
                    line.Length > 0 && !(line[0] == '/' && line.EndsWith("No such file or directory", StringComparison.Ordinal)));
            throw new InvalidOperationException(
                $"No window could be opened: {library} doesn't run on this system, {RuntimeInformation.RuntimeIdentifier}, "
                + "or needs something that is missing"
                + (reason is null ? "" : "\n" + reason));
        }
    }

    /// <summary>
    /// Ends the program when no window could be created. Raylib only logs the error, and would crash a moment later. Errors that come
    /// once the window is there don't matter: a gamepad that can't be read, or a system that doesn't let programs place their windows.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Listen(int level, sbyte* text, sbyte* values)
    {
        string line = Logging.GetLogMessage((nint)text, (nint)values);
        if (line.StartsWith("GLFW: ", StringComparison.Ordinal) && !Raylib.IsWindowReady())
        {
            Console.Error.WriteLine(NoWindow);
            Console.Error.WriteLine(line);
            Environment.Exit(1);
        }
    }
}
