namespace Pelmora.Client;

/// <summary>The trade of two players.</summary>
public sealed class Exchange : LaterWindow
{
    public string receiverID = "";
    public string receiverName = "";
}
