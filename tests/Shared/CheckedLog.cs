using System.Collections.Concurrent;
using Xunit;

namespace Pelmora.Testing;

/// <summary>
/// The log of one test. The game and its world survive any exception and only log it, so an error in the log is a failed test,
/// unless the test has said that it provokes it.
/// </summary>
public sealed class CheckedLog
{
    private readonly ConcurrentQueue<string> errors = new();
    private readonly List<string> expected = [];

    /// <summary>Everything that was logged. A test may clear it; the errors are not forgotten by that.</summary>
    public ConcurrentQueue<string> Lines { get; } = new();

    public void Write(string line)
    {
        Lines.Enqueue(line);
        if (line.StartsWith("error in ", StringComparison.Ordinal))
        {
            errors.Enqueue(line);
        }
    }

    /// <summary>The test provokes errors with these words on purpose; at least one of them must come.</summary>
    public void ExpectError(string words) => expected.Add(words);

    /// <summary>Fails the test for each error that it didn't expect, and for each that it expected in vain.</summary>
    public void Check()
    {
        string[] faults =
        [
            .. errors.Distinct().Where(error => !expected.Any(error.Contains)),
            .. expected.Where(words => !errors.Any(error => error.Contains(words, StringComparison.Ordinal)))
                .Select(words => $"no error with \"{words}\" was logged"),
        ];
        if (faults.Length > 0)
        {
            Assert.Fail(string.Join(Environment.NewLine, faults));
        }
    }
}
