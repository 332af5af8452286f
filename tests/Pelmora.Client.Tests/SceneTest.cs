using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics;
using Pelmora.Engine;
using Xunit;

// The scene, the clock and the state of the game exist once, as in the game.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Pelmora.Client.Tests;

/// <summary>
/// An empty scene and state and the same dice for each test, and the log lines that it caused. An error among them fails it.
/// </summary>
public abstract class SceneTest : IDisposable, IAsyncDisposable
{
    private const double Instant = 1e-7;

    private static readonly TimeSpan longestWait = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan longestLoad = TimeSpan.FromSeconds(3);

    private readonly Action<string> sink = Log.Sink;
    private readonly CheckedLog log = new();

    protected SceneTest()
    {
        World.Reset();
        GameManager.initializationData = new Json();
        Chance.Seed(1);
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

    /// <summary>
    /// Steps frames until something has come about. While a file is on its way the game's clock stands, so that a busy machine isn't
    /// taken for a silent server; only for a file that a test holds back does it go on after a while.
    /// </summary>
    protected static void Until(Func<bool> isSo, double step = 0.03)
    {
        var waited = Stopwatch.StartNew();
        var loading = Stopwatch.StartNew();
        while (!isSo())
        {
            Assert.True(waited.Elapsed < longestWait, "it never came about");
            bool isLoading = WebRequest.Running > 0 || (AssetsManager.IsThere && AssetsManager.instance.IsLoading);
            if (!isLoading)
            {
                loading.Restart();
            }

            Frame.Step(isLoading && loading.Elapsed < longestLoad ? Instant : step);
            if (isLoading)
            {
                Thread.Sleep(1);
            }
        }
    }

    protected static void Run(IEnumerator routine)
    {
        Routine handle = Routines.Start(routine, null);
        Until(() => handle.IsDone, step: 1.0 / 30);
        Assert.Equal(RoutineState.Finished, handle.State);
    }

    /// <inheritdoc cref="CheckedLog.ExpectError"/>
    protected void ExpectError(string words) => log.ExpectError(words);
}
