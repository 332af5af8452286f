/*
 * Draws single flowers, loose patches of them and whole beds with a stone kerb. Outline, Oblong
 * and Circle turn a few numbers into a closed ring of points in cells, whose last point joins the
 * first without being repeated. RaisedBed hands such a ring to Kerbed for the stone and the
 * filling, and then to Drift, which plants it at the height of the kerb. Drift places a Tuft at
 * each spot that lies far enough inside by FromEdge, and a Tuft with round heads draws them with
 * Bloom. For thumbnails the small shapes are replaced by plain boxes or left out.
 */
namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Flowers, and the kerbed beds that they grow in.</summary>
internal static class Planting
{
    /// <summary>
    /// Drift reads such a list from a bed's edge inwards: the first colour is the outermost ring,
    /// and after the last one the list starts over.
    /// </summary>
    public static readonly Tint[] Warm = ["FFFBF2", "F2705C", Palette.Butter, Palette.Rose];
    public static readonly Tint[] Cool = [Palette.Rose, "FFFBF2", "A68BE0", "F27C9C"];
    public static readonly Tint[] Sunny = [Palette.Butter, "8FA8F0", "FFFBF2", "F79A4C"];

    /// <summary>One flower's head, seen from above.</summary>
    public static void Bloom(this Easel g, double x, double y, double radius, Tint petals)
    {
        if (g.IsThumbnail())
        {
            g.Fill(Shape.Box(x - radius, y - radius, radius * 2, radius * 2), petals);
            return;
        }

        Shape head = new Shape().From(x, y - (radius * 0.55));
        for (int i = 0; i < 5; i++)
        {
            // A petal spans a fifth of a turn, 72 degrees, and its two control points lie 3.6
            // degrees beyond its ends, so that it bulges past the notches on both sides. The fifth
            // petal ends after a full turn, where the outline began.
            var (s0, c0) = Math.SinCos((i - 0.05) * Math.PI * 0.4);
            var (s1, c1) = Math.SinCos((i + 1.05) * Math.PI * 0.4);
            var (s2, c2) = Math.SinCos((i + 1) * Math.PI * 0.4);
            double far = radius * 1.4;
            head.Bend(x + (s0 * far), y - (c0 * far * 0.9), x + (s1 * far), y - (c1 * far * 0.9),
                x + (s2 * radius * 0.55), y - (c2 * radius * 0.55));
        }

        g.Draw(head, petals, petals.Ink.Mix(petals, 0.35), 1.3);
        g.Fill(Shape.Oval(x, y, radius * 0.3, radius * 0.28), petals.Base.Blue < 120 && petals.Base.Green > 190 ? "C97A2E" : "FFD45E");
    }

    /// <summary>A plant in flower. Blue ones grow in spikes, red ones are tulips, all others have round heads.</summary>
    public static void Tuft(this Easel g, Spot foot, Tint petals)
    {
        if (g.IsThumbnail())
        {
            g.Bloom(foot.X, foot.Y - 20, 13, petals);
            return;
        }

        using Easel.Held here = g.Standing(foot, mirrored: (int)Math.Abs(foot.X + foot.Y) % 2 == 0);
        // Leaf colour and mirroring follow from the position and not from chance, so a plant looks
        // the same each time it is drawn.
        Tint leaf = (int)Math.Abs(foot.X) % 3 == 0 ? "7CC06C" : "62B06E";
        Shape leaves = new Shape().From(0, 6).Bend(-18, 8, -28, -2, -29, -14).To(-16, -11).To(-17, -29).To(-5, -18).To(2, -33).To(8, -17)
            .To(20, -27).To(18, -10).To(30, -12).Bend(26, 0, 16, 8, 0, 6);
        g.Draw(leaves, leaf, "39764E", 1.6);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(1, -33), (-15, -21), (14, -17)])
        {
            // The order of these tests matters. A68BE0 has a green of 139, just under the limit
            // for tulips, but its blue is greater than its red, so it has already become a spike.
            if (petals.Base.Blue > petals.Base.Red)
            {
                g.Draw(Shape.Blob(x, y - 22, x + 6, y - 4, x, y + 7, x - 6, y - 4), petals, petals.Ink.Mix(petals, 0.3), 1.3);
                g.Stroke(Shape.Line(x - 1, y - 13, x - 2, y - 2), petals.Glint, 2.6, 0.8);
            }
            else if (petals.Base.Green < 140)
            {
                Shape cup = new Shape().From(x - 8, y - 12).To(x - 3, y - 7).To(x, y - 14).To(x + 3, y - 7).To(x + 8, y - 12)
                    .Bend(x + 11, y + 9, x - 11, y + 9, x - 8, y - 12);
                g.Draw(cup, petals, petals.Ink.Mix(petals, 0.3), 1.4);
                g.Stroke(Shape.Line(x - 4, y - 6, x - 3, y - 1), petals.Glint, 2.4, 0.8);
            }
            else
            {
                g.Bloom(x, y, 10, petals);
            }
        }
    }

    /// <summary>An outline through x, y, x, y ... cells with its corners rounded.</summary>
    public static Spot[] Outline(double radius, params ReadOnlySpan<double> corners)
    {
        // The numbers are taken in pairs, so their count must be even; a lone last number would
        // fail at pair[1].
        Spot[] all = [.. corners.ToArray().Chunk(2).Select(pair => new Spot(pair[0], pair[1]))];
        var outline = new List<Spot>();
        for (int i = 0; i < all.Length; i++)
        {
            Spot corner = all[i];
            // The curve starts one radius away from the corner, but at most halfway along the
            // side, so the curves at the two ends of a short side can't cross. With a radius of 3,
            // a side of 10 loses 3 at each end and a side of 4 loses 2.
            Spot Towards(Spot other) => corner + ((other - corner) * Math.Min(0.5, radius / (other - corner).Length));
            Spot from = Towards(all[(i + all.Length - 1) % all.Length]);
            Spot to = Towards(all[(i + 1) % all.Length]);
            for (int step = 0; step <= 8; step++)
            {
                double t = step / 8.0;
                outline.Add((from * ((1 - t) * (1 - t))) + (corner * (2 * t * (1 - t))) + (to * (t * t)));
            }
        }

        return [.. outline];
    }

    public static Spot[] Oblong(double x0, double y0, double x1, double y1, double radius = 3) =>
        Outline(radius, x0, y0, x1, y0, x1, y1, x0, y1);

    public static Spot[] Circle(double x, double y, double radius) =>
        [.. Enumerable.Range(0, 40)
            .Select(i => new Spot(x + (Math.Cos(i * Math.PI / 20) * radius), y + (Math.Sin(i * Math.PI / 20) * radius)))];

    /// <summary>A stone kerb around an outline, filled to its top.</summary>
    public static void Kerbed(this Easel g, Spot[] outline, Tint filling, double high = 20)
    {
        Tint stone = Strokes.Stone;
        Shape foot = Iso.Top(0, Shape.Polygon(outline));
        Shape top = foot.Shift(0, -high);
        g.Stroke(foot.Shift(6, 5), Strokes.Shadow, 28, 0.16);
        g.Stroke(foot, stone.Ink, 22);
        g.Stroke(foot.Shift(0, -high / 2), stone.Ink, 22);
        // The kerb's wall is a stack of outlines 5 units apart. For a height of 20 they lie at 0,
        // 5, 10 and 15, and the filling and the top stones then cover the uppermost.
        for (double up = 0; up < high; up += 5)
        {
            g.Stroke(foot.Shift(0, -up), stone.Shade(0.55), 18);
        }

        g.Fill(top, filling);
        g.Stroke(top, stone.Ink.Mix(stone, 0.3), 21);
        g.Stroke(top, stone.Top, 17);
        double walked = 0;
        for (int i = 0; i < outline.Length && !g.IsThumbnail(); i++)
        {
            Spot way = outline[(i + 1) % outline.Length] - outline[i];
            // What is left of the distance carries over to the next side, so the joints stay 3
            // cells apart even on curves made of short sides. It doesn't fall below zero, so a
            // side without length is skipped before anything is divided by that length.
            for (; walked < way.Length; walked += 3)
            {
                Spot at = outline[i] + (way * (walked / way.Length));
                Spot side = new Spot(-way.Y, way.X) * (0.4 / way.Length);
                g.Stroke(Iso.Top(high, Shape.Line(at.X - side.X, at.Y - side.Y, at.X + side.X, at.Y + side.Y)), stone.Ink, 1.6, 0.45);
            }

            walked -= way.Length;
        }
    }

    /// <summary>A kerbed bed, planted in rings of colour from its edge inwards.</summary>
    public static void RaisedBed(this Easel g, Spot[] outline, Tint[] colours, double high = 20)
    {
        g.Kerbed(outline, "4E9460", high);
        g.Drift(outline, colours, high);
    }

    /// <summary>Flowers that fill an outline in rings of colour.</summary>
    public static void Drift(this Easel g, Spot[] outline, Tint[] colours, double up)
    {
        Plot plot = new Plot().And([.. outline.SelectMany(p => new[] { p.X, p.Y })]);
        // The seed comes from the bed's own corner, and each point of the grid takes its two
        // numbers before any plant is dropped for being out of view. Filtering inside the loops
        // would shift the sequence and move plants from one view to the next.
        var scatter = new Pick($"bed{plot.Left:0}{plot.Top:0}");
        var plants = new List<Spot>();
        for (double x = plot.Left + 1.3; x < plot.Right; x += 1.75)
        {
            for (double y = plot.Top + 1.3; y < plot.Bottom; y += 1.75)
            {
                plants.Add(new Spot(x + scatter.Between(-0.25, 0.25), y + scatter.Between(-0.25, 0.25)));
            }
        }

        bool Seen(Spot foot) => g.Sees(foot.X - 36, foot.Y - 66, foot.X + 36, foot.Y + 14);
        // Sorting by x + y paints from back to front, so nearer plants overlap those behind them.
        foreach (Spot plant in plants.Where(p => Seen(Iso.At(p.X, p.Y, up)) && plot.Holds(p.X, p.Y)).OrderBy(p => p.X + p.Y))
        {
            double inside = FromEdge(outline, plant);
            if (inside > 0.8)
            {
                // Rings are 2.5 cells wide, though the bare strip along the kerb cuts the first to
                // 1.7. A plant 3 cells in takes colours[1]; with four colours, one 10.2 cells in
                // gets 4 % 4 = 0 and starts the list again. The list must not be empty.
                g.Tuft(Iso.At(plant.X, plant.Y, up), colours[(int)(inside / 2.5) % colours.Length]);
            }
        }
    }

    /// <summary>Flowers that lie flat in the grass, for lawns that people walk on; the radius is in cells.</summary>
    public static void Daisies(this Easel g, double x, double y, double radius, Tint petals)
    {
        Shape patch = Iso.Top(0, Shape.Oval(x, y, radius, radius));
        g.Blur(patch, "6CB058", 12, 0.4);
        for (int i = 0; i < radius * radius * 1.2; i++)
        {
            // A turn of 2.4 radians, close to the golden angle, together with a distance that
            // grows as the square root of i, spreads the flowers evenly. A radius of 3 gives 11
            // flowers, the last 2.89 cells out, so no centre passes the radius.
            var (sin, cos) = Math.SinCos(i * 2.4);
            Spot p = Iso.At(x + (cos * Math.Sqrt(i / 1.2)), y + (sin * Math.Sqrt(i / 1.2)));
            g.Fill(Shape.Oval(p.X + 7, p.Y + 6, 11, 5), "5CA458");
            g.Bloom(p.X, p.Y, 8 + (i * 7 % 5), i % 3 == 0 ? Palette.White : petals);
        }
    }

    /// <summary>Leaves and flowers that spill from a pot or a basket.</summary>
    public static void Posy(this Easel g, Spot middle, double radius, Tint petals)
    {
        g.Clump(middle, radius, Foliage.Green);
        // A radius of 20 gives 3 + 2 = 5 flowers, with the outermost 16.3 units from the middle.
        int count = (int)(radius * radius / 110) + 2;
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = Math.SinCos(i * 2.4);
            double far = Math.Sqrt((i + 0.5) / count) * radius * 0.86;
            g.Bloom(middle.X + (cos * far), middle.Y + (sin * far * 0.8) - 3, 9, i % 4 == 3 ? Palette.White : petals);
        }
    }

    /// <summary>
    /// The distance to the nearest side is the same whether p lies inside or outside, which is why
    /// Drift also asks plot.Holds.
    /// </summary>
    private static double FromEdge(Spot[] outline, Spot p)
    {
        double nearest = double.MaxValue;
        for (int i = 0; i < outline.Length; i++)
        {
            Spot way = outline[(i + 1) % outline.Length] - outline[i];
            Spot to = p - outline[i];
            // Clamping makes the distance run to a corner once p lies past the end of a side: from
            // (13, 4) to the side (0, 0) to (10, 0) it is 5. The 1e-9 prevents a division by zero
            // on sides without length, which Outline can make where two curves meet halfway.
            double along = Math.Clamp(((to.X * way.X) + (to.Y * way.Y)) / Math.Max(1e-9, (way.X * way.X) + (way.Y * way.Y)), 0, 1);
            nearest = Math.Min(nearest, (to - (way * along)).Length);
        }

        return nearest;
    }
}
