namespace Pelmora.Artwork.Places;

/// <summary>What the camera can see of a place, in pixels from the back corner of its grid.</summary>
internal readonly record struct View(double Left, double Top, double Right, double Bottom)
{
    public Shape Whole => Shape.Box(Left - 8, Top - 8, Right - Left + 16, Bottom - Top + 16);

    public double Width => Right - Left;

    public double Height => Bottom - Top;
}
