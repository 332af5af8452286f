using System.Diagnostics;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>
/// Travels through all places for a long time. It tells after each round what is held, where no column may keep growing, and at the end
/// the most that each place has needed, on the way there or during the stay.
/// </summary>
internal static class LongEvening
{
    private const double SecondsInEachPlace = 3;

    public static void Run(Visitor visitor, double minutes)
    {
        long peak = 0;
        using var watch = new Timer(_ => peak = Math.Max(peak, Environment.WorkingSet), null, dueTime: 0, period: 20);
        var most = Visitor.Places.ToDictionary(static place => place, static _ => (Process: 0L, Textures: 0L));
        Console.WriteLine("minute  journeys  peak MB  process MB  managed MB  textures MB  objects  routines  peak in");
        int journeys = 0;
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalMinutes < minutes;)
        {
            (long highest, string where) = (0, "");
            foreach (string place in Visitor.Places)
            {
                // What the place left behind still holds was counted there.
                visitor.Travel(place, whenLeft: () => peak = 0);
                visitor.Play(SecondsInEachPlace, visitor.KeepWalking);
                most[place] = (Math.Max(most[place].Process, peak), Math.Max(most[place].Textures, TexturePage.Bytes));
                (highest, where) = peak > highest ? (peak, place) : (highest, where);
                journeys++;
            }

            // Nothing is collected for the sake of the figures: they are what a player's machine would show.
            double managed = GC.GetGCMemoryInfo().HeapSizeBytes / 1e6;
            int objects = World.Scenes.Sum(static scene => scene.Tree().Count());
            Console.WriteLine($"{clock.Elapsed.TotalMinutes,6:0.0}{journeys,10}{highest / 1e6,9:0}{Environment.WorkingSet / 1e6,12:0}" +
                $"{managed,12:0}{TexturePage.Bytes / 1e6,13:0}{objects,9}{Routines.Count,10}  {where}");
        }

        Console.WriteLine("place               peak MB  textures MB");
        foreach ((string place, (long process, long textures)) in most.OrderByDescending(static entry => entry.Value.Process))
        {
            Console.WriteLine($"{place,-20}{process / 1e6,7:0}{textures / 1e6,13:0}");
        }
    }
}
