namespace Pelmora.Artwork.People.Clothes;

/// <summary>
/// Hair that stands out has a second shape for under a hat: on the skull it lies flat, and curls swell out below the hat. All hair
/// has a shape for inside a hood, which shows only the face.
/// </summary>
internal static class Pressed
{
    /// <summary>What a hat leaves of the hair.</summary>
    private static readonly SKPath room = Curve.Closed(
        (300, 181), (338, 171), (372, 180), (393, 205), (398, 230), (412, 246), (440, 262), new(460, 640, true), new(210, 640, true),
        (236, 262), (264, 246), (276, 230), (280, 205));

    /// <summary>What a hood leaves of the head, and a little below its rim.</summary>
    private static readonly SKPath opening = Curve.Oval(341, 269, 60, 60);

    /// <summary>Where hair has to reach on the brow to be seen in a hood.</summary>
    private const int Fringe = 238;

    /// <summary>Whatever is below stays there, or a beard would slip.</summary>
    private const int Cheeks = 272;

    /// <param name="cut">The hair.</param>
    /// <param name="isBun">All that lies behind the head is a bun, and goes.</param>
    public static Cut Under(Cut cut, bool isBun = false) => cut with
    {
        Draw = item =>
        {
            cut.Draw(item);
            Press(item, "Head");
            if (!isBun)
            {
                Press(item, "HeadBack");
            }
        },
    };

    /// <summary>Inside a hood nothing hangs out at the neck, and a high hairline comes down into the opening.</summary>
    public static void Enclose(Item item)
    {
        if (!item.Parts.TryGetValue("HeadPressed", out Action<SKCanvas>? draw) && !item.Parts.TryGetValue("Head", out draw))
        {
            return;
        }

        item.Put("HeadEnclosed", c => c.Within(opening, () =>
        {
            c.Save();
            c.ClipRect(new SKRect(0, 0, Pen.CanvasWidth, Cheeks));
            c.Translate(0, Fringe - Hairline(draw));
            draw(c);
            c.Restore();
            c.ClipRect(new SKRect(0, Cheeks, Pen.CanvasWidth, Pen.CanvasHeight));
            draw(c);
        }));
    }

    /// <summary>How far down the hair reaches on the brow, at most to the fringe; a bald head has no line that could come down.</summary>
    private static int Hairline(Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Pen.CanvasWidth, Fringe + 1));
        using var canvas = new SKCanvas(bitmap);
        draw(canvas);
        int lowest = 0;
        foreach (int x in (int[])[320, 341, 362])
        {
            int y = Fringe;
            while (y > 0 && bitmap.GetPixel(x, y).Alpha < 100)
            {
                y--;
            }

            lowest = Math.Max(lowest, y);
        }

        return lowest > 0 ? lowest : Fringe;
    }

    private static void Press(Item item, string container)
    {
        if (!item.Parts.TryGetValue(container, out Action<SKCanvas>? draw))
        {
            return;
        }

        item.Put(container + "Pressed", c =>
        {
            c.SaveLayer();
            c.ClipPath(room, antialias: true);
            draw(c);

            // Where it is cut, it has an edge again.
            using var edge = new SKPaint
            {
                Color = item.Cloth.Line, Style = SKPaintStyle.Stroke,
                StrokeWidth = 2 * Pen.Outline, BlendMode = SKBlendMode.SrcATop, IsAntialias = true,
            };
            c.DrawPath(room, edge);
            c.Restore();
        });
    }
}
