using System.Collections.Concurrent;

namespace Pelmora.Client;

/// <summary>A queue of actions. It is drained once a frame, including actions that are added meanwhile.</summary>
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
