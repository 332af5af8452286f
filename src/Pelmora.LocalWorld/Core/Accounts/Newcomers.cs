namespace Pelmora.LocalWorld;

/// <summary>
/// Lets new players in: a whole household at once, and after that one every few seconds, so that nobody fills the disk with accounts.
/// Whoever came last goes first: a crowd that somebody has sent ahead keeps nobody out.
/// </summary>
internal sealed class Newcomers(Schedule schedule)
{
    private const int AtOnce = 30;
    private const int SecondsForEach = 2;

    private readonly Stack<Func<bool>> waiting = new();
    private int room = AtOnce;

    /// <param name="enter">Makes the account. False if the newcomer has gone meanwhile.</param>
    public void Add(Func<bool> enter)
    {
        if (room == 0)
        {
            waiting.Push(enter);
        }
        else if (enter() && room-- == AtOnce)
        {
            schedule.After(SecondsForEach, GoOn);
        }
    }

    private void GoOn()
    {
        bool hasEntered = false;
        while (!hasEntered && waiting.TryPop(out Func<bool>? enter))
        {
            hasEntered = enter();
        }

        if (hasEntered || ++room < AtOnce)
        {
            schedule.After(SecondsForEach, GoOn);
        }
    }
}
