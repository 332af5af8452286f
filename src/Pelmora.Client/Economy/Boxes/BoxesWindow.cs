namespace Pelmora.Client;

/// <summary>What the shop of boxes and the list of their rewards share: the panel with its title, cross and arrows.</summary>
public abstract class BoxesWindow : GameWindow
{
    private static readonly Lettering heading = new(40, new Color(0.447f, 0.2f, 0.004f))
    {
        Shadow = new Color(1, 0.741f, 0.529f), ShadowAt = (0, -2), Fits = true,
    };

    /// <summary>Shows one of the two lists of the fetched catalogue.</summary>
    protected IEnumerator LayOut(string title, string list, PageLayout layout, Action<Json, Cell> build)
    {
        Json shop = State["BoxesShop"] = Catalogue("BoxesShop");
        yield return Need(shop.Has(list), list);
        yield return Panel("BoxesShopWindow");
        Sheet("BoxesShopGUI");
        AddUnderList();
        Label(T(title), at: (196, 646), size: (300, 56), heading, name: "title");
        Cross(at: (621, 650));
        Paged(layout, build)
            .Arrows(Arrow((611, 540), Pointing.Up, name: "upButton"), Arrow((611, 82), Pointing.Down, name: "downButton"))
            .Show(shop[list]);
    }

    /// <summary>Puts on the panel what lies under the list.</summary>
    protected abstract void AddUnderList();
}
