namespace Pelmora.Artwork.Places;

/// <summary>A picture that hangs in front of the people of a place. It is painted where it belongs in the panorama.</summary>
/// <param name="X">Where the game puts its pivot, in units of the world.</param>
/// <param name="Y">How high it puts it.</param>
/// <param name="Shown">The scale that the game shows it at.</param>
/// <param name="Reach">The part of the panorama that it lies in: left, bottom, right, top, in units of the world.</param>
internal sealed record Hanging(
    string Sprite, double X, double Y, double Shown, double OriginX, double OriginY,
    (double Left, double Bottom, double Right, double Top) Reach, Action<Easel> Paint)
{
    public Atlas Draw()
    {
        double unit = 100 / Shown;
        var panorama = new Panorama(OriginX * 200, OriginY * 200, Paint, 0.5 / Shown);
        int left = (int)(Reach.Left * unit);
        int bottom = (int)(Reach.Bottom * unit);
        using SKBitmap all =
            panorama.Draw(left, bottom, (int)((Reach.Right - Reach.Left) * unit),
                (int)((Reach.Top - Reach.Bottom) * unit), SKAlphaType.Premul);
        var sheet = new SpriteSheet();
        sheet.AddAround(Sprite, all, (X * unit) - left, (Y * unit) - bottom);
        return sheet.Pack();
    }
}
