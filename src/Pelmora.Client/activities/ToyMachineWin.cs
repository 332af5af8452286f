namespace Pelmora.Client;

/// <summary>The toy machine's prize.</summary>
public sealed class ToyMachineWin : Component
{
    public string rewardName = "";
    public string rewardCategory = "";
    public string rewardType = "";
}
