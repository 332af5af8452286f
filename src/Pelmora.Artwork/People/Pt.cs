namespace Pelmora.Artwork.People;

/// <summary>A point of the drawing canvas (y down). A corner breaks the smooth line that is drawn through points.</summary>
public readonly record struct Pt(float X, float Y, bool Corner = false)
{
    public static implicit operator Pt((float X, float Y) p) => new(p.X, p.Y);

    public static Pt operator +(Pt a, Pt b) => new(a.X + b.X, a.Y + b.Y);

    public static Pt operator -(Pt a, Pt b) => new(a.X - b.X, a.Y - b.Y);

    public static Pt operator *(Pt a, float k) => new(a.X * k, a.Y * k);

    public float Length => MathF.Sqrt((X * X) + (Y * Y));

    public Pt Unit => this * (1 / MathF.Max(Length, 1e-4f));

    public static Pt Lerp(Pt a, Pt b, float t) => a + ((b - a) * t);

    /// <summary>The direction from a to b in degrees, clockwise as seen on the canvas.</summary>
    public static float Angle(Pt a, Pt b) => MathF.Atan2(b.Y - a.Y, b.X - a.X) * 180 / MathF.PI;

    /// <summary>The two points beside p, at right angles to a direction.</summary>
    public static (Pt Right, Pt Left) Across(Pt p, float degrees, float distance)
    {
        float a = (degrees - 90) * MathF.PI / 180;
        Pt n = (MathF.Cos(a) * distance, MathF.Sin(a) * distance);
        return (p + n, p - n);
    }
}
