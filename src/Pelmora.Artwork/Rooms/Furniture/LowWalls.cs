/*
 * Draws three walls of one by five units and offers them through All, which Openings appends to
 * its partitions. The half wall and the flower box start with Body, add what is theirs and use Cap
 * for the top, while the fence paints its own shadow, rails and pickets. Later paint covers
 * earlier, so each painter begins with the shadow and ends with what lies on top or in front.
 * Openings also borrows Cap and Trim for its tall walls.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>
/// Walls that one can look over: they frame a room or a corner of it and hide nobody. Rows of them close without a joint.
/// </summary>
internal static class LowWalls
{
    private const double Long = 5;

    /// <summary>The paint on top of walls.</summary>
    public static readonly Tint Trim = "FFF1D6";

    /// <summary>
    /// The last number is the height. The flower box needs 76 although its wall ends at 38: if Part
    /// stays within 0 to 1, a blossom rises by up to 17 + 9 + 4 and adds its radius of 8.
    /// </summary>
    public static readonly Design[] All =
    [
        new("Half wall", 1, 5, 58, HalfWall),
        new("Flower box", 1, 5, 76, FlowerBox),
        new("Picket fence", 1, 5, 70, Fence),
    ];

    private static void HalfWall(Easel g, Piece p)
    {
        const double High = 58;
        Tint wall = p.Colour.Light(0.62);
        Body(g, wall, High - 8);
        // Panels span 0.35 to 2.15 and 2.85 to 4.65, so the gap of 0.7 between them comes back as
        // 0.35 + 0.35 across a joint.
        for (int i = 0; i < 2; i++)
        {
            Shape panel = Iso.Front(0.9, Iso.Panel((i * 2.5) + 0.35, 17, (i * 2.5) + 2.15, High - 16, 4));
            g.Fill(panel, wall.Light(0.35));
            g.Stroke(panel, wall.Shade(0.9), 1.5, 0.55);
        }

        g.Fill(Iso.Front(0.9, Shape.Box(0, 1, Long, 9)), Palette.White);
        g.Stroke(Iso.Front(0.9, Shape.Line(0, 10, Long, 10)), wall.Ink, 1.2, 0.5);
        Cap(g, Trim, High - 9, High);
    }

    private static void FlowerBox(Easel g, Piece p)
    {
        const double High = 38;
        Tint wood = p.Wood.Light(0.2);
        Body(g, wood, High - 4);
        foreach (double z in (ReadOnlySpan<double>)[11, 22])
        {
            g.Stroke(Iso.Front(0.9, Shape.Line(0, z, Long, z)), wood.Ink, 1.4, 0.5);
        }

        Cap(g, wood.Light(0.2), High - 6, High);
        g.Fill(Iso.Top(High, Shape.Box(0.2, 0, 0.6, Long)), Palette.DeepBrown);
        Pick pick = p.Pick;
        for (int i = 0; i < 6; i++)
        {
            // Roots keep half a step free at both ends, 0.42 and 4.58 with a step of 0.83, so the
            // spacing runs on into the next box.
            Spot root = Iso.At(0.5, (i + 0.5) * Long / 6, High);
            Spot blossom = root + new Spot((pick.Part() * 8) - 4, -17 - (i % 2 * 9) - (pick.Part() * 4));
            g.Stem(root.X, root.Y, blossom.X, blossom.Y, Palette.Leaf, 2.4);
            g.Leaf(root.X, root.Y + 2, root.X - 13, root.Y - 12, 5.5, Palette.Leaf);
            g.Leaf(root.X, root.Y + 2, root.X + 13, root.Y - 14, 5.5, Palette.Leaf.Light(0.3));
            g.Flower(blossom.X, blossom.Y, 8, (i % 3) switch { 0 => p.Colour, 1 => Palette.White, _ => p.Second });
        }
    }

    private static void Fence(Easel g, Piece p)
    {
        const int Pickets = 5;
        Tint paint = p.Colour.Light(0.8);
        g.Blur(Iso.Ring(0.3, 0, 1.2, Long, 0.1, 0), "5A2E2A", 3, 0.2);
        foreach (double z in (ReadOnlySpan<double>)[12, 40])
        {
            g.Fill(Iso.Front(0.45, Shape.Box(0, z, Long, 8)), paint.Shade(0.5));
            g.Stroke(Iso.Front(0.45, Shape.Line(0, z, Long, z)), paint.Ink, 1.5);
            g.Stroke(Iso.Front(0.45, Shape.Line(0, z + 8, Long, z + 8)), paint.Ink, 1.5);
        }

        for (int i = 0; i < Pickets; i++)
        {
            double y = (i + 0.5) * Long / Pickets;
            Shape picket = Shape.Polygon(new Spot(y - 0.32, 0), new Spot(y + 0.32, 0),
                new Spot(y + 0.32, 58), new Spot(y, 70), new Spot(y - 0.32, 58));
            // The same picket is painted at 0.5 and again at 0.68; what still shows of the first
            // is its thickness.
            g.Draw(Iso.Front(0.5, picket), paint.Right, paint.Ink, 1.6);
            g.Draw(Iso.Front(0.68, picket), paint, paint.Ink, 1.6);
        }
    }

    /// <summary>The wall itself with its shadow, up to a height.</summary>
    private static void Body(Easel g, Tint colour, double high)
    {
        g.Blur(Iso.Ring(0.1, 0, 1.35, Long + 0.05, 0.1, 0), "5A2E2A", 3, 0.3);
        g.Box(0.1, 0, 0, 0.9, Long, high, colour, 0.02, 0, 0, 0, 0.14);
        // The front is filled once more without an outline and only the floor line is drawn, as
        // upright lines at 0 and Long would show as joints.
        g.Fill(Iso.Front(0.9, Shape.Box(0, 0, Long, high)), colour.Right);
        g.Stroke(Iso.Front(0.9, Shape.Line(0, 0, Long, 0)), colour.Ink, 2);
    }

    /// <summary>The board that lies on top of an inner wall, and the outline of the wall's near end.</summary>
    public static void Cap(Easel g, Tint colour, double from, double to)
    {
        // Callers let the wall end a little above from, 50 against 49 in HalfWall, so that no gap
        // opens under the board.
        g.Box(0, 0, from, 1, Long, to, colour, 0.02, 0, 0, 0, 0);
        g.Stroke(Iso.Side(Long, Shape.Line(0.1, to - 3, 0.1, 2, 0.8, 2)), colour.Ink, 2);
        g.Stroke(Iso.Top(to, Shape.Line(0.06, 0, 0.06, Long)), colour.Ink, 2);
        g.Stroke(Iso.Front(1, Shape.Line(0, from, Long, from)), colour.Ink, 1.8);
        g.Stroke(Iso.Front(1, Shape.Line(0, to, Long, to)), colour.Glint, 1.8, 0.8);
    }
}
