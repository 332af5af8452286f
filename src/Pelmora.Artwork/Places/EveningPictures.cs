/*
 * Paints a street beside a canal at dusk, lit by glowing paper lanterns. Draw sets up ground,
 * water, houses, trees and lamps on the scenery, and after Finish and an overall tint adds the
 * strings and the floating lights, which thus keep their full colour. Lanterns on a string, on a
 * lamp or on the water all go through the same small painter. The strings and the street lamp need
 * just an easel, so they can also be painted without a Scenery.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>A summer's evening at the canal, with paper lanterns over the street and on the water.</summary>
internal static class EveningPictures
{
    public static readonly Plot Walk = Plot.Of((0, 97, 113, 121), (114, 0, 148, 229), (88, 153, 109, 213), (88, 213, 102, 218), (109, 153, 114, 193), (111, 104, 114, 121));

    private static readonly Tint[] papers = [Palette.Coral, Palette.Butter, Palette.Rose, "8FD0F0", Palette.Mint];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        g.Pave(Plot.Of((-160, 60, 149, 153), (86, -80, 149, 330), (-160, 96, 149, 122)), "EBDAC0", 6);
        s.Bare.And(Plot.Of((-160, 60, 149, 153), (86, -80, 330, 330)));
        g.Boards(Plot.Of((87, 153, 112, 216)), "E0B684", false, 2.6, 8);
        g.Checks(Plot.Of((0, 99, 112, 119)), "F1DCCB", "E6C6B4", 4);
        foreach (double x in (ReadOnlySpan<double>)[117, 143])
        {
            g.Fill(Grounds.Area(x, -40, x + 2, 330), "DDB98E", 0.85);
        }

        Canal(s);
        (double X0, double Y0, double X1, double Y1, int Storeys, Tint Wall, Tint Roof, Tint Awning)[] houses =
        [
            (-70, 58, -32, 94, 1, "F9E1BC", "8F7FB0", Palette.Coral), (-26, 58, 8, 94, 2, "F4CFC4", "E8866A", "62AACF"), (14, 58, 50, 94, 1, "DCEAF3", "7FA9D2", Palette.Honey),
            (56, 58, 92, 94, 2, "FBE8C8", "D9826A", "86C9A2"),
        ];
        foreach (var house in houses)
        {
            s.Build(house.X0, house.Y0, house.X1, house.Y1, 560, () => g.TownHouse(house.X0, house.Y0, house.X1, house.Y1, house.Storeys, house.Wall, house.Roof, house.Awning));
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(30, 190), (52, 172), (66, 200), (40, 226), (8, 176), (62, 236), (76, 176)])
        {
            // The last argument comes from x, which differs for all seven trees.
            s.Tree(x, y, 104, (int)x);
        }

        // The two posts stand where the last string in Lanterns is fastened, so the positions have
        // to be changed in both places.
        foreach (double x in (ReadOnlySpan<double>)[86.4, 113.4])
        {
            s.Stand(x, 152, 420, 120, () => Lantern(g, x, 152));
        }

        s.Grow("summer festival", 76);
        s.Finish();

        // the sun is low: everything turns rose and gold
        g.Dim(s.View.Whole, "F7DCD8");
        Lanterns(g);
        // The remainder picks the paper: y = 40 gives 0, and its neighbour, 2 further on, gives 2.
        // With five papers the two of a pair differ. A negative y would give a negative index.
        foreach (double y in (ReadOnlySpan<double>)[6, 40, 76, 112, 148, 184, 216])
        {
            Spot p = Iso.At(158, y);
            Floating(g, p, papers[(int)y % papers.Length]);
            Floating(g, p + new Spot(150, -30), papers[(int)(y + 2) % papers.Length]);
        }

        s.Daylight(0.9);
    }

    /// <summary>Strings of lanterns across the street, above the heads of the people.</summary>
    public static void Lanterns(Easel g)
    {
        for (int row = 0; row < 7; row++)
        {
            // the last one hangs along the deck, the others across the street
            double x = -44 + row * 22;
            Spot from = row < 6 ? Iso.At(x, 96, 330) : Iso.At(86.4, 152, 330);
            Spot to = row < 6 ? Iso.At(x + 8, 122, 330) : Iso.At(113.4, 152, 330);
            const double Sag = 36;
            // A parabola that adds nothing at the ends and the full 36 in the middle. At t = 0.2
            // it adds 36 * 4 * 0.2 * 0.8, about 23; larger y is lower on the picture.
            Spot Point(double t) => new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t + Sag * 4 * t * (1 - t));
            g.Stroke(Shape.Smooth([Point(0), Point(0.25), Point(0.5), Point(0.75), Point(1)], false), "7A5A6E", 3);
            for (int i = 1; i < 5; i++)
            {
                // Four lanterns at fifths of the string leave its ends free. Adding the row moves
                // the colours on by one from string to string.
                Paper(g, Point(i / 5.0) + new Spot(0, 6), 17, papers[(i + row) % papers.Length]);
            }
        }
    }

    /// <summary>A street lamp with three paper lanterns.</summary>
    public static void Lantern(Easel g, double x, double y)
    {
        Spot p = Iso.At(x, y);
        Tint iron = "6C5A78";
        g.Stroke(Shape.Line(p.X, p.Y, p.X, p.Y - 300), iron.Ink, 13);
        g.Stroke(Shape.Line(p.X, p.Y, p.X, p.Y - 300), iron, 8);
        g.Stroke(Shape.Curve(p.X - 62, p.Y - 262, p.X - 30, p.Y - 296, p.X, p.Y - 286, p.X + 30, p.Y - 296, p.X + 62, p.Y - 262), iron, 7);
        Paper(g, new Spot(p.X - 62, p.Y - 258), 24, Palette.Coral);
        Paper(g, new Spot(p.X + 62, p.Y - 258), 24, Palette.Butter);
        // The top lantern is painted last and covers the end of the post: its middle is at 340 -
        // 28 = 312, just above the post's 300.
        Paper(g, new Spot(p.X, p.Y - 340), 28, Palette.Rose);
    }

    private static void Canal(Scenery s)
    {
        Easel g = s.G;
        // The water starts at 149.2, right after the paving at 149, and the pale kerb drawn later
        // covers the seam.
        g.Water(Grounds.Area(149.2, -60, 420, 330), s.View, "canal", 0);
        g.Fill(Grounds.Area(149.2, -60, 152, 330), "3E8FB8", 0.28);
        g.Trace("F7ECD6", 16, 1, 148.8, -60, 148.8, 330);
        Tint[] hulls = [Palette.Coral, "62AACF", Palette.Butter];
        foreach (var (x, y, kind) in (ReadOnlySpan<(double, double, int)>)[(178, 62, 0), (186, 96, 1), (172, 132, 2)])
        {
            // Each pass has its own x, y and kind, so the callback draws the right boat. Kind is
            // also the index into hulls and must stay below 3.
            s.Stand(x, y, 320, 160, () => g.Boat(x, y, hulls[kind], kind == 1));
        }
    }

    private static void Floating(Easel g, Spot p, Tint paper)
    {
        g.Fill(Shape.Oval(p.X, p.Y + 8, 80, 34), Fade.Around(p.X, p.Y + 8, 80, 34, (0, "FFE08A", 0.6), (1, "FFE08A", 0)));
        g.Draw(Shape.Oval(p.X, p.Y + 4, 30, 12), "E3BC88", "8A5A34", 2);
        // With size 20 the paper's body ends 34 - 20 - 18 = -4, that is 4 below p, on the middle
        // of the wooden float.
        Paper(g, p + new Spot(0, -34), 20, paper);
    }

    private static void Paper(Easel g, Spot top, double size, Tint paper)
    {
        // The spot given is the top of the lantern and size its radius, so the middle lies one
        // size lower. The measures of the shapes follow size, but the widths of the lines stay
        // fixed.
        double y = top.Y + size;
        g.Fill(Shape.Oval(top.X, y, size * 3.4, size * 3.4), Fade.Around(top.X, y, size * 3.4, size * 3.4, (0, "FFD98A", 0.5), (1, "FFD98A", 0)));
        // The fade reaches beyond the body, so the rim keeps some of the light from inside.
        g.Draw(Shape.Oval(top.X, y, size, size * 0.9), Fade.Around(top.X, y, size * 1.3, size * 1.2, (0, "FFF3C4", 1), (0.5, paper.Top, 1), (1, paper, 1)), paper.Ink, 2.2);
        g.Stroke(Shape.Curve(top.X - size * 0.9, y, top.X, y + size * 0.16, top.X + size * 0.9, y), paper.Ink, 1.4, 0.5);
        g.Fill(Shape.Box(top.X - size * 0.4, y - size * 1.02, size * 0.8, size * 0.2, 2), paper.Ink);
        g.Fill(Shape.Box(top.X - size * 0.4, y + size * 0.82, size * 0.8, size * 0.2, 2), paper.Ink);
        g.Stroke(Shape.Line(top.X, y + size, top.X, y + size * 1.6), paper.Ink, 2.4);
    }
}
