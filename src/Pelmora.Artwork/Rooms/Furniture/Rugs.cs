namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>
/// Rugs lie among the floor tiles: nine pieces make one, and the middle ones may be repeated for larger rugs. Three letters tell kind,
/// colours and piece: "Rug0_cae" is the middle of the third kind in the first colours, and "Rug0_caj" a small mat, whole. The 0 puts them
/// behind all floors in the shop.
/// </summary>
internal static class Rugs
{
    /// <summary>Three rows of three.</summary>
    public const int Pieces = 9;

    /// <summary>A whole mat comes after the pieces of a rug.</summary>
    private const int Whole = Pieces;

    private const string Prefix = "Rug0_";

    private static readonly (string Label, Action<Easel, Piece> Pattern)[] kinds =
    [
        ("Woven rug", Diamonds), ("Soft rug", Dots), ("Striped rug", Stripes),
        ("Flower rug", Flowers), ("Star rug", Stars), ("Checked rug", Checks),
    ];

    /// <summary>What the shop offers: a page of mats, each kind at least once, and then the pieces, kind by kind.</summary>
    public static IEnumerable<string> Names =>
        Enumerable.Range(0, Pieces).Select(place => Name(place % kinds.Length, ColoursOf(place), Whole)).Concat(
            from kind in Enumerable.Range(0, kinds.Length)
            from piece in Enumerable.Range(0, Pieces)
            select Name(kind, ColoursOf(kind), piece));

    /// <summary>The design behind a name; null for one that is no rug's.</summary>
    public static (Design Design, ColourScheme Colours)? Find(string name)
    {
        if (name.Length != Prefix.Length + 3 || !name.StartsWith(Prefix, StringComparison.Ordinal))
        {
            return null;
        }

        int Letter(int at, int count) => Math.Abs(name[Prefix.Length + at] - 'a') % count;
        var (label, pattern) = kinds[Letter(0, kinds.Length)];
        return (Part(label, pattern, Letter(2, Whole + 1)), ColourScheme.All[Letter(1, ColourScheme.All.Length)]);
    }

    /// <summary>The kind counts from 1, column and row from 0 to 2.</summary>
    public static string Name(int kind, string colours, int column, int row) =>
        Name(kind - 1, Array.FindIndex(ColourScheme.All, scheme => scheme.Name == colours), (row * 3) + column);

    private static int ColoursOf(int place) => (1 + (place * 3)) % ColourScheme.All.Length;

    private static string Name(int kind, int colours, int piece) =>
        $"{Prefix}{(char)('a' + kind)}{(char)('a' + colours)}{(char)('a' + piece)}";

    private static Design Part(string label, Action<Easel, Piece> pattern, int place) => new(label, 5, 5, 0, (g, p) =>
    {
        bool isWhole = place == Whole;
        bool left = isWhole || place % 3 == 0;
        bool right = isWhole || place % 3 == 2;
        bool back = isWhole || place < 3;
        bool front = isWhole || place >= 6;

        // What lies this far from the rug's edge; on the other sides it goes on under the next piece.
        Shape Inner(double inset)
        {
            double x0 = left ? inset : -0.05;
            double y0 = back ? inset : -0.05;
            return Iso.Top(0, Shape.Box(x0, y0, (right ? 5 - inset : 5.05) - x0, (front ? 5 - inset : 5.05) - y0));
        }

        Tint ground = p.Colour.Light(0.72);
        g.Fill(Inner(-0.05), p.Colour.Ink);
        g.Fill(Inner(0.08), p.Accent.Light(0.2));
        g.Fill(Inner(0.45), p.Colour);
        g.Fill(Inner(1.05), ground.Glint);
        Shape field = Inner(1.2);
        g.Fill(field, ground);
        using (g.Clip(field))
        {
            pattern(g, p);
        }

        // Stitches along the border.
        using (g.Clip(Inner(0.45)))
        {
            for (double at = 0.25; at < 5; at += 0.5)
            {
                Stitch(left, 0.75, at, 0);
                Stitch(right, 4.25, at, 0);
                Stitch(back, at, 0.75, 1);
                Stitch(front, at, 4.25, 1);
            }
        }

        void Stitch(bool wanted, double x, double y, int along)
        {
            if (wanted)
            {
                g.Stroke(Iso.Top(0, along == 1 ? Shape.Line(x - 0.12, y, x + 0.12, y) : Shape.Line(x, y - 0.12, x, y + 0.12)),
                    ground.Glint, 2.6, 0.9);
            }
        }
    });

    private static void Diamonds(Easel g, Piece p)
    {
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0, 0), (5, 0), (0, 5), (5, 5), (2.5, 2.5)])
        {
            Diamond(x, y, 1.15, p.Colour);
            Diamond(x, y, 0.72, p.Accent);
            Diamond(x, y, 0.3, Palette.Cream);
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(2.5, 0), (2.5, 5), (0, 2.5), (5, 2.5)])
        {
            Diamond(x, y, 0.45, p.Second);
        }

        void Diamond(double x, double y, double r, Tint colour) =>
            g.Fill(Iso.Top(0, Shape.Line(x - r, y, x, y - r, x + r, y, x, y + r).Close()), colour);
    }

    private static void Dots(Easel g, Piece p)
    {
        for (int i = 0; i <= 4; i++)
        {
            for (int j = 0; j <= 4; j++)
            {
                Spot at = Iso.At(i * 1.25, j * 1.25);
                g.Fill(Shape.Oval(at.X, at.Y, 7, 3.6), (i + j) % 2 == 0 ? p.Colour : p.Accent, 0.85);
            }
        }
    }

    private static void Stripes(Easel g, Piece p)
    {
        Tint[] bands = [p.Colour, Palette.Cream, p.Accent, Palette.Cream, p.Second];
        for (int i = 0; i < 5; i++)
        {
            g.Fill(Iso.Top(0, Shape.Box(-0.1, i + 0.14, 5.2, 0.72)), bands[i], 0.85);
        }
    }

    private static void Flowers(Easel g, Piece p)
    {
        foreach (var (x, y, big) in (ReadOnlySpan<(double, double, bool)>)
        [
            (0, 0, true), (5, 0, true), (0, 5, true), (5, 5, true), (2.5, 2.5, true), (2.5, 0, false),
            (2.5, 5, false), (0, 2.5, false), (5, 2.5, false),
        ])
        {
            for (int i = 0; i < 6; i++)
            {
                var (sin, cos) = Math.SinCos(i * Math.PI / 3);
                double far = big ? 0.62 : 0.3;
                Spot petal = Iso.At(x + (cos * far), y + (sin * far));
                g.Fill(Shape.Oval(petal.X, petal.Y, big ? 10 : 5, big ? 5.4 : 2.8), big ? p.Accent : p.Second);
            }

            Spot middle = Iso.At(x, y);
            g.Fill(Shape.Oval(middle.X, middle.Y, big ? 7 : 3.4, big ? 3.8 : 1.9), Palette.Butter);
        }
    }

    private static void Stars(Easel g, Piece p)
    {
        foreach (var (x, y, r, c) in (ReadOnlySpan<(double, double, double, Tint)>)
        [
            (1.3, 1.3, 0.8, p.Accent), (3.7, 3.4, 0.95, Palette.Butter), (3.8, 0.9, 0.5, p.Second), (1, 3.8, 0.55, p.Colour),
        ])
        {
            g.Fill(Iso.Top(0, Shape.Star(x, y, r, turn: Math.PI / 2)), c);
        }
    }

    private static void Checks(Easel g, Piece p)
    {
        for (int i = 0; i < 4; i++)
        {
            g.Fill(Iso.Top(0, Shape.Box((i * 1.25) + 0.3, -0.1, 0.62, 5.2)), p.Colour, 0.45);
            g.Fill(Iso.Top(0, Shape.Box(-0.1, (i * 1.25) + 0.3, 5.2, 0.62)), p.Colour, 0.45);
        }
    }
}
