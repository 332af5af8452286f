namespace Pelmora.Client;

/// <summary>Asks a friend for a consumable.</summary>
public sealed class RequestConsumables : Component
{
    public string userID = "";
}
