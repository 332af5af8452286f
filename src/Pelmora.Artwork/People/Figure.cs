namespace Pelmora.Artwork.People;

/// <summary>
/// The measures that every garment is cut to. All clothes are drawn over this figure in its set-up pose and cut at its
/// joints; women and men share the joints, and the contour is the wider of both.
/// </summary>
public static class Figure
{
    public static readonly Side Front = new("Front", (308.3f, 333.7f), (291.2f, 377.9f), (313.3f, 444.6f), (316.3f, 488.6f), 125.1f);
    public static readonly Side Back = new("Back", (349.2f, 328.6f), (366.2f, 379.3f), (352.1f, 445.9f), (345.1f, 489.1f), 53.03f);
    public static readonly Side[] Sides = [Front, Back];

    private static readonly (float Y, float Left, float Right)[] contour =
    [
        (332, 298, 360), (350, 296.5f, 365), (370, 299, 363.5f), (390, 301.5f, 359.5f),
        (411, 300.4f, 362), (428, 297.2f, 367.8f), (438, 295.8f, 369.4f), (446, 296.2f, 369.2f),
    ];

    /// <summary>Everything to the right of a line, far enough to cover the figure.</summary>
    public static SKPath RightOf(params Pt[] edge) =>
        Curve.Closed([.. edge, new Pt(edge[^1].X + 90, edge[^1].Y, true), new Pt(edge[0].X + 90, edge[0].Y, true)]);

    public static SKPath TorsoShadow() => RightOf(
        (341, 300), (346, 330), (350, 350), (343, 388), (348, 412), (356, 434), (357.5f, 446), (354.6f, 464), (352, 490), (352, 530));

    public static SKPath ArmShadow(Side side) => side.Near
        ? RightOf((332, 300), (326, 334), (311, 352), (294, 378), (267, 416), (258, 450))
        : RightOf((356, 300), (355.5f, 330), (371, 378), (397, 412), (412, 440));

    public static SKPath LegShadow(Side side)
    {
        Pt h = side.Hip;
        Pt k = side.Knee;
        Pt[] thigh = side.Near
            ? [(334, h.Y - 40), (334, h.Y + 6), (329, h.Y + 24), (323, h.Y + 33)]
            : [(h.X + 5.4f, h.Y - 40), (h.X + 5.4f, h.Y), (h.X + 2.5f, h.Y + 18)];
        return RightOf([.. thigh, (k.X + 4, k.Y), (k.X + 4, k.Y + 14), (k.X + 2, k.Y + 34), (k.X + 7, k.Y + 45), (k.X + 34, k.Y + 49)]);
    }

    /// <summary>The torso's two sides between two heights, some pixels outside the body: right side down, left side up.</summary>
    public static (List<Pt> Right, List<Pt> Left) Torso(float from, float to, float outside)
    {
        List<float> heights = [from, .. contour.Select(c => c.Y).Where(y => y > from + 6 && y < to - 6), to];
        return (heights.ConvertAll(y => new Pt(At(y).Right + outside, y)),
            heights.AsEnumerable().Reverse().Select(y => new Pt(At(y).Left - outside, y)).ToList());
    }

    private static (float Left, float Right) At(float y)
    {
        for (int i = 1; i < contour.Length; i++)
        {
            if (y <= contour[i].Y)
            {
                (float y0, float l0, float r0) = contour[i - 1];
                float k = Math.Clamp((y - y0) / (contour[i].Y - y0), 0, 1);
                return (l0 + ((contour[i].Left - l0) * k), r0 + ((contour[i].Right - r0) * k));
            }
        }

        return (contour[^1].Left, contour[^1].Right);
    }
}
