/*
 * Lays wallpaper and floor tiles in the room editor and follows them from the drawn stretch
 * through the purchase to the saved room. Sell puts the goods into the shop and has to run before
 * anything is bought. Buy then taps both ends of a stretch, confirms the purchase window and feeds
 * in the server's answer. Tests that need to interfere between payment and answer do these steps
 * themselves. The results are read from the Walls and Floor engines and from the room that was
 * sent for saving.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

/// <summary>Wallpapers and floors: drawn, paid, laid and torn off.</summary>
public sealed class CoveringTests : EditorTest
{
    /// <summary>
    /// Pieces are five cells wide, so 8 to 30 gives 8, 13, 18, 23 and 28. From 60 to 72 the wall
    /// stops at 65, as a piece from 70 would reach beyond the room. A start at 5 is moved to 2, so
    /// that no narrow strip stays in the corner. Wall ids end in their side: 1 runs along y, -1
    /// along x.
    /// </summary>
    [Theory]
    [InlineData("Wall", 2, 8, 2, 30, "2_8_1 2_13_1 2_18_1 2_23_1 2_28_1")]
    [InlineData("Wall", 30, 3, 12, 3, "30_3_-1 25_3_-1 20_3_-1 15_3_-1")]
    [InlineData("Wall", 2, 60, 2, 72, "2_60_1 2_65_1")]
    [InlineData("Floor", 10, 10, 22, 17, "10_10 15_10 20_10 10_15 15_15 20_15")]
    [InlineData("Floor", 2, 3, 2, 3, "2_3")]
    [InlineData("Floor", 70, 69, 62, 69, "67_68 62_68")] // to the corner, without a strip left over
    [InlineData("Wall", 5, 3, 12, 3, "2_3_-1 7_3_-1 12_3_-1")]
    public void What_is_drawn_is_paid_laid_and_saved(string kind, int x, int y, int toX, int toY, string laid)
    {
        Sell();
        Rooms.setEditMode(true);
        string name = kind == "Wall" ? "Wall1" : "Floor2";
        Run(kind == "Wall" ? Rooms.addPlacedWallObject(name, kind) : Rooms.addPlacedFloorObject(name, kind));
        int count = laid.Split(' ').Length;
        Buying buying = Buy(x, y, toX, toY);
        // The whole stretch is one purchase, with the number of pieces as its count.
        Assert.Equal(("Repairs", kind, name, count),
            (buying.typeOfPurchase, buying.categoryOfPurchase, buying.nameOfPurchase, buying.count));
        IsoEngine engine = kind == "Wall" ? Walls : Floor;
        Assert.Equal(laid, string.Join(' ', engine.getIsoParemetersList().Where(p => p.isoName == name).Select(p => p.isoID)));
        // Sorting orders must be 0, 1, 2 and so on without gaps or duplicates after the new pieces
        // have joined the old ones.
        Assert.Equal(Enumerable.Range(0, engine.getIsoParemetersList().Count),
            engine.getIsoParemetersList().Select(p => p.sortingOrder).Order());
        Json saved = SavedRoom;
        // A new floor is also announced by a message of its own, with the same content as in the
        // saved room; wallpaper sends none.
        Assert.Equal(kind == "Wall" ? [] : ["0 " + saved["interior"]["Floor"].Write()],
            Sent.Where(message => message["command"].Text == "updateRoomFloor")
                .Select(message => $"{message["roomNumber"].Text} {message["interior"].Write()}"));
        Assert.Equal(count, saved["interior"][kind == "Wall" ? "Walls" : "Floor"].Count(piece => piece["isoName"].Text == name));
        // After the purchase the editor and the window are closed, and the preview holds no pieces
        // that could show up next time.
        Assert.False(Rooms.inEditor || buying.IsAlive || Preview(kind).getIsoParemetersList().Count > 0);
    }

    [Fact]
    public void A_click_on_a_rug_says_why_it_cannot_be_taken_up()
    {
        Item("Floor", "Rug0_cae", 5, 5);
        Run(Rooms.loadFloor(Json.Parse("""
            {"20_20":{"isoName":"Rug0_cae","isoTag":"Floor","isoID":"20_20","isoPointX":20,"isoPointY":20,"sort":2}}
            """)));
        Rooms.setEditMode(true);
        // Ordinary floor gives no hint, so the one that follows is due to the rug.
        TapCell(4, 5);
        Assert.Null(World.Find("placingHint"));
        TapCell(22, 22);
        Assert.Equal([Shared.Text("RugIsFloor")], Texts(World.Find("placingHint")!));

        // Who tears it off knows.
        World.Find("placingHint")!.Destroy();
        TearOff(32, 22);
        TearOff(22, 22);
        Assert.Null(World.Find("placingHint"));
    }

    /// <summary>A stretch may lead over a place that can't be covered.</summary>
    [Fact]
    public void Only_what_can_be_laid_is_paid()
    {
        Sell();
        // Blocks the five cells of the second piece. The stretch from 8 to 23 has four pieces, of
        // which three can be laid, and at a price of 1 the window must ask for 3.
        Walls.setBuildRange(2, 13, 2, 17, false);
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedWallObject("Wall1", "Wall"));
        TapCell(2, 8);
        TapCell(2, 23);
        Frame.StepMany(3);
        Buying buying = Asked;
        Assert.Equal(("3", 3), (Written(buying.goPanel!, "Price"), buying.count));
    }

    [Fact]
    public void New_floor_hides_old_floor_without_leaving_holes()
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        Buy(20, 20, 25, 20);
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        // The tile covers 22 to 26. Of the old ones, 20 to 21 and 27 to 29 remain in sight, so
        // neither may be removed.
        Buy(22, 20, 22, 20);

        // Parts of both old tiles can still be seen; another new one hides the right one altogether.
        Assert.Equal(["20_20", "22_20", "25_20"], NewFloor());
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        // This tile covers 27 to 31. Together with the one at 22 it hides all of 25 to 29, so the
        // tile at 25 goes, although neither covers it alone.
        Buy(27, 20, 27, 20);
        Assert.Equal(["20_20", "22_20", "27_20"], NewFloor());

        IEnumerable<string> NewFloor() => Floor.getIsoParemetersList().Where(p => p.isoName == "Floor2").Select(p => p.isoID).Order();
    }

    /// <summary>What lies beside it would draw the new piece beyond the room, or over itself.</summary>
    [Theory]
    [InlineData("Wall", 1, "2_64", 2, 72, "2_68_1")]
    [InlineData("Wall", 1, "2_67", 2, 72, "2_68_1")]
    [InlineData("Wall", -1, "66_3", 71, 3, "67_3_-1")]
    [InlineData("Wall", -1, "6_3", 2, 3, "2_3_-1")]
    [InlineData("Wall", -1, "10_3 16_3", 15, 3, "15_3_-1")]
    [InlineData("Floor", 1, "6_20", 2, 21, "2_20")]
    [InlineData("Floor", 1, "3_20", 2, 20, "2_20")]
    public void A_strip_that_is_narrower_than_a_piece_can_be_covered(string kind, int side, string beside, int x, int y, string laid)
    {
        // A neighbour at 64 reaches to 68 and leaves four cells up to the edge at 72, too few for
        // a piece. The new one is therefore moved back to 68 and overlaps the neighbour by one
        // cell. Between pieces at 10 and 16 just cell 15 is free; there the new piece starts at 15
        // and lies over its neighbour.
        Sell();
        IsoEngine engine = kind == "Wall" ? Walls : Floor;
        string name = kind == "Wall" ? "Wall1" : "Floor2";
        foreach (int[] at in beside.Split(' ').Select(piece => piece.Split('_').Select(int.Parse).ToArray()))
        {
            var piece = new GridPoint(at[0], at[1]);
            // The neighbours are laid directly, without a purchase, so they land exactly where the
            // row puts them and are not moved to a seam.
            Coverings.Lay(engine, new Stretch(kind, name, side, piece, piece), [piece]);
        }

        Rooms.setEditMode(true);
        Run(kind == "Wall" ? Rooms.addPlacedWallObject(name, kind) : Rooms.addPlacedFloorObject(name, kind));
        Buy(x, y, x, y);
        Assert.True(engine.getIsoObject(laid).Exists());
    }

    /// <summary>
    /// A tile one cell off a seam is moved onto it, in x and y separately: 13 and 11 both become
    /// 12, 4 becomes 3. Two cells off it stays where it was put, as 9_10 does between the seams at
    /// 7 and 8.
    /// </summary>
    [Theory]
    [InlineData(13, 3, "12_3")]
    [InlineData(11, 9, "12_8")]
    [InlineData(6, 4, "7_3")]
    [InlineData(9, 10, "9_10")]
    public void A_tile_joins_on_to_the_seams_that_it_nearly_meets(int x, int y, string laid)
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        Buy(x, y, x, y);
        Assert.Equal([laid], Floor.getIsoParemetersList().Where(p => p.isoName == "Floor2").Select(p => p.isoID));
    }

    [Fact]
    public void A_purchase_that_was_not_made_leaves_the_room_and_the_work_on_it()
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        TapCell(20, 20);
        // A second tap on the same cell ends the stretch, which then has one piece.
        TapCell(20, 20);
        GameManager.instance.windowsGUI.Get<Buying>()!.close();
        // Nothing else was changed, so giving up the purchase also ends the editing.
        Assert.False(Rooms.inEditor);

        Rooms.setEditMode(true);
        Bring("Chair");
        PutDown(50, 50);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        TapCell(20, 20);
        TapCell(20, 20);
        GameManager.instance.windowsGUI.Get<Buying>()!.close();
        // With the chair put down there is unsaved work, and giving up the purchase must not throw
        // it away.
        Assert.True(Rooms.inEditor && Rooms.HasUnsavedChanges);
    }

    [Theory]
    [InlineData("stays")]
    [InlineData("rearranges")]
    [InlineData("changes room")]
    [InlineData("leaves")]
    public void What_was_paid_is_laid_in_its_own_room_whatever_the_buyer_does_meanwhile(string buyer)
    {
        Sell();
        (State["goldCoins"], State["diamonds"], State["locationID"]) = ("10", "10", "7");
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedWallObject("Wall1", "Wall"));
        TapCell(2, 8);
        TapCell(2, 8);
        Buying buying = GameManager.instance.windowsGUI.Get<Buying>()!;
        buying.buy();
        // The window is gone before the server answers, so the purchase has to remember by itself
        // what to lay and where.
        buying.close();
        switch (buyer)
        {
            case "rearranges":
                Rooms.setEditMode(true);
                // This change is not saved yet. It must not slip into the save that the covering
                // causes.
                Engine.getFurnitureController("10_20_0")!.deleteHandler();
                break;
            case "changes room":
                Rooms.clearRoom();
                RoomManager.currentRoom = 1;
                break;
            case "leaves":
                // The room no longer exists when the answer comes, so the piece has to be laid in
                // the stored interior instead.
                Scene.Destroy();
                break;
        }

        Frame.StepMany(5);
        Hear("""{"command":"successfulPurchase","diamonds":"9","goldCoins":"109"}""");
        Frame.StepMany(10);
        Json saved = SavedRoom;
        Json room = saved["interior"];
        // In each case room 0 is saved with the new piece and all four pieces of furniture, even
        // if the buyer is in room 1 or has just removed one.
        Assert.Equal(("0", "2_8_1", 4), (saved["roomNumber"].Text, room["Walls"].Names.Single(), room["Furniture"].Count));
        // The piece appears on the visible wall where the buyer is still in that room.
        Assert.Equal(buyer is "stays" or "rearranges", Walls.getIsoObject("2_8_1").Exists());
        Assert.Equal(buyer == "rearranges", Rooms.inEditor);
    }

    /// <summary>Which flags an answer has is up to the server, and it needn't tell the balance.</summary>
    [Theory]
    [InlineData("""{"command":"successfulPurchase","diamonds":"10","goldCoins":"9","updateConsumables":1,"thingsInventoryUnity":{}}""")]
    [InlineData("""{"command":"successfulPurchase","successfullyBuyedThing":1,"thingsInventoryUnity":{}}""")]
    public void An_answer_is_meant_for_the_only_purchase_that_is_open(string answer)
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedWallObject("Wall1", "Wall"));
        TapCell(2, 8);
        TapCell(2, 8);
        Asked.buy();
        // Closed before the answer, so the purchase can't be recognised by an open window.
        Asked.close();
        Frame.StepMany(2);
        Hear(answer);
        Frame.StepMany(3);
        Assert.Equal("2_8_1", Assert.Single(SavedRoom["interior"]["Walls"].Names));
    }

    [Fact]
    public void What_was_paid_is_laid_also_beside_a_purchase_that_was_refused_without_a_word()
    {
        Sell();
        (State["goldCoins"], State["diamonds"]) = ("10", "10");
        Buying refused = Buying.Ask("Potions", Price.Diamonds(1));
        refused.buy();
        refused.close();
        // The refused purchase has been waiting for eleven seconds by now and must not claim the
        // answer to the next one.
        Pass(11);
        Hear("""{"command":"updateClientTime","time":1}""");
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedWallObject("Wall1", "Wall"));
        TapCell(2, 8);
        TapCell(2, 8);
        Asked.buy();
        Frame.StepMany(2);
        // The balance fits the wallpaper: gold falls from 10 to 9, its price, while the diamonds
        // that the potion would have cost are still 10.
        Hear("""{"command":"successfulPurchase","diamonds":"10","goldCoins":"9","updateBuyedFurniture":1}""");
        Pass(4);
        Assert.Equal("2_8_1", Assert.Single(SavedRoom["interior"]["Walls"].Names));
    }

    /// <summary>Servers needn't tell more than that the money is gone.</summary>
    [Fact]
    public void What_was_paid_is_laid_though_the_line_with_the_answer_was_lost()
    {
        Sell();
        State["goldCoins"] = "10";
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedWallObject("Wall1", "Wall"));
        TapCell(2, 8);
        TapCell(2, 8);
        Asked.buy();
        // The line is down for a moment after the purchase has been sent, and no
        // successfulPurchase ever follows in this test.
        IsUnplugged = true;
        Pass(0.2);
        IsUnplugged = false;
        Pass(2);
        // Cleared so that the room found at the end was saved after the line came back.
        Sent.Clear();
        Json state = State.Clone();
        // One coin less than before, the price of the piece, is the sole sign that the purchase
        // went through.
        state["goldCoins"] = "9";
        Data(new Json { { "command", "initialization" }, { "initializationData", state } }.Write());
        Pass(1);
        Assert.Equal("2_8_1", Assert.Single(SavedRoom["interior"]["Walls"].Names));
    }

    [Fact]
    public void What_was_paid_before_the_game_ended_is_laid_when_the_state_tells_of_it()
    {
        Sell();
        State["goldCoins"] = "10";
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedWallObject("Wall1", "Wall"));
        TapCell(2, 8);
        TapCell(2, 13);
        Frame.StepMany(3);
        Buying buying = GameManager.instance.windowsGUI.Get<Buying>()!;
        Assert.Equal("2", Written(buying.goPanel!, "Price"));
        buying.buy();
        // The purchase message carries a note of what is to be laid. Here it comes back with the
        // state, as if the server had kept it.
        Json note = Sent[^1]["addit"].Clone();
        // Moved to room 1, the one room in the new state, to show that the number is taken from
        // the note.
        note["roomNumber"] = "1";
        var state = new Json
        {
            { "goldCoins", "8" },
            { "interiorUnity", new Json { { "1", State["interiorUnity"]["0"].Clone() } }.Write() },
            { "unlaidCoverings", Json.Array([note]) },
        };

        Scene.Destroy();
        Sent.Clear();
        // Emptied so that nothing is left over from the earlier session and the client has to work
        // from the state it receives.
        GameManager.initializationData = new Json();
        Data(new Json { { "command", "initialization" }, { "initializationData", state } }.Write());
        Frame.StepMany(10);
        Json saved = Sent.Last(message => message["command"].Text == "saveRoom");
        Assert.Equal(("1", 4), (saved["roomNumber"].Text, saved["interior"]["Furniture"].Count));
        // Both pieces of the stretch from 8 to 13 are laid, numbered from 0 in the order of
        // drawing.
        Assert.Equal(["2_8_1 0", "2_13_1 1"], saved["interior"]["Walls"].Select(piece => $"{piece["isoID"].Text} {piece["sort"].Text}"));
        Assert.Equal(saved["interior"].Write(), State["interiorUnity"]["1"].Write());
        // The note must go once it is used, or the same pieces would be laid again from it.
        Assert.False(State.Has("unlaidCoverings"));
    }

    [Fact]
    public void The_eraser_takes_the_tile_under_the_pointer_and_counts_with_the_next_save()
    {
        Sell();
        Rooms.setEditMode(true);
        Run(Rooms.addPlacedFloorObject("Floor2", "Floor"));
        Buy(9, 5, 9, 5);
        Sent.Clear();

        // The new one lies over a part of the old one.
        Rooms.setEditMode(true);
        // Cell 10, 6 lies under the new tile at 9_5 and the old one at 7_3. The eraser takes the
        // upper one first, and a second stroke takes the one below.
        TearOff(10, 6);
        Assert.Equal(["2_3", "7_3"], Floor.getIsoParemetersList().Select(p => p.isoID));
        TearOff(10, 6);
        Assert.Equal(["2_3"], Floor.getIsoParemetersList().Select(p => p.isoID));
        Assert.True(Rooms.inEditor);
        // Tearing off changes the room on screen but sends nothing until the player saves.
        Assert.DoesNotContain(Sent, message => message["command"].Text == "saveRoom");
        Tap("SaveRoom.crn");
        Assert.Equal(1, SavedRoom["interior"]["Floor"].Count);
    }

    private static IsoEngine Preview(string kind) =>
        World.Find(kind == "Wall" ? "isometryPreviewWalls" : "isometryPreviewFloor")!.Get<IsoEngine>()!;

    private void Sell()
    {
        Text("FurnitureShop", """{"Wall":{"Wall1":["G",1]},"Floor":{"Floor2":["D",0]}}""");
        Downloaded("FurnitureShop", "FurnitureShop.json");
        Sheet("BuyingWindow", ("BuyingWindow.png", 341, 450));
        // The property is found by its name as text, so renaming it breaks these tests at run time
        // and not when they are built.
        typeof(RoomManager).GetProperty("shop")!.SetValue(Rooms, AssetsManager.instance.getJSON("FurnitureShop"));
    }

    private Buying Buy(int x, int y, int toX, int toY)
    {
        TapCell(x, y);
        TapCell(toX, toY);
        // Fetched before the answer, since the window closes with it; the caller gets the closed
        // window to check its data.
        Buying buying = GameManager.instance.windowsGUI.Get<Buying>()!;
        Frame.StepMany(3);
        // Drops what editing has sent, so callers find the purchase and what follows from it.
        Sent.Clear();
        buying.buy();
        Hear("""{"command":"successfulPurchase"}""");
        Frame.StepMany(3);
        return buying;
    }
}
