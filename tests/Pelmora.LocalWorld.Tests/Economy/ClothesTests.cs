/*
 * Checks how clothes, ready-made looks, costumes and limited bundles are priced, who may buy them,
 * and what the player wears and owns afterwards. The expected prices and parts come from the shop
 * lists that the test world serves, read through Shop, and not from fixed numbers. Most orders
 * join the Body fragment with a few categories, go through Client.Buy or BuyInVain, and have the
 * look in the reply unpacked by WornAfter. Where a test needs more money, VIP time or another
 * gender, it sets them with test.Change before it buys.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public sealed class ClothesTests
{
    /// <summary>
    /// A piece of a JSON object without its braces, to be placed inside a look. The spaces at both
    /// ends keep its quotes apart from the three that delimit the literal.
    /// </summary>
    private const string Body = """ "Skin":["GenM_GenF_Skin1","0"] """;

    [Fact]
    public async Task Swimwear_costs_what_its_tile_shows()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // The state carries the sale as a text with JSON in it, hence the second parse. It maps
        // each item to the percentage taken off.
        JsonNode sale = JsonNode.Parse(ann.State["Sale"]!.ToString())!["AquaParkShop"]!;
        (string top, JsonNode? offer) = (await Shop(test, "AquaParkShop"))["Top"]!.AsObject()
            .First(item =>
                item.Key.StartsWith("GenF", StringComparison.Ordinal) && item.Value![0]!.ToString() == "G" && sale[item.Key] is not null);
        // Offers are pairs of currency and price. A top for 55 with 10 percent off gives 55 * 90 /
        // 100 = 49.5, which is rounded up to 50 and leaves 1950 of the 2000 coins. The skin in the
        // order must add nothing.
        double shown = Math.Round((int)offer![1]! * (100 - (int)sale[top]!) / 100.0, MidpointRounding.AwayFromZero);
        JsonObject reply = await ann.Buy("Clothes", $$"""{ {{Body}}, "Top":["{{top}}","0"] }""");
        Assert.Equal(2000 - shown, double.Parse(Client.Text(reply, "goldCoins")));
    }

    [Theory]
    [InlineData("GenM_Top2")]
    [InlineData("GenF_Top10")]
    public async Task The_other_genders_clothes_and_crowned_ones_are_sold_to_VIPs_alone(string top)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        string order = $$"""{ {{Body}}, "Top":["{{top}}","0"] }""";
        // The purse is unchanged after the refusal, so its 100 diamonds can still pay for the VIP
        // item, after which the very same order goes through.
        Assert.Equal(("2000", "100"), await ann.BuyInVain("Clothes", extra: order));
        await ann.Buy("VIP//item1");
        Assert.NotNull((await ann.Buy("Clothes", order))["buyedClothesUnity"]!["Top"]![top]);
    }

    [Fact]
    public async Task A_VIP_buys_the_other_genders_look_and_wears_it_alone_with_a_face()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await ann.Buy("VIP//item1");
        // The 2000 coins of a newcomer are raised so that the price of a whole look cannot be the
        // reason for a refusal.
        test.Change(ann, account => account.GoldCoins = 9000);
        (string name, JsonNode? listed) = (await Shop(test, "LooksPrice")).First(look => Client.Text(look.Value, "Gender") == "GenM");
        var order = JsonNode.Parse($$"""{ {{Body}}, "lookName":"{{name}}" }""")!.AsObject();
        // Gender and Price describe the look as a whole. The other members are categories with the
        // piece that belongs there.
        foreach ((string category, JsonNode? item) in listed!.AsObject().Where(part => part.Key is not ("Gender" or "Price")))
        {
            order[category] = item!.DeepClone();
        }

        JsonObject worn = WornAfter(await ann.Buy("Clothes", order.ToJsonString()));
        // The look that was bought replaces the old outfit: eyes and hair have to be there, and no
        // shorts may be left.
        Assert.Equal((true, true, false), (worn.ContainsKey("Eye"), worn.ContainsKey("Hair"), worn.ContainsKey("Shorts")));
    }

    [Fact]
    public async Task A_costume_is_put_on_and_paid_once()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonObject parts = (await Shop(test, "SkinsLookByID"))["Skin1"]!.AsObject();
        JsonObject first = await ann.Buy("Skin//Skin1");
        JsonObject worn = WornAfter(first);
        // Only the name at index 0 is compared, so the colours and settings behind it may differ.
        Assert.All(parts, part => Assert.Equal(part.Value![0]!.ToString(), worn[part.Key]![0]!.ToString()));
        // Shorts may be worn with the costume only if the costume itself has them, which shows
        // that none are left from before.
        Assert.Equal(parts.ContainsKey("Shorts"), worn.ContainsKey("Shorts"));

        JsonObject again = await ann.Buy("Skin//Skin1");
        // The second reply must show the same balances and luxury as the first, so a costume that
        // is owned is neither charged nor counted again.
        Assert.All(["goldCoins", "diamonds", "luxury"], member => Assert.Equal(Client.Text(first, member), Client.Text(again, member)));
    }

    [Fact]
    public async Task A_change_of_gender_leaves_a_costume_without_a_skirt_over_it()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, account => account.GoldCoins = account.Diamonds = 9000);
        await ann.Buy("Skin//Skin1");
        // Two purchases in a row lead to the other gender and back, so both directions are
        // covered.
        foreach (string gender in (string[])["GenM", "GenF"])
        {
            JsonObject worn = WornAfter(await ann.Buy("Gender"));
            // Shared pieces carry both marks in their name, as GenM_GenF_Skin1 does, and so pass
            // for either gender.
            Assert.All(worn, part => Assert.Contains(gender, part.Value![0].Text()));
            Assert.Contains("SelfTop", worn);
            // The costume covers the body as a SelfTop. A default top, trousers or shorts added by
            // the change of gender would lie over it.
            Assert.DoesNotContain(worn, part => part.Key is "Top" or "Pants" or "Shorts");
        }
    }

    [Theory]
    [InlineData("FF0000", 7)]
    [InlineData("00FF00", 2)]
    public async Task Clothes_keep_their_colours_when_a_shop_tells_of_the_tint_alone(string tint, int settings)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        string top = ann.Part("look")["Top"]![0]!.ToString();
        // Seven values are worn: the name, the tint and five more settings. The shop's order below
        // gives only the first two.
        test.Change(ann, account => account.State.Section("look")["Top"] = new JsonArray(top, "FF0000", "1", "12", "0.5", "1", "1"));
        JsonObject worn = WornAfter(
            await ann.Buy("Clothes", $$"""{ {{Body}}, "Top":["{{top}}","{{tint}}"], "Belt":["GenM_GenF_Belt301","0"] }"""));
        // If the tint is the one already worn, all seven values must survive. With a new tint only
        // the name and the tint remain, which makes two.
        Assert.Equal((tint, settings), (worn["Top"]![1]!.ToString(), worn["Top"]!.AsArray().Count));
    }

    [Fact]
    public async Task A_look_brings_the_luxury_on_its_badge_once()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        JsonObject shop = await Shop(test, "ClothesShop");
        long luxury = long.Parse(Client.Text(ann.State, "luxury"));
        foreach ((string name, JsonNode? listed) in (await Shop(test, "LooksPrice"))
            .Where(look => Client.Text(look.Value, "Gender") == "GenF"))
        {
            var order = JsonNode.Parse($$"""{ {{Body}}, "lookName":"{{name}}" }""")!.AsObject();
            // Diamonds count in full and coins as a hundredth, each times 2.2, and only the sum is
            // rounded. Two pieces of 20 coins make 0.44 + 0.44 = 0.88 and bring 1, where rounding
            // each piece would bring 0.
            double badge = 0;
            foreach ((string category, JsonNode? item) in listed!.AsObject().Where(part => part.Key is not ("Gender" or "Price")))
            {
                order[category] = item!.DeepClone();
                JsonNode price = shop[category]![item[0]!.ToString()]!;
                badge += (price[0]!.ToString() == "D" ? (int)price[1]! : (int)price[1]! / 100f) * 2.2f;
            }

            // The wardrobe is emptied for each look, because a piece shared with an earlier look
            // would be owned already and its luxury would be missing from the sum. Money and VIP
            // time are renewed so that neither can stop the purchase.
            test.Change(ann, account =>
            {
                account.GoldCoins = account.Diamonds = 90_000;
                account.State["vip"] = test.World.Now + 1000;
                account.State["buyedClothesUnity"] = new JsonObject();
            });
            // The badge is added once, ahead of both purchases, so the second reply has to repeat
            // the total of the first.
            luxury += (long)Math.Round(badge, MidpointRounding.AwayFromZero);
            foreach (string time in (string[])["first", "second"])
            {
                JsonObject reply = await ann.Buy("Clothes", order.ToJsonString());
                // The name and the round are on both sides only so that a failure tells which
                // purchase went wrong.
                Assert.Equal((name, time, luxury), (name, time, long.Parse(Client.Text(reply, "luxury"))));
            }
        }
    }

    [Fact]
    public async Task A_crowned_costume_is_sold_to_VIPs_alone()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // The costume is refused without a charge, and the diamonds left untouched then buy the
        // VIP item that opens it.
        Assert.Equal(("2000", "100"), await ann.BuyInVain("Skin//Skin10"));
        await ann.Buy("VIP//item1");
        Assert.NotNull((await ann.Buy("Skin//Skin10"))["buyedClothesUnity"]!["SkinID"]!["Skin10"]);
    }

    [Fact]
    public async Task A_newcomer_finds_her_own_clothes_in_the_wardrobe_and_keeps_outfits_in_bought_slots_only()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // Each worn piece except the skin must be listed in the wardrobe under its category and
        // name.
        Assert.All(ann.Part("look").AsObject().Where(part => part.Key != "Skin"),
            part => Assert.NotNull(ann.Part("buyedClothesUnity")[part.Key]?[part.Value![0]!.ToString()]));

        // This is the number of the first slot that the player does not have yet.
        int next = ann.Part("looks").AsObject().Count + 1;
        string keep = $$"""{"command":"saveLookSlot","slot":"Look{{next}}","look":{{Client.Text(ann.State, "look")}} }""";
        // This save comes before the slot has been bought and must leave nothing in it.
        await ann.SendData(keep);
        await ann.Buy("LooksSlot");
        // The slot exists by now, but the hat is not owned, so this outfit must not be kept
        // either.
        await ann.SendData($$"""{"command":"saveLookSlot","slot":"Look{{next}}","look":{ {{Body}}, "Hat":["GenM_GenF_Hat1","0"] } }""");
        // An answered request after the two unanswered saves makes sure that they have been
        // handled before the account is read.
        await ann.AskData("""{"command":"updateTime"}""", "updateClientTime");
        Assert.Empty(test.Saved(ann)["looks"]![$"Look{next}"]!.AsObject());
        // The text is the same as in the first attempt. What has changed is that the slot is paid
        // for.
        await ann.AskData(keep, "looksSlotWasSaved");
        await ann.Init();
        Assert.NotNull(ann.Part("looks")[$"Look{next}"]!["Top"]);
    }

    [Fact]
    public async Task The_usual_clothes_can_be_put_on_again_after_a_change_of_gender()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, account =>
        {
            Tale.Provide(account);
            // Of the two looks below only this top is given. The usual pieces are not, and still
            // have to be accepted at the end.
            Belongings.GiveClothes(account, "Top", "GenM_Top9");
        });
        JsonObject usual = Looks.Default("GenM");
        JsonObject other = Looks.Default("GenM");
        // The other look differs from the usual one in its top alone.
        other["Top"] = new JsonArray("GenM_Top9", "0");
        test.Play(ann, bob, "buy Gender", Wear(other));
        // The whole look is compared as text, so an extra, missing or reordered part would fail
        // too.
        test.Change(ann, account => Assert.Equal(Json.Write(other), account.LookText));
        test.Play(ann, bob, Wear(usual));
        test.Change(ann, account => Assert.Equal(Json.Write(usual), account.LookText));

        // Writes one step for test.Play: the command and then its look as JSON.
        static string Wear(JsonObject look) => "savePlayerLook look=" + Json.Write(look);
    }

    /// <summary>They cost nothing, and would be gone with the next purchase.</summary>
    [Theory]
    [InlineData("Clothes")]
    [InlineData("Gender")]
    public async Task Who_is_given_the_usual_clothes_finds_them_in_the_wardrobe(string purchase)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        // The wardrobe is emptied, so the top can only be found there if the purchase itself puts
        // it in. The diamonds pay for the change of gender.
        test.Change(ann, account => (account.State["buyedClothesUnity"], account.Diamonds) = (new JsonObject(), 9000));
        // A change of gender makes her GenM, so the usual top is that of the new gender. For plain
        // clothes she stays GenF.
        string top = Looks.Item(Looks.Default(purchase == "Gender" ? "GenM" : "GenF"), "Top");
        JsonObject reply = await ann.Buy(purchase, $$"""{ {{Body}}, "Top":["{{top}}","0"] }""");
        Assert.Equal(top, WornAfter(reply)["Top"]![0]!.ToString());
        Assert.NotNull(reply["buyedClothesUnity"]!["Top"]?[top]);
    }

    /// <summary>What is put on last counts, and nobody is left half dressed.</summary>
    [Theory]
    [InlineData("Top Pants SelfTop", "SelfTop")]
    [InlineData("SelfTop Pants", "Pants Top")]
    [InlineData("SwimsuitFull SwimsuitTop", "Shorts SwimsuitTop")]
    [InlineData("SelfTop SwimsuitFull", "SwimsuitFull")]
    [InlineData("Top Pants Shorts", "Shorts Top")]
    [InlineData("Top Shorts SwimsuitBottom", "SwimsuitBottom Top")]
    [InlineData("SelfTop Shoes Skates", "SelfTop Skates")]
    [InlineData("SelfTop Skates Shoes", "SelfTop Shoes")]
    public async Task Clothes_that_do_not_go_together_take_each_others_place(string putOn, string worn)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        string[] clothes = putOn.Split(' ');
        // Each category gets a piece with the same made-up name, so that ownership cannot decide
        // the outcome.
        test.Change(ann, account => Array.ForEach(clothes, category => Belongings.GiveClothes(account, category, "GenF_1")));
        // The order of the members in this text is the order of putting on, so it must follow
        // putOn and not be sorted.
        string look = string.Join(',', clothes.Select(category => $"\"{category}\":[\"GenF_1\",\"0\"]"));
        JsonObject saved = await ann.Ask(
            $$"""{"command":"savePlayerLook","look":{ {{Body}}, {{look}} } }""", "successfullSavedLook");
        Assert.Equal(worn, string.Join(' ', WornAfter(saved).Select(part => part.Key).Where(part => part != "Skin").Order()));
    }

    [Fact]
    public async Task The_limited_stock_is_shared_by_all_of_a_gender()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bea = await test.SignIn("bea");
        await using Client cal = await test.SignIn("cal");
        // Two players share a gender and one has the other, so the two counts can be compared
        // after a single sale.
        foreach ((Client player, string gender) in new[] { (ann, "GenF"), (bea, "GenF"), (cal, "GenM") })
        {
            test.Change(player, account => (account.State["gender"], account.Diamonds) = (gender, 500));
        }

        await ann.Buy("LimitShop");
        // Ann's purchase lowers the count for bea, who bought nothing, from 3 to 2, while cal
        // still sees 3.
        Assert.Equal(("2", "3"), (await Stock(bea), await Stock(cal)));

        static async Task<string> Stock(Client player) =>
            Client.Text(await player.AskData("""{"command":"getCountLimitShop"}""", "updateCountLimitShop"), "count");
    }

    [Theory]
    [InlineData("GenF")]
    [InlineData("GenM")]
    public async Task The_limited_clothes_are_delivered_to_everybody(string gender)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, account => (account.State["gender"], account.Diamonds) = (gender, 500));
        JsonNode offered = (await Shop(test, "LimitShop"))["clothes"]!;
        JsonNode owned = (await ann.Buy("LimitShop"))["buyedClothesUnity"]!;
        // Assert.All passes on an empty list, so the offer is first shown to hold something.
        Assert.NotEmpty(offered.AsObject());
        // Each piece on each shelf is looked up without regard to the gender in its name.
        Assert.All(offered.AsObject(), shelf => Assert.All(shelf.Value!.AsObject(), piece => Assert.NotNull(owned[shelf.Key]?[piece.Key])));
    }

    /// <summary>
    /// Fetches a shop list over the address a client would use and parses it anew, so a test may
    /// take it apart without touching another's copy.
    /// </summary>
    private static async Task<JsonObject> Shop(TestWorld test, string file) =>
        JsonNode.Parse(await test.Get($"/ssd/VK/Pelmora/Shops/{file}.json"))!.AsObject();

    /// <summary>
    /// The reply holds the look as a text with JSON in it, so it is parsed a second time.
    /// </summary>
    private static JsonObject WornAfter(JsonObject purchase) => JsonNode.Parse(Client.Text(purchase, "look"))!.AsObject();
}
