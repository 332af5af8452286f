using System.Globalization;
using SkiaSharp;

namespace Pelmora.Artwork.Rooms;

/// <summary>
/// Cuts the pictures behind a home out of one panorama of 5040 x 2822 pixels: six pieces of street and the two halves of the
/// room's shell. Places count from the panorama's lower left corner.
/// </summary>
internal static class HomeBackgrounds
{
    /// <summary>Where the corner of the grid's first cell lies.</summary>
    private const int OriginX = 2724;
    private const int OriginY = 2354;

    /// <summary>The game puts the pieces 1678 and 1409.8 pixels apart: they reach a little under each other.</summary>
    private const int StepX = 1678;
    private const int StepY = 1410;
    private const int TileWidth = 1684;
    private const int TileHeight = 1413;

    private static readonly SKPngEncoderOptions quickly = new(SKPngEncoderFilterFlags.Sub, 6);

    public static Atlas? Draw(string name)
    {
        switch (name)
        {
            case "Wall1Atlas":
                return Cut("Wall1.png", 1286, 898, 1418, 1870, SKAlphaType.Premul, RoomShell.Draw);
            case "Wall2Atlas":
                return Cut("Wall2.png", 2694, 897, 1428, 1870, SKAlphaType.Premul, RoomShell.Draw);
        }

        if (!name.StartsWith("Street-", StringComparison.Ordinal) || !int.TryParse(name.AsSpan(7), NumberStyles.None, CultureInfo.InvariantCulture, out int number) || number is < 1 or > 6)
        {
            return null;
        }

        int column = (number - 1) % 3;
        int row = number <= 3 ? 1 : 0;
        return Cut(string.Create(CultureInfo.InvariantCulture, $"{number}.png"), column * StepX, row * StepY, TileWidth, TileHeight, SKAlphaType.Opaque, StreetPicture.Draw);
    }

    private static Atlas Cut(string sprite, int left, int bottom, int width, int height, SKAlphaType alpha, Action<Easel> draw)
    {
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(OriginX - left, bottom + height - OriginY);
            using var easel = new Easel(canvas);
            draw(easel);
        }

        using SKPixmap pixels = picture.PeekPixels()!;
        using SKData png = pixels.Encode(quickly)!;
        string list = string.Create(CultureInfo.InvariantCulture, $"<TextureAtlas>\n<SubTexture name=\"{sprite}\" x=\"0\" y=\"0\" width=\"{width}\" height=\"{height}\" frameX=\"0\" frameY=\"0\" frameHeight=\"{height}\"/>\n</TextureAtlas>\n");
        return new Atlas(png.ToArray(), System.Text.Encoding.UTF8.GetBytes(list));
    }
}
