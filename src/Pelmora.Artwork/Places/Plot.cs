/*
 * Keeps ground as a list of closed outlines together with the box around them. Of and And bring
 * outlines in through Add, which widens the box. Holds asks whether a point lies in at least one
 * outline, and ToShape turns them all into one shape for painting. And changes the plot itself and
 * returns it only for chaining.
 */
namespace Pelmora.Artwork.Places;

/// <summary>A piece of ground made of rectangles and other outlines that may overlap, in cells.</summary>
internal sealed class Plot
{
    private readonly List<Spot[]> pieces = [];

    /// <summary>
    /// The bounds start inside out, so the first corner sets all four and an empty plot holds no
    /// point.
    /// </summary>
    public double Left { get; private set; } = double.MaxValue;

    public double Top { get; private set; } = double.MaxValue;

    public double Right { get; private set; } = double.MinValue;

    public double Bottom { get; private set; } = double.MinValue;

    /// <summary>Rectangles from (X0, Y0) to (X1, Y1).</summary>
    public static Plot Of(params ReadOnlySpan<(double X0, double Y0, double X1, double Y1)> areas)
    {
        var plot = new Plot();
        foreach (var (x0, y0, x1, y1) in areas)
        {
            // These corners turn the positive way only if X0 < X1 and Y0 < Y1; unlike And, nothing
            // here turns them round.
            plot.Add([new(x0, y0), new(x1, y0), new(x1, y1), new(x0, y1)]);
        }

        return plot;
    }

    /// <summary>Adds an outline through x, y, x, y ...</summary>
    public Plot And(params ReadOnlySpan<double> corners)
    {
        Spot[] outline = Spot.Pairs(corners);
        double turn = 0;
        for (int i = 0; i < outline.Length; i++)
        {
            Spot next = outline[(i + 1) % outline.Length];
            // Sums up twice the signed area: (0,0), (1,0), (1,1), (0,1) gives 2, and the reverse
            // order gives -2.
            turn += (outline[i].X * next.Y) - (next.X * outline[i].Y);
        }

        // All pieces turn the same way, so that together they fill as one.
        if (turn < 0)
        {
            Array.Reverse(outline);
        }

        Add(outline);
        return this;
    }

    public Plot And(Plot other)
    {
        // The outlines are shared, not copied, and already turn the right way.
        other.pieces.ForEach(Add);
        return this;
    }

    public bool Holds(double x, double y)
    {
        if (x < Left || x > Right || y < Top || y > Bottom)
        {
            return false;
        }

        foreach (Spot[] piece in pieces)
        {
            bool inside = false;
            for (int i = 0, j = piece.Length - 1; i < piece.Length; j = i++)
            {
                // Counts the edges to the right of the point; an odd count means inside. Level
                // edges fail the first test, so the division never meets zero.
                if ((piece[i].Y > y) != (piece[j].Y > y)
                    && x < ((piece[j].X - piece[i].X) * (y - piece[i].Y) / (piece[j].Y - piece[i].Y)) + piece[i].X)
                {
                    inside = !inside;
                }
            }

            if (inside)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The ground as the picture shows it.</summary>
    public Shape ToShape()
    {
        var shape = new Shape();
        foreach (Spot[] piece in pieces)
        {
            shape.Add(Iso.Top(0, Shape.Polygon(piece)));
        }

        return shape;
    }

    private void Add(Spot[] outline)
    {
        pieces.Add(outline);
        foreach (Spot corner in outline)
        {
            Left = Math.Min(Left, corner.X);
            Top = Math.Min(Top, corner.Y);
            Right = Math.Max(Right, corner.X);
            Bottom = Math.Max(Bottom, corner.Y);
        }
    }
}
