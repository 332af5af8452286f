/*
 * Holds the tables on offer, in a small and a large list, and the methods that paint them. An
 * entry pairs a name, a footprint and a height with a painter, which reads size and colours from
 * the piece it is given, so one painter can serve both lists. Later paint covers earlier paint, so
 * a painter starts with the shadow and works from the back to the front and from the floor up. The
 * planes at x = w and y = l face the viewer, which makes larger x and y nearer.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Tables. Every top is 60 pixels high: what is put on a table is raised by just that much.</summary>
internal static class Tables
{
    private const int Top = 60;

    public static readonly Design[] Small =
    [
        new("Low table", 6, 8, Top, (g, p) => Plain(g, p, false, 1)),
        new("Pedestal table", 6, 6, Top, Pedestal),
        new("Glass table", 6, 8, Top, Glass),
        new("Travel chest", 5, 8, Top, Chest),
        new("Writing desk", 5, 10, Top, Desk),
        new("Barrel table", 5, 5, Top, Barrel),
    ];

    /// <summary>
    /// Plain, Pedestal and Glass also serve the small list, so a change to one of them shows in
    /// both sizes.
    /// </summary>
    public static readonly Design[] Large =
    [
        new("Dining table with runner", 8, 12, Top, (g, p) => Plain(g, p, true, 1)),
        new("Dining table on a pedestal", 10, 10, Top, Pedestal),
        new("Trestle table", 7, 13, Top, Trestle),
        new("Glass dining table", 8, 12, Top, Glass),
        new("Table with checked cloth", 8, 11, Top, Cloth),
        new("Tiled garden table", 8, 10, Top, Tiled),
    ];

    private static void Plain(Easel g, Piece p, bool runner, double edge)
    {
        double w = p.W;
        double l = p.L;
        Tint wood = p.Woodwork;
        g.Shadow(w - 0.3, l - 0.3, 0.2);
        Post(g, 1, 1, wood);
        Post(g, w - 1, 1, wood);
        Post(g, 1, l - 1, wood);
        g.Box(0.7, 0.7, Top - 20, w - 0.7, l - 0.7, Top - 7, wood.Shade(0.25), 0.4, 0);
        // The nearest post has to follow the rail, because it stands in front of it. The other
        // three come earlier and let the rail cover their upper ends.
        Post(g, w - 1, l - 1, wood);
        g.Box(0, 0, Top - 9, w, l, Top, wood, edge, 4, 3);
        g.Grain(Top, 0.3, 0.4, w, l - 0.4, wood, p.Pick);
        if (runner)
        {
            Tint cloth = p.Again ? p.Accent : p.Colour;
            Runner(g, w, l, cloth.Light(0.85), cloth);
        }
    }

    /// <summary>
    /// A square post around (x, y) from the floor to height 52. The top of a plain table begins at
    /// 51 and that of the desk at 52, so no gap shows between post and top.
    /// </summary>
    private static void Post(Easel g, double x, double y, Tint wood) =>
        g.Box(x - 0.38, y - 0.38, 0, x + 0.38, y + 0.38, Top - 8, wood, 0.3, 0, 3);

    /// <summary>
    /// Lays a strip 3.2 wide across the middle of the table: with l = 12 it runs from y 4.4 to 7.6.
    /// It lies 0.6 above the top and 0.02 outside the front, just clear of the wood it covers.
    /// </summary>
    private static void Runner(Easel g, double w, double l, Tint cloth, Tint border)
    {
        double y0 = (l / 2) - 1.6;
        double y1 = (l / 2) + 1.6;
        g.Draw(Iso.Top(Top + 0.6, Shape.Box(-0.02, y0, w + 0.04, y1 - y0, 0.1)), cloth.Top, cloth.Ink, 1.6);
        // The hanging end is straight down to height 40 at its sides and comes to a point at 32 in
        // the middle.
        g.Draw(Iso.Front(w + 0.02, Shape.Line(y0, Top, y1, Top, y1, Top - 20, (y0 + y1) / 2, Top - 28, y0, Top - 20).Close()),
            cloth.Right, cloth.Ink, 1.6);
        foreach (double y in (ReadOnlySpan<double>)[y0 + 0.45, y1 - 0.45])
        {
            g.Stroke(Iso.Top(Top + 0.6, Shape.Line(0, y, w, y)), border, 2.4, 0.85);
            g.Stroke(Iso.Front(w + 0.02, Shape.Line(y, Top, y, Top - 20)), border, 2.4, 0.7);
        }
    }

    /// <summary>The top is only rounded at its corners: a circle would leave what stands there in the air.</summary>
    private static void Pedestal(Easel g, Piece p)
    {
        // The same middle is used for x and y, so foot and doily are centred only on a square
        // table. Both entries that use this painter are square, 6 by 6 and 10 by 10.
        double middle = p.W / 2;
        double radius = 13.6 * p.W;

        // The foot of a large table has to reach out to be seen.
        double foot = p.W > 8 ? 0.72 : 0.5;
        Tint wood = p.Woodwork;
        Tint lace = p.Again ? p.Accent : p.Colour;
        g.Shadow(p.W, p.L, 0.2, p.W / 2, -0.6);
        g.Turned(middle, middle, wood.Shade(0.15),
            [(radius * foot, 0), (radius * (foot - 0.02), 8), (radius * 0.16, 16), (radius * 0.12, 28), (radius * 0.2, 50)]);
        Shape plate = Shape.Box(0, 0, p.W, p.L, p.W * 0.3);
        // The thickness of the plate is built from nine slices, heights 51 to 59. Ink for the
        // whole stack goes down first and the fills follow in a second loop, which leaves ink only
        // around the outside. In a single loop the ink of each slice would stripe the fill of the
        // one below.
        for (int z = Top - 9; z < Top; z++)
        {
            g.Stroke(Iso.Top(z, plate), wood.Ink, 4.8);
        }

        for (int z = Top - 9; z < Top; z++)
        {
            g.Fill(Iso.Top(z, plate), wood.Right);
        }

        g.Fill(Iso.Top(Top, plate), wood.Top);
        g.Stroke(Iso.Top(Top, plate), wood.Glint, 1.8, 0.7);
        Spot top = Iso.At(middle, middle, Top);
        for (int ring = 1; ring < 3; ring++)
        {
            // Corners tighten as the rings move inwards: at W = 10 the insets are 0.9 and 1.8, and
            // the corner radii 2.4 and 1.8.
            double inset = ring * p.W * 0.09;
            Shape edge = Shape.Box(inset, inset, p.W - (2 * inset), p.L - (2 * inset), p.W * (0.3 - (ring * 0.06)));
            g.Stroke(Iso.Top(Top, edge), wood.Right, 1.6, 0.3);
        }

        double doily = radius * 0.42;
        g.Fill(Shape.Oval(top.X, top.Y, doily, doily / 2), lace.Mix(Palette.Cream, 0.55));
        for (int i = 0; i < 16; i++)
        {
            // Sixteen small ovals at steps of 22.5 degrees form the scalloped rim. The sine is
            // halved because the doily is drawn half as high as it is wide.
            var (sin, cos) = Math.SinCos(i * Math.PI / 8);
            g.Fill(Shape.Oval(top.X + (cos * doily), top.Y + (sin * doily / 2), 5, 3), lace.Mix(Palette.Cream, 0.35));
        }

        g.Stroke(Shape.Oval(top.X, top.Y, doily * 0.66, doily * 0.33), lace, 2, 0.6);
    }

    /// <summary>
    /// The panes are translucent, so legs, shelf and the things on the shelf must be painted before
    /// them to show through.
    /// </summary>
    private static void Glass(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        Tint metal = Palette.Steel.Mix(p.Accent, 0.25);
        g.Shadow(w - 0.3, l - 0.3, 0.16);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.7, 0.7), (w - 0.7, 0.7), (0.7, l - 0.7), (w - 0.7, l - 0.7)])
        {
            g.Leg(x, y, Top - 4, 5, metal);
        }

        g.Box(0.5, 0.5, 16, w - 0.5, l - 0.5, 22, p.Woodwork, 0.6, 2, 2, 2);
        g.Box(1.4, l * 0.3, 22, 3.6, (l * 0.3) + 2.4, 27, p.Colour, 0.1, 1.5, 0, 1.6);
        // Starts at height 27, where the box beneath it ends, and is a little smaller on both
        // sides.
        g.Box(1.6, (l * 0.3) + 0.1, 27, 3.4, (l * 0.3) + 2.2, 31, p.Accent, 0.1, 1.5, 0, 1.6);
        Shape edge = Iso.Top(Top - 5, Shape.Box(0, 0, w, l, 1));
        Shape pane = Iso.Top(Top, Shape.Box(0, 0, w, l, 1));
        g.Fill(edge, "7FB7CC", 0.55);
        g.Fill(pane, "C9ECF5", 0.62);
        // The streaks of light start and end one unit beyond the table, and the second also passes
        // its edge at w * 1.08. The clip cuts them to the pane. The outlines come after it is
        // released, as it would cut away the outer half of their width.
        using (g.Clip(pane))
        {
            g.Fill(Iso.Top(Top, Shape.Line(w * 0.15, -1, w * 0.4, -1, w * 0.9, l + 1, w * 0.65, l + 1).Close()), "FFFFFF", 0.4);
            g.Fill(Iso.Top(Top, Shape.Line(w * 0.5, -1, w * 0.58, -1, w * 1.08, l + 1, w, l + 1).Close()), "FFFFFF", 0.35);
        }

        g.Stroke(edge, "4B7E96", 1.4, 0.6);
        g.Stroke(pane, "4B7E96", 2.2);
    }

    private static void Chest(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        Tint wood = p.Wood;
        Tint band = p.Colour.Shade(0.4);
        g.Shadow(w, l);
        g.Box(0.05, 0.05, 0, w - 0.05, l - 0.05, 42, wood, 0.2, 0);
        // Gives board seams at 14 and 28. The loop stops short of 42, where the lid begins.
        for (double z = 14; z < 42; z += 14)
        {
            g.Stroke(Iso.Front(w - 0.05, Shape.Line(0.2, z, l - 0.2, z)), wood.Ink, 1.4, 0.4);
            g.Stroke(Iso.Side(l - 0.05, Shape.Line(0.2, z, w - 0.2, z)), wood.Ink, 1.4, 0.4);
        }

        g.Box(-0.02, -0.02, 42, w + 0.02, l + 0.02, Top, wood.Light(0.12), 0.25, 4, 2);
        // Both bands are 0.6 wide and 1.1 from their end: with l = 8 they cover 1.1 to 1.7 and 6.3
        // to 6.9.
        foreach (double y in (ReadOnlySpan<double>)[1.1, l - 1.7])
        {
            g.Fill(Iso.Front(w + 0.03, Shape.Box(y, 0, 0.6, Top - 2)), band);
            g.Fill(Iso.Top(Top, Shape.Box(0.1, y, w - 0.1, 0.6)), band.Top);
        }

        // The lock plate reaches from 32 to 50 and so bridges the seam of the lid at 42. It is set
        // at w + 0.06, in front of the bands at w + 0.03.
        g.Draw(Iso.Front(w + 0.06, Iso.Panel((l / 2) - 0.55, 32, (l / 2) + 0.55, 50, 4)), Palette.Butter, Palette.Butter.Ink, 1.8);
        Spot hole = Iso.At(w + 0.06, l / 2, 40);
        g.Fill(Shape.Oval(hole.X, hole.Y, 2.2, 3), Palette.DeepBrown);
    }

    /// <summary>
    /// Two posts carry the end near y = 0, and a cabinet from l * 0.6 onwards takes the place of
    /// the other two.
    /// </summary>
    private static void Desk(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        Tint wood = p.Wood;
        g.Shadow(w, l, 0.24);
        Post(g, 0.6, 0.6, wood);
        Post(g, w - 0.6, 0.6, wood);
        g.Box(0.2, 0.3, Top - 18, w - 0.3, l * 0.6, Top - 7, wood.Shade(0.2), 0.1, 0);
        g.Box(0.15, l * 0.6, 6, w - 0.15, l - 0.15, Top - 8, p.Paint, 0.2, 0);
        // The drawers are 18 high and repeat every 21, so they fill 10 to 28 and 31 to 49. The
        // knobs at 19 and 40 sit halfway up.
        for (int i = 0; i < 2; i++)
        {
            g.Door(w - 0.15, (l * 0.6) + 0.25, 10 + (i * 21), l - 0.4, 28 + (i * 21), p.Paint, 4, false);
            g.Knob(w - 0.1, l * 0.8, 19 + (i * 21), 3.6, p.Accent);
        }

        g.Box(0, 0, Top - 8, w, l, Top, wood, 0.3, 4, 2);
        g.Grain(Top, 0.2, 0.3, w, l - 0.3, wood, p.Pick);
        g.Draw(Iso.Top(Top + 0.6, Shape.Box(1.6, 1.4, 2.9, 4, 0.15)), p.Colour.Mix(Palette.Cream, 0.4), p.Colour.Ink, 1.4);
    }

    private static void Barrel(Easel g, Piece p)
    {
        double middle = p.W / 2;
        Tint wood = p.Wood;
        g.Shadow(p.W, p.L, 0.26, 2.4, -0.3);
        // Each pair is a radius and a height: 48 at the floor, 58 at the belly, 48 again at the
        // top. The returned outline serves as the clip for staves and hoops.
        Shape body = g.Turned(middle, middle, wood, [(48, 0), (56, 16), (58, 30), (55, 46), (48, Top)], 2.4);
        Spot foot = Iso.At(middle, middle);
        using (g.Clip(body))
        {
            // Eleven stave lines, 10 pixels apart at the ends and 12 at the belly, so the
            // outermost swings from 50 out to 60 and follows the bulge.
            for (int i = -5; i <= 5; i++)
            {
                g.Stroke(Shape.Curve(foot.X + (i * 10), foot.Y - Top + 10, foot.X + (i * 12), foot.Y - 20, foot.X + (i * 10), foot.Y + 30),
                    wood.Deep, 1.6, 0.45);
            }

            foreach (double z in (ReadOnlySpan<double>)[12, 44])
            {
                g.Stroke(
                    Shape.Curve(
                        foot.X - 60, foot.Y - z, foot.X - 34, foot.Y - z + 22, foot.X, foot.Y - z + 28,
                        foot.X + 34, foot.Y - z + 22, foot.X + 60, foot.Y - z),
                    "6F6B7A", 7);
                g.Stroke(
                    Shape.Curve(
                        foot.X - 60, foot.Y - z - 2, foot.X - 34, foot.Y - z + 20, foot.X, foot.Y - z + 26,
                        foot.X + 34, foot.Y - z + 20, foot.X + 60, foot.Y - z - 2),
                    "C9C6D2", 1.6, 0.8);
            }
        }

        // The lid is painted again after the clip, since the stave lines begin within its area.
        // Its radius of 48 has to match the last pair of the profile.
        g.Draw(Shape.Oval(foot.X, foot.Y - Top, 48, 24), wood.Top, wood.Ink, 2);
        g.Stroke(Shape.Oval(foot.X, foot.Y - Top, 40, 19), wood.Right, 1.6, 0.5);
    }

    private static void Trestle(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        Tint wood = p.Woodwork;
        g.Shadow(w - 0.3, l - 0.3, 0.2);
        // Puts the feet equally far from both ends: with l = 13 they cover y 1.4 to 2.4 and 10.6
        // to 11.6.
        foreach (double y in (ReadOnlySpan<double>)[1.6, l - 2.2])
        {
            g.Box(0.5, y - 0.2, 0, w - 0.5, y + 0.8, 6, p.Colour, 0.15, 2, 0, 2);
            g.Draw(Iso.Side(y + 0.6, Shape.Line(0.7, 6, 1.5, 6, w - 1, Top - 8, w - 1.9, Top - 8).Close()), p.Colour, p.Colour.Ink, 2);
            // The mirror image of the leg before it, in a lighter tint. Being painted second, it
            // passes in front where the two cross.
            g.Draw(Iso.Side(y + 0.6, Shape.Line(w - 0.7, 6, w - 1.5, 6, 1, Top - 8, 1.9, Top - 8).Close()), p.Colour.Top, p.Colour.Ink, 2);
        }

        // Four boards share the width with a gap of 0.04 between them. At w = 7 each takes 1.75,
        // and the first covers 0.02 to 1.73. Every second board is lighter by 0.1.
        for (int i = 0; i < 4; i++)
        {
            g.Box((w / 4 * i) + 0.02, 0, Top - 8, (w / 4 * (i + 1)) - 0.02, l, Top, wood.Light(i % 2 * 0.1), 0.12, 2, 1, 2);
            g.Grain(Top, w / 4 * i, 0.4, w / 4 * (i + 1), l - 0.4, wood, p.Pick);
        }
    }

    private static void Cloth(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        Tint cloth = Palette.Cream;
        g.Shadow(w - 0.2, l - 0.2, 0.24);
        // The corner farthest back gets no leg. The others reach height 30, above the lower edge
        // of the cloth at 22, so their ends are covered by it.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(w - 0.9, 0.9), (0.9, l - 0.9), (w - 0.9, l - 0.9)])
        {
            g.Leg(x, y, 30, 6, p.Wood);
        }

        Shape body = g.Box(0, 0, 22, w, l, Top, cloth, 0.5, 6, 0, 2.4, 0.12);
        g.Pattern(body, 0, w, 0, l, 22, Top, Weave.Checks, p.Colour);
        // The pattern is laid over the whole box, outline included, so the outline is drawn once
        // more.
        g.Stroke(body, cloth.Ink, 2.2);
        // The scallops are gathered into one shape and painted by a single call. They sit at half
        // steps along the two near edges: with l = 11 there are eleven, from y 0.5 to 10.5.
        var hem = new Shape();
        for (double y = 0.5; y < l; y += 1)
        {
            Spot at = Iso.At(w, y, 22);
            hem.Add(Shape.Oval(at.X, at.Y, 8, 6));
        }

        for (double x = 0.5; x < w; x += 1)
        {
            Spot at = Iso.At(x, l, 22);
            hem.Add(Shape.Oval(at.X, at.Y, 8, 6));
        }

        g.Draw(hem, p.Colour.Top, p.Colour.Ink, 1.2);
    }

    private static void Tiled(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        Tint frame = p.Colour.Shade(0.5);
        g.Shadow(w - 0.3, l - 0.3, 0.2);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.8, 0.8), (w - 0.8, 0.8), (0.8, l - 0.8)])
        {
            g.Leg(x, y, Top - 6, 5, frame);
        }

        g.Box(0.6, 0.6, Top - 16, w - 0.6, l - 0.6, Top - 8, frame, 0.3, 0);
        // The nearest leg comes after the rail, for it stands in front of it.
        g.Leg(w - 0.8, l - 0.8, Top - 6, 5, frame);
        g.Box(0, 0, Top - 8, w, l, Top, frame, 0.5, 3, 2);
        // Tiles start half a unit in and must begin before w - 0.6, which keeps a border of the
        // frame free. With w = 8 the last column starts at 6.5 and ends at 7.45.
        for (double x = 0.5; x < w - 0.6; x++)
        {
            for (double y = 0.5; y < l - 0.6; y++)
            {
                // Casting drops the half, so the first tile counts as (0, 0). Even sums are cream.
                // Of the rest, those where x + 2y divides by 3 take the accent: (3, 0) does, while
                // (1, 0) takes the main colour.
                Tint tile = ((int)x + (int)y) % 2 == 0
                    ? Palette.Cream
                    : ((int)x + ((int)y * 2)) % 3 == 0 ? p.Accent.Mix(Palette.Cream, 0.3) : p.Colour.Mix(Palette.Cream, 0.35);
                g.Fill(Iso.Top(Top, Shape.Box(x + 0.05, y + 0.05, 0.9, 0.9, 0.12)), tile);
            }
        }
    }
}
