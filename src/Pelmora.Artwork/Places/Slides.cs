/*
 * Paints two water slides on an easel: four lanes side by side, and one chute that runs onto a
 * wide wall and back. Lanes and Loop both begin with Tower, then set Post under chosen points and
 * paint the pipes with Chute afterwards, so that a pipe covers the heads of its posts. Spots turns
 * the stored number pairs into picture points, while the first point of a ride comes from Iso.At
 * on the tower's deck. No state is kept between calls, and what is painted later lies in front.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>The slides of the aquapark. Their chutes follow the ways along which the game lets people slide.</summary>
internal static class Slides
{
    /// <summary>Units of the world, from the back corner of the grid.</summary>
    private static readonly double[][] lanes =
    [
        [-10.07, -15.945, -9.42, -17.747, -8.6, -19.45, -7.15, -21.3, -4.11, -23.72],
        [-10.95, -16.5, -10.21, -18.5, -8.27, -21.44, -6.7, -23.01, -5.03, -24.06],
        [-11.97, -16.72, -11.13, -19.04, -10, -21.05, -8.5, -22.79, -5.9, -24.59],
        [-12.96, -17.118, -12.3, -18.94, -10.89, -21.52, -9.31, -23.1, -6.79, -25.01],
    ];

    /// <summary>How high one stands before sliding down the four lanes.</summary>
    private const double Deck = 1090;

    /// <summary>
    /// Typed as a Tint because the code below reads its Ink, which a plain string doesn't have.
    /// </summary>
    private static readonly Tint cream = "FFF6E4";

    /// <summary>
    /// Pairs of x and y, ten points in the same units as the lanes. The last pair is also the first
    /// of back, so the way out and the way home meet at 13.959, -17.303.
    /// </summary>
    private static readonly double[] down = [3.318, -15.227, 3.98, -17.06, 4.61, -18.16, 5.6, -19.26, 7.41, -20.26, 9.6, -20.17, 11.9, -19.2, 13.29, -18.35, 13.73, -17.65, 13.959, -17.303];
    private static readonly double[] back = [13.959, -17.303, 13.65, -18.09, 13.5, -18.9, 13.15, -20.16, 11.75, -21.66, 2.9, -26.36];

    public static void Lanes(Easel g)
    {
        Tower(g, 127.5, 257, 157, 294, Deck, "9AD0E2");
        // Needs a tint for each entry of lanes, as the loop reads both with the same index.
        Tint[] colours = [Palette.Coral, Palette.Butter, "86C9A2", "F2A9BA"];
        for (int i = 0; i < lanes.Length; i++)
        {
            // The deck point in front shifts the indexes by one: way[0] lies on the deck at y 260,
            // 270, 280 or 290, and way[1] is the first stored pair. A lane needs at least three
            // pairs, because way[3] is read below.
            Spot[] way = [Iso.At(157, 260 + i * 10, Deck), .. Spots(lanes[i])];
            // Heights are in pixels of the picture, from 560 for the first lane to 530 for the
            // fourth; the next post goes from 300 to 276.
            Post(g, way[2], 560 - i * 10);
            Post(g, way[3], 300 - i * 8);
            Chute(g, way, 118, colours[i]);
        }

        // the rail before the lanes, with flags
        foreach (double y in (ReadOnlySpan<double>)[257.4, 265, 275, 285, 293.6])
        {
            // These uprights close the x1 edge, which Tower leaves without a rail. The flags hang
            // along their tops, 70 above the deck.
            g.Box(156.2, y - 0.4, Deck, 157, y + 0.4, Deck + 70, "FFF6E4", 0.2, 3, 0, 2.2, 0);
        }

        g.Flags(Iso.At(157, 257, Deck + 70), Iso.At(157, 294, Deck + 70), 14);
    }

    public static void Loop(Easel g)
    {
        Tower(g, 226, 202, 246, 221, 1590, "F7B79C");
        Tint chute = "62AACF";
        // With the deck point at index 0, run[n] is the nth pair of down, and run[10] is the same
        // place as home[0].
        Spot[] run = [Iso.At(241, 214.5, 1590), .. Spots(down)];
        Spot[] home = Spots(back);
        foreach (var (spot, high) in (ReadOnlySpan<(Spot, double)>)[(run[4], 760), (run[5], 640), (run[6], 560), (run[7], 640), (home[3], 560), (home[4], 420)])
        {
            Post(g, spot, high);
        }

        // a wide wall that one climbs, and slides back from another way
        Shape wall = Shape.Smooth([run[7] + new Spot(-40, -86), run[8] + new Spot(-70, -90), run[10] + new Spot(-60, -110), run[10] + new Spot(110, -70), home[2] + new Spot(150, 10), home[3] + new Spot(130, 60), home[4] + new Spot(60, 84), home[4] + new Spot(-110, -60), run[7] + new Spot(-70, 100)], true);
        // Half of this ink lies outside the shape and survives the fill. The cream edge must wait
        // until the streaks are done, or they would run over it.
        g.Stroke(wall, chute.Ink, 14);
        g.Fill(wall, Fade.Along(run[10].X, run[10].Y - 100, home[4].X, home[4].Y, (0, chute.Glint, 1), (0.5, chute.Top, 1), (1, chute, 1)));
        using (g.Clip(wall))
        {
            for (int i = 0; i < 6; i++)
            {
                g.Stroke(Shape.Smooth([run[7] + new Spot(i * 44, i * 24), run[9] + new Spot(-40 + i * 26, i * 34 - 30), home[3] + new Spot(60 - i * 20, 20), home[4] + new Spot(i * 14, 20)], false), "FFFFFF", 5, 0.45);
            }
        }

        g.Stroke(wall, "FFF6E4", 5);
        // The range stops before index 9, so this pipe ends on the wall at run[8], and the last
        // two points are left to the open surface. The second pipe takes up the ride at home[3]
        // and follows it to its end. Both come after the wall and so cover its rim.
        Chute(g, run[..9], 150, chute);
        Chute(g, home[3..], 168, chute);
        Spot start = run[1];
        // A gate over the first stored point. The ink is 17 wide and the butter on it 11, which
        // leaves a border of 3 at either side.
        g.Stroke(Shape.Line(start.X - 78, start.Y - 8, start.X - 78, start.Y - 150, start.X + 74, start.Y - 110, start.X + 74, start.Y + 24), cream.Ink, 17);
        g.Stroke(Shape.Line(start.X - 78, start.Y - 8, start.X - 78, start.Y - 150, start.X + 74, start.Y - 110, start.X + 74, start.Y + 24), Palette.Butter, 11);
    }

    private static Spot[] Spots(double[] places)
    {
        // The division drops the remainder, so an odd last number is ignored and an empty array
        // gives no spots. The sign of y is turned because the stored values fall towards the
        // viewer while picture y grows downwards: 3.318, -15.227 becomes 663.6, 3045.4.
        var spots = new Spot[places.Length / 2];
        for (int i = 0; i < spots.Length; i++)
        {
            spots[i] = new Spot(places[2 * i] * 200, places[(2 * i) + 1] * -200);
        }

        return spots;
    }

    /// <summary>An open pipe with water running down in it.</summary>
    private static void Chute(Easel g, Spot[] way, double wide, Tint colour)
    {
        // Strokes of shrinking width along one line make the hollow. For a width of 118 the ink is
        // 127, then come 118, 94.4 and 77.9, and the water is 59. The copy 16 lower goes first and
        // shows beneath as the pipe's outer side.
        Shape line = Shape.Smooth(way, false);
        g.Stroke(Shape.Smooth([.. way.Select(spot => spot + new Spot(0, 16))], false), colour.Ink, wide + 9);
        g.Stroke(Shape.Smooth([.. way.Select(spot => spot + new Spot(0, 16))], false), colour.Right, wide);
        g.Stroke(line, colour.Ink, wide + 9);
        g.Stroke(line, colour.Top, wide);
        g.Stroke(line, colour, wide * 0.80);
        g.Stroke(line, colour.Right, wide * 0.66);
        g.Stroke(line, "BDEBF5", wide * 0.5);
        foreach (double side in (ReadOnlySpan<double>)[-0.12, 0.02, 0.14])
        {
            // Streaks are moved sideways by a share of the width: at 118 by about -14, 2 and 17,
            // which keeps them within the water's half width of 29.5.
            g.Stroke(Shape.Smooth([.. way.Select(spot => spot + new Spot(side * wide, -side * wide * 0.3))], false), "FFFFFF", 4, 0.7);
        }
    }

    /// <summary>
    /// The head is the upper end in picture pixels, and the foot is found by adding high to its y;
    /// the height of the ground isn't looked up.
    /// </summary>
    private static void Post(Easel g, Spot head, double high)
    {
        Tint steel = "E9EEF2";
        g.Fill(Shape.Oval(head.X + 14, head.Y + high, 40, 16), "4A4A3A", 0.25);
        g.Draw(Shape.Box(head.X - 13, head.Y, 26, high, 6), Fade.Across(head.X - 13, head.X + 13, (0, steel.Top, 1), (0.5, steel, 1), (1, steel.Deep, 1)), steel.Ink, 2.6);
        g.Draw(Shape.Oval(head.X, head.Y + high, 24, 11), steel.Right, steel.Ink, 2.4);
    }

    /// <summary>A tower of striped boards with round windows, and a platform with a rail on top.</summary>
    private static void Tower(Easel g, double x0, double y0, double x1, double y1, double high, Tint paint)
    {
        g.Blur(Iso.Ring(x0, y0, x1 + 3, y1 + 1, 1, 0), "4A4A3A", 10, 0.3);
        g.Box(x0 + 1, y0 + 1, 0, x1 - 1, y1 - 1, high, "FFF6E4", 0.3, 0, 0, 2.8, 0.1);
        // The two faces turned to the viewer. They lie 1 inside the footprint, like the box just
        // painted, so the platform juts out over them.
        foreach (Facade face in (ReadOnlySpan<Facade>)[Facade.AlongX(y1 - 1), Facade.AlongY(x1 - 1)])
        {
            // Tells which axis the face runs along: on the picture x leads to the right and y to
            // the left, so a step that moves right means the limits come from x0 and x1.
            bool left = face.At(1, 0, 0).X > face.At(0, 0, 0).X;
            double from = (left ? x0 : y0) + 1.2;
            double to = (left ? x1 : y1) - 1.2;
            // Painted bands of 90 alternate with bare ones of 90. A deck at 1090 gets six, the
            // last from 900 to 990.
            for (double z = 0; z < high - 60; z += 180)
            {
                g.Fill(face.Panel(from, z, to, z + 90), face.Tone(paint));
            }

            // Centres lie at z + 90, so 225, 405 and so on, in the middle of the painted bands
            // from the second one up.
            for (double z = 135; z < high - 80; z += 180)
            {
                for (double a = from + 5; a < to - 3; a += 9)
                {
                    // Across the face the radius is in grid units and upwards in height units, 20
                    // to 1, so 1.9 by 38 looks round on the wall.
                    g.Draw(face.Lay(Shape.Oval(a, z + 90, 1.9, 38)), "FFF6E4", paint.Ink, 3);
                    g.Draw(face.Lay(Shape.Oval(a, z + 90, 1.35, 27)), "BFE7F5", paint.Ink, 2.4);
                    g.Stroke(face.Line(a - 0.7, z + 92, a + 0.3, z + 106), "FFFFFF", 4, 0.8);
                }
            }

            double middle = (from + to) / 2;
            // The door comes after the windows because its arch reaches up to 210 and the lowest
            // windows begin at 187; it has to cover them where they meet.
            Shape door = face.Lay(new Shape().From(middle - 3, 0).To(middle - 3, 150).Bend(middle - 3, 230, middle + 3, 230, middle + 3, 150).To(middle + 3, 0).Close());
            g.Stroke(door, paint.Ink, 16);
            g.Stroke(door, "FFF6E4", 11);
            g.Draw(door, Palette.Blue.Mix("FFFFFF", 0.2), Palette.Blue.Ink, 2.4);
        }

        g.Box(x0, y0, high - 12, x1, y1, high + 6, "E3BC88", 0.2, 3, 0, 2.6, 0);
        // Draws two bars, 40 and 72 above the deck. It is called for three sides; the one at x1
        // stays open, as the slides leave there.
        void Rail(double ax, double ay, double bx, double by)
        {
            foreach (double up in (ReadOnlySpan<double>)[40, 72])
            {
                Spot from = Iso.At(ax, ay, high + up);
                Spot to = Iso.At(bx, by, high + up);
                g.Stroke(Shape.Line(from.X, from.Y, to.X, to.Y), cream.Ink, 9);
                g.Stroke(Shape.Line(from.X, from.Y, to.X, to.Y), "FFF6E4", 5.4);
            }
        }

        Rail(x0 + 0.6, y0 + 0.6, x0 + 0.6, y1 - 0.6);
        Rail(x0 + 0.6, y0 + 0.6, x1 - 0.6, y0 + 0.6);
        Rail(x0 + 0.6, y1 - 0.6, x1 - 0.6, y1 - 0.6);
        Spot pole = Iso.At(x0 + 2, y0 + 2, high);
        g.Stroke(Shape.Line(pole.X, pole.Y, pole.X, pole.Y - 150), "B9A27E", 8);
        g.Draw(new Shape().From(pole.X, pole.Y - 148).Bend(pole.X + 40, pole.Y - 166, pole.X + 60, pole.Y - 120, pole.X + 104, pole.Y - 136).To(pole.X + 104, pole.Y - 84).Bend(pole.X + 60, pole.Y - 68, pole.X + 40, pole.Y - 110, pole.X, pole.Y - 92).Close(), Palette.Coral, Palette.Coral.Ink, 2.6);
    }
}
