/*
 * Holds the designs for instruments, training gear and two-wheelers, with the methods that paint
 * them. Each array pairs labels and sizes with a painter, and variants share one painter that is
 * told apart by a kind or a flag. Painters work from back to front, low x and low y first, because
 * later shapes cover earlier ones. Where a design lists InUse among its Parts, the painter leaves
 * out what somebody has taken when the piece's Part is InUse. Small details are placed in pixels
 * around a projected spot.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Instruments, sport and a motorbike. Whoever plays drums, keys or sings stands behind, at low x.</summary>
internal static class Hobbies
{
    /// <summary>
    /// A value of Piece.Part. It shares the number 0 with Acoustic, but that one is a kind of
    /// guitar, and the two are not interchangeable.
    /// </summary>
    private const int InUse = 0;

    private const int Acoustic = 0;
    private const int Electric = 1;
    private const int Star = 2;
    private const int Ukulele = 3;

    /// <summary>
    /// GuitarColour tells the kinds apart by these labels, so a changed label has to be changed
    /// there as well.
    /// </summary>
    public static readonly Design[] Guitars =
    [
        new("Guitar", 2, 4, 130, (g, p) => Guitar(g, p, Acoustic)) { Parts = [InUse] },
        new("Electric guitar", 2, 4, 130, (g, p) => Guitar(g, p, Electric)) { Parts = [InUse] },
        new("Star guitar", 2, 4, 130, (g, p) => Guitar(g, p, Star)) { Parts = [InUse] },
        new("Ukulele", 2, 4, 110, (g, p) => Guitar(g, p, Ukulele)) { Parts = [InUse] },
    ];

    public static readonly Design[] Drums =
    [
        new("Drum kit", 8, 10, 110, DrumKit),
        new("Hand drums", 8, 10, 96, HandDrums),
    ];

    public static readonly Design[] Keys =
    [
        new("Keyboard", 4, 10, 104, (g, p) => Keyboard(g, p, false)),
        new("Piano", 4, 10, 106, (g, p) => Keyboard(g, p, true)),
    ];

    public static readonly Design[] Microphones =
    [
        new("Microphone", 2, 2, 166, (g, p) => Microphone(g, p, false)),
        new("Old-time microphone", 2, 2, 172, (g, p) => Microphone(g, p, true)),
    ];

    public static readonly Design[] Dumbbells =
    [
        new("Dumbbells", 4, 8, 60, (g, p) => Rack(g, p, false)) { Parts = [InUse] },
        new("Kettlebells", 4, 8, 60, (g, p) => Rack(g, p, true)) { Parts = [InUse] },
        new("Weight bench", 5, 9, 92, Bench) { Parts = [InUse] },
        new("Mat and ball", 4, 8, 66, MatAndBall) { Parts = [InUse] },
    ];

    public static readonly Design[] Motorbikes =
    [
        new("Motorbike", 8, 4, 130, (g, p) => Bike(g, p, false)),
        new("Scooter", 8, 4, 130, (g, p) => Bike(g, p, true)),
    ];

    /// <summary>The colour of the guitar of a name, which it keeps when somebody takes it from its stand.</summary>
    public static Tint GuitarColour(string name)
    {
        var (design, colours) = Workshop.Find("Guitar", name);
        return GuitarColour(
            new Piece(design, name, colours), design.Label switch { "Guitar" => Acoustic, "Ukulele" => Ukulele, _ => Electric });
    }

    private static Tint GuitarColour(Piece p, int kind) => kind switch
    {
        // The second one is of paler wood, the third would be the first again.
        Acoustic => p.Round > 1 ? p.Colour : p.Wood,
        Ukulele => p.Accent,
        _ => p.Colour,
    };

    private static void Guitar(Easel g, Piece p, int kind)
    {
        g.Shadow(2, 4, 0.2, 0.5, -0.1);
        // The two front legs of the stand start from one point at height 62 and spread to either
        // side of the middle, y = 2.
        foreach (double y in (ReadOnlySpan<double>)[1, 3])
        {
            Spot from = Iso.At(1, 2, 62);
            Spot to = Iso.At(1.8, y, 0);
            g.Stroke(Shape.Line(from.X, from.Y, to.X, to.Y), "4A4656", 5);
        }

        Spot back = Iso.At(0.2, 2, 0);
        Spot top = Iso.At(0.8, 2, 86);
        g.Stroke(Shape.Line(back.X, back.Y, top.X, top.Y), "4A4656", 5);
        // The stand is complete at this point. With the guitar in somebody's hands it remains
        // alone.
        if (p.Part == InUse)
        {
            return;
        }

        // The anchor for the whole instrument: everything from here on is given in pixels from it.
        Spot o = Iso.At(1.2, 2, 30);
        bool electric = kind is Electric or Star;
        Tint c = GuitarColour(p, kind);
        using Easel.Held small = g.Shrink(o, kind == Ukulele ? 0.78 : 1);
        // The scale held just above lasts until the method returns. It makes the ukulele 0.78 of
        // the size with the same numbers, the strings and outlines included.
        Shape neck = Shape.Line(o.X + 2, o.Y - 20, o.X + 12, o.Y - 96);
        // A wide stroke in ink under a narrower one in wood leaves a dark rim of 2 pixels on both
        // sides. The body is drawn later and hides the lower end.
        g.Stroke(neck, c.Ink, 11);
        g.Stroke(neck, Palette.DarkWood, 7);
        g.Draw(Shape.Line(o.X + 7, o.Y - 94, o.X + 19, o.Y - 92, o.X + 20, o.Y - 108, o.X + 10, o.Y - 110).Close(),
            c.Shade(0.4), c.Ink, 1.8);
        // Three outlines: straight-edged for the star, horned for the electric one, and a waisted
        // one that guitar and ukulele share.
        Shape body = kind == Star
            ? Shape.Line(
                o.X - 30, o.Y - 22, o.X - 8, o.Y - 22, o.X + 3, o.Y - 46, o.X + 11, o.Y - 20, o.X + 33, o.Y - 14, o.X + 15, o.Y + 2,
                o.X + 18, o.Y + 24, o.X, o.Y + 11, o.X - 22, o.Y + 20, o.X - 14, o.Y - 2).Close()
            : electric
            ? Shape.Blob(
                o.X - 20, o.Y + 12, o.X - 25, o.Y - 8, o.X - 14, o.Y - 16, o.X - 18, o.Y - 38, o.X - 3, o.Y - 26, o.X + 13,
                o.Y - 34, o.X + 18, o.Y - 12, o.X + 24, o.Y + 6, o.X + 4, o.Y + 18)
            : Shape.Blob(
                o.X - 24, o.Y + 2, o.X - 16, o.Y - 18, o.X - 15, o.Y - 34, o.X + 3, o.Y - 42, o.X + 18, o.Y - 30,
                o.X + 16, o.Y - 15, o.X + 24, o.Y + 4, o.X + 2, o.Y + 20);
        g.Draw(body, Fade.Across(o.X - 24, o.X + 24, (0, c.Top, 1), (0.5, c, 1), (1, c.Right, 1)), c.Ink, 2.4);
        // The star meets neither condition and so gets neither the white plate nor the round hole.
        if (kind == Electric)
        {
            g.Draw(Shape.Blob(o.X - 12, o.Y + 6, o.X - 10, o.Y - 12, o.X + 8, o.Y - 16, o.X + 12, o.Y + 4), Palette.White, c.Ink, 1.4);
        }
        else if (!electric)
        {
            g.Draw(Shape.Oval(o.X + 2, o.Y - 14, 8, 8.5), "5A3418", c.Ink, 1.8);
        }

        g.Stroke(Shape.Line(o.X - 7, o.Y + 6, o.X + 7, o.Y + 8), "4A2C14", 4);
        // The strings draw together towards the head: they are 2.4 pixels apart at the bottom and
        // 1.6 at the top.
        for (int i = 0; i < 3; i++)
        {
            g.Stroke(Shape.Line(o.X - 2 + (i * 2.4), o.Y + 6, o.X + 10 + (i * 1.6), o.Y - 94), Palette.Cream, 0.9, 0.8);
        }
    }

    private static void DrumKit(Easel g, Piece p)
    {
        Tint c = p.Colour;
        g.Shadow(8, 10, 0.2, 3, -0.4);
        // The order of these calls sets what covers what. The pieces at the back come first, and
        // the drum at (6.2, 8.2) comes last, in front of the bass drum.
        Cymbal(1.6, 1.6, 108);
        Drum(1.6, 5, 26, 56, 82, c);
        Cymbal(1.8, 8.6, 100);
        Drum(5.8, 2.2, 24, 26, 54, c);
        Drum(3.4, 7.9, 22, 36, 62, c);

        // The bass drum shows its front.
        g.Box(3.2, 3.4, 2, 6, 7, 74, c, 1.2, 30, 30);
        // It lies at 6.05, just before the box face at 6. Its middle (5.2, 38) is the middle of
        // that face, which spans 3.4 to 7 and 2 to 74, so box and skin must be moved together.
        Shape skin = Iso.Front(6.05, Shape.Oval(5.2, 38, 1.75, 34));
        g.Draw(skin, Palette.Cream, c.Ink, 2.4);
        g.Stroke(skin, Palette.Butter, 4);
        Spot star = Iso.At(6.05, 5.2, 38);
        g.Flower(star.X, star.Y, 20, p.Accent);
        Drum(6.2, 8.2, 26, 22, 46, c);

        // The leg goes from the floor up to z0, where the shell begins; the shell is drawn second
        // and covers the leg's upper end.
        void Drum(double x, double y, double radius, double z0, double z1, Tint shell)
        {
            g.Leg(x, y, z0, 4, "7C7480");
            g.Turned(x, y, shell, [(radius, z0), (radius, z1)], 2.2, false, Palette.Cream);
        }

        // The height z is subtracted from the screen y directly, as a unit of height counts as one
        // pixel here. Stand, disc and knob are drawn in that order, each over the end of the one
        // before.
        void Cymbal(double x, double y, double z)
        {
            Spot foot = Iso.At(x, y);
            g.Stroke(Shape.Line(foot.X - 10, foot.Y + 4, foot.X, foot.Y - 26, foot.X + 11, foot.Y + 3), "7C7480", 3.4);
            g.Stroke(Shape.Line(foot.X, foot.Y - 22, foot.X, foot.Y - z), "7C7480", 3.4);
            g.Draw(Shape.Oval(foot.X, foot.Y - z, 31, 11), Palette.Butter, Palette.Butter.Ink, 2);
            g.Stroke(Shape.Oval(foot.X, foot.Y - z, 18, 6), Palette.Honey, 1.5);
            g.Ball(new Spot(foot.X, foot.Y - z - 2), 4, Palette.Butter, 1.2);
        }
    }

    private static void Keyboard(Easel g, Piece p, bool piano)
    {
        double l = p.L;
        g.Shadow(4, l, 0.24, 0.5);
        if (piano)
        {
            // One sees its back; the keys look to the player.
            g.Box(0.1, 0.2, 40, 1.6, l - 0.2, 56, p.Wood.Shade(0.2), 0.1, 2);
            // The keys must precede the body: it reaches from the floor to the full height in
            // front of them and covers what lies behind it.
            for (double y = 0.6; y < l - 0.4; y += 0.36)
            {
                g.Stroke(Iso.Top(57, Shape.Line(0.25, y, 1.4, y)), Palette.White, 6);
            }

            g.Box(1.6, 0, 0, 3.9, l, p.H, p.Wood, 0.2, 5, 2);
            // The doors sit at 3.92, a little before the front at 3.9. For a length of 10 they
            // span 0.6 to 4.8 and 5.2 to 9.4, alike on both sides of the middle.
            g.Door(3.92, 0.6, 14, (l / 2) - 0.2, p.H - 16, p.Wood, 5);
            g.Door(3.92, (l / 2) + 0.2, 14, l - 0.6, p.H - 16, p.Wood, 5);
            g.Turned(2.8, 1.6, p.Accent, [(8, p.H), (12, p.H + 10), (6, p.H + 20)], 1.6);
            return;
        }

        // A pair of crossed legs near either end, at 1.6 and, for a length of 10, at 8.4.
        foreach (double y in (ReadOnlySpan<double>)[1.6, l - 1.6])
        {
            Shape legs = Iso.Front(2, Shape.Line(y - 1, 0, y + 1, 74));
            Shape other = Iso.Front(2, Shape.Line(y + 1, 0, y - 1, 74));
            // One leg gets both of its strokes before the other begins, so the second visibly
            // passes in front of the first at the crossing.
            foreach (Shape leg in (ReadOnlySpan<Shape>)[legs, other])
            {
                g.Stroke(leg, "4A4656", 7);
                g.Stroke(leg, "8D8790", 3.6);
            }
        }

        using Easel.Held high = g.Shift(new Spot(0, -12));
        // The shift held above lifts everything from here to the end by 12 pixels. The body then
        // spans 72 to 86, and the tops of the legs, at 74, disappear behind it.
        g.Box(0.6, 0.2, 60, 3.4, l - 0.2, 74, p.Colour.Shade(0.5), 0.3, 4, 3);
        for (double y = 0.7; y < l - 0.6; y += 0.36)
        {
            g.Stroke(Iso.Top(75, Shape.Line(0.9, y, 2, y)), Palette.White, 6);
        }

        // The dark keys start half a white key later, at 0.88 against 0.7, and come at every
        // second gap, since 0.72 is twice 0.36. They are also shorter and lie one unit higher.
        for (double y = 0.88; y < l - 0.8; y += 0.72)
        {
            g.Stroke(Iso.Top(76, Shape.Line(1.4, y, 2, y)), Palette.Graphite, 4);
        }

        // The last knob lies at 1.4 + 5 * 1.4 = 8.4. These places are fixed and do not follow the
        // length of the piece.
        for (int i = 0; i < 6; i++)
        {
            g.Ball(Iso.At(2.8, 1.4 + (i * 1.4), 75), 3.4, i % 2 == 0 ? p.Accent : Palette.Butter, 1.1);
        }

        // Stands in front of the knobs and is therefore drawn last, centred on the length.
        g.Draw(Iso.Front(3, Iso.Panel((l / 2) - 1.4, 76, (l / 2) + 1.4, 98, 2)), Palette.White, Palette.Graphite.Ink, 1.6);
    }

    private static void Microphone(Easel g, Piece p, bool old)
    {
        g.Shadow(2, 2, 0.2, 0.9, -0.2);
        Spot o = Iso.At(1, 1);
        g.Turned(1, 1, "5B5A6B", [(21, 0), (21, 5), (5, 9)], 2, false);
        g.Stroke(Shape.Line(o.X, o.Y - 8, o.X, o.Y - 142), "4A4656", 6);
        // The narrow light stroke is set one pixel to the left, which leaves more of the dark one
        // on the right and makes the pole look round.
        g.Stroke(Shape.Line(o.X - 1, o.Y - 8, o.X - 1, o.Y - 142), Palette.Steel, 2.6);
        using Easel.Held high = g.Shift(new Spot(0, -16));
        // The shift held above raises either head by 16 pixels, but not the pole, which is drawn
        // already. The old head thus reaches 136 + 20 + 16 = 172, the height its design states.
        if (old)
        {
            OldHead(g, p, new Spot(o.X, o.Y - 136));
            return;
        }

        Shape head = Shape.Oval(o.X, o.Y - 138, 11, 14);
        g.Draw(head, Fade.Across(o.X - 11, o.X + 11, (0, Palette.Steel, 1), (1, "8D8790", 1)), "4A4656", 2.2);
        using (g.Clip(head))
        {
            // The lines are wider than the head and are cut by the clip, so they needn't follow
            // the curve of the oval.
            for (int i = 0; i < 5; i++)
            {
                g.Stroke(Shape.Line(o.X - 12, o.Y - 150 + (i * 6), o.X + 12, o.Y - 150 + (i * 6)), "6C6880", 1.2);
            }
        }

        g.Stroke(Shape.Line(o.X - 11, o.Y - 130, o.X + 11, o.Y - 130), p.Colour, 5);
    }

    /// <summary>The big chrome head of a singer's microphone long ago.</summary>
    private static void OldHead(Easel g, Piece p, Spot middle)
    {
        Shape head = Shape.Box(middle.X - 14, middle.Y - 20, 28, 38, 12, 13);
        g.Draw(head, Fade.Across(middle.X - 14, middle.X + 14, (0, "FFFFFF", 1), (0.5, Palette.Steel, 1), (1, "8D8790", 1)), "4A4656", 2.4);
        using (g.Clip(head))
        {
            for (int i = -2; i <= 2; i++)
            {
                g.Stroke(Shape.Line(middle.X + (i * 5), middle.Y - 22, middle.X + (i * 5), middle.Y + 20), "6C6880", 2);
            }

            g.Fill(Shape.Box(middle.X - 16, middle.Y - 4, 32, 8), p.Colour);
            g.Stroke(Shape.Line(middle.X - 16, middle.Y - 4, middle.X + 16, middle.Y - 4), p.Colour.Glint, 1.4);
        }

        // The band and the bars have painted over the inner half of the outline, so it is drawn
        // once more without the clip.
        g.Stroke(head, "4A4656", 2);
    }

    private static void HandDrums(Easel g, Piece p)
    {
        Shape rug = Iso.Top(0, Shape.Oval(4, 5, 3.9, 4.9));
        g.Fill(rug.Shift(0, 3), "6B3A2A", 0.25);
        g.Draw(rug, p.Colour.Mix(Palette.Cream, 0.3), p.Colour.Ink, 2);
        g.Stroke(Iso.Top(0, Shape.Oval(4, 5, 3.3, 4.3)), p.Accent, 5);
        g.Stroke(Iso.Top(0, Shape.Oval(4, 5, 2.9, 3.9)), Palette.Cream, 2.4);
        // Tall drums first, then the lower ones in front; the pair of small ones comes last.
        Conga(2.6, 2.6, 26, 92, p.Wood);
        Conga(2.4, 6.4, 28, 84, p.Colour);
        Conga(5, 4.4, 24, 66, p.Accent);
        Conga(5.4, 7.4, 17, 36, p.Second);
        Conga(4.6, 8.4, 19, 36, p.Second);

        void Conga(double x, double y, double radius, double high, Tint shell)
        {
            // The profile gives a radius and a height from the bottom up: narrow at the foot,
            // widest at 0.65 of the height, then drawn in to 0.92 at the rim.
            g.Turned(
                x, y, shell,
                [(radius * 0.68, 0), (radius * 0.98, high * 0.45), (radius * 1.06, high * 0.65), (radius * 0.92, high)],
                2.2, false, Palette.Cream);
            Spot top = Iso.At(x, y, high);
            for (int i = 0; i < 5; i++)
            {
                // The angles are 18, 54, 90, 126 and 162 degrees. Their sines are positive, so the
                // five hooks hang on the near half of the rim, where they can be seen.
                var (sin, cos) = Math.SinCos((i + 0.5) * Math.PI / 5);
                g.Stroke(
                    Shape.Line(
                        top.X + (cos * radius * 0.92), top.Y + (sin * radius * 0.46),
                        top.X + (cos * radius * 0.98), top.Y + (sin * radius * 0.46) + 15),
                    Palette.Steel, 2.6);
            }

            // The rim uses the factor 0.92 of the profile's top and half of that for its height.
            // It covers the upper ends of the hooks, so it has to follow them.
            g.Stroke(Shape.Oval(top.X, top.Y, radius * 0.92, radius * 0.46), shell.Ink, 3);
            g.Stroke(Shape.Oval(top.X, top.Y, radius * 0.92, radius * 0.46), Palette.Butter, 1.4);
        }
    }

    /// <summary>The bar lies across the head of the bench until somebody lifts it.</summary>
    private static void Bench(Easel g, Piece p)
    {
        Tint steel = "8D8790";
        g.Shadow(5, p.L, 0.24, 0.6, -0.2);
        g.Box(1, 1.8, 0, 1.3, 2.1, 78, steel, 0.05, 2, 0, 1.8);
        g.Box(2, 1.2, 0, 3, 1.8, 22, steel, 0.05, 2, 0, 1.8);
        g.Box(2, p.L - 1.5, 0, 3, p.L - 1, 22, steel, 0.05, 2, 0, 1.8);
        g.Box(1.6, 0.6, 20, 3.4, p.L - 0.4, 34, p.Colour, 0.3, 7, 4);
        g.Stroke(Iso.Top(35, Shape.Line(2.5, 1.4, 2.5, p.L - 1.1)), p.Colour.Glint, 2.4, 0.7);
        // The near post waits until the bench is painted, as it stands in front of it; its twin at
        // x = 1 was drawn before.
        g.Box(3.7, 1.8, 0, 4, 2.1, 78, steel, 0.05, 2, 0, 1.8);
        if (p.Part == InUse)
        {
            return;
        }

        // The two far discs go before the bar and the two near ones after it, so that the bar runs
        // out of the first pair and ends behind the second.
        Disc(0.2, 25, p.Accent);
        Disc(0.5, 19, Palette.Graphite);
        // The bar lies at y = 1.95, the middle of the posts, and 4 above their tops at 78. At a
        // width of 7 it just seems to rest on them.
        Spot from = Iso.At(0, 1.95, 82);
        Spot to = Iso.At(5, 1.95, 82);
        g.Stroke(Shape.Line(from.X, from.Y, to.X, to.Y), "5B5A6B", 7);
        g.Stroke(Shape.Line(from.X, from.Y, to.X, to.Y), Palette.Steel, 3.6);
        Disc(4.4, 19, Palette.Graphite);
        Disc(4.7, 25, p.Accent);

        void Disc(double x, double radius, Tint c)
        {
            // Across y the radius is divided by 20 to turn pixels into cells, while upwards it
            // stays as it is: 25 gives 1.25 cells and a height of 25. The darker copy 0.2 further
            // back gives the disc its thickness.
            g.Draw(Iso.Front(x - 0.2, Shape.Oval(1.95, 82, radius / 20, radius)), c.Deep, c.Ink, 2);
            g.Draw(Iso.Front(x, Shape.Oval(1.95, 82, radius / 20, radius)), c, c.Ink, 2);
            g.Draw(Iso.Front(x + 0.01, Shape.Oval(1.95, 82, radius / 50, radius * 0.4)), Palette.Steel, c.Ink, 1.4);
        }
    }

    private static void MatAndBall(Easel g, Piece p)
    {
        g.Box(0.3, 0.2, 0, 3.7, p.L - 0.2, 3, p.Colour, 0.2, 1, 0, 2);
        for (double y = 0.9; y < p.L - 0.5; y += 0.7)
        {
            g.Stroke(Iso.Top(3, Shape.Line(0.6, y, 3.4, y)), p.Colour.Glint, 1.6, 0.5);
        }

        // The height of the middle equals the radius of 33, which brings the lowest point of the
        // ball down to floor level. Change the two together.
        Spot ball = Iso.At(1.8, 2, 33);
        g.Blur(Shape.Oval(ball.X, ball.Y + 31, 27, 11), "4A2428", 3, 0.35);
        g.Ball(ball, 33, p.Accent, 2.4);
        foreach (double up in (ReadOnlySpan<double>)[-13, 0, 13])
        {
            // Half the width of the ball at this height, by Pythagoras, less four per cent to stay
            // inside the outline. At 0 it is about 31.7, at 13 above or below about 29.1.
            double wide = Math.Sqrt((33 * 33) - (up * up)) * 0.96;
            g.Stroke(Shape.Curve(ball.X - wide, ball.Y + up, ball.X, ball.Y + up + 8, ball.X + wide, ball.Y + up), p.Accent.Deep, 1.6, 0.5);
        }

        // Mat and ball stay where they are; just the two dumbbells are taken away.
        if (p.Part == InUse)
        {
            return;
        }

        foreach (double x in (ReadOnlySpan<double>)[1.2, 2.6])
        {
            // The grip comes first, so that the weights on both sides cover its ends.
            g.Box(x - 0.14, 5.2, 6, x + 0.14, 6.6, 11, Palette.Steel, 0.1, 2, 2, 1.6);
            g.Box(x - 0.42, 4.9, 2, x + 0.42, 5.4, 17, p.Second, 0.25, 5, 5, 1.8);
            g.Box(x - 0.42, 6.4, 2, x + 0.42, 6.9, 17, p.Second, 0.25, 5, 5, 1.8);
        }
    }

    private static void Rack(Easel g, Piece p, bool kettlebells)
    {
        Tint frame = p.Colour.Shade(0.3);
        g.Shadow(4, 8, 0.24, 0.5);
        // The far end of the frame goes before the shelves, and the near end is kept for the last
        // line, where it covers the shelves and whatever stands on them.
        g.Box(0.2, 0.2, 0, 3.8, 0.8, 36, frame, 0.1, 3);
        g.Box(0.4, 0.6, 12, 3.6, 7.4, 17, frame, 0.1, 2, 0, 2);
        g.Box(0.2, 0.6, 28, 2, 7.4, 33, frame, 0.1, 2, 0, 2);
        bool inHands = p.Part == InUse;
        for (int row = 0; row < 2; row++)
        {
            for (int i = 0; i < 3; i++)
            {
                // Somebody who trains has taken the middle one of the front row, and its place
                // stays empty.
                if (inHands && row == 1 && i == 1)
                {
                    continue;
                }

                double x = row == 0 ? 1.1 : 2.9;
                double y = 1.7 + (i * 2.2);
                // These are the tops of the two shelves, 33 at the back and 17 in front. If a
                // shelf moves, this has to follow.
                double z = row == 0 ? 33 : 17;
                // Counting row and i together shifts the three colours by one between the rows, so
                // two weights of one colour don't stand behind each other.
                Tint c = (row + i) % 3 == 0 ? Palette.Graphite : (row + i) % 3 == 1 ? p.Accent : p.Second;
                if (kettlebells)
                {
                    Spot at = Iso.At(x, y, z + 12);
                    // The handle is stroked before the ball, which then hides its two lower ends.
                    g.Stroke(Shape.Curve(at.X - 8, at.Y - 6, at.X - 8, at.Y - 22, at.X + 8, at.Y - 22, at.X + 8, at.Y - 6), c.Ink, 7);
                    g.Stroke(Shape.Curve(at.X - 8, at.Y - 6, at.X - 8, at.Y - 22, at.X + 8, at.Y - 22, at.X + 8, at.Y - 6), c, 4);
                    g.Ball(at, 13, c);
                }
                else
                {
                    g.Box(x - 0.15, y - 0.8, z + 6, x + 0.15, y + 0.8, z + 12, Palette.Steel, 0.1, 2, 2, 1.6);
                    g.Box(x - 0.5, y - 1, z, x + 0.5, y - 0.45, z + 18, c, 0.25, 5, 5, 1.8);
                    g.Box(x - 0.5, y + 0.45, z, x + 0.5, y + 1, z + 18, c, 0.25, 5, 5, 1.8);
                }
            }
        }

        g.Box(0.2, 7.2, 0, 3.8, 7.8, 36, frame, 0.1, 3);
    }

    /// <summary>It points along x, where its rider looks: the saddle and the grips lie where the riding pose has seat and hands.</summary>
    private static void Bike(Easel g, Piece p, bool scooter)
    {
        const double Y = 2;
        Tint c = p.Colour;
        Tint rubber = "4A4656";
        // In pixels, and also the height of the axle, so that both sizes of wheel touch the floor.
        // Guard and fork are measured from it.
        double radius = scooter ? 20 : 26;
        g.Shadow(p.W, p.L, 0.22, 2, -0.6);
        // The rear wheel goes first, because the body and the saddle partly cover it; the front
        // wheel waits until both are done.
        Wheel(1.3);
        if (scooter)
        {
            g.Box(3, Y - 0.8, 12, 6, Y + 0.8, 20, c.Shade(0.4), 0.4, 4, 4);
            g.Box(0.3, Y - 0.9, 24, 3.8, Y + 0.9, 52, c, 0.8, 12, 8);
            g.Box(5.4, Y - 1, 14, 6.1, Y + 1, 84, c, 0.3, 8, 4);
        }
        else
        {
            g.Box(0.1, Y - 0.5, 46, 2, Y + 0.5, 56, c, 0.4, 8, 2);
            g.Box(2.7, Y - 0.5, 16, 5.2, Y + 0.5, 52, "8D8790", 0.3, 4, 6);
            // Four ribs, at heights 26, 32, 38 and 44, on the near side of the block just drawn.
            for (double z = 26; z < 48; z += 6)
            {
                g.Stroke(Iso.Side(Y + 0.5, Shape.Line(3.6, z, 5, z)), Palette.Steel, 2.6);
            }

            Tube(Iso.Side(Y + 0.8, Shape.Curve(4.8, 22, 3, 15, 0.6, 24)));
            g.Box(3.6, Y - 0.7, 50, 5.9, Y + 0.7, 76, c, 0.6, 14, 8);
        }

        // Both models share this saddle and the handlebar below, so moving them affects the riding
        // pose on either one.
        g.Box(1.2, Y - 0.7, 50, 3.8, Y + 0.7, 61, Palette.DarkWood, 0.5, 6, 3);
        Wheel(6.9);
        // The heights are multiples of the radius, where 2 would be the top of the tyre. That
        // keeps the guard close above the wheel on both models.
        Shape guard = Iso.Side(Y + 0.1, Shape.Curve(5.9, radius * 1.8, 6.8, radius * 2.15, 7.7, radius * 1.9));
        g.Stroke(guard, c.Ink, 14);
        g.Stroke(guard, c, 10);
        Tube(Iso.Side(Y + 0.3, Shape.Line(6.9, radius, 5.7, 100)));
        Spot far = Iso.At(5.2, Y - 1, 108);
        Spot middle = Iso.At(5.8, Y, 100);
        Spot near = Iso.At(5.2, Y + 1, 108);
        // The grips are at 108 and the middle at 100, further forward, so the bar bends up and
        // back towards the rider. It is made of projected spots, since it leaves any single plane.
        Tube(Shape.Curve(far.X, far.Y, middle.X, middle.Y, near.X, near.Y));
        g.Ball(far, 5, rubber);
        g.Ball(near, 5, rubber);
        Spot lamp = Iso.At(6.4, Y, 88);
        g.Ball(lamp, 13, c);
        g.Draw(Shape.Oval(lamp.X + 5, lamp.Y + 2, 8, 10), "FFF3C4", c.Ink, 1.6);

        void Tube(Shape line)
        {
            g.Stroke(line, "5B5A6B", 8);
            g.Stroke(line, Palette.Steel, 4.4);
        }

        // Builds the wheel from the far side to the near one: a dark disc behind, the tyre, the
        // rim at 0.6 and the hub at 0.18 of the radius. Steps of 0.01 in y set the last two just
        // before the tyre.
        void Wheel(double x)
        {
            g.Draw(Disc(Y - 0.25, 1), "3F3E50", "2E2B38", 2);
            g.Draw(Disc(Y + 0.25, 1), rubber, "2E2B38", 2.2);
            g.Draw(Disc(Y + 0.26, 0.6), Palette.Steel, "2E2B38", 1.6);
            g.Fill(Disc(Y + 0.27, 0.18), c);

            // Divides by 21 to turn the radius into cells along x, and leaves it in pixels
            // upwards. A radius of 26 becomes about 1.24 cells.
            Shape Disc(double y, double part) => Iso.Side(y, Shape.Oval(x, radius, part * radius / 21, part * radius));
        }
    }
}
