using System.Diagnostics;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// The game's window and its frames: 30 a second, evenly spaced, also while the window is hidden, since the connections live on.
/// </summary>
public sealed class GameLoop : IDisposable
{
    public const int FramesPerSecond = 30;

    /// <summary>Frames that still run after the window was closed, so that the last messages are sent.</summary>
    private const int FramesAfterClosing = 3;

    /// <summary>For so many seconds a closed game waits until it <see cref="Desktop.HasFinished"/>.</summary>
    public const double LongestFarewell = 12;

    /// <summary>Seconds between two steps behind a loading screen, so that waiting doesn't keep a core busy.</summary>
    private const double ShortestStep = 0.001;

    private readonly Stopwatch clock = Stopwatch.StartNew();
    private double lastFrame;
    private double nextFrame;
    private bool quits;
    private bool isFullScreen;

    /// <summary>Opens a window of exactly this size.</summary>
    public GameLoop(string title, int width = 1280, int height = 800)
        : this(title, width, height, fitsScreen: false)
    {
    }

    private GameLoop(string title, int width, int height, bool fitsScreen)
    {
        SystemHeap.ReturnLargeBlocks();
        NativeWindow.Open(title, width, height);
        if (fitsScreen)
        {
            NativeWindow.FitToScreen();
        }

        NativeWindow.Show();
        Renderer.Start();
        WindowInput.Start();
        Speaker.Open();
        Desktop.Quit = () => quits = true;
        TakeSize();
    }

    /// <summary>
    /// While it is set, the game also runs frames that aren't drawn: behind a loading screen, loading needn't wait for the next drawn
    /// one.
    /// </summary>
    public static bool Hurries { get; set; }

    public bool IsOpen => !quits && !WindowInput.CloseWanted;

    /// <summary>Opens the window, lets the game build itself, and runs it until the window is closed.</summary>
    public static void Run(string title, Action start)
    {
        using var loop = new GameLoop(title, 1280, 800, fitsScreen: true);
        start();
        while (loop.IsOpen)
        {
            loop.Turn();
        }

        Desktop.Closing.Raise();
        NativeWindow.Hide();
        Speaker.Close();
        double end = loop.clock.Elapsed.TotalSeconds + LongestFarewell;
        while (!Desktop.HasFinished() && loop.clock.Elapsed.TotalSeconds < end)
        {
            loop.Turn();
        }

        for (int i = 0; i < FramesAfterClosing; i++)
        {
            loop.Turn();
        }
    }

    /// <summary>Waits until the next frame is due, then runs and draws it.</summary>
    public void Turn()
    {
        while (Hurries && clock.Elapsed.TotalSeconds + ShortestStep < nextFrame + (1.0 / FramesPerSecond))
        {
            WindowInput.Read(ShortestStep);
            RunFrame(draw: false);
        }

        WaitForFrame();
        RunFrame();
    }

    internal void WaitForFrame()
    {
        nextFrame = Math.Max(nextFrame + (1.0 / FramesPerSecond), clock.Elapsed.TotalSeconds - (1.0 / FramesPerSecond));
        WindowInput.Read(nextFrame - clock.Elapsed.TotalSeconds);
    }

    /// <summary>Resizes the window as the player would.</summary>
    internal static void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    internal void RunFrame() => RunFrame(draw: true);

    internal void RunFrame(bool draw)
    {
        double now = clock.Elapsed.TotalSeconds;
        double passed = now - lastFrame;
        lastFrame = now;
        Screen.FullScreen ^= Input.WasPressed(Key.F11);
        if (Screen.FullScreen != isFullScreen)
        {
            isFullScreen = Screen.FullScreen;
            Raylib.ToggleBorderlessWindowed();

            // A topmost window would cover the browser that the game opens.
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }

        TakeSize();
        Frame.Step(passed, byHand: false);
        if (draw && Renderer.DrawFrame())
        {
            Raylib.SwapScreenBuffer();
        }
    }

    public void Dispose()
    {
        Speaker.Close();
        Renderer.Stop();
        Raylib.CloseWindow();
    }

    private static void TakeSize()
    {
        int width = Raylib.GetRenderWidth();
        int height = Raylib.GetRenderHeight();
        if (width > 0 && height > 0)
        {
            Screen.SetSize(width, height);
        }
    }
}
