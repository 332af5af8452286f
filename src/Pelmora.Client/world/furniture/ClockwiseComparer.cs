namespace Pelmora.Client;

/// <summary>Orders points by their angle around an origin, from upwards over the right; then the nearer one first.</summary>
public sealed class ClockwiseComparer(Vector2 origin) : IComparer<Vector2>
{
    private const float Same = 1e-10f;

    public Vector2 origin { get; set; } = origin;

    public int Compare(Vector2 first, Vector2 second)
    {
        if (Vector2.DistanceSquared(first, second) < Same)
        {
            return 0;
        }

        Vector2 a = first - origin;
        Vector2 b = second - origin;
        int order = MathF.Atan2(a.X, a.Y).CompareTo(MathF.Atan2(b.X, b.Y));
        return order != 0 ? order : a.LengthSquared() < b.LengthSquared() ? -1 : 1;
    }
}
