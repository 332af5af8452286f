/*
 * Offers washstands and toilets as two tables of designs, each entry pairing a label and measures
 * with the method that paints it. Variants that differ only in details share one painter and pass
 * it flags or a tint, while the more unusual ones have a painter of their own. A painter puts down
 * the shadow, then builds the piece from the wall outwards and from the floor up, so later shapes
 * cover earlier ones and the order of calls matters. Positions run in cells from the wall (x) and
 * along it (y), with heights in pixels. Nothing is kept between calls.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Washstands and toilets.</summary>
internal static class Basins
{
    /// <summary>
    /// The first number is the depth from the wall. Washstand, Twin, StoneBowl and Basin have tops
    /// or bowls set for a depth of 3, so another depth here would not move them.
    /// </summary>
    public static readonly Design[] Washstands =
    [
        new("Washbasin with mirror", 3, 5, 246, (g, p) => Washstand(g, p, false, true)),
        new("Pedestal basin", 3, 4, 238, (g, p) => Washstand(g, p, true, false)),
        new("Wooden washstand", 3, 6, 250, (g, p) => Washstand(g, p, false, false)),
        new("Shell basin", 3, 4, 240, (g, p) => Washstand(g, p, true, true)),
        new("Two basins", 3, 8, 262, Twin),
        new("Stone bowl", 3, 5, 150, StoneBowl),
    ];

    /// <summary>
    /// The painters of these entries have the four by four footprint written into their
    /// coordinates, so changing the measures here alone would not resize the drawing; only the
    /// heights of tanks and backs follow p.H.
    /// </summary>
    public static readonly Design[] Toilets =
    [
        new("Toilet", 4, 4, 96, (g, p) => Toilet(g, p, false, false)),
        new("Toilet with fluffy seat", 4, 4, 96, (g, p) => Toilet(g, p, true, false)),
        new("Toilet with high tank", 4, 4, 240, (g, p) => Toilet(g, p, false, true)),
        new("Golden toilet", 4, 4, 96, (g, p) => Toilet(g, p, false, false, Palette.Butter)),
        new("Wooden throne", 4, 4, 116, Throne),
        new("Round toilet", 4, 4, 92, Round),
    ];

    /// <summary>
    /// The flag pedestal swaps the cupboard and the mirror's posts for a turned foot; round makes
    /// the mirror oval. Both together also tint the top, which is what sets the shell basin apart.
    /// </summary>
    private static void Washstand(Easel g, Piece p, bool pedestal, bool round)
    {
        double l = p.L;
        Tint frame = p.Colour.Mix(Palette.Cream, 0.2);
        g.Shadow(3, l, 0.24);

        // A mirror on the wall behind.
        double z0 = 132;
        // The mirror spans z0 to z1, so 132 to 238 when p.H is 246. The oval glass loses 7 at top
        // and bottom, so p.H has to stay above 154 for any of it to remain.
        double z1 = p.H - 8;
        if (!pedestal)
        {
            // Two posts carry it where no wall is behind.
            foreach (double y in (ReadOnlySpan<double>)[0.5, l - 0.9])
            {
                // An oval is low at its sides, so its posts stop 40 below the top instead of 10.
                // With l at 5 and z1 at 238 the oval reaches only about 201 at y 0.5; a post up to
                // 228 would stick out, one up to 198 stays behind it.
                g.Box(0.05, y, 60, 0.3, y + 0.4, z1 - (round ? 40 : 10), p.Wood, 0.05, 2, 0, 1.8);
            }
        }

        Shape back = Iso.Front(0.15,
            round ? Shape.Oval(l / 2, (z0 + z1) / 2, l * 0.42, (z1 - z0) / 2) : Iso.Panel(0.35, z0, l - 0.35, z1, 10));
        g.Draw(back, pedestal ? p.Own(Palette.Butter) : p.Wood, p.Wood.Ink, 2.2);
        // The glass is the frame's outline drawn in by about a third of a cell at the sides and 7
        // or 8 pixels above and below, and lies 0.01 further forward.
        Shape glass = Iso.Front(
            0.16,
            round ? Shape.Oval(l / 2, (z0 + z1) / 2, (l * 0.42) - 0.32, ((z1 - z0) / 2) - 7) : Iso.Panel(0.7, z0 + 8, l - 0.7, z1 - 8, 6));
        Spot a = Iso.At(0.15, l, z1);
        Spot b = Iso.At(0.15, 0, z0);
        // The fade runs across the mirror from its top corner at y = l to its bottom corner at y =
        // 0, so it follows the slant of the drawing.
        g.Draw(glass, Fade.Along(a.X, a.Y, b.X, b.Y, (0, "DDF3FB", 1), (0.5, "AEDDF0", 1), (1, "8CC3DE", 1)), p.Wood.Ink, 1.6);
        // The gleam is a slanted band, 26 pixels high, that spans the whole width from 0 to l.
        // Without the clip it would run over the frame.
        using (g.Clip(glass))
        {
            g.Fill(Iso.Front(0.16, Shape.Line(l, z0 + 40, l, z0 + 14, 0, z0 + 62, 0, z0 + 88).Close()), "FFFFFF", 0.45);
        }

        if (pedestal)
        {
            g.Turned(1.6, l / 2, Palette.White, [(17, 0), (13, 10), (9, 40), (16, 66)]);
        }
        else
        {
            g.Box(0.1, 0.2, 8, 2.8, l - 0.2, 74, frame, 0.2, 0);
            // The two doors leave a gap of 0.1 around l / 2, and the knobs sit 0.4 to either side
            // of it, so the doors seem to open from the middle.
            g.Door(2.8, 0.4, 13, (l / 2) - 0.05, 68, frame, 5, true, 7);
            g.Door(2.8, (l / 2) + 0.05, 13, l - 0.4, 68, frame, 5, true, 7);
            g.Knob(2.85, (l / 2) - 0.4, 46, 3.8, Palette.Honey);
            g.Knob(2.85, (l / 2) + 0.4, 46, 3.8, Palette.Honey);
        }

        // Only a pedestal's top can be tinted: with an oval mirror it is always, with a square one
        // only when p.Again is set. Cupboards keep a white top.
        g.Box(0, 0.05, 68, 3, l - 0.05, 84,
            pedestal && (round || p.Again) ? p.Colour.Mix(Palette.White, 0.5) : Palette.White, pedestal ? 1.2 : 0.3, 5, 8);
        // The height is that of the slab's upper face, so the slab has to be drawn first.
        Basin(g, l / 2, 84);
        g.Turned(2.2, l - 0.8, p.Accent, [(6, 84), (7, 95), (5, 97)], 1.4);
    }

    private static void Toilet(Easel g, Piece p, bool fluffy, bool highTank, Tint? gold = null)
    {
        Tint c = gold ?? Palette.White;
        // A fluffy lid takes the main colour. Otherwise the lid matches the bowl until p.Again is
        // set; then a white toilet gets the accent and a golden one the main colour.
        Tint lid = fluffy ? p.Colour : !p.Again ? c : gold is null ? p.Accent : p.Colour;
        g.Shadow(4, 4, 0.24, 1.4, -0.1);
        if (highTank)
        {
            // The same line is stroked twice, dark and wide, then bright and narrow. Widths of 8
            // and 4.6 leave an outline of 1.7 pixels on both sides.
            g.Stroke(Iso.Front(0.5, Shape.Line(2, 24, 2, 190)), "8A5A20", 8);
            g.Stroke(Iso.Front(0.5, Shape.Line(2, 24, 2, 190)), Palette.Butter, 4.6);
            g.Box(0.05, 0.5, 186, 1.4, 3.5, p.H, p.Woodwork, 0.2, 4, 2);
            Spot chain = Iso.At(1.4, 3.3, 200);
            // From here the chain is placed in screen pixels, where y grows downwards: it hangs 70
            // down and the ball's centre lies 4 below its end.
            g.Stroke(Shape.Line(chain.X, chain.Y, chain.X, chain.Y + 70), Palette.Butter.Ink, 2);
            g.Ball(new Spot(chain.X, chain.Y + 74), 5, p.Accent, 1.5);
        }
        else
        {
            g.Box(0.05, 0.45, 30, 1.25, 3.55, p.H - 5, c, 0.35, 3, 3);
            // Only the seat is fluffy, so in that variant the tank's cover keeps the bowl's colour
            // rather than the lid's.
            g.Box(0, 0.35, p.H - 9, 1.35, 3.65, p.H, (fluffy ? c : lid).Light(0.3), 0.35, 4, 2);
            Spot button = Iso.At(0.7, 2, p.H);
            g.Draw(Shape.Oval(button.X, button.Y, 6, 3.2), Palette.Steel, "7C7480", 1.4);
        }

        g.Box(0.7, 1.1, 0, 2.4, 2.9, 32, c, 0.5, 2, 2);
        g.Turned(2.4, 2, c, [(22, 0), (21, 8), (24, 20), (30, 34)], 2.2);
        g.Box(1, 0.6, 30, 3.9, 3.4, 42, lid, 1.35, fluffy ? 8 : 4, 3);
        Spot seat = Iso.At(2.5, 2, 42);
        g.Stroke(Shape.Oval(seat.X, seat.Y, 26, 13), fluffy ? p.Colour.Glint : lid.Ink, fluffy ? 3 : 1.5, 0.6);
        // The flag is part of the condition, so a plain seat gets no tufts. The 22 steps of π / 11
        // make one full turn, and the outer ends are raised by 3 to make the hairs stand up.
        for (int i = 0; fluffy && i < 22; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 11);
            g.Stroke(Shape.Line(seat.X + (cos * 20), seat.Y + (sin * 10), seat.X + (cos * 24), seat.Y + (sin * 12) - 3),
                p.Colour.Glint, 2.2, 0.8);
        }
    }

    /// <summary>A chest with a seat, a heart in its back, and arms to lean on.</summary>
    private static void Throne(Easel g, Piece p)
    {
        Tint wood = p.Wood;
        g.Shadow(4, 4, 0.26, 0.5, -0.1);
        g.Box(0, 0.3, 0, 0.6, 3.7, p.H - 6, wood, 0.1, 8, 0);
        // The heart lies at 0.62, just in front of the back's face at 0.6. The chest's door and
        // the paper roll below keep clear of the faces behind them in the same way.
        g.Fill(Iso.Front(0.62, Shape.Heart(2, 82, 0.5, 11)), Palette.DeepBrown, 0.75);
        g.Box(0.5, 0.35, 0, 3.8, 3.65, 40, wood, 0.15, 3);
        g.Door(3.82, 0.7, 6, 3.3, 34, wood, 4);
        Spot seat = Iso.At(2.3, 2, 41);
        g.Draw(Shape.Oval(seat.X, seat.Y, 33, 16.5), Palette.Cream, wood.Ink, 2);
        g.Draw(Shape.Oval(seat.X, seat.Y, 20, 9.5), "6E4A30", wood.Ink, 1.6);
        g.Box(0.5, 0.1, 56, 3.3, 0.6, 62, p.Colour, 0.15, 3, 2, 2);
        // The posts reach up to 57 while the armrests begin at 56, so no gap shows between them.
        g.Box(2.8, 0.2, 40, 3.1, 0.5, 57, wood, 0.05, 0, line: 1.6);
        g.Box(2.8, 3.5, 40, 3.1, 3.8, 57, wood, 0.05, 0, line: 1.6);
        g.Box(0.5, 3.4, 56, 3.3, 3.9, 62, p.Colour, 0.15, 3, 2, 2);
        Spot roll = Iso.At(3.85, 0.9, 26);
        g.Draw(Shape.Oval(roll.X, roll.Y, 8, 9), Palette.White, wood.Ink, 1.5);
        g.Fill(Shape.Oval(roll.X, roll.Y, 2.6, 3), wood.Deep);
    }

    /// <summary>An egg with its lid up.</summary>
    private static void Round(Easel g, Piece p)
    {
        Tint c = p.Colour.Mix(Palette.White, 0.35);
        g.Shadow(4, 4, 0.24, 1.8, -0.2);
        Shape lid = Iso.Front(1, Shape.Oval(2, 66, 1.45, 25));
        // A darker copy, shifted up and to the left, goes down first and shows as the thickness of
        // the lid drawn over it.
        g.Draw(lid.Shift(-5, -2), c.Right, c.Ink, 2.2);
        g.Draw(lid, Palette.White, c.Ink, 2);
        g.Fill(Iso.Front(1, Shape.Heart(2, 68, 0.55, 11)), p.Accent, 0.8);
        g.Turned(2.1, 2, c, [(25, 0), (33, 14), (35, 28), (32, 40)], 2.4);
        // The height equals the last step of the bowl's profile, 40; if one changes, the other
        // must follow or the seat floats.
        Spot seat = Iso.At(2.1, 2, 40);
        g.Draw(Shape.Oval(seat.X, seat.Y, 32, 16), Palette.White, c.Ink, 2);
        g.Draw(Shape.Oval(seat.X, seat.Y + 0.5, 21, 10), "A9CBD8", "6F9DB0", 1.6);
        g.Fill(Shape.Oval(seat.X, seat.Y + 4, 14, 5), "C9ECF5");
    }

    /// <summary>Two basins on one long cupboard, and a mirror with lamps all round.</summary>
    private static void Twin(Easel g, Piece p)
    {
        double l = p.L;
        double z1 = p.H - 8;
        Tint frame = p.Colour.Mix(Palette.Cream, 0.15);
        g.Shadow(3, l, 0.24);
        g.Box(0.05, 0.4, 60, 0.3, 0.8, z1 - 8, p.Wood, 0.05, 2, 0, 1.8);
        g.Box(0.05, l - 0.8, 60, 0.3, l - 0.4, z1 - 8, p.Wood, 0.05, 2, 0, 1.8);
        g.Box(0.1, 0.2, 128, 0.4, l - 0.2, z1, p.Wood, 0.05, 3, 0, 2.2);
        g.Glass(0.41, 0.85, 142, l - 0.85, z1 - 13, p.Wood, 4);
        // With l at 8 the step is 1.15, giving seven lamps from 0.55 to 7.45 in both rows. The
        // last stands 0.55 short of l, so rounding cannot drop it. l must stay above 1.1, or the
        // step is no longer positive.
        for (double y = 0.55; y < l; y += (l - 1.1) / 6)
        {
            foreach (double z in (ReadOnlySpan<double>)[135, z1 - 6])
            {
                Spot lamp = Iso.At(0.45, y, z);
                g.Blur(Shape.Oval(lamp.X, lamp.Y, 8, 8), "FFE9A0", 4, 0.7);
                g.Ball(lamp, 4.4, "FFF3C4", 1.2);
            }
        }

        g.Box(0.1, 0.2, 8, 2.8, l - 0.2, 74, frame, 0.2, 0);
        for (int i = 0; i < 4; i++)
        {
            double y = 0.4 + (i * (l - 0.8) / 4);
            g.Door(2.8, y + 0.05, 13, y + ((l - 0.8) / 4) - 0.05, 68, frame, 5, true, 7);
            // Even doors have the knob at their far end and odd ones at their near end, so doors
            // open in pairs: with l at 8 the first two knobs are at 1.85 and 2.55.
            g.Knob(2.85, y + (i % 2 == 0 ? ((l - 0.8) / 4) - 0.35 : 0.35), 46, 3.8, Palette.Butter);
        }

        g.Box(0, 0.05, 70, 3, l - 0.05, 84, Palette.White, 0.3, 5, 8);
        Basin(g, 2.1, 84);
        Basin(g, l - 2.1, 84);
        g.Turned(1.2, l / 2, p.Accent, [(7, 84), (8, 98), (6, 101)], 1.4);
        Spot cup = Iso.At(1.2, l / 2, 100);
        g.Stroke(Shape.Line(cup.X - 2, cup.Y, cup.X - 6, cup.Y - 17), Palette.Blue, 3);
        g.Stroke(Shape.Line(cup.X + 2, cup.Y, cup.X + 5, cup.Y - 16), Palette.Rose, 3);
    }

    /// <summary>A bowl of stone on a wooden table, towels below.</summary>
    private static void StoneBowl(Easel g, Piece p)
    {
        double l = p.L;
        Tint wood = p.Wood;
        g.Shadow(3, l, 0.24);
        // The legs at the wall come first and those at the front only after shelf, towels and
        // basket, which stand between them.
        g.Box(0.2, 0.2, 0, 0.5, 0.5, 70, wood, 0.05, 0, line: 1.8);
        g.Box(0.2, l - 0.5, 0, 0.5, l - 0.2, 70, wood, 0.05, 0, line: 1.8);
        g.Box(0.2, 0.2, 18, 2.8, l - 0.2, 23, wood, 0.1, 2, 0, 2);
        for (int i = 0; i < 3; i++)
        {
            Tint towel = i == 0 ? p.Colour : i == 1 ? Palette.White : p.Accent;
            // Each towel is 10 high but lies only 9 above the one below, so the pile from 23 to 51
            // has no gaps.
            g.Box(0.6, 0.8, 23 + (i * 9), 2.5, l / 2, 33 + (i * 9), towel, 0.3, 4, 4, 1.6);
        }

        g.Turned(1.6, l - 1.4, Palette.PaleWood, [(15, 23), (19, 48)], 1.8, false, "8A5A30");
        g.Box(2.5, 0.2, 0, 2.8, 0.5, 70, wood, 0.05, 0, line: 1.8);
        g.Box(2.5, l - 0.5, 0, 2.8, l - 0.2, 70, wood, 0.05, 0, line: 1.8);
        g.Box(0, 0, 66, 3, l, 76, wood, 0.2, 4, 2);
        Spot tap = Iso.At(0.5, l / 2, 76);
        Shape pipe = Shape.Curve(tap.X, tap.Y, tap.X, tap.Y - 52, tap.X + 10, tap.Y - 58, tap.X + 20, tap.Y - 48);
        g.Turned(1.65, l / 2, Palette.Stone, [(18, 76), (30, 90), (35, 104)], 2.2, false, "8FA9B0");
        Spot bowl = Iso.At(1.65, l / 2, 104);
        g.Fill(Shape.Oval(bowl.X, bowl.Y + 3, 27, 11), "BFE4EF");
        // The pipe's end hangs over the bowl, so it is stroked only after the stone and the water.
        g.Stroke(pipe, Palette.Butter.Ink, 8);
        g.Stroke(pipe, Palette.Butter, 4.6);
        g.Turned(1.9, 0.8, p.Accent, [(7, 76), (9, 88), (4, 98), (4, 103)], 1.5);
    }

    /// <summary>A bowl let into the table, and its tap.</summary>
    private static void Basin(Easel g, double y, double z)
    {
        // Only y and z can be chosen; the bowl stays 1.65 from the wall and the tap 0.5. The
        // caller must have drawn the surface at z already.
        Spot bowl = Iso.At(1.65, y, z);
        g.Draw(Shape.Oval(bowl.X, bowl.Y, 27, 13.5), "C9DDE4", "8D8790", 1.8);
        g.Fill(Shape.Oval(bowl.X, bowl.Y + 3, 21, 9), "E6F2F5");
        Spot tap = Iso.At(0.5, y, z);
        Shape pipe = Shape.Curve(tap.X, tap.Y, tap.X, tap.Y - 17, tap.X + 15, tap.Y - 14, tap.X + 16, tap.Y - 5);
        g.Stroke(pipe, "7C7480", 7.5);
        g.Stroke(pipe, Palette.Steel, 4.2);
    }
}
