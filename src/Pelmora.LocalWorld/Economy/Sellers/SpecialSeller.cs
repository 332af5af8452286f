using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>Sales that aren't a shelf's: limited bundles, festival goods for diamonds, bought crafts and bought-out quests.</summary>
internal sealed class SpecialSeller : Seller
{
    private const int BundlesPerGender = 3;

    /// <summary>The limited shop's stock, which all players of a gender share.</summary>
    public static long BundlesLeft(World world, string gender) =>
        Math.Max(0, BundlesPerGender - world.Accounts.All.Sum(account => account.OwnReader.Number("bundles" + gender)));

    [Sells("LimitShop")]
    private Bill? Bundle(Order order)
    {
        JsonObject offer = Catalogue.Read("Shops/LimitShop.json");
        return BundlesLeft(order.World, order.Buyer.Gender) <= 0 ? null : new Bill(0, offer.Price("price"), reply =>
        {
            foreach ((string category, JsonNode? items) in offer.Object("clothes")!)
            {
                foreach ((string item, _) in (JsonObject)items!)
                {
                    if (item.Contains(order.Buyer.Gender, StringComparison.Ordinal))
                    {
                        Belongings.GiveClothes(order.Buyer, category, item);
                    }
                }
            }

            string bought = "bundles" + order.Buyer.Gender;
            order.Buyer.Own[bought] = order.Buyer.Own.Number(bought) + 1;
            Belongings.GiveLuxury(order.Buyer, offer.Number("luxury"));
            reply["updateLimitShopCount"] = BundlesLeft(order.World, order.Buyer.Gender);
            TellClothes(order.Buyer, reply);
        });
    }

    [Sells("ClothesEvent")]
    [Sells("ClothesEventNY")]
    [Sells("ClothesEventSale")]
    private Bill? FestivalClothes(Order order) =>
        EventShop.Price("clothes", order.Category, order.Name, "priceDiamonds") is { } price
            && !Belongings.OwnsClothes(order.Buyer, order.Category, order.Name)
            ? new Bill(0, price, reply =>
            {
                Belongings.GiveClothes(order.Buyer, order.Category, order.Name);
                reply["successfullyBuyedDiamondsEventClothes"] = 1;
                order.Buyer.CopyInto(reply, "buyedClothesUnity");
            })
            : null;

    [Sells("FurnitureEvent")]
    [Sells("FurnitureEventNY")]
    [Sells("FurnitureEventSale")]
    private Bill? FestivalFurniture(Order order) => EventShop.Price("furniture", order.Category, order.Name, "priceDiamonds") is { } price
        ? new Bill(0, price, reply =>
        {
            Belongings.GiveFurniture(order.Buyer, order.Category, order.Name);
            reply["successfullyBuyedDiamondsEventFurniture"] = 1;
            order.Buyer.CopyInto(reply, "buyedFurnitureUnity");
        })
        : null;

    /// <summary>What a recipe makes, without making it.</summary>
    [Sells("BuyCraft")]
    private Bill? Craft(Order order) =>
        int.TryParse(order.Name, out int index) && HobbyCommands.Recipe(order.Buyer, order.Category, index) is { } recipe
            ? new Bill(0, recipe.Object("result").Price("price"), reply =>
            {
                reply["successfullyBuyedCraft"] = 1;
                HobbyCommands.Deliver(order.Buyer, order.Category, recipe, reply);
            })
            : null;

    /// <summary>A taken quest, finished for money instead of deeds.</summary>
    [Sells("Quest")]
    private Bill? Quest(Order order) =>
        QuestCommands.IsTaken(order.Buyer, order.Category, order.Name)
            && QuestCommands.Find(order.Category, order.Name).Object("price") is { } price
            ? Bill.In(price.Text("valute"), price.Price("cost"), reply =>
            {
                reply["successfullyCompletedQuest"] = 1;
                QuestCommands.Finish(order.World.PlayerOf(order.Buyer), order.Category, order.Name, order.World.Now, reply);
            })
            : null;

    private static void TellClothes(Account buyer, JsonObject reply)
    {
        reply["updateBuyedClothes"] = 1;
        reply["newBuyedClothes"] = new JsonObject();
        reply["look"] = buyer.LookText;
        buyer.CopyInto(reply, "buyedClothesUnity", "luxury", "rating");
    }
}
