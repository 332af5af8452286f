/*
 * Draws the woven patterns on box-shaped cushions and whole loose pillows, straight onto an easel.
 * Pattern works in room coordinates and projects its threads through Iso, so they follow the top
 * and the front of the box. Pillow projects its foot alone and lays out the rest in screen pixels
 * around it. Both clip to the cushion's shape before they draw threads, which lets the threads run
 * past the edge.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Patterns of cushions and covers. They run over the top and go on down the front.</summary>
internal static class Cloth
{
    /// <summary>Weaves a cushion's outline, as <see cref="Solids.Box"/> returns it, between the corners of its box.</summary>
    public static void Pattern(
        this Easel g, Shape outline, double x0, double x1, double y0, double y1, double z0, double z1, Weave weave, Tint thread)
    {
        if (weave == Weave.Plain)
        {
            return;
        }

        using (g.Clip(outline))
        {
            int row = 0;
            // Rows sit on multiples of 0.8 and not on y0 itself, so cushions side by side carry on
            // the same rows. With y0 = 1 the first row lies at 0.8, and the clip cuts what falls
            // outside.
            for (double y = Math.Floor(y0 / 0.8) * 0.8; y < y1 + 1; y += 0.8, row++)
            {
                switch (weave)
                {
                    case Weave.Stripes or Weave.Checks:
                        g.Stroke(Iso.Top(z1, Shape.Line(x0, y, x1, y)), thread, 5, 0.62);
                        // It takes the same y as the stroke on the top, so the stripe bends over
                        // the edge at x1 without a break.
                        g.Stroke(Iso.Front(x1, Shape.Line(y, z1, y, z0)), thread, 5, 0.5);
                        break;
                    case Weave.Dots:
                        for (double x = x0 + 0.4; x < x1; x += 0.8)
                        {
                            Spot dot = Iso.At(x, y + ((int)Math.Round(x / 0.8) % 2 * 0.4), z1);
                            g.Fill(Shape.Oval(dot.X, dot.Y, 3.6, 1.9), thread, 0.85);
                        }

                        Spot low = Iso.At(x1, y + 0.2, (z0 + z1) / 2);
                        g.Fill(Shape.Oval(low.X, low.Y, 2.4, 3), thread, 0.8);
                        break;
                }
            }

            // Checks are the stripes above plus these crossing threads; for other weaves the
            // condition ends the loop at once.
            for (double x = x0 + 0.5; weave == Weave.Checks && x < x1 + 0.6; x += 0.8)
            {
                g.Stroke(Iso.Top(z1, Shape.Line(x, y0 - 1, x, y1 + 1)), thread, 5, 0.5);
            }
        }
    }

    /// <summary>A loose cushion that leans against a back, seen from its front; x, y, z is the middle of its lower edge.</summary>
    public static void Pillow(this Easel g, double x, double y, double z, double size, Tint colour, double turn, int pattern, Tint thread)
    {
        Spot foot = Iso.At(x, y, z);
        var (sin, cos) = Math.SinCos(turn);
        // Maps a square of -1 to 1 each way onto the screen, turned first and then slanted. With
        // size 40 and no turn, (0, 1) comes out 40 pixels above the foot and 2.8 to its left,
        // which makes the pillow lean.
        Spot Place(double u, double v)
        {
            double a = (u * cos) - (v * sin);
            double b = (u * sin) + (v * cos);
            return new Spot(foot.X + (a * size * 0.45) - (b * size * 0.07), foot.Y - (a * size * 0.225) - ((b + 1) * size * 0.5));
        }

        Shape cushion = Shape.Smooth(
            [
                Place(-0.94, -0.94), Place(0, -0.94), Place(0.94, -0.94), Place(0.94, 0), Place(0.94, 0.94),
                Place(0, 0.94), Place(-0.94, 0.94), Place(-0.94, 0),
            ],
            true, 0.62);
        Spot m = Place(0, 0);
        g.Fill(cushion.Shift(3, 4), colour.Deep, 0.28);
        g.Fill(
            cushion,
            Fade.Around(
                m.X - (size * 0.16), m.Y - (size * 0.2), size * 0.8, size * 0.85,
                (0, colour.Glint, 1), (0.45, colour.Top, 1), (1, colour.Right, 1)));
        using (g.Clip(cushion))
        {
            // Numbers from 0 up repeat in threes: 3 gives slanted lines again, 4 dots and 5 a
            // ring.
            switch (pattern % 3)
            {
                case 0:
                    for (int i = -4; i < 5; i++)
                    {
                        g.Stroke(Shape.Line(m.X - 40, m.Y + (i * 11) + 20, m.X + 40, m.Y + (i * 11) - 20), thread, 3, 0.75);
                    }

                    break;
                case 1:
                    foreach (var (dx, dy) in dots)
                    {
                        g.Fill(Shape.Oval(m.X + dx, m.Y + dy, 3.4, 3.4), thread, 0.95);
                    }

                    break;
                default:
                    g.Stroke(Shape.Oval(m.X, m.Y, 9, 10), thread, 2.8, 0.95);
                    g.Fill(Shape.Oval(m.X, m.Y, 3, 3.4), thread, 0.95);
                    break;
            }
        }

        // The outline comes after the clip has ended, so it keeps its full width and covers the
        // ends of the threads.
        g.Stroke(cushion, colour.Ink, 2);
    }

    /// <summary>
    /// Pixel offsets from the pillow's middle. They don't grow with size; on a small pillow the
    /// clip cuts the outer ones.
    /// </summary>
    private static readonly (double X, double Y)[] dots =
        [(-16, -12), (1, -15), (17, -21), (-16, 8), (1, 3), (17, -3), (-7, 22), (10, 17), (-9, -26)];
}
