/*
 * Checks what purchases, quests and saved rooms do to an account: what is paid, what is delivered,
 * what the client is told and what is refused. Goods are named as kind/group/name with empty parts
 * left out between the slashes, and are bought through Client.Buy, or through BuyInVain, which
 * yields the coins and diamonds left after a refusal. Init loads the player's state anew, so a
 * test compares the state before and after it, or the reply with the state. Expected prices are
 * worked out from the catalogues, read through Listed, Catalogue or the served shop lists. The
 * room tests edit a copy of a room, send it with saveRoom and look at what was kept.
 */
using System.Text.Json.Nodes;
using Pelmora.LocalWorld.Catalogues;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class EconomyTests
{
    /// <summary>One purchase of every kind that a new player can afford, with what tells the client about it.</summary>
    /// <param name="told">What the player has anew from then on, and is told at once, as the next start tells it.</param>
    [Theory]
    [InlineData("Furniture/Sofa/Sofa1", "{}", "updateBuyedFurniture", "goldCoins rating luxury buyedFurnitureUnity")]
    [InlineData("Clothes", """{"Skin":["GenM_GenF_Skin1","0"],"Hat":["GenM_GenF_Hat1","808080"]}""", "updateBuyedClothes",
        "goldCoins rating luxury buyedClothesUnity look")]
    [InlineData("LooksSlot", "{}", "updateLooksSlots", "diamonds")]
    [InlineData("Pet//0", "{}", "updatePets", "goldCoins rating luxury")]
    [InlineData("PetAccessories//0", "{}", "updateConsumables", "goldCoins thingsInventoryUnity")]
    [InlineData("Rooms", "{}", "successfullyBuyedRoom", "diamonds rating luxury")]
    [InlineData("Gender", "{}", "successfullyChangedGender", "gender diamonds buyedClothesUnity look")]
    [InlineData("Nickname//Marigold", "{}", "successfullyChangedNickname", "nickname diamonds")]
    [InlineData("VIP//item1", "{}", "updateVIP", "diamonds vip")]
    [InlineData("GoldCoins//item1", "{}", "goldCoins", "diamonds goldCoins")]
    [InlineData("Potions//C_Increase", "{}", "updateConsumables", "diamonds thingsInventoryUnity")]
    [InlineData("Box//0", "{}", "updateConsumables", "goldCoins thingsInventoryUnity")]
    [InlineData("NewAnimation//angry", "{}", "updateBuyedAnimations", "goldCoins buyedAnimations")]
    [InlineData("AnimationMenu//menu2", "{}", "updateBuyedMenuAnimations", "goldCoins menuAnimations")]
    [InlineData("Rods//Rod1", "{}", "successfullyBuyedFishing", "goldCoins fishing")]
    [InlineData("Baits//Bait1", """{"count":7}""", "successfullyBuyedFishing", "goldCoins fishing")]
    [InlineData("ThingCraft//C_Glue", "{}", "successfullyBuyedThing", "goldCoins thingsInventoryUnity")]
    [InlineData("ClothesEvent/Ears/GenM_GenF_EarsLop", "{}", "successfullyBuyedDiamondsEventClothes", "diamonds buyedClothesUnity")]
    [InlineData("ClothesEventNY/Hat/GenM_GenF_HatFrost", "{}", "successfullyBuyedDiamondsEventClothes", "diamonds buyedClothesUnity")]
    [InlineData("ClothesEventSale/Hat/GenM_GenF_HatMelon", "{}", "successfullyBuyedDiamondsEventClothes",
        "diamonds buyedClothesUnity")]
    [InlineData("FurnitureEvent/Vase/VaseNest", "{}", "successfullyBuyedDiamondsEventFurniture", "diamonds buyedFurnitureUnity")]
    [InlineData("FurnitureEventNY/Cupboard/CupboardFir", "{}", "successfullyBuyedDiamondsEventFurniture",
        "diamonds buyedFurnitureUnity")]
    [InlineData("FurnitureEventSale/Stool/StoolMelon", "{}", "successfullyBuyedDiamondsEventFurniture",
        "diamonds buyedFurnitureUnity")]
    [InlineData("Skin//Skin1", "{}", "updateBuyedClothes", "goldCoins rating luxury buyedClothesUnity look")]
    [InlineData("Repairs/Floor/Floor2", "{}", "goldCoins", "goldCoins")]
    [InlineData("PetClothesShop", """{"petIndex":0,"forBuying":{"Hat":"PetHat1"}}""", "successfullyBuyedPetClothes",
        "goldCoins rating luxury")]
    [InlineData("PetChangeNickname", """{"petIndex":"0","nickname":"Mo"}""", "successfullyChangedPetNickname", "diamonds")]
    [InlineData("Subscribe//sub1", "{}", "updateSubscriptions", "diamonds active_simple_sub_name active_simple_sub_time")]
    [InlineData("BuyCraft/cook/0", "{}", "successfullyBuyedCraft", "diamonds thingsInventoryUnity")]
    [InlineData("JobChange", "{}", "successfullyJobChange", "diamonds")]
    public async Task Goods_are_paid_and_delivered(string goods, string extra, string sign, string told)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // BuyCraft/cook and JobChange concern a profession, so one is chosen first. The Init after
        // it keeps this change out of the comparison below.
        await ann.AskData("""{"command":"selectProfession","profession":"cook"}""", "successfullySelectProfession");
        await ann.Init();
        JsonObject before = ann.State;
        JsonObject reply = await ann.Buy(goods, extra);
        // The sign is the member by which the client recognises this kind of purchase.
        Assert.NotNull(reply[sign]);
        await ann.Init();
        // Joins the names of the parts that have changed and whose new value the reply already
        // held. They follow the order of the state, so told must list them in that order. A part
        // that changed but is reported in another form, as with a new pet, does not appear.
        Assert.Equal(told, string.Join(' ', ann.State.Select(part => part.Key)
            .Where(part => Client.Text(ann.State, part) != Client.Text(before, part) && IsTold(part))));

        // The state has some of its parts as text.
        bool IsTold(string part) => Client.Text(ann.State, part) == (reply[part] is JsonObject told ? told.ToJsonString() : reply.Text(part));
    }

    [Theory]
    [InlineData("VIP", "item1", "vip", "VIPBuyPrice")]
    [InlineData("Subscribe", "sub1", "active_simple_sub_time", "SubscribesPrice")]
    public async Task Time_that_is_bought_again_is_added_to_what_is_left(string kind, string name, string end, string prices)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, account => account.Diamonds = 1000);
        long first = (await ann.Buy($"{kind}//{name}")).Number(end);
        // The clock runs on between the purchase and this check, so a little less than the full
        // term is left. If 2 units have passed, the difference is 2, and anything from 0 to 60 is
        // accepted.
        Assert.InRange((Listed.Number($"Shops/{prices}.json/{name}/days") * GameTime.Day) - (first - test.World.Now), 0, 60);
        long second = (await ann.Buy($"{kind}//{name}")).Number(end);
        // The second purchase must add as much as was left of the first. Had it counted from now
        // instead, second - first would be close to 0 and the result far below the range.
        Assert.InRange(second - first - (first - test.World.Now), 0, 60);
    }

    [Fact]
    public async Task Pets_are_called_by_names_in_their_owners_language()
    {
        // The language of the world is set before anybody signs in, so even the pet a newcomer
        // starts with has a Russian name.
        await using TestWorld test = await TestWorld.Start(settings => settings with { Language = "ru" });
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, account =>
        {
            Assert.Equal("Пуговка", Pets.Find(account, "0")!.Nickname);
            account.Diamonds = 1000;
        });
        Assert.Equal("Медок", (await ann.Buy("Pet//0")).Object("newPet").Text("nickname"));
        await ann.AskData("""{"command":"setLanguage","language":"en"}""", "languageSelected");
        // The next pet is named in the language chosen just before, so the name follows the
        // player's setting and not that of the world.
        Assert.Equal("Smoky", (await ann.Buy("Pet//1")).Object("newPet").Text("nickname"));
    }

    [Fact]
    public async Task Pets_and_their_clothes_cost_what_the_sale_has_left_and_bring_their_luxury()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonObject sale = Catalogue.Read("Shops/Sale.json").Object("PetShop")!;
        // The first pet in the sale is taken, so the price is sure to have a percentage to apply.
        string place = sale.First().Key;
        JsonObject pet = Catalogue.Read("Shops/PetShop.json").Object(place)!;
        await Costs(() => ann.Buy($"Pet//{place}"), (pet, sale.Number(place)));

        JsonObject clothes = Catalogue.Read("Shops/PetClothesShop.json");
        JsonObject lowered = Catalogue.Read("Shops/SaleTest.json").Object("PetClothesShop")!;
        var outfit = new JsonObject();
        var offers = new List<(JsonObject Offer, long Sale)>();
        foreach (string category in new[] { "Hat", "Neck" })
        {
            (string key, JsonNode? percent) = lowered.Object(category)!.First();
            offers.Add((clothes.Object(category).Object(key)!, percent.Number() ?? 0));
            outfit[category] = offers[^1].Offer.Text("name");
        }

        string chosen = new JsonObject { ["petIndex"] = 0, ["forBuying"] = outfit }.ToJsonString();
        // Both pieces are bought in one order, and their prices and luxury are added up.
        await Costs(() => ann.Buy("PetClothesShop", chosen), [.. offers]);

        // What the pet wears is no purchase any more.
        test.Change(ann, account =>
        {
            // The buying above has not dressed the pet, so the outfit is put on here directly in
            // the account.
            foreach ((string category, JsonNode? piece) in outfit)
            {
                Pets.Find(account, "0")!.Look[category] = new JsonArray(piece.Text(), "0");
            }
        });
        // Without any goods to expect, all three sums are 0: no coins, no diamonds and no luxury
        // may change hands.
        await Costs(() => ann.BuyInVain("PetClothesShop", extra: chosen));

        // Runs a purchase and compares what it took from the purse and added to the luxury with
        // the sums over the goods. The account is supplied afresh and noted down just before, so
        // one call does not depend on what an earlier one spent.
        async Task Costs(Func<Task> buy, params (JsonObject Offer, long Sale)[] goods)
        {
            (long Gold, long Diamonds, long Luxury) before = default;
            test.Change(ann, account =>
            {
                Tale.Provide(account);
                before = (account.GoldCoins, account.Diamonds, account.State.Number("luxury"));
            });
            await buy();
            // Money is expected to go down and luxury to go up, hence the opposite order of the
            // subtractions. The luxury is that of the full offer, whatever the sale takes off.
            test.Change(ann, account => Assert.Equal(
                (Sum("G"), Sum("D"), goods.Sum(good => good.Offer.Number("luxury"))),
                (before.Gold - account.GoldCoins, before.Diamonds - account.Diamonds, account.State.Number("luxury") - before.Luxury)));

            // Each piece is lowered and rounded by itself before the sum is made. Halves go to the
            // even number here: 22.5 becomes 22 and 23.5 becomes 24.
            long Sum(string currency) => goods.Where(good => good.Offer.Text("valute") == currency)
                .Sum(good => Catalogue.After(good.Sale, good.Offer.Number("price"), MidpointRounding.ToEven));
        }
    }

    [Fact]
    public async Task An_emote_costs_what_the_sale_has_left()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // The account is supplied first, as the emote found below may cost either currency.
        test.Change(ann, Tale.Provide);
        (string emote, JsonNode? sale) = Catalogue.Read("Shops/Sale.json").Object("AnimationsShop")!
            .First(emote => !ann.Part("buyedAnimations").AsObject().ContainsKey(emote.Key));
        // The price list tells which purse pays: "D" stands for diamonds, and anything else is
        // taken from the coins.
        JsonObject offer = Catalogue.Read("Shops/AnimationsPrice.json").Object(emote)!;
        string purse = offer.Text("Valute") == "D" ? "diamonds" : "goldCoins";
        long before = test.Saved(ann).AsObject().Number(purse);
        // The balance is read before the purchase and once more from the reply, so the difference
        // is the price that was really taken.
        Assert.Equal(Catalogue.After(sale.Number() ?? 0, offer.Number("Price")),
            before - (await ann.Buy($"NewAnimation//{emote}")).Number(purse));
    }

    [Fact]
    public async Task A_nickname_is_sold_without_the_signs_that_cannot_be_seen()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // U+200B is a space without width and U+202E turns the direction of writing. Both are
        // dropped, and the name is sold with what is left.
        Assert.Equal("Wren", (await ann.Buy("Nickname//W\u200Bren\u202E")).Text("nickname"));
    }

    /// <summary>
    /// This name consists only of signs that show nothing, so no name is left to sell. The other
    /// cases have unknown goods, counts that are negative or very large, and goods that a newcomer
    /// cannot have yet.
    /// </summary>
    [Theory]
    [InlineData("Nickname//\u200B\u3164", 1, "{}")]
    [InlineData("Furniture/Sofa/Sofa999", 1, "{}")]
    [InlineData("Furniture/Sofa/Sofa1", -5, "{}")]
    [InlineData("Repairs/Floor/Floor1", 10_000, "{}")]
    [InlineData("Clothes", 1, """{"Skin":["GenM_GenF_Skin1","0"],"Hat":["GenM_GenF_Hat10","0"]}""")]
    [InlineData("Clothes", 1, """{"Skin":["GenM_GenF_Skin1","0"],"Top":["GenF_Top2","0"],"Hat":["GenM_GenF_Hat1011","0"]}""")]
    [InlineData("Baits//Bait1", 1, """{"count":-7}""")]
    [InlineData("Subscribe//sub2", 1, "{}")]
    [InlineData("AnimationMenu//menu4", 1, "{}")]
    [InlineData("Quest/main/5", 1, "{}")]
    [InlineData("Nothing", 1, "{}")]
    public async Task What_is_not_for_sale_to_this_player_costs_nothing(string goods, int count, string extra)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // 2000 coins and 100 diamonds are what a newcomer starts with, so each refusal must leave
        // the purse as it was.
        Assert.Equal(("2000", "100"), await ann.BuyInVain(goods, count, extra));
    }

    [Fact]
    public async Task What_has_lost_its_price_is_not_given_away()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonObject offer = Catalogue.Read("Shops/SubscribesPrice.json").Object("sub2")!;
        // The price is copied before it is removed, so that it can be put back at the end.
        JsonNode price = offer["priceDiamonds"].Copy()!;
        // The catalogue is changed in place, and the running world has to see the change through
        // the same object.
        offer.Remove("priceDiamonds");
        try
        {
            Assert.Equal(("2000", "100"), await ann.BuyInVain("Subscribe//sub2"));
            // A newcomer is refused sub2 even while it has a price, so the purse alone would prove
            // little. The line in the log shows that the missing price was the reason.
            Assert.Contains("no price for Subscribe sub2", test.Log);
        }
        finally
        {
            // Put back even if an assertion fails, because the catalogue outlives this test and
            // others read the same offer.
            offer["priceDiamonds"] = price;
        }
    }

    [Theory]
    [InlineData("Furniture/Sofa/Sofa10")]
    [InlineData("Repairs/Floor/Floor10")]
    [InlineData("Repairs/Wall/Wall10")]
    public async Task What_is_kept_for_VIPs_is_sold_to_them_alone(string goods)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        Assert.Equal(("2000", "100"), await ann.BuyInVain(goods));

        // The VIP item costs diamonds itself, so the balance is taken after it. It must then
        // change once more when the goods are bought.
        string left = Client.Text(await ann.Buy("VIP//item1"), "diamonds");
        Assert.NotEqual(left, Client.Text(await ann.Buy(goods), "diamonds"));
    }

    [Fact]
    public async Task Limited_bundles_run_out()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client poor = await test.SignIn("ann");
        // With 100 diamonds the bundle cannot be paid. The first purchase below still leaves 2, so
        // this attempt must not have used up any of the stock.
        Assert.Equal(("2000", "100"), await poor.BuyInVain("LimitShop"));
        // The account is edited in its file while the world is stopped, and the player signs in
        // again to get the new balance. The diamonds are kept as text there.
        await test.StopAndChange(accounts =>
        {
            string file = Path.Combine(accounts, poor.Id + ".json");
            JsonNode account = JsonNode.Parse(File.ReadAllText(file))!;
            account["state"]!["diamonds"] = "1000";
            File.WriteAllText(file, account.ToJsonString());
        });
        await using Client ann = await test.SignIn("ann");
        long luxury = ann.State.Number("luxury");
        foreach (string left in new[] { "2", "1", "0" })
        {
            JsonObject bundle = await ann.Buy("LimitShop");
            luxury += PriceList.LimitedBundle.Luxury;
            // The stock starts at 3, and each sale tells how many are left. The luxury of the
            // bundle is added each time, though its clothes are owned after the first.
            Assert.Equal((left, luxury), (bundle.Text("updateLimitShopCount"), bundle.Number("luxury")));
        }

        // The fourth attempt finds no stock and must cost nothing, so exactly three full prices
        // are gone.
        Assert.Equal(("2000", $"{1000 - (3 * PriceList.LimitedBundle.Full)}"), await ann.BuyInVain("LimitShop"));
    }

    /// <summary>
    /// The last value is how much of the currency makes one unit of luxury before the factor 2.2:
    /// 100 coins or 1 diamond.
    /// </summary>
    [Theory]
    [InlineData("G", "goldCoins", 100)]
    [InlineData("D", "diamonds", 1)]
    public async Task The_worn_look_is_paid_by_the_shops_prices_and_only_once(string currency, string purse, int worth)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // VIP time without a practical end keeps a hat reserved for VIPs from being refused,
        // whichever one the search finds.
        test.Change(ann, account => (account.GoldCoins, account.Diamonds, account.State["vip"]) = (2000, 2000, int.MaxValue));
        JsonNode shelf = JsonNode.Parse(await test.Get("/ssd/VK/Pelmora/Shops/ClothesShop.json"))!["Hat"]!;
        JsonNode sale = JsonNode.Parse(await test.Get("/ssd/VK/Pelmora/Shops/Sale.json"))!["ClothesShop"]!;
        // Takes the first hat in the wanted currency that is also in the sale, so that the
        // rounding of a lowered price is covered.
        string hat = shelf.AsObject().First(item => item.Value![0]!.ToString() == currency && sale[item.Key] is not null).Key;
        int percent = (int)sale[hat]!;
        // A hat for 300 coins with 20 percent off costs 80 * 300 / 100 = 240, which leaves 1760.
        // The skin and the top in the same look must come free.
        int price = (int)MathF.Round((100 - percent) * (float)(int)shelf[hat]![1]! / 100, MidpointRounding.AwayFromZero);
        string look = $$"""{"Skin":["GenM_GenF_Skin1","0"],"Top":["GenF_Top1","0"],"Hat":["{{hat}}","FF8800"]}""";

        JsonObject reply = await ann.Buy("Clothes", look);
        Assert.Equal((2000 - price).ToString(), Client.Text(reply, purse));
        // Luxury goes by the full price and not by the lowered one: 300 coins bring 300 * 2.2 /
        // 100 = 6.6, rounded to 7.
        Assert.Equal(Math.Round((int)shelf[hat]![1]! * 2.2 / worth), reply.Number("luxury") - ann.State.Number("luxury"));
        // The colour was chosen in the shop and has to arrive in the worn look together with the
        // hat.
        Assert.Equal([hat, "FF8800"], JsonNode.Parse(Client.Text(reply, "look"))!["Hat"]!.AsArray().Select(part => part!.ToString()));
        (string gold, string diamonds) = await ann.BuyInVain("Clothes", extra: look);
        // The same look is ordered again, and the purse that paid for it must not have gone down
        // any further.
        Assert.Equal((2000 - price).ToString(), currency == "G" ? gold : diamonds);
    }

    [Fact]
    public async Task A_quest_is_finished_by_deeds_or_for_money()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        const string Complete = """{"command":"tryCompleteQuest","type":"main","index":"0"}""";
        // Nothing has been done for the quest yet, so this attempt must bring no reward.
        await ann.SendData(Complete);
        await ann.AskData("""{"command":"trackQuestEvent","event":"openQuestsAction","count":1}""", "successfullySetQuestVariables");
        JsonObject done = await ann.AskData(Complete, "successfullyCompletedQuest");
        // The reward is read from the catalogue and added to the 2000 coins of a newcomer.
        long rich = 2000 + Listed.Number("MainQuests/0/rewards/goldCoins");
        Assert.Equal(rich, done.Number("goldCoins"));
        // The quest is finished already. A second reward would show up in the balance after the
        // next purchase, which has to start from rich.
        await ann.SendData(Complete);

        JsonObject bought = await ann.Buy("Quest/main/1");
        // A quest finished for money still pays its reward, so the purse loses only the
        // difference: a price of 500 with a reward of 200 would cost 300.
        long cost = Listed.Number("MainQuests/1/price/cost") - Listed.Number("MainQuests/1/rewards/goldCoins");
        Assert.Equal(rich - cost, bought.Number("goldCoins"));
        Assert.NotNull(bought["completedQuests"]!["main"]!["1"]);
        // With quests 0 and 1 done, the following three are open.
        Assert.Equal(["2", "3", "4"], bought["takenQuests"]!["main"]!.AsObject().Select(quest => quest.Key));
    }

    [Fact]
    public async Task Rooms_hold_only_what_their_owner_has()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonObject room = ann.Part("interiorUnity")["0"]!.AsObject();
        JsonObject furniture = room["Furniture"]!.AsObject();
        // A copy is needed, since the original goes on standing in the room and a JsonNode cannot
        // have two parents.
        JsonObject sofa = furniture.First(piece => piece.Value!["isoTag"]!.ToString() == "Sofa").Value!.DeepClone().AsObject();

        furniture["30_30_0"] = sofa;
        // The newcomer's own sofa already stands in the room, so a second one of the same kind has
        // nothing behind it and is left out.
        Assert.Null((await Save())["30_30_0"]);

        // One more of the same sofa is bought, which entitles her to the copy that was turned away
        // before.
        await ann.Buy($"Furniture/Sofa/{sofa["isoName"]}");
        JsonObject outside = sofa.DeepClone().AsObject();
        // This copy is meant to lie outside the room. It must be dropped, while the one at 30_30_0
        // is kept.
        outside["isoPointX"] = 150;
        furniture["150_30_0"] = outside;
        JsonNode saved = await Save();
        Assert.NotNull(saved["30_30_0"]);
        Assert.Null(saved["150_30_0"]);

        // Sends the edited room and returns the furniture as the server has it afterwards. The
        // local room is not replaced, so a piece that was refused is sent again with the next
        // call.
        async Task<JsonNode> Save()
        {
            await ann.SendData($$"""{"command":"saveRoom","roomNumber":"0","interior":{{room.ToJsonString()}}}""");
            await ann.Init();
            return ann.Part("interiorUnity")["0"]!["Furniture"]!;
        }
    }

    /// <summary>Whoever had too much already plays on, and can make room. With each large change the next one has to wait longer.</summary>
    [Fact]
    public async Task A_full_account_takes_no_more_until_a_room_is_cleared_out()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonNode room = ann.Part("interiorUnity")["0"]!;
        JsonObject furniture = room["Furniture"]!.AsObject();
        // The text is made while the room still has all its furniture. It serves below as the save
        // that would make the account grow again.
        string save = $$"""{"command":"saveRoom","roomNumber":"0","interior":{{room.ToJsonString()}}}""";
        furniture.Remove(furniture.First().Key);
        test.Change(ann, account =>
        {
            account.Diamonds = 900;
            // The ballast alone is as long as the largest account allowed, so together with the
            // rest the account is over the limit.
            account.Own["ballast"] = new string('x', Account.Largest);
        });
        // This room has one piece fewer, so the save makes the account smaller and is accepted
        // although it is still too full.
        await ann.SendData($$"""{"command":"saveRoom","roomNumber":"0","interior":{{room.ToJsonString()}}}""");
        // The full room would add the piece again and is refused. The refusal carries the smaller
        // room just saved, so that the client can go back to it.
        JsonObject refusal = await ann.AskData(save, "roomRefused");
        Assert.Equal(room.ToJsonString(), refusal["interior"]!.ToJsonString());
        await ann.HearData("accountIsFull");
        await ann.AskData(Client.Order("Rooms"), "accountIsFull");
        // The refused order for a room must not have been charged.
        Assert.Equal("900", Client.Text(test.Saved(ann), "diamonds"));
        // VIP time is still sold to a full account.
        await ann.Buy("VIP//item1");

        // With the ballast gone, both requests that failed above must succeed unchanged.
        test.Change(ann, account => account.Own.Remove("ballast"));
        await ann.SendData(save);
        await ann.Buy("Rooms");
        // One piece was taken from the local furniture, so the saved room has to hold one more
        // than that.
        Assert.Equal(furniture.Count + 1, test.Saved(ann)["interiorUnity"]!["0"]!["Furniture"]!.AsObject().Count);
    }

    /// <summary>An id is a place in numbers, and what hangs on a wall is a wallpaper, whatever a client calls them.</summary>
    [Fact]
    public async Task No_piece_of_a_room_has_a_longer_name_than_it_needs()
    {
        string endless = new('x', 60);
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonNode room = ann.Part("interiorUnity")["0"]!;
        // The length before the change is the measure for the check at the end.
        int before = room.ToJsonString().Length;
        foreach (JsonObject section in new[] { "Furniture", "Walls", "Floor" }.Select(name => room[name]!.AsObject()))
        {
            (string id, JsonNode? piece) = section.First();
            // The piece has to be taken out under its old id first, as a node that still has a
            // parent cannot be added again.
            section.Remove(id);
            section[endless] = piece;
            // The operator compares references here, so it tells whether this is the furniture
            // section itself. Furniture keeps its tag, while a wall or floor covering gets the
            // long one.
            if (section != room["Furniture"])
            {
                piece!["isoTag"] = endless;
            }
        }

        await ann.SendData($$"""{"command":"saveRoom","roomNumber":"0","interior":{{room.ToJsonString()}}}""");
        await ann.Init();
        string saved = ann.Part("interiorUnity")["0"]!.ToJsonString();
        Assert.DoesNotContain(endless, saved, StringComparison.Ordinal);
        // The range leaves space for ids of another length, but hardly for the loss of a whole
        // piece with its tag, name and place.
        Assert.InRange(saved.Length, before - 50, before + 50);
    }

    /// <summary>Which way each piece looks, and what lies on top where two coverings overlap.</summary>
    [Fact]
    public async Task A_room_is_found_just_as_it_was_left_by_its_owner_and_by_guests()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        JsonNode room = ann.Part("interiorUnity")["0"]!;
        // Up to five pieces of each section are changed. The pieces are altered and not the
        // sections that hold them, so the running enumeration stays valid.
        foreach (JsonNode piece in new[] { "Furniture", "Walls", "Floor" }.SelectMany(part => room[part]!.AsObject().Take(5))
            .Select(piece => piece.Value!))
        {
            (piece["isoPointX"], piece["isoPointY"]) = ((int)piece["isoPointX"]! + 1, (int)piece["isoPointY"]! + 2);
            if (piece["orientation"] is { } side)
            {
                // Turns the piece to the opposite sign. A 0 stays 0.
                piece["orientation"] = -(int)side;
            }

            if (piece["sort"] is { } layer)
            {
                // Reverses the layers: 10 becomes 890 and 20 becomes 880, so what lay on top is
                // now below.
                piece["sort"] = 900 - (int)layer;
            }
        }

        await ann.SendData($$"""{"command":"saveRoom","roomNumber":"0","interior":{{room.ToJsonString()}}}""");
        await ann.Init();
        // The texts are compared, so ids, values and the order of the members must all come back
        // as they were sent.
        Assert.Equal(room.ToJsonString(), ann.Part("interiorUnity")["0"]!.ToJsonString());
        // A guest gets the room from the answer to a visit and not from a state of his own, so
        // that way is checked too.
        Assert.Equal(room.ToJsonString(), (await bob.Visit(ann))["locationData"]!["interior"]!["0"]!.ToJsonString());
    }

    [Fact]
    public async Task Coverings_are_paid_before_they_are_laid()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonObject room = ann.Part("interiorUnity")["0"]!.AsObject();
        // Kept as text, because the room itself is changed on the next line and the refusal must
        // bring back the old one.
        string before = room.ToJsonString();
        room["Floor"]!["2_3"]!["isoName"] = "Floor2";
        JsonObject refusal = await ann.AskData(
            $$"""{"command":"saveRoom","roomNumber":"0","interior":{{room.ToJsonString()}}}""", "roomRefused");
        // The refusal names the room and holds its interior as it was, so the client can undo the
        // covering that was not paid.
        Assert.Equal(("0", before), (Client.Text(refusal, "roomNumber"), refusal["interior"]!.ToJsonString()));
        await ann.Init();
        Assert.NotEqual("Floor2", Client.Text(ann.Part("interiorUnity")["0"]!["Floor"]!["2_3"], "isoName"));

        // A save that overtakes the laying costs nothing of what was paid.
        string tile = room["Floor"]!["2_3"]!.ToJsonString();
        // Only the tile that is to be laid is named, with the number of its room. Three dollar
        // signs make three braces the mark of an inserted value, so the JSON around it can use
        // single ones.
        string place = $$$"""{"roomNumber":"0","interior":{"Floor":{"2_3":{{{tile}}} } } }""";
        await ann.Buy("Repairs/Floor/Floor2", place);
        // The state has not been loaded since the purchase, so this sends the room with its old
        // floor, as a save already on its way would.
        await ann.SendData($$"""{"command":"saveRoom","roomNumber":"0","interior":{{ann.Part("interiorUnity")["0"]!.ToJsonString()}}}""");

        // Whose answer was lost hears with the state what is still to be laid.
        await ann.Init();
        // The covering that was paid is kept apart from the room until it is laid, and the old
        // room just saved has not used it up.
        JsonNode unlaid = Assert.Single(ann.State["unlaidCoverings"]!.AsArray())!;
        Assert.Equal(("0", "Floor2"), (Client.Text(unlaid, "roomNumber"), Client.Text(unlaid["interior"]!["Floor"]!["2_3"], "isoName")));
        // The room with the new tile was refused before the purchase. The same room is accepted
        // now, and the paid covering is used for it.
        await ann.SendData($$"""{"command":"saveRoom","roomNumber":"0","interior":{{room.ToJsonString()}}}""");
        await ann.Init();
        Assert.Equal("Floor2", Client.Text(ann.Part("interiorUnity")["0"]!["Floor"]!["2_3"], "isoName"));
        // Once the tile is laid nothing is owed any more, and the member is gone from the state
        // altogether.
        Assert.False(ann.State.ContainsKey("unlaidCoverings"));
    }
}
