using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>Money, clothes and furniture.</summary>
internal sealed class Shopping(Journey journey) : Chapter(journey)
{
    private const string Tile = "previewMasked_";
    private const string Seats = "Chair";

    private string oldTop = "";
    private string chair = "";

    public void BuyDiamonds()
    {
        int before = Wallet.Diamonds;
        Tap("AddValuteDiamonds");
        int promised = Figure("diamondsTextGO", TapLargestPack<DiamondsShop>());
        See<StoreDialog>();
        Look();
        Tap("pay");
        Game.Until(() => Wallet.Diamonds >= before + promised, $"richer by {promised} diamonds");
        Close<DiamondsShop>();
    }

    public void BuyGoldAndVip()
    {
        Tap("AddValuteGold");
        Pay(bringsGold: Figure("goldCoinsTextGO", TapLargestPack<GoldCoinsShop>()));
        Close<GoldCoinsShop>();
        Assert.False(Vip.IsActive);
        Tap("VIP");
        TapLargestPack<VIPBuyShop>();
        Pay();
        Game.Until(() => Vip.IsActive, "a VIP");
        Look();
        Close<VIPBuyShop>();
    }

    public void BuyClothes()
    {
        oldTop = Me.Look["Top"][0];
        Tap("Shops", "ClothesShop");
        Game.HearOut();
        string top = TapTile(name => !Owned.HasClothes("Top", name));
        Look();
        Tap("Buy");
        Pay();
        Game.Until(() => Owned.HasClothes("Top", top) && Me.Look["Top"][0] == top, $"dressed in {top}");
        Close<ClothesShop>();
    }

    public void ChangeInTheWardrobe()
    {
        Tap("Other", "ClothesInventory", Tile + oldTop, "Save");
        Game.Until(() => Ground.getIsoObject(GameManager.user_id)!.Get<Player>()!.clothes["Top"][0] == oldTop, "seen in the old top again");
        Look();
        Close<ClothesInventory>();
    }

    public void BuyFurniture()
    {
        Tap("Shops", "FurnitureShop");
        TapShelf();
        chair = TapTile(name => !Owned.HasFurniture(Seats, name));
        See<Buying>();
        Look();
        Pay();
        Assert.True(Owned.HasFurniture(Seats, chair));
        Close<FurnitureShop>();
    }

    public void FurnishTheRoom()
    {
        Tap("Other", "FurnitureInventory");
        TapShelf();
        Tap(Tile + chair);
        Game.TapWhere(
            () => Ground.getIsoParameters(IsoEngine.placedIsoObject) is { } held
                && PlacingRules.Refusal(Ground, held, new GridPoint(held.isoPointX, held.isoPointY)) is null,
            "able to put the chair down");
        Look();
        Tap("SaveRoom.crn");
        UntilSaved(saved => saved["interiorUnity"]["0"]["Furniture"].Any(piece => piece.TextOf("isoName") == chair),
            "the chair in the room");
        Game.Until(() => !RoomManager.instance!.inEditor, "out of the editor");
    }

    private SceneObject TapLargestPack<T>()
        where T : GameWindow
    {
        SceneObject panel = See<T>().goPanel!;
        return Game.Tap(() => panel.Children.Where(row => row.Name == "Strip.png").TakeLast(1), "the largest pack");
    }

    private string TapTile(Func<string, bool> suits) =>
        Game.Tap(() => Sight.Shown(Tile + "*").Where(tile => suits(tile.Name[Tile.Length..])), "something new").Name[Tile.Length..];

    private void TapShelf()
    {
        See<FurnitureWindow>();
        TapInPages(() => Sight.Shown(Seats, on: "categoryMasked"), "the chairs", turn: "arrowDown");
    }
}
