using Pelmora.Engine;

// The scene, the clock and the state of the game exist once, as in the game.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Pelmora.Client.Tests;

/// <summary>An empty scene and state for each test, and the log lines that it caused.</summary>
public abstract class SceneTest : IDisposable
{
    private readonly Action<string> sink = Log.Sink;

    protected SceneTest()
    {
        World.Reset();
        GameManager.initializationData = new Json();
        Log.Sink = Lines.Add;
    }

    protected List<string> Lines { get; } = [];

    public virtual void Dispose()
    {
        World.Reset();
        Log.Sink = sink;
        GC.SuppressFinalize(this);
    }
}
