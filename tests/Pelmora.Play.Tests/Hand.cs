using System.Diagnostics;
using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>
/// The real mouse and keyboard, worked through the X server. The game's time stands still until what was done has arrived, so nothing
/// moves away between aiming and clicking, however slow the machine is.
/// </summary>
internal sealed class Hand
{
    private const double Instant = 0.0001;
    private const double SecondsOfListening = 0.004;

    private readonly string window = Tool("search", "--all", "--pid", Environment.ProcessId, "--name", "Pelmora").Trim();

    /// <summary>From the first frame on, all of the game's clocks follow the frames.</summary>
    public Hand() => Frame.Step(Instant);

    /// <summary>
    /// Points at a place of the screen and clicks, if it is still the right one then. False if the click met something else.
    /// </summary>
    public bool Click(Vector2 place, Func<bool> isRight)
    {
        MoveTo(place);
        if (!isRight())
        {
            return false;
        }

        SceneObject? aim = Interface.At(Input.Pointer) is [var front, ..] ? front : null;
        Tool("mousedown", 1, "mouseup", 1);
        Await(() => Input.Released, "click");
        bool hasMet = Interface.UnderPointer == aim;
        Frame.Step(Instant);
        return hasMet;
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        MoveTo(from);
        Tool("mousedown", 1);
        Await(() => Input.Held, "press");
        MoveTo(to);
        Tool("mouseup", 1);
        Await(() => !Input.Held, "release");
    }

    /// <summary>In pieces: the window keeps only a few letters between two looks.</summary>
    public void Type(string text)
    {
        foreach (char[] piece in text.Chunk(8))
        {
            string typed = "";
            Tool("type", "--delay", 0, "--", new string(piece));
            Await(() => (typed += Input.Typed).Length >= piece.Length, "letters");
        }
    }

    public void PressReturn()
    {
        Tool("key", "--delay", 0, "Return");
        Await(() => Input.Strokes.Contains(Key.Return), "key");
    }

    private static void Await(Func<bool> hasArrived, string what)
    {
        var waited = Stopwatch.StartNew();
        do
        {
            Assert.True(waited.Elapsed < Game.Timeout, $"the {what} never reached the window");
            WindowInput.Read(SecondsOfListening);
            Frame.Step(Instant);
        }
        while (!hasArrived());
    }

    private static string Tool(params object[] words)
    {
        IEnumerable<string> arguments = words.Select(word => FormattableString.Invariant($"{word}"));
        var start = new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true };
        using Process tool = Process.Start(start)!;
        string answer = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        Assert.True(tool.ExitCode == 0, $"xdotool {words[0]} failed");
        return answer;
    }

    private void MoveTo(Vector2 place)
    {
        var pixel = Vector2.Round(place);
        Tool("mousemove", "--window", window, (int)pixel.X, Screen.Height - (int)pixel.Y);
        Await(() => Vector2.Distance(Input.Pointer, pixel) < 0.5f, "movement");
    }
}
