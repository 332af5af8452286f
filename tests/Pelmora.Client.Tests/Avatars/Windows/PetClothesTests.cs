/*
 * Checks the shop and the inventory for pet clothes, both of which dress one pet at a time. The
 * constructor sets up two pets, each wearing a different hat, and a stock in which H0 and H1 exist
 * once and H2 twice. The shop charges for what the shown pet does not wear, whereas the inventory
 * limits each piece by its quantity. Tests tap numbered cards and then read totals, counts, State
 * or the message sent.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars.Windows;

public sealed class PetClothesTests : WindowTest
{
    public PetClothesTests()
    {
        Catalogue("PetClothesShop", """
            {"Hat":{"0":{"name":"H0","price":10,"valute":"G","luxury":1},"1":{"name":"H1","price":"5","valute":"G","luxury":1},
             "2":{"name":"H2","price":12,"valute":"D","luxury":1}},
             "Neck":{"0":{"name":"N0","price":7,"valute":"G","luxury":1}},"Horns":{},"InHand":{}}
            """);
        Catalogue("Sale", """{"PetClothesShop":{"Hat":{"0":25,"1":50,"2":25}}}""", file: "SaleTest.json");
        Catalogue("New", """{"PetClothesShop":{"Hat":["2"]}}""");
        State["pets"] = Json.Parse("""
            {"0":{"look":{"Skin":["Cat1","0"],"Hat":["H1","0"]},"status":{"walkingCount":2}},
             "1":{"look":{"Skin":["Dog1","0"],"Hat":["H0","0"],"Dirt":["Dirt","0"]},"status":{"walkingCount":"2"}}}
            """);
        State["buyedPetsClothes"] = Json.Parse(
            """{"Hat":{"counter":4,"H0":{"index":1,"quantity":1},"H1":{"index":7,"quantity":"1"},"H2":{"index":1,"quantity":2}}}""");
    }

    [Fact]
    public void What_the_pet_does_not_have_yet_is_bought_together()
    {
        ZooClothesShop shop = Open<ZooClothesShop>();
        Tap("leftPet");
        // The window opens on the pet with the highest index, so page 1 is pet 1, and tapping left
        // there changes nothing.
        Assert.Equal("1/2", Written(shop.goPanel!, "petPage"));
        TapCard("0");
        // Pet 1 wears H0 already, so choosing it costs nothing.
        Assert.Equal((0, 0), Totals(shop));
        TapCard("1");
        // H1 costs 5 less 50 %, and the 2.5 counts as 2. It is charged although the player owns
        // one, because this pet does not wear it. A second tap takes the choice back.
        Assert.Equal((2, 0), Totals(shop));
        TapCard("1");
        Assert.Equal((0, 0), Totals(shop));
        TapCard("2");
        Tap("Neck");
        Frame.Step(0.03);
        TapCard("0");
        // H2 costs 12 diamonds less 25 %, so 9, and N0 costs 7 gold. Choices in different
        // categories add up.
        Assert.Equal((7, 9), Totals(shop));

        TakeSent();
        State["goldCoins"] = State["diamonds"] = 20;
        Tap("buy");
        Frame.StepMany(3);
        Asked.buy();
        Assert.Equal(
            """{"command":"buy","typeOfPurchase":"PetClothesShop","categoryOfPurchase":"","nameOfPurchase":"","count":1"""
            + ""","addit":{"petIndex":1,"forBuying":{"Hat":"H2","Neck":"N0"}}}""",
            Assert.Single(TakeSent()));
        Asked.close();
        Tap("rightPet");
        Tap("rightPet");
        // The second tap stops at the last pet, and the choices made for the other one are not
        // carried over.
        Assert.Equal(("2/2", (0, 0)), (Written(shop.goPanel!, "petPage"), Totals(shop)));
    }

    [Fact]
    public void What_was_bought_is_worn_and_not_asked_for_again()
    {
        ZooClothesShop shop = Open<ZooClothesShop>();
        TapCard("1");
        TapCard("2");
        // A second hat replaces the first, so only the 9 diamonds of H2 remain.
        Assert.Equal((0, 9), Totals(shop));
        Answer("""
            {"command":"successfulPurchase","successfullyBuyedPetClothes":1,"luxury":1,"rating":1,"petIndex":"1",
             "petLook":{"Skin":["Dog1","0"],"Hat":["H2","0"]}}
            """);
        Assert.Equal(((0, 0), "H2"), (Totals(shop), State["pets"]["1"]["look"]["Hat"][0].Text));
        TakeSent();
        Tap("buy");
        Frame.StepMany(3);
        Assert.Null(GameManager.instance.windowsGUI.Get<Buying>());
    }

    [Fact]
    public void What_the_player_has_already_is_ticked()
    {
        State["buyedPetsClothes"]["Hat"].Remove("H2");
        Open<ZooClothesShop>();
        Assert.Equal("0 1", Ticked());
        // The stock is changed by hand because the answer below carries none; its arrival makes
        // the open shop tick the card.
        State["buyedPetsClothes"]["Hat"]["H2"] = new Json { { "index", 2 }, { "quantity", 1 } };
        Answer("""{"command":"successfulPurchase","successfullyBuyedPetClothes":1,"luxury":1,"rating":1}""");
        Assert.Equal("0 1 2", Ticked());

        static string Ticked() =>
            string.Join(' ', Cells().Where(card => Find(Find("pages"), card).Find("daw") is not null).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void A_piece_is_worn_by_as_many_pets_as_there_are_of_it()
    {
        Open<ZooClothesInventory>();
        // Each count is pieces worn over pieces owned. The cards here are H1, H0 and H2, in
        // falling order of index, so card 0 is the hat that pet 0 wears. The only H1 is taken, and
        // tapping it changes nothing.
        Assert.Equal("1/1 1/1 0/2", Counts());
        TapCard("0");
        Assert.Equal("1/1 1/1 0/2", Counts());
        TapCard("2");
        // Putting on H2 frees H0, as a pet wears one hat at a time.
        Assert.Equal("1/1 0/1 1/2", Counts());
        TapCard("2");
        Assert.Equal("1/1 0/1 0/2", Counts());
        TapCard("1");

        TakeSent();
        Tap("save");
        // The look travels as a JSON text inside the JSON, hence the escaped quotes.
        Assert.Equal(
            """{"command":"savePetLook","look":"{\"Skin\":[\"Dog1\",\"0\"],\"Hat\":[\"H0\",\"0\"]}","petIndex":1""" +
            ""","petID":"Pet_1_7","locationID":"7","locationName":"","locationType":""}""",
            Assert.Single(TakeSent()));
        // With two walks, saving removes the dirt from the look; with three it stays, as the next
        // test shows.
        Assert.False(State["pets"]["1"]["look"].Has("Dirt"));
    }

    [Fact]
    public void Dressing_washes_no_pet_that_has_had_three_walks()
    {
        State["pets"]["1"]["status"]["walkingCount"] = 3;
        State["pets"]["1"]["look"]["Cleaning"] = Json.Parse("""["Cleaning","0"]""");
        Open<ZooClothesInventory>();
        Tap("save");
        // Cleaning is dropped from the saved look even when Dirt is kept.
        Assert.Equal(["Skin", "Hat", "Dirt"], State["pets"]["1"]["look"].Names);
    }

    [Fact]
    public void The_rim_lies_on_what_the_pet_wears_and_not_on_what_was_refused()
    {
        Open<ZooClothesInventory>();
        TapCard("0");
        Assert.Equal(["ClothesAreAlreadyOnAnotherPet"], Told);
        // The refused card 0 leaves the rim on card 1, the H0 the pet wears. Tapping card 1 then
        // takes the hat off, and the rim goes with it.
        Assert.Equal("1", Find("chosen").Parent!.Name);
        TapCard("1");
        Assert.Null(World.Find("chosen"));
    }

    [Fact]
    public void A_new_look_is_kept_only_for_pets_that_are_here()
    {
        State["locationData"] = Json.Parse("""{"pets":{"8":{"0":{"look":{}}}}}""");
        foreach (string owner in (string[])["8", "9"])
        {
            AnswerMultiplayer(
                $$"""{"command":"newPetLook","userID":"{{owner}}","petIndex":0,"look":{"Hat":["H1","0"]},"petID":"Pet_0_{{owner}}"}""");
        }

        // Owner 9 has no entry in the location, so that message must not create one.
        Assert.Equal("""{"8":{"0":{"look":{"Hat":["H1","0"]}}}}""", State["locationData"]["pets"].Write());
    }

    [Fact]
    public void Without_pets_there_is_nothing_to_dress()
    {
        State["pets"] = Json.Object();
        ZooClothesShop shop = Open<ZooClothesShop>();
        TapCard("1");
        Tap("rightPet");
        Tap("buy");
        Assert.Null(GameManager.instance.windowsGUI.Get<Buying>());
        Assert.Contains("NoPets", Told);
        // With no pets the page reads 1/0, and choosing, turning and buying must all get by
        // without a look to work on.
        Assert.Equal("1/0", Written(shop.goPanel!, "petPage"));
        shop.close();
        Frame.Step(0.03);

        Open<ZooClothesInventory>();
        Tap("save");
        Assert.Empty(Sent);
        Assert.DoesNotContain("PetLookSaved", Told);
    }

    private static (int Gold, int Diamonds) Totals(GameWindow shop) =>
        (Json.Parse(Written(shop.goPanel!, "goldCoins")).Int, Json.Parse(Written(shop.goPanel!, "diamonds")).Int);

    private static string Counts() => string.Join(' ', Cells().Select(card => Written(Find(Find("pages"), card), "count")));

    /// <summary>
    /// The search is limited to the pages, so that an object elsewhere with the same short name is
    /// not hit.
    /// </summary>
    private static void TapCard(string card) => Mouse.Tap(Find(Find("pages"), card));
}
