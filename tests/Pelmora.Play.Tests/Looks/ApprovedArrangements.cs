using Pelmora.Engine;
using Pelmora.Stage;

namespace Pelmora.Play.Tests;

/// <summary>Holds how the stage's samples are put together against what was approved.</summary>
/// <param name="file">The ledger's name.</param>
internal sealed class ApprovedArrangements(string file)
{
    /// <summary>Stands in the ledger for what moves, or looks otherwise in another language.</summary>
    private const string Free = "free";

    /// <summary>What is different only once in a while doesn't count.</summary>
    private const int MostLooks = 3;

    private readonly ApprovedLedger ledger = new("Play", $"Looks/{file}.txt");

    /// <summary>The pictures of each sample as they were each time.</summary>
    private readonly Dictionary<string, List<Dictionary<string, string>>> seen = [];

    /// <summary>Shows all samples, then those again that don't look as approved, and tells what is wrong with the stage.</summary>
    public IReadOnlyList<string> Show(ShowOptions options)
    {
        options = options with { OnShown = LookAt };
        IReadOnlyList<string> faults = Stage.Show.Run(options, TextWriter.Null);
        for (int looks = 1; looks < MostLooks && faults.Count == 0 && Doubtful() is { Length: > 0 } samples; looks++)
        {
            faults = Stage.Show.Run(options with { Names = samples }, TextWriter.Null);
        }

        return faults;
    }

    public void Check(string pictures)
    {
        Dictionary<string, string> today = seen.Keys.SelectMany(Today).ToDictionary();
        ledger.Check(today, [.. today.Where(one => ledger.Find(one.Key) is { } print && print != one.Value).Select(one => one.Key)], pictures);
    }

    private void LookAt(string sample, IReadOnlySet<Component> before)
    {
        seen.TryAdd(sample, []);
        seen[sample].Add(Arrangement.Take(before, ofPlace: file == "places"));
        Frame.StepMany(25);
        seen[sample].Add(Arrangement.Take(before, ofPlace: file == "places"));
    }

    private string[] Doubtful() => [.. seen.Keys.Where(sample =>
    {
        Dictionary<string, string> today = Today(sample);
        return Approved(sample).Any(name => ledger.Find(name) != today.GetValueOrDefault(name))
            || (ApprovedLedger.IsApproving && today.Keys.Except(ledger.Names).Any());
    })];

    private IEnumerable<string> Approved(string sample) => ledger.Names.Where(name => name.StartsWith(sample + "/", StringComparison.Ordinal));

    /// <summary>What was as approved at least once is as approved: something that moves may be met at any moment.</summary>
    private Dictionary<string, string> Today(string sample)
    {
        var today = new Dictionary<string, string>();
        foreach (string name in seen[sample].SelectMany(look => look.Keys).Select(picture => $"{sample}/{picture}").Union(Approved(sample)))
        {
            string?[] looks = [.. seen[sample].Select(look => look.GetValueOrDefault(name[(sample.Length + 1)..])).Distinct()];
            string? approved = ledger.Find(name);
            if (looks is not [null] || (approved == Free && !ApprovedLedger.IsApproving))
            {
                today[name] = approved is not null && (approved == Free || looks.Contains(approved)) ? approved
                    : looks is [{ } always] ? always : Free;
            }
        }

        return today;
    }
}
