/*
 * Flat decoration for the ground, as extensions of Easel that other pictures call. Most of it
 * works inside OnGround, where the origin is a cell and 20 units make a cell; Held values end that
 * setting when the method returns. Setts and Rings lay single stones in tones from Tones, Edging
 * builds on Setts, and Rosette on Rings plus one of the Mosaic painters. Along is different: it
 * paints nothing and only measures a line for callers that set things along it.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Ground that is worth looking at: setts, inlays, rugs, and what lies on them. All of it is flat enough to walk over.</summary>
internal static class Paving
{
    /// <summary>Stones of slightly different tones in staggered rows.</summary>
    public static void Setts(this Easel g, Plot plot, Tint stone, double length = 4, double width = 2.5, double round = 5)
    {
        Shape ground = plot.ToShape();
        // A thumbnail gets one plain area, as single stones would be too small to see.
        if (g.IsThumbnail())
        {
            g.Fill(ground, stone);
            return;
        }

        // This darker ground shows through between the stones as their joints.
        g.Fill(ground, stone.Shade(0.42));
        Tint[] tones = Tones(stone);
        using Easel.Held inside = g.Clip(ground);
        using Easel.Held flat = g.OnGround();
        var scatter = new Pick("setts");
        for (int row = 0; plot.Top + (row * width) < plot.Bottom; row++)
        {
            double top = (plot.Top + (row * width)) * 20;
            // Odd rows begin half a stone further left, 2 cells for a length of 4. Stones that
            // stick out over the edge are cut by the clip.
            for (double left = (plot.Left - (row % 2 * length / 2)) * 20; left < plot.Right * 20; left += length * 20)
            {
                // The tone is picked before the test for visibility. Picked inside it, the stones
                // would change colour with the part of the picture that is being painted.
                Tint tone = tones[scatter.Next(tones.Length)];
                if (g.Sees(left, top, left + (length * 20), top + (width * 20)))
                {
                    // 1.4 is left free on each side, so a 4 by 2.5 stone measures 77.2 by 47.2 and
                    // joints are 2.8 wide.
                    g.Fill(Shape.Box(left + 1.4, top + 1.4, (length * 20) - 2.8, (width * 20) - 2.8, round), tone);
                }
            }
        }
    }

    /// <summary>A straight row of edging stones.</summary>
    public static void Edging(this Easel g, double x0, double y0, double x1, double y1, Tint stone)
    {
        bool alongX = x1 - x0 > y1 - y0;
        // Setts lays its rows along x, so for an edge along y the thickness becomes the length and
        // 3 the width of a row. An edge from (0, 0) to (30, 1) has stones of 3 by 1.
        g.Setts(Plot.Of((x0, y0, x1, y1)), stone, alongX ? 3 : x1 - x0, alongX ? y1 - y0 : 3, round: 2);
        g.Stroke(Iso.Area(x0, y0, x1, y1), stone.Ink, 1.8, 0.5);
    }

    /// <summary>Rings of stones around a cell, the colours from the outside in.</summary>
    public static void Rings(this Easel g, Spot cell, double radius, double width, params ReadOnlySpan<Tint> colours)
    {
        using Easel.Held flat = g.OnGround(cell.X, cell.Y);
        if (!g.Sees(-radius * 20, -radius * 20, radius * 20, radius * 20))
        {
            return;
        }

        var scatter = new Pick("rings");
        for (int ring = 0; ring < colours.Length; ring++)
        {
            double outer = (radius - (ring * width)) * 20;
            double inner = outer - (width * 20);
            Tint[] tones = Tones(colours[ring]);
            // Fills the whole disc, not just a band: it hides what was there before, and each
            // further ring paints over its middle. Inside the last ring this dark tone remains
            // until the caller covers it.
            g.Fill(Shape.Oval(0, 0, outer + 1, outer + 1), colours[ring].Shade(0.55));
            // One stone for about 9 units of radius: radius 16 gives 320 / 9 = 35 stones. Small
            // rings keep at least 8.
            int count = Math.Max(8, (int)(outer / 9));
            for (int i = 0; i < count; i++)
            {
                // A stone takes 95 percent of its step, and the rest is the joint. Each ring is
                // turned by half a step more than the one outside it, so that joints do not line
                // up from a common start.
                var (s0, c0) = Math.SinCos((i + (ring * 0.5) + 0.025) * Math.PI * 2 / count);
                var (s1, c1) = Math.SinCos((i + (ring * 0.5) + 0.975) * Math.PI * 2 / count);
                double a = outer - 1.4;
                double b = inner + 1.4;
                g.Fill(Shape.Line(c0 * a, s0 * a, c1 * a, s1 * a, c1 * b, s1 * b, c0 * b, s0 * b).Close(),
                    tones[scatter.Next(tones.Length)]);
            }
        }
    }

    /// <summary>A round picture of stones in a ring.</summary>
    public static void Rosette(this Easel g, Spot cell, double radius, Tint frame, Tint rays, Mosaic picture = Mosaic.Compass)
    {
        g.Rings(cell, radius, 1.5, frame, Strokes.Cream);
        using Easel.Held flat = g.OnGround(cell.X, cell.Y);
        // The two rings take 2 * 1.5 = 3 cells, so the picture begins where they end. The radius
        // has to be larger than 3.
        double far = (radius - 3) * 20;
        g.Fill(Shape.Oval(0, 0, far, far), rays.Mix(Strokes.Cream, 0.72));
        Action<Easel, double, Tint, Tint> draw = picture switch
        {
            Mosaic.Blossom => Blossom,
            Mosaic.Fish => Fish,
            Mosaic.Sun => Sun,
            Mosaic.Waves => Waves,
            _ => Compass,
        };
        // Painters draw around the origin and may leave the canvas turned or scaled, because it is
        // held until this method ends.
        draw(g, far, frame, rays);
    }

    private static void Compass(Easel g, double far, Tint frame, Tint rays)
    {
        // The odd, shorter points come first, so the four main points lie over them.
        foreach (int i in (ReadOnlySpan<int>)[1, 3, 5, 7, 0, 2, 4, 6])
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 4);
            double tip = far * (i % 2 == 0 ? 0.98 : 0.8);
            Tint colour = i % 2 == 0 ? rays : frame;
            foreach (double side in (ReadOnlySpan<double>)[-0.2, 0.2])
            {
                // Half a point: centre, shoulder, tip. For i = 0 the shoulder is at (0.24, -0.2)
                // or (0.24, 0.2) of far and the tip at (0.98, 0). One half is lighter, which makes
                // the point look folded.
                Shape half = Shape.Line(0, 0, ((cos * 0.24) - (sin * side)) * far,
                    ((sin * 0.24) + (cos * side)) * far, cos * tip, sin * tip).Close();
                g.Draw(half, side < 0 ? colour : colour.Light(0.5), colour.Shade(0.7), 1.6);
            }
        }

        Middle(g, far * 0.12);
    }

    private static void Blossom(Easel g, double far, Tint frame, Tint rays)
    {
        foreach (var (reach, colour) in (ReadOnlySpan<(double, Tint)>)[(0.96, rays.Light(0.2)), (0.6, frame.Light(0.4))])
        {
            for (int i = 0; i < 8; i++)
            {
                // Turns add up over both rounds. The outer petals end at 22.5 + 7 * 45 = 337.5
                // degrees, so the next 22.5 starts the inner ones at 360, right between the outer
                // ones.
                g.Canvas.RotateDegrees(i == 0 ? 22.5f : 45);
                g.Draw(Shape.Oval(far * reach * 0.6, 0, far * reach * 0.4, far * reach * 0.21), colour, colour.Shade(0.7), 1.8);
            }
        }

        Middle(g, far * 0.16);
    }

    private static void Fish(Easel g, double far, Tint frame, Tint rays)
    {
        g.Canvas.RotateDegrees(-45);
        // From here one unit is the whole radius, and this goes for line widths too: 0.03 is 3
        // when far is 100.
        g.Canvas.Scale((float)far);
        Tint colour = rays.Light(0.1);
        Shape tail = Shape.Line(0.3, 0, 0.76, -0.34, 0.64, 0, 0.76, 0.34).Close();
        Shape fin = Shape.Line(-0.24, -0.28, 0.1, -0.56, 0.2, -0.2).Close();
        // Tail and fin go before the body, which covers the ends where they join.
        foreach (Shape part in (ReadOnlySpan<Shape>)[tail, fin])
        {
            g.Draw(part, colour.Right, colour.Deep, 0.03);
        }

        Shape body = new Shape().From(-0.76, 0).Bend(-0.5, -0.46, 0.1, -0.46, 0.44, 0).Bend(0.1, 0.46, -0.5, 0.46, -0.76, 0).Close();
        g.Draw(body, colour, colour.Deep, 0.03);
        for (int row = 0; row < 3; row++)
        {
            double x = -0.24 + (row * 0.2);
            // The stripes shrink from 0.26 to 0.14 as the body narrows towards the tail.
            double half = 0.26 - (row * 0.06);
            g.Stroke(Shape.Curve(x, -half, x + 0.09, 0, x, half), Strokes.Cream, 0.05);
        }

        g.Fill(Shape.Oval(-0.5, -0.07, 0.06, 0.06), frame.Deep);
        foreach (double y in (ReadOnlySpan<double>)[-0.72, 0.7])
        {
            g.Stroke(Shape.Curve(-0.36, y, -0.18, y - 0.08, 0, y, 0.18, y - 0.08, 0.36, y), frame, 0.06);
        }
    }

    private static void Sun(Easel g, double far, Tint frame, Tint rays)
    {
        g.Draw(Shape.Star(0, 0, far * 0.96, points: 16, inner: 0.7), frame.Light(0.3), frame.Shade(0.7), 1.8);
        g.Draw(Shape.Star(0, 0, far * 0.7, points: 8, inner: 0.72), rays.Light(0.3), rays.Shade(0.7), 1.8);
        Middle(g, far * 0.34);
    }

    private static void Waves(Easel g, double far, Tint frame, Tint rays)
    {
        g.Canvas.RotateDegrees(-45);
        using Easel.Held inside = g.Clip(Shape.Oval(0, 0, far, far));
        g.Scales(far, far, far * 0.5, rays.Shade(0.3), Strokes.Cream, rays.Light(0.3), Strokes.Cream, rays.Light(0.3));
    }

    private static void Middle(Easel g, double radius) => g.Draw(Shape.Oval(0, 0, radius, radius), Palette.Butter, Palette.Honey, 3);

    /// <summary>A round woven mat with rays, or with a picture that is drawn upright within a radius.</summary>
    public static void Mat(this Easel g, double x, double y, double radius, Tint colour, Action<double>? picture = null)
    {
        using Easel.Held flat = g.OnGround(x, y);
        double r = radius * 20;
        g.Inked(Shape.Oval(0, 0, r, r), colour, 2);
        g.Fill(Shape.Oval(0, 0, r * 0.9, r * 0.9), Strokes.Cream);
        if (picture is not null)
        {
            g.Canvas.RotateDegrees(-45);
            // The picture gets the radius it may fill, 84 for a mat of 5 cells, which leaves a
            // cream margin inside the 0.9 circle. The star pattern below is then skipped.
            picture(r * 0.84);
            return;
        }

        g.Fill(Shape.Star(0, 0, r * 0.87, points: 20, inner: 0.8), colour.Light(0.3));
        g.Fill(Shape.Oval(0, 0, r * 0.62, r * 0.62), Strokes.Cream);
        g.Stroke(Shape.Oval(0, 0, r * 0.52, r * 0.52), colour, 5);
    }

    /// <summary>Leaves or petals that have fallen around a cell.</summary>
    public static void Fallen(this Easel g, double x, double y, double radius, params ReadOnlySpan<Tint> colours)
    {
        var scatter = new Pick($"fallen{x:0}{y:0}");
        // A radius of 20 gives 48 leaves.
        for (int i = 0; i < radius * 2.4; i++)
        {
            var (sin, cos) = Math.SinCos(scatter.Part() * 6.28);
            // Distance is spread evenly along the radius, not over the area, so leaves lie thicker
            // near the middle.
            double far = radius * scatter.Part();
            Spot p = Iso.At(x + (cos * far), y + (sin * far));
            double tilt = scatter.Between(-5, 5);
            // Colours take turns, so at least one must be passed: with none, the remainder by zero
            // throws.
            Tint colour = colours[i % colours.Length];
            Shape leaf = new Shape().From(-9, -tilt).Bend(-3, -7, 4, -6, 9, tilt).Bend(3, 7, -4, 6, -9, -tilt);
            g.Draw(leaf.Shift(p.X, p.Y), colour, colour.Shade(0.9), 1.2);
        }
    }

    public static void Puddle(this Easel g, double x, double y, double size = 1)
    {
        using Easel.Held here = g.Standing(x, y, size: size);
        Shape water = Shape.Blob(-96, 2, -56, -26, 4, -22, 60, -32, 102, -4, 60, 18, 20, 34, -44, 26);
        // The shadow is a stroke along the shore; the water painted next covers its inner half.
        g.Stroke(water, Strokes.Shadow, 12, 0.12);
        g.Fill(water, Fade.Across(-96, 100, (0, "D9F1F8", 0.95), (1, "9CD0EA", 0.95)));
        g.Stroke(Shape.Line(-52, -4, -8, -4).Add(Shape.Line(4, 10, 44, 10)), "FFFFFF", 4, 0.85);
    }

    public static void Manhole(this Easel g, double x, double y)
    {
        using Easel.Held flat = g.OnGround(x, y);
        Tint iron = "8C879E";
        g.Inked(Shape.Oval(0, 0, 44, 44), iron);
        g.Draw(Shape.Oval(0, 0, 34, 34), iron.Top, iron.Deep, 2);
        g.Draw(Shape.Star(0, 0, 28, points: 8), iron, iron.Deep, 2);
    }

    /// <summary>Children's chalk squares, which run along x.</summary>
    public static void Hopscotch(this Easel g, double x, double y)
    {
        using Easel.Held flat = g.OnGround(x, y);
        int number = 0;
        foreach (var (along, across) in (ReadOnlySpan<(double, double)>)[(0, 0), (1, 0), (2, -0.5), (2, 0.5), (3, 0), (4, -0.5), (4, 0.5)])
        {
            Shape square = Shape.Box(along * 66, across * 66, 62, 62, 6);
            // The colour uses the number before it is raised and the text the one after: the first
            // square takes colour 0 and shows 1.
            g.Fill(square, Strokes.Bright[number++ % Strokes.Bright.Length], 0.6);
            g.Stroke(square, "FFFFFF", 4, 0.95);
            g.Write($"{number}", new Spot((along * 66) + 31, (across * 66) + 31), 32, "FFFFFF");
        }
    }

    /// <summary>Points at even steps along a line, each with the line's direction in radians.</summary>
    public static List<(Spot At, float Angle)> Along(Shape line, float step)
    {
        using var builder = new SkiaSharp.SKPathBuilder();
        line.WriteTo(builder);
        using SkiaSharp.SKPath path = builder.Detach();
        using var measure = new SkiaSharp.SKPathMeasure(path);
        var points = new List<(Spot, float)>();
        for (float far = 0; far < measure.Length; far += step)
        {
            measure.GetPositionAndTangent(far, out SkiaSharp.SKPoint at, out SkiaSharp.SKPoint way);
            points.Add((new Spot(at.X, at.Y), MathF.Atan2(way.Y, way.X)));
        }

        return points;
    }

    /// <summary>
    /// Repeats set the odds: of eight entries three are the plain stone and two the slightly
    /// lighter one, so the other tones stay rare.
    /// </summary>
    private static Tint[] Tones(Tint stone) =>
        [stone, stone, stone, stone.Light(0.14), stone.Light(0.14), stone.Light(0.3), stone.Shade(0.1), stone.Mix("F2B8A0", 0.14)];
}
