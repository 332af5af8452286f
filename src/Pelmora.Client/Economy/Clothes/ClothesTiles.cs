namespace Pelmora.Client;

/// <summary>The tiles of shop and wardrobe: a small figure that wears one item or a whole outfit, and the marks around it.</summary>
internal static class ClothesTiles
{
    private static readonly Lettering genderLetters = new(20, Color.Hex(0xA270E9, 0.9f))
    {
        Align = Alignment.MiddleLeft, Outline = Color.White,
    };

    /// <summary>A tile that looks at the part of the figure on which the item is worn.</summary>
    public static Image ItemTile(this Cell cell, string category, string item, string[]? dyed = null)
    {
        Image tile = cell.EmptyTile("previewMasked_" + item).AsTile();

        // What shines is seen best in the dark.
        if (category.EndsWith("Aura", StringComparison.Ordinal) && Shared.Art("PreviewShopNight.png") is { } night)
        {
            tile.Sprite = night;
        }

        CloseUp.Show(tile.Object, CloseUp.TileMiddle, CloseUp.TileRoom, category, item, dyed);
        return tile;
    }

    /// <summary>A tile with the whole figure, which stands above what is written on the tile.</summary>
    public static Image OutfitTile(this Cell cell, string name, Look outfit, float floor = 38)
    {
        const float WithHat = 4.2f;
        Image tile = cell.EmptyTile("previewMasked_" + name).AsTile();
        tile.Object.Avatar(OnFigure(outfit), (63, floor), (tile.Rect.Height - floor) / WithHat);
        return tile;
    }

    public static Image EmptyTile(this Cell cell, string name) => cell.Object.Picture(Shared.Art("PreviewShop.png"), name: name);

    /// <summary>A copy of an outfit with a body under it: a dummy's, unless the outfit has a face.</summary>
    public static Look OnFigure(Look outfit)
    {
        Look look = outfit.Copy();
        look.TryAdd("Skin", [look.ContainsKey("Eye") ? "GenM_GenF_Skin1" : "Grey_Skin", "0"]);
        return look;
    }

    public static void LuxuryMark(this Cell cell, string luxury)
    {
        Image mark = cell.Object.Picture(Shared.Art("LuxuryClothesShop.png"), (58, 183), name: "luxury");
        mark.TakesTaps = false;
        mark.Object.Text(luxury, (24, 0), (38, 28), Marks.Figures with { Size = 18 }, name: "luxuryText");
    }

    public static void OwnedMark(this Cell cell) => cell.Object.OwnedMark((89, 149));

    public static void VipMark(this Cell cell) => cell.Object.VipMark((-4, 121));

    /// <summary>All that there is to say about one item or skin, around its tile.</summary>
    public static void OfferMarks(this Cell cell, Image tile, ShopOffer offer, string luxury, bool isOwned)
    {
        tile.Object.PriceTag((9, 3), offer.Code, offer.Amount);
        cell.LuxuryMark(luxury);
        if (offer.NeedsVip)
        {
            cell.VipMark();
        }

        if (offer.IsNew)
        {
            cell.Object.NewMark((-14, 144));
        }

        if (offer.Sale is { } percent)
        {
            cell.Object.SaleMark((75, 124), percent);
        }

        if (isOwned)
        {
            cell.OwnedMark();
        }
    }

    /// <summary>Tells a VIP, who sees everybody's clothes, for whom an item is cut.</summary>
    public static void GenderMark(this Cell cell, string item, Pair at)
    {
        if (Array.Find(["GenM_GenF", "GenM", "GenF"], tag => ClothesCategories.Suits(item, tag)) is { } gender)
        {
            cell.Object.Text(Shared.Text(gender + "Short"), at, (71, 30), genderLetters, name: "genderTitle");
        }
    }
}
