namespace Pelmora.Artwork.Painting;

/// <summary>A point or a way between two points.</summary>
internal readonly record struct Spot(double X, double Y)
{
    public double Length => Math.Sqrt((X * X) + (Y * Y));

    /// <summary>The points x, y, x, y ...</summary>
    public static Spot[] Pairs(ReadOnlySpan<double> places)
    {
        var spots = new Spot[places.Length / 2];
        for (int i = 0; i < spots.Length; i++)
        {
            spots[i] = new Spot(places[2 * i], places[(2 * i) + 1]);
        }

        return spots;
    }

    /// <summary>The point of a slack string at a part of its length; with a negative sag, of an arc.</summary>
    public static Spot Slack(Spot from, Spot to, double sag, double part) =>
        from + ((to - from) * part) + new Spot(0, sag * 4 * part * (1 - part));

    public static Spot operator +(Spot a, Spot b) => new(a.X + b.X, a.Y + b.Y);

    public static Spot operator -(Spot a, Spot b) => new(a.X - b.X, a.Y - b.Y);

    public static Spot operator *(Spot a, double k) => new(a.X * k, a.Y * k);
}
