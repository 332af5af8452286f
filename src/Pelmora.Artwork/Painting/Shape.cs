namespace Pelmora.Artwork.Painting;

/// <summary>
/// An outline of lines and curves. Flat drawings are made upright first and then laid onto a plane of the room, so that
/// their lines keep their width.
/// </summary>
internal sealed class Shape
{
    /// <summary>How far a curve's inner points stand out for a quarter of a circle.</summary>
    private const double Quarter = 0.5523;

    private readonly List<(char Kind, Spot A, Spot B, Spot C)> steps = [];

    /// <summary>Starts a new outline.</summary>
    public Shape From(double x, double y)
    {
        steps.Add(('M', new Spot(x, y), default, default));
        return this;
    }

    public Shape To(double x, double y)
    {
        steps.Add(('L', new Spot(x, y), default, default));
        return this;
    }

    /// <summary>A curve with two inner points.</summary>
    public Shape Bend(double ax, double ay, double bx, double by, double x, double y)
    {
        steps.Add(('C', new Spot(ax, ay), new Spot(bx, by), new Spot(x, y)));
        return this;
    }

    public Shape Close()
    {
        steps.Add(('Z', default, default, default));
        return this;
    }

    public Shape Add(Shape other)
    {
        steps.AddRange(other.steps);
        return this;
    }

    public Shape Map(Func<Spot, Spot> place)
    {
        var mapped = new Shape();
        foreach (var (kind, a, b, c) in steps)
        {
            mapped.steps.Add(kind == 'C' ? (kind, place(a), place(b), place(c)) : (kind, place(a), default, default));
        }

        return mapped;
    }

    public Shape Shift(double x, double y) => Map(p => new Spot(p.X + x, p.Y + y));

    public void WriteTo(SKPathBuilder path)
    {
        foreach (var (kind, a, b, c) in steps)
        {
            switch (kind)
            {
                case 'M':
                    path.MoveTo((float)a.X, (float)a.Y);
                    break;
                case 'L':
                    path.LineTo((float)a.X, (float)a.Y);
                    break;
                case 'C':
                    path.CubicTo((float)a.X, (float)a.Y, (float)b.X, (float)b.Y, (float)c.X, (float)c.Y);
                    break;
                default:
                    path.Close();
                    break;
            }
        }
    }

    public static Shape Polygon(IReadOnlyList<Spot> corners)
    {
        var shape = new Shape();
        for (int i = 0; i < corners.Count; i++)
        {
            shape.steps.Add((i == 0 ? 'M' : 'L', corners[i], default, default));
        }

        return shape.Close();
    }

    public static Shape Polygon(params ReadOnlySpan<Spot> corners) => Polygon(corners.ToArray() as IReadOnlyList<Spot>);

    /// <summary>An open line through x, y, x, y ...</summary>
    public static Shape Line(params ReadOnlySpan<double> places)
    {
        var shape = new Shape();
        for (int i = 0; i < places.Length; i += 2)
        {
            shape.steps.Add((i == 0 ? 'M' : 'L', new Spot(places[i], places[i + 1]), default, default));
        }

        return shape;
    }

    /// <summary>A rectangle with round corners; a plane may need different radii along its two directions.</summary>
    public static Shape Box(double x, double y, double width, double height, double radiusX = 0, double radiusY = -1)
    {
        double rx = Math.Min(radiusX, width / 2);
        double ry = Math.Min(radiusY < 0 ? radiusX : radiusY, height / 2);
        double right = x + width;
        double bottom = y + height;
        if (rx <= 0 || ry <= 0)
        {
            return Line(x, y, right, y, right, bottom, x, bottom).Close();
        }

        double a = rx * (1 - Quarter);
        double b = ry * (1 - Quarter);
        return new Shape()
            .From(x + rx, y).To(right - rx, y)
            .Bend(right - a, y, right, y + b, right, y + ry).To(right, bottom - ry)
            .Bend(right, bottom - b, right - a, bottom, right - rx, bottom).To(x + rx, bottom)
            .Bend(x + a, bottom, x, bottom - b, x, bottom - ry).To(x, y + ry)
            .Bend(x, y + b, x + a, y, x + rx, y)
            .Close();
    }

    public static Shape Oval(double x, double y, double rx, double ry)
    {
        double a = rx * Quarter;
        double b = ry * Quarter;
        return new Shape()
            .From(x + rx, y)
            .Bend(x + rx, y + b, x + a, y + ry, x, y + ry)
            .Bend(x - a, y + ry, x - rx, y + b, x - rx, y)
            .Bend(x - rx, y - b, x - a, y - ry, x, y - ry)
            .Bend(x + a, y - ry, x + rx, y - b, x + rx, y)
            .Close();
    }

    /// <summary>
    /// A heart with its tip down: half as wide as <paramref name="rx"/> says, upright where the second measure points up.
    /// </summary>
    public static Shape Heart(double x, double y, double rx, double ry) => new Shape()
        .From(x, y - ry)
        .Bend(x - (rx * 0.5), y - (ry * 0.55), x - (rx * 1.1), y - (ry * 0.1), x - (rx * 1.1), y + (ry * 0.35))
        .Bend(x - (rx * 1.1), y + (ry * 0.9), x - (rx * 0.3), y + (ry * 1.05), x, y + (ry * 0.45))
        .Bend(x + (rx * 0.3), y + (ry * 1.05), x + (rx * 1.1), y + (ry * 0.9), x + (rx * 1.1), y + (ry * 0.35))
        .Bend(x + (rx * 1.1), y - (ry * 0.1), x + (rx * 0.5), y - (ry * 0.55), x, y - ry)
        .Close();

    /// <summary>A star with a tip straight up, unless it is turned by some radians.</summary>
    public static Shape Star(double x, double y, double radius, int points = 5, double inner = 0.46, double turn = 0) =>
        Polygon(StarCorners(x, y, radius, points, inner, turn));

    public static IReadOnlyList<Spot> StarCorners(double x, double y, double radius, int points, double inner, double turn = 0)
    {
        var corners = new Spot[points * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = Math.SinCos((i * Math.PI / points) + turn);
            double far = i % 2 == 0 ? radius : radius * inner;
            corners[i] = new Spot(x + (sin * far), y - (cos * far));
        }

        return corners;
    }

    /// <summary>A soft closed outline through x, y, x, y ...</summary>
    public static Shape Blob(params ReadOnlySpan<double> places) => Smooth(Spot.Pairs(places), true);

    /// <summary>A soft open line through x, y, x, y ...</summary>
    public static Shape Curve(params ReadOnlySpan<double> places) => Smooth(Spot.Pairs(places), false);

    public static Shape Smooth(IReadOnlyList<Spot> spots, bool closed, double tension = 1)
    {
        int count = spots.Count;
        int last = closed ? count : count - 1;
        Spot At(int i) => closed ? spots[(i + count) % count] : spots[Math.Clamp(i, 0, count - 1)];
        Shape shape = new Shape().From(spots[0].X, spots[0].Y);
        for (int i = 0; i < last; i++)
        {
            Spot from = At(i);
            Spot to = At(i + 1);
            Spot a = from + ((to - At(i - 1)) * (tension / 6));
            Spot b = to - ((At(i + 2) - from) * (tension / 6));
            shape.Bend(a.X, a.Y, b.X, b.Y, to.X, to.Y);
        }

        return closed ? shape.Close() : shape;
    }
}
