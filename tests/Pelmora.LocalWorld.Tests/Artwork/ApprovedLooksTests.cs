using System.Collections.Concurrent;
using Xunit;

namespace Pelmora.LocalWorld.Tests.Artwork;

/// <summary>
/// Somebody has looked at every picture and listened to every sound, and found them good. ApprovedLooks.txt keeps a fingerprint
/// of each, so that none becomes different by mistake.
/// </summary>
public sealed class ApprovedLooksTests
{
    /// <summary>Set to anything, it approves of all that is drawn and heard today.</summary>
    private const string Approve = "APPROVE_ARTWORK";

    private static readonly string pictures = Path.Combine(AppContext.BaseDirectory, "pictures", "looks");

    [Fact]
    public void Everything_looks_and_sounds_as_approved()
    {
        string ledger = Path.Combine(Project(), "tests", "Pelmora.LocalWorld.Tests", "Artwork", "ApprovedLooks.txt");
        Dictionary<string, string> approved = Read(ledger);
        var today = new ConcurrentDictionary<string, Look>();
        Partitioner.Create(Look.All(), EnumerablePartitionerOptions.NoBuffering).AsParallel().ForAll(looks =>
        {
            foreach (Look look in looks())
            {
                today[look.Name] = look;
            }
        });

        string[] changed = [.. today.Values.Where(look => approved.TryGetValue(look.Name, out string? print) && !look.Print.Matches(print))
            .Select(look => look.Name).Order(StringComparer.Ordinal)];
        string[] added = [.. today.Keys.Except(approved.Keys).Order(StringComparer.Ordinal)];
        string[] gone = [.. approved.Keys.Except(today.Keys).Order(StringComparer.Ordinal)];
        if (Environment.GetEnvironmentVariable(Approve) is { Length: > 0 })
        {
            // What is as before keeps its line to the last digit.
            Write(ledger, today.ToDictionary(
                look => look.Key,
                look => (changed.Contains(look.Key) ? null : approved.GetValueOrDefault(look.Key)) ?? look.Value.Print.ToString()));
            return;
        }

        if (added.Length > 0)
        {
            TestContext.Current.AddWarning($"New, and not approved yet:{Lines(added)}\n{Advice}");
        }

        // Only what is different today lies there.
        if (Directory.Exists(pictures))
        {
            Directory.Delete(pictures, recursive: true);
        }

        Directory.CreateDirectory(pictures);
        foreach (Look look in changed.Select(name => today[name]).DistinctBy(look => look.File))
        {
            File.WriteAllBytes(Path.Combine(pictures, look.File.Replace('/', '-')), look.Content());
        }

        Assert.True(changed.Length + gone.Length == 0,
            $"Different from what was approved:{Lines(changed)}\nGone:{Lines(gone)}\n"
            + $"Today's are in {pictures}.\n{Advice}");
    }

    private static string Advice => $"If all this is meant, run {Approve}=1 ./test LocalWorld, and commit ApprovedLooks.txt.";

    private static string Lines(string[] names) => names.Length == 0 ? " nothing" : string.Concat(names.Select(name => "\n  " + name));

    /// <summary>A line names a folder or a sheet; those below it, set in, what it holds.</summary>
    private static Dictionary<string, string> Read(string ledger)
    {
        var prints = new Dictionary<string, string>();
        string folder = "";
        foreach (string line in File.ReadLines(ledger))
        {
            if (line[0] != ' ')
            {
                folder = line;
                continue;
            }

            string[] parts = line[1..].Split('=');
            prints[folder + parts[0]] = parts[1];
        }

        return prints;
    }

    private static void Write(string ledger, Dictionary<string, string> prints) => File.WriteAllLines(ledger, prints
        .GroupBy(print => print.Key[..(print.Key.LastIndexOf('/') + 1)])
        .OrderBy(folder => folder.Key, StringComparer.Ordinal)
        .SelectMany(folder => folder.OrderBy(print => print.Key, StringComparer.Ordinal)
            .Select(print => $" {print.Key[folder.Key.Length..]}={print.Value}").Prepend(folder.Key)));

    private static string Project()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Pelmora.slnx")))
        {
            folder = Path.GetDirectoryName(folder) ?? throw new InvalidOperationException("the project's folder isn't above the tests");
        }

        return folder;
    }
}
