/*
 * Draws televisions, computers and music players, offered as four lists of designs whose delegates
 * run the painters below with an Easel and a Piece. Some designs share a painter and pass a flag
 * or a kind for the variant. In the coordinates x comes towards the viewer, y runs along the piece
 * and z goes up; one unit of y is 20 wide on the canvas, while z counts canvas units directly.
 * Later paint covers earlier, so the order of calls decides what is in front. Picture supplies the
 * landscape that many screens share, and only the aquarium depends on time, through p.Turn.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Televisions, computers and whatever plays music.</summary>
internal static class Screens
{
    public static readonly Design[] Televisions =
    [
        new("Flat television", 2, 6, 84, (g, p) => Flat(g, p, false)),
        new("Old television", 3, 5, 78, Old),
        new("Television with speakers", 2, 8, 84, (g, p) => Flat(g, p, true)),
        new("Portable television", 3, 4, 66, Portable),
        new("Aquarium screen", 2, 6, 84, Aquarium) { Frames = 16, FrameRate = 8 },
        new("Television with shutters", 2, 8, 88, Shutters),
    ];

    /// <summary>
    /// These hang on a wall: their bodies start at z = 150 or higher, and the painters darken a
    /// patch of wall behind them instead of calling Shadow.
    /// </summary>
    public static readonly Design[] Hanging =
    [
        new("Wall television", 1, 8, 272, (g, p) => Hung(g, p, 0)),
        new("Wide wall television", 1, 10, 276, (g, p) => Hung(g, p, 1)),
        new("Framed television", 1, 7, 274, (g, p) => Hung(g, p, 2)),
        new("Projector screen", 1, 10, 300, (g, p) => Hung(g, p, 3)),
        new("Porthole screen", 1, 6, 280, Porthole),
        new("Six little screens", 1, 9, 284, Six),
    ];

    public static readonly Design[] Computers =
    [
        new("Computer", 3, 4, 62, (g, p) => Computer(g, p, 0)),
        new("Laptop", 3, 4, 44, Laptop),
        new("Retro computer", 3, 4, 66, (g, p) => Computer(g, p, 1)),
        new("Drawing screen", 3, 5, 66, (g, p) => Computer(g, p, 2)),
        new("Typewriter", 3, 4, 44, Typewriter),
        new("Gaming computer", 3, 6, 68, Gaming),
    ];

    public static readonly Design[] Players =
    [
        new("Radio recorder", 2, 5, 44, (g, p) => Boombox(g, p, false)),
        new("Gramophone", 3, 4, 96, Gramophone),
        new("Turntable", 3, 4, 30, Turntable),
        new("Old radio", 2, 4, 50, Radio),
        new("Loud boombox", 2, 6, 52, (g, p) => Boombox(g, p, true)),
        new("Music box", 3, 3, 54, MusicBox),
    ];

    /// <summary>A little landscape on a screen in the front plane x.</summary>
    private static void Picture(Easel g, double x, double y0, double z0, double y1, double z1, double radius = 3) =>
        Picture(g, Iso.Front(x, Iso.Panel(y0, z0, y1, z1, radius)), x, y0, z0, y1, z1);

    /// <summary>
    /// The screen's outline comes separately so that it need not be a rectangle, as in Porthole;
    /// the corners still place hills, sun and glare, and should enclose the outline.
    /// </summary>
    private static void Picture(Easel g, Shape screen, double x, double y0, double z0, double y1, double z1)
    {
        g.Fill(screen, Fade.Down(Iso.At(x, y0, z1), z1 - z0, (0, "8FD0F0", 1), (1, "FCE9C0", 1)));
        using (g.Clip(screen))
        {
            Spot o = Iso.At(x, (y0 + y1) / 2, z0);
            // Turns the width into canvas units: 0.32 to 5.68 in the flat television gives 5.36 *
            // 20 = 107.2.
            double wide = (y1 - y0) * 20;
            double high = z1 - z0;
            g.Fill(Shape.Oval(o.X + (wide * 0.2), o.Y - (high * 0.72), high * 0.15, high * 0.15), Palette.Butter);
            g.Fill(Shape.Oval(o.X - (wide * 0.24), o.Y + (high * 0.18), wide * 0.4, high * 0.46), "9ACB86");
            g.Fill(Shape.Oval(o.X + (wide * 0.26), o.Y + (high * 0.1), wide * 0.38, high * 0.34), "7CB77F");
            g.Fill(Iso.Front(x,
                Shape.Line(y1, z1 - (high * 0.1), y1, z1 - (high * 0.5), y0, z1 - (high * 0.05), y0, z1 + (high * 0.3)).Close()),
                "FFFFFF", 0.22);
        }

        // Outside the clip, which would cut away the outer half of the line.
        g.Stroke(screen, Palette.Graphite.Ink, 2);
    }

    private static void Flat(Easel g, Piece p, bool speakers)
    {
        double l = p.L;
        Tint dark = speakers ? Palette.Graphite : p.Own(Palette.Graphite);
        // With speakers the set starts at 1.3, leaving 0.1 to 1.2 for the box beside it. At a
        // length of 8 it ends at 6.7, and the second speaker begins at 6.8.
        double from = speakers ? 1.3 : 0.1;
        g.Shadow(2, l, 0.2, 0.4, -0.1);
        if (speakers)
        {
            Speaker(g, 0.2, 0.1, 1.2, p);
        }

        g.Box(0.3, (l / 2) - 1.2, 0, 1.9, (l / 2) + 1.2, 5, dark, 0.3, 2, 0, 2);
        g.Box(0.85, (l / 2) - 0.3, 4, 1.15, (l / 2) + 0.3, 18, dark, 0.05, 0, line: 1.6);
        g.Box(0.8, from, 15, 1.3, l - from, p.H, dark, 0.1, 3, 2);
        Picture(g, 1.31, from + 0.22, 20, l - from - 0.22, p.H - 5);
        if (speakers)
        {
            // The speaker with the larger y is the nearer one, so it follows the set.
            Speaker(g, 0.2, l - 1.2, l - 0.1, p);
        }
    }

    private static void Speaker(Easel g, double x, double y0, double y1, Piece p)
    {
        g.Box(x, y0, 0, x + 1.6, y1, 70, p.Woodwork, 0.08, 2, 0, 2);
        foreach (double z in (ReadOnlySpan<double>)[20, 50])
        {
            Spot cone = Iso.At(x + 1.62, (y0 + y1) / 2, z);
            double r = z < 30 ? 8 : 5.5;
            g.Draw(Shape.Oval(cone.X, cone.Y, r, r * 1.15), Palette.Graphite, Palette.Graphite.Ink, 1.4);
            g.Fill(Shape.Oval(cone.X, cone.Y, r * 0.4, r * 0.45), Palette.Steel);
        }
    }

    private static void Old(Easel g, Piece p)
    {
        g.Shadow(3, 5, 0.22, 0.5, -0.1);
        // The leg at (0.5, 0.5) would stand behind the others and is left out. Legs go up to 12
        // and the cabinet starts at 9, so it has to follow and cover their tops.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.5, 4.5), (2.5, 0.5), (2.5, 4.5)])
        {
            g.Leg(x, y, 12, 4, Palette.DarkWood);
        }

        g.Box(0.1, 0.1, 9, 2.9, 4.9, 64, p.Woodwork, 0.4, 6, 4);
        // The frame starts at 1.4 and leaves the strip from 0.1 for the two knobs. Each layer lies
        // 0.01 further out than the last: 2.9, 2.91, 2.92.
        g.Draw(Iso.Front(2.91, Iso.Panel(1.4, 15, 4.6, 58, 9)), Palette.Cream, p.Woodwork.Ink, 2);
        Picture(g, 2.92, 1.65, 19, 4.35, 54, 8);
        g.Knob(2.95, 0.85, 48, 4.6, p.Accent);
        g.Knob(2.95, 0.85, 34, 4.6, Palette.Butter);
        Spot top = Iso.At(1.4, 2.5, 64);
        g.Stroke(Shape.Line(top.X - 22, top.Y - 22, top.X, top.Y, top.X + 20, top.Y - 24), "7C7480", 2.6);
        g.Ball(new Spot(top.X - 22, top.Y - 22), 3, Palette.Coral, 1.2);
        g.Ball(new Spot(top.X + 20, top.Y - 24), 3, Palette.Coral, 1.2);
    }

    private static void Portable(Easel g, Piece p)
    {
        g.Shadow(3, 4, 0.2, 0.6, -0.2);
        Tint c = p.Colour;
        g.Box(0.2, 0.2, 2, 2.8, 3.8, 50, c, 0.8, 14, 8);
        g.Draw(Iso.Front(2.82, Iso.Panel(0.7, 10, 3.3, 43, 12)), Palette.Cream, c.Ink, 2);
        Picture(g, 2.84, 0.95, 14, 3.05, 39, 10);
        // One curve painted twice makes an outlined handle: 7 wide in ink, then 3.6 in cream,
        // leaving 1.7 of ink on both sides.
        g.Stroke(Iso.Side(2, Shape.Curve(0.8, 48, 1, 62, 2, 62, 2.3, 48)), c.Ink, 7);
        g.Stroke(Iso.Side(2, Shape.Curve(0.8, 48, 1, 62, 2, 62, 2.3, 48)), Palette.Cream, 3.6);
    }

    private static void Aquarium(Easel g, Piece p)
    {
        double l = p.L;
        g.Shadow(2, l, 0.2, 0.4, -0.1);
        g.Box(0.2, 0.1, 0, 1.8, l - 0.1, 10, p.Wood, 0.1, 2);
        Shape tank = g.Box(0.3, 0.2, 10, 1.7, l - 0.2, p.H - 8, "9ED6EA", 0.05, 0, 0, 2);
        // The sand reaches beyond the tank and is cut to the shape that Box gave back. The tank's
        // outline is drawn again afterwards, since its contents may have covered it.
        using (g.Clip(tank))
        {
            Spot floor = Iso.At(1.7, l / 2, 10);
            g.Fill(
                Shape.Blob(
                    floor.X - 70, floor.Y - 30, floor.X, floor.Y - 6, floor.X + 70, floor.Y - 44,
                    floor.X + 70, floor.Y + 50, floor.X - 70, floor.Y + 50),
                Palette.Butter);
            for (int i = 0; i < 4; i++)
            {
                Spot root = Iso.At(1.7, 1 + (i * 1.4), 12);
                // A full sine per turn, so the last frame leads back into the first; i * 0.3 keeps
                // the plants out of step. The sway moves the tip and bends the leaf as well.
                double sway = Math.Sin((p.Turn + (i * 0.3)) * Math.PI * 2) * 5;
                g.Leaf(root.X, root.Y, root.X + sway, root.Y - 40, 5, i % 2 == 0 ? Palette.Leaf : "6BBF7C", sway);
            }

            for (int i = 0; i < 3; i++)
            {
                // The fish are a third of a turn apart. In the first half way * 2 carries one from
                // 0.8 to l - 0.8, in the second 2 - way * 2 brings it back: with l = 6 both 0.25
                // and 0.75 give y = 3.
                double way = (p.Turn + (i / 3.0)) % 1;
                bool back = way > 0.5;
                double y = 0.8 + ((l - 1.6) * (back ? 2 - (way * 2) : way * 2));
                Fish(g, Iso.At(1.7, y, 28 + (i * 14)), i == 0 ? Palette.Coral : i == 1 ? p.Accent : p.Colour, back ? 1 : -1);
            }
        }

        g.Stroke(tank, "5D8CA0", 2);
        g.Box(0.2, 0.1, p.H - 10, 1.8, l - 0.1, p.H, p.Wood, 0.1, 2);
    }

    /// <summary>
    /// A side of 1 makes a fish look right and -1 left, as the eye sits at X + side * 5. The tail
    /// comes first so that the body covers its joint.
    /// </summary>
    private static void Fish(Easel g, Spot at, Tint c, int side)
    {
        g.Draw(Shape.Blob(at.X - (side * 8), at.Y, at.X - (side * 16), at.Y - 6, at.X - (side * 15), at.Y + 6), c, c.Ink, 1.2);
        g.Draw(Shape.Oval(at.X, at.Y, 10, 6.4), c, c.Ink, 1.4);
        g.Fill(Shape.Oval(at.X + (side * 5), at.Y - 1.5, 1.5, 1.8), Palette.DeepBrown);
    }

    /// <summary>
    /// Here kind 2 is the framed set and 3 the projector screen; 0 and 1 take the same branches and
    /// differ only in the length and height of their design.
    /// </summary>
    private static void Hung(Easel g, Piece p, int kind)
    {
        double l = p.L;
        double z0 = kind == 3 ? 150 : 170;
        double z1 = p.H - 2;
        Tint frame = p.Own(kind == 2 ? Palette.Butter : kind == 3 ? Palette.White : Palette.Graphite);
        g.Fill(Iso.Front(0.05, Iso.Panel(0.1, z0 - 8, l + 0.1, z1 - 4, 5)), "6B3A2A", 0.2);
        if (kind == 3)
        {
            g.Box(0.1, 0, z1 - 8, 0.7, l, z1 + 2, p.Colour, 0.1, 3, 3);
        }

        double inset = kind == 2 ? 0.7 : 0.28;
        g.Box(0, 0.05, z0, 0.4, l - 0.05, kind == 3 ? z1 - 6 : z1, frame, 0.05, 3, 0, 2.2, 0);
        // The inset is in units of y, so times 20 it is the same border in z: 0.28 becomes 5.6 and
        // 0.7 becomes 14.
        Picture(g, 0.41, inset, z0 + (inset * 20), l - inset, (kind == 3 ? z1 - 6 : z1) - (inset * 20));
    }

    private static void Porthole(Easel g, Piece p)
    {
        double middle = p.L / 2;
        const double Z = 224;
        // Dividing by 20 in y keeps the disc as wide as it is high.
        Shape Disc(double x, double radius) => Iso.Front(x, Shape.Oval(middle, Z, radius / 20, radius));
        g.Fill(Disc(0.05, 54).Shift(4, 8), "6B3A2A", 0.2);
        g.Draw(Disc(0.05, 55), p.Colour.Right, p.Colour.Ink, 2.4);
        g.Draw(Disc(0.35, 55), p.Colour, p.Colour.Ink, 2.2);
        Picture(g, Disc(0.36, 42), 0.36, middle - 2.1, Z - 42, middle + 2.1, Z + 42);
        // Eight bolts, 45 degrees apart and turned by half a step, sit at 48.5, halfway between
        // the picture's 42 and the rim's 55.
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = Math.SinCos((i + 0.5) * Math.PI / 4);
            g.Ball(Iso.At(0.38, middle + (cos * 48.5 / 20), Z + (sin * 48.5)), 3.4, Palette.Butter, 1.2);
        }
    }

    private static void Six(Easel g, Piece p)
    {
        Tint[] frames = [p.Colour, p.Accent, p.Second, Palette.White, Palette.Butter, p.Colour];
        for (int i = 0; i < 6; i++)
        {
            // Columns start at 0.12, 3.12 and 6.12 and are 2.76 wide, which leaves 0.24 between
            // them and half of that at both ends of the 9.
            double y = (i % 3 * 3) + 0.12;
            double z = i < 3 ? 226 : 168;
            g.Fill(Iso.Front(0.05, Iso.Panel(y + 0.1, z - 6, y + 2.86, z + 46, 5)), "6B3A2A", 0.2);
            g.Box(0, y, z, 0.4, y + 2.76, z + 50, frames[i], 0.05, 3, 0, 2, 0);
            Picture(g, 0.41, y + 0.28, z + 6, y + 2.48, z + 44, 5);
        }
    }

    private static void Shutters(Easel g, Piece p)
    {
        double l = p.L;
        g.Shadow(2, l, 0.2, 0.4, -0.1);
        g.Box(0.2, 1.5, 0, 1.7, l - 1.5, p.H - 4, p.Wood, 0.1, 4);
        Picture(g, 1.72, 1.85, 15, l - 1.85, p.H - 14, 6);
        // Both shutters stand open beside the cabinet: 0.05 to 1.5 and, at a length of 8, 6.5 to
        // 7.95.
        foreach (double y in (ReadOnlySpan<double>)[0.05, l - 1.5])
        {
            g.Box(1.5, y, 4, 1.75, y + 1.45, p.H - 8, p.Colour, 0.05, 2, 0, 2);
            // At a height of 88 the slats run from 16 to 64, seven of them, each a dark line with
            // a light one 2.4 above.
            for (double z = 16; z < p.H - 18; z += 8)
            {
                g.Stroke(Iso.Front(1.77, Shape.Line(y + 0.25, z, y + 1.2, z)), p.Colour.Ink, 2, 0.55);
                g.Stroke(Iso.Front(1.77, Shape.Line(y + 0.25, z + 2.4, y + 1.2, z + 2.4)), p.Colour.Glint, 1.4, 0.7);
            }
        }

        g.Knob(1.75, (l / 2) - 0.3, 8, 3, Palette.Butter);
        g.Knob(1.75, (l / 2) + 0.3, 8, 3, Palette.Coral);
    }

    private static void Gaming(Easel g, Piece p)
    {
        double l = p.L;
        Tint dark = p.Own(Palette.Graphite);
        g.Shadow(3, l, 0.18, 0.5, -0.2);
        g.Box(0.3, 0.1, 0, 2.3, 1.5, 54, dark, 0.1, 3, 0, 2);
        foreach (double z in (ReadOnlySpan<double>)[15, 38])
        {
            Shape fan = Iso.Front(2.32, Shape.Oval(0.8, z, 0.48, 9.5));
            g.Stroke(fan, p.Accent, 6, 0.35);
            g.Draw(fan, "3F3E50", p.Accent, 2.4);
            Spot hub = Iso.At(2.33, 0.8, z);
            g.Fill(Shape.Oval(hub.X, hub.Y, 2.4, 2.8), p.Second);
        }

        // The foot's middle, 3.9, matches that of the screen only with l = 6, where the screen
        // runs from 1.9 to 5.9. A new length needs new numbers here.
        g.Box(0.5, 3.2, 0, 1.6, 4.6, 4, dark, 0.2, 1, 0, 1.6);
        g.Box(0.7, 3.7, 3, 0.95, 4.1, 18, dark, 0.05, 0, line: 1.4);
        g.Box(0.7, 1.9, 15, 1.05, l - 0.1, p.H - 4, dark, 0.08, 3, 2, 2);
        Picture(g, 1.06, 2.08, 19, l - 0.28, p.H - 8);
        g.Box(1.95, 2.2, 0, 2.9, l - 0.8, 4, dark, 0.1, 1.5, 0, 1.6);
        Tint[] lights = [Palette.Coral, Palette.Butter, Palette.Mint, Palette.Sky, Palette.Lilac];
        for (int row = 0; row < 3; row++)
        {
            for (int i = 0; i < 5; i++)
            {
                // Five columns share l - 3.4, so with l = 6 they start every 0.52 from 2.4 and the
                // last ends at 4.78, inside the keyboard's 5.2.
                double y = 2.4 + (i * (l - 3.4) / 5);
                g.Stroke(Iso.Top(4, Shape.Line(2.15 + (row * 0.26), y, 2.15 + (row * 0.26), y + 0.3)), lights[i], 3, 0.9);
            }
        }

        g.Ball(Iso.At(2.45, l - 0.4, 3), 4.5, p.Accent, 1.4);
    }

    /// <summary>
    /// With kind 1 a boxy screen with lines of text sits on a case; 0 and 2 are flat screens on a
    /// foot that differ in colour and in the rim under the picture, which starts at 25 or 20.
    /// Keyboard and mouse are common to all three.
    /// </summary>
    private static void Computer(Easel g, Piece p, int kind)
    {
        double l = p.L;
        Tint c = p.Own(kind == 1 ? "EFE0C2" : kind == 2 ? Palette.Graphite : Palette.White);
        Tint keys = p.Again ? p.Accent : p.Colour;
        g.Shadow(3, l, 0.16, 0.5, -0.2);
        if (kind == 1)
        {
            g.Box(0.1, 0.5, 0, 1.8, l - 0.5, 14, c, 0.1, 2);
            g.Box(0.2, 0.6, 14, 1.8, l - 0.6, p.H, c, 0.2, 5, 3);
            g.Draw(Iso.Front(1.82, Iso.Panel(1, 22, l - 1, p.H - 8, 6)), "33483F", c.Ink, 1.8);
            for (int i = 0; i < 4; i++)
            {
                // A line begins at the large y, on the viewer's left, and i % 3 varies its end:
                // with l = 4 the lines start at 2.7 and end at 2.2, 1.85, 1.5 and 2.2.
                g.Stroke(Iso.Front(1.84, Shape.Line(l - 1.3, p.H - 16 - (i * 6), l - 1.8 - (i % 3 * 0.35), p.H - 16 - (i * 6))),
                    "8FE0A8", 2);
            }
        }
        else
        {
            g.Box(0.4, (l / 2) - 0.7, 0, 1.5, (l / 2) + 0.7, 4, Palette.Steel, 0.2, 1, 0, 1.6);
            g.Box(0.6, (l / 2) - 0.2, 3, 0.85, (l / 2) + 0.2, 20, Palette.Steel, 0.05, 0, line: 1.4);
            g.Box(0.6, 0.1, 16, 0.95, l - 0.1, p.H, c, 0.08, 3, 2, 2);
            Picture(g, 0.96, 0.28, kind == 0 ? 25 : 20, l - 0.28, p.H - 4);
        }

        g.Box(1.95, 0.5, 0, 2.9, l - 0.9, 4, c, 0.1, 1.5, 0, 1.6);
        for (int row = 0; row < 3; row++)
        {
            g.Stroke(Iso.Top(4, Shape.Line(2.15 + (row * 0.26), 0.7, 2.15 + (row * 0.26), l - 1.1)), keys, 2.6, 0.6);
        }

        g.Ball(Iso.At(2.45, l - 0.45, 3), 4.5, p.Accent, 1.4);
    }

    private static void Laptop(Easel g, Piece p)
    {
        Tint c = p.Colour.Mix(Palette.Steel, 0.5);
        g.Shadow(3, 4, 0.16, 0.4, -0.2);
        g.Box(0.5, 0.2, 0, 2.8, 3.8, 4, c, 0.15, 1.5, 0, 1.8);
        for (int row = 0; row < 3; row++)
        {
            g.Stroke(Iso.Top(4, Shape.Line(1 + (row * 0.32), 0.6, 1 + (row * 0.32), 3.4)), Palette.Graphite, 3, 0.6);
        }

        // The lid rises behind the keys but is painted after the base, so it covers the back edge
        // where the two meet.
        g.Box(0.35, 0.2, 3, 0.6, 3.8, p.H, c, 0.05, 2, 0, 1.8);
        Picture(g, 0.62, 0.38, 8, 3.62, p.H - 4);
    }

    private static void Typewriter(Easel g, Piece p)
    {
        Tint c = p.Colour;
        g.Shadow(3, 4, 0.18, 0.6, -0.2);
        g.Box(0.2, 0.2, 0, 2.9, 3.8, 12, c, 0.5, 5, 3);
        g.Box(0.3, 0.4, 10, 1.6, 3.6, 26, c, 0.4, 6, 0);
        for (int row = 0; row < 3; row++)
        {
            for (int i = 0; i < 6; i++)
            {
                // Each row lies 0.36 nearer and 1 lower than the one behind, at 14, 13 and 12, so
                // the keys slope towards the front.
                Spot key = Iso.At(1.85 + (row * 0.36), 0.85 + (i * 0.46), 14 - row);
                g.Draw(Shape.Oval(key.X, key.Y, 3.4, 2.2), Palette.Cream, c.Ink, 1);
            }
        }

        g.Draw(Iso.Front(0.75, Shape.Box(1, 24, 2, 20)), Palette.White, c.Ink, 1.6);
        for (int i = 0; i < 3; i++)
        {
            g.Stroke(Iso.Front(0.75, Shape.Line(1.3, 39 - (i * 4), 2.7, 39 - (i * 4))), Palette.Graphite, 1.2, 0.6);
        }

        // The roller comes last and covers the paper from 24 to 31, which makes the sheet seem to
        // come out of it.
        g.Box(0.7, 0, 24, 1.2, 4, 31, Palette.Graphite, 0.2, 3, 3, 1.8);
    }

    private static void Boombox(Easel g, Piece p, bool loud)
    {
        double l = p.L;
        // The 10 left over are for the handle, whose curve peaks at h + 10.
        double h = p.H - 10;
        Tint c = p.Colour;
        g.Shadow(2, l, 0.2, 0.5, -0.1);
        g.Box(0.2, 0.1, 0, 1.8, l - 0.1, h, c, 0.2, 4, 3);
        foreach (double y in (ReadOnlySpan<double>)[1.05, l - 1.05])
        {
            Spot cone = Iso.At(1.82, y, (h / 2) - 1);
            double r = loud ? 15 : 12.5;
            g.Draw(Shape.Oval(cone.X, cone.Y, r, r * 1.1), Palette.Graphite, c.Ink, 1.8);
            g.Stroke(Shape.Oval(cone.X, cone.Y, r * 0.66, r * 0.72), Palette.Steel, 1.8);
            g.Fill(Shape.Oval(cone.X, cone.Y, r * 0.28, r * 0.3), p.Accent);
        }

        g.Draw(Iso.Front(1.83, Iso.Panel((l / 2) - 0.55, 6, (l / 2) + 0.55, h - 12, 2)), "DDF0F2", c.Ink, 1.4);
        for (int i = 0; i < 4; i++)
        {
            g.Knob(1.85, (l / 2) - 0.5 + (i * 0.33), h - 6, 2.2, i == 1 ? Palette.Coral : Palette.Cream);
        }

        Shape handle = Iso.Front(1, Shape.Curve(0.8, h - 2, 0.9, h + 9, l / 2, h + 10, l - 0.9, h + 9, l - 0.8, h - 2));
        g.Stroke(handle, c.Ink, 6.4);
        g.Stroke(handle, Palette.Steel, 3.2);
    }

    private static void Gramophone(Easel g, Piece p)
    {
        g.Shadow(3, 4, 0.2, 0.5, -0.1);
        g.Box(0.2, 0.4, 0, 2.8, 3.6, 24, p.Woodwork, 0.15, 3);
        Spot disc = Iso.At(1.6, 2, 25);
        // A disc lying flat is drawn twice as wide as high, here 27 to 13.5, and its label keeps
        // the same ratio.
        g.Draw(Shape.Oval(disc.X, disc.Y, 27, 13.5), "4A4656", "2E2B38", 1.8);
        g.Fill(Shape.Oval(disc.X, disc.Y, 8, 4), p.Accent);
        Spot neck = Iso.At(0.6, 1, 26);
        g.Stroke(Shape.Curve(neck.X, neck.Y, neck.X - 2, neck.Y - 24, neck.X + 10, neck.Y - 36), Palette.Butter.Ink, 9);
        g.Stroke(Shape.Curve(neck.X, neck.Y, neck.X - 2, neck.Y - 24, neck.X + 10, neck.Y - 36), Palette.Butter, 5.4);
        Spot horn = new(neck.X + 14, neck.Y - 46);
        Shape bell = Shape.Polygon(new Spot(neck.X + 4, neck.Y - 32),
            new Spot(horn.X - 28, horn.Y - 16), new Spot(horn.X + 22, horn.Y + 22));
        g.Draw(bell, Palette.Honey, Palette.Butter.Ink, 2);
        // The mouth is painted after neck and bell, so that their ends vanish under it.
        g.Draw(Shape.Oval(horn.X, horn.Y, 31, 29), Palette.Butter, Palette.Butter.Ink, 2.4);
        g.Fill(
            Shape.Oval(horn.X, horn.Y, 26, 24),
            Fade.Around(horn.X, horn.Y, 26, 24, (0, Palette.Honey.Deep, 1), (0.5, Palette.Honey, 1), (1, Palette.Butter, 1)));
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 5);
            // Ribs every 36 degrees, reaching out to 29 within the rim's 31. Their inner ends at
            // 11 would show, so the dark middle of 13 by 12 is painted after them.
            g.Stroke(Shape.Line(horn.X + (cos * 11), horn.Y + (sin * 10), horn.X + (cos * 29), horn.Y + (sin * 27)),
                Palette.Butter.Ink, 1.3, 0.45);
        }

        g.Fill(Shape.Oval(horn.X + 1, horn.Y + 1, 13, 12), Palette.Honey.Deep);
    }

    private static void Turntable(Easel g, Piece p)
    {
        g.Shadow(3, 4, 0.18, 0.4, -0.1);
        g.Box(0.1, 0.1, 0, 2.9, 3.9, 16, p.Woodwork, 0.15, 2);
        Spot disc = Iso.At(1.5, 1.75, 18);
        g.Draw(Shape.Oval(disc.X, disc.Y, 33, 16.5), "4A4656", "2E2B38", 2);
        g.Stroke(Shape.Oval(disc.X, disc.Y, 25, 12.5), "6C6880", 1.2);
        g.Stroke(Shape.Oval(disc.X, disc.Y, 18, 9), "6C6880", 1.2);
        g.Fill(Shape.Oval(disc.X, disc.Y, 10, 5), p.Colour);
        Spot arm = Iso.At(0.6, 3.4, 18);
        g.Stroke(Shape.Line(arm.X, arm.Y - 6, arm.X + 20, arm.Y + 4, disc.X - 12, disc.Y + 4), "7C7480", 4.6);
        g.Stroke(Shape.Line(arm.X, arm.Y - 6, arm.X + 20, arm.Y + 4, disc.X - 12, disc.Y + 4), Palette.Steel, 2.2);
        g.Turned(0.6, 3.4, Palette.Steel, [(6, 16), (6, 24)], 1.6, false);
    }

    private static void Radio(Easel g, Piece p)
    {
        g.Shadow(2, 4, 0.2, 0.5, -0.1);
        Tint c = p.Wood;
        g.Box(0.2, 0.1, 0, 1.8, 3.9, 48, c, 0.3, 12, 2);
        Shape cloth = Iso.Front(1.82, Iso.Panel(1.7, 8, 3.5, 40, 10));
        g.Draw(cloth, "E9CF9E", c.Ink, 1.8);
        using (g.Clip(cloth))
        {
            // Ten threads from 1.8 to 3.42; the clip cuts them at the cloth's round corners.
            for (double y = 1.8; y < 3.5; y += 0.18)
            {
                g.Stroke(Iso.Front(1.82, Shape.Line(y, 8, y, 40)), c.Deep, 1.2, 0.5);
            }
        }

        Spot dial = Iso.At(1.84, 0.95, 29);
        g.Draw(Shape.Oval(dial.X, dial.Y, 9.5, 11), "FFF3C4", c.Ink, 1.8);
        g.Stroke(Shape.Line(dial.X, dial.Y, dial.X + 4, dial.Y - 7), Palette.Coral, 2);
        g.Knob(1.85, 0.6, 11, 3.4, p.Accent);
        g.Knob(1.85, 1.25, 11, 3.4, p.Accent);
    }

    private static void MusicBox(Easel g, Piece p)
    {
        g.Shadow(3, 3, 0.2, 0.5, -0.1);
        Tint c = p.Colour;
        g.Box(0.2, 0.2, 0, 2.8, 2.8, 20, c, 0.2, 2);
        g.Draw(Iso.Top(21, Shape.Box(0.45, 0.45, 2.1, 2.1, 0.15)), Palette.Coral.Deep, c.Ink, 1.6);
        // The open lid stands at 0.4, behind the dancer at 1.5, so it is painted before her; its
        // pane lies 0.02 in front of it.
        g.Draw(Iso.Front(0.4, Iso.Panel(0.2, 20, 2.8, 46, 3)), c.Right, c.Ink, 2.2);
        g.Fill(Iso.Front(0.42, Iso.Panel(0.45, 23, 2.55, 42, 2)), "BFE4F0");
        Spot dancer = Iso.At(1.5, 1.5, 21);
        g.Draw(
            Shape.Polygon(new Spot(dancer.X - 10, dancer.Y - 6), new Spot(dancer.X + 10, dancer.Y - 6), new Spot(dancer.X, dancer.Y - 20)),
            Palette.Rose, Palette.Rose.Ink, 1.6);
        // The head spans 19.4 to 28.6 above the dancer's base and so covers the tip of the skirt
        // at 20.
        g.Ball(new Spot(dancer.X, dancer.Y - 24), 4.6, "F7CDA8", 1.3);
        g.Stroke(Shape.Curve(dancer.X - 7, dancer.Y - 30, dancer.X, dancer.Y - 35, dancer.X + 7, dancer.Y - 30), Palette.Rose.Deep, 2.2);
        g.Knob(2.85, 1.5, 10, 4, Palette.Butter);
    }
}
