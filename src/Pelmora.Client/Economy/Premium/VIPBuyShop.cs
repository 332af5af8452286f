namespace Pelmora.Client;

/// <summary>VIP days for diamonds, and what they are good for.</summary>
public sealed class VIPBuyShop() : PackShop(new Layout(
    Purchase: "VIP", Key: "VIPPrice", File: "//Shops//VIPBuyPrice.json", FirstRowY: 482, RowStep: 94, IconX: 52,
    AmountName: "countTextGO", AmountAt: (87, 6), AmountSize: (309, 77), PriceAt: (389, 22), CrossAt: (553, 579)))
{
    private static readonly Lettering perks =
        new(22, new Color(0.3124234f, 0.4245283f, 0)) { Spacing = 0.75f, Shadow = new Color(0.9501389f, 1, 0), Fits = true };

    protected override string Icon(int n) => "Icon.png";

    protected override string Gives(Json pack) => $"+{pack.TextOf("days")} {T("DaysVIP")}";

    protected override void Finish()
    {
        Picture("VIP.png", at: (514, -3), name: "VIP");
        Label(T("VIPDesc"), at: (22, 17), size: (546, 280), perks, name: "descTextGO");
    }
}
