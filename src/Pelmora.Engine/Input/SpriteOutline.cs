using System.Runtime.CompilerServices;

namespace Pelmora.Engine;

/// <summary>Walks around the visible parts of a sprite and keeps the corners that matter.</summary>
internal static class SpriteOutline
{
    private static readonly ConditionalWeakTable<Sprite, Known> known = [];

    /// <summary>Closed outlines in the sprite's own space, in units. Those of one sprite are worked out once.</summary>
    public static Vector2[][] Of(Sprite sprite, float tolerance)
    {
        if (known.TryGetValue(sprite, out Known? last) && last.Tolerance == tolerance)
        {
            return last.Paths;
        }

        var paths = new List<Vector2[]>();
        Vector2 pivot = sprite.Pivot * sprite.Size;
        foreach (List<Vector2> outline in Trace(new SpriteShape(sprite)))
        {
            List<Vector2> corners = Simplify(outline, tolerance * Sprite.PixelsPerUnit);
            if (corners.Count > 2)
            {
                paths.Add([.. corners.Select(corner => (corner - pivot) / Sprite.PixelsPerUnit)]);
            }
        }

        var result = new Known(tolerance, [.. paths]);
        known.AddOrUpdate(sprite, result);
        return result.Paths;
    }

    /// <summary>Every edge between a solid pixel and an empty one belongs to one outline, which has the solid ones on its left.</summary>
    private static IEnumerable<List<Vector2>> Trace(SpriteShape shape)
    {
        var walked = new HashSet<(int X, int Y)>();
        for (int y = 0; y < shape.Height; y++)
        {
            for (int x = 0; x < shape.Width; x++)
            {
                // Each outline goes down somewhere, along the left side of a solid pixel.
                if (shape.IsSolid(x, y) && !shape.IsSolid(x - 1, y) && !walked.Contains((x, y)))
                {
                    yield return Walk(shape, x, y, walked);
                }
            }
        }
    }

    private static List<Vector2> Walk(SpriteShape shape, int startX, int startY, HashSet<(int X, int Y)> walked)
    {
        var corners = new List<Vector2>();
        int x = startX;
        int y = startY + 1;
        int goX = 0;
        int goY = -1;
        do
        {
            if (goY < 0)
            {
                walked.Add((x, y - 1));
            }

            x += goX;
            y += goY;

            // The two pixels ahead, left and right of the way.
            bool left = shape.IsSolid(x + ((goX - goY - 1) / 2), y + ((goX + goY - 1) / 2));
            bool right = shape.IsSolid(x + ((goX + goY - 1) / 2), y + ((goY - goX - 1) / 2));
            if (!left)
            {
                corners.Add(new Vector2(x, y));
                (goX, goY) = (-goY, goX);
            }
            else if (right)
            {
                corners.Add(new Vector2(x, y));
                (goX, goY) = (goY, -goX);
            }
        }
        while (x != startX || y != startY + 1 || goX != 0 || goY != -1);
        return corners;
    }

    /// <summary>Leaves out corners that lie this near to the line between their neighbours.</summary>
    private static List<Vector2> Simplify(List<Vector2> ring, float tolerance)
    {
        int far = 0;
        for (int i = 1; i < ring.Count; i++)
        {
            far = Vector2.DistanceSquared(ring[0], ring[i]) > Vector2.DistanceSquared(ring[0], ring[far]) ? i : far;
        }

        var kept = new List<Vector2> { ring[0] };
        Keep(0, far);
        kept.Add(ring[far]);
        Keep(far, ring.Count);
        return kept;

        void Keep(int from, int to)
        {
            Vector2 start = ring[from];
            Vector2 way = ring[to % ring.Count] - start;
            int farthest = -1;
            float most = tolerance;
            for (int i = from + 1; i < to; i++)
            {
                Vector2 offset = ring[i] - start;
                float part = Math.Clamp(Vector2.Dot(offset, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
                float distance = Vector2.Distance(offset, way * part);
                (farthest, most) = distance > most ? (i, distance) : (farthest, most);
            }

            if (farthest >= 0)
            {
                Keep(from, farthest);
                kept.Add(ring[farthest]);
                Keep(farthest, to);
            }
        }
    }

    private sealed record Known(float Tolerance, Vector2[][] Paths);
}
