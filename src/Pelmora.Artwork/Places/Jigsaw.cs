using System.Runtime.InteropServices;

namespace Pelmora.Artwork.Places;

/// <summary>
/// A large thing that the game puts together from many pictures. Where two of them overlap, the one that comes first shows
/// the thing and the other leaves a gap, but for a narrow edge: scaled down, a picture fades out there. Shadows are left out
/// of that edge, as two of them would make a dark line.
/// </summary>
internal sealed class Jigsaw(Action<Easel> paint, params Jigsaw.Tab[] tabs)
{
    private const int Seam = 3;

    /// <summary>One picture; all places in pixels from the back corner of the place's grid, downwards.</summary>
    /// <param name="X">Where the game puts the picture's lower left corner.</param>
    /// <param name="Whole">The picture has no list: its own corner lies there.</param>
    /// <param name="Spare">How far a listed picture may reach beyond its corner, to the left and down.</param>
    internal sealed record Tab(string File, double X, double Y, int Width, int Height, bool Whole = false, int Spare = 0);

    public IEnumerable<string> Files => tabs.Select(tab => tab.File);

    public Atlas? Draw(string file)
    {
        int number = Array.FindIndex(tabs, tab => tab.File == file);
        if (number < 0)
        {
            return null;
        }

        Tab tab = tabs[number];
        double left = tab.X - tab.Spare;
        double top = tab.Y - tab.Height;
        int width = tab.Width + tab.Spare;
        int height = tab.Height + tab.Spare;
        using var picture = new SKBitmap(new SKImageInfo(width, height));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(SKColors.Transparent);
            foreach (Tab earlier in tabs.AsSpan(0, number))
            {
                canvas.ClipRect(
                    new SKRect(
                        (float)Math.Ceiling(earlier.X - earlier.Spare - left) + Seam,
                        (float)Math.Ceiling(earlier.Y - earlier.Height - top) + Seam,
                        (float)Math.Floor(earlier.X + earlier.Width - left) - Seam,
                        (float)Math.Floor(earlier.Y + earlier.Spare - top) - Seam), SKClipOperation.Difference);
            }

            canvas.Translate((float)-left, (float)-top);
            using var easel = new Easel(canvas);
            paint(easel);
        }

        foreach (Tab earlier in tabs.AsSpan(0, number))
        {
            (double x, double y) = (earlier.X - earlier.Spare - left, earlier.Y - earlier.Height - top);
            KeepSolid(picture,
                SKRectI.Floor(SKRect.Create((float)x, (float)y, earlier.Width + earlier.Spare, earlier.Height + earlier.Spare)));
        }

        string sprite = file[(file.LastIndexOf('/') + 1)..].Replace("-Atlas", "", StringComparison.Ordinal) + ".png";
        if (tab.Whole)
        {
            return SpriteSheet.Single(sprite, picture);
        }

        var sheet = new SpriteSheet();
        sheet.AddAround(sprite, picture, tab.Spare, tab.Spare);
        return sheet.Pack();
    }

    /// <summary>Clears what can be seen through in a part of a picture.</summary>
    private static void KeepSolid(SKBitmap picture, SKRectI part)
    {
        const uint Solid = 0xC0000000;
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        part = SKRectI.Intersect(part, picture.Info.Rect);
        for (int y = part.Top; y < part.Bottom; y++)
        {
            foreach (ref uint pixel in pixels.Slice((y * picture.Width) + part.Left, part.Width))
            {
                if (pixel < Solid)
                {
                    pixel = 0;
                }
            }
        }
    }
}
