using Pelmora.Artwork.Kit;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Painting;

/// <summary>Ways to bring a drawing to its place in a room, and the touches of light and ink that all interiors share.</summary>
internal static class Touches
{
    /// <summary>Until the answer is disposed, the cell (x, y) is the anchor. Mirrored, fronts look to the lower left.</summary>
    public static Easel.Held On(this Easel g, double x, double y, double z = 0, bool mirrored = false)
    {
        Easel.Held held = g.Shift(Iso.At(x, y, z));
        g.Canvas.Scale(mirrored ? -1 : 1, 1);
        return held;
    }

    /// <summary>What is drawn until the answer is disposed loses most of its colour.</summary>
    public static Easel.Held Faded(this Easel g)
    {
        using var grey = SKColorFilter.CreateColorMatrix(
            [0.48f, 0.34f, 0.07f, 0, 0.05f, 0.17f, 0.64f, 0.07f, 0, 0.05f, 0.17f, 0.36f, 0.42f, 0, 0.06f, 0, 0, 0, 1, 0]);
        using var paint = new SKPaint { ColorFilter = grey };
        g.Canvas.SaveLayer(paint);
        return new Easel.Held(g.Canvas);
    }

    /// <summary>Paints a piece of furniture into a background, where nobody walks.</summary>
    public static void Put(this Easel g, Design design, double x, double y, double z = 0, bool mirrored = false)
    {
        Spot at = Iso.At(x, y, z);
        double reach = (20 * Math.Max(design.Width, design.Length)) + 140;
        if (g.Sees(at.X - reach, at.Y - design.Height - 80, at.X + reach, at.Y + reach))
        {
            using Easel.Held held = g.On(x, y, z, mirrored);
            design.Draw(g, new Piece(design, FormattableString.Invariant($"{x}/{y}"), ColourScheme.All[0]));
        }
    }

    public static Design Called(this Design[] designs, string label) => designs.Single(design => design.Label == label);

    /// <summary>A design of the homes in the colours of a place.</summary>
    public static Design Dyed(this Design design, Tint main, Tint accent, Tint second, Tint wood) => design with
    {
        Draw = (g, p) => design.Draw(g, new Piece(design, design.Label, new ColourScheme("", main, accent, second, wood), p.Part, p.Frame)),
    };

    public static void Tile(this Easel g, double x, double y, double wide, double high, Tint colour, double radius = 3) =>
        g.Inked(Shape.Box(x, y, wide, high, radius), colour, 1.8);

    public static void Dot(this Easel g, Spot at, double radius, Tint colour, double alpha = 1) =>
        g.Fill(Shape.Oval(at.X, at.Y, radius, radius), colour, alpha);

    /// <summary>A level circle; its radius is in pixels.</summary>
    public static void Disc(this Easel g, Spot at, double radius, Tint colour, double line = 1.6) =>
        g.Inked(Shape.Oval(at.X, at.Y, radius, radius / 2), colour, line);

    /// <summary>A straight turned body: tins, drums, posts.</summary>
    public static void Drum(this Easel g, double x, double y, double z0, double z1, double radius, Tint colour, Tint? inside = null) =>
        g.Turned(x, y, colour, [(radius, z0), (radius, z1)], 1.7, false, inside);

    public static void Glow(this Easel g, Spot at, double rx, double ry, Tint light, double alpha) => g.Fill(
        Shape.Oval(at.X, at.Y, rx, ry), Fade.Around(at.X, at.Y, rx, ry, (0, light, alpha), (0.45, light, alpha * 0.5), (1, light, 0)));

    /// <summary>A glowing tube.</summary>
    public static void Neon(this Easel g, Shape tube, Tint light, double width = 7)
    {
        g.Stroke(tube, light, width * 5, 0.1);
        g.Stroke(tube, light, width * 2.8, 0.2);
        g.Stroke(tube, light, width);
        g.Stroke(tube, light.Light(0.85), width * 0.42);
    }

    /// <summary>A cone of light from a lamp to the middle of its pool.</summary>
    public static void Beam(this Easel g, Spot lamp, Spot pool, double radius, Tint light, double alpha)
    {
        Spot way = pool - lamp;
        Spot side = new Spot(-way.Y, way.X) * (1 / way.Length);
        g.Fill(
            Shape.Polygon(lamp + (side * 7), pool + (side * radius), pool - (side * radius), lamp - (side * 7)),
            Fade.Along(lamp.X, lamp.Y, pool.X, pool.Y, (0, light.Light(0.5), alpha), (0.5, light, alpha * 0.45), (1, light, 0)));
    }

    public static void Icon(this Easel g, string name, Spot at, double size, double turn = 0) =>
        IconBook.Draw(g.Canvas, name, (float)at.X, (float)at.Y, (float)size, (float)turn);

    /// <summary>Clear glass over whatever has been drawn behind it.</summary>
    public static void Glaze(this Easel g, Facade face, double from, double low, double to, double high, double tint = 0.3)
    {
        Shape pane = face.Panel(from, low, to, high);
        g.Fill(pane, "BFE9F7", tint);
        using (g.Clip(pane))
        {
            double tall = high - low;
            g.Stroke(face.Line(from, low + (tall * 0.85), to, low + (tall * 0.4)), "FFFFFF", Math.Min(16, tall * 0.14), 0.3);
            g.Stroke(face.Line(from, low + (tall * 0.68), to, low + (tall * 0.23)), "FFFFFF", 4, 0.35);
        }

        g.Stroke(pane, "6F9FB5", 1.8, 0.9);
    }

    /// <summary>A point on a circle around (0, 0); a whole turn is 1.</summary>
    public static Spot Round(double turn, double radius) => new Spot(Math.Cos(turn * Math.Tau), Math.Sin(turn * Math.Tau)) * radius;

    /// <summary>Lines of writing that nobody needs to read.</summary>
    public static void Writing(this Easel g, double x, double y, double wide, int rows, Tint ink, double step)
    {
        var scatter = new Pick("writing" + rows);
        for (int row = 0; row < rows; row++)
        {
            double end = x + (wide * scatter.Between(0.65, 1));
            for (double from = x; from < end - 4;)
            {
                double to = Math.Min(end, from + (scatter.Between(0.7, 2.2) * step));
                g.Stroke(Shape.Line(from, y + (row * step), to, y + (row * step)), ink, step * 0.26, 0.85);
                from = to + (step * 0.55);
            }
        }
    }
}
