/*
 * Paints a spring garden in layers. Draw puts the lawn, fields, ways, grass pieces and two fence
 * sides straight onto the easel, so each layer covers the one before. The big eggs go to Stand as
 * callbacks, and Woods and Finish come last. Positions are in cells, which Iso.At turns into
 * canvas spots; inside OnGround 20 units make one cell.
 */
using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>The rabbits' garden in spring: paths from each egg house to the statue, and fields of tulips beyond the fence.</summary>
internal static class EasterPicture
{
    public static readonly Plot Walk = Plot.Of((0, 0, 102, 102));

    /// <summary>
    /// Four of the ways start at this cell, and the rings and the egg wreath are centred on it, so
    /// those numbers in ways must move with it.
    /// </summary>
    private static readonly Spot middle = new(59, 66);

    /// <summary>Through x, y, x, y ... cells, from the round place to a door or a gate.</summary>
    private static readonly double[][] ways =
    [
        [59, 66, 42, 60, 26, 66, 7, 68], [34, 62, 28, 50, 20, 46, 10, 46], [59, 66, 54, 50, 46, 42, 45, 29],
        [52, 48, 64, 42, 71, 36, 71, 26], [59, 66, 80, 62, 98, 68, 114, 66, 150, 70],
        [59, 66, 60, 86, 66, 104, 62, 150], [60, 86, 50, 96, 40, 101, 31, 102],
    ];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        s.Lawn();
        // The fields reach from -33 (far strip 2) to 136 (near strip 3), and this square takes
        // them in. The result is dropped, so the line counts on And changing Bare itself.
        s.Bare.And(Plot.Of((-34, -34, 150, 150)));
        Fields(g);
        Ways(g);
        Grass(g);
        Pickets(g, Facade.AlongY(-8), -8, 110);
        Pickets(g, Facade.AlongX(-8), -8, 110);
        foreach (var (kind, (x, y)) in new[]
        {
            (-3.5, -3.5), (-4, 14), (16, -4), (44, -4), (-4, 94), (92, -4), (86, 116), (120, 90),
        }.Index())
        {
            s.Stand(x, y, 260, 140, () =>
            {
                g.Footing(x, y, 66);
                // Heights go 190, 166, 142 and round again.
                g.Egg(Iso.At(x, y), 190 - (kind % 3 * 24), kind);
            });
        }

        s.Woods("easter");
        s.Finish();
    }

    private static void Fields(Easel g)
    {
        // Farthest strip first, at -33, -25 and -17, so that nearer tulips overlap those behind.
        for (int strip = 2; strip >= 0; strip--)
        {
            double far = -17 - (strip * 8);
            Field(g, far, -8, far + 6, 112, Eggs.Tulips[strip]);
            Field(g, -8, far, 112, far + 6, Eggs.Tulips[strip]);
        }

        // The gaps, 57 to 72 in x and 58 to 75 in y, let two ways run out between the beds; a way
        // is 156 / 20 = 7.8 cells wide at its edge.
        for (int strip = 0; strip < 4; strip++)
        {
            double near = 106 + (strip * 8);
            Field(g, near, 4, near + 6, strip < 2 ? 38 : 58, Eggs.Tulips[strip]);
            Field(g, near, 75, near + 6, 104, Eggs.Tulips[strip]);
            Field(g, strip == 0 ? 36 : 8, near, 57, near + 6, Eggs.Tulips[strip]);
            Field(g, 72, near, 104, near + 6, Eggs.Tulips[strip]);
        }
    }

    private static void Field(Easel g, double x0, double y0, double x1, double y1, Tint petals)
    {
        g.Kerbed(Planting.Oblong(x0, y0, x1, y1, 2), "5C9458", high: 10);
        for (double x = x0 + 1.2; x < x1 - 0.6; x += 1.7)
        {
            for (double y = y0 + 1.2; y < y1 - 0.6; y += 1.7)
            {
                Spot foot = Iso.At(x, y, 10) + new Spot(Math.Sin((x * 7) + (y * 3)) * 7, 0);
                // The box has to hold a whole tulip, which reaches 16 to each side and 66 up, or
                // flowers at the rim of the view would be missing.
                if (g.Sees(foot.X - 20, foot.Y - 70, foot.X + 20, foot.Y + 6))
                {
                    g.Tulip(foot, petals);
                }
            }
        }
    }

    private static void Ways(Easel g)
    {
        Tint gravel = "F6E6C4";
        using (g.OnGround())
        {
            // Every edge first and then every filling, so that the ways run into each other.
            Shape[] lines = [.. ways.Select(way => Shape.Curve([.. way.Select(cell => cell * 20)]))];
            // Each pass is 16 narrower, which leaves a rim of 8 on both sides.
            foreach (var (colour, width) in (ReadOnlySpan<(Tint, double)>)[("8CBC68", 156), ("D8B890", 140), (gravel, 124)])
            {
                Array.ForEach(lines, line => g.Stroke(line, colour, width));
            }

            foreach (var (i, (at, _)) in lines.SelectMany(line => Paving.Along(line, step: 78)).Index())
            {
                Tint stone = Eggs.Shells[i % Eggs.Shells.Length].Mix(gravel, 0.35);
                // Even stones shift left and down by 8, odd ones right and up, so the line
                // staggers.
                g.Draw(Shape.Oval(at.X + (i % 2 * 16) - 8, at.Y + 8 - (i % 2 * 16), 30, 30), stone, stone.Deep, 2);
            }
        }

        g.Rings(middle, 19, 1.6, Strokes.Cream, Eggs.Shells[0], gravel, gravel, gravel,
            gravel, gravel, Eggs.Shells[1], Strokes.Cream, gravel, gravel);
        for (int i = 0; i < 16; i++)
        {
            using Easel.Held flat = g.OnGround(middle.X, middle.Y);
            // Sixteen steps of 22.5 degrees close the circle. The ground is taken anew for each
            // egg, so the turns do not add up.
            g.Canvas.RotateDegrees(i * 22.5f);
            g.Egg(new Spot(0, -190), 104, i);
        }
    }

    /// <summary>What lies low enough in the grass to step over.</summary>
    private static void Grass(Easel g)
    {
        g.Blanket(24, 18, Eggs.Shells[0]);
        g.Blanket(82, 80, Eggs.Shells[1]);
        g.Blanket(33, 79, Eggs.Shells[3]);
        (double X, double Y)[] patches =
        [
            (36, 46), (24, 57), (32, 34), (72, 48), (82, 52), (61, 36), (42, 88), (76, 94), (90, 92), (12, 12),
            (10, 88), (92, 26), (92, 56), (30, 6), (78, 6),
        ];
        foreach (var (i, (x, y)) in patches.Index())
        {
            g.Daisies(x, y, 5, Eggs.Tulips[1 + (i % 4)]);
            if (i % 2 == 0)
            {
                g.Egg(Iso.At(x, y), 46, i / 2);
                g.Egg(Iso.At(x + 1.8, y + 0.2), 38, (i / 2) + 1);
            }
        }

        g.Bunny(Iso.At(36, 53), Palette.White);
        g.Bunny(Iso.At(77, 53), "E0BC94", mirrored: true);
        g.Bunny(Iso.At(36, 72), "D8D0D8");
    }

    private static void Pickets(Easel g, Facade face, double from, double to)
    {
        foreach (double z in (ReadOnlySpan<double>)[24, 62])
        {
            g.Inked(face.Panel(from, z, to, z + 10), face.Tone(Strokes.Cream).Right, 1.6);
        }

        // Pickets stand 0.2 ahead of the rails so that they cover them.
        for (double a = from + 0.8; a < to; a += 1.6)
        {
            using Easel.Held wall = g.OnWall(face, a, ahead: 0.2);
            g.Inked(Strokes.Arch(0, 0, 20, 96), face.Tone(Palette.White), 1.8);
        }
    }
}
