namespace Pelmora.Client;

/// <summary>Takes the game from nothing to the first message, and keeps the timers and the routines that have names.</summary>
public sealed partial class Main : LastingComponent<Main>
{
    /// <summary>The start-up screen while it is there.</summary>
    public static LoadingMainScript? loading;

    /// <summary>In front of everything: the error window and the ban notice.</summary>
    public SceneObject importantNotificationsContainer = null!;

    /// <summary>Routines of objects of the present place, by iso id or user id.</summary>
    public Dictionary<string, Routine?> namedRoutines { get; } = new(StringComparer.Ordinal);

    /// <summary>Shows an error that the game can't go on after.</summary>
    public void showErrorNotif(string text)
    {
    }

    /// <summary>Stops the routine of that name, if there is one, and forgets it.</summary>
    public void stopAndRemoveRoutine(string id)
    {
    }

    public void clearAndStopRoutines()
    {
    }

    /// <summary>Leads a new player to the creation of an avatar.</summary>
    public IEnumerator LoadCharacterCreation()
    {
        yield break;
    }
}
