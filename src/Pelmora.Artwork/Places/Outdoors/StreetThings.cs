/*
 * Adds small street objects to the easel as extension methods. Most of them first move the origin
 * to a cell, a wall or a given point, and then draw in pixels around it, where up is negative y.
 * That move is held by a using declaration and ends with the method, so the caller's origin comes
 * back. Railing and Balloons work out their own points instead, and Dial draws around whatever
 * origin the caller has set.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>What stands about in streets and parks, at the scale of people.</summary>
internal static class StreetThings
{
    /// <summary>How high a lamp's light hangs.</summary>
    public const double Flame = 372;

    /// <summary>An iron lamp with two baskets of flowers, or with none.</summary>
    public static void LampPost(this Easel g, double x, double y, Tint? flowers = null)
    {
        Tint iron = Strokes.Iron;
        g.Footing(x, y, 28);
        // The post is given as pairs of radius and height and takes the cell itself, so it is
        // drawn before the origin moves to the foot.
        g.Turned(x, y, iron, [(19, 0), (19, 10), (12, 18), (11, 62), (14, 68), (6, 80), (5, 326), (12, 338)], smooth: false);
        using Easel.Held here = g.Standing(x, y);
        g.Stroke(Shape.Curve(-12, -66, 0, -61, 12, -66), Palette.Butter, 3.4);
        // Without flowers the list is empty, which is also why flowers can be read as non-null
        // inside the loop. The sides -1 and 1 mirror the bracket and basket to 42 left and right.
        foreach (double side in flowers is null ? [] : (double[])[-1, 1])
        {
            g.Rod(Shape.Curve(0, -286, side * 18, -312, side * 42, -306, side * 42, -276), iron, 2.6);
            g.Inked(new Shape().From((side * 42) - 20, -254).Bend((side * 42) - 18, -226, (side * 42) + 18, -226, (side * 42) + 20, -254),
                Strokes.Timber);
            g.Posy(new Spot(side * 42, -264), 25, flowers!.Value);
        }

        // The glow lies under the lantern, and grows wider and stronger after dark.
        g.Halo(0, -Flame, g.AfterDark ? 130 : 56, Strokes.Lamplight, g.AfterDark ? 0.85 : 0.45);
        // The scope closes before the frame is drawn, so that it applies to the glass alone.
        using (g.In(null))
        {
            g.Fill(Shape.Line(-14, -340, 14, -340, 24, -396, -24, -396).Close(),
                Fade.Around(0, -368, 30, 36, (0, "FFFDF0", 1), (1, "FFD870", 1)));
        }

        // Repeats the outline of the glass, so the two must change together.
        g.Stroke(Shape.Line(-14, -340, 14, -340, 24, -396, -24, -396)
            .Close().Add(Shape.Line(-5, -340, -9, -396)).Add(Shape.Line(5, -340, 9, -396)), iron, 2.6);
        g.Rounded(new Shape().From(-30, -395).Bend(-12, -404, -8, -414, 0, -422).Bend(8, -414, 12, -404, 30, -395).Close(), -30, 30, iron);
        g.Ball(new Spot(0, -426), 5, Palette.Butter);
    }

    /// <summary>A clock's face around the origin, at ten past ten.</summary>
    public static void Dial(this Easel g, double radius)
    {
        g.Inked(Shape.Oval(0, 0, radius * 1.16, radius * 1.16), "F2C060", 2.6);
        using Easel.Lit own = g.In(null);
        g.Draw(Shape.Oval(0, 0, radius, radius), "FFFBEA", "A8783C", 2);
        for (int hour = 0; hour < 12; hour++)
        {
            // Marks stand 30 degrees apart and end at 0.87 of the radius. Those for hours 0, 3, 6
            // and 9 start at 0.68 and are longer than the rest, which start at 0.8. Counting
            // begins at the bottom, which does not show as the marks look the same upside down.
            var (sin, cos) = Math.SinCos(hour * Math.PI / 6);
            double from = radius * (hour % 3 == 0 ? 0.68 : 0.8);
            g.Stroke(Shape.Line(sin * from, cos * from, sin * radius * 0.87, cos * radius * 0.87), Strokes.Iron, radius / 14);
        }

        // Both hands are one line bent at the centre: the short one, about 0.49 of the radius,
        // points to ten and the long one, about 0.67, to two.
        g.Stroke(Shape.Line(-radius * 0.4, -radius * 0.28, 0, 0, radius * 0.56, -radius * 0.36), Strokes.Iron.Ink, radius / 10);
    }

    /// <summary>A string of lit bulbs between two points.</summary>
    public static void Bulbs(this Easel g, Spot from, Spot to, double sag = 46)
    {
        using Easel.Lit own = g.In(null);
        g.Garland(from, to, sag, size: 8);
    }

    /// <summary>A parasol that people can stand under.</summary>
    public static void Sunshade(this Easel g, double x, double y, Tint cloth, double foot = 0, double radius = 138)
    {
        using Easel.Held here = g.Standing(x, y);
        const double Rim = -288;
        const double Tip = Rim - 70;
        // A positive foot lengthens the pole below the origin.
        g.Rod(Shape.Line(0, -foot, 0, Rim), Strokes.Cream, 7);
        // Points 0 to 6 run from left to right along the front half of a flattened rim. For radius
        // 138, point 3 is the lowest, at (0, -246.6).
        Spot Edge(int i) => new(-Math.Cos(i * Math.PI / 6) * radius, Rim + (Math.Sin(i * Math.PI / 6) * radius * 0.3));
        // Goes from the outer panels to the middle, so that the nearest panels cover the edges of
        // those beside them.
        foreach (int i in (ReadOnlySpan<int>)[0, 5, 1, 4, 2, 3])
        {
            Spot a = Edge(i);
            Spot b = Edge(i + 1);
            // Cloth and cream take turns, and panels 3, 4 and 5 get darker by 0.1 each for the
            // side away from the light.
            Tint colour = (i % 2 == 0 ? cloth : Strokes.Cream).Shade(Math.Max(0, i - 2) * 0.1);
            // The hanging flap goes first, as the panel then covers its upper edge.
            g.Draw(new Shape().From(a.X, a.Y).To(a.X, a.Y + 10).Bend(a.X, a.Y + 26, b.X, b.Y + 26, b.X, b.Y + 10).To(b.X, b.Y),
                colour.Shade(0.2), cloth.Ink, 2);
            Shape panel = new Shape().From(0, Tip).Bend(a.X * 0.5, Tip + 8, a.X * 0.88, a.Y - 44, a.X, a.Y).To(b.X, b.Y)
                .Bend(b.X * 0.88, b.Y - 44, b.X * 0.5, Tip + 8, 0, Tip);
            g.Draw(panel, colour, cloth.Ink, 2);
        }

        g.Ball(new Spot(0, Tip - 4), 7, Palette.Butter);
    }

    /// <summary>An iron railing from one cell to another, up to a person's waist.</summary>
    public static void Railing(this Easel g, Spot from, Spot to, Tint iron, double high = 104)
    {
        Spot a = Iso.At(from.X, from.Y);
        Spot way = Iso.At(to.X, to.Y) - a;
        // Sections are about 7 cells long with six bars each: 30 cells give 4 sections and 24
        // bars. The minimum of one keeps the divisions by bars valid even when both ends are the
        // same.
        int bars = Math.Max(1, (int)Math.Round((to - from).Length / 7)) * 6;
        var bare = new Shape();
        for (int i = 0; i < bars; i++)
        {
            Spot p = a + (way * ((double)i / bars));
            Spot ring = a + (way * ((i + 0.5) / bars));
            // Rings sit midway between bars, centred 22 below the top. At the usual height of 104
            // they fill 72 to 92, between the rails at 68 and 96.
            bare.Add(Shape.Line(p.X, p.Y - 10, p.X, p.Y - high + 8)).Add(Shape.Oval(ring.X, ring.Y - high + 22, 8, 10));
        }

        g.Stroke(Shape.Line(a.X, a.Y, a.X + way.X, a.Y + way.Y).Shift(4, 3), Strokes.Shadow, 12, 0.15);
        g.Rod(bare, iron, 2);
        foreach (var (up, thick) in (ReadOnlySpan<(double, double)>)[(12, 3), (high - 36, 3), (high - 8, 7)])
        {
            g.Rod(a - new Spot(0, up), a + way - new Spot(0, up), iron, thick);
        }

        // A post stands at each sixth bar. As bars is a multiple of six, both ends get one.
        for (int i = 0; i <= bars; i += 6)
        {
            Spot p = a + (way * ((double)i / bars));
            g.Rod(p, p - new Spot(0, high), iron, 8);
            g.Ball(p - new Spot(0, high + 7), 8, Palette.Butter);
        }
    }

    public static void Bicycle(this Easel g, Facade face, double along, Tint paint)
    {
        using Easel.Held wall = g.OnWall(face, along);
        g.Blur(Shape.Oval(0, 2, 90, 9), Strokes.Shadow, 4, 0.3);
        // Wheels have their hubs at -52 and 52, 36 above the ground; the frame and the fork below
        // end on these same points.
        foreach (double x in (ReadOnlySpan<double>)[-52, 52])
        {
            g.Stroke(Shape.Star(x, -36, 33, points: 8, inner: 0.04), "8C879E", 1.2);
            g.Rod(Shape.Oval(x, -36, 34, 34), Palette.Graphite, 4);
        }

        g.Rod(Shape.Line(-52, -36, -8, -34, 36, -88, -22, -84, -52, -36).Add(Shape.Line(-8, -34, -26, -100))
            .Add(Shape.Line(52, -36, 32, -112, 14, -116)), paint, 5);
        g.Inked(Shape.Box(-42, -108, 32, 10, 5), Palette.Brown);
        g.Posy(new Spot(58, -114), 20, Palette.Rose);
        // The basket comes after the flowers to hide their lower part.
        g.Inked(Shape.Line(38, -106, 80, -106, 75, -80, 43, -80).Close(), Strokes.Timber);
    }

    /// <summary>A folding blackboard with what is on offer.</summary>
    public static void Chalkboard(this Easel g, double x, double y, Ware ware)
    {
        g.Footing(x, y, 44);
        // The rear leg is drawn first, so that the board stands in front of it.
        g.Rod(Iso.At(x + 1.5, y - 1.6), Iso.At(x + 1.5, y, 124), Strokes.Timber, 5);
        using Easel.Held wall = g.OnWall(Facade.AlongX(y), x);
        g.Fill(Shape.Box(-32, -124, 64, 100), "46605E");
        g.Rod(Shape.Line(-34, 0, -32, -124, 32, -124, 34, 0).Add(Shape.Line(-32, -24, 32, -24)), Strokes.Timber, 6);
        // At 0.9 of its size the sample is about 50 high, so from -64 it stays below the board's
        // top at -124 and clear of the chalk lines under it.
        g.Sample(ware, new Spot(0, -64), 3, size: 0.9);
        g.Stroke(Shape.Line(-18, -52, 18, -52).Add(Shape.Line(-12, -40, 12, -40)), "FFFFFF", 3, 0.8);
    }

    public static void Balloons(this Easel g, Spot knot, double high = 170)
    {
        for (int i = 0; i < 7; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, keep neighbours in the count well apart.
            // The distance shrinks from 1.08 for the first balloon to 0.41 for the last, so the
            // inner ones lie on top. Dividing by 6.0 keeps the fraction that whole numbers would
            // drop.
            var (sin, cos) = Math.SinCos(i * 2.4);
            Spot p = knot + (new Spot(cos * 46, sin * 36) * Math.Sqrt((7 - i) / 6.0)) - new Spot(0, high);
            g.Stroke(Shape.Line(knot.X, knot.Y, p.X, p.Y), "8A8496", 1.4);
            g.Ball(p, 25, Strokes.Bright[i % Strokes.Bright.Length]);
        }
    }

    /// <summary>A pigeon on the ground; in white it is a gull.</summary>
    public static void Bird(this Easel g, double x, double y, Tint feathers, bool left = false, double up = 0)
    {
        using Easel.Held here = g.Standing(x, y, up, mirrored: left);
        g.Fill(Shape.Oval(0, 1, 19, 6), Strokes.Shadow, 0.2);
        g.Stroke(Shape.Line(-2, 0, -2, -10).Add(Shape.Line(5, 0, 4, -10)), Palette.Coral, 2.4);
        // The beak goes under the body, which hides its root. The bird looks right unless it is
        // mirrored.
        g.Inked(Shape.Line(17, -37, 28, -32, 17, -30).Close(), Palette.Honey, 1.2);
        g.Inked(Shape.Blob(-28, -22, -4, -25, 5, -38, 15, -41, 20, -32, 17, -16, 4, -8, -12, -12), feathers, 1.8);
        g.Inked(Shape.Blob(-20, -21, -2, -24, 8, -19, -2, -13), feathers.Mix("6C7498", 0.4), 1.3);
        g.Fill(Shape.Oval(14, -35, 1.8, 1.8), "3A3948");
    }

    public static void Flock(this Easel g, double x, double y, Tint feathers)
    {
        // The sum x + y grows from bird to bird by 0, 2.5 and 5.5, which puts the nearest one on
        // top.
        g.Bird(x, y, feathers);
        g.Bird(x + 4, y - 1.5, feathers.Light(0.6), left: true);
        g.Bird(x + 2.5, y + 3, feathers);
    }

    public static void Cat(this Easel g, Spot seat, Tint fur)
    {
        using Easel.Held here = g.Standing(seat);
        // The tail comes first, so that the body covers where it starts.
        g.Rod(Shape.Curve(12, -4, 32, -8, 32, -28, 40, -38), fur, 6);
        g.Inked(Shape.Blob(-17, 0, -12, -32, 0, -42, 13, -30, 18, 0, 0, 3), fur);
        g.Inked(
            new Shape().From(-17, -50).To(-16, -72).To(-5, -63).To(5, -63).To(16, -72).To(17, -50).Bend(16, -32, -16, -32, -17, -50), fur);
        g.Fill(Shape.Oval(-7, -51, 3.4, 4).Add(Shape.Oval(7, -51, 3.4, 4)), "D8F080");
        g.Fill(Shape.Oval(0, -20, 7, 11), Strokes.Cream, 0.9);
    }
}
