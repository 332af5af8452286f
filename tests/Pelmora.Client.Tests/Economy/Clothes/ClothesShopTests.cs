using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Economy.Clothes;

public sealed class ClothesShopTests : FittingTest
{
    [Theory]
    [InlineData(0, "GenM_GenF_Top5 GenF_Top3 GenF_Top2 GenF_Top1", "Back Top Shoes", "Gala Prom")]
    [InlineData(3600, "GenM_GenF_Top5 GenM_Top4 GenF_Top3 GenF_Top2 GenF_Top1", "Back Top Shoes Socks", "Gala Suit Prom")]
    public void Only_a_VIP_sees_the_other_genders_clothes_and_the_colours(int vipSeconds, string tops, string buttons, string looks)
    {
        BecomeVip(vipSeconds);
        ClothesShop shop = Open<ClothesShop>();
        Assert.Equal(tops, Tiles);
        Tap("Looks");
        Assert.Equal(looks, Tiles);
        Assert.Equal(vipSeconds == 0, CellOf("Gala").Find("vip") is not null);
        Tap("Clothes");

        // "Back" lies there now, and isn't meant by the second half of a double click.
        Mouse.TapAt(Input.Pointer);
        Assert.Equal(buttons, Buttons);
        Assert.Equal(vipSeconds > 0, shop.colorPicker is not null);
    }

    [Theory]
    [InlineData("5 12 7", "", "12 7 5")]
    [InlineData("3b 3a 4_1", "", "4_1 3b 3a")]
    [InlineData("9 8 7 6", "7 6 99", "6 7 9 8")]
    [InlineData("4 3 2 1", "4 3 2", "4 2 3 1")]
    public void New_items_come_first_and_then_the_highest_numbers(string inFile, string news, string listed)
    {
        Catalogue("ClothesShop",
            $$$"""{"Top":{ {{{string.Join(',', inFile.Split(' ').Select(name => $"\"GenF{name}\":[\"G\",1]"))}}} }}""");
        Catalogue("New", $$"""{"ClothesShop":[{{string.Join(',', news.Split(' ').Select(name => $"\"GenF{name}\""))}}]}""");
        Open<ClothesShop>();
        Assert.Equal(listed, Tiles.Replace("GenF", ""));
    }

    [Theory]
    [InlineData("0", true)]
    [InlineData("1", false)]
    public void The_news_about_clothes_is_told_until_it_has_been_read(string read, bool isTold)
    {
        State["read_vip_unisex"] = read;
        State["Dialogs"] = Json.Parse("""{"Lumko":[{},{},{},{"dialog":{"0":{"name":"Lumko","id":"LumkoDialog3_0","image":"/"} } }]}""");
        Open<ClothesShop>();
        Assert.Equal(isTold, NPCDialogManager.instance!.isShown);
    }

    [Fact]
    public void What_is_tried_on_is_added_up_and_bought_together()
    {
        ClothesShop shop = Open<ClothesShop>();
        Tap("Buy");
        Assert.Null(Opened<Buying>());

        Assert.Equal(["750", "16"], Texts(CellOf("GenF_Top3")));
        TapTile("GenF_Top1");
        Assert.Equal(("0", "0"), Sums());
        TapTile("GenF_Top3");
        TapTile("GenF_Top3");
        Press("Accessories", "Hat");
        TapTile("GenF_Hat2");
        Assert.Equal(("780", "0"), Sums());
        TapTile("GenF_Hat2");
        Assert.Equal((("750", "0"), ""), (Sums(), Worn(shop, "Hat")));
        TapTile("GenF_Hat1");
        Assert.Equal(("750", "9"), Sums());

        Tap("Buy");
        Built(Asked);
        Assert.Equal(("750", "9"), (Written("PriceGoldCoins"), Written("PriceDiamonds")));
        const string Bought = """{"Skin":["GenM_GenF_Skin1","C08060"],"Top":["GenF_Top3","808080"]"""
            + ""","Shoes":["GenF_Shoes1","0"],"Hat":["GenF_Hat1","808080"]}""";
        Json order = Order();
        Assert.Equal(("Clothes", Bought), (order.TextOf("typeOfPurchase"), order["addit"].Write()));

        Tap("Refresh.png");
        Assert.Equal((("0", "0"), "GenF_Top2 FF0000", ""), (Sums(), Worn(shop, "Top"), Worn(shop, "Hat")));
        Answer(Purchase("""{"Hat":["GenF_Hat1"]}""", Bought));
        Assert.Equal("GenF_Hat1 808080", Worn(shop, "Hat"));
        Tap("Hat");
        Assert.Equal((true, false), (CellOf("GenF_Hat1").Find("daw") is not null, CellOf("GenF_Hat2").Find("daw") is not null));
    }

    /// <summary>The clothes of a newcomer belong to everybody, also to those who began in others.</summary>
    [Fact]
    public void The_usual_clothes_are_had_for_nothing()
    {
        ClothesShop shop = Open<ClothesShop>();
        Tap("Buy");
        Assert.Equal(["ClothesAlreadyOwned"], Told);
        Assert.Equal(["0", "0"], Texts(CellOf("GenF_Top1")));
        TapTile("GenF_Top1");
        Assert.Equal(("0", "0"), Sums());
        Tap("Buy");
        Assert.Equal("GenF_Top1", Order()["addit"]["Top"][0].Text);
        State["look"] = shop.playerPreview.m_clothes.ToJson().Write();
        Tap("Buy");
        Assert.Null(Opened<Buying>());
    }

    [Fact]
    public void What_has_just_been_bought_is_not_asked_for_again()
    {
        Open<ClothesShop>();
        TapTile("GenF_Top3");
        Assert.NotEqual(("0", "0"), Sums());
        Assert.Null(CellOf("GenF_Top3").Find("daw"));
        Answer(Purchase("""{"Top":["GenF_Top3"]}""", """{"Skin":["GenM_GenF_Skin1","C08060"],"Top":["GenF_Top3","808080"]}"""));
        Assert.Equal(("0", "0"), Sums());
        Assert.NotNull(CellOf("GenF_Top3").Find("daw"));
    }

    [Fact]
    public void A_purchase_that_tells_no_look_leaves_the_double_dressed()
    {
        ClothesShop shop = Open<ClothesShop>();
        TapTile("GenF_Top3");
        Answer(Purchase("{}", look: null));
        Assert.Equal("GenF_Top3 808080", Worn(shop, "Top"));
    }

    [Theory]
    [InlineData("Clothes", "GenM_GenF_Top5")]
    [InlineData("Skin", "Skin12")]
    [InlineData("Looks", "Gala")]
    public void What_is_for_VIPs_is_refused_once_the_time_has_run_out(string tab, string name)
    {
        BecomeVip();
        ClothesShop shop = Open<ClothesShop>();
        BecomeVip(seconds: 0);
        Tap(tab);
        Assert.NotNull(CellOf(name).Find("vip"));
        TapTile(name);
        Assert.Equal(["NeedVIP"], Told);
        Assert.Equal(("GenF_Top2 FF0000", null), (Worn(shop, "Top"), Opened<Buying>()));
    }

    [Theory]
    [InlineData("GenM_GenF_Top5")]
    [InlineData("GenM_Top4")]
    public void What_a_VIP_has_tried_on_is_no_longer_sold_once_the_time_has_run_out(string name)
    {
        BecomeVip();
        Open<ClothesShop>();
        TapTile(name);
        BecomeVip(seconds: 0);
        Tap("Buy");
        Assert.Equal(["NeedVIP"], Told);
        Assert.Null(Opened<Buying>());
    }

    [Fact]
    public void A_skin_is_bought_by_its_name_and_a_look_by_its_parts()
    {
        Open<ClothesShop>();
        Tap("Skin");
        Assert.Equal("Skin12 Skin3", Tiles);
        Assert.Equal(["600", "17", "New", "20%", "Sale"], Texts(CellOf("Skin3")));
        TapTile("Skin3");
        Built(Asked);
        Assert.Equal(("600 GoldCoin", "20%"), (AskedPrice, Written(Asked.container, "Percents")));
        Json skin = Order();
        Assert.Equal(("Skin", "Skin3"), (skin.TextOf("typeOfPurchase"), skin.TextOf("nameOfPurchase")));
        Hear("""{"command":"accountIsFull"}""");

        Tap("Looks");
        Assert.Equal(["9", "80", "28"], Texts(CellOf("Prom")));
        TapTile("Prom");
        Built(Asked);
        Assert.Equal(("80", "9"), (Written("PriceGoldCoins"), Written("PriceDiamonds")));
        Assert.Equal(
            """{"Top":["GenF_Top2","0"],"Hat":["GenF_Hat1","0"],"Skin":["GenM_GenF_Skin1","C08060"],"lookName":"Prom"}""",
            Order()["addit"].Write());

        // A look is ticked when all its parts are owned.
        Assert.Null(CellOf("Prom").Find("daw"));
        Answer(Purchase("""{"Top":["GenF_Top2"],"Hat":["GenF_Hat1"]}""", look: null));
        Tap("Looks");
        Assert.NotNull(CellOf("Prom").Find("daw"));
    }

    [Fact]
    public void An_owned_costume_is_put_on_for_nothing()
    {
        State["buyedClothesUnity"]["SkinID"] = Json.Parse("""{"counter":1,"Skin3":{"index":1}}""");
        State["goldCoins"] = 0;
        Open<ClothesShop>();
        Tap("Skin");
        Assert.Equal(["0", "17", "New"], Texts(CellOf("Skin3")));
        TapTile("Skin3");
        Assert.Equal("Skin3", Order().TextOf("nameOfPurchase"));
    }

    [Fact]
    public void An_item_is_tinted_or_coloured_over_and_the_next_one_starts_plain()
    {
        BecomeVip();
        ClothesShop shop = Open<ClothesShop>();
        Assert.Equal(("colorPickerOld", "FF0000"), (shop.colorPicker!.Object.Name, shop.colorPicker.Picker.Color.ToHex()));
        shop.colorPicker.Picker.Color = new Color(1, 0.5f, 0);
        Assert.Equal("GenF_Top2 FF8000", Worn(shop, "Top"));

        Tap("switchPicker");
        Assert.Equal("GenF_Top2 FF8000 1", Worn(shop, "Top"));
        shop.colorPicker.Sliders["_Hue"].Value = 12.6f;
        Assert.Equal("GenF_Top2 FF8000 1 13 0 1 1", Worn(shop, "Top"));
        Mouse.TapAt(Find("_Contrast").OnScreen(new(0.25f, 0.5f)));
        Tap("switchPicker");
        Assert.Equal("GenF_Top2 FF8000 0 13 0 0.500 1", Worn(shop, "Top"));
        Tap("switchPicker");
        Assert.Equal(13, shop.colorPicker.Sliders["_Hue"].Value);

        TapTile("GenF_Top3");
        Assert.Equal(("GenF_Top3 808080", 0), (Worn(shop, "Top"), shop.colorPicker.Sliders["_Hue"].Value));

        // What is paid for is shown in the colour that was chosen for it.
        shop.colorPicker.Picker.Color = new Color(0, 0, 1);
        Tap("Buy");
        Player figure = Built(Asked).container.GetAll<Player>().Single();
        Assert.StartsWith("GenF_Top3 0000FF", Worn(shop, "Top"));
        Assert.Equal(Worn(shop, "Top"), string.Join(' ', figure.m_clothes["Top"]));
    }

    [Fact]
    public void The_double_floats_in_a_swim_ring_until_the_world_puts_it_aside()
    {
        ClothesShop shop = Open<ClothesShop>();
        Tap("AquaPark");
        Assert.Equal(("Back SwimmingCircle", "1/0"), (Buttons, Written("pageText")));
        Tap("SwimmingCircle");
        TapTile("GenF_Ring1");
        Assert.Equal("swimmingLayPreview", shop.playerPreview.animState);
        Answer(Purchase("{}", OwnLook));
        Assert.Equal(("stay", ""), (shop.playerPreview.animState, Worn(shop, "SwimmingCircle")));
        Assert.Equal(["AquaParkSwimmingWarning"], Told);
    }

    [Fact]
    public void The_swimwear_shop_has_its_own_sale_and_sends_plain_tints()
    {
        BecomeVip();
        State["look"] = """{"Skin":["GenM_GenF_Skin1","C08060","1","5","0","1","1"]}""";
        State["Sale"] = Json.Parse("""{"AquaParkShop":{"GenF_Top301":10}}""");
        Catalogue("AquaParkShop",
            """{"SelfTop":{"GenM_SelfTop1":["G",1]},"Top":{"GenF_Top301":["G",45],"GenM_Top302":["G",1]},"Belt":{}}""");
        AquaParkShop shop = Open<AquaParkShop>();
        Assert.Equal(("Top", "GenF_Top301"), (Buttons, Tiles));
        TapTile("GenF_Top301");
        shop.colorPicker!.Picker.Color = new Color(0, 0, 1);
        Assert.Equal(("41", "0"), Sums());
        Tap("YellowButtonTwo.png");
        Assert.Equal("""{"Skin":["GenM_GenF_Skin1","C08060"],"Top":["GenF_Top301","0000FF"]}""", Order()["addit"].Write());
    }

    [Theory]
    [InlineData(nameof(ClothesShop))]
    [InlineData(nameof(AquaParkShop))]
    [InlineData(nameof(LimitShop))]
    public void A_shop_without_goods_closes_with_a_notice(string name)
    {
        Catalogue(name, "{}");
        Assert.False(Built((GameWindow)GUIManager.addWindow(name)!).IsAlive);
        Assert.Equal(["WindowFailed"], Told);
    }

    [Fact]
    public void The_limited_set_is_sold_while_the_world_has_any()
    {
        Catalogue("LimitShop", """
            {"price":120,"luxury":264,"clothes":{"Top":{"GenF_1":1,"GenM_2":1,"GenF_3":1,"GenF_4":1,"GenM_GenF_5":1},
             "Hat":{"GenF_6":1,"GenF_7":1,"GenF_8":1,"GenF_9":1}}}
            """);
        Open<LimitShop>();
        Assert.Equal(["""{"command":"getCountLimitShop","gender":"GenF"}"""], TakeSent());
        Assert.Equal(8, Cells("previewsMasked").Length);
        Tap("right");
        Assert.Equal(("2/2", 1), (Written("pageGO"), Cells("previewsMasked").Length));

        Answer("""{"command":"updateCountLimitShop","count":"1"}""");
        Tap("buy");
        Built(Asked);
        Assert.Equal("120 Diamond", AskedPrice);
        Assert.Equal("LimitShop", Order().TextOf("typeOfPurchase"));
        Answer("""{"command":"successfulPurchase","updateLimitShopCount":0}""");
        Tap("buy");
        Assert.Equal(("leftpcs: 0", null), (Written("leftGO"), Opened<Buying>()));
        Assert.Equal(["You got +264 luxury", "Goods run out"], Told);
    }

    private static (string Gold, string Diamonds) Sums() => (Written("priceGoldCoinsGO"), Written("priceDiamondsGO"));

    private static string Purchase(string owned, string? look)
    {
        Json reply = Json.Parse(
            $$"""{"command":"successfulPurchase","updateBuyedClothes":0,"luxury":1,"rating":1,"buyedClothesUnity":{{owned}} }""");
        if (look is not null)
        {
            reply["look"] = look;
        }

        return reply.Write();
    }
}
