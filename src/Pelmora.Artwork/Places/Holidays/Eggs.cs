/*
 * Draws eggs, tulips and rabbits as extension methods on Easel, with two palettes that other
 * pictures index as well. Each figure is built around its foot at the origin with y negative
 * upwards, and Standing moves that origin to the wanted spot. Egg takes its shape from Outline,
 * and TulipRing places its flowers through Tulip.
 */
namespace Pelmora.Artwork.Places.Holidays;

/// <summary>Painted eggs of any size, and the tulips and rabbits that go with them.</summary>
internal static class Eggs
{
    public static readonly Tint[] Shells = ["F8A8BC", "8CCCEC", "FFD870", "B8A0E8", "8CD8B0", "FFB088"];
    public static readonly Tint[] Tulips = ["F0584C", Palette.Butter, "F888B0", "FFFBF2", "B088E0"];

    /// <summary>An egg that stands on the origin.</summary>
    public static Shape Outline(double high)
    {
        // A 100 high egg is 38.5 to each side, at its widest 38 above the foot.
        double half = high * 0.385;
        return new Shape()
            .From(0, -high).Bend(half * 0.6, -high, half, -high * 0.64, half, -high * 0.38).Bend(half, -high * 0.12, half * 0.56, 0, 0, 0)
            .Bend(-half * 0.56, 0, -half, -high * 0.12, -half, -high * 0.38)
            .Bend(-half, -high * 0.64, -half * 0.6, -high, 0, -high).Close();
    }

    /// <param name="kind">Chooses the colours and the pattern.</param>
    public static void Egg(this Easel g, Spot foot, double high, int kind)
    {
        // The modulo lets kind grow without limit, but it must not be negative. Kind 5 takes shell
        // 5 and paint 1; the step of 2 keeps the two colours apart.
        Tint shell = Shells[kind % Shells.Length];
        Tint paint = Shells[(kind + 2) % Shells.Length];
        Shape egg = Outline(high);
        using Easel.Held here = g.Standing(foot);
        g.Fill(egg, shell);
        // The pattern below is drawn once for a 100 high egg and scaled, while the clip keeps it
        // inside the real outline.
        using (g.Clip(egg))
        using (g.Standing(default(Spot), high / 100))
        {
            // Bends a level as if round the shell: the middle sags by 8, and at the rim, x = 38,
            // it is back within about half a unit of the level.
            Spot Round(double x, double level) => new(x, level + 8 - (x * x / 190));
            // Points run from x -42 to 42, past the rim, so that the band's ends are clipped away.
            // A zigzag of 0 gives a plain curve.
            Shape Band(double level, double zigzag) =>
                Shape.Smooth([.. Enumerable.Range(-7, 15).Select(i => Round(i * 6, level + (i % 2 == 0 ? zigzag : -zigzag)))],
                    closed: false, kind % 2);
            g.Stroke(Band(-50, 0), Strokes.Cream, 17);
            g.Stroke(Band(-50, 3), paint.Right, 3.4);
            g.Stroke(Band(-20, 0).Add(Band(-82, 0)), paint, 4);
            for (double x = -33; x < 40; x += 11)
            {
                Spot low = Round(x, -31);
                Spot upper = Round(x, -69);
                g.Fill(Shape.Oval(low.X, low.Y, 2.6, 2.6).Add(Shape.Star(upper.X, upper.Y, 4, inner: 0.6)), Palette.White);
            }

            g.Fill(Outline(104).Shift(0, 2), Fade.Around(-14, -64, 66, 84, (0, "FFFFFF", 0.3), (0.5, shell, 0), (1, shell.Ink, 0.45)));
        }

        // Drawn after the clip and the scale have ended, so the line keeps its full width and does
        // not grow with the egg.
        g.Stroke(egg, shell.Ink, high > 60 ? 2.6 : 1.8);
    }

    public static void Tulip(this Easel g, Spot foot, Tint petals)
    {
        using Easel.Held here = g.Standing(foot);
        g.Stroke(Shape.Line(0, 0, 0, -44), "4C9454", 3.4);
        g.Inked(new Shape().From(0, 2).Bend(-12, -6, -16, -20, -15, -34).Bend(-4, -24, -2, -14, 0, -6).Bend(3, -14, 6, -22, 16, -30)
            .Bend(16, -16, 10, -4, 0, 2).Close(), "6CB864", 1.4);
        // The petals come last and reach down to about 41 above the foot, which hides the stem's
        // end at 44.
        g.Inked(new Shape().From(-10, -64).To(-4, -57).To(0, -66).To(4, -57).To(10, -64).Bend(15, -34, -15, -34, -10, -64).Close(),
            petals, 1.5);
    }

    /// <summary>Tulips on a circle around a cell: those behind its middle, or those before it.</summary>
    public static void TulipRing(this Easel g, Spot cell, double radius, Tint petals, bool front, double up = 0)
    {
        // A radius of 2 gives 14 tulips for the whole ring. Steps with x + y above 0 are the front
        // and the rest the back, so one call for each half, with the middle piece drawn between
        // them, sets every flower once.
        int count = (int)(radius * 7);
        foreach (Spot foot in Enumerable.Range(0, count)
            .Select(i => new Spot(Math.Cos(i * Math.Tau / count), Math.Sin(i * Math.Tau / count)) * radius)
            .Where(step => (step.X + step.Y > 0) == front).OrderBy(step => step.X + step.Y))
        {
            g.Tulip(Iso.At(cell.X + foot.X, cell.Y + foot.Y, up), petals);
        }
    }

    /// <summary>A small rabbit that sits in the grass.</summary>
    public static void Bunny(this Easel g, Spot foot, Tint fur, bool mirrored = false)
    {
        using Easel.Held here = g.Standing(foot, mirrored: mirrored);
        g.Fill(Shape.Oval(2, 0, 34, 10), Strokes.Shadow, 0.2);
        g.Ball(new Spot(-28, -14), 9, Palette.White);
        g.Rounded(Shape.Oval(-4, -20, 25, 21), -29, 21, fur, 2);
        // The ears go before the head, which then covers their roots.
        g.Inked(Shape.Blob(8, -50, -2, -72, 2, -88, 13, -70).Add(Shape.Blob(19, -52, 17, -74, 25, -88, 28, -68)), fur, 2);
        g.Stroke(Shape.Line(7, -58, 4, -78).Add(Shape.Line(21, -58, 23, -78)), Palette.Rose, 3.4);
        g.Inked(Shape.Oval(16, -40, 17, 15), fur.Top, 2);
        g.Fill(Shape.Oval(21, -42, 2.4, 3), Palette.DeepBrown);
        g.Fill(Shape.Oval(32, -38, 3, 2.4), Palette.Rose);
    }
}
