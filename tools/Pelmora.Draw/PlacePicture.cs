/*
 * Makes the numbered pieces of a background and joins them into one picture, with a layout that
 * depends on how many of the six exist.
 */
using System.Globalization;
using Pelmora.Artwork;
using SkiaSharp;

namespace Pelmora.Draw;

/// <summary>Puts the pieces of a place's background together as the game does, to judge the whole.</summary>
internal static class PlacePicture
{
    private const int Wide = 2520;
    private const int High = 1411;

    public static void Write(string file, string place)
    {
        var pieces = new byte[6][];
        // Each turn writes only its own slot, so no lock is needed; a piece that nobody draws
        // stays null.
        Parallel.For(0, 6, i => pieces[i] = Studio.Make(string.Create(CultureInfo.InvariantCulture, $"Backgrounds/{place}-{i + 1}.crn"))!);
        if (pieces.All(piece => piece is null))
        {
            throw new ArgumentException($"there is no place called {place}");
        }

        using var surface = SKSurface.Create(new SKImageInfo(Wide, High));
        for (int i = 0; i < 6; i++)
        {
            if (pieces[i] is not { } png)
            {
                continue;
            }

            using SKImage piece = SKImage.FromEncodedData(png);
            int count = pieces.Count(p => p is not null);
            float scale = count == 2 && piece.Width < 2000 ? 1 : 0.5f;
            // Two pieces stand side by side, four in two columns, other counts in three. Of six, i
            // = 1 lies at 839 in the upper row, raised by 704.9, and i = 4 directly below it at
            // the bottom.
            float left = count switch { 2 => i * (scale == 1 ? 1259 : 1024), 4 => i % 2 * 1024, _ => i % 3 * 839 };
            float bottom = count == 2 || i >= count / 2 ? 0 : 704.9f;
            surface.Canvas.DrawImage(piece,
                SKRect.Create(left, High - bottom - (piece.Height * scale), piece.Width * scale, piece.Height * scale), Png.Smooth);
        }

        Png.Write(file, surface);
        Console.WriteLine($"{place}: {pieces.Sum(p => p?.Length ?? 0) / 1000} kB");
    }
}
