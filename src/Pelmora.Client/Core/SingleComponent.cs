namespace Pelmora.Client;

/// <summary>
/// A component of which one lives at a time: the newest takes the place and destroys the older one. A destroyed one counts as
/// absent at once.
/// </summary>
public abstract class SingleComponent<T> : Component
    where T : SingleComponent<T>
{
    private static T? current;

    /// <summary>The one in place, or null while there is none.</summary>
    public static T? instance => current is { IsAlive: true } ? current : null;

    protected override void Created()
    {
        T? older = instance;
        current = (T)this;
        if (older != this)
        {
            older?.Destroy();
        }
    }
}

/// <summary>A single component that is there from the start of the game to its end, so that nobody needs to ask for it.</summary>
public abstract class LastingComponent<T> : SingleComponent<T>
    where T : LastingComponent<T>
{
    public static new T instance => SingleComponent<T>.instance!;

    /// <summary>False only before the managers are made, which a few early callers must know.</summary>
    public static bool IsThere => SingleComponent<T>.instance is not null;
}
