using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Painting;

/// <summary>
/// The solids that furniture is built from. Pieces are mirrored in the room, so light from the upper left turns into light
/// from the upper right: the two sides differ only softly, and shadows on the floor lie evenly along both front edges.
/// </summary>
internal static class Solids
{
    private const double Degree = Math.PI / 180;

    /// <summary>The steps in which a soft edge turns to the light.</summary>
    private static readonly (double Angle, double Strength)[] softSteps = [(22, 0.155), (42, 0.34), (62, 0.53)];

    /// <summary>A rounded box from (x0, y0, z0) to (x1, y1, z1), painted in one colour.</summary>
    /// <param name="edge">Radius of the upright edges, in cells.</param>
    /// <param name="top">Radius of the top edges, in pixels.</param>
    /// <param name="bottom">Radius of the bottom edges, in pixels.</param>
    /// <param name="line">Width of the outline; 0 leaves it out.</param>
    /// <param name="depth">How much the foot darkens.</param>
    /// <param name="puff">Height of the dome of a cushion, in pixels.</param>
    /// <returns>The outline, to clip patterns.</returns>
    public static Shape Box(
        this Easel g, double x0, double y0, double z0, double x1, double y1, double z1, Tint colour, double edge = 0.25,
        double top = 4, double bottom = 0, double line = 2.4, double depth = 0.16, double puff = 0)
    {
        double most = Math.Max(0, (Math.Min(x1 - x0, y1 - y0) * 12) - 1);
        top = Math.Min(top, most);
        bottom = Math.Min(bottom, most);
        edge = Math.Max(edge, (Math.Max(top, bottom) / 24) + 0.08);

        Shape Cut(double inset, double z) => Iso.Ring(x0 + inset, y0 + inset, x1 - inset, y1 - inset, Math.Max(edge - inset, 0.05), z);
        var spots = new List<Spot>(600);
        void Level(double inset, double z) =>
            Iso.Ring(spots, x0 + inset, y0 + inset, x1 - inset, y1 - inset, Math.Max(edge - inset, 0.05), z);
        void Round(double radius, double z, int up)
        {
            int steps = radius > 0 ? 6 : 0;
            for (int i = 0; i <= steps; i++)
            {
                var (sin, cos) = Math.SinCos(i * 15 * Degree);
                Level(radius / 24 * (1 - cos), z + (up * radius * (sin - 1)));
            }
        }

        Round(top, z1, 1);
        Round(bottom, z0, -1);
        for (int i = 0; puff > 0 && i <= 8; i++)
        {
            double t = i / 8.0;
            Level((top / 24) + (Math.Min(x1 - x0, y1 - y0) * 0.42 * t * 0.6), z1 + (puff * Math.Sin(t * Math.PI / 2)));
        }

        Shape outline = Shape.Polygon(Iso.Hull(spots));
        g.Fill(outline, Sides(x0, y0, x1, y1, edge, colour));
        if (depth > 0)
        {
            double foot = Iso.At(x1, y1, z0).Y;
            double reach = Math.Min(70, ((z1 - z0) * 0.9) + 14);
            g.Fill(outline, Fade.Along(0, foot - reach, 0, foot, (0, colour.Deep, 0), (1, colour.Deep, depth * 1.6)));
        }

        Fade lid = Lid(x0, y0, x1, y1, z1, colour);
        if (top >= 6)
        {
            foreach (var (angle, strength) in softSteps)
            {
                var (sin, cos) = Math.SinCos(angle * Degree);
                g.Fill(Cut(top / 24 * (1 - cos), z1 + (top * (sin - 1))), colour.Top.Light(0.24), strength);
            }

            g.Fill(Cut(top / 24 * 0.8, z1 - (top * 0.02) + (puff * 0.25)), lid);
        }
        else if (top > 0)
        {
            g.Fill(Cut(top / 24 * 0.12, z1 - (top * 0.5)), colour.Glint, 0.9);
            g.Fill(Cut(top / 24 * 0.8, z1 - (top * 0.03)), lid);
        }
        else
        {
            g.Fill(Cut(0, z1), lid);
        }

        if (line > 0)
        {
            g.Stroke(outline, colour.Ink, line);
        }

        return outline;
    }

    /// <summary>
    /// A body turned round an upright axis (vases, pots, lamp shades, legs), from its foot up: radii and heights in pixels.
    /// </summary>
    /// <param name="inside">Colour of what one sees from above in an open body.</param>
    public static Shape Turned(
        this Easel g, double x, double y, Tint colour, ReadOnlySpan<(double Radius, double Z)> profile, double line = 2.2,
        bool smooth = true, Tint? inside = null)
    {
        Spot foot = Iso.At(x, y);
        var rings = new List<(double Radius, double Z)>();
        for (int i = 0; i + 1 < profile.Length; i++)
        {
            rings.Add(profile[i]);
            for (int step = 1; smooth && profile.Length > 2 && step < 4; step++)
            {
                var before = profile[Math.Max(0, i - 1)];
                var after = profile[Math.Min(profile.Length - 1, i + 2)];
                double t = step / 4.0;
                rings.Add((
                    Math.Max(0.3, Between(before.Radius, profile[i].Radius, profile[i + 1].Radius, after.Radius, t)),
                    Between(before.Z, profile[i].Z, profile[i + 1].Z, after.Z, t)));
            }
        }

        rings.Add(profile[^1]);

        // All slices turn the same way, so that together they fill as one body; its outline is drawn below them.
        var body = new Shape();
        var spots = new List<Spot>(56);
        double widest = 0;
        for (int i = 0; i + 1 < rings.Count; i++)
        {
            spots.Clear();
            foreach (var (radius, z) in (ReadOnlySpan<(double, double)>)[rings[i], rings[i + 1]])
            {
                widest = Math.Max(widest, radius);
                for (int k = 0; k < 28; k++)
                {
                    var (sin, cos) = Math.SinCos(k * Math.PI / 14);
                    spots.Add(new Spot(foot.X + (radius * cos), foot.Y - z + (radius * 0.5 * sin)));
                }
            }

            body.Add(Shape.Polygon(Iso.Hull(spots)));
        }

        if (line > 0)
        {
            g.Stroke(body, colour.Ink, line * 1.7);
        }

        g.Fill(body, Fade.Across(
            foot.X - widest, foot.X + widest, (0, colour.Mix(colour.Top, 0.5), 1), (0.22, colour.Top, 1), (0.5, colour, 1),
            (0.82, colour.Right, 1), (1, colour.Right.Mix(colour.Deep, 0.5), 1)));
        var rim = rings[^1];
        Shape lid = Shape.Oval(foot.X, foot.Y - rim.Z, rim.Radius, rim.Radius / 2);
        g.Fill(lid, inside ?? colour.Top);
        if (inside != null)
        {
            g.Stroke(lid, colour.Glint, 1.4, 0.8);
        }

        return body;
    }

    public static void Leg(this Easel g, double x, double y, double height, double radius, Tint colour) =>
        g.Turned(x, y, colour, [(radius * 0.72, 0), (radius, height)], 1.8, false);

    /// <summary>The shadow of a case, and the three feet of it that are seen.</summary>
    public static void Feet(this Easel g, Piece p, double height)
    {
        g.Shadow(p.W, p.L);
        g.Leg(0.7, p.L - 0.7, height, 6, p.Wood);
        g.Leg(p.W - 0.7, 0.7, height, 6, p.Wood);
        g.Leg(p.W - 0.7, p.L - 0.7, height, 6, p.Wood);
    }

    public static void Ball(this Easel g, Spot middle, double radius, Tint colour, double line = 1.8) =>
        g.Draw(Shape.Oval(middle.X, middle.Y, radius, radius), Fade.Around(
            middle.X - (radius * 0.35), middle.Y - (radius * 0.4), radius * 1.5, radius * 1.5, (0, colour.Glint, 1),
            (0.35, colour.Top, 1), (0.7, colour, 1), (1, colour.Right, 1)), colour.Ink, line);

    /// <summary>A knob on the front plane x.</summary>
    public static void Knob(this Easel g, double x, double y, double z, double radius, Tint colour)
    {
        Spot middle = Iso.At(x, y, z);
        g.Fill(Shape.Oval(middle.X + 1.5, middle.Y + 2.5, radius, radius), "5A2E2A", 0.28);
        g.Ball(middle, radius, colour, 1.4);
    }

    /// <summary>A door or drawer on the front plane x: a raised panel with a light upper edge and, if wanted, a sunk field.</summary>
    public static void Door(
        this Easel g, double x, double y0, double z0, double y1, double z1, Tint colour, double radius = 5, bool field = true,
        double inset = 9)
    {
        Shape panel = Iso.Front(x, Iso.Panel(y0, z0, y1, z1, radius));
        Fade light = Fade.Across(
            Iso.At(x, y1).X, Iso.At(x, y0).X, (0, colour.Mix(colour.Top, 0.45), 1), (1, colour.Mix(colour.Right, 0.35), 1));
        g.Draw(panel, light, colour.Ink.Mix(colour, 0.18), 1.8);
        g.Stroke(Iso.Front(x, Shape.Line(y1 - (radius / 20), z1 - 2.6, y0 + (radius / 20), z1 - 2.6)), colour.Glint, 1.6, 0.75);
        g.Stroke(Iso.Front(x, Shape.Line(y1 - 0.12, z1 - radius, y1 - 0.12, z0 + radius)), colour.Glint, 1.4, 0.45);
        if (!field)
        {
            return;
        }

        double k = inset / 20;
        Shape sunk = Iso.Front(x, Iso.Panel(y0 + k, z0 + inset, y1 - k, z1 - inset, radius * 0.8));
        g.Fill(sunk, colour.Right, 0.30);
        g.Stroke(sunk, colour.Ink, 1.2, 0.42);
        g.Stroke(Iso.Front(x, Shape.Line(y1 - k - 0.1, z0 + inset - 1.6, y0 + k + 0.1, z0 + inset - 1.6)), colour.Glint, 1.4, 0.7);
    }

    /// <summary>The shadow where a piece touches the floor.</summary>
    public static void Shadow(this Easel g, double width, double length, double strength = 0.30, double radius = 1, double grow = 0.22)
    {
        g.Blur(Iso.Ring(0.3, 0.3, width + grow, length + grow, radius, 0), "6B3A2A", 4, strength);
        g.Blur(Iso.Ring(0.3, 0.3, width - 0.1, length - 0.1, radius * 0.8, 0), "4A2428", 1.6, strength * 0.8);
    }

    /// <summary>Panes of glass: sky tones with two slanted bands of light, on the front plane x.</summary>
    public static void Glass(this Easel g, double x, double y0, double z0, double y1, double z1, Tint frame, double radius = 14)
    {
        Shape pane = Iso.Front(x, Iso.Panel(y0, z0, y1, z1, radius));
        Spot from = Iso.At(x, y1, z1);
        Spot to = Iso.At(x, y0, z0);
        g.Fill(pane, Fade.Along(from.X, from.Y, to.X, to.Y, (0, "DDF3FB", 1), (0.5, "AEDDF0", 1), (1, "8CC3DE", 1)));
        using (g.Clip(pane))
        {
            Gleam(0.30, 0.50, 0.12, -0.08);
            Gleam(0.58, 0.64, 0.26, 0.20);
        }

        g.Stroke(pane, frame.Ink, 2.6);

        // From edge to edge; the heights are parts of the pane, counted from its top.
        void Gleam(double leftTop, double leftEnd, double rightEnd, double rightTop)
        {
            double high = z1 - z0;
            Shape band = Shape.Line(y1, z1 - (high * leftTop), y1, z1 - (high * leftEnd), y0,
                z1 - (high * rightEnd), y0, z1 - (high * rightTop));
            g.Fill(Iso.Front(x, band.Close()), "FFFFFF", 0.45);
        }
    }

    /// <summary>One gradient across both sides, which turns round the upright edges.</summary>
    private static Fade Sides(double x0, double y0, double x1, double y1, double edge, Tint colour)
    {
        double left = 20 * (x0 - y1);
        double front = 20 * (x1 - y1);
        double right = 20 * (x1 - y0);
        double k = Math.Max(20 * edge, 1.2);
        double Place(double x) => Math.Clamp((x - left) / (right - left), 0, 1);
        return Fade.Across(
            left, right, (0, colour.Light(0.22), 1), (Place(left + (k * 1.1)), colour, 1), (Place(front - (k * 0.8)), colour, 1),
            (Place(front + (k * 0.8)), colour.Right, 1), (Place(right - k), colour.Right, 1), (1, colour.Right.Shade(0.22), 1));
    }

    private static Fade Lid(double x0, double y0, double x1, double y1, double z, Tint colour)
    {
        Spot from = Iso.At(x0, (y0 + y1) / 2, z);
        Spot to = Iso.At(x1, (y0 + y1) / 2, z);
        return Fade.Along(from.X, from.Y, to.X, to.Y, (0, colour.Top.Mix(colour.Glint, 0.30), 1), (1, colour.Top, 1));
    }

    /// <summary>A curve through four values, between the second and the third.</summary>
    private static double Between(double a, double b, double c, double d, double t) =>
        0.5 * ((2 * b) + ((c - a) * t) + (((2 * a) - (5 * b) + (4 * c) - d) * t * t) + (((3 * b) - a - (3 * c) + d) * t * t * t));
}
