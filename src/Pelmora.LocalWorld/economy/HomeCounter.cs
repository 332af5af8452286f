using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Furniture, wallpapers, floors and rooms.</summary>
internal sealed class HomeCounter : Counter
{
    [Sells("Furniture")]
    private Bill? Furniture(Order order)
    {
        if (order.Category is "Wall" or "Floor" || Listed(order) is not { } entry || entry.NeedsVip && !order.IsVip)
        {
            return null;
        }

        long price = Catalogue.After(Catalogue.Sale("FurnitureShop", order.Name), entry.Price);
        return Bill.In(entry.Currency, price, reply =>
        {
            Belongings.GiveFurniture(order.Buyer, order.Category, order.Name);
            Belongings.GiveLuxury(order.Buyer, Belongings.Luxury(entry.Currency, entry.Price));
            reply["updateBuyedFurniture"] = 1;
            reply["category"] = order.Category;
            reply["buyedFurnitureUnity"] = order.Buyer.State.Section("buyedFurnitureUnity").Copy();
            order.Buyer.Tell(reply, "luxury", "rating");
        });
    }

    /// <summary>Wallpaper and floor are paid by the piece; the buyer then lays them and saves the room.</summary>
    [Sells("Repairs")]
    private Bill? Repairs(Order order) => order.Category is "Wall" or "Floor" && Listed(order) is { } entry && (!entry.NeedsVip || order.IsVip)
        ? Bill.In(entry.Currency, entry.Price * order.Count, _ =>
        {
            JsonObject paid = order.Buyer.Own.Section("coverings");
            paid[order.Name] = paid.Number(order.Name) + order.Count;
        })
        : null;

    [Sells("Rooms")]
    private Bill? Rooms(Order order)
    {
        JsonObject offer = Rules.All.Object("Rooms")!;
        return Bill.In(offer.Text("Valute"), offer.Number("Price"), reply =>
        {
            JsonObject home = order.Buyer.State.Section("interiorUnity");
            string index = Belongings.NextKey(home);
            home[index] = new JsonObject();
            Belongings.GiveLuxury(order.Buyer, offer.Number("Luxury"));
            reply["successfullyBuyedRoom"] = 1;
            reply["roomIndex"] = index;
            reply["countLuxury"] = offer["Luxury"].Copy();
            order.Buyer.Tell(reply, "luxury", "rating");
        });
    }

    private static (string Currency, long Price, bool NeedsVip)? Listed(Order order) =>
        Catalogue.Read("Shops/FurnitureShop.json").Object(order.Category).Member(order.Name) is JsonArray { Count: >= 2 } entry
            ? (entry[0].Text(), entry[1].Number() ?? 0, entry.Count > 2 && entry[2].Text() == "V")
            : null;
}
