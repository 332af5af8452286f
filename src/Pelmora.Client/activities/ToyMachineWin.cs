namespace Pelmora.Client;

/// <summary>The toy machine's prize.</summary>
public sealed class ToyMachineWin : LaterWindow
{
    public string rewardName = "";
    public string rewardCategory = "";
    public string rewardType = "";
}
