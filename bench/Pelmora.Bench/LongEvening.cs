using System.Diagnostics;
using Pelmora.Engine;

namespace Pelmora.Bench;

/// <summary>Walks from home to home for a long time, and tells after each round what is held. No column may keep growing.</summary>
internal static class LongEvening
{
    private const double SecondsInEachHome = 8;

    public static void Run(Visitor visitor, double minutes)
    {
        Console.WriteLine("minute  visits  process MB  managed MB  textures MB  objects  routines");
        int visits = 0;
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalMinutes < minutes;)
        {
            foreach (string host in Visitor.Hosts)
            {
                visitor.Visit(host);
                visitor.Play(SecondsInEachHome, visitor.KeepWalking);
                visits++;
            }

            double process = Environment.WorkingSet / 1e6;
            double managed = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            int objects = World.Scenes.Sum(static scene => scene.Tree().Count());
            Console.WriteLine(
                $"{clock.Elapsed.TotalMinutes,6:0.0}{visits,8}{process,12:0}{managed,12:0.0}{TexturePage.Bytes / 1e6,13:0}{objects,9}{Routines.Count,10}");
        }
    }
}
