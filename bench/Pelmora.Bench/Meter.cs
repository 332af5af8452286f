using System.Diagnostics;

namespace Pelmora.Bench;

/// <summary>Runs frames of one kind for some seconds and prints what they cost.</summary>
internal static class Meter
{
    private const int MostFrames = 600;
    private const int Warming = 30;
    private const double Seconds = 4;

    /// <summary>Only the middle part is measured as the frame's own work; the processor's time counts everything, on all cores.</summary>
    public static void Frames(string what, Action? prepare, Action frame, Action? show)
    {
        var own = new double[MostFrames];
        long bytes = 0;
        long begun = 0;
        TimeSpan processor = default;
        int count = -Warming;
        for (; count < MostFrames && (count <= 0 || Stopwatch.GetElapsedTime(begun).TotalSeconds < Seconds); count++)
        {
            if (count == 0)
            {
                begun = Stopwatch.GetTimestamp();
                processor = Environment.CpuUsage.TotalTime;
                bytes = GC.GetAllocatedBytesForCurrentThread();
            }

            prepare?.Invoke();
            long start = Stopwatch.GetTimestamp();
            frame();
            own[Math.Max(count, 0)] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            show?.Invoke();
        }

        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        processor = Environment.CpuUsage.TotalTime - processor;
        Array.Sort(own, 0, count);
        Console.WriteLine($"{what,-46} main thread {own[count / 2],6:0.00} ms, " +
            $"processor {processor.TotalMilliseconds / count,6:0.00} ms, {bytes / count} bytes allocated");
    }
}
