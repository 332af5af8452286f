/*
 * Builds the flower shop's furniture as Design values, each a label, a footprint in cells, a
 * height and a callback that paints it on an Easel. All maps furniture names to them; most come
 * from the small factories Steps, Potted, Cut and Tools, which differ only in what they pass on to
 * Flora or to a drawing method here. Painting happens when a Design is put somewhere, not when the
 * table is built. Steps, All and the three colours are also open to other classes.
 */
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Racks, pails and pots of the flower shop.</summary>
internal static class FloristFurniture
{
    /// <summary>
    /// The colours have to stay above All: static fields are set in the order of the text, and
    /// Potted receives Zinc and Clay while the table is being built, so further down they would
    /// still be unset.
    /// </summary>
    public static readonly Tint Zinc = "B4C4D0";
    public static readonly Tint Clay = "DD9070";
    public static readonly Tint Sage = "7FB496";

    /// <summary>Between the two heights at which the game sets flowers on the bench.</summary>
    private const double Bench = 70;

    /// <summary>
    /// The numbers into Flora.Stock are positions, so reordering the stock changes which flowers
    /// stand in these tubs.
    /// </summary>
    public static readonly Dictionary<string, Design> All = new()
    {
        ["BigCupboard/BigCupboard1035"] = Steps(7, steps: 3, first: 0),
        ["Cupboard/Cupboard1053"] = Steps(10, steps: 2, first: 3),
        ["Cupboard/Cupboard1054"] = Steps(10, steps: 2, first: 6),
        ["Nightstand/Nightstand1008"] = new("Flower table", 5, 5, 70, (g, p) =>
        {
            g.RoundTable(2.5, 68, Palette.White, "F4B4C8", Sage);
            g.Strew(Plot.Of((0, 0, 5, 5)), 6, 7, Palette.Rose);
        }),
        ["Bollard/Bollard1009"] = new("Potting bench", 5, 5, 80, (g, p) =>
        {
            g.Shadow(5, 5, 0.24, 0.2);
            // With a length of 5 and a step of 1.9, Shelving finds room at 1.15 and 3.05, so i is
            // 0 and then 1.
            g.Shelving(4.9, 5, 0, 1, 54, Sage, "E4D2B0", 1.9, (at, i) =>
            {
                g.Lathe(at, i == 0 ? Clay : Zinc, [(10, 0), (14, 18)], "6B4A38");
                // Takes stock 5 and 7, a rose and a tulip. The index does not wrap round: i = 2
                // would reach 9, and i = 3 would run past the eleven entries.
                g.Bunch(at.Up(16), 14, 18, Flora.Stock[(i * 2) + 5]);
            });
            // The board spans heights 62 to 70 and comes after the case, whose top is at 64, so it
            // hides the joint.
            g.Box(0, 0, Bench - 8, 5, 5, Bench, Palette.PaleWood, 0.05, 2, 0, 2, 0);
            g.Grain(Bench, 0.2, 0.2, 4.8, 4.8, Palette.PaleWood, p.Pick);
            Spot cut = Iso.At(3.4, 3.6, Bench);
            g.Leaf(cut.X, cut.Y, cut.X - 26, cut.Y + 4, 6, Palette.Leaf);
        }),
        ["Partition/Partition1012"] = new("Rose trellis", 1, 5, 290, (g, p) =>
        {
            var face = Facade.AlongY(0.5);
            g.Shadow(1, 5);
            g.Rod(face.Lay(new Shape().From(0.3, 0).To(0.3, 210).Bend(0.3, 280, 4.7, 280, 4.7, 210).To(4.7, 0)), Palette.White, 6);
            // Slats at 30, 66 and so on up to 210, the height at which the posts start to bend
            // into the arch.
            for (double z = 30; z < 220; z += 36)
            {
                g.Rod(face.Line(0.3, z, 4.7, z), Palette.White, 3);
            }

            g.Vine(face.At(1, 0, 10), face.At(1.4, 0, 250), 22, Flora.Stock[0], Flora.Stock[5]);
            g.Vine(face.At(4.2, 0, 10), face.At(3.4, 0, 240), 22, Flora.Stock[5]);
        }),
        ["Vase/Vase1050"] = Potted(Zinc, Flora.Stock[2]),
        ["Vase/Vase1051"] = new("Palm in a pot", 4, 4, 230, (g, p) => g.Foliage(Iso.At(2, 2), Clay)),
        ["Vase/Vase1052"] = Potted("8FC0D8", Flora.Stock[8]),
        ["Vase/Vase1053"] = Potted(Clay, Flora.Stock[7]),
        ["Vase/Vase1054"] = Potted(Palette.White, Flora.Stock[4]),
        ["Vase/Vase1055"] = Potted("F4D58C", Flora.Stock[9]),
        ["Vase/Vase1056"] = Potted("8FC0D8", Flora.Stock[3]),
        ["Vase/Vase1057"] = Cut("daisy", Flora.Bloom.Daisy, "FFFDF4"),
        ["Vase/Vase1058"] = Cut("rose", Flora.Bloom.Rose, "E8404F"),
        ["Vase/Vase1059"] = Cut("tulip", Flora.Bloom.Tulip, "A56CDC"),
        ["Vase/Vase1060"] = new("leaves", 3, 3, 130, (g, p) => g.Foliage(Iso.At(2, 2), Zinc, 0.58)),
        ["Vase/Vase1061"] = Cut("rose-white", Flora.Bloom.Rose, "FFFAF0"),
        ["Vase/Vase1062"] = Cut("lily", Flora.Bloom.Lily, "FFE4EC"),
        ["Vase/Vase1063"] = Cut("sunflower", Flora.Bloom.Sun, "FFC93E"),
        ["Vase/Vase1068"] = Tools("Reels of ribbon", Ribbons),
        ["Vase/Vase1069"] = Tools("Scissors and paper", Scissors),
        ["Vase/Vase1070"] = Tools("Wrapping paper", Wrapping),
    };

    /// <summary>What lies about on the benches, at the height that the game's lift leaves open.</summary>
    private static Design Tools(string label, Action<Easel> draw) => new(label, 3, 3, 60, (g, p) =>
    {
        using Easel.Held onTop = g.On(0, 0, Bench - 60);
        using Easel.Held larger = g.Shrink(Iso.At(1.5, 1.5), 1.25);
        // The callback paints in the cells of a 3 by 3 place, as if on the ground; the lift of 10
        // and the enlargement by 1.25 around the middle are already in force and end with this
        // block.
        draw(g);
    });

    private static void Ribbons(Easel g)
    {
        // Listed from back to front, so a nearer reel covers the loose end of one behind it.
        foreach (var (x, y, colour) in (ReadOnlySpan<(double, double, Tint)>)
            [(0.9, 0.7, "F4A4BC"), (0.8, 2.3, "9CCCE4"), (2.2, 1.5, "F4D58C")])
        {
            Spot foot = Iso.At(x, y);
            // The loose ribbon is painted before its reel, which hides where it begins.
            g.Rod(Shape.Curve(foot.X + 8, foot.Y - 3, foot.X + 26, foot.Y + 4, foot.X + 20, foot.Y + 12, foot.X + 36, foot.Y + 15),
                colour, 4);
            g.Lathe(foot, colour, [(14, 0), (14, 18)]);
            g.Dot(foot.Up(18), 4, Palette.PaleWood);
        }
    }

    /// <summary>Sheets of tissue paper with a pair of scissors on them.</summary>
    private static void Scissors(Easel g)
    {
        // The last sheet lies straight and on top. The level is taken anew for each sheet, so the
        // turns of -8 and 5 degrees do not add up.
        foreach (var (turn, paper) in (ReadOnlySpan<(float, Tint)>)[(-8, "F8D4DC"), (5, "E4F0DC"), (0, "FFFBF0")])
        {
            using Easel.Held level = g.OnGround(1.5, 1.5);
            g.Canvas.RotateDegrees(turn);
            g.Draw(Shape.Box(-30, -36, 60, 72, 2), paper, paper.Deep, 1.4);
        }

        using Easel.Held flat = g.OnGround(1.5, 1.5, up: 3);
        // The blades cross just above the pin at (0, -5), and each ends near the handle on the far
        // side from its tip.
        g.Rod(Shape.Line(-8, -28, 5, 8).Add(Shape.Line(8, -28, -5, 8)), "C4D0DC", 4);
        g.Stroke(Shape.Oval(-9, 18, 7, 10).Add(Shape.Oval(9, 18, 7, 10)), "C4505C", 5);
        g.Dot(new Spot(0, -5), 2.6, Zinc.Ink);
    }

    /// <summary>A roll of wrapping paper, partly unrolled, and a ball of string.</summary>
    private static void Wrapping(Easel g)
    {
        Tint paper = "C8DCA8";
        g.Draw(Iso.Area(0.9, 0.2, 2.8, 2.8), paper.Light(0.3), paper.Deep, 1.4);
        for (int i = 0; i < 6; i++)
        {
            // Two columns and three rows: i / 2 is a whole-number division, so i = 5 gives 1.5 +
            // 0.7 and 0.6 + 1.8.
            Spot dot = Iso.At(1.5 + (i % 2 * 0.7), 0.6 + (i / 2 * 0.9));
            g.Fill(Shape.Oval(dot.X, dot.Y, 4, 2.4), "F4A4BC");
        }

        // The roll is 16 thick with its middle 8 up, so it rests on the surface, and it covers the
        // edge of the sheet that comes out of it.
        g.Rod(Iso.At(0.7, 0.2, 8), Iso.At(0.7, 2.8, 8), paper, 16);
        g.Ball(Iso.At(2.3, 2.4, 8), 9, "E4C494");
    }

    /// <summary>Steps full of pails; <paramref name="first"/> says where in the stock they begin.</summary>
    public static Design Steps(int length, int steps, int first) => new("Flower stand", 5, length, 90 + (steps * 56), (g, p) =>
    {
        // A pail takes 2.3 cells of length, rounded down: 7 gives 3 pails, 10 gives 4. They are
        // then spaced over the whole length, so the remainder does not collect at one end.
        g.Shadow(5, length);
        int pails = (int)(length / 2.3);
        double deep = 5.0 / steps;
        for (int i = 0; i < steps; i++)
        {
            // Step 0 is at the back and the highest: three steps stand at 128, 74 and 20. Counting
            // upwards therefore paints from back to front.
            double high = 20 + ((steps - 1 - i) * 54);
            g.Box(i * deep, 0, 0, (i + 1) * deep, length, high, Palette.PaleWood, 0.1, 3, 0, 2.2);
            g.Stripes(Facade.AlongX(length), (i * deep) + 0.1, ((i + 1) * deep) - 0.1, 2, high - 5, Sage, Sage.Top, 0.8);
            for (int k = 0; k < pails; k++)
            {
                // The stock runs on from step to step and wraps at its end: with first = 6 and 4
                // pails, the upper step shows 6 to 9 and the lower one 10, 0, 1, 2. first must not
                // be negative, or the index would be too.
                g.Pail(Iso.At((i + 0.5) * deep, (k + 0.5) * length / pails, high), (i + k) % 2 == 0 ? Zinc : Clay,
                    Flora.Stock[(first + (i * pails) + k) % Flora.Stock.Length], 0.78);
            }
        }
    });

    /// <summary>
    /// Unlike the callbacks in the table, pot and flower are fixed when the Design is made, and the
    /// callback only repeats them.
    /// </summary>
    private static Design Potted(Tint pot, (Flora.Bloom, Tint) flower) =>
        new("Flowers in a tub", 4, 4, 170, (g, p) => g.Pail(Iso.At(2.3, 2.3), pot, flower, 1.4));

    /// <summary>Flowers that a recipe asks for, called after their icon.</summary>
    private static Design Cut(string icon, Flora.Bloom kind, Tint colour) =>
        new(icon, 3, 3, 130, (g, p) => g.Pail(Iso.At(1.3, 1.3), Zinc, (kind, colour), 1.08));
}
