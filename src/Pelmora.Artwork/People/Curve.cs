/*
 * Turns lists of points into Skia paths. Through does the main work: it finds a direction at each
 * smooth point, then joins neighbours with cubic pieces that come close to circular arcs. Closed
 * and Open feed its segments to Add, and shapes such as Cloud and Heart are only point lists given
 * to Closed. A point marked as a corner has no direction of its own, so two corners in a row give
 * a straight line.
 */
namespace Pelmora.Artwork.People;

/// <summary>Smooth lines through points: what a pencil would do between them.</summary>
public static class Curve
{
    public readonly record struct Segment(Pt A, Pt C1, Pt C2, Pt B);

    public static SKPath Closed(params Pt[] points) => new SKPathBuilder().Add(Through(points, true)).Done();

    public static SKPath Open(params Pt[] points) => new SKPathBuilder().Add(Through(points, false)).Detach();

    public static SKPath Circle(float x, float y, float r) => Oval(x, y, r, r);

    public static SKPath Oval(float x, float y, float rx, float ry)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry));
        return path.Detach();
    }

    /// <summary>
    /// An oval with a bumpy edge, like curls or a puff of fur. The dents between the bumps reach in to <paramref name="inner"/>.
    /// </summary>
    public static SKPath Cloud(float x, float y, float rx, float ry, int bumps, float inner)
    {
        // Two points for each bump: even ones on the oval, odd ones pulled in to the fraction
        // inner and marked as corners. Six bumps give twelve points, 30 degrees apart.
        var points = new Pt[bumps * 2];
        for (int i = 0; i < points.Length; i++)
        {
            float a = i * MathF.PI / bumps;
            float reach = i % 2 == 0 ? 1 : inner;
            points[i] = new Pt(x + (rx * reach * MathF.Cos(a)), y + (ry * reach * MathF.Sin(a)), i % 2 == 1);
        }

        return Closed(points);
    }

    public static SKPath Heart(float x, float y, float r) => Closed(
        new(x, y + r, true), (x - (0.6f * r), y + (0.42f * r)), (x - r, y - (0.12f * r)),
        (x - (0.52f * r), y - (0.78f * r)), new(x, y - (0.42f * r), true),
        (x + (0.52f * r), y - (0.78f * r)), (x + r, y - (0.12f * r)), (x + (0.6f * r), y + (0.42f * r)));

    public static SKPath Star(float x, float y, float outer, float inner, int points = 5, float turn = 0)
    {
        var path = new SKPathBuilder();
        for (int i = 0; i < points * 2; i++)
        {
            // Angle 0 points straight up and grows clockwise, in radians. With five points, tips
            // and dents alternate every 36 degrees.
            float a = (i * MathF.PI / points) + turn;
            float r = i % 2 == 0 ? outer : inner;
            SKPoint p = new(x + (r * MathF.Sin(a)), y - (r * MathF.Cos(a)));
            if (i == 0)
            {
                path.MoveTo(p);
            }
            else
            {
                path.LineTo(p);
            }
        }

        return path.Done();
    }

    public static List<Segment> Through(IReadOnlyList<Pt> points, bool closed)
    {
        int n = points.Count;
        // Null means that the point has no direction of its own: a corner, or either end of an
        // open line.
        var tangents = new Pt?[n];
        for (int i = closed ? 0 : 1; i < (closed ? n : n - 1); i++)
        {
            if (points[i].Corner)
            {
                continue;
            }

            Pt before = points[i] - points[(i + n - 1) % n];
            Pt after = points[(i + 1) % n] - points[i];
            // The floor keeps the ratios below finite when neighbouring points coincide.
            float a = MathF.Max(before.Length, 1e-4f);
            float b = MathF.Max(after.Length, 1e-4f);
            // The shorter side weighs more, which gives the tangent of the circle through the
            // three points. With steps (10, 0) and (0, 30) the sum is (30, 10), so the line leans
            // towards the nearer neighbour.
            tangents[i] = ((before * (b / a)) + (after * (a / b))).Unit;
        }

        var segments = new List<Segment>(n);
        for (int i = 0; i < (closed ? n : n - 1); i++)
        {
            Pt a = points[i];
            Pt b = points[(i + 1) % n];
            Pt chord = b - a;
            float length = chord.Length;
            // Coinciding points have no direction between them and add no piece.
            if (length < 1e-4f)
            {
                continue;
            }

            chord = chord.Unit;
            Pt? start = tangents[i];
            Pt? end = tangents[(i + 1) % n];
            if (start is null && end is null)
            {
                segments.Add(new Segment(a, Pt.Lerp(a, b, 1 / 3f), Pt.Lerp(a, b, 2 / 3f), b));
                continue;
            }

            // An end at a corner bends as much as the other end does, so the piece becomes a plain arc.
            Pt u = start ?? Mirror(end!.Value, chord);
            // The null-forgiving marks hold because the case with both ends null has already
            // continued above.
            Pt v = end ?? Mirror(start!.Value, chord);
            segments.Add(new Segment(a, a + (u * (length * Reach(u, chord))), b - (v * (length * Reach(v, chord))), b));
        }

        return segments;
    }

    /// <summary>
    /// With move false the pieces carry on from the path's current point. An empty sequence leaves
    /// the path as it was.
    /// </summary>
    public static SKPathBuilder Add(this SKPathBuilder path, IEnumerable<Segment> segments, bool move = true)
    {
        foreach (Segment s in segments)
        {
            if (move)
            {
                path.MoveTo(s.A.X, s.A.Y);
                move = false;
            }

            path.CubicTo(s.C1.X, s.C1.Y, s.C2.X, s.C2.Y, s.B.X, s.B.Y);
        }

        return path;
    }

    public static SKPathBuilder Line(this SKPathBuilder path, Pt p)
    {
        path.LineTo(p.X, p.Y);
        return path;
    }

    public static SKPathBuilder Arc(this SKPathBuilder path, float r, Pt p)
    {
        path.ArcTo(r, r, 0, SKPathArcSize.Small, SKPathDirection.Clockwise, p.X, p.Y);
        return path;
    }

    public static SKPath Done(this SKPathBuilder path)
    {
        path.Close();
        return path.Detach();
    }

    /// <summary>
    /// Reflects a direction across the chord, which must have unit length: (0.6, 0.8) over (1, 0)
    /// becomes (0.6, -0.8).
    /// </summary>
    private static Pt Mirror(Pt tangent, Pt chord) => (chord * (2 * ((tangent.X * chord.X) + (tangent.Y * chord.Y)))) - tangent;

    private static float Reach(Pt tangent, Pt chord)
    {
        // Rounding can push the dot product just past 1, where Acos gives NaN, hence the clamp.
        // The cap of 1.45 radians keeps handles from growing without bound on sharp turns.
        float angle = MathF.Min(MathF.Acos(Math.Clamp((tangent.X * chord.X) + (tangent.Y * chord.Y), -1, 1)), 1.45f);
        // Handle length as a share of the chord, for a circular arc: 45 degrees gives about 0.39.
        // Near zero the formula would become 0 / 0, so its limit of a third is returned.
        return angle < 1e-3f ? 1 / 3f : 4 / 3f * MathF.Tan(angle / 2) / (2 * MathF.Sin(angle));
    }
}
