using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Small things that stand on tables and shelves, each on the spot of its foot.</summary>
internal static class Props
{
    public static readonly Tint China = "FFFDF8";
    public static readonly Tint Brass = "E5B65C";
    public static readonly Tint[] Sweets = ["F79AB6", "9ADDB8", "FFDA76", "BFA4E8", "F58F72", "8FD0F0"];
    public static readonly Tint[] Drinks = ["F2607E", "56C596", "FFC24E", "5DB6EE", "B07BE8", "F58A4B"];

    /// <summary>A turned body on a spot of the picture.</summary>
    public static void Lathe(
        this Easel g, Spot foot, Tint colour, ReadOnlySpan<(double Radius, double Z)> profile, Tint? inside = null, bool smooth = false)
    {
        using Easel.Held held = g.Shift(foot);
        g.Turned(0, 0, colour, profile, 1.5, smooth, inside);
    }

    public static Spot Up(this Spot spot, double by, double right = 0) => new(spot.X + right, spot.Y - by);

    public static void Plate(this Easel g, Spot at, double radius = 20)
    {
        g.Fill(Shape.Oval(at.X + 1, at.Y + 3, radius + 1, radius / 2), "4A2C40", 0.2);
        g.Disc(at, radius, China, 1.4);
        g.Stroke(Shape.Oval(at.X, at.Y, radius * 0.68, radius * 0.34), "A9C9E0", 1.4);
    }

    public static void Mug(this Easel g, Spot at, Tint colour)
    {
        g.Rod(Shape.Oval(at.X + 11, at.Y - 9, 5, 5), colour, 2.2);
        g.Lathe(at, colour, [(7, 0), (10.5, 7), (11, 16)], "8A5230");
    }

    public static void Cup(this Easel g, Spot at, Tint colour)
    {
        g.Plate(at, 17);
        g.Mug(at, colour);
        g.Fill(Shape.Oval(at.X, at.Y - 16, 4.5, 2.2), Palette.Cream);
    }

    public static void Teapot(this Easel g, Spot at, Tint colour)
    {
        g.Rod(Shape.Curve(at.X - 14, at.Y - 10, at.X - 25, at.Y - 16, at.X - 30, at.Y - 29), colour, 5);
        g.Rod(Shape.Oval(at.X + 19, at.Y - 19, 9, 9), colour, 3);
        g.Lathe(at, colour, [(12, 0), (19, 12), (17, 24), (9, 31)], smooth: true);
        g.Ball(at.Up(35), 4, Brass, 1.3);
        g.Flower(at.X - 1, at.Y - 10, 7, China);
    }

    public static void Cake(this Easel g, Spot at, Tint icing, double radius = 24)
    {
        g.Lathe(at, "F3CF96", [(radius, 0), (radius, 8)]);
        g.Lathe(at, China, [(radius, 8), (radius, 12)]);
        g.Lathe(at, icing, [(radius, 12), (radius, 22)]);
        for (int i = 0; i < 6; i++)
        {
            Spot rim = Touches.Round((i / 6.0) + 0.55, radius * 0.66);
            g.Ball(at.Up(25 - (rim.Y / 2), rim.X), radius * 0.17, i % 2 == 0 ? "E8505F" : China, 1.1);
        }
    }

    public static void Cupcake(this Easel g, Spot at, Tint icing)
    {
        g.Lathe(at, "DDA264", [(6.5, 0), (9, 9)]);
        g.Inked(Shape.Blob(at.X - 11, at.Y - 10, at.X - 6, at.Y - 20, at.X, at.Y - 25,
            at.X + 6, at.Y - 20, at.X + 11, at.Y - 10, at.X, at.Y - 6), icing, 1.4);
        g.Ball(at.Up(26), 3.2, "E8505F", 1);
    }

    public static void Loaf(this Easel g, Spot at, double size)
    {
        Tint crust = "E3A458";
        g.Draw(Shape.Oval(at.X, at.Y - (size * 0.4), size, size * 0.56),
            Fade.Along(0, at.Y - size, 0, at.Y, (0, crust.Top, 1), (1, crust.Right, 1)), crust.Ink, 1.6);
        for (int cut = -1; cut <= 1; cut++)
        {
            g.Stroke(Shape.Line(at.X + (cut * size * 0.42) + 2, at.Y - (size * 0.76), at.X + (cut * size * 0.42) - 2, at.Y - (size * 0.36)),
                Palette.Cream, 2.6);
        }
    }

    public static void Bottle(this Easel g, Spot at, Tint glass, double high = 50)
    {
        g.Lathe(at, glass, [(8.5, 0), (8.5, high * 0.58), (3.4, high * 0.74), (3.4, high)], Brass);
        g.Fill(Shape.Box(at.X - 7, at.Y - (high * 0.4), 14, high * 0.28, 2), Palette.Cream);
    }

    public static void Jar(this Easel g, Spot at, Tint filling, double high = 32)
    {
        g.Lathe(at, "DDF0F4", [(12, 0), (12, high)]);
        g.Fill(Shape.Box(at.X - 10, at.Y - (high * 0.7), 20, (high * 0.7) + 4, 5), filling);
        g.Stroke(Shape.Line(at.X - 6, at.Y - 3, at.X - 6, at.Y - (high * 0.7)), "FFFFFF", 2.4, 0.7);
        g.Lathe(at, Palette.Wood, [(10, high), (10, high + 5)]);
    }

    public static void Cocktail(this Easel g, Spot at, Tint drink)
    {
        g.Disc(at, 8, "DDF0F8", 1.2);
        g.Rod(at, at.Up(16), "DDF0F8", 1.4);
        g.Stroke(Shape.Line(at.X + 2, at.Y - 26, at.X + 10, at.Y - 44), China, 2.2);
        g.Lathe(at, drink, [(1.5, 15), (13, 31)], drink.Top);
        g.Ball(at.Up(34, -11), 4.5, Palette.Butter, 1.1);
    }

    public static void Candle(this Easel g, Spot at, double high = 26)
    {
        g.Glow(at.Up(high + 8), 40, 40, "FFE08A", 0.7);
        g.Disc(at, 10, Brass);
        g.Lathe(at, Palette.Cream, [(4.5, 0), (4.5, high)]);
        g.Draw(Shape.Blob(at.X, at.Y - high - 16, at.X + 4, at.Y - high - 6, at.X, at.Y - high - 2, at.X - 4, at.Y - high - 6),
            "FFE98A", Palette.Honey, 1.4);
    }

    /// <summary>A fire on two logs; at size 1 it fills a hearth.</summary>
    public static void Flames(this Easel g, Spot at, double size)
    {
        using Easel.Held held = g.Shift(at);
        foreach (var (part, colour) in (ReadOnlySpan<(double, Tint)>)[(1, "F2643C"), (0.72, "FFA83C"), (0.42, "FFEC9A")])
        {
            g.Fill(Shape.Blob(-44, -8, -50, -40, -34, -66, -24, -44, -10, -76, 4, -104, 18, -56, 34, -74, 48, -36, 42, -8)
                .Map(p => p * (size * part)), colour);
        }

        g.Rod(new Spot(-44, -2) * size, new Spot(36, -12) * size, Palette.Brown, 13 * size);
        g.Rod(new Spot(-30, -12) * size, new Spot(46, -2) * size, Palette.DarkWood, 13 * size);
    }

    public static void Pot(this Easel g, Spot at, Tint metal, Tint soup, double radius = 24)
    {
        g.Rod(at.Up(radius * 0.9, -radius - 7), at.Up(radius * 0.9, radius + 7), Palette.Graphite, 4);
        g.Lathe(at, metal, [(radius, 0), (radius, radius * 1.15)], soup);
        foreach (double x in (ReadOnlySpan<double>)[at.X - 8, at.X + 8])
        {
            double y = at.Y - (radius * 1.3);
            g.Stroke(Shape.Curve(x, y, x - 5, y - 13, x + 4, y - 26, x, y - 38), "FFFFFF", 5, 0.6);
        }
    }

    public static void Gift(this Easel g, double x, double y, double z, double size, Tint paper, Tint ribbon)
    {
        double top = z + (size * 17);
        double half = size / 2;
        g.Box(x, y, z, x + size, y + size, top, paper, 0.08, 1.5, 0, 1.8, 0.1);
        Spot knot = Iso.At(x + half, y + half, top);
        foreach (var (dx, dy) in (ReadOnlySpan<(double, double)>)[(half, 0), (0, half)])
        {
            Spot far = Iso.At(x + half - dx, y + half - dy, top);
            Spot near = Iso.At(x + half + dx, y + half + dy, top);
            g.Stroke(Shape.Line(far.X, far.Y, near.X, near.Y, near.X, near.Y + top - z - 3), ribbon, size * 3);
        }

        g.Inked(Shape.Oval(knot.X - (size * 3.4), knot.Y - 5, size * 3.6, size * 2.4)
            .Add(Shape.Oval(knot.X + (size * 3.4), knot.Y - 5, size * 3.6, size * 2.4)),
            ribbon, 1.4);
    }

    /// <summary>A few written sheets that lie on each other.</summary>
    public static void Papers(this Easel g, double x, double y, double z, Tint? cover = null)
    {
        using Easel.Held level = g.OnGround(x, y, z);
        g.Canvas.RotateDegrees(-12);
        g.Inked(Shape.Box(-17, -13, 34, 26), cover ?? "E9EEF4", 1.2);
        g.Canvas.RotateDegrees(18);
        g.Draw(Shape.Box(-17, -13, 34, 26), "FFFFFF", "8C96AC", 1.2);
        g.Writing(-12, -7, 24, 3, "7C8CB0", 7);
    }
}
