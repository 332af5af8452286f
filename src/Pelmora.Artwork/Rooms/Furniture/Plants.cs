/*
 * Draws single leaves, blossoms and stems as extension methods of Easel in canvas coordinates,
 * where Y grows downwards, so that furniture painters can place them at spots they got from Iso.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Leaves and blossoms, for vases, pots and gardens.</summary>
internal static class Plants
{
    /// <summary>A leaf from its stem to its tip, half in light and half in shade.</summary>
    public static void Leaf(this Easel g, double x0, double y0, double x1, double y1, double width, Tint colour, double bend = 0)
    {
        // Stem and tip must not coincide, as side is divided by their distance.
        var way = new Spot(x1 - x0, y1 - y0);
        double length = way.Length;
        var side = new Spot(-way.Y / length, way.X / length);
        Spot Place(double along, double across)
        {
            // A point with across = 1 lies a full width from the middle line, so the leaf is about
            // twice that wide. The bend is a parabola, nothing at both ends and complete at along
            // = 0.5, since 4 * 0.5 * 0.5 = 1.
            double off = (across * width) + (bend * 4 * along * (1 - along));
            return new Spot(x0 + (way.X * along) + (side.X * off), y0 + (way.Y * along) + (side.Y * off));
        }

        Shape leaf = Shape.Smooth(
            [
                Place(0, 0), Place(0.25, 0.75), Place(0.55, 1), Place(0.82, 0.6), Place(1, 0),
                Place(0.82, -0.6), Place(0.55, -1), Place(0.25, -0.75),
            ],
            true, 0.95);
        Shape half = Shape.Smooth(
            [Place(0, 0), Place(0.5, 0), Place(1, 0), Place(0.82, -0.6), Place(0.55, -1), Place(0.25, -0.75)], true, 0.9);
        // The Top tone belongs on the upper half. A leaf from (0, 0) to (10, 0) has side (0, 1),
        // and half lies against side, towards smaller Y, so it gets Top.
        bool up = side.Y > 0;
        g.Fill(leaf, up ? colour : colour.Top);
        g.Fill(half, up ? colour.Top : colour);
        g.Stroke(Shape.Smooth([Place(0.08, 0), Place(0.45, 0), Place(0.9, 0)], false), colour.Glint, 1.3, 0.7);
        g.Stroke(leaf, colour.Ink, 1.7);
    }

    public static void Flower(this Easel g, double x, double y, double radius, Tint colour)
    {
        for (int i = 0; i < 5; i++)
        {
            var (sin, cos) = Math.SinCos((i * Math.PI * 2 / 5) - 0.3);
            g.Draw(Shape.Oval(x + (cos * radius * 0.52), y + (sin * radius * 0.5), radius * 0.5, radius * 0.48),
                i < 2 ? colour : colour.Top, colour.Ink, 1.3);
        }

        g.Fill(Shape.Oval(x, y, radius * 0.55, radius * 0.5), colour.Top);
        g.Draw(Shape.Oval(x, y, radius * 0.3, radius * 0.28), Palette.Honey, Palette.Honey.Ink, 1);
    }

    /// <summary>
    /// The middle point has gone 55% of the way in Y but 35% in X, so a stem rises first and leans
    /// over later.
    /// </summary>
    public static void Stem(this Easel g, double x0, double y0, double x1, double y1, Tint colour, double width = 3) =>
        g.Stroke(Shape.Curve(x0, y0, x0 + ((x1 - x0) * 0.35), y0 + ((y1 - y0) * 0.55), x1, y1), colour, width);
}
