/*
 * Draws things for a picnic or a day on the beach onto an Easel, through extension methods that
 * keep no state between calls. Positions come in cells, while shapes inside an OnGround or
 * Standing scope are in drawing units around the spot that the scope was opened for. Blanket lays
 * its cloth with Checked, closes the ground scope and then sets Meal upright in the middle. Later
 * strokes cover earlier ones, so the order within a method decides what seems to lie in front.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>What people spread out on grass and sand.</summary>
internal static class Picnic
{
    /// <summary>A checked blanket with a meal on it.</summary>
    public static void Blanket(this Easel g, double x, double y, Tint colour)
    {
        using (g.OnGround(x, y))
        {
            g.Checked(130, colour);
        }

        g.Meal(Iso.At(x, y));
        g.Box(x - 5.4, y + 2, 0, x - 2.4, y + 5, 14, colour.Light(0.2), edge: 0.8, top: 8, bottom: 4, puff: 5);
        g.Sample(Ware.Toys, Iso.At(x - 1, y - 4.5), 0, size: 1.1);
    }

    /// <summary>A large board, 24 cells wide, with a game that has begun. Its men lie flat enough to step over.</summary>
    public static void Draughts(this Easel g, double x, double y, Tint squares, Tint men)
    {
        const double Square = 3;
        g.Inked(Iso.Area(x - 1.4, y - 1.4, x + (8 * Square) + 1.4, y + (8 * Square) + 1.4, 0.5), Strokes.Timber);
        g.Checks(Plot.Of((x, y, x + (8 * Square), y + (8 * Square))), Strokes.Cream, squares, Square);
        // File and rank add up to an odd number for each man, which keeps them on squares of one
        // colour. The added half puts a man in the middle of his square: file 1, rank 0 stands at
        // x + 4.5, y + 1.5.
        foreach (var (file, rank) in (ReadOnlySpan<(int, int)>)
            [(1, 0), (3, 0), (0, 1), (2, 1), (1, 2), (0, 3), (3, 2), (5, 4), (4, 5), (6, 5), (7, 4), (5, 6), (7, 6), (6, 7)])
        {
            g.Turned(x + ((file + 0.5) * Square), y + ((rank + 0.5) * Square), rank < 4 ? men : Palette.White, [(29, 0), (29, 8)],
                smooth: false);
        }
    }

    /// <summary>A square of checked cloth around the origin.</summary>
    public static void Checked(this Easel g, double half, Tint colour)
    {
        Shape cloth = Shape.Box(-half, -half, half * 2, half * 2, 8);
        g.Fill(cloth.Shift(5, 5), Strokes.Shadow, 0.16);
        g.Fill(cloth, Strokes.Cream);
        // The cloth is nine bands wide and the odd ones are coloured, which leaves cream along all
        // four edges. With half = 130 a band is 28.9 wide and the first coloured one starts at
        // -101.1. Where the two directions cross, 0.55 over 0.55 covers about 0.8, which makes the
        // darker checks.
        for (int i = 1; i < 9; i += 2)
        {
            g.Fill(Shape.Box(half * ((i / 4.5) - 1), -half, half / 4.5, half * 2), colour, 0.55);
            g.Fill(Shape.Box(-half, half * ((i / 4.5) - 1), half * 2, half / 4.5), colour, 0.55);
        }

        g.Stroke(cloth, colour.Ink, 2.2);
    }

    /// <summary>A basket with a loaf, a cake and a cup.</summary>
    public static void Meal(this Easel g, Spot middle)
    {
        using Easel.Held here = g.Standing(middle);
        // Loaf, ball and handle come before the basket's side, whose upper edge at -36 then hides
        // their lower ends.
        g.Rod(Shape.Line(-6, -30, 22, -66), "EEC07C", 12);
        g.Ball(new Spot(-14, -40), 11, "F0604C");
        g.Rod(Shape.Curve(-30, -32, -22, -66, 0, -76, 22, -66, 30, -32), Strokes.Timber, 4);
        g.Rounded(Shape.Line(-34, -36, 34, -36, 27, 2, -27, 2).Close(), -34, 34, Strokes.Timber);
        g.Stroke(Shape.Line(-30, -23, 30, -23).Add(Shape.Line(-28, -10, 28, -10)), Strokes.Timber.Ink, 1.6, 0.5);
        g.Inked(Shape.Line(-30, -37, 8, -37, -12, -14).Close(), Strokes.Cream, 1.6);
        g.Inked(Shape.Oval(54, 14, 27, 12), Palette.White, 1.6);
        g.Sample(Ware.Cakes, new Spot(54, 17), 3, size: 0.8);
        g.Sample(Ware.Cups, new Spot(-50, 20), 2, size: 0.65);
    }

    /// <summary>A striped towel as long as a person, with a straw hat and sandals.</summary>
    public static void BeachTowel(this Easel g, double x, double y, Tint colour, int kind)
    {
        using (g.OnGround(x, y))
        {
            g.Canvas.RotateDegrees((kind % 3 * 12) - 12);
            Shape towel = Shape.Box(-130, -62, 260, 124, 6);
            g.Fill(towel.Shift(5, 5), "A8804C", 0.3);
            g.Fill(towel, colour);
            for (double a = -110; a < 110; a += 48)
            {
                // Even kinds get five stripes. Odd kinds get five stars in a zigzag, at -26 for a
                // = -110, -14 and 82, and at 26 for the two between.
                g.Fill(kind % 2 == 0 ? Shape.Box(a, -62, 22, 124) : Shape.Star(a + 14, (a + 110) % 96 == 0 ? -26 : 26, 22), Strokes.Cream);
            }

            g.Stroke(towel, colour.Ink, 2);
            for (double a = -56; a < 60; a += 11)
            {
                g.Stroke(Shape.Line(132, a, 142, a).Add(Shape.Line(-132, a, -142, a)), colour, 3.4);
            }

            foreach (double a in (ReadOnlySpan<double>)[84, 110])
            {
                g.Inked(Shape.Oval(70 + (a / 3), a, 24, 10), Strokes.Bright[(kind + 2) % 6], 1.8);
                g.Stroke(Shape.Line(68 + (a / 3), a - 8, 84 + (a / 3), a, 68 + (a / 3), a + 8), Strokes.Cream, 3);
            }
        }

        if (kind % 3 != 2)
        {
            // The hat stands upright, so it waits until the ground scope has closed. Its parts
            // join at shared heights: the ribbon starts at 5, where the brim ends, and the crown
            // at 12, where the ribbon ends.
            g.Turned(x - 4, y, "F6D68C", [(42, 2), (40, 5)], 1.6, smooth: false);
            g.Turned(x - 4, y, Strokes.Bright[kind % 6], [(22, 5), (21, 12)], 1.4, smooth: false);
            g.Turned(x - 4, y, "F6D68C", [(21, 12), (18, 22), (10, 27)], 1.4);
        }
    }

    public static void BeachBall(this Easel g, double x, double y, double up = 0)
    {
        using Easel.Held here = g.Standing(x, y, up);
        g.Fill(Shape.Oval(6, 0, 28, 11), Strokes.Shadow, 0.2);
        g.Ball(new Spot(0, -26), 28, Palette.White);
        // Both panels start and end at (-6, -52), just below the ball's top at -54, so they seem
        // to meet at its pole.
        g.Fill(new Shape().From(-6, -52).Bend(-36, -42, -30, -8, -12, -2).Bend(-18, -20, -16, -38, -6, -52), Palette.Coral);
        g.Fill(new Shape().From(-6, -52).Bend(-4, -30, 0, -14, 4, 1).Bend(24, -10, 22, -38, -6, -52), "5CB0E0");
    }
}
