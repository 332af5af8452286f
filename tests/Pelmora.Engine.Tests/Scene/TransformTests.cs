/*
 * Checks how scene objects turn local points into world points, and how a camera turns world
 * points into screen points. Each test builds a small tree of SceneObject parents and children,
 * sets places, scales and rectangles, and compares the results with positions worked out by hand.
 * Rectangles count from an anchor on their parent, plain objects from the parent's pivot. The base
 * class resets the world around each test, so the trees need no tidying here.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class TransformTests : SceneTest
{
    [Fact]
    public void Anchors_pivots_mirroring_and_scale_place_an_element()
    {
        var root = new SceneObject("root");
        root.AddRect().Size = new Vector2(800, 600);
        var panel = new SceneObject("panel", root);
        panel.AddRect().Size = new Vector2(200, 100);
        panel.Rect!.AnchoredPosition = new Vector2(50, 20);
        var arrow = new SceneObject("arrow", panel);
        arrow.AddRect().Size = new Vector2(30, 10);
        arrow.Rect!.AnchoredPosition = new Vector2(100, 40);
        arrow.LocalScale = new Vector2(-1, 1);

        // Panel at (50, 20) plus arrow at (100, 40). The mirrored x axis then runs leftwards, so
        // the local point (30, 0) lands at 150 - 30 = 120.
        Assert.Equal(new Vector2(150, 60), arrow.ToWorld(Vector2.Zero));
        Assert.Equal(new Vector2(120, 60), arrow.ToWorld(new Vector2(30, 0)));
        Assert.True(arrow.Rect.Contains(arrow.FromWorld(new Vector2(130, 65))));

        var corner = new SceneObject("corner", panel);
        corner.AddRect().Hang(new Vector2(1, 1)).AnchoredPosition = new Vector2(-5, -5);
        // Hung on the panel's far corner: 50 + 200 - 5 = 245 and 20 + 100 - 5 = 115.
        Assert.Equal(new Vector2(245, 115), corner.ToWorld(Vector2.Zero));

        // A plain object counts from the parent's pivot, wherever that lies.
        panel.Rect.Pivot = new Vector2(0.5f, 0.5f);
        var avatar = new SceneObject("avatar", panel) { LocalPosition = new Vector3(3, -4, 0) };
        Assert.Equal(new Vector2(53, 16), avatar.ToWorld(Vector2.Zero));
        // The pivot stays at (50, 20) and the rectangle moves around it, so its far corner is now
        // (150, 70).
        Assert.Equal(new Vector2(145, 65), corner.ToWorld(Vector2.Zero));
        var filling = new SceneObject("filling", panel);
        filling.AddRect().Fill();
        panel.Rect.Size = new Vector2(300, 80);
        Assert.Equal(new Vector2(300, 80), filling.Rect!.Size);
    }

    [Fact]
    public void Things_stand_where_they_are_put_under_any_parent()
    {
        var room = new SceneObject("room") { LocalPosition = new Vector3(3, 4, 5), LocalScale = new Vector2(-2, 0.5f), Rotation = 90 };
        var inner = new SceneObject("inner", room) { LocalScale = new Vector2(2, 2) };
        var chair = new SceneObject("chair", inner) { Position = new Vector3(10, 20, 30), LocalScale = new Vector2(1, 3) };
        Assert.Equal(0, Vector3.Distance(new Vector3(10, 20, 30), chair.Position), 4);
        // Scales multiply down the tree: -2 * 2 * 1 = -4 and 0.5 * 2 * 3 = 3.
        Assert.Equal(new Vector2(-4, 3), chair.WorldScale);

        var panel = new SceneObject("panel");
        panel.AddRect().Size = new Vector2(200, 100);
        var sign = new SceneObject("sign", panel);
        sign.AddRect().Hang(Vector2.One);
        // LocalPosition counts from the parent's pivot even for a hung rectangle, so the anchor at
        // the far corner must not be added to it.
        sign.LocalPosition = new Vector3(20, 30, 0);
        Assert.Equal(new Vector2(20, 30), sign.ToWorld(Vector2.Zero));
        var strip = new SceneObject("strip", panel);
        strip.AddRect().Fill().Size = new Vector2(50, 10);
        Assert.Equal(new Vector2(50, 10), strip.Rect!.Size);
    }

    [Fact]
    public void A_view_shows_its_middle_in_the_middle_and_its_height_from_edge_to_edge()
    {
        Screen.SetSize(1000, 800);
        Camera camera = new SceneObject("view") { LocalPosition = new Vector3(3, 1, 0) }.Add<Camera>();
        // Size is half the visible height: 800 pixels show 8 units, 100 pixels to each, and the
        // width of 1000 shows 10.
        camera.Size = 4;
        Assert.Equal(new Vector2(500, 400), camera.ToScreen(new Vector2(3, 1)));
        Assert.Equal(new Vector2(600, 800), camera.ToScreen(new Vector2(4, 5)));
        Assert.Equal(new Vector2(4, 5), camera.ToWorld(new Vector2(600, 800)));
        Assert.Equal((new Vector2(-2, -3), new Vector2(8, 5)), camera.View);
    }

    [Fact]
    public void A_scale_of_nothing_is_harmless()
    {
        var parent = new SceneObject("parent") { LocalPosition = new Vector3(1, 2, 3), LocalScale = Vector2.Zero };
        var child = new SceneObject("child", parent) { Position = new Vector3(9, 9, 9) };
        // With a scale of zero, x and y can't be solved and fall back to the parent's. Scale has
        // no z, so the 9 survives.
        Assert.Equal(new Vector3(1, 2, 9), child.Position);
    }
}
