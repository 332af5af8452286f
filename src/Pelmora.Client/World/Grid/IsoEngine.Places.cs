namespace Pelmora.Client;

/// <summary>
/// From cell to screen and back. Iso pixels run along the two directions of the grid, z up; world pixels and world units are the
/// plane of the picture. The engine's own object carries the grid's origin.
/// </summary>
public sealed partial class IsoEngine
{
    /// <summary>World units of one world pixel.</summary>
    public const float pixelFactor = 0.01428571f;

    public Vector3 isoPixelsSpaceToPixelsWorld(Vector3 iso)
    {
        var local = new Vector2((iso.X - iso.Y) * pixelFactor, (((iso.X + iso.Y) * 0.5f) - iso.Z) * -pixelFactor);
        Vector2 world = Object.ToWorld(local);
        return new Vector3(world.X / pixelFactor, world.Y / pixelFactor, 0);
    }

    /// <summary>The ground point behind a world pixel, on whole iso pixels.</summary>
    public Vector3 pixelsWorldToIsoPixelsSpace(Vector3 pixels)
    {
        Vector2 local = Object.FromWorld(new Vector2(pixels.X * pixelFactor, pixels.Y * pixelFactor)) / pixelFactor;
        return new Vector3(-Rounding.Nearest(local.Y - (local.X * 0.5f)), -Rounding.Nearest(local.Y + (local.X * 0.5f)), 0);
    }

    public Vector3 pointToPixelsWorldScreen(Vector3 point) => isoPixelsSpaceToPixelsWorld(point * cellSize);

    public Vector3 pointToPixelsWorldScreen(float x, float y, float z) => pointToPixelsWorldScreen(new Vector3(x, y, z));

    public Vector3 pointToPixelsWorldUnits(Vector3 point) => pixelsWorldToUnitsWorld(pointToPixelsWorldScreen(point));

    public Vector3 pixelsWorldToUnitsWorld(Vector3 pixels) => new(pixels.X * pixelFactor, pixels.Y * pixelFactor, 0);

    public Vector3 unitsWorldToPixelsWorld(Vector3 units) => new(units.X / pixelFactor, units.Y / pixelFactor, 0);

    /// <summary>The cell under a world pixel.</summary>
    public Vector3 pixelsWorldScreenToPoint(Vector3 pixels)
    {
        Vector3 iso = pixelsWorldToIsoPixelsSpace(pixels);
        return new Vector3(Rounding.CellUnder(iso.X, cellSize), Rounding.CellUnder(iso.Y, cellSize), 0);
    }

    /// <summary>The cell under a place in the world.</summary>
    public Vector3 unitsWorldScreenToPoint(Vector3 units) => pixelsWorldScreenToPoint(unitsWorldToPixelsWorld(units));

    /// <summary>The point of the grid under a place of the screen.</summary>
    public Vector3 PointAt(Vector2 screen) => pixelsWorldScreenToPoint(mousePosToPixelsWorldPos(screen));

    /// <summary>From a place on the screen, as the pointer tells it.</summary>
    public Vector3 mousePosToPixelsWorldPos(Vector2 screen)
    {
        Vector2 world = Camera.Main!.ToWorld(screen);
        return new Vector3(world.X / pixelFactor, world.Y / pixelFactor, 0);
    }
}
