namespace Pelmora.Client;

/// <summary>What can be done about the author of a chat line. Each chat has a look of its own for it.</summary>
public abstract class NicknameMenu : Component
{
    public string userID = "";
    public string nickname = "";
    public string serverTime = "";

    protected bool IsFriend => GameManager.initializationData.Find("friendsList")?.Has(userID) == true;

    public void HideMenu() => Object.Destroy();

    protected void AddFriend()
    {
        if (!IsFriend)
        {
            SocketMultiplayer.SendJson(new Json { { "command", "addFriendRequest" }, { "userID", userID } });
            HideMenu();
        }
    }

    protected void Report()
    {
        if (GUIManager.instance?.Open("Complaint") is Complaint window)
        {
            (window.complaintID, window.complaintNickname, window.serverTime) = (userID, nickname, serverTime);
        }

        HideMenu();
    }

    protected void Mute()
    {
        SocketDataCommunication.SendJson(new Json { { "command", "mute" }, { "userID", userID } });
        HideMenu();
    }
}
