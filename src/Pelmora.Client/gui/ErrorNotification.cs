namespace Pelmora.Client;

/// <summary>An error that the game can't go on after, in front of everything.</summary>
public sealed class ErrorNotification : Component
{
    public string comment = "";
}
