namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Floors that carry a room where nothing may stand: parquet, painted tiles, rugs, daylight.</summary>
internal static class Flooring
{
    public static Shape Area(this Plot plot) => Iso.Area(plot.Left, plot.Top, plot.Right, plot.Bottom);

    public static void Herringbone(this Easel g, Plot plot, Tint wood)
    {
        const double Wide = 1.75;
        const int Long = 4;
        var scatter = new Pick("parquet");
        Tint[] tones = [wood, wood.Light(0.16), wood.Shade(0.14), wood.Light(0.3)];
        using Easel.Held clip = g.Clip(plot.ToShape());
        g.Fill(plot.Area(), wood.Shade(0.8));
        for (int i = -Long; plot.Left + (i * Wide) < plot.Right; i++)
        {
            for (int j = -Long; plot.Top + (j * Wide) < plot.Bottom; j++)
            {
                int step = (((i - j) % (2 * Long)) + (2 * Long)) % (2 * Long);
                if (step is 0 or (2 * Long) - 1)
                {
                    double x = plot.Left + (i * Wide);
                    double y = plot.Top + (j * Wide);
                    var (w, l) = step == 0 ? (Long * Wide, Wide) : (Wide, Long * Wide);
                    g.Fill(Iso.Area(x + 0.04, y + 0.04, x + w - 0.04, y + l - 0.04),
                        tones[scatter.Next(2) + ((step == 0 ? 0 : 1) * scatter.Next(3))]);
                }
            }
        }
    }

    /// <summary>Square tiles; each is painted in pixels around its middle, knowing its column and row.</summary>
    public static void Tiled(this Easel g, Plot plot, double size, Tint joint, Action<int, int, double> paint)
    {
        using Easel.Held clip = g.Clip(plot.ToShape());
        g.Fill(plot.Area(), joint);
        for (int i = 0; plot.Left + (i * size) < plot.Right; i++)
        {
            for (int j = 0; plot.Top + (j * size) < plot.Bottom; j++)
            {
                double x = plot.Left + ((i + 0.5) * size);
                double y = plot.Top + ((j + 0.5) * size);
                Spot at = Iso.At(x, y);
                if (g.Sees(at.X - (size * 22), at.Y - (size * 12), at.X + (size * 22), at.Y + (size * 12)))
                {
                    using Easel.Held level = g.OnGround(x, y);
                    paint(i, j, (size * 10) - 1);
                }
            }
        }
    }

    /// <summary>Tiles that differ a little from each other, as fired clay or cut stone does.</summary>
    public static void Flagged(this Easel g, Plot plot, double size, Tint stone, Tint joint, double round = 4) =>
        g.Tiled(plot, size, joint, (i, j, half) => g.Fill(
            Square(half, round),
            Vary(i, j, 6) switch { 0 => stone.Light(0.2), 1 => stone.Shade(0.07), 2 => stone.Light(0.1), _ => stone }));

    /// <summary>Painted tiles: a flower in every other one, unless the place has a picture of its own, and stars between them.</summary>
    public static void Majolica(
        this Easel g, Plot plot, double size, Tint glaze, Tint paint, Tint accent, Func<double, Shape>? picture = null) =>
        g.Tiled(plot, size, glaze.Shade(0.4), (i, j, half) =>
    {
        bool painted = (i + j) % 2 == 0;
        g.Fill(Square(half), painted ? glaze : glaze.Mix(paint, 0.35));
        if (!painted)
        {
            g.Fill(Shape.Star(0, 0, half * 0.6, 4, 0.5), glaze);
        }
        else if (picture is not null)
        {
            // Upright for the viewer, who looks along the tiles' diagonal.
            g.Canvas.RotateDegrees(-45);
            g.Draw(picture(half), paint, accent, 2.4);
        }
        else
        {
            for (int petal = 0; petal < 4; petal++)
            {
                g.Dot(Touches.Round(petal / 4.0, half * 0.38), half * 0.29, paint);
            }

            g.Fill(Shape.Star(0, 0, half * 0.26, 4, 0.5), accent);
        }
    });

    public static Shape Square(double half, double round = 0) => Shape.Box(-half, -half, 2 * half, 2 * half, round);

    /// <summary>A choice below <paramref name="count"/> that belongs to a tile, whichever tiles were painted before.</summary>
    public static int Vary(int i, int j, int count) =>
        (int)(unchecked(((uint)((i * 73856093) ^ (j * 19349663)) * 2654435761u) >> 12) % count);

    /// <summary>A band of inlay around a part of the floor.</summary>
    public static void Border(this Easel g, Plot plot, Tint band, Tint line, double width = 1.2)
    {
        using Easel.Held level = g.OnGround(0, 0);
        Shape edge = Shape.Box(plot.Left * 20, plot.Top * 20, (plot.Right - plot.Left) * 20, (plot.Bottom - plot.Top) * 20);
        g.Stroke(edge, band.Ink, (width * 20) + 3, 0.6);
        g.Stroke(edge, band, width * 20);
        g.Stroke(edge, line, width * 5);
    }

    /// <summary>A round rug with a lace edge; the radius is in cells.</summary>
    public static void Doily(this Easel g, double x, double y, double radius, Tint field, Tint lace)
    {
        using Easel.Held level = g.OnGround(x, y);
        double r = (radius * 20) - 14;
        int count = (int)(r / 5);
        g.Dot(new Spot(5, 5), r + 14, "4A2C40", 0.16);
        for (int i = 0; i < count; i++)
        {
            Spot at = Touches.Round((double)i / count, r);
            g.Inked(Shape.Oval(at.X, at.Y, 17, 17), lace, 1.4);
            g.Dot(at * (1 + (6 / r)), 4, field);
        }

        g.Dot(default, r, lace);
        g.Dot(default, r - 8, field);
        g.Stroke(Shape.Oval(0, 0, r - 22, r - 22), lace, 4);
        g.Dot(default, r * 0.6, field.Light(0.3));
        g.Stroke(Shape.Oval(0, 0, r * 0.6, r * 0.6), lace, 3);
        for (int i = 0; i < count / 2; i++)
        {
            Spot at = Touches.Round((double)i / (count / 2), ((r * 1.6) - 22) / 2);
            g.Fill(Shape.Star(at.X, at.Y, 11, 4, 0.55), lace, 0.85);
        }
    }

    /// <summary>The light that a window throws on the floor, pane by pane.</summary>
    public static void Sunlight(
        this Easel g, Facade face, double middle, double width, double from = 4, double reach = 15, double alpha = 0.26)
    {
        Spot At(double across, double ahead) => face.At(middle + (across * width) + (ahead * reach * 0.3), from + (ahead * reach), 0);
        foreach (double a in (ReadOnlySpan<double>)[-0.5, 0.03])
        {
            foreach (double b in (ReadOnlySpan<double>)[0, 0.52])
            {
                g.Fill(Shape.Polygon(At(a, b), At(a + 0.47, b), At(a + 0.47, b + 0.48), At(a, b + 0.48)),
                    "FFFBE0", alpha * (1 - (b * 0.6)));
            }
        }
    }

    /// <summary>Small flat things that have fallen: petals, leaves, confetti.</summary>
    public static void Strew(this Easel g, Plot plot, int count, double size, params Tint[] colours)
    {
        var scatter = new Pick("strewn" + count);
        for (int i = 0; i < count; i++)
        {
            Spot at = Iso.At(scatter.Between(plot.Left, plot.Right), scatter.Between(plot.Top, plot.Bottom));
            double lean = scatter.Between(-0.5, 0.5) * size;
            Tint colour = colours[i % colours.Length];
            g.Draw(Shape.Blob(at.X - size, at.Y + lean, at.X, at.Y - (size / 2), at.X + size, at.Y - lean, at.X, at.Y + (size / 2)),
                colour, colour.Deep, 1);
        }
    }
}
