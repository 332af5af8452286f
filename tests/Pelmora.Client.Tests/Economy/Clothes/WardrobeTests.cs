using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Economy.Clothes;

public sealed class WardrobeTests : FittingTest
{
    public WardrobeTests()
    {
        State["buyedClothesUnity"] = Json.Parse("""
            {"Top":{"counter":9,"GenF_Top2":{"index":3},"GenM_Top4":{"index":9},"GenM_GenF_Top5":{"index":"7"},"GenF_Top3":{"index":5}},
             "Shoes":{"GenF_Shoes1":{"index":1},"N_GenF_Shoes59":{"index":2}},"Socks":{"counter":1,"GenM_Socks1":{"index":1}},
             "SkinID":{"counter":2,"Skin3":{"index":1},"Unknown":{"index":2}},"Look":{"counter":3,"Prom":{"index":1},"Suit":{"index":2}}}
            """);
        State["looks"] = Json.Parse("""{"Look1":{},"Look2":{"Top":["GenM_Top4","0"]}}""");
    }

    [Theory]
    [InlineData(0, "GenM_GenF_Top5 GenF_Top3 GenF_Top2", "Prom", "Back Top Shoes")]
    [InlineData(3600, "GenM_Top4 GenM_GenF_Top5 GenF_Top3 GenF_Top2", "Suit Prom", "Back Top Shoes Socks")]
    public void It_shows_what_the_player_may_wear_with_the_latest_first(int vipSeconds, string tops, string looks, string buttons)
    {
        BecomeVip(vipSeconds);
        Open<ClothesInventory>();
        Tap("Hair");
        Assert.Equal(tops, Tiles);
        Tap("Looks");
        Assert.Equal(looks, Tiles);
        Press("Clothes", "Shoes");
        Assert.Equal((buttons, "GenF_Shoes1"), (Buttons, Tiles));

        // An empty tab says so, whether or not it has categories under it.
        Press("Back", "Aura");
        Assert.Equal("Back", Buttons);
        Assert.Equal(["NoClothesHere", "NoClothesHere"], Told);
    }

    [Fact]
    public void A_changed_look_is_sent_once_and_again_after_a_refusal()
    {
        ClothesInventory wardrobe = Open<ClothesInventory>();
        Tap("Save");
        Assert.Empty(TakeSent());

        TapTile("GenF_Top3");
        Press("Clothes", "Shoes");
        TapTile("GenF_Shoes1");
        Press("Save", "Save");
        const string Chosen = """{"Skin":["GenM_GenF_Skin1","C08060"],"Top":["GenF_Top3","808080"]}""";
        string sent = Assert.Single(TakeSent());
        Assert.Equal(
            $$"""{"command":"savePlayerLook","look":{{Chosen}},"locationID":"7","locationName":"Home","locationType":"room"}""", sent);

        AnswerMultiplayer("""{"command":"badSavedLook"}""");
        Tap("Save");
        Assert.Equal([sent], TakeSent());
        AnswerMultiplayer(new Json { { "command", "successfullSavedLook" }, { "look", Chosen } }.Write());
        Tap("Save");
        Assert.Empty(TakeSent());
        Assert.Equal(["badSavedLook", "LookSaved"], Told);

        Tap("Refresh.png");
        Assert.Equal(("GenF_Top1 0", "GenF_Shoes1 0"), (Worn(wardrobe, "Top"), Worn(wardrobe, "Shoes")));
        Assert.Equal(Chosen, State.TextOf("look"));
        Tap("Save");
        Assert.Single(TakeSent());

        // What is put on while the answer is on its way stays.
        TapTile("GenF_Shoes1");
        AnswerMultiplayer(new Json { { "command", "successfullSavedLook" }, { "look", Chosen } }.Write());
        Assert.Equal("", Worn(wardrobe, "Shoes"));
        Tap("Save");
        Assert.Single(TakeSent());
        Tap("Close.png");
        Assert.Empty(TakeSent());
    }

    [Theory]
    [InlineData("Look1", """{"Top":["GenF_Top3","20C0C0"]}""", "20C0C0")] // bought in cyan, and kept in a slot
    [InlineData("Look1", """{"Top":["GenF_Top3","0"]}""", "808080")]
    [InlineData("Look1", """{"Top":["GenF_Top2","20C0C0"]}""", "808080")] // something else
    public void An_item_comes_back_in_the_colour_that_it_was_given(string slot, string kept, string colour)
    {
        State["looks"][slot] = Json.Parse(kept);
        ClothesInventory wardrobe = Open<ClothesInventory>();
        Player onTile = Find("previewMasked_GenF_Top3").GetAll<Player>().Single();
        Assert.Equal(colour == "808080" ? "0" : colour, onTile.m_clothes["Top"][1]);
        TapTile("GenF_Top3");
        Assert.Equal("GenF_Top3 " + colour, Worn(wardrobe, "Top"));
        wardrobe.playerPreview.SetColor("Top", new Color(1, 0, 0), false);
        TapTile("GenF_Top2");
        TapTile("GenF_Top3");
        Assert.Equal("GenF_Top3 FF0000", Worn(wardrobe, "Top"));

        // Another tap on what is worn takes the colour off.
        TapTile("GenF_Top3");
        Assert.Equal("GenF_Top3 808080", Worn(wardrobe, "Top"));
    }

    [Fact]
    public void Showing_a_VIP_the_worn_colour_counts_as_a_change_and_so_does_every_other_colour()
    {
        BecomeVip();
        ClothesInventory wardrobe = Open<ClothesInventory>();
        Assert.Equal(OwnLook, Save());
        Assert.Equal("", Save());
        Tap("switchPicker");
        Assert.EndsWith(" 1", Worn(wardrobe, "Top"));
        Save();
        wardrobe.colorPicker!.Sliders["_Hue"].Value = 20;
        Assert.Contains("\"20\"", Save());
        wardrobe.colorPicker.Picker.Color = new Color(0, 0, 1);
        Assert.Contains("0000FF", Save());
        Assert.Equal("", Save());

        string Save()
        {
            Tap("Save");
            string look = TakeSent().SingleOrDefault() is { } sent ? Json.Parse(sent)["look"].Write() : "";
            if (look.Length > 0)
            {
                AnswerMultiplayer(new Json { { "command", "successfullSavedLook" }, { "look", look } }.Write());
            }

            return look;
        }
    }

    [Fact]
    public void A_second_tap_takes_off_whatever_the_player_can_go_without()
    {
        string[] categories = [.. ClothesCategories.Groups.Values.SelectMany(group => group).Append("Hair")];
        foreach (string category in categories)
        {
            State["buyedClothesUnity"][category] = Json.Parse($$"""{"GenF_{{category}}1":{"index":1} }""");
        }

        ClothesInventory wardrobe = Open<ClothesInventory>();
        Assert.Equal(
            ["Top", "Pants", "Skates", "SelfTop", "Shorts", "Eye", "Mouth", "SwimsuitTop", "SwimsuitBottom", "SwimsuitFull", "Hair"],
            categories.Where(category =>
            {
                wardrobe.generatePreviews(category);
                TapTile($"GenF_{category}1");
                if (!wardrobe.playerPreview.m_clothes.ContainsKey(category))
                {
                    TapTile($"GenF_{category}1");
                }

                TapTile($"GenF_{category}1");
                return wardrobe.playerPreview.m_clothes.ContainsKey(category);
            }));
    }

    [Fact]
    public void A_skin_goes_over_the_rest_and_a_look_leaves_only_the_body()
    {
        ClothesInventory wardrobe = Open<ClothesInventory>();
        Tap("Skin");
        Assert.Equal("Skin3", Tiles);
        TapTile("Skin3");
        Assert.Equal(("Crown 0", "GenF_Shoes1 0"), (Worn(wardrobe, "Hat"), Worn(wardrobe, "Shoes")));
        Tap("Looks");
        TapTile("Prom");
        Assert.Equal(("GenF_Hat1 0", "", "GenM_GenF_Skin1 C08060"),
            (Worn(wardrobe, "Hat"), Worn(wardrobe, "Shoes"), Worn(wardrobe, "Skin")));
    }

    [Fact]
    public void A_slot_keeps_an_outfit_that_suits_the_player()
    {
        ClothesInventory wardrobe = Open<ClothesInventory>();
        Tap("Next");
        Assert.Equal("Back UserLooks AquaPark", Buttons);
        TapTile("Look1");
        TapTile("Look2");
        Assert.Equal("GenF_Top2 FF0000", Worn(wardrobe, "Top"));
        Assert.Equal(["Clothing is not suitable for your character's gender"], Told);

        Mouse.Tap(Find("previewMasked_Look2").Find("Add")!);
        Assert.Equal([$$"""{"command":"saveLookSlot","slot":"Look2","look":{{OwnLook}}}"""], TakeSent());
        Assert.Equal("GenF_Top2",
            Find("previewMasked_Look2").GetAll<Player>().Single().m_clothes["Top"][0]);
        Tap("Refresh.png");
        TapTile("Look2");
        Assert.Equal("GenF_Top2 FF0000", Worn(wardrobe, "Top"));
    }

    [Fact]
    public void A_bought_slot_is_added_once_whether_the_wardrobe_is_open_or_not()
    {
        const string Paid = """{"command":"successfulPurchase","updateLooksSlots":1}""";
        Answer(Paid);
        Answer(Paid);
        Open<ClothesInventory>();
        Press("Next", "Buy");
        Built(Asked);
        Assert.Equal(("20 Diamond", "LooksSlot"), (AskedPrice, Order().TextOf("typeOfPurchase")));
        Answer(Paid);
        Assert.Equal(("Look1 Look2 Look3 Look4 Look5", "1/2"), (Tiles, Written("pageText")));
        Tap("ArrowRight");
        Assert.Equal("Buy", Tiles);
    }
}
