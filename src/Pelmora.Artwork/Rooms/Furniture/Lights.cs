/*
 * Paints lamps from turned profiles, lines and flat shapes, placed around a foot point on the
 * floor. The table pairs each label and its sizes with a painter, which runs when it is given an
 * Easel and a Piece. Painters work from the base upwards, and those with a glowing shade call Glow
 * between the shade and its details. Screen y grows downwards, so heights are subtracted from
 * foot.Y, while profiles list pairs of radius and height.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Lamps for tables and floors.</summary>
internal static class Lights
{
    /// <summary>
    /// The lava lamp is the animated entry: its painter reads p.Turn to place the blobs.
    /// </summary>
    public static readonly Design[] Lamps =
    [
        new("Table lamp", 2, 2, 76, (g, p) => Shaded(g, p, 1, 38, 76, 27, 16)),
        new("Floor lamp", 3, 3, 204, FloorLamp),
        new("Mushroom lamp", 2, 2, 66, Mushroom),
        new("Paper lantern", 3, 3, 120, Lantern),
        new("Star night light", 2, 2, 66, Star),
        new("Desk lamp", 2, 2, 92, Desk),
        new("Lava lamp", 2, 2, 84, Lava) { Frames = 12, FrameRate = 6 },
        new("Arc lamp", 3, 5, 226, Arc),
    ];

    /// <summary>
    /// Paints a wide halo around the shade, then a brighter light inside it. Call it after the
    /// shade is drawn, or the shade would cover the light, and before any trim, spots or face,
    /// which it would otherwise wash out. For radii of 24 and 24 the halo reaches 48 by 43.2.
    /// </summary>
    private static void Glow(Easel g, Shape shade, Spot middle, double rx, double ry)
    {
        g.Fill(Shape.Oval(middle.X, middle.Y, rx * 2, ry * 1.8),
            Fade.Around(middle.X, middle.Y, rx * 2, ry * 1.8, (0.3, "FFE9A0", 0.5), (1, "FFE9A0", 0)));
        g.Fill(shade, Fade.Around(middle.X, middle.Y, rx, ry, (0, "FFFBE6", 0.95), (0.6, "FFEFA8", 0.5), (1, "FFE08A", 0)));
    }

    /// <summary>
    /// The shade narrows from wide at low to narrow at high. The stem ends at low + 2 so that the
    /// shade, drawn later, hides the join. For 38 and 76 the glow sits 54 above the foot: half the
    /// sum, less 3.
    /// </summary>
    private static void Shaded(Easel g, Piece p, double at, double low, double high, double wide, double narrow)
    {
        g.Shadow(2, 2, 0.2, 0.9, -0.2);
        g.Turned(at, at, p.Colour, [(12, 0), (16, 8), (14, 22), (6, 32), (5, low + 2)], 2);
        Shape shade = g.Turned(at, at, Palette.Butter, [(wide, low), (narrow, high)], 2.2, false, "FFF3C4");
        Spot foot = Iso.At(at, at);
        Glow(g, shade, new Spot(foot.X - 2, foot.Y - ((low + high) / 2) + 3), wide * 0.9, 28);
        g.Stroke(Shape.Curve(foot.X - wide + 1, foot.Y - low - 3, foot.X, foot.Y - low + 9, foot.X + wide - 1, foot.Y - low - 3),
            p.Accent, 2.6, 0.8);
    }

    private static void FloorLamp(Easel g, Piece p)
    {
        g.Shadow(3, 3, 0.22, 1.4, -0.2);
        Spot foot = Iso.At(1.5, 1.5);
        Tint shade = p.Again ? p.Second : p.Colour.Mix(Palette.Butter, 0.7);
        Tint pole = p.Own(p.Wood);
        g.Turned(1.5, 1.5, pole, [(22, 0), (22, 5), (6, 9)], 2, false);
        // The pole ends at 150 and the shade begins at 148, so their overlap leaves no gap.
        g.Box(1.42, 1.42, 8, 1.58, 1.58, 150, pole, 0.06, 0, 0, 1.8, 0);
        Shape body = g.Turned(1.5, 1.5, shade, [(38, 148), (24, 204)], 2.4, false, "FFF3C4");
        Glow(g, body, new Spot(foot.X - 4, foot.Y - 168), 34, 42);
        g.Stroke(Shape.Curve(foot.X - 36, foot.Y - 153, foot.X, foot.Y - 137, foot.X + 36, foot.Y - 153), p.Accent, 3, 0.7);
        g.Stroke(Shape.Line(foot.X + 20, foot.Y - 136, foot.X + 20, foot.Y - 114), Palette.Brown, 1.6);
        g.Ball(new Spot(foot.X + 20, foot.Y - 112), 3.5, Palette.Coral, 1.2);
    }

    private static void Mushroom(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.2, 0.9, -0.2);
        g.Turned(1, 1, Palette.Cream, [(15, 0), (11, 10), (10, 34)], 2);
        // The cap starts at 30, below the stem's end at 34, and is drawn second to hide the join.
        Shape cap = g.Turned(1, 1, p.Colour, [(33, 30), (34, 35), (27, 50), (13, 62), (3, 66)], 2.2);
        Spot foot = Iso.At(1, 1);
        Glow(g, cap, new Spot(foot.X - 6, foot.Y - 44), 26, 20);
        foreach (var (x, y, r) in (ReadOnlySpan<(double, double, double)>)[(-17, -38, 5), (-2, -52, 5), (14, -43, 6), (1, -33, 4)])
        {
            g.Fill(Shape.Oval(foot.X + x, foot.Y + y, r, r * 0.8), Palette.Cream);
        }
    }

    private static void Lantern(Easel g, Piece p)
    {
        g.Shadow(3, 3, 0.2, 1.4, -0.3);
        Tint paper = p.Own("FFF0CE");
        g.Turned(1.5, 1.5, p.Wood, [(24, 0), (24, 8)], 2, false);
        Shape ball = g.Turned(1.5, 1.5, paper, [(18, 10), (42, 32), (46, 58), (42, 84), (18, 108)], 2.2);
        Spot foot = Iso.At(1.5, 1.5);
        Glow(g, ball, new Spot(foot.X, foot.Y - 58), 44, 48);
        using (g.Clip(ball))
        {
            // Eight ribs, 12 apart, run from 16 to 100 above the foot, within the paper's 10 to
            // 108. Their ends reach 46 to each side, the widest radius of the ball, so the clip is
            // needed where the paper is narrower.
            for (int i = 0; i < 8; i++)
            {
                double y = foot.Y - 16 - (i * 12);
                g.Stroke(Shape.Curve(foot.X - 46, y - 7, foot.X, y + 12, foot.X + 46, y - 7), paper.Deep, 1.4, 0.45);
            }
        }

        g.Turned(1.5, 1.5, p.Colour, [(19, 108), (18, 116)], 2, false);
    }

    private static void Star(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.2, 0.9, -0.2);
        g.Turned(1, 1, p.Colour, [(18, 0), (16, 10)], 2, false);
        Spot middle = Iso.At(1, 1, 38);
        // The soft disc goes first, so the star stays sharp on top of it.
        g.Blur(Shape.Oval(middle.X, middle.Y, 34, 34), Palette.Butter, 7, 0.35);
        Shape star = Shape.Smooth(Shape.StarCorners(middle.X, middle.Y, 30, points: 5, inner: 0.5), true, 0.35);
        Tint paint = p.Again ? p.Accent : Palette.Butter;
        g.Draw(star, paint, paint.Ink, 2.2);
        Glow(g, star, middle, 24, 24);
        g.Fill(Shape.Oval(middle.X - 7, middle.Y - 1, 2, 2.8), Palette.DeepBrown);
        g.Fill(Shape.Oval(middle.X + 7, middle.Y - 1, 2, 2.8), Palette.DeepBrown);
        g.Stroke(Shape.Curve(middle.X - 5, middle.Y + 6, middle.X, middle.Y + 10, middle.X + 5, middle.Y + 6), Palette.DeepBrown, 1.8);
    }

    private static void Desk(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.2, 0.9, -0.2);
        Spot foot = Iso.At(0.8, 0.8);
        Tint c = p.Colour;
        g.Turned(0.8, 0.8, c, [(17, 0), (17, 6), (5, 10)], 2, false);
        // The arm bends at an elbow 14 left of the foot and ends 14 right of it. The ball drawn
        // later covers the elbow, and the shade covers the far end.
        Shape arm = Shape.Line(foot.X, foot.Y - 8, foot.X - 14, foot.Y - 46, foot.X + 14, foot.Y - 80);
        g.Stroke(arm, c.Ink, 7.5);
        g.Stroke(arm, Palette.Steel, 3.8);
        g.Ball(new Spot(foot.X - 14, foot.Y - 46), 5, c, 1.6);
        Shape shade = Shape.Polygon(
            new Spot(foot.X + 8, foot.Y - 88), new Spot(foot.X + 22, foot.Y - 82),
            new Spot(foot.X + 42, foot.Y - 52), new Spot(foot.X + 10, foot.Y - 62));
        g.Draw(shade, Fade.Across(foot.X + 6, foot.X + 42, (0, c.Top, 1), (1, c.Right, 1)), c.Ink, 2.2);
        g.Draw(Shape.Oval(foot.X + 26, foot.Y - 56, 17, 6), "FFF3C4", c.Ink, 1.8);
    }

    private static void Lava(Easel g, Piece p)
    {
        g.Shadow(2, 2, 0.2, 0.9, -0.2);
        g.Turned(1, 1, Palette.Steel, [(19, 0), (12, 18), (15, 24)], 2, false);
        Shape glass = g.Turned(1, 1, p.Colour.Mix(Palette.Cream, 0.45), [(15, 24), (16, 44), (9, 72)], 2);
        Spot foot = Iso.At(1, 1);
        using (g.Clip(glass))
        {
            // Four blobs run a quarter of a cycle apart. The cosine moves each between 28 and 68
            // above the foot and slows it at both ends: at way 0, 0.25 and 0.5 the rise is 28, 48
            // and 68. The radius shrinks from 7 to 4.6 on the way up. Because the path ends where
            // it began, the motion repeats without a jump when p.Turn passes a whole number.
            for (int i = 0; i < 4; i++)
            {
                double way = (p.Turn + (i * 0.25)) % 1;
                double rise = 28 + (40 * (0.5 - (0.5 * Math.Cos(way * Math.PI * 2))));
                double r = 7 - ((rise - 28) * 0.06);
                g.Fill(Shape.Oval(foot.X + (Math.Sin(i * 2.4) * 5), foot.Y - rise, r, r * 1.2), p.Accent);
            }

            // Painted after the blobs, so a blob at its lowest point melts into the pool at the
            // bottom.
            g.Fill(Shape.Oval(foot.X, foot.Y - 24, 16, 8), p.Accent);
            g.Stroke(Shape.Line(foot.X - 10, foot.Y - 30, foot.X - 6, foot.Y - 64), "FFFFFF", 2.6, 0.7);
        }

        // Begins at 70, under the glass top at 72, to cover the upper rim.
        g.Turned(1, 1, Palette.Steel, [(10, 70), (6, 84)], 2, false);
    }

    private static void Arc(Easel g, Piece p)
    {
        g.Shadow(3, 3, 0.22, 1.4, -0.2);
        Spot foot = Iso.At(1.4, 1.2);
        Spot lamp = Iso.At(1.6, 4.4, 150);
        g.Turned(1.4, 1.2, Palette.Stone, [(24, 0), (24, 9)], 2.2, false);
        // The curve ends 20 above the lamp point, inside the shade whose top is 30 above it, so
        // the shade hides the tip. Moving the lamp point moves the end of the curve, the shade and
        // its opening together.
        Shape arc = new Shape().From(foot.X, foot.Y - 8).Bend(foot.X + 8, foot.Y - 250, lamp.X + 4, lamp.Y - 90, lamp.X, lamp.Y - 20);
        g.Stroke(arc, "7C7480", 7.5);
        g.Stroke(arc, Palette.Steel, 4);
        Tint c = p.Colour;
        Shape shade = Shape.Blob(
            lamp.X - 38, lamp.Y + 6, lamp.X - 31, lamp.Y - 16, lamp.X, lamp.Y - 30, lamp.X + 31,
            lamp.Y - 16, lamp.X + 38, lamp.Y + 6, lamp.X, lamp.Y + 14);
        g.Draw(shade, Fade.Across(lamp.X - 38, lamp.X + 38, (0, c.Top, 1), (0.5, c, 1), (1, c.Right, 1)), c.Ink, 2.4);
        g.Draw(Shape.Oval(lamp.X, lamp.Y + 6, 34, 10), "FFF3C4", c.Ink, 1.8);
    }
}
