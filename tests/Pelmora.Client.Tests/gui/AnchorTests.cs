/*
 * Checks where the world's origin appears on a 1280 by 720 screen once a camera is anchored with
 * pixel insets. The anchoring component gets its values first and a frame then applies them, so
 * the positions are read only after that step.
 */
using System.Numerics;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

public sealed class AnchorTests : SceneTest
{
    /// <summary>
    /// Screen y grows upwards: TopLeft gives 720 - 20 = 700, while CenterRight gives 1280 - 100 =
    /// 1180 and 360 - 20 = 340.
    /// </summary>
    [Theory]
    [InlineData(ScreenAnchor.TopLeft, 100, 700)]
    [InlineData(ScreenAnchor.CenterRight, 1180, 340)]
    [InlineData(ScreenAnchor.BottomCenter, 540, 20)]
    [InlineData(ScreenAnchor.Center, 540, 340)]
    public void The_origin_shows_at_the_anchor_with_its_inset(ScreenAnchor anchor, float x, float y)
    {
        // The insets are 100 and 20 pixels; from the middle they count to the left and down.
        Screen.SetSize(1280, 720);
        var view = new SceneObject("view");
        Camera camera = view.Add<Camera>();
        AnchorMultiResolution anchoring = view.Add<AnchorMultiResolution>();
        (anchoring.anchor, anchoring.pixelInsetX, anchoring.pixelInsetY) = (anchor, 100, 20);
        Frame.Step(0.1);

        Vector2 origin = camera.ToScreen(Vector2.Zero);
        Assert.Equal(x, origin.X, 0.1f);
        Assert.Equal(y, origin.Y, 0.1f);
    }
}
