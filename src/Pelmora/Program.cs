using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;

namespace Pelmora;

/// <summary>Starts the game, and the world that it brings along when no other is set.</summary>
public static class Program
{
    public static int Main(string[] args)
    {
        Terminal.Open();
        if (args.Contains("--help"))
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
            Console.Error.WriteLine($"Pelmora: {wrong.Message}");
            Console.Error.WriteLine("--help lists the options.");
            return 2;
        }

        return options.WorldOnly ? RunWorld(options) : Play(options);
    }

    private static int Play(Options options)
    {
        bool isEnding = false;
        using var end = new EndSignals(() =>
        {
            isEnding = true;
            Desktop.Quit();
        });
        using var log = new LogFile(options.Game.DataFolder, options.Game.Player);
        Log.Sink = log.Write;
        HeadStart.Begin(options.Game);
        bool needsWorld = options.Game.ServerHost.Length == 0;
        LocalWorldSettings settings = options.World with { Log = line => log.Write("world: " + line), CannotSave = WarnOfLoss };

        // World and window open side by side.
        WorldHost? world = null;
        GameSettings OpenWorld() => (world = Open(settings, options.Game)).Game;
        Task<GameSettings> opening = needsWorld ? Task.Run(OpenWorld) : Task.FromResult(options.Game);
        GameSettings.Current = options.Game;
        try
        {
            GameLoop.Run("Pelmora", () =>
            {
                bool isSecondTry = false;
                FirstScene.Build(() =>
                {
                    opening = isSecondTry && opening.IsFaulted ? Task.Run(OpenWorld) : opening;
                    isSecondTry = true;
                    return opening;
                });
                if (isEnding)
                {
                    // The wish came before there was a window to close.
                    Desktop.Quit();
                }
            });
            return opening.IsFaulted ? 1 : 0;
        }
        catch (InvalidOperationException noWindow)
        {
            Console.Error.WriteLine(noWindow.Message);
            return 1;
        }
        finally
        {
            // Whoever closes the window while another game is asked for its world doesn't have to wait for the answer.
            if (opening.IsCompletedSuccessfully)
            {
                world?.Dispose();
            }
        }
    }

    /// <summary>Tells the terminal; the players hear it from the world.</summary>
    private static void WarnOfLoss() => Console.Error.WriteLine("Pelmora can't save its accounts. Is the disk full?");

    /// <summary>Runs the local world without a window until Ctrl+C.</summary>
    private static int RunWorld(Options options)
    {
        // Before the world starts: a wish to end that comes meanwhile would close its doors only, and the program would stay.
        using var ended = new ManualResetEventSlim();
        using var end = new EndSignals(ended.Set);
        WorldHost world;
        try
        {
            world = Open(options.World, options.Game);
        }
        catch (Exception failure) when (IsExpected(failure))
        {
            return 1;
        }

        using (world)
        {
            new Terminal(Console.Out).WriteLine(
                $"The world runs; content on {world.Game.ContentHost}, accounts in {options.World.DataFolder}.");
            ended.Wait();
            return 0;
        }
    }

    /// <summary>Tells the terminal why there is no world; the window has its own words for it.</summary>
    private static WorldHost Open(LocalWorldSettings settings, GameSettings game)
    {
        try
        {
            WorldHost world = WorldHost.Open(settings, game);
            if (world.Own is null && settings is not
                { Date: null, AdminNetwork: null, ModeratorNetwork: null, SubscribedNetwork: null, Payback: false })
            {
                Console.Error.WriteLine("Another game runs this world already, so the options for the world don't count. "
                    + "Close all games first, then start with them.");
            }

            return world;
        }
        catch (Exception failure) when (IsExpected(failure))
        {
            Console.Error.WriteLine($"Pelmora can't open its world in {settings.DataFolder}: {failure.Message}");
            Console.Error.WriteLine(failure is TimeoutException
                ? "End that game, and start again."
                : "Start it with --data and a folder that it may write to.");
            throw;
        }
    }

    private static bool IsExpected(Exception failure) => failure is IOException or UnauthorizedAccessException or TimeoutException;
}
