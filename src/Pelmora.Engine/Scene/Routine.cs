using System.Collections;

namespace Pelmora.Engine;

public enum RoutineState
{
    Running,
    Finished,
    Failed,
    Stopped,
}

/// <summary>
/// The handle of a started routine. Others may wait for it by yielding it; their wait ends however this one ends.
/// </summary>
public sealed class Routine : IWaitable
{
    private readonly Stack<IEnumerator> chain = new();
    private IWaitable? waiting;
    private long waitedIn;
    private bool stepping;

    internal Routine(IEnumerator routine, Component? owner)
    {
        chain.Push(routine);
        Owner = owner;
        waitedIn = Frame.Number;
        Name = routine.GetType().Name;
    }

    public RoutineState State { get; private set; }

    public bool IsRunning => State == RoutineState.Running;

    public bool IsDone => State != RoutineState.Running;

    internal Component? Owner { get; }

    private string Name { get; }

    /// <summary>
    /// Stops it at its present wait, together with the enumerators that it runs inline; their finally blocks run. It may be called twice,
    /// after the end, and from inside: the present step then still runs to its next wait.
    /// </summary>
    public void Stop() => End(RoutineState.Stopped);

    /// <summary>Continues by at most one wait. A wait that began in this frame is first checked in the next.</summary>
    internal void Resume()
    {
        if (stepping || State != RoutineState.Running || waitedIn == Frame.Number)
        {
            return;
        }

        if (waiting is not null)
        {
            bool over;
            try
            {
                over = waiting.IsDone;
            }
            catch (Exception error)
            {
                Log.Error($"a wait of {Name}", error);
                End(RoutineState.Failed);
                return;
            }

            if (!over)
            {
                return;
            }

            waiting = null;
        }

        Step();
    }

    internal void Step()
    {
        stepping = true;
        try
        {
            while (State == RoutineState.Running && chain.TryPeek(out IEnumerator? current))
            {
                if (!current.MoveNext())
                {
                    (chain.Pop() as IDisposable)?.Dispose();
                    continue;
                }

                if (current.Current is IEnumerator inner)
                {
                    chain.Push(inner);
                    continue;
                }

                waiting = current.Current switch
                {
                    null => null,
                    Wait.Pause pause => pause.Begin(),
                    IWaitable waitable => waitable,
                    var other => throw new InvalidOperationException($"a routine cannot wait for {other.GetType().Name}"),
                };
                if (waiting is { IsDone: true })
                {
                    waiting = null;
                    continue;
                }

                waitedIn = Frame.Number;
                break;
            }
        }
        catch (Exception error)
        {
            Log.Error($"the routine {Name}", error);
            stepping = false;
            End(RoutineState.Failed);
            return;
        }

        stepping = false;
        if (State != RoutineState.Running)
        {
            CleanUp();
        }
        else if (chain.Count == 0)
        {
            End(RoutineState.Finished);
        }
    }

    private void End(RoutineState state)
    {
        if (State != RoutineState.Running)
        {
            return;
        }

        State = state;
        waiting = null;
        Owner?.Routines?.Remove(this);
        if (!stepping)
        {
            CleanUp();
        }
    }

    private void CleanUp()
    {
        while (chain.TryPop(out IEnumerator? left))
        {
            if (left is IDisposable disposable)
            {
                Guard.Run($"the clean-up of {Name}", disposable.Dispose);
            }
        }
    }
}
