/*
 * Opens the pets' windows and shop tabs for a player with one dressed-up pet's belongings, and the
 * management window once more with the pets taken out of the state.
 */
namespace Pelmora.Stage;

/// <summary>Pets and their shops.</summary>
internal sealed class PetSamples : Samples
{
    protected override Sample[] Windows =>
    [
        Window<ZooChangeNickname>(window => (window.index, window.nickname) = ("0", "Button")),
        Tapped<ZooClothesShop>("collars", "Neck"),
        Tapped<ZooClothesShop>("horns", "Horns"),
        Tapped<ZooClothesShop>("toys", "InHand"),
        new("ZooManagement.nobody", stage => Without("pets", () => stage.Open<ZooManagement>())),
    ];

    protected override void Provide(Account player, LocalWorld.World world)
    {
        LocalWorld.Pets.Add(player, "PetSkin3", "Biscuit");
        // Two hats and one collar are owned, but nothing for the horns and toys tabs, which
        // therefore show goods that the player doesn't have.
        foreach ((string category, string item) in ((string, string)[])[("Hat", "PetHat1"), ("Hat", "PetHat2"), ("Neck", "PetNeck1")])
        {
            Belongings.GivePetClothes(player, category, item);
        }
    }
}
