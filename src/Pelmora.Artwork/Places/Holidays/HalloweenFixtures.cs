/*
 * Maps design names to the Halloween pieces and the callbacks that draw them. Small pieces are
 * drawn inside their entry, while larger or repeated ones go through Heap, Bale, King, Cauldron
 * and Scarecrow. Each callback gets an easel and a parameter object, from which the bench reads
 * its length and the cauldrons their turn. Plain parts are drawn under the dusk tint, and carved
 * pumpkins are mostly left out of it so that they seem lit.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>The pieces that stand in the pumpkin town.</summary>
internal static class HalloweenFixtures
{
    private static readonly Tint straw = "E0B860";
    private static readonly Tint iron = "565070";

    /// <summary>The night on pieces that stand near a light.</summary>
    private static readonly Tint dusk = "D8C4E0";

    /// <summary>
    /// The first two numbers are the footprint that the drawing counts on: the hay is 8 by 6 and
    /// passes the same to Bale, and the cauldrons of 3 and 6 cells pass middles of 1.5 and 3.
    /// Change them together.
    /// </summary>
    public static readonly Dictionary<string, Design> All = new()
    {
        ["SpecialActionLocation/SpecialActionLocationHalloween"] = new("The great pumpkin", 7, 7, 240, (g, p) => King(g)) { Overhang = 60 },
        ["Sofa/G_Sofa29"] = new("Bat bench", 6, 12, 190, (g, p) =>
        {
            using Easel.Lit dark = g.In(dusk);
            g.Settle(p.L, "9C6C74", "E87838");
            using Easel.Held back = g.OnWall(Facade.AlongY(1.2), p.L / 2);
            g.Bat(new Spot(0, -118), size: 1.6);
        }),
        ["Vase/G_Vase36"] = new("Witches' cauldron", 3, 3, 230, (g, p) => Cauldron(g, 1.5, p.Turn)) { Frames = 6, FrameRate = 6 },
        ["Cupboard/CupboardHalloween1007"] = new("Pumpkin on a post", 2, 2, 300, (g, p) =>
        {
            g.Footing(1, 1, 30);
            g.Rod(Shape.Curve(0, 20, -8, -50, 6, -110, 0, -170), "7C5860", 13);
            g.Bow(new Spot(2, -140), size: 0.9, Palette.Lilac);
            // The pumpkin's foot is at 160 and the post ends at 170, so the post's tip is hidden.
            g.Pumpkin(new Spot(0, -160), 36, carved: true);
        }),
        ["Cupboard/CupboardHalloween1008"] = new("Hay with pumpkins", 8, 6, 200, (g, p) =>
        {
            Bale(g, 8, 6);
            // Both pumpkins rest at 52, the height of the box in Bale.
            g.Pumpkin(Iso.At(2.4, 3, 52), 28, carved: false);
            g.Pumpkin(Iso.At(5.4, 3.4, 52), 38, carved: true);
        }),
        ["Cupboard/CupboardHalloween1009"] = new("Cauldron", 6, 6, 230, (g, p) => Cauldron(g, 3, p.Turn)) { Frames = 6, FrameRate = 6 },
        ["Cupboard/CupboardHalloween1010"] = Heap(count: 3),
        ["Cupboard/CupboardHalloween1011"] = new("Scarecrow", 6, 6, 380, (g, p) => Scarecrow(g)),
        ["Cupboard/CupboardHalloween1012"] = Heap(count: 2),
        ["Cupboard/CupboardHalloween1013"] = Heap(count: 4),
        ["Cupboard/CupboardHalloween1014"] = Heap(count: 3),
    };

    /// <summary>
    /// Takes the first count pumpkins of a list that runs from back to front, so later ones overlap
    /// correctly; a count above 4 still gives four. Numbers 0 and 3 are carved and drawn without
    /// dusk, so only a heap of four has two faces.
    /// </summary>
    private static Design Heap(int count) => new("Pumpkins", 6, 6, 160, (g, p) =>
    {
        (double X, double Y, double Size)[] pumpkins = [(2, 2, 52), (1.4, 5, 30), (5.2, 2, 34), (5, 5, 38)];
        foreach (var (i, (x, y, size)) in pumpkins.Take(count).Index())
        {
            using Easel.Lit light = g.In(i % 3 == 0 ? (Tint?)null : dusk);
            g.Pumpkin(Iso.At(x, y), size, carved: i % 3 == 0);
        }
    });

    private static void Bale(Easel g, double width, double length)
    {
        using Easel.Lit dark = g.In(dusk);
        g.Shadow(width, length);
        g.Box(0.2, 0.2, 0, width - 0.2, length - 0.2, 52, straw, edge: 0.4, top: 6);
        for (double a = 0.7; a < length - 0.6; a += 0.6)
        {
            // One value serves both faces: on the second it is the start along x and, times 7, the
            // height. With length 6 the last straw starts at 4.9 and lies about 34 to 36 high,
            // below the top at 52.
            g.Stroke(
                Facade.AlongY(width - 0.2).Line(a, 6, a + 0.2, 44).Add(Facade.AlongX(length - 0.2).Line(a, a * 7, a + 1.8, (a * 7) + 2)),
                straw.Ink, 2, 0.5);
        }
    }

    private static void King(Easel g)
    {
        using Easel.Held here = g.Standing(5.4, 5.4);
        foreach (double x in (ReadOnlySpan<double>)[-104, 104, -56, 60])
        {
            // Leaves are squashed to lie flat, and those farther out sit higher: about -17 at 104
            // against -5 at 56. The outer pair comes first, so the inner pair and the pumpkin
            // cover it.
            g.Inked(Shape.Star(0, 0, 44, inner: 0.7).Map(p => new Spot(p.X + x, (p.Y * 0.55) + 8 - (Math.Abs(x) * 0.24))), "5C8C58");
        }

        g.Pumpkin(default, 108, carved: true);
        g.Rounded(Shape.Line(-42, -138, -54, -196, -24, -172, 0, -208, 24, -172, 54, -196, 42, -138, 0, -132).Close(),
            -54, 54, Palette.Butter);
        g.Ball(new Spot(0, -154), 9, Palette.Lilac);
    }

    private static void Cauldron(Easel g, double middle, double turn)
    {
        g.Footing(middle, middle, 62);
        using (g.Standing(middle, middle))
        {
            g.Halo(0, 0, 96, Spooks.Candle, 0.7);
            g.Rod(Shape.Line(-46, 18, 34, 0).Add(Shape.Line(46, 18, -34, 0)), "8A5A48", 11);
        }

        g.Turned(middle, middle, iron, [(28, 16), (50, 40), (50, 72), (42, 86), (50, 94)], inside: Spooks.Poison);
        using Easel.Held here = g.Standing(middle, middle);
        for (int i = -2; i <= 2; i++)
        {
            // The offset of 2 for each flame makes them flicker out of step, with tips between -12
            // and -28. A turn from 0 to 1 is one full wave, so the frames loop.
            double tip = -20 - (Math.Sin((turn * Math.Tau) + (i * 2)) * 8);
            g.Draw(Shape.Blob(-8, 12, -6, -2, 0, tip, 7, 0, 7, 12).Shift(i * 15, 4 - (Math.Abs(i) * 3)), Palette.Butter, "F07830", 2.4);
        }

        g.Halo(0, -110, 110, Spooks.Poison, 0.6);
        for (int i = 0; i < 5; i++)
        {
            // At turn 1 a bubble is where the next one was at turn 0, so the loop has no jump.
            // Bubble 2 at turn 0.5 has risen 0.5: it sits at -151 with size 8.5.
            double risen = (i + turn) / 5;
            g.Ball(new Spot(Math.Sin(risen * 11) * 22, -96 - (risen * 110)), 13 - (risen * 9), "C0F8A8", 1.4);
        }
    }

    private static void Scarecrow(Easel g)
    {
        g.Footing(3, 3, 44);
        using Easel.Held here = g.Standing(3, 3);
        using (g.In(dusk))
        {
            g.Rod(Shape.Line(0, 0, 0, -230).Add(Shape.Line(-104, -204, 104, -192)), "8A5A48", 10);
            g.Inked(Shape.Star(-98, -203, 24, points: 7).Add(Shape.Star(98, -192, 24, points: 7)), straw, 1.8);
            g.Rounded(Shape.Line(
                -88, -220, 0, -226, 88, -210, 84, -168, 40, -176, 52, -84, 26, -102, 8, -76, -14, -100, -46, -82, -38, -182, -88, -178)
                .Close(), -88, 88, "8C64B8");
            g.Inked(Shape.Box(8, -150, 24, 24, 2), "8CB464");
            g.Rod(Shape.Line(-38, -160, 42, -156), straw, 5);
        }

        // Outside the dusk, so the face stays bright. It covers the pole's top at 230, and the hat
        // must follow it.
        g.Pumpkin(new Spot(0, -216), 40, carved: true);
        g.Inked(Shape.Oval(0, -272, 62, 13), iron);
        g.Inked(Shape.Line(-32, -274, -8, -334, 34, -352, 16, -324, 32, -274).Close(), iron);
    }
}
