namespace Pelmora.Client;

public enum ScreenAnchor
{
    TopLeft,
    TopCenter,
    TopRight,
    CenterLeft,
    Center,
    CenterRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
}

/// <summary>Camera anchor: moves its camera, once, so that the world's origin shows at a corner, an edge or the middle of the screen.</summary>
public sealed class AnchorMultiResolution : Component
{
    public ScreenAnchor anchor = ScreenAnchor.Center;

    /// <summary>The distance from the anchor in pixels.</summary>
    public float pixelInsetX;
    public float pixelInsetY;

    /// <summary>A further shift in units.</summary>
    public float xTransform;
    public float yTransform;

    public void setAnchor()
    {
        if (Object.Get<Camera>() is not { } camera)
        {
            Log.Warn($"{Object.Name} has no camera to be anchored");
            return;
        }

        float pixelFactor = 1 / camera.PixelsPerUnit;
        int column = (int)anchor % 3;
        int row = (int)anchor / 3;
        Object.Position = new Vector3(
            Place(camera.PixelWidth * pixelFactor / 2, pixelInsetX * pixelFactor, 1 - column) + xTransform,
            Place(camera.PixelHeight * pixelFactor / 2, pixelInsetY * pixelFactor, row - 1) + yTransform,
            Object.Position.Z);
    }

    protected override void Started() => setAnchor();

    /// <summary>At the near edge the inset counts back from it, elsewhere on.</summary>
    private static float Place(float half, float inset, int side) => side > 0 ? half - inset : (side * half) + inset;
}
