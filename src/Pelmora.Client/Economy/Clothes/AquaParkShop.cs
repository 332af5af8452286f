namespace Pelmora.Client;

/// <summary>The seller's stall at the aquapark: four shelves, of the player's own gender only, and plain tints.</summary>
public sealed class AquaParkShop : FittingShop
{
    internal static readonly string[] Shelves = ["SelfTop", "Top", "Pants", "Belt"];

    protected override IEnumerable<string> mainCategories => Shelves.Where(HasItems);

    /// <summary>One picker serves all shelves.</summary>
    public override void ShowColorPicker()
    {
        if (colorPicker is null && !IsBuilt && Vip.IsActive)
        {
            // It hides the rack behind it whole, and ends below the button.
            colorPicker = ColorTray.Lay(Picture("ColourTrayWide.png", (45, 286), name: "colorPicker"), hasSliders: false, Art);
            colorPicker.Report(ColorChangedHandler, SlidersChangedHandler);
        }
    }

    protected override IEnumerator Build()
    {
        yield return LoadCatalogues("//Shops//AquaParkShop.json");
        Json clothes = Catalogue("AquaParkShop");
        yield return Need(clothes.Count > 0);
        Json state = State;
        shop = new ClothesCatalogue(clothes, state.Find("Sale", "AquaParkShop"), state.Find("New", "AquaParkShop"), gender);

        yield return BuildFittingRoom();
        AddCheckout(height: 569, "YellowButtonTwo.png");
        Label(T("Price") + ":", (138, 604), (189, 41), new Lettering(25) { Shadow = Ink.Shadow }, name: "Price");
        generateCategories("Main");
    }

    /// <summary>Each item with its tint alone.</summary>
    protected override Look AsOrdered(Look worn)
    {
        foreach (string category in worn.Keys.ToArray())
        {
            worn[category] = [.. worn[category].Take(2)];
        }

        return worn;
    }
}
