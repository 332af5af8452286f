namespace Pelmora.Engine;

/// <summary>The layers of the world from back to front, by name. The game sets them once.</summary>
public static class SortingLayers
{
    private static string[] names = ["Default"];

    /// <summary>
    /// The layer on which things move about. Those behind it are the backdrop: drawn once, and again only where they change.
    /// </summary>
    public static string Stage { get; set; } = "Default";

    public static void Set(params string[] fromBackToFront)
    {
        names = fromBackToFront;
        WorldPass.SortLayers();
    }

    /// <summary>The place of a layer; an unknown name lies at the very back.</summary>
    public static int IndexOf(string name) => Array.IndexOf(names, name);
}
