using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;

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

        return options.WorldOnly ? RunWorld(options) : Play(options);
    }

    private static int Play(Options options)
    {
        using var log = new LogFile(options.Game.DataFolder, options.Game.Player);
        Log.Sink = log.Write;
        HeadStart.Begin(options.Game);
        bool needsWorld = options.Game.ServerHost.Length == 0;
        LocalWorldSettings settings = options.World with { Log = line => log.Write("world: " + line), CannotSave = WarnOfLoss };

        // World and window open side by side.
        Task<WorldHost?> opening = Task.Run(() => needsWorld ? TryOpen(settings, options.Game) : null);
        bool HasNoWorld() => needsWorld && opening.Result is null;
        void Start()
        {
            GameSettings.Current = opening.Result?.Game ?? options.Game;
            (HasNoWorld() ? Desktop.Quit : FirstScene.Build)();
        }

        try
        {
            using var end = new EndSignals(static () => Desktop.Quit());
            GameLoop.Run("Pelmora", Start);
            return HasNoWorld() ? 1 : 0;
        }
        catch (InvalidOperationException noWindow)
        {
            Console.Error.WriteLine(noWindow.Message);
            return 1;
        }
        finally
        {
            opening.Result?.Dispose();
        }
    }

    private static void WarnOfLoss()
    {
        Console.Error.WriteLine("Pelmora can't save its accounts. Is the disk full?");
        DoOnMainThread.ExecuteOnMainThread.Enqueue(static () =>
            GUIManager.instance?.showCenterNotification(LocalizationManager.instance.GetLocalizedValue("WorldCannotSave"), "", ""));
    }

    /// <summary>Runs the local world without a window until Ctrl+C.</summary>
    private static int RunWorld(Options options)
    {
        if (TryOpen(options.World, options.Game) is not { } world)
        {
            return 1;
        }

        using (world)
        {
            Console.WriteLine($"The world runs; content on {world.Game.ContentHost}, accounts in {options.World.DataFolder}.");
            using var ended = new ManualResetEventSlim();
            using var end = new EndSignals(ended.Set);
            ended.Wait();
            return 0;
        }
    }

    private static WorldHost? TryOpen(LocalWorldSettings settings, GameSettings game)
    {
        try
        {
            return WorldHost.Open(settings, game);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"Pelmora can't keep its world in {settings.DataFolder}: {failure.Message}");
            Console.Error.WriteLine("Start it with --data and a folder that it may write to.");
            return null;
        }
    }
}
