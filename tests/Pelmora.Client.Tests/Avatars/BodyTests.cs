/*
 * Checks how the body of an avatar is put together and moves: where its joints lie, which pieces
 * are seen, where taps hit it, and how its name and bubble behave. Most tests dress the player or
 * play an animation, advance time, and then read the matrices in Picture.Joints or the slots in
 * Picture.Slots. Show puts on a made-up item whose attributes steer how it affects other clothes.
 */
using System.Numerics;
using System.Xml.Linq;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars;

public sealed class BodyTests : AvatarTest
{
    /// <summary>All clothes are drawn on one canvas: at rest, every container must lie on its corner, or the figure falls apart.</summary>
    [Fact]
    public void At_rest_all_pieces_lie_as_they_were_drawn()
    {
        foreach ((BodyPlan plan, Vector2 corner) in ((BodyPlan, Vector2)[])
            [(BodyPlan.Person, new(-3.36f, -1.6f)), (BodyPlan.Pet, new(-2.5f, -1.85f))])
        {
            var body = new Mannequin(new SceneObject("body"), plan);
            for (int i = 0; i < plan.Containers.Length; i++)
            {
                Matrix3x2 place = body.Picture.Joints[i];
                // Balls, things that sit on the hair and things that stay upright follow their own
                // rules even at rest, so they are left out. For the others the joint must be a
                // mere shift: no turn, no stretching.
                if (plan.Containers[i] is { Name: not "Ball", SitsOnHair: false, StaysUpright: false })
                {
                    Near(corner + plan.Shift, place.Translation, 0.02f);
                    Near(Vector2.UnitX, new Vector2(place.M11, place.M12), 0.003f);
                }
            }
        }
    }

    [Fact]
    public void Everything_that_the_game_asks_for_can_be_played()
    {
        string[] moves =
        [
            "stay", "walk", "sit", "sitBreathe", "sitMoto", "sitTwo", "skates", "trayWalk", "trayStay", "swimmingLay", "swimmingLayPreview",
            "emptyAction", "cooking", "eat", "reading", "readingPaper", "dumbbellsLow", "dumbbellsMedium", "dumbbellsHard", "guitarLow",
            "guitarMedium", "guitarHard", "keys", "singing", "drums", "fishing", "sleep", "danceMaid", "danceTobbo", "danceNirra",
            "talking", "handshakeOne", "handshakeTwo", "hug", "push", "pushed", "kiss", "kissed", "shot", "shoted", "trainingPet",
            "strokeNew", "ILU", "wavingHand", "iDontHave", "embarrassment", "laught", "handwand", "ballWalking", "angry", "cheerleader",
            "fear", "flyingBroomstick", "cry", "protect", "interactionSummerFest", "motoLeaning1", "motoLeaning2", "newYearCracker",
            "flamethrower1", "flamethrower2", "sitTea", "bullWhite", "bullBlack",
        ];
        SkeletonData person = BodyPlan.Person.Skeleton.Value;
        // Except leaves the names that have no animation, so a failure lists exactly what is
        // missing. Further animations in the skeleton do no harm.
        Assert.Equal([], moves.Except(person.Animations.Keys));
        SkeletonData pet = BodyPlan.Pet.Skeleton.Value;
        Assert.Equal([], ((string[])["stay", "walk", "sit", "sitBreathe", "jump", "stroke", "lay", "givePaw"]).Except(pet.Animations.Keys));
    }

    [Fact]
    public void Taps_hit_the_avatar_where_it_is()
    {
        Texture page = Texture.Solid(Color.White);
        // The pivot is given in parts of the sprite's size and lies outside it. It puts the head
        // 292 pixels to the right of the canvas corner and 384 above it.
        Player.Body["Skin", "Head"]!.Sprite = new Sprite(page, "Head.png", Vector2.Zero,
            new Vector2(96, 120), new Vector2(-292 / 96f, -384 / 120f));
        Player.Object.LocalPosition = new Vector3(5, 2, 0);
        Player.Object.LocalScale = new Vector2(-0.32f, 0.32f);
        Frame.Step(0.03);

        // The head's middle stands 444 - 160 - 15 pixels over the ground, at x 4; the avatar looks to the left.
        var head = new Vector2(5 - (0.04f * 0.32f), 2 + (2.69f * 0.32f));
        // Sideways, the head's middle is at 292 + 48 = 340 pixels, or 3.4, and the corner at -3.36
        // leaves 0.04. The mirrored scale turns that to the left.
        Assert.Contains(Picking.At(head), hit => hit.Object == Player.Object);
        // At scale 0.32 the head is about 0.31 wide and 0.38 high, so steps of 0.3 aside and 0.4
        // down from its middle land outside.
        Assert.Empty(Picking.At(head + new Vector2(0.3f, 0)));
        Assert.Empty(Picking.At(head + new Vector2(0, -0.4f)));
    }

    [Fact]
    public void A_skirt_stays_on_the_waist_and_goes_with_the_knees()
    {
        Player.play("sit", false);
        Run(1);
        Matrix3x2 torso = Player.Body.Picture.Joints[Player.Body["Shorts", "Body"]!.Joint];
        Matrix3x2 skirt = Player.Body.Picture.Joints[Player.Body["Shorts", "Skirt"]!.Joint];
        // Tells how far the skirt carries a point away from where the torso would carry it; zero
        // means that both move as one.
        Vector2 Away(float x, float y) => Vector2.Transform(new Vector2(x, y), skirt) - Vector2.Transform(new Vector2(x, y), torso);
        // Two points at the waist must stay with the torso, which rules out a turn as well as a
        // shift. The third, further down, must have gone along with the knees.
        Near(Vector2.Zero, Away(3, 2.88f));
        Near(Vector2.Zero, Away(3.6f, 2.88f));
        Assert.True(Away(3.3f, 2.1f) is { X: > 0.25f, Y: > 0.1f });
    }

    [Fact]
    public void Under_a_hat_that_covers_the_head_hair_takes_its_flat_shape()
    {
        Mannequin body = Player.Body;
        // Lists the visible hair pieces in the order of the plan's slots, so HeadBack comes before
        // Head.
        string Seen() => string.Join(' ',
            body.Plan.Slots.Where((slot, i) => slot.Category == "Hair" && body.Picture.Slots[i] is { Sprite: not null, IsHidden: false })
            .Select(slot => slot.Container));

        Show("Hair", "", "Head", "HeadBack", "HeadPressed");
        Show("Hat", "", "Head");
        Assert.Equal("HeadBack Head", Seen());
        Show("Hat", "presses='1'", "Head");
        Assert.Equal("HeadPressed", Seen());
        // This hair has no flat shape. Under the same pressing hat it must keep its usual pieces,
        // or the avatar would look bald.
        Show("Hair", "", "Head", "HeadBack");
        Assert.Equal("HeadBack Head", Seen());
        // The enclosed shape alone is not chosen for a hat that only presses; it needs a hat that
        // encloses too.
        Show("Hair", "", "Head", "HeadBack", "HeadPressed", "HeadEnclosed");
        Assert.Equal("HeadPressed", Seen());
        Show("Hat", "presses='1' encloses='1'", "Head");
        Assert.Equal("HeadEnclosed", Seen());
        // Taking off the hat must bring the usual shape back without putting the hair on again.
        body.Clear("Hat");
        Assert.Equal("HeadBack Head", Seen());
    }

    [Theory]
    [InlineData("", "Ears.Head Hair.HeadBack Hair.Head")]
    [InlineData("presses='1'", "Ears.HeadBehindHat Hair.HeadBack Hair.Head")]
    [InlineData("presses='1' encloses='1'", "Ears.HeadBehindHat Hair.Head")]
    public void A_hat_leaves_room_for_ears_and_a_helmet_none_for_a_ponytail(string hat, string seen)
    {
        Mannequin body = Player.Body;
        Show("Hair", "", "HeadBack", "Head");
        Show("Ears", "", "Head");
        Show("Hat", hat, "Head");
        // Both sides are sorted, so only the set of visible pieces counts here. A pressing hat
        // moves the ears to HeadBehindHat; one that also encloses hides HeadBack, the ponytail.
        Assert.Equal(seen.Split(' ').Order(), Seen());
        body.Clear("Hat");
        Assert.Equal(["Ears.Head", "Hair.Head", "Hair.HeadBack"], Seen());

        IEnumerable<string> Seen() => body.Plan.Slots
            .Where((slot, i) => slot.Category is "Hair" or "Ears" && body.Picture.Slots[i] is { Sprite: not null, IsHidden: false })
            .Select(slot => $"{slot.Category}.{slot.Container}").Order();
    }

    [Fact]
    public void Horns_sit_on_the_hair_and_lower_on_a_bald_head()
    {
        Show("Horns", "", "Head");
        float Height(string category)
        {
            // Posing again makes a change of hair count at once, without waiting for a frame.
            Player.Body.Pose();
            return Vector2.Transform(new Vector2(3.4f, 5.2f), Player.Body.Picture.Joints[Player.Body[category, "Head"]!.Joint]).Y;
        }

        // The mask serves as the measure, as it does not sink on a bald head. Horns lie 0.08 to
        // 0.16 lower than it without hair, level with it on hair, and lower again on hair marked
        // as bare.
        Assert.InRange(Height("Mask") - Height("Horns"), 0.08f, 0.16f);
        Show("Hair", "", "Head");
        Assert.Equal(Height("Mask"), Height("Horns"));
        Show("Hair", "bare='1'", "Head");
        Assert.InRange(Height("Mask") - Height("Horns"), 0.08f, 0.16f);
    }

    [Fact]
    public void A_balloon_points_up_however_its_string_is_held()
    {
        int joint = Player.Body["InHand", "Afloat"]!.Joint;
        Matrix3x2 before = Player.Body.Picture.Joints[joint];
        Player.play("wavingHand", true);
        Player.Body.Advance(0.7f, true);
        Matrix3x2 after = Player.Body.Picture.Joints[joint];
        // M12 and M21 are zero only if the joint is not turned. The changed translation then shows
        // that the hand did move, so the test cannot pass on a still figure.
        Assert.Equal((0, 0, 0, 0), (before.M12, before.M21, after.M12, after.M21));
        Assert.NotEqual(before.Translation, after.Translation);
    }

    [Fact]
    public void A_bag_hangs_down_from_a_raised_hand()
    {
        float Turn(string category)
        {
            Matrix3x2 place = Player.Body.Picture.Joints[Player.Body[category, "WristFront"]!.Joint];
            return MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI;
        }

        Player.play("stay", true);
        Player.Body.Advance(1, true);
        (float arm, float bag) = (Turn("Skin"), Turn("InHand"));
        Player.play("danceNirra", true);
        Player.Body.Advance(0.9f, true);
        // The remainder brings a difference of, say, 350 degrees to -10, so a full turn does not
        // pass for a raised arm. The arm must turn by over 60 degrees, or the bag's small turn
        // would prove nothing.
        Assert.True(MathF.Abs(MathF.IEEERemainder(Turn("Skin") - arm, 360)) > 60);
        Assert.InRange(Turn("InHand") - bag, -25, 25);
    }

    [Fact]
    public void A_long_name_stays_on_its_plate()
    {
        Player.nickname = new string('W', 30);
        Player.showPlayerName(true);
        WorldText name = Player.Object.Find("playerNameAboveContainer")!.Find("playerNameAboveText")!.Get<WorldText>()!;
        // The text's own width says nothing about fitting; only multiplied by its scale does it
        // give the width on the plate. The lower bound keeps the name from shrinking more than
        // needed.
        Assert.InRange(name.Size.X * name.Object.LocalScale.X, 2, 2.2f);
    }

    [Fact]
    public void A_bubble_is_above_the_head_from_its_first_frame()
    {
        Player.showText("Hello");
        // No frame is stepped after showText, because the bubble must be in place already when it
        // is first drawn.
        Assert.True(Player.Object.Find("chatAbove")!.LocalPosition.Y > Player.Body.HeadHeight);
    }

    [Fact]
    public void A_mirrored_avatar_says_things_readably()
    {
        Player.showText("Hello");
        SceneObject bubble = Player.Object.Find("chatAbove")!;
        Player.Object.LocalScale = new Vector2(-0.32f, 0.32f);
        // The bubble is turned against the mirroring while frames run, so some must pass before it
        // is checked.
        Run(0.1);
        Assert.Equal(-1, Player.orientationState);
        Assert.True(bubble.WorldScale.X > 0);
        Assert.Equal(0.32f, bubble.WorldScale.X, 3);

        var parent = new SceneObject("parent") { LocalScale = new Vector2(-1, 1) };
        // The parent is mirrored as well, and two mirrorings cancel out. The direction must follow
        // the scale in the world, not the avatar's own.
        Player.Object.SetParent(parent);
        Run(0.1);
        Assert.Equal(1, Player.orientationState);
        Assert.True(bubble.WorldScale.X > 0);

        // Switching the avatar off ends its speech: the bubble must not return when the avatar
        // does.
        Player.Object.ActiveSelf = false;
        Player.Object.ActiveSelf = true;
        Assert.False(bubble.ActiveSelf);
    }

    /// <summary>Puts on an item that has these pieces.</summary>
    private void Show(string category, string attribute, params string[] pieces)
    {
        Texture page = Texture.Solid(Color.White);
        // The category is cleared first, so that pieces of the item shown before cannot remain
        // among the new ones.
        Player.Body.Clear(category);
        Player.Body.Show(
            category, new Atlas(page, null,
                pieces.ToDictionary(name => name + ".png", name => new Sprite(page, name, default, Vector2.One, default))),
            XElement.Parse($"<A>{string.Concat(pieces.Select(name => $"<SubTexture name='{name}.png' {attribute}/>"))}</A>"));
    }
}
