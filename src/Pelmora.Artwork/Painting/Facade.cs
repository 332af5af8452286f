namespace Pelmora.Artwork.Painting;

/// <summary>An upright wall that drawings are put on: cells along it, pixels up it, and cells out of it for what stands out.</summary>
internal sealed class Facade
{
    private readonly bool left;
    private readonly double plane;

    private Facade(bool left, double plane)
    {
        this.left = left;
        this.plane = plane;
    }

    /// <summary>The wall along x that looks to the lower left.</summary>
    public static Facade AlongX(double y) => new(true, y);

    /// <summary>The wall along y that looks to the lower right.</summary>
    public static Facade AlongY(double x) => new(false, x);

    public Spot At(double along, double ahead, double up) => left ? Iso.At(along, plane + ahead, up) : Iso.At(plane + ahead, along, up);

    public Shape Lay(Shape flat) => flat.Map(p => At(p.X, 0.03, p.Y));

    public Shape Panel(double a0, double z0, double a1, double z1, double radius = 0) => Lay(Iso.Panel(a0, z0, a1, z1, radius));

    public Shape Line(params ReadOnlySpan<double> places) => Lay(Shape.Line(places));

    /// <summary>The tone of a colour on this wall: the right one lies a little in the shade.</summary>
    public Tint Tone(Tint colour) => left ? colour : colour.Right;
}
