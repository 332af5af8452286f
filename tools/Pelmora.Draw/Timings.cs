/*
 * Makes the picture and the list of each known address in parallel and prints the total, by the
 * clock, and the 25 slowest sheets.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Pelmora.Artwork;

namespace Pelmora.Draw;

/// <summary>Draws everything that is known, on all cores as a first start does, and tells how long it took.</summary>
internal static class Timings
{
    public static void Run()
    {
        var all = Stopwatch.StartNew();
        // Many threads add to it at once, which a plain List would not bear.
        var times = new ConcurrentBag<(string Address, double Milliseconds, int Bytes)>();
        // Without their endings the files of one sheet become a single entry and are timed
        // together.
        string[] addresses = [.. Studio.Artists.SelectMany(a => a.KnownAddresses).Select(a => a[..a.LastIndexOf('.')]).Distinct()];
        // Without buffering a thread takes one address at a time, so none waits in a block behind
        // a slow sheet.
        Parallel.ForEach(Partitioner.Create(addresses, EnumerablePartitionerOptions.NoBuffering), address =>
        {
            var one = Stopwatch.StartNew();
            int bytes = (Studio.Make(address + ".crn")?.Length ?? 0) + (Studio.Make(address + ".xml")?.Length ?? 0);
            times.Add((address, one.Elapsed.TotalMilliseconds, bytes));
        });

        Console.WriteLine(
            $"{times.Count} sheets, {times.Sum(t => (long)t.Bytes) / 1e6:0.0} MB, "
            + $"{all.Elapsed.TotalSeconds:0.0} s on {Environment.ProcessorCount} cores");
        foreach ((string address, double milliseconds, int bytes) in times.OrderByDescending(t => t.Milliseconds).Take(25))
        {
            Console.WriteLine($"{milliseconds,8:0} ms {bytes / 1000,6} kB  {address}");
        }
    }
}
