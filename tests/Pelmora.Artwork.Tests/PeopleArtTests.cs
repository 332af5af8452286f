/*
 * Tests the clothes, hair, faces and movements of people and pets. Most tests open a sheet by its
 * address and look at the names, places or marks of its pieces, since a piece is named after the
 * container it hangs in. The tests of movement instead ask the two shared skeletons where their
 * bones are at a given time, to see that loops close and feet keep to the ground. Things with
 * bones of their own are checked through their instruction, skeleton and atlas files.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Text.Json.Nodes;
using Pelmora.Artwork.People;
using SkiaSharp;
using Xunit;

namespace Pelmora.Artwork.Tests;

public sealed class PeopleArtTests
{
    /// <summary>
    /// Parsed once and shared by the tests of movement, which only ask them for poses, names and
    /// lengths.
    /// </summary>
    private static readonly PosedSkeleton person = new(Skeletons.Avatar);
    private static readonly PosedSkeleton pet = new(Skeletons.Pet);

    /// <summary>
    /// Movements of the person that needn't end in the pose they began with.
    /// Loops_end_as_they_begin leaves them out, so a new movement is held to be a loop unless it is
    /// added here.
    /// </summary>
    private static readonly string[] oneShots =
    [
        "sit", "sitMoto", "swimmingLayPreview", "ILU", "protect", "hug", "push", "pushed", "kiss", "kissed", "shot", "shoted", "fishing",
        "interactionSummerFest", "handwand", "motoLeaning1", "motoLeaning2", "newYearCracker", "flamethrower1", "flamethrower2",
    ];

    /// <summary>
    /// Each row gives an address and the containers that must have a piece, separated by spaces.
    /// Further pieces are allowed and not reported.
    /// </summary>
    [Theory]
    [InlineData("Clothes/EyesClosed/EyesClosed1", "Head")]
    [InlineData("Clothes/EyesClosed/EyesClosed2", "Head")]
    [InlineData("Clothes/NewsInHand/NewsInHand", "Body")]
    [InlineData("Clothes/MouthLaught/GenM_GenF_Mouth32", "Head")]
    [InlineData("Clothes/HandwandEffect/HandwandEffect", "RootFront")]
    [InlineData("Clothes/InHandHandwand/Handwand", "WristFront")]
    [InlineData("Clothes/Angry/Angry1", "Head")]
    [InlineData("Clothes/Fear/Fear1", "Head")]
    [InlineData("Clothes/Tears/Tears1", "Head")]
    [InlineData("Clothes/Pompons/Pompons1", "WristBack WristFront")]
    [InlineData("Clothes/Broomstick/BroomStick", "BodyBack")]
    [InlineData("Clothes/DrumSticks/DrumSticks1", "WristBack WristFront")]
    [InlineData("Clothes/InHandGames/Rod", "WristBack")]
    [InlineData("Clothes/Ramen/Ramen1", "Body")]
    [InlineData("Clothes/Fork/Fork1", "WristFront")]
    [InlineData("Clothes/Dumbbells/AnyName", "WristBack")]
    [InlineData("Clothes/Guitar/AnyName", "Body")]
    [InlineData("Clothes/InHandJob/Tray", "WristFront")]
    [InlineData("Clothes/InHandJob/PapersInHand", "WristFront")]
    [InlineData("Clothes/InHandJob/TubeInHand", "WristFront")]
    [InlineData("Clothes/InHandJob/FlowersInHand", "WristFront")]
    [InlineData("Clothes/Skin/Grey_Skin", "Head Body BicepsBack BicepsFront WristBack WristFront HipBack HipFront FootBack FootFront")]
    [InlineData("Clothes/Skin/GenM_GenF_Skin1", "Head Body FootFront Shadow")]
    [InlineData("Clothes/Eye/AnyName", "Head Lids")]
    [InlineData("Clothes/Shorts/GenF_Shorts1", "Body Skirt HipBack HipFront")]
    [InlineData("Clothes/Skin/SkinForHairs", "Head Body FootFront")]
    [InlineData("Clothes/SwimmingCircle/GenM_GenF_SwimmingCircleLay1", "BodyBack Body")]
    [InlineData("Clothes/Snow/GenM_GenF_Snow1", "Head RootFront")]
    [InlineData("ClothesAnthroPets/Skin/Grey",
        "Head Body Tail EarBack EarFront BicepsBack BicepsFront WristBack WristFront HipBack HipFront FootBack FootFront")]
    [InlineData("ClothesAnthroPets/Dirt/Dirt", "Head Body Tail FootFront")]
    [InlineData("ClothesAnthroPets/Cleaning/Cleaning", "Head Body WristFront")]
    public void What_the_game_puts_on_people_has_its_pieces(string address, string containers)
    {
        using var atlas = new DrawnAtlas(address);
        Assert.All(containers.Split(' '), container => Assert.Contains(container + ".png", atlas.Entries.Keys));
    }

    /// <summary>
    /// Compares the finished files byte by byte, as hex strings, because arrays would be compared
    /// by reference.
    /// </summary>
    [Fact]
    public void Each_feeling_has_a_face_of_its_own() => Assert.Distinct(
        ((string[])["Angry/Angry1", "Fear/Fear1", "Tears/Tears1", "MouthLaught/GenM_GenF_Mouth32", "EyesClosed/EyesClosed1"])
            .Select(face => Convert.ToHexString(Studio.Make($"Clothes/{face}.crn")!)));

    [Fact]
    public void Hats_that_cover_the_head_say_so_and_leave_no_bun_standing()
    {
        // A hat presses the hair if at least one of its pieces carries the attribute "presses";
        // its value doesn't matter.
        bool Presses(string hat) => DrawnAtlas.List("Clothes/Hat/GenM_GenF_Hat" + hat).Any(piece => piece.Attribute("presses") is not null);
        // Collects the labels of the numbered hats that don't press the hair. Their last words
        // must be "wreath" and "headphones", in this order, so the test also fails if another of
        // the twelve loses its mark.
        string[] labels = [.. Enumerable.Range(1, 12).Where(i => !Presses($"{i}")).Select(i => Wardrobe.Label("Hat", $"GenM_GenF_Hat{i}"))];
        Assert.Equal(["wreath", "headphones"], labels.Select(label => label.Split(' ')[^1]));

        string[] closed = ["Knight", "Astronaut", "Dinosaur", "Ninja"];
        // Nine hats are asked, and only the first four may enclose the head. The filter keeps
        // their order, so the lists can be compared directly.
        Assert.Equal(closed, ((string[])[.. closed, "Aviator", "Bee", "Pirate", "Sheriff", "1"])
            .Where(hat => DrawnAtlas.List("Clothes/Hat/GenM_GenF_Hat" + hat).Any(piece => piece.Attribute("encloses") is not null)));

        using var bun = new DrawnAtlas("Clothes/Hair/GenF_Hair3");
        // The list must match exactly: there is a piece for hair under a pressing hat and one for
        // hair in a closed helmet, but no "HeadBackPressed.png", so the bun vanishes under a hat.
        Assert.Equal(["Head.png", "HeadBack.png", "HeadEnclosed.png", "HeadPressed.png"], bun.Entries.Keys.Order());
        using var afro = new DrawnAtlas("Clothes/Hair/GenF_Hair11");
        // Offsets count upwards from the bottom, so the upper edge is the offset plus the height
        // of the piece.
        float Top(string piece) => afro.Offset(piece).Bottom + afro.Place(piece).Height;
        // Pressed hair at the back must end more than 20 pixels lower than loose hair.
        Assert.True(Top("HeadBackPressed.png") < Top("HeadBack.png") - 20);
    }

    [Theory]
    [InlineData("GenF")]
    [InlineData("GenM")]
    public void Hair_in_a_helmet_stays_inside_and_is_seen_on_the_brow(string gender)
    {
        using var helmet = new DrawnAtlas("Clothes/Hat/GenM_GenF_HatAstronaut");
        foreach (WardrobeItem hair in Wardrobe.Items("Hair", gender))
        {
            using var atlas = new DrawnAtlas("Clothes/Hair/" + hair.Name);
            // The lower edge of the hair must lie above that of the helmet, or it would show
            // beneath it.
            Assert.True(atlas.Offset("HeadEnclosed.png").Bottom > helmet.Offset("Head.png").Bottom, hair.Label + " hangs out");

            using var head = new SKBitmap(672, 700);
            using var canvas = new SKCanvas(head);
            atlas.Show(canvas, "HeadEnclosed.png", 0, head.Height);
            // Looks along one row, from x = 310 to 369 at y = 230, for a pixel that is clearly
            // visible. If there is none, no hair shows on the brow.
            bool isBald = !Enumerable.Range(310, 60).Any(x => head.GetPixel(x, 230).Alpha > 100);
            // Works both ways: a cut whose label ends in "full beard" must show nothing on the
            // brow, and all others must show something.
            Assert.Equal(hair.Label.EndsWith("full beard", StringComparison.Ordinal), isBald);
            // The mark "bare" on the head piece has to agree with what the pixels show.
            Assert.Equal(isBald, atlas.Entries["Head.png"].Attribute("bare") is not null);
        }
    }

    /// <summary>The movement begins when exactly this part is there.</summary>
    [Theory]
    [InlineData("AnimRootBack", "GenM_GenF_AnimRootBack1", "RootBack", "True")]
    [InlineData("AnimRootBack", "GenM_GenF_AnimRootBack2", "RootBack", "True")]
    [InlineData("AnimInHand", "GenM_GenF_AnimInHand1", "WristBack", "False")]
    [InlineData("AnimInHandBack", "GenM_GenF_AnimInHandBack3", "WristFront", "True")]
    [InlineData("AnimInHandBack", "GenM_GenF_AnimInHandBack4", "WristFront", "True")]
    [InlineData("AnimInHandBack", "GenM_GenF_AnimInHand2", "WristFront", "False")]
    [InlineData("AnimBodyBack", "GenM_GenF_AnimBodyBack1", "BodyBack", "True")]
    [InlineData("AnimBodyBack", "GenM_GenF_AnimBodyBack2", "BodyBack", "True")]
    public void Things_with_a_movement_come_in_their_parts(string category, string item, string container, string starts)
    {
        // The instruction file holds an object for each part, under the name of the item and its
        // container. A missing key gives null, and the next line then throws.
        JsonNode part = JsonNode.Parse(Studio.Make($"Clothes/{category}/{item}_Dragon_Instr.json")!)![$"{item}_{container}"]!;
        // AutoStart is compared as the text "True" or "False", not as a JSON boolean.
        Assert.Equal(("Bones", container, starts), ((string?)part["Type"], (string?)part["Part"], (string?)part["AutoStart"]));
        string address = $"Clothes/{category}/{item}_{container}";
        using var page = SKBitmap.Decode(Studio.Make(address + ".crn"));
        var skeleton = new PosedSkeleton(Encoding.UTF8.GetString(Studio.Make(address + ".json")!));
        // The skeleton must have a single animation, named "0".
        Assert.Equal(["0"], skeleton.Animations);
        // The first line of the atlas has to name the picture that belongs to it.
        Assert.StartsWith($"{item}_{container}.png\n", Encoding.UTF8.GetString(Studio.Make(address + ".atlas")!), StringComparison.Ordinal);
    }

    [Fact]
    public void Every_cut_of_every_category_can_be_drawn()
    {
        // Filled from several threads at once, hence the concurrent bag. Gathering the addresses
        // lets a failure name all the empty sheets instead of the first.
        var empty = new ConcurrentBag<string>();
        Parallel.ForEach(
            Look.Cuts,
            address =>
            {
                using var atlas = new DrawnAtlas(address);
                if (atlas.Entries.Count == 0)
                {
                    empty.Add(address);
                }
            });
        Assert.Empty(empty);
    }

    /// <summary>
    /// Both genders are counted together, and a shape that they share counts once. A label without
    /// a space is kept whole, because IndexOf then gives -1 and the cut starts at 0.
    /// </summary>
    [Theory]
    [InlineData("Hair")]
    [InlineData("Top")]
    [InlineData("Pants")]
    [InlineData("SelfTop")]
    [InlineData("Shoes")]
    [InlineData("Hat")]
    [InlineData("Glasses")]
    [InlineData("Eye")]
    [InlineData("Mouth")]
    [InlineData("Eyebrows")]
    public void A_shop_shows_many_different_shapes(string category)
    {
        // A label is "Lilac hoodie": without the colour it names the shape.
        int shapes = new[] { Wardrobe.Women, Wardrobe.Men }.SelectMany(gender => Wardrobe.Items(category, gender))
            .Select(item => item.Label[(item.Label.IndexOf(' ', StringComparison.Ordinal) + 1)..]).Distinct().Count();
        Assert.True(shapes >= 8, $"only {shapes}");
    }

    [Fact]
    public void Loops_end_as_they_begin()
    {
        // Takes the person without its one-shots and the pet without "sit", each name paired with
        // the skeleton that it belongs to.
        foreach ((PosedSkeleton body, string name) in
            person.Animations.Except(oneShots).Select(name => (person, name))
                .Concat(pet.Animations.Where(name => name != "sit").Select(name => (pet, name))))
        {
            Dictionary<string, PosedSkeleton.Place> first = body.At(name, 0);
            // Compares each bone at the very end of the movement with the same bone at time 0.
            foreach ((string bone, PosedSkeleton.Place last) in body.At(name, body.Length(name)))
            {
                double away = Math.Sqrt(Math.Pow(last.X - first[bone].X, 2) + Math.Pow(last.Y - first[bone].Y, 2));
                // Allows less than 2.5 pixels and 4 degrees. IEEERemainder brings the turn to
                // between -180 and 180, so a bone that ends 358 degrees further on is off by only
                // -2, and a full turn counts as none.
                Assert.True(
                    away < 2.5 && Math.Abs(Math.IEEERemainder(last.Rotation - first[bone].Rotation, 360)) < 4,
                    $"{name}: {bone} jumps by {away:0.0} px, {last.Rotation - first[bone].Rotation:0.0}°");
            }
        }
    }

    /// <summary>Whatever touches the ground moves back as fast as the walker moves on.</summary>
    [Theory]
    [InlineData("right lower leg", -20.1, 16, -9)]
    [InlineData("left lower leg", 2.6, 22, -4)]
    public void Feet_do_not_slide(string shank, double ankle, double ball, double heel)
    {
        const double Step = 0.02;
        // The pose without a movement, from which Contacts works out where the sole sits relative
        // to the shank.
        PosedSkeleton.Place rest = person.At(null, 0)[shank];
        int touching = 0;
        // Stops before the second of the two moments would pass the end of the walk.
        for (double t = 0; t + Step < person.Length("walk"); t += Step)
        {
            (double X, double Y)[] now = Contacts(t);
            (double X, double Y)[] next = Contacts(t + Step);
            // The lower of ball and heel is the one that may carry the weight.
            int lowest = now[0].Y < now[1].Y ? 0 : 1;
            // The point must be within a pixel of the ground at both moments; otherwise the foot
            // is being lifted or set down, and its speed doesn't matter.
            if (now[lowest].Y < 1 && next[lowest].Y < 1)
            {
                touching++;
                // Speed along the ground, negative because the foot moves backwards: from 50 to 45
                // within 0.02 is -250.
                Assert.InRange((next[lowest].X - now[lowest].X) / Step, -330, -170);
            }
        }

        // Without enough moments on the ground, the range above would hardly have been tested.
        Assert.True(touching > 8);

        (double X, double Y)[] Contacts(double time)
        {
            PosedSkeleton.Place leg = person.At("walk", time)[shank];
            // The turn of the shank since the rest pose, in radians.
            double a = (leg.Rotation - rest.Rotation) * Math.PI / 180;
            // Gives the ball first and then the heel, and the caller relies on this fixed order to
            // follow the same point from one moment to the next.
            return [.. new[] { ball, heel }.Select(sole =>
            {
                // Offset of the point from the origin of the bone at rest, with the sole on the
                // ground at height 0. For the right ball, the point lies at -20.1 + 16 = -4.1.
                double x = ankle + sole - rest.X;
                double y = -rest.Y;
                // Turns the offset by the angle and adds it to where the bone is now. In the rest
                // pose the angle is 0 and the point comes out at its own place, (-4.1, 0) for the
                // right ball.
                return (leg.X + (x * Math.Cos(a)) - (y * Math.Sin(a)), leg.Y + (x * Math.Sin(a)) + (y * Math.Cos(a)));
            })];
        }
    }
}
