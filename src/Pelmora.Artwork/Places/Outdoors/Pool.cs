/*
 * Paints the pool, its deck, the terrace beside it, the toys and the beds as fixed scenery, with
 * positions written out in cells. Draw is the way in, and its order matters because each step
 * paints over the one before: terrace, deck, basin, toys, then the planted edges. The water plot
 * gives Basin its surface, its rim and the clip within which Whale and Glitter are painted. The
 * basin's walls, the bands of tiles and the rails repeat the plot's numbers by hand, so a change
 * to the plot must be carried over to them.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The pool, where people swim exactly where water is, and the deck of mosaic around it.</summary>
internal static class Pool
{
    /// <summary>Its far edges lie a little further back than anybody can swim: a ring floats behind whoever wears it, too.</summary>
    private static readonly Plot water =
        new Plot().And(213.5, 241.5, 261.5, 241.5, 261.5, 219.5, 296, 219.5, 296, 241.5, 304, 241.5, 304, 342, 213.5, 342);

    /// <summary>The stones around the basin, as far as the sunbeds stand.</summary>
    private static readonly Spot[] deck = Planting.Outline(9, 185, 245, 246, 245, 246, 212, 327, 212, 327, 354, 185, 354);

    private static readonly Tint tile = "FBEED4";
    private static readonly Tint aqua = "6CC8D4";
    private static readonly Tint coral = "F6A488";

    public static void Draw(Easel g)
    {
        Terrace(g);
        Deck(g);
        Basin(g);
        Toys(g);
        Edges(g);
    }

    /// <summary>Boards under the tables beside the palms, and the way to them.</summary>
    private static void Terrace(Easel g)
    {
        // The path starts at x = 322 although the deck reaches to 327. The deck is painted
        // afterwards and covers those five cells, so no gap shows between boards and stone.
        g.Boards(Plot.Of((374, 231, 412, 276), (322, 296, 396, 305), (387, 276, 396, 305)), "E8BC84", alongX: true, width: 2, rim: 12);
        g.Mat(383, 248, 8.4, aqua);
        g.Mat(403, 243, 8.4, coral);
        g.Mat(398, 263, 8.4, Palette.Honey);
        g.RaisedBed(Planting.Oblong(338, 283, 383, 293, 4), Planting.Cool, high: 10);
        g.BeachTowel(344, 316, Palette.Coral, kind: 0);
        g.BeachTowel(345, 326, Palette.Lilac, kind: 1);
    }

    private static void Deck(Easel g)
    {
        Shape all = Iso.Top(0, Shape.Polygon(deck));
        // Both strokes straddle the deck's edge. The tiles laid next go over the inner half, which
        // leaves some 13 units of coral outside as a rim, with a thin darker line around it.
        g.Stroke(all, coral.Ink, 30, 0.6);
        g.Stroke(all, coral, 26);
        using (g.Clip(all))
        {
            g.Setts(Plot.Of((185, 212, 327, 354)), tile, length: 3, width: 3, round: 4);
            // These smaller stones also run underneath the water. Basin paints over the middle
            // later, so that only a border around the pool remains, for example from x = 209 to
            // the water's edge at 213.5.
            g.Setts(Plot.Of((209, 245, 310, 348), (257, 215, 302, 245), (296, 237, 310, 245)), "F8C4A0", length: 1.5, width: 1.5, round: 3);
        }

        for (double a = 0; a < 100; a += 9)
        {
            // Twelve steps of 9 give three rows of twelve medallions, just outside the border of
            // small stones. Multiples of 18 are every other step, so the two colours alternate.
            foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(206.5, 248 + a), (312.5, 244 + a), (210 + a, 351)])
            {
                g.Fill(Iso.Top(0, Shape.Oval(x, y, 1.7, 1.7)), a % 18 == 0 ? aqua : coral);
                g.Fill(Iso.Top(0, Shape.Oval(x, y, 0.9, 0.9)), tile);
            }
        }

        g.Rosette(new Spot(316, 226), 8, coral, aqua, Mosaic.Fish);
        g.BeachTowel(196, 251, Palette.Rose, kind: 1);
        g.BeachTowel(319, 258, Palette.Butter, kind: 4);
        g.Puddle(208, 233, 0.9);
        g.Puddle(204, 296);
        g.Puddle(250, 350, 0.8);
        g.Puddle(309, 262);
        Slides.Shade(g);
    }

    private static void Basin(Easel g)
    {
        Shape surface = water.ToShape();
        // The water covers the inner half of these strokes too, leaving 22.5 units of pale stone
        // and 2.5 of dark outline around it.
        g.Stroke(surface, Strokes.Stone.Ink, 50);
        g.Stroke(surface, "FFFBF2", 45);
        Spot top = Iso.At(240, 230);
        Spot low = Iso.At(290, 340);
        g.Fill(surface, Fade.Along(top.X, top.Y, low.X, low.Y, (0, "9CE8EC", 1), (0.5, "6CD2E8", 1), (1, "50B8E0", 1)));
        using (g.Clip(surface))
        {
            // The lines run beyond the water, for instance up to x = 342 where the basin ends at
            // 304, and rely on the clip to cut them to its shape.
            for (double a = 210; a < 345; a += 3)
            {
                g.Trace("FFFFFF", 1.6, 0.18, a, 215, a, 345);
                g.Trace("FFFFFF", 1.6, 0.18, 210, a, 306, a);
            }

            Whale(g, 256, 276);
            Glitter(g);
            // These five are the far sides of the basin, the ones whose inner faces can be seen
            // from the front. Each gets a shade down to 76 below the ground and a row of tiles one
            // cell wide, whose tones alternate with the whole part of a: 213.5 counts as odd,
            // 214.5 as even.
            foreach (var (face, from, to) in new[] { (Facade.AlongX(241.5), 213.5, 261.5), (Facade.AlongY(213.5), 241.5, 341.5),
                (Facade.AlongX(219.5), 261.5, 296.5), (Facade.AlongY(261.5), 219.5, 241.5), (Facade.AlongX(241.5), 296, 304) })
            {
                g.Fill(face.Panel(from, -76, to, 0), "2F8EC0", 0.22);
                for (double a = from; a < to; a++)
                {
                    g.Draw(face.Panel(a, -26, a + 1, 0), face.Tone((int)a % 2 == 0 ? "5CB8E0" : "B4ECF4"), "68C0E0", 1.2);
                }
            }

            // The pool is full to the brim: rings float right up to it, over the tiles.
            g.Fill(surface, "7CD8EC", 0.3);
            // Within the clip only the inner 6 of these 12 units show. The thin line after the
            // clip straddles the edge at its full width.
            g.Stroke(surface, "E4FCFF", 12, 0.8);
        }

        g.Stroke(surface, "4FA3CB", 3, 0.8);
    }

    /// <summary>The picture on the pool's floor.</summary>
    private static void Whale(Easel g, double x, double y)
    {
        using Easel.Held flat = g.OnGround(x, y);
        // On the ground, a turn of -45 degrees points the picture's own x axis straight to the
        // right of the view, so the whale lies level instead of along the tiles.
        g.Canvas.RotateDegrees(-45);
        Tint blue = "2C84C8";
        g.Stroke(Shape.Oval(0, 0, 420, 420), blue, 26, 0.3);
        g.Stroke(Shape.Oval(0, 0, 384, 384), "FFFFFF", 12, 0.5);
        Shape body = new Shape()
            .From(-280, 60).Bend(-290, -190, 20, -200, 110, -10).Bend(150, 60, 200, 10, 205, -60).Bend(140, -90, 130, -150, 140, -190)
            .Bend(190, -170, 215, -150, 228, -120).Bend(250, -150, 280, -165, 320, -160).Bend(320, -110, 295, -70, 262, -50)
                .Bend(250, 260, -270, 300, -280, 60);
        g.Fill(body, blue, 0.5);
        g.Fill(new Shape().From(-272, 100).Bend(-140, 150, 40, 110, 170, 130).Bend(40, 240, -230, 240, -272, 100), "FFFFFF", 0.55);
        g.Fill(Shape.Oval(-160, 10, 16, 22), "FFFFFF", 0.9);
        g.Stroke(Shape.Curve(-110, -160, -130, -250, -190, -250).Add(Shape.Curve(-110, -160, -86, -270, -26, -260)), "FFFFFF", 20, 0.7);
    }

    /// <summary>The net of light that waves throw on the floor.</summary>
    private static void Glitter(Easel g)
    {
        var scatter = new Pick("glitter");
        for (double x = 216; x < 304; x += 5.5)
        {
            for (double y = 222; y < 342; y += 5.5)
            {
                // Each point takes its four numbers before the test for visibility, so the net of
                // light keeps its pattern whichever part of the picture is drawn. A curve reaches
                // at most 84 to either side, which the margin of 90 covers.
                Spot p = Iso.At(x + scatter.Between(-2, 2), y + scatter.Between(-2, 2));
                double a = scatter.Between(40, 84);
                double b = scatter.Between(14, 30);
                if (g.Sees(p.X - 90, p.Y - 40, p.X + 90, p.Y + 40))
                {
                    g.Stroke(Shape.Curve(-a, 0, -a * 0.5, -b * 0.6, 0, -b * 0.2, a * 0.5, -b, a, -b * 0.3).Shift(p.X, p.Y),
                        "FFFFFF", b / 6, 0.42);
                }
            }
        }
    }

    private static void Toys(Easel g)
    {
        // The third number picks the ring's colour from Strokes.Bright.
        foreach (var (x, y, colour) in (ReadOnlySpan<(double, double, int)>)
            [(244, 306, 0), (286, 322, 1), (232, 328, 3), (240, 253, 1), (290, 284, 5)])
        {
            using Easel.Held afloat = g.OnGround(x, y, up: 8);
            g.Stroke(Shape.Oval(20, 20, 46, 46), "2F7EAE", 28, 0.25);
            g.Stroke(Shape.Oval(6, 6, 76, 76), "FFFFFF", 4, 0.7);
            g.Lifebuoy(46, Strokes.Bright[colour]);
        }

        g.BeachBall(252, 250);
        g.BeachBall(266, 312);
        g.Box(274, 294, 0, 286, 299.5, 16, Palette.Rose, edge: 1, top: 9, bottom: 4);
        // The pillow starts at 12, below the mattress's top at 16, so no gap can show between
        // them.
        g.Box(274, 294, 12, 277, 299.5, 28, Strokes.Cream, edge: 1, top: 9);
        // The four positions make two pairs of rails 3.4 cells apart, standing on the pool's near
        // edge at y = 342.
        foreach (double x in (ReadOnlySpan<double>)[240, 243.4, 284, 287.4])
        {
            Spot p = Iso.At(x, 342);
            g.Rod(new Shape().From(p.X - 30, p.Y + 16).Bend(p.X - 30, p.Y - 100, p.X + 30, p.Y - 120, p.X + 30, p.Y - 10), "DCE8F0", 7);
        }

        using Easel.Held large = g.Shrink(Iso.At(262, 328), 3);
        g.Duck(262, 328, Palette.Butter, left: false);
    }

    /// <summary>Beds of ferns, low enough to step through.</summary>
    private static void Edges(Easel g)
    {
        Spot[] corner = Planting.Outline(7, 187, 178, 216, 178, 216, 218, 187, 218);
        g.RaisedBed(corner, [Palette.Rose, Palette.Butter, Palette.White], high: 10);
        foreach (var (x, y, flower) in (ReadOnlySpan<(double, double, int)>)[(195, 186, 0), (206, 187, 3), (194, 197, 1), (203, 198, 0),
            (195, 209, 3), (211, 200, 1), (207, 210, 0)])
        {
            g.Fern(x, y, 160, Strokes.Bright[flower], up: 24);
        }

        g.Rocks(200, 213, 56);
        foreach (var (x0, y0, x1, y1) in (ReadOnlySpan<(double, double, double, double)>)[(329, 236, 336, 290), (214, 356, 280, 363)])
        {
            g.Kerbed(Planting.Oblong(x0, y0, x1, y1), "4E9460", high: 10);
            g.Drift(Planting.Oblong(x0, y0, x1, y1), [Palette.Rose, Palette.Butter], up: 10);
            for (double a = 4; a < Math.Max(x1 - x0, y1 - y0) - 2; a += 7)
            {
                // Ferns follow the longer side, and 3.5 is half of the 7 cells that both beds
                // measure across, which keeps them on the middle line. The bed of 7 by 54 gets
                // seven ferns, from 4 to 46 along y; the one of 66 by 7 gets nine along x.
                bool alongX = x1 - x0 > y1 - y0;
                g.Fern(alongX ? x0 + a : x0 + 3.5, alongX ? y0 + 3.5 : y0 + a, 120, Palette.Coral, up: 14);
            }
        }
    }
}
