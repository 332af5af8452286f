namespace Pelmora.Client;

/// <summary>Gold coins for diamonds.</summary>
public sealed class GoldCoinsShop() : PackShop(new Layout(
    Purchase: "GoldCoins", Key: "GoldCoinsPrice", File: "//Shops//GoldCoinsPrice.json", FirstRowY: 467, RowStep: 130, IconX: 85,
    AmountName: "goldCoinsTextGO", AmountAt: (197, 7), AmountSize: (134, 77), PriceAt: (344, 23), CrossAt: (485, 643)))
{
    protected override string Icon(int n) => $"IconItem{n}.png";

    protected override string Gives(Json pack) => "+" + pack.TextOf("goldCoins");

    protected override void Finish() => Title(T("GoldCoinsDesc"), at: (117, 572));
}
