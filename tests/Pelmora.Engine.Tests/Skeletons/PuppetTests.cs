/*
 * Draws a three-jointed puppet through a WindowPage and judges the pixels of the pictures. Person
 * builds the figure, Bend sets its joints, and page.Draw returns a Snapshot that the tests sample
 * on a coarse grid. The figure is drawn by a camera, in a canvas panel and behind two nested
 * masks. Bend has to run after Person, since it looks up the Puppet which Person adds.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

/// <summary>A jointed, recoloured figure, in the world and in windows.</summary>
public sealed class PuppetTests : SceneTest
{
    /// <summary>
    /// Three discs of falling size (90, 70, 50) and different colours, so that a part that is
    /// missing, misplaced or out of order changes the picture.
    /// </summary>
    private static readonly Sprite[] parts =
    [
        .. new uint[] { 0xE08030, 0x30A0E0, 0x70C040 }.Select(static (color, i) =>
            Sprite.Whole(DrawingTests.Disc(90 - (i * 20), Color.Hex(color)), "part", new Vector2(0.5f, -0.1f))),
    ];

    private readonly WindowPage page;

    public PuppetTests()
    {
        // Skipping throws, so on a machine without a screen no page is made and no test body runs.
        Assert.SkipUnless(WindowPage.HasScreen, "there is no screen");
        page = new WindowPage();
        // Half of the 800 pixels divided by 4 gives 100 pixels to a unit, which the window test
        // matches with its panel.
        new SceneObject("camera").Add<Camera>().Size = 4;
    }

    [Fact]
    public void It_looks_the_same_in_the_world_and_in_a_window()
    {
        SceneObject world = Person(null, new Vector3(0.37f, -1.5f, 0), new Vector2(-0.8f, 0.8f));
        Bend(world, 0.4f);
        Snapshot inWorld = page.Draw("puppet-world");
        // The first figure has to go before the second picture, or both would be in it.
        world.Destroy();

        SceneObject layer = Canvas.Create("layer", 0, new Vector2(1280, 800));
        var panel = new SceneObject("panel", layer);
        // The middle of the 1280 by 800 canvas, with a scale of 100, repeats the camera's mapping.
        // The same place and scale for the person then fall on the same pixels.
        panel.AddRect().AnchoredPosition = new Vector2(640, 400);
        panel.LocalScale = new Vector2(100);
        Bend(Person(panel, new Vector3(0.37f, -1.5f, 0), new Vector2(-0.8f, 0.8f)), 0.4f);
        Snapshot inWindow = page.Draw("puppet-window");
        Assert.True(Difference(inWorld, inWindow) < 0.02f);
    }

    [Fact]
    public void What_is_hidden_is_not_drawn()
    {
        SceneObject person = Person(null, default, Vector2.One);
        Bend(person, 0.4f);
        Puppet puppet = person.Get<Puppet>()!;
        int whole = Drawn();
        puppet.Slots[0].IsHidden = true;
        int part = Drawn();
        puppet.IsHidden = true;
        // The last count is taken while the tuple is built, after the whole puppet was hidden.
        // Hiding one slot must leave fewer pixels, but some.
        Assert.Equal((true, true, 0), (whole > part, part > 0, Drawn()));

        int Drawn()
        {
            // Looks at each fifth pixel both ways, which is enough to compare amounts. Red or
            // green has to exceed 0.02 for a pixel to count.
            Snapshot picture = page.Draw(null);
            return Enumerable.Range(0, 1280 / 5)
                .Sum(x => Enumerable.Range(0, 800 / 5).Count(y => picture.At(x * 5, y * 5) is { R: > 0.02f } or { G: > 0.02f }));
        }
    }

    [Fact]
    public void Nested_masks_hold_it_while_it_moves()
    {
        SceneObject layer = Canvas.Create("layer", 0, new Vector2(1280, 800));
        SceneObject person = InNestedMasks(layer, new Vector2(300, 200));
        int seen = 0;
        for (int step = 0; step < 12; step++)
        {
            // The figure slides from x = 20 to 295 within the card while it bends, so it meets the
            // masks' edges in different poses.
            person.LocalPosition = new Vector3(20 + (step * 25), 20, 0);
            Bend(person, step * 0.3f);
            Snapshot picture = page.Draw(step == 6 ? "puppet-masked" : null, 1);
            for (int y = 0; y < 800; y += 5)
            {
                for (int x = 0; x < 1280; x += 5)
                {
                    if (picture.At(x, y) is { R: < 0.02f, G: < 0.02f, B: < 0.02f })
                    {
                        continue;
                    }

                    seen++;
                    // The list covers 300 to 540 across and 200 to 440 down.
                    Assert.InRange(x, 300, 540);
                    Assert.InRange(y, 200, 440);
                    // The card starts at (340, 240) and is 300 wide, so its middle is (490, 390)
                    // and its radius 150. Four more pixels allow for a soft edge.
                    Assert.True(Vector2.Distance(new Vector2(x, y), new Vector2(490, 390)) < 154,
                        $"({x}, {y}) lies outside the round card");
                }
            }
        }

        // Without this, pictures that are entirely black would pass, as the checks above would
        // never run.
        Assert.True(seen > 1000);
    }

    /// <summary>A figure in a round card, which a square list cuts off.</summary>
    internal static SceneObject InNestedMasks(SceneObject layer, Vector2 at)
    {
        SceneObject list = Frame(layer, at, new Vector2(240, 240), null);
        // The card reaches beyond the list to the right and below, so neither mask alone gives the
        // expected outline.
        SceneObject card = Frame(list, new Vector2(40, 40), new Vector2(300, 300), Sprite.Whole(DrawingTests.Disc(120, Color.White)));
        return Person(card, new Vector3(150, 20, 0), new Vector2(70, 70));
    }

    private static SceneObject Person(SceneObject? parent, Vector3 place, Vector2 scale)
    {
        var thing = new SceneObject("person", parent) { LocalPosition = place, LocalScale = scale };
        Puppet puppet = thing.Add<Puppet>();
        puppet.SetBounds(new Vector2(-3, -1), new Vector2(3, 5));
        for (int i = 0; i < parts.Length; i++)
        {
            PuppetSlot slot = puppet.AddSlot(i);
            slot.Sprite = parts[i];
            // Each slot gets its own hue (0, 70, 140) and only the middle one the overlay, so a
            // shift applied to the wrong slot shows.
            slot.Shift = ColorShift.Neutral with { Hue = i * 70, Overlay = i == 1, Tint = new Color(0.5f, 0.6f, 0.45f) };
        }

        return thing;
    }

    /// <summary>Each joint hangs on the one before.</summary>
    internal static void Bend(SceneObject person, float angle)
    {
        Puppet puppet = person.Get<Puppet>()!;
        Matrix3x2 place = Matrix3x2.Identity;
        for (int i = 0; i < parts.Length; i++)
        {
            // Row vectors apply the left matrix first: a joint turns about its own origin, moves
            // 0.9 along the previous joint, and then follows that joint's place. The first one has
            // nothing to hang on and stays at the origin. The sine keeps each turn within 0.6
            // radians.
            place = Matrix3x2.CreateRotation(MathF.Sin(angle + i) * 0.6f) * Matrix3x2.CreateTranslation(0, i == 0 ? 0 : 0.9f) * place;
            puppet.Joints[i] = place;
        }
    }

    private static SceneObject Frame(SceneObject parent, Vector2 at, Vector2 size, Sprite? shape)
    {
        var thing = new SceneObject("frame", parent);
        Image image = thing.Add<Image>();
        image.Rect.AnchoredPosition = at;
        image.Rect.Size = size;
        image.Sprite = shape;
        // The mask takes its outline from the image on the same object: the sprite's shape, or the
        // plain rectangle when the sprite is null.
        thing.Add<Mask>();
        return thing;
    }

    /// <summary>
    /// Mean difference of a colour channel, over pixels that are not black in both pictures.
    /// Counting the shared black background would thin out a real difference until it passed.
    /// </summary>
    private static float Difference(Snapshot one, Snapshot other)
    {
        float sum = 0;
        int count = 0;
        for (int y = 0; y < one.Height; y += 2)
        {
            for (int x = 0; x < one.Width; x += 2)
            {
                Color a = one.At(x, y);
                Color b = other.At(x, y);
                if (a != b || a.R + a.G + a.B > 0)
                {
                    sum += MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B);
                    count++;
                }
            }
        }

        // Also keeps the division below from having a count of zero.
        Assert.True(count > 500, "nothing was drawn");
        return sum / count / 3;
    }
}
