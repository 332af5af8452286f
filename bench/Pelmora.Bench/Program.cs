/*
 * Chooses between the short child run that Starts launches, a tour of places, a long evening and
 * the full set of benchmarks. The arguments are checked before a folder or window is made, and
 * wrong ones end with code 2.
 */
using System.Globalization;
using Pelmora.Bench;
using Pelmora.Client;
using Pelmora.Engine;

// What the game costs. Run it on a quiet machine; without a graphics card the drawing itself takes most of the processor's time.
if (args is [Starts.Option, var kept])
{
    // Starts reads the first line of this process's output as a number, so nothing may be printed
    // before the working set.
    using var arrived = new Visitor(kept);
    Console.WriteLine(Environment.WorkingSet);
    return 0;
}

// A folder that is kept spares the next run the drawing of the world.
string? data = args is [.., "--data", var named] ? named : null;
// Cuts off the last two arguments: "--evening 30 --data kept" leaves "--evening 30".
string[] wish = data is null ? args : args[..^2];
int minutes = 0;
if (wish is not ([] or ["--places", ..])
    && !(wish is ["--evening", var text] && int.TryParse(text, CultureInfo.InvariantCulture, out minutes) && minutes > 0))
{
    Console.Error.WriteLine("""
        Without arguments: what frames and starts cost.
        --places [<place>...]  journeys and frames in these places, or in all public ones
        --evening <minutes>    the memory over a long round through all places
        --data <folder>        as the last option: keeps the world there for the next run
        """);
    return 2;
}

GameTables.Fill();
if (wish is ["--places", .. var asked] && Array.Find(asked, place => !GameTables.SceneScripts.Has(place)) is { } unknown)
{
    Console.Error.WriteLine($"There is no place called {unknown}, only: {string.Join(' ', Locations.PlacesOn(default))}");
    return 2;
}

string folder = data ?? Directory.CreateTempSubdirectory("pelmora-bench-").FullName;
try
{
    Starts.Run(folder);
    // The window is declared outside the visitor's block, so it outlives the visitor for the last
    // three benchmarks, yet closes before the finally block deletes the folder.
    var visitor = new Visitor(folder);
    using GameLoop window = visitor.Loop;
    using (visitor)
    {
        if (minutes > 0)
        {
            LongEvening.Run(visitor, minutes);
            return 0;
        }

        if (wish is ["--places", .. var places])
        {
            Tour.Run(window, visitor, places.Length > 0 ? places : Locations.PlacesOn(default));
            return 0;
        }

        AtHome.Run(window, visitor);
        Talk.Run(window, visitor);
        FullHome.Run(window, visitor);
    }

    BusyPlace.Run();
    ManyPictures.Run();
    LongWay.Run();
    return 0;
}
finally
{
    // Only a temporary folder is deleted, also after an early return or an exception.
    if (data is null)
    {
        Directory.Delete(folder, recursive: true);
    }
}
