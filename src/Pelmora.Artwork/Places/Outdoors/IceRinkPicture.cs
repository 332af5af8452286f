/*
 * Paints the rink in two stages. First the flat things go straight on the canvas: lawn, deck, ice,
 * evening light and reflections, each over the one before. Then Barrier and Around hand everything
 * that stands up to the Scenery as callbacks, Woods fills the free ground, and the strings of
 * bulbs follow after Finish. The fields tree and lamps are shared by the light pools, the
 * reflections and the standing objects, so moving one there moves it in all of them.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>An ice rink in the blue hour of a winter's day, with a lit tree, stands, skates for hire and something warm to drink.</summary>
internal static class IceRinkPicture
{
    /// <summary>
    /// The cells 0 to 108 lie inside the ice, which runs from -2 to End.
    /// </summary>
    public static readonly Plot Walk = Plot.Of((0, 0, 108, 108));

    /// <summary>How far the ice reaches past the last cell.</summary>
    private const double End = 110.6;

    private static readonly Spot tree = new(-12, 42);
    private static readonly Spot[] lamps =
        [new(-5, 106), new(-5, 62), new(-5, 24), new(-5, -5), new(20, -5), new(52, -5), new(78, -5), new(106, -5)];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Lawn();
        Plot deck = Plot.Of((-9, -9, End + 9, End + 9));
        g.Trodden(Iso.Top(0, Shape.Curve(-60, -200, -34, -90, -24, -26, -40, 60, -34, 200)), 190);
        g.Boards(deck, "E8C498", alongX: false, width: 2.2, rim: 8);
        // Keeps the deck and a wide square around it free. This has to happen before Woods, which
        // asks Bare at each place where it might plant.
        s.Bare.And(deck).And(Plot.Of((-30, -30, 130, 130)));
        Ice(g);
        var dusk = new Nightfall("C8D4F8");
        // The pools are collected first and take effect in LightGround, so each must be added
        // before that call.
        Array.ForEach(lamps, lamp => dusk.Pool(lamp.X + 2, lamp.Y + 2, 17, "FFF4EC"));
        dusk.Pool(tree.X + 6, tree.Y + 2, 26, "FFE8B8");
        dusk.Pool(56, 56, 46, "FFFFFF");
        dusk.LightGround(g, s.View);
        // Comes after the ground light, which would otherwise be laid over the reflections too.
        Reflections(g);
        using Easel.Lit light = g.In("E8E8FC");
        Barrier(s);
        Around(s);
        s.Woods("rink");
        s.Finish();
        for (int i = 1; i < lamps.Length; i++)
        {
            // The gaps left without bulbs run past the fir (y 62 to 24), the skate shop (x 20 to
            // 52) and the cocoa kiosk (x 52 to 78).
            if (i is not (2 or 5 or 6))
            {
                g.Bulbs(Iso.At(lamps[i - 1].X, lamps[i - 1].Y, 334), Iso.At(lamps[i].X, lamps[i].Y, 334));
            }
        }
    }

    /// <summary>
    /// Filled as the ice and used as the clip for marks and reflections, so they all end at the
    /// same edge, where the boards begin.
    /// </summary>
    private static Shape Sheet => Iso.Area(-2, -2, End, End, 1);

    private static void Ice(Easel g)
    {
        g.Fill(Sheet, Fade.Along(0, 0, 0, 1500, (0, "E4F8FF", 1), (1, "B4E2F4", 1)));
        using Easel.Held inside = g.Clip(Sheet);
        foreach (var (from, wide) in (ReadOnlySpan<(double, double)>)[(16, 9), (29, 3), (62, 14), (81, 4), (108, 8)])
        {
            // A slanting gleam that moves 30 cells sideways on its way forward. It starts and ends
            // beyond the ice, and the clip trims it to the edge.
            g.Fill(Iso.Top(0, Shape.Line(from, -4, from + wide, -4, from + wide - 30, 114, from - 30, 114).Close()), "FFFFFF", 0.3);
        }

        using Easel.Held flat = g.OnGround(46, 46);
        g.Fill(Shape.Oval(0, 0, 430, 430), "8CCCF0", 0.45);
        g.Stroke(Shape.Oval(0, 0, 430, 430), "FFFFFF", 14, 0.9);
        g.Stroke(Shape.Oval(0, 0, 462, 462), "F29CB0", 16, 0.8);
        // From here to the end of the method everything is drawn in the ground frame around cell
        // (46, 46), which lays circles, flakes and traces flat.
        Snowflake(g, default, 380, "FFFFFF");
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 6);
            // Size alternates by two and colour by three, so large and small flakes each get all
            // three colours around the ring.
            Snowflake(g, new Spot(cos, sin) * (i % 2 == 0 ? 660 : 780),
                i % 2 == 0 ? 84 : 56, ((Tint[])["7CB8EC", "F2A8C4", "B8A0EC"])[i % 3]);
        }

        var scatter = new Pick("skates");
        for (int i = 0; i < 70; i++)
        {
            using Easel.Held here = g.Shift(new Spot(scatter.Between(-900, 1200), scatter.Between(-900, 1200)));
            // Turned after the shift, so each trace spins about its own spot and not about the
            // middle of the rink.
            g.Canvas.RotateDegrees(scatter.Next(360));
            Shape trace = i % 4 == 0 ? new Shape().From(-220, 0).Bend(260, 160, -60, 260, -40, 110)
                .Bend(-20, 0, 160, -20, 280, 30) : Shape.Curve(-200, 0, 0, scatter.Between(20, 70), 220, 0);
            // The darker copy lies 3 pixels off beneath the white line and makes it look cut into
            // the ice.
            g.Stroke(trace.Shift(3, 3), "84B8DC", 2.4, 0.4);
            g.Stroke(trace, "FFFFFF", 3, 0.8);
        }
    }

    private static void Snowflake(Easel g, Spot middle, double radius, Tint colour)
    {
        using Easel.Held here = g.Shift(middle);
        // The arm is built with length 1 and its points are then multiplied, so the line width
        // stays independent of the size: about 22 for radius 380, about 7.5 for 56.
        Shape arm = Shape.Line(0, 0, 1, 0).Add(Shape.Line(0.62, -0.2, 0.42, 0, 0.62, 0.2))
            .Add(Shape.Line(0.84, -0.14, 0.7, 0, 0.84, 0.14)).Map(p => p * radius);
        for (int i = 0; i < 6; i++)
        {
            // The turns add up. Six of them make a full circle, so the star below is drawn in the
            // starting position again.
            g.Canvas.RotateDegrees(60);
            g.Stroke(arm, colour, 5 + (radius / 22), 0.85);
        }

        g.Fill(Shape.Star(0, 0, radius * 0.3, points: 6, inner: 0.58), colour);
    }

    private static void Reflections(Easel g)
    {
        using Easel.Held inside = g.Clip(Sheet);
        using var faint = new SkiaSharp.SKPaint { Color = SkiaSharp.SKColors.Black.WithAlpha(70) };
        // Everything up to Restore is gathered in one layer and laid down at 70 of 255, about 27
        // percent. Overlapping parts therefore don't show through each other, as they would if
        // each were drawn faintly. Restore must match this call and come after the inner shift has
        // ended.
        g.Canvas.SaveLayer(faint);
        using (g.Shift(new Spot(0, 2 * Iso.At(tree.X, tree.Y).Y)))
        {
            // With the shift above, a height y becomes twice the foot's y minus y. The foot stays
            // in place, and a point 100 above it lands 100 below.
            g.Canvas.Scale(1, -1);
            LitFir(g, tree.X, tree.Y);
        }

        foreach (Facade face in (ReadOnlySpan<Facade>)[Facade.AlongX(-2), Facade.AlongY(-2)])
        {
            // Negative heights run downwards from the foot of the back boards. The bands repeat
            // Barrier's colours upside down: blue nearest the foot, coral furthest away. Change
            // them together.
            g.Fill(face.Panel(-2, -84, End, 0), "FFFFFF");
            g.Fill(face.Panel(-2, -92, End, -78), Palette.Coral);
            g.Fill(face.Panel(-2, -16, End, 0), Palette.Blue);
        }

        g.Canvas.Restore();

        // A lamp shows on the ice as a pale streak that widens and fades.
        foreach (Spot lamp in lamps)
        {
            Spot foot = Iso.At(lamp.X, lamp.Y);
            // 14 pixels wide at the foot and 40 wide 420 pixels lower. The lamps stand just off
            // the ice, so the clip cuts away the start of the streak.
            Shape streak = Shape.Line(-7, 0, 7, 0, 20, 420, -20, 420).Close().Shift(foot.X, foot.Y);
            g.Blur(streak, "FFFAEC", 14, 0.4);
        }
    }

    /// <summary>Boards around the ice, hung with wreaths at the back and low in front.</summary>
    private static void Barrier(Scenery s)
    {
        Easel g = s.G;
        void Wall(double x0, double y0, double x1, double y1, double high) => s.Build(x0, y0, x1, y1, high, () =>
        {
            // The longer side decides which way the piece runs, and so which face carries the blue
            // band and the wreath.
            bool alongX = x1 - x0 > y1 - y0;
            Facade face = alongX ? Facade.AlongX(y1) : Facade.AlongY(x1);
            g.Box(x0, y0, 0, x1, y1, high, "FFFBF2", edge: 0.05, top: 0);
            g.Fill(face.Panel(alongX ? x0 : y0, 1, alongX ? x1 : y1, 15), Palette.Blue);
            g.Box(x0 - 0.1, y0 - 0.1, high - 12, x1 + 0.1, y1 + 0.1, high, Palette.Coral, edge: 0.1, top: 2, depth: 0);
            // The snow stops 3 cells short of the end of each piece, so the coral cap shows
            // between one drift and the next.
            g.Box(
                x0, y0, high - 2, alongX ? x1 - 3 : x1, alongX ? y1 : y1 - 3, high + 9, Roofs.Snow, edge: 0.5, top: 8, line: 1.2, depth: 0);
            // Only the back boards, 90 high, have room for a wreath centred 46 up; the front ones
            // are 36.
            if (high > 60)
            {
                using Easel.Held wall = g.OnWall(face, alongX ? (x0 + x1) / 2 : (y0 + y1) / 2, up: 46);
                g.Rod(Shape.Oval(0, 0, 19, 19), Foliage.Dark, 10);
                // The corners are listed crosswise, so the outline crosses itself and gives the
                // two loops of a bow.
                g.Inked(Shape.Line(-13, 10, 13, 26, 13, 10, -13, 26).Close(), "E8504C", 1.4);
            }
        }, order: Math.Max(x1, y1) + 200);
        // Ten pieces of 11.26 cover exactly the 112.6 cells from -2 to End. If End changes, this
        // step must change with it, or the boards stop short of the corner or run past it.
        for (double a = -2; a < 108; a += 11.26)
        {
            Wall(-3, a, -2, a + 11.26, 90);
            Wall(a, -3, a + 11.26, -2, 90);
            Wall(a, End, a + 11.26, End + 1, 36);
            Wall(End, a, End + 1, a + 11.26, 36);
        }
    }

    private static void Around(Scenery s)
    {
        Easel g = s.G;
        s.Build(-26, 64, -9, 104, 400, () => Stands(g, 64, 104));
        s.Build(-26, -4, -9, 24, 400, () => Stands(g, -4, 24));
        s.Stand(tree.X, tree.Y, 900, 330, () => LitFir(g, tree.X, tree.Y));
        new ShopHouse(22, -30, 50, -11, "D9A070", "B85C50") { Ridge = 210, Left = [new("SKATES", "5C9CC8", Palette.Coral, Ware.Skates)] }
            .AddTo(s);
        new Kiosk(57, -18, 71, -9, new("COCOA", "C98A64", "E8604C", Ware.Cups)).AddTo(s);
        new Kiosk(84, -18, 98, -9, new("CAKES", "8CCBB8", "E8708C", Ware.Cakes)).AddTo(s);
        new ShopHouse(-12, -64, 22, -42, "FBE3C0", "5FA0B4") { Ridge = 240 }.AddTo(s);
        new ShopHouse(-70, 10, -46, 44, "F6D3CC", "7FB58A") { Ridge = 260 }.AddTo(s);
        new ShopHouse(-64, -56, -36, -32, "DCE8CE", Palette.Coral) { Ridge = 260 }.AddTo(s);
        s.Plant(-20, -18, 560, Foliage.Dark);
        s.Plant(2, -32, 500, Foliage.Green);
        s.Stand(7, -12, 260, 100, () =>
        {
            using Easel.Held large = g.Shrink(Iso.At(7, -12), 1.3);
            Snowman(g, 7, -12);
        });
        // Only the place given to Stand lies 20 cells further along both axes; the post itself is
        // painted at the lamp's own cell.
        Array.ForEach(lamps, lamp => s.Stand(lamp.X + 20, lamp.Y + 20, 1000, 140, () => g.LampPost(lamp.X, lamp.Y)));
    }

    /// <summary>Three rising rows of seats under a string of flags.</summary>
    private static void Stands(Easel g, double from, double to)
    {
        g.Blur(Iso.Area(-26, from, -7, to + 1.5), Strokes.Shadow, 6, 0.25);
        // Three posts: both ends and the middle, such as 64, 84 and 104. The extra 0.1 keeps
        // rounding from losing the last one. Each post after the first hangs the flags back to the
        // one before.
        for (double y = from; y <= to + 0.1; y += (to - from) / 2)
        {
            g.Rod(Iso.At(-25.5, y, 150), Iso.At(-25.5, y, 400), Strokes.Cream, 8);
            if (y > from)
            {
                g.Flags(Iso.At(-25.5, y - ((to - from) / 2), 394), Iso.At(-25.5, y, 394));
            }
        }

        // From the back row, with its floor at 162, to the front row at 50, so nearer seats cover
        // those behind. The row also picks one of three colours, so a fourth row needs a fourth
        // colour.
        for (int row = 2; row >= 0; row--)
        {
            double x = -15 - (row * 5.4);
            double floor = 50 + (row * 56);
            g.Box(x, from, 0, x + 5.4, to, floor, Strokes.Timber, edge: 0.05, top: 2);
            // Seats are 3.3 long with gaps of 0.6. Between 64 and 104 this gives ten, the last
            // ending at about 103, inside the stand.
            for (double y = from + 0.6; y < to - 3; y += 3.9)
            {
                Tint seat = ((Tint[])[Palette.Coral, "5CA8DC", Palette.Butter])[row];
                g.Box(x + 0.3, y, floor, x + 0.9, y + 3.3, floor + 72, seat, edge: 0.3, top: 6, line: 2);
                g.Box(x + 0.9, y, floor + 14, x + 3.4, y + 3.3, floor + 28, seat, edge: 0.5, top: 5, line: 2);
                // Snow lies on the seats whose rounded position divides by three. Adding 5 per row
                // shifts the pattern, so the snowy seats don't line up.
                if ((int)(y + (row * 5)) % 3 == 0)
                {
                    g.Box(x + 0.2, y + 0.2, floor + 68, x + 1, y + 3, floor + 80, Roofs.Snow, edge: 0.4, top: 8, line: 1.2, depth: 0);
                }
            }
        }
    }

    /// <summary>
    /// Painted once upright and once mirrored by Reflections, so everything in it must be placed
    /// from the foot at (x, y).
    /// </summary>
    private static void LitFir(Easel g, double x, double y)
    {
        Spot foot = Iso.At(x, y);
        g.Halo(foot.X, foot.Y - 330, 420, Strokes.Lamplight, 0.5);
        g.DressedFir(x, y, 714);
    }

    public static void Snowman(Easel g, double x, double y)
    {
        // All parts are measured upwards from this foot, in pixels.
        Spot p = Iso.At(x, y);
        g.Footing(x, y, 40);
        Tint snow = "F7FBFD";
        g.Ball(new Spot(p.X, p.Y - 34), 42, snow, 2.6);
        g.Ball(new Spot(p.X, p.Y - 92), 31, snow, 2.6);
        g.Ball(new Spot(p.X, p.Y - 138), 23, snow, 2.6);
        g.Stroke(Shape.Line(p.X + 26, p.Y - 96, p.X + 62, p.Y - 122), "8A5A38", 5);
        g.Stroke(Shape.Line(p.X - 26, p.Y - 96, p.X - 60, p.Y - 116), "8A5A38", 5);
        // The scarf is painted after body and head and covers the place where they overlap,
        // between 115 and 123 up.
        g.Stroke(Shape.Curve(p.X - 22, p.Y - 119, p.X, p.Y - 110, p.X + 22, p.Y - 119), Palette.Coral, 11);
        g.Draw(Shape.Box(p.X - 20, p.Y - 166, 40, 9, 4), "5B5A6B", "3A3948", 2);
        g.Draw(Shape.Box(p.X - 14, p.Y - 192, 28, 28, 4), "5B5A6B", "3A3948", 2);
        g.Fill(Shape.Oval(p.X - 8, p.Y - 142, 3, 3.4), "3A3948");
        g.Fill(Shape.Oval(p.X + 8, p.Y - 142, 3, 3.4), "3A3948");
        g.Draw(Shape.Line(p.X, p.Y - 138, p.X + 24, p.Y - 131, p.X, p.Y - 130).Close(), Palette.Honey, Palette.Honey.Ink, 1.6);
        foreach (double up in (ReadOnlySpan<double>)[84, 98])
        {
            g.Fill(Shape.Oval(p.X + 2, p.Y - up, 3.4, 3.4), "5B5A6B");
        }
    }
}
