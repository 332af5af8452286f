using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places;

/// <summary>Trees that don't grow in the home's street.</summary>
internal static class Trees
{
    public static void Fir(this Easel g, double x, double y, double high, Tint needles, bool snow)
    {
        Spot p = Iso.At(x, y);
        Tint bark = "8A5A38";
        g.Draw(Shape.Box(p.X - high * 0.035, p.Y - high * 0.16, high * 0.07, high * 0.17, 3), bark, bark.Ink, 2.4);
        for (int tier = 0; tier < 4; tier++)
        {
            double low = p.Y - high * (0.1 + 0.2 * tier);
            double tip = low - high * (0.40 - 0.02 * tier);
            double half = high * (0.29 - 0.055 * tier);
            Shape skirt = new Shape().From(p.X, tip).Bend(p.X + half * 0.3, tip + high * 0.16, p.X + half * 0.6, low - high * 0.06, p.X + half, low - high * 0.02);
            for (int i = 0; i < 4; i++)
            {
                double from = p.X + half * (1 - i * 0.5);
                double to = from - half * 0.5;
                skirt.Bend(from - half * 0.1, low + high * 0.035, to + half * 0.1, low + high * 0.035, to, low - (i == 3 ? high * 0.02 : 0));
            }

            skirt.Bend(p.X - half * 0.6, low - high * 0.06, p.X - half * 0.3, tip + high * 0.16, p.X, tip).Close();
            g.Draw(skirt, Fade.Across(p.X - half, p.X + half, (0, needles.Top, 1), (0.45, needles, 1), (1, needles.Right, 1)), needles.Ink, 2.8);
            if (!snow)
            {
                continue;
            }

            using (g.Clip(skirt))
            {
                double edge = tip + (low - tip) * 0.56;
                g.Draw(
                    new Shape().From(p.X - half, tip - 4).To(p.X + half, tip - 4).To(p.X + half, edge).Bend(p.X + half * 0.5, edge + 14, p.X + half * 0.3, edge - 18, p.X, edge + 6)
                        .Bend(p.X - half * 0.3, edge - 18, p.X - half * 0.5, edge + 14, p.X - half, edge).Close(),
                    "F7FBFD", "BFD6E4", 2);
            }

            g.Stroke(skirt, needles.Ink, 2.8);
        }
    }

    public static void Palm(this Easel g, double x, double y, double high, string seed)
    {
        var scatter = new Pick(seed);
        Spot p = Iso.At(x, y);
        double lean = scatter.Between(-0.16, 0.16) * high;
        var top = new Spot(p.X + lean, p.Y - high);
        Tint bark = "C59A6A";
        Shape trunk = new Shape()
            .From(p.X - 13, p.Y).Bend(p.X - 9, p.Y - high * 0.4, top.X - lean * 0.3 - 9, top.Y + high * 0.3, top.X - 7, top.Y)
            .To(top.X + 7, top.Y).Bend(top.X - lean * 0.3 + 9, top.Y + high * 0.3, p.X + 10, p.Y - high * 0.4, p.X + 15, p.Y).Close();
        g.Draw(trunk, Fade.Across(p.X - 14, p.X + 16, (0, bark.Top, 1), (0.5, bark, 1), (1, bark.Right, 1)), bark.Ink, 2.6);
        for (int i = 1; i < 9; i++)
        {
            double t = i / 9.0;
            double mx = p.X + lean * t * t;
            double my = p.Y - high * t;
            g.Stroke(Shape.Curve(mx - 9, my - 3, mx, my + 3, mx + 9, my - 3), bark.Ink, 1.8, 0.5);
        }

        Tint leaf = scatter.Of<Tint>("6FBF77", "7FC673", "5FB283");
        foreach (double angle in (ReadOnlySpan<double>)[-150, -30, -115, -65, 195, -15, 165, 20, -90])
        {
            var (sin, cos) = Math.SinCos((angle + scatter.Between(-6, 6)) * Math.PI / 180);
            double far = high * 0.46;
            double droop = far * 0.42;
            var tip = new Spot(top.X + cos * far, top.Y + sin * far * 0.55 + droop);
            var middle = new Spot(top.X + cos * far * 0.55, top.Y + sin * far * 0.5 - droop * 0.35);
            Shape frond = new Shape().From(top.X, top.Y)
                .Bend(middle.X, middle.Y - 16, middle.X + cos * 22, middle.Y - 10, tip.X, tip.Y)
                .Bend(middle.X + cos * 16, middle.Y + 22, middle.X, middle.Y + 20, top.X, top.Y + 6).Close();
            g.Draw(frond, cos < 0 ? leaf.Top : leaf, leaf.Ink, 2.4);
            g.Stroke(new Shape().From(top.X, top.Y).Bend(middle.X, middle.Y, middle.X + cos * 18, middle.Y + 4, tip.X, tip.Y), leaf.Ink, 1.6, 0.5);
        }

        g.Ball(new Spot(top.X - 7, top.Y + 6), 7, "A8703F", 1.8);
        g.Ball(new Spot(top.X + 7, top.Y + 8), 7, "A8703F", 1.8);
    }
}
