/*
 * Paints a club as an open hall set into an outdoor scene, and offers two overhead layers that the
 * main drawing doesn't call. Draw works on one easel in layers: grounds and growth, a first
 * Finish, then floor, walls, stage and spots of light, and a second Finish before the daylight.
 * The hall therefore lies over what the first Finish has put down, and moving a call changes what
 * covers what. Positions are fixed numbers on one floor grid, so hall, walls, stage, truss and
 * walkable area have to be moved together.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>The club: a lounge, a bar, a floor to dance on, and a stage with a curtain.</summary>
internal static class ClubPicture
{
    /// <summary>
    /// The rectangle that reaches x = 28 follows the bulge of the stage, whose front comes to x =
    /// 29 at y = 149.
    /// </summary>
    public static readonly Plot Walk = Plot.Of(
        (23, 0, 96, 56), (28, 64, 87, 206), (88, 56, 139, 95), (87, 104, 113, 113), (97, 100, 113, 104), (113, 95, 147, 155), (88, 117, 113, 155), (0, 110, 13, 189), (11, 134, 28, 164));

    private static readonly Tint violet = "8F84C4";
    /// <summary>
    /// The main room and the stage recess overlap between x = 22 and 24, so no gap opens between
    /// them.
    /// </summary>
    private static readonly Plot hall = Plot.Of((22, -40, 148, 207), (0, 110, 24, 189));

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        g.Pave(Plot.Of((-14, 96, 0, 222), (-14, 188, 24, 222), (-14, 207, 170, 222), (148, -60, 170, 222)), Grounds.Slab, 6);
        s.Bare.And(hall).And(Plot.Of((-16, 90, 24, 224), (-16, 205, 172, 224), (146, -60, 172, 224), (2, -60, 24, 112)));
        s.Grow("club", 80);
        // This has to come before Floor and Walls, which paint over the ground inside the hall.
        s.Finish(22, 0);
        Floor(g);
        Walls(g);
        Stage(g);
        Lights(g);
        s.Finish();
        s.Daylight(0.7);
    }

    /// <summary>A bridge of steel with lamps over the front of the stage.</summary>
    public static void Truss(Easel g)
    {
        Tint steel = "C9CEDC";
        // Draws two chords and a zigzag between them. Each bar is stroked twice, wide in ink and
        // then narrower in steel, and the ink left at the sides forms its outline.
        void Beam(double x, double y0, double y1, double low, double high)
        {
            var face = Facade.AlongY(x);
            foreach (double z in (ReadOnlySpan<double>)[low, high])
            {
                g.Stroke(face.Line(y0, z, y1, z), steel.Ink, 10);
                g.Stroke(face.Line(y0, z, y1, z), steel, 6);
            }

            bool up = true;
            // Flipping up makes each brace start where the last one ended. From 111 to 188.5 there
            // are 31 braces of 2.5, and the 0.1 lets the last one in although it ends right at y1.
            for (double y = y0; y + 2.5 <= y1 + 0.1; y += 2.5, up = !up)
            {
                g.Stroke(face.Line(y, up ? low : high, y + 2.5, up ? high : low), steel.Ink, 6.4);
                g.Stroke(face.Line(y, up ? low : high, y + 2.5, up ? high : low), steel.Top, 3.6);
            }
        }

        void Post(double y)
        {
            var face = Facade.AlongY(14.5);
            foreach (double side in (ReadOnlySpan<double>)[0, 1.8])
            {
                g.Stroke(face.Line(y + side, 0, y + side, 470), steel.Ink, 9);
                g.Stroke(face.Line(y + side, 0, y + side, 470), steel, 5.4);
            }

            for (double z = 10; z < 450; z += 36)
            {
                g.Stroke(face.Line(y, z, y + 1.8, z + 36), steel.Ink, 5);
                g.Stroke(face.Line(y, z, y + 1.8, z + 36), steel.Top, 2.6);
            }
        }

        // The far post goes before the beam and the near one after the lamps, so that each covers
        // what is behind it. The near post's second leg stands at 186.7 + 1.8 = 188.5, the end of
        // the beam.
        Post(111);
        Beam(14.5, 111, 188.5, 436, 470);
        Tint[] colours = [Palette.Rose, Palette.Butter, "8FD0F0", Palette.Mint, Palette.Lilac];
        for (int i = 0; i < 9; i++)
        {
            // Nine lamps share five colours, so the sixth starts again with the first.
            Tint light = colours[i % colours.Length];
            Spot p = Iso.At(14.5, 118 + i * 8, 430);
            Shape beam = Shape.Line(p.X - 16, p.Y + 26, p.X + 12, p.Y + 30, p.X + 34 - 70, p.Y + 320, p.X - 150, p.Y + 290).Close();
            // The cone of light is painted before the housing and the lens, which then cover its
            // upper end.
            g.Fill(beam, Fade.Along(p.X, p.Y + 26, p.X - 60, p.Y + 300, (0, light, 0.32), (1, light, 0)));
            g.Draw(Shape.Box(p.X - 17, p.Y - 4, 32, 30, 8), "5B5A6B", "3A3948", 2.4);
            g.Draw(Shape.Oval(p.X - 2, p.Y + 27, 16, 7), light.Top, light.Ink, 2);
        }

        Post(186.7);
    }

    /// <summary>A ball of mirrors and lamps on long cords.</summary>
    public static void Pendants(Easel g)
    {
        // The last value picks the form: 0 is the ball of mirrors, the others are lamps that
        // differ in the colour of their shade.
        foreach (var (x, y, up, kind) in (ReadOnlySpan<(double, double, double, int)>)[(40, 22, 340, 1), (62, 30, 350, 0), (60, 8, 340, 2), (74, 38, 340, 3)])
        {
            Spot p = Iso.At(x, y, up);
            g.Stroke(Shape.Line(p.X, p.Y, p.X, p.Y - 900), "4C4A66", 3);
            if (kind == 0)
            {
                g.Ball(p, 40, "C9D6E8", 2.6);
                // The tiles reach 45 to each side of the middle, beyond the ball, so they need the
                // clip. Its radius of 39 spares the outline of the ball at 40.
                using (g.Clip(Shape.Oval(p.X, p.Y, 39, 39)))
                {
                    for (int row = -4; row < 5; row++)
                    {
                        for (int column = -5; column < 6; column++)
                        {
                            // A remainder in C# keeps the sign of the left side, so negative cases
                            // are listed as well. Row -1, column 0 gives -3 and turns blue; row 0,
                            // column -1 gives -5, which isn't listed and falls to the pale
                            // default.
                            Tint glass = ((row * 3 + column * 5) % 7) switch { 0 => "FFFFFF", 1 or -1 => Palette.Rose, 3 or -3 => "8FD0F0", 5 => Palette.Butter, _ => "DDE6F2" };
                            g.Fill(Shape.Box(p.X + column * 9 - 4, p.Y + row * 9 - 4, 7.6, 7.6, 1), glass, 0.8);
                        }
                    }
                }

                continue;
            }

            Tint shade = kind switch { 1 => Palette.Rose, 2 => "8FD0F0", _ => Palette.Butter };
            g.Fill(Shape.Oval(p.X, p.Y + 24, 90, 60), Fade.Around(p.X, p.Y + 24, 90, 60, (0, "FFE9A0", 0.4), (1, "FFE9A0", 0)));
            g.Draw(new Shape().From(p.X - 12, p.Y - 30).To(p.X + 12, p.Y - 30).Bend(p.X + 18, p.Y - 6, p.X + 34, p.Y, p.X + 38, p.Y + 16).To(p.X - 38, p.Y + 16).Bend(p.X - 34, p.Y, p.X - 18, p.Y - 6, p.X - 12, p.Y - 30).Close(), Fade.Across(p.X - 38, p.X + 38, (0, shade.Top, 1), (1, shade.Right, 1)), shade.Ink, 2.4);
            g.Draw(Shape.Oval(p.X, p.Y + 17, 37, 10), "FFF3C4", shade.Ink, 2);
        }
    }

    private static void Floor(Easel g)
    {
        Shape shell = hall.ToShape();
        // Stroked before the checks, so that they cover its inner half and a rim of 6 stays
        // outside the hall.
        g.Stroke(shell, "5F5890", 12);
        g.Checks(hall, "A79CD4", "9A8FCA", 8);
        g.Carpet(24, 2, 95, 54, "C98BB4", "8F5C94");
        g.Carpet(89, 59, 138, 93, "7FA8CF", "56749F");
        g.Carpet(89, 119, 146, 153, "E0A48F", "A86A72");

        // the floor behind and around the bar
        g.Boards(Plot.Of((28, 68, 86, 128)), "C99A78", true, 2.6);
        g.Stroke(Grounds.Area(28, 68, 86, 128), "7A5566", 5);

        // squares that glow, to dance on
        Tint[] glow = [Palette.Rose, "8FD0F0", Palette.Butter, Palette.Mint, "C9A6EC"];
        // The dark base is 0.6 larger than the 42 by 56 field of squares on each side and shows
        // through the gaps between them.
        g.Fill(Grounds.Area(37.4, 139.4, 80.6, 196.6, 0.4), "5F5890");
        for (int i = 0; i < 6; i++)
        {
            for (int j = 0; j < 8; j++)
            {
                // The product bends the pattern of colours. Square i = 1, j = 2 gives 10 % 5 = 0,
                // the rose, while all squares with i = 2 or j = 3 give 4.
                Tint colour = glow[(i * 2 + j * 3 + i * j) % glow.Length];
                // Each square is drawn in by 0.2 on each side, which leaves joints of 0.4.
                Shape square = Grounds.Area(38 + i * 7 + 0.2, 140 + j * 7 + 0.2, 45 + i * 7 - 0.2, 147 + j * 7 - 0.2, 0.4);
                Spot p = Iso.At(41.5 + i * 7, 143.5 + j * 7);
                g.Fill(square, Fade.Around(p.X, p.Y, 150, 75, (0, colour.Light(0.6), 1), (1, colour.Mix(violet, 0.25), 1)));
                g.Stroke(square, "FFFFFF", 2, 0.55);
            }
        }
    }

    private static void Walls(Easel g)
    {
        const double High = 400;
        Tint paint = "8A7FC0";
        Tint panel = "6C62A4";
        var lounge = Facade.AlongY(22);
        g.Wall(lounge, -40, 110, High, paint, panel);
        var side = Facade.AlongX(110);
        // The short wall that turns the corner towards the stage is shaded, so that the two
        // directions can be told apart.
        g.Wall(side, 0, 22, High, paint.Shade(0.2), panel.Shade(0.2));
        Tint cap = "E9E2F6";
        // The cap follows the top of both walls as one L-shaped strip, 1 unit deep towards the
        // back, so it has to change with their ends.
        g.Draw(Shape.Polygon(Iso.At(22, -40, High), Iso.At(22, 110, High), Iso.At(0, 110, High), Iso.At(0, 109, High), Iso.At(21, 109, High), Iso.At(21, -40, High)), cap, "5F5890", 2.6);
        Neon(g, lounge, 34, 250);
        foreach (double y in (ReadOnlySpan<double>)[12, 60, 84, 102])
        {
            Spot p = lounge.At(y, 0.2, 250);
            // The halo goes on before the lamp, which would otherwise be veiled by it.
            g.Fill(Shape.Oval(p.X, p.Y, 110, 120), Fade.Around(p.X, p.Y, 110, 120, (0, "FFE0A0", 0.55), (1, "FFE0A0", 0)));
            g.Draw(lounge.Lay(new Shape().From(y - 1.1, 262).To(y + 1.1, 262).To(y + 0.6, 228).To(y - 0.6, 228).Close()), "FFE9B0", Palette.Honey.Ink, 2);
        }

        g.Shelf(lounge, 64, 80, 200, "bottles");
        g.Shelf(lounge, 64, 80, 150, "glasses");
        g.Shelf(lounge, 88, 100, 170, "bottles2");
    }

    /// <summary>A star and a note of glowing tubes.</summary>
    private static void Neon(Easel g, Facade face, double middle, double up)
    {
        // The star is built in the wall's own measures, where a unit across stands for about 20
        // units of height; hence the 4 across and 80 up for a round star. Lay then puts it on the
        // wall.
        var star = new Shape();
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 5 + Math.PI / 2);
            // Even points are tips and odd ones the notches between them. The first lies at 90
            // degrees, which is straight up here because height grows upwards on a wall.
            double far = i % 2 == 0 ? 1 : 0.45;
            _ = i == 0 ? star.From(middle + cos * far * 4, up + sin * far * 80) : star.To(middle + cos * far * 4, up + sin * far * 80);
        }

        Shape tube = face.Lay(star.Close());
        // A soft halo, a coloured tube and a thin pale core, laid on in this order, make the glow.
        g.Blur(tube, Palette.Rose, 16, 0.5);
        g.Stroke(tube, Palette.Rose, 10);
        g.Stroke(tube, "FFF1F4", 4);
        Shape note = face.Lay(new Shape().From(middle + 8.6, up - 40).To(middle + 8.6, up + 50).To(middle + 11.4, up + 62).To(middle + 11.4, up - 26)
            .Add(Shape.Oval(middle + 7.9, up - 44, 0.8, 13)).Add(Shape.Oval(middle + 10.7, up - 30, 0.8, 13)));
        g.Stroke(note, "6FC6E6", 10);
        g.Stroke(note, "F0FBFF", 4);
    }

    private static void Stage(Easel g)
    {
        // its front bends towards the dancers, just as far as one can walk
        Shape stage = Iso.Top(0, new Shape().From(0, 110.4).To(13, 110.4).Bend(14, 124, 29, 134, 29, 149).Bend(29, 164, 14, 175, 13, 189).To(0, 189).Close());
        // Repeats the outline of the stage 10 lower for its dark front edge. Both curves have to
        // be changed together, and this one painted first.
        g.Fill(Iso.Top(-10, new Shape().From(0, 110.4).To(13, 110.4).Bend(14, 124, 29, 134, 29, 149).Bend(29, 164, 14, 175, 13, 189).To(0, 189).Close()), "5F5890");
        g.Fill(stage, "E0B07C");
        // The clip cuts the planks to the curved front and keeps just the inner half of the yellow
        // border, 9 of its 18.
        using (g.Clip(stage))
        {
            for (double x = 0; x < 30; x += 2.4)
            {
                g.Trace("9A6638", 2, 0.5, x, 108, x, 190);
            }

            g.Stroke(stage, Palette.Butter, 18);
        }

        g.Stroke(stage, "8A5A34", 2.6);

        // the curtain along the back
        var wall = Facade.AlongY(0);
        Tint red = "D9687A";
        g.Fill(wall.Panel(110, 0, 189, 400), "6C3A58");
        // Each pass is one fold of 4 units, with its own fade from light to deep, which makes the
        // flat cloth look pleated.
        for (double y = 110; y < 188; y += 4)
        {
            double at = y;
            Spot left = wall.At(at + 4, 0, 0);
            Spot right = wall.At(at, 0, 0);
            g.Fill(wall.Lay(new Shape().From(at, 8).To(at, 392).To(at + 4, 392).To(at + 4, 8).Bend(at + 3, 0, at + 1, 0, at, 8).Close()), Fade.Across(left.X, right.X, (0, red.Top, 1), (0.5, red, 1), (1, red.Deep, 1)));
        }

        // Six swags of 13.1 at steps of 13.2 run from 110 to 189.1, as wide as the wall.
        for (double y = 110; y < 185; y += 13.2)
        {
            g.Draw(wall.Lay(new Shape().From(y, 396).To(y + 13.1, 396).To(y + 13.1, 346).Bend(y + 9, 316, y + 4, 316, y, 346).Close()), red.Light(0.15), red.Ink, 2.4);
            g.Stroke(wall.Lay(new Shape().From(y + 13.1, 346).Bend(y + 9, 316, y + 4, 316, y, 346)), Palette.Butter, 7);
        }

        // The rail goes on after folds and swags, because it hides their upper ends at 392 and
        // 396.
        g.Fill(wall.Panel(110, 392, 189, 404), Palette.Honey);
        g.Stroke(wall.Panel(110, 0, 189, 404), "5F3048", 2.6);
        foreach (double y in (ReadOnlySpan<double>)[112, 182])
        {
            g.Box(1.4, y, 0, 5.4, y + 5, 150, "55526E", 0.2, 4, 0, 2.6);
            // Height and radius of the two cones. The height radius is 20 times the width to look
            // round on the front: 1.7 across becomes 34 up, so the lower cone spans 16 to 84 and
            // the upper one 90 to 134.
            foreach (var (z, r) in (ReadOnlySpan<(double, double)>)[(50, 1.7), (112, 1.1)])
            {
                // The cones lie at 5.42 and 5.43, just in front of the box face at 5.4.
                g.Draw(Iso.Front(5.42, Shape.Oval(y + 2.5, z, r, r * 20)), "3F3D55", "2A283C", 2.4);
                g.Draw(Iso.Front(5.43, Shape.Oval(y + 2.5, z, r * 0.4, r * 8)), "8A88A6", "2A283C", 1.8);
            }
        }
    }

    /// <summary>Spots of coloured light on the floor.</summary>
    private static void Lights(Easel g)
    {
        var scatter = new Pick("spots");
        Tint[] colours = ["FFE9A0", Palette.Rose, "BFE4F7", "CFF0D8"];
        for (int i = 0; i < 46; i++)
        {
            // Each spot takes x, y and size from the scatter in this order, so an extra draw would
            // change the spots that follow.
            Spot p = Iso.At(scatter.Between(30, 140), scatter.Between(4, 200));
            double r = scatter.Between(16, 40);
            g.Fill(Shape.Oval(p.X, p.Y, r, r / 2), Fade.Around(p.X, p.Y, r, r / 2, (0, colours[i % 4], 0.5), (1, colours[i % 4], 0)));
        }
    }
}
