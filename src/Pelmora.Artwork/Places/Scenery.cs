namespace Pelmora.Artwork.Places;

/// <summary>
/// What the painter of a place works with: the ground people walk on, and the things that stand around it. These are painted
/// from the back to the front; what lies beside the canvas is left out.
/// </summary>
internal sealed class Scenery(Easel g, View view, Plot walk, SeasonColours season)
{
    private readonly List<(double X, double Y, double Order, double Left, double Top, double Right, double Bottom, Action Draw)> things =
        [];

    public Easel G => g;

    public View View => view;

    public SeasonColours Season => season;

    /// <summary>Ground on which nothing grows: roads, paths, water, houses.</summary>
    public Plot Bare { get; } = new Plot().And(walk);

    /// <summary>Grass, or snow, as far as one can see.</summary>
    public void Meadow()
    {
        var scatter = new Pick("meadow");
        g.Fill(view.Whole,
            Fade.Along(view.Left, view.Top, view.Right, view.Bottom, (0, season.Light, 1), (0.5, season.Grass, 1), (1, season.Deep, 1)));
        for (int i = 0; i < 130; i++)
        {
            g.Fill(
                Shape.Oval(Across(scatter), Down(scatter), scatter.Between(60, 190), scatter.Between(22, 62)),
                i % 2 == 0 ? season.Patch : season.Hollow, 0.35);
        }

        for (int i = 0; i < 380; i++)
        {
            double x = Across(scatter);
            double y = Down(scatter);
            if (season.Snow)
            {
                g.Stroke(Shape.Curve(x - 12, y, x, y - 5, x + 12, y), season.Blade, 2.2, 0.55);
                continue;
            }

            g.Stroke(Shape.Line(x - 6, y - 5, x - 2, y + 2, x, y - 8, x + 3, y + 2, x + 8, y - 5), season.Blade, 2.2, 0.7);
            if (i % 5 == 0)
            {
                g.Fill(Shape.Oval(x + 14, y, 4.4, 3.8), season.Petals[i / 5 % season.Petals.Length]);
            }
        }
    }

    /// <summary>Adds a thing on its cell.</summary>
    /// <param name="high">How far it rises, in pixels.</param>
    /// <param name="wide">How far it reaches to each side, in pixels.</param>
    public void Stand(double x, double y, double high, double wide, Action draw)
    {
        Spot p = Iso.At(x, y);
        things.Add((x, y, x + y, p.X - wide, p.Y - high, p.X + wide, p.Y + (wide * 0.6) + 30, draw));
    }

    /// <summary>Adds a building or another thing that covers many cells; nothing grows there.</summary>
    public void Build(double x0, double y0, double x1, double y1, double high, Action draw, double order = double.NaN)
    {
        Bare.And(Plot.Of((x0 - 3, y0 - 3, x1 + 4, y1 + 4)));
        things.Add((
            (x0 + x1) / 2, (y0 + y1) / 2, double.IsNaN(order) ? (x0 + x1 + y0 + y1) / 2 : order, Iso.At(x0, y1).X - 90,
            Iso.At(x0, y0).Y - high - 60, Iso.At(x1, y0).X + 90, Iso.At(x1, y1).Y + 60, draw));
    }

    /// <summary>Paints what has been added, or only what stands behind both of these walls.</summary>
    public void Finish(double wallX = double.MaxValue, double wallY = double.MaxValue)
    {
        bool Now(double x, double y) => x < wallX || y < wallY;
        foreach (var thing in things.Where(thing => Now(thing.X, thing.Y)).OrderBy(thing => thing.Order))
        {
            if (g.Sees(thing.Left, thing.Top, thing.Right, thing.Bottom))
            {
                thing.Draw();
            }
        }

        things.RemoveAll(thing => Now(thing.X, thing.Y));
    }

    /// <summary>Warm light from the upper left, a little evening blue at the lower right.</summary>
    public void Daylight(double strength)
    {
        g.Fill(view.Whole,
            Fade.Around(view.Left, view.Top, view.Width * 0.65, view.Height * 0.82, (0, "FFE9A8", 0.25 * strength), (1, "FFE9A8", 0)));
        g.Fill(view.Whole,
            Fade.Around(view.Right, view.Bottom, view.Width * 0.58, view.Height * 0.67, (0, "5A62A0", 0.17 * strength), (1, "5A62A0", 0)));
    }

    /// <summary>Whether something of this size would stand before ground that people can reach.</summary>
    public bool Hides(double x, double y, double high, double wide)
    {
        double side = wide / 40;
        for (double back = 0; back <= (high / 20) + 1; back += 1.5)
        {
            if (walk.Holds(x - back, y - back) || walk.Holds(x - back + side, y - back - side)
                || walk.Holds(x - back - side, y - back + side))
            {
                return true;
            }
        }

        return false;
    }

    private double Across(Pick scatter) => scatter.Between(view.Left, view.Right);

    private double Down(Pick scatter) => scatter.Between(view.Top, view.Bottom);
}
