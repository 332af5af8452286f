/*
 * Paints the fortress court as one scene and also supplies the colours, shield and awnings that
 * its fixtures and other callers use. Draw lays the ground first, then adds the houses and woods
 * beyond the walls, paints the ramparts and gate over them, and hands towers and flagpoles to the
 * scenery as callbacks with a place. Ramparts and gate share the plane at WallAt, and small steps
 * forward from it keep bunting, banners and gate in layers. Positions are in cells, heights in
 * pixels.
 */
using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>Defender Day: a fair in the court of the old fortress, whose walls are hung with banners.</summary>
internal static class DefenderPicture
{
    /// <summary>
    /// Two rectangles that meet at y = 22. The rear one starts at x = 9, where the awning starts
    /// too, which leaves the corner by the wall out.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((0, 22, 141, 163), (9, 0, 141, 22));

    public static readonly Tint Red = "E0584C";
    public static readonly Tint Blue = "4C84C4";
    /// <summary>
    /// Must stay below Red and Blue: static fields are set in the order they are written, and this
    /// array copies their values. Flagpole colours also rely on Red at 0 and Blue at 2.
    /// </summary>
    public static readonly Tint[] Colours = [Red, Strokes.Cream, Blue, Palette.Butter];

    /// <summary>
    /// Rampart fills this height with ten rows of stones 34 high, so a new value needs a matching
    /// number of rows.
    /// </summary>
    private const double WallHigh = 340;
    private const double WallAt = -5;

    /// <summary>Cells that one piece of the awning covers; the game lays four of them in a row.</summary>
    private const double AwningPiece = 27.6;

    private static readonly Tint brick = "E8B094";
    private static readonly Tint masonry = "EED4B0";
    private static readonly Spot[] towers = [new(-3, 4), new(-11, 85), new(-11, 125), new(72, -12), new(140, -12)];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Lawn();
        s.Bare.And(Plot.Of((-22, -22, 158, 180)));

        // A trunk here would seem to grow out of a flagpole.
        s.Bare.And(Plot.Of((-32, -8, -22, 6)));
        Court(g);
        new ShopHouse(-62, 34, -34, 62, "FBE6BC", "E8866A") { Storeys = 1, Ridge = 240 }.AddTo(s);
        new ShopHouse(16, -62, 44, -36, "D4E8F2", "6F9FD0") { Storeys = 1, Ridge = 240 }.AddTo(s);
        s.Woods("fortress");
        // The houses and the wood lie beyond the walls and are added before this call. The
        // ramparts are painted straight onto the easel after it, so they cover what stands behind
        // them.
        s.Finish(WallAt, WallAt);
        Rampart(g, Facade.AlongY(WallAt), 190);
        Rampart(g, Facade.AlongX(WallAt), 170);
        Gate(g);
        // Beds along the foot of the wall, broken between 80 and 134 to leave the gate at 107
        // free.
        foreach (var (from, to) in (ReadOnlySpan<(double, double)>)[(14, 80), (134, 180)])
        {
            g.RaisedBed(Planting.Oblong(WallAt + 0.4, from, -0.4, to, 1.6), [Planting.Warm[1]], high: 14);
        }

        foreach (Spot tower in towers)
        {
            s.Stand(tower.X, tower.Y, 1100, 300, () => Tower(g, tower));
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-1.4, 24), (-1.4, 35), (-1.4, 72), (-1.4, 79), (-1.4, 138), (-1.4, 152)])
        {
            // An even y picks index 0, red, and an odd one index 2, blue: the pole at 24 is red
            // and the one at 35 blue.
            s.Stand(x + 8, y + 8, 800, 240, () => Flagpole(g, x, y, Colours[(int)y % 2 * 2]));
        }

        s.Stand(12, 24, 400, 200, () => g.Balloons(Iso.At(7, 20, 30), high: 220));
        g.RaisedBed(Planting.Oblong(143, 0, 156, 166, 5), Planting.Warm);
        g.RaisedBed(Planting.Oblong(0, 165, 140, 178, 5), Planting.Warm);
        s.Finish();
    }

    /// <summary>One piece of the narrow awning over the back row of stalls.</summary>
    public static void Awning(Easel g) => Stripes(g, 9, 9 + AwningPiece, count: 12);

    /// <summary>
    /// Five stripes over 11.5 cells give the same 2.3 cells a stripe as twelve over AwningPiece.
    /// Twelve is even, so a piece starts blue and ends cream, and the next can follow without two
    /// alike side by side.
    /// </summary>
    public static void AwningEnd(Easel g)
    {
        using Easel.Held level = g.Shift(new Spot(0, -10));
        Stripes(g, 118.5, 130, count: 5);
    }

    /// <summary>A shield with a star, around a point.</summary>
    public static void Shield(Easel g, Spot middle, double size, Tint field)
    {
        using Easel.Held here = g.Standing(middle, size / 50);
        // Drawn in units for size 50, from 56 above the middle to 58 below it; the scale above
        // does the rest. Size is thus a little less than half the height: 74 gives about 169
        // pixels.
        Shape shield = new Shape().From(0, -56).Bend(16, -44, 30, -44, 44, -46).Bend(48, 10, 30, 40, 0, 58)
            .Bend(-30, 40, -48, 10, -44, -46).Bend(-30, -44, -16, -44, 0, -56).Close();
        g.Rounded(shield, -44, 44, field);
        g.Rod(shield, Palette.Butter, 5);
        g.Inked(Shape.Star(0, -2, 28), Palette.Butter, 1.8);
    }

    private static void Stripes(Easel g, double from, double to, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Both edges come from the same fraction of the whole and not from a running sum, so
            // neighbouring stripes share an edge exactly.
            double x0 = from + ((to - from) * i / count);
            double x1 = from + ((to - from) * (i + 1) / count);
            Tint cloth = i % 2 == 0 ? Blue : Strokes.Cream;
            Spot left = Iso.At(x0, 12, 322);
            Spot right = Iso.At(x1, 12, 322);
            g.Draw(Shape.Polygon(Iso.At(x0, 6.6, 364), Iso.At(x1, 6.6, 364), right, left), cloth.Top, Blue.Ink, 1.6);
            // The scalloped front edge. Its control points are 36 down, so the cloth hangs 27
            // pixels at its lowest.
            g.Draw(new Shape()
                .From(left.X, left.Y).To(right.X, right.Y).Bend(right.X, right.Y + 36, left.X, left.Y + 36, left.X, left.Y).Close(),
                cloth, Blue.Ink, 1.8);
        }

        g.Rod(Iso.At(from, 6.6, 364), Iso.At(to, 6.6, 364), Red, 8);
    }

    private static void Court(Easel g)
    {
        g.Setts(Plot.Of((-6, -6, 158, 180)), "F3E4C8", length: 6, width: 4, round: 3);
        g.Boards(Plot.Of((8, 2, 134, 30)), "E8BC84", alongX: true, width: 2, rim: 8);
        // Two paths that cross around (115, 107), where the larger paving pattern's smaller star
        // is laid later. The first path is centred on y = 107, in line with the gate.
        g.Setts(Plot.Of((-6, 99, 158, 115), (108, 31, 122, 180)), "C4BCD0", length: 2.6, width: 2, round: 12);
        foreach (var (x0, y0, x1, y1) in (ReadOnlySpan<(double, double, double, double)>)
            [(6, 120, 50, 158), (56, 120, 103, 158), (126, 36, 140, 94), (126, 120, 140, 158), (3, 76, 22, 95), (54, 74, 103, 95)])
        {
            Shape green = Iso.Area(x0, y0, x1, y1, 4);
            // The dark line is 24 wide and the cream one over it 18, so 3 pixels of dark stone
            // show along its outer side.
            g.Stroke(green, Strokes.Stone.Deep, 24);
            g.Draw(green, "A8D47C", Strokes.Cream, 18);
            // Mown stripes cover 3 of every 6 cells and may run past the lawn: from 126 the third
            // spans 138 to 141, though the lawn ends at 140. The clip trims it and keeps the
            // border clean.
            using (g.Clip(Iso.Area(x0 + 0.5, y0 + 0.5, x1 - 0.5, y1 - 0.5, 3.6)))
            {
                for (double x = x0; x < x1; x += 6)
                {
                    g.Fill(Iso.Area(x, y0, x + 3, y1), "C4E494", 0.6);
                }
            }

            foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(x0 + 5, y0 + 5), (x1 - 5, y1 - 5), (x1 - 5, y0 + 5), (x0 + 5, y1 - 5)])
            {
                // The parity of x + y picks the colour. On the lawn from (56, 120) to (103, 158)
                // the corner at 61 + 125 is even and red, and the one at 98 + 125 is odd and
                // butter.
                g.Daisies(x, y, 3.2, (int)(x + y) % 2 == 0 ? Red : Palette.Butter);
            }
        }

        g.Draughts(16, 127, "7C9CC8", Red);
        g.Blanket(78, 84, Red);
        g.Blanket(76, 134, Blue);
        Star(g, 115, 107, 13);
        Star(g, 38, 66, 18);
        Carpet(g, 8, 49, 25, 59);

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(66, 43), (82, 63), (98, 43)])
        {
            Tint wool = y > 50 ? Blue.Light(0.3) : Red.Light(0.25);
            g.Mat(x, y, 10.5, wool, r => g.Fill(Shape.Star(0, 0, r), wool));
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(16, 68), (26, 38), (46, 40), (36, 90), (60, 62), (70, 106), (20, 108)])
        {
            g.Fallen(x, y, 10, Red, Blue, Palette.Butter);
        }

        g.Flock(44, 92, Palette.White);
        g.Flock(38, 38, "B4B8D0");
    }

    /// <summary>A golden star of stone in a round field; the radius is in cells.</summary>
    private static void Star(Easel g, double x, double y, double radius)
    {
        g.Rings(new Spot(x, y), radius, 1.5, Strokes.Cream, Blue.Light(0.3), brick, Strokes.Cream);
        using Easel.Held flat = g.OnGround(x, y);
        // Twenty pixels to a cell, less 118 for the surrounding rings: radius 13 gives 142. A
        // radius under 5.9 would turn it negative.
        double far = (radius * 20) - 118;
        g.Fill(Shape.Oval(0, 0, far, far), Blue.Light(0.35));
        g.Canvas.RotateDegrees(-45);
        for (int ray = 0; ray < 5; ray++)
        {
            // A ray is two triangles that share a spine, one light and one dark, to look raised.
            // Their inner corners lie about 36 degrees off the spine, half the turn of 72, so
            // neighbouring rays meet there.
            g.Inked(Shape.Line(0, 0, 0, -far * 0.95, -far * 0.23, -far * 0.32).Close(), Palette.Butter.Light(0.3));
            g.Inked(Shape.Line(0, 0, 0, -far * 0.95, far * 0.23, -far * 0.32).Close(), Palette.Honey);
            g.Canvas.RotateDegrees(72);
        }
    }

    private static void Carpet(Easel g, double x0, double y0, double x1, double y1)
    {
        g.Inked(Iso.Area(x0, y0, x1, y1), Red);
        g.Stroke(Iso.Area(x0 + 0.8, y0 + 0.8, x1 - 0.8, y1 - 0.8), Palette.Butter, 6);
        // Starts 5 cells in and stops 3 before the end: a carpet from 8 to 25 gets stars at 13 and
        // 19.
        for (double x = x0 + 5; x < x1 - 3; x += 6)
        {
            using Easel.Held flat = g.OnGround(x, (y0 + y1) / 2);
            g.Fill(Shape.Star(0, 0, 40), Palette.Butter);
        }
    }

    private static void Rampart(Easel g, Facade face, double to)
    {
        Tint stone = face.Tone(masonry);
        // A level strip at height up, reaching deep cells back from the wall's face. A negative
        // depth comes forward instead, which the ground shadow uses.
        Shape Across(double from, double until, double up, double deep) =>
            Shape.Polygon(face.At(from, 0, up), face.At(until, 0, up), face.At(until, -deep, up), face.At(from, -deep, up));
        g.Blur(Across(WallAt, to, 0, -4), Strokes.Shadow, 8, 0.26);
        g.Inked(Across(WallAt, to, WallHigh, 2), masonry.Top);
        // Battlements 3.6 cells wide with gaps of 2.4. Their side, top and front are painted in
        // that order, so the front covers the seams.
        for (double a = WallAt; a < to; a += 6)
        {
            g.Inked(Shape.Polygon(face.At(a + 3.6, 0, WallHigh), face.At(a + 3.6, -2, WallHigh), face.At(a + 3.6, -2, WallHigh + 52),
                face.At(a + 3.6, 0, WallHigh + 52)), masonry.Shade(0.5));
            g.Inked(Across(a, a + 3.6, WallHigh + 52, 2), masonry.Top);
            g.Inked(face.Panel(a, WallHigh, a + 3.6, WallHigh + 52), stone);
        }

        g.Inked(face.Panel(WallAt, 0, to, WallHigh), stone);
        var scatter = new Pick("rampart");
        for (int row = 0; row < 10; row++)
        {
            // Odd rows start half a stone later. The plain panel painted before the stones shows
            // in the gap this leaves at the wall's start.
            for (double a = WallAt + (row % 2 * 1.8); a < to; a += 3.6)
            {
                // The two lowest rows may be shaded twice as deeply as the rest, which darkens the
                // foot of the wall.
                g.Draw(face.Panel(a, row * 34, a + 3.6, (row * 34) + 34),
                    stone.Shade(scatter.Between(0, row < 2 ? 0.7 : 0.35)), stone.Deep, 1.6);
            }
        }

        for (double a = 17; a < to; a += 13)
        {
            // A length of bunting ends where the next begins, behind a banner: bunting is 0.2
            // ahead of the wall and banners 0.3.
            g.Bunting(face.At(a, 0.2, WallHigh - 8), face.At(a + 13, 0.2, WallHigh - 8), Colours, sag: 30);
            using Easel.Held wall = g.OnWall(face, a, up: WallHigh - 8, ahead: 0.3);
            Tint cloth = (int)a % 2 == 0 ? Blue : Red;
            g.Rounded(Shape.Line(-38, 0, 38, 0, 38, 220, 0, 186, -38, 220).Close(), -38, 38, cloth);
            g.Stroke(Shape.Line(-29, 8, -29, 200, 0, 174, 29, 200, 29, 8), Palette.Butter, 3);
            g.Inked(Shape.Star(0, 110, 23), Palette.Butter, 1.6);
            g.Rod(Shape.Line(-46, 0, 46, 0), Palette.Honey, 7);
        }
    }

    private static void Gate(Easel g)
    {
        using Easel.Held wall = g.OnWall(Facade.AlongY(WallAt), 107, ahead: 0.4);
        // Painted after the rampart and 0.4 ahead of it. The block spans 22 cells, 96 to 118, and
        // hides the stones there and the banner at 108.
        g.Inked(Shape.Box(-220, -430, 440, 430), masonry.Right);
        g.Rod(Strokes.Arch(0, 0, 270, 350), Strokes.Cream, 26);
        g.Inked(Strokes.Arch(0, 0, 250, 338), "B87848");
        using (g.Clip(Strokes.Arch(0, 0, 250, 338)))
        {
            // The step of 31.25 has an exact binary value, so x reaches 0 precisely and the middle
            // seam gets its heavier line. A step such as 31.2 would miss the test.
            for (double x = -125; x < 125; x += 31.25)
            {
                g.Stroke(Shape.Line(x, 0, x, -340), "7A4A28", x == 0 ? 5 : 2);
            }

            g.Rod(Shape.Line(-130, -70, 130, -70).Add(Shape.Line(-130, -200, 130, -200)), Strokes.Iron, 12);
        }

        Shield(g, new Spot(0, -392), 54, Red);
    }

    private static void Tower(Easel g, Spot cell)
    {
        const double Radius = 190;
        var (x, y) = (cell.X, cell.Y);
        g.Footing(x, y, Radius + 40);
        Shape shaft = g.Turned(x, y, masonry, [(Radius + 12, 0), (Radius, 50), (Radius, 470)], 2.6, smooth: false);
        using (g.Clip(shaft))
        using (g.Standing(x, y))
        {
            // Fourteen courses of 36 pixels reach 504, more than the shaft's 470, and the clip
            // cuts the surplus. Turns run over the front half of the round, with odd courses
            // shifted by half a stone.
            for (int row = 0; row < 14; row++)
            {
                for (double turn = row % 2 * 0.2; turn < Math.PI; turn += 0.4)
                {
                    Spot At(double angle) => new(Math.Cos(angle) * Radius, (Math.Sin(angle) * Radius / 2) - (row * 36));
                    g.Stroke(Shape.Line(At(turn).X, At(turn).Y - 36, At(turn).X, At(turn).Y, At(turn + 0.4).X, At(turn + 0.4).Y),
                        masonry.Deep, 1.8, 0.8);
                }
            }

            g.Rod(Strokes.Arch(0, -190, 50, 110), Strokes.Cream, 10);
            g.Inked(Strokes.Arch(0, -192, 42, 104), "54608C");
            Shield(g, new Spot(0, -70), 58, Blue);
        }

        // The cornice starts at 450, below the shaft's top at 470, and so covers its rim and the
        // cut joints.
        g.Turned(x, y, Strokes.Cream, [(Radius, 450), (Radius + 24, 476), (Radius + 24, 500)], smooth: false);
        using Easel.Held roof = g.Standing(x, y, up: 500);
        for (int i = 0; i < 8; i++)
        {
            // A point on the front half of the eaves, from the left at gore 0 to the right at gore
            // 8. The eaves reach 20 pixels past the cornice.
            Spot Rim(double gore) => new(-Math.Cos(gore * Math.PI / 8) * (Radius + 44), Math.Sin(gore * Math.PI / 8) * (Radius + 44) / 2);
            // The extra point at i + 0.5 rounds the lower edge of the segment. Shade grows from 0
            // to 0.42, so the cone darkens toward the right.
            g.Draw(Shape.Polygon(new Spot(0, -330), Rim(i), Rim(i + 0.5), Rim(i + 1)),
                (i % 2 == 0 ? Red : Red.Light(0.2)).Shade(i * 0.06), Red.Ink, 2.2);
        }

        g.Ball(new Spot(0, -334), 14, Palette.Butter);
    }

    private static void Flagpole(Easel g, double x, double y, Tint cloth)
    {
        g.Turned(x, y, Strokes.Stone, [(22, 0), (20, 26), (10, 36)], smooth: false);
        using Easel.Held here = g.Standing(x, y);
        g.Rod(Shape.Line(0, -34, 0, -500), Strokes.Cream, 8);
        g.Ball(new Spot(0, -506), 10, Palette.Butter);
        Shape flag = new Shape()
            .From(6, -490).Bend(50, -516, 90, -456, 150, -484).To(122, -440).To(150, -396).Bend(90, -368, 50, -428, 6, -402).Close();
        // Lighter at 0.3 and darker at 0.7 of the flag's length, near the crest and dip of its
        // outline, which makes the cloth seem to wave.
        g.Draw(flag, Fade.Across(6, 150, (0, cloth, 1), (0.3, cloth.Top, 1), (0.7, cloth.Right, 1), (1, cloth, 1)), cloth.Ink, 2.4);
        g.Inked(Shape.Star(60, -446, 25), Palette.Butter, 1.6);
    }
}
