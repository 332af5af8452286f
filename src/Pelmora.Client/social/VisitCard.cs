namespace Pelmora.Client;

/// <summary>What another player tells about themselves.</summary>
public sealed class VisitCard : Component
{
    public string userID = "";
}
