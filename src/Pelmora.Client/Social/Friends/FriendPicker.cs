namespace Pelmora.Client;

/// <summary>The address book over another window, with one button on each row.</summary>
public abstract class FriendPicker : AddressBook
{
    protected override float Shade => 0;

    protected abstract string Caption { get; }

    protected abstract void Pick(string friendID);

    protected override IEnumerator Build()
    {
        yield return Panel("FriendsListForSendWindow");
        LayOut(foot: 0);
    }

    protected override void AddRowButtons(Image row, Friend friend)
    {
        Button select =
            Button("YellowButtonTwo.png", at: (200, 10), Caption, Choose, new Lettering(35, NameColor), on: row, name: "select");
        select.Object.LocalScale = new Vector2(0.5f);

        void Choose()
        {
            Pick(friend.ID);
            close();
        }
    }
}
