/*
 * Tests the recipe window Hobbie: which groups and recipes it lists, and how a recipe is bought,
 * completed with missing things and crafted. The constructor sets up a cook with four recipes,
 * three more groups that are learned in part or not at all, and one piece each of two ingredients.
 * A test adjusts State or a catalogue before it opens the window, taps its way through and then
 * plays the server's answers to see the counts follow.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Working;

public sealed class HobbyTests : WindowTest
{
    public HobbyTests()
    {
        (State["currentProfessionUnity"], State["gender"], State["diamonds"], State["goldCoins"]) = ("cook", "GenM", 50, 500);
        State["thingsInventoryUnity"] = Json.Parse("""{"C_Boards":{"quantity":"1"},"C_Glue":{"quantity":1}}""");
        // The numbers are places in the group's catalogue. The florist's recipe is learned too,
        // but NotAllowedRecipes keeps that group out; musician has no recipes in the catalogue and
        // is still listed, as an empty group.
        State["hobbieRecipe"] = Json.Parse("""{"summerFest":{"0":1,"2":1,"5":1},"florist":{"0":1},"musician":{}}""");
        Json cook = Recipes("Pot", 4);
        // Takes the place of Pot2, so the cook's list holds one piece of clothing, for the gender
        // the player does not have.
        cook[2]["result"] = Json.Parse(
            """{"type":"clothes","category":"Top","name":"Apron","price":9,"gender":"GenF","position":"middle"}""");
        Catalogue("Hobbie",
            new Json { { "cook", cook }, { "summerFest", Recipes("Shell", 6) }, { "florist", Recipes("Rose", 1) } }.Write());
        Catalogue("ThingsToAskFor", """{"C_Glue":1}""");
        Catalogue("ThingsPrice", """{"C_Glue":{"price":"30","valute":"G"}}""");
        Catalogue("NotAllowedRecipes", """{"florist":1,"unheard":1}""");
    }

    [Fact]
    public void The_newest_recipes_come_first_and_of_other_groups_only_the_learned()
    {
        Open<Hobbie>();
        Assert.Equal(["cook", "summerFest", "musician"], Cells("recipesMasked"));
        // Three recipes fit on a page, the highest index first, so Pot0 is left alone on page 2.
        Assert.Equal(["Pot3", "Apron", "Pot1"], Cells("craftStripsMasked"));
        Tap("right");
        Assert.Equal(["Pot0"], Cells("craftStripsMasked"));
        Assert.Equal("2/2", Written("pageText"));

        Tap("summerFest");
        Assert.Equal(["Shell5", "Shell2", "Shell0"], Cells("craftStripsMasked"));
        Mouse.Tap(Find(Find("Shell2"), "buyButton"));
        // What is bought is named by its place in the catalogue: Shell2 has index 2, though it
        // stands second of the three that are shown.
        Assert.Equal(("BuyCraft", "summerFest", "2"), (Asked.typeOfPurchase, Asked.categoryOfPurchase, Asked.nameOfPurchase));
        Built(Asked);
        Assert.Equal("8 Diamond", AskedPrice);
        Asked.close();
        TakeSent();
        // A recipe needs two of glue and the player has one; with the second the button leads to
        // the confirmation.
        State["thingsInventoryUnity"]["C_Glue"] = Json.Parse("""{"quantity":2}""");
        Mouse.Tap(Find(Find("Shell2"), "createButton"));
        Mouse.Tap(Find(Built(Opened<ConfirmCreateHobbie>()!).container, "createButton"));
        Assert.Equal(["""{"command":"createCraft","profession":"summerFest","index":2}"""], TakeSent());

        Tap("musician");
        Assert.Empty(Cells("craftStripsMasked"));
        // An empty group has no pages, yet the page counter starts at 1.
        Assert.Equal("1/0", Written("pageText"));
    }

    [Fact]
    public void What_is_missing_is_bought_and_then_the_recipe_is_crafted()
    {
        Open<Hobbie>();
        SceneObject strip = Find("Pot3");
        // The strip and the tile are found once and used to the end, so the counts below hold only
        // if the window updates the same objects.
        SceneObject glue = Find(strip, "C_GlueTile");
        Mouse.Tap(Find(strip, "createButton"));
        Assert.Equal(["NotContainsAllThings"], Told);

        // Boards have no price, and friends can't be asked for them.
        Mouse.Tap(Find(Find(strip, "C_BoardsTile"), "buyIngredient"));
        Assert.Null(Opened<Buying>());
        // Glue is the one ingredient in ThingsToAskFor, so its tile alone has the button.
        Assert.Equal([glue], strip.Tree().Where(part => part.Name == "askIngredient").Select(part => part.Parent));

        Mouse.Tap(Find(glue, "askIngredient"));
        Assert.Equal("C_Glue", Opened<RequestConsumablesFriends>()!.thing);
        Opened<RequestConsumablesFriends>()!.close();

        Mouse.Tap(Find(glue, "buyIngredient"));
        Built(Asked).buy();
        Assert.Equal("30 GoldCoin", AskedPrice);
        Assert.Equal(("ThingCraft", "C_Glue"), (Sent[0].TextOf("typeOfPurchase"), Sent[0].TextOf("nameOfPurchase")));
        Answer("""
            {"command":"successfulPurchase","successfullyBuyedThing":1,
             "thingsInventoryUnity":{"C_Boards":{"quantity":1},"C_Glue":{"quantity":2}}}
            """);
        Pass(0.5);
        Assert.Equal(("2/2", Ink.Green), (Written(glue, "countText"), Find(glue, "countText").Get<Label>()!.Color));

        // Clears away the purchase, so that the order to craft is the only message left to
        // compare.
        Sent.Clear();
        Mouse.Tap(Find(strip, "createButton"));
        Mouse.Tap(Find(Built(Opened<ConfirmCreateHobbie>()!).container, "createButton"));
        Assert.Equal(["""{"command":"createCraft","profession":"cook","index":3}"""], TakeSent());
        Assert.Null(Opened<ConfirmCreateHobbie>());
        Answer("""
            {"command":"successfullyCreatedCraft","type":"furniture",
             "recipeCategory":"cook","recipeName":"Pot3","thingsInventoryUnity":{}}
            """);
        // The empty inventory in the answer means that everything was used up; a thing that is not
        // listed counts as 0.
        Assert.Equal("0/2", Written(glue, "countText"));
        // Gifts from other players come over the multiplayer connection and not in an answer to
        // the window, and they must change the open window as well.
        AnswerMultiplayer(
            """{"command":"haveGift","nickname":"Mira","giftName":"C_Glue","thingsInventoryUnity":{"C_Glue":{"quantity":1}}}""");
        Assert.Equal(("1/2", Ink.Red), (Written(glue, "countText"), Find(glue, "countText").Get<Label>()!.Color));
        AnswerMultiplayer("""{"command":"succesfullySendedPackage","thingsInventoryUnity":{}}""");
        Assert.Equal("0/2", Written(glue, "countText"));
    }

    [Theory]
    [InlineData("buyButton")]
    [InlineData("createButton")]
    public void Clothes_of_the_other_gender_are_neither_sold_nor_made(string button)
    {
        // Gives enough of both ingredients, so that a refusal can only come from the gender.
        State["thingsInventoryUnity"]["C_Glue"] = Json.Parse("""{"quantity":2}""");
        Open<Hobbie>();
        Mouse.Tap(Find(Find("Apron"), button));
        Assert.Equal(["HobbieGenderWarn"], Told);
        Assert.Null(Opened<Buying>());
        Assert.Null(Opened<ConfirmCreateHobbie>());
    }

    [Fact]
    public void Ready_made_clothes_are_tried_on_before_they_are_paid()
    {
        // With the matching gender the same clothes that are refused above can be bought, and the
        // window of the purchase shows a figure wearing them.
        State["gender"] = "GenF";
        Open<Hobbie>();
        Mouse.Tap(Find(Find("Apron"), "buyButton"));
        Player figure = Assert.Single(Built(Asked).container.GetAll<Player>());
        Assert.Equal("Apron", figure.m_clothes["Top"][0]);
    }

    [Fact]
    public void Without_a_catalogue_the_window_closes_with_a_notice()
    {
        // An array where the window expects an object with prices.
        Catalogue("ThingsPrice", "[]");
        Assert.False(Open<Hobbie>().IsAlive);
        Assert.Equal(["WindowFailed"], Told);
    }

    /// <summary>
    /// The number in a name is the recipe's index, so Pot3 is crafted as index 3. Some prices and
    /// counts are strings and others numbers, and the window has to read both.
    /// </summary>
    private static Json Recipes(string stem, int count) => Json.Array(Enumerable.Range(0, count).Select(i => Json.Parse($$"""
        {"result":{"type":"furniture","category":"Vase","name":"{{stem}}{{i}}","price":"8"},
         "needs":[{"name":"C_Boards","count":1},{"name":"C_Glue","count":"2"}]}
        """)));
}
