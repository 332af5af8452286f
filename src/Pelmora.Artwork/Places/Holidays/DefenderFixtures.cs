/*
 * Maps the keys of furniture pieces to designs, each with a label, its measures and a callback
 * that paints it when asked. Small pieces are painted within the table, while the stage and the
 * stall have methods of their own. Those share Swags for their cloth edging, and the drum serves
 * both as a table and as a prop on the stage. Colours and shields come from DefenderPicture, so
 * the pieces match the fair around them.
 */
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>The pieces that stand at the fair in the fortress.</summary>
internal static class DefenderFixtures
{
    private static readonly Tint red = DefenderPicture.Red;
    private static readonly Tint blue = DefenderPicture.Blue;

    public static readonly Dictionary<string, Design> All = new()
    {
        ["BigCupboard/BigCupboard1019"] = new("Stage", 9, 26, 440, (g, p) => Stage(g, p.W, p.L)),
        ["Cupboard/Cupboard1014"] = new("Market stall", 17, 6, 380, (g, p) => Stall(g, p.W)),
        ["Sofa/N_Sofa104"] = new("Bench with a shield", 6, 10, 170, (g, p) =>
        {
            // The bench comes first and the shield after it, on a plane at 1.2, just in front of
            // the back boards that end at 1.1.
            g.Settle(p.L, Strokes.Timber, blue);
            using Easel.Held back = g.OnWall(Facade.AlongY(1.2), p.L / 2);
            DefenderPicture.Shield(g, new Spot(0, -98), 30, red);
        }),
        ["Half_Table/G_Half_Table103"] = new("Drum table", 5, 5, 130, (g, p) =>
        {
            g.Footing(2.5, 2.5, 70);
            // The drum's skin lies 58 above its base, so the wares are set at 60. A change to the
            // drum's height must move them too.
            Drum(g, 2.5, 2.5, radius: 62, up: 0);
            g.Sample(Ware.Cakes, Iso.At(2, 2, 60), 0);
            g.Sample(Ware.Cups, Iso.At(1.8, 3.8, 60), 2, size: 0.7);
            g.Sample(Ware.Cups, Iso.At(4, 2.2, 60), 1, size: 0.7);
        }),
    };

    private static void Drum(Easel g, double x, double y, double radius, double up)
    {
        g.Turned(x, y, red, [(radius, up), (radius, up + 58)], smooth: false, inside: Strokes.Cream);
        using Easel.Held here = g.Standing(x, y, up);
        // A point on the front half of the drum's rim, for steps 0 to 8. The ellipse is half as
        // tall as it is wide: with radius 62, step 4 and high 6 it gives (0, 25), the nearest
        // point.
        Spot Rim(int step, double high) => new(Math.Cos(step * Math.PI / 8) * radius, (Math.Sin(step * Math.PI / 8) * radius / 2) - high);
        // Even steps sit low and odd steps high, which makes the zigzag cord.
        g.Stroke(Shape.Smooth([.. Enumerable.Range(0, 9).Select(i => Rim(i, i % 2 == 0 ? 6 : 52))], closed: false, tension: 0),
            Strokes.Cream, 3.4);
        // The lower hoop needs just its front half, since the drum hides the rest; the upper one
        // is a full oval because the skin is seen from above.
        g.Rod(Shape.Smooth([.. Enumerable.Range(0, 9).Select(i => Rim(i, 3))], closed: false).Add(Shape.Oval(0, -58, radius, radius / 2)),
            Palette.Butter, 5);
    }

    private static void Stage(Easel g, double deep, double length)
    {
        const double Floor = 48;
        // Half the stage's width at 20 pixels to a cell, less 8 at either end: 26 cells give 252.
        double half = (length * 10) - 8;
        g.Shadow(deep, length);
        g.Box(0, 0, 0, deep, length, Floor, Strokes.Timber, edge: 0.1, top: 2);
        for (double y = 1.6; y < length; y += 1.6)
        {
            g.Stroke(Iso.Top(Floor, Shape.Line(0.2, y, deep - 0.2, y)), Strokes.Timber.Ink, 1.6, 0.4);
        }

        using (g.OnWall(Facade.AlongY(0.6), length / 2, up: Floor))
        {
            Shape cloth = Shape.Box(-half, -330, half * 2, 330);
            g.Inked(cloth, blue);
            // The star's rays reach 520 from its middle, far past the cloth, so the clip trims
            // them to the backdrop.
            using (g.Clip(cloth))
            {
                g.Fill(Shape.Star(0, -140, 520, points: 14, inner: 0.22), blue.Light(0.3));
            }

            Laurels(g, new Spot(0, -140));
            DefenderPicture.Shield(g, new Spot(0, -146), 74, red);
            foreach (double side in (ReadOnlySpan<double>)[-1, 1])
            {
                // Paints the widest fold first, 126 pixels at the top, then 84 and 42 over it, so
                // that a strip of each wider one stays in view. They narrow together at -120,
                // where the bow is tied.
                for (int fold = 3; fold > 0; fold--)
                {
                    double edge = side * half;
                    g.Inked(new Shape().From(edge, -330).To(edge - (side * fold * 42), -330)
                        .Bend(edge - (side * fold * 40), -220, edge - (side * fold * 22), -150, edge - (side * fold * 9), -120)
                        .To(edge - (side * fold * 18), 0).To(edge, 0).Close(), fold % 2 == 0 ? red.Right : red);
                }

                g.Bow(new Spot(side * (half - 18), -120), size: 0.8, Palette.Butter);
            }

            // Comes after the curtains to hide their upper ends, and the rod then covers the top
            // of the swags.
            Swags(g, half, top: -336, deep: 54, red);
            g.Rod(Shape.Line(-half, -338, half, -338), Palette.Butter, 12);
        }

        using (g.OnWall(Facade.AlongY(deep), length / 2))
        {
            // Starts 2 pixels below the floor's edge. The curves dip about 0.9 of deep, here 41 of
            // the 46 pixels down to the ground, so the cloth hangs clear of it.
            Swags(g, half + 6, top: -Floor + 2, deep: 46, blue);
        }

        Drum(g, 4, 21, radius: 40, up: Floor);
        g.Rod(Iso.At(6, 12, Floor), Iso.At(6, 12, Floor + 170), Strokes.Iron, 4);
        g.Turned(6, 12, Strokes.Iron, [(18, Floor), (4, Floor + 10)]);
        g.Ball(Iso.At(6, 12, Floor + 176), 10, Palette.Steel);
        foreach (double y in (ReadOnlySpan<double>)[16.4, 24.4])
        {
            g.Sample(Ware.Flowers, Iso.At(7.8, y, Floor), 0, size: 1.3);
        }
    }

    private static void Laurels(Easel g, Spot middle)
    {
        // Turns a pair of leaves from -128 to 128 degrees, which leaves the wreath open at the
        // top. The sign mirrors the leaves between the two halves. The shift is renewed on each
        // pass so that the turns don't add up.
        for (int i = -8; i <= 8; i++)
        {
            using Easel.Held here = g.Shift(middle);
            g.Canvas.RotateDegrees(i * 16);
            g.Inked(Shape.Blob(0, 96, Math.Sign(i) * -22, 84, Math.Sign(i) * -34, 86, Math.Sign(i) * -20, 102)
                .Add(Shape.Blob(0, 98, Math.Sign(i) * -20, 104, Math.Sign(i) * -28, 120, Math.Sign(i) * -8, 114)), Palette.Butter, 1.6);
        }
    }

    /// <summary>Half rounds of cloth in a row along a wall.</summary>
    private static void Swags(Easel g, double half, double top, double deep, Tint cloth)
    {
        // Rounds down, so a swag is at least 80 pixels wide and the row fills the width exactly:
        // half at 258 gives six of 86. With half under 40 the count is 0 and nothing is drawn.
        int count = (int)(half / 40);
        double wide = half * 2 / count;
        for (int i = 0; i < count; i++)
        {
            double middle = -half + (wide * (i + 0.5));
            // Three nested cloths, largest first, or the smaller ones would be covered. The
            // innermost is blue on red cloth and red on other cloth.
            foreach (var (part, colour) in (ReadOnlySpan<(double, Tint)>)
                [(1, cloth), (0.68, Strokes.Cream), (0.36, cloth == red ? blue : red)])
            {
                double reach = wide / 2 * part;
                double low = top + (deep * 1.2 * part);
                g.Inked(new Shape().From(middle - reach, top).Bend(middle - reach, low, middle + reach, low, middle + reach, top).Close(),
                    colour, 1.6);
            }
        }
    }

    private static void Stall(Easel g, double wide)
    {
        g.Shadow(wide, 6, 0.26);
        foreach (double x in (ReadOnlySpan<double>)[0.4, wide - 0.4])
        {
            g.Rod(Iso.At(x, 0.4), Iso.At(x, 0.4, 340), Strokes.Timber, 10);
            g.Ball(Iso.At(x, 0.4, 344), 9, Palette.Butter);
        }

        g.Bunting(Iso.At(0.4, 0.4, 324), Iso.At(wide - 0.4, 0.4, 324), DefenderPicture.Colours, sag: 26);
        // The rear shelf stands 112 high and the counter before it 68. The displays below use the
        // same heights as negative y, so these numbers must change together.
        g.Box(0.8, 0.4, 0, wide - 0.8, 2.6, 112, Strokes.Timber, edge: 0.1, top: 2);
        g.Box(0.3, 2.6, 0, wide - 0.3, 5.8, 68, Strokes.Cream, edge: 0.2, top: 3);
        double half = (wide * 10) - 8;
        using (g.OnWall(Facade.AlongX(1.6), wide / 2))
        {
            g.Display(Ware.Toys, -half + 14, 0, -112);
            for (int i = 0; i < 3; i++)
            {
                // At size 23 the shield's point falls about 27 pixels below its middle, from -138
                // to the shelf top at -112.
                DefenderPicture.Shield(g, new Spot(28 + (i * 46), -138), 23, i == 1 ? blue : red);
            }
        }

        using (g.OnWall(Facade.AlongX(4.4), wide / 2))
        {
            g.Display(Ware.Fruit, -half, -30, -68);
            g.Display(Ware.Cakes, -24, half, -68);
        }

        using (g.OnWall(Facade.AlongX(5.8), wide / 2))
        {
            Swags(g, half, top: -64, deep: 54, red);
        }
    }
}
