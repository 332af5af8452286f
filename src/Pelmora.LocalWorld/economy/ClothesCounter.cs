/*
 * Turns orders for clothes, costumes and look slots into bills. Each selling method checks its
 * order and returns null to refuse it, or a Bill with the price and a callback that hands over the
 * goods and fills the reply. Changes to the buyer belong in that callback, not in the checks.
 * Clothes and Skin both finish in Wear.
 */
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Clothes, skins, ready-made looks and room in the wardrobe.</summary>
internal sealed class ClothesCounter : Counter
{
    /// <summary>
    /// Searched in this order: the first shop that has the item sets its price.
    /// </summary>
    private static readonly string[] Shops = ["ClothesShop", "AquaParkShop"];

    /// <summary>
    /// What the shop's mirror shows: it is worn home whole, and what of it the shop sells and the buyer doesn't own yet is paid.
    /// A ready-made look is paid whole.
    /// </summary>
    [Sells("Clothes")]
    private Bill? Clothes(Order order)
    {
        // The look's name travels among the clothing categories, so it is taken out of a copy
        // before the rest is cleaned as a look.
        string lookName = order.Extra.Text("lookName");
        var worn = (JsonObject)order.Extra.DeepClone();
        worn.Remove("lookName");
        if (Looks.Clean(worn) is not { } look || !look.ContainsKey("Skin") || (lookName.Length > 0 && !IsLook(lookName, look, order)))
        {
            return null;
        }

        long gold = 0;
        long diamonds = 0;
        long luxury = 0;
        var bought = new List<(string Category, string Item)>();
        // The default outfit of the buyer's gender; its items cost nothing outside a ready-made
        // look.
        JsonObject? usual = Rules.All.Object("Default" + order.Buyer.Gender);
        foreach ((string category, JsonNode? entry) in look)
        {
            string item = ((JsonArray)entry!)[0].Text();
            // With a look name nothing is free, not even pieces already owned.
            bool free = lookName.Length == 0 && (Belongings.OwnsClothes(order.Buyer, category, item) || Looks.Item(usual, category) == item);
            // Free items are passed over. One that is neither free nor sold must be something the
            // buyer may wear, or the whole order is refused.
            if (free || Price(category, item) is not { } price)
            {
                if (!free && !Looks.MayWear(order.Buyer, category, item))
                {
                    return null;
                }

                continue;
            }

            // Without VIP, a buyer is refused items whose name lacks their gender, and items kept
            // for VIPs.
            if (!item.Contains(order.Buyer.Gender, StringComparison.Ordinal) && !order.IsVip || price.NeedsVip && !order.IsVip)
            {
                return null;
            }

            // The buyer pays the price after the sale, but luxury is reckoned from the full
            // amount.
            long now = Catalogue.After(price.Sale, price.Amount);
            gold += price.Currency == "D" ? 0 : now;
            diamonds += price.Currency == "D" ? now : 0;
            luxury += Belongings.Luxury(price.Currency, price.Amount);
            bought.Add((category, item));
        }

        return new Bill(gold, diamonds, reply =>
        {
            var news = new JsonObject();
            foreach ((string category, string item) in bought)
            {
                // Only paid pieces are given and reported as new; the free ones are just worn.
                Belongings.GiveClothes(order.Buyer, category, item);
                news[category] = new JsonArray(item);
            }

            if (lookName.Length > 0)
            {
                Belongings.GiveClothes(order.Buyer, "Look", lookName);
            }

            Wear(order.Buyer, look, luxury, reply);
            reply["newBuyedClothes"] = news;
        });
    }

    /// <summary>A costume is put on at once. Whoever has it already only changes into it, for nothing.</summary>
    [Sells("Skin")]
    private Bill? Skin(Order order)
    {
        if (Catalogue.Read("Shops/SkinsShop.json").Object(order.Name).Member("Price") is not JsonArray entry
            || Catalogue.Read("Shops/SkinsLookByID.json").Object(order.Name) is not { } parts || NeedsVip(entry) && !order.IsVip)
        {
            return null;
        }

        // An owner's price of 0 also goes into the luxury reckoning below.
        long price = Belongings.OwnsClothes(order.Buyer, "SkinID", order.Name) ? 0 : entry[1].Number() ?? 0;
        return Bill.In(entry[0].Text(), Catalogue.After(Catalogue.Sale("SkinsShop", order.Name), price), reply =>
        {
            Belongings.GiveClothes(order.Buyer, "SkinID", order.Name);
            Wear(order.Buyer, Looks.WithCostume(order.Buyer, parts), Belongings.Luxury(entry[0].Text(), price), reply);
        });
    }

    /// <summary>
    /// Paid in diamonds. The new slot is numbered from the count when the callback runs: with two
    /// looks there, it becomes "Look3".
    /// </summary>
    [Sells("LooksSlot")]
    private Bill? LooksSlot(Order order) => new(0, Catalogue.Read("Shops/LookSlot.json").Number("price", 20), reply =>
    {
        JsonObject looks = order.Buyer.State.Section("looks");
        looks["Look" + (looks.Count + 1)] = new JsonObject();
        reply["updateLooksSlots"] = 1;
    });

    /// <summary>
    /// Callers give the clothes before they call this, because the reply takes a copy of the
    /// wardrobe as it is now. Luxury is added before the buyer's luxury and rating are told.
    /// </summary>
    private static void Wear(Account buyer, JsonObject look, long luxury, JsonObject reply)
    {
        Looks.PutOn(buyer, look, reply);
        Belongings.GiveLuxury(buyer, luxury);
        reply["updateBuyedClothes"] = 1;
        reply["buyedClothesUnity"] = buyer.State.Section("buyedClothesUnity").Copy();
        buyer.Tell(reply, "luxury", "rating");
    }

    /// <summary>The named look must be on the list, fit its buyer unless that is a VIP, and be the one that was sent.</summary>
    private static bool IsLook(string name, JsonObject look, Order order)
    {
        // The parts are compared over both looks together, so one missing from either side counts
        // as well as a different one. Skin is left out, so the buyer's own may differ from the
        // listed one.
        if (Catalogue.Read("Shops/LooksPrice.json").Object(name) is not { } listed
            || !(order.IsVip || listed.Text("Gender").Contains(order.Buyer.Gender, StringComparison.Ordinal)))
        {
            return false;
        }

        // Its owner may wear all its parts, so all of them are paid.
        return listed.Select(part => part.Key).Union(look.Select(part => part.Key)).Except(["Gender", "Price", "Skin"])
            .All(category => Looks.Item(listed, category) == Looks.Item(look, category));
    }

    /// <summary>
    /// Null means that no shop sells the item. Entries with fewer than two members are passed over.
    /// </summary>
    private static (string Currency, long Amount, long Sale, bool NeedsVip)? Price(string category, string item)
    {
        foreach (string shop in Shops)
        {
            if (Catalogue.Read($"Shops/{shop}.json").Object(category).Member(item) is JsonArray { Count: >= 2 } entry)
            {
                return (entry[0].Text(), entry[1].Number() ?? 0, Catalogue.Sale(shop, item), NeedsVip(entry));
            }
        }

        return null;
    }

    /// <summary>
    /// The third member is optional; without it the item is open to everybody.
    /// </summary>
    private static bool NeedsVip(JsonArray entry) => entry.Count > 2 && entry[2].Text() == "V";
}
