using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>The pieces that stand at the summer festival. Those before the street are low or open, so that they hide nobody.</summary>
internal static class SummerFestFixtures
{
    private static readonly Tint lacquer = SummerFestPicture.Lacquer;
    private static readonly Tint bamboo = "D8BC70";
    private static readonly Tint dusk = "F0D4DC";

    public static readonly Dictionary<string, Design> All = new()
    {
        ["BigCupboard/BigCupboard1036"] = AtDusk(new("Gate with lanterns", 4, 16, 480, (g, p) => Gate(g))),
        ["BigCupboard/BigCupboard1037"] = AtDusk(new("Festival counter", 10, 7, 420, (g, p) => Counter(g))),
        ["BigCupboard/BigCupboard1038"] = AtDusk(new("Fence with lanterns", 2, 21, 190, (g, p) => Fence(g))),
        ["Sofa/Sofa1016"] = AtDusk(new("Bamboo bench", 6, 10, 220, (g, p) =>
        {
            g.Settle(p.L, bamboo, lacquer);
            g.PaperLantern(Iso.At(0.8, 0.4, 164), 18, PaperLanterns.Papers[1]);
        })),
    };

    private static Design AtDusk(Design design) => design with
    {
        Draw = (g, p) =>
        {
            using Easel.Lit light = g.In(dusk);
            design.Draw(g, p);
        },
    };

    private static void Gate(Easel g)
    {
        foreach (double y in (ReadOnlySpan<double>)[1.4, 14.6])
        {
            g.Footing(2, y, 40);
            g.Turned(2, y, Strokes.Stone, [(28, 0), (26, 26), (18, 34)], smooth: false);
            g.Turned(2, y, lacquer, [(16, 32), (14, 350)], smooth: false);
            g.Turned(2, y, Palette.Butter, [(18, 60), (18, 72)], smooth: false, inside: lacquer);
            g.Turned(2, y, lacquer, [(15.5, 72), (14, 350)], smooth: false);
        }

        g.Box(1.6, -0.4, 296, 2.5, 16.4, 318, lacquer, edge: 0.1, top: 2, depth: 0);
        g.HippedRoof((-0.4, -1.6, 4.4, 17.6), 362, 66, "4C9C9C");
        using (g.OnWall(Facade.AlongY(2.8), 8))
        {
            g.Rod(Shape.Box(-62, -326, 124, 44, 8), Palette.Butter, 5);
            g.Fill(Shape.Box(-60, -324, 120, 40, 7), "4C3C74");
            g.Write("FEST", new Spot(0, -304), 24, Palette.Butter, room: 100);
        }

        foreach (var (i, y) in (ReadOnlySpan<(int, double)>)[(0, 3.6), (2, 12.4), (1, -0.6), (1, 16.6)])
        {
            g.PaperLantern(Iso.At(2.8, y, 296), i == 1 ? 19 : 28, PaperLanterns.Papers[i]);
        }
    }

    private static void Counter(Easel g)
    {
        g.Shadow(10, 7, 0.28);
        g.Rod(Iso.At(0.6, 0.6), Iso.At(0.6, 0.6, SummerFestPicture.Pole), lacquer, 10);
        g.Box(1, 0.6, 0, 9.6, 3, 96, Strokes.Timber, edge: 0.1, top: 2);
        g.Box(0.4, 3, 0, 9.8, 6.8, 62, Strokes.Timber.Top, edge: 0.1, top: 2);
        using (g.OnWall(Facade.AlongX(6.8), 5.1))
        {
            for (int i = 0; i < 5; i++)
            {
                g.Inked(Shape.Box(-93 + (i * 37.4), -60, 36, 50, 3), i % 2 == 0 ? "4C68B0" : Strokes.Cream, 1.6);
                g.Bloom(-75 + (i * 37.4), -34, 11, i % 2 == 0 ? Palette.White : Palette.Rose);
            }
        }

        using Easel.Lit own = g.In(null);
        for (int i = 0; i < 3; i++)
        {
            Fan(g, Iso.At(2.6 + (i * 2.8), 1.6, 98), PaperLanterns.Papers[i + 1]);
        }

        using (g.OnWall(Facade.AlongX(5.2), 5.1))
        {
            g.Display(Ware.Fruit, -90, 0, -62);
            g.Display(Ware.Ices, 0, 90, -62);
        }
    }

    private static void Fan(Easel g, Spot foot, Tint paper)
    {
        Spot Tip(int rib) => foot + (new Spot(Math.Sin(rib * 0.3), -Math.Cos(rib * 0.3)) * 50);
        for (int rib = -3; rib < 3; rib++)
        {
            g.Draw(Shape.Polygon(foot, Tip(rib), Tip(rib + 1)), rib % 2 == 0 ? paper : paper.Light(0.5), paper.Ink, 1.5);
        }
    }

    private static void Fence(Easel g)
    {
        g.Shadow(2, 21, 0.24);
        g.Box(0, 0, 0, 2, 21, 30, bamboo, edge: 0.1, top: 2);
        for (double y = 0.4; y < 21; y += 0.8)
        {
            g.Stroke(Facade.AlongY(2).Line(y, 2, y, 28), bamboo.Ink, 1.6, 0.5);
        }

        for (int i = 0; i < 13; i++)
        {
            double y = 0.9 + (i * 1.6);
            if (i % 4 != 0)
            {
                g.Posy(Iso.At(1, y, 44), 24, i % 2 == 0 ? Palette.White : Palette.Rose);
                continue;
            }

            g.Rod(Iso.At(1, y, 30), Iso.At(1, y, 90), bamboo, 6);
            g.PaperLantern(Iso.At(1, y, 128), 20, PaperLanterns.Papers[i / 4]);
        }
    }
}
