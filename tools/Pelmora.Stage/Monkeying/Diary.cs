using System.Text.RegularExpressions;

namespace Pelmora.Stage;

/// <summary>What a monkey did, where it got to, and what the world told it.</summary>
internal sealed partial class Diary
{
    private readonly SortedDictionary<string, int> inputs = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, int> windows = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, int> places = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, int> answers = new(StringComparer.Ordinal);
    private Component[] open = [];
    private SceneScript? place;

    public void Did(string input) => Count(inputs, input);

    /// <summary>Takes a line of the game's log.</summary>
    public void Read(string line)
    {
        if (Answer().Match(line) is { Success: true } answer)
        {
            Count(answers, answer.Groups[1].Value);
        }
    }

    public void Look()
    {
        Component[] now =
            [.. StagedGame.WindowLayers.SelectMany(layer => World.Find(layer)!.Components).Where(part => part is not (Canvas or Button))];
        foreach (Component window in now.Except(open))
        {
            Count(windows, window.GetType().Name);
        }

        open = now;
        if (!WayHome.IsTravelling && GameManager.instance.sceneScript is { } script && script != place)
        {
            place = script;
            Count(places, script.GetType().Name);
        }
    }

    public void Tell(TextWriter output)
    {
        output.WriteLine($"{inputs.Values.Sum()} inputs: {List(inputs)}");
        output.WriteLine($"{windows.Count} windows: {List(windows)}");
        output.WriteLine($"{places.Count} places: {List(places)}");
        output.WriteLine($"{answers.Count} kinds of answers: {List(answers)}");
    }

    private static void Count(SortedDictionary<string, int> tally, string name) => tally[name] = tally.GetValueOrDefault(name) + 1;

    private static string List(SortedDictionary<string, int> tally) =>
        string.Join(", ", tally.Select(entry => $"{entry.Key} {entry.Value}"));

    [GeneratedRegex("""^msg \w+ \{"command":"([^"]+)""")]
    private static partial Regex Answer();
}
