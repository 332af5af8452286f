using System.Collections.Concurrent;

// The scene, the clock and the input exist once, as in the game.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Pelmora.Engine.Tests;

/// <summary>An empty scene for each test, and the log lines that it caused. An error among them fails it.</summary>
public abstract class SceneTest : IDisposable
{
    private readonly Action<string> sink = Log.Sink;
    private readonly CheckedLog log = new();

    protected SceneTest()
    {
        World.Reset();
        Log.Sink = log.Write;
    }

    protected ConcurrentQueue<string> Lines => log.Lines;

    public void Dispose()
    {
        World.Reset();
        Log.Sink = sink;
        CleanUp();
        GC.SuppressFinalize(this);
        log.Check();
    }

    /// <inheritdoc cref="CheckedLog.ExpectError"/>
    protected void ExpectError(string words) => log.ExpectError(words);

    protected virtual void CleanUp()
    {
    }
}
