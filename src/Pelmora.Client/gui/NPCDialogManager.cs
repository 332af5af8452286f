namespace Pelmora.Client;

/// <summary>The talks with the people of the places.</summary>
public sealed class NPCDialogManager : SingleComponent<NPCDialogManager>
{
}
