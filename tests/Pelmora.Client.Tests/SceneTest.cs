using System.Collections.Concurrent;
using Pelmora.Engine;

// The scene, the clock and the state of the game exist once, as in the game.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Pelmora.Client.Tests;

/// <summary>An empty scene and state for each test, and the log lines that it caused. An error among them fails it.</summary>
public abstract class SceneTest : IDisposable, IAsyncDisposable
{
    private readonly Action<string> sink = Log.Sink;
    private readonly CheckedLog log = new();

    protected SceneTest()
    {
        World.Reset();
        GameManager.initializationData = new Json();
        Log.Sink = log.Write;
    }

    protected ConcurrentQueue<string> Lines => log.Lines;

    public virtual void Dispose()
    {
        World.Reset();
        Log.Sink = sink;
        GC.SuppressFinalize(this);
    }

    /// <summary>The runner ends a test here, so that the log is judged only after every subclass has cleaned up.</summary>
    public ValueTask DisposeAsync()
    {
        Dispose();
        log.Check();
        return ValueTask.CompletedTask;
    }

    /// <inheritdoc cref="CheckedLog.ExpectError"/>
    protected void ExpectError(string words) => log.ExpectError(words);
}
