/*
 * Paints the whole flower shop through Draw, from back to front: the fields outside, the floor,
 * the glass walls with their baskets, then the stands and the flower beds. Floor lays its own
 * layers in the same way, with Garland's stems beneath the mosaic blossoms. The parts share the
 * measures of hall and cells of 20 pixels on the ground, so positions in one method have to agree
 * with those in another. Furniture comes from FloristFurniture and flowers from Flora, picked by
 * position in its Stock.
 */
using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>A flower shop in a glasshouse, among fields of tulips.</summary>
internal static class FloristPicture
{
    /// <summary>
    /// Holds neither stands nor beds: the stands start at -5.5, are 5 deep and so end at -0.5, and
    /// the beds begin at 92 and at 116.6.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((0, 0, 87, 113));

    private static readonly Hall hall = new(-6, -6, 105, 124);
    private static readonly Tint sage = FloristFurniture.Sage;
    private static readonly Tint cream = "FFF8EC";

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Outskirts.TulipFields(s, hall);
        Floor(g);
        hall.Plinth(g, "E2AC90");
        hall.Walls(g, cream, (face, from, to) =>
        {
            // Glass: the fields show through.
            g.Fill(face.Panel(from, 0, to, hall.High), "E4F7F4", 0.62);
            // One bay of window per 10 cells. The green post comes last, so it covers the ends of
            // the cream bars on both its sides.
            for (double a = from; a < to; a += 10)
            {
                g.Glaze(face, a, 96, a + 10, hall.High, 0.1);
                g.Rod(face.Line(a + 5, 96, a + 5, 300).Add(face.Line(a, 200, a + 10, 200)), cream, 3.4);
                g.Rod(face.Lay(new Shape().From(a, 300).Bend(a, 430, a + 10, 430, a + 10, 300).Close())
                    .Add(face.Line(a + 2, 366, a + 5, 300, a + 8, 366)),
                    cream, 4);
                g.Rod(face.Line(a, 96, a, hall.High), sage, 11);
            }

            // The bricks come after the glass, which reaches down to 0, and the moulding from 92
            // to 106 then hides the seam at 96.
            g.Bricks(face, from, to, 0, 96, "E2A488", "F6E6D0");
            g.Moulding(face, from, to, 92, 106, cream);
        });
        foreach (var (face, length) in (ReadOnlySpan<(Facade, double)>)[(hall.Left, hall.Y1), (hall.Right, hall.X1)])
        {
            g.Vine(face.At(-5, 0.5, 408), face.At(length - 1, 0.5, 408), 24, (Flora.Bloom.Spike, "B99AEC"), Flora.Stock[5]);
            // A basket needs 9 cells from the start of its bay, so a length of 105 gets ten.
            for (int i = 0; (i * 10) + 9 < length; i++)
            {
                Spot hook = face.At((i * 10) + 4, 2.4, 350);
                g.Rod(face.At((i * 10) + 4, 0, 350), hook, sage, 4);
                // Steps of 3 through eleven kinds give 0, 3, 6, 9, 1 and so on, with no repeat
                // before the twelfth basket.
                g.HangingBasket(hook, Flora.Stock[i * 3 % Flora.Stock.Length]);
            }
        }

        g.Foliage(Iso.At(-3, -3), FloristFurniture.Clay, 1.6);
        for (int i = 0; i < 8; i++)
        {
            // Stands 10 long at every 13.4 leave gaps of 3.4, and the pail at 12.8 stands in such
            // a gap. Two and three steps take turns, in opposite order along the two walls.
            g.Put(FloristFurniture.Steps(10, 2 + (i % 2), i * 4), -5.5, 1 + (i * 13.4));
            // The 11 is the number of entries in Flora.Stock and must not exceed it.
            g.Pail(Iso.At(-2.4, 12.8 + (i * 13.4)), cream, Flora.Stock[((i * 5) + 6) % 11], 1.2);
            g.Put(FloristFurniture.Steps(10, 3 - (i % 2), (i * 5) + 2), 1 + (i * 13), -5.5, mirrored: true);
        }

        Bed(g, Plot.Of((92, 4, 103.4, 65)));
        Bed(g, Plot.Of((28, 116.6, 68, 123)));
    }

    private static void Floor(Easel g)
    {
        g.Flagged(hall.Floor, 5.5, "ECBC9C", "FBEEDC", round: 14);
        // The stems go under the aisle and the blossoms, which cover the places where they meet.
        Garland(g);
        Plot aisle = Plot.Of((10, 58, 44, 103));
        g.Majolica(aisle, 3.8, cream, "A5D0B0", "7CB08C", Leaf);
        g.Border(aisle, "E2A488", cream);
        // These centres are also points in Garland's stems; a blossom that is moved needs its
        // stems moved with it.
        foreach (var (x, y, radius, kind) in (ReadOnlySpan<(double, double, double, int)>)
            [(64, 88, 16, 0), (21, 39, 10, 1), (42, 28, 9, 2), (47, 53, 8, 0), (70, 34, 10, 1), (76, 62, 9, 2), (22, 14, 9, 0)])
        {
            // Blossoms of mosaic under the stands.
            using Easel.Held level = g.OnGround(x, y);
            Tint petal = kind == 0 ? "F6B8C8" : kind == 1 ? "CDB8EC" : "FBDC94";
            double r = radius * 20;
            g.Draw(Shape.Oval(0, 0, r, r), "B9D9B8", sage, 7);
            foreach (double ring in (ReadOnlySpan<double>)[1, 0.62])
            {
                for (int i = 0; i < 12; i++)
                {
                    // The turns add up within the level. The outer ring stands at 45, 75 up to 375
                    // degrees, and the inner one starts 45 further, at 420 or 60, so its petals
                    // fall midway between the outer ones.
                    g.Canvas.RotateDegrees(i == 0 ? 45 : 30);
                    g.Draw(Shape.Oval(r * ring * 0.6, 0, r * ring * 0.34, r * ring * 0.15),
                        ring < 1 ? petal.Light(0.5) : petal, cream, 3.4);
                }
            }

            g.Draw(Shape.Oval(0, 0, r * 0.2, r * 0.2), "F6CC6C", cream, 4);
        }

        g.Strew(hall.Floor, 520, 8, "F48FA8", "8CC47C", "FFFDF4", "EE6D7C", "FFD86C");
        // Comes last, so the light also falls on the strewn petals. Patches 8.6 wide at every 10
        // leave a strip of shade between them.
        for (int i = 0; i < 9; i++)
        {
            g.Sunlight(hall.Left, (i * 10) + 9, 8.6, from: 7, reach: 12, alpha: 0.3);
        }
    }

    /// <summary>
    /// Drawn in a square from -1 to 1 and then scaled to half a tile. Majolica calls this for its
    /// painted tiles only, with the canvas already turned upright.
    /// </summary>
    private static Shape Leaf(double half) => new Shape()
        .From(0, -0.72).Bend(0.7, -0.3, 0.5, 0.4, 0, 0.62).Bend(-0.5, 0.4, -0.7, -0.3, 0, -0.72).Close()
        .Add(Shape.Line(0, -0.4, 0, 0.8)).Map(p => p * half);

    /// <summary>A stem of mosaic with leaves, which joins the blossoms to one plant.</summary>
    private static void Garland(Easel g)
    {
        // Each row lists x and y in turn, in cells, and needs an even count. Branches begin at a
        // point of another stem, so that the plant hangs together.
        double[][] stems =
        [
            [64, 88, 52, 74, 47, 53, 34, 46, 21, 39, 12, 26, 22, 14],
            [47, 53, 52, 40, 42, 28, 44, 12, 60, 8, 78, 14], [64, 88, 80, 78, 76, 62, 64, 48, 70, 34, 84, 24],
            [64, 88, 50, 106, 30, 110, 8, 106], [64, 88, 80, 102, 96, 100], [21, 39, 8, 52, 5, 72, 4, 94],
        ];
        using Easel.Held level = g.OnGround();
        foreach (Shape stem in stems.Select(cells => Shape.Curve([.. cells.Select(cell => cell * 20)])))
        {
            // The wider cream line leaves an edge of 5 on both sides of the green.
            g.Stroke(stem, cream, 26);
            g.Stroke(stem, "6CAC7C", 16);
            foreach (var (i, (at, angle)) in Paving.Along(stem, step: 74).Index())
            {
                using Easel.Held here = g.Shift(at);
                // Leaves lean 0.9 radians to either side in turn. The shift ends with each leaf,
                // so neither place nor angle carries over to the next.
                g.Canvas.RotateRadians(angle + (i % 2 == 0 ? 0.9f : -0.9f));
                g.Draw(new Shape().From(6, 0).Bend(30, -44, 90, -36, 124, 0).Bend(90, 36, 30, 44, 6, 0).Close(),
                    i % 3 == 0 ? "A8D494" : "84C08C", cream, 5);
                g.Stroke(Shape.Line(12, 0, 96, 0), cream, 3);
            }
        }
    }

    private static void Bed(Easel g, Plot bed)
    {
        g.Box(bed.Left, bed.Top, 0, bed.Right, bed.Bottom, 18, "E2A488", 0.5, 3);
        g.Fill(Iso.Ring(bed.Left + 0.6, bed.Top + 0.6, bed.Right - 0.6, bed.Bottom - 0.6, 0.4, 18), "6B4A38");
        for (double x = bed.Left + 1.8; x < bed.Right - 0.8; x += 2.6)
        {
            for (double y = bed.Top + 1.8; y < bed.Bottom - 0.8; y += 2.6)
            {
                // Plants change in patches of 10.4 cells, four plants wide. In the bed at x = 92
                // the first term stays 9, so going along y the stock runs 9, 0, 2, 4. The
                // coordinates must not be negative here. Height 16 sets the stems 2 below the top
                // of the earth.
                g.Bunch(Iso.At(x, y, 16), 34, 44, Flora.Stock[((int)(x / 10.4) + ((int)(y / 10.4) * 2)) % Flora.Stock.Length]);
            }
        }
    }
}
