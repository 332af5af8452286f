namespace Pelmora.Client;

/// <summary>Answers, one by one, the players who ask for a consumable.</summary>
public sealed class GiveConsumableWindow : LaterWindow
{
    /// <summary>From user id to the request.</summary>
    public Json requestCons = new();
}
