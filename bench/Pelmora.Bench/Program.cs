using System.Globalization;
using Pelmora.Bench;
using Pelmora.Engine;

// What the game costs. Run it on a quiet machine; without a graphics card the drawing itself takes most of the processor's time.
if (args is [Starts.Option, var kept])
{
    using var game = new GameLoop("Pelmora bench");
    using var arrived = new Visitor(game, kept);
    Console.WriteLine(Environment.WorkingSet);
    return 0;
}

int minutes = 0;
int rounds = 0;
if (args.Length > 0 && !(args is ["--places", var count] && int.TryParse(count, CultureInfo.InvariantCulture, out rounds) && rounds > 0) &&
    !(args is ["--evening", var text] && int.TryParse(text, CultureInfo.InvariantCulture, out minutes) && minutes > 0))
{
    Console.Error.WriteLine("Without arguments: what frames and starts cost. With --evening <minutes>: the memory over a long walk between homes.");
    Console.Error.WriteLine("With --places <rounds>: journeys, frames and memory on a tour of the public places.");
    return 2;
}

DirectoryInfo folder = Directory.CreateTempSubdirectory("pelmora-bench-");
try
{
    Starts.Run(folder.FullName);
    using var window = new GameLoop("Pelmora bench");
    using (var visitor = new Visitor(window, folder.FullName))
    {
        if (minutes > 0)
        {
            LongEvening.Run(visitor, minutes);
            return 0;
        }

        if (rounds > 0)
        {
            Tour.Run(window, visitor, rounds);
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
    folder.Delete(recursive: true);
}
