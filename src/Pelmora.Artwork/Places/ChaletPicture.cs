/*
 * Draws the house in the snow and its yard. Yard, fences and plants come first and end with
 * s.Finish(0, 0); then the house goes over them as floors, walls, wall decorations and the low
 * walls between rooms, in that order, because later paint covers earlier. Lamps, a second Finish
 * and the daylight close the picture. Walk, Floors and Inside each hold the plan of the rooms in
 * their own numbers, so moving a room means changing all three.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>A house in the snow on New Year's days: kitchen, rooms, a veranda, and a fenced yard beside it.</summary>
internal static class ChaletPicture
{
    /// <summary>
    /// The last plot is the way between veranda and yard: it starts at x 105, where the veranda
    /// ends, and overlaps the yard by 1, from 108 to 109.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((0, 0, 40, 74), (40, 25, 76, 102), (67, 0, 76, 25), (76, 0, 105, 102), (108, 22, 158, 89), (105, 44, 109, 55));

    private const double High = 300;

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        g.Trodden(Iso.Top(0, Shape.Curve(104, 50, 122, 50, 140, 56, 200, 60)), 170);
        s.Bare.And(Plot.Of((-4, -60, 106, 0), (-8, 0, 0, 104), (0, 0, 110, 108), (106, 20, 160, 92)));
        for (double a = 110; a < 158; a += 16)
        {
            double at = a;
            s.Build(at, 17, at + 16, 18, 50, () => g.Fence(at, 17.4, at + 15, 17.8, "D9A878"));
        }

        for (double y = 22; y < 90; y += 17)
        {
            double at = y;
            s.Build(161, at, 162, at + 16, 50, () => g.Fence(161.4, at, 161.8, at + 15, "D9A878", 42));
        }

        s.Grow("chalet", 84);
        s.Finish(0, 0);
        Floors(g);
        g.Walls(0, 0, 105, 102, High, "F6DFC0", "C98A66");
        Hung(g);
        Inside(g);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(126, 12), (150, 12)])
        {
            s.Lamp(x, y);
        }

        s.Finish();
        s.Daylight(0.8);
    }

    private static void Floors(Easel g)
    {
        g.Boards(Plot.Of((0, 0, 105, 102)), "DDAF78", true, 2.6);
        g.Checks(Plot.Of((0, 0, 40, 33)), "FFF6E8", "F0B9A8", 5);
        g.Carpet(6, 40, 36, 71, "D9808A", "FFF1DA");
        g.Carpet(46, 29, 72, 57, "7FB58A", "FFF1DA");
        g.Carpet(46, 66, 73, 100, "D9808A", "FFF1DA");
        g.Boards(Plot.Of((77, 0, 104, 102)), "E9C79A", false, 2.2);

        // rooms that stay shut: their doors are closed, their floors lie in the shade
        g.Fill(Grounds.Area(0, 74, 40, 102), "8A5A48", 0.42);
        // Both shaded areas lie outside Walk. The shade is laid at 0.42 over floors already
        // painted, so it has to come after them.
        g.Fill(Grounds.Area(42, 0, 67, 25), "8A5A48", 0.42);
        Spot west = Iso.At(0, 102);
        Spot corner = Iso.At(105, 102);
        Spot east = Iso.At(105, 0);
        g.Draw(Shape.Line(west.X, west.Y, corner.X, corner.Y, corner.X, corner.Y + 12, west.X, west.Y + 12).Close(), "F4F9FC", "8A5A34", 2);
        g.Draw(Shape.Line(corner.X, corner.Y, east.X, east.Y, east.X, east.Y + 12, corner.X, corner.Y + 12).Close(), "DDE9F1", "8A5A34", 2);
    }

    private static void Hung(Easel g)
    {
        var left = Facade.AlongY(0);
        var right = Facade.AlongX(0);
        for (int i = 0; i < 4; i++)
        {
            g.Skylight(left, 16 + i * 24, 10, 120, 252, Palette.Coral);
            g.Skylight(right, 14 + i * 24, 10, 120, 252, Palette.Coral);
        }

        // wreaths between the windows
        foreach (Facade face in (ReadOnlySpan<Facade>)[left, right])
        {
            for (int i = 0; i < 3; i++)
            {
                // The windows sit at 16, 40, 64 and 88 on one wall and at 14, 38, 62 and 86 on the
                // other; 27 is within 1 of the middle of the first gap on both.
                Spot p = face.At(27 + i * 24, 0.2, 190);
                g.Stroke(Shape.Oval(p.X, p.Y, 27, 30), "3E7F62", 19);
                g.Stroke(Shape.Oval(p.X, p.Y, 27, 30), "6FAE82", 14);
                for (int k = 0; k < 7; k++)
                {
                    var (sin, cos) = Math.SinCos(k * 0.9);
                    g.Ball(new Spot(p.X + cos * 27, p.Y + sin * 30), 5, k % 2 == 0 ? Palette.Coral : Palette.Butter, 1.4);
                }

                g.Draw(Shape.Line(p.X, p.Y + 30, p.X - 20, p.Y + 20, p.X - 18, p.Y + 42).Close(), Palette.Coral, Palette.Coral.Ink, 1.8);
                g.Draw(Shape.Line(p.X, p.Y + 30, p.X + 20, p.Y + 20, p.X + 18, p.Y + 42).Close(), Palette.Coral, Palette.Coral.Ink, 1.8);
            }
        }

        for (double a = 0; a < 100; a += 25)
        {
            // On the left wall y grows towards the left of the page, so the ends are swapped to
            // run both garlands from left to right.
            g.Garland(left.At(a + 25, 0.4, 286), left.At(a, 0.4, 286), 22);
            g.Garland(right.At(a, 0.4, 286), right.At(a + 25, 0.4, 286), 22);
        }
    }

    /// <summary>Low walls between the rooms, exactly where nobody can walk.</summary>
    private static void Inside(Easel g)
    {
        (double X0, double Y0, double X1, double Y1)[] walls =
        [
            (0, 33, 40, 35), (40, 0, 42, 26), (40, 30, 42, 51), (67, 0, 71, 25), (42, 23, 67, 25), (75, 0, 77, 44), (41, 60, 53, 62), (57, 60, 76, 62), (40, 55, 42, 102), (0, 74, 40, 76), (76, 55, 78, 102),
        ];
        // Sorts by the centre's x plus y, doubled, which paints the far walls first. The wall (42,
        // 23, 67, 25) sums to 157 and so goes before (40, 30, 42, 51) with 163, though it is
        // listed later.
        foreach (var (x0, y0, x1, y1) in walls.OrderBy(wall => wall.X0 + wall.X1 + wall.Y0 + wall.Y1))
        {
            g.Box(x0, y0, 0, x1, y1, 22, "EBC79C", 0.2, 3, 0, 2.4, 0.1);
        }
    }
}
