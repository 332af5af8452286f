/*
 * Draws the separate things on a beach, from shells and a crab to the lifeguard's cabin, each with
 * one call and without state kept between calls. Small things open a Standing scope and draw in
 * units around their own foot, with negative y pointing up. Net and Catch open a scope on an
 * upright plane instead and share Mesh for their cords. Tower works in cells and heights
 * throughout and takes its roof from HippedRoof.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>What stands and lies on the beach.</summary>
internal static class Seaside
{
    public static void Shell(Easel g, Spot at, int number)
    {
        using Easel.Held here = g.Standing(at);
        // The remainder chooses both colour and form: 0 gives a star, 1 and 2 give shells. The
        // number must not be negative, as it would then index before the start of the list.
        Tint colour = ((Tint[])["F79A7C", "FFF6E4", "F2B4C8"])[number % 3];
        if (number % 3 == 0)
        {
            // The canvas applies the later call to the shape first, so the star is turned and then
            // flattened. The other way round, the squash would turn with it and the star would no
            // longer seem to lie on the sand.
            g.Canvas.Scale(1, 0.7f);
            g.Canvas.RotateDegrees(number * 17);
            g.Inked(Shape.Star(0, 0, 22, inner: 0.42), colour, 1.8);
            g.Fill(Shape.Star(0, 0, 10, inner: 0.3), colour.Glint);
            return;
        }

        g.Inked(new Shape().From(-4, 7).To(-14, -4).Bend(-12, -18, 12, -18, 14, -4).To(4, 7).Close(), colour, 1.5);
        g.Stroke(Shape.Line(-7, -10, 0, 5, 0, -12).Add(Shape.Line(7, -10, 0, 5)), colour.Ink, 1.2, 0.5);
    }

    /// <summary>The shadow of a palm's crown on the sand.</summary>
    public static void PalmShade(Easel g, double x, double y)
    {
        using var faint = new SkiaSharp.SKPaint
        {
            ColorFilter = SkiaSharp.SKColorFilter.CreateBlendMode(new(0x30886050), SkiaSharp.SKBlendMode.SrcIn),
        };
        using Easel.Held flat = g.OnGround(x, y);
        // Trunk and fronds are first gathered in a layer of their own. When it is restored, the
        // filter replaces their colours with one tint at 0x30 of 255, about a fifth, so places
        // where fronds overlap get no darker than the rest.
        g.Canvas.SaveLayer(new SkiaSharp.SKRect(-520, -300, 300, 300), faint);
        g.Stroke(Shape.Curve(0, 0, -250, 30, -500, 110), Strokes.Shadow, 26);
        for (double angle = 0; angle < 360; angle += 45)
        {
            // The turns add up: eight steps of 45 degrees give eight fronds and bring the canvas
            // back to where it began.
            g.Canvas.RotateDegrees(45);
            g.Frond(default, 0, 210, Foliage.Dark);
        }

        g.Canvas.Restore();
    }

    public static void Crab(Easel g, double x, double y)
    {
        using Easel.Held here = g.Standing(x, y);
        Tint shell = "F2705C";
        // Multiplying x by -1 or 1 mirrors one set of legs, claw and eye. The shell follows after
        // the loop and covers the inner ends of the legs.
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            g.Rod(Shape.Line(side * 14, -8, side * 28, -8, side * 32, 2).Add(Shape.Line(side * 12, -4, side * 22, 6))
                .Add(Shape.Line(side * 14, -14, side * 26, -26)), shell, 2);
            g.Ball(new Spot(side * 28, -31), 8, shell);
            g.Ball(new Spot(side * 7, -26), 4.4, Palette.White, 1.2);
            g.Fill(Shape.Oval(side * 7, -26, 2, 2), "3A3948");
        }

        g.Rounded(Shape.Oval(0, -10, 20, 13), -20, 20, shell, 1.8);
    }

    public static void Sandcastle(Easel g, double x, double y, double size)
    {
        using Easel.Held here = g.Standing(x, y, size: size);
        Tint sand = "EECB88";
        g.Draw(Shape.Oval(0, 4, 140, 66), "A4E4DC", sand.Shade(0.4), 7);
        // The scope has moved the origin to the castle's foot, so cell positions from here on
        // count from its middle.
        g.Turned(0, 0, sand, [(112, 0), (100, 10)], 1.6, smooth: false);
        void Turret(double tx, double ty, double foot, double high, double radius)
        {
            g.Turned(tx, ty, sand,
                [(radius + 4, foot), (radius - 2, high - 16), (radius + 3, high - 14), (radius + 3, high)], 1.8, smooth: false,
                inside: sand.Shade(0.4));
            Spot top = Iso.At(tx, ty, high);
            for (int i = -1; i <= 1; i++)
            {
                // The middle battlement sits 5 units lower than its neighbours, which makes the
                // three follow the near curve of the round rim.
                g.Inked(Shape.Box(top.X + (i * radius * 0.8) - 5, top.Y - 8 + (i == 0 ? 11 : 6), 10, 11, 1), sand.Top, 1.4);
            }

            g.Fill(Strokes.Arch(top.X, top.Y + 46, 10, 17), sand.Deep);
        }

        g.Box(-2, -2, 8, 2, 2, 50, sand, edge: 0.2, top: 2, line: 1.8);
        // The keep stands on the block, whose top is at 50, and is painted before the three corner
        // turrets because they are nearer. The far corner at (-2, -2) has no turret.
        Turret(0, 0, 50, 130, 27);
        Turret(-2, 2, 8, 78, 19);
        Turret(2, -2, 8, 78, 19);
        Turret(2, 2, 8, 70, 19);
        g.Rod(Shape.Line(0, -130, 0, -180), Strokes.Cream, 2);
        g.Inked(Shape.Line(2, -180, 38, -170, 2, -158).Close(), Palette.Coral, 1.6);
        g.Turned(-1, 7, "5CB0E0", [(16, 0), (21, 34)], smooth: false, inside: sand);
    }

    /// <summary>A net for ball games that runs along x.</summary>
    public static void Net(Easel g, double from, double to, double y)
    {
        g.Footing(from, y, 22);
        g.Footing(to, y, 22);
        using Easel.Held plane = g.OnWall(Facade.AlongX(y), from);
        // One cell along a wall is 20 drawing units.
        double wide = (to - from) * 20;
        // The box reaches from -260 to -150, where the two white cords run, and so stays within
        // the height that Mesh can fill.
        Mesh(g, Shape.Box(0, -260, wide, 110), wide, "6C7498");
        g.Rod(Shape.Line(0, -260, wide, -260).Add(Shape.Line(0, -150, wide, -150)), Palette.White, 7);
        g.Rod(Shape.Line(0, 0, 0, -280).Add(Shape.Line(wide, 0, wide, -280)), Palette.Coral, 10);
    }

    /// <summary>The lifeguard's cabin on stilts, 9 x 9 cells.</summary>
    public static void Tower(Easel g, double x, double y)
    {
        const double Floor = 190;
        Tint red = "EE6C5C";
        Tint white = Strokes.Cream;
        g.Blur(Iso.Area(x, y, x + 13, y + 9), "A8804C", 8, 0.35);
        foreach (var (dx, dy) in (ReadOnlySpan<(double, double)>)[(0.5, 0.5), (8.5, 0.5), (0.5, 8.5), (8.5, 8.5)])
        {
            g.Rod(Iso.At(x + dx, y + dy), Iso.At(x + dx, y + dy, Floor), white, 14);
        }

        g.Rod(Iso.At(x + 0.5, y + 8.5, 20), Iso.At(x + 8.5, y + 8.5, Floor - 20), white, 7);
        g.Rod(Iso.At(x + 8.5, y + 8.5, 20), Iso.At(x + 0.5, y + 8.5, Floor - 20), white, 7);
        g.Box(x - 0.5, y - 0.5, Floor - 14, x + 9.5, y + 9.5, Floor, Strokes.Timber, edge: 0.1, top: 2);
        // The cabin takes 6 of the 9 cells along x, which leaves the rest of the floor as a
        // balcony.
        g.Box(x, y, Floor, x + 6, y + 9, Floor + 280, white, edge: 0.05, top: 0);
        foreach (var (face, from, to) in new[] { (Facade.AlongX(y + 9), x, x + 6), (Facade.AlongY(x + 6), y, y + 9) })
        {
            // Bands 35 high at every 70 give four red and four white stripes over the 280 of the
            // wall.
            for (double z = Floor; z < Floor + 280; z += 70)
            {
                g.Fill(face.Panel(from + 0.05, z, to - 0.05, z + 35), face.Tone(red));
            }
        }

        g.Glass(x + 6.05, y + 1, Floor + 120, y + 8, Floor + 230, white);
        using (g.OnWall(Facade.AlongX(y + 9), x + 3, up: Floor + 150))
        {
            g.Lifebuoy(32, Palette.Honey);
        }

        g.HippedRoof((x - 1, y - 1, x + 8, y + 10), Floor + 280, 110, red);
        // Taking Floor / 20 = 9.5 cells off both x and y moves the railing 190 units up the
        // picture, to the level of the floor. It begins at y + 4.6 and so leaves the ladder's end
        // of the balcony open.
        g.Railing(new(x + 9.2 - (Floor / 20), y + 4.6 - (Floor / 20)),
            new(x + 9.2 - (Floor / 20), y + 9.2 - (Floor / 20)), white, high: 80);
        // Six rungs, from t = 0.1 to 0.9, climb towards the cabin as they rise. The rails drawn
        // after them go on for 30 units above the floor.
        for (double t = 0.1; t < 1; t += 0.16)
        {
            g.Rod(Iso.At(x + 11.5 - (t * 2), y + 0.6, t * Floor), Iso.At(x + 11.5 - (t * 2), y + 3.8, t * Floor), Strokes.Timber, 6);
        }

        g.Rod(Iso.At(x + 11.5, y + 0.6), Iso.At(x + 9.3, y + 0.6, Floor + 30), white, 7);
        g.Rod(Iso.At(x + 11.5, y + 3.8), Iso.At(x + 9.3, y + 3.8, Floor + 30), white, 7);
    }

    public static void Surfboard(Easel g, double x, double y, Tint paint)
    {
        g.Footing(x, y, 30);
        using Easel.Held here = g.Standing(x, y);
        g.Rounded(new Shape().From(-18, 0).Bend(-40, -110, -26, -210, 0, -256).Bend(26, -210, 40, -110, 18, 0).Close(), -30, 30, paint);
        g.Stroke(Shape.Line(0, -6, 0, -240), Strokes.Cream, 8);
        g.Bloom(0, -150, 17, Palette.White);
    }

    /// <summary>The fisher's net hung out to dry, and his barrel.</summary>
    public static void Catch(Easel g, double x, double y)
    {
        using (g.OnWall(Facade.AlongY(x - 2), y + 8))
        {
            Mesh(g, new Shape().From(0, -210).Bend(50, -170, 110, -170, 170, -210).To(170, -70).Bend(110, -10, 50, -30, 0, -60).Close(),
                170, "4C7C8C");
            g.Rod(Shape.Line(0, 0, 0, -230).Add(Shape.Line(170, 0, 170, -230)), Strokes.Timber, 8);
            g.Display(Ware.Fish, 14, 156, -110);
        }

        g.Footing(x + 2, y, 40);
        g.Turned(x + 2, y, Strokes.Timber, [(28, 0), (34, 38), (28, 76)], inside: "8CC4DE");
        // The bird is raised by 76, the height at which the barrel's profile ends.
        g.Bird(x + 2, y, Palette.White, up: 76);
    }

    private static void Mesh(Easel g, Shape net, double wide, Tint cord)
    {
        using Easel.Held inside = g.Clip(net);
        // Each step draws two crossing diagonals that run 270 across and 270 up. Starting at -270
        // lets the first ones reach the net's left edge. A net must therefore lie between 0 and
        // -270 in height and between 0 and wide across, or parts of it stay empty; the clip cuts
        // away the rest.
        for (double a = -270; a < wide; a += 22)
        {
            g.Stroke(Shape.Line(a, 0, a + 270, -270).Add(Shape.Line(a, -270, a + 270, 0)), cord, 1.8, 0.85);
        }
    }
}
