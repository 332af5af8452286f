using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>An ice rink on a clear winter's day, with wooden boards around it, benches and something warm to drink.</summary>
internal static class IceRinkPicture
{
    public static readonly Plot Walk = Plot.Of((0, 0, 108, 108));

    /// <summary>How far the ice reaches past the first and the last cell.</summary>
    private const double Edge = 1.6;
    private const double End = 108 + Edge + 1;

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Meadow();
        g.Trodden(Iso.Top(0, Shape.Curve(-60, -200, -34, -90, -24, -26, -40, 60, -34, 200)), 190);
        g.Trodden(Iso.Top(0, Shape.Curve(-200, -40, -90, -42, -26, -24, 60, -34, 200, -30)), 190);
        Plot deck = Plot.Of((-14, -14, End + 13, End + 13));
        g.Boards(deck, "E3BC88", false, 2.6, 8);
        Ice(g);
        s.Bare.And(deck).And(Plot.Of((-48, -24, -14, 130), (-24, -48, 130, -14)));
        Barrier(s);
        Around(s);
        s.Grow("rink", 75);
        s.Finish();
        s.Daylight(0.8);
    }

    private static void Ice(Easel g)
    {
        Shape ice = Grounds.Area(-Edge, -Edge, End, End, 4.5);
        Spot top = Iso.At(0, 0);
        Spot low = Iso.At(80, 80);
        g.Stroke(ice, "A9C6D8", 12);
        g.Fill(ice, Fade.Along(top.X, top.Y, low.X, low.Y, (0, "F2FAFD", 1), (0.5, "D9EFF8", 1), (1, "BBDDEF", 1)));
        using (g.Clip(ice))
        {
            foreach (var (from, wide) in (ReadOnlySpan<(double, double)>)[(6, 9), (19, 4), (52, 14), (72, 5), (96, 8)])
            {
                g.Fill(Iso.Top(0, Shape.Line(from, -4, from + wide, -4, from + wide - 30, 114, from - 30, 114).Close()), "FFFFFF", 0.28);
            }

            foreach (double line in (ReadOnlySpan<double>)[30, 74])
            {
                g.Trace("7FB5DB", 15, 0.55, line, -4, line, 114);
            }

            g.Trace("F0917A", 11, 0.5, 52, -4, 52, 114);
            g.Stroke(Iso.Top(0, Shape.Oval(52, 52, 15, 15)), "7FB5DB", 11, 0.6);
            for (int i = 0; i < 6; i++)
            {
                var (sin, cos) = Math.SinCos(i * Math.PI / 3);
                Spot At(double far, double side) => new(52 + cos * far - sin * side, 52 + sin * far + cos * side);
                Spot tip = At(11, 0);
                g.Trace("7FB5DB", 9, 0.6, 52, 52, tip.X, tip.Y);
                foreach (double side in (ReadOnlySpan<double>)[-2.6, 2.6])
                {
                    Spot from = At(6, 0);
                    Spot to = At(8.6, side);
                    g.Trace("7FB5DB", 7, 0.6, from.X, from.Y, to.X, to.Y);
                }
            }

            var scatter = new Pick("skates");
            for (int i = 0; i < 110; i++)
            {
                double x = scatter.Between(2, 104);
                double y = scatter.Between(2, 104);
                double far = scatter.Between(6, 20);
                double bend = scatter.Between(-5, 5);
                g.Stroke(Iso.Top(0, Shape.Curve(x, y, x + far / 2, y + bend, x + far, y + bend * 0.4)), i % 3 == 0 ? "A9CFE3" : "FFFFFF", 2.2, 0.8);
            }
        }
    }

    /// <summary>Low walls around the ice, with a gap to come in at the back.</summary>
    private static void Barrier(Scenery s)
    {
        Easel g = s.G;
        void Wall(double x0, double y0, double x1, double y1, double high) => s.Build(x0, y0, x1, y1, high, () =>
        {
            g.Box(x0, y0, 0, x1, y1, high, "FFF8EC", 0.2, 3, 0, 2.4, 0.1);
            var face = x1 - x0 > y1 - y0 ? Facade.AlongX(y1) : Facade.AlongY(x1);
            double from = x1 - x0 > y1 - y0 ? x0 : y0;
            double to = x1 - x0 > y1 - y0 ? x1 : y1;
            g.Fill(face.Panel(from, 6, to, 17), face.Tone(Palette.Blue));
            g.Fill(face.Panel(from, high - 11, to, high - 5), face.Tone(Palette.Coral));
            for (double a = from + 9; a < to; a += 9)
            {
                g.Stroke(face.Line(a, 3, a, high - 3), "B9A27E", 1.8, 0.6);
            }
        });
        for (double a = 0; a < 108; a += 18)
        {
            if (a != 36)
            {
                Wall(-3, a - 2.4, -1.9, a + 15.6, 52);
            }

            Wall(a - 2.4, -3, a + 15.6, -1.9, 52);
        }

        Wall(-3, End + 1.4, 42, End + 2.5, 30);
        Wall(End + 1.4, -3, End + 2.5, 42, 30);
    }

    private static void Around(Scenery s)
    {
        Easel g = s.G;
        for (int row = 0; row < 3; row++)
        {
            double x = -25 - row * 4;
            double high = 34 + row * 30;
            s.Build(x, 44, x + 4, 98, high, () => g.Row(x, 44, x + 4, 98, high - 30, high, row == 1 ? "F0B27A" : "7FB5DB"), x + 70);
        }

        s.Build(-44, 4, -26, 24, 240, () => g.Hut(-44, 4, -26, 24, "E9B184", "EAF3F8"));
        s.Build(12, -32, 24, -20, 260, () => g.Stall(12, -32, 22, -20, Palette.Coral, "E3BC88"));
        s.Build(40, -32, 52, -20, 260, () => g.Stall(40, -32, 50, -20, "62AACF", "E3BC88"));
        s.Build(-10, -92, 24, -62, 520, () => g.House(-10, -92, 24, -62, 280, 190, "FBE3C0", "EDF5FA", "3F9CB8"));
        s.Build(-92, -22, -58, 10, 520, () => g.House(-92, -22, -58, 10, 280, 190, "F6D3CC", "EDF5FA", "7FB58A"));
        s.Build(46, -76, 78, -48, 520, () => g.House(46, -76, 78, -48, 270, 180, "DDEBF3", "F1F7FB", "F08A72"));
        s.Build(-58, -64, -26, -34, 520, () => g.House(-58, -64, -26, -34, 290, 190, "DCE8CE", "EDF5FA", "F2B84E"));

        // lamps along the boards, with bulbs from one to the next
        (double X, double Y)[] lamps = [(-9, 106), (-9, 80), (-9, 54), (-9, 28), (-9, -9), (28, -9), (54, -9), (80, -9), (106, -9)];
        foreach (var (x, y) in lamps)
        {
            s.Lamp(x, y);
        }

        for (int i = 1; i < lamps.Length; i++)
        {
            Spot from = Iso.At(lamps[i - 1].X, lamps[i - 1].Y, 322);
            Spot to = Iso.At(lamps[i].X, lamps[i].Y, 322);
            s.Stand(Math.Max(lamps[i - 1].X, lamps[i].X), Math.Max(lamps[i - 1].Y, lamps[i].Y) + 0.1, 900, 900, () => g.Garland(from, to, 34));
        }

        s.Bench(60, -12.5);
        s.Bench(84, -12.5);

        s.Stand(-20, 34, 200, 80, () => Snowman(g, -20, 34));
    }

    public static void Snowman(Easel g, double x, double y)
    {
        Spot p = Iso.At(x, y);
        g.Cast(x, y, 40, 0.24);
        Tint snow = "F7FBFD";
        g.Ball(new Spot(p.X, p.Y - 34), 42, snow, 2.6);
        g.Ball(new Spot(p.X, p.Y - 92), 31, snow, 2.6);
        g.Ball(new Spot(p.X, p.Y - 138), 23, snow, 2.6);
        g.Stroke(Shape.Line(p.X + 26, p.Y - 96, p.X + 62, p.Y - 122), "8A5A38", 5);
        g.Stroke(Shape.Line(p.X - 26, p.Y - 96, p.X - 60, p.Y - 116), "8A5A38", 5);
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
