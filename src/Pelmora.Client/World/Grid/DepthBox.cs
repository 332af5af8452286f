namespace Pelmora.Client;

/// <summary>What the depth order needs to know of one thing, worked out once for each pass.</summary>
internal readonly record struct DepthBox(IsoParameters p, float cellSize)
{
    private readonly int x = p.isoPointX;
    private readonly int y = p.isoPointY;
    private readonly int farX = p.isoPointX + Rounding.Whole(p.isoWidth / cellSize);
    private readonly int farY = p.isoPointY + Rounding.Whole(p.isoLength / cellSize);
    private readonly float exactFarY = p.isoPointY + (p.isoLength / cellSize);
    private readonly float height = p.isoZ;
    private readonly float isoX = p.isoX;
    private readonly float isoY = p.isoY;
    private readonly float isoFarX = p.isoX + p.isoWidth;
    private readonly float isoFarY = p.isoY + p.isoLength;

    /// <summary>How near its middle is, for comparing.</summary>
    public float Middle => isoX + isoFarX + isoY + isoFarY;

    /// <summary>Must the first be drawn before the second? For some pairs neither must.</summary>
    public static bool IsBehind(in DepthBox a, in DepthBox b)
    {
        bool sharesColumns = a.x < b.farX && b.x < a.farX;
        if (sharesColumns && b.y < a.farY && a.y < b.exactFarY)
        {
            return a.height != b.height ? a.height < b.height : a.x < b.x && a.y < b.y;
        }

        if (a.farY > b.y && b.farY > a.y)
        {
            return a.x < b.x;
        }

        return sharesColumns ? a.y < b.y : a.isoY < b.isoFarY && a.isoX < b.isoFarX;
    }
}
