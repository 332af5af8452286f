/*
 * Paints water with plain shapes on an Easel, stone and water layered from back to front. Tiered
 * builds a whole fountain: the basin, the spouts at its back, each bowl with its water and falling
 * threads, the fish, and last the spouts at the front. Jet and Splash can also be used alone,
 * while Sheet, Veil and Spouts serve Tiered. No state is kept; the movement comes from turn, and
 * the rings and drops use it modulo 1 or spaced evenly, so that 1 shows the same picture as 0 and
 * the loop has no jump.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Fountains and jets of water. A turn from 0 to 1 moves the water once.</summary>
internal static class Fountains
{
    /// <summary>A basin 14 cells across on which two bowls stand, with a golden fish on top; 560 pixels high.</summary>
    public static void Tiered(this Easel g, double turn = 0)
    {
        Tint stone = Strokes.Stone;
        g.Footing(0, 0, 292);
        // Each pair is a half width and a height, from the foot up. The last pair is the rim, and
        // the calls below repeat its numbers: 282 at 68 here, 152 at 228 and 82 at 368 for the
        // bowls. Change a profile together with its Sheet, Veil and rim stroke, or the water
        // leaves the stone.
        g.Turned(0, 0, stone, [(280, 0), (280, 12), (268, 16), (268, 50), (282, 54), (282, 68)], 2.8, smooth: false);
        for (int i = 1; i < 14; i++)
        {
            // The angles run through the front half only, without both ends. The tiles narrow from
            // 19 in the middle to about 6 at the sides, as they would on a round wall.
            var (sin, cos) = Math.SinCos(i * Math.PI / 14);
            g.Draw(Shape.Oval(cos * 268, (sin * 134) - 28, (17 * sin) + 2, 11), i % 2 == 0 ? "7CC6D8" : "F2B48C", stone.Ink, 1.6);
        }

        g.Stroke(Shape.Oval(0, -68, 282, 141), stone.Ink, 1.8, 0.5);
        Sheet(g, -64, 250, turn);
        // Spouts 6 to 11 have a negative sine and so lie at the back; they must be painted before
        // the bowls that cover them. Spouts 0 to 5 are at the front and come last.
        Spouts(g, turn, from: 6, to: 12);
        g.Turned(0, 0, stone, [(76, 60), (72, 84), (44, 100), (32, 140), (42, 172), (120, 200), (152, 228)], 2.6);
        // Half a turn ahead, so the rings on this bowl don't spread in step with those above and
        // below.
        Sheet(g, -228, 138, turn + 0.5);
        Veil(g, radius: 152, from: 226, to: 66, turn);
        g.Turned(0, 0, stone, [(40, 226), (24, 250), (17, 300), (28, 330), (66, 348), (82, 368)], 2.4);
        Sheet(g, -368, 71, turn);
        Veil(g, radius: 82, from: 366, to: 230, turn);
        Tint gold = "F7C452";
        g.Ball(new Spot(0, -384), 22, stone);
        g.Inked(Shape.Blob(-14, -408, -46, -404, -36, -422, -46, -444, -16, -428), gold.Right);
        g.Rounded(Shape.Blob(-22, -414, 4, -402, 32, -424, 32, -468, 10, -500, -8, -474, -2, -436), -20, 34, gold);
        g.Stroke(Shape.Curve(-3, -462, 13, -456, 30, -462).Add(Shape.Oval(14, -477, 2, 2)), gold.Ink, 2.4);
        foreach (double side in (ReadOnlySpan<double>)[-62, 56, -24, 22])
        {
            g.Jet(new Spot(10, -500), new Spot(10 + side, -430), 84, turn);
        }

        Spouts(g, turn, from: 0, to: 6);
    }

    /// <summary>An arc of water with drops that run along it.</summary>
    public static void Jet(this Easel g, Spot from, Spot to, double high, double turn)
    {
        // Y grows downwards, so the negative slack makes the line rise into an arc instead of
        // hanging.
        Spot Point(double t) => Spot.Slack(from, to, -high, t);
        Shape arc = Shape.Smooth([.. Enumerable.Range(0, 9).Select(i => Point(i / 8.0))], false);
        g.Stroke(arc, "6CBCE0", 8, 0.55);
        g.Stroke(arc, "E8FAFF", 4.4, 0.95);
        for (int i = 0; i < 3; i++)
        {
            // At turn 0 the drops sit at 0, 1/3 and 2/3 of the arc, at turn 1 at 1/3, 2/3 and 0:
            // the same three places, so the loop closes.
            Spot drop = Point((i + turn) / 3 % 1);
            g.Fill(Shape.Oval(drop.X, drop.Y, 4.6, 5.6), "FFFFFF");
        }
    }

    /// <summary>White water where something falls in.</summary>
    public static void Splash(this Easel g, Spot at, double size, double turn = 0)
    {
        using Easel.Held here = g.Standing(at, size / 100);
        g.Stroke(Shape.Oval(0, 4, 120, 52), "FFFFFF", 6, 0.6);
        Shape crown = Shape.Blob(
            -84, 4, -98, -44, -60, -22, -52, -80, -24, -34, 2, -98, 24, -34, 56, -78, 60, -20, 100, -40, 82, 8, 40, 32, -40, 32);
        g.Draw(crown, Fade.Along(0, -90, 0, 34, (0, "FFFFFF", 1), (1, "CDF0FA", 1)), "7CC6E2", 3);
        for (int i = 0; i < 7; i++)
        {
            var (sin, cos) = Math.SinCos(0.3 + (i * 0.42));
            // Each drop flies from 112 out to just under 146 and starts again. The 0.37 per drop
            // spreads the starts, so they don't all leap back at once.
            double far = 112 + (((i * 0.37) + turn) % 1 * 34);
            g.Draw(Shape.Oval(cos * far, -sin * far, 7, 9), "FFFFFF", "7CC6E2", 2);
        }
    }

    private static void Spouts(Easel g, double turn, int from, int to)
    {
        for (int i = from; i < to; i++)
        {
            // The half step keeps the twelve nozzles clear of the outermost left and right points,
            // so six fall clearly at the back and six at the front.
            var (sin, cos) = Math.SinCos((i + 0.5) * Math.PI / 6);
            var nozzle = new Spot(cos * 264, (sin * 132) - 72);
            g.Jet(nozzle, new Spot(cos * 180, (sin * 90) - 64), 64, turn);
            g.Ball(nozzle, 8, "F7C452");
        }
    }

    private static void Sheet(Easel g, double y, double radius, double turn)
    {
        g.Draw(Shape.Oval(0, y, radius, radius / 2),
            Fade.Around(0, y + (radius * 0.1), radius, radius * 0.6, (0, "C4F2F5", 1), (1, "5CBCE0", 1)), "4E94B4", 2.4);
        for (int i = 0; i < 3; i++)
        {
            // Each ring grows into the place of the next one during a turn, and the outermost
            // fades to nothing as it nears the rim. At turn 0.5 the rings stand at 1/6, 1/2 and
            // 5/6.
            double far = (i + (turn % 1)) / 3;
            g.Stroke(Shape.Oval(0, y, radius * far * 0.96, radius * far * 0.48), "FFFFFF", 3, 0.9 * (1 - far));
        }
    }

    /// <summary>Threads of water over the rim of a bowl.</summary>
    private static void Veil(Easel g, double radius, double from, double to, double turn)
    {
        // One thread for about 14 pixels of radius, plus one to close the row: 152 gives 11
        // threads, 82 gives 6. The radius must be at least 14, since the angle below is divided by
        // this count.
        int threads = (int)(radius / 14);
        for (int i = 0; i <= threads; i++)
        {
            var (sin, cos) = Math.SinCos(Math.PI * i / threads);
            double x = -cos * radius;
            // from and to are heights above the foot, hence subtracted. The lower curve is a
            // little deeper than the rim, because the water lands further out than it leaves.
            double top = (sin * radius * 0.5) - from;
            double low = (sin * radius * 0.56) - to;
            double away = -cos * 18;
            Shape thread = new Shape().From(x, top).Bend(x + (away * 0.8), top + 6, x + away, low - 30, x + away, low);
            g.Stroke(thread, "9CDCF0", 9, 0.6);
            g.Stroke(thread, "FFFFFF", 2.6, 0.8);
            double drop = (turn + (i * 0.37)) % 1;
            g.Fill(Shape.Oval(x + (away * Math.Min(1, drop + 0.3)), top + ((low - top) * drop), 3.6, 9), "FFFFFF");
            g.Fill(Shape.Oval(x + away, low, 13, 6), "FFFFFF", 0.85);
        }
    }
}
