/*
 * Offers baths and showers as a table of designs and paints each one either empty or with somebody
 * in it, depending on the part asked for. Tub, Cabin, Barrel and Garden are the painters; Rail,
 * Rain, Water, Foam and Duck are pieces they share or split off. Shapes are laid down from back to
 * front, so a bather comes after the water or falling drops but before any curtain or glass that
 * hangs in front. Clips keep water and foam inside a rim. Positions are in cells, heights in
 * pixels, and small details are offset in screen pixels from a projected spot.
 */
namespace Pelmora.Artwork.Rooms.Furniture;

/// <summary>Baths and showers.</summary>
internal static class Bath
{
    /// <summary>
    /// Compared with p.Part by the painters: 0 draws the piece with a bather, any other value draws
    /// it empty.
    /// </summary>
    private const int InUse = 0;

    /// <summary>
    /// Each entry lists InUse among its parts, and its painter has a branch for it that redraws the
    /// whole piece with the bather. A new design needs both.
    /// </summary>
    public static readonly Design[] Showers =
    [
        new("Bath", 7, 13, 64, (g, p) => Tub(g, p, false)) { Parts = [InUse] },
        new("Shower cabin", 7, 7, 290, (g, p) => Cabin(g, p, false)) { Parts = [InUse] },
        new("Bath with curtain", 7, 13, 280, (g, p) => Tub(g, p, true)) { Parts = [InUse] },
        new("Walk-in shower", 7, 7, 286, (g, p) => Cabin(g, p, true)) { Parts = [InUse] },
        new("Wooden hot tub", 8, 8, 74, Barrel) { Parts = [InUse] },
        new("Garden shower", 7, 7, 290, Garden) { Parts = [InUse] },
    ];

    private static void Tub(Easel g, Piece p, bool curtain)
    {
        // The rim is fixed at 64 instead of following p.H, because the variant with a curtain is
        // 280 high on account of its rail while its tub is no taller.
        const double High = 64;
        double w = p.W;
        double l = p.L;
        Tint c = Palette.White;
        // A curtained tub is tinted with the main colour so that it goes with the cloth. A plain
        // one is white at first and takes the accent only when p.Again is set.
        Tint side = (p.Again && !curtain ? p.Accent : p.Colour).Mix(Palette.White, 0.45);
        g.Shadow(w - 0.4, l - 0.4, 0.28, 2.8);
        if (curtain)
        {
            // Rail is called twice: here for the post behind the tub, and at the very end for the
            // cloth and rails in front of the bather.
            Rail(g, p, false);
        }

        // Only three feet are drawn, since the one at (1.6, 1.6) would be hidden behind the tub.
        // They reach up to 16 and the body starts at 10, so it covers their tops.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(1.6, l - 1.6), (w - 1.6, 1.6), (w - 1.6, l - 1.6)])
        {
            g.Leg(x, y, 16, 7, Palette.Honey);
        }

        g.Box(0.35, 0.35, 10, w - 0.35, l - 0.35, High - 6, curtain || p.Again ? side : c, 2.6, 0, 16, 2.4, 0.22);
        g.Box(0, 0, High - 12, w, l, High, c, 3, 6, 5, 2.4, 0.10);
        Shape inner = Iso.Top(High + 0.3, Shape.Box(0.85, 0.85, w - 1.7, l - 1.7, 2.3));
        // The water lies 12 below the rim and so lands lower on the screen than the opening. The
        // clip cuts off what would spill over the near side, which makes the tub look deep.
        using (g.Clip(inner))
        {
            g.Fill(inner, "C9D9DE");
            // Only a curtained bath that nobody uses is dry and shows its floor at 40; the other
            // cases have water and foam.
            if (p.Part == InUse || !curtain)
            {
                Water(g, 0.7, 0.7, w - 1.4, l - 1.4, 2.2, High - 12);
                // In use, 70 bubbles cover nearly the whole length. Otherwise 34 stop at y 7.8,
                // which leaves open water for the duck at 9.9.
                Foam(g, p.Pick, 1.6, w - 1.4, 1.4, p.Part == InUse ? l - 1.6 : 7.8, High - 11, p.Part == InUse ? 70 : 34);
            }
            else
            {
                g.Fill(Iso.Top(High - 24, Shape.Box(1.2, 1.2, w - 2.4, l - 2.4, 2)), "EAF1F3");
            }
        }

        g.Stroke(inner, c.Ink, 1.8, 0.7);
        // The condition picks the one case with water and no bather. The duck is drawn outside the
        // clip and after the rim's line, so its head is not cut off.
        if (p.Part != InUse && !curtain)
        {
            Duck(g, Iso.At(3.6, 9.9, High - 12));
        }

        Spot tap = Iso.At(1, 0.9, High);
        Shape pipe = new Shape().From(tap.X + 6, tap.Y + 2).To(tap.X + 6, tap.Y - 26)
            .Bend(tap.X + 6, tap.Y - 40, tap.X - 16, tap.Y - 34, tap.X - 16, tap.Y - 16);
        g.Stroke(pipe, "8A5A20", 9.5);
        g.Stroke(pipe, Palette.Butter, 5.6);
        g.Ball(new Spot(tap.X + 20, tap.Y - 2), 5, Palette.Coral, 1.5);
        g.Ball(new Spot(tap.X - 10, tap.Y - 2), 5, Palette.Blue, 1.5);
        if (p.Part == InUse)
        {
            // The bather comes after the foam and outside the clip, so the body can rise above the
            // rim.
            Bather.Sit(g, Iso.At(w / 2, l - 4.4, High - 14));
        }

        if (curtain)
        {
            Rail(g, p, true);
        }
    }

    /// <summary>A rail round the bath; the cloth is drawn half across the near side while somebody bathes.</summary>
    private static void Rail(Easel g, Piece p, bool near)
    {
        double w = p.W;
        double l = p.L;
        double high = p.H - 8;
        Tint cloth = p.Colour.Mix(Palette.Cream, 0.25);
        if (!near)
        {
            // The far pass is just the post in the corner; everything else belongs to the near
            // pass.
            g.Box(0.1, 0.3, 0, 0.35, 0.55, high, Palette.Steel, 0.05, 0, line: 1.6);
            return;
        }

        // With l at 13 the cloth reaches to 5.5 in use and is gathered at 3.6 otherwise.
        double to = p.Part == InUse ? (l / 2) - 1 : 3.6;
        Shape curtain = Iso.Front(w - 0.3, Shape.Line(0.5, high - 6, to, high - 6, to, 40, 0.5, 40).Close());
        g.Draw(curtain, cloth, cloth.Ink, 2);
        for (double y = 0.9; y < to; y += 0.7)
        {
            g.Stroke(Iso.Front(w - 0.3, Shape.Line(y, high - 8, y + 0.05, 44)),
                (int)(y * 10) % 2 == 0 ? cloth.Deep : cloth.Glint, 2.4, 0.4);
        }

        for (double y = 1.2; y < to - 0.4; y += 1.6)
        {
            for (double z = 70; z < high - 20; z += 40)
            {
                // Every other row is moved by 0.7: 70 / 40 is cut to 1, which is odd and moves,
                // 110 / 40 to 2, which does not. The loop over y stops 0.4 early to allow for
                // this; with the cloth at 3.6 the last moved dot is centred at 3.5.
                Spot dot = Iso.At(w - 0.3, y + ((int)(z / 40) % 2 * 0.7), z);
                g.Fill(Shape.Oval(dot.X, dot.Y, 6, 7), p.Accent, 0.85);
            }
        }

        // The two rails meet at the corner x = w - 0.3 and come after the cloth, so they cover its
        // upper edge.
        g.Stroke(Iso.Front(w - 0.3, Shape.Line(0.3, high - 4, l - 0.3, high - 4)), "7C7480", 7);
        g.Stroke(Iso.Front(w - 0.3, Shape.Line(0.3, high - 4, l - 0.3, high - 4)), Palette.Steel, 3.6);
        g.Stroke(Iso.Side(0.4, Shape.Line(0.2, high - 4, w - 0.3, high - 4)), "7C7480", 7);
        g.Stroke(Iso.Side(0.4, Shape.Line(0.2, high - 4, w - 0.3, high - 4)), Palette.Steel, 3.6);
    }

    private static void Cabin(Easel g, Piece p, bool open)
    {
        // One measure serves both directions, so the footprint has to be square.
        double s = p.W;
        double h = p.H;
        const double Edge = 0.6;
        Tint wall = p.Colour.Mix(Palette.White, 0.45);
        g.Shadow(s, s, 0.26, Edge);
        // The two back walls start at 8 and the tray, drawn later, is 16 high, so it hides their
        // lower edges.
        g.Draw(Iso.Front(0.15, Shape.Box(0.2, 8, s - 0.4, h - 14)), wall.Right, wall.Ink, 2);
        g.Draw(Iso.Side(0.15, Shape.Box(0.2, 8, s - 0.4, h - 14)), wall, wall.Ink, 2);
        for (double z = 34; z < h - 10; z += 26)
        {
            g.Stroke(Iso.Front(0.15, Shape.Line(0.2, z, s - 0.2, z)), Palette.White, 1.6, 0.7);
            g.Stroke(Iso.Side(0.15, Shape.Line(0.2, z, s - 0.2, z)), Palette.White, 1.6, 0.7);
        }

        g.Box(0, 0, 0, s, s, 16, Palette.White, Edge, 5, 2);
        g.Fill(Iso.Top(16, Shape.Box(0.7, 0.7, s - 1.4, s - 1.4, Edge)), "D5E6EC");
        Spot head = Iso.At(1.6, 1.6, h - 46);
        // The pipe climbs in the corner to h - 30 and then slopes down to 8 pixels above the head,
        // which is drawn over its end.
        Shape pipe = new Shape().From(Iso.At(0.4, 0.4, 60).X, Iso.At(0.4, 0.4, 60).Y)
            .To(Iso.At(0.4, 0.4, h - 50).X, Iso.At(0.4, 0.4, h - 30).Y).To(head.X, head.Y - 8);
        g.Stroke(pipe, "7C7480", 8);
        g.Stroke(pipe, Palette.Steel, 4.6);
        g.Draw(Shape.Oval(head.X, head.Y, 22, 10), Palette.Steel, "7C7480", 2);
        g.Knob(0.4, 0.9, 96, 6, Palette.Coral);
        if (p.Part == InUse)
        {
            // Drops and bather go in before any glass, so they are seen through the panes.
            Rain(g, head, h - 70);
            Bather.Stand(g, Iso.At(3, 3, 16));
        }

        if (open)
        {
            // The walk-in variant has a single pane along one side, 4.4 long when s is 7, with a
            // post at its free end. It returns here, without the second pane, the ring on top and
            // the handle.
            Pane(
                Iso.Side(s - 0.15, Shape.Box(0.3, 16, s - 2.6, h - 96)),
                Iso.Side(s - 0.15, Shape.Line(s * 0.15, 16, s * 0.3, 16, s * 0.6, h - 80, s * 0.45, h - 80).Close()));
            g.Box(s - 2.4, s - 0.3, 10, s - 2.1, s, h - 78, Palette.Steel, 0.05, 0, line: 1.8);
            return;
        }

        Pane(
            Iso.Front(s - 0.15, Shape.Box(0.3, 16, s - 0.6, h - 24)),
            Iso.Front(s - 0.15, Shape.Line(s * 0.75, 16, s, 16, s * 0.45, h - 8, s * 0.2, h - 8).Close()));
        Pane(
            Iso.Side(s - 0.15, Shape.Box(0.3, 16, s - 0.6, h - 24)),
            Iso.Side(s - 0.15, Shape.Line(s * 0.25, 16, s * 0.42, 16, s * 0.8, h - 8, s * 0.63, h - 8).Close()));
        g.Box(s - 0.3, s - 0.3, 10, s, s, h - 4, Palette.Steel, 0.05, 0, line: 1.8);
        g.Stroke(Iso.Ring(0, 0, s, s, Edge, h - 6), "7C7480", 8);
        g.Stroke(Iso.Ring(0, 0, s, s, Edge, h - 6), Palette.Steel, 4.6);
        // The handle sticks out beyond the front pane, so it has to follow it.
        g.Box(s, s * 0.32, 120, s + 0.2, s * 0.38, 160, Palette.Steel, 0.05, 2, 2, 1.6);

        void Pane(Shape pane, Shape shine)
        {
            bool steamed = p.Part == InUse;
            // While the shower is in use the glass turns whiter and less clear, 0.42 instead of
            // 0.30, as if steamed up.
            g.Fill(pane, steamed ? "EAF6FA" : "C9ECF5", steamed ? 0.42 : 0.30);
            // The bands of shine are drawn larger than needed; one ends at y = s while its pane
            // ends at s - 0.3, so the clip trims them.
            using (g.Clip(pane))
            {
                g.Fill(shine, "FFFFFF", 0.35);
            }

            g.Stroke(pane, "6F9DB0", 2, 0.8);
        }
    }

    /// <summary>A sunflower that rains on a wooden grate, between two low walls of planks.</summary>
    private static void Garden(Easel g, Piece p)
    {
        double s = p.W;
        Tint planks = p.Colour.Mix(Palette.PaleWood, 0.5);
        g.Shadow(s, s, 0.26);
        // Seven planks of one cell each fit a side of 7; the count does not follow s. Heights
        // alternate between 150 and 160, and the second wall starts with the other height, so the
        // two planks at the corner differ.
        for (int i = 0; i < 7; i++)
        {
            double high = 150 + (i % 2 * 10);
            g.Box(0, i + 0.05, 0, 0.25, i + 0.95, high, planks, 0.05, 3, 0, 1.8);
        }

        for (int i = 0; i < 7; i++)
        {
            double high = 150 + ((i + 1) % 2 * 10);
            g.Box(i + 0.05, 0, 0, i + 0.95, 0.25, high, planks, 0.05, 3, 0, 1.8);
        }

        g.Box(0.3, 0.3, 0, s, s, 8, p.Wood.Shade(0.2), 0.2, 2);
        // Slats 0.66 wide at steps of 0.82 leave gaps of 0.16. With s at 7 there are eight, the
        // last ending at 6.9, inside the base.
        for (double x = 0.5; x < s - 0.5; x += 0.82)
        {
            g.Box(x, 0.35, 7, x + 0.66, s - 0.05, 13, p.Wood, 0.05, 2, 0, 1.4);
        }

        Spot foot = Iso.At(0.7, 0.7, 13);
        Spot head = Iso.At(2.6, 2.6, 274);
        Shape stalk = Shape.Curve(foot.X, foot.Y, foot.X - 4, foot.Y - 120, head.X, head.Y);
        g.Stroke(stalk, Palette.Leaf.Ink, 10);
        g.Stroke(stalk, Palette.Leaf, 6);
        g.Leaf(foot.X - 3, foot.Y - 120, foot.X + 42, foot.Y - 152, 11, Palette.Leaf, -6);
        g.Leaf(foot.X - 3, foot.Y - 160, foot.X - 44, foot.Y - 186, 11, "6BBF7C", 6);
        if (p.Part == InUse)
        {
            // The rain comes before the petals and the flower's centre, so the drops seem to start
            // from beneath it.
            Rain(g, head, 246);
            Bather.Stand(g, Iso.At(3.4, 3.4, 13));
        }

        // Fourteen steps of π / 7 close the circle. The centre drawn next covers the inner ends of
        // the petals.
        for (int i = 0; i < 14; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 7);
            g.Draw(Shape.Oval(head.X + (cos * 32), head.Y + (sin * 15), 10, 6.5), Palette.Butter, Palette.Butter.Ink, 1.5);
        }

        g.Draw(Shape.Oval(head.X, head.Y, 28, 13), Palette.DarkWood, Palette.DeepBrown, 2);
        g.Turned(5.9, 1.1, Palette.Coral, [(13, 13), (18, 40)], 2, false, Palette.DeepBrown);
        Spot pot = Iso.At(5.9, 1.1, 42);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-22, -34), (22, -32), (-8, -48), (10, -46)])
        {
            g.Leaf(pot.X, pot.Y, pot.X + x, pot.Y + y, 8, Palette.Leaf, x / 5);
        }
    }

    /// <summary>Drops that fall from a shower's head.</summary>
    private static void Rain(Easel g, Spot head, double deep)
    {
        // Seven strands fan out with depth: the outermost is about 22 pixels off centre at the
        // first drop and 27 at a depth of 200. The remainder of i * i lowers strands 1 and 2 on
        // either side by 8, so the drops do not form straight rows. No drop starts at deep or
        // below.
        for (int i = -3; i <= 3; i++)
        {
            for (double z = 10; z < deep; z += 26)
            {
                double x = head.X + (i * 7) + (i * z * 0.03);
                double y = head.Y + z + (i * i % 3 * 8);
                g.Stroke(Shape.Line(x, y, x + (i * 0.5), y + 13), "BFE8F6", 2.6, 0.85);
            }
        }
    }

    private static void Barrel(Easel g, Piece p)
    {
        double middle = p.W / 2;
        double radius = 14.14 * p.W * 0.95;
        Tint wood = p.Wood;
        g.Shadow(p.W, p.L, 0.28, p.W / 2, -0.4);
        // The outline that Turned returns is kept as the clip for staves and hoops.
        Shape body = g.Turned(middle, middle, wood, [(radius * 0.92, 0), (radius * 0.97, 30), (radius, p.H)], 2.4, false, "7A4A2C");
        Spot top = Iso.At(middle, middle, p.H);
        using (g.Clip(body))
        {
            for (int i = -12; i <= 12; i++)
            {
                // Equal angles up to about 83 degrees either way give x positions that crowd
                // towards the edges, as staves do on a round tub. The lower ends move 6 percent
                // towards the middle because the body narrows to its foot.
                double x = top.X + (radius * Math.Sin(i * Math.PI / 26));
                double bow = radius * 0.5 * Math.Cos(i * Math.PI / 26);
                g.Stroke(Shape.Line(x, top.Y + bow, (x * 0.94) + (top.X * 0.06), top.Y + bow + p.H), wood.Deep, 1.8, 0.5);
            }

            foreach (double z in (ReadOnlySpan<double>)[16, 54])
            {
                g.Stroke(Shape.Oval(top.X, top.Y + p.H - z, radius * 0.98, radius * 0.5), "8D8790", 6);
            }
        }

        Shape mouth = Shape.Oval(top.X, top.Y, radius * 0.9, radius * 0.45);
        using (g.Clip(mouth))
        {
            g.Fill(mouth, "7A4A2C");
            // The water lies 12 pixels below the mouth, so a strip of dark inner wood stays
            // visible at the far side; the clip trims the near side.
            g.Fill(Shape.Oval(top.X, top.Y + 12, radius * 0.9, radius * 0.44),
                Fade.Across(top.X - radius, top.X + radius, (0, "A9E0F2", 1), (1, "74BEDD", 1)));
            if (p.Part == InUse)
            {
                // Foam spreads over a square, and the clip around it cuts the corners to the round
                // mouth.
                Foam(g, p.Pick, 1, p.W - 1, 1, p.L - 1, p.H - 10, 60);
            }
            else
            {
                Duck(g, new Spot(top.X + 10, top.Y + 18));
            }
        }

        g.Stroke(mouth, wood.Ink, 2);
        if (p.Part == InUse)
        {
            Bather.Sit(g, new Spot(top.X, top.Y + 8));
        }
    }

    private static void Water(Easel g, double x, double y, double wide, double length, double round, double z)
    {
        g.Fill(
            Iso.Top(z, Shape.Box(x, y, wide, length, round)),
            Fade.Across(Iso.At(x, y + length).X, Iso.At(x + wide, y).X, (0, "A9E0F2", 1), (1, "74BEDD", 1)));
        g.Stroke(Iso.Top(z, Shape.Box(x + 0.4, y + 0.4, wide - 0.7, length - 0.7, round - 0.2)), "DDF6FC", 2, 0.8);
    }

    private static void Foam(Easel g, Pick pick, double x0, double x1, double y0, double y1, double z, int bubbles)
    {
        Tint edge = "A8CFE0";
        for (int i = 0; i < bubbles; i++)
        {
            // The power crowds the bubbles towards y0: a draw of 0.5 becomes about 0.41, so
            // between 1.4 and 11.4 it lands near 5.5 instead of 6.4. x, y and radius are drawn
            // from pick in that order.
            Spot at = Iso.At(pick.Between(x0, x1), y0 + (Math.Pow(pick.Part(), 1.3) * (y1 - y0)), z);
            double r = pick.Between(7, 15);
            g.Draw(
                Shape.Oval(at.X, at.Y - (r * 0.3), r, r * 0.82),
                Fade.Around(at.X - (r * 0.3), at.Y - (r * 0.7), r * 1.4, r * 1.4, (0, "FFFFFF", 1), (1, "DCEFF8", 1)),
                edge, 1.1);
        }
    }

    private static void Duck(Easel g, Spot d)
    {
        Tint c = Palette.Butter;
        // The spot is on the waterline: the body reaches 12 above it and 4 below. Head, beak and
        // eye follow in that order, each lying over the one before.
        g.Draw(Shape.Blob(d.X - 15, d.Y - 7, d.X - 6, d.Y - 12, d.X + 6, d.Y - 11, d.X + 14, d.Y - 3, d.X + 8, d.Y + 4, d.X - 6, d.Y + 4),
            c, c.Ink, 1.8);
        g.Draw(Shape.Oval(d.X - 6, d.Y - 17, 8.5, 8.5), c.Top, c.Ink, 1.8);
        g.Draw(Shape.Blob(d.X - 17, d.Y - 16, d.X - 12, d.Y - 19, d.X - 11, d.Y - 13), Palette.Coral, Palette.Coral.Ink, 1.3);
        g.Fill(Shape.Oval(d.X - 8, d.Y - 19, 1.5, 1.9), Palette.DeepBrown);
    }
}
