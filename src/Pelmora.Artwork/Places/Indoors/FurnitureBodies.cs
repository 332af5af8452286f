using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>The bodies that the furniture of several places is built on.</summary>
internal static class FurnitureBodies
{
    /// <summary>Things set on a table are raised by this much.</summary>
    public const double TableTop = 60;

    public const double CounterTop = 84;

    /// <summary>A closed case with doors on its front, panels on its side and a board on top.</summary>
    public static void Cabinet(this Easel g, double w, double l, double high, Tint body, Tint top, int doors, Tint? knob = null)
    {
        g.Shadow(w, l, 0.26, 0.3);
        g.Box(0.3, 0.1, 0, w - 0.35, l - 0.2, 10, body.Deep, 0.05, 0, 0, 1.8);
        g.Box(0.1, 0, 8, w - 0.15, l - 0.05, high - 8, body, 0.05, 0, 0, 2.2, 0.1);
        double step = (l - 0.4) / Math.Max(1, doors);
        for (int i = 0; i < doors; i++)
        {
            g.Door(w - 0.14, 0.25 + (i * step), 14, 0.1 + ((i + 1) * step), high - 15, body, 3, inset: 7);
            g.Knob(w - 0.12, 0.2 + ((i + (i % 2 == 0 ? 0.82 : 0.16)) * step), high - 30, 3.2, knob ?? Props.Brass);
        }

        Shape side = Iso.Side(l - 0.04, Iso.Panel(0.6, 17, w - 0.7, high - 17, 3));
        g.Fill(side, body.Top, 0.5);
        g.Stroke(side, body.Ink, 1.4, 0.45);
        g.Box(0, 0, high - 9, w, l, high, top, 0.05, 2.5, 0, 2.2, 0);
    }

    /// <summary>The three legs of a table that can be seen, and its shadow.</summary>
    public static void Legs(this Easel g, double w, double l, Tint colour, double radius = 5)
    {
        double high = TableTop - 8;
        g.Shadow(w, l, 0.16);
        g.Leg(0.6, l - 0.6, high, radius, colour);
        g.Leg(w - 0.6, 0.6, high, radius, colour);
        g.Leg(w - 0.6, l - 0.6, high, radius, colour);
    }

    /// <summary>A table under a cloth with a scalloped hem and a runner.</summary>
    public static void ClothTable(this Easel g, double w, double l, Tint cloth, Tint runner, Tint wood)
    {
        g.Legs(w, l, wood);
        foreach (var (face, length) in (ReadOnlySpan<(Facade, double)>)[(Facade.AlongX(l - 0.05), w), (Facade.AlongY(w - 0.05), l)])
        {
            for (double a = 0.5; a < length; a++)
            {
                g.Inked(face.Lay(Shape.Oval(a, 36, 0.48, 9)), runner, 1.4);
            }
        }

        g.Box(0, 0, 36, w, l, TableTop, cloth, 0.2, 4, 0, 2, 0.04);
        g.Fill(Iso.Top(TableTop, Shape.Box(w * 0.3, 0.1, w * 0.4, l - 0.15)).Add(Iso.Side(l, Iso.Panel(w * 0.3, 37, w * 0.7, 59))),
            runner, 0.85);
    }

    /// <summary>A round table under two cloths; its radius is in pixels.</summary>
    public static void RoundTable(this Easel g, double middle, double radius, Tint cloth, Tint under, Tint foot)
    {
        Spot at = Iso.At(middle, middle);
        g.Glow(at.Up(-4), radius * 1.2, radius * 0.6, "4A2C40", 0.45);
        g.Turned(middle, middle, foot, [(radius * 0.42, 0), (radius * 0.36, 5), (8, 10), (8, 40)], 2, false);
        g.Turned(middle, middle, under, [(radius + 3, 28), (radius, 56)], 2, false);
        for (int i = 1; i < 12; i++)
        {
            Spot rim = Touches.Round(i / 24.0, radius);
            g.Stroke(Shape.Line(at.X + rim.X, at.Y + (rim.Y / 2) - 50, at.X + (rim.X * 1.03), at.Y + (rim.Y / 2) - 29),
                under.Ink, 1.6, 0.3);
        }

        for (int i = 0; i <= 12; i++)
        {
            Spot rim = Touches.Round(i / 24.0, radius - 7);
            g.Inked(Shape.Oval(at.X + rim.X, at.Y + (rim.Y / 2) - 49, radius * 0.125, 9), cloth, 1.3);
        }

        g.Turned(middle, middle, cloth, [(radius, 54), (radius, TableTop)], 1.2, false);
        g.Stroke(Shape.Oval(at.X, at.Y - TableTop, radius * 0.84, radius * 0.42), under, 2.4, 0.8);
    }

    /// <summary>An open case from one height up; <paramref name="stock"/> fills each place of each shelf, given its number.</summary>
    public static void Shelving(
        this Easel g, double w, double l, double low, int shelves, double gap, Tint wood, Tint back, double step,
        Action<Spot, int> stock)
    {
        g.Box(0.1, 0.1, low, w, l - 0.1, low + (shelves * gap) + 10, wood, 0.08, 3, 0, 2.2, 0.06);
        g.Draw(Iso.Side(l - 0.1, Iso.Panel(0.55, low + 12, w - 0.45, low + (shelves * gap) - 2, 3)), wood.Light(0.16), wood.Right, 1.8);
        int number = 0;
        for (int shelf = 0; shelf < shelves; shelf++)
        {
            double z = low + 6 + (shelf * gap);
            using Timber.Recess recess = g.Niche(w, w - 1.8, 0.45, z, l - 0.45, z + gap - 7, back);
            g.Fill(Iso.Front(w - 1.8, Shape.Box(0.45, z, l, gap + 40)), back, 0.8);
            for (double y = 0.2 + (step / 2); y < l - 0.9; y += step)
            {
                stock(Iso.At(w - 0.6, y, z), number++);
            }
        }
    }
}
