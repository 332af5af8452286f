using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class ThingTests
{
    [Theory]
    [InlineData("4", "BoxHome", "Furniture")]
    [InlineData("5", "BoxParty", "Clothes")]
    public async Task A_box_opens_once_and_holds_what_it_promises(string position, string box, string kind)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        string open = $$"""{"command":"openBox","boxName":"{{box}}"}""";
        await ann.Buy($"Box//{position}");

        JsonObject opened = await ann.AskData(open, "successfullyOpenedBox");
        JsonNode reward = Assert.Single(opened["rewards"]!.AsArray())!;
        Assert.Equal(kind, Client.Text(reward, "Type"));
        Assert.NotNull(opened[$"buyed{kind}Unity"]![Client.Text(reward, "Category")]![Client.Text(reward, "Name")]);

        await ann.SendData(open);
        Assert.Equal("badOpenedBox", Client.Text(await ann.HearData("successfullyOpenedBox", "badOpenedBox"), "command"));
    }

    /// <summary>Nothing comes twice before all of the box is there, or all of every box if it was won; and a box is never empty.</summary>
    [Theory]
    [InlineData("BoxSpring", false)]
    [InlineData("BoxHome", false)]
    [InlineData("BoxWinter", true)]
    public void A_box_holds_what_the_player_lacks_and_clothes_before_furniture(string box, bool isWon)
    {
        JsonObject[] goods = [.. Catalogue.Read("Shops/BoxesShop.json").Items("RewardsList").Cast<JsonObject>()];
        Assert.InRange(goods.Count(good => good.Text("type") == "Clothes"), 20, 40);
        JsonObject[] inside = [.. goods.Where(good => good.Text("box") == box)];
        JsonObject[] expected = isWon ? goods : inside;
        var account = new Account("ann", NewPlayers.Ready(0), []);
        JsonObject[] given = [.. expected.Select(_ => ThingCommands.Prize(account, box, isWon))];
        Assert.Equal(expected.Select(good => good.Text("name")).Order(), given.Select(prize => prize.Text("Name")).Order());
        Assert.Equal(given.OrderBy(prize => prize.Text("Type")), given);
        Assert.All(given.Take(inside.Count(good => good.Text("type") == "Clothes")),
            prize => Assert.Contains(inside, good => good.Text("name") == prize.Text("Name")));

        JsonObject next = ThingCommands.Prize(account, box, isWon);
        Assert.Contains(inside, good => good.Text("name") == next.Text("Name") && good.Text("type") == "Furniture");
    }

    [Fact]
    public async Task Clothes_that_one_makes_again_are_worth_coins_and_the_purse_shows_them()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        test.Change(ann, Tale.Provide);
        await ann.AskData("""{"command":"selectProfession","profession":"cook"}""", "successfullySelectProfession");
        int recipe = Catalogue.Read("Hobbie.json").Items("cook").ToList().FindIndex(made => Client.Text(made!["result"], "type") == "clothes");
        foreach (string kind in new[] { "Clothes", "Valute" })
        {
            await ann.Buy($"BuyCraft/cook/{recipe}");
            JsonObject opened = await ann.AskData("""{"command":"openBox","boxName":"BoxHandmade"}""", "successfullyOpenedBox");
            Assert.Equal(kind, Client.Text(opened["rewards"]![0], "Type"));
        }

        Assert.Equal(90_100, (await ann.HearData("updateBalance")).Number("goldCoins"));
    }

    [Fact]
    public async Task A_potion_can_be_ended_where_nobody_else_is()
    {
        await using TestWorld test = await TestWorld.Start();
        (Client ann, Client bob) = await test.Meet();
        test.Change(ann, Tale.Provide);
        test.Play(ann, bob,
            "buy Potions//C_Increase", "useIt thingName=C_Increase", "connectToLumkoHome", "deleteEffect effectName=C_Increase");
        Assert.Equal("C_Increase", Client.Text(await ann.Hear("successDeleteUserEffect"), "effect"));
    }

    [Fact]
    public async Task A_potion_is_seen_by_others_and_a_second_one_is_kept_until_the_first_has_ended()
    {
        const string Shrink = """{"command":"useIt","thingName":"C_Decrease"}""";
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await ann.Buy("Potions//C_Increase");
        await ann.Buy("Potions//C_Decrease");
        await ann.GoHome();
        await bob.Visit(ann);

        await ann.Ask("""{"command":"useIt","thingName":"C_Increase"}""", "successEffect");
        Assert.Equal("C_Increase", Client.Text(await bob.Hear("successEffectOnUser"), "effect"));
        await ann.Ask(Shrink, "wrongEffect");

        await ann.Send("""{"command":"deleteEffect","effectName":"C_Increase"}""");
        await bob.Hear("successDeleteUserEffect");
        JsonObject shrunk = await ann.Ask(Shrink, "successEffect");
        Assert.Equal(["counter"], shrunk["thingsInventoryUnity"]!.AsObject().Select(thing => thing.Key));
    }
}
