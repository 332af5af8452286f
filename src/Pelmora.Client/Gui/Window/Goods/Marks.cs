namespace Pelmora.Client;

/// <summary>What shops and inventories stick on their tiles. Taps go through a mark to the tile below it.</summary>
public static class Marks
{
    /// <summary>The figures on a tag.</summary>
    public static readonly Lettering Figures = new(19) { Shadow = Ink.Shadow, ShadowAt = (1, -1), Fits = true };

    private const float IconSize = 28;

    /// <summary>A flag of 50 x 60 with the percents.</summary>
    public static Image SaleMark(this SceneObject on, Pair at, int percent)
    {
        Image flag = Mark(on, "SaleFlag.png", at, "sale");
        flag.Object.Text($"{percent}%", (3, 35), (44, 22), Figures with { Size = 16 }, name: "percent");
        flag.Object.Text(Shared.Text("Sale"), (2, 19), (46, 17), Figures with { Size = 12 });
        return flag;
    }

    /// <summary>A slanted ribbon of 79 x 46 for a tile's upper left corner.</summary>
    public static Image NewMark(this SceneObject on, Pair at)
    {
        Image ribbon = Mark(on, "NewClothes.png", at, "new");
        ribbon.Object.Text(Shared.Text("New"), (17, 4), (56, 24), Figures with { Size = 16 }).Object.Rotation = 16;
        return ribbon;
    }

    /// <summary>The crown of what only a VIP may have, 46 x 32.</summary>
    public static Image VipMark(this SceneObject on, Pair at) => Mark(on, "NeedVIP.png", at, "vip");

    /// <summary>The tick on what the player has already, 34 x 32.</summary>
    public static Image OwnedMark(this SceneObject on, Pair at) => Mark(on, "Daw.png", at, "daw");

    /// <summary>A plate of 108 x 28 with an amount and its coin.</summary>
    public static Image PriceTag(this SceneObject on, Pair at, Price price) => on.PriceTag(at, price.Code, price.Amount);

    /// <summary>The same for a catalogue that may name other currencies than "D" and "G"; those have no coin.</summary>
    public static Image PriceTag(this SceneObject on, Pair at, string currency, int amount) =>
        on.Tag(at, $"{amount}", Coin(currency), name: "price");

    /// <summary>The same plate with how many there are.</summary>
    public static Image CountTag(this SceneObject on, Pair at, int count) =>
        on.Tag(at, $"{count} {Shared.Text("PC.")}", null, name: "count");

    /// <summary>The same plate with any figure, and the icon that says of what.</summary>
    public static Image Tag(this SceneObject on, Pair at, string figure, Sprite? icon, string name)
    {
        Image plate = Mark(on, "PriceBkg.png", at, name);
        plate.Object.Amount(figure, icon, (5, 0), plate.Rect.Size - new Vector2(10, 0), Figures, IconSize);
        return plate;
    }

    /// <summary>A figure with its icon, together in the middle of a box and without a plate. The text is called "amount".</summary>
    public static SceneObject Amount(
        this SceneObject on, string figure, Sprite? icon, Pair at, Pair size, Lettering look, float? iconHeight = null)
    {
        const float Gap = 3;
        SceneObject box = on.Holder("figure", at);
        box.Rect!.Size = size;
        Vector2 iconSize = icon is null ? default : icon.Size * ((iconHeight ?? icon.Size.Y) / icon.Size.Y);
        float beside = icon is null ? 0 : Gap + iconSize.X;
        Label number =
            box.Text(figure, default, (size.X - beside, size.Y), look with { Align = Alignment.MiddleLeft, Fits = true }, name: "amount");
        float width = MathF.Min(number.PreferredWidth, number.Rect.Width);
        float start = MathF.Round((size.X - width - beside) / 2);
        number.Rect.AnchoredPosition = new Vector2(start, 0);
        if (icon is not null)
        {
            Image picture = box.Picture(icon, (start + width + Gap, (size.Y - iconSize.Y) / 2));
            picture.Rect.Size = iconSize;
            picture.TakesTaps = false;
        }

        return box;
    }

    /// <summary>The picture of "D" diamonds and "G" gold coins; null for anything else.</summary>
    public static Sprite? Coin(string currency) => currency switch
    {
        "D" => Shared.Art("Diamond.png"),
        "G" => Shared.Art("GoldCoin.png"),
        _ => null,
    };

    private static Image Mark(SceneObject on, string sprite, Pair at, string name)
    {
        Image mark = on.Picture(Shared.Art(sprite), at, name: name);
        mark.TakesTaps = false;
        return mark;
    }
}
