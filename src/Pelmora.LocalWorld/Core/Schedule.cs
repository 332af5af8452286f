namespace Pelmora.LocalWorld;

/// <summary>
/// What is to happen in the world later. It runs under the world's lock, like a command. The pace is how long a second lasts.
/// </summary>
internal sealed class Schedule(double pace)
{
    private readonly PriorityQueue<Action, long> due = new();

    public bool HasDue => due.TryPeek(out _, out long time) && time <= Environment.TickCount64;

    public void After(double seconds, Action action) => due.Enqueue(action, Environment.TickCount64 + (long)(seconds * pace * 1000));

    /// <summary>The next thing whose time has come.</summary>
    public Action? Take() => HasDue ? due.Dequeue() : null;
}
