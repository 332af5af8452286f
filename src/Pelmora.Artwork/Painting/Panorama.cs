namespace Pelmora.Artwork.Painting;

/// <summary>
/// The picture behind a place, from which its pieces are cut. Places count in pixels from its lower left corner.
/// </summary>
/// <param name="OriginX">Where the back corner of the grid lies.</param>
/// <param name="OriginY">How high that corner lies.</param>
/// <param name="Scale">1 for pictures that the game shows at half their size, 0.5 for those it shows as they are.</param>
internal sealed record Panorama(double OriginX, double OriginY, Action<Easel> Paint, double Scale = 1)
{
    /// <summary>One piece as a sheet of its own, with its pivot at the piece's lower left corner.</summary>
    public Atlas Cut(string sprite, int left, int bottom, int width, int height, SKAlphaType alpha = SKAlphaType.Opaque)
    {
        using SKBitmap picture = Draw(left, bottom, width, height, alpha);
        return SpriteSheet.Single(sprite, picture);
    }

    public SKBitmap Draw(int left, int bottom, int width, int height, SKAlphaType alpha)
    {
        var picture = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, alpha));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(-left, bottom + height);
        canvas.Scale((float)Scale);
        canvas.Translate((float)OriginX, (float)-OriginY);
        using var easel = new Easel(canvas);
        Paint(easel);
        return picture;
    }
}
