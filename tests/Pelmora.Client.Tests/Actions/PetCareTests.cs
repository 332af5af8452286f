/*
 * Runs pet care from start to finish on a simulated client: a test orders an action, lets the
 * actor arrive, lets time pass, then compares cells, animation, clothing and sent messages. The
 * constructor gives every test the same start, with the pet of player "7" at (45, 45) and its data
 * in State. That data and the fields of the pet object (sick, dirty, m_clothes) are separate, so a
 * test that needs an ill or dirty pet sets the fields, and the status too where the outcome
 * depends on it. Commands() reports only what was sent since it was last read, so its calls split
 * a test into stages.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Acting;

public sealed class PetCareTests : ActionTest
{
    /// <summary>
    /// The id is built as Pet, the pet's index, then its owner's id, which is why the pet of player
    /// "8" is Pet_0_8 further down.
    /// </summary>
    private const string PetID = "Pet_0_7";

    private readonly AnthroPet pet;

    public PetCareTests()
    {
        pet = ComePet("7", "0", 45, 45);
        // The skills cover three cases: "jump" is still resting from its last lesson, "lay" at
        // level 6 is mastered, and "sit" has no entry, so it can be learnt from nothing. Changing
        // these values changes what the training tests prove.
        State["pets"] = Json.Parse(
            """{"0":{"isWalking":"n","skills":{"jump":{"time":1700000000,"level":3},"lay":{"time":0,"level":6}},"status":""" +
            """{"walkingCount":0,"isSick":"n"},"look":{}}}""");
        // There is one portion of food and one soap but no pill, so tests that cure the pet must
        // add "pillPet" themselves.
        State["thingsInventoryUnity"] = Json.Parse("""{"petFood2":1,"soapPet":1}""");
        Frame.Step(0.03);
    }

    [Fact]
    public void A_following_pet_stays_behind_its_owner_at_a_hug()
    {
        // The pet only follows while isWalking is "y"; the constructor leaves it at "n".
        State["pets"]["0"]["isWalking"] = "y";
        Actions.setActionOnOtherPlayer("7", "8", "hug");
        Arrive("7");
        Pass(2);

        // Across the screen, the owner stands between the two.
        Assert.True((Across(PetID) - Across("7")) * (Across("8") - Across("7")) < 0);

        // On the isometric grid, X - Y grows towards one side of the screen. The product above is
        // negative only when pet and partner lie on opposite sides of the owner; on the same side
        // both differences have the same sign and it is positive.
        int Across(string id) => Cell(id).X - Cell(id).Y;
    }

    /// <summary>Elsewhere it may have strolled on by the time of the hug.</summary>
    [Fact]
    public void Of_a_pet_that_makes_room_for_a_visitor_the_others_are_told()
    {
        // Turned to 1, the owner has its partner's place at X + 2, Y - 2. With the owner at (40,
        // 40) that is (42, 38), exactly where the next line puts the pet, so the pet has to give
        // way.
        Engine.rotateIso("7", 1);
        Engine.setPositionPoint(PetID, Cell("7").X + 2, Cell("7").Y - 2, 0);
        Actions.setActionOnOtherPlayer("8", "7", "hug");
        Arrive("8");
        Pass(2);
        Json told = Assert.Single(Sent, static message => message["command"].Text == "movingPet");
        // The message must name the cell where the pet really ends up, or the other clients would
        // show it somewhere else.
        Assert.Equal((PetID, Cell(PetID)), (told["petID"].Text, (told["x"].Int, told["y"].Int)));
        Assert.NotEqual((Cell("7").X + 2, Cell("7").Y - 2), Cell(PetID));
    }

    /// <summary>A trick that rests from the last time is shown, but not learnt; a mastered one needs no food.</summary>
    [Theory]
    [InlineData("sit", true, "sit", "setPosition actionOnPet trainingPet")]
    [InlineData("jump", true, "jump", "setPosition actionOnPet")]
    [InlineData("lay", false, "lay", "setPosition actionOnPet")]
    [InlineData("givePaw", false, "stay", "actionOnPlayer")]
    [InlineData("stroke", false, "stroke", "setPosition actionOnPet")]
    public void Pets_learn_with_food_and_patience(string action, bool hasFood, string movement, string commands)
    {
        // Without food an unlearnt trick such as "givePaw" gets no further than the owner's own
        // gesture: the pet stays as it is and only actionOnPlayer is sent. The mastered "lay"
        // still works.
        if (!hasFood)
        {
            State["thingsInventoryUnity"].Remove("petFood2");
        }

        Actions.setActionOnPet("7", PetID, "0", action);
        Arrive("7");
        Pass(0.2);
        // A seated pet may already have passed from "sit" into "sitBreathe" after 0.2 seconds, so
        // both count as "sit". A trainingPet message is the sign that the trick was learnt and not
        // merely shown.
        Assert.Equal((movement, commands), (pet.animState == "sitBreathe" ? "sit" : pet.animState, Commands()));
        Pass(3.2);
        Assert.Equal("stay", pet.animState);
    }

    /// <summary>A pet that looks at a guest or a wardrobe turns to whoever comes to care for it, if there is room.</summary>
    [Theory]
    [InlineData(47, 43, 0, 0, -1, 43, 47)]
    [InlineData(47, 43, 42, 46, 1, 47, 43)]
    [InlineData(50, 40, 0, 0, 1, 47, 43)]
    [InlineData(50, 40, 46, 42, -1, 43, 47)]
    [InlineData(50, 40, 44, 42, -1, 43, 47)]
    [InlineData(43, 47, 46, 42, -1, 43, 47)]
    public void A_pet_turns_to_where_there_is_room_beside_it(
        int guestX, int guestY, int wardrobeX, int wardrobeY, int facing, int toX, int toY)
    {
        // The pet at (45, 45) has two places beside it: (47, 43) when it faces 1 and (43, 47) when
        // it faces -1. A guest makes it turn only if the other place is free: with the guest at
        // (47, 43) it turns to -1, but with a wardrobe at (42, 46) as well it faces 1 and the
        // owner shares the guest's cell.
        Engine.setPositionPoint("8", guestX, guestY, 0);
        Furnish("Wardrobe", wardrobeX, wardrobeY);
        Actions.setActionOnPet("7", PetID, "0", "stroke");
        Arrive("7");
        Assert.Equal((facing, (toX, toY)), (Engine.getIsoParameters(PetID)!.orientation, Cell("7")));
    }

    /// <summary>It comes to the nearest place where the two can face each other, wherever its owner is.</summary>
    [Theory]
    [InlineData(40, 40)]
    [InlineData(46, 46)]
    [InlineData(45, 45)]
    public void A_pet_with_something_on_either_side_comes_out(int ownX, int ownY)
    {
        Engine.setPositionPoint("7", ownX, ownY, 0);
        // The two blocked squares cover (47, 43) and (43, 47), the only places from which the pet
        // could be stroked at (45, 45), so it has to leave its cell.
        Engine.setWalkableRange(46, 40, 50, 44, false);
        Engine.setWalkableRange(40, 46, 44, 50, false);
        Actions.setActionOnPet("7", PetID, "0", "stroke");
        Arrive("7");
        Pass(2);
        (int x, int y) = Cell(PetID);
        int facing = Engine.getIsoParameters("7")!.orientation;
        Assert.NotEqual((45, 45), (x, y));
        // Owner and pet must face opposite ways, two cells apart on each axis. If the owner faces
        // 1 and the pet stands at (x, y), the owner is at (x - 2, y + 2).
        Assert.Equal(("stroke", -facing, (x - (2 * facing), y + (2 * facing))),
            (pet.animState, Engine.getIsoParameters(PetID)!.orientation, Cell("7")));
        // The pet's move is announced first, so that the others have it in its new place before
        // the owner takes up a position beside it.
        Assert.Equal("movingPet setPosition actionOnPet", Commands());
    }

    [Fact]
    public void Of_a_pet_that_is_shut_in_the_player_is_told()
    {
        // The order matters: the whole square is closed first, then the pet's own cell is opened
        // again. The pet can stand there but has no way out, and nobody can get near.
        Engine.setWalkableRange(43, 43, 47, 47, false);
        Engine.setWalkableRange(45, 45, 45, 45, true);
        Actions.setActionOnPet("7", PetID, "0", "stroke");
        Pass(2);
        // Nothing is sent and the owner does not take a step, because the lack of a place is
        // noticed before the walk begins.
        Assert.Equal(((45, 45), (40, 40), ""), (Cell(PetID), Cell("7"), Commands()));
    }

    /// <summary>Somebody may have stood in the way there who has gone on here, or the other way round.</summary>
    [Theory]
    [InlineData(43, 47, 50, 40)]
    [InlineData(47, 43, 47, 43)]
    [InlineData(47, 43, 50, 40, "Pet_5_7")]
    public void Others_come_to_a_pet_from_the_side_that_their_own_client_tells(int x, int y, int ownX, int ownY, string petID = PetID)
    {
        // In the second case player "7" stands on the very cell that the message names, and "8"
        // must still end there. The third case names a pet that this test never creates, so the
        // told x and y have to be enough on their own.
        Engine.setPositionPoint("7", ownX, ownY, 0);
        AnswerMultiplayer(
            $$"""{"command":"actionOnPet","id":"8","actionID":"{{petID}}","petIndex":"0","action":"stroke","orientation":1,"""
            + $"\"x\":{x},\"y\":{y}}}");
        Frame.Step(0.01);
        Arrive("8");
        Pass(2);
        Assert.Equal((x, y), Cell("8"));
    }

    [Fact]
    public void A_pet_can_fall_ill_again_after_its_cure()
    {
        // Illness is set in both the pet object and its status, and the cure must clear both, as
        // the check of record.IsSick and pet.sick shows.
        Json status = State["pets"]["0"]["status"];
        (pet.sick, status["isSick"], status["sickCount"], State["thingsInventoryUnity"]["pillPet"]) = ("y", "y", 4, 1);
        Actions.setActionOnPet("7", PetID, "0", "vet");
        Arrive("7");
        PetRecord record = Pets.Find("0")!;
        Assert.Equal((false, "n"), (record.IsSick, pet.sick));
        // The walks are counted on from 3 after the cure. The pet must still be well after one,
        // two and three homecomings, and ill after the fourth.
        status["walkingCount"] = 3;
        for (int homecoming = 0; homecoming < 4; homecoming++)
        {
            Assert.False(record.IsSick);
            record.ComeHome();
        }

        Assert.True(record.IsSick);
    }

    /// <summary>
    /// The pet is dirty and ill at once, and the refusal must name the bath, not the illness.
    /// </summary>
    [Fact]
    public void A_dirty_pet_wants_to_be_washed_first()
    {
        (pet.dirty, pet.sick) = ("y", "y");
        pet.m_clothes["Dirt"] = ["Dirt", "0"];
        State["pets"]["0"]["status"]["walkingCount"] = 4;
        Actions.setActionOnPet("7", PetID, "0", "stroke");
        Arrive("7");
        Assert.Equal("sit", pet.animState);
        Assert.Contains(Me.Object.GetAll<WorldText>(), part => part.Text == "PetNeedsBath");
        Actions.setActionOnPet("7", PetID, "0", "cleaning");
        Arrive("7");
        Assert.Equal(("n", 0), (pet.dirty, State["pets"]["0"]["status"]["walkingCount"].Int));
        // The list covers both visits. The refused one ends in no care at all, and the wash brings
        // no second setPosition, as the owner already stands beside the pet.
        Assert.Equal("setPosition actionOnPet cancelAction cleaningPet actionOnPet", Commands());

        // The foam goes with the washing, and the dirt with the foam.
        Assert.Equal(["Cleaning", "Dirt"], pet.m_clothes.Keys.Order());
        Pass(4);
        Assert.Empty(pet.m_clothes);
    }

    /// <summary>Whoever comes later sees it as its health and its dirt are.</summary>
    [Theory]
    [InlineData("n", "stroke", "stay", true)]
    [InlineData("y", "stroke", "sit", true)]
    [InlineData("y", "cleaning", "sit", false)]
    [InlineData("y", "vet", "stay", true)]
    public void A_dirty_pet_waits_as_it_did_before_somebody_came(string sick, string action, string waits, bool isDirty)
    {
        // The pill is needed for the "vet" case only. That case ends with the pet standing but
        // still dirty, whereas washing removes the dirt and leaves an ill pet sitting.
        State["thingsInventoryUnity"]["pillPet"] = 1;
        (pet.sick, pet.dirty, pet.m_clothes["Dirt"]) = (sick, "y", ["Dirt", "0"]);
        Actions.setActionOnPet("7", PetID, "0", action);
        Arrive("7");
        Pass(6);
        // Dropping "Breathe" makes "sitBreathe" count as "sit", so the result does not hang on
        // which of the two is playing.
        Assert.Equal((waits, isDirty), (pet.animState.Replace("Breathe", ""), pet.m_clothes.ContainsKey("Dirt")));
    }

    [Fact]
    public void Two_who_come_at_once_to_a_pet_that_wants_neither_do_not_stand_on_each_other()
    {
        pet.dirty = "y";
        Actions.setActionOnPet("7", PetID, "0", "stroke");
        Arrive("7");
        // The cell is noted before "8" sets out, since "7" has to move off it; read later, it
        // would give the new place. "8" is sent there with the same facing, as another client
        // would tell it.
        GridPoint taken = new(Cell("7").X, Cell("7").Y);
        Actions.setActionOnPet("8", PetID, "0", "stroke", (taken, Engine.getIsoParameters("7")!.orientation));
        Arrive("8");
        Pass(4);
        Assert.Equal((taken.X, taken.Y), Cell("8"));
        Assert.NotEqual(Cell("8"), Cell("7"));
    }

    [Fact]
    public void A_guest_whom_a_pet_refuses_keeps_its_owner_neither_from_going_on_with_it_nor_from_washing_it()
    {
        pet.dirty = "y";
        State["pets"]["0"]["isWalking"] = "y";
        Actions.setActionOnPet("8", PetID, "0", "stroke", (new GridPoint(47, 43), -1));
        Arrive("8");
        // The refused guest must not keep hold of the pet: it follows its owner at once, and the
        // only message is the one about its move.
        Actions.movePets(46, 50, -1);
        Assert.Equal("movingPet", Commands());
        Pass(1.5);
        Actions.setActionOnPet("7", PetID, "0", "cleaning");
        Arrive("7");
        Assert.Equal("n", pet.dirty);
    }

    /// <summary>Everything else is there.</summary>
    [Theory]
    [InlineData("sit", "petFood2", "IHaveNoFoodAtAll")]
    [InlineData("cleaning", "soapPet", "IHaveNoSoap")]
    [InlineData("vet", "pillPet", "IHaveNoPill")]
    public void Without_the_right_thing_the_owner_says_what_is_missing(string action, string thing, string words)
    {
        State["thingsInventoryUnity"]["pillPet"] = 1;
        State["thingsInventoryUnity"].Remove(thing);
        Actions.setActionOnPet("7", PetID, "0", action);
        // There is no arrival here: the missing thing is noticed when the action is ordered, so
        // the owner stays put and no actionOnPet goes out.
        Assert.Equal(("iDontHave", "actionOnPlayer"), (Me.animState, Commands()));
        Assert.Contains(Me.Object.GetAll<WorldText>(), part => part.Text == words);
    }

    /// <summary>What is done with it; its health; then the signs that it shows.</summary>
    [Theory]
    [InlineData("jump", "n", "4.png Happy.png")]
    [InlineData("stroke", "n", "Happy.png")]
    [InlineData("stroke", "y", "Sick.png")]
    public void A_pet_shows_how_far_it_has_learnt_and_how_it_feels(string action, string sick, string signs)
    {
        // A time of 0 ends the rest that the constructor gave "jump", so the trick is learnt and
        // its level goes from 3 to 4, which is the 4.png expected. The neighbouring pictures are
        // in the sheet so that a level off by one would show.
        State["pets"]["0"]["skills"]["jump"]["time"] = 0;
        Sheet("ProgressPet", ("0.png", 9, 9), ("3.png", 9, 9), ("4.png", 9, 9), ("5.png", 9, 9));
        Sheet("EmotionsPet", ("Happy.png", 9, 9), ("Sad.png", 9, 9), ("Sick.png", 9, 9));
        pet.sick = sick;
        Actions.setActionOnPet("7", PetID, "0", action);
        Arrive("7");
        Pass(3.5);
        Assert.Equal(signs, Signs());
        Pass(5.5);
        Assert.Equal("", Signs());

        // Hidden signs stay in the tree, hence the test for IsActive; parts without a sprite drop
        // out through OfType.
        string Signs() => string.Join(' ', pet.Object.Tree()
            .Where(part => part is { IsActive: true, Name: "progress" or "emotion" })
            .Select(part => part.Get<SpriteRenderer>()?.Sprite?.Name).OfType<string>());
    }

    [Fact]
    public void A_pet_that_is_at_home_wears_its_new_clothes_as_soon_as_they_are_saved()
    {
        State["buyedPetsClothes"] = Json.Parse("""{"Hat":{"H1":{"index":1,"quantity":1} } }""");
        Open<ZooClothesInventory>();
        Mouse.Tap(Find(Find("pages"), "0"));
        // Choosing the clothes changes nothing on the pet outside; only saving does.
        Assert.Empty(pet.m_clothes);
        Tap("save");
        Pass(0.2);
        Assert.Equal(["H1", "0"], pet.m_clothes["Hat"]);
    }

    [Theory]
    [InlineData("n", "movingPet")]
    [InlineData("y", "")]
    public void Only_a_pet_that_is_well_follows_its_owner(string sick, string commands)
    {
        State["pets"]["0"]["isWalking"] = "y";
        pet.sick = sick;
        Actions.movePets(60, 60, 1);
        // Taken before time passes, so that it is the message sent by the order itself. An ill pet
        // sends none and this stays null.
        Json? told = Sent.FirstOrDefault();
        Assert.Equal(commands, Commands());
        Pass(6);
        Assert.Equal((sick == "y", sick == "y" ? "sitBreathe" : "stay"), (Cell(PetID) == (45, 45), pet.animState));
        if (told is not null)
        {
            // The others see it go the same way.
            Json last = Json.Parse(told["path"].Text).Last();
            Assert.Equal(Cell(PetID), (last[0].Int, last[1].Int));
        }
    }

    /// <summary>Another player has come to it first, or it has gone on.</summary>
    [Theory]
    [InlineData(false, "PetIsBusy", "")]
    [InlineData(true, "PetWalkedOff", "setPosition actionOnPet cancelAction")]
    public void Who_comes_too_late_for_a_pet_is_told_why(bool hasGone, string words, string commands)
    {
        if (!hasGone)
        {
            Actions.setActionOnPet("8", PetID, "0", "stroke", (new GridPoint(47, 43), -1));
            Arrive("8");
        }

        Actions.setActionOnPet("7", PetID, "0", "stroke");
        if (hasGone)
        {
            // The pet is moved only after the owner has set out for its old cell. The loss is then
            // noticed on arrival, which is why messages were already sent and a cancelAction
            // follows.
            Engine.setPositionPoint(PetID, 60, 60, 0);
        }

        Arrive("7");
        // No entry may be left in the pool for "7", whichever way the attempt failed.
        Assert.Equal((commands, false), (Commands(), Actions.actionsIDPool.ContainsKey("7")));
        Assert.Contains(Me.Object.GetAll<WorldText>(), part => part.Text == words);
    }

    /// <summary>Who comes into the place knows where the pet was when its owner came.</summary>
    [Fact]
    public void Of_a_pet_that_comes_along_or_stays_behind_the_others_are_told()
    {
        State["pets"]["0"]["isWalking"] = "y";
        Multiplayer("""{"command":"newPetsData","userID":"7","isWalking":{"0":"y"} }""");
        Assert.Equal("movingPet", Commands());
        Pass(3);
        Assert.NotEqual((45, 45), Cell(PetID));
        State["pets"]["0"]["isWalking"] = "n";
        Multiplayer("""{"command":"newPetsData","userID":"7","isWalking":{"0":"n"} }""");
        Assert.Equal("movingPet", Commands());
        // Nothing about the pet has changed here; its place is sent again because a newcomer has
        // joined.
        Multiplayer("""{"command":"userConnected","locationData":{"locationID":"7","id":{"9":1} } }""");
        Assert.Equal("movingPet", Commands());
    }

    /// <summary>The pet's state; the first page of its ring; what is chosen there; what comes of it.</summary>
    [Theory]
    [InlineData("{}", "stroke training", "stroke", "setPosition actionOnPet")]
    [InlineData("""{"walkingCount":3}""", "cleaning stroke training", "cleaning", "setPosition actionOnPet")]
    [InlineData("""{"isSick":"y"}""", "stroke training vet", "vet", "setPosition actionOnPet")]
    public void A_tap_on_the_own_pet_offers_what_it_needs(string status, string icons, string choice, string commands)
    {
        State["petAnimations"] = Json.Parse("""{"menu1":{"stroke":1,"training":1},"menu2":{"jump":1,"lay":1}}""");
        State["thingsInventoryUnity"]["pillPet"] = 1;
        State["pets"]["0"]["status"] = Json.Parse(status);
        (pet.dirty, pet.sick) = (choice == "cleaning" ? "y" : "n", choice == "vet" ? "y" : "n");
        Actions.Tap(pet.Object);
        Assert.Equal(icons, Icons());
        Actions.Tap(World.Find("menu")!.Find(choice));
        Assert.Null(World.Find("menu"));
        Pass(2);
        // Only the start is compared, because washing and curing send further messages of their
        // own.
        Assert.StartsWith(commands, Commands(), StringComparison.Ordinal);
        Pass(5);
        Actions.Tap(pet.Object);
        // Once the need has been met, its icon is gone from the ring.
        Assert.Equal("stroke training", Icons());
    }

    [Fact]
    public void A_trick_that_rests_says_how_long_and_cannot_be_chosen()
    {
        State["petAnimations"] = Json.Parse("""{"menu1":{"stroke":1,"training":1},"menu2":{"jump":1,"lay":1}}""");
        // The time is the moment when the rest ends, so one hour ahead must read "1 h." on the
        // icon. "lay" has time 0 and stays open to choice.
        State["pets"]["0"]["skills"]["jump"]["time"] = GameManager.instance.m_time + 3600;
        Sheet("AnimationPetIcons", ("jump.png", 40, 40), ("lay.png", 40, 40));
        Actions.Tap(pet.Object);
        Actions.Tap(World.Find("menu")!.Find("training"));
        Assert.Equal("jump lay", Icons());
        SceneObject[] tricks = [.. World.Find("menu")!.Children];
        // A resting trick keeps its icon but loses its collider, so a tap cannot hit it.
        Assert.Equal([false, true], tricks.Select(trick => trick.Get<CircleCollider>()!.Enabled));
        Assert.Contains(tricks[0].GetAll<WorldText>(), part => part.Text.Contains("1 h.", StringComparison.Ordinal));

        // The ring opens at its first page again.
        Actions.Tap(null);
        Actions.Tap(pet.Object);
        Assert.Equal("stroke training", Icons());
    }

    /// <summary>The first tap shows its name.</summary>
    [Fact]
    public void Somebody_elses_pet_can_be_stroked_but_not_trained()
    {
        // Pets of others take their ring from this separate menu, which has no "training" here.
        State["petGuestAnimations"] = Json.Parse("""{"menu1":{"stroke":1}}""");
        AnthroPet foreign = ComePet("8", "0", 48, 48);
        foreign.nickname = "Rex";
        Actions.Tap(foreign.Object);
        Assert.True(ShowsName());
        Actions.Tap(foreign.Object);
        Assert.Equal("stroke", Icons());
        Actions.Tap(World.Find("menu")!.Find("stroke"));
        Arrive("7");
        Assert.Contains("Pet_0_8", Sent.Select(message => message.TextOf("actionID")));
        // A tap on something else takes the name away again.
        Actions.Tap(Guest.Object);
        Assert.False(ShowsName());

        bool ShowsName() => foreign.Object.Tree().Any(part => part.IsActive && part.Get<WorldText>()?.Text == "Rex");
    }

    /// <summary>
    /// Lists the icons in the order of the ring. It needs an open ring and fails with a null
    /// reference without one.
    /// </summary>
    private static string Icons() => string.Join(' ', World.Find("menu")!.Children.Select(icon => icon.Name));
}
