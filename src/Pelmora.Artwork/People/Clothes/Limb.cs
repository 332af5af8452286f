namespace Pelmora.Artwork.People.Clothes;

/// <summary>
/// A sleeve or trouser leg is drawn as one contour and cut at the middle joint. The upper piece lies on top and ends in a
/// disc without a line; the lower one starts with a lined cap. Straight, the seam can't be seen; bent, the cap is the elbow.
/// </summary>
public static class Limb
{
    public readonly record struct Pieces(Action<SKCanvas> Upper, Action<SKCanvas> Lower);

    /// <param name="contour">From one side of the upper end round the lower end to the other side.</param>
    /// <param name="right">Index of the joint's first point in the contour.</param>
    /// <param name="left">Index of the joint's second point.</param>
    public static Pieces Cut(IReadOnlyList<Pt> contour, int right, int left, Ramp ramp, SKPath shadow, bool openShoulder,
        Action<SKCanvas>? upperDetail, Action<SKCanvas>? lowerDetail)
    {
        Pt a = contour[0];
        Pt b = contour[^1];
        float end = (b - a).Length / 2;
        Pt up = new Pt(b.Y - a.Y, a.X - b.X).Unit;
        if ((up.X * (contour[right].X - a.X)) + (up.Y * (contour[right].Y - a.Y)) > 0)
        {
            up *= -1;
        }

        List<Curve.Segment> line = Curve.Through([a + (up * end), .. contour, b + (up * end)], false).GetRange(1, contour.Count - 1);
        Pt jointRight = contour[right];
        Pt jointLeft = contour[left];
        Pt joint = Pt.Lerp(jointRight, jointLeft, 0.5f);
        float radius = (jointRight - jointLeft).Length / 2;
        float inner = (radius - 1.5f) / radius;
        List<Curve.Segment> down = line[..right];
        List<Curve.Segment> round = line[right..left];
        List<Curve.Segment> back = line[left..];

        SKPath upper = new SKPathBuilder()
            .Add(down).Line(Pt.Lerp(joint, jointRight, inner)).Arc(radius - 1.5f, Pt.Lerp(joint, jointLeft, inner))
            .Line(jointLeft).Add(back, false).Arc(end, a).Done();
        SKPath lower = new SKPathBuilder().Add(round).Arc(radius, jointRight).Done();
        var cap = new SKPathBuilder();
        cap.MoveTo(b.X, b.Y);
        cap.Arc(end, openShoulder ? Pt.Lerp(a, b, 0.5f) + (up * (end * 0.966f)) + ((a - b) * 0.13f) : a);
        SKPath[] upperLines = [new SKPathBuilder().Add(down).Detach(), new SKPathBuilder().Add(back).Detach(), cap.Detach()];
        return new Pieces(
            c => c.Shaded(upper, ramp, shadow, () => upperDetail?.Invoke(c), upperLines),
            c => c.Shaded(lower, ramp, shadow, () => lowerDetail?.Invoke(c)));
    }
}
