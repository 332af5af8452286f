using Pelmora.Client.Tests.Acting;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Dispatched;

/// <summary>What is heard about the pet of somebody who is present: it shows at once, and in the place's document for later.</summary>
public sealed class PetNewsTests : ActionTest
{
    private const string About = "\"userID\":\"8\",\"petIndex\":\"0\",\"petID\":\"Pet_0_8\"";

    private readonly AnthroPet pet;

    public PetNewsTests()
    {
        State["thingsInventoryUnity"] = Json.Parse("""{"soapPet":1}""");
        State["pets"] = Json.Object();
        State["locationData"]["pets"] = Json.Parse("""
            {"8":{"0":{"nickname":"Rex","look":{},"status":{"walkingCount":0,"isSick":"n"},"isWalking":"y","isShowed":"n","inRoom":0} } }
            """);
        pet = ComePet("8", "0", 52, 48);
    }

    private static PetRecord Record => Pets.Find("8", "0")!;

    [Fact]
    public void A_new_name_and_new_clothes_are_seen()
    {
        Multiplayer($$"""{"command":"updatePetNickname",{{About}},"nickname":"Tom"}""");
        Multiplayer($$"""{"command":"newPetLook",{{About}},"look":{"Hat":["HatA","0"]} }""");
        Assert.Equal(("Tom", "Tom"), (pet.nickname, Record.Nickname));
        Assert.Equal(["Hat", "Hat"], [.. pet.clothes.Keys, .. Record.Look.Names]);
        Multiplayer($$"""{"command":"newPetLook",{{About}},"look":{"Neck":["NeckA","0"]} }""");
        Assert.Equal(["Neck"], pet.clothes.Keys);

        // The server has refused what the player has put on their own.
        State["pets"] = Json.Parse("""{"0":{"look":{"Hat":["HatA","0"]} } }""");
        Multiplayer("""{"command":"newPetLook","userID":"7","petIndex":"0","petID":"Pet_0_7","look":{} }""");
        Assert.Empty(Pets.Find("0")!.Look);
    }

    [Fact]
    public void It_is_seen_dirty_and_ill_until_it_has_been_cared_for()
    {
        Multiplayer("""{"command":"newPetsData","userID":"8","status":{"0":{"walkingCount":3,"isSick":"y"} } }""");
        Pass(0.1);
        Assert.Equal(("y", "y", true), (pet.dirty, pet.sick, pet.clothes.ContainsKey("Dirt")));
        Assert.StartsWith("sit", pet.animState, StringComparison.Ordinal);
        Run(pet.wear(new Look { ["Cleaning"] = ["Cleaning", "0"] }, false));

        Multiplayer($$"""{"command":"successfullyCleanedPet",{{About}},"thingsInventoryUnity":{} }""");
        Multiplayer($$"""{"command":"successfullyVetPet",{{About}},"thingsInventoryUnity":{} }""");
        Assert.Equal(("n", "n", 0), (pet.dirty, pet.sick, pet.m_clothes.Count));
        Assert.Equal((false, false), (Record.IsDirty, Record.IsSick));

        // What the care took was somebody else's.
        Assert.Equal(1, State["thingsInventoryUnity"]["soapPet"].Int);
    }

    /// <summary>The place is 7's home, where 8 is a guest, or 8's own.</summary>
    [Theory]
    [InlineData("7", "\"isWalking\":{\"0\":\"n\"}", false)]
    [InlineData("7", "\"status\":{\"0\":{\"walkingCount\":1}}", true)]
    [InlineData("8", "\"isShowed\":{\"0\":\"n\"},\"isWalking\":{\"0\":\"n\"}", false)]
    [InlineData("8", "\"inRoom\":{\"0\":1},\"isShowed\":{\"0\":\"y\"},\"isWalking\":{\"0\":\"n\"}", false)]
    [InlineData("8", "\"inRoom\":{\"0\":0},\"isShowed\":{\"0\":\"y\"},\"isWalking\":{\"0\":\"n\"}", true)]
    public void It_goes_when_its_owner_sends_it_elsewhere(string home, string news, bool stays)
    {
        State["locationID"] = home;
        State["locationData"]["localRoom"] = Json.Parse("""{"7":0,"8":0}""");
        Multiplayer($$"""{"command":"newPetsData","userID":"8",{{news}} }""");
        Pass(1);
        Assert.Equal(stays, Engine.getIsoObject("Pet_0_8") is not null);
    }

    [Fact]
    public void It_comes_when_its_host_lets_it_be_seen()
    {
        State["locationID"] = "8";
        State["locationData"]["pets"]["8"]["1"] = Json.Parse("""{"look":{},"status":{},"isWalking":"n","isShowed":"n","inRoom":0}""");
        Multiplayer("""{"command":"newPetsData","userID":"8","isShowed":{"1":"y"} }""");
        Pass(1);
        Assert.NotNull(Engine.getIsoObject("Pet_1_8"));
    }

    [Fact]
    public void A_pet_that_the_host_buys_is_there_for_the_guests()
    {
        State["locationID"] = "8";
        Multiplayer("""
            {"command":"successfullyAddBuyedPetInRoom","petIndex":"1","petPositionData":{"x":30,"y":31,"orientation":1},
             "newPet":{"nickname":"Tom","look":{},"status":{},"isWalking":"n","isShowed":"y","inRoom":0} }
            """);
        Pass(1);
        Assert.Equal((30, 31), Cell("Pet_1_8"));
    }

    [Fact]
    public void It_walks_where_its_owners_client_sends_it_and_turns_where_it_stands()
    {
        Multiplayer("""{"command":"movingPet","petID":"Pet_0_8","petIndex":"0","path":"{\"0\":[53,48],\"1\":[54,48]}","orientation":1}""");
        Pass(1);
        Assert.Equal(((54, 48), 1), (Cell("Pet_0_8"), Engine.getIsoParameters("Pet_0_8")!.orientation));
        Multiplayer("""{"command":"movingPet","petID":"Pet_0_8","petIndex":"0","path":"{\"0\":[54,48]}","orientation":-1}""");
        Assert.Equal(((54, 48), -1), (Cell("Pet_0_8"), Engine.getIsoParameters("Pet_0_8")!.orientation));
    }

    [Theory]
    [InlineData("successfullyCleanedPet")]
    [InlineData("successfullyVetPet")]
    public void What_the_own_pet_needed_is_used_up(string answer)
    {
        State["pets"] = Json.Parse("""{"0":{"look":{},"status":{"walkingCount":3,"isSick":"y"} } }""");
        Multiplayer($$"""
            {"command":"{{answer}}","userID":"7","petIndex":"0","petID":"Pet_0_7","thingsInventoryUnity":{"soapPet":0} }
            """);
        PetRecord own = Pets.Find("0")!;
        Assert.Equal((0, answer == "successfullyVetPet", answer == "successfullyCleanedPet"),
            (State["thingsInventoryUnity"]["soapPet"].Int, own.IsDirty, own.IsSick));
    }

    [Fact]
    public void The_own_pet_has_its_new_name_here_and_for_the_others()
    {
        State["pets"] = Json.Parse("""{"0":{"nickname":"Rex","look":{},"status":{} } }""");
        AnthroPet own = ComePet("7", "0", 45, 45);
        Data("""{"command":"successfulPurchase","successfullyChangedPetNickname":1,"petIndex":"0","nickname":"Tom"}""");
        Assert.Equal(("Tom", "Tom"), (own.nickname, Pets.Find("0")!.Nickname));
        Assert.StartsWith("""{"command":"updatePetNickname","nickname":"Tom","petIndex":"0",""", Assert.Single(TakeSent()));
    }
}
