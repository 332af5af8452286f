using System.Collections.Concurrent;
using System.Numerics;

namespace Pelmora.Stage;

/// <summary>Finds faults in the log of the game and its world, and on the screen.</summary>
internal sealed class Inspector : IDisposable
{
    /// <summary>Log lines with these words tell of something that is missing; other warnings are only passed on.</summary>
    private static readonly string[] lacks =
    [
        "no picture", "key GetLocalizedValue", " not found ", "nobody draws", "could not be built", "no window is called",
        "no place is called", "doesn't get ready", "unknown command", "error window",
    ];

    private readonly ConcurrentQueue<string> lines = new();
    private readonly Action<string> sink = Log.Sink;
    private readonly TextWriter output;

    public Inspector(TextWriter output)
    {
        this.output = output;
        Log.Sink = lines.Enqueue;
    }

    /// <summary>All texts that are shown.</summary>
    public static IEnumerable<Label> Texts() => StagedGame.Shown<Label>().Where(label => label.Text.Length > 0);

    public static IEnumerable<string> FaultsOnScreen(IEnumerable<Label> texts) =>
    [
        .. StagedGame.Shown<GameWindow>().Where(window => window.goPanel is null).Select(window => $"{window.GetType().Name} still waits"),
        .. texts.Where(IsTooLong).Select(label =>
            $"\"{label.Text.ReplaceLineEndings(" ")}\" doesn't fit {label.Object.Name} ({label.Rect.Width:0} x {label.Rect.Height:0})"),
    ];

    /// <summary>Does a line of the log tell of an error, or of something that is missing?</summary>
    public static bool IsFault(string line) => line.StartsWith("error in ", StringComparison.Ordinal) || lacks.Any(line.Contains);

    /// <summary>What has been logged since the last look.</summary>
    public List<string> TakeLoggedFaults()
    {
        var faults = new List<string>();
        while (lines.TryDequeue(out string? line))
        {
            if (IsFault(line))
            {
                faults.Add(line);
            }
            else if (line.StartsWith("warning", StringComparison.Ordinal) || line.StartsWith("refused", StringComparison.Ordinal))
            {
                output.WriteLine(line);
            }
        }

        return faults;
    }

    public void Dispose() => Log.Sink = sink;

    /// <summary>
    /// Its lines stick out of the box by more than the room around their letters, or a word is wider than the box. One line may be
    /// higher than its box, and what is typed scrolls.
    /// </summary>
    private static bool IsTooLong(Label label)
    {
        if (label.Object.GetInParents<InputField>() is not null)
        {
            return false;
        }

        float line = Measure("x").Y;
        string[] unbroken = label.Wraps ? label.Text.Split(' ', '\n', '-') : [label.Text];
        return label.PreferredHeight > Math.Max(label.Rect.Height, line) + (line / 3)
            || unbroken.Any(words => Measure(words).X > label.Rect.Width + 1);

        Vector2 Measure(string text) => TextLayout.Create(text, label.Style with { Width = null }).Size;
    }
}
