namespace Pelmora.Client;

/// <summary>The talks of those who give quests.</summary>
public sealed class DialogsManager : SingleComponent<DialogsManager>
{
}
