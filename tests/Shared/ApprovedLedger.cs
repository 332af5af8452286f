using Xunit;

namespace Pelmora.Testing;

/// <summary>
/// Somebody has looked at everything and listened to every sound, and found them good. A text file keeps a fingerprint of each, so
/// that none becomes different by mistake.
/// </summary>
public sealed class ApprovedLedger
{
    /// <summary>Set to anything, it approves of all that is seen and heard today.</summary>
    private const string Approve = "APPROVE_ARTWORK";

    private readonly string file;
    private readonly string advice;
    private readonly Dictionary<string, string> approved = [];

    /// <param name="tests">The test project, as ./test calls it.</param>
    /// <param name="file">The ledger's place in the project's folder.</param>
    public ApprovedLedger(string tests, string file)
    {
        this.file = Path.Combine(ProjectFolder.Root, "tests", $"Pelmora.{tests}.Tests", file);
        advice = $"If all this is meant, run {Approve}=1 ./test {tests}, and commit {Path.GetFileName(file)}.";
        Read();
    }

    public static bool IsApproving => Environment.GetEnvironmentVariable(Approve) is { Length: > 0 };

    public IEnumerable<string> Names => approved.Keys;

    /// <summary>The approved fingerprint of something, or null if nobody has approved of it yet.</summary>
    public string? Find(string name) => approved.GetValueOrDefault(name);

    /// <summary>Fails if anything is different or gone, and only mentions what is new. Who approves has it all written down instead.</summary>
    /// <param name="today">The fingerprints of everything that there is.</param>
    /// <param name="changed">The names of those that differ from the approved ones. A fingerprint may have some leeway.</param>
    /// <param name="evidence">Where today's can be looked at.</param>
    public void Check(IReadOnlyDictionary<string, string> today, IReadOnlyCollection<string> changed, string evidence)
    {
        if (IsApproving)
        {
            // What is as before keeps its line to the last digit.
            Write(today.ToDictionary(one => one.Key, one => (changed.Contains(one.Key) ? null : Find(one.Key)) ?? one.Value));
            return;
        }

        string[] added = [.. today.Keys.Except(approved.Keys)];
        if (added.Length > 0)
        {
            TestContext.Current.AddWarning($"New, and not approved yet:{Lines(added)}\n{advice}");
        }

        string[] gone = [.. approved.Keys.Except(today.Keys)];
        Assert.True(changed.Count + gone.Length == 0,
            $"Different from what was approved:{Lines(changed.Select(name => $"{name}: now {today[name]}, before {Find(name)}"))}\n"
            + $"Gone:{Lines(gone)}\nToday's are in {evidence}.\n{advice}");
    }

    private static string Lines(IEnumerable<string> names) =>
        names.Any() ? string.Concat(names.Order(StringComparer.Ordinal).Select(name => "\n  " + name)) : " nothing";

    /// <summary>A line names a folder, a sheet or a window; those below it, set in, what it holds.</summary>
    private void Read()
    {
        string folder = "";
        foreach (string line in File.Exists(file) ? File.ReadLines(file) : [])
        {
            if (line[0] != ' ')
            {
                folder = line;
                continue;
            }

            string[] parts = line[1..].Split('=', 2);
            approved[folder + parts[0]] = parts[1];
        }
    }

    private void Write(Dictionary<string, string> prints) => File.WriteAllLines(file, prints
        .GroupBy(print => print.Key[..(print.Key.LastIndexOf('/') + 1)])
        .OrderBy(folder => folder.Key, StringComparer.Ordinal)
        .SelectMany(folder => folder.OrderBy(print => print.Key, StringComparer.Ordinal)
            .Select(print => $" {print.Key[folder.Key.Length..]}={print.Value}").Prepend(folder.Key)));
}
