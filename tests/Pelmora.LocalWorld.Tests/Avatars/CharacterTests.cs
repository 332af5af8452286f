using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class CharacterTests
{
    [Theory]
    [InlineData("GenF", "Pants", "Shorts")]
    [InlineData("GenM", "Shorts", "Pants")]
    public async Task What_was_chosen_takes_the_place_of_the_usual_legwear(string gender, string chosen, string usual)
    {
        await using TestWorld test = await TestWorld.Start(s => s with { CharacterCreation = true });
        await using Client ann = await Create(test, gender,
            new JsonObject { [chosen] = new JsonArray($"{gender}_{chosen}2", "808080") }, "Ann");
        Assert.Equal($"{gender}_{chosen}2", ann.Part("look")[chosen]![0]!.ToString());
        Assert.Null(ann.Part("look")[usual]);

        // Nobody has chosen a language: the game goes on in the one that it began in.
        Assert.Null(ann.State["language"]);
    }

    [Theory]
    [InlineData(" \u200B\u200D \t", 1, "Robin")]
    [InlineData("\u3164\u2800 \uFE0F", 2, "Robin")]
    [InlineData("W", 10_000, "WWWWWWWWWWWWWWW")]
    [InlineData("<b>Ann</b>", 1, "<b>Ann</b>")]
    [InlineData("A\u202En\r\n\u2028n\u0007", 1, "Ann")]
    [InlineData("\U0001F98A", 8, "\U0001F98A\U0001F98A\U0001F98A\U0001F98A\U0001F98A\U0001F98A\U0001F98A")]
    public async Task A_nickname_is_one_short_line_that_can_be_seen(string typed, int times, string kept)
    {
        await using TestWorld test = await TestWorld.Start(s => s with { CharacterCreation = true });
        await using Client ann = await Create(test, "GenF", [], string.Concat(Enumerable.Repeat(typed, times)));
        Assert.Equal(kept, Client.Text(ann.State, "nickname"));
    }

    [Fact]
    public async Task The_seventh_emote_moves_onto_a_new_page()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await ann.Buy("NewAnimation//angry");
        await ann.Buy("NewAnimation//fear");
        JsonNode seven = (await ann.Buy("NewAnimation//cry"))["buyedAnimations"]!;
        string save = $$$"""{"command":"saveMenuAnimations","menuAnimations":{"menu1":{{{seven.ToJsonString()}}},"menu3":{"cry":1} } }""";
        await ann.SendData(save);
        JsonNode pages = (await ann.Buy("AnimationMenu//menu2"))["menuAnimations"]!;
        Assert.Equal([6, 1], pages.AsObject().Select(page => page.Value!.AsObject().Count));
        Assert.NotNull(pages["menu2"]!["cry"]);

        await ann.SendData(save);
        await ann.Init();
        Assert.Equal(pages.ToJsonString(), ann.Part("menuAnimations").ToJsonString());
    }

    private static async Task<Client> Create(TestWorld test, string gender, JsonObject look, string nickname)
    {
        Client newcomer = await test.SignIn("ann");
        var message = new JsonObject { ["command"] = "createCharacter", ["gender"] = gender, ["look"] = look, ["nickname"] = nickname };
        await newcomer.AskData(message.ToJsonString(), "successfullCreatedCharacter");
        await newcomer.Init();
        return newcomer;
    }
}
