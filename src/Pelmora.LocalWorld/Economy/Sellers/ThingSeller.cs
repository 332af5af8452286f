namespace Pelmora.LocalWorld;

/// <summary>Potions, boxes, emotes, fishing gear, and what shortens waiting.</summary>
internal sealed class ThingSeller : Seller
{
    internal const int MostBaits = 999;

    [Sells("Potions")]
    private Bill? Potions(Order order) => Rules.All.Object("PotionsShop").Object(order.Name) is { } offer
        ? Bill.In(offer.Text("valute"), offer.Price("price"), reply => Give(order, order.Name, reply, "updateConsumables"))
        : null;

    [Sells("Box")]
    private Bill? Box(Order order)
    {
        JsonArray boxes = Catalogue.Read("Shops/BoxesShop.json").Items("BoxesList");
        return int.TryParse(order.Name, out int index) && index >= 0 && index < boxes.Count && boxes[index] is JsonObject box
            ? new Bill(box.Price("priceGoldCoins"), box.Price("priceDiamonds"),
                reply => Give(order, box.Text("boxName"), reply, "updateConsumables"))
            : null;
    }

    [Sells("ThingCraft")]
    private Bill? Ingredient(Order order) => Catalogue.Read("Shops/ThingsPrice.json").Object(order.Name) is { } offer
        ? Bill.In(offer.Text("valute"), offer.Price("price"), reply => Give(order, order.Name, reply, "successfullyBuyedThing"))
        : null;

    [Sells("NewAnimation")]
    private Bill? Emote(Order order)
    {
        JsonObject owned = order.Buyer.State.Section("buyedAnimations");
        if (Catalogue.Read("Shops/AnimationsPrice.json").Object(order.Name) is not { } offer || owned.ContainsKey(order.Name))
        {
            return null;
        }

        long? price = Catalogue.After(Catalogue.Sale("AnimationsShop", order.Name), offer.Price("Price"));
        return Bill.In(offer.Text("Valute"), price, reply =>
        {
            owned[order.Name] = 1;
            reply["updateBuyedAnimations"] = 1;
            reply["buyedAnimations"] = owned.Copy();
        });
    }

    [Sells("AnimationMenu")]
    private Bill? EmotePage(Order order) =>
        order.Name == EmotePages.Next(order.Buyer) && Catalogue.Read("Shops/MenuAnimationsPrice.json").Object(order.Name) is { } offer
            ? Bill.In(offer.Text("Valute"), offer.Price("Price"), reply =>
            {
                EmotePages.Add(order.Buyer);
                reply["updateBuyedMenuAnimations"] = 1;
                order.Buyer.CopyInto(reply, "menuAnimations");
            })
            : null;

    [Sells("Rods")]
    private Bill? Rods(Order order)
    {
        JsonObject fishing = order.Buyer.State.Section("fishing");
        return Rules.All.Object("FishingShopAndChance").Object("Rods").Object(order.Name) is { } offer
            && !FishingCommands.Rods(order.Buyer).Contains(order.Name)
            ? new Bill(offer.Price("price"), 0, reply =>
            {
                FishingCommands.LayOnTop(order.Buyer, order.Name);
                reply["successfullyBuyedFishing"] = 1;
                reply["fishing"] = fishing.Copy();
                reply["rod"] = order.Name;
            })
            : null;
    }

    [Sells("Baits")]
    private Bill? Baits(Order order)
    {
        JsonObject fishing = order.Buyer.State.Section("fishing");
        return Rules.All.Object("FishingShopAndChance").Object("Baits").Object(order.Name) is { } offer
            && order.Extra.Whole("count", 1, MostBaits) is { } count
            ? new Bill(offer.Price("price") * count, 0, reply =>
            {
                long total = fishing.Section("baits").Object(order.Name).Number("count") + count;
                FishingCommands.SetBaits(order.Buyer, order.Name, total);
                reply["successfullyBuyedFishing"] = 1;
                reply["fishing"] = fishing.Copy();
                reply["bait"] = order.Name;
                reply["count"] = total;
            })
            : null;
    }

    [Sells("JobChange")]
    private Bill? JobChange(Order order) => order.Buyer.State.Number("changeWorkTimer") > order.World.Now
        ? new Bill(0, Rules.All.Object("ChangeJob").Price("Price"), reply =>
        {
            order.Buyer.State["changeWorkTimer"] = 0;
            reply["successfullyJobChange"] = 1;
        })
        : null;

    /// <summary>Each hour of the wait that has begun is paid for.</summary>
    [Sells("SkillTime")]
    private Bill SkillTime(Order order)
    {
        JsonObject? prices = Rules.All.Object("SkillTime");
        long wait = Math.Max(0, order.Buyer.State.Number("skillsTimestamp") - order.World.Now);
        long hours = (wait + GameTime.Hour - 1) / GameTime.Hour;
        return new Bill(0, Math.Min(prices.Number("Price"), prices.Number("PerHour") * hours), reply =>
        {
            order.Buyer.State["skillsTimestamp"] = 0;
            reply["successfullySkillTime"] = 1;
        });
    }

    private static void Give(Order order, string thing, JsonObject reply, string flag)
    {
        Belongings.Give(order.Buyer, thing);
        reply[flag] = 1;
        reply["thingsInventoryUnity"] = Belongings.ThingsOf(order.Buyer);
    }
}
