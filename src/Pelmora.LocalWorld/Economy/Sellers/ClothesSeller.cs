namespace Pelmora.LocalWorld;

/// <summary>Clothes, skins, ready-made looks and room in the wardrobe.</summary>
internal sealed class ClothesSeller : Seller
{
    /// <summary>
    /// What the shop's mirror shows: it is worn home whole, and what of it the shop sells and the buyer doesn't own yet is paid.
    /// A ready-made look is paid whole, but makes nobody more luxurious by what was owned before.
    /// </summary>
    [Sells("Clothes")]
    private Bill? Clothes(Order order)
    {
        string lookName = order.Extra.Text("lookName");
        var worn = (JsonObject)order.Extra.DeepClone();
        worn.Remove("lookName");
        if (Looks.Clean(worn) is not { } look || !look.ContainsKey("Skin") || (lookName.Length > 0 && !IsLook(lookName, look, order)))
        {
            return null;
        }

        long gold = 0;
        long diamonds = 0;
        double luxury = 0;
        var bought = new List<(string Category, string Item)>();
        JsonObject usual = Looks.Default(order.Buyer.Gender);
        foreach (string category in look.Select(part => part.Key))
        {
            string item = Looks.Item(look, category);
            bool isOwned = Belongings.OwnsClothes(order.Buyer, category, item);
            bool free = lookName.Length == 0 && (isOwned || Looks.Item(usual, category) == item);
            if (free || Price(category, item) is not { } price)
            {
                if (!free && !Looks.MayWear(order.Buyer, category, item))
                {
                    return null;
                }

                continue;
            }

            if (!Looks.Suits(order.Buyer, item, order.World.Now) || !price.Allows(order))
            {
                return null;
            }

            gold += price.Currency == "D" ? 0 : price.Amount;
            diamonds += price.Currency == "D" ? price.Amount : 0;
            luxury += lookName.Length == 0 ? price.Luxury : isOwned ? 0 : price.LuxuryOfPart;
            bought.Add((category, item));
        }

        return new Bill(gold, diamonds, reply =>
        {
            var news = new JsonObject();
            foreach ((string category, string item) in bought)
            {
                Belongings.GiveClothes(order.Buyer, category, item);
                news[category] = new JsonArray(item);
            }

            if (lookName.Length > 0)
            {
                Belongings.GiveClothes(order.Buyer, "Look", lookName);
            }

            Wear(order.Buyer, WithOwnColors(look, order.Buyer), luxury, reply);
            reply["newBuyedClothes"] = news;
        });
    }

    /// <summary>A costume is put on at once. Whoever has it already only changes into it, for nothing.</summary>
    [Sells("Skin")]
    private Bill? Skin(Order order)
    {
        JsonNode? listed = Catalogue.Read("Shops/SkinsShop.json").Object(order.Name).Member("Price");
        if (PriceEntry.From(listed, Catalogue.Sale("SkinsShop", order.Name)) is not { } entry || !entry.Allows(order)
            || Catalogue.Read("Shops/SkinsLookByID.json").Object(order.Name) is not { } parts)
        {
            return null;
        }

        PriceEntry price = Belongings.OwnsClothes(order.Buyer, "SkinID", order.Name) ? entry with { Full = 0 } : entry;
        return Bill.In(price.Currency, price.Amount, reply =>
        {
            Belongings.GiveClothes(order.Buyer, "SkinID", order.Name);
            Wear(order.Buyer, Looks.WithCostume(order.Buyer, parts), price.LuxuryOfPart, reply);
        });
    }

    [Sells("LooksSlot")]
    private Bill? LooksSlot(Order order) => new(0, Catalogue.Read("Shops/LookSlot.json").Price("price"), reply =>
    {
        JsonObject looks = order.Buyer.State.Section("looks");
        looks["Look" + (looks.Count + 1)] = new JsonObject();
        reply["updateLooksSlots"] = 1;
    });

    /// <summary>The swimwear shop tells of no more than item and tint: what is worn already keeps its other settings.</summary>
    private static JsonObject WithOwnColors(JsonObject look, Account buyer)
    {
        foreach ((string category, JsonNode? worn) in buyer.State.Section("look"))
        {
            if (look.Member(category) is JsonArray { Count: 2 } told && worn is JsonArray { Count: > 2 } settings
                && told.Zip(settings).All(pair => pair.First.Text() == pair.Second.Text()))
            {
                look[category] = settings.Copy();
            }
        }

        return look;
    }

    private static void Wear(Account buyer, JsonObject look, double luxury, JsonObject reply)
    {
        Looks.PutOn(buyer, look, reply);
        Looks.HangUpUsual(buyer);
        Belongings.GiveLuxury(buyer, (long)Math.Round(luxury, MidpointRounding.AwayFromZero));
        reply["updateBuyedClothes"] = 1;
        buyer.CopyInto(reply, "buyedClothesUnity", "luxury", "rating");
    }

    /// <summary>The named look must be on the list, fit its buyer unless that is a VIP, and be the one that was sent.</summary>
    private static bool IsLook(string name, JsonObject look, Order order)
    {
        if (Catalogue.Read("Shops/LooksPrice.json").Object(name) is not { } listed
            || !Looks.Suits(order.Buyer, listed.Text("Gender"), order.World.Now))
        {
            return false;
        }

        // Its owner may wear all its parts, so all of them are paid.
        return listed.Select(part => part.Key).Union(look.Select(part => part.Key)).Except(["Gender", "Price", "Skin"])
            .All(category => Looks.Item(listed, category) == Looks.Item(look, category));
    }

    private static PriceEntry? Price(string category, string item) =>
        PriceEntry.Find("ClothesShop", category, item) ?? PriceEntry.Find("AquaParkShop", category, item);
}
