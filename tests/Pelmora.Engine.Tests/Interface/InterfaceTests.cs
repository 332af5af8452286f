/*
 * Checks how a pointer position finds its way to interface elements, to the world behind them and
 * to colliders. Most tests lay rectangles on a layer with Element, count presses of their buttons
 * through Clicks, drive the pointer with Hand and then compare the counts. WorldTaps stands in for
 * the game, so a test can tell whether a tap was used up by the interface or went on to the world.
 * Time matters as well as place: a layer that has just opened does not answer yet, which is why
 * some clicks follow a Frame.Step. The last tests ask Picking and PolygonCollider directly,
 * without any clicks.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class InterfaceTests : SceneTest
{
    /// <summary>
    /// Has order 1, so that a test can put another layer behind it with 0 or in front of it with 2.
    /// </summary>
    private readonly SceneObject layer;

    /// <summary>
    /// xUnit makes a new instance for each test case, so each begins with this size and an empty
    /// layer. Window and reference are equally large, which makes one layer unit one pixel until a
    /// test changes the window.
    /// </summary>
    public InterfaceTests()
    {
        Screen.SetSize(1280, 768);
        layer = Canvas.Create("windows", 1, new Vector2(1280, 768));
    }

    /// <summary>Reads the world's taps as the game does: releases while nothing is selected.</summary>
    private sealed class WorldTaps : Component
    {
        public int Count { get; private set; }

        /// <summary>
        /// The conditional takes in the whole chain of conditions, so a frame adds 1 if all three
        /// hold and 0 otherwise. A drag or a selected element keeps the release from counting.
        /// </summary>
        protected override void Update() => Count += Input.Released && !Input.IsDrag && Interface.Selected is null ? 1 : 0;
    }

    /// <summary>
    /// Rectangles extend to the right and upwards from their position: one at (100, 100) with a
    /// size of 20 by 10 covers 100 to 120 across and 100 to 110 up. The Image makes the element
    /// something that a tap can hit; a control is added separately.
    /// </summary>
    private static SceneObject Element(SceneObject parent, float x, float y, float width, float height)
    {
        var element = new SceneObject("element", parent);
        element.AddRect().AnchoredPosition = new Vector2(x, y);
        element.Rect!.Size = new Vector2(width, height);
        element.Add<Image>();
        return element;
    }

    /// <summary>
    /// The returned function reads the captured counter, so it reports clicks that come after this
    /// call. Each call adds another Button, even to an element that has one.
    /// </summary>
    private static Func<int> Clicks(SceneObject element)
    {
        int count = 0;
        element.Add<Button>().Clicked.Add(() => count++);
        return () => count;
    }

    /// <summary>
    /// Each case gives a point that must hit, then one that must miss. Turned by 90 degrees, the 20
    /// by 10 element covers 90 to 100 across and 100 to 120 up, so (95, 110) hits and (110, 105)
    /// misses. Turned by 180 with a width scale of -2, the two reversals cancel out across and it
    /// covers 100 to 140, but 90 to 100 up.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 110, 105, 95, 105)]
    [InlineData(90, 1, 1, 95, 110, 110, 105)]
    [InlineData(0, -1, 1, 90, 105, 110, 105)]
    [InlineData(0, 1, -1, 110, 95, 110, 105)]
    [InlineData(180, -2, 1, 135, 95, 135, 105)]
    public void Clicks_land_where_things_are_drawn(float turn, float scaleX, float scaleY, float x, float y, float besideX, float besideY)
    {
        SceneObject element = Element(layer, 100, 100, 20, 10);
        element.Rotation = turn;
        element.LocalScale = new Vector2(scaleX, scaleY);
        Func<int> clicks = Clicks(element);
        // The miss comes first, so that a count of 0 shows that nothing was hit, and the later 1
        // can only come from the second point.
        Hand.Click(new Vector2(besideX, besideY));
        Assert.Equal(0, clicks());
        Hand.Click(new Vector2(x, y));
        Assert.Equal(1, clicks());

        // The whole reference still fits, so the layer is drawn at half its size now.
        Screen.SetSize(640, 600);
        Hand.Click(new Vector2(x, y) / 2);
        Assert.Equal(2, clicks());

        // Without width there is no area to hit and no inverse that leads back into the element's
        // own space. Even its corner at (100, 100) must therefore miss.
        element.LocalScale = new Vector2(0, 1);
        Hand.Click(new Vector2(100, 100) / 2);
        Assert.Equal(2, clicks());
    }

    [Fact]
    public void A_tap_goes_to_the_front_and_climbs_to_the_nearest_control()
    {
        SceneObject back = Element(layer, 0, 0, 300, 300);
        Func<int> panel = Clicks(back);
        SceneObject box = Element(back, 10, 10, 100, 100);
        Func<int> inBox = Clicks(box);
        // Covers 100 to 150 across on the layer and so sticks out of box, which ends at 110. The
        // point (145, 20) is on the icon but outside its parent's own rectangle.
        SceneObject icon = Element(box, 90, 0, 50, 50);
        SceneObject badge = Element(layer, 0, 0, 300, 300);
        // Lies in front of everything else on the layer, and would swallow each of the following
        // clicks if it took taps.
        badge.Get<Image>()!.TakesTaps = false;

        Hand.Click(new Vector2(145, 20));
        Assert.Equal((0, 1), (panel(), inBox()));
        // Front-most first, and only pictures that are themselves under the point: box is missing
        // although it got the click, because the click climbed to it from the icon.
        Assert.Equal([icon, back], Interface.At(new Vector2(145, 20)));
        // A disabled control is still the nearest one. It ends the climb, so neither box nor back
        // gets the click, but the icon is selected all the same.
        icon.Add<Button>().Interactable = false;
        Hand.Click(new Vector2(145, 20));
        Assert.Equal((0, 1), (panel(), inBox()));
        Assert.Equal(icon, Interface.Selected);
        // Hiding box takes the icon with it, which leaves back as the front-most picture at this
        // point.
        box.ActiveSelf = false;
        Hand.Click(new Vector2(145, 20));
        Assert.Equal((1, 1), (panel(), inBox()));

        // Let go beside the button where the press began: nothing happens.
        Hand.Press(new Vector2(250, 250));
        // The panel ends at 300, so the press at 250 is inside and the release at 350 outside.
        Hand.Release(new Vector2(350, 250));
        Assert.Equal(1, panel());

        // A layer in front wins, whenever it was made. One that has just opened under the pointer isn't meant yet.
        Func<int> front = Clicks(Element(Canvas.Create("notices", 2, new Vector2(1280, 768)), 0, 0, 300, 300));
        Func<int> behind = Clicks(Element(Canvas.Create("display", 0, new Vector2(1280, 768)), 0, 0, 300, 300));
        Hand.Click(new Vector2(250, 250));
        // The new front layer already blocks the click, though it doesn't answer it: the panel
        // stays at 1 instead of counting the click as its own.
        Assert.Equal((0, 0, 1), (front(), behind(), panel()));
        Frame.Step(1);
        Hand.Click(new Vector2(250, 250));
        Assert.Equal((1, 0, 1), (front(), behind(), panel()));

        // Of two equal ones the newer.
        Func<int> newer = Clicks(Element(Canvas.Create("hints", 2, new Vector2(1280, 768)), 0, 0, 300, 300));
        Frame.Step(1);
        Hand.Click(new Vector2(250, 250));
        Assert.Equal((1, 1), (newer(), front()));
    }

    /// <summary>A button opens a chat on a layer of its own, and one begins to type at once.</summary>
    [Fact]
    public void A_double_click_leaves_the_caret_where_its_first_half_has_put_it()
    {
        // Chat and layer both have order 1 and would cover the display button, so the chat must be
        // hidden for the first click to arrive there.
        SceneObject chat = Canvas.Create("chat", 1, new Vector2(1280, 768));
        SceneObject field = Element(chat, 400, 0, 100, 100);
        Func<int> log = Clicks(Element(chat, 0, 0, 100, 100));
        chat.ActiveSelf = false;
        Element(Canvas.Create("display", 0, new Vector2(1280, 768)), 0, 0, 100, 100).Add<Button>().Clicked.Add(() =>
        {
            chat.ActiveSelf = true;
            Interface.Select(field);
        });
        Hand.Click(new Vector2(50, 50));
        Hand.Click(new Vector2(50, 50));
        // The second click falls on the log, which now lies under the pointer. As the chat has
        // only just opened, the log must neither count it nor take the selection away from the
        // field.
        Assert.Equal((field, 0), (Interface.Selected, log()));
    }

    [Fact]
    public void What_lets_the_world_through_still_hides_elements()
    {
        WorldTaps world = new SceneObject().Add<WorldTaps>();
        SceneObject veil = Element(Canvas.Create("veil", 2, new Vector2(1280, 768)), 0, 0, 300, 300);
        veil.Get<Image>()!.LetsWorldThrough = true;
        Func<int> hidden = Clicks(Element(layer, 0, 0, 100, 100));
        // Lets the new component start before the first release, which it has to see in its
        // Update.
        Frame.Step(0.03);
        Hand.Click(new Vector2(200, 200));
        // Over the veil alone the pointer counts as being over the world, so the tap gets through.
        Assert.Equal((1, false), (world.Count, Interface.IsPointerOver));
        Hand.Move(new Vector2(50, 50));
        // The veil is still what lies under the pointer, and thus the button behind it gets
        // nothing.
        Assert.Equal(veil, Interface.UnderPointer);
        Hand.Click(new Vector2(50, 50));
        Assert.Equal(0, hidden());

        // One layer can be asked alone.
        Canvas windows = layer.Get<Canvas>()!;
        // An ordinary picture on top of the veil covers the world again, even though its parent
        // lets the world through.
        Element(veil, 200, 200, 50, 50);
        Assert.True(Interface.Covers(new Vector2(210, 210)));
        // The second argument leaves other layers out: at (50, 50) the windows layer has its
        // button, while at (210, 210) only the veil's layer has anything.
        Assert.Equal((true, false), (Interface.Covers(new Vector2(50, 50), windows), Interface.Covers(new Vector2(210, 210), windows)));
    }

    [Fact]
    public void What_hangs_in_a_corner_stays_there_when_the_window_changes()
    {
        SceneObject cross = Element(layer, 0, 0, 50, 50);
        cross.Rect!.Hang(Vector2.One);
        Func<int> clicks = Clicks(cross);
        // The sizes give a scale of 1, then 0.5, then 1 with spare width, then 2. At 0.5 the 50
        // unit cross is still 25 pixels wide, so a point 5 pixels from the corner stays within it.
        foreach ((int width, int height) in ((int, int)[])[(1280, 768), (640, 600), (2000, 768), (2560, 1536)])
        {
            Screen.SetSize(width, height);
            Frame.Step(0.03);
            int before = clicks();
            Hand.Click(new Vector2(width - 5, height - 5));
            // The middle of the upper edge must miss, or the count would rise by two.
            Hand.Click(new Vector2(width / 2f, height - 5));
            Assert.Equal(before + 1, clicks());

            // And there is room for the whole window.
            Assert.Equal(layer.Rect!.Size, Vector2.Max(layer.Rect.Size, new Vector2(1280, 768)));
        }
    }

    [Fact]
    public void Windows_are_told_of_a_new_size_once_it_has_come_to_rest()
    {
        // The constructor has set a size as well. A second passes before the listener is added, so
        // that only the changes below are counted.
        Frame.Step(1);
        int told = 0;
        // Kept in a variable, because the same delegate is needed to take the listener off again.
        // The signal is static and would otherwise keep it beyond this test.
        Action count = () => told++;
        Screen.Resized.Add(count);
        // Forty sizes, 0.03 s apart, make up 1.2 s of steady change. The notice must wait for a
        // pause, however long the dragging lasts.
        for (int width = 1300; width < 1340; width++)
        {
            Screen.SetSize(width, 768);
            Frame.Step(0.03);
        }

        Assert.Equal(0, told);
        Frame.StepMany(60);
        Screen.Resized.Remove(count);
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_click_and_a_stroke_that_are_shorter_than_a_frame_count_once()
    {
        Func<int> clicks = Clicks(Element(layer, 0, 0, 100, 100));
        Hand.Move(new Vector2(50, 50));
        // Click and stroke arrive whole in a single input frame, without a separate press and
        // release. Nothing is fed before the second step, so both must be used up by the first.
        Input.Feed(new InputFrame { Pointer = new Vector2(50, 50), Clicked = true, Strokes = { Key.Escape } });
        Frame.Step(0.03);
        Assert.Equal((1, true), (clicks(), Input.WasPressed(Key.Escape)));
        Frame.Step(0.03);
        Assert.Equal((1, false), (clicks(), Input.WasPressed(Key.Escape)));
    }

    [Fact]
    public void Masks_cut_off_taps_by_shape_and_rectangle()
    {
        SceneObject area = Element(layer, 100, 100, 100, 100);
        area.Rotation = 90;
        area.Add<Mask>();

        // Only the upper right quarter of the inner mask's picture can be seen.
        byte[] pixels = new byte[16];
        // Four bytes make a pixel and the top row comes first, so index 7 is the alpha of the
        // second pixel in the upper row.
        pixels[7] = 255;
        // Reaches from -50 to 150 across in the area's space, so its visible quarter begins at 50
        // across and 50 up. The area cuts it off at 100, which leaves 50 to 100 both ways.
        SceneObject shape = Element(area, -50, 0, 200, 100);
        shape.Get<Image>()!.Sprite = Sprite.Whole(Texture.FromPixels(2, 2, pixels));
        shape.Add<Mask>();
        Func<int> clicks = Clicks(Element(shape, -500, -500, 1000, 1000));

        // In the area's space, which is turned a quarter to the left about (100, 100).
        static Vector2 Inside(float x, float y) => new(100 - y, 100 + x);
        // The point (75, 75) becomes (25, 175) on the layer. The button is far larger than both
        // masks, so only they can decide about a hit.
        Hand.Click(Inside(75, 75));
        Assert.Equal(1, clicks());
        // The three misses are each caused by one thing: the clear left half of the picture, its
        // clear lower half, and the edge of the outer rectangle, which ends at 100.
        Hand.Click(Inside(25, 75));
        Hand.Click(Inside(75, 25));
        Hand.Click(Inside(125, 75));
        Assert.Equal(1, clicks());
    }

    [Fact]
    public void The_tap_that_closes_a_window_never_reaches_the_world()
    {
        WorldTaps world = new SceneObject().Add<WorldTaps>();
        SceneObject window = Element(layer, 0, 0, 100, 100);
        Element(window, 0, 0, 20, 20).Add<Button>().Clicked.Add(window.Destroy);
        SceneObject other = Element(layer, 200, 0, 100, 100);
        // Pressed goes off before the release. The element is gone by the time that WorldTaps
        // could see the release, and that must still not count as a tap on the world.
        other.Add<Button>().Pressed.Add(other.Destroy);
        Frame.Step(0.03);

        Hand.Click(new Vector2(10, 10));
        Hand.Click(new Vector2(210, 10));
        Assert.Equal(0, world.Count);
        Assert.Null(Interface.Selected);
        Hand.Click(new Vector2(10, 10));
        Assert.Equal(1, world.Count);

        // A trembling hand still taps; a real drag doesn't, and moves the world by its whole way.
        Hand.Press(new Vector2(10, 10));
        Hand.Release(new Vector2(12, 11));
        Assert.Equal(2, world.Count);
        Hand.Press(new Vector2(10, 10));
        Hand.Move(new Vector2(13, 10));
        // Three pixels are still within the tolerance, so nothing moves yet. Once the limit is
        // passed, the step holds the full 10 from the press and not just the last 7.
        Assert.Equal(Vector2.Zero, Input.DragStep);
        Hand.Move(new Vector2(20, 10));
        Assert.Equal(new Vector2(10, 0), Input.DragStep);
        Hand.Release(new Vector2(20, 10));
        Assert.Equal(2, world.Count);

        // Nor does the second half of a double click. It reaches no layer behind the window either, but what takes a thing's place in it.
        SceneObject late = Element(layer, 0, 0, 100, 100);
        late.Add<Button>().Clicked.Add(late.Destroy);
        SceneObject display = Canvas.Create("display", 0, new Vector2(1280, 768));
        Func<int> behind = Clicks(Element(display, 0, 0, 100, 100));
        // The second lets the new layer begin to answer and keeps the next click from pairing with
        // an earlier one.
        Frame.Step(1);
        Hand.Click(new Vector2(10, 10));
        Hand.Click(new Vector2(10, 10));
        Assert.Equal(0, behind());
        // Made on a layer that has long been open, so it may answer at once, unlike an element on
        // a layer that has just appeared.
        Func<int> next = Clicks(Element(layer, 0, 0, 100, 100));
        Hand.Click(new Vector2(10, 10));
        Assert.Equal((0, 1), (behind(), next()));
        display.Destroy();
        layer.DestroyChildren();
        Frame.Step(1);
        Hand.Click(new Vector2(10, 10));
        // One more than the 2 from before the double click, which also shows that its second half
        // never reached the world.
        Assert.Equal(3, world.Count);
    }

    [Fact]
    public void A_failing_listener_leaves_everything_else_running()
    {
        ExpectError("on purpose");
        ExpectError("hover");
        WorldTaps world = new SceneObject().Add<WorldTaps>();
        SceneObject element = Element(layer, 0, 0, 100, 100);
        element.Add<Button>().Clicked.Add(() => throw new InvalidOperationException("on purpose"));
        // Puts a second Button on the same element. The click goes to the first alone, so this
        // count stays 0 while the listener behind the failing one is still called.
        Func<int> clicks = Clicks(element);
        int calls = 0;
        element.Get<Button>()!.Clicked.Add(() => calls++);
        element.Add<HoverArea>().Entered.Add(() => throw new InvalidOperationException("hover"));
        Hand.Click(new Vector2(10, 10));
        Hand.Click(new Vector2(500, 10));
        Assert.Equal((1, 0, 1), (calls, clicks(), world.Count));
        // One line for each of the two failures: neither is lost or reported twice.
        Assert.Equal(2, Lines.Count);
    }

    [Fact]
    public void Hover_counts_an_element_with_its_children_and_ends_when_it_vanishes()
    {
        SceneObject element = Element(layer, 0, 0, 100, 100);
        // Sticks out from 100 to 140, so (120, 10) is over the child but outside the element's own
        // rectangle.
        SceneObject child = Element(element, 90, 0, 50, 50);
        string log = "";
        HoverArea area = element.Add<HoverArea>();
        area.Entered.Add(() => log += "in ");
        area.Left.Add(() => log += "out ");
        Hand.Move(new Vector2(10, 10));
        Hand.Move(new Vector2(120, 10));
        Hand.Move(new Vector2(300, 10));
        Hand.Move(new Vector2(120, 10));
        // The pointer goes from the vanished child straight to its parent, which must not be
        // logged as leaving and entering again.
        child.ActiveSelf = false;
        Hand.Move(new Vector2(10, 10));
        // The position is still over the element. Only the pointer's leaving the window ends the
        // hover here.
        Input.Feed(new InputFrame { Pointer = new Vector2(10, 10), IsInside = false });
        Frame.Step(0.03);
        Assert.Equal("in out in out ", log);
        Hand.Move(new Vector2(10, 10));
        element.Destroy();
        Hand.Move(new Vector2(10, 10));
        Assert.Equal("in out in out in out ", log);
    }

    [Fact]
    public void Picking_gives_the_front_most_first_and_follows_mirrored_things()
    {
        SortingLayers.Set("Floor", "Objects", "UserMenu");
        BoxCollider floor = Thing("Floor", 9, 0);
        BoxCollider far = Thing("Objects", 1, 0);
        BoxCollider near = Thing("Objects", 1, -1);
        BoxCollider menu = Thing("UserMenu", 0, 5);
        CircleCollider head = new SceneObject("head", near.Object).Add<CircleCollider>();
        head.Radius = 3;
        // Layer goes before order, and order before depth: the floor is last despite its order of
        // 9, and the menu first despite its depth of 5. Between equals the smaller depth is
        // nearer. The head has no renderer of its own and comes right before its parent.
        Assert.Equal([menu, head, near, far, floor], Picking.At(new Vector2(1, 0)));

        // Mirroring turns the offset around too, so the box covers -12 to -8 instead of 8 to 12.
        near.Offset = new Vector2(10, 0);
        near.Object.LocalScale = new Vector2(-1, 1);
        far.Object.ActiveSelf = false;
        Assert.Equal([near], Picking.At(new Vector2(-10, 0)));
        menu.Object.Destroy();
        Assert.Equal([head, floor], Picking.At(new Vector2(1, 0)));

        // A picture that stands on its point is touched around its middle, and what lies in a window isn't in the world.
        var coin = new SceneObject("coin") { LocalPosition = new Vector3(50, 0, 0) };
        // The pivot is the middle of the lower edge, so the circle's centre lies half a unit above
        // the coin's position, with a radius of 0.5. The point at 0.95 is 0.45 away and hits; the
        // two others are 0.6 away and miss.
        CircleCollider.Around(new Sprite(Texture.Solid(Color.White), "", default, new Vector2(100, 100), new Vector2(0.5f, 0)), coin);
        new SceneObject("avatar", layer) { Position = new Vector3(50, 0, 0) }.Add<CircleCollider>().Radius = 9;
        Assert.Equal([coin], Picking.At(new Vector2(50, 0.95f)).Select(static hit => hit.Object));
        Assert.Empty(Picking.At(new Vector2(50, -0.1f)));
        Assert.Empty(Picking.At(new Vector2(50.6f, 0.5f)));

        static BoxCollider Thing(string layer, int order, float depth)
        {
            var thing = new SceneObject(layer) { LocalPosition = new Vector3(0, 0, depth) };
            SpriteRenderer renderer = thing.Add<SpriteRenderer>();
            renderer.SortingLayer = layer;
            renderer.Order = order;
            BoxCollider collider = thing.Add<BoxCollider>();
            collider.Size = new Vector2(4, 4);
            return collider;
        }
    }

    [Fact]
    public void An_outline_follows_holes_and_leaves_out_small_steps()
    {
        // A ring of 40 pixels with a hole of 20 and a speck beside it; one corner is frayed.
        byte[] pixels = new byte[50 * 50 * 4];
        for (int y = 0; y < 40; y++)
        {
            for (int x = 0; x < 40; x++)
            {
                bool hole = x is >= 10 and < 30 && y is >= 10 and < 30;
                // Rows are stored from the top, while y counts from the bottom, hence 49 - y. The
                // fraying takes away the six pixels whose x and y add up to less than 3.
                pixels[((((49 - y) * 50) + x) * 4) + 3] = (byte)(hole || x + y < 3 ? 0 : 255);
            }
        }

        pixels[(((2 * 50) + 48) * 4) + 3] = 255;
        PolygonCollider collider = new SceneObject().Add<PolygonCollider>();
        var ring = new Sprite(Texture.FromPixels(50, 50, pixels), "ring", Vector2.Zero, new Vector2(50, 50), new Vector2(0.5f, 0));
        // At 100 pixels a unit, 0.04 is 4 pixels. The frayed corner and the single speck are both
        // smaller than that.
        collider.TakeOutline(ring, 0.04f);
        // One path goes round the ring and one round its hole, each with just four corners.
        Assert.Equal([4, 4], collider.Paths.Select(path => path.Length).Order());
        // With the pivot at pixel 25, the first point is pixel (5, 5) in the ring, the second (20,
        // 20) in the hole and the third the speck.
        Assert.True(collider.Contains(new Vector2(-0.2f, 0.05f)));
        Assert.False(collider.Contains(new Vector2(-0.05f, 0.2f)));
        Assert.False(collider.Contains(new Vector2(0.23f, 0.475f)));
        Assert.Equal((true, false), (ring.IsSolidAt(new Vector2(-0.2f, 0.05f)), ring.IsSolidAt(new Vector2(-0.05f, 0.2f))));
    }

    /// <summary>Such as a fridge, of which two sides and the top are seen.</summary>
    [Fact]
    public void A_six_sided_shape_is_hit_up_to_each_of_its_corners()
    {
        const int Width = 40;
        const int Height = 70;
        byte[] pixels = new byte[Width * Height * 4];
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++)
            {
                float slope = MathF.Abs(x + 0.5f - (Width / 2)) / 2;
                // At the left and right edges the slope is 9.75, so pixels 10 to 59 are solid
                // there; in the middle it is 0.25 and they go from 1 to 68. Top and bottom are
                // mirror images, so the order of rows makes no difference.
                pixels[(((y * Width) + x) * 4) + 3] = (byte)(y > slope && y < Height - 1 - slope ? 255 : 0);
            }
        }

        PolygonCollider collider = new SceneObject().Add<PolygonCollider>();
        collider.TakeOutline(Sprite.Whole(Texture.FromPixels(Width, Height, pixels)), 0.04f);
        // Each point lies a few pixels inside its corner. An outline simplified so far that it
        // lost a corner would leave that point outside.
        Assert.All([(20, 4), (37, 13), (37, 57), (20, 66), (3, 57), (3, 13)], ((int X, int Y) corner) =>
            Assert.True(collider.Contains(new Vector2(corner.X, corner.Y) / Sprite.PixelsPerUnit), $"{corner}"));
        Assert.False(collider.Contains(new Vector2(0.02f)));
    }
}
