using System.Diagnostics;
using Raylib_cs;

namespace Pelmora.Engine;

/// <summary>
/// The machine's sound device. Where there is none, the game is silent and nothing else changes; the sound comes by itself when there
/// is one again.
/// </summary>
/// <remarks>
/// The device's own thread never enters managed code: it would be halted there while memory is collected, and be heard to. Another one
/// hands the samples over ahead: those of the tunes by more than a collection takes, those of the effects only just, since they answer
/// a click.
/// </remarks>
internal static class Speaker
{
    private const int TuneFrames = 4096;

    /// <summary>Both halves last as long as what a device that is late takes at once.</summary>
    private const int EffectFrames = 1800;

    private static readonly TimeSpan longestStall = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan shortestPause = TimeSpan.FromSeconds(5);

    /// <summary>On Linux, each attempt without a device leaves a file open and some memory taken.</summary>
    private static readonly TimeSpan longestPause = TimeSpan.FromMinutes(1);

    private static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(1);

    private static Thread? thread;
    private static ManualResetEvent ends = new(false);

    /// <summary>Lasts for as long as the sound server hangs, even beyond the game that used the device.</summary>
    private static Task closing = Task.CompletedTask;

    /// <summary>Opens the device in the background, since some take long.</summary>
    public static void Open()
    {
        Thread? last = thread;
        var end = ends = new ManualResetEvent(false);
        thread = new Thread(() =>
        {
            last?.Join();
            Run(end);
        })
        {
            IsBackground = true, Name = LinuxSound.ThreadName, Priority = ThreadPriority.Highest,
        };
        thread.Start();
    }

    /// <summary>Doesn't wait long for a device that has stopped answering.</summary>
    public static void Close()
    {
        ends.Set();
        thread?.Join(longestEnd);
    }

    private static void Run(ManualResetEvent ends)
    {
        LinuxSound.Silence();
        TimeSpan pause = shortestPause;
        while (!ends.WaitOne(0))
        {
            if (!HasLetGo())
            {
                ends.WaitOne(shortestPause);
                continue;
            }

            Raylib.InitAudioDevice();
            if (Raylib.IsAudioDeviceReady())
            {
                // Some devices take so long to open that the game has ended meanwhile, and perhaps begun anew.
                if (!ends.WaitOne(0))
                {
                    Play(ends);
                }

                closing = Task.Run(Raylib.CloseAudioDevice);
                HasLetGo();
                pause = shortestPause;
            }

            ends.WaitOne(pause);
            pause = pause * 2 < longestPause ? pause * 2 : longestPause;
        }
    }

    /// <summary>Ends with the game, or when the device takes no more samples.</summary>
    private static void Play(ManualResetEvent ends)
    {
        using var tunes = new SampleStream(TuneFrames, loops: true);
        using var effects = new SampleStream(EffectFrames, loops: false);
        Mixer.IsHeard = true;
        long taken = Stopwatch.GetTimestamp();
        do
        {
            tunes.Fill();
            if (effects.Fill())
            {
                taken = Stopwatch.GetTimestamp();
            }
        }
        while (!ends.WaitOne(10) && Stopwatch.GetElapsedTime(taken) < longestStall);
        Mixer.IsHeard = false;
    }

    /// <summary>Whether the device used last is closed: before that, none can be opened.</summary>
    private static bool HasLetGo()
    {
        for (int i = 0; i < 10 && !closing.Wait(50); i++)
        {
            LinuxSound.WakeDevice();
        }

        return closing.IsCompleted;
    }
}
