namespace Pelmora.Client;

/// <summary>Things that the player does and quests may count.</summary>
internal static class QuestEvents
{
    /// <summary>Counts an event once. The server hears of it only if a taken quest waits for it.</summary>
    public static void Report(string eventName) => GameManager.instance.trackQuestEvent(eventName, 1);
}
