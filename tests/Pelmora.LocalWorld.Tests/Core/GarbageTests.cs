using System.Reflection;
using System.Text.Json.Nodes;
using Xunit;

namespace Pelmora.LocalWorld.Tests;

public class GarbageTests
{
    private static readonly string[] allMembers =
    [
        "userID", "friendID", "room", "location", "locationName", "locationID", "x", "y", "destX", "destY", "path", "petIndex", "look",
        "status", "actionID", "action", "animation", "gifts", "IDForSend", "thingName", "boxName", "typeOfPurchase",
        "categoryOfPurchase", "nameOfPurchase", "count", "addit", "mode", "index", "type", "event", "profession", "skillName",
        "needName", "needValue", "interior", "roomNumber", "newRoom", "complaints", "complaintID", "value", "blackList", "grid",
        "scenario", "n_keys", "thingsForSend", "thingsForReceive", "forUserID", "things", "thingsForExchange", "countValute", "slot",
        "menuAnimations", "inRoom", "isShowed", "gender", "nickname", "items", "petsWalked", "time", "rating", "locationUserName",
        "passMD5", "password", "text", "rod", "bait", "gameIndex", "currentRecipe", "effectName", "newEffectName", "user_id", "snowedID",
        "piecesConsumables", "resultSalary", "banTime", "reason",
    ];

    private static readonly string[] values =
    [
        "\"\"", "-1", "1e99", "null", "[]", "{}", "true", "\"0\"", "\"main\"", "\"{\\\"0\\\":[1]}\"",
        """{"Top":["x"],"0":{"a":[]},"C_Glue":-5,"Furniture":{"a":1}}""", "[[[]],5]",
        """{"0":{"isoName":"a","isoTag":"b","isoPointX":{}}}""", "99999999999999999999", "\"GoldCoins\"", "\"D\"",
    ];

    [Fact]
    public async Task No_command_stumbles_over_what_it_gets()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await ann.GoHome();
        var chance = new Random(5);
        (bool Multiplayer, string Command)[] commands =
        [
            .. from type in typeof(World).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Commands)))
               from method in type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)
               from mark in method.GetCustomAttributes<MarkAttribute>()
               select (mark is OnMultiplayerAttribute, mark.Name),
        ];
        Assert.NotEmpty(commands);
        for (int round = 0; round < values.Length + 20; round++)
        {
            foreach ((bool multiplayer, string command) in commands)
            {
                // Each value everywhere at first, then mixtures.
                string Value(string member) => member is "userID" && chance.Next(2) == 0
                    ? $"\"{ann.Id}\""
                    : values[round < values.Length ? round : chance.Next(values.Length)];
                IEnumerable<string> members = allMembers.Select(member => $"\"{member}\":{Value(member)}");
                string message = $"{{\"command\":\"{command}\",{string.Join(',', members)}}}";
                await (multiplayer ? ann.Send(message) : ann.SendData(message));
            }

            await ann.AskData("""{"command":"getTime"}""", "successfullGetTime");
        }

        await ann.GoHome();
        await test.StartAgain();
        await using Client again = await test.SignIn("ann");
        Assert.Equal(ann.Id, Client.Text(again.State, "id"));
        Assert.Null(JsonNode.Parse(Client.Text(again.State, "interiorUnity"))!["0"]!["a"]);
    }

    [Theory]
    [InlineData("""{"spam":"\ud800"}""")]
    [InlineData("""{"spam":[[[[[[[[[[[[[[[[[[[[[[[[[[[[[1]]]]]]]]]]]]]]]]]]]]]]]]]]]]]}""")]
    public async Task A_complaint_cannot_spoil_the_account_that_it_is_kept_in(string reasons)
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client eve = await test.SignIn("eve");
        await eve.SendData($$"""{"command":"complaint","complaintID":"{{ann.Id}}","complaints":{{reasons}} }""");
        await eve.Init();
        await ann.Buy("ThingCraft//C_Glue");

        await test.StartAgain();
        await using Client again = await test.SignIn("ann");
        Assert.Equal(ann.Id, again.Id);
        Assert.NotNull(again.Part("thingsInventoryUnity")["C_Glue"]);
    }
}
