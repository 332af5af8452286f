namespace Pelmora.Artwork.People.Clothes;

/// <summary>Prints that follow the body.</summary>
public static class Print
{
    public const int Plain = 0;
    public const int Stripes = 1;
    public const int Dots = 2;
    public const int Checks = 3;
    public const int Heart = 4;
    public const int Star = 5;
    public const int Band = 6;
    public const int Flowers = 7;
    public const int Zigzag = 8;

    public static Action<SKCanvas> Of(Item item, int kind, float from, float to) => kind switch
    {
        Stripes => c => Rings(c, item.Accent.Base, from + 18, to, 20, 8),
        Dots => c => Grid(from, to, 18, 14, (x, y, _) => c.Fill(Curve.Circle(x, y, 2.5f), item.Accent.Light)),
        Checks => c => Chequer(c, item, from, to),
        Heart => c => c.Fill(Curve.Closed(new(337, 376, true), (326, 364), (329, 355), new(337, 359, true), (345, 355), (348, 364)),
            item.Accent.Base),
        Star => c => c.Fill(Curve.Star(336, 366, 12, 5.4f), item.Accent.Light),
        Band => c => Bands(c, item, from),
        Flowers => c => Grid(from, to, 27, 21, (x, y, i) => Flower(c, item, x, y, i % 2 == 0)),
        Zigzag => c => Zigzags(c, item, from, to),
        _ => Nothing,
    };

    private static void Nothing(SKCanvas c)
    {
    }

    private static void Chequer(SKCanvas c, Item item, float from, float to)
    {
        Rings(c, item.Cloth.Light, from + 18, to, 20, 8);
        for (float x = 270; x < 400; x += 17)
        {
            c.Stroke(Curve.Open((x, from - 20), (x + 2, to + 20)), item.Accent.Base.WithAlpha(150), 4);
        }
    }

    private static void Bands(SKCanvas c, Item item, float from)
    {
        Rings(c, item.Accent.Base, from + 34, from + 40, 40, 17);
        Rings(c, item.Cloth.Line.WithAlpha(90), from + 37, from + 43, 40, 3);
    }

    private static void Flower(SKCanvas c, Item item, float x, float y, bool isGolden) =>
        c.Flower(x, y, item.Accent.Light, 3.2f, 2.5f, 1.8f, isGolden ? null : item.Cloth.Line.WithAlpha(150));

    private static void Zigzags(SKCanvas c, Item item, float from, float to)
    {
        for (float y = from + 22; y < to; y += 26)
        {
            var path = new SKPathBuilder();
            path.MoveTo(250, y);
            for (int i = 1; i < 20; i++)
            {
                path.LineTo(250 + (i * 8), y + (i % 2 * 7));
            }

            c.Stroke(path.Detach(), item.Accent.Light, 3.4f);
        }
    }

    private static void Rings(SKCanvas c, SKColor colour, float from, float to, float step, float width)
    {
        for (float y = from; y < to; y += step)
        {
            c.Fill(Curve.Closed(new(230, y - 5, true), (320, y + 2), (345, y + 1), new(420, y - 6, true),
                new(420, y - 6 + width, true), (345, y + 1 + width), (320, y + 2 + width), new(230, y - 5 + width, true)), colour);
        }
    }

    private static void Grid(float from, float to, float dx, float dy, Action<float, float, int> draw)
    {
        int row = 0;
        for (float y = from + 8; y < to + 10; y += dy, row++)
        {
            int column = 0;
            for (float x = 240 + (row % 2 * dx / 2); x < 420; x += dx, column++)
            {
                draw(x, y, row + column);
            }
        }
    }
}
