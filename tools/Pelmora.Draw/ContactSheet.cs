/*
 * Lays the sprites of one or more sheets out in rows of fixed width and saves them as one picture.
 * Sheets turns each address into finished sheets, and Write places their sprites from left to
 * right, with a new row when one is full. The drawing goes into a recorder, because the height
 * follows from the last row; only then is a surface of that size made and the recording played
 * onto it.
 */
using System.Globalization;
using System.Xml.Linq;
using Pelmora.Artwork;
using Pelmora.Artwork.Interface;
using Pelmora.Artwork.People;
using Pelmora.Artwork.Rooms;
using SkiaSharp;

namespace Pelmora.Draw;

/// <summary>A grid of sprites with their names, to judge them by eye.</summary>
internal static class ContactSheet
{
    private const int Width = 1560;
    /// <summary>
    /// The longer side of a sprite may have this many pixels on the grid; larger ones are shrunk to
    /// it.
    /// </summary>
    private const int Largest = 300;

    public static void Write(string file, string[] addresses)
    {
        // The height is known only at the end.
        using var recorder = new SKPictureRecorder();
        SKCanvas canvas = recorder.BeginRecording(SKRect.Create(Width, 100_000));
        canvas.Clear(new SKColor(0xFF9DB8A0));
        using var font = new SKFont(SKTypeface.Default, 11);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        float x = 6;
        float y = 6;
        float row = 0;
        foreach ((string address, Atlas drawn) in addresses.SelectMany(Sheets))
        {
            using SKImage sheet = SKImage.FromEncodedData(drawn.Png);
            // Without a slash LastIndexOf gives -1, so the whole address becomes the title.
            string title = address[(address.LastIndexOf('/') + 1)..];
            foreach (XElement sprite in XElement.Parse(System.Text.Encoding.UTF8.GetString(drawn.List)).Elements())
            {
                float Number(string name) => float.Parse(sprite.Attribute(name)!.Value, CultureInfo.InvariantCulture);
                string name = sprite.Attribute("name")!.Value;
                if (IsLaterFrame(name))
                {
                    continue;
                }

                float w = Number("width");
                float h = Number("height");
                // A sprite of 600 by 200 gets the scale 0.5 and is drawn 300 by 100; the limit of
                // 1 keeps small ones from being enlarged.
                float scale = Math.Min(1, Largest / Math.Max(w, h));
                // The picture decides the width, unless its caption needs more; a caption can
                // claim 130 at most.
                float wide = Math.Max((w * scale) + 8, Math.Min(130, font.MeasureText(title.Length > name.Length ? title : name) + 8));
                if (x + wide > Width)
                {
                    x = 6;
                    y += row + 8;
                    row = 0;
                }

                canvas.DrawImage(sheet, SKRect.Create(Number("x"), Number("y"), w, h),
                    SKRect.Create(x, y, w * scale, h * scale), Png.Smooth);
                canvas.DrawText(title.Length > 0 ? title : name, x, y + (h * scale) + 11, SKTextAlign.Left, font, ink);
                // Only the first sprite of a sheet carries the title, with its own name on a
                // second line below. Emptying the title makes the later ones show their name
                // alone.
                if (title.Length > 0)
                {
                    canvas.DrawText(name, x, y + (h * scale) + 22, SKTextAlign.Left, font, ink);
                    title = "";
                }

                x += wide;
                // The 22 leaves room for two lines of caption, even under sprites that have one.
                row = Math.Max(row, (h * scale) + 22);
            }
        }

        // Every sprite drawn makes the row at least 22 high, and a new row gets its sprite at
        // once, so zero means that nothing was drawn.
        if (row == 0)
        {
            throw new ArgumentException("there is nothing on these sheets");
        }

        using SKPicture grid = recorder.EndRecording();
        using var surface = SKSurface.Create(new SKImageInfo(Width, (int)(y + row + 6)));
        surface.Canvas.DrawPicture(grid);
        Png.Write(file, surface);
    }

    /// <summary>The sheets of the interface and of all that is for sale.</summary>
    private static IEnumerable<string> Folders =>
    [
        .. Studio.Artists.SelectMany(artist => artist.KnownAddresses)
            .Where(file => file.EndsWith(".xml", StringComparison.Ordinal)).Select(file => file[..^4]),
        .. FurnitureList.All.Select(item => $"Furniture/{item.Category}/{item.Name}"),
        .. from category in Wardrobe.Categories from name in Wardrobe.Names(category) select $"Clothes/{category}/{name}",
    ];

    /// <summary>Of a moving picture every fifth frame is enough to judge.</summary>
    private static bool IsLaterFrame(string name)
    {
        // Frames whose number leaves 2 when divided by 5 are kept: "walk_7.png" stays and
        // "walk_8.png" is left out. A name without a number after its last underscore is not a
        // frame and stays.
        int line = name.LastIndexOf('_');
        return line > 0 && name.EndsWith(".png", StringComparison.Ordinal)
            && int.TryParse(name.AsSpan((line + 1)..^4), out int frame) && frame % 5 != 2;
    }

    private static IEnumerable<(string Address, Atlas Sheet)> Sheets(string address)
    {
        if (address == "built-in")
        {
            return InterfaceArtist.BuiltIn();
        }

        // An address that can be made is a sheet of its own; any other is taken for a folder. The
        // slash keeps "Furniture/Chair" from matching a folder whose name merely begins that way.
        string[] all = Studio.Make(address + ".xml") is null
            ? [.. Folders.Where(sheet => sheet.StartsWith(address + "/", StringComparison.Ordinal)).Distinct()]
            : [address];
        // The sheets are made one by one as Write asks for them, not all beforehand.
        return all.Length > 0
            ? all.Select(sheet => (sheet, new Atlas(Studio.Make(sheet + ".crn")!, Studio.Make(sheet + ".xml")!)))
            : throw new ArgumentException($"there is no sheet or folder called {address}");
    }
}
