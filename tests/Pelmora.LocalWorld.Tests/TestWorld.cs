using System.Collections.Concurrent;

namespace Pelmora.LocalWorld.Tests;

/// <summary>A world in a folder of its own, which can be stopped and started again.</summary>
internal sealed class TestWorld : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-world").FullName;

    public LocalWorld World { get; private set; } = null!;

    public ConcurrentQueue<string> Log { get; } = new();

    public static async Task<TestWorld> Start(Func<LocalWorldSettings, LocalWorldSettings>? change = null)
    {
        var test = new TestWorld();
        await test.StartAgain(change);
        return test;
    }

    public async Task StartAgain(Func<LocalWorldSettings, LocalWorldSettings>? change = null)
    {
        if (World is not null)
        {
            await World.DisposeAsync();
        }

        LocalWorldSettings settings = new LocalWorldSettings
        {
            DataFolder = folder,
            Neighbours = false,
            DrawAhead = false,
            Log = Log.Enqueue,
        }.OnFreePorts();
        World = await LocalWorld.Start(change is null ? settings : change(settings));
    }

    public async ValueTask DisposeAsync()
    {
        await World.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }
}
