namespace Pelmora.Client;

/// <summary>An isometric grid and everything that stands on it.</summary>
public sealed class IsoEngine : Component
{
    public SceneObject? getIsoObject(string isoID) => null;

    public IsoParameters? getIsoParameters(string isoID) => null;

    public Vector3 pixelsWorldToUnitsWorld(float x, float y, float z) => new(x / 70, y / 70, 0);

    public Vector3 pointToPixelsWorldScreen(float x, float y, float z) => Vector3.Zero;

    public void destroyAllIsoObjects()
    {
    }

    /// <summary>Shows the skill icons of the furniture anew.</summary>
    public void showHideSkills()
    {
    }
}
