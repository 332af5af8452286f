/*
 * Draws musical instruments as extension methods on the easel, each painting from back to front so
 * that later shapes cover the ends of earlier ones. Guitar and Fiddle move the origin to the foot,
 * scale it, and then work in local units where negative y is up; they share Body and Neck.
 * Drumhead and Cymbal measure heights from the foot without that shift. Keys and Amplifier take
 * room cells and heights, and go through Iso and Facade to reach the picture.
 */
namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Instruments at the size of those who play them, drawn upright on the spot of their foot.</summary>
internal static class Instruments
{
    private static readonly Tint ebony = "4A3A44";

    /// <summary>At size 1 it reaches a person's chin.</summary>
    public static void Guitar(this Easel g, Spot foot, Tint paint, bool electric, double size = 1)
    {
        using Easel.Held place = g.Shift(foot);
        using Easel.Held scale = g.Shrink(default, size);
        Shape body = electric
            ? Shape.Blob(0, 0, 30, -8, 32, -34, 22, -52, 27, -78, 17, -80, 8, -66, -8, -68, -17, -92, -28, -86, -23, -54, -33, -32, -28, -7)
            : Shape.Blob(0, 0, 30, -9, 36, -32, 23, -56, 27, -76, 14, -92, -14, -92, -27, -76, -23, -56, -36, -32, -30, -9);
        Body(g, body, paint);
        if (electric)
        {
            g.Fill(Shape.Blob(-10, -62, 12, -62, 14, -44, 22, -22, 4, -22, -13, -34), Palette.White);
            g.Fill(Shape.Box(-8, -52, 16, 6, 2).Add(Shape.Box(-8, -39, 16, 6, 2)), ebony);
        }
        else
        {
            g.Draw(Shape.Oval(0, -56, 11, 11), ebony, Palette.Cream, 3);
        }

        // The neck runs from inside the body to -158. The head below spans -182 to -154, so the
        // two overlap by 4 and leave no gap.
        Neck(g, -66, -158);
        g.Tile(-8, -182, 16, 28, electric ? Palette.PaleWood : paint.Deep, 4);
    }

    /// <summary>At size 1 a cello; a third of that is a violin.</summary>
    public static void Fiddle(this Easel g, Spot foot, double size)
    {
        using Easel.Held place = g.Shift(foot);
        using Easel.Held scale = g.Shrink(default, size);
        Tint varnish = "CF7840";
        // The spike goes first: its upper end at -18 is hidden by the body, whose outline starts
        // at -14.
        g.Rod(default, new Spot(0, -18), Palette.Steel, 3);
        Body(g, Shape.Blob(0, -14, 34, -24, 41, -50, 33, -68, 22, -76, 24, -92, 33, -100, 29, -122,
            0, -136, -29, -122, -33, -100, -24, -92, -22, -76, -33, -68, -41, -50, -34, -24), varnish);
        g.Stroke(Shape.Curve(-11, -86, -15, -80, -14, -62, -19, -56).Add(Shape.Curve(11, -86, 15, -80, 14, -62, 19, -56)), ebony, 3);
        Neck(g, -86, -184);
        g.Tile(-5, -204, 10, 22, varnish, 4);
        g.Ball(new Spot(0, -206), 8, varnish);
    }

    public static void Drumhead(this Easel g, Spot foot, double low, double high, double radius, Tint shell)
    {
        // A drum whose low is 10 or less gets no legs. Otherwise there are three, and the middle
        // one ends 12 lower in the picture, which brings it towards the viewer.
        for (int side = -1; low > 10 && side <= 1; side++)
        {
            g.Rod(foot.Up(low), foot.Up(side == 0 ? -12 : 0, side * radius * 0.8), Palette.Steel, 2.6);
        }

        g.Lathe(foot, shell, [(radius, low), (radius, high)]);
        // Lugs sit at 1/12 to 5/12 of a turn, so they stay within one half of the rim. Halving Y
        // flattens the circle to match the drum seen from above.
        for (int i = 1; i < 6; i++)
        {
            Spot lug = Touches.Round(i / 12.0, radius);
            g.Stroke(Shape.Line(foot.X + lug.X, foot.Y + (lug.Y / 2) - low - 2, foot.X + lug.X, foot.Y + (lug.Y / 2) - high),
                Palette.Steel, 2.6);
        }

        // The hoop is 1.5 wider than the shell and starts 3 below its top, so it must come last to
        // cover the upper ends of the lugs.
        g.Lathe(foot, Palette.Steel, [(radius + 1.5, high - 3), (radius + 1.5, high + 2)], Palette.Cream);
    }

    public static void Cymbal(this Easel g, Spot foot, double high)
    {
        g.Rod(Shape.Line(foot.X - 20, foot.Y + 4, foot.X, foot.Y - 26, foot.X + 20, foot.Y + 4)
            .Add(Shape.Line(foot.X, foot.Y - 26, foot.X, foot.Y - high)),
            Palette.Steel, 2.8);
        g.Lathe(foot, "F2C458", [(42, high), (9, high + 6), (4, high + 12)]);
    }

    /// <summary>A row of keys on a level board, along y.</summary>
    public static void Keys(this Easel g, double x0, double y0, double x1, double y1, double z)
    {
        g.Draw(Iso.Ring(x0, y0, x1, y1, 0, z), Palette.White, ebony, 1.8);
        // Joints between white keys lie 0.5 apart. Counting starts at 1 because the outline
        // already draws the edge at y0.
        for (int key = 1; y0 + (key * 0.5) < y1; key++)
        {
            double y = y0 + (key * 0.5);
            g.Stroke(Iso.Top(z, Shape.Line(x0, y, x1, y)), ebony, 1, 0.6);
            // Of each seven joints, 1, 2, 4, 5 and 6 carry a black key while 3 and 7 stay bare,
            // which gives the groups of two and three.
            if (key % 7 is not (0 or 3))
            {
                g.Fill(Iso.Top(z + 1, Shape.Box(x0, y - 0.15, (x1 - x0) * 0.6, 0.3)), ebony);
            }
        }
    }

    public static void Amplifier(this Easel g, double x, double y, double z, double length, double high, Tint cover)
    {
        g.Box(x, y, z, x + 3.4, y + length, z + high, cover, 0.25, 5);
        var front = Facade.AlongY(x + 3.4);
        g.Draw(front.Panel(y + 0.4, z + 8, y + length - 0.4, z + high - 26, 4), "CDB994", Palette.Cream, 2);
        // The cloth runs from 8 above the foot to 26 below the top, so its middle is at high / 2 -
        // 9 and the first limit leaves 4 free above and below. The second limit fits narrow boxes:
        // high 100 and length 3 give min(29, 21) = 21. A high of 42 or less leaves no radius.
        double radius = Math.Min((high - 42) / 2, length * 7);
        g.Draw(front.Lay(Shape.Oval(y + (length / 2), z + (high / 2) - 9, radius / 20, radius)), "8F7C68", "6B5A4C", 2);
        g.Fill(front.Lay(Shape.Oval(y + (length / 2), z + (high / 2) - 9, radius / 60, radius / 3)), ebony);
        g.Fill(front.Panel(y + 0.4, z + high - 22, y + length - 0.4, z + high - 9, 2), Props.Brass);
        for (double a = y + 0.8; a < y + length - 0.5; a += 0.6)
        {
            g.Dot(front.At(a, 0, z + high - 15), 3, ebony);
        }
    }

    /// <summary>
    /// The copy shifted by (6, -2) in the deep tint is painted first and shows past the edge as the
    /// side of the body.
    /// </summary>
    private static void Body(Easel g, Shape body, Tint paint)
    {
        g.Inked(body.Shift(6, -2), paint.Deep);
        g.Draw(body, Fade.Around(-6, -48, 56, 80, (0, paint.Light(0.45), 1), (0.55, paint, 1), (1, paint.Right, 1)), paint.Ink, 2.2);
    }

    /// <summary>
    /// Both ends are negative and from is the lower one, so from - to is the length: -66 and -158
    /// give 92. The bridge and the strings reach about 40 below from, onto the body.
    /// </summary>
    private static void Neck(Easel g, double from, double to)
    {
        g.Tile(-5, to, 10, from - to, ebony, 1);
        g.Tile(-10, from + 38, 20, 6, ebony, 1);
        g.Stroke(Shape.Line(-2.4, from + 40, -2.4, to).Add(Shape.Line(2.4, from + 40, 2.4, to)), Palette.Cream, 1.1);
    }
}
