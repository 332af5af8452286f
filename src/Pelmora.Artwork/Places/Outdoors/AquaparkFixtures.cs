/*
 * Holds the ground tiles and small furniture of the aquapark as Designs, listed by picture address
 * in All. Ground goes through Tile, which clips a painter to five by five cells, so the painters
 * may draw well past the edge and let their patterns run on from tile to tile. Furniture draws
 * straight into its own Design.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The ground of the aquapark, and the smaller pieces that stand on it.</summary>
internal static class AquaparkFixtures
{
    /// <summary>
    /// Has to come before All, which puts this same Design under four addresses; static fields are
    /// set in the order of the text.
    /// </summary>
    private static readonly Design border = Tile(g =>
    {
        g.Fill(Iso.Area(-1, -1, 6, 6), "C8945C");
        for (int i = 0; i < 4; i++)
        {
            // Planks are 1.15 wide with gaps of 0.1. The last one ends at 4.95 and the next tile
            // starts at 0.05, so the gap across the edge is 0.1 as well.
            g.Fill(Iso.Area(-1, (i * 1.25) + 0.05, 6, (i * 1.25) + 1.2), Strokes.Timber.Light(0.3 + (i % 3 * 0.08)));
        }
    });

    public static readonly Dictionary<string, Design> All = new()
    {
        ["Floor/Floor141"] = Tile(Grass),
        ["Floor/Floor142"] = Tile(Mosaic),
        ["Floor/Floor143"] = border,
        ["Floor/Floor146"] = border,
        ["Floor/Floor147"] = border,
        ["Floor/Floor149"] = border,
        ["Nightstand/Nightstand13"] = new("Swimwear counter", 4, 5, 150, (g, p) => Counter(g)),
        ["Aquapark/Bush1"] = new("Palm", 14, 14, 640, (g, p) =>
        {
            g.RaisedBed(Planting.Circle(7, 7, 6.6), Planting.Cool);
            g.CocoPalm(7, 7, 620, lean: -40);
            // Comes last, as it stands nearer to the viewer than the trunk at 7, 7.
            g.Fern(8, 8, 130, Palette.Coral, up: 20);
        }),
    };

    /// <summary>Five cells each way, reaching a pixel under its neighbours so that no seam shows.</summary>
    private static Design Tile(Action<Easel> draw) => new("Ground", 5, 5, 0, (g, p) =>
    {
        using Easel.Held inside = g.Clip(Iso.Area(-0.06, -0.06, 5.06, 5.06));
        draw(g);
    });

    private static void Counter(Easel g)
    {
        g.Shadow(4, 5);
        g.Box(0.2, 0, 0, 3.8, 5, 70, "6CC8D4", edge: 0.1, top: 0);
        using (g.OnWall(Facade.AlongY(3.9), 2.5, up: 34))
        {
            g.Lifebuoy(19, Palette.Coral);
        }

        // The board starts 2 below the top of the body, so no gap shows, and juts out by 0.2 on
        // both long sides.
        g.Box(0, 0, 68, 4, 5, 78, Strokes.Timber, edge: 0.1, top: 3);
        for (int i = 0; i < 3; i++)
        {
            // Each layer starts where the one below ends: 78, 87 and 96.
            g.Box(1.2, 0.5, 78 + (i * 9), 3.4, 2.4, 87 + (i * 9), Strokes.Bright[i + 1], edge: 0.3, top: 4, bottom: 4, line: 1.6);
        }

        using Easel.Held small = g.Shrink(Iso.At(2.4, 3.8, 78), 0.7);
        g.BeachBall(2.4, 3.8, up: 78);
    }

    private static void Grass(Easel g)
    {
        g.Fill(Iso.Area(-1, -1, 6, 6), "A8D880");
        // The light stripe is 2.5 wide and leaves 1.25 on either side, so the darker stripes also
        // become 2.5 wide where tiles meet.
        g.Fill(Iso.Area(1.25, -1, 3.75, 6), "B0DC88");
        foreach (var (x, y, blade) in (ReadOnlySpan<(double, double, Tint)>)
            [(1.4, 1.6, "94C870"), (3.9, 3.2, "C0E498"), (2, 4.2, "9CD078")])
        {
            Spot p = Iso.At(x, y);
            g.Fill(Shape.Line(-5, 0, -10, -10, -2, -5, 0, -14, 3, -5, 10, -9, 6, 0).Close().Shift(p.X, p.Y), blade);
        }
    }

    private static void Mosaic(Easel g)
    {
        using Easel.Held flat = g.OnGround(2.5, 2.5);
        g.Fill(Shape.Box(-60, -60, 120, 120), "E4D0AC");
        g.Fill(Shape.Box(-49, -49, 98, 98, 3), "FBF0D8");
        // Each round is centred on a corner, so a tile shows a quarter of it and four neighbours
        // complete it.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-50, -50), (50, -50), (-50, 50), (50, 50)])
        {
            g.Fill(Shape.Oval(x, y, 30, 30), "A4DCE0");
            g.Fill(Shape.Oval(x, y, 17, 17), "D8F4F4");
        }

        g.Fill(Shape.Star(0, 0, 24, points: 4, inner: 0.5), "F8C4A4");
    }
}
