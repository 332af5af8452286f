namespace Pelmora.Client;

/// <summary>Asks for the password of a locked place before the player travels there.</summary>
public sealed class PasswordLocation : LaterWindow
{
    public string locationName = "";
    public string locationID = "";

    /// <summary>"location" or "room".</summary>
    public string locationType = "";
}
