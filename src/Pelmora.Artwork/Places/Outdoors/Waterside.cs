/*
 * Paints a duck, a lily pad, a clump of reeds or a summer house straight onto an Easel. Each
 * method turns its cell into a picture point p through Iso.At and places the parts around it in
 * pixels, where a smaller Y is higher up. Nothing is sorted here: later paint covers earlier
 * paint, so the order of calls within a method runs from back to front. No state is kept between
 * calls.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>What lives on ponds and stands at their banks.</summary>
internal static class Waterside
{
    public static void Duck(this Easel g, double x, double y, Tint feathers, bool left)
    {
        Spot p = Iso.At(x, y);
        // Horizontal offsets are multiplied by k, which mirrors the bird about p.X: the beak's tip
        // lies at p.X + 35, or at p.X - 35 for left.
        double k = left ? -1 : 1;
        g.Fill(Shape.Oval(p.X, p.Y + 7, 34, 9), "3E8FB8", 0.3);
        g.Draw(new Shape().From(p.X - (30 * k), p.Y - 14).Bend(p.X - (16 * k), p.Y - 10, p.X + (4 * k), p.Y - 20, p.X + (16 * k), p.Y - 14)
            .Bend(p.X + (28 * k), p.Y - 4, p.X + (14 * k), p.Y + 8, p.X - (6 * k), p.Y + 7)
            .Bend(p.X - (22 * k), p.Y + 6, p.X - (28 * k), p.Y - 4, p.X - (30 * k), p.Y - 14).Close(),
            feathers, feathers.Ink, 2);
        g.Ball(new Spot(p.X + (15 * k), p.Y - 25), 10, feathers, 2);
        g.Draw(Shape.Line(p.X + (23 * k), p.Y - 28, p.X + (35 * k), p.Y - 22, p.X + (23 * k), p.Y - 19).Close(),
            Palette.Honey, Palette.Honey.Ink, 1.6);
        g.Fill(Shape.Oval(p.X + (18 * k), p.Y - 28, 1.8, 2.2), "3A3948");
        g.Stroke(Shape.Curve(p.X - (16 * k), p.Y - 6, p.X - (4 * k), p.Y - 1, p.X + (6 * k), p.Y - 7), feathers.Ink, 1.8, 0.7);
    }

    public static void Lily(this Easel g, double x, double y, bool flower)
    {
        Spot p = Iso.At(x, y);
        Tint leaf = "7FC08A";
        g.Draw(
            new Shape().From(p.X, p.Y).To(p.X + 22, p.Y - 4).Bend(p.X + 22, p.Y + 12, p.X - 22, p.Y + 14, p.X - 23, p.Y)
                .Bend(p.X - 22, p.Y - 13, p.X + 8, p.Y - 14, p.X + 15, p.Y - 9).Close(),
            leaf, leaf.Ink, 1.8);
        if (!flower)
        {
            return;
        }

        // The outer petals come first, so that the middle one covers them; at 12 to the side a
        // petal sits 6 pixels lower than the middle.
        foreach (double turn in (ReadOnlySpan<double>)[-12, 12, -6, 6, 0])
        {
            g.Draw(Shape.Oval(p.X + turn, p.Y - 10 + (Math.Abs(turn) * 0.5), 5, 9),
                Palette.Rose.Mix("FFFFFF", 0.35), Palette.Rose.Ink, 1.4);
        }
    }

    public static void Reeds(this Easel g, double x, double y, string seed)
    {
        var scatter = new Pick(seed);
        Spot p = Iso.At(x, y);
        for (int i = 0; i < 9; i++)
        {
            double foot = p.X + scatter.Between(-26, 26);
            double high = scatter.Between(46, 92);
            double lean = scatter.Between(-12, 12);
            g.Stroke(Shape.Curve(foot, p.Y, foot + (lean * 0.3), p.Y - (high * 0.5), foot + lean, p.Y - high),
                i % 2 == 0 ? "6FAE72" : "8CC47E", 4);
            // Reeds 0, 3 and 6 carry a head, which starts at the tip of the stalk and goes on 17
            // pixels in the direction of its lean.
            if (i % 3 == 0)
            {
                g.Stroke(Shape.Line(foot + lean, p.Y - high, foot + (lean * 1.15), p.Y - high - 17), "A9703F", 8);
            }
        }
    }

    /// <summary>A round summer house with a dome on slim posts.</summary>
    public static void Gazebo(this Easel g, double x, double y, Tint roof)
    {
        Spot p = Iso.At(x, y);
        Tint wood = "FFF6E4";
        g.Blur(Shape.Oval(p.X + 40, p.Y + 22, 178, 84), "4A4A3A", 9, 0.28);
        g.Turned(x, y, "E9D9BC", [(166, 0), (166, 16)], 2.6, false);
        g.Turned(x, y, "E3BC88", [(154, 16), (154, 20)], 2, false);
        void Posts(double from, double to)
        {
            // The end is left out: 202.5 to 340 gives four posts, 22.5 to 180 the other four, so
            // eight stand 45 degrees apart.
            for (double turn = from; turn < to; turn += 45)
            {
                var (sin, cos) = Math.SinCos(turn * Math.PI / 180);
                double px = p.X + (cos * 138);
                double py = p.Y - 20 + (sin * 69);
                g.Draw(Shape.Box(px - 6, py - 200, 12, 202, 4), Fade.Across(px - 6, px + 6, (0, wood, 1), (1, wood.Right, 1)), wood.Ink, 2);
            }
        }

        void Rail(double from, double to)
        {
            var line = new List<Spot>();
            for (double turn = from; turn <= to; turn += 9)
            {
                var (sin, cos) = Math.SinCos(turn * Math.PI / 180);
                line.Add(new Spot(p.X + (cos * 138), p.Y - 66 + (sin * 69)));
            }

            // The wide stroke in ink under the narrower one leaves an edge of 2 pixels on both
            // sides.
            g.Stroke(Shape.Smooth(line, false), wood.Ink, 11);
            g.Stroke(Shape.Smooth(line, false), wood, 7);
        }

        // A positive sine points down the picture, so 180 to 360 degrees is the far half. Its
        // posts and rail must come before the near posts, and the ring and roof come last to cover
        // the tops of the posts.
        Posts(202.5, 340);
        Rail(180, 360);
        Posts(22.5, 180);
        g.Turned(x, y, wood, [(164, 212), (164, 228)], 2.4, false);
        g.Turned(x, y, roof, [(170, 226), (148, 262), (86, 304), (22, 326), (8, 340)], 2.8);
        // Five seams at 30 to 150 degrees, thus only on the near side of the roof; the share of
        // down shrinks from 84 to 0 as they meet at the top.
        for (int i = 1; i < 6; i++)
        {
            double side = Math.Cos(i * Math.PI / 6);
            double down = Math.Sin(i * Math.PI / 6);
            g.Stroke(
                new Shape().From(p.X + (side * 168), p.Y - 226 + (down * 84))
                    .Bend(p.X + (side * 146), p.Y - 274 + (down * 70), p.X + (side * 70),
                        p.Y - 318 + (down * 20), p.X + (side * 8), p.Y - 336),
                roof.Ink, 2.2, 0.45);
        }

        g.Ball(new Spot(p.X, p.Y - 352), 12, Palette.Butter, 2);
    }
}
