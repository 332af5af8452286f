namespace Pelmora.Client;

/// <summary>Picks the friend who is to be asked for a thing.</summary>
public sealed class RequestConsumablesFriends : FriendPicker
{
    /// <summary>What the friend is asked for; if empty, the player chooses it next.</summary>
    public string thing = "";

    protected override string Caption => T("AskGift");

    protected override void Pick(string friendID)
    {
        RequestConsumables request = GUIManager.addWindow<RequestConsumables>();
        (request.userID, request.thing) = (friendID, thing);
    }
}
