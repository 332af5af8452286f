using System.Collections;

namespace Pelmora.Engine;

/// <summary>All running routines. They resume in the order in which they were started.</summary>
public static class Routines
{
    private static readonly List<Routine> running = [];

    public static int Count => running.Count;

    /// <summary>Runs the routine at once up to its first wait. It ends with its owner.</summary>
    public static Routine Start(IEnumerator routine, Component? owner)
    {
        var handle = new Routine(routine, owner);
        if (owner is not null)
        {
            if (!owner.IsAlive)
            {
                handle.Stop();
                return handle;
            }

            (owner.Routines ??= []).Add(handle);
        }

        running.Add(handle);
        handle.Step();
        return handle;
    }

    /// <summary>Starts a routine that no component owns, for downloads and the like. Its first step runs in the next frame.</summary>
    public static Routine StartTask(IEnumerator task)
    {
        var handle = new Routine(task, null);
        running.Add(handle);
        return handle;
    }

    internal static void Resume()
    {
        int last = running.Count;
        for (int i = 0; i < last; i++)
        {
            running[i].Resume();
        }

        running.RemoveAll(static routine => routine.IsDone);
    }

    internal static void Reset()
    {
        foreach (Routine routine in running.ToArray())
        {
            routine.Stop();
        }

        running.Clear();
    }
}
