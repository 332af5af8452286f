namespace Pelmora.Client;

/// <summary>One cell of an isometric grid.</summary>
public sealed class Knot(int x, int y)
{
    public readonly int x = x;
    public readonly int y = y;

    /// <summary>People and pets may stand here.</summary>
    public bool walkable;

    /// <summary>Furniture may stand here.</summary>
    public bool build;

    /// <summary>A table top covers the cell, for small things to stand on.</summary>
    public bool putArea;

    /// <summary>A small thing may be put here.</summary>
    public bool buildPut = true;

    /// <summary>What a step onto this cell costs beyond its length.</summary>
    public float costMultiplier = 1;

    // What the path finder noted in its search of that number; notes of older searches mean nothing.
    internal int Search;
    internal bool IsClosed;
    internal int ReachesEnd;
    internal double g;
    internal Knot? parent;
}
