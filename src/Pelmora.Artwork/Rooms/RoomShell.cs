/*
 * Paints the empty room that floors, wallpapers and furniture later cover. It works from back to
 * front: the edge of the floor slab, the floor with its inlay, the two walls, their cut ends, and
 * last the cap that hides the joints along the top. The floor spans x 2 to 72 and y 3 to 73, and
 * the walls rise along its x = 2 and y = 3 sides. These bounds are partly written out as numbers,
 * so a change of size has to reach all of them.
 */
using Pelmora.Artwork.Places;
using Pelmora.Artwork.Places.Indoors;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Rooms;

/// <summary>A room before anything is laid or hung: plastered walls with skirting and cap, pale boards with daylight on them.</summary>
internal static class RoomShell
{
    private const double High = Wallpapers.High;
    private const double Thick = 0.9;
    /// <summary>
    /// Matches the 14 coverings of 5 cells that HomeDesigns lays from cell (2, 3).
    /// </summary>
    private const double Long = 70;

    public static void Draw(Easel g)
    {
        Tint wall = "F6E6C8";
        Tint cap = "FFF8E8";
        Tint line = "8A5A34";
        Spot left = Iso.At(2, 73);
        Spot front = Iso.At(72, 73);
        Spot right = Iso.At(72, 3);
        var down = new Spot(0, 6);
        // The two front edges, pushed down by 6 pixels, give the floor its thickness.
        g.Draw(Shape.Polygon(left, front, front + down, left + down), "D8B88A", line, 2);
        g.Draw(Shape.Polygon(front, right, right + down, front + down), "BE9866", line, 2);
        Floor(g);
        Plaster(g, Facade.AlongY(2), 3, wall);
        // A darker tone than the other wall sets the two apart at the corner.
        Plaster(g, Facade.AlongX(3), 2, wall.Shade(0.12));
        g.Draw(Shape.Polygon(Iso.At(2 - Thick, 73), left, Iso.At(2, 73, High), Iso.At(2 - Thick, 73, High)), wall.Top, line, 2.4);
        g.Draw(Shape.Polygon(Iso.At(72, 3 - Thick), right, Iso.At(72, 3, High), Iso.At(72, 3 - Thick, High)), wall.Right, line, 2.4);
        g.Draw(
            Shape.Polygon(
                Iso.At(2, 3, High), Iso.At(2, 73, High), Iso.At(2 - Thick, 73, High),
                Iso.At(2 - Thick, 3 - Thick, High), Iso.At(72, 3 - Thick, High), Iso.At(72, 3, High)),
            cap, line, 2.6);
    }

    private static void Floor(Easel g)
    {
        Plot floor = Plot.Of((2, 3, 2 + Long, 3 + Long));
        g.Boards(floor, "EBCB9C", alongX: true);
        Inlay(g);
        foreach (double y in (ReadOnlySpan<double>)[14, 42])
        {
            g.Sunlight(Facade.AlongY(2), y, 14, from: 12, reach: 24, alpha: 0.36);
        }

        // Four strips, 0.8 to 3.2 cells wide, lie on top of each other. Close to the walls all
        // four add up, further out fewer do, which makes a soft shadow in steps.
        for (double ahead = 0.8; ahead < 4; ahead += 0.8)
        {
            g.Fill(Iso.Area(2, 3, 2 + ahead, 3 + Long).Add(Iso.Area(2, 3, 2 + Long, 3 + ahead)), "7A4A30", 0.04);
        }
    }

    /// <summary>A band of darker wood along the walls, and a star in the middle of the room.</summary>
    private static void Inlay(Easel g)
    {
        const double Band = 620;
        Tint walnut = "C08A58";
        Tint maple = "FBEACA";
        using Easel.Held level = g.OnGround(2 + (Long / 2), 3 + (Long / 2));
        g.Stroke(Flooring.Square(Band), maple, 54);
        // Over the 54 wide line this one of 42 leaves a pale border of 6 on each side.
        g.Stroke(Flooring.Square(Band), walnut, 42);
        g.Draw(Shape.Oval(0, 0, 240, 240), maple, walnut, 22);
        g.Stroke(Shape.Oval(0, 0, 150, 150), "A9CDB8", 26);
        for (int side = 0; side < 4; side++)
        {
            // Twenty lozenges from -620 up to 558. The one at +620 is left out because that corner
            // belongs to a neighbouring side, which starts there.
            for (double a = -Band; a < Band; a += 62)
            {
                g.Fill(Shape.Line(a - 22, Band, a, Band - 15, a + 22, Band, a, Band + 15).Close(), maple);
            }

            // Four quarter turns bring the canvas back to where it was, which the star below
            // relies on.
            g.Canvas.RotateDegrees(90);
        }

        foreach (double reach in (ReadOnlySpan<double>)[170, 220])
        {
            // The short rays point along the diagonals. Their four quarter turns cancel out, so
            // the second 45 degrees set the long rays upright between them.
            g.Canvas.RotateDegrees(45);
            for (int ray = 0; ray < 4; ray++)
            {
                // Each ray is a light and a dark half that meet on its axis, which makes it look
                // folded.
                g.Draw(Shape.Line(0, 0, -40, -40, 0, -reach).Close(), "E8B878", walnut, 2);
                g.Draw(Shape.Line(0, 0, 40, -40, 0, -reach).Close(), walnut, walnut, 2);
                g.Canvas.RotateDegrees(90);
            }
        }
    }

    /// <summary>Nothing is painted here that would look odd half under wallpaper: no window, no picture.</summary>
    private static void Plaster(Easel g, Facade face, double from, Tint lime)
    {
        double to = from + Long;
        Tint trim = "FFF8EA";
        // The walls start at 3 and 2, so each has a seed and trowel marks of its own.
        var scatter = new Pick("plaster" + from);
        g.Fill(face.Panel(from, 0, to, High), lime);
        for (int i = 0; i < 70; i++)
        {
            // The marks of the trowel.
            double a = scatter.Between(from + 1, to - 5);
            double z = scatter.Between(150, High - 70);
            g.Stroke(face.Lay(Shape.Curve(a, z, a + 1.6, z + 10, a + 3.6, z + 6)), lime.Light(0.7), 14, 0.35);
        }

        // Starting half a step in centres 20 sprigs on the 70 cells, with equal margins at both
        // ends.
        for (double a = from + 1.75; a < to; a += 3.5)
        {
            // A stencilled frieze of sprigs.
            using Easel.Held wall = g.OnWall(face, a, up: 150);
            g.Fill(Shape.Blob(0, 8, -24, -2, -28, -14, -8, -6).Add(Shape.Blob(0, 8, 24, -2, 28, -14, 8, -6)), "9CC4A4");
            g.Fill(Shape.Star(0, -16, 13, points: 6, inner: 0.62), "EEA494");
        }

        g.Wainscot(face, from, to, 120, lime.Mix("A9CDB8", 0.7), trim);
        g.Moulding(face, from, to, High - 22, High, trim);
        // The same stepped shadow as on the floor, here growing out of the corner between the
        // walls.
        for (double a = 0.8; a < 4; a += 0.8)
        {
            g.Fill(face.Panel(from, 0, from + a, High), "7A4A30", 0.025);
        }
    }
}
