/*
 * Paints a foam-covered bather at a spot the caller gives. Stand lathers the legs and trunk, then
 * hands over to Sit for the arms, head, cap and brush, so the upper body is kept in one place.
 * Both shift the easel for their own scope, and what is drawn later covers what came before.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Whoever is in the bath, lathered from head to foot, so that it can be anybody: a cap, a happy face and a brush.</summary>
internal static class Bather
{
    private static readonly Tint edge = "7FB2CC";
    private static readonly Tint cap = "F28AA6";

    /// <summary>Under a shower.</summary>
    public static void Stand(Easel g, Spot feet)
    {
        using Easel.Held here = g.Shift(feet);
        Lather(g, -30, -4, 13, 32, -4, 13, -14, -36, 15, 14, -36, 15, -15, -14, 16, 15, -14, 16, -44, 2, 8, 46, 3, 7, 0, -64, 28);
        // Still inside the shift to the feet, so this is 80 above them, y growing downwards.
        Sit(g, new Spot(0, -80));
    }

    /// <summary>Up to the chest in water.</summary>
    public static void Sit(Easel g, Spot chest)
    {
        using Easel.Held here = g.Shift(chest);
        // The brush goes first, so that the foam of the raised hand covers the handle's lower end.
        Shape handle = Shape.Line(50, -44, 58, -98);
        g.Stroke(handle, Palette.Wood.Ink, 9);
        g.Stroke(handle, Palette.Wood, 5);
        g.Draw(Shape.Box(43, -122, 13, 28, 4), Palette.Butter, Palette.Butter.Ink, 1.8);
        g.Draw(Shape.Box(54, -125, 10, 34, 5), Palette.Wood, Palette.Wood.Ink, 1.8);
        Lather(g, 0, -22, 30, 30, -30, 12, 44, -34, 11, 51, -48, 11, -30, -28, 12, -38, -14, 11, -27, -3, 11, -6, 2, 12, 16, 0, 12);
        // A call of its own keeps the head's outline visible over the body's foam.
        Lather(g, 0, -76, 34, -28, -62, 11, 28, -62, 11);
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            g.Fill(Shape.Oval(side * 21, -62, 7, 4.5), cap, 0.5);
            g.Stroke(Shape.Curve(side * 7, -72, side * 13, -77, side * 19, -72), Palette.DeepBrown, 2.8);
        }

        g.Stroke(Shape.Curve(-8, -61, 0, -55, 8, -61), Palette.DeepBrown, 2.8);
        for (int i = -3; i <= 3; i++)
        {
            g.Draw(Shape.Oval(i * 10.5, -92 + (i * i * 0.8), 7.5, 6), cap.Top, cap.Ink, 1.6);
        }

        g.Draw(Shape.Blob(-36, -90, -33, -112, 0, -126, 33, -112, 36, -90, 0, -95), cap, cap.Ink, 2.2);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-24, -102), (-11, -115), (0, -103), (13, -116), (24, -102)])
        {
            g.Fill(Shape.Oval(x, y, 4, 3.6), Palette.White);
        }

        foreach (var (x, y, r) in (ReadOnlySpan<(double, double, double)>)[(-54, -64, 7), (-48, -104, 5), (-62, -86, 3.5), (72, -70, 5)])
        {
            g.Draw(Shape.Oval(x, y, r, r), Fade.Around(x, y, r, r, (0, "FFFFFF", 0.2), (1, "FFFFFF", 0.9)), edge, 1.2);
        }
    }

    /// <summary>Balls of foam, each by x, y and radius, that run into one shape.</summary>
    private static void Lather(Easel g, params ReadOnlySpan<double> balls)
    {
        // Outlines come first, so the fills below hide them wherever balls overlap. The count must
        // be a multiple of three, or the indexing throws.
        for (int i = 0; i < balls.Length; i += 3)
        {
            g.Stroke(Shape.Oval(balls[i], balls[i + 1], balls[i + 2], balls[i + 2]), edge, 4.4);
        }

        for (int i = 0; i < balls.Length; i += 3)
        {
            (double x, double y, double r) = (balls[i], balls[i + 1], balls[i + 2]);
            // The centre lies 0.5 r towards the upper left, so a reach of 1.5 r ends exactly at
            // the opposite rim.
            g.Fill(Shape.Oval(x, y, r, r),
                Fade.Around(x - (r * 0.3), y - (r * 0.4), r * 1.5, r * 1.5, (0, "FFFFFF", 1), (0.6, "FFFFFF", 1), (1, "D3E9F5", 1)));
        }
    }
}
