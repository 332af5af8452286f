namespace Pelmora.Artwork.Painting;

/// <summary>A colour that changes along a line or from a middle outwards. Stops: place 0 to 1, colour, opacity.</summary>
internal readonly record struct Fade(bool Round, double X0, double Y0, double X1, double Y1, (double At, Tint Colour, double Alpha)[] Stops)
{
    public static Fade Along(double x0, double y0, double x1, double y1, params (double At, Tint Colour, double Alpha)[] stops) =>
        new(false, x0, y0, x1, y1, stops);

    /// <summary>
    /// From top to bottom of something upright in the front plane: the tones lie level there, so the colours change along a slant.
    /// </summary>
    public static Fade Down(Spot top, double high, params (double At, Tint Colour, double Alpha)[] stops) =>
        new(false, top.X, top.Y, top.X + (high * 0.4), top.Y + (high * 0.8), stops);

    public static Fade Across(double x0, double x1, params (double At, Tint Colour, double Alpha)[] stops) =>
        new(false, x0, 0, x1, 0, stops);

    /// <summary>From the middle (x, y) to an ellipse with the given radii.</summary>
    public static Fade Around(double x, double y, double rx, double ry, params (double At, Tint Colour, double Alpha)[] stops) =>
        new(true, x, y, rx, ry, stops);

    public SKShader ToShader()
    {
        SKColor[] colours = [.. Stops.Select(stop => stop.Colour.WithAlpha(stop.Alpha))];
        float[] places = [.. Stops.Select(stop => (float)stop.At)];
        return Round
            ? SKShader.CreateRadialGradient(
                new SKPoint(0, 0), 1, colours, places, SKShaderTileMode.Clamp,
                new SKMatrix((float)X1, 0, (float)X0, 0, (float)Y1, (float)Y0, 0, 0, 1))
            : SKShader.CreateLinearGradient(
                new SKPoint((float)X0, (float)Y0), new SKPoint((float)X1, (float)Y1), colours, places, SKShaderTileMode.Clamp);
    }
}
