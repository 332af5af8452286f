namespace Pelmora.Client;

/// <summary>How a tile looks at the figure so that one item is seen large and whole.</summary>
/// <param name="Middle">The point of the figure that lies in the middle, in its own units from between its feet.</param>
/// <param name="Scale">Pixels for one of those units.</param>
/// <param name="ShowsHead">The figure has a bare head, for what is worn there.</param>
internal readonly record struct CloseUp(Pair Middle, float Scale, bool ShowsHead = false)
{
    private const float UsualScale = 60;

    /// <summary>The room on a shop's tile, for which the views below were measured. In larger ones the figure is larger.</summary>
    public static Pair TileRoom => (122, 148);

    /// <summary>The middle of the room that the marks leave free on a shop's tile.</summary>
    public static Pair TileMiddle => (62, 104);

    /// <summary>Puts a figure into a tile that wears one item, with that item inside the tile's free room.</summary>
    /// <param name="dyed">The item's entry in a look, when it has been given other colours.</param>
    public static void Show(
        SceneObject tile, Pair middle, Pair room, string category, string item, string[]? dyed = null, bool rises = false)
    {
        Player figure = Previews.Avatar(tile, 0, 0, 0);
        if (category == ClothesCategories.SwimRing)
        {
            figure.play("swimmingLayPreview", false);
        }

        if (tile.Get<Mask>() is { ShowsGraphic: true } mask)
        {
            mask.Rim = 3;
        }

        figure.StartRoutine(Dress());

        IEnumerator Dress()
        {
            CloseUp view = Of(category).In(room);
            Look look = Showcase.OnGrey(category, item);
            look[category] = dyed ?? look[category];
            if (view.ShowsHead)
            {
                look["Skin"] = ["SkinForHairs", "0"];
            }

            yield return figure.Wear(look, false, false);
            if (category != ClothesCategories.SwimRing && figure.Body.Extent(category) is var (from, to))
            {
                // Shoes would be tiny under a whole figure, and step down instead.
                view = (rises && view.Middle.Y > 0.5f ? view.Rising(from.Y, to.Y, room) : view).Holding(from, to, room);
            }

            figure.Object.LocalScale = new Vector2(view.Scale);
            figure.Object.LocalPosition = new Vector3(tile.Rect!.LowerLeft + (Vector2)middle - ((Vector2)view.Middle * view.Scale), 0);
        }
    }

    private CloseUp In(Vector2 room)
    {
        Vector2 growth = room / (Vector2)TileRoom;
        return this with { Scale = Scale * MathF.Max(1, MathF.Min(growth.X, growth.Y)) };
    }

    /// <summary>From the item, or the shoulders, up to the top of the head.</summary>
    private CloseUp Rising(float from, float to, Vector2 room)
    {
        (from, to) = (MathF.Min(from, 2.1f), MathF.Max(to, 3.45f));
        return new((0, (from + to) / 2), MathF.Min(Scale, room.Y / (to - from)), ShowsHead);
    }

    /// <summary>Steps back and aside no further than it takes for a cape or a balloon to be in the picture.</summary>
    private CloseUp Holding(Vector2 from, Vector2 to, Vector2 room)
    {
        Vector2 fitting = room / (to - from);
        float scale = MathF.Min(Scale, MathF.Min(fitting.X, fitting.Y));
        Vector2 reach = room / (2 * scale);
        return this with { Scale = scale, Middle = Vector2.Min(Vector2.Max(Middle, to - reach), from + reach) };
    }

    /// <summary>The usual size, with the feet at a point of a shop's tile.</summary>
    private static CloseUp Standing(Pair feet) => new(((Vector2)TileMiddle - (Vector2)feet) / UsualScale, UsualScale);

    private static CloseUp Of(string category) => category switch
    {
        "Top" or "SelfTop" or "SwimsuitTop" or "SwimsuitFull" => Standing(feet: (63, 10)),
        "Shoes" or "Skates" or "Socks" => new((0, 0.28f), 105),
        "Neck" => new((0, 1.8f), 92),
        "Belt" => new((0, 1.15f), 90),
        "Eye" or "Eyebrows" or "Blush" or "Mouth" or "Sticker" => new((0.02f, 2.65f), 86, ShowsHead: true),
        "Mask" or "Glasses" => new((0.02f, 2.65f), 76, ShowsHead: true),
        "Hair" => new((0, 2.6f), 60, ShowsHead: true),
        "Hat" => new((0, 3.1f), 62, ShowsHead: true),
        "HatAura" => new((0, 3.05f), 56, ShowsHead: true),
        "Horns" or "Ears" => new((0, 3.15f), 60, ShowsHead: true),
        "InHand" => new((-0.35f, 0.95f), 92),
        "Wings" => new((0, 1.7f), 46),
        "Tail" => new((-0.55f, 1.2f), 60),
        "BackAura" => new((0, 1.7f), 42),
        "BottomAura" => new((0, 0.7f), 52),
        ClothesCategories.SwimRing => new((0.15f, 1), 46),
        _ => Standing(feet: (63, 45)),
    };
}
