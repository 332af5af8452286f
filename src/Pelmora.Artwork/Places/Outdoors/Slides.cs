/*
 * Draws the water slides from tables of points that are given in units of the world. Spots turns a
 * table into places on the picture, and Chute, Post and Gate paint the parts at those places.
 * Lanes draws the four parallel slides and Loop the single one with the shell-shaped wall, each
 * starting with its stair tower and working forwards. Shade is a separate step for the floor and
 * uses the same tables, so that the shadows follow when a lane is moved.
 */
namespace Pelmora.Artwork.Places.Outdoors;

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
    /// Pairs of x and y, flat in one array. The last pair equals the first of the table for the way
    /// back, where the ride turns round on the wall. Loop picks points by index, so adding or
    /// removing a pair moves posts and the ends of the chutes.
    /// </summary>
    private static readonly double[] down =
    [
        3.318, -15.227, 3.98, -17.06, 4.61, -18.16, 5.6, -19.26, 7.41, -20.26, 9.6, -20.17, 11.9, -19.2,
        13.29, -18.35, 13.73, -17.65, 13.959, -17.303,
    ];
    private static readonly double[] back = [13.959, -17.303, 13.65, -18.09, 13.5, -18.9, 13.15, -20.16, 11.75, -21.66, 2.9, -26.36];

    public static void Lanes(Easel g)
    {
        new StairTower(133, 255.5, 155.5, 294, Deck, "54B4CC").Draw(g);
        // One colour for each lane, by index; a further lane needs a further colour here, or the
        // loops run past the end.
        Tint[] colours = [Palette.Coral, Palette.Butter, "86C9A2", "F2A9BA"];
        for (int i = 0; i < lanes.Length; i++)
        {
            foreach (var (head, high) in Posts(i))
            {
                Post(g, head, high);
            }

            // The chute is led from the deck to the first point of the table. The starts at y =
            // 260, 270, 280 and 290 all lie within the tower's depth of 255.5 to 294.
            Chute(g, [Iso.At(157, 260 + (i * 10), Deck), .. Spots(lanes[i])], 118, colours[i]);
        }

        // Gates and splashes wait for a second loop, so that no neighbouring chute is painted over
        // them.
        for (int i = 0; i < lanes.Length; i++)
        {
            Gate(g, 157, 260 + (i * 10), Deck, colours[i], $"{i + 1}");
            g.Splash(Spots(lanes[i])[^1] + new Spot(44, 50), 92, turn: i * 0.3);
        }
    }

    /// <summary>The shade of the lanes. It is part of the floor, so that it lies under everybody.</summary>
    public static void Shade(Easel g)
    {
        for (int i = 0; i < lanes.Length; i++)
        {
            // Adding a post's height to its head gives its foot, so the shadow runs over the
            // ground and not beneath the chute in the air. In the first lane the head at y =
            // 3549.4 with a height of 560 gives 4109.4.
            Spot[] way = [Iso.At(157, 260 + (i * 10)), .. Posts(i).Select(post => post.Head + new Spot(0, post.High)), Spots(lanes[i])[^1]];
            g.Stroke(Shape.Smooth(way, false), Strokes.Shadow, 84, 0.16);
        }
    }

    public static void Loop(Easel g)
    {
        new StairTower(222, 202, 245, 220, 1590, "F2886C").Draw(g);
        Tint chute = "9C84DC";
        Spot[] run = [Iso.At(241, 214.5, 1590), .. Spots(down)];
        Spot[] home = Spots(back);
        foreach (var (spot, high) in (ReadOnlySpan<(Spot, double)>)
            [(run[4], 760), (run[5], 640), (run[6], 560), (run[7], 640), (home[3], 560), (home[4], 420)])
        {
            Post(g, spot, high);
        }

        // The wall goes before both chutes, so that their ends lie over it. The chute down leaves
        // out the last two points of the run and the chute home the first three, since the wall
        // carries the rider there.
        Wave(g, run[10] + new Spot(-60, 230));
        Chute(g, run[..9], 150, chute);
        Chute(g, home[3..], 168, chute);
        Gate(g, 246, 214.5, 1590, Palette.Butter, "5");
        g.Splash(home[^1] + new Spot(-40, 50), 150);
    }

    /// <summary>A wall in the shape of a shell, which one climbs and slides back from another way.</summary>
    private static void Wave(Easel g, Spot middle)
    {
        using Easel.Held here = g.Standing(middle);
        Spot hinge = new(-230, 330);
        // A point on the fan, at a distance from the hinge. Step 0 points almost straight up and
        // step 8 almost level to the right; the factor 0.86 narrows the fan.
        Spot Rim(double i, double far) => hinge + (new Spot(Math.Cos(-1.62 + (i * 0.2)) * 0.86, Math.Sin(-1.62 + (i * 0.2))) * far);
        for (int i = 0; i < 8; i++)
        {
            Tint colour = i % 2 == 0 ? Palette.Butter : "F79A6C";
            Spot a = Rim(i, 660);
            Spot b = Rim(i + 1, 660);
            Spot c = Rim(i, 750);
            Spot d = Rim(i + 1, 750);
            // The points at 750 only pull the curve, so the edge bulges past 660 without reaching
            // them.
            Shape rib = new Shape().From(hinge.X, hinge.Y).To(a.X, a.Y).Bend(c.X, c.Y, d.X, d.Y, b.X, b.Y).Close();
            g.Draw(rib.Shift(10, 18), colour.Deep, colour.Ink, 3);
            g.Draw(rib, Fade.Around(hinge.X, hinge.Y, 640, 740, (0.2, "BDEBF5", 1), (0.62, colour.Top, 1), (1, colour, 1)), colour.Ink, 3);
            g.Stroke(Shape.Polygon(Rim(i + 0.5, 300), Rim(i + 0.5, 520)), "FFFFFF", 6, 0.6);
        }
    }

    /// <summary>The numbered arch that a ride begins under.</summary>
    private static void Gate(Easel g, double x, double y, double floor, Tint colour, string number)
    {
        using Easel.Held plane = g.OnWall(Facade.AlongY(x), y, up: floor);
        // The curve's crown comes to about -302, so the disc with the number, centred at -306,
        // sits on it.
        g.Rod(new Shape().From(-84, 0).To(-84, -220).Bend(-84, -330, 84, -330, 84, -220).To(84, 0), colour, 16);
        g.Rod(Shape.Oval(0, -306, 32, 32), colour, 6);
        g.Fill(Shape.Oval(0, -306, 30, 30), Strokes.Cream);
        g.Write(number, new Spot(0, -306), 32, colour.Ink);
    }

    /// <summary>What holds a lane up, with the height there.</summary>
    private static (Spot Head, double High)[] Posts(int lane)
    {
        Spot[] way = Spots(lanes[lane]);
        // Posts stand at the second and third points, so a lane needs at least three. Heights
        // shrink from lane to lane: 560 and 300 for the first, 530 and 276 for the fourth.
        return [(way[1], 560 - (lane * 10)), (way[2], 300 - (lane * 8))];
    }

    /// <summary>
    /// One unit of the world is 200 on the picture, and y is turned over because it grows downwards
    /// there: (-10.07, -15.945) becomes (-2014, 3189).
    /// </summary>
    private static Spot[] Spots(double[] places) => [.. Spot.Pairs(places).Select(place => new Spot(place.X * 200, place.Y * -200))];

    /// <summary>An open pipe with water running down in it.</summary>
    private static void Chute(Easel g, Spot[] way, double wide, Tint colour)
    {
        Shape line = Shape.Smooth(way, false);
        // A copy 16 lower gives the pipe its thickness. Narrower strokes then go over wider ones,
        // so each leaves a rim of the one before: 127, 118, 94.4 and about 78 for a width of 118.
        g.Stroke(Shape.Smooth([.. way.Select(spot => spot + new Spot(0, 16))], false), colour.Ink, wide + 9);
        g.Stroke(Shape.Smooth([.. way.Select(spot => spot + new Spot(0, 16))], false), colour.Right, wide);
        g.Stroke(line, colour.Ink, wide + 9);
        g.Stroke(line, colour.Top, wide);
        g.Stroke(line, colour, wide * 0.80);
        g.Stroke(line, colour.Right, wide * 0.66);
        // Joints come before the water, which covers their middle. The first place is left out, so
        // none sits at the very start.
        foreach (var (at, angle) in Paving.Along(line, step: 150).Skip(1))
        {
            using Easel.Held joint = g.Shift(at);
            g.Canvas.RotateRadians(angle);
            g.Rod(Shape.Curve(-6, -wide / 2, 10, 0, -6, wide / 2), Strokes.Cream, 7);
        }

        g.Stroke(line, "A4E4F4", wide * 0.5);
        foreach (double side in (ReadOnlySpan<double>)[-0.12, 0.02, 0.14])
        {
            g.Stroke(Shape.Smooth([.. way.Select(spot => spot + new Spot(side * wide, -side * wide * 0.3))], false), "FFFFFF", 4, 0.7);
        }
    }

    /// <summary>
    /// The head is the top end, and high is measured down the picture from there to the foot.
    /// </summary>
    private static void Post(Easel g, Spot head, double high)
    {
        Tint steel = "E9EEF2";
        g.Fill(Shape.Oval(head.X + 14, head.Y + high, 40, 16), "4A4A3A", 0.25);
        g.Draw(Shape.Box(head.X - 17, head.Y, 34, high, 6), Fade.Across(head.X - 13, head.X + 13, (0, steel.Top, 1), (0.5, steel, 1),
            (1, steel.Deep, 1)), steel.Ink, 2.6);
        g.Draw(Shape.Oval(head.X, head.Y + high, 24, 11), steel.Right, steel.Ink, 2.4);
    }
}
