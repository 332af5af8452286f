namespace Pelmora.Client;

/// <summary>The dial in the lower right corner: icons that fly out of its middle and settle on an arc, in three pages.</summary>
internal sealed class ArcMenu
{
    private const float Radius = 75;

    private readonly Image rightBkg;
    private readonly bool atHome;
    private readonly Icon[] main;
    private readonly Icon[] other;
    private readonly Icon[] shops;

    public ArcMenu(Image rightBkg, string mode)
    {
        this.rightBkg = rightBkg;
        atHome = mode == "Player";
        main =
        [
            new("Hobbie", -25, 1.5f, OpenHobby),
            new("Job", 17, 2.1f, () => GUIManager.Open("JobSelection")),
            new("EditMode", 103, 1.8f, EditRoom, OnlyAtHome: true),
            new("Shops", 60, 2.4f, generateShopsRightIcons),
            new("Other", 146, 2.4f, generateOtherRightIcons),
        ];
        other =
        [
            Window("Inventory", 17, 1.5f),
            Window("ClothesInventory", 60, 2.1f),
            Window("FurnitureInventory", 103, 2.4f, onlyAtHome: true),
            Window("Animations", -25, 1.5f),
            new("Back", 146, 2.4f, generateMainRightIcons),
        ];
        shops =
        [
            Window("ClothesShop", 60, 2.1f),
            Window("FurnitureShop", 103, 2.4f, onlyAtHome: true),
            Window("ZooMarket", 17, 1.5f),
            new("Back", 146, 2.4f, generateMainRightIcons),
        ];
    }

    public void generateMainRightIcons() => Show(main);

    public void generateShopsRightIcons() => Show(shops);

    public void generateOtherRightIcons() => Show(other);

    /// <summary>A place around the middle: 0 degrees lie to the left, 90 above.</summary>
    public static Vector2 getCoordByAngle(int angle, float radius)
    {
        (float sin, float cos) = MathF.SinCos((-angle - 180) * MathF.PI / 180);
        return new Vector2(radius * cos, radius * sin);
    }

    private void Show(Icon[] page)
    {
        bool isTurned = rightBkg.Object.Children.Count > 0;
        rightBkg.Object.DestroyChildren();
        foreach (Icon icon in page)
        {
            Image image = rightBkg.Object.Picture(Shared.Art(icon.Name + ".png"), corner: Corner.Center, name: icon.Name);
            image.Object.Add<Description>();
            if (icon.OnlyAtHome && !atHome)
            {
                image.Color = Color.White.WithAlpha(0.5f);
            }
            else
            {
                image.OnTap(icon.Tap);
            }

            if (isTurned)
            {
                // One of them comes to lie where another was clicked: "Back" where "Other" was.
                TapGuard.Lay(image.Object);
            }

            Tweens.Start(
                "Arc." + icon.Name,
                Vector2.Zero,
                getCoordByAngle(icon.Angle, Radius),
                icon.Seconds,
                Ease.ElasticOut,
                place => image.Rect.AnchoredPosition = place,
                owner: image);
        }
    }

    private Icon Window(string name, int angle, float seconds, bool onlyAtHome = false) => new(name, angle, seconds, () =>
    {
        generateMainRightIcons();
        GUIManager.Open(name);
    }, onlyAtHome);

    private static void OpenHobby()
    {
        if (Me.Profession.Length > 0)
        {
            GUIManager.Open("Hobbie");
        }
        else
        {
            Notices.Show("You need select profession");
        }
    }

    private void EditRoom()
    {
        generateMainRightIcons();
        RoomManager.instance?.setEditMode(true);
    }

    private readonly record struct Icon(string Name, int Angle, float Seconds, Action Tap, bool OnlyAtHome = false);
}
