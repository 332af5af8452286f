using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

public sealed class PeopleTests : DispatchTest
{
    public PeopleTests() => State["locationData"] = Json.Parse("""
        {"id":{"7":1,"8":1},"nickname":{"7":"Robin","8":"Ann"},"look":{"8":"{}"},"position":{"8":{"x":1,"y":2,"orientation":1}},"action":{},
         "pets":{"8":{"0":{"look":{},"nickname":"Rex","status":{"walkingCount":0},"isShowed":"y"}}},
         "localRoom":{},"wedding":{},"locationID":"7"}
        """);

    private static Json Present => State["locationData"];

    [Fact]
    public void Who_arrives_is_entered_and_who_leaves_is_struck_out()
    {
        Multiplayer("""{"command":"userConnected","locationData":{"locationID":"other","id":{"9":1}}}""");
        Assert.False(Present["id"].Has("9"));
        Multiplayer("""
            {"command":"userConnected","locationData":{"locationID":"7","id":{"9":1},
             "nickname":{"8":"Anna","9":"Bo"},"likes":{"9":3}}}
            """);
        Assert.Equal("""{"7":"Robin","8":"Anna","9":"Bo"}""", Present["nickname"].Write());
        Assert.Equal(3, Present["likes"]["9"].Int);
        Multiplayer("""{"command":"userDisonnected","id":"8"}""");
        Assert.DoesNotContain(Present, attribute => attribute.Has("8"));
        Assert.Equal("7", Present["locationID"].Text);
    }

    [Fact]
    public void Only_those_present_change()
    {
        Multiplayer("""{"command":"newPlayerLook","userID":"9","look":"{\"a\":[]}"}""");
        Multiplayer("""{"command":"updatePlayerNickname","userID":"8","nickname":"Eve"}""");
        Multiplayer("""{"command":"moving","id":"8","positionData":{"x":5,"y":6,"orientation":-1},"path":"{\"0\":[1,2]}"}""");
        Multiplayer("""{"command":"actionOnFurniture","id":"8","actionID":"Sofa1","x":3,"y":4,"orientation":1}""");
        Assert.Equal("{\"8\":\"{}\"}", Present["look"].Write());
        Assert.Equal("Eve", Present["nickname"]["8"].Text);
        Assert.Equal("""{"x":"3","y":"4","orientation":"1"}""", Present["position"]["8"].Write());
        Assert.Equal("""{"actionType":"actionOnFurniture","actionID":"Sofa1","x":"3","y":"4"}""", Present["action"]["8"].Write());
        Multiplayer("""{"command":"cancelAction","playerID":"8"}""");
        Assert.False(Present["action"].Has("8"));

        // Nobody sits on in a room that they have left.
        Multiplayer("""{"command":"actionOnFurniture","id":"8","actionID":"Sofa1","x":3,"y":4,"orientation":1}""");
        Multiplayer("""{"command":"userChangedLocalRoom","id":"8","locationID":"7","newRoom":"1"}""");
        Assert.Equal(("""{"8":"1"}""", "{}"), (Present["localRoom"].Write(), Present["action"].Write()));

        // What is over in a moment isn't done again for those who come later.
        Multiplayer("""{"command":"actionOnFurniture","id":"8","actionID":"Sink1","x":3,"y":4,"orientation":1,"remember":"n"}""");
        Assert.False(Present["action"].Has("8"));
    }

    [Fact]
    public void Three_walks_make_a_pet_dirty_and_a_bath_clean()
    {
        Multiplayer("""{"command":"newPetsData","userID":"8","status":{"0":{"walkingCount":3,"isWalked":"y"}},"isShowed":{"0":"n"}}""");
        Json pet = Present["pets"]["8"]["0"];
        Assert.Equal("""{"Dirt":["Dirt",0]}""", pet["look"].Write());
        Assert.Equal("n", pet["isShowed"].Text);
        Multiplayer("""{"command":"newPetLook","userID":"8","petIndex":"0","petID":"Pet_0_8","look":{"Hat":["Hat1","0"]}}""");
        Assert.Equal(["Hat", "Dirt"], pet["look"].Names);
        Multiplayer("""{"command":"successfullyCleanedPet","userID":"8","petIndex":"0","petID":"Pet_0_8"}""");
        Assert.Equal((0, "n"), (pet["status"]["walkingCount"].Int, pet["status"]["isWalked"].Text));
        Assert.Equal(["Hat"], pet["look"].Names);
    }

    [Fact]
    public void A_hosts_pet_is_found_where_it_has_strolled_to()
    {
        Multiplayer("""{"command":"movingPet","petID":"Pet_0_8","path":"{\"0\":[8,5],\"1\":[9,5]}"}""");
        Assert.Equal("""{"x":9,"y":5}""", PetPlaces.Told("Pet_0_8")!.Write());
    }

    [Fact]
    public void A_couple_is_entered_on_both_sides()
    {
        Multiplayer("""{"command":"successfullWedding","wedding":["8",2,"Ann"],"friendID":"8"}""");
        Assert.Equal("""["8",2,"Ann"]""", State["wedding"].Write());
        Assert.Equal("""["7",2]""", Present["wedding"]["8"].Write());
        Present["wedding"]["7"] = Json.Parse("""["8",2]""");
        Multiplayer("""{"command":"successfullDivorce"}""");
        Assert.Equal(("[]", """{"8":[],"7":[]}"""), (State["wedding"].Write(), Present["wedding"].Write()));
        Multiplayer("""{"command":"successfullDivorce"}""");
    }

    [Fact]
    public void Nothing_is_left_of_a_friendship_that_is_over()
    {
        State["friendsList"] = Json.Parse("""{"8":{"look":"{}","nickname":"Ann"}}""");
        State["relationships"] = Json.Parse("""{"8":5}""");
        Multiplayer("""{"command":"friendIsGone","friendID":"8"}""");
        Assert.Equal((false, 1), (Friend.Is("8"), Friend.LevelOf("8")));
    }

    [Fact]
    public void A_challenge_comes_only_from_somebody_here_and_while_no_duel_runs()
    {
        int Boxes() => World.Find("notificationsCenterArea")!.Children.Count;
        Multiplayer("""{"command":"requestMatchThreeGame","userID":"99"}""");
        Assert.Equal(0, Boxes());
        Multiplayer("""{"command":"requestMatchThreeGame","userID":"8"}""");
        Assert.Equal(1, Boxes());
        GUIManager.addWindow<MatchThreeGame>().duel = new MatchThreeDuel("5", MatchThreeVars.player);
        Multiplayer("""{"command":"requestMatchThreeGame","userID":"8"}""");
        Assert.Equal((1, 1), (Boxes(), World.Find("notificationsArea")!.Children.Count));
        Assert.Equal(["""{"command":"denyMatchThreeGame","userID":"8","isPlaying":1}"""], TakeSent());
    }

    /// <summary>Somebody in another room is drawn by this document when they come.</summary>
    [Fact]
    public void A_potion_is_over_also_for_those_who_did_not_see_it_end()
    {
        Present["effects"] = Json.Parse("""{"8":{}}""");
        Multiplayer("""{"command":"successEffectOnUser","userID":"8","effect":"C_Increase","effectTime":60}""");
        Assert.Equal("C_Increase", GameManager.instance.getActualEffect(Present["effects"]["8"]));
        Multiplayer("""{"command":"successDeleteUserEffect","userID":"8","effect":"C_Increase"}""");
        Assert.Equal("", GameManager.instance.getActualEffect(Present["effects"]["8"]));
    }

    [Fact]
    public void Guests_hear_of_a_new_room()
    {
        Present["interior"] = Json.Parse("""{"0":{"Furniture":{}}}""");
        Multiplayer("""{"command":"newRoom","locationID":"8","roomIndex":"1"}""");
        State["locationID"] = "8";
        Multiplayer("""{"command":"newRoom","locationID":"8","roomIndex":"2"}""");
        Assert.Equal(["0", "2"], Present["interior"].Names);
    }
}
