/*
 * Draws a car or a van from boxes, with the details laid onto their visible sides. The frame is
 * moved to the car's place first, so the numbers count from its rear corner: x runs along its
 * length to the front, y across its width. The van flag only changes measures; both kinds share
 * the same steps, from the shadow up to the wheels.
 */
namespace Pelmora.Artwork.Places.Outdoors;

internal static class Cars
{
    /// <summary>A car that drives to the lower right; mirrored, to the lower left.</summary>
    public static void Car(this Easel g, double x, double y, Tint colour, bool mirrored = false, bool van = false)
    {
        using Easel.Held here = g.On(x, y, mirrored: mirrored);
        const double Width = 6.4;
        // Cell measures for length and bonnet, pixel measures for the windows. Sill and pane must
        // fit the cabin: 62 to 86 under a roof at 98, or 80 to 112 under 128.
        double length = van ? 15 : 13;
        double bonnet = van ? 4.2 : 3.4;
        double sill = van ? 80 : 62;
        double pane = van ? 32 : 24;
        g.Blur(Iso.Ring(0.3, 0.3, length + 1.2, Width + 0.5, 1.5, 0), Strokes.Shadow, 5, 0.4);
        g.Box(0, 0, 14, length, Width, van ? 72 : 58, colour, 1.2, 13, 6, 3);
        g.Box(van ? 0.8 : 2.4, 0.5, 48, length - bonnet, Width - 0.5, van ? 128 : 98, colour, 1, 15, 0, 3, 0.05);
        // The cabin's side is at Width - 0.5; 0.02 further out puts the windows just in front of
        // it. The windscreen has the same offset.
        Shape Flank(Shape flat) => Iso.Side(Width - 0.48, flat);
        // Windows are 2.5 long and must end before the cabin does: the car's last ends at 8.8 of
        // 9.6, the van's at 10 of 10.8.
        foreach (double u in van ? (ReadOnlySpan<double>)[1.5, 4.5, 7.5] : [3.3, 6.3])
        {
            g.Draw(Flank(Shape.Box(u, sill, 2.5, pane, 0.4, 7)), "CDEBF5", colour.Ink, 2.2);
            g.Stroke(Flank(Shape.Line(u + 0.5, sill + 5, u + 1.3, sill + pane - 6)), "FFFFFF", 3, 0.7);
        }

        g.Draw(Iso.Front(length - bonnet + 0.02, Shape.Box(1.1, sill, Width - 2.2, pane, 0.4, 7)), "B8DFEE", colour.Ink, 2.2);
        g.Stroke(Iso.Side(Width, Shape.Line(1.4, 42, length - 1.4, 42)), Strokes.Cream, 5);
        g.Stroke(Iso.Side(Width, Shape.Line(6, 18, 6, 56).Add(Shape.Line(7, 48, 7.8, 48))), colour.Ink, 2.2, 0.7);
        foreach (double u in (ReadOnlySpan<double>)[1.3, Width - 1.3])
        {
            g.Ball(Iso.At(length, u, 40), 9, "FFF3C4", 2.2);
        }

        g.Box(length - 0.5, 0.2, 16, length + 0.35, Width - 0.2, 28, Strokes.Cream, 0.3, 4, 3, 2.2);
        foreach (double u in (ReadOnlySpan<double>)[2.9, length - 2.9])
        {
            // Ovals on the side take cells across and pixels up, hence 1.15 beside 22 for a wheel.
            // They come after the body so that they cover its lower edge.
            g.Draw(Iso.Side(Width, Shape.Oval(u, 15, 1.15, 22)), "4A4658", "2F2C3C", 2.2);
            g.Draw(Iso.Side(Width, Shape.Oval(u, 15, 0.6, 11.5)), Strokes.Cream, "8A8496", 1.8);
        }
    }
}
