/*
 * Makes each known address once, strictly one after another, so that no time includes waiting for
 * other drawings, and prints the total and the 25 slowest.
 */
using System.Diagnostics;
using Pelmora.Artwork;

namespace Pelmora.Draw;

/// <summary>Draws everything that is known and tells how long it took.</summary>
internal static class Stopwatches
{
    public static void Run()
    {
        var all = Stopwatch.StartNew();
        var times = new List<(string Address, double Milliseconds, int Bytes)>();
        foreach (string address in Studio.Artists.SelectMany(a => a.KnownAddresses).Distinct())
        {
            var one = Stopwatch.StartNew();
            // An address for which nothing is drawn counts as -1 bytes, which the list below shows
            // as 0 kB, since the division drops the fraction.
            int bytes = Studio.Draw(address)?.Length ?? -1;
            times.Add((address, one.Elapsed.TotalMilliseconds, bytes));
        }

        Console.WriteLine($"{times.Count} files, {times.Sum(t => (long)t.Bytes) / 1e6:0.0} MB, {all.Elapsed.TotalSeconds:0.0} s on one thread");
        foreach ((string address, double milliseconds, int bytes) in times.OrderByDescending(t => t.Milliseconds).Take(25))
        {
            Console.WriteLine($"{milliseconds,8:0} ms {bytes / 1000,6} kB  {address}");
        }
    }
}
