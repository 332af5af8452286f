namespace Pelmora.Client;

/// <summary>Reports a line of the chat to the moderators.</summary>
public sealed class Complaint : LaterWindow
{
    public string complaintID = "";
    public string complaintNickname = "";
    public string serverTime = "";
}
