using System.Net;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public sealed class PaymentTests
{
    private const int AtFirst = 100;

    [Theory]
    [InlineData("item2", "DiamondsPriceGP")]
    [InlineData("item_sale2", "DiamondsPriceGPSale")]
    public async Task A_token_is_credited_once_with_its_bonus_also_across_a_restart(string product, string prices)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann", "gp");
        string token = test.Token(ann, product, "0001");
        string credited = $$"""{"productId":"{{product}}"}""";
        Assert.Equal(credited, await Body(test.Pay(ann, token, product)));

        JsonNode pack = JsonNode.Parse(await test.Get($"/ssd/GP/Pelmora/Shops/{prices}.json"))!["item2"]!;
        string balance = $"{AtFirst + int.Parse($"{pack["diamonds"]}") + int.Parse($"{pack["bonus"]}")}";
        Assert.Equal(balance, Client.Text(await ann.AskData("""{"command":"updateBalance"}""", "updateBalance"), "diamonds"));

        await test.StartAgain();
        Assert.Equal(credited, await Body(test.Pay(ann, token, product)));
        Assert.Equal(balance, $"{test.Saved(ann)["diamonds"]}");
        Assert.DoesNotContain(test.Log, line => line.Contains(token, StringComparison.Ordinal));
    }

    [Fact]
    public async Task A_token_counts_only_from_the_store_for_its_buyer_and_its_product()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann", "gp");
        await using Client bob = await test.SignIn("bob", "gp");
        string token = test.Token(ann, "item1", "0001");

        Assert.Equal(HttpStatusCode.Forbidden, (await test.Pay(ann, token, "item1", salt: "other")).StatusCode);
        (Client Buyer, string Token, string Product)[] forged =
        [
            (ann, "token-0001", "item1"), (ann, "", "item1"), (ann, "1" + token, "item1"), (ann, token, "item6"), (bob, token, "item1"),
            (ann, test.Token(ann, "item7", "0002"), "item7"), (ann, test.Token(ann, "item1", new string('1', 60_000)), "item1"),
        ];
        foreach ((Client buyer, string claimed, string product) in forged)
        {
            Assert.Equal("{}", await Body(test.Pay(buyer, claimed, product)));
            Assert.Equal($"{AtFirst}", $"{test.Saved(buyer)["diamonds"]}");
        }
    }

    [Fact]
    public async Task A_purchase_is_not_confirmed_before_it_is_on_the_disk()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann", "gp");
        string token = test.Token(ann, "item1", "0001");
        Directory.CreateDirectory(test.DraftOf(ann));
        Assert.Equal("{}", await Body(test.Pay(ann, token, "item1")));

        Directory.Delete(test.DraftOf(ann));
        Assert.Contains("item1", await Body(test.Pay(ann, token, "item1")), StringComparison.Ordinal);
        Assert.Equal($"{AtFirst + 50}", $"{test.Saved(ann)["diamonds"]}");
    }

    [Fact]
    public async Task A_payback_is_paid_at_the_first_sign_in_only()
    {
        await using TestWorld test = await TestWorld.Start(settings => settings with { Payback = true });
        for (int i = 0; i < 2; i++)
        {
            await using Client ann = await test.SignIn("ann", "vk");
            JsonNode saved = test.Saved(ann);
            JsonNode promised = saved["moneyReturn"]!;
            Assert.Equal(($"{AtFirst + (int)promised["diamonds"]! + 50}", $"{2000 + (int)promised["goldCoins"]!}"),
                ($"{saved["diamonds"]}", $"{saved["goldCoins"]}"));
        }
    }

    [Fact]
    public async Task A_subscription_ends_when_its_time_is_up_though_the_player_says_nothing()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        await ann.Buy("Subscribe//sub1");
        test.Change(ann, account => account.State["active_simple_sub_time"] = test.World.Now + 1);

        await ann.HearData("successfullyCancelledSubscription");
        Assert.Null(test.Saved(ann)["active_simple_sub"]);
    }

    private static async Task<string> Body(Task<HttpResponseMessage> answer) => await (await answer).Content.ReadAsStringAsync();
}
