using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Pelmora.Engine.Tests;

/// <summary>Moves the machine's own mouse and strikes its keys, while the window goes on.</summary>
internal sealed class RealHand(GameLoop loop)
{
    public static bool IsThere => OperatingSystem.IsLinux() && WindowPage.HasScreen && File.Exists("/usr/bin/xdotool");

    public void Click(Vector2 at) => Do(["mousemove", .. Place(at), "click", "1"]);

    public void Drag(Vector2 from, Vector2 to)
    {
        Do(["mousemove", .. Place(from), "mousedown", "1"]);
        Do(["mousemove", .. Place((from + to) / 2)]);
        Do(["mousemove", .. Place(to), "mouseup", "1"]);
    }

    public void Turn(Vector2 at, bool up) => Do(["mousemove", .. Place(at), "click", up ? "4" : "5"]);

    /// <summary>In portions, since the window keeps only 16 letters while a slow machine draws a frame.</summary>
    public void Type(string text)
    {
        foreach (char[] part in text.Chunk(12))
        {
            Do(["type", "--delay", "10", new string(part)]);
        }
    }

    public void Strike(params string[] keys) => Do(["key", "--delay", "40", .. keys]);

    public void Do(string[] arguments)
    {
        using Process process = Process.Start("xdotool", arguments);
        while (!process.HasExited)
        {
            loop.Turn();
        }

        // What it did may still be on its way.
        for (int i = 0; i < 3; i++)
        {
            loop.Turn();
        }
    }

    private static string[] Place(Vector2 at)
    {
        Vector2 window = Raylib.GetWindowPosition();
        return [Text(window.X + at.X), Text(window.Y + Screen.Height - at.Y)];

        static string Text(float pixels) => ((int)pixels).ToString(System.Globalization.CultureInfo.InvariantCulture);
    }
}
