namespace Pelmora.Client;

/// <summary>Collider: works out the outline of a picture's solid part, and marks it in the picture.</summary>
public static class QRTTexture2DColliderMaker
{
    private const uint White = 0xFFFFFFFF;

    /// <summary>This alpha ends a run.</summary>
    private const int Marker = 205;

    /// <summary>
    /// The closed outline in pixels, of a picture whose rows begin at the bottom, with alpha in the highest byte.
    /// </summary>
    public static Vector2[] GenerateColliderFromTexture(Span<uint> pixels, int width, int height)
    {
        var found = new List<Vector2>();
        var before = new Vector2(-1);
        for (int x = 0; x < width; x++)
        {
            bool inside = false;
            for (int y = 0; y < height; y++)
            {
                Look(pixels[x + (y * width)] >> 24, new Vector2(x, y), y == 0 || y == height - 1, ref inside);
            }
        }

        for (int y = 0; y < height; y++)
        {
            bool inside = false;
            for (int x = 0; x < width; x++)
            {
                Look(pixels[x + (y * width)] >> 24, new Vector2(x, y), false, ref inside);
            }
        }

        Vector2[] outline = [.. found.Distinct().Order(new ClockwiseComparer(Vector2.Zero))];
        foreach (Vector2 point in outline)
        {
            pixels[(int)point.X + ((int)point.Y * width)] = White;
        }

        return outline.Length == 0 ? outline : [.. outline, outline[0]];

        void Look(uint alpha, Vector2 at, bool isEdge, ref bool inside)
        {
            if (alpha == Marker)
            {
                if (inside)
                {
                    found.Add(before);
                    inside = false;
                }
            }
            else if (alpha != 0 && !inside)
            {
                found.Add(at);
                inside = true;
            }
            else if (isEdge || (inside && alpha == 0))
            {
                found.Add(at);
                inside = !inside;
            }

            before = at;
        }
    }
}
