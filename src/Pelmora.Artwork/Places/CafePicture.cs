/*
 * Draws the cafe from the outside in: street and plants first, closed by s.Finish(0, 0), then the
 * floors, the walls, what hangs on them and the lawn flowers, before a second Finish and the
 * daylight. The order matters because later paint covers earlier. Bush stands apart: it paints one
 * bush at a given floor place, and Draw does not call it.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>A cafe with its kitchen, a lounge, a terrace and the street in front of it. All of it can be walked on.</summary>
internal static class CafePicture
{
    public static readonly Plot Walk = Plot.Of((0, 0, 171, 171));

    private const double High = 296;

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        g.Pave(Plot.Of((-200, 104, 320, 153), (171, -60, 182, 106)), Grounds.Slab, 6);
        s.Bare.And(Plot.Of((-200, 106, 320, 153), (172, -60, 182, 106)));
        s.Grow("cafe", 80);
        s.Finish(0, 0);
        Floors(g);
        g.Walls(0, 0, 171, 104, High, "FBE3DF", "F3B9C0");
        Hung(g);
        Lawn(s);
        s.Finish();
        s.Daylight();
    }

    /// <summary>A flowering bush that leans into the picture from its edge.</summary>
    public static void Bush(Easel g, double x, double y)
    {
        Spot p = Iso.At(x, y);
        Tint[] leaves = ["6DB07A", "7FBF6E", "97CB78"];
        (double X, double Y, double R)[] lobes =
        [
            (-20, -560, 130), (130, -520, 120), (-60, -400, 170), (180, -380, 160), (330, -330, 110), (40, -250, 200), (260, -190, 170), (400, -130, 110), (60, -90, 170), (240, -60, 140),
        ];
        // All outlines come before any fill, so the fills hide the lines inside the bush and only
        // its outer edge keeps one.
        foreach (var (dx, dy, r) in lobes)
        {
            g.Stroke(Shape.Oval(p.X + dx, p.Y + dy, r, r * 0.86), leaves[0].Ink, 8);
        }

        int kind = 0;
        foreach (var (dx, dy, r) in lobes)
        {
            Tint leaf = leaves[kind++ % 3];
            g.Fill(Shape.Oval(p.X + dx, p.Y + dy, r, r * 0.86), Fade.Around(p.X + dx - r * 0.3, p.Y + dy - r * 0.4, r * 1.5, r * 1.4, (0, leaf.Top, 1), (0.5, leaf, 1), (1, leaf.Right, 1)));
        }

        var scatter = new Pick("cafe bush");
        for (int i = 0; i < 190; i++)
        {
            var (dx, dy, r) = lobes[i % lobes.Length];
            var (sin, cos) = Math.SinCos(scatter.Part() * 6.28);
            // The square root spreads the marks evenly over the lobe: a value of 0.25 gives half
            // the reach, and a quarter of the area lies within that. The 0.86 holds them in from
            // the edge.
            double far = Math.Sqrt(scatter.Part()) * r * 0.86;
            double bx = p.X + dx + cos * far;
            double by = p.Y + dy + sin * far * 0.84;
            // Two of three marks are leaf strokes and every third is a flower, 64 of the 190.
            if (i % 3 > 0)
            {
                g.Stroke(Shape.Curve(bx - 10, by, bx, by + 6, bx + 10, by), i % 2 == 0 ? leaves[2].Glint : leaves[0].Deep, 3.4, 0.6);
                continue;
            }

            Tint petals = i % 2 == 0 ? Palette.Rose : "FFF3D6";
            foreach (double turn in (ReadOnlySpan<double>)[0, 1.26, 2.51, 3.77, 5.03])
            {
                var (up, side) = Math.SinCos(turn);
                g.Draw(Shape.Oval(bx + side * 9, by + up * 8, 7.5, 6.6), petals, petals.Ink, 1.6);
            }

            g.Fill(Shape.Oval(bx, by, 5, 4.4), Palette.Butter);
        }
    }

    private static void Floors(Easel g)
    {
        // The base boards go down first, and the checks, the other boards and the carpets are laid
        // on top of them, so their order decides what shows.
        g.Boards(Plot.Of((0, 0, 171, 58), (0, 58, 101, 104)), "EBC795", true, 2.6);
        g.Checks(Plot.Of((0, 0, 30, 50)), "FFF8EC", "CFEADB", 4);
        g.Checks(Plot.Of((0, 58, 44, 104)), "FFF3EC", "F6C8C8", 5.5);
        g.Boards(Plot.Of((101, 44, 171, 104)), "DDB68A", false, 2.2);
        g.Carpet(47, 62, 98, 100, "F4B8C2", "C9798C");
        g.Carpet(40, 16, 66, 36, "BFE0DC", "6FA9A8");
        g.Carpet(92, 18, 116, 40, "F9DDA8", "D99A5B");
        foreach (var (x0, y0, x1, y1) in (ReadOnlySpan<(double, double, double, double)>)[(30, 0, 30.4, 50), (0, 50, 30, 50.4), (44, 58, 44.5, 104), (101, 44, 101.5, 104), (101, 44, 171, 44.5)])
        {
            g.Fill(Grounds.Area(x0, y0, x1, y1), "B98A5C", 0.8);
        }

        // the step down to the street
        foreach (var (a, b) in (ReadOnlySpan<(Spot, Spot)>)[(new(0, 104), new(171, 104)), (new(171, 104), new(171, 0))])
        {
            Spot from = Iso.At(a.X, a.Y);
            Spot to = Iso.At(b.X, b.Y);
            g.Draw(Shape.Line(from.X, from.Y, to.X, to.Y, to.X, to.Y + 9, from.X, from.Y + 9).Close(), a.Y == b.Y ? "E2CFAE" : "CDB28C", "8A5A34", 2);
        }
    }

    private static void Hung(Easel g)
    {
        var left = Facade.AlongY(0);
        var right = Facade.AlongX(0);
        g.Shelf(left, 3, 16, 190, "cups");
        g.Shelf(left, 3, 16, 246, "jars");
        g.Shelf(left, 22, 34, 190, "tins");
        g.Skylight(left, 42, 9, 124, 250, "F49AB0");
        g.Framed(left, 54, 6, 160, 236, 1);
        g.Skylight(left, 66, 9, 124, 250, "F49AB0");
        g.Entry(left, 86, "6FA9A8", 9);
        g.Framed(left, 97, 5, 160, 230, 2);
        g.Shelf(right, 4, 16, 200, "plates");
        for (int i = 0; i < 5; i++)
        {
            double x = 49 + i * 24;
            g.Skylight(right, x, 10, 124, 250, "F49AB0");
            g.Framed(right, x + 12, 5.4, 166, 232, i);
        }

        // The strings run from y 60 to the corner, then along the other wall from x 1 to 121, each
        // starting where the one before it ended. They hang at 284, just below the wall's top at
        // 296.
        g.Flags(Iso.At(0, 60, 284), Iso.At(0, 30, 284), 22);
        g.Flags(Iso.At(0, 30, 284), Iso.At(0, 1, 284), 22);
        for (double x = 1; x < 120; x += 30)
        {
            g.Flags(Iso.At(x, 0, 284), Iso.At(x + 30, 0, 284), 22);
        }
    }

    /// <summary>Small flowers in the grass before the street.</summary>
    private static void Lawn(Scenery s)
    {
        var scatter = new Pick("front lawn");
        for (int i = 0; i < 120; i++)
        {
            Spot p = Iso.At(scatter.Between(0, 100), scatter.Between(158, 186));
            // Integer division gives each run of 12 flowers one petal colour, ten runs in all, and
            // the remainder starts the list again. The season needs at least one petal colour, or
            // this divides by zero.
            Tint petals = s.Season.Petals[i / 12 % s.Season.Petals.Length];
            s.G.Draw(Shape.Oval(p.X, p.Y, 5.6, 4.8), petals, petals.Ink, 1.2);
        }
    }
}
