namespace Pelmora.Client;

/// <summary>Friend's menu: slides over the tapped portrait with the name, a visit and a request.</summary>
public sealed class AvaMenu : Component
{
    public string userID = "";
    public string firstName = "";
    public string lastName = "";

    private static readonly Color darkBlue = Color.Hex(0x11527B);

    private Image avaBkgMenu = null!;
    private Image visit = null!;
    private bool isShowed;

    protected override void Started()
    {
        Object.Add<Quiet>();
        SceneObject clip = Object.Clip("menuMasked", default, Object.Rect!.Size);
        avaBkgMenu = clip.Picture(Shared.Art("AvaBkgMenu.png"), (0, -115), Corner.Center);
        SceneObject menu = avaBkgMenu.Object;
        menu.Text(firstName, (0, 39), (74, 22), new Lettering(14, darkBlue) { Fits = true }, Corner.Center, "firstNameText");
        menu.Text(lastName, (0, 22), (74, 22), new Lettering(14, darkBlue) { Fits = true }, Corner.Center, "lastNameText");

        visit = menu.Picture(Shared.Art("ToVisit.png"), corner: Corner.Center, name: "toVisit");
        visit.Object.Text(Shared.Text("inGuest"), (0, 1), (66, 22), new Lettering(14) { Fits = true }, Corner.Center, "toVisitText");
        visit.OnTap(Visit);

        Image request = menu.Picture(Shared.Art("RequestCons.png"), (0, -28), Corner.Center, "RequestCons");
        request.Object.Text(Shared.Text("AskGiftAva"), (0, 1), (66, 26),
            new Lettering(12) { Spacing = 0.8f, Fits = true }, Corner.Center, "requestConsText");
        request.OnTap(Ask);
        if (userID == "Lumko")
        {
            request.Color = Color.White.WithAlpha(0.5f);
        }

        this.OnTap(Toggle);
    }

    private void Toggle()
    {
        isShowed = !isShowed;
        avaBkgMenu.Rect.AnchoredPosition = new Vector2(0, isShowed ? 0 : -115);
        if (isShowed)
        {
            // It comes to lie where the portrait was clicked.
            TapGuard.Lay(visit.Object);
        }
    }

    private void Visit()
    {
        if (userID == "Lumko")
        {
            Places.GoToLumko();
        }
        else if (userID.Length > 0)
        {
            Places.GoToRoom(userID);
        }
    }

    private void Ask()
    {
        if (userID.Length > 0 && userID != "Lumko" && GUIManager.Open("RequestConsumables") is RequestConsumables window)
        {
            window.userID = userID;
        }
    }
}
