using System.Diagnostics;
using System.Globalization;

namespace Pelmora.Bench;

/// <summary>From the start of the program to the player's home. Each start is a process of its own, with nothing compiled yet.</summary>
internal static class Starts
{
    /// <summary>With it and a data folder, the bench only goes home and tells how much memory that took.</summary>
    public const string Option = "--go-home";

    public static void Run(string folder)
    {
        Console.WriteLine("From the start to the player's home");
        Measure("  the first time, while the world is drawn", folder);
        Measure("  from a warm cache", folder);
    }

    private static void Measure(string what, string folder)
    {
        var clock = Stopwatch.StartNew();
        var start = new ProcessStartInfo("dotnet", [typeof(Starts).Assembly.Location, Option, folder]) { RedirectStandardOutput = true };
        using Process game = Process.Start(start)!;
        string memory = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException("the game ended on its way home");
        Console.WriteLine(
            $"{what,-46} {clock.Elapsed.TotalSeconds,7:0.00} s, {long.Parse(memory, CultureInfo.InvariantCulture) / 1e6:0} MB");
        game.WaitForExit();
    }
}
