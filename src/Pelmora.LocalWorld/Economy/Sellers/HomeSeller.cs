namespace Pelmora.LocalWorld;

/// <summary>Furniture, wallpapers, floors and rooms.</summary>
internal sealed class HomeSeller : Seller
{
    [Sells("Furniture")]
    private Bill? Furniture(Order order)
    {
        if (order.Category is "Wall" or "Floor" || Listed(order) is not { } entry)
        {
            return null;
        }

        return Bill.In(entry.Currency, entry.Amount, reply =>
        {
            Belongings.GiveFurniture(order.Buyer, order.Category, order.Name);
            Belongings.GiveLuxury(order.Buyer, entry.Luxury);
            reply["updateBuyedFurniture"] = 1;
            reply["category"] = order.Category;
            order.Buyer.CopyInto(reply, "buyedFurnitureUnity", "luxury", "rating");
        });
    }

    /// <summary>
    /// Wallpaper and floor are paid by the piece; the buyer then lays them and saves the room. Where they are meant to lie is noted until
    /// then: if the answer is lost, the buyer is told with the state, and lays them all the same.
    /// </summary>
    [Sells("Repairs")]
    private Bill? Repairs(Order order) => order.Category is "Wall" or "Floor" && Listed(order) is { } entry
        ? Bill.In(entry.Currency, entry.Full * order.Count, _ =>
        {
            JsonObject paid = order.Buyer.Own.Section("coverings");
            paid[order.Name] = paid.Number(order.Name) + order.Count;
            RoomCommands.NoteUnlaid(order);
        })
        : null;

    [Sells("Rooms")]
    private Bill? Rooms(Order order)
    {
        JsonObject offer = Rules.All.Object("Rooms")!;
        return Bill.In(offer.Text("Valute"), offer.Price("Price"), reply =>
        {
            JsonObject home = order.Buyer.Rooms;
            string index = Belongings.NextKey(home);
            home[index] = new JsonObject();
            order.World.Places.Find(order.Buyer.Id)?.TellAll(
                new JsonObject { ["command"] = "newRoom", ["locationID"] = order.Buyer.Id, ["roomIndex"] = index });
            Belongings.GiveLuxury(order.Buyer, offer.Number("Luxury"));
            reply["successfullyBuyedRoom"] = 1;
            reply["roomIndex"] = index;
            reply["countLuxury"] = offer["Luxury"].Copy();
            order.Buyer.CopyInto(reply, "luxury", "rating");
        });
    }

    /// <summary>Null for what isn't sold, or not to this buyer.</summary>
    private static PriceEntry? Listed(Order order) =>
        PriceEntry.Find("FurnitureShop", order.Category, order.Name) is { } entry && entry.Allows(order) ? entry : null;
}
