namespace Pelmora.Client;

/// <summary>Picks the friend who is to get something.</summary>
public sealed class FriendsListForSend : FriendPicker
{
    /// <summary>Raised with the friend's id, just before the picker closes.</summary>
    public readonly Signal<string> friendSelectedEvent = new();

    protected override string Caption => T("Select");

    protected override void Pick(string friendID) => friendSelectedEvent.Raise(friendID);
}
