using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars;

public sealed class MoveTests : AvatarTest
{
    [Theory]
    [InlineData("sit", "sitBreathe")]
    [InlineData("push", "stay")]
    [InlineData("pushed", "stay")]
    [InlineData("kiss", "stay")]
    [InlineData("kissed", "stay")]
    [InlineData("shot", "stay")]
    [InlineData("shoted", "stay")]
    [InlineData("handwand", "stay")]
    [InlineData("newYearCracker", "stay")]
    [InlineData("hug", "hug")]
    [InlineData("missing", "")]
    public void A_movement_that_ends_leads_to_the_next(string name, string next)
    {
        // Without a server the cracker is never there: the movement begins all the same.
        GameManager.secureType = "http";
        GameManager.domain = "127.0.0.1:1";
        Player.play(name, true);
        Run(20);
        Assert.Equal(next, Player.animState);
    }

    [Theory]
    [InlineData("ILU", true)]
    [InlineData("motoLeaning1", true)]
    [InlineData("danceMaid", false)]
    public void An_emote_that_has_ended_plays_again_when_it_is_chosen_again(string name, bool beginsAnew)
    {
        GameManager.secureType = "http";
        GameManager.domain = "127.0.0.1:1";
        Player.Emote(name);
        Run(20);
        Player.Emote(name);
        Assert.Equal((name, beginsAnew), (Player.animState, Player.Body.Skeleton.Time == 0));
    }

    [Fact]
    public void Whoever_sits_goes_on_breathing()
    {
        Player.play("sit", false);
        Pet.play("sit", false);
        Run(20);
        Assert.Equal(("sitBreathe", "sitBreathe"), (Player.animState, Pet.animState));
        foreach (Mannequin body in (Mannequin[])[Player.Body, Pet.Body])
        {
            Matrix3x2[] before = [.. body.Picture.Joints];
            Run(0.5);
            Assert.NotEqual(before, body.Picture.Joints);
        }
    }

    [Fact]
    public void Someone_who_walks_off_isnt_stopped_by_the_end_of_the_last_movement()
    {
        Player.play("push", false);
        Run(0.9);
        Player.play("walk", true);
        Run(1);
        Assert.Equal("walk", Player.animState);
    }

    [Fact]
    public void A_ball_rolls_to_and_fro_and_brings_its_rider_back()
    {
        Player.Object.LocalPosition = new Vector3(10, 1, 0);
        Player.play("ballWalking", true);
        Run(1.95);
        Assert.InRange(Player.Object.LocalPosition.X, 9.69f, 9.73f);
        Run(0.1);
        Assert.Equal(-1, Player.Object.LocalScale.X);
        Run(1.9);
        Assert.InRange(Player.Object.LocalPosition.X, 9.97f, 10.01f);
        Run(1);
        Player.play("stay", true);
        Near(new Vector2(10, 1), Player.Object.LocalPosition.AsVector2());
        Run(0.1);
        Assert.Equal(0, Tweens.Count);

        Player.play("ballWalking", true);
        Player.Object.Destroy();
        Run(0.1);
        Assert.Equal(0, Tweens.Count);
    }

    [Theory]
    [InlineData("C_Increase", 1.2f)]
    [InlineData("C_Decrease", 0.8f)]
    public void A_size_lasts_its_time(string effect, float factor)
    {
        Player.Object.LocalScale = new Vector2(-0.32f, 0.32f);
        Player.applyEffect(effect, 0);
        Assert.Equal("", Player.effect);
        Player.applyEffect(effect, 3);
        Player.applyEffect("C_Increase", 30);
        Near(new Vector2(-0.32f, 0.32f) * factor, Player.Object.LocalScale);

        // Somebody may turn round meanwhile, and the machine may sleep.
        Player.Object.LocalScale *= new Vector2(-1, 1);
        GameManager.instance.m_time += 2;
        Run(0.1);
        Assert.Equal((effect, 1), (Player.effect, Player.timeEffect));
        GameManager.instance.m_time++;
        Run(0.1);
        Near(new Vector2(0.32f, 0.32f), Player.Object.LocalScale);
        Assert.Equal("", Player.effect);
    }

    /// <summary>Nobody looks after the avatar of somebody who sleeps in a bed.</summary>
    [Theory]
    [InlineData(false, 29)] // by the clock of this machine, which may be a little behind
    [InlineData(true, 40)]
    public void What_is_as_good_as_over_gives_way_to_a_new_potion(bool isHidden, int seconds)
    {
        Player.Object.LocalScale = new Vector2(0.32f);
        Player.applyEffect("C_Increase", 30);
        Player.Object.ActiveSelf = !isHidden;
        GameManager.instance.m_time += seconds;
        Player.applyEffect("C_Decrease", 600);
        Player.Object.ActiveSelf = true;
        Run(0.1);
        Near(new Vector2(0.32f) * 0.8f, Player.Object.LocalScale);
        Assert.Equal(("C_Decrease", 600), (Player.effect, Player.timeEffect));
    }

    [Fact]
    public void A_pumpkin_hides_its_player_and_nothing_else_ends_it()
    {
        var files = new DeviceStorage(Path.Combine(GameSettings.Current.DataFolder, "cache"));
        files.Write("PumpkinsTexture", Pixel);
        files.Write("PumpkinsXml", """<TextureAtlas><SubTexture name="PumpkinCat.png" x="0" y="0" """u8
            + """width="1" height="1" frameX="0" frameY="0" frameHeight="1"/></TextureAtlas>"""u8);
        Player.applyEffect("PumpkinCat", 60);
        Player.applyEffect("C_Increase", 60);
        foreach (int order in (int[])[40, 75])
        {
            // It comes to the front and goes back with the avatar.
            Player.Body.Picture.Order = order;
            Frame.Step(0.03);
            Assert.InRange(Player.Object.Find("Pumpkin")!.Get<SpriteRenderer>()!.Order, order + 1, order + 9);
        }

        Assert.Equal("PumpkinCat", Player.effect);
        Player.deleteEffect("Potion");
        Assert.Equal(("PumpkinCat", true), (Player.effect, Player.Body.Picture.IsHidden));
        Player.deleteEffect("PumpkinAngry");
        Assert.Equal("", Player.effect);
        Assert.False(Player.Body.Picture.IsHidden);
        Assert.Equal(Vector2.One, Player.Object.LocalScale);
    }

    [Theory]
    [InlineData("fifteen letters", "fifteen letters")]
    [InlineData("sixteen letters!", "sixteen letters!")]
    [InlineData("twenty-one letters or", "twenty-one\n letters or")]
    [InlineData("aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", "aaaaaaaaaaaa\naaaaaaaaaaaaaaaaaaaaaaaa")]
    [InlineData("Somebody spells Llanfairpwllgwyngyll well", "Somebody spells\n Llanfairpwllgwyngyll\n well")]
    [InlineData("a\n\n\r\nb", "a   b")]
    [InlineData("aaaaaaaaaaa😀aaaaaaaaaaaaaaaaaaaaaaa", "aaaaaaaaaaa😀\naaaaaaaaaaaaaaaaaaaaaaa")]
    public void Long_sayings_are_folded(string said, string expected) => Assert.Equal(expected, SpeechBubble.Fold(said));

    /// <summary>The way in which bubbles are folded is fixed, so what the neighbours say has to suit it.</summary>
    [Theory]
    [InlineData("en", "Ann")]
    [InlineData("en", "Robin")]
    [InlineData("en", "Monica")]
    [InlineData("en", "Benjamin")]
    [InlineData("en", "Katherine")]
    [InlineData("ru", "Аня")]
    [InlineData("ru", "Робин")]
    [InlineData("ru", "Моника")]
    [InlineData("ru", "Екатерина")]
    public void What_neighbours_say_folds_without_a_scrap_of_a_line(string language, string name)
    {
        IEnumerable<Json> remarks =
        [
            .. Neighbours("SmallTalk").SelectMany(place => place).SelectMany(temper => temper),
            .. Neighbours("Residents").SelectMany(resident => resident["says"].Append(resident["status"])),
        ];
        IEnumerable<string> said = Neighbours("Phrases")[language].SelectMany(topic => topic)
            .Concat(remarks.SelectMany(remark => remark[language] is { Kind: JsonKind.Array } talk ? talk : [remark[language]]))
            .SelectMany(line => line.Text.Replace("{0}", name, StringComparison.Ordinal).Split('|'));
        Assert.DoesNotContain(said.Select(SpeechBubble.Fold), folded =>
            folded.Split('\n', StringSplitOptions.TrimEntries) is { Length: > 1 } lines
                && lines.Min(line => line.Length) < 0.45 * lines.Max(line => line.Length));

        static Json Neighbours(string file) => Json.Parse(Sources.Read($"src/Pelmora.LocalWorld/Neighbours/{file}.json"));
    }

    /// <summary>Otherwise the round corners are drawn out of shape in the bubble of a long saying.</summary>
    [Fact]
    public void Only_what_is_straight_of_a_bubble_is_stretched()
    {
        const float Pixel = 0.01f;
        Sprite paper = BubbleSprite.Shared;
        float end = paper.Units.X / 2;
        float stretched = end - (paper.Border.X * Pixel);
        Assert.True(stretched > Pixel);
        for (float across = -end + (Pixel / 2); across < end; across += Pixel)
        {
            Assert.Equal(paper.IsSolidAt(new Vector2(0, across)), paper.IsSolidAt(new Vector2(stretched - (Pixel / 2), across)));
        }
    }

    [Theory]
    [InlineData(200, 200)]
    [InlineData(201, 203)]
    public void Very_long_sayings_are_cut(int length, int expected) =>
        Assert.Equal(expected, SpeechBubble.Fold(new string('a', length)).Replace("\n", "", StringComparison.Ordinal).Length);
}
