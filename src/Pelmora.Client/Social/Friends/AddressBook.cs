namespace Pelmora.Client;

/// <summary>
/// The player's friends, four to a page, with their portraits and a search by nickname. The friends window and the pickers differ
/// in what stands on a row, and in what lies below the search field.
/// </summary>
public abstract class AddressBook : GameWindow
{
    protected static readonly Color NameColor = new(0.5f, 0.2507537f, 0.0259434f);

    private const int RowsOnPage = 4;
    private const float RowStep = 95;

    private static readonly Lettering heading = new(31, new Color(0.3962264f, 0.01308296f, 0.01308296f))
    {
        Shadow = new Color(0.8018868f, 0.4879405f, 0.4879405f), ShadowAt = (0, -2), Fits = true,
    };

    private readonly Dictionary<string, int> friendsNumbersList = new(StringComparer.Ordinal);
    private PagedGrid<Friend> pages = null!;
    private Label nobody = null!;

    /// <summary>Puts the buttons on a friend's row.</summary>
    protected abstract void AddRowButtons(Image row, Friend friend);

    /// <summary>The friend's data as the row is to show them.</summary>
    protected virtual Look LookOf(Friend friend) => friend.Look;

    /// <param name="foot">The height of what the panel has below its list.</param>
    protected void LayOut(float foot)
    {
        var layout = new PageLayout(At: (34, 102 + foot), Size: (350, 428))
        {
            Rows = RowsOnPage, From = Corner.TopLeft, First = (7, 0), Step = (0, RowStep),
            Slide = (0, RowsOnPage * RowStep), Scrolls = true,
        };
        Image note = Picture("NoFriends.png", at: (64, 186 + foot));
        nobody = Label("", at: (20, 8), size: (260, 104), new Lettering(20, Ink.Cocoa), on: note, name: "nobody");
        pages = Paged<Friend>(layout, BuildRow, name: "friendsMasked")
            .Arrows(Arrow((211, 537 + foot), Pointing.Up, name: "upButton"), Arrow((211, 22 + foot), Pointing.Down, name: "downButton"))
            .WhenEmpty(note);
        pages.Changed.Add(CloseGaps);
        Cross(at: (392, 588 + foot));
        Label(T("Friends"), at: (68, 568 + foot), size: (309, 60), heading, name: "friendsListLabel");

        var typed = new Lettering(15, ChatLine.DefaultColor) { Font = Lettering.Mono };
        Input(at: (58, 68 + foot), size: (287, 30), typed, hint: T("Search") + "…", name: "search").Changed.Add(valueChanged);
        valueChanged("");
    }

    /// <summary>The row of a deleted friend stays, pale, until the page is turned.</summary>
    protected void CloseGaps()
    {
        if (!pages.Entries.All(friend => Friend.Is(friend.ID)))
        {
            pages.Show(pages.Entries.Where(friend => Friend.Is(friend.ID)), pages.Page);
        }
    }

    private void valueChanged(string search)
    {
        Friend[] all = [.. Friend.All];
        foreach (Friend friend in all)
        {
            friendsNumbersList.TryAdd(friend.ID, friendsNumbersList.Count + 1);
        }

        nobody.Text = T(all.Length == 0 ? "NoFriendsYet" : "NoFriendFound");
        Friend[] found = [.. all.Where(friend => friend.Nickname.Mentions(search))];
        if (!found.Select(friend => friend.ID).SequenceEqual(pages.Entries.Select(friend => friend.ID)))
        {
            pages.Show(found);
        }
    }

    private void BuildRow(Friend friend, Cell cell)
    {
        Image row = Picture("FriendsListBkg.png", default, Corner.TopLeft, on: cell, name: friend.Nickname);
        var name = new Lettering(18, NameColor) { Font = Lettering.Mono, Align = Alignment.MiddleLeft, Fits = true };
        Label(friend.Nickname, at: (118, 52), size: (217, 25), name, on: row, name: "nickname");
        row.Object.Portrait(LookOf(friend), at: (32.5f, 9));
        var number = new Lettering(16, new Color(0.02745098f, 0.3048359f, 0.5019608f)) { Fits = true };
        Label($"{friendsNumbersList[friend.ID]}", at: (0.7f, 31), size: (32, 30), number, on: row, name: "Number");
        AddRowButtons(row, friend);
    }
}
