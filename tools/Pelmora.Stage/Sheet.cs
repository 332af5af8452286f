using System.Numerics;
using SkiaSharp;

namespace Pelmora.Stage;

/// <summary>A grid of small pictures of figures, with a word at each.</summary>
internal sealed class Sheet(int columns, int rows, int width, int height) : IDisposable
{
    private readonly SKSurface surface = Blank(columns * width, rows * height);
    private int count;

    /// <summary>Takes the next picture. The area is told in the figure's units, from the point on which it stands.</summary>
    public void Add(SceneObject figure, Vector2 from, float wide, string word)
    {
        var corner = new SKPoint(count % columns * width, count / columns * height);
        count++;
        using SKImage picture = SKImage.FromEncodedData(
            Snapshot.Of(figure, from, new Vector2(wide, wide * height / width), width, height)!.ToPng());
        using var font = new SKFont(SKTypeface.Default, 13);
        using var ink = new SKPaint { Color = new SKColor(0xFF33504A), IsAntialias = true };
        surface.Canvas.DrawImage(picture, corner.X, corner.Y, SKSamplingOptions.Default);
        surface.Canvas.DrawText(word, corner.X + 4, corner.Y + 14, SKTextAlign.Left, font, ink);
    }

    public void Save(string file)
    {
        using SKImage picture = surface.Snapshot();
        using SKData data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    public void Dispose() => surface.Dispose();

    private static SKSurface Blank(int width, int height)
    {
        var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Clear(new SKColor(0xFFD5E8DE));
        return surface;
    }
}
