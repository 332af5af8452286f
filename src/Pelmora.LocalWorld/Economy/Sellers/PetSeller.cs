using Pelmora.LocalWorld.Catalogues;

namespace Pelmora.LocalWorld;

/// <summary>Pets and everything for them.</summary>
internal sealed class PetSeller : Seller
{
    [Sells("Pet")]
    private Bill? Pet(Order order)
    {
        if (Catalogue.Read("Shops/PetShop.json").Object(order.Name) is not { } offer || !int.TryParse(order.Name, out int number))
        {
            return null;
        }

        long? price = Catalogue.After(Catalogue.Sale("PetShop", order.Name), offer.Price("price"));
        return Bill.In(offer.Text("valute"), price, reply =>
        {
            Pet pet = Pets.Add(order.Buyer, offer.Text("skin"), PetFiles.NameOf(number, order.Buyer.Language));
            Belongings.GiveLuxury(order.Buyer, offer.Number("luxury"));
            reply["updatePets"] = 1;
            reply["petIndex"] = pet.Index;
            reply["newPet"] = pet.Copy();

            // Only with this sign does a client take over the luxury that the pet has brought.
            reply["successfullyBuyedPetClothes"] = 1;
            order.Buyer.CopyInto(reply, "luxury", "rating");
        });
    }

    /// <summary>What was tried on is worn home, as people's clothes are.</summary>
    [Sells("PetClothesShop")]
    private Bill? Clothes(Order order)
    {
        long? gold = 0;
        long? diamonds = 0;
        long luxury = 0;
        var bought = new List<(string Category, string Item)>();
        Pet? pet = Pets.Find(order.Buyer, order.Extra.Text("petIndex"));
        JsonObject? worn = pet?.Look;
        foreach ((string category, JsonNode? item) in order.Extra.Object("forBuying") ?? [])
        {
            string name = item.Text();
            if (Looks.Item(worn, category) == name || Catalogue.Read("Shops/PetClothesShop.json").Object(category) is not { } shelf)
            {
                continue;
            }

            foreach ((string key, JsonNode? value) in shelf)
            {
                if (value is JsonObject offer && offer.Text("name") == name)
                {
                    long percent =
                        Math.Clamp(Catalogue.Read("Shops/SaleTest.json").Object("PetClothesShop").Object(category).Number(key), 0, 100);
                    long? price = Catalogue.After(percent, offer.Price("price"), MidpointRounding.ToEven);
                    gold += offer.Text("valute") == "D" ? 0 : price;
                    diamonds += offer.Text("valute") == "D" ? price : 0;
                    luxury += offer.Number("luxury");
                    bought.Add((category, name));
                }
            }
        }

        return bought.Count == 0 ? null : new Bill(gold, diamonds, reply =>
        {
            foreach ((string category, string item) in bought)
            {
                Belongings.GivePetClothes(order.Buyer, category, item);
            }

            Belongings.GiveLuxury(order.Buyer, luxury);
            reply["successfullyBuyedPetClothes"] = 1;
            reply["updateBuyedPetsClothes"] = order.Buyer.State.Section("buyedPetsClothes").Copy();
            if (pet is not null)
            {
                JsonObject look = pet.Look;
                bought.ForEach(part => look[part.Category] = new JsonArray(part.Item, "0"));
                PetCommands.Dress(order.World.PlayerOf(order.Buyer), pet, look);
                reply["petIndex"] = pet.Index;
                reply["petLook"] = look.Copy();
            }

            order.Buyer.CopyInto(reply, "luxury", "rating");
        });
    }

    [Sells("PetAccessories")]
    private Bill? Accessories(Order order) => Catalogue.Read("Shops/PetAccessories.json").Object(order.Name) is { } offer
        ? Bill.In(offer.Text("valute"), offer.Price("price"), reply =>
        {
            Belongings.Give(order.Buyer, offer.Text("name"));
            reply["updateConsumables"] = 1;
            reply["thingsInventoryUnity"] = Belongings.ThingsOf(order.Buyer);
        })
        : null;

    [Sells("PetChangeNickname")]
    private Bill? Nickname(Order order)
    {
        string name = Names.Tidy(order.Extra.Text("nickname"), Names.LongestPetName);
        return name.Length > 0 && Pets.Find(order.Buyer, order.Extra.Text("petIndex")) is { } pet && pet.Nickname != name
            ? new Bill(0, Rules.All.Object("PetNickname").Price("price"), reply =>
            {
                pet.Nickname = name;
                reply["successfullyChangedPetNickname"] = 1;
                reply["petIndex"] = pet.Index;
                reply["nickname"] = name;
            })
            : null;
    }
}
