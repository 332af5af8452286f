/*
 * Draws windows, pictures, clocks and similar things as shapes on upright planes just off the
 * wall. The rows of the two lists pair a name and sizes with a delegate, which gets the Easel to
 * paint on and the Piece that holds measures and colours. Pictures with a single canvas go through
 * Framed, which paints the frame and then calls a motif inside a clip; Clock, Mirror, Photos and
 * DreamCatcher place everything themselves. The windows share Sky for the view and Bars for the
 * crossbars, and Window adds what hangs in front. Later paint covers earlier paint, so the order
 * of calls is part of the drawing.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Windows, pictures and clocks. They take the row of cells along the wall.</summary>
internal static class WallHangings
{
    /// <summary>
    /// The third value, the length, has to agree with the drawing. Framed reads p.L and p.H and
    /// stretches to fit, but Clock is centred on y = 2 for a length of 4, Mirror on 2.5 for 5, and
    /// the last frame in Photos ends at 6.8 for 7. Changing those lengths means moving their
    /// coordinates too.
    /// </summary>
    public static readonly Design[] Paintings =
    [
        new("Mountain picture", 1, 6, 292, (g, p) => Framed(g, p, Mountains)),
        new("Portrait of a cat", 1, 5, 296, (g, p) => Framed(g, p, Cat)),
        new("Flower picture", 1, 5, 294, (g, p) => Framed(g, p, Flowers)),
        new("Ship picture", 1, 6, 292, (g, p) => Framed(g, p, Ship, p.Again)),
        new("Wall clock", 1, 4, 290, Clock),
        new("Night picture", 1, 6, 292, (g, p) => Framed(g, p, Night, p.Again)),
        new("Round mirror", 1, 5, 300, Mirror),
        new("Shapes", 1, 6, 294, (g, p) => Framed(g, p, Shapes)),
        new("Family photos", 1, 7, 296, Photos),
        new("Dream catcher", 1, 4, 300, DreamCatcher),
    ];

    /// <summary>
    /// Neither drawing method reads p.L: Window is laid out around y = 5 for a length of 10,
    /// RoundWindow around y = 4 for a length of 8.
    /// </summary>
    public static readonly Design[] Windows =
    [
        new("Window with curtains", 1, 10, 350, (g, p) => Window(g, p, Cover.Curtains, false)),
        new("Arched window", 1, 10, 356, (g, p) => Window(g, p, Cover.None, true)),
        new("Window with a blind", 1, 10, 350, (g, p) => Window(g, p, Cover.Blind, false)),
        new("Window with flower box", 1, 10, 344, (g, p) => Window(g, p, Cover.Flowers, false)),
        new("Arched window with curtains", 1, 10, 360, (g, p) => Window(g, p, Cover.Curtains, true)),
        new("Round window", 1, 8, 330, RoundWindow),
    ];

    /// <summary>
    /// A value steers two switches in Window, one for the frame colour and one for what is painted
    /// in front of the glass. The first has a default arm; the second has none, so a value it does
    /// not list adds nothing.
    /// </summary>
    private enum Cover
    {
        None,
        Curtains,
        Blind,
        Flowers,
    }

    /// <param name="painted">The frame is never plain wood: the motif alone would hardly tell the picture from another.</param>
    private static void Framed(Easel g, Piece p, Action<Easel, Piece, Spot, double> motif, bool painted = false)
    {
        // The lower edge is fixed and the upper one follows p.H. The canvas runs from 218 to p.H -
        // 11, so p.H must be above 229 for it to have any height.
        const double Low = 208;
        double l = p.L;
        double high = p.H;
        // Next(3) stands before painted so that a number is drawn from Pick in either case. With
        // the operands swapped, a painted frame would skip the draw and later picks from the same
        // source would shift.
        Tint frame = p.Pick.Next(3) == 0 || painted ? p.Colour : p.Wood;
        // The shadow goes down first, a little along and below the frame, so that the box covers
        // the rest of it.
        g.Fill(Iso.Front(0.05, Iso.Panel(0.1, Low - 9, l + 0.1, high - 4, 5)), "6B3A2A", 0.22);
        g.Box(0, 0, Low, 0.45, l, high, frame, 0.05, 3, 0, 2.2, 0);
        // The box ends at 0.45, so 0.46 puts the canvas just in front of its face.
        Shape canvas = Iso.Front(0.46, Iso.Panel(0.55, Low + 10, l - 0.55, high - 11, 3));
        g.Draw(canvas, "BFE4F0", frame.Ink, 1.6);
        using (g.Clip(canvas))
        {
            // The motif gets the middle of the canvas's lower edge as its origin, and the canvas
            // height in pixels: for a p.H of 292 that is 292 - 208 - 21 = 63. Motifs may paint
            // past the canvas, since the clip cuts them off.
            motif(g, p, Iso.At(0.46, l / 2, Low + 10), high - Low - 21);
        }

        // The motif has covered the inner half of the first outline, so it is stroked again once
        // the clip is gone.
        g.Stroke(canvas, frame.Ink, 1.6);
    }

    /// <summary>
    /// Like the other motifs, it counts in screen pixels from o, where Y grows downwards:
    /// subtracting from o.Y moves up. The sun alone follows the canvas height; the rest has fixed
    /// offsets.
    /// </summary>
    private static void Mountains(Easel g, Piece p, Spot o, double high)
    {
        g.Fill(Shape.Oval(o.X + 18, o.Y - (high * 0.8), 11, 11), Palette.Butter);
        g.Fill(
            Shape.Line(o.X - 70, o.Y + 20, o.X - 24, o.Y - 26, o.X + 4, o.Y - 8, o.X + 26, o.Y - 40, o.X + 70, o.Y + 20).Close(), "7FA7C9");
        // The snow cap shares its tip (26, -40) with the higher peak and its lower corners lie
        // close to that peak's slopes. Move the peak and the cap must move with it.
        g.Fill(Shape.Line(o.X + 18, o.Y - 28, o.X + 26, o.Y - 40, o.X + 35, o.Y - 27).Close(), Palette.White);
        g.Fill(Shape.Oval(o.X - 30, o.Y + 26, 46, 30), "9ACB86");
        g.Fill(Shape.Oval(o.X + 34, o.Y + 8, 50, 30), "7CB77F");
    }

    private static void Cat(Easel g, Piece p, Spot o, double high)
    {
        // Larger than the canvas on purpose of filling it: the clip in Framed trims the background
        // to size.
        g.Fill(Shape.Box(o.X - 80, o.Y - 120, 160, 200), p.Second.Mix(Palette.Cream, 0.5));
        Tint fur = p.Accent.Mix("E8A860", 0.6);
        g.Draw(Shape.Oval(o.X, o.Y + 2, 26, 24), fur, fur.Ink, 1.8);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Multiplying by side mirrors the ear about o.X. Ears come before the head, which then
            // hides their lower ends.
            g.Draw(Shape.Line(o.X + (side * 19), o.Y - 30, o.X + (side * 20), o.Y - 54, o.X + (side * 4), o.Y - 44).Close(),
                fur, fur.Ink, 1.8);
        }

        g.Draw(Shape.Oval(o.X, o.Y - 30, 21, 18), fur, fur.Ink, 1.8);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            g.Draw(Shape.Oval(o.X + (side * 8), o.Y - 32, 3.4, 4.2), "9BD06F", Palette.DeepBrown, 1);
            g.Fill(Shape.Oval(o.X + (side * 8), o.Y - 32, 1.3, 3.2), Palette.DeepBrown);
            g.Stroke(Shape.Line(o.X + (side * 8), o.Y - 23, o.X + (side * 24), o.Y - 26), fur.Ink, 1.1);
            g.Stroke(Shape.Line(o.X + (side * 8), o.Y - 21, o.X + (side * 24), o.Y - 19), fur.Ink, 1.1);
        }

        g.Fill(Shape.Oval(o.X, o.Y - 25, 2.6, 2), Palette.Coral);
        g.Stroke(Shape.Curve(o.X - 12, o.Y - 10, o.X, o.Y - 6, o.X + 12, o.Y - 10), p.Colour, 5);
    }

    private static void Flowers(Easel g, Piece p, Spot o, double high)
    {
        g.Fill(Shape.Box(o.X - 80, o.Y - 120, 160, 200), Palette.Cream);
        // Here y is a height above o, so it is subtracted below. The cast gives the list a type,
        // without which foreach cannot run over it.
        foreach (var (x, y, r, c) in (ReadOnlySpan<(double, double, double, Tint)>)
        [
            (-20, 44, 12, p.Colour), (20, 42, 12, p.Accent), (0, 56, 13, p.Second), (-2, 30, 10, p.Colour),
        ])
        {
            g.Stem(o.X, o.Y - 2, o.X + x, o.Y - y, Palette.Leaf, 2.4);
            g.Flower(o.X + x, o.Y - y, r, c);
        }

        // The vase is painted after the stems because they all start at one point, 2 pixels above
        // o, which it has to hide.
        Tint vase = p.Colour.Shade(0.2);
        g.Draw(Shape.Blob(o.X - 12, o.Y - 12, o.X + 12, o.Y - 12, o.X + 14, o.Y + 6, o.X - 14, o.Y + 6), vase, vase.Ink, 1.6);
    }

    private static void Ship(Easel g, Piece p, Spot o, double high)
    {
        g.Fill(Shape.Box(o.X - 90, o.Y - 14, 180, 80), "6FB3CF");
        g.Draw(Shape.Line(o.X - 26, o.Y - 18, o.X + 28, o.Y - 18, o.X + 18, o.Y - 3, o.X - 17, o.Y - 3).Close(),
            Palette.DarkWood, Palette.DeepBrown, 1.6);
        // The mast follows the canvas height while the sails are fixed. At a height of 63 it
        // reaches 59.85, just over the taller sail's top at 58; a lower canvas would leave the
        // sail sticking out above it.
        g.Stroke(Shape.Line(o.X, o.Y - 18, o.X, o.Y - (high * 0.95)), Palette.DeepBrown, 2);
        g.Draw(
            new Shape()
                .From(o.X + 2, o.Y - 58).Bend(o.X + 18, o.Y - 50, o.X + 24, o.Y - 34, o.X + 22, o.Y - 22).To(o.X + 2, o.Y - 22).Close(),
            Palette.White, p.Colour.Ink, 1.5);
        g.Draw(
            new Shape()
                .From(o.X - 2, o.Y - 52).Bend(o.X - 14, o.Y - 44, o.X - 20, o.Y - 32, o.X - 20, o.Y - 22).To(o.X - 2, o.Y - 22).Close(),
            p.Accent, p.Colour.Ink, 1.5);
        g.Stroke(Shape.Curve(o.X - 60, o.Y + 4, o.X - 40, o.Y - 1, o.X - 20, o.Y + 5, o.X, o.Y, o.X + 20, o.Y + 5, o.X + 44, o.Y - 1),
            Palette.White, 2.4, 0.8);
    }

    private static void Night(Easel g, Piece p, Spot o, double high)
    {
        g.Fill(Shape.Box(o.X - 90, o.Y - 130, 180, 220), "4A5A93");
        g.Fill(Shape.Oval(o.X - 20, o.Y - (high * 0.55), 13, 13), Palette.Butter);
        // A second disc in the sky's colour, moved right and up, bites the first into a crescent.
        // Its colour must stay equal to the background's or the bite shows as a spot.
        g.Fill(Shape.Oval(o.X - 14, o.Y - (high * 0.6), 11, 11), "4A5A93");
        // Unlike in Flowers, y is added to o.Y, so the negative values put the stars above the
        // lower edge.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(10, -60), (30, -48), (-40, -20), (44, -74), (4, -34)])
        {
            g.Fill(Shape.Oval(o.X + x, o.Y + y, 1.8, 1.8), Palette.Cream);
        }

        g.Fill(Shape.Oval(o.X - 20, o.Y + 24, 60, 34), "39507A");
        g.Draw(Shape.Box(o.X + 14, o.Y - 30, 18, 18), "8A5A34", "3A2A3A", 1.3);
        g.Draw(Shape.Line(o.X + 10, o.Y - 30, o.X + 23, o.Y - 44, o.X + 36, o.Y - 30).Close(), p.Accent.Shade(0.5), "3A2A3A", 1.3);
        g.Fill(Shape.Box(o.X + 20, o.Y - 25, 6, 7), Palette.Butter);
    }

    private static void Shapes(Easel g, Piece p, Spot o, double high)
    {
        g.Fill(Shape.Box(o.X - 90, o.Y - 130, 180, 220), Palette.Cream);
        // The disc's height above the lower edge scales with the canvas; the other shapes keep
        // fixed offsets.
        g.Fill(Shape.Oval(o.X - 20, o.Y - (high * 0.42), 22, 24), p.Colour);
        g.Fill(Shape.Line(o.X - 6, o.Y - 6, o.X + 18, o.Y - 66, o.X + 42, o.Y - 26).Close(), p.Accent);
        g.Fill(Shape.Box(o.X - 40, o.Y + 2, 44, 12), p.Second);
        g.Stroke(Shape.Curve(o.X - 46, o.Y - 6, o.X - 10, o.Y - 40, o.X + 20, o.Y - 10, o.X + 50, o.Y - 50), Palette.DeepBrown, 2.4, 0.8);
    }

    private static void Photos(Easel g, Piece p)
    {
        // A row holds the two opposite corners of a frame, as y and z, and the colour of the
        // sitter's clothes. The frames keep clear of each other along y, so their order does not
        // matter.
        foreach (var (y0, z0, y1, z1, c) in (ReadOnlySpan<(double, double, double, double, Tint)>)
        [
            (0.2, 216, 2.2, 262, p.Colour), (2.6, 232, 4.6, 292, p.Accent), (5, 212, 6.8, 250, p.Second),
        ])
        {
            g.Fill(Iso.Front(0.05, Iso.Panel(y0 + 0.1, z0 - 6, y1 + 0.1, z1 - 4, 4)), "6B3A2A", 0.2);
            g.Box(0, y0, z0, 0.35, y1, z1, p.Wood, 0.04, 2, 0, 1.8, 0);
            Shape photo = Iso.Front(0.36, Iso.Panel(y0 + 0.3, z0 + 6, y1 - 0.3, z1 - 7, 2));
            g.Draw(photo, "CFE9EE", p.Wood.Ink, 1.3);
            using (g.Clip(photo))
            {
                // The sitter stands on the middle of the photo's lower edge. The body reaches 10
                // pixels below that edge, and in the lowest frame the hair passes the top, so the
                // clip is needed.
                Spot o = Iso.At(0.36, (y0 + y1) / 2, z0 + 6);
                g.Draw(Shape.Oval(o.X, o.Y - 2, 11, 12), c, c.Ink, 1.3);
                g.Draw(Shape.Oval(o.X, o.Y - 19, 7, 7.6), "F7CDA8", "9A5F3C", 1.3);
                g.Draw(Shape.Blob(o.X - 8, o.Y - 19, o.X - 6, o.Y - 28, o.X + 6, o.Y - 28, o.X + 8, o.Y - 19, o.X, o.Y - 24),
                    "8A5A34", "5A3418", 1.1);
            }
        }
    }

    private static void Clock(Easel g, Piece p)
    {
        Spot o = Iso.At(0.4, 2, 250);
        // Radii are given along y in cells and along z in pixels. At about 20 pixels to a cell,
        // 1.75 and 36 make a nearly even ring.
        Shape Ring(double y, double z) => Iso.Front(0.4, Shape.Oval(2, 250, y, z));
        g.Fill(Ring(1.75, 36).Shift(4, 6), "6B3A2A", 0.2);
        g.Draw(Ring(1.75, 36), p.Colour, p.Colour.Ink, 2.4);
        g.Draw(Ring(1.35, 28), Palette.White, p.Colour.Ink, 1.6);
        for (int i = 0; i < 12; i++)
        {
            // Twelve steps of 30 degrees, with the sine along the wall and the cosine upwards, so
            // i = 0 is the top mark. Marks 0, 3, 6 and 9 come out larger.
            var (sin, cos) = Math.SinCos(i * Math.PI / 6);
            Spot mark = Iso.At(0.4, 2 + (sin * 1.12), 250 + (cos * 23));
            g.Fill(Shape.Oval(mark.X, mark.Y, i % 3 == 0 ? 2.4 : 1.5, i % 3 == 0 ? 2.6 : 1.6), p.Colour.Ink);
        }

        g.Stroke(Iso.Front(0.4, Shape.Line(2, 250, 1.5, 264)), Palette.DeepBrown, 3);
        g.Stroke(Iso.Front(0.4, Shape.Line(2, 250, 2.2, 270)), Palette.DeepBrown, 2.2);
        // The hub comes last to cover the point where both hands start.
        g.Ball(o, 3, p.Accent, 1.1);
    }

    private static void Mirror(Easel g, Piece p)
    {
        Shape Ring(double y, double z) => Iso.Front(0.4, Shape.Oval(2.5, 250, y, z));
        g.Fill(Ring(2.2, 46).Shift(4, 6), "6B3A2A", 0.2);
        g.Draw(Ring(2.2, 46), p.Colour.Mix(Palette.Butter, 0.5), Palette.Butter.Ink, 2.4);
        Spot o = Iso.At(0.4, 2.5, 250);
        g.Draw(
            Ring(1.85, 38),
            Fade.Along(o.X - 30, o.Y - 40, o.X + 30, o.Y + 40, (0, "DDF3FB", 1), (0.5, "AEDDF0", 1), (1, "8CC3DE", 1)),
            Palette.Butter.Ink, 1.8);
        using (g.Clip(Ring(1.85, 38)))
        {
            // A slanted band of light, 22 high at both ends. It runs from y = 0 to 5 while the
            // glass spans 0.65 to 4.35, so the clip gives it round ends.
            g.Fill(Iso.Front(0.4, Shape.Line(5, 250, 5, 228, 0, 262, 0, 284).Close()), "FFFFFF", 0.45);
        }
    }

    private static void DreamCatcher(Easel g, Piece p)
    {
        Shape ring = Iso.Front(0.3, Shape.Oval(2, 262, 1.5, 30));
        g.Stroke(ring, p.Wood.Ink, 6.4);
        // The narrower stroke over the darker one of 6.4 leaves an edge of 1.5 on both sides of
        // the ring.
        g.Stroke(ring, p.Wood, 3.4);
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 4);
            // Eight points stand 45 degrees apart and each is tied to the third one after it.
            // Going 0, 3, 6, 1, 4, 7, 2, 5 and back, the threads form one closed eight-pointed
            // star; an index past 7 just goes round again.
            var (sin2, cos2) = Math.SinCos((i + 3) * Math.PI / 4);
            g.Stroke(Iso.Front(0.3, Shape.Line(2 + (sin * 1.4), 262 + (cos * 28), 2 + (sin2 * 1.4), 262 + (cos2 * 28))),
                Palette.Cream, 1.5);
        }

        g.Ball(Iso.At(0.3, 2, 262), 4, p.Accent, 1.2);
        foreach (var (y, low) in (ReadOnlySpan<(double, double)>)[(1, 196), (2, 178), (3, 196)])
        {
            Spot from = Iso.At(0.3, y, low + 46);
            Spot to = Iso.At(0.3, y, low);
            // The string stops 18 pixels above the low point and the feather starts at 20, so the
            // two overlap.
            g.Stroke(Shape.Line(from.X, from.Y, to.X, to.Y - 18), p.Wood.Ink, 1.5);
            g.Leaf(to.X, to.Y - 20, to.X, to.Y + 8, 5, y == 2 ? p.Accent : p.Colour);
        }
    }

    private static void Sky(Easel g, Shape pane, double x, double y, double z0, double high)
    {
        // The lowest middle point of the view. Hills and clouds hang on it, so the caller has to
        // pass the y of the pane's centre.
        Spot q = Iso.At(x, y, z0);
        g.Fill(pane, Fade.Down(new Spot(q.X, q.Y - high), high, (0, "8FD0F0", 1), (0.6, "C9ECF5", 1), (1, "F7F0CF", 1)));
        using (g.Clip(pane))
        {
            g.Fill(Shape.Oval(q.X - 44, q.Y + 6, 46, 34), "9CCF8E");
            g.Fill(Shape.Oval(q.X + 34, q.Y - 8, 56, 32), "86C08A");
            // Clouds sit at about two thirds of the height passed in: 117 pixels up for the 174 of
            // Window, 80 for the 120 of RoundWindow.
            g.Fill(Shape.Oval(q.X - 10, q.Y - (high * 0.67), 20, 9), "FFFFFF", 0.9);
            g.Fill(Shape.Oval(q.X + 6, q.Y - (high * 0.69), 15, 10), "FFFFFF", 0.9);
        }
    }

    private static void Bars(Easel g, double x, Tint frame, params ReadOnlySpan<Shape> bars)
    {
        // The dark edges of all bars go down before any of the lighter cores. Done bar by bar, the
        // edge of the second would cut across the first where they cross.
        foreach (Shape bar in bars)
        {
            g.Stroke(Iso.Front(x, bar), frame.Ink, 7);
        }

        foreach (Shape bar in bars)
        {
            g.Stroke(Iso.Front(x, bar), frame, 4.2);
        }
    }

    private static void Window(Easel g, Piece p, Cover cover, bool arched)
    {
        const double X = 0.3;
        const double Z0 = 158;
        double z1 = 332;
        Tint frame = cover switch { Cover.Flowers => p.Wood, Cover.None => p.Own("FFF6E4"), _ => "FFF6E4" };
        // Gives the outline grown outwards by inset cells on all sides; times 20 turns cells into
        // pixels of height. Opening(0.32) runs from y 1.28 to 8.72 and from z 151.6 to 338.4, and
        // its rim around Opening(0) is what shows as the frame.
        Shape Opening(double inset)
        {
            double a = 1.6 - inset;
            double b = 8.4 + inset;
            double up = z1 + (inset * 20);
            return arched
                ? new Shape()
                    .From(a, Z0 - (inset * 20)).To(a, up - 52).Bend(a, up + 14, b, up + 14, b, up - 52).To(b, Z0 - (inset * 20)).Close()
                : Iso.Panel(a, Z0 - (inset * 20), b, up, 10);
        }

        g.Draw(Iso.Front(X - 0.02, Opening(0.32)), frame, frame.Ink, 2.2);
        Shape pane = Iso.Front(X, Opening(0));
        Sky(g, pane, X, 5, Z0, z1 - Z0);
        g.Stroke(pane, frame.Ink, 2);
        using (g.Clip(pane))
        {
            // The bars run to or past the edges of the opening and the clip trims them, which also
            // makes them fit under the arch.
            Bars(g, X, frame, Shape.Line(5, Z0, 5, z1 + 10), Shape.Line(1.6, Z0 + 118, 8.4, Z0 + 118));
        }

        g.Box(0, 1, Z0 - 12, 1, 9, Z0 - 4, frame, 0.1, 2, 0, 2);
        switch (cover)
        {
            case Cover.Curtains:
                Curtain(g, p, 0.35, 3.6, 1.35, Z0, z1);
                // The mirror image of the first curtain about y = 5: the paired values add up to
                // 10, as in 0.35 and 9.65. Change both calls together.
                Curtain(g, p, 9.65, 6.4, 8.65, Z0, z1);
                // The rod comes after the curtains, whose cloth ends at z1 + 10, so it covers
                // their top edge.
                g.Box(0.45, -0.1, z1 + 8, 0.75, 10.1, z1 + 15, p.Wood, 0.1, 3, 3, 2);
                g.Ball(Iso.At(0.6, -0.1, z1 + 11), 5, Palette.Honey, 1.6);
                g.Ball(Iso.At(0.6, 10.1, z1 + 11), 5, Palette.Honey, 1.6);
                break;
            case Cover.Blind:
                Shape blind = Iso.Front(0.5, Iso.Panel(1.4, z1 - 62, 8.6, z1 + 8, 3));
                g.Draw(blind, p.Colour.Mix(Palette.Cream, 0.25), p.Colour.Ink, 2);
                for (int i = 1; i < 5; i++)
                {
                    g.Stroke(Iso.Front(0.5, Shape.Line(1.5, z1 - 62 + (i * 14), 8.5, z1 - 62 + (i * 14))), p.Colour.Shade(0.4), 2, 0.6);
                }

                g.Box(0.45, 1.2, z1 + 6, 0.9, 8.8, z1 + 16, p.Wood, 0.1, 3, 2, 2);
                g.Ball(Iso.At(0.5, 5, z1 - 68), 4.5, p.Accent, 1.4);
                break;
            case Cover.Flowers:
                for (int i = 0; i < 9; i++)
                {
                    // Nine flowers run from y 1.7 to 8.26 at three heights in turn, 0, 7 and 14
                    // above the lowest. The colour below turns with the same i % 3, so one height
                    // has one colour.
                    Spot at = Iso.At(0.7, 1.7 + (i * 0.82), Z0 + 16 + (i % 3 * 7));
                    g.Leaf(at.X, at.Y + 16, at.X + (i % 2 == 0 ? 9 : -9), at.Y + 2, 4, Palette.Leaf);
                    g.Flower(at.X, at.Y, 8, i % 3 == 0 ? p.Colour : i % 3 == 1 ? p.Accent : Palette.Cream);
                }

                // Painted last to hide the lower ends of the leaves behind the box.
                g.Box(0.3, 1.2, Z0 - 8, 1, 8.8, Z0 + 10, p.Colour, 0.1, 2, 2, 2);
                break;
        }
    }

    /// <summary>Gathered at a third of its height; a is the outer edge, b the inner one above, m where it is tied.</summary>
    private static void Curtain(Easel g, Piece p, double a, double b, double m, double z0, double z1)
    {
        const double X = 0.6;
        Tint c = p.Colour.Mix(Palette.Cream, 0.12);
        // Everything is mixed from a, b and m, so the same code serves a curtain whose a is larger
        // than its b. For the left one the cloth narrows to 1.35 at the tie and widens again to
        // 3.6 * 0.55 + 0.35 * 0.45, about 2.14, at the hem.
        Shape cloth = Iso.Front(X, new Shape().From(a, z1 + 10).To(b, z1 + 10).Bend(b, z1 - 70, m, z0 + 70, m, z0 + 52).To(m, z0 + 40)
            .Bend(m + ((b - a) * 0.1), z0 + 10, (b * 0.4) + (a * 0.6), z0 - 14, (b * 0.55) + (a * 0.45), z0 - 26).To(a, z0 - 26).Close());
        // Max and Min fix the direction of the fade, so a mirrored curtain is lit from the same
        // side as the other.
        g.Fill(cloth, Fade.Across(Iso.At(X, Math.Max(a, b)).X, Iso.At(X, Math.Min(a, b)).X,
            (0, c.Top, 1), (0.35, c, 1), (0.6, c.Top, 1), (1, c.Right, 1)));
        using (g.Clip(cloth))
        {
            for (int i = 1; i < 4; i++)
            {
                // Folds spread over nine tenths of the width at the top and crowd between a and m
                // at the tie. They end 4 below the hem, where the clip cuts them.
                double y = a + ((b - a) * i / 4 * 0.9);
                g.Stroke(Iso.Front(X, Shape.Curve(y, z1 + 10, a + ((m - a) * i / 4), z0 + 50, (y * 0.7) + (a * 0.3), z0 - 30)),
                    c.Ink, 1.3, 0.35);
            }
        }

        g.Stroke(cloth, c.Ink, 2);
        // The band lies in the straight stretch of the cloth between z0 + 40 and z0 + 52, slightly
        // in front of it.
        g.Stroke(Iso.Front(X + 0.02, Shape.Line(a, z0 + 47, m, z0 + 47)), p.Accent, 5);
    }

    private static void RoundWindow(Easel g, Piece p)
    {
        Shape Ring(double y, double z) => Shape.Oval(4, 250, y, z);
        Tint frame = p.Wood;
        g.Draw(Iso.Front(0.28, Ring(3.6, 74)), frame, frame.Ink, 2.4);
        Shape pane = Iso.Front(0.3, Ring(3.1, 64));
        // The pane spans z 186 to 314, and the view is set from 196 to 316 to suit the round
        // shape.
        Sky(g, pane, 0.3, 4, 196, 120);
        g.Stroke(pane, frame.Ink, 2);
        using (g.Clip(pane))
        {
            // Both bars are longer than the pane is wide or high, so the clip ends them on the
            // circle.
            Bars(g, 0.3, frame, Shape.Line(4, 180, 4, 320), Shape.Line(0, 250, 8, 250));
        }
    }
}
