using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>The pieces that stand on the square on New Year's days.</summary>
internal static class NewYearFixtures
{
    /// <summary>How high the great tree is, without its star.</summary>
    private const double TreeHigh = 1020;

    private static readonly Tint red = "DC4C4C";
    private static readonly Tint needles = "3E9470";

    public static readonly Dictionary<string, Design> All = new()
    {
        ["BigCupboard/BigCupboard1033"] = new("New Year tree", 10, 10, 1120, (g, p) => Tree(g)),
        ["BigCupboard/BigCupboard1034"] = new("Stall with presents", 8, 16, 480, (g, p) =>
        {
            new Kiosk(0, 0.4, 7, 13, new("TOYS", "5CA484", red, Ware.Toys)).Draw(g, snow: true);
            g.Present(5.6, 14.6, 2.4, Palette.Butter);
            g.Present(2.6, 14.8, 2, red);
        }),
        ["BigCupboard/BigCupboard1030"] = new("Sleigh with presents", 8, 12, 230, (g, p) => Sleigh(g)),
        ["Cupboard/Cupboard1052"] = new("Lamp with a wreath", 2, 2, 460, (g, p) =>
        {
            g.Draw(Shape.Oval(0, 22, 40, 18), Roofs.Snow, "B4CCE4", 2);
            g.LampPost(1, 1);
            g.Halo(0, 20 - StreetThings.Flame, 90, Strokes.Lamplight, 0.6);
            Wreath(g, Iso.At(1, 1, 250));
        }),
        ["Sofa/Sofa1014"] = Bench(Strokes.Timber, red),
        ["Sofa/Sofa1015"] = Bench("6CA890", Strokes.Cream),
    };

    private static Design Bench(Tint wood, Tint rug) => new("Snowy bench", 6, 10, 150, (g, p) =>
    {
        g.Settle(p.L, wood, rug);
        for (double y = 2; y < 9; y += 2)
        {
            g.Stroke(Iso.Top(43, Shape.Line(1.6, y, 5.2, y)), rug == red ? Strokes.Cream : red, 5, 0.8);
        }

        using Easel.Held back = g.OnWall(Facade.AlongY(1), p.L / 2, up: 116);
        g.Draw(Shape.Blob(-100, -4, -84, -20, -30, -16, 30, -20, 86, -18, 100, -4, 76, 8, 50, 2, 24, 12, -6, 3, -40, 11, -70, 3),
            Roofs.Snow, "9CB8D8", 2);
    });

    private static void Wreath(Easel g, Spot middle)
    {
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.Tau / 12);
            g.Inked(Shape.Star(middle.X + (cos * 32), middle.Y + (sin * 32), 16, points: 7, inner: 0.65), needles.Light(i % 2 * 0.2), 1.5);
            g.Ball(middle + (new Spot(cos, sin) * 32), 4, i % 2 == 0 ? red : Palette.Butter, 1);
        }

        g.Bow(middle + new Spot(0, 32), size: 0.9, red);
    }

    private static void Tree(Easel g)
    {
        g.Footing(5, 5, 220);
        g.Turned(5, 5, red, [(140, 0), (140, 16)], smooth: false, inside: Roofs.Snow);
        g.DressedFir(5, 5, TreeHigh);
        foreach (var (i, (x, y, size)) in new[]
        {
            (1.4, 9.0, 3.0), (9.0, 1.4, 3.2), (4.6, 9.2, 2.2), (9.2, 5.0, 2.4), (8.4, 8.4, 3.0),
        }.Index())
        {
            g.Present(x, y, size, Strokes.Bright[i]);
        }
    }

    private static void Sleigh(Easel g)
    {
        void Flank(double x, Tint paint)
        {
            using Easel.Held side = g.OnWall(Facade.AlongY(x), 6);
            g.Rod(Shape.Curve(112, -4, 0, -4, -96, -6, -126, -34, -108, -56, -96, -40)
                .Add(Shape.Line(-60, -6, -54, -30)).Add(Shape.Line(70, -6, 64, -30)),
                Palette.Butter, 6);
            Shape body = new Shape().From(-76, -28).Bend(-104, -40, -104, -84, -84, -100).Bend(-60, -100, -60, -66, -20, -66)
                .Bend(50, -66, 40, -140, 104, -140).Bend(112, -90, 106, -40, 84, -28).Close();
            g.Fill(body, paint);
            g.Rod(body, Palette.Butter, 4);
            g.Fill(Shape.Star(66, -76, 20).Add(Shape.Star(16, -46, 9)).Add(Shape.Star(-66, -56, 11)), Strokes.Cream);
        }

        g.Shadow(8, 12, 0.24);
        Flank(1, red.Deep);
        g.Box(1, 1, 28, 7, 1.8, 132, red, edge: 0.1, top: 4);
        g.Box(1, 1.6, 28, 7, 10, 56, red.Right, edge: 0.1, top: 2);
        g.Present(3.6, 3.6, 3.6, Palette.Sky, up: 56);
        g.Present(3.6, 3.4, 2.2, Palette.Butter, up: 124);
        g.Present(2.8, 7.6, 2.6, Palette.Mint, up: 56);
        g.Sample(Ware.Toys, Iso.At(5.4, 7.4, 60), 0, size: 1.5);
        g.Box(1, 9.8, 28, 7, 10.6, 92, red, edge: 0.1, top: 4);
        Flank(7, red);
    }
}
