using System.Collections.Concurrent;

namespace Pelmora.Client;

/// <summary>Work that is put off to the next drain, once a frame and until nothing is left.</summary>
public sealed class DoOnMainThread : Component
{
    public static ConcurrentQueue<Action> ExecuteOnMainThread { get; } = new();

    protected override void Update()
    {
        // An action that fails ends this frame's drain; those behind it run in the next one.
        while (ExecuteOnMainThread.TryDequeue(out Action? action))
        {
            action();
        }
    }
}
