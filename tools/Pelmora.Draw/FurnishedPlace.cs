/*
 * Paints furniture, people and hanging pictures over the background of a place. Write lets
 * PlacePicture save the background to the output file, reads it back as a bitmap, draws on that
 * and overwrites the file. What stands on the floor or on other things comes first, sorted by
 * Depth from back to front; the lines with "above" follow in the order of the list. Put cuts each
 * sprite from its sheet, while Person draws a simple figure.
 */
using System.Globalization;
using System.Xml.Linq;
using Pelmora.Artwork;
using Pelmora.Artwork.Rooms;
using SkiaSharp;

namespace Pelmora.Draw;

/// <summary>
/// A public place with what stands and hangs there, from a list with one thing a line: "Bench Bench1 0 8 0 1" (category, name,
/// cell, height, orientation), "person 20 30", or "above ArborAtlas 2.077 11.868 0.5" (a picture, its place in the world, its scale).
/// </summary>
internal static class FurnishedPlace
{
    /// <summary>
    /// Counted before the canvas is halved, so a height of 1 lifts a thing by 10 pixels of the
    /// finished picture.
    /// </summary>
    private const double CellHeight = 20;

    public static void Write(string file, string place, double originX, double originY, string list)
    {
        PlacePicture.Write(file, place);
        using SKBitmap ground = SKBitmap.Decode(file);
        using var canvas = new SKCanvas(ground);
        // Lines of fewer than three words, blank ones among them, are passed over.
        string[][] lines = [.. File.ReadAllLines(list).Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(words => words.Length > 2)];
        foreach (string[] words in lines.Where(words => words[0] != "above").OrderBy(words => Depth(words, lines)))
        {
            // A person's cell follows the first word directly; furniture has its name in between.
            double x = Number(words[words[0] == "person" ? 1 : 2]);
            double y = Number(words[words[0] == "person" ? 2 : 3]);
            canvas.Save();
            // The origin is given in units of 100 pixels from the lower left corner, while the
            // canvas counts downwards. A step in x goes 10 right and 5 down, a step in y 10 left
            // and 5 down: with originX 12, cell 20 30 lies at 1200 - 100 = 1100 across.
            canvas.Translate((float)((originX * 100) + (10 * (x - y))), (float)(ground.Height - (originY * 100) + (5 * (x + y))));
            canvas.Scale(0.5f);
            if (words[0] == "person")
            {
                Person(canvas);
            }
            else
            {
                canvas.Translate(0, (float)(-Number(words[4]) * CellHeight));
                // An orientation of -1 mirrors the sprite about the point of its cell.
                canvas.Scale((float)Number(words[5]), 1);
                Put(canvas, $"Furniture/{words[0]}/{words[1]}", words[0] + ".png", -557, 740);
            }

            canvas.Restore();
        }

        foreach (string[] words in lines.Where(words => words[0] == "above"))
        {
            canvas.Save();
            canvas.Translate((float)(Number(words[2]) * 100), (float)(ground.Height - (Number(words[3]) * 100)));
            // A negative scale mirrors from side to side only; Abs keeps the picture upright.
            canvas.Scale((float)Number(words[4]), (float)Math.Abs(Number(words[4])));
            Put(canvas, "Backgrounds/" + words[1], null, 0, 0);
            canvas.Restore();
        }

        using SKData data = ground.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    /// <summary>What is lifted comes after everything that it stands on.</summary>
    private static double Depth(string[] words, string[][] all) => words[0] == "person" || Number(words[4]) == 0
        ? Depth(words)
        : all.Where(other => other[0] is not ("person" or "above") && Footprint(other).IntersectsWith(Footprint(words))).Max(Depth) + 0.01;

    /// <summary>
    /// The cells that a piece covers; a negative orientation swaps its width and length. Pieces
    /// that merely share an edge do not intersect, so neighbours do not count as standing on each
    /// other.
    /// </summary>
    private static SKRect Footprint(string[] words)
    {
        FurnitureItem item = FurnitureList.Find(words[0], words[1]);
        bool turned = Number(words[5]) < 0;
        return SKRect.Create((float)Number(words[2]), (float)Number(words[3]), turned ? item.Length : item.Width, turned ? item.Width : item.Length);
    }

    /// <summary>
    /// The sum of the coordinates of the middle: a piece of 2 by 4 at cell 8 0 has 8 + 0 + 3 = 11.
    /// Turning it changes nothing, since the sum of the sides stays the same. A person counts as
    /// one cell by one, hence the 1.
    /// </summary>
    private static double Depth(string[] words)
    {
        if (words[0] == "person")
        {
            return Number(words[1]) + Number(words[2]) + 1;
        }

        FurnitureItem item = FurnitureList.Find(words[0], words[1]);
        return Number(words[2]) + Number(words[3]) + ((item.Width + item.Length) / 2.0);
    }

    /// <summary>
    /// The feet are at the origin and the top of the head is 270 above it, which the halved canvas
    /// makes 135.
    /// </summary>
    private static void Person(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = new SKColor(0xFF8F93A8), IsAntialias = true };
        canvas.DrawRoundRect(SKRect.Create(-34, -180, 68, 180), 30, 30, paint);
        canvas.DrawCircle(0, -220, 50, paint);
    }

    private static void Put(SKCanvas canvas, string address, string? sprite, float left, float bottom)
    {
        using SKImage sheet = SKImage.FromEncodedData(Studio.Draw(address + ".crn")!);
        // Without a sprite's name the first entry of the list is taken.
        XElement found = XElement.Parse(System.Text.Encoding.UTF8.GetString(Studio.Draw(address + ".xml")!)).Elements().First(entry => sprite is null || (string?)entry.Attribute("name") == sprite);
        float Of(string name) => (float)Number(found.Attribute(name)!.Value);
        float width = Of("width");
        float height = Of("height");
        // The point left, bottom is the lower left corner of the whole frame, and the offsets
        // place the cut picture within it: with left -557 and frameX -20 it begins at -537.
        canvas.DrawImage(
            sheet, SKRect.Create(Of("x"), Of("y"), width, height), SKRect.Create(left - Of("frameX"), bottom - Of("frameHeight") - Of("frameY"), width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>
    /// The lists write a decimal point, whatever the language of the machine.
    /// </summary>
    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
