using Pelmora.LocalWorld;

namespace Pelmora;

/// <summary>Starts the game.</summary>
public static class Program
{
    public static async Task<int> Main(string[] args)
    {
        if (args.Contains("--world-only"))
        {
            return await RunWorld();
        }

        if (args is ["--draw-skeletons", { } folder])
        {
            Artwork.People.Skeletons.Write(folder);
        }

        return 0;
    }

    /// <summary>Runs the local world without a window until Ctrl+C.</summary>
    private static async Task<int> RunWorld()
    {
        var settings = new LocalWorldSettings();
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
