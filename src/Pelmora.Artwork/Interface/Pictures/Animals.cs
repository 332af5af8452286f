using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>The red panda and the lamb of the sticker packs: each has a section of "stickers.txt".</summary>
public static class Animals
{
    private const float StickerSize = 160;
    private const float PortraitSize = 100;
    private const float Margin = 3;

    private static readonly Lazy<ILookup<string, Sketchbook.Page>> packs =
        new(() => Sketchbook.Read("stickers").ToLookup(page => page.Section));

    /// <summary>A sticker, counted from 1, with the white edge along which it was cut out.</summary>
    public static void Sticker(SKCanvas canvas, SKRect at, string animal, int index)
    {
        using var recorder = new SKPictureRecorder();
        Sketchbook.Draw(recorder.BeginRecording(SKRect.Create(StickerSize, StickerSize)), packs.Value[animal].ElementAt(index - 1).Strokes);
        using SKPicture figure = recorder.EndRecording();
        using SKImageFilter blurred = SKImageFilter.CreateBlur(2, 2);
        using var solidWhite = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 9, -0.2f]);
        using SKImageFilter grown = SKImageFilter.CreateColorFilter(solidWhite, blurred);
        using var edge = new SKPaint { ImageFilter = grown };
        Fit(canvas, SKRect.Inflate(at, -Margin, -Margin), StickerSize);
        canvas.DrawPicture(figure, edge);
        canvas.DrawPicture(figure);
        canvas.Restore();
    }

    /// <summary>The cheerful face that stands for a whole pack.</summary>
    public static void Portrait(SKCanvas canvas, SKRect at, string animal)
    {
        Fit(canvas, at, PortraitSize);
        Sketchbook.Draw(canvas, [animal == "lamb" ? "move 50 54 1" : "move 50 57 1.15", "put " + animal, "put glad", "put laugh"]);
        canvas.Restore();
    }

    private static void Fit(SKCanvas canvas, SKRect at, float size)
    {
        canvas.Save();
        canvas.Translate(at.Left, at.Top);
        canvas.Scale(Math.Min(at.Width, at.Height) / size);
    }
}
