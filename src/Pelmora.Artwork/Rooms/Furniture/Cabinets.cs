/*
 * Paints furniture with fronts facing the viewer. A table row holds a label, three sizes and a
 * delegate, which either passes options to a shared method such as Case, Drawers, Nightstand or
 * Counter, or names a method for one design; two rows go to Shelves. The methods keep no state:
 * sizes and tints come from the piece, or are written into the method. They build from the floor
 * up, with the shadow first, the fronts on the face of largest x, and the top last to cover the
 * joints.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Whatever stands on the floor with doors and drawers in front: wardrobes, cupboards, nightstands, kitchen counters.</summary>
internal static class Cabinets
{
    public static readonly Design[] Wardrobes =
    [
        new("Wardrobe with mirror", 5, 12, 236, (g, p) => Case(g, p, new(3, Drawers: true, Mirror: 1))),
        new("Slatted wardrobe", 5, 12, 236, (g, p) => Case(g, p, new(4, Panel: Panel.Slats))),
        new("Arched wardrobe", 5, 8, 244, (g, p) => Case(g, p, new(2, Drawers: true, Panel: Panel.Arch))),
        new("Dresser with dishes", 5, 10, 228, Dresser),
        new("Painted wardrobe", 5, 10, 232, (g, p) => Case(g, p, new(3, Drawers: true, Panel: Panel.Flowers))),
        new("Mirrored wardrobe", 5, 12, 240, (g, p) => Case(g, p, new(3, Mirror: -2))),
    ];

    public static readonly Design[] Cupboards =
    [
        new("Chest of drawers", 4, 8, 104, (g, p) => Drawers(g, p, 3, 2)),
        new("Sideboard", 4, 10, 84, (g, p) => Case(g, p, new(3, Panel: Panel.Inset))),
        new("Glass cabinet", 4, 7, 168, Shelves.Glazed),
        new("Toy shelf", 3, 9, 104, Shelves.Toys),
        new("Narrow chest", 4, 5, 138, (g, p) => Drawers(g, p, 5, 1)),
        new("Louvred cabinet", 4, 8, 124, (g, p) => Case(g, p, new(2, Panel: Panel.Slats))),
    ];

    /// <summary>
    /// The methods for these rows write their sizes, 4 by 4 or 4 by 5 and 60 high, into the drawing
    /// instead of reading them from the piece. Changing a number here does not change the picture.
    /// </summary>
    public static readonly Design[] Nightstands =
    [
        new("Nightstand", 4, 4, 60, (g, p) => Nightstand(g, p, 2)),
        new("Nightstand with a door", 4, 4, 60, (g, p) => Nightstand(g, p, 0)),
        new("Open nightstand", 4, 4, 60, (g, p) => Nightstand(g, p, 1)),
        new("Drum table", 4, 4, 60, DrumTable),
        new("Stack of suitcases", 4, 5, 60, Suitcases),
        new("Basket table", 4, 4, 60, Basket),
    ];

    /// <summary>
    /// Counter reads width and length from the piece, but its height of 60 is fixed in the method.
    /// </summary>
    public static readonly Design[] Counters =
    [
        new("Kitchen counter", 5, 6, 60, (g, p) => Counter(g, p, 2, 0)),
        new("Counter with drawers", 5, 6, 60, (g, p) => Counter(g, p, 0, 0)),
        new("Butcher's block", 5, 6, 60, (g, p) => Counter(g, p, 1, 1)),
        new("Tiled counter", 5, 8, 60, (g, p) => Counter(g, p, 2, 2)),
        new("Wine counter", 5, 7, 60, (g, p) => Counter(g, p, 3, 1)),
        new("Round counter", 5, 6, 60, (g, p) => Counter(g, p, 2, 3)),
    ];

    private enum Panel
    {
        Inset,
        Arch,
        Slats,
        Flowers,
    }

    /// <param name="Mirror">The door with a mirror; -1 for none, -2 for all.</param>
    private sealed record Style(int Doors, bool Drawers = false, int Mirror = -1, Panel Panel = Panel.Inset);

    private static void Case(Easel g, Piece p, Style style)
    {
        double w = p.W;
        double l = p.L;
        double h = p.H;
        Tint body = p.Paint;
        double x = w - 0.05;
        // The doors share the length less 0.35 at both ends, and each then loses 0.06 on either
        // side. A length of 12 with three doors gives steps of 3.77, the first door running from
        // 0.41 to 4.06.
        double step = (l - 0.7) / style.Doors;
        // With drawers, the doors start at 66 to clear the drawer fronts, which fill 20 to 60.
        double foot = style.Drawers ? 66 : 20;
        g.Shadow(w, l);
        g.Box(0.15, 0.15, 0, w - 0.15, l - 0.15, 14, p.Wood.Shade(0.3), 0.2, 0);
        g.Box(0.1, 0.1, 10, w - 0.05, l - 0.1, h - 12, body, 0.25, 0);
        for (int i = 0; i < style.Doors; i++)
        {
            double y0 = 0.35 + (step * i) + 0.06;
            double y1 = 0.35 + (step * (i + 1)) - 0.06;
            bool mirror = style.Mirror == i || style.Mirror == -2;
            // Decorate has no case for Inset, so Door is asked for that panel here, provided there
            // is no mirror and the piece is higher than 80. The sideboard, at 84, just qualifies.
            g.Door(x, y0, foot, y1, h - 22, body, 6, style.Panel == Panel.Inset && !mirror && h > 80, 11);
            if (mirror)
            {
                g.Glass(x, y0 + 0.55, foot + 14, y1 - 0.55, h - 36, p.Wood);
            }
            else
            {
                Decorate(g, p, style.Panel, x, y0, y1, foot, h, body);
            }

            // Doors open in pairs, so their knobs sit at the edges that meet: high y on even
            // doors, low y on odd ones. With an odd number the last door has no partner and takes
            // the low edge, so three doors give high, low, low.
            double knob = i % 2 == 0 && !(style.Doors % 2 == 1 && i == style.Doors - 1) ? y1 - 0.32 : y0 + 0.32;
            // Below the middle of the door, by 24 on tall pieces and 8 on others. With foot 66 and
            // height 236, the middle is 151 and the knob sits at 127.
            g.Knob(x + 0.05, knob, ((foot + h) / 2) - (h > 150 ? 24 : 8), 5, Palette.Honey);
            if (style.Drawers)
            {
                g.Door(x, y0, 20, y1, 60, body, 6, false);
                g.Knob(x + 0.05, (y0 + y1) / 2, 40, 5, Palette.Honey);
            }
        }

        // Starts 2 below the end of the body to hide its upper edge, and juts out beyond the
        // doors.
        g.Box(-0.05, -0.05, h - 14, w + 0.1, l + 0.05, h, p.Wood, 0.35, 5, 3);
    }

    /// <summary>
    /// Adds ornament to a door that has already been drawn, within y0 to y1 and foot to h. Shapes
    /// on the front take y and then height as their coordinates. Inset falls through and adds
    /// nothing.
    /// </summary>
    private static void Decorate(Easel g, Piece p, Panel panel, double x, double y0, double y1, double foot, double h, Tint body)
    {
        switch (panel)
        {
            case Panel.Arch:
                double low = foot + 12;
                // The guide points of the bend reach 6 above this, at h - 34, which keeps the arch
                // below the door's top at h - 22.
                double high = h - 40;
                Shape arch = Iso.Front(
                    x,
                    new Shape().From(y0 + 0.55, low).To(y0 + 0.55, high - 16)
                        .Bend(y0 + 0.55, high + 6, y1 - 0.55, high + 6, y1 - 0.55, high - 16).To(y1 - 0.55, low).Close());
                g.Fill(arch, body.Right, 0.3);
                g.Stroke(arch, body.Ink, 1.3, 0.45);
                break;
            case Panel.Slats:
                // A slat is a dark line with a light one 2.2 beneath it. The loop stops 10 below
                // the door's top; a height of 124 with foot 20 gives six slats, from 34 to 89.
                for (double z = foot + 14; z < h - 32; z += 11)
                {
                    g.Stroke(Iso.Front(x, Shape.Line(y0 + 0.5, z, y1 - 0.5, z)), body.Ink, 1.8, 0.42);
                    g.Stroke(Iso.Front(x, Shape.Line(y0 + 0.5, z - 2.2, y1 - 0.5, z - 2.2)), body.Glint, 1.4, 0.7);
                }

                break;
            case Panel.Flowers:
                double middle = (y0 + y1) / 2;
                Shape field = Iso.Front(x, Iso.Panel(y0 + 0.5, foot + 12, y1 - 0.5, h - 36, 8));
                g.Fill(field, Palette.Cream, 0.75);
                g.Stroke(field, body.Ink, 1.3, 0.45);
                // Flowers stand at foot + 40, + 78 and + 116, swaying to alternate sides. The
                // spacing is fixed, so the field, which ends at h - 36, must be high enough for
                // the third one. The stem goes first so that the bloom covers its tip.
                for (int i = 0; i < 3; i++)
                {
                    Spot at = Iso.At(x, middle + (i % 2 == 0 ? 0.25 : -0.3), foot + 40 + (i * 38));
                    g.Stem(at.X, at.Y + 30, at.X, at.Y, Palette.Leaf, 2.4);
                    g.Leaf(at.X, at.Y + 18, at.X + (i % 2 == 0 ? 13 : -13), at.Y + 6, 4, Palette.Leaf);
                    g.Flower(at.X, at.Y, 9, i % 2 == 0 ? p.Colour : p.Accent);
                }

                break;
        }
    }

    private static void Drawers(Easel g, Piece p, int rows, int columns)
    {
        double w = p.W;
        double l = p.L;
        double h = p.H;
        Tint body = p.Paint;
        g.Feet(p, 12);
        g.Box(0.1, 0.1, 9, w - 0.05, l - 0.1, h - 8, body, 0.25, 0);
        // Rows share the height less 24. The fronts start at 14, with gaps of 3 between them, and
        // the last ends at h - 13, just below the top board; five rows in 138 are 22.8 each.
        double high = (h - 24) / rows;
        double wide = (l - 0.6) / columns;
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                double y0 = 0.3 + (wide * column) + 0.06;
                double z0 = 13 + (high * row) + 1;
                // Rows count from the floor, so the last one is the top drawer, which gets the
                // accent of the piece's colour.
                Tint front = row == rows - 1 ? p.Colour.Mix(Palette.Cream, 0.15) : body;
                g.Door(w - 0.05, y0, z0, y0 + wide - 0.12, z0 + high - 3, front, 4, false);
                g.Knob(w, y0 + (wide * 0.28), z0 + (high / 2), 3.8, Palette.Honey);
                // The front is 0.12 narrower than its share of the length, so this knob moves back
                // by the same amount to stay as far from its edge as the first one is from the
                // other.
                g.Knob(w, y0 + (wide * 0.72) - 0.12, z0 + (high / 2), 3.8, Palette.Honey);
            }
        }

        g.Box(-0.02, -0.02, h - 9, w + 0.08, l + 0.02, h, p.Wood, 0.35, 4, 3);
        // Goes on after the top board, because it marks that board's surface at height h.
        g.Grain(h, 0.2, 0.3, w, l - 0.3, p.Wood, p.Pick);
    }

    /// <summary>Drawers and doors below, plates on open boards above.</summary>
    private static void Dresser(Easel g, Piece p)
    {
        double w = p.W;
        double l = p.L;
        double h = p.H;
        Tint body = p.Paint;
        g.Shadow(w, l);
        g.Box(0.15, 0.15, 0, w - 0.15, l - 0.15, 12, p.Wood.Shade(0.3), 0.2, 0);
        g.Box(0.1, 0.1, 10, w - 0.05, l - 0.1, 84, body, 0.25, 0);
        for (int i = 0; i < 3; i++)
        {
            double y0 = 0.35 + ((l - 0.7) / 3 * i) + 0.05;
            double y1 = 0.35 + ((l - 0.7) / 3 * (i + 1)) - 0.05;
            g.Door(w - 0.05, y0, 16, y1, 56, body, 5);
            g.Door(w - 0.05, y0, 59, y1, 78, body, 4, false);
            g.Knob(w, (y0 + y1) / 2, 68, 4, Palette.Honey);
            g.Knob(w, y1 - 0.4, 38, 4, Palette.Honey);
        }

        g.Box(0, 0, 80, w + 0.05, l, 88, p.Wood, 0.25, 3, 2);
        // Depth of the upper part. It is less than the width of the cupboard below, which leaves
        // worktop showing in front.
        const double Front = 2.6;
        g.Box(0.1, 0.15, 88, Front, l - 0.15, h - 10, body, 0.15, 0);
        for (int row = 0; row < 2; row++)
        {
            // The niches run from 96 to 148 and from 156 to 208. These heights are fixed, so the
            // piece must stay high enough for its cornice to clear them.
            double z0 = 96 + (row * 60);
            using (g.Niche(Front, 0.5, 0.5, z0, l - 0.5, z0 + 52, body))
            {
                for (double y = 1.4; y < l - 1; y += 1.9)
                {
                    // Dividing y by the step turns it into an index: 1.4, 3.3, 5.2 and 7.1 give 0
                    // to 3. The lower shelf has plates throughout, the upper one plates at even
                    // indexes and turned vessels at odd ones. Keep the divisor equal to the step
                    // of the loop.
                    if (row == 0 || (int)(y / 1.9) % 2 == 0)
                    {
                        Spot plate = Iso.At(1.9, y, z0 + 17);
                        Tint rim = (int)(y / 1.9) % 2 == 0 ? p.Colour : p.Accent;
                        g.Draw(Shape.Oval(plate.X, plate.Y, 14, 18), rim.Mix(Palette.White, 0.25), rim.Ink, 1.4);
                        g.Fill(Shape.Oval(plate.X, plate.Y, 9, 12), Palette.White);
                    }
                    else
                    {
                        g.Turned(2.1, y, p.Colour.Mix(Palette.White, 0.3),
                            [(8, z0), (13, z0 + 8), (13, z0 + 18)], 1.5, inside: Palette.White);
                    }
                }
            }
        }

        g.Box(-0.02, -0.02, h - 12, Front + 0.2, l + 0.02, h, p.Wood, 0.3, 5, 3);
    }

    /// <summary>
    /// Zero gives a door, one a drawer over an open niche, and any other number two drawers.
    /// </summary>
    private static void Nightstand(Easel g, Piece p, int drawers)
    {
        Tint body = p.Paint;
        g.Shadow(4, 4, 0.26);
        // The corner at 0.7, 0.7 is the farthest from the viewer and gets no leg.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.7, 3.3), (3.3, 0.7), (3.3, 3.3)])
        {
            g.Leg(x, y, 14, 5, p.Wood);
        }

        g.Box(0.1, 0.1, 10, 3.85, 3.9, 54, body, 0.25, 0, 2);
        switch (drawers)
        {
            case 0:
                g.Door(3.85, 0.4, 15, 3.6, 50, body, 5, true, 7);
                g.Knob(3.9, 3.25, 34, 4, Palette.Honey);
                break;
            case 1:
                g.Door(3.85, 0.4, 36, 3.6, 50, body, 4, false);
                g.Knob(3.9, 2, 43, 4, Palette.Honey);
                using (g.Niche(3.85, 0.6, 0.45, 14, 3.55, 33, body))
                {
                    g.Box(1.5, 0.9, 14, 3.6, 3, 18, p.Colour, 0.1, 1, 0, 1.3);
                    g.Box(1.7, 1, 18, 3.5, 2.8, 22, p.Accent, 0.1, 1, 0, 1.3);
                }

                break;
            default:
                g.Door(3.85, 0.4, 15, 3.6, 31, body, 4, false);
                g.Door(3.85, 0.4, 34, 3.6, 50, body, 4, false);
                g.Knob(3.9, 2, 23, 4, Palette.Honey);
                g.Knob(3.9, 2, 42, 4, Palette.Honey);
                break;
        }

        g.Box(0, 0, 52, 4, 4, 60, p.Wood, 0.4, 4, 2);
    }

    private static void DrumTable(Easel g, Piece p)
    {
        g.Shadow(4, 4, 0.24, 1.9, -0.1);
        g.Turned(2, 2, Palette.Butter, [(48.5, 0), (48.5, 9)], 2, false);
        // The outline is kept as a clip, because the zigzag below spans 55 to either side while
        // the drum's radius is about 48.
        Shape drum = g.Turned(2, 2, p.Colour, [(47, 9), (48, 54)], 2.4, false);
        Spot foot = Iso.At(2, 2);
        using (g.Clip(drum))
        {
            for (int i = -5; i < 5; i++)
            {
                double x = foot.X + (i * 11);
                // Lowers the zigzag towards the middle so that it follows the round front: 22 at i
                // = 0, about 12.7 at 4 or -4. At -5 the term under the root is negative, and
                // Math.Max turns it into 0 instead of NaN.
                double bow = 22 * Math.Sqrt(Math.Max(0, 1 - (i * i / 24.0)));
                g.Stroke(Shape.Line(x, foot.Y - 8 + bow, x + 5.5, foot.Y - 48 + bow, x + 11, foot.Y - 8 + bow), Palette.Cream, 2.4, 0.9);
            }
        }

        // Starts at 50, below the drum's end at 54, and is slightly wider, so it hides the drum's
        // upper rim.
        g.Turned(2, 2, Palette.Butter, [(49, 50), (49, 60)], 2, false, "FFF6E2");
    }

    private static void Suitcases(Easel g, Piece p)
    {
        g.Shadow(4, 5, 0.26);
        double z = 0;
        // Listed from the bottom up: z carries the top of one case to the next, which is then
        // painted over it. The heights of 26, 19 and 15 add up to the table's 60.
        foreach (var (inset, high, colour) in (ReadOnlySpan<(double, double, Tint)>)
            [(0.05, 26, p.Colour), (0.3, 19, p.Accent), (0.1, 15, p.Second)])
        {
            g.Box(inset, inset, z, 4 - inset, 5 - inset, z + high, colour, 0.4, 5, 4);
            g.Stroke(Iso.Front(4 - inset, Shape.Line(0.6, z + (high / 2), 4.4, z + (high / 2))), colour.Ink, 1.6, 0.6);
            foreach (double y in (ReadOnlySpan<double>)[1.3, 3.5])
            {
                // Straps lie 0.02 and the label 0.04 in front of the face, and all of them
                // subtract the same inset, so they stay on their own case.
                g.Fill(Iso.Front(4.02 - inset, Shape.Box(y, z + 2, 0.3, high - 4)), Palette.DarkWood);
            }

            g.Draw(Iso.Front(4.04 - inset, Iso.Panel(2.2, z + (high / 2) - 3, 2.9, z + (high / 2) + 3, 2)),
                Palette.Butter, Palette.Butter.Ink, 1.2);
            z += high;
        }
    }

    private static void Basket(Easel g, Piece p)
    {
        g.Shadow(4, 4, 0.24, 1.9, -0.1);
        Tint straw = "E3B87A";
        Shape basket = g.Turned(2, 2, straw, [(36, 0), (45, 24), (46, 50)], 2.4);
        Spot foot = Iso.At(2, 2);
        using (g.Clip(basket))
        {
            for (int row = 0; row < 7; row++)
            {
                for (int i = -6; i < 6; i++)
                {
                    // Odd rows move by half of the 9 between strokes, which gives the woven look.
                    // Strokes overrun both sides and are cut by the clip.
                    double x = foot.X + (i * 9) + (row % 2 * 4.5);
                    // The root bends a row round the basket, lowest at the middle. At i = -6 the
                    // fraction exceeds 1, so the clamp to 0 is needed there.
                    double y = foot.Y - 46 + (row * 9) + (21 * Math.Sqrt(Math.Max(0, 1 - (i * i / 34.0))));
                    g.Stroke(Shape.Curve(x, y, x + 4, y + 2.5, x + 8, y), row % 2 == 0 ? straw.Deep : straw.Glint, 2, 0.6);
                }
            }
        }

        // Wider than the basket's 46, so it sits over the edge like a lid.
        g.Turned(2, 2, p.Wood, [(48, 51), (49, 56), (48, 60)], 2.2);
    }

    /// <param name="fronts">0 drawers, 1 open below, 2 doors, 3 bottles.</param>
    /// <param name="top">0 stone, 1 wood, 2 tiles, 3 round.</param>
    private static void Counter(Easel g, Piece p, int fronts, int top)
    {
        double w = p.W;
        double l = p.L;
        Tint body = p.Paint;
        // The front of the body, 0.2 behind the edge of the slab; the plinth below is set back by
        // 0.6.
        double x = w - 0.2;
        g.Shadow(w, l);
        g.Box(0.2, 0.15, 0, w - 0.6, l - 0.15, 10, body.Shade(0.8), top == 3 ? 1.5 : 0.1, 0);
        g.Box(0.05, 0.05, 8, x, l - 0.05, 52, body, top == 3 ? 1.6 : 0.2, 0);
        switch (fronts)
        {
            case 0:
                // Fronts are 12 high on a pitch of 14, so they fill 11 to 23, 25 to 37 and 39 to
                // 51 and stop below the body's end at 52.
                for (int i = 0; i < 3; i++)
                {
                    g.Door(x, 0.35, 11 + (i * 14), l - 0.35, 23 + (i * 14), body, 3, false);
                    g.Box(x + 0.05, (l / 2) - 0.8, 18 + (i * 14), x + 0.25, (l / 2) + 0.8, 20.5 + (i * 14), Palette.Steel, 0.05, 1, 1, 1.3);
                }

                break;
            case 1 or 3:
                using (g.Niche(x, 0.6, 0.4, 12, l - 0.4, 49, body))
                {
                    // The number of vessels follows from the length: a counter of 7 holds five,
                    // from 1.2 to 5.8, and one of 6 holds four. Their outlines end at 42 or 30,
                    // under the niche's top at 49.
                    for (double y = 1.2; y < l - 0.8; y += 1.15)
                    {
                        if (fronts == 3)
                        {
                            g.Turned(x - 0.7, y, p.Pick.Of<Tint>("4F8E6B", "7C3F4F", "C9A04E"), [(7, 12), (7, 28), (3, 34), (3, 42)], 1.4);
                        }
                        else
                        {
                            g.Turned(x - 0.7, y, p.Pick.Of<Tint>(Palette.Cream, p.Accent, p.Colour),
                                [(9, 12), (11, 22), (11, 30)], 1.4, inside: Palette.White);
                        }
                    }
                }

                break;
            default:
                // With a round top the body's corners are rounded by 1.6 instead of 0.2, so the
                // outer edges of both doors move in from 0.3 to 1.2.
                g.Door(x, top == 3 ? 1.2 : 0.3, 13, (l / 2) - 0.05, 48, body, 5, true, 8);
                g.Door(x, (l / 2) + 0.05, 13, top == 3 ? l - 1.2 : l - 0.3, 48, body, 5, true, 8);
                g.Knob(x + 0.05, (l / 2) - 0.45, 34, 3.8, Palette.Honey);
                g.Knob(x + 0.05, (l / 2) + 0.45, 34, 3.8, Palette.Honey);
                break;
        }

        // For tiles the slab is a darkened colour, which shows as joints between the tiles laid on
        // it below.
        Tint slab = top == 1 ? p.Wood : top == 2 ? p.Colour.Shade(0.3) : Palette.Cream;
        g.Box(0, 0, 51, w, l, 60, slab, top == 3 ? 1.8 : 0.3, 3, 2);
        if (top == 1)
        {
            g.Grain(60, 0.2, 0.3, w, l - 0.3, slab, p.Pick);
        }

        // The test of top inside the condition makes the loop end at once for the other tops.
        // Tiles are 0.9 wide on a pitch of 1, which leaves joints of 0.1.
        for (double tx = 0.3; top == 2 && tx < w - 0.5; tx++)
        {
            for (double ty = 0.3; ty < l - 0.6; ty++)
            {
                g.Fill(
                    Iso.Top(60, Shape.Box(tx + 0.04, ty + 0.04, 0.9, 0.9, 0.1)),
                    ((int)tx + (int)ty) % 2 == 0 ? Palette.Cream : p.Colour.Mix(Palette.Cream, 0.4));
            }
        }
    }
}
