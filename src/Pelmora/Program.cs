using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;

namespace Pelmora;

/// <summary>Starts the game, and the world that it brings along when no other is set.</summary>
public static class Program
{
    public static int Main(string[] args)
    {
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

        if (options.WorldOnly)
        {
            return RunWorld(options.World).GetAwaiter().GetResult();
        }

        LocalWorld.LocalWorld? world = null;
        try
        {
            GameSettings settings = options.Game;
            if (settings.ServerHost.Length == 0)
            {
                world = Worlds.Open(options.World);
                settings = Worlds.PointTo(settings, options.World, world);
            }

            GameSettings.Current = settings;
            GameLoop.Run("Pelmora", FirstScene.Build);
            return 0;
        }
        catch (InvalidOperationException noWindow)
        {
            Console.Error.WriteLine(noWindow.Message);
            return 1;
        }
        finally
        {
            world?.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    /// <summary>Runs the local world without a window until Ctrl+C.</summary>
    private static async Task<int> RunWorld(LocalWorldSettings settings)
    {
        await using LocalWorld.LocalWorld world = await LocalWorld.LocalWorld.Start(settings);
        Console.WriteLine($"The world runs; content on port {world.ContentPort}, accounts in {settings.DataFolder}.");
        var ended = new TaskCompletionSource();
        Console.CancelKeyPress += (_, press) =>
        {
            press.Cancel = true;
            ended.TrySetResult();
        };
        await ended.Task;
        return 0;
    }
}
