/*
 * Drives the room through pointer input and checks what the player's avatar, the camera, the pets
 * and the windows do in answer. The constructor puts avatar 7 at cell (40, 40) of a home where 7
 * and 8 are present, so most expectations count from that cell. Tests usually let some time pass,
 * empty the log of sent messages, act, and then compare the log, the shared state or the cell
 * reached. Camera tests first widen the border so far that it can't hold the view back.
 */
using System.Numerics;
using System.Reflection;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class TapTests : RoomTest
{
    private readonly Player avatar;

    /// <summary>
    /// The location must be in the state before the avatar is created and placed. The frame and the
    /// clearing at the end keep messages from this setup out of the tests.
    /// </summary>
    public TapTests()
    {
        GameManager.instance.mainCamera.Object.Position = new Vector3(13.6f, 8, -100);
        State["locationID"] = "7";
        State["locationName"] = "Home";
        State["locationType"] = "room";
        State["locationData"] = Json.Parse("""{"id":{"7":1,"8":1},"position":{}}""");
        SceneObject thing = Templates.Create("Player/Player");
        avatar = thing.Get<Player>()!;
        Engine.addIso("7", "Player", "7", thing);
        Engine.setPositionPoint("7", 40, 40, 0);
        Frame.Step(0.03);
        Sent.Clear();
    }

    [Fact]
    public void A_tap_on_the_floor_sends_the_avatar_there_and_tells_the_others()
    {
        // From (40, 40) the path takes one diagonal step to (41, 41) and one straight step to (42,
        // 41). The message carries it as JSON text inside JSON, hence the escaped quotes.
        TapCell(42, 41);
        Assert.Equal(
            ["""{"command":"moving","x":42,"y":41,"path":"{\"0\":[41,41],\"1\":""" +
                """[42,41]}","locationID":"7","locationName":"Home","locationType":"room","orientation":1}"""],
            TakeSent());
        // The shared state holds the destination as soon as the walk is sent; the avatar's cell is
        // only compared after a second of walking.
        Assert.Equal("""{"x":42,"y":41,"orientation":1}""", State["locationData"]["position"]["7"].Write());
        Pass(1);
        Assert.Equal((42, 41), Cell("7"));
    }

    [Fact]
    public void While_the_room_is_arranged_a_tap_is_no_walk()
    {
        // Player 8 is still listed in the location, so edit mode is refused with a single notice.
        // Once 8 is removed, the same call succeeds.
        Rooms.setEditMode(true);
        Assert.Equal((false, "To edit the room please guide guests"), (Rooms.inEditor, Assert.Single(Told)));
        State["locationData"]["id"].Remove("8");
        Rooms.setEditMode(true);
        Sent.Clear();
        TapCell(42, 41);
        Assert.Empty(TakeSent());
        Rooms.setEditMode(false);
        // Leaving edit mode gets half a second to settle, and the log is emptied again, so the
        // single message at the end can only come from the last tap.
        Pass(0.5);
        Sent.Clear();
        TapCell(42, 41);
        Assert.Single(TakeSent());
    }

    [Fact]
    public void A_tap_on_a_stool_sits_the_avatar_down()
    {
        Item("Stool", "Stool1", 2, 2);
        Put("Stool", "Stool1", "42_44_0", 42, 44);
        Pass(0.3);
        Sent.Clear();
        BoxCollider seat = Engine.getFurnitureController("42_44_0")!.boxCollider2D!;
        // Half the collider's offset gives a point between the object's position and the middle of
        // its collider, and the click goes there.
        Click(GameManager.instance.mainCamera.ToScreen(seat.Object.Position.AsVector2() + (seat.Offset * 0.5f)));
        Assert.Equal(("actionOnFurniture", "42_44_0"), (Sent[0]["command"].Text, Sent[0]["actionID"].Text));
    }

    [Fact]
    public void Through_the_air_around_a_plant_a_tap_reaches_the_stool_behind_it_or_the_floor()
    {
        Item("Stool", "Stool1", 2, 2);
        Item("Vase", "Vase1", 1, 1);
        Put("Stool", "Stool1", "stool", 20, 10);
        Put("Vase", "Vase1", "plant", 21, 11);
        Pass(0.3);
        Sent.Clear();
        BoxCollider plant = Engine.getFurnitureController("plant")!.boxCollider2D!;
        // The point aimed at is the middle of the plant's collider, which the test treats as empty
        // air around the picture. Both clicks use this same point, and only the stool behind it
        // goes away in between.
        Vector2 air = GameManager.instance.mainCamera.ToScreen(plant.Object.ToWorld(plant.Offset));
        Click(air);
        Engine.destroyFurnitureIso("stool");
        Pass(0.5);
        Click(air);
        // The first click starts the stool's action. With the stool gone, the second falls through
        // to the floor, so the running action is cancelled before the walk is sent.
        Assert.Equal(["actionOnFurniture", "cancelAction", "moving"], SentCommands);
    }

    [Fact]
    public void Where_no_way_leads_the_avatar_says_so()
    {
        // Column 50 is closed from row 0 to 83, the whole height of the 84-row grid, so nothing
        // leads from x = 40 to x = 60. No message goes out, and the refusal appears as text on the
        // avatar.
        Engine.setWalkableRange(50, 0, 50, 83, false);
        TapCell(60, 40);
        Assert.Empty(TakeSent());
        Assert.NotEmpty(avatar.Object.GetAll<WorldText>());
    }

    [Theory]
    [InlineData("LumkoHome")]
    [InlineData("job")]
    public void Some_walks_are_nobody_elses_business(string kind)
    {
        State["locationType"] = kind;
        TapCell(42, 40);
        Assert.Empty(TakeSent());
        Pass(1);
        // Both kinds stay silent towards others, but only on a job does the avatar walk to (42,
        // 40); in the other place it remains at (40, 40).
        Assert.Equal(kind == "job" ? (42, 40) : (40, 40), Cell("7"));
    }

    [Fact]
    public void A_drag_is_no_tap_but_the_next_click_is_one()
    {
        Vector2 at = ScreenOf(44, 40);
        Feed(at, true);
        // Moving 30 pixels with the button down makes this a drag, so the release doesn't count as
        // a tap. The later tap proves that the drag leaves no state behind that would swallow the
        // next click.
        Feed(at + new Vector2(30, 0), true);
        Feed(at + new Vector2(30, 0), false);
        Pass(0.5);
        Assert.Equal((40, 40), Cell("7"));
        TapCell(42, 40);
        Pass(1);
        Assert.Equal((42, 40), Cell("7"));
    }

    /// <summary>What lies under the pointer stays there, and no notch leads beyond the limits.</summary>
    [Fact]
    public void The_wheel_brings_the_place_under_the_pointer_closer()
    {
        GameManager.instance.MoveCamera!.setBorder(-100000, -100000, 100000, 100000);
        Camera camera = GameManager.instance.mainCamera;
        float far = camera.Size;
        Vector2 pointer = ScreenOf(46, 40);
        Vector2 place = camera.ToWorld(pointer);
        Roll(2);
        // Two notches shrink the view to between 70 and 80 percent of its size, while the world
        // point under the pointer stays within 0.01 of its place.
        Assert.InRange(camera.Size, far * 0.7f, far * 0.8f);
        Assert.True(Vector2.Distance(place, camera.ToWorld(pointer)) < 0.01f);
        Roll(40);
        // Forty notches are far more than needed and stop at exactly half the starting size, the
        // closest view allowed.
        Assert.Equal(far / 2, camera.Size);

        // A window over the whole screen takes the wheel, so the size stays put until the window
        // is destroyed; then the same roll goes back to the starting size and no further.
        GameManager.instance.windowsGUI.Plain("window", Color.White, default, (1280, 800));
        Roll(-40);
        Assert.Equal(far / 2, camera.Size);
        Find("window").Destroy();
        Roll(-40);
        Assert.Equal(far, camera.Size);

        void Roll(float notches)
        {
            Input.Feed(new InputFrame { Pointer = pointer, Wheel = notches });
            Frame.Step(0.03);
            // The wheel is fed for one frame only and then set back to none, so the two seconds
            // that follow let the zoom settle without adding notches.
            Input.Feed(new InputFrame { Pointer = pointer });
            Pass(2);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_view_is_dragged_by_the_place_and_not_by_a_window(bool isWindow)
    {
        GameManager.instance.MoveCamera!.setBorder(-100000, -100000, 100000, 100000);
        if (isWindow)
        {
            GameManager.instance.windowsGUI.Plain("window", Color.White, default, (1280, 800));
        }

        Vector3 view = GameManager.instance.mainCamera.Object.Position;
        Vector2 at = ScreenOf(46, 40);
        Feed(at, true);
        Feed(at + new Vector2(30, 0), true);
        Feed(at + new Vector2(60, 0), true);
        // With the window in front the view must be unchanged, and without it the view must have
        // moved, so one comparison against the flag covers both cases.
        Assert.Equal(isWindow, view == GameManager.instance.mainCamera.Object.Position);
    }

    /// <summary>Somebody changes rooms, and drags the view before their avatar is there.</summary>
    [Fact]
    public void A_drag_goes_on_from_what_is_held_when_the_view_moves_meanwhile()
    {
        GameManager.instance.MoveCamera!.setBorder(-100000, -100000, 100000, 100000);
        Camera camera = GameManager.instance.mainCamera;
        Vector2 at = ScreenOf(46, 40);
        Vector2 held = camera.ToWorld(at);
        Feed(at, true);
        Feed(at + new Vector2(30, 0), true);
        // The view is moved by other means in the middle of the drag. The next pointer move must
        // bring the point held at the press back under the pointer, not merely add the last 30
        // pixels to the new view.
        GameManager.instance.MoveCamera.Welcome(held + new Vector2(20, 0));
        Feed(at + new Vector2(60, 0), true);
        Assert.True(Vector2.Distance(held, camera.ToWorld(at + new Vector2(60, 0))) < 0.01f);
    }

    [Fact]
    public void The_view_and_the_taps_rest_for_the_chat()
    {
        GameManager.instance.MoveCamera!.setBorder(-100000, -100000, 100000, 100000);
        // This click on the avatar's own cell comes before the view is recorded, so anything it
        // changes is already part of the expected result.
        Click(ScreenOf(40, 40));
        Vector3 view = GameManager.instance.mainCamera.Object.Position;
        Vector2 at = ScreenOf(46, 40);
        // The pointer is over the chat only at the press. The later moves happen outside it, yet
        // the whole gesture must still leave the view alone.
        Chat.isMouseOver = true;
        Feed(at, true);
        Chat.isMouseOver = false;
        Feed(at + new Vector2(30, 0), true);
        Feed(at + new Vector2(30, 0), false);

        // Reflection can write the property even if its setter isn't accessible here, and nameof
        // lets the compiler check the name.
        typeof(GUIManager).GetProperty(nameof(Gui.mobileChat), BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!
            .SetValue(Gui, MobileChat.Create());
        Gui.ToggleChat();
        Click(at);
        Feed(at, true);
        Feed(at + new Vector2(30, 0), true);
        Pass(0.5);
        Assert.Equal(((40, 40), view), (Cell("7"), GameManager.instance.mainCamera.Object.Position));
    }

    [Fact]
    public void Pets_follow_on_a_walk_and_stroll_at_home()
    {
        State["pets"] = Json.Parse("""{"0":{"isWalking":"y"},"1":{"isWalking":"y"},"2":{"isWalking":"n"}}""");
        foreach (string index in (string[])["0", "1", "2"])
        {
            SceneObject pet = Templates.Create("Pets/Anthro/AnthroPet");
            Engine.addIso("", "Pet", $"Pet_{index}_7", pet);
            Engine.setPositionPoint($"Pet_{index}_7", 40, 44, 0);
        }

        // Only pets marked "y" follow. Around the target (45, 45) pet 0 ends at (47, 43) and pet 1
        // at (49, 41), two more cells along each axis, while pet 2 stays at (40, 44).
        Actions.movePets(45, 45, 1);
        Assert.Equal(["Pet_0_7", "Pet_1_7"], Sent.Select(message => message["petID"].Text));
        Pass(2);
        Assert.Equal(((47, 43), (49, 41), (40, 44)), (Cell("Pet_0_7"), Cell("Pet_1_7"), Cell("Pet_2_7")));

        // They begin to stroll when their owner comes home.
        Sent.Clear();
        // Adding another manager component stands for the owner's arrival, because a newly added
        // one starts the strolls.
        Engine.Object.Add<ActionsManager>();
        Pass(21);
        Assert.All(Sent, message =>
            Assert.Equal(("movingPet", "Pet_2_7", "2"), (message["command"].Text, message["petID"].Text, message["petIndex"].Text)));
        // The check on all messages would also pass on an empty log, so this one makes sure that
        // exactly one stroll was sent.
        Assert.Single(Sent);
        // The pet needs time to arrive before its orientation can match the one announced in the
        // message.
        Pass(8);
        Assert.Equal(Sent[0].IntOf("orientation"), Engine.getIsoParameters("Pet_2_7")!.orientation);

        // Whoever comes back from another room finds it there.
        Json kept = State["locationData"]["petsPositionData"]["2"];
        Assert.Equal((Sent[0]["x"].Int, Sent[0]["y"].Int), (kept["x"].Int, kept["y"].Int));
    }

    [Fact]
    public void Ending_an_action_frees_its_spot_unless_it_is_somebody_elses()
    {
        // Both players hold records for the same sofa spot, but only 7 is marked as being in
        // action there.
        Actions.actionsIDPool["8"] = OnSofa("8");
        Actions.actionsIDPool["7"] = OnSofa("7");
        Actions.actionsIDPool["7"].Destination = new GridPoint(34, 21);
        Actions.inActionIDPool["7"] = "34_21_Sofa";
        Assert.True(Actions.inAction("7"));
        Actions.cancelAction("7");
        // The repeated call must do nothing: the log below holds one cancelAction, not two.
        Actions.cancelAction("7");
        Assert.False(Actions.inAction("7"));
        // The spot still belongs to 8 after 7 has left it, so cancelling may free a spot only for
        // the player who holds it.
        Assert.Equal("8", Actions.busyActionsIDPool["34_21_Sofa"]);
        Assert.Equal(["""{"command":"cancelAction","locationID":"7","locationName":"Home","locationType":"room"}"""], TakeSent());

        static ActionRecord OnSofa(string player) =>
            new() { actionID = "34_21_Sofa", playerID = player, isoName = "Sofa1", isoTag = "Sofa", destPlayerOrientation = 1 };
    }

    [Fact]
    public void Furniture_under_the_pointer_tells_how_long_its_skill_waits_and_the_wait_can_be_bought()
    {
        Sheet("SkillTimer", ("SkillTimer1.png", 40, 40), ("SkillTimer19.png", 40, 40));
        Item("Bookcase", "Bookcase1", 3, 3);
        State["currentProfessionUnity"] = "cook";
        // With the timestamp 9000 ahead of the game's clock, the face must show SkillTimer19.png,
        // one of the two pictures supplied above.
        State["skillsTimestamp"] = GameManager.instance.m_time + 9000;
        FurnitureController shelf = Put("Bookcase", "Bookcase1", "shelf", 30, 30);
        // The pointer only hovers here, with the button up, and that alone brings up the clock. It
        // is then found as the first part of the shelf with a circle collider.
        Feed(MiddleOf(shelf.spriteRendererDict["Bookcase.png"]), false);
        SpriteRenderer face = shelf.Object.Tree().First(part => part.Get<CircleCollider>() is not null).Get<SpriteRenderer>()!;
        Assert.Equal("SkillTimer19.png", face.Sprite!.Name);

        // A click that was under way when the clock sprang up is meant for the shelf.
        Click(MiddleOf(face));
        Assert.Equal("Bookcase", Actions.actionsIDPool["7"].isoTag);
        Assert.Null(GameManager.instance.windowsGUI.Get<Buying>());
        // After a second the clock takes clicks itself, so the same point that just started the
        // bookcase's action now opens the purchase.
        Pass(1);
        Click(MiddleOf(face));
        Assert.Equal("SkillTime", GameManager.instance.windowsGUI.Get<Buying>()?.typeOfPurchase);
        Feed(ScreenOf(45, 45), false);
        Assert.False(face.IsAlive);
    }

    /// <summary>It often hangs in the air beside the wood, or before a teapot.</summary>
    [Fact]
    public void The_star_of_a_skill_names_it_and_leads_to_its_furniture()
    {
        Sheet("GetSkill", ("GetSkill.png", 30, 30), ("GetSkill_0.png", 30, 30));
        Item("Bookcase", "Bookcase1", 3, 3);
        State["locationType"] = "room";
        State["currentProfessionUnity"] = "cook";
        FurnitureController shelf = Put("Bookcase", "Bookcase1", "shelf", 30, 30);
        // Without the bookcase's own collider, hover and click can only be caught by the star,
        // which proves that the star leads to the furniture by itself.
        shelf.spriteRendererDict["Bookcase.png"].Object.Get<BoxCollider>()!.Destroy();
        Vector2 star = MiddleOf(shelf.spriteRendererDict["GetSkill"]);
        Feed(star, false);
        Assert.NotEmpty(shelf.Object.GetAll<SkillSign>());
        Click(star);
        Assert.Equal("Bookcase", Actions.actionsIDPool["7"].isoTag);
    }

    /// <summary>People and things that are there for one window: by their tag, or by their name.</summary>
    [Theory]
    [InlineData("Booth", "booth", "ZooManagement")]
    [InlineData("Mailbox", "box", "Mailbox")]
    [InlineData("", "FindTwoNPC", "FindTwoGame")]
    [InlineData("", "WitchMarket", "PotionsShop")]
    [InlineData("", "FisherNPC", "FishingShop")]
    [InlineData("", "ToyMachineGold", "ToyMachine G")]
    [InlineData("", "ToyMachineDiamonds", "ToyMachine D")]
    [InlineData("NPCShop", "AquaParkNPC", "AquaParkShop")]
    [InlineData("NPCShop", "EventSellerNPC", "EventUniversalShop")]
    [InlineData("NPCShop", "EventExchangeNPC1", "EventUniversalExchangeValute")]
    [InlineData("NPCShop", "EventExchangeNPC2", "EventUniversalShop")]
    [InlineData("NPCShop", "Witch1", "HalloweenExchange")]
    [InlineData("NPCShop", "Witch2", "HalloweenShop")]
    public void A_tap_on_somebody_who_sells_opens_their_window(string tag, string name, string window)
    {
        // The object is handed straight to the manager, so this covers the choice by tag or name
        // and not the search under the pointer.
        Actions.Tap(new SceneObject(name, Scene) { Tag = tag });
        GameWindow opened = Opened<GameWindow>()!;
        // The mode is added only for a toy machine, because OfType drops the null that other
        // windows give. A toy machine in mode G reads "ToyMachine G", a mailbox just "Mailbox".
        Assert.Equal(window, string.Join(' ', new[] { opened.GetType().Name, (opened as ToyMachine)?.mode }.OfType<string>()));
    }

    [Fact]
    public void At_somebody_elses_home_the_mailbox_stays_closed()
    {
        // The avatar's id is 7, so location 8 is somebody else's home; in location 7 the same tap
        // opens the mailbox.
        State["locationID"] = "8";
        Actions.Tap(new SceneObject("box", Scene) { Tag = "Mailbox" });
        Assert.Null(Opened<GameWindow>());
    }

    private static Vector2 MiddleOf(Drawable picture)
    {
        (Vector2 from, Vector2 to) = picture.LocalBounds;
        return GameManager.instance.mainCamera.ToScreen(picture.Object.ToWorld((from + to) / 2));
    }

    private void TapCell(int x, int y) => Click(ScreenOf(x, y));
}
