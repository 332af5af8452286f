namespace Pelmora.Client;

/// <summary>The machine that one wins toys from.</summary>
public sealed class ToyMachine : Component
{
    /// <summary>What a try costs: "G" gold coins, "D" diamonds.</summary>
    public string mode = "G";
}
