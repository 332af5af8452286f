using Pelmora.Client.Tests.Content;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars;

public sealed class WearTests : AvatarTest
{
    private readonly ContentHost host = new();

    public WearTests()
    {
        GameManager.secureType = "http";
        GameManager.domain = host.Address["http://".Length..].TrimEnd('/');
        GameManager.path = "//world";
    }

    public override void Dispose()
    {
        base.Dispose();
        host.Dispose();
    }

    [Fact]
    public void A_look_is_chosen_at_once_and_seen_when_it_is_there()
    {
        Put("Hat", "Head HeadBack");
        var look = Client.Look.From("""{"Hat": ["Hat", "ff0000", "1", "30", "0.1", "1.2", "0.5"], "Gender": "GenF", "Price": {"D": 5}}""");
        Routine wear = Player.StartRoutine(Player.Wear(look, true, true));
        Assert.Equal(["Hat"], Player.clothes.Keys);
        Assert.False(Player.Body.Shows("Hat"));
        Until(() => wear.IsDone);
        Assert.NotNull(Player.Body["Hat", "HeadBack"]!.Sprite);
        Assert.Equal(new ColorShift(Color.Red, 30, 0.1f, 1.2f, 0.5f, true), Player.Body["Hat", "Head"]!.Shift);
        Assert.Equal("Hat FF0000 1 30 0.100 1.200 0.500", string.Join(' ', Player.m_clothes["Hat"]));

        Player.removeClothes("Hat", false);
        Assert.False(Player.Body.Shows("Hat"));
        Assert.True(Player.m_clothes.ContainsKey("Hat"));
    }

    [Fact]
    public void However_quickly_clothes_change_the_last_choice_wins()
    {
        foreach (string item in (string[])["TopA", "TopB", "HatA", "GlassesA"])
        {
            Put(item, "Body Head");
        }

        Until(Wear(("Top", "TopB")));
        host.Held["TopA.crn"] = true;
        Routine slow = Wear(("Top", "TopA"));
        Routine stopped = Wear(("Hat", "HatA"));
        stopped.Stop();
        Until(Wear(("Top", "TopB"), ("Glasses", "GlassesA")));

        // The hat that was chosen before its wear was stopped is caught up on.
        Assert.Equal("TopB HatA GlassesA", Shown("Top", "Hat", "Glasses"));
        host.Held.Clear();
        Until(() => slow.IsDone);
        Assert.Equal("TopB HatA GlassesA", Shown("Top", "Hat", "Glasses"));
    }

    [Fact]
    public void Nobody_stands_half_dressed_while_files_are_on_their_way()
    {
        Put("Dress", "Body");
        Put("TopA", "Body");
        Put("PantsA", "Body");
        Until(Wear(("SelfTop", "Dress")));
        Routine change = Player.StartRoutine(Player.Wear(new Look { ["Top"] = ["TopA", "0"], ["Pants"] = ["PantsA", "0"] }, true, true));
        Assert.Equal(["Top", "Pants"], Player.clothes.Keys);
        Until(() =>
        {
            Assert.True(Player.Body.Shows("SelfTop") != (Player.Body.Shows("Top") && Player.Body.Shows("Pants")));
            return change.IsDone;
        });
        Assert.False(Player.Body.Shows("SelfTop"));
    }

    [Fact]
    public void The_old_clothes_stay_on_until_the_last_choice_is_there()
    {
        foreach (string item in (string[])["TopA", "HatA", "Dress"])
        {
            Put(item, "Body Head");
        }

        Until(Wear(("Top", "TopA")));
        host.Held["Dress.crn"] = true;
        Routine hat = Wear(("Hat", "HatA"));
        Routine dress = Wear(("SelfTop", "Dress"));
        Until(hat);
        Assert.True(Player.Body.Shows("Top"));
        host.Held.Clear();
        Until(dress);
        Assert.False(Player.Body.Shows("Top"));
        Assert.Equal("Dress", Shown("SelfTop"));
    }

    [Theory]
    [InlineData("3060F0", 0.8f)]
    [InlineData("808080", 0)]
    [InlineData("0", 0)]
    public void A_dye_replaces_the_colour_that_an_item_was_drawn_in(string colour, float tone)
    {
        Put("TopA", "Body", "tone=\"204\"");
        Until(Player.StartRoutine(Player.Wear(new Look { ["Top"] = ["TopA", colour, "1"] }, false, true)));
        Assert.Equal(tone, Player.Body["Top", "Body"]!.Shift.Tone);
    }

    [Theory]
    [InlineData("Head Lids", true)]
    [InlineData("Head", false)]
    public void Eyes_blink_if_they_have_lids(string pieces, bool blinks)
    {
        Put("Blue", pieces);
        Until(Wear(("Eye", "Blue")));
        Player.play("stay", true);
        int closed = 0;
        for (int i = 0; i < 400; i++)
        {
            Frame.Step(0.03);
            closed += Player.Body["Eye", "Head"]!.IsHidden ? 1 : 0;
        }

        Assert.InRange(closed, blinks ? 4 : 0, blinks ? 40 : 0);
        Player.play("hug", false);
        Run(0.5);
        Assert.Equal(blinks, Player.Body["Eye", "Head"]!.IsHidden);
    }

    [Fact]
    public void What_is_missing_or_oddly_named_is_left_out()
    {
        Put("HatA", "Head");
        Until(Wear(("Top", "Nowhere"), ("Glasses", "../../secret"), ("Up/and", "Away"), ("Neck", "Thing_Dragon"), ("Hat", "HatA")));
        Assert.Equal("HatA", Shown("Hat"));
        Assert.False(Player.Body.Shows("Top") || Player.Body.Shows("Glasses"));
        Assert.DoesNotContain(host.Asked,
            name => name.Contains("secret", StringComparison.Ordinal) || name.Contains("Away", StringComparison.Ordinal));
        Assert.Contains(Lines, line => line.Contains("left out: ../../secret", StringComparison.Ordinal));
    }

    [Fact]
    public void The_parts_of_a_thing_come_one_after_the_other()
    {
        host.Put("Toy_Dragon_Instr.json",
            """
            {"A": {"Type": "Bones", "Part": "WristFront", "Loop": "False"},
              "B": {"Type": "Bones", "Part": "WristBack"}, "C": {"Type": "Song"}}
            """);
        foreach (string part in (string[])["A", "B"])
        {
            host.Files[part + ".crn"] = Pixel;
            host.Put(part + ".atlas", part + ".png\np0\n  xy: 0, 0\n  size: 1, 1\n");
            host.Put(part + ".json", """
                {"skeleton": {"format": 1}, "bones": [{"name": "root"}], "slots": [{"name": "s", "bone": "root", "attachment": "p0"}],
                 "skins": {"default": {"s": {"p0": {"width": 1, "height": 1}}}},
                 "animations": {"0": {"bones": {"root": {"rotate": [{"time": 0}, {"time": 0.2, "angle": 9}]}}}}}
                """);
        }

        var built = new List<(string, long)>();
        Until(Player.StartRoutine(
            Player.Wear(new Look { ["InHand"] = ["Toy_Dragon", "0"] }, false, false, name => built.Add((name, Frame.Number)))));
        Assert.Equal(["A", "B"], built.Select(part => part.Item1));
        Assert.Equal(built[0].Item2 + 1, built[1].Item2);
        Run(0.5);
        Assert.True(Player.Body["InHand", "WristFront"]!.Limb!.Player.IsComplete);
        Assert.False(Player.Body["InHand", "WristBack"]!.Limb!.Player.IsComplete);

        // What is in a hand must not be given back as unused.
        var shown = new HashSet<Texture>();
        Player.Body.Picture.AddTextures(shown);
        Assert.Contains(AssetsManager.instance.getTexture("texture_player_B")!, shown);
    }

    [Fact]
    public void A_face_belongs_to_its_movement()
    {
        Put("Blue", "Head");
        Put("EyesClosed1", "Head");
        Until(Wear(("Eye", "Blue")));
        Player.play("sleep", true);
        Assert.False(Player.Body["Eye", "Head"]!.IsHidden);
        Until(() => Player.Body.Shows("EyesClosed"));
        Assert.True(Player.Body["Eye", "Head"]!.IsHidden);
        Player.play("stay", true);
        Assert.False(Player.Body["Eye", "Head"]!.IsHidden);
        Assert.Equal(["Eye"], Player.clothes.Keys);

        // Whoever moves on before the face has come doesn't get it later.
        Player.play("sleep", true);
        Player.play("walk", true);
        Run(0.5);
        Assert.False(Player.Body.Shows("EyesClosed"));
    }

    [Theory]
    [InlineData("readingPaper", "NewsInHand")]
    [InlineData("reading", "")] // the book is no garment
    [InlineData("cry", "Tears")] // the hands are before the face
    public void A_handbag_is_put_aside_while_the_hands_hold_something_else(string movement, string thing)
    {
        Put("Bag", "WristFront");
        Put("NewsInHand", "Body");
        Put("Tears1", "Head");
        Until(Wear(("InHand", "Bag")));
        Player.play(movement, true);
        Until(() => thing.Length == 0 || Player.Body.Shows(thing));
        Assert.True(Player.Body["InHand", "WristFront"]!.IsHidden);
        Assert.Contains("InHand", Player.clothes.Keys);
        Player.play("stay", true);
        Assert.False(Player.Body["InHand", "WristFront"]!.IsHidden);
    }

    [Fact]
    public void A_pet_is_washed_over_its_fur()
    {
        Put("Fur", "Head Body Tail");
        Put("Dirt", "Head Body Tail");
        Until(Pet.StartRoutine(Pet.wear(Json.Parse("""{"Skin": ["Fur"], "Dirt": ["Dirt", 0]}"""), false)));
        Assert.True(Pet.Body.Shows("Skin") && Pet.Body.Shows("Dirt"));
        Pet.removeClothes("Dirt", true);
        Assert.Equal("Skin", string.Join(' ', Pet.clothes.Keys));
        Assert.False(Pet.Body.Shows("Dirt"));
    }

    [Fact]
    public void Only_a_sick_pet_has_a_fever()
    {
        Put("Fur", "Head Fever");
        Until(Pet.StartRoutine(Pet.wear(Json.Parse("""{"Skin": ["Fur"]}"""), false)));
        Assert.True(Pet.Body["Skin", "Fever"]!.IsHidden);
        Pet.sick = "y";
        Assert.False(Pet.Body["Skin", "Fever"]!.IsHidden);
    }

    [Fact]
    public void What_glitters_goes_through_its_pictures_until_it_is_taken_off()
    {
        Put("Star", "Head Head_0 Head_1", "framerate=\"10\"");
        Until(Wear(("Hat", "Star")));
        PuppetSlot slot = Player.Body["Hat", "Head"]!;
        var seen = new HashSet<string?>();
        for (int i = 0; i < 40; i++)
        {
            Frame.Step(0.03);
            seen.Add(slot.Sprite?.Name);
        }

        Assert.Equal(["Head.png", "Head_0.png", "Head_1.png"], seen.Order());
        Player.removeClothes("Hat", true);
        Run(1);
        Assert.Null(slot.Sprite);
    }

    private static void Until(Routine routine) => Until(() => routine.IsDone);

    private Routine Wear(params (string Category, string Item)[] items) =>
        Player.StartRoutine(Player.Wear(Client.Look.Of(items), false, true));

    /// <summary>The sheets' pieces are named after their containers, so the item is told by its texture.</summary>
    private string Shown(params string[] categories) => string.Join(' ', categories.Select(category =>
        host.Files.Keys.First(file => file.EndsWith(".crn", StringComparison.Ordinal)
            && AssetsManager.instance.getTexture("texture_player_" + file[..^4]) == (
                Player.Body[category, "Head"] ?? Player.Body[category, "Body"])!.Sprite!.Texture)[..^4]));

    private void Put(string item, string containers, string extra = "")
    {
        host.Files[item + ".crn"] = Pixel;
        host.Put(item + ".xml", "<TextureAtlas>" + string.Concat(containers.Split(' ').Select(name =>
            $"""<SubTexture name="{name}.png" x="0" y="0" width="1" height="1" frameX="0" frameY="0" frameHeight="1" {extra}/>"""))
            + "</TextureAtlas>");
    }
}
