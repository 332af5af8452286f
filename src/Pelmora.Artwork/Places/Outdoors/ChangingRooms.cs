/*
 * Draws the parts of a changing yard at fixed cells: a block of cabins from x 124 to 131, and
 * walls around the floor that runs on to x 157. The four public methods are separate so that a
 * caller can place each part before or behind the people in the yard. They share their corner
 * positions, so a change to one edge has to be made in its neighbours too. Boards adds the seams
 * to a wall already drawn.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>A yard with lockers: cabins at its back, and walls so low in front that one sees who is inside.</summary>
internal static class ChangingRooms
{
    /// <summary>
    /// Height of the two front walls in pixels; the far wall is 260 high. Seams stop 6 below the
    /// top.
    /// </summary>
    private const double Low = 58;

    private static readonly Tint boards = "BFE3E0";

    public static void Cabins(Easel g)
    {
        g.Box(124, 184, 0, 131, 215, 330, boards, 0.1, 0, 0, 2.6, 0.12);
        var face = Facade.AlongY(131);
        Tint[] curtains = [Palette.Coral, Palette.Butter, "62AACF", Palette.Rose];
        for (int i = 0; i < 4; i++)
        {
            // Doors are 5.2 wide at steps of 7.5, from 185.6 to 213.3, which keeps them within the
            // block's 184 to 215.
            double y = 188.2 + (i * 7.5);
            Shape door = face.Panel(y - 2.6, 0, y + 2.6, 286, 10);
            // The wide dark stroke shows 2 pixels beyond each side of the cream one and so
            // outlines the frame; the curtain then covers the inner halves of both.
            g.Stroke(door, Strokes.Cream.Ink, 12);
            g.Stroke(door, Strokes.Cream, 8);
            g.Draw(door, curtains[i], curtains[i].Ink, 2.2);
            for (double fold = -1.6; fold < 2.4; fold += 1.1)
            {
                g.Stroke(face.Line(y + fold, 8, y + fold, 278), curtains[i].Ink, 2, 0.4);
            }
        }

        Boards(g, Facade.AlongX(215), 124, 131, 330);
        // The roof overhangs the block by one cell on each side.
        g.HippedRoof((123, 183, 132, 216), eaves: 330, rise: 110, "F2886C");
    }

    public static void FarWall(Easel g)
    {
        g.Box(131, 183.2, 0, 157, 184.2, 260, boards, 0.1, 2, 0, 2.4, 0.1);
        var face = Facade.AlongX(184.2);
        Boards(g, face, 131, 157, 256);
        foreach (double x in (ReadOnlySpan<double>)[136, 144, 152])
        {
            // A mirror: the larger oval remains as a frame around the glass. Its width is in
            // cells, its height in pixels.
            g.Draw(face.Lay(Shape.Oval(x, 176, 1.9, 34)), Strokes.Cream, boards.Ink, 2.4);
            g.Draw(face.Lay(Shape.Oval(x, 176, 1.4, 25)), "DDF3FB", boards.Ink, 2);
        }
    }

    public static void NearWall(Easel g)
    {
        g.Box(131, 214, 0, 157, 215, Low, boards, 0.1, 3, 0, 2.4, 0.1);
        Boards(g, Facade.AlongX(215), 131, 157, Low - 6);
    }

    public static void Entrance(Easel g)
    {
        // Two pieces of wall leave a doorway of 9.6 cells between y 195 and 204.6.
        foreach (var (from, to) in (ReadOnlySpan<(double, double)>)[(184.2, 195), (204.6, 214)])
        {
            g.Box(156, from, 0, 157, to, Low, boards, 0.1, 3, 0, 2.4, 0.1);
            Boards(g, Facade.AlongY(157), from, to, Low - 6);
        }
    }

    private static void Boards(Easel g, Facade face, double from, double to, double high)
    {
        // No seam falls on the first edge or within 0.4 of the last, so no sliver of a board
        // appears there. From 124 to 131 there are five, at 125.3 to 130.5.
        for (double a = from + 1.3; a < to - 0.4; a += 1.3)
        {
            g.Stroke(face.Line(a, 3, a, high), boards.Ink, 1.6, 0.4);
        }
    }
}
