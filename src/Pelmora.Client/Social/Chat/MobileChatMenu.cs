namespace Pelmora.Client;

/// <summary>The nickname menu of the full chat panel.</summary>
public sealed class MobileChatMenu : NicknameMenu
{
    /// <summary>It is drawn at half of its size and enlarged, so that its rims look like those of the windows.</summary>
    private const float Enlarged = 2;

    protected override void Started()
    {
        SceneObject sheet = Object.Plate(BuiltInPictures.Get("Panels", "MenuPanel.png"), default, (290, 240), Corner.TopLeft).Object;
        sheet.LocalScale = new Vector2(Enlarged);
        Entry(sheet, "addFriend", "addFriend", "MenuFriend.png", y: 158, AddFriend);
        Entry(sheet, "report", "Complaint", "MenuReport.png", y: 88, Report);
        Entry(sheet, "mute", "Mute", "MenuMute.png", y: 18, Mute);

        // Clicks between the buttons stay with the menu.
        this.OnTap(() => { }).ShowsPress = false;
    }

    private static void Entry(SceneObject sheet, string name, string key, string icon, float y, Action tap)
    {
        Image button = sheet.Plate(Shared.Art("YellowButtonTwo.png"), (18, y), (254, 64), name: name);
        button.Object.Picture(BuiltInPictures.Get("Panels", icon), (16, 13)).Rect.Size = new Vector2(44);
        button.Object.Text(
            Shared.Text(key), (70, 8), (170, 54), new Lettering(24, Ink.Brown) { Align = Alignment.MiddleLeft, Fits = true });
        button.OnTap(tap);
    }
}
