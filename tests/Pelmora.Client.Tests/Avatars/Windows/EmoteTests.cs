/*
 * Checks the window in which emotes are bought and arranged on the pages of the ring. The
 * constructor fills the price, novelty and sale catalogues and gives the player eight emotes on
 * two pages, menu1 being full. Tests change State before opening the window, then tap, let
 * scrolling finish with Pass, and compare both State and the outgoing messages. TakeSent also
 * empties the list, so it is called before a step whose own message is to be checked alone.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars.Windows;

public sealed class EmoteTests : WindowTest
{
    public EmoteTests()
    {
        Catalogue("AnimationsPrice",
            """{"c":{"Price":50,"Valute":"G"},"a":{"Price":75,"Valute":"D"},"D":{"Price":9,"Valute":"G"},"b":{"Price":9,"Valute":"G"}}""");
        Catalogue("MenuAnimationsPrice", """{"menu2":{"Price":500,"Valute":"G"}}""");
        Catalogue("NewAnimations", """{"b":1,"D":1}""");
        Catalogue("Sale", """{"AnimationsShop":{"a":15,"c":25}}""");
        State["look"] = "{}";
        State["gender"] = "GenF";
        State["buyedAnimations"] = Json.Parse("""{"h":1,"g":1,"f":1,"e":1,"k":1,"j":1,"i":1,"l":1}""");
        State["menuAnimations"] = Json.Parse("""{"menu1":{"e":1,"f":1,"g":1,"h":1,"i":1,"j":1},"menu2":{"k":1}}""");
    }

    [Fact]
    public void New_ones_come_first_then_the_others_then_the_own()
    {
        Open<Animations>();
        // The four emotes still for sale stand before the eight owned ones, which follow
        // alphabetically. b is listed in NewAnimations too, yet is expected behind a and c, so
        // that entry alone does not bring an emote to the front.
        Assert.Equal("D a c b e f g h i j k l", string.Join(' ', Find("pages").Get<PagedGrid<string>>()!.Entries));
        Assert.Equal([false, true], new[] { "D", "a" }.Select(emote => Texts(Find(Find("pages"), emote)).Contains("15%")));
    }

    [Fact]
    public void A_full_page_gives_its_last_one_away_and_the_last_page_holds_one_more()
    {
        Open<Animations>();
        Assert.EndsWith(" 6/6", Written(Find("AnimationsWindow.png"), "selected"));
        Tap("down");
        Tap("down");
        Pass(0.6);
        // menu1 already holds its six, so ticking l pushes out the last entry, j, and the count
        // stays at 6/6.
        Tap("checkl");
        Assert.Equal("""{"e":1,"f":1,"g":1,"h":1,"i":1,"l":1}""", State["menuAnimations"]["menu1"].Write());
        Tap("up");
        Pass(0.6);
        Assert.False(Find("checkj").Get<TickBox>()!.IsOn);
        Tap("down");
        Pass(0.6);
        Assert.EndsWith(" 6/6", Written(Find("AnimationsWindow.png"), "selected"));

        Tap("menu2");
        // The last page has room for seven, the ones before it for six.
        Assert.EndsWith(" 1/7", Written(Find("AnimationsWindow.png"), "selected"));
        Tap("checkk");
        Tap("up");
        Pass(0.6);
        // h is on menu1 as well; the same emote may stand on several pages, and the ticks show
        // only the selected one.
        Tap("checkh");
        Assert.Equal("""{"h":1}""", State["menuAnimations"]["menu2"].Write());

        TakeSent();
        Tap("Close.png");
        // Three dollar signs make a hole take three braces, so the fourth closing brace belongs to
        // the JSON.
        Assert.Equal($$$"""{"command":"saveMenuAnimations","menuAnimations":{{{State["menuAnimations"].Write()}}}}""",
            Assert.Single(TakeSent()));
    }

    [Fact]
    public void Another_page_is_bought_and_is_there_at_once()
    {
        State["goldCoins"] = "500";
        State["menuAnimations"] = Json.Parse("""{"menu1":{"e":1} }""");
        Open<Animations>();
        Tap("buyMenu");
        Frame.StepMany(3);
        Assert.Equal("500", Written(Asked.goPanel!, "Price"));
        TakeSent();
        Asked.buy();
        Assert.Equal(
            """{"command":"buy","typeOfPurchase":"AnimationMenu","categoryOfPurchase":"","nameOfPurchase":"menu2","count":1,"addit":{}}""",
            Assert.Single(TakeSent()));
        // The answer brings the whole set of pages, and the new one can be selected without
        // reopening the window. The buy button stays, since two pages are fewer than four.
        Answer("""{"command":"successfulPurchase","updateBuyedMenuAnimations":1,"menuAnimations":{"menu1":{"e":1},"menu2":{} } }""");
        Pass(1);
        Tap("menu2");
        Assert.EndsWith(" 0/7", Written(Find("AnimationsWindow.png"), "selected"));
        Assert.NotNull(World.Find("buyMenu"));

        // There are four at most.
        Answer("""{"command":"successfulPurchase","updateBuyedMenuAnimations":1,"menuAnimations":{"menu1":{},"menu2":{},"menu3":{},"menu4":{} } }""");
        Pass(0.1);
        Assert.Null(World.Find("buyMenu"));
    }

    /// <summary>It goes to the page that is being arranged, or else to the first one with room.</summary>
    [Theory]
    [InlineData("""{"menu1":{"e":1},"menu2":{}}""", "menu1", """{"menu1":{"e":1,"a":1},"menu2":{}}""", "EmoteInRing 1")]
    [InlineData("""{"menu1":{"e":1},"menu2":{}}""", "menu2", """{"menu1":{"e":1},"menu2":{"a":1}}""", "EmoteInRing 2")]
    [InlineData("""{"menu1":{"e":1,"f":1,"g":1,"h":1,"i":1,"j":1},"menu2":{}}""", "menu1",
        """{"menu1":{"e":1,"f":1,"g":1,"h":1,"i":1,"j":1},"menu2":{"a":1}}""", "EmoteInRing 2")]
    [InlineData("""{"menu1":{"e":1,"f":1,"g":1,"h":1,"i":1,"j":1,"k":1}}""", "menu1",
        """{"menu1":{"e":1,"f":1,"g":1,"h":1,"i":1,"j":1,"k":1}}""", "EmoteWaits")]
    public void A_bought_emote_is_in_the_ring_if_it_has_room(string pages, string arranged, string after, string told)
    {
        State["menuAnimations"] = Json.Parse(pages);
        Open<Animations>();
        Tap(arranged);
        TakeSent();
        // A copy is changed, so that State learns of the new emote only through the answer.
        Json owned = State["buyedAnimations"].Clone();
        owned["a"] = 1;
        Answer($$"""{"command":"successfulPurchase","updateBuyedAnimations":1,"buyedAnimations":{{owned.Write()}} }""");
        Assert.Equal((after, told), (State["menuAnimations"].Write(), Assert.Single(Told)));
        // The pages are saved at once, even in the last case, where a single page with seven
        // emotes is full and nothing moved. Closing afterwards finds no further change to send.
        Assert.Equal($$"""{"command":"saveMenuAnimations","menuAnimations":{{after}}}""", Assert.Single(TakeSent()));
        Tap("Close.png");
        Assert.Empty(TakeSent());
    }

    /// <summary>
    /// The percentage comes off and the result is rounded: 75 less 15 % is 63.75 and costs 64, 50
    /// less 25 % is 37.5 and costs 38. b has no sale and keeps its 9.
    /// </summary>
    [Theory]
    [InlineData("a", "D", "64", "15%")]
    [InlineData("c", "G", "38", "25%")]
    [InlineData("b", "G", "9", "")]
    public void A_sale_lowers_the_price_that_is_asked(string emote, string currency, string price, string percent)
    {
        State["diamonds"] = State["goldCoins"] = "100";
        Open<Animations>();
        TakeSent();
        Tap("buy" + emote);
        // Tapping a buy button saves the arrangement first; the purchase itself is sent only when
        // the dialog is confirmed.
        Assert.StartsWith("""{"command":"saveMenuAnimations""", Assert.Single(TakeSent()));
        Frame.StepMany(3);
        SceneObject panel = Asked.goPanel!;
        Assert.Equal(price, Written(panel, "Price"));
        Assert.Equal(currency == "D" ? (190.4f, 87.7f) : (198.5f, 87.1f),
            (panel.Find("Valute.png")!.Rect!.AnchoredPosition.X, panel.Find("Valute.png")!.Rect!.AnchoredPosition.Y));
        // A missing flag counts as an empty percentage, which is what the row without a sale
        // expects.
        Assert.Equal(percent, panel.Find("SaleBigFlag.png") is { } flag ? Written(flag, "Percents") : "");
        Asked.buy();
        Assert.Equal(
            $$$"""{"command":"buy","typeOfPurchase":"NewAnimation","categoryOfPurchase":"","nameOfPurchase":"{{{emote}}}","count":1""" +
            $$$""","addit":{}}""", Assert.Single(TakeSent()));

        Answer($$$"""{"command":"successfulPurchase","updateBuyedAnimations":1,"buyedAnimations":{"{{{emote}}}":1}}""");
        Assert.NotNull(World.Find("check" + emote));
        Assert.Null(World.Find("buy" + emote));
    }
}
