/*
 * Keeps its own copy of the points and draws each neighbouring pair as a separate stroke. The
 * bounds are worked out from points and width on every read, so changing either calls Moved.
 */
namespace Pelmora.Engine;

/// <summary>A line through points of the own space.</summary>
public sealed class LineRenderer : Drawable
{
    private Vector2[] points = [];

    /// <summary>In units.</summary>
    public float Width
    {
        get;
        set
        {
            field = value;
            Moved();
        }
    } = 0.02f;

    public Color Color { get; set; } = Color.White;

    public override (Vector2 From, Vector2 To) LocalBounds
    {
        get
        {
            if (points.Length == 0)
            {
                return default;
            }

            Vector2 from = points[0];
            Vector2 to = points[0];
            foreach (Vector2 point in points)
            {
                from = Vector2.Min(from, point);
                to = Vector2.Max(to, point);
            }

            // Strokes reach half the width to each side: (0, 0) and (1, 0) at width 0.02 give
            // (-0.01, -0.01) to (1.01, 0.01).
            var edge = new Vector2(Width / 2);
            return (from - edge, to + edge);
        }
    }

    public void SetPoints(params ReadOnlySpan<Vector2> through)
    {
        points = through.ToArray();
        Moved();
    }

    public override void Draw(Painter painter)
    {
        // Starting at 1 means that fewer than two points draw nothing.
        for (int i = 1; i < points.Length; i++)
        {
            painter.Line(points[i - 1], points[i], Width, Color);
        }
    }
}
