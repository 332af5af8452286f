namespace Pelmora.Client;

/// <summary>Shows all that boxes can hold. It lies over the shop, which has fetched the list.</summary>
public sealed class BoxesShopCollection : BoxesWindow
{
    private static readonly PageLayout tiles = new(At: (99, 15), Size: (478, 609))
    {
        Columns = 3, Rows = 4, From = Corner.TopLeft, Step = (161, 153),
    };

    private static readonly Lettering gender = new(20) { Align = Alignment.MiddleRight, Outline = Ink.Navy };

    protected override float Shade => 0;

    protected override IEnumerator Build() => LayOut("Collection", "RewardsList", tiles, AddTile);

    protected override void AddUnderList() => Picture("CollectionCase.png", at: (14, 80));

    private void AddTile(Json reward, Cell cell)
    {
        (string category, string name) = (reward.TextOf("category"), reward.TextOf("name"));
        Image tile = Picture("PreviewBkg.png", default, Corner.TopLeft, cell, name);
        SceneObject preview = Picture("PreviewMask.png", at: (7, 8), on: tile, name: "preview").AsMask();
        switch (reward.TextOf("type"))
        {
            case "Clothes":
                CloseUp.Show(preview, middle: (70, 70), room: (124, 118), category, name);
                Label(T(reward.TextOf("gender") + "Short"), at: (61, 0), size: (71, 30), gender, on: preview, name: "gender");
                break;
            case "Furniture":
                preview.ShowFurniture(category, name);
                break;
        }
    }
}
