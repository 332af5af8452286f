namespace Pelmora.Client;

/// <summary>How a tile looks at the figure so that one item is seen large and whole.</summary>
/// <param name="Middle">The point of the figure that lies in the middle, in its own units from between its feet.</param>
/// <param name="Scale">Pixels for one of those units.</param>
/// <param name="ShowsHead">The figure has a bare head, for what is worn there.</param>
internal readonly record struct CloseUp(Spot Middle, float Scale, bool ShowsHead = false)
{
    /// <summary>Puts a figure into a tile that wears one item, with that item around a point of the tile.</summary>
    public static void Show(SceneObject tile, Spot middle, string category, string item)
    {
        CloseUp view = Of(category);
        Look look = Showcase.OnGrey(category, item);
        if (view.ShowsHead)
        {
            look["Skin"] = ["SkinForHairs", "0"];
        }

        Player figure = tile.Avatar(look, (Vector2)middle - ((Vector2)view.Middle * view.Scale), view.Scale);
        if (category == ClothesCategories.SwimRing)
        {
            figure.play("swimmingLayPreview", false);
        }
    }

    private static CloseUp Of(string category) => category switch
    {
        "Top" or "SwimsuitTop" => new((0, 1.5f), 66),
        "SelfTop" or "SwimsuitFull" => new((0, 1.05f), 60),
        "Shoes" or "Skates" or "Socks" => new((0, 0.36f), 105),
        "Neck" => new((0, 1.8f), 92),
        "Belt" => new((0, 1.15f), 90),
        "Eye" or "Eyebrows" or "Blush" or "Mouth" or "Sticker" => new((0.02f, 2.65f), 86, ShowsHead: true),
        "Mask" or "Glasses" => new((0.02f, 2.65f), 76, ShowsHead: true),
        "Hair" => new((0, 2.6f), 60, ShowsHead: true),
        "Hat" => new((0, 3.2f), 54, ShowsHead: true),
        "HatAura" => new((0, 3.05f), 47, ShowsHead: true),
        "Horns" or "Ears" => new((0, 3.15f), 60, ShowsHead: true),
        "InHand" => new((-0.35f, 0.95f), 66),
        "Wings" => new((0, 1.7f), 40),
        "Tail" => new((-0.55f, 1.2f), 52),
        "BackAura" => new((0, 1.7f), 36),
        "BottomAura" => new((0, 1), 44),
        ClothesCategories.SwimRing => new((0.15f, 1), 46),
        _ => new((0, 0.92f), 60),
    };
}
