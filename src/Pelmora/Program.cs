using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora;

/// <summary>Starts the game, and the world that it brings along when no other is set.</summary>
public static class Program
{
    public static int Main(string[] args)
    {
        if (args is ["--help" or "-h"])
        {
            Console.WriteLine(Options.Usage);
            return 0;
        }

        Options options;
        try
        {
            options = Options.Read(args);
        }
        catch (ArgumentException wrong)
        {
            Console.Error.WriteLine(wrong.Message);
            Console.Error.WriteLine(Options.Usage);
            return 2;
        }

        if (options.DrawSkeletons is { } folder)
        {
            Artwork.People.Skeletons.Write(folder);
            return 0;
        }

        try
        {
            return options.WorldOnly ? RunWorld(options) : Play(options);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The game can't use its folders: {problem.Message}");
            return 1;
        }
    }

    private static int Play(Options options)
    {
        using Worlds? world = options.Game.ServerHost.Length == 0 ? Worlds.Open(options.World, options.Game) : null;
        GameSettings.Current = world?.Game ?? options.Game;
        using var end = new EndSignals(static () => Desktop.Quit());
        try
        {
            GameLoop.Run("Pelmora", FirstScene.Build);
            return 0;
        }
        catch (InvalidOperationException noWindow)
        {
            Console.Error.WriteLine(noWindow.Message);
            return 1;
        }
    }

    /// <summary>Runs the local world without a window until Ctrl+C.</summary>
    private static int RunWorld(Options options)
    {
        using Worlds world = Worlds.Open(options.World, options.Game);
        Console.WriteLine($"The world runs; content on {world.Game.ContentHost}, accounts in {options.World.DataFolder}.");
        using var ended = new ManualResetEventSlim();
        using var end = new EndSignals(ended.Set);
        ended.Wait();
        return 0;
    }
}
