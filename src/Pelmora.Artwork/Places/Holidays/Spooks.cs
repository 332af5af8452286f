using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>Pumpkins, bare trees, tombstones and who flies between them.</summary>
internal static class Spooks
{
    public static readonly Tint Candle = "FFB04C";
    public static readonly Tint Poison = "A0F080";

    private static readonly Tint bark = "6A5478";
    private static readonly Tint soot = "3A3054";

    /// <param name="size">About half its width in pixels.</param>
    /// <param name="carved">With a face and a candle inside.</param>
    public static void Pumpkin(this Easel g, Spot foot, double size, bool carved)
    {
        Tint skin = carved ? "F58E34" : "E8904C";
        using Easel.Held here = g.Standing(foot, size / 50);
        g.Fill(Shape.Oval(4, -2, 58, 20), soot, 0.3);
        if (carved)
        {
            g.Halo(0, -32, 130, Candle, 0.5);
        }

        double line = 2.2 * 50 / size;
        foreach (double side in (ReadOnlySpan<double>)[-31, 31, -17, 17, 0])
        {
            Shape rib = Shape.Oval(side, -35 - (Math.Abs(side) * 0.06), 25, 37 - (Math.Abs(side) * 0.16));
            g.Draw(rib, Fade.Around(-12, -50, 74, 62, (0, skin.Top, 1), (0.5, skin, 1), (1, skin.Shade(0.6), 1)), skin.Ink, line);
        }

        g.Inked(new Shape().From(-7, -66).Bend(-5, -78, 0, -88, 12, -88).To(14, -80).Bend(7, -78, 6, -72, 8, -66).Close(), "7FA060", line);
        if (!carved)
        {
            return;
        }

        using Easel.Lit own = g.In(null);
        Shape face = Shape.Line(-30, -38, -10, -38, -17, -56).Close().Add(Shape.Line(30, -38, 10, -38, 17, -56).Close())
            .Add(Shape.Line(-34, -29, -18, -24, -14, -18, -8, -23, 8, -23, 14, -18,
                18, -24, 34, -29, 24, -13, 7, -7, 3, -13, -3, -7, -24, -13).Close());
        g.Draw(face, Fade.Around(0, -30, 44, 36, (0, "FFFDE0", 1), (1, "FFD850", 1)), "A84818", line);
    }

    /// <summary>A tree without leaves, whose twigs curl; lanterns hang in it.</summary>
    public static void BareTree(this Easel g, double x, double y, double high)
    {
        g.Footing(x, y, high / 7);
        using Easel.Held here = g.Standing(x, y, size: high / 600, mirrored: (int)(x + y) % 2 == 0);
        var scatter = new Pick($"bare {x:0} {y:0}");
        var limbs = new List<(Shape Line, double Width)>
        {
            (Shape.Curve(0, -40, -26, -8, -62, 4), 22), (Shape.Curve(0, -40, 28, -6, 58, 8), 22),
            (Shape.Curve(0, -12, -10, -110, 8, -210), 58),
        };
        var forks = new List<Spot>();
        void Grow(Spot from, double angle, double length, double width)
        {
            Spot Way(double turned) => new Spot(Math.Sin(angle + turned), -Math.Cos(angle + turned)) * length;
            Spot bend = from + (Way(scatter.Between(-0.4, 0.4)) * 0.5);
            Spot tip = from + Way(0);
            limbs.Add((Shape.Smooth([from, bend, tip], closed: false), width));
            if (width < 8)
            {
                double curl = Math.Sign(angle);
                limbs.Add((Shape.Smooth([tip, tip + (Way(curl * 0.9) * 0.4), tip + (Way(curl * 1.7) * 0.46), tip + (Way(curl * 2) * 0.26)],
                    closed: false), 4));
                return;
            }

            forks.Add(tip);
            Grow(tip, angle - scatter.Between(0.3, 0.7), length * 0.66, width * 0.52);
            Grow(tip, angle + scatter.Between(0.3, 0.7), length * 0.66, width * 0.52);
        }

        Grow(new Spot(0, -190), -0.95, 130, 26);
        Grow(new Spot(8, -200), 0.9, 140, 26);
        Grow(new Spot(8, -210), 0, 170, 30);
        limbs.ForEach(limb => g.Stroke(limb.Line, bark.Ink, limb.Width + 5));
        limbs.ForEach(limb => g.Stroke(limb.Line, bark, limb.Width));
        limbs.ForEach(limb => g.Stroke(limb.Line.Shift(-limb.Width * 0.24, -limb.Width * 0.1), bark.Light(0.3), limb.Width * 0.24, 0.8));
        g.Inked(Shape.Oval(0, -120, 14, 22), soot);
        using Easel.Lit own = g.In(null);
        g.Fill(Shape.Oval(-5, -122, 3, 4).Add(Shape.Oval(5, -122, 3, 4)), Palette.Butter);
        foreach (Spot fork in (ReadOnlySpan<Spot>)[forks[0], forks[3]])
        {
            g.Stroke(Shape.Line(fork.X, fork.Y, fork.X, fork.Y + 44), soot, 3);
            g.Lantern(fork + new Spot(0, 44), Candle);
        }
    }

    /// <summary>An iron lantern that hangs from a point.</summary>
    public static void Lantern(this Easel g, Spot hook, Tint flame)
    {
        using Easel.Held here = g.Standing(hook);
        using Easel.Lit own = g.In(null);
        g.Halo(0, 38, 110, flame, 0.7);
        g.Draw(Shape.Line(-19, 16, 19, 16, 13, 58, -13, 58).Close(),
            Fade.Around(0, 40, 22, 28, (0, "FFFDE8", 1), (1, flame, 1)), soot, 3.4);
        g.Fill(Shape.Line(0, -2, 26, 18, -26, 18).Close().Add(Shape.Box(-16, 56, 32, 6, 2)), soot);
    }

    public static void Tombstone(this Easel g, double x, double y, int kind)
    {
        Tint stone = kind % 2 == 0 ? "C8C4DC" : "B0B8D0";
        g.Footing(x, y, 52);
        g.Box(x - 2, y, 0, x + 2, y + 5, 12, "6C7C68", edge: 1, top: 8, line: 2);
        for (double back = -0.8; back <= 0.01; back += 0.8)
        {
            using Easel.Held face = g.OnWall(Facade.AlongX(y + back), x);
            g.Canvas.RotateDegrees((kind % 3 * 7) - 7);
            double high = 104 + (kind % 3 * 14);
            g.Draw(Strokes.Arch(0, 0, 76, high), back < 0 ? stone.Deep : stone, stone.Ink, 2.4);
            if (back >= 0)
            {
                g.Write(kind % 2 == 0 ? "RIP" : "BOO", new Spot(0, 42 - high), 20, stone.Ink, room: 52);
                g.Stroke(Shape.Line(-20, -38, 20, -38).Add(Shape.Line(-14, -26, 14, -26)), stone.Ink, 2.4, 0.5);
                g.Inked(Shape.Blob(-40, 2, -36, -20, -18, -12, -4, 2), "8CB070", 1.6);
            }
        }
    }

    /// <summary>Iron bars with spear tips, none of them quite upright.</summary>
    public static void Spikes(this Easel g, Spot from, Spot to)
    {
        Spot left = Iso.At(from.X, from.Y, 18);
        Spot right = Iso.At(to.X, to.Y, 18);
        int bars = (int)((right - left).Length / 25);
        foreach (double up in (ReadOnlySpan<double>)[20, 66])
        {
            g.Rod(left - new Spot(0, up), right - new Spot(0, up), soot.Light(0.2), 4);
        }

        for (int i = 0; i <= bars; i++)
        {
            Spot foot = left + ((right - left) * ((double)i / bars));
            Spot tip = foot + new Spot(Math.Sin(i * 1.7) * 6, -92 - (Math.Sin(i * 0.7) * 10));
            g.Rod(foot, tip, soot.Light(0.2), 3.4);
            g.Inked(Shape.Line(0, -16, 7, 0, 0, 6, -7, 0).Close().Shift(tip.X, tip.Y), "9C8CC0", 1.6);
        }
    }

    public static void Ghost(this Easel g, Spot at, bool mirrored = false)
    {
        using Easel.Held here = g.Standing(at, mirrored: mirrored);
        using Easel.Lit own = g.In(null);
        g.Halo(0, -60, 150, "B0F0F0", 0.45);
        Shape sheet = new Shape()
            .From(-40, -70).Bend(-44, -136, 40, -136, 40, -76).Bend(66, -92, 72, -66, 42, -50).Bend(44, -20, 56, -6, 72, 2)
            .Bend(44, 16, 34, 0, 24, -4)
            .Bend(14, 14, 0, 12, -8, -4).Bend(-20, 8, -36, 2, -38, -44).Bend(-70, -56, -66, -84, -40, -70).Close();
        g.Draw(sheet, Fade.Along(0, -120, 20, 10, (0, "FFFFFF", 1), (1, "B8DCF4", 0.85)), "7C94CC", 2.4);
        g.Fill(Shape.Oval(-17, -86, 5.5, 8).Add(Shape.Oval(9, -86, 5.5, 8)).Add(Shape.Oval(-4, -65, 6, 7)), soot);
        g.Fill(Shape.Oval(-27, -73, 6, 4).Add(Shape.Oval(20, -73, 6, 4)), Palette.Rose, 0.7);
    }

    public static void Bat(this Easel g, Spot at, double size)
    {
        using Easel.Held here = g.Standing(at, size);
        using Easel.Lit own = g.In(null);
        Shape wing = new Shape().From(0, -8).To(7, -20).To(10, -6).Bend(20, -24, 40, -26, 54, -6).Bend(42, -10, 38, -4, 37, 4)
            .Bend(28, -4, 22, 2, 20, 10).Bend(12, 4, 6, 10, 0, 16).Close();
        g.Draw(new Shape().Add(wing).Add(wing.Map(p => new Spot(-p.X, p.Y))), soot, "7C68B0", 1.6);
        g.Fill(Shape.Oval(-4, -2, 2.2, 2.2).Add(Shape.Oval(4, -2, 2.2, 2.2)), Palette.Butter);
    }

    /// <summary>A spider's web around the origin.</summary>
    public static Shape Web(double radius)
    {
        const int Spokes = 10;
        var web = new Shape();
        Spot At(double spoke, double far) =>
            new Spot(Math.Cos(spoke * Math.Tau / Spokes), Math.Sin(spoke * Math.Tau / Spokes)) * (far * radius);
        for (int i = 0; i < Spokes; i++)
        {
            web.Add(Shape.Line(0, 0, At(i, 1).X, At(i, 1).Y));
            for (double far = 0.24; far < 1; far += 0.23)
            {
                web.Add(Shape.Smooth([At(i, far), At(i + 0.5, far * 0.87), At(i + 1, far)], closed: false));
            }
        }

        return web;
    }
}
