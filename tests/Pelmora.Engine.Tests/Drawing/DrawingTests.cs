/*
 * Draws small scenes in a real window and reads the pixels back. The constructor runs before each
 * test case: it skips the case without a screen, then opens the page and sets up the sorting
 * layers and the camera. A test builds its scene with helpers such as Square and Box, lets the
 * page draw, and hands the Snapshot to AssertColor or compares it with a second one. Some tests
 * count drawn quads instead, to prove that kept pictures are used again. Places in a Snapshot
 * count from the lower left corner, with y going up.
 */
using System.Numerics;
using SkiaSharp;
using Xunit;

namespace Pelmora.Engine.Tests;

/// <summary>What really arrives on the screen. The window shows 100 pixels a unit, with the world's origin in its middle.</summary>
public sealed class DrawingTests : SceneTest
{
    private static readonly Vector2 middle = new(640, 400);

    private static readonly Color paper = Color.Hex(0x305070);

    private readonly WindowPage page;

    public DrawingTests()
    {
        Assert.SkipUnless(WindowPage.HasScreen, "there is no screen");
        page = new WindowPage();
        // Listed from back to front: what is in "Top" covers "Objects", whatever its order or
        // depth.
        SortingLayers.Set("Floor", "Objects", "Top");
        SortingLayers.Stage = "Objects";
        // Size is half the height of the view: 4 means 8 units on 800 pixels, which gives the 100
        // pixels a unit that the places below rely on. The width then shows 12.8 units.
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.Size = 4;
        camera.Background = paper;
    }

    // What makes the second square lie behind the first, which was made before it.
    [Theory]
    [InlineData("Objects", 0, 0, "Objects", 0, 0, false)]
    [InlineData("Objects", 1, 0, "Objects", 0, 0, true)]
    [InlineData("Objects", 0, -1, "Objects", 0, 0, true)]
    [InlineData("Objects", 0, 1, "Objects", 0, 0, false)]
    [InlineData("Objects", 0, 9, "Objects", -1, -9, true)]
    [InlineData("Top", -5, 9, "Objects", 5, 0, true)]
    [InlineData("Objects", 0, 0, "nowhere", 32134, -9, true)]
    public void Layer_then_order_then_depth_then_age_decide(
        string layer, int order, float z, string otherLayer, int otherOrder, float otherZ, bool firstWins)
    {
        // The higher layer wins, then the higher order, then the smaller z, and in a full tie the
        // one made later. A layer that was never set ranks below "Objects", even with order 32134.
        SpriteRenderer first = Square(Color.Red, 1, new Vector3(0, 0, z));
        SpriteRenderer second = Square(Color.White, 1, new Vector3(0.2f, 0, otherZ));
        (first.SortingLayer, first.Order) = (layer, order);
        (second.SortingLayer, second.Order) = (otherLayer, otherOrder);
        // 20 pixels right of the middle both squares overlap: the first reaches from -50 to 50,
        // the second from -30 to 70.
        AssertColor(firstWins ? Color.Red : Color.White, page.Draw(), middle + new Vector2(20, 0));

        // The same must come out when things change their places later.
        first.Object.LocalPosition = new Vector3(0, 0, otherZ);
        second.Object.LocalPosition = new Vector3(0.2f, 0, z);
        (first.SortingLayer, first.Order) = (otherLayer, otherOrder);
        (second.SortingLayer, second.Order) = (layer, order);
        // With all three values equal the exchange changes nothing and age still decides, so the
        // second square stays in front. In the other cases the winner changes with the values.
        bool same = (layer, order, z) == (otherLayer, otherOrder, otherZ);
        AssertColor(firstWins || same ? Color.White : Color.Red, page.Draw(), middle + new Vector2(20, 0));
    }

    [Fact]
    public void Behind_a_loading_screen_the_game_takes_more_steps_than_it_shows_frames()
    {
        (long steps, long frames) = (Frame.Number, Renderer.FrameNumber);
        GameLoop.Hurries = true;
        page.Draw(frames: 10);
        // The flag is static, so it is cleared before the assertions, which may throw.
        GameLoop.Hurries = false;
        // Ten frames must come with at least 12 steps, so at least some frames ran more than one.
        Assert.InRange(Frame.Number - steps, 12, long.MaxValue);
        Assert.InRange(Renderer.FrameNumber - frames, 10, 11);
    }

    [Fact]
    public void Only_what_is_there_and_in_view_is_drawn()
    {
        var tiles = new List<SpriteRenderer>();
        Sprite tile = Plain(Color.White, 64);
        for (int i = 0; i < 2500; i++)
        {
            SpriteRenderer renderer = new SceneObject("tile") { LocalPosition = new Vector3((i % 50) - 25, (i / 50) - 25, 0) }
                .Add<SpriteRenderer>();
            renderer.Sprite = tile;
            renderer.Color = i % 2 == 0 ? Color.Red : Color.White;
            tiles.Add(renderer);
        }

        page.Draw();
        // The view spans 12.8 by 8 units and a tile is 0.64 wide. Centres from -6 to 6 and from -4
        // to 4 reach into it; a tile at 7 begins at 6.68, beyond the edge at 6.4.
        Assert.Equal(13 * 9, tiles.Count(static seen => seen.WasVisible));
        // Index 1275 is the tile at the origin, white because it is odd. Its right neighbour 1276
        // is red and covers the place looked at, 101 pixels to the right.
        SpriteRenderer left = tiles[(25 * 50) + 25];
        AssertColor(Color.Red, page.Draw(), middle + new Vector2(101, 1));
        // The two ways of hiding are tried side by side: one renderer is disabled, the other's
        // whole object is made inactive.
        tiles[(25 * 50) + 26].Enabled = false;
        left.Object.ActiveSelf = false;
        AssertColor(paper, page.Draw(), middle + new Vector2(101, 1));
        AssertColor(paper, page.Draw(), middle);
        left.Object.ActiveSelf = true;
        // The red tile is still disabled here, so white at its place can come from nothing but the
        // moved tile.
        left.Object.LocalPosition = new Vector3(1, 0, 0);
        AssertColor(Color.White, page.Draw(), middle + new Vector2(101, 1));
        left.Object.Destroy();
        AssertColor(paper, page.Draw(), middle + new Vector2(101, 1));
        Camera.Main!.Object.LocalPosition = new Vector3(20, 0, 0);
        page.Draw();
        // Index 20 of this row stands at x -5 and index 45 at x 20, where the camera is now.
        Assert.False(tiles[(25 * 50) + 20].WasVisible);
        Assert.True(tiles[(25 * 50) + 45].WasVisible);
    }

    [Fact]
    public void Pivots_may_lie_outside_and_parents_may_be_mirrored_and_turned()
    {
        // The child's offset brings its x to between -0.5 and 0, the scale of -2 makes that 0 to
        // 1, and the quarter turn carries (x, y) to (-y, x). The checks below lie a few pixels
        // inside and outside the resulting edges.
        var parent = new SceneObject("parent") { LocalScale = new Vector2(-2, 1), Rotation = 90 };
        var child = new SceneObject("child", parent) { LocalPosition = new Vector3(0.5f, 0, 0) };
        SpriteRenderer renderer = child.Add<SpriteRenderer>();
        renderer.Sprite = new Sprite(Solid(Color.White, 50, 20), "", Vector2.Zero, new Vector2(50, 20), new Vector2(2, -1));

        // In the child: x from -1 to -0.5, y from 0.2 to 0.4. Mirrored, doubled and turned: x from -0.4 to -0.2, y from 0 to 1.
        Snapshot picture = page.Draw();
        AssertColor(Color.White, picture, middle + new Vector2(-30, 3));
        AssertColor(Color.White, picture, middle + new Vector2(-22, 97));
        AssertColor(paper, picture, middle + new Vector2(-30, -4));
        AssertColor(paper, picture, middle + new Vector2(-30, 104));
        AssertColor(paper, picture, middle + new Vector2(-44, 50));
        AssertColor(paper, picture, middle + new Vector2(-16, 50));
    }

    /// <summary>
    /// A tint of 808080 is neutral, because tinting multiplies and doubles: 40 by FF gives 80.
    /// Brightness is added (0.2 is 33 in hex, so 40 becomes 73), contrast stretches around one
    /// half, and saturation 0 leaves the weighted grey 74. Overlay multiplies dark parts but
    /// lightens bright ones: C0 with 40 gives A1, where plain tinting would give about 60.
    /// </summary>
    [Theory]
    [InlineData(0x4080C0, 0x808080, 0, 0, 1, 1, false, 0x4080C0)]
    [InlineData(0xFF0000, 0x808080, 120, 0, 1, 1, false, 0x00FF00)]
    [InlineData(0xFF0000, 0x808080, 240, 0, 1, 1, false, 0x0000FF)]
    [InlineData(0x4080C0, 0x808080, 0, 0.2f, 1, 1, false, 0x73B3F3)]
    [InlineData(0x4080C0, 0x808080, 0, 0, 2, 1, false, 0x0081FF)]
    [InlineData(0x4080C0, 0x808080, 0, 0, 1, 0, false, 0x747474)]
    [InlineData(0x4080C0, 0xFF4080, 0, 0, 1, 1, false, 0x8040C1)]
    [InlineData(0x4080C0, 0xFF4080, 0, 0, 1, 1, true, 0x8040C0)]
    [InlineData(0xC0C0C0, 0x404040, 0, 0, 1, 1, true, 0xA1A1A1)]
    [InlineData(0xFF0000, 0x2040C0, 0, 0, 1, 1, true, 0x2D4BC4, 0.299f)]
    [InlineData(0xFFFFFF, 0x2040C0, 0, 0, 1, 1, true, 0xFFFFFF, 0.299f)]
    public void Colours_shift(
        uint picture, uint tint, float hue, float brightness, float contrast, float saturation, bool overlay, uint expected, float tone = 0)
    {
        var shift = new ColorShift(Color.Hex(tint), hue, brightness, contrast, saturation, overlay) { Tone = tone };
        Square(Color.Hex(picture), 1, default).Shift = shift;
        // The same picture without a shift stands beside it, to show that the shift doesn't spill
        // over to its neighbour.
        Square(Color.Hex(picture), 1, new Vector3(2, 0, 0));
        Snapshot drawn = page.Draw();
        AssertColor(Color.Hex(expected), drawn, middle);
        AssertColor(Color.Hex(picture), drawn, middle + new Vector2(200, 0));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.31f)]
    [InlineData(0.13f)]
    public void Soft_edges_have_no_dark_fringe(float scale)
    {
        Camera.Main!.Background = Color.White;
        SpriteRenderer disc = new SceneObject("disc") { LocalScale = new Vector2(scale) }.Add<SpriteRenderer>();
        // The disc's clear pixels are stored as black. If scaling mixed that black into the rim,
        // the white ground would show a dark ring.
        disc.Sprite = Sprite.Whole(Disc(200, Color.White), "disc", new Vector2(0.5f, 0.5f));
        SpriteRenderer half = Square(Color.White.WithAlpha(0.5f), 1, new Vector3(-3, 0, 0));
        // White has no hue, so this changes no colour but takes the half-transparent square
        // through the colour shift as well.
        half.Shift = ColorShift.Neutral with { Hue = 50 };
        Snapshot picture = page.Draw();
        for (int x = 0; x < Screen.Width; x += 3)
        {
            // The places zigzag between 380 and 419 in height, so the scan crosses the square and
            // the disc's rim on both sides at various heights.
            AssertColor(Color.White, picture, new Vector2(x, 400 + (x % 40) - 20));
        }
    }

    [Fact]
    public void Pictures_share_textures_without_showing_through()
    {
        // A fixed seed makes a failure repeatable, here and in the next test.
        var random = new Random(5);
        var shown = new List<(SpriteRenderer Renderer, Color Color)>();
        for (int round = 0; round < 6; round++)
        {
            // Things come and go; their room is used again.
            foreach ((SpriteRenderer renderer, _) in shown.Where((_, i) => i % 3 != round % 3).ToArray())
            {
                // Two of every three pictures go in each round, and which third stays changes with
                // the round. The loop runs over a copy made by ToArray, because the list itself
                // shrinks inside it.
                renderer.Sprite!.Texture.Destroy();
                renderer.Object.Destroy();
                shown.RemoveAll(entry => entry.Renderer == renderer);
            }

            while (shown.Count < 60)
            {
                var color = new Color(random.Next(256) / 255f, random.Next(256) / 255f, 1);
                SpriteRenderer renderer = new SceneObject("picture").Add<SpriteRenderer>();
                renderer.Sprite = Sprite.Whole(Solid(color, random.Next(1, 300), random.Next(1, 300)), "", new Vector2(0.5f, 0.5f));
                shown.Add((renderer, color));
            }

            for (int i = 0; i < shown.Count; i++)
            {
                // Each one exactly as large as its cell, so that what bled in from outside would be seen at its edges.
                SceneObject thing = shown[i].Renderer.Object;
                thing.LocalPosition = new Vector3((i % 10) - 4.5f, (i / 10) - 2.5f, 0);
                thing.LocalScale = Vector2.One / shown[i].Renderer.Sprite!.Units;
            }

            Snapshot picture = page.Draw();
            for (int i = 0; i < shown.Count; i++)
            {
                // The lower left pixel of the cell. For i = 0 the centre is at (-4.5, -2.5) units,
                // so the cell begins at (-500, -300) pixels; adding 99 reaches its last pixel.
                Vector2 corner = middle + new Vector2((i % 10 * 100) - 500, (i / 10 * 100) - 300);
                AssertColor(shown[i].Color, picture, corner);
                AssertColor(shown[i].Color, picture, corner + new Vector2(99, 99));
                AssertColor(shown[i].Color, picture, corner + new Vector2(50, 0));
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_drawn_again_in_part_looks_like_the_whole(bool viewMoves)
    {
        var random = new Random(7);
        // Everything lands at x from -6 to 6 and y from -4 to 4, so centres lie inside the resting
        // view and many things overlap.
        Vector3 Anywhere() => new((random.NextSingle() * 12) - 6, (random.NextSingle() * 8) - 4, random.Next(3));
        var things = new List<SpriteRenderer>();
        SceneObject layer = Canvas.Create("layer", 0, new Vector2(1280, 800));
        SceneObject mask = Box(layer, new Vector2(200, 200), new Vector2(300, 300), Color.White);
        mask.Get<Image>()!.Sprite = Sprite.Whole(Disc(200, Color.White));
        // The text below sits in a round mask, so the redrawn parts also have to cope with
        // clipping in the interface.
        mask.Add<Mask>();
        Label label = new SceneObject("text", mask).Add<Label>();
        label.Rect.Size = new Vector2(300, 300);
        for (int step = 0; step < 80; step++)
        {
            for (int change = random.Next(4); change > 0; change--)
            {
                // Below 40 things each change adds one first, so the pick that follows never meets
                // an empty list, even after a removal.
                if (things.Count < 40 || random.Next(3) == 0)
                {
                    things.Add(new SceneObject("thing") { LocalPosition = Anywhere() }.Add<SpriteRenderer>());
                    things[^1].SortingLayer = random.Next(3) == 0 ? "Objects" : "Floor";
                    things[^1].Sprite = Sprite.Whole(Disc(60 + (random.Next(7) * 20), new Color(0.5f, random.NextSingle(), 0.5f, 0.7f)),
                        "", new Vector2(0.5f, 0.5f));
                }

                SpriteRenderer thing = things[random.Next(things.Count)];
                // Numbers without a case of their own, such as 5, end in the default and move the
                // thing.
                switch (random.Next(8))
                {
                    case 7:
                        thing.SortingLayer = thing.SortingLayer == "Floor" ? "Objects" : "Floor";
                        break;
                    case 6:
                        // Another picture of the same size takes over the place of the old one.
                        thing.Sprite!.Texture.Destroy();
                        thing.Sprite = Sprite.Whole(Disc((int)thing.Sprite.Size.X, new Color(random.NextSingle(), 0, 1)),
                            "", new Vector2(0.5f, 0.5f));
                        break;
                    case 0:
                        thing.Object.Destroy();
                        things.Remove(thing);
                        break;
                    case 1:
                        thing.Order = random.Next(5);
                        break;
                    case 2:
                        thing.Shift = ColorShift.Neutral with { Hue = random.Next(360) };
                        break;
                    case 3:
                        thing.Enabled = !thing.Enabled;
                        break;
                    case 4:
                        label.Text = new string('W', random.Next(12));
                        mask.Rect!.AnchoredPosition += new Vector2(random.Next(9), random.Next(9));
                        break;
                    default:
                        thing.Object.LocalPosition = Anywhere();
                        break;
                }
            }

            // On every third step the view rests, so changes are also tested without a slide.
            if (viewMoves && step % 3 > 0)
            {
                // Mostly a little, in any direction; now and then further than the window is wide.
                Camera.Main!.Object.LocalPosition = Anywhere() * (step % 20 == 2 ? 4 : 0.1f);
            }

            // The order matters: this picture may reuse what the renderer kept from earlier steps.
            // Forget then drops it, and the second picture shows the same scene drawn afresh, as
            // the measure for the first.
            Snapshot partly = page.Draw(frames: 1);
            Renderer.Forget();
            Snapshot whole = Snapshot.OfWindow()!;

            // A part may be drawn another way than the whole, and what has slid was worked out from other numbers: both round differently.
            if (partly.LargestDifference(whole) > (viewMoves ? 6 : 4))
            {
                WindowPage.Save(partly, "partly");
                WindowPage.Save(whole, "whole");
                Assert.Fail($"step {step} differs");
            }
        }
    }

    [Fact]
    public void A_backdrop_is_not_drawn_again_for_those_who_pass_nor_for_a_view_that_slides()
    {
        for (int i = 0; i < 400; i++)
        {
            Square(Color.White, 1, new Vector3((i % 20) - 10, (i / 20) - 10, 0)).SortingLayer = "Floor";
        }

        SpriteRenderer walker = Square(Color.Red, 3, default);
        walker.SortingLayer = "Objects";
        page.Draw();
        walker.Object.LocalPosition = new Vector3(0.1f, 0, 0);
        // Draws a single frame directly, after page.Draw has filled the kept backdrop. The 400
        // floor tiles must then cost nothing, and the walker is the one quad.
        Renderer.DrawFrame();
        Assert.Equal(1, Renderer.Batch!.DrawnQuads);

        // One column of nine tiles comes into view.
        Camera.Main!.Object.LocalPosition = new Vector3(0.05f, 0, 0);
        Renderer.DrawFrame();
        // The right edge of the view goes from 6.4 to 6.45. That strip lies in the column at x 6,
        // where tiles from y -4 to 4 are in view; the walker is the tenth quad.
        Assert.Equal(1 + 9, Renderer.Batch.DrawnQuads);
    }

    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(-0.6f, 0, false)]
    [InlineData(0.2f, 30, false)]
    [InlineData(1, 0, true)]
    public void A_large_picture_looks_the_same_without_its_clear_margins(float scale, float angle, bool masks)
    {
        const int Width = 700, Height = 600;
        using var map = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888));
        map.Erase(SKColors.Empty);
        map.Erase(SKColors.Red, new SKRectI(301, 77, 420, 200));
        map.Erase(SKColors.Blue, new SKRectI(133, 190, 350, 331));
        using SKData file = map.Encode(SKEncodedImageFormat.Png, 100);
        SceneObject thing = Box(Canvas.Create("layer", 0, new Vector2(1280, 800)),
            new Vector2(500, 100), new Vector2(Width, Height), Color.White);
        (thing.LocalScale, thing.Rotation) = (new Vector2(scale), angle);
        // As a mask the picture shows through its shape alone, filled by the green child, so this
        // proves that cutting the margins leaves the clipping unchanged too.
        if (masks)
        {
            thing.Add<Mask>();
            Box(thing, default, new Vector2(Width, Height), new Color(0, 1, 0));
        }

        // Both textures go through the same object in turn, so the pictures can differ by nothing
        // but the texture.
        Snapshot Show(Texture texture)
        {
            thing.Get<Image>()!.Sprite = Sprite.Whole(texture);
            return page.Draw();
        }

        Texture cut = Texture.FromPng(file.AsSpan(), "picture")!;
        Assert.InRange(Show(cut).LargestDifference(Show(Texture.FromPixels(Width, Height, map.Bytes))), 0, 6);
        Vector2 onCard = new Vector2(Width, Height) / cut.CardSize;
        // The coloured parts together span x 133 to 420 and y 77 to 331, which is 287 by 254 or
        // 72,898 pixels. The limit is a quarter of 700 by 600, 105,000, and can't be met with the
        // margins kept.
        Assert.InRange(onCard.X * onCard.Y, 1, Width * Height / 4);
    }

    [Fact]
    public void The_interface_stays_whole_over_a_view_that_slides_and_is_not_drawn_again()
    {
        SceneObject layer = Canvas.Create("layer", 0, new Vector2(1280, 800));
        Vector2[] corners = [new(0, 0), new(1270, 790), new(59, 27), new(635, 411)];
        // Twenty-five boxes on each of four places make 100 quads. At most 10 drawn quads after
        // the slide therefore prove that the interface was taken over as a finished picture.
        foreach (Vector2 corner in corners.SelectMany(static corner => Enumerable.Repeat(corner, 25)))
        {
            Box(layer, corner, new Vector2(10), Color.Red);
        }

        page.Draw();
        Camera.Main!.Object.LocalPosition = new Vector3(0.05f, 0, 0);
        Snapshot picture = Snapshot.OfWindow()!;
        Assert.InRange(Renderer.Batch!.DrawnQuads, 1, 10);
        foreach (Vector2 corner in corners)
        {
            AssertColor(Color.Red, picture, corner);
            AssertColor(Color.Red, picture, corner + new Vector2(9));
        }
    }

    [Fact]
    public void Layers_behind_an_opaque_one_are_left_out_for_as_long_as_it_is()
    {
        SceneObject[] layers = [.. Enumerable.Range(0, 3).Select(order => Canvas.Create("layer", order, new Vector2(1280, 800)))];
        Box(layers[0], new Vector2(0, 0), new Vector2(100, 100), Color.Red);
        Box(layers[2], new Vector2(200, 0), new Vector2(100, 100), Color.White);
        // The middle layer holds nothing at all. When it claims to be opaque, the red box vanishes
        // and the camera's background shows, so the claim alone decides; taking it back must bring
        // the red box back.
        foreach (bool isOpaque in (bool[])[true, false])
        {
            layers[1].Canvas!.IsOpaque = isOpaque;
            Snapshot picture = page.Draw();
            AssertColor(isOpaque ? Camera.Main!.Background : Color.Red, picture, new Vector2(50, 50));
            AssertColor(Color.White, picture, new Vector2(250, 50));
        }
    }

    // Large pictures have a texture of their own, small ones share one.
    [Theory]
    [InlineData(200)]
    [InlineData(1500)]
    public void Fine_stripes_turn_grey_instead_of_shimmering_when_shown_small(int width)
    {
        byte[] pixels = new byte[width * 100 * 4];
        for (int i = 0; i < width * 100; i++)
        {
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), (i % 4 < 2 ? Color.White : Color.Black).ToBytes());
        }

        // The second small picture comes to a texture that has its smaller copies already.
        foreach (int row in (int[])[0, 1])
        {
            SpriteRenderer stripes = new SceneObject("stripes") { LocalScale = new Vector2(0.21f), LocalPosition = new(0, row, 0) }
                .Add<SpriteRenderer>();
            stripes.Sprite = Sprite.Whole(Texture.FromPixels(width, 100, pixels), "", new Vector2(0.5f, 0.5f));
            Snapshot picture = page.Draw();
            // At 0.21 a stripe pair of four pixels shrinks to 0.84 of a screen pixel, so each
            // place should show the average. The narrow picture is 42 pixels wide on screen, and
            // 15 to either side stays inside it.
            for (int x = -15; x < 15; x++)
            {
                AssertColor(new Color(0.5f, 0.5f, 0.5f), picture, middle + new Vector2(x, row * 100));
            }
        }
    }

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(-1, 1, 1)]
    [InlineData(1, -1, 0.6f)]
    public void A_picture_larger_than_the_window_keeps_its_place_and_its_tint(int across, int up, float green)
    {
        // Yellow begins a little to the right of the middle and a little below it, at ten times its size.
        byte[] pixels = new byte[200 * 200 * 4];
        for (int i = 0; i < 200 * 200; i++)
        {
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4),
                (i % 200 >= 110 && i / 200 >= 120 ? new Color(1, 1, 0) : Color.Black).ToBytes());
        }

        var mirror = new Vector2(across, up);
        SpriteRenderer large = new SceneObject("large") { LocalScale = mirror * 10 }.Add<SpriteRenderer>();
        large.Sprite = Sprite.Whole(Texture.FromPixels(200, 200, pixels), "", new Vector2(0.5f, 0.5f));
        large.Color = new Color(1, green, 1);
        Snapshot picture = page.Draw();
        // Yellow's corner lies at (100, -200) from the middle, and the checks stand 8 pixels to
        // either side of its edges. A picture pixel covers 10 on screen, with its centre 5 from
        // the edge, so smoothing between neighbours doesn't reach the checked places. The mirror
        // flips the places along with the picture.
        AssertColor(new Color(1, green, 0), picture, middle + (new Vector2(108, -208) * mirror));
        AssertColor(Color.Black, picture, middle + (new Vector2(92, -208) * mirror));
        AssertColor(Color.Black, picture, middle + (new Vector2(108, -192) * mirror));
    }

    [Fact]
    public void A_damaged_picture_gives_none_and_names_the_file()
    {
        Square(Color.Red, 1, default);
        byte[] whole = page.Draw().ToPng();
        // No bytes at all, then just the eight-byte PNG signature, then half of a valid file: each
        // breaks at a different stage of reading.
        foreach (byte[] file in (byte[][])[[], whole[..8], whole[..(whole.Length / 2)]])
        {
            Lines.Clear();
            Assert.Null(Texture.FromPng(file, "sofa.crn"));
            Assert.Contains("sofa.crn", Assert.Single(Lines), StringComparison.Ordinal);
        }
    }

    [Fact]
    public void Masks_nest_move_and_turn()
    {
        SceneObject layer = Canvas.Create("layer", 0, new Vector2(1280, 800));
        SceneObject frame = Box(layer, new Vector2(100, 100), new Vector2(300, 200), Color.White);
        frame.Add<Mask>();
        SceneObject round = Box(frame, new Vector2(150, 0), new Vector2(200, 200), Color.White);
        round.Get<Image>()!.Sprite = Sprite.Whole(Disc(100, Color.White));
        round.Add<Mask>().ShowsGraphic = true;
        SceneObject turned = Box(round, new Vector2(100, 100), new Vector2(40, 400), Color.White);
        turned.Rect!.Pivot = new Vector2(0.5f, 0.5f);
        turned.Rotation = 45;
        turned.Add<Mask>();
        Box(turned, new Vector2(-500, -500), new Vector2(2000, 2000), Color.Red);

        // The frame covers (100, 100) to (400, 300). The disc has radius 100 around (350, 200),
        // and the strip crosses that centre towards the upper left. So (300, 250) is red, (350,
        // 250) is beside the strip and shows the disc, (270, 280) is 113 from the centre, (405,
        // 200) is beyond the frame, and (120, 200) shows that the frame's own white isn't drawn.
        void Check(Vector2 moved)
        {
            Snapshot picture = page.Draw();
            AssertColor(Color.Red, picture, new Vector2(350, 200) + moved);
            AssertColor(Color.Red, picture, new Vector2(300, 250) + moved);
            AssertColor(Color.White, picture, new Vector2(350, 250) + moved);
            AssertColor(paper, picture, new Vector2(270, 280) + moved);
            AssertColor(paper, picture, new Vector2(405, 200) + moved);
            AssertColor(paper, picture, new Vector2(120, 200) + moved);
        }

        Check(Vector2.Zero);
        frame.Rect!.AnchoredPosition += new Vector2(333, 111);
        Check(new Vector2(333, 111));
        AssertColor(Color.Red, page.Draw(), new Vector2(623, 371));
        // The place looked at is about 85 from the disc's centre. A rim of 20 keeps children
        // within 80, so the red strip ends before it and the disc's own white remains.
        round.Get<Mask>()!.Rim = 20;
        AssertColor(Color.White, page.Draw(), new Vector2(623, 371));
        frame.ActiveSelf = false;
        AssertColor(paper, page.Draw(), new Vector2(683, 311));
    }

    [Fact]
    public void Sliced_pictures_keep_their_borders()
    {
        // A red border of 10 pixels around a white middle.
        byte[] pixels = new byte[40 * 40 * 4];
        for (int i = 0; i < 1600; i++)
        {
            bool inner = i % 40 is >= 10 and < 30 && i / 40 is >= 10 and < 30;
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), (inner ? Color.White : Color.Red).ToBytes());
        }

        var texture = Texture.FromPixels(40, 40, pixels);
        var sprite = new Sprite(texture, "", Vector2.Zero, new Vector2(40, 40), default) { Border = new Vector4(10) };
        Image image =
            Box(Canvas.Create("layer", 0, new Vector2(1280, 800)), new Vector2(100, 100), new Vector2(400, 200), Color.White).Get<Image>()!;
        image.Sprite = sprite;
        image.Mode = DrawMode.Sliced;
        Snapshot picture = page.Draw();
        AssertColor(Color.Red, picture, new Vector2(108, 200));
        // Plain stretching would make the side borders 100 pixels wide and the upper and lower
        // ones 50. White 30 pixels from the edges, here and in the next check, proves that they
        // stay at 10.
        AssertColor(Color.White, picture, new Vector2(130, 200));
        AssertColor(Color.White, picture, new Vector2(470, 130));
        AssertColor(Color.Red, picture, new Vector2(492, 112));
        AssertColor(Color.Red, picture, new Vector2(300, 293));
    }

    [Fact]
    public void A_drawing_that_fails_ends_alone()
    {
        ExpectError("of Broken");
        SpriteRenderer good = Square(Color.White, 1, default);
        new SceneObject("bad").Add<Broken>();
        // This one fails when asked for its bounds, the other when it draws, so both stages have
        // to survive an exception.
        new SceneObject("worse").Add<Broken>().IsBoundless = true;
        // The higher order puts the good square in front of the broken ones, and each of those may
        // leave just one line in the log.
        good.Order = 5;
        AssertColor(Color.White, page.Draw(), middle);
        Assert.Equal(2, Lines.Count);
        Assert.All(Lines, static line => Assert.Contains("Broken", line, StringComparison.Ordinal));
    }

    [Fact]
    public void One_object_is_pictured_alone_on_clear_ground()
    {
        SceneObject thing = Square(Color.Red, 1, new Vector3(50, 0, 0)).Object;
        Square(Color.White, 3, new Vector3(50, 0, 1));
        // Two units on 200 pixels put the red square at pixels 50 to 150. The white one would fill
        // the whole picture, so clear places around the red prove that it was left out.
        Snapshot picture = Snapshot.Of(thing, new Vector2(49, -1), new Vector2(2, 2), 200, 200)!;
        Assert.Equal(Color.Red, picture.At(100, 100));
        Assert.Equal(Color.Clear, picture.At(30, 100));
        Assert.Equal(Color.Clear, picture.At(100, 160));
        Assert.NotNull(Texture.FromPng(picture.ToPng(), "picture"));
    }

    private static void AssertColor(Color expected, Snapshot picture, Vector2 place)
    {
        Color found = picture.At((int)place.X, (int)place.Y);
        float away = MathF.Max(MathF.Abs(found.R - expected.R),
            MathF.Max(MathF.Abs(found.G - expected.G), MathF.Abs(found.B - expected.B)));
        // Allows two steps of 255 for rounding in each part. Alpha isn't compared. The picture is
        // saved before the test fails, so that it can be looked at.
        if (away > 2.5f / 255)
        {
            WindowPage.Save(picture, "wrong");
            Assert.Fail($"at {place}: {found} instead of {expected}");
        }
    }

    /// <summary>
    /// The picture gets 100 pixels for each unit, so size is the side in world units and place is
    /// the centre.
    /// </summary>
    private static SpriteRenderer Square(Color color, float size, Vector3 place)
    {
        SpriteRenderer renderer = new SceneObject("square") { LocalPosition = place }.Add<SpriteRenderer>();
        renderer.Sprite = Plain(color, (int)(size * 100));
        return renderer;
    }

    /// <summary>
    /// The place is the box's lower left corner, measured from that of its parent, as long as the
    /// caller doesn't change the pivot.
    /// </summary>
    private static SceneObject Box(SceneObject parent, Vector2 at, Vector2 size, Color color)
    {
        var thing = new SceneObject("box", parent);
        Image image = thing.Add<Image>();
        image.Rect.AnchoredPosition = at;
        image.Rect.Size = size;
        image.Color = color;
        return thing;
    }

    private static Sprite Plain(Color color, int side) => Sprite.Whole(Solid(color, side, side), "", new Vector2(0.5f, 0.5f));

    private static Texture Solid(Color color, int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        // Writes each pixel's four bytes at once as one packed colour.
        System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()).Fill(color.ToBytes());
        return Texture.FromPixels(width, height, pixels);
    }

    internal static Texture Disc(int side, Color color)
    {
        byte[] pixels = new byte[side * side * 4];
        // Keeps just red, green and blue; the colour's own alpha is dropped, since the distance
        // from the rim sets it.
        uint bytes = color.ToBytes() & 0xFFFFFF;
        for (int i = 0; i < side * side; i++)
        {
            float away = Vector2.Distance(new Vector2((i % side) + 0.5f, (i / side) + 0.5f), new Vector2(side / 2f));
            // The rim fades over about one pixel: on the circle itself alpha is 128, half a pixel
            // inside it is 255 and half a pixel outside 0.
            uint alpha = (uint)Math.Clamp((((side / 2f) - away) * 255) + 128, 0, 255);
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), alpha == 0 ? 0 : bytes | (alpha << 24));
        }

        return Texture.FromPixels(side, side, pixels);
    }

    private sealed class Broken : Drawable
    {
        public bool IsBoundless { get; set; }

        public override (Vector2 From, Vector2 To) LocalBounds =>
            IsBoundless ? throw new InvalidOperationException("no end") : (-Vector2.One, Vector2.One);

        public override void Draw(Painter painter) => throw new InvalidOperationException("no paint left");
    }
}
