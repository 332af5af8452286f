
// The scene, the clock and the input exist once, as in the game.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Pelmora.Engine.Tests;

/// <summary>An empty scene for each test, and the log lines that it caused.</summary>
public abstract class SceneTest : IDisposable
{
    private readonly Action<string> sink = Log.Sink;

    protected SceneTest()
    {
        World.Reset();
        Log.Sink = Lines.Add;
    }

    protected List<string> Lines { get; } = [];

    public void Dispose()
    {
        World.Reset();
        Log.Sink = sink;
        CleanUp();
        GC.SuppressFinalize(this);
    }

    protected virtual void CleanUp()
    {
    }
}
