namespace Pelmora.Client;

/// <summary>What can be done about the author of a chat line. Each chat has a look of its own for it.</summary>
public abstract class NicknameMenu : Component
{
    public string userID = "";
    public string nickname = "";
    public string serverTime = "";

    protected bool IsFriend => Friend.Is(userID);

    public void HideMenu() => Object.Destroy();

    protected void AddFriend()
    {
        bool isFriend = IsFriend;
        Friend.Ask(userID);
        if (!isFriend)
        {
            HideMenu();
        }
    }

    protected void Report()
    {
        if (GUIManager.Open("Complaint") is Complaint window)
        {
            (window.complaintID, window.complaintNickname, window.serverTime) = (userID, nickname, serverTime);
        }

        HideMenu();
    }

    protected void Mute()
    {
        SocketDataCommunication.Send("mute", ("userID", userID));
        HideMenu();
    }
}
