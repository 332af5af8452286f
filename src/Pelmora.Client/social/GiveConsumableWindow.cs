namespace Pelmora.Client;

/// <summary>Answers, one by one, the players who ask for a consumable.</summary>
public sealed class GiveConsumableWindow : Component
{
    /// <summary>From user id to the request.</summary>
    public Json requestCons = new();
}
