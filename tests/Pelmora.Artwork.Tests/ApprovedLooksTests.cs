/*
 * Makes the looks anew, holds their fingerprints against those the ledger has noted, and writes
 * the files of those that differ into a folder beside the test program before the ledger checks
 * the whole.
 */
using System.Collections.Concurrent;
using Xunit;

namespace Pelmora.Artwork.Tests;

public sealed class ApprovedLooksTests
{
    private static readonly string pictures = Path.Combine(AppContext.BaseDirectory, "pictures", "looks");

    [Fact]
    public void Everything_looks_and_sounds_as_approved()
    {
        var ledger = new ApprovedLedger("Artwork", "ApprovedLooks.txt");
        var today = new ConcurrentDictionary<string, Look>();
        // Threads take one group of looks at a time, so a slow group keeps no others waiting
        // behind it; as several write at once, the dictionary is a concurrent one.
        Partitioner.Create(Look.All(), EnumerablePartitionerOptions.NoBuffering).AsParallel().ForAll(looks =>
        {
            foreach (Look look in looks())
            {
                today[look.Name] = look;
            }
        });

        // A look without a noted print is not counted here; it reaches the ledger only through the
        // full list.
        string[] changed =
            [.. today.Values.Where(look => ledger.Find(look.Name) is { } print && !look.Print.Matches(print)).Select(look => look.Name)];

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

        ledger.Check(today.ToDictionary(look => look.Key, look => look.Value.Print.ToString()), changed, pictures);
    }
}
