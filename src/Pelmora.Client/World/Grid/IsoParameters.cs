namespace Pelmora.Client;

/// <summary>Where a thing stands on its grid, how big it is there, and how it is drawn among the others.</summary>
public sealed class IsoParameters : Component
{
    /// <summary>In iso pixels.</summary>
    public float isoX;
    public float isoY;
    public float isoZ;

    /// <summary>In cells.</summary>
    public int isoPointX;
    public int isoPointY;
    public int isoPointZ;

    /// <summary>1 as drawn, -1 mirrored, with width and length exchanged.</summary>
    public int orientation = 1;

    /// <summary>In iso pixels.</summary>
    public float isoWidth;
    public float isoLength;
    public float isoHeight;

    public int sortingOrder;

    /// <summary>The kind: "Player", "Pet", "Wall", "Floor", or a category of furniture.</summary>
    public string isoTag = "";

    /// <summary>The key under which the thing is registered.</summary>
    public string isoID = "";

    /// <summary>The name in the catalogue, or the person's name.</summary>
    public string isoName = "";

    /// <summary>The footprint is marked on the grid.</summary>
    public bool setArea;

    /// <summary>Stands on a table that is being carried in the room editor, and takes no cells meanwhile.</summary>
    internal bool IsCarriedAlong;

    /// <summary>Takes part in the depth order.</summary>
    public bool calculateRenderDepth = true;

    /// <summary>A person, a pet or a character, and no furniture.</summary>
    internal bool IsSomebody => isoTag is "Player" or "Pet" or "Lumko" or "NPC" or "NPCShop" or "NPCQuest";

    /// <summary>The cell in which the last ordering found it, or null before the first.</summary>
    internal (int X, int Y, int Z)? OrderedAt;
}
