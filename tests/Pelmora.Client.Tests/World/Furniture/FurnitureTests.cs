using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests;

public sealed class FurnitureTests : RoomTest
{
    [Fact]
    public void Parts_lie_in_their_order_above_the_places_order()
    {
        Item("Vase", "Vase1", 2, 3, 0, 1, 7);
        FurnitureController vase = Put("Vase", "Vase1", "vase", 20, 20, -1);
        IsoParameters size = Engine.getIsoParameters("vase")!;
        Assert.Equal((21, 14, -0.5f), (size.isoWidth, size.isoLength, size.Object.LocalScale.X));
        vase.sortingOrder = 40;
        Assert.Equal(["Vase.png 41", "Vase_part1.png 42", "Vase_part0.png 43"],
            vase.spriteRendererDict.Select(part => $"{part.Key} {part.Value.Order}"));
        Assert.Equal(-0.1025f, vase.spriteRendererDict["Vase.png"].Object.Position.Z, 4);

        // The order that the place hands out reaches the parts, and so does a tint.
        Engine.renderEnabled = false;
        Engine.setIsoSortingOrder("vase", 100);
        ((SpriteRenderer)Engine.getIsoSpriteRendrer("vase")!).Color = Color.Red;
        Pass(0.3);
        Assert.Equal((101, Color.Red),
            (vase.spriteRendererDict["Vase.png"].Order, ((SpriteRenderer)vase.spriteRendererDict["Vase.png"]).Color));
    }

    [Fact]
    public void Pieces_of_one_name_move_side_by_side_and_taps_climb_from_their_parts()
    {
        Item("Lamp", "Lamp1", 2, 2);
        const string Place =
            """x="0" y="0" width="40" height="60" frameX="0" frameY="0" frameHeight="60" isoWidth="2" isoLength="2" framerate="25" """;
        Text("xml_Lamp1",
            $"<l>{string.Concat("Lamp Lamp_0 Lamp_1".Split(' ').Select(name => $"<SubTexture name='{name}.png' {Place}/>"))}</l>");
        Downloaded("xml_Lamp1", "Lamp1.xml");

        // Both come out of the owner's hand under the same id.
        FurnitureController first = Put("Lamp", "Lamp1", IsoEngine.placedIsoObject, 20, 20);
        Engine.setIsoID(IsoEngine.placedIsoObject, "20_20_0");
        Put("Lamp", "Lamp1", IsoEngine.placedIsoObject, 30, 30);
        var picture = (SpriteRenderer)first.spriteRendererDict["Lamp.png"];
        var seen = new HashSet<string>();
        for (int i = 0; i < 20; i++)
        {
            Frame.Step(0.02);
            seen.Add(picture.Sprite!.Name);
        }

        Assert.Superset(new HashSet<string> { "Lamp_0.png", "Lamp_1.png" }, seen);
        Assert.Equal(("Furniture", "Furniture"), (picture.Object.Tag, picture.Object.Parent!.Tag));
    }

    [Fact]
    public void A_second_piece_under_one_id_replaces_the_first()
    {
        Item("Chair", "Chair1", 4, 4);
        FurnitureController first = Put("Chair", "Chair1", "chair", 20, 20);
        Put("Chair", "Chair1", "chair", 40, 40);
        Assert.False(first.IsAlive);
        Assert.True(Engine.isWalkable(20, 20) && !Engine.isWalkable(40, 40));
    }

    [Fact]
    public void A_sleeper_lies_under_the_blanket_and_stays_dressed_as_its_player_is()
    {
        Item("Bed", "Bed1", 6, 14, 0, 2);
        FurnitureController bed = Put("Bed", "Bed1", "bed", 20, 20);
        Player sleeper = bed.spriteRendererDict["player"].Object.Get<Player>()!;
        Assert.False(sleeper.Object.IsActive);

        // Who lay there before was larger.
        Vector2 size = sleeper.Object.LocalScale;
        bed.showPlayerInBed(true, "8", "Leo", "GenM", new Look(), "C_Increase", 600);
        Assert.NotEqual(size, sleeper.Object.LocalScale);
        bed.showPlayerInBed(true, "9", "Mira", "GenF", new Look(), "", 0);
        Assert.Equal(size, sleeper.Object.LocalScale);
        Assert.True(
            bed.spriteRendererDict["Bed_part0.png"].Enabled && !bed.spriteRendererDict["Bed_part2.png"].Enabled && sleeper.Object.IsActive);
        Assert.True(bed.spriteRendererDict["Bed.png"].Order < bed.spriteRendererDict["player"].Order);
        Assert.True(bed.spriteRendererDict["player"].Order < bed.spriteRendererDict["Bed_part0.png"].Order);

        Multiplayer("""{"command":"updatePlayerNickname","userID":"8","nickname":"Nobody"}""");
        Say("""{"command":"updatePlayerNickname","userID":"9","nickname":"Mira the Great"}""");
        Say("""
            {"command":"newPlayerLook","userID":"9",
             "look":"{\"Hair\":[\"GenF_Hair2\",\"0\"],\"Eye\":[\"GenF_Eye1\",\"0\"],\"EyesClosed\":[\"old\",\"0\"]}"}
            """);
        Say("""{"command":"updateGender","userID":"9","gender":"GenM"}""");
        Say("""{"command":"updateUserVIP","userID":"9","vip":2000000000}""");
        Say("""{"command":"updateUserSubscriptions","userID":"9","subscriptions":{"sub1":1}}""");
        Assert.Equal(("Mira the Great", "GenM", 2_000_000_000, 1),
            (sleeper.nickname, sleeper.gender, sleeper.vip, sleeper.subscription.Count));
        Assert.Equal(["EyesClosed EyesClosed1", "Hair GenF_Hair2"],
            sleeper.clothes.Select(piece => $"{piece.Key} {piece.Value[0]}").Order(StringComparer.Ordinal));

        bed.showPlayerInBed(false, "", "", "", null, "", 0);
        Say("""{"command":"updatePlayerNickname","userID":"","nickname":"x"}""");
        Assert.True(!sleeper.Object.IsActive && sleeper.nickname.Length == 0 && bed.spriteRendererDict["Bed_part2.png"].Enabled);
    }

    [Theory]
    [InlineData("Bookcase", "cook", 9, 0, "room", true)]
    [InlineData("Bookcase", "cook", 10, 0, "room", false)] // learnt out
    [InlineData("Bookcase", "cook", 3, 1, "room", false)] // has to wait
    [InlineData("Bookcase", "", 3, 0, "room", false)] // no profession
    [InlineData("Bookcase", "cook", 3, 0, "job", false)]
    [InlineData("Bookcase", "cook", 3, 0, "location", false)]
    [InlineData("Chair", "cook", 3, 0, "room", false)] // teaches nothing
    public void Furniture_invites_to_learn_when_there_is_something_to_learn(
        string kind, string profession, int skill, int wait, string place, bool invites)
    {
        Sheet("GetSkill", ("GetSkill.png", 30, 30), ("GetSkill_0.png", 30, 30));
        Item(kind, "Item1", 3, 3);
        State["locationType"] = place;
        State["currentProfessionUnity"] = profession;
        State["skillsUnity"] = Json.Parse($$"""{"cook":{"intelligence":"{{skill}}"} }""");
        State["skillsTimestamp"] = GameManager.instance.m_time + wait;
        FurnitureController piece = Put(kind, "Item1", "item", 20, 20);
        Assert.Equal(invites, piece.spriteRendererDict.ContainsKey("GetSkill"));

        State["skillsTimestamp"] = GameManager.instance.m_time + 100;
        Engine.showHideSkills();
        Assert.False(piece.spriteRendererDict.ContainsKey("GetSkill"));
    }

    [Fact]
    public void The_invitation_returns_when_the_wait_is_over()
    {
        Sheet("GetSkill", ("GetSkill.png", 30, 30), ("GetSkill_0.png", 30, 30));
        Item("Bookcase", "Item1", 3, 3);
        State["locationType"] = "room";
        State["currentProfessionUnity"] = "cook";
        State["skillsTimestamp"] = GameManager.instance.m_time + 100;
        FurnitureController piece = Put("Bookcase", "Item1", "item", 20, 20);
        Frame.Step(0.03);
        GameManager.instance.m_time += 100;
        Frame.Step(0.03);
        Assert.True(piece.spriteRendererDict.ContainsKey("GetSkill"));
    }

    [Theory]
    [InlineData(0, """{"command":"successfullyUppedSkill","skillsUnity":{},"skillsTimestamp":2000000000}""", false)]
    [InlineData(99, """{"command":"successfulPurchase","successfullySkillTime":1}""", true)]
    [InlineData(
        0,
        """
        {"command":"successfullySelectProfession","currentProfessionUnity":"","professionsUnity":{},"skillsUnity":{},
         "atWorkUnity":0,"changeWorkTimer":0}
        """,
        false)]
    public void The_invitation_follows_the_account_at_once(int wait, string answer, bool invites)
    {
        Sheet("GetSkill", ("GetSkill.png", 30, 30), ("GetSkill_0.png", 30, 30));
        Item("Bookcase", "Item1", 3, 3);
        State["locationType"] = "room";
        State["currentProfessionUnity"] = "cook";
        State["skillsTimestamp"] = GameManager.instance.m_time + wait;
        FurnitureController piece = Put("Bookcase", "Item1", "item", 20, 20);
        Assert.Equal(!invites, piece.spriteRendererDict.ContainsKey("GetSkill"));
        Data(answer);
        Assert.Equal(invites, piece.spriteRendererDict.ContainsKey("GetSkill"));
    }

    private static void Say(string message) => SocketMultiplayer.instance.Heard(message);
}
