namespace Pelmora.Client;

/// <summary>Talks of the mascot alone, which count as no talk for quests and as no news read.</summary>
public sealed class LumkoDialogsManager : PagedDialog<LumkoDialogsManager>
{
    public void showDialog(int dialogIndex) => Show(dialogIndex, "Lumko");
}
