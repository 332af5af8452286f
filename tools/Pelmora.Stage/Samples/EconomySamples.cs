/*
 * Shows the questions asked before buying, the furniture shop on several tabs, and the inventory.
 * Provide fills the purse and the stores that these windows read.
 */
namespace Pelmora.Stage;

/// <summary>Buying, and what a player owns.</summary>
internal sealed class EconomySamples : Samples
{
    protected override Sample[] Windows =>
    [
        new("Buying", _ =>
        {
            // The price and the names go in with Ask; the picture of the sofa is made by the
            // window itself and shown in a second step.
            Buying window = Buying.Ask("Furniture", Price.Gold(840), "Sofa", "Sofa1", sale: 30);
            window.Show(window.setPreviewFurniture("Sofa", "Sofa1"));
        }),
        new("Buying.pet", _ => Buying.Ask("Pet", Price.Diamonds(45), name: "PetSkin3").ShowPet(Look.Of(("Skin", "PetSkin3")))),
        Window<DeleteEffectConfirmation>(window => window.actualEffect = "C_Increase"),
        new("Buying.room", stage => stage.Tap("AddRoom")),
        Tapped<FurnitureShop>("sofas", "Sofa"),
        Tapped<FurnitureShop>("vases", "arrowDown", "Vase"),
        Tapped<FurnitureShop>("walls", "arrowDown", "arrowDown", "arrowDown", "arrowDown", "Wall"),
        Tapped<FurnitureInventory>("sofas", "Sofa"),
    ];

    /// <summary>
    /// The purse covers both prices asked above: 840 of 12,450 gold and 45 of 320 diamonds.
    /// </summary>
    protected override void Provide(Account player, LocalWorld.World world)
    {
        (player.GoldCoins, player.Diamonds) = (12_450, 320);
        Belongings.Give(player, "BoxHome", 2);
        Belongings.Give(player, "C_Increase", 3);
        foreach (string sofa in (string[])["Sofa2", "Sofa3", "Sofa4"])
        {
            // Two of each of three sofas make six pieces under the tab that the inventory sample
            // taps.
            Belongings.GiveFurniture(player, "Sofa", sofa, count: 2);
        }
    }
}
