/*
 * Opens the clothes shops and the wardrobe on chosen tabs, and once more as a VIP sees them.
 * Provide gives the player tops to find in the wardrobe, and AsVip changes the game's own data
 * around the opening of a window.
 */
namespace Pelmora.Stage;

/// <summary>The clothes shops and the wardrobe.</summary>
internal sealed class ClothesSamples : Samples
{
    protected override Sample[] Windows =>
    [
        Tapped<ClothesShop>("skins", "Skin"),
        Tapped<ClothesShop>("looks", "Looks"),
        Tapped<ClothesInventory>("slots", "Next"),
        new("ClothesShop.vip", stage => AsVip(() =>
        {
            stage.Open<ClothesShop>();
            stage.Tap("switchPicker");
        })),
        new("AquaParkShop.vip", stage => AsVip(() => stage.Open<AquaParkShop>())),
        new("ClothesInventory.vip", stage => AsVip(() => stage.Open<ClothesInventory>())),
        Tapped<LimitShop>("asked", "buy"),
    ];

    protected override void Provide(Account player, LocalWorld.World world)
    {
        Set(player, """{"read_vip_unisex": "1"}""");
        foreach (int number in (int[])[3, 7, 12])
        {
            // The player's gender is part of the item's name, so the three tops fit whichever
            // account is used.
            Belongings.GiveClothes(player, "Top", $"{player.Gender}_Top{number}");
        }
    }

    private static void AsVip(Action show)
    {
        // The old end is read before it is overwritten, and put back once the window is set up, so
        // that later samples don't inherit the VIP state.
        long end = Vip.End;
        GameManager.initializationData["vip"] = GameManager.instance.m_time + 3600;
        show();
        GameManager.initializationData["vip"] = end;
    }
}
