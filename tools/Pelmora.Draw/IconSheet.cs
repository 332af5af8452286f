/*
 * Paints the icons whose names hold one of the given parts, or all when none is given, into a grid
 * of fourteen columns, each in two sizes with its name below.
 */
using Pelmora.Artwork.Kit;
using SkiaSharp;

namespace Pelmora.Draw;

/// <summary>All icons with their names, large and as small as the display shows them.</summary>
internal static class IconSheet
{
    private const int Columns = 14;
    private const int Cell = 112;

    public static void Write(string file, string[] names)
    {
        string[] shown = [.. IconBook.Names.Where(n => names.Length == 0 || names.Any(p => n.Contains(p, StringComparison.Ordinal)))];
        if (shown.Length == 0)
        {
            throw new ArgumentException($"no icon's name holds {string.Join(" or ", names)}");
        }

        // The number of rows is rounded up: 14 icons need one row, 15 need two. A row is 10 higher
        // than a cell is wide, and the y of each icon below must use the same step.
        using var surface = SKSurface.Create(new SKImageInfo(Columns * Cell, (((shown.Length - 1) / Columns) + 1) * (Cell + 10)));
        SKCanvas canvas = surface.Canvas;
        canvas.Clear(new SKColor(0xFFF6E6C4));
        using var font = new SKFont(SKTypeface.Default, 11);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (int i = 0; i < shown.Length; i++)
        {
            float x = i % Columns * Cell;
            float y = i / Columns * (Cell + 10);
            IconBook.Draw(canvas, shown[i], x + 42, y + 44, 80);
            IconBook.Draw(canvas, shown[i], x + 97, y + 70, 28);
            canvas.DrawText(shown[i], x + 4, y + Cell - 8, SKTextAlign.Left, font, ink);
        }

        Png.Write(file, surface);
    }
}
