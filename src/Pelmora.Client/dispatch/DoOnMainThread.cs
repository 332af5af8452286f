using System.Collections.Concurrent;

namespace Pelmora.Client;

/// <summary>Work that is put off to the next drain, once a frame and until nothing is left.</summary>
public sealed class DoOnMainThread : Component
{
    public static ConcurrentQueue<Action> ExecuteOnMainThread { get; } = new();

    protected override void Update() => Drain();

    /// <summary>An action that fails ends the drain; those behind it run in the next one.</summary>
    internal static void Drain()
    {
        while (ExecuteOnMainThread.TryDequeue(out Action? action))
        {
            action();
        }
    }
}
