namespace Pelmora.Client;

/// <summary>The nickname menu of the wide chat: three buttons that unfold downwards.</summary>
public sealed class ChatMenu : NicknameMenu
{
    protected override void Started()
    {
        SceneObject sheet = Object.Picture(ChatWindow.Art("BkgMenu.png"), corner: Corner.TopLeft).Object;
        Entry(sheet, "addFriend", "addFriend", y: 104, AddFriend).Color = Color.White.WithAlpha(IsFriend ? 0.5f : 1);
        Entry(sheet, "report", "Complaint", y: 53, Report);
        Entry(sheet, "mute", "Mute", y: 4, Mute);

        // Clicks between the buttons stay with the menu.
        this.OnTap(() => { }).ShowsPress = false;
        Unfold(0);
        Tweens.Start("ExpandMenu", 0, 1, 0.5, Ease.CubicOut, Unfold, owner: this);
    }

    private static Image Entry(SceneObject sheet, string name, string key, float y, Action tap)
    {
        Image button = sheet.Picture(ChatWindow.Art("BlueButton.png"), (4, y), name: name);
        button.Object.Text(Shared.Text(key), (1, 8), (145, 40), new Lettering(18) { Spacing = 0.7f, Fits = true });
        button.OnTap(tap);
        return button;
    }

    private void Unfold(float part) => Object.LocalScale = new Vector2(1, part);
}
