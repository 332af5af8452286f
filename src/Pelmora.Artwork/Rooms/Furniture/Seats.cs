/*
 * Draws seating in an isometric view from a catalogue of entries, each holding a name, three sizes
 * and a callback that paints the piece on an Easel. In box coordinates x runs from back to front,
 * y along the length and z upwards. Nothing sorts the shapes by depth, so each painter must draw
 * from far to near, and the order of its calls decides what hides what. Sofas and armchairs share
 * one painter steered by a style record, plain chairs share another steered by the kind of back,
 * and the remaining seats have painters with fixed measurements. The Piece supplies size, colours
 * and random picks, and no state is kept here between drawings.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Sofas, chairs and stools. Their front is the side x = width; every seat is 42 pixels high.</summary>
internal static class Seats
{
    /// <summary>
    /// Only the sofa painter reads this. Chairs reach 42 as 35 + 7 and the stools write it as a
    /// literal, so a new seat height has to be changed in all of them.
    /// </summary>
    private const double SeatHeight = 42;

    /// <summary>
    /// The length decides the seat count: 14 gives three cushions and 10 gives two. A style names
    /// only what differs from the defaults of the record.
    /// </summary>
    public static readonly Design[] Sofas =
    [
        new("Soft sofa", 6, 14, 122, (g, p) => Sofa(g, p, new(Weave.Plain, Pillows: 2))),
        new("Striped love seat", 6, 10, 118, (g, p) => Sofa(g, p, new(Weave.Stripes, Arm: 58, Pillows: 1))),
        new("Buttoned club sofa", 6, 14, 96, (g, p) => Sofa(g, p, new(Weave.Quilted, Arm: 88, ArmRound: 20, BackRound: 21, OneBack: true))),
        new("Garden sofa with slats", 6, 14, 104, (g, p) => Sofa(g, p, new(Weave.Checks, Slats: true, Pillows: 2))),
        new(
            "Low lounge sofa", 6, 14, 92,
            (g, p) => Sofa(g, p, new(Weave.Plain, Arm: 50, ArmRound: 6, BackRound: 8, OneBack: true, Pillows: 2))),
        new("Dotted cottage sofa", 6, 10, 130, (g, p) => Sofa(g, p, new(Weave.Dots, Arm: 78, BackRound: 21, OneBack: true, Pillows: 1))),
    ];

    /// <summary>
    /// Entries with a 6 by 6 footprint go through the sofa painter, where a length of 6 leaves room
    /// for one seat. The 4 by 4 ones have painters that assume that footprint.
    /// </summary>
    public static readonly Design[] Chairs =
    [
        new("Kitchen chair", 4, 4, 104, (g, p) => Chair(g, p, ChairBack.Boards)),
        new("Armchair", 6, 6, 114, (g, p) => Sofa(g, p, new(Weave.Plain, Arm: 68, Pillows: 1))),
        new("Spindle chair", 4, 4, 112, (g, p) => Chair(g, p, ChairBack.Spindles)),
        new("Dining chair with cushions", 4, 4, 108, (g, p) => Chair(g, p, ChairBack.Cushion)),
        new("Wing chair", 6, 6, 136, (g, p) => Sofa(g, p, new(Weave.Dots, Arm: 74, ArmRound: 18, OneBack: true, Pillows: 0))),
        new("Shell chair", 4, 4, 92, Shell),
        new("Heart chair", 4, 4, 110, (g, p) => Chair(g, p, ChairBack.Heart)),
    ];

    public static readonly Design[] Stools =
    [
        new("Round stool", 4, 4, 42, RoundStool),
        new("Square stool", 4, 4, 42, SquareStool),
        new("Pouffe", 4, 4, 42, (g, p) => Pouffe(g, p, false)),
        new("Tree stump", 4, 4, 42, Stump),
        new("Toadstool", 4, 4, 42, Toadstool),
        new("Knitted pouffe", 4, 4, 42, (g, p) => Pouffe(g, p, true)),
    ];

    /// <summary>
    /// The chair painter treats Heart as its default case, so a member added here gets the heart
    /// panel until it has a case of its own.
    /// </summary>
    private enum ChairBack
    {
        Boards,
        Spindles,
        Cushion,
        Heart,
    }

    /// <summary>
    /// Arm is the height of the top of the armrest, and the two Round values are corner sizes. With
    /// Slats the arms ignore ArmRound, but BackRound still limits the rounding of the back
    /// cushions. OneBack changes only the back cushions; the seat is still divided by length.
    /// </summary>
    private sealed record Style(
        Weave Weave, double Arm = 70, double ArmRound = 15, double BackRound = 21,
        bool OneBack = false, bool Slats = false, int Pillows = 0);

    /// <summary>From a chair to a long sofa: a seat takes four cells, the arms one cell each.</summary>
    private static void Sofa(Easel g, Piece p, Style style)
    {
        double w = p.W;
        double l = p.L;
        double back = p.H;
        Tint cloth = p.Colour;
        Tint frame = style.Slats ? p.Wood : cloth.Shade(0.14);
        Tint thread = cloth.Light(0.62);
        // Taking off one cell for each arm leaves 12 of 14, so 3 seats, and 4 of 6, so 1. Other
        // lengths stretch the cushions: 12 gives 10 / 4 = 2.5, which Math.Round takes to the even
        // 2, so each is 5 cells wide.
        int seats = Math.Max(1, (int)Math.Round((l - 2) / 4));
        g.Shadow(w, l);
        // Only the two outer far legs are drawn now. The leg at the near front corner waits until
        // the cushions are done, because it stands in front of them.
        g.Leg(0.9, l - 0.9, 18, 6.5, p.Wood);
        g.Leg(w - 0.9, 0.9, 18, 6.5, p.Wood);
        if (style.Slats)
        {
            // The limit keeps the last slat under the top rail: at length 14 it starts at 13.0 and
            // ends at 13.75, while the rail ends at 13.8.
            for (double y = 0.5; y < l - 0.6; y += 1.25)
            {
                g.Box(0.5, y, 20, 1.1, y + 0.75, back - 8, frame, 0.12, 2);
            }

            g.Box(0.3, 0.2, back - 16, 1.3, l - 0.2, back, frame, 0.25, 5, 3);
        }
        else
        {
            g.Box(0.1, 0.2, 14, 2, l - 0.2, back, frame, 0.8, style.BackRound, 6);
        }

        // The far arm goes in before base and cushions so that they cover its inner side; its twin
        // at l - 1.15 comes last of all and covers them.
        Arm(g, w, 0.05, style, frame);
        g.Box(1.5, 1, 11, w - 0.25, l - 1, SeatHeight - 12, cloth.Shade(0.34), 0.2, 2, 3);
        int backs = style.OneBack ? 1 : seats;
        // Behind slats the cushion stops 8 below the rail, which starts at back - 16, so some of
        // the slats stay in view.
        double high = style.Slats ? back - 24 : back - 8;
        for (int i = 0; i < backs; i++)
        {
            // Cushions divide the space between the arms evenly, less 0.04 at each end. With three
            // on a length of 14 the first runs from 1.04 to 4.96 and the next starts at 5.04,
            // leaving a thin seam.
            double y0 = 1 + ((l - 2) / backs * i) + 0.04;
            double y1 = 1 + ((l - 2) / backs * (i + 1)) - 0.04;
            Shape cushion = g.Box(1.65, y0, SeatHeight - 8, 3.2, y1, high, cloth, 0.6, Math.Min(18, style.BackRound), 9, 2.2, 0.10, 1.5);
            if (style.Weave == Weave.Quilted)
            {
                Buttons(g, cushion, 3.2, y0, y1, SeatHeight, high, cloth);
            }
            else if (style.Weave != Weave.Plain)
            {
                // Checks turn into stripes on the back, so a checked sofa has checks on the seat
                // only. The pattern is painted over the finished cushion, which is why the outline
                // is stroked again after it.
                g.Pattern(cushion, 1.65, 3.2, y0, y1, SeatHeight - 8, high,
                    style.Weave == Weave.Checks ? Weave.Stripes : style.Weave, thread);
                g.Stroke(cushion, cloth.Ink, 2.2);
            }
        }

        for (int i = 0; i < seats; i++)
        {
            double y0 = 1 + ((l - 2) / seats * i) + 0.02;
            double y1 = 1 + ((l - 2) / seats * (i + 1)) - 0.02;
            Shape cushion = g.Box(2.5, y0, SeatHeight - 20, w + 0.05, y1, SeatHeight - 3, cloth, 0.55, 9, 8, 2.2, 0.08, 6);
            // Quilting belongs to the back alone, so a quilted sofa keeps smooth seat cushions.
            if (style.Weave is not (Weave.Plain or Weave.Quilted))
            {
                g.Pattern(cushion, 2.5, w + 0.05, y0, y1, SeatHeight - 19, SeatHeight - 3, style.Weave, thread);
                g.Stroke(cushion, cloth.Ink, 2.2);
            }
        }

        for (int i = 0; i < style.Pillows; i++)
        {
            // A lone pillow is centred only on a single seat, at 3 for length 6. On a longer sofa
            // it sits near the far arm at 2.2, and a second one goes to l - 3 with the other
            // colour and an opposite tilt.
            double y = style.Pillows == 1 && seats == 1 ? l / 2 : i == 0 ? 2.2 : l - 3;
            Tint colour = i == 0 ? p.Accent : p.Second;
            g.Pillow(w - 2.1, y, SeatHeight - 1, seats == 1 ? 50 : 55, colour, i == 0 ? 0.1 : -0.12, p.Pick.Next(3), colour.Light(0.8));
        }

        g.Leg(w - 0.9, l - 0.9, 18, 6.5, p.Wood);
        Arm(g, w, l - 1.15, style, frame);
    }

    /// <summary>
    /// y is the far edge of the arm, which takes about 1.1 cells from there. The slatted form
    /// builds a post, a lower bar and a rest; the post ends at Arm - 8, one above the underside of
    /// the rest, so the rest drawn last hides the joint.
    /// </summary>
    private static void Arm(Easel g, double w, double y, Style style, Tint frame)
    {
        if (!style.Slats)
        {
            g.Box(1.2, y, 14, w - 0.1, y + 1.1, style.Arm, frame, 0.55, style.ArmRound, 6, puff: 1);
            return;
        }

        g.Box(w - 1, y + 0.3, 0, w - 0.4, y + 0.85, style.Arm - 8, frame, 0.15, 0);
        g.Box(0.8, y + 0.35, 24, w - 0.5, y + 0.8, 34, frame, 0.1, 2);
        g.Box(0.6, y + 0.1, style.Arm - 9, w - 0.1, y + 1.05, style.Arm, frame, 0.3, 4, 3);
    }

    /// <summary>Seams in diamonds with a button where they cross.</summary>
    private static void Buttons(Easel g, Shape cushion, double x, double y0, double y1, double z0, double z1, Tint cloth)
    {
        using (g.Clip(cushion))
        {
            // The upper seams lean 0.8 to each side, half the step of 1.6, so those of
            // neighbouring buttons meet at z1 - 4 and close the diamond. Changing the step alone
            // would open them. Seams that run past the cushion are cut by the clip.
            for (double y = y0 + 0.7; y < y1; y += 1.6)
            {
                double middle = ((z0 + z1) / 2) + 2;
                g.Stroke(Iso.Front(x, Shape.Curve(y, middle, y + 0.4, middle + 14, y + 0.8, z1 - 4)), cloth.Ink, 1.5, 0.45);
                g.Stroke(Iso.Front(x, Shape.Curve(y, middle, y - 0.4, middle + 14, y - 0.8, z1 - 4)), cloth.Ink, 1.5, 0.45);
                g.Stroke(Iso.Front(x, Shape.Curve(y, middle, y + 0.3, middle - 14, y + 0.1, z0)), cloth.Ink, 1.5, 0.35);
                g.Ball(Iso.At(x, y, middle), 3, cloth.Shade(0.2), 1.2);
            }
        }

        // Stroked after the clip has ended, since inside it the outer half of the line would be
        // cut away.
        g.Stroke(cushion, cloth.Ink, 2.2);
    }

    /// <summary>
    /// Positions are written for a 4 by 4 footprint and only the height comes from the piece, so
    /// another width or length in the catalogue would not resize the chair.
    /// </summary>
    private static void Chair(Easel g, Piece p, ChairBack back)
    {
        Tint wood = p.Wood;
        const double Seat = 35;
        g.Shadow(4, 4, 0.22);
        double post = p.H;
        g.Box(0.35, 0.3, 0, 0.85, 0.8, post - 4, wood, 0.2, 6);
        g.Box(0.35, 3.2, 0, 0.85, 3.7, post - 4, wood, 0.2, 6);
        g.Box(3.15, 0.35, 0, 3.65, 0.85, Seat - 4, wood, 0.2, 0);
        switch (back)
        {
            case ChairBack.Boards:
                g.Box(0.4, 0.7, 62, 0.8, 3.3, 76, wood, 0.15, 4);
                break;
            case ChairBack.Spindles:
                // The four spindles start at 0.98, 1.53, 2.08 and 2.63. They end at post - 16,
                // above the underside of the crown at post - 22, so the crown drawn later hides
                // their tops.
                for (int i = 0; i < 4; i++)
                {
                    g.Box(0.5, 0.98 + (i * 0.55), Seat, 0.72, 1.2 + (i * 0.55), post - 16, wood.Light(0.12), 0.05, 0, line: 1.6);
                }

                break;
            case ChairBack.Cushion:
                g.Box(0.45, 0.8, 48, 1.1, 3.2, post - 14, p.Colour, 0.3, 8, 6, 2);
                break;
            default:
                g.Box(0.45, 0.75, 52, 0.8, 3.25, post - 14, wood.Light(0.1), 0.1, 2);
                Shape heart = Iso.Front(0.8, new Shape().From(2, 62).Bend(1.0, 74, 1.3, 86, 2, 78).Bend(2.7, 86, 3.0, 74, 2, 62).Close());
                g.Draw(heart, p.Colour.Deep, wood.Ink, 1.5);
                break;
        }

        // The heart back gets a thinner crown, which leaves more of its panel free; the panel ends
        // at post - 14, just behind the crown's lower edge.
        double crown = back == ChairBack.Heart ? 16 : 22;
        g.Box(0.35, 0.25, post - crown, 0.9, 3.75, post, wood, 0.3, 9, 5);
        g.Box(0.3, 0.25, Seat - 9, 3.8, 3.75, Seat - 1, wood, 0.6, 3, 2);
        g.Box(3.15, 3.15, 0, 3.65, 3.65, Seat - 8, wood, 0.2, 0);
        // The near leg reaches up to 27 while the seat starts at 26, so the seat is painted again
        // to cover the top of the leg.
        g.Box(0.3, 0.25, Seat - 9, 3.8, 3.75, Seat - 1, wood, 0.6, 3, 2);
        Shape cushion = g.Box(0.75, 0.5, Seat - 2, 3.6, 3.5, Seat + 7, p.Colour, 0.7, 6, 4, 2, 0.1, 3);
        // The "or" joins the two patterns, so the test reads as (Boards or Heart) and then the
        // pick. Other backs never take a number from Pick here.
        if (back is ChairBack.Boards or ChairBack.Heart && p.Pick.Next(2) == 0)
        {
            g.Pattern(cushion, 0.75, 3.6, 0.5, 3.5, Seat - 2, Seat + 7, Weave.Checks, p.Colour.Light(0.7));
            g.Stroke(cushion, p.Colour.Ink, 2);
        }
    }

    private static void Shell(Easel g, Piece p)
    {
        Tint c = p.Colour;
        g.Shadow(4, 4, 0.22, 1.9, -0.1);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.9, 0.9), (0.9, 3.1), (3.1, 0.9)])
        {
            g.Leg(x, y, 26, 4.6, p.Wood);
        }

        Spot o = Iso.At(2, 2);
        // These are screen offsets from the floor point at the centre, with negative y going up.
        // The outline does not follow the height of the piece.
        Shape back = Shape.Blob(
            o.X - 40, o.Y - 44, o.X - 38, o.Y - 78, o.X - 12, o.Y - 112,
            o.X + 18, o.Y - 108, o.X + 38, o.Y - 74, o.X + 40, o.Y - 40, o.X, o.Y - 30);
        g.Draw(back, Fade.Across(o.X - 40, o.X + 40, (0, c.Top, 1), (0.5, c, 1), (1, c.Right, 1)), c.Ink, 2.4);
        using (g.Clip(back))
        {
            // Seven ribs fan out from one point near the seat. They end at -116, beyond the top of
            // the shell at -112, and the clip trims them to its edge.
            for (int i = -3; i <= 3; i++)
            {
                g.Stroke(Shape.Curve(o.X + 2, o.Y - 34, o.X + (i * 9), o.Y - 70, o.X + (i * 13), o.Y - 116), c.Deep, 1.8, 0.4);
            }
        }

        g.Leg(3.1, 3.1, 26, 4.6, p.Wood);
        // Each pair is a radius and a height, and the rings are drawn after the last leg so that
        // the seat covers its top.
        g.Turned(2, 2, c, [(30, 22), (40, 30), (41, 37), (34, 41)], 2.2);
        g.Turned(2, 2, p.Accent, [(31, 39), (32, 43), (26, 45)], 1.8);
    }

    private static void RoundStool(Easel g, Piece p)
    {
        g.Shadow(4, 4, 0.22, 1.9, -0.1);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(1.1, 1.1), (1.1, 2.9), (2.9, 1.1), (2.9, 2.9)])
        {
            g.Leg(x, y, 28, 5.5, p.Wood);
        }

        // The wooden ring starts at 24 and the legs end at 28, so it must follow them to hide
        // their ends.
        g.Turned(2, 2, p.Wood, [(46, 24), (46, 30)], 2.2, false);
        g.Turned(2, 2, p.Colour, [(43, 30), (46, 34), (42, 40), (34, 42)]);
    }

    private static void SquareStool(Easel g, Piece p)
    {
        g.Shadow(4, 4, 0.24);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.4, 0.4), (0.4, 3), (3, 0.4), (3, 3)])
        {
            g.Box(x, y, 0, x + 0.6, y + 0.6, 32, p.Wood, 0.15, 0, line: 2);
        }

        g.Box(0.6, 0.6, 10, 3.4, 3.4, 15, p.Wood.Shade(0.2), 0.1, 2, line: 1.8);
        // The slab spans 28 to 36, over the leg tops at 32 and under the cushion, which starts at
        // 34.
        g.Box(0.2, 0.2, 28, 3.8, 3.8, 36, p.Wood, 0.4, 3, 2);
        Shape cushion = g.Box(0.4, 0.4, 34, 3.6, 3.6, 42, p.Colour, 0.7, 6, 3, 2, 0.1, 2);
        g.Pattern(cushion, 0.4, 3.6, 0.4, 3.6, 34, 42, Weave.Checks, p.Colour.Light(0.7));
        g.Stroke(cushion, p.Colour.Ink, 2);
    }

    private static void Pouffe(Easel g, Piece p, bool knitted)
    {
        Tint c = p.Colour;
        g.Shadow(4, 4, 0.26, 1.9, -0.05);
        Shape body = g.Turned(2, 2, c, [(38, 0), (47, 10), (48, 26), (42, 38), (30, 42)]);
        Spot o = Iso.At(2, 2);
        using (g.Clip(body))
        {
            // Twelve lines, 30 degrees apart, run from the top centre over a flattened circle and
            // down the side. Each foot is drawn in by 4 percent: the line at 0 degrees passes o.X
            // + 47 and ends at o.X + 45.12.
            for (int i = 0; i < 12; i++)
            {
                double a = i * Math.PI / 6;
                double x = o.X + (47 * Math.Cos(a));
                double y = o.Y - 22 + (23 * Math.Sin(a));
                g.Stroke(
                    Shape.Curve(o.X, o.Y - 42, (o.X + x) / 2, (o.Y - 46 + y) / 2, x, y, (x * 0.96) + (o.X * 0.04), y + 30),
                    knitted ? c.Glint : c.Deep, knitted ? 2.6 : 1.8, 0.5);
            }

            // The knitted flag sits in the loop condition, so a plain pouffe gets no rows. The
            // four ovals grow from 32 by 16 to 50 by 25 as they go down.
            for (int i = 0; knitted && i < 4; i++)
            {
                g.Stroke(Shape.Oval(o.X, o.Y - 38 + (i * 9), 32 + (i * 6), 16 + (i * 3)), c.Deep, 1.6, 0.35);
            }
        }

        g.Ball(new Spot(o.X, o.Y - 43), 5, p.Accent, 1.5);
    }

    private static void Stump(Easel g, Piece p)
    {
        Tint bark = Palette.DarkWood;
        g.Shadow(4, 4, 0.26, 1.9, -0.05);
        Shape body = g.Turned(2, 2, bark, [(47, 0), (42, 10), (40, 30), (41, 42)], inside: Palette.PaleWood);
        // Taken at the top of the stump, unlike the floor point used by the other round seats, so
        // positive offsets run down the bark.
        Spot o = Iso.At(2, 2, 42);
        using (g.Clip(body))
        {
            for (int i = -4; i <= 4; i++)
            {
                g.Stroke(Shape.Curve(o.X + (i * 10), o.Y + 8, o.X + (i * 10.6) + 2, o.Y + 26, o.X + (i * 11), o.Y + 62),
                    bark.Deep, 2, 0.55);
            }
        }

        for (int i = 1; i < 4; i++)
        {
            g.Stroke(Shape.Oval(o.X + i, o.Y, 40 - (i * 10), 20 - (i * 5)), Palette.Wood, 1.8, 0.7);
        }

        g.Leaf(o.X + 30, o.Y + 34, o.X + 50, o.Y + 20, 6, Palette.Leaf);
        // The added cushion rises from 42 to 50, and its accent ring sits at o.Y - 8 to match that
        // top.
        if (p.Again)
        {
            g.Turned(2, 2, p.Colour, [(35, 42), (37, 46), (33, 50)], 2);
            g.Stroke(Shape.Oval(o.X, o.Y - 8, 27, 13), p.Accent, 2, 0.9);
        }
    }

    private static void Toadstool(Easel g, Piece p)
    {
        Tint cap = p.Colour;
        g.Shadow(4, 4, 0.24, 1.9, -0.1);
        g.Turned(2, 2, Palette.Cream, [(24, 0), (19, 10), (20, 24)]);
        Shape top = g.Turned(2, 2, cap, [(46, 18), (47, 24), (40, 34), (24, 41), (8, 43)]);
        Spot o = Iso.At(2, 2);
        using (g.Clip(top))
        {
            // Each entry is an x and y offset from the floor point and a radius. The height is
            // 0.62 of the radius, so 8 becomes 4.96, to lie flat on the cap.
            foreach (var (x, y, r) in (ReadOnlySpan<(double, double, double)>)
            [
                (-28, -22, 7), (-8, -36, 8), (18, -32, 6), (32, -20, 7), (4, -18, 8), (-16, -8, 5), (22, -6, 5),
            ])
            {
                g.Fill(Shape.Oval(o.X + x, o.Y + y, r, r * 0.62), Palette.Cream);
            }
        }
    }
}
