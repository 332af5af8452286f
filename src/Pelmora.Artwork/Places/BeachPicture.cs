/*
 * Draws the beach layer over layer: meadow, then sand and sea in Shore, the boardwalk, the piers,
 * and in Things all that stands or lies about. Shore has to come before the piers, which are
 * painted over its water. Huts, stalls, palms, sunbeds and boats go to the Scenery with an action
 * that paints them, while towels, court and shells are painted at once. x grows from the boardwalk
 * towards the sea, and y runs along the shore.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>A sandy shore with two piers to fish from, and a boardwalk with huts behind it.</summary>
internal static class BeachPicture
{
    /// <summary>
    /// The last two plots are the piers, kept slightly inside what Pier draws: the one from y 36 is
    /// drawn to y 53.4 and x 106.8, but its plot stops at 53 and 106.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((7, 56, 13, 200), (13, 0, 77, 200), (77, 101, 106, 118), (77, 36, 106, 53));

    private static readonly Tint sand = "F6E2B4";

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        Shore(s);
        Boardwalk(s);
        foreach (double y in (ReadOnlySpan<double>)[36, 101])
        {
            Pier(g, y);
        }

        Things(s);
        s.Grow("beach", 0);
        s.Finish();
        s.Daylight();
    }

    private static void Shore(Scenery s)
    {
        Easel g = s.G;
        Shape beach = Iso.Top(0, Shape.Curve(-9, -160, -9, -60, -10, 20, -9, 100, -11, 180, -9, 340).To(400, 340).To(400, -160).Close());
        g.Stroke(beach, "DDBF85", 10, 0.6);
        g.Fill(beach, sand);
        s.Bare.And(Plot.Of((-14, -200, 500, 400)));
        var scatter = new Pick("sand");
        for (int i = 0; i < 150; i++)
        {
            Spot p = Iso.At(scatter.Between(-6, 72), scatter.Between(-80, 230));
            g.Fill(Shape.Oval(p.X, p.Y, scatter.Between(40, 150), scatter.Between(12, 34)), i % 2 == 0 ? "FBEDC8" : "EBD29C", 0.4);
        }

        for (int i = 0; i < 260; i++)
        {
            Spot p = Iso.At(scatter.Between(-6, 72), scatter.Between(-80, 230));
            g.Stroke(Shape.Curve(p.X - 9, p.Y, p.X, p.Y + 3, p.X + 9, p.Y), "D9BC82", 2, 0.6);
        }

        // wet sand, two rims of foam, shallow water, deep water
        Shape Sea(double from, double swing)
        {
            // Builds everything seaward of a wavy shoreline: a point for each 10 of y, smoothed,
            // then closed far out at x 600. The Spots hold floor positions here, and Iso.Top turns
            // the whole shape into page positions.
            var line = new List<Spot>();
            for (double y = -160; y <= 340; y += 10)
            {
                // The two sines together stray at most 1.6 times swing from the base line. Their
                // phase depends on y alone, so all the shorelines bend together and do not cross.
                line.Add(new Spot(from + swing * Math.Sin(y * 0.21) + swing * 0.6 * Math.Sin(y * 0.083 + 1), y));
            }

            return Iso.Top(0, Shape.Smooth(line, false).To(600, 340).To(600, -160).Close());
        }

        // Each sea is painted over the one before and leaves a strip of it on the land side. The
        // foam from 78.2 is covered from 79.6 on, which leaves a white rim of about 1.4.
        g.Fill(Sea(75.4, 0.5), "E2C78F", 0.8);
        g.Fill(Sea(78.2, 0.6), "FFFFFF", 0.95);
        g.Fill(Sea(79.6, 0.7), "BCE9E6");
        g.Fill(Sea(84, 0.9), "FFFFFF", 0.75);
        g.Fill(Sea(84.9, 0.9), "9EDDE3");
        g.Fill(Sea(96, 1.4), "84CFE0", 0.9);
        g.Fill(Sea(116, 2), "6BBEDB", 0.9);
        g.Fill(Sea(142, 2), "57ABD2", 0.8);
        using (g.Clip(Sea(88, 0.9)))
        {
            g.Ripples(s.View, "sea");
        }
    }

    private static void Boardwalk(Scenery s)
    {
        s.G.Boards(Plot.Of((-13, -160, 4, 340)), "E2B985", false, 2.8, 8);
        s.Bare.And(Plot.Of((-34, -160, -13, 340)));
        s.G.Pave(Plot.Of((-34, -160, -14, 340)), "EEDFC2", 5);
    }

    private static void Pier(Easel g, double from)
    {
        double to = from + 17.4;
        double end = 106.8;
        // Shadow, then posts, then the deck: the deck reaches down to -16 and hides the tops of
        // the posts, which go down to -40.
        g.Blur(Grounds.Area(77, from, end + 4, to + 3), "2F6E96", 8, 0.35);
        foreach (double x in (ReadOnlySpan<double>)[79, 87, 95, end - 1])
        {
            g.Box(x - 0.6, to - 1.4, -40, x + 0.6, to - 0.2, 0, "A9774A", 0.3, 0, 0, 2.2);
        }

        foreach (double y in (ReadOnlySpan<double>)[from + 0.6, from + 8.4])
        {
            g.Box(end - 1.2, y, -40, end - 0.1, y + 1.2, 0, "A9774A", 0.3, 0, 0, 2.2);
        }

        g.Box(74.6, from - 0.6, -16, end, to, 0, "DDAE76", 0.1, 0, 0, 2.6, 0.1);
        g.Boards(Plot.Of((74.6, from - 0.6, end, to)), "E6BC86", false, 2.2);
        g.Stroke(Grounds.Area(74.6, from - 0.6, end, to), "8A5A34", 2.6);
    }

    private static void Things(Scenery s)
    {
        Easel g = s.G;
        Tint[] colours = [Palette.Coral, "62AACF", Palette.Butter, "86C9A2", Palette.Rose, Palette.Lilac];
        int number = 0;
        for (double y = -96; y < 210; y += 19)
        {
            // Leaves out the huts at 94 and 113, where the stalls go. number does not advance for
            // them, so the colours carry on without a gap.
            if (y is > 78 and < 122)
            {
                continue;
            }

            Tint boards = colours[number++ % colours.Length].Mix(Palette.Cream, 0.5);
            // number has already been raised by the line above, so the roof is three colours on
            // from the boards: the first hut takes 0 and 3. With six colours in the list, the two
            // indexes never match.
            Tint roof = colours[(number + 2) % colours.Length].Mix(Palette.Cream, 0.15);
            double at = y;
            s.Build(-31, at, -17, at + 12, 240, () => g.Hut(-31, at, -17, at + 12, boards, roof));
        }

        // where the fishing gear is sold, and where cards are played
        s.Build(-21, 84, -10, 98, 260, () => g.Stall(-21, 84, -11, 98, Palette.Rose, "E3BC88"));
        s.Build(-21, 108, -10, 122, 260, () => g.Stall(-21, 108, -11, 122, "62AACF", "E3BC88"));
        for (double y = -110; y < 330; y += 26)
        {
            double at = y;
            // The remainder keeps the sign of at, so the palms fall on both sides of x -38: -110
            // gives -36, and 20 gives -40. The place, Cast and Palm all repeat this sum and must
            // stay equal.
            s.Stand(-38 - (at % 3), at, 520, 230, () =>
            {
                g.Cast(-38 - (at % 3), at, 70, 0.2);
                g.Palm(-38 - (at % 3), at, 330, $"palm{at}");
            });
        }

        // no one walks on the first sand before the piers: room for sunbeds
        foreach (var (y, kind) in (ReadOnlySpan<(double, int)>)[(-36, 0), (-16, 1), (4, 2), (24, 3), (42, 4)])
        {
            s.Stand(7, y, 260, 140, () =>
            {
                g.Lounger(3.4, y + 3, colours[(kind + 1) % colours.Length]);
                g.Parasol(5, y + 1, colours[kind]);
            });
        }

        foreach (var (x, y, along, kind) in (ReadOnlySpan<(double, double, bool, int)>)[(24, 18, true, 0), (24, 24, true, 2), (62, 62, false, 1), (28, 122, true, 3), (54, 138, false, 4), (22, 158, false, 2), (58, 20, false, 5), (16, 66, true, 5)])
        {
            g.Towel(x, y, along, colours[kind]);
        }

        Court(g);
        Shells(g);
        foreach (var (x, y, sail, kind) in (ReadOnlySpan<(double, double, bool, int)>)[(124, 76, true, 0), (128, 130, false, 1), (112, 16, false, 2), (150, 104, true, 3)])
        {
            s.Stand(x, y, 320, 160, () => g.Boat(x, y, colours[kind], sail));
        }

        // The piers reach past x 100, so these floats need a y outside 36 to 53.4 and 101 to
        // 118.4.
        foreach (double y in (ReadOnlySpan<double>)[0, 66, 84, 140, 160])
        {
            Spot p = Iso.At(100, y);
            g.Ball(p, 13, Palette.Coral, 2);
            g.Stroke(Shape.Line(p.X - 12, p.Y, p.X + 12, p.Y), "FFF6E4", 6);
        }
    }

    /// <summary>Lines of a ball court, laid out with ribbons, and a ball.</summary>
    private static void Court(Easel g)
    {
        Shape lines = Grounds.Area(27, 74, 51, 112);
        g.Fill(lines, "FBEBC2", 0.7);
        g.Stroke(lines, "62AACF", 9);
        g.Trace("62AACF", 7, 1, 27, 93, 51, 93);
        Spot ball = Iso.At(44, 103);
        g.Fill(Shape.Oval(ball.X + 8, ball.Y + 2, 17, 7), "8A6A42", 0.35);
        g.Ball(new Spot(ball.X, ball.Y - 14), 16, "FFF8EA", 2.2);
        g.Stroke(Shape.Curve(ball.X - 14, ball.Y - 18, ball.X, ball.Y - 12, ball.X + 13, ball.Y - 20), Palette.Coral, 4);
    }

    private static void Shells(Easel g)
    {
        var scatter = new Pick("shells");
        for (int i = 0; i < 46; i++)
        {
            Spot p = Iso.At(scatter.Between(10, 74), scatter.Between(-40, 200));
            Tint colour = scatter.Of<Tint>("F6B6A4", "FFF6E4", "F2C46E", "E9A8BE");
            if (i % 4 == 0)
            {
                var star = new Shape();
                for (int k = 0; k < 10; k++)
                {
                    // Ten corners, 36 degrees apart, alternate between 13 and 5.5 from the centre
                    // and give five arms. Adding i turns each star differently, and 0.7 flattens
                    // it onto the sand.
                    var (sin, cos) = Math.SinCos(k * Math.PI / 5 + i);
                    double far = k % 2 == 0 ? 13 : 5.5;
                    _ = k == 0 ? star.From(p.X + cos * far, p.Y + sin * far * 0.7) : star.To(p.X + cos * far, p.Y + sin * far * 0.7);
                }

                g.Draw(star.Close(), colour, colour.Ink, 1.6);
                continue;
            }

            g.Draw(new Shape().From(p.X - 8, p.Y).Bend(p.X - 8, p.Y - 11, p.X + 8, p.Y - 11, p.X + 8, p.Y).Bend(p.X + 3, p.Y + 6, p.X - 3, p.Y + 6, p.X - 8, p.Y).Close(), colour, colour.Ink, 1.5);
            g.Stroke(Shape.Line(p.X - 3, p.Y - 6, p.X - 1, p.Y + 2, p.X + 1, p.Y + 2, p.X + 3, p.Y - 6), colour.Ink, 1.2, 0.6);
        }
    }
}
