/*
 * Checks the windows around pets: the market, the accessories shop, the management of owned pets
 * and the change of a nickname. The shops turn a tapped card into a purchase dialog, and its
 * confirmation sends a buy command. The management window works differently: it keeps the player's
 * changes in State and sends the differences in one message when it closes. The helpers at the end
 * build pets and shop entries under the running number keys that also name the cards.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars.Windows;

public sealed class PetWindowTests : WindowTest
{
    public PetWindowTests()
    {
        DrawnSheet("ZooChangeNicknameWindow");
        State["PetNickname"] = Json.Parse("""{"price":5}""");
        State["interiorUnity"] = Json.Parse("""{"0":{},"1":{}}""");
        State["locationID"] = "7";
    }

    [Fact]
    public void The_newest_pets_stand_on_the_first_page()
    {
        Catalogue("PetShop", Shop(7));
        Catalogue("Sale", """{"PetShop":{"6":50}}""");
        Catalogue("New", """{"PetShop":{"5":1}}""");
        ZooMarket shop = Open<ZooMarket>();
        // Six cards fit on a page and the highest key comes first, so of seven pets only 0 is left
        // for the second page.
        Assert.Equal("6 5 4 3 2 1", Cards());
        Assert.Equal("1/2", Written(shop.goPanel!, "page"));
        Assert.True(Find("left").ToWorld(default).X < Find("page").ToWorld(default).X);
        Assert.True(Find("right").ToWorld(default).X > Find("page").ToWorld(default).X);
        Tap("left");
        Tap("right");
        Tap("right");
        Frame.Step(0.1);
        Assert.Equal("0", Cards());
        Assert.Equal("2/2", Written(shop.goPanel!, "page"));

        Tap("left");
        Pass(0.6);
        Tap("6");
        Frame.StepMany(3);
        // The sale takes 50 % off 15, and the resulting 7.5 is asked as 8. The player is then
        // given exactly that much.
        Assert.Equal("8", Written(Asked.goPanel!, "Price"));
        Assert.NotEmpty(Asked.goPanel!.GetAll<AnthroPet>());
        State["goldCoins"] = "8";
        TakeSent();
        Asked.buy();
        Assert.Equal("""{"command":"buy","typeOfPurchase":"Pet","categoryOfPurchase":"","nameOfPurchase":"6","count":1,"addit":{}}""",
            Assert.Single(TakeSent()));
    }

    [Fact]
    public void Food_for_pets_is_bought_at_the_price_on_its_card()
    {
        Catalogue("PetAccessories", """
            {"0":{"name":"petFood1","price":5,"valute":"G"},"1":{"name":"soapPet","price":2,"valute":"D"} }
            """);
        Open<ZooAccessoriesShop>();
        Assert.Equal(["2"], Texts(Find(Find("1"), "figure")));
        Tap("1");
        Frame.StepMany(3);
        Assert.Equal("2", Written(Asked.goPanel!, "Price"));
        TakeSent();
        Asked.buy();
        // The purchase names the catalogue key 1, not the name soapPet stored under it.
        Assert.Equal(
            """{"command":"buy","typeOfPurchase":"PetAccessories","categoryOfPurchase":"","nameOfPurchase":"1","count":1,"addit":{}}""",
            Assert.Single(TakeSent()));
    }

    [Theory]
    [InlineData("G", "GoldCoin.png")]
    [InlineData("D", "Diamond.png")]
    [InlineData("E", null)]
    public void A_price_has_the_coin_of_its_currency_or_none(string currency, string? coin)
    {
        // The quotes are part of the search text, so only the whole value G is replaced.
        Catalogue("PetShop", Shop(1).Replace("\"G\"", $"\"{currency}\"", StringComparison.Ordinal));
        Catalogue("Sale", "{}");
        Catalogue("New", "{}");
        Open<ZooMarket>();
        SceneObject figure = Find("price").Find("figure")!;
        Assert.Equal(["15"], Texts(figure));
        // The coin is the last child of the figure. For an unknown currency the last child has no
        // sprite, or there is none, and the result is null while the number still stands.
        Assert.Equal(coin, figure.Children.Select(part => part.Get<Image>()?.Sprite?.Name).LastOrDefault());
    }

    [Fact]
    public void An_empty_shop_has_no_page_to_turn_to()
    {
        Catalogue("PetShop", "{}");
        Catalogue("Sale", "{}");
        Catalogue("New", "{}");
        ZooMarket shop = Open<ZooMarket>();
        Tap("right");
        Tap("left");
        // Even with nothing to sell the market counts one page, and turning either way stays on
        // it.
        Assert.Equal("1/1", Written(shop.goPanel!, "page"));
        Assert.Equal("", Cards());
    }

    [Fact]
    public void What_was_changed_is_sent_once_at_the_end()
    {
        State["pets"] = Pets("n", "n", "n", "n", "n");
        ZooManagement window = Open<ZooManagement>();
        Assert.Equal("4 3 2 1", Cards());
        Assert.Equal("1/2", Written(window.goPanel!, "page"));
        // Pet 4 is in room 0 already, so going back changes nothing, and it is absent from the
        // message below.
        Tap(Find("4"), "previousRoom");
        Tap(Find("3"), "nextRoom");
        Tap(Find("3"), "nextRoom");
        // There are only rooms 0 and 1, so the second tap has no effect. The label counts from one
        // and shows 2 for room 1.
        Assert.Equal("2", Written(Find("3"), "room"));
        Tap(Find("2"), "shown");
        Tap(Find("1"), "walks");
        Tap(Find("1"), "walks");
        Tap("right");
        Pass(0.6);
        Tap(Find("0"), "walks");
        Assert.Empty(Sent);
        Tap("Close.png");
        // Only what differs from the start is sent: the two taps on pet 1 cancel out and leave no
        // trace. Each group is a JSON text of its own, keyed by pet.
        Assert.Equal(
            """{"command":"savePetsData","inRoom":"{\"3\":1}","isShowed":"{\"2\":\"n\"}","isWalking":"{\"0\":\"y\"}","locationID":"7"}""",
            Assert.Single(TakeSent()));
    }

    [Fact]
    public void What_a_pet_has_learnt_meanwhile_undoes_no_change()
    {
        State["pets"] = Pets("n", "n");
        Open<ZooManagement>();
        Tap(Find("0"), "shown");
        // The answer holds a complete list of pets in which pet 0 is still shown, as the server
        // knows nothing yet of the unsaved change. The new skills must be taken over without
        // losing that change.
        Json trained = Pets("n", "n");
        trained["0"]["skills"] = Json.Parse("""{"sit":{"level":1}}""");
        trained["1"]["skills"] = Json.Object();
        Answer($$"""{"command":"successfullyTrainedPet","thingsInventoryUnity":{},"pets":{{trained.Write()}}}""");
        Tap(Find("1"), "nextRoom");
        Tap("Close.png");
        Assert.Equal(
            (1, "n", 1),
            (State["pets"]["0"]["skills"]["sit"]["level"].Int, State["pets"]["0"]["isShowed"].Text, State["pets"]["1"]["inRoom"].Int));
        Assert.Equal(
            """{"command":"savePetsData","inRoom":"{\"1\":1}","isShowed":"{\"0\":\"n\"}","isWalking":"{}","locationID":"7"}""",
            Assert.Single(TakeSent()));
    }

    [Fact]
    public void Three_pets_come_along()
    {
        State["pets"] = Pets("y", "y", "y", "y", "n");
        ZooManagement window = Open<ZooManagement>();
        // Four pets were marked as walking; opening the window leaves the first three and clears
        // the fourth.
        Assert.Equal("yyynn", Walking());
        Tap(Find("4"), "walks");
        // When a fourth is added, the walker with the highest index, pet 2, has to stay at home,
        // and the box on its card follows.
        Assert.Equal("yynny", Walking());
        Assert.Equal("CheckBoxOff.png", Find("2").Find("walks")!.Get<Image>()!.Sprite!.Name);
        Tap(Find("4"), "walks");
        Tap(Find("2"), "walks");
        Assert.Equal("yyynn", Walking());

        // Who has stayed at home makes room for somebody else.
        Tap(Find("2"), "walks");
        Tap(Find("3"), "walks");
        Assert.Equal("yynyn", Walking());
        Tap(Find("3"), "walks");
        Tap(Find("2"), "walks");
        window.close();
        // The walkers are again those that stood after opening, so there is nothing to send; the
        // clearing of the fourth pet does not count as a change either.
        Assert.Empty(Sent);
    }

    [Fact]
    public void Another_name_is_paid_for()
    {
        State["pets"] = Pets("n");
        Open<ZooManagement>();
        Tap(Find("0"), "EditNickname.png");
        Frame.StepMany(4);
        ZooChangeNickname rename = GameManager.instance.windowsGUI.Get<ZooChangeNickname>()!;
        Button change = rename.goPanel!.Find("YellowButtonTwo.png")!.Get<Button>()!;
        InputField typed = rename.goPanel!.Find("nickname")!.Get<InputField>()!;
        // The name is compared without surrounding spaces: the present name Bo and an empty one
        // are both refused before any dialog opens.
        foreach (string refused in (string[])["Bo", "Bo ", "", " "])
        {
            typed.Text = refused;
            change.Click();
            Assert.Null(Asked);
        }

        typed.Text = "Mo";
        change.Click();
        Frame.StepMany(3);
        Asked!.buy();
        Assert.Equal(
            """{"command":"buy","typeOfPurchase":"PetChangeNickname","categoryOfPurchase":"","nameOfPurchase":"","count":1"""
            + ""","addit":{"petIndex":"0","nickname":"Mo"}}""",
            Assert.Single(TakeSent()));
        Answer("""{"command":"successfulPurchase"}""");
        // A success message without the nickname marker belongs to some other purchase and must
        // leave the window open.
        Assert.True(rename.IsAlive);
        Answer("""{"command":"successfulPurchase","successfullyChangedPetNickname":1,"petIndex":"0","nickname":"Mo"}""");
        Assert.False(rename.IsAlive);
        Assert.Equal("Mo", Written(Find("0"), "nickname"));
    }

    private static void Tap(SceneObject card, string name) => Mouse.Tap(card.Find(name)!);

    private static string Cards() => string.Join(' ', Cells());

    /// <summary>
    /// One letter for each pet in the order of the keys, read from State and not from the cards.
    /// </summary>
    private static string Walking() => string.Concat(State["pets"].Select(pet => pet["isWalking"].Text));

    private static string Shop(int pets) =>
        Numbered(Enumerable.Repeat("""{"price":"15","valute":"G","luxury":3,"skin":"Cat1"}""", pets)).Write();

    private static Json Pets(params string[] walking) =>
        Numbered(walking.Select(
            walks => $$"""{"look":{"Skin":["Cat1","0"]},"nickname":"Bo","inRoom":"0","isShowed":"y","isWalking":"{{walks}}"}"""));

    private static Json Numbered(IEnumerable<string> entries)
    {
        var list = Json.Object();
        foreach (string entry in entries)
        {
            // The key is the count before the entry is added, so the entries get 0, 1, 2 and so
            // on.
            list[list.Count.ToString(System.Globalization.CultureInfo.InvariantCulture)] = Json.Parse(entry);
        }

        return list;
    }
}
