namespace Pelmora.Engine;

/// <summary>
/// An event whose listeners run in the order added. Adding the same one twice counts once; adding and removing while it is
/// raised is safe: a removed listener isn't called any more, an added one hears the next time. A failing listener doesn't stop
/// the others.
/// </summary>
public abstract class SignalBase<TListener>
    where TListener : Delegate
{
    private TListener?[] listeners = [];
    private int count;
    private int raising;

    public int Count
    {
        get
        {
            int living = 0;
            for (int i = 0; i < count; i++)
            {
                living += listeners[i] is null ? 0 : 1;
            }

            return living;
        }
    }

    public void Add(TListener listener)
    {
        if (Array.IndexOf(listeners, listener, 0, count) >= 0)
        {
            return;
        }

        if (count == listeners.Length)
        {
            Array.Resize(ref listeners, Math.Max(4, count * 2));
        }

        listeners[count++] = listener;
    }

    /// <summary>Adds a listener that goes with its component.</summary>
    public void Add(Component owner, TListener listener)
    {
        if (owner.IsAlive)
        {
            Add(listener);
            owner.Gone.Add(() => Remove(listener));
        }
    }

    public void Remove(TListener listener)
    {
        int at = Array.IndexOf(listeners, listener, 0, count);
        if (at >= 0)
        {
            listeners[at] = null;
            Tidy();
        }
    }

    public void Clear()
    {
        Array.Clear(listeners, 0, count);
        Tidy();
    }

    private protected int Begin()
    {
        raising++;
        return count;
    }

    private protected TListener? At(int index) => index < count ? listeners[index] : null;

    private protected void End()
    {
        raising--;
        Tidy();
    }

    private void Tidy()
    {
        if (raising > 0)
        {
            return;
        }

        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            if (listeners[i] is { } living)
            {
                listeners[kept++] = living;
            }
        }

        Array.Clear(listeners, kept, count - kept);
        count = kept;
    }
}

/// <summary>An event without arguments.</summary>
public class Signal : SignalBase<Action>
{
    public void Raise()
    {
        int last = Begin();
        for (int i = 0; i < last; i++)
        {
            try
            {
                At(i)?.Invoke();
            }
            catch (Exception error)
            {
                Log.Error("a listener", error);
            }
        }

        End();
    }
}

/// <summary>An event with one argument.</summary>
public class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T argument)
    {
        int last = Begin();
        for (int i = 0; i < last; i++)
        {
            try
            {
                At(i)?.Invoke(argument);
            }
            catch (Exception error)
            {
                Log.Error("a listener", error);
            }
        }

        End();
    }
}
