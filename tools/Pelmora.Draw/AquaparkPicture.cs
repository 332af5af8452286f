/*
 * Draws a map of the aquapark and saves it as a PNG. Write sets up a canvas that takes coordinates
 * in full-size pixels, then lays the floors, the pools and the furniture from the table, later
 * ones over earlier ones. Floor repeats one tile over a range of cells, and Show places a single
 * picture. Both get their pictures from Studio and use Pivot to find the point of a picture that
 * belongs on the given spot.
 */
using System.Globalization;
using System.Xml.Linq;
using Pelmora.Artwork;
using SkiaSharp;

namespace Pelmora.Draw;

/// <summary>Puts the aquapark together from its pictures, each where the game puts it, at a quarter of their size.</summary>
internal static class AquaparkPicture
{
    private const float Size = 0.25f;

    /// <summary>
    /// Parts are offset from their cell in hundreds of pixels, with Y upwards. A turn of -1 mirrors
    /// the thing. The order is that of drawing, so moving a line can change what covers what.
    /// </summary>
    private static readonly (string Folder, double CellX, double CellY, int Turn, (string File, double X, double Y)[] Parts)[] things =
    [
        ("Bush2Parts/Bush2_", 193, 110, 1, Palms), ("Bush2Parts/Bush2_", 116, 116, -1, Palms),
        ("Dressing/Dressing", 131, 185, 1, [("1", -5.97, -3.13)]), ("Dressing/Dressing", 132, 184, 1, [("2", -0.209, -2.589)]),
        ("Slide2Parts/Slide2_", 217, 200, 1, [("1", -6.24, 5.39), ("2", 3.983, 5.386), ("3", 14.2, 5.386), ("4", 24.44, 5.386), ("5", -6.24, -4.85), ("6", 3.97, -4.85), ("7", 14.2, -4.85), ("8", 24.44, -4.85), ("9", -4.699, -5.135), ("10", 2.6, -10.86), ("11", 12.83, -10.86)]),
        ("Dressing/Dressing", 131, 215, 1, [("3", 0, -2.631)]), ("Dressing/Dressing", 157, 184, 1, [("4", -6.284, -3.146)]),
        ("Slide1Parts/Slide1_", 127, 252, 1, [("9", -7.77, 1.32), ("10", 2.45, 1.33), ("11", -7.77, -7.13)]),
        ("Slide1Parts/Slide1_", 209, 252, 1, [("1", -14.88, -3.12), ("2", -4.64, -3.12), ("3", -14.88, -4.318), ("4", -4.646, -4.318), ("5", -18.59, 7.13), ("6", -8.35, 7.134), ("7", -18.59, 2.98), ("8", -8.359, 2.979)]),
        ("Bush2Parts/Bush2_", 335, 180, -1, Palms),
    ];

    /// <summary>
    /// A property and not a field: static fields are set from top to bottom, so a field down here
    /// would still be null when the table above is filled.
    /// </summary>
    private static (string File, double X, double Y)[] Palms => [("1", -7.15, -3.21), ("2", 3.09, -3.21), ("3", -7.15, -8.61), ("4", 3.08, -8.61)];

    public static void Write(string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo(2048, 1280));
        SKCanvas canvas = surface.Canvas;
        canvas.Clear(new SKColor(0xFFB7D68C));
        canvas.Scale(Size);
        // The shift comes after the scaling and so counts in full-size pixels: 4096 becomes 1024,
        // the middle of the picture, and -2080 becomes -520.
        canvas.Translate(4096, (25.6f - 36) * 200);
        Floor(canvas, "Floor141", 0, 460, 0, 460);
        Floor(canvas, "Floor142", 165, 175, 15, 305);
        Floor(canvas, "Floor142", 180, 265, 225, 235);
        Floor(canvas, "Floor147", 180, 180, 220, 220);
        Floor(canvas, "Floor149", 185, 185, 215, 215);
        Floor(canvas, "Floor146", 180, 180, 240, 240);
        Floor(canvas, "Floor143", 180, 180, 20, 215);
        Floor(canvas, "Floor143", 180, 180, 280, 300);
        Floor(canvas, "Floor143", 160, 160, 40, 300);
        Floor(canvas, "Floor143", 185, 255, 220, 220);
        Floor(canvas, "Floor143", 185, 260, 240, 240);
        Floor(canvas, "Floor143", 131, 151, 185, 210);
        Floor(canvas, "Floor143", 155, 160, 195, 200);
        double[] x = [0, 5.12, 10.24, 15.342, 0, 5.12, 10.23, 15.346];
        for (int i = 0; i < 8; i++)
        {
            // Four pools to a row, the second row 4.373 units lower, at 200 pixels a unit. The
            // first one's lower left corner is at (-2412, 5584.2), which is about (421, 876) in
            // the finished picture.
            Show(canvas, string.Create(CultureInfo.InvariantCulture, $"Backgrounds/Aquapark/Pool{i + 1}"), (x[i] - 12.06) * 200, (27.921 + (i < 4 ? 0 : 4.373)) * 200, i < 3, 1);
        }

        foreach (var (folder, cellX, cellY, turn, parts) in things)
        {
            foreach (var (part, partX, partY) in parts)
            {
                // Whole pictures are placed by their lower left corner and their XML isn't read;
                // the others go by the pivot from it.
                bool whole = folder[0] switch { 'B' => part == "1", 'D' => false, _ => folder.Contains("Slide1", StringComparison.Ordinal) ? part is "1" or "2" or "5" or "9" : part is "1" or "3" or "5" or "6" or "7" };
                // Cells lie on a slanted grid: (193, 110) gives 20 * 83 = 1660 and 10 * 303 =
                // 3030. Palm part 1 then moves to (945, 3351), as its Y of -3.21 points down. The
                // turn mirrors the offset as well as the picture.
                Show(canvas, "Furniture/Aquapark/" + folder + part, (20 * (cellX - cellY)) + (turn * partX * 100), (10 * (cellX + cellY)) - (partY * 100), whole, turn);
            }
        }

        using SKImage picture = surface.Snapshot();
        using SKData data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    /// <summary>
    /// Both ends of a range are included, in steps of 5 cells, so equal ends give a single row. One
    /// step in x is 100 pixels right and 50 down.
    /// </summary>
    private static void Floor(SKCanvas canvas, string name, int x0, int x1, int y0, int y1)
    {
        using SKImage sheet = SKImage.FromEncodedData(Studio.Draw($"Furniture/Floor/{name}.crn")!);
        XElement entry = XElement.Parse(System.Text.Encoding.UTF8.GetString(Studio.Draw($"Furniture/Floor/{name}.xml")!)).Elements().First();
        var (pivotX, pivotY) = Pivot(entry);
        for (int y = y0; y <= y1; y += 5)
        {
            for (int x = x0; x <= x1; x += 5)
            {
                canvas.DrawImage(sheet, (float)((20 * (x - y)) - 557 - pivotX), (float)((10 * (x + y)) + 740 - sheet.Height + pivotY), SKSamplingOptions.Default);
            }
        }
    }

    private static void Show(SKCanvas canvas, string address, double x, double y, bool whole, int turn)
    {
        using SKImage sheet = SKImage.FromEncodedData(Studio.Draw(address + ".crn")!);
        var (pivotX, pivotY) = whole ? (0, 0) : Pivot(XElement.Parse(System.Text.Encoding.UTF8.GetString(Studio.Draw(address + ".xml")!)).Elements().First());
        canvas.Save();
        canvas.Translate((float)x, (float)y);
        // Mirrors about the spot just moved to, so the pivot stays in place. Restore keeps this
        // from the next picture.
        canvas.Scale(turn, 1);
        // The pivot is measured up from the lower edge, but the canvas counts down from the top: a
        // height of 200 and a pivot of 50 put the top edge 150 above the spot.
        canvas.DrawImage(sheet, (float)-pivotX, (float)(pivotY - sheet.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }

    /// <summary>The pivot in pixels from the picture's lower left corner.</summary>
    private static (double X, double Y) Pivot(XElement entry)
    {
        double Number(string name) => double.Parse(entry.Attribute(name)!.Value, CultureInfo.InvariantCulture);
        // It may lie outside the picture: height 100, frameY -20 and frameHeight 150 give -30,
        // which is 30 pixels below the lower edge.
        return (Number("frameX"), Number("height") - Number("frameY") - Number("frameHeight"));
    }
}
