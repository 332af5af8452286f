using SkiaSharp;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>
/// Hair that stands out has a second shape for under a hat: on the skull it lies flat, and curls swell out below the hat.
/// </summary>
internal static class Pressed
{
    /// <summary>What a hat leaves of the hair.</summary>
    private static readonly SKPath room = Curve.Closed(
        (300, 181), (338, 171), (372, 180), (393, 205), (398, 230), (412, 246), (440, 262), new(460, 640, true), new(210, 640, true),
        (236, 262), (264, 246), (276, 230), (280, 205));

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
