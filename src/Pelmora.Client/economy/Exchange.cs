namespace Pelmora.Client;

/// <summary>The trade of two players.</summary>
public sealed class Exchange : Component
{
    public string receiverID = "";
    public string receiverName = "";
}
