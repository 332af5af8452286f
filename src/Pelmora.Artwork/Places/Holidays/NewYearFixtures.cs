using Pelmora.Artwork.Painting;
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
        using (g.Standing(5, 5))
        {
            DressedFir(g);
        }

        foreach (var (i, (x, y, size)) in new[]
        {
            (1.4, 9.0, 3.0), (9.0, 1.4, 3.2), (4.6, 9.2, 2.2), (9.2, 5.0, 2.4), (8.4, 8.4, 3.0),
        }.Index())
        {
            g.Present(x, y, size, Strokes.Bright[i]);
        }
    }

    /// <summary>A great fir with snow, lights, baubles and a star, whose foot is at (0, 0).</summary>
    public static void DressedFir(Easel g)
    {
        g.Rounded(Shape.Box(-26, -130, 52, 120, 10), -26, 26, "8A5A38");
        for (int tier = 0; tier < 8; tier++)
        {
            Tier(g, tier, low: -130 - (tier * 108), half: 236 - (tier * 26));
        }

        g.Halo(0, -TreeHigh - 24, 130, Strokes.Lamplight, 0.9);
        g.Rounded(Shape.Star(0, -TreeHigh - 24, 58), -58, 58, Palette.Butter);
    }

    /// <summary>One ring of boughs with its snow, its lights and its baubles.</summary>
    private static void Tier(Easel g, int tier, double low, double half)
    {
        double tip = Math.Max(low - 230, -TreeHigh);
        Spot Hem(double part, double up = 0) => new(half * part, low + ((1 - (part * part)) * half * 0.2) - up);
        g.Fill(Shape.Polygon(new(0, tip), Hem(0.86, up: 34), Hem(0, up: 34), Hem(-0.86, up: 34)), needles.Deep);

        // From both sides to the middle, which is nearest.
        int boughs = 13 - tier;
        for (int i = 0; i <= boughs; i++)
        {
            double part = (i % 2 == 0 ? -1 : 1) * (1 - (i / 2 * 2.0 / boughs));
            Bough(g, new(half * part * 0.3, tip + ((low - tip) * 0.3)), Hem(part), half * 1.3 / boughs, part);
        }

        for (double part = -0.75 + (tier % 2 * 0.25); part < 0.8; part += 0.5)
        {
            Spot Drift(double x, double up) => Hem(part + (x * 0.17), 62 + up);
            g.Draw(
                Shape.Smooth(
                    [
                        Drift(-1, -4), Drift(-0.5, 14), Drift(0.1, 20), Drift(0.7, 12), Drift(1, -6),
                        Drift(0.7, -18), Drift(0.4, -6), Drift(0, -26), Drift(-0.3, -8), Drift(-0.7, -16),
                    ], true),
                Roofs.Snow, "9CB8D8", 2);
        }

        for (double part = -0.8; part <= 0.8; part += 26 / half)
        {
            Spot bulb = Hem(part, up: 30 - (part * ((tier % 2 * 20) - 10)));
            g.Halo(bulb.X, bulb.Y, 22, Strokes.Lamplight, 0.9);
            g.Fill(Shape.Oval(bulb.X, bulb.Y, 5, 5), "FFFBE0");
        }

        int baubles = 5 - (tier * 3 / 8);
        for (int i = 0; i < baubles; i++)
        {
            g.Ball(Hem(((i + 0.5) / baubles * 1.7) - 0.85, up: 14 - (i % 2 * 6)),
                16 - (tier * 0.5), i % 2 == tier % 2 ? red : Strokes.Bright[1 + (tier % 3)]);
        }
    }

    /// <summary>A bough with its twigs, from the trunk to its tip.</summary>
    /// <param name="side">From -1, in the light, to 1.</param>
    private static void Bough(Easel g, Spot from, Spot to, double half, double side)
    {
        Spot way = to - from;
        Spot across = new Spot(-way.Y, way.X) * (half / way.Length);
        Spot At(double along, double off) => from + (way * (along / 6)) + (across * off);
        int[] twigs = [1, 2, 3, 4, 5];
        IEnumerable<Spot> Edge(int of) => twigs.Select(twig => (twig, Broad: of * (1.1 - (Math.Abs(twig - 3.2) * 0.22))))
            .SelectMany(at => new[] { At(at.twig + 0.35, at.Broad), At(at.twig + 0.2, at.Broad * 0.55) });

        Tint green = side < 0 ? needles.Light(-side * 0.2) : needles.Shade(side * 0.5);
        g.Inked(Shape.Polygon([from, .. Edge(1), to, .. Edge(-1).Reverse()]), green, 2);
        foreach (int twig in twigs)
        {
            g.Stroke(Shape.Smooth([At(twig + 0.34, 0.5), At(twig - 0.5, 0), At(twig + 0.34, -0.5)], false, 0), green.Light(0.4), 2.2, 0.8);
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
