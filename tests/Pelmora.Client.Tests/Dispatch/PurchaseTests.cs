using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

public sealed class PurchaseTests : DispatchTest
{
    private const string Place = "\"locationID\":\"7\",\"locationName\":\"Home\",\"locationType\":\"room\"";
    private const string Hat = "{\"Hat\":[\"New\",\"0\"]}";
    private const string HatText = """"
        "{\"Hat\":[\"New\",\"0\"]}"
        """";

    public PurchaseTests()
    {
        State["locationName"] = "Home";
        State["locationType"] = "room";
        State["pets"] = Json.Parse("""{"0":{"nickname":"Rex"}}""");
    }

    [Fact]
    public void Everything_that_a_purchase_changed_is_folded_in_order()
    {
        Data("""
            {"command":"successfulPurchase","successfullyChangedNickname":1,
             "nickname":"Eve","updateVIP":1,"vip":99,"buyedClothesUnity":{"a":1},
             "diamonds":5,"goldCoins":"12","updatePets":1,"petIndex":1,"newPet":{"nickname":"Tom"},"successfullyJobChange":1}
            """);
        Assert.Equal([$$"""{"command":"updateVIP",{{Place}}}""", $$"""{"command":"updatePlayerNickname","nickname":"Eve",{{Place}}}"""],
            TakeSent());
        Assert.Equal("""["5","12",99,"Eve",0]""",
            Json.Array([State["diamonds"], State["goldCoins"], State["vip"], State["nickname"], State["changeWorkTimer"]]).Write());
        Assert.Equal("Tom", State["pets"]["1"]["nickname"].Text);
    }

    [Theory]
    [InlineData(
        """ "updateSubscriptions":1,"active_simple_sub_name":"Small","active_simple_sub_time":9 """,
        """ "command":"updateSubscriptionsSimple","active_simple_sub_name":"Small","active_simple_sub_time":9 """)]
    [InlineData(
        """ "successfullyChangedNickname":1,"nickname":"Eve" """,
        """ "command":"updatePlayerNickname","nickname":"Eve" """)]
    public void The_others_hear_what_exactly_is_new(string bought, string told)
    {
        Data($$"""{"command":"successfulPurchase",{{bought}}}""");
        Assert.Equal([$$"""{{{told.Trim()}},{{Place}}}"""], TakeSent());
    }

    [Fact]
    public void A_new_look_is_told_with_the_ring()
    {
        QuestWants(1, "buyEyebrowsAction", "buyFaceAccessoriesAction", "newClothesAction");
        Data("""
            {"command":"successfulPurchase","updateBuyedClothes":1,
             "newBuyedClothes":{"Eyebrows":1},"buyedClothesUnity":{},"luxury":1,"rating":2,
             "look":"{}","swimmingCircle":["a",1]}
            """);
        Assert.Equal(
        [
            """{"command":"trackQuestEvent","event":"buyEyebrowsAction","count":1}""",
            """{"command":"trackQuestEvent","event":"buyFaceAccessoriesAction","count":1}""",
            """{"command":"trackQuestEvent","event":"newClothesAction","count":1}""",
            $$"""{"command":"updatePlayerLook","look":"{}","swimmingCircle":["a",1],{{Place}}}""",
        ], TakeSent());
        Assert.Equal("""["a",1]""", State["swimmingCircle"].Write());
    }

    /// <summary>The shop is there again by itself, but the others only when the player asks for the way back.</summary>
    [Theory]
    [InlineData("savePlayerLook", Hat, $""" "updateBuyedClothes":1,"look":{HatText} """)]
    [InlineData("savePlayerLook", Hat, $""" "successfullyChangedGender":1,"gender":"GenF","look":{HatText} """)]
    [InlineData("savePetLook", HatText, $""" "successfullyBuyedPetClothes":1,"petIndex":"0","petLook":{Hat} """)]
    public void What_was_bought_is_not_taken_off_by_what_was_worn_before(string command, string saved, string bought)
    {
        IsUnplugged = true;
        Frame.StepMany(3);
        SocketMultiplayer.Send(command, ("look", "{}"), ("petIndex", 0));
        Data($$"""{"command":"successfulPurchase","buyedClothesUnity":{},"luxury":1,"rating":2,{{bought}}}""");
        TakeSent();
        IsUnplugged = false;
        SocketMultiplayer.Send("connectToRoom");
        Frame.StepMany(3);
        Assert.Equal(
            [$"{command} {saved}"],
            Sent.Where(message => message.Has("look")).Select(message => $"{message["command"].Text} {message["look"].Write()}"));
    }

    [Fact]
    public void A_craft_is_folded_though_an_event_quest_has_no_rewards()
    {
        State["EventQuests"] = Json.Parse(
            """{"1":{},"2":{"rewards":{"recipes":[{"category":"Hat","name":"Hat1"}]}},"3":{"rewards":{"recipes":""" +
            """[{"category":"Hat","name":"Hat1"}]}}}""");
        QuestWants(1, "hobbieCreateNPCEventAction");
        Data("""
            {"command":"successfullyCreatedCraft","type":"clothes",
             "recipeCategory":"Hat","recipeName":"Hat1","thingsInventoryUnity":{"wool":1}}
            """);
        Assert.Single(TakeSent());
        Assert.Equal(1, State["thingsInventoryUnity"]["wool"].Int);
    }

    [Fact]
    public void Event_money_is_kept_though_there_was_none()
    {
        Data("""{"command":"successedGetEventValuteTwo","valuteTwo":4,"takeTimeValuteTwo":9}""");
        Assert.Equal("""{"valuteTwo":4,"takeTimeValuteTwo":9}""", State["eventValute"].Write());
        Multiplayer("""{"command":"youValentined","nickname":"AnonymeValentine14.02.2020","valentines_count":3,"countValute":8}""");
        Assert.Equal((3, 8), (State["valentines_count"].Int, State["eventValute"]["count"].Int));
    }
}
