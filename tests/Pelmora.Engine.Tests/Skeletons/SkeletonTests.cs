/*
 * Checks the reading of skeleton and atlas texts and the playing of animations on them. Most tests
 * share one small arm, parsed from a JSON constant into SkeletonData and driven by a
 * SkeletonPlayer: Play picks an animation, Advance moves time on and sends events, and the pose is
 * then read from the player. Expected values follow from the numbers in the JSON, where lengths
 * are hundredths of a unit and angles are degrees. Damaged texts must give null and a single log
 * line with the file's name.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class SkeletonTests : SceneTest
{
    /// <summary>
    /// Bone keys are added to the resting pose: the arm rests at 90 degrees, so a rotate key of 90
    /// means 180. Scale keys multiply instead. The unknown field checks that extra entries are
    /// passed over.
    /// </summary>
    private const string Arm = """
        {"skeleton": {"format": 1, "unknown": true},
         "bones": [{"name": "root"}, {"name": "arm", "parent": "root", "x": 100, "rotation": 90},
          {"name": "hand", "parent": "arm", "x": 50}],
         "slots": [{"name": "a", "bone": "hand", "attachment": "cup"}, {"name": "b", "bone": "root"}],
         "skins": {"default": {"a": {"cup": {"x": 5, "rotation": 30, "width": 40, "height": 20}}}},
         "events": {"drop": {}},
         "animations": {
           "lift": {"bones": {"arm": {"rotate": [{"time": 0, "angle": 0}, {"time": 1, "angle": 90}]}},
                    "slots": {"a": {"attachment": [{"time": 0.5, "name": null}]}},
                    "drawOrder": [{"time": 0.5, "slots": ["b", "a"]}],
                    "events": [{"time": 0, "name": "begin"}, {"time": 0.5, "name": "half"}, {"time": 1, "name": "end"}]},
           "reach": {"bones": {"arm": {"translate": [{"time": 0, "x": 10, "y": 20}], "scale": [{"time": 0, "x": 2, "y": 3}]}}},
           "start": {"bones": {"arm": {"rotate": [{"time": 0, "angle": 0, "curve": [0.42, 0, 1, 1]}, {"time": 1, "angle": 90}]}}},
           "spin": {"bones": {"arm": {"rotate": [{"time": 0, "angle": 200}]}},
                    "slots": {"b": {"color": [{"time": 0, "color": "ff000080"}]}}},
           "hold": {"bones": {"arm": {"rotate": [{"time": 0, "angle": 0, "curve": "stepped"}, {"time": 2, "angle": 10}]}}}}}
        """;

    /// <summary>
    /// The test framework makes a new instance of the class for each test, so speed, mixes and
    /// listeners set on the player do not leak into the next one.
    /// </summary>
    private readonly SkeletonPlayer player = new(SkeletonData.Read(Arm, "arm")!);

    [Fact]
    public void Bones_follow_their_parents_and_the_animation()
    {
        int hand = player.Data.FindBone("hand");
        // The arm starts at x = 1 and points up, and the hand sits 0.5 along it. This resting pose
        // is there before anything is played.
        Near(new Vector2(1, 0.5f), player.Position(hand));
        player.Play("lift", loop: false);
        player.Advance(1);
        Near(new Vector2(0.5f, 0), player.Position(hand));
        // Half a turn may come out as 180 or -180, hence the absolute value.
        Assert.Equal(180, MathF.Abs(player.Rotation(hand)), 3);
        Assert.Null(player.Shown(0));
        Assert.Equal([1, 0], player.DrawOrder);

        // A finished one-shot keeps its pose, and the next animation is blended in from there.
        player.Advance(5);
        Assert.True(player.IsComplete);
        player.DefaultMix = 0.2f;
        // An unknown name returns false and leaves the current animation alone, so the blend below
        // still starts from the lifted pose.
        Assert.False(player.Play("missing", loop: true));
        Assert.True(player.Play("hold", loop: true));
        player.Advance(0.1f);
        // Halfway through the mix of 0.2 seconds, between 180 and 90.
        Assert.Equal(135, player.Rotation(hand), 3);
        player.Advance(0.1f);
        Assert.Equal(90, player.Rotation(hand), 3);
        // The new animation has no keys for attachment or draw order, so both return to the
        // resting state.
        Assert.NotNull(player.Shown(0));
        Assert.Equal([0, 1], player.DrawOrder);
    }

    [Fact]
    public void Bones_are_also_moved_and_stretched_and_begin_slowly()
    {
        int hand = player.Data.FindBone("hand");
        AttachmentData cup = player.Shown(0)!;
        Assert.Equal((30, 1, 1), (cup.Rotation, cup.ScaleX, cup.ScaleY));
        Near(new Vector2(0.05f, 0), new Vector2(cup.X, cup.Y));
        Near(new Vector2(0.4f, 0.2f), new Vector2(cup.Width, cup.Height));
        player.Play("reach", loop: true);
        // A step of zero is enough to put the first pose in place.
        player.Advance(0);
        // The arm moves to (1.1, 0.2), and its doubled x scale carries the hand 1 unit up instead
        // of 0.5.
        Near(new Vector2(1.1f, 1.2f), player.Position(hand));
        // The second row is the hand's y axis: stretched by 3 and turned by 90 degrees, it points
        // to the left.
        Near(new Vector2(-3, 0), new Vector2(player.World(hand).M21, player.World(hand).M22));
        player.Play("start", loop: false);
        player.Advance(0.5f);
        // An even pace would have added 45 degrees by half time. The curve starts slowly and adds
        // about 28.
        Assert.InRange(player.Rotation(hand), 90 + 20, 90 + 40);
    }

    [Fact]
    public void Two_movements_are_blended_the_shorter_way_round_in_a_time_of_their_own()
    {
        int hand = player.Data.FindBone("hand");
        player.SetMix("hold", "spin", 0.5f);
        player.Play("hold", loop: true);
        player.Advance(0);
        player.Play("spin", loop: true);
        player.Advance(0.25f);
        // The blend goes from 90 to 290, which is also -70. The shorter way is 160 degrees down,
        // and half of it leads to 10.
        Assert.Equal(10, player.Rotation(hand), 3);
        // Colour is not mixed: the slot is fully red halfway through the blend, with the alpha of
        // 0x80, about 0.5.
        Assert.Equal(Color.Red.ToBytes(), player.SlotColor(1).WithAlpha(1).ToBytes());
        Assert.Equal(0.5f, player.SlotColor(1).A, 0.01f);
        player.Speed = 2;
        player.Play("lift", loop: false);
        player.Advance(0.25f);
        // No mix is set for this pair, so the change is immediate. Speed doubles the step to 0.5
        // seconds, half of the lift: 90 + 45.
        Assert.Equal(135, player.Rotation(hand), 3);
        Assert.Equal(Color.White, player.SlotColor(1));
    }

    /// <summary>
    /// The lift lasts 1 second. Five steps of 0.4 end it once, six steps reach 2.4 seconds and so
    /// begin a third round, and a single step of 2.2 must still report each round it jumps over.
    /// </summary>
    [Theory]
    [InlineData(false, 0.4, 5, "begin half end")]
    [InlineData(true, 0.4, 6, "begin half end begin half end begin")]
    [InlineData(true, 2.2, 1, "begin half end begin half end begin")]
    public void Events_come_in_order_once_a_loop(bool loop, float step, int steps, string expected)
    {
        var heard = new List<string>();
        player.Event.Add(heard.Add);
        player.Play("lift", loop);
        for (int i = 0; i < steps; i++)
        {
            player.Advance(step);
        }

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void An_event_may_start_the_next_animation()
    {
        int begun = 0;
        player.Event.Add(name =>
        {
            begun += name == "begin" ? 1 : 0;
            if (name == "half")
            {
                player.Play("lift", loop: false);
            }
        });
        player.Play("lift", loop: false);
        player.Advance(0.9f);
        // The restart ends the step: the 0.4 seconds left after "half" are not given to the new
        // run, whose "begin" waits for the next Advance.
        Assert.Equal(0, player.Time);
        player.Advance(0.1f);
        Assert.Equal(2, begun);
    }

    /// <summary>
    /// In turn: text that breaks off, a different format number, no bones, a parent that is not in
    /// the list, and a word in place of a number.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("{\"skeleton\": {\"format\": 2}, \"bones\": []}")]
    [InlineData("{\"skeleton\": {\"format\": 1}}")]
    [InlineData("{\"skeleton\": {\"format\": 1}, \"bones\": [{\"name\": \"a\", \"parent\": \"b\"}]}")]
    [InlineData("{\"skeleton\": {\"format\": 1}, \"bones\": [{\"name\": \"a\", \"x\": \"far\"}]}")]
    public void A_damaged_text_gives_none_and_names_the_file(string text)
    {
        Assert.Null(SkeletonData.Read(text, "limb.json"));
        Assert.Contains("limb.json", Assert.Single(Lines), StringComparison.Ordinal);
    }

    [Fact]
    public void An_atlas_text_names_its_pictures()
    {
        Texture page = Texture.Solid(Color.White);
        // The second picture has no rotate line, which may be left out.
        const string Two = "cup.png\nsize: 64,64\nfilter: Linear,Linear\n"
            + "cup\n  rotate: false\n  xy: 2, 2\n  size: 40, 20\nlid\n  xy: 2, 30\n  size: 4, 2\n";
        Assert.Equal(2, SkeletonAtlas.Read(Two, page, "cup")!.Count);
        // An empty text is a valid atlas without pictures, not a damaged one.
        Assert.Equal(0, SkeletonAtlas.Read("", page, "empty")!.Count);
    }

    /// <summary>
    /// In turn: a word for a number, one coordinate missing, a value that is not finite, and no
    /// size.
    /// </summary>
    [Theory]
    [InlineData("xy: two\n  size: 1, 1")]
    [InlineData("xy: 2\n  size: 1, 1")]
    [InlineData("xy: 2, NaN\n  size: 1, 1")]
    [InlineData("xy: 2, 2")]
    public void A_damaged_atlas_gives_none_and_names_the_file(string fields)
    {
        Assert.Null(SkeletonAtlas.Read("cup.png\ncup\n  " + fields, Texture.Solid(Color.White), "cup.atlas"));
        Assert.Contains("cup.atlas", Assert.Single(Lines), StringComparison.Ordinal);
    }

    [Fact]
    public void A_loop_of_next_to_no_length_lets_the_frame_end()
    {
        const string Text =
            """{"skeleton": {"format": 1}, "bones": [], "animations": {"blink": {"events": [{"time": 1e-30, "name": "end"}]}}}""";
        var blinking = new SkeletonPlayer(SkeletonData.Read(Text, "blink.json")!);
        int ends = 0;
        // "none" does not exist, so that call changes nothing and the loop goes on. From the
        // hundredth event on, a run without loop replaces it, so a player that does not limit its
        // rounds fails the range check instead of hanging.
        blinking.Event.Add(_ => blinking.Play(++ends < 100 ? "none" : "blink", loop: false));
        blinking.Play("blink", loop: true);
        // The last key sets the length, so this step spans some 3e28 rounds. Advance has to give
        // up after a few.
        blinking.Advance(0.03f);
        Assert.InRange(ends, 1, 20);
    }

    /// <summary>
    /// Sines and cosines leave small rounding errors, so points only need to agree within 0.0001.
    /// </summary>
    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 1e-4f, $"{actual} instead of {expected}");
}
