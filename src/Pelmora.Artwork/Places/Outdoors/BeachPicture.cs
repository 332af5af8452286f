/*
 * Paints a beach on one Scenery, from the ground up. Draw lays sand, then sea, then lagoon, and
 * sets the boardwalk, plank paths and jetties on top, since later paint covers earlier paint. Flat
 * details go straight onto the easel, while things such as palms, boats and kiosks are handed to
 * the Scenery with a place, and Finish comes last. Places are floor cells, with x growing towards
 * the sea, and Iso turns them into picture points. Shoreline is the one curve that the layers of
 * the sea follow; the lagoon has its own outline.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>A sandy shore with two piers to fish from, a lifeguard's tower, and a boardwalk with stalls and palms behind it.</summary>
internal static class BeachPicture
{
    /// <summary>
    /// Rectangles are x0, y0, x1, y1. The last two lie on the jetties that Draw puts at y 100.4 and
    /// 35.4: a jetty is 18 cells wide, so 101 to 118 and 36 to 53 stay 0.4 to 0.6 of a cell inside
    /// its edges, and x 106 stops short of its end at 106.8. Move a jetty and its rectangle
    /// together.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((7, 56, 13, 200), (13, 0, 77, 200), (77, 101, 106, 118), (77, 36, 106, 53));

    private static readonly Tint sand = "F8E2B0";

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Sand(s);
        Sea(s);
        Lagoon(g);
        // The blurred shadow reaches x 7, one cell beyond the boards, and must come first so that
        // only this rim shows.
        g.Blur(Iso.Area(-22, 76, 7, 240), "A8804C", 5, 0.4);
        g.Boards(Plot.Of((-22, 76, 6, 240)), "E2B07C", alongX: true, width: 2, rim: 10);
        foreach (double y in (ReadOnlySpan<double>)[35.4, 100.4])
        {
            // Planks are 2.1 long at steps of 2.7, which leaves gaps of 0.6. From x 8 the last
            // plank starts at 72.8 and ends at 74.9, from x 16 it ends at 74.8; both reach just
            // past 74.6, where the jetty painted afterwards begins.
            for (double x = y > 90 ? 8 : 16; x < 73; x += 2.7)
            {
                // The path winds 3 cells to either side of y + 9, the middle of the 18-cell jetty,
                // and the quick second sine shifts single planks by up to 0.3.
                double bend = y + 9 + (Math.Sin(x * 0.09) * 3) + (Math.Sin(x * 5) * 0.3);
                g.Box(x, bend - 3.6, 0, x + 2.1, bend + 3.6, 5,
                    Strokes.Timber.Shade(0.12 + (0.12 * Math.Sin(x * 3))), edge: 0.2, top: 1, line: 1.6);
            }

            g.Jetty(74.6, y, 106.8, y + 18);
        }

        Drawings(g);
        Towels(g);
        Seaside.PalmShade(g, 14, 104);
        Seaside.PalmShade(g, 24, 52);
        Behind(s);
        s.Stand(84, 88, 260, 200, () => Seaside.Sandcastle(g, 83, 88, size: 1.1));
        foreach (var (x, y, size) in (ReadOnlySpan<(double, double, double)>)[(93, 70, 100), (97, 88, 70), (86, 14, 120), (88, 140, 130),
            (96, 150, 70), (86, 176, 100)])
        {
            // The rock and its bird share one callback, so nothing can come between them; the bird
            // is raised by 0.7 of the rock's size, 70 for a rock of 100.
            s.Stand(x, y, 200, 200, () =>
            {
                g.Rocks(x, y, size, wet: true);
                g.Bird(x, y, Palette.White, left: size < 100, up: size * 0.7);
            });
        }

        s.Stand(132, 84, 620, 300, () => g.Sailboat(132, 84, Palette.Coral));
        s.Stand(116, 128, 160, 300, () => g.Rowboat(116, 132, Palette.Butter));
        s.Stand(134, 66, 160, 300, () => g.Rowboat(134, 66, "7FD0A4"));
        s.Finish();
    }

    /// <summary>What children have scratched into the sand and laid out in shells, and the mats of those who watch them.</summary>
    private static void Drawings(Easel g)
    {
        // Draws a line as a groove: a pale copy 6 lower goes first, and the darker line over it
        // leaves only a lit lower rim. The frame is held for one call, so each drawing is placed
        // and turned on its own.
        void Scratch(double x, double y, Shape line)
        {
            using Easel.Held flat = g.OnGround(x, y);
            g.Canvas.RotateDegrees(-45);
            g.Stroke(line.Shift(0, 6), "FFF6DC", 9);
            g.Stroke(line, "D4AC6C", 8);
        }

        // A sun with a face. Mouth and eyes are added to the star's shape so that both strokes of
        // the groove cover them too.
        Scratch(45, 54,
            Shape.Star(0, 0, 78, points: 10, inner: 0.66).Add(Shape.Curve(-24, 8, 0, 26, 24, 8)).Add(Shape.Line(-16, -20, -16, -10))
            .Add(Shape.Line(16, -20, 16, -10)));
        Scratch(39, 83, Shape.Heart(0, 0, 62, -62));
        for (int i = 0; i < 16; i++)
        {
            // Sixteen shells stand 22.5 degrees apart on a circle of 5.2 cells around the heart
            // drawn at (39, 83); the two centres must stay equal.
            var (sin, cos) = Math.SinCos(i * Math.Tau / 16);
            Seaside.Shell(g, Iso.At(39 + (cos * 5.2), 83 + (sin * 5.2)), i);
        }

        g.Mat(44, 29, 7, "F08C78");
        g.Mat(48, 124, 7, "5CB8C0");
        g.Mat(56, 97, 5.4, "F2B45C");
    }

    /// <summary>Where the water begins: a spit of sand lies between the piers.</summary>
    private static double Shoreline(double y) => 78.6 + (0.6 * Math.Sin(y * 0.3)) + (13 * Math.Exp(-Math.Pow((y - 87) / 9, 4)));

    /// <summary>
    /// Covers the whole view, then scatters 900 details whose kind depends on the index: 130 broad
    /// patches, 270 ripples, 80 shells and 420 grains. The patches come first and so lie beneath
    /// the rest. Points reach x 80, a little past the usual shoreline, where Sea later paints over
    /// them.
    /// </summary>
    private static void Sand(Scenery s)
    {
        Easel g = s.G;
        g.Fill(s.View.Whole, sand);
        var scatter = new Pick("sand");
        for (int i = 0; i < 900; i++)
        {
            Spot p = Iso.At(scatter.Between(-60, 80), scatter.Between(-40, 220));
            double wide = scatter.Between(30, 70);
            if (i < 130)
            {
                g.Fill(Shape.Oval(p.X, p.Y, wide * 3, wide * 0.8), i % 2 == 0 ? "FFF2D0" : "EED098", 0.35);
            }
            else if (i < 400)
            {
                Shape ripple = Shape.Curve(
                    p.X - wide, p.Y + (wide * 0.4), p.X - (wide * 0.3), p.Y, p.X + (wide * 0.3), p.Y, p.X + wide, p.Y - (wide * 0.4));
                g.Stroke(ripple, "E4C488", 3, 0.6);
                // The lighter copy 4 higher gives the ripple a lit crest.
                g.Stroke(ripple.Shift(0, -4), "FFF6DC", 3, 0.8);
            }
            else if (i < 480)
            {
                Seaside.Shell(g, p, i);
            }
            else
            {
                g.Fill(Shape.Oval(p.X, p.Y, 3.4, 2.2), "D4B074", 0.7);
            }
        }

        for (int step = 0; step < 14; step++)
        {
            // Fourteen footprints along a gentle bend; step % 2 moves every second one 1.1 cells
            // aside, as left and right feet.
            Spot p = Iso.At(10 + (step * 1.55), 76 + (Math.Sin(step * 0.16) * 4) + (step % 2 * 1.1));
            g.Fill(Shape.Blob(-10, -6, -2, -6, 11, 1, 9, 7, 0, 5).Shift(p.X, p.Y), "D4B074", 0.7);
        }
    }

    private static void Sea(Scenery s)
    {
        Easel g = s.G;
        // Builds the water from a given distance off the shoreline out to x 300. The edge is
        // sampled every 2.5 cells from y -60 to 260, so the closing corners must run from 260 back
        // to -60, or the outline would cross itself. Adding offshore to the sine's phase keeps
        // neighbouring edges from running parallel. The shape stays in floor cells until Iso.Top
        // projects it.
        Shape From(double offshore, double swing)
        {
            var line = new List<Spot>();
            for (double y = -60; y <= 260; y += 2.5)
            {
                // Far from the spit Shoreline stays within 0.6 of 78.6. Near y 87 the exponential
                // adds up to 13 cells, and 9 cells to either side still about 4.8.
                line.Add(new Spot(Shoreline(y) + offshore + (swing * Math.Sin((y * 0.8) + offshore)), y));
            }

            return Iso.Top(0, Shape.Smooth(line, false).To(300, 260).To(300, -60).Close());
        }

        // Wet sand, starting 3.4 cells inland; the water covers the rest of it.
        g.Fill(From(-3.4, 0.3), "E4C48C", 0.8);
        (double Offshore, Tint Water)[] bands = [(0, "C4F0E4"), (4, "94E0DC"), (11, "74D0DC"), (24, "5CBEDC"), (44, "4CACD8")];
        // Each band fills everything beyond its edge, so the list must run from the shore
        // outwards.
        foreach (var (offshore, water) in bands)
        {
            if (offshore < 20)
            {
                // Only the bands at 0, 4 and 11 get foam. It starts at -1, 3.2 and 10.55 and the
                // water at 0.2, 4.2 and 11.2, so the white rims narrow from 1.2 to 1 to 0.65 cells
                // while they also grow fainter.
                g.Fill(From(offshore - 1 + (offshore * 0.05), 0.45), "FFFFFF", 0.95 - (offshore * 0.03));
            }

            g.Fill(From(offshore + 0.2, 0.3), water);
        }

        using Easel.Held open = g.Clip(From(6, 0));
        // The clip keeps the ripples at least 6 cells off the shoreline, clear of the shallowest
        // water.
        g.Ripples(s.View, "sea");
    }

    /// <summary>An arm of the sea that is only ankle deep.</summary>
    private static void Lagoon(Easel g)
    {
        // The shore is left open at the mouth, so that no foam or wet sand is stroked across it;
        // water repeats the same nine points and closes them out at sea. Change both lists
        // together.
        Shape shore = Iso.Top(0, Shape.Curve(80, 56, 68, 59, 56, 56, 47, 61, 44, 72, 50, 84, 62, 89, 72, 82, 82, 77));
        Shape water = Iso.Top(0,
            Shape.Curve(80, 56, 68, 59, 56, 56, 47, 61, 44, 72, 50, 84, 62, 89, 72, 82, 82, 77).To(94, 72).To(94, 56).Close());
        using (g.Clip(Iso.Area(0, 0, 78, 200)))
        {
            // Both strokes are centred on the shore, and the water filled later hides their inner
            // halves. The clips at x 78 and 79.5 stop them from running out into the sea.
            g.Stroke(shore, "E4C48C", 70, 0.8);
        }

        using (g.Clip(Iso.Area(0, 0, 79.5, 200)))
        {
            g.Stroke(shore, "FFFFFF", 24, 0.95);
        }

        // The shallows narrow towards the mouth, where the sea's own waves take over.
        Spot head = Iso.At(46, 72);
        Spot mouth = Iso.At(94, 65);
        // Follows the shore a little further in, which leaves a pale margin of shallow water
        // around the deeper colour.
        Shape channel = Shape.Curve(80, 56, 69, 60.2, 57, 58.2, 49, 62.6, 46.2, 72, 51.6, 82.4, 62, 86.8, 71, 80.4, 82, 77);
        Shape deeper = Iso.Top(0, channel.To(94, 72).To(94, 56).Close());
        // Stop 0.7 falls near x 79.6 on the line from head to mouth, about where the sea begins,
        // so the lagoon fades out there instead of ending in an edge.
        g.Fill(water, Fade.Along(head.X, head.Y, mouth.X, mouth.Y, (0, "C4F0E4", 1), (0.7, "B4ECE2", 1), (0.78, "B4ECE2", 0)));
        g.Fill(deeper,
            Fade.Along(head.X, head.Y, mouth.X, mouth.Y, (0, "A4E8DC", 1), (0.4, "88DCDC", 1), (0.66, "90DEDC", 1), (0.86, "94E0DC", 0)));
        using Easel.Held inside = g.Clip(water);
        var scatter = new Pick("lagoon");
        for (int i = 0; i < 64; i++)
        {
            // The range is a box larger than the lagoon; the clip on water, held to the end of the
            // method, cuts off what falls on sand.
            Spot p = Iso.At(scatter.Between(46, 82), scatter.Between(58, 88));
            g.Stroke(Shape.Curve(-34, 0, -16, -7, 0, -1, 16, -8, 34, -2).Shift(p.X, p.Y), "FFFFFF", 3, 0.6);
        }

        for (int i = 0; i < 6; i++)
        {
            using Easel.Held fish = g.Standing(52 + (i % 3 * 3), 68 + (i * 1.6), size: 0.8);
            g.Fill(Shape.Oval(0, 0, 17, 8).Add(Shape.Line(-12, 0, -28, 9, -28, -9).Close()), "F7905C", 0.85);
            g.Stroke(Shape.Line(3, -6, 3, 6), "FFFFFF", 4, 0.9);
        }

        Seaside.Shell(g, Iso.At(56, 62), 3);
        Seaside.Shell(g, Iso.At(58, 82), 6);
    }

    private static void Towels(Easel g)
    {
        (double X, double Y)[] towels =
        [
            (26, 14), (28, 26), (58, 24), (22, 62), (24, 74), (44, 12), (20, 94), (36, 94), (30, 130),
            (35, 142), (60, 140), (26, 168), (56, 176),
        ];
        // Colours repeat by the remainder, so towels may be added without adding colours.
        for (int i = 0; i < towels.Length; i++)
        {
            g.BeachTowel(towels[i].X, towels[i].Y, Strokes.Bright[i % Strokes.Bright.Length], i);
        }

        foreach (var (x, y, size) in (ReadOnlySpan<(double, double, double)>)[(58, 57, 54), (44.6, 74, 42), (66, 88, 50)])
        {
            // These three rocks sit on the lagoon's edge, so the lagoon has to be painted before
            // them. The bird below shares the first one's place.
            g.Rocks(x, y, size);
        }

        g.Bird(58, 57, Palette.White, left: true, up: 40);
        g.Blanket(20, 152, "5CA8DC");
        g.Blanket(19, 1, Palette.Coral);
        g.BeachBall(30, 84);
        g.BeachBall(44, 28);
        g.Flock(68, 126, Palette.White);
        g.Flock(68, 12, Palette.White);
        Seaside.Crab(g, 49, 92);
        Seaside.Crab(g, 72, 28);
        foreach (var (x, y, colour) in (ReadOnlySpan<(double, double, int)>)[(14, 82, 3), (62, 74, 1), (48, 152, 0)])
        {
            using Easel.Held ring = g.OnGround(x, y, up: 8);
            // A shadow for the ring: moved by 14 and slightly larger than the ring's outer radius
            // of about 50.
            g.Fill(Shape.Oval(14, 14, 52, 52), "A8804C", 0.25);
            g.Lifebuoy(38, Strokes.Bright[colour]);
        }

        using Easel.Held drawn = g.OnGround(62, 161);
        g.Canvas.RotateDegrees(-45);
        g.Stroke(Shape.Heart(0, 0, 76, -84).Shift(0, 5), "FFF6DC", 9);
        g.Stroke(Shape.Heart(0, 0, 76, -84), "DDB878", 8);
    }

    private static void Behind(Scenery s)
    {
        Easel g = s.G;
        // The net at y 39 stands halfway between the court's ends at 22 and 56.
        Shape court = Iso.Area(-9, 22, 10, 56);
        g.Fill(court, "FFF2D0", 0.7);
        g.Stroke(court, "5CA8DC", 8);
        g.BeachBall(3, 48);
        s.Stand(0, 39, 400, 300, () => Seaside.Net(g, -10, 11, 39));
        s.Build(-4, 62, 5, 71, 700, () => Seaside.Tower(g, -4, 62));
        new Kiosk(-13, 85, -4, 99, new("MEMO", "F2A0B4", "E8708C", Ware.Cards)).AddTo(s);
        new Kiosk(-15, 108, -4, 124, new("FISH", "7FB4CC", "4C84B4", Ware.Fish)).AddTo(s);
        s.Stand(0, 128, 300, 200, () => Seaside.Catch(g, -2, 127));
        new Kiosk(-13, 140, -4, 154, new("GELATO", "8CCBB8", Palette.Honey, Ware.Ices)).AddTo(s);
        for (int i = 0; i < 3; i++)
        {
            // A for loop has one variable for all its rounds, so a callback run after the loop
            // would read i as 3. The copy gives each callback its own number.
            int kind = i;
            s.Stand(-2, 77 + (i * 2.6), 300, 80, () => Seaside.Surfboard(g, -6, 77.5 + (kind * 2.6), Strokes.Bright[kind * 2]));
            s.Stand(42 + (i * 12), -8, 420, 200, () =>
            {
                g.Sunshade(39 + (kind * 12), -11, Strokes.Bright[kind]);
                g.Lounger(38 + (kind * 12), -9, Strokes.Bright[kind + 2]);
            });
        }

        g.Fill(Iso.Top(0, Shape.Curve(-24, -40, -20, 20, -19, 50, -22, 80, -23, 240).To(-140, 240).To(-140, -40).Close()), "84C070");
        for (double y = 2; y < 78; y += 5)
        {
            var at = new Spot(-18 + (Math.Sin(y) * 1.5), y);
            // y runs 2, 7, 12 and so on to 77 in exact whole steps, so the test for zero is
            // reliable: rocks stand at 12, 27, 42, 57 and 72, ferns at the other eleven places.
            s.Stand(at.X, at.Y, 200, 150, y % 3 == 0 ? () => g.Rocks(at.X, at.Y, 60) : () => g.Fern(at.X, at.Y, 110, Palette.Coral));
        }

        var scatter = new Pick("dunes");
        for (double y = 14; y < 190; y += 8)
        {
            for (double back = -24; back > -80; back -= 11)
            {
                // Plants stand on a grid of 11 by 8 cells and are moved by up to 2 and 3. The
                // picks are made here, outside the callback, so they do not depend on when or how
                // often it runs.
                var at = new Spot(back + scatter.Between(-2, 2), y + scatter.Between(-3, 3));
                Tint flower = scatter.Of(Palette.Coral, Palette.Rose, Palette.Butter);
                bool fern = scatter.Next(2) == 0;
                s.Stand(at.X, at.Y, 220, 170,
                    fern ? () => g.Fern(at.X, at.Y, 140, flower) : () => g.Shrub(at.X, at.Y, 92, Foliage.Green, flower));
            }
        }

        foreach (var (x, y, lean) in (ReadOnlySpan<(double, double, double)>)
        [
            (-15, 58, -70), (-19, 80, 40), (-18, 104, 60), (-14, 132, -50), (-26, 124, -80), (-4, 174, -70), (-42, 110, 40), (-40, 146, 60),
        ])
        {
            // The palm's dappled shade is painted on the ground at once, while the palm itself
            // goes through Stand.
            g.Dapple(x + 6, y, 170);
            s.Stand(x, y, 760, 360, () => g.CocoPalm(x, y, 660, lean));
        }
    }
}
