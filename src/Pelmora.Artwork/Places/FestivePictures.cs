/*
 * Paints three seasonal scenes and the pieces that belong to them. Each scene method takes a
 * Scenery, lays the meadow and the flat ground first, then hands over houses, hedges, lamps and
 * small things, and closes with Grow, Finish and Daylight in that order. Larger pieces are given
 * as callbacks together with the place they stand on, so their painting is left to the Scenery.
 * The two roof methods work on an Easel alone and share the measures of the stalls' roof. Places
 * are in cells and become picture points through Iso; line widths and the sizes of pumpkins and
 * eggs are in picture units.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>Places that are open on a few days of the year only: a spring garden, a holiday's fair, a pumpkin town.</summary>
internal static class FestivePictures
{
    public static readonly Plot Garden = Plot.Of((0, 0, 102, 102));
    /// <summary>
    /// Boxes are x0, y0, x1, y1 in cells. The second box starts at x = 9, so the corner from (0, 0)
    /// to (9, 22) stays outside the fair.
    /// </summary>
    public static readonly Plot Fair = Plot.Of((0, 22, 141, 163), (9, 0, 141, 22));

    /// <summary>
    /// Upright boxes follow the slanting ways like stairs. For example, (5, 70, 14, 79) and (14,
    /// 79, 23, 88) touch only at the corner (14, 79), and (14, 74, 19, 79) and (9, 79, 14, 84) fill
    /// the notches on both sides of it. Moving one box of such a run opens a gap, so shift its
    /// neighbours too.
    /// </summary>
    public static readonly Plot PumpkinTown = Plot.Of(
        (23, 29, 55, 62), (26, 62, 83, 90), (72, 79, 87, 94), (55, 30, 84, 62), (87, 94, 106, 113), (103, 110, 125, 132), (104, 132, 136, 174), (125, 105, 175, 132),
        (175, 105, 191, 118), (134, 92, 205, 105), (128, 8, 208, 76), (139, 0, 168, 9), (131, 85, 160, 92), (188, 76, 196, 92), (78, 85, 95, 102), (90, 113, 103, 117),
        (92, 117, 103, 121), (106, 96, 111, 110), (111, 97, 113, 110), (113, 98, 115, 110), (115, 99, 117, 110), (117, 100, 118, 110), (118, 104, 125, 110), (96, 121, 103, 125),
        (98, 125, 104, 138), (136, 132, 175, 174), (73, 94, 78, 104), (87, 79, 98, 86), (81, 102, 87, 107), (95, 86, 100, 94), (78, 102, 81, 104), (76, 20, 85, 30), (83, 62, 84, 79),
        (67, 10, 75, 19), (71, 14, 79, 23), (69, 19, 71, 21), (73, 23, 76, 26), (75, 12, 77, 14), (79, 17, 82, 20), (5, 70, 14, 79), (14, 79, 23, 88), (14, 74, 19, 79), (9, 79, 14, 84),
        (14, 72, 16, 74), (7, 79, 9, 81), (19, 77, 21, 79), (12, 84, 14, 86), (23, 79, 26, 90), (17, 88, 23, 90));

    private static readonly Tint gravel = "F1E3C4";

    public static void Easter(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        for (int layer = 0; layer < 2; layer++)
        {
            Way(g, 96, 58, 150, 59, 104, 62, 76, 76, 58, 104, 43, 150, 36);
            Way(g, 96, 62, 76, 40, 74, 20, 84, 0, 96, -50, 104);
            Way(g, 96, 62, 70, 56, 44, 64, 22, 76, 0, 84, -50);
            Way(g, 80, 40, 70, 20, 48, 10, 36);
            // The round place comes after the ways in each pass, so it covers the spot where they
            // meet. The fill hides the inner half of the 12 wide stroke and leaves a rim of 6, as
            // wide as the one along the ways.
            g.Stroke(Iso.Top(0, Shape.Oval(60, 68, 17, 15)), "D5C095", 12, 0.9);
            g.Fill(Iso.Top(0, Shape.Oval(60, 68, 17, 15)), gravel);
        }

        var scatter = new Pick("easter");
        for (int i = 0; i < 70; i++)
        {
            double x = scatter.Between(4, 98);
            double y = scatter.Between(4, 98);
            // Keeps flowers and eggs off the round place: 460 is the square of about 21.4 cells,
            // measured from the same centre (60, 68), while the oval reaches 17. Both values are
            // drawn before this test, so a point that is left out still uses them up.
            if ((x - 60) * (x - 60) + (y - 68) * (y - 68) < 460)
            {
                continue;
            }

            Spot p = Iso.At(x, y);
            if (i % 3 == 0)
            {
                // Every third try is an egg. Dividing by 3 first steps through the colours one by
                // one; with i itself, three petal colours would give the same one each time, since
                // i is a multiple of 3 here.
                Egg(g, p, s.Season.Petals[i / 3 % s.Season.Petals.Length]);
                continue;
            }

            for (int k = 0; k < 10; k++)
            {
                // Blossoms spread in picture units around the projected point, about twice as wide
                // as high, so that the clump seems to lie on the slanted ground.
                var spot = new Spot(p.X + scatter.Between(-70, 70), p.Y + scatter.Between(-34, 34));
                Tint petals = s.Season.Petals[i % s.Season.Petals.Length];
                g.Fill(Shape.Oval(spot.X, spot.Y + 5, 8, 4), s.Season.Hedge, 0.7);
                g.Draw(Shape.Oval(spot.X, spot.Y, 5.6, 4.8), petals, petals.Ink, 1.2);
            }
        }

        // a hedge round the garden, and woods behind it
        for (double a = -2; a < 104; a += 18)
        {
            double at = a;
            if (at != 88)
            {
                s.Hedge(-5, at, -2.6, at + 16, 50);
            }

            if (at != 70)
            {
                s.Hedge(at, -5, at + 16, -2.6, 50);
            }

            if (at != 52)
            {
                s.Hedge(at, 104.6, at + 16, 107, 40);
            }

            if (at != 34)
            {
                s.Hedge(104.6, at, 107, at + 16, 40);
            }
        }

        s.Grow("easter woods", 84);
        s.Finish();
        s.Daylight();
    }

    public static void Defender(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        g.Pave(Fair, "EBDCC2", 6);
        // The boards lie below the stalls' roof, which spans y = 4 to 40 in FairRoof.
        g.Boards(Plot.Of((8, 2, 134, 38)), "E0B684", true, 2.8, 8);
        Star(g, 74, 108, 34);
        foreach (double y in (ReadOnlySpan<double>)[70, 146])
        {
            g.Fill(Grounds.Area(0, y, 141, y + 2.4), "DDB98E", 0.85);
        }

        for (double a = 4; a < 150; a += 22)
        {
            // Seven rounds, from 4 to 136. Along y = -6 the hedges are 14 long with gaps of 8, and
            // a lamp stands level with the end of each; along x = -6 they are 16 long with gaps of
            // 6.
            double at = a;
            s.Lamp(at + 8, -9);
            s.Hedge(at - 6, -6, at + 8, -3.6, 42);
            s.Hedge(-6, at + 24, -3.6, at + 40, 42);
        }

        s.Build(-60, 30, -20, 58, 520, () => g.TownHouse(-60, 30, -20, 58, 1, "F9E1BC", "E8866A", "62AACF"));
        s.Build(-60, 66, -20, 96, 520, () => g.TownHouse(-60, 66, -20, 96, 2, "DCEAF3", "7FA9D2", Palette.Coral));
        s.Build(24, -58, 58, -20, 520, () => g.TownHouse(24, -58, 58, -20, 2, "F4CFC4", "9A86BE", Palette.Honey));
        s.Build(66, -58, 100, -20, 520, () => g.TownHouse(66, -58, 100, -20, 1, "DCE9D2", "D9826A", "86C9A2"));
        for (double a = 6; a < 130; a += 25)
        {
            // The callback may run after the loop has moved on, and a for loop has one variable
            // for all its rounds. The copy gives each string of flags its own start: 6, 31, 56, 81
            // and 106, each 22 cells long with 3 between them.
            double at = a;
            s.Stand(at + 25, -8, 900, 900, () => g.Flags(Iso.At(at, -9, 318), Iso.At(at + 22, -9, 318), 30));
        }

        s.Grow("fair", 80);
        s.Finish();
        s.Daylight();
    }

    /// <summary>A piece of the striped roof over the stalls, 27 cells long; the next one begins where it ends.</summary>
    public static void FairRoof(Easel g)
    {
        const double From = 6;
        // FairRoofEnd repeats 6 and 26.94 to find the end of the fourth piece. Change them in both
        // methods, or the gable comes loose from the roof.
        const double To = From + 26.94;
        for (int i = 0; i < 9; i++)
        {
            double x0 = From + (To - From) * i / 9;
            double x1 = From + (To - From) * (i + 1) / 9;
            Tint cloth = i % 2 == 0 ? Palette.Coral : "FFF6E4";
            // The far slope rises from the eave at y = 4, height 330, to the ridge at y = 22,
            // height 400. The near slope is painted after it and falls to y = 40, and the flap
            // hangs from that near eave.
            g.Fill(Shape.Polygon(Iso.At(x0, 4, 330), Iso.At(x1, 4, 330), Iso.At(x1, 22, 400), Iso.At(x0, 22, 400)), cloth.Top);
            g.Fill(Shape.Polygon(Iso.At(x0, 40, 330), Iso.At(x1, 40, 330), Iso.At(x1, 22, 400), Iso.At(x0, 22, 400)), cloth);
            Spot left = Iso.At(x0, 40, 330);
            Spot right = Iso.At(x1, 40, 330);
            g.Draw(new Shape().From(left.X, left.Y).To(right.X, right.Y).Bend(right.X, right.Y + 44, left.X, left.Y + 44, left.X, left.Y).Close(), cloth.Right.Mix(cloth, 0.5), Palette.Coral.Ink, 2);
        }

        Spot a = Iso.At(From, 22, 400);
        Spot b = Iso.At(To, 22, 400);
        g.Stroke(Shape.Line(a.X, a.Y, b.X, b.Y), Palette.Coral.Ink, 2.4);
    }

    /// <summary>
    /// Closes the roof at x = 6 + 4 * 26.94 = 113.76, which is where four pieces of FairRoof end.
    /// </summary>
    public static void FairRoofEnd(Easel g)
    {
        const double End = 6 + 4 * 26.94;
        Shape gable = Shape.Polygon(Iso.At(End, 40, 330), Iso.At(End, 22, 400), Iso.At(End, 4, 330));
        g.Draw(gable, Palette.Coral.Right, Palette.Coral.Ink, 2.4);
        // Six flaps, at y = 4, 10, 16, 22, 28 and 34, fill the eave up to 40. The remainder of y
        // by 12 is 4 or 10 in turn, so cream and coral alternate, beginning with cream.
        for (double y = 4; y < 39; y += 6)
        {
            Spot left = Iso.At(End, y + 6, 330);
            Spot right = Iso.At(End, y, 330);
            g.Draw(new Shape().From(left.X, left.Y).To(right.X, right.Y).Bend(right.X, right.Y + 44, left.X, left.Y + 44, left.X, left.Y).Close(), (int)y % 12 < 6 ? "FFF6E4" : Palette.Coral, Palette.Coral.Ink, 2);
        }
    }

    /// <summary>
    /// The houses, huts and fields are handed over before anything is scattered. The evening light
    /// is laid on only after Finish.
    /// </summary>
    public static void Halloween(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        g.Pave(PumpkinTown, "EAD6BC", 4.5, "F8E9CF");
        s.Build(106, 42, 122, 58, 250, () => g.Hut(106, 42, 121, 58, "C9B3D6", "6E5F96"));
        s.Build(104, 64, 120, 80, 250, () => g.Hut(104, 64, 119, 80, "E3C6A4", "7A5C8E"));
        s.Build(-24, 22, 12, 54, 520, () => g.House(-24, 22, 12, 54, 280, 240, "E3C6A4", "7A5C8E", "7FA060"));
        s.Build(28, -20, 62, 12, 520, () => g.House(28, -20, 62, 12, 270, 230, "D9C2C8", "5F6C9A", "E2A04C"));
        s.Build(36, 100, 66, 128, 0, () => Patch(g, 36, 100, 66, 128));
        s.Build(180, 132, 206, 156, 0, () => Patch(g, 180, 132, 206, 156));
        var scatter = new Pick("pumpkins");
        for (int i = 0; i < 90; i++)
        {
            double x = scatter.Between(-30, 215);
            double y = scatter.Between(-30, 185);
            double size = scatter.Between(20, 40);
            // A try that falls on bare ground or would hide something is dropped, so fewer than 90
            // pumpkins may appear. A placed one adds a square of 6 by 6 cells to Bare, which keeps
            // the centres of later ones out of it.
            if (!s.Bare.Holds(x, y) && !s.Hides(x, y, size * 2, size))
            {
                s.Bare.And(Plot.Of((x - 3, y - 3, x + 3, y + 3)));
                // Counts tries and not placed pumpkins, so the share of faces is only roughly a
                // third.
                bool face = i % 3 == 0;
                s.Stand(x, y, size * 3, size * 2, () => Pumpkin(g, x, y, size, face));
            }
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(52, 26), (24, 26), (126, 6), (20, 66), (101, 92), (86, 60)])
        {
            if (!s.Hides(x, y, 330, 30))
            {
                s.Lamp(x, y);
            }
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(66, 112), (70, 118), (76, 112), (80, 120), (70, 128), (84, 130), (60, 132)])
        {
            s.Build(x, y, x + 2, y + 4, 80, () => Stone(g, x, y));
        }

        s.Grow("halloween", 82);
        s.Finish();
        // Dim comes after Finish so that it tints the finished scene, and before the glows, which
        // would otherwise be dulled with everything else.
        g.Dim(s.View.Whole, "E7D5EC");
        // Each light belongs to a house or hut above: x is its wall at the greater x, and y the
        // middle of that wall. The first hut spans y = 42 to 58 and ends at x = 121, which gives
        // (121, 50). Move a house and its light has to follow. The glow itself is set 2 cells in
        // front of the wall, at height 60.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(121, 50), (119, 72), (12, 38), (62, -4)])
        {
            Spot p = Iso.At(x + 2, y, 60);
            g.Fill(Shape.Oval(p.X, p.Y, 260, 150), Fade.Around(p.X, p.Y, 260, 150, (0, "FFC070", 0.5), (1, "FFC070", 0)));
        }

        s.Daylight(0.8);
    }

    /// <summary>
    /// All parts are measured from the ground point below the pumpkin as shares of size, so it
    /// scales as a whole. Up means a smaller Y in the picture.
    /// </summary>
    public static void Pumpkin(Easel g, double x, double y, double size, bool face)
    {
        Spot p = Iso.At(x, y);
        Tint skin = "EE9A48";
        g.Cast(x, y, size, 0.26);
        // The outer ribs come first and the middle one last, so each covers the inner edge of
        // those before it. The fade spans the whole pumpkin instead of one rib, which lets the
        // light run evenly from left to right.
        foreach (double side in (ReadOnlySpan<double>)[-0.62, 0.62, -0.32, 0.32, 0])
        {
            g.Draw(Shape.Oval(p.X + side * size, p.Y - size * 0.66, size * 0.5, size * 0.68), Fade.Across(p.X - size, p.X + size, (0, skin.Top, 1), (0.5, skin, 1), (1, skin.Right, 1)), skin.Ink, 2.2);
        }

        g.Draw(new Shape().From(p.X - 5, p.Y - size * 1.26).Bend(p.X - 4, p.Y - size * 1.5, p.X + 2, p.Y - size * 1.7, p.X + 11, p.Y - size * 1.7).To(p.X + 12, p.Y - size * 1.56).Bend(p.X + 6, p.Y - size * 1.5, p.X + 5, p.Y - size * 1.4, p.X + 6, p.Y - size * 1.26).Close(), "7FA060", "4C6A3E", 2);
        if (!face)
        {
            return;
        }

        Tint glow = "FFE08A";
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            double ex = p.X + side * size * 0.36;
            // The tip of each eye leans 0.02 of the size towards the middle, because side turns
            // the sign for the left and right eye.
            g.Draw(Shape.Line(ex - size * 0.18, p.Y - size * 0.72, ex + size * 0.18, p.Y - size * 0.72, ex - side * size * 0.02, p.Y - size * 1.02).Close(), glow, skin.Ink, 2);
        }

        g.Draw(new Shape().From(p.X - size * 0.56, p.Y - size * 0.5).Bend(p.X - size * 0.2, p.Y - size * 0.32, p.X + size * 0.2, p.Y - size * 0.32, p.X + size * 0.56, p.Y - size * 0.5)
            .Bend(p.X + size * 0.3, p.Y - size * 0.06, p.X - size * 0.3, p.Y - size * 0.06, p.X - size * 0.56, p.Y - size * 0.5).Close(), glow, skin.Ink, 2);
    }

    /// <summary>An old stone with moss, a little askew.</summary>
    private static void Stone(Easel g, double x, double y)
    {
        Tint grey = "C4BFCB";
        g.Blur(Iso.Ring(x, y, x + 2.6, y + 4, 0.4, 0), "4A4A3A", 4, 0.3);
        // Gives the outline in the upright plane at a given x, with y in cells and heights that
        // grow upwards. Painted at x + 0.4 in the deep colour and then at x + 1.3, the two
        // outlines make a slab 0.9 cells thick.
        Shape Face(double at) => Iso.Front(at, new Shape().From(y, 0).To(y, 46).Bend(y, 78, y + 3.6, 78, y + 3.6, 46).To(y + 3.6, 0).Close());
        g.Draw(Face(x + 0.4), grey.Deep, grey.Ink, 2.2);
        g.Draw(Face(x + 1.3), grey, grey.Ink, 2.4);
        g.Stroke(Iso.Front(x + 1.32, Shape.Line(y + 1.8, 26, y + 1.8, 54)), grey.Ink, 4, 0.6);
        g.Stroke(Iso.Front(x + 1.32, Shape.Line(y + 1.1, 44, y + 2.5, 44)), grey.Ink, 4, 0.6);
        g.Fill(Iso.Front(x + 1.33, Shape.Oval(y + 0.7, 5, 0.6, 8)), "8FA85C");
    }

    /// <summary>A field of pumpkins.</summary>
    private static void Patch(Easel g, double x0, double y0, double x1, double y1)
    {
        Shape soil = Grounds.Area(x0, y0, x1, y1, 2);
        g.Stroke(soil, "8A6A4C", 14);
        g.Fill(soil, "B08A64");
        // The field from (36, 100) to (66, 128) gets plants at x = 40, 46, 52, 58 and y = 104,
        // 110, 116, 122. Both loops go towards the viewer, so nearer pumpkins cover those behind
        // them.
        for (double x = x0 + 4; x < x1 - 2; x += 6)
        {
            g.Trace("8A6A4C", 9, 0.5, x - 2.6, y0 + 1, x - 2.6, y1 - 1);
            for (double y = y0 + 4; y < y1 - 2; y += 6)
            {
                Spot p = Iso.At(x + 1.4, y);
                g.Draw(Shape.Oval(p.X, p.Y, 22, 12), "8FA85C", "5F7A42", 2);
                if ((int)(x * 3 + y) % 3 != 0)
                {
                    Pumpkin(g, x, y, 24, false);
                }
            }
        }
    }

    private static void Egg(Easel g, Spot p, Tint colour)
    {
        g.Fill(Shape.Oval(p.X + 5, p.Y + 3, 18, 8), "4A4A3A", 0.22);
        Shape egg = new Shape().From(p.X - 13, p.Y - 10).Bend(p.X - 13, p.Y - 34, p.X + 13, p.Y - 34, p.X + 13, p.Y - 10).Bend(p.X + 13, p.Y + 6, p.X - 13, p.Y + 6, p.X - 13, p.Y - 10).Close();
        g.Draw(egg, colour, colour.Ink, 2.2);
        // The zigzag runs to 14 on each side while the egg is only 13 wide there, so the clip
        // trims it at the shell. It also paints over the inner half of the outline, which is why
        // the outline is drawn again once the clip has ended.
        using (g.Clip(egg))
        {
            g.Stroke(Shape.Line(p.X - 14, p.Y - 14, p.X - 7, p.Y - 19, p.X, p.Y - 14, p.X + 7, p.Y - 19, p.X + 14, p.Y - 14), "FFFBF2", 4);
        }

        g.Stroke(egg, colour.Ink, 2.2);
    }

    /// <summary>A large star of stones in a round field.</summary>
    public static void Star(Easel g, double x, double y, double radius)
    {
        g.Fill(Iso.Top(0, Shape.Oval(x, y, radius, radius)), "E6C3A4", 0.9);
        g.Stroke(Iso.Top(0, Shape.Oval(x, y, radius, radius)), "DDB98E", 30);
        var star = new Shape();
        // Sixteen corners, 22.5 degrees apart, take the far and the near distance in turn and make
        // eight points. A radius of 34 gives 29.24 and 14.28 cells. Only the first corner may
        // begin the outline; the discard merely lets the choice stand as a statement.
        for (int i = 0; i < 16; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 8);
            double far = i % 2 == 0 ? radius * 0.86 : radius * 0.42;
            _ = i == 0 ? star.From(x + cos * far, y + sin * far) : star.To(x + cos * far, y + sin * far);
        }

        Shape flat = Iso.Top(0, star.Close());
        g.Fill(flat, "F7ECD6");
        g.Stroke(flat, "C9A27A", 3, 0.6);
    }

    /// <summary>
    /// Places are x, y pairs in cells. The curve is laid on the ground before it is stroked, so
    /// width counts in picture units and stays the same along the way. The darker stroke below
    /// shows as a rim of 6 on each side.
    /// </summary>
    private static void Way(Easel g, double width, params ReadOnlySpan<double> places)
    {
        Shape line = Iso.Top(0, Shape.Curve(places));
        g.Stroke(line, "D5C095", width + 12, 0.9);
        g.Stroke(line, gravel, width);
    }
}
