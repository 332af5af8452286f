namespace Pelmora.LocalWorld;

/// <summary>Coins, VIP days, subscriptions, and what changes a player's own card.</summary>
internal sealed class PremiumSeller : Seller
{
    [Sells("GoldCoins")]
    private Bill? GoldCoins(Order order) => Catalogue.Read("Shops/GoldCoinsPrice.json").Object(order.Name) is { } pack
        ? new Bill(0, pack.Price("price"), _ => order.Buyer.GoldCoins += pack.Number("goldCoins"))
        : null;

    [Sells("VIP")]
    private Bill? Vip(Order order) => Catalogue.Read("Shops/VIPBuyPrice.json").Object(order.Name) is { } pack
        ? new Bill(0, pack.Price("price"), reply =>
        {
            JsonObject state = order.Buyer.State;
            state["vip"] = Math.Max(state.Number("vip"), order.World.Now) + (pack.Number("days") * GameTime.Day);
            reply["updateVIP"] = 1;
            reply["vip"] = state["vip"].Copy();
            reply["buyedClothesUnity"] = state.Section("buyedClothesUnity").Copy();
        })
        : null;

    [Sells("Subscribe")]
    private Bill? Subscribe(Order order) => Catalogue.Read("Shops/SubscribesPrice.json").Object(order.Name) is { } offer
        ? new Bill(0, offer.Price("priceDiamonds"), reply =>
        {
            JsonObject state = order.Buyer.State;
            state["active_simple_sub"] = "1";
            state["active_simple_sub_name"] = order.Name;
            state["active_simple_sub_time"] =
                Math.Max(state.Number("active_simple_sub_time"), order.World.Now) + (offer.Number("days") * GameTime.Day);
            reply["updateSubscriptions"] = 1;
            reply["active_simple_sub_name"] = order.Name;
            reply["active_simple_sub_time"] = state["active_simple_sub_time"].Copy();
        })
        : null;

    /// <summary>Signs that can't be seen are left out, as when a character is made: the buyer gets what the field showed.</summary>
    [Sells("Nickname")]
    private Bill? Nickname(Order order)
    {
        string name = Names.Tidy(order.Name, Names.LongestNickname);
        return name.Length == 0 || name == order.Buyer.State.Text("nickname") || order.Name.Trim().Length > Names.LongestNickname ? null
            : new Bill(0, Catalogue.Read("Shops/Nickname.json").Price("Price"), reply =>
            {
                order.Buyer.State["nickname"] = name;
                reply["successfullyChangedNickname"] = 1;
                reply["nickname"] = name;
            });
    }

    /// <summary>The new look is the usual one of the new gender, with whatever of the old one fits both.</summary>
    [Sells("Gender")]
    private Bill Gender(Order order) => new(0, Catalogue.Read("Shops/Gender.json").Price("Price"), reply =>
    {
        Account buyer = order.Buyer;
        string gender = buyer.Gender == "GenM" ? "GenF" : "GenM";
        JsonObject old = buyer.State.Section("look");
        buyer.State["gender"] = gender;
        buyer.State["look"] = Looks.Over(Looks.Default(gender),
            old.Where(part => Looks.Item(old, part.Key).Contains("GenM_GenF", StringComparison.Ordinal)), gender);
        Looks.HangUpUsual(buyer);
        reply["successfullyChangedGender"] = 1;
        reply["gender"] = gender;
        reply["look"] = buyer.LookText;
        buyer.CopyInto(reply, "buyedClothesUnity");
    });
}
