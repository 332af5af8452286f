namespace Pelmora.Client;

/// <summary>Picks the friend who is to be asked for a thing.</summary>
public sealed class RequestConsumablesFriends : FriendPicker
{
    protected override string Caption => T("AskGift");

    protected override void Pick(string friendID) => GUIManager.addWindow<RequestConsumables>().userID = friendID;
}
