/*
 * Keeps a table from names to designs, each with a title, sizes and a delegate that draws it.
 * Building the table draws nothing; a drawing method runs when its delegate is called with an
 * easel and a piece. The methods work in cells from the corner of the piece, with heights above
 * the ground, and paint far parts before near ones. Variants share one method and differ by the
 * colour or flag that their delegate passes in.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>Lamps, benches, fountains, trees, fences and stands of streets, parks, the beach and the club.</summary>
internal static class StreetFixtures
{
    private static readonly Tint iron = "4C6A7E";
    /// <summary>
    /// CardTable picks from this list with i % 6, so it needs at least six colours, while
    /// ToyMachine goes by the real length.
    /// </summary>
    private static readonly Tint[] balls = [Palette.Coral, Palette.Butter, Palette.Mint, Palette.Rose, "8FD0F0", Palette.Lilac];

    /// <summary>
    /// The first two numbers agree with the cells that the drawing methods fill, such as 5 by 7 for
    /// the card table. Most of those methods have their coordinates written in, so change both
    /// together.
    /// </summary>
    public static readonly Dictionary<string, Design> All = new()
    {
        ["Trash/Trash1"] = new("Bin", 3, 3, 80, Bin),
        ["Bench/Bench1"] = new("Bench", 4, 10, 96, (g, p) => Bench(g, p, "D99A5B")),
        ["BenchSummerFest/BenchSummerFest"] = new("Painted bench", 4, 10, 96, (g, p) => Bench(g, p, "7FB9C4")),
        ["ToyMachineGold/ToyMachineGold"] =
            new("Toy machine for coins", 5, 5, 250, (g, p) => ToyMachine(g, Palette.Honey, false)),
        ["ToyMachineDiamonds/ToyMachineDiamonds"] =
            new("Toy machine for diamonds", 5, 5, 250, (g, p) => ToyMachine(g, "62AACF", true)),
        ["FishingPlace/FishingPlace1"] = new("Place to fish", 6, 5, 150, FishingPlace),
        ["FishingPlace/FishingPlaceClick"] = new("Place to fish", 6, 5, 10, Touch),
        ["SpecialActionLocation/SpecialActionLocationAquaPark"] = new("Start", 5, 5, 60, (g, p) => Start(g)),
        ["Aquapark/Building"] = new("Building", 1, 1, 4, (g, p) => g.Fill(Iso.Area(0.4, 0.4, 0.6, 0.6), Strokes.Cream, 0.01)),
        ["Cupboard/Cupboard1030"] = Locker(Palette.Coral),
        ["Cupboard/Cupboard1031"] = Locker(Palette.Butter),
        ["Cupboard/Cupboard1032"] = Locker("62AACF"),
        ["Cupboard/Cupboard1033"] = Locker("86C9A2"),
        ["Bed/Bed1005"] = new("Sunbed", 6, 14, 96, Sunbed),
        ["Cupboard/CupboardBeach"] = new("Card table", 5, 7, 70, (g, p) => CardTable(g)),
    };

    /// <summary>
    /// Runs while the table is built, but only wraps the drawing in a delegate that remembers the
    /// door's colour.
    /// </summary>
    private static Design Locker(Tint door) => new("Locker", 4, 4, 210, (g, p) =>
    {
        g.Shadow(4, 4);
        g.Box(0, 0, 0, 4, 4, 200, Strokes.Cream, 0.1, 4, 0, 2.4);
        g.Door(4.02, 0.4, 12, 3.6, 190, door, 5, false);
        // Four slits, at heights 150, 159, 168 and 177, placed at 4.04 so that they lie just in
        // front of the door at 4.02.
        for (double z = 150; z < 180; z += 9)
        {
            g.Stroke(Iso.Front(4.04, Shape.Line(1.2, z, 2.8, z)), door.Ink, 2.4, 0.7);
        }

        g.Knob(4.04, 0.9, 96, 5, Palette.Butter);
    });

    private static void Bin(Easel g, Piece p)
    {
        g.Shadow(3, 3, 0.24);
        g.Turned(1.5, 1.5, "6FAE82", [(21, 0), (25, 56)], 2.4, false, "3E5E4E");
        Spot middle = Iso.At(1.5, 1.5);
        // The bands sag by 12 in the middle, which makes the side look round.
        foreach (double z in (ReadOnlySpan<double>)[14, 44])
        {
            g.Stroke(Shape.Curve(middle.X - 24, middle.Y - z, middle.X, middle.Y - z + 12, middle.X + 24, middle.Y - z), Strokes.Cream, 5);
        }

        // The rim repeats the last pair of the profile, radius 25 at height 56, so a change to one
        // needs the other.
        g.Stroke(Shape.Oval(middle.X, middle.Y - 56, 25, 12.5), "4C7A5E", 5);
    }

    private static void Bench(Easel g, Piece p, Tint wood)
    {
        double l = p.L;
        g.Shadow(4, l, 0.26);
        // Both pairs of legs stand 0.9 in from their end: for l = 10 they cover 0.9 to 1.3 and 8.7
        // to 9.1. The rear leg reaches 90 to carry the back, the front one stops at 42, level with
        // the seat.
        foreach (double y in (ReadOnlySpan<double>)[0.9, l - 1.3])
        {
            g.Box(0.2, y, 0, 0.6, y + 0.4, 90, iron, 0.05, 0, 0, 2);
            g.Box(3, y, 0, 3.4, y + 0.4, 42, iron, 0.05, 0, 0, 2);
        }

        foreach (double z in (ReadOnlySpan<double>)[54, 73])
        {
            g.Box(0.55, 0, z, 0.8, l, z + 14, wood, 0.1, 2, 2, 2);
        }

        // Boards 0.75 wide start 1.1...
        foreach (double x in (ReadOnlySpan<double>)[0.95, 1.85, 2.75])
        {
            g.Box(x, 0, 36, x + 0.75, l, 42, wood, 0.1, 2, 2, 2);
        }

        // Armrests come last because they pass in front of the back and over the seat.
        foreach (double y in (ReadOnlySpan<double>)[0.7, l - 1.2])
        {
            g.Box(0.6, y, 60, 3.3, y + 0.5, 66, iron, 0.1, 2, 0, 2);
        }
    }

    private static void ToyMachine(Easel g, Tint colour, bool diamond)
    {
        g.Shadow(5, 5);
        g.Box(0, 0, 0, 5, 5, 104, colour, 0.4, 5, 0, 2.6);
        g.Box(0.2, 0.2, 104, 4.8, 4.8, 206, "D5EEF6", 0.4, 4, 0, 2.4, 0);
        // One picker serves both walls, so the colours on the face carry on from where the side
        // stopped.
        var scatter = new Pick("balls");
        var face = Facade.AlongY(4.8);
        var side = Facade.AlongX(4.8);
        foreach (Facade wall in (ReadOnlySpan<Facade>)[side, face])
        {
            for (int i = 0; i < 26; i++)
            {
                // Six balls to a row, rows 15 apart, with odd rows moved by 0.3 to look packed.
                // The 26th ball, i = 25, falls in column 1 of row 4, at 1.43 along and 176 up;
                // that top row holds just two.
                Spot spot = wall.At(0.75 + (i % 6 * 0.68) + (i / 6 % 2 * 0.3), 0, 116 + (i / 6 * 15));
                g.Ball(spot, 9.4, balls[scatter.Next(balls.Length)], 1.5);
            }

            // The streak of light goes over the balls, so that they seem to lie behind glass.
            g.Fill(wall.Lay(Shape.Line(1, 204, 1.8, 204, 3.4, 108, 2.6, 108).Close()), "FFFFFF", 0.4);
        }

        // The cap starts at 202, below the top of the glass at 206, and hides that edge and the
        // upper end of the streaks.
        g.Box(-0.1, -0.1, 202, 5.1, 5.1, 226, colour, 0.5, 12, 0, 2.6, 0);
        g.Draw(face.Panel(0.7, 12, 2.6, 44, 6), "5B4A5E", colour.Ink, 2.2);
        g.Draw(face.Panel(0.9, 34, 2.4, 50, 4), colour.Light(0.3).Right, colour.Ink, 2);
        Spot knob = face.At(3.7, 0.1, 66);
        g.Ball(knob, 13, Strokes.Cream, 2);
        g.Stroke(Shape.Line(knob.X - 8, knob.Y + 3, knob.X + 8, knob.Y - 3), colour.Ink, 4);
        Spot sign = face.At(1.7, 0.1, 76);
        // The sign shows which price the machine takes: a cut stone for diamonds, otherwise a
        // coin.
        if (diamond)
        {
            g.Draw(
                Shape.Line(
                    sign.X - 15, sign.Y - 4, sign.X - 8, sign.Y - 13, sign.X + 8, sign.Y - 13, sign.X + 15, sign.Y - 4, sign.X, sign.Y + 15)
                    .Close(),
                "A8E2F6", "3E7FA8", 2.2);
            g.Stroke(Shape.Line(sign.X - 15, sign.Y - 4, sign.X + 15, sign.Y - 4), "FFFFFF", 2);
        }
        else
        {
            g.Ball(sign, 14, Palette.Butter, 2.2);
            g.Stroke(Shape.Oval(sign.X, sign.Y, 9, 9), Palette.Honey.Ink, 1.8);
        }
    }

    private static void FishingPlace(Easel g, Piece p)
    {
        g.Box(0.4, 0.6, 0, 3, 2.4, 22, "7FB58A", 0.2, 4, 0, 2.2);
        g.Stroke(Iso.Front(3.02, Shape.Line(0.8, 14, 2.2, 14)), "4C7A5E", 2);
        g.Turned(4.4, 1.6, "8FC0D8", [(15, 0), (19, 34)], 2.2, false, "6FB6D4");
        // Height 34 is the bucket's rim, and the handle starts and ends 19 to either side, the
        // radius there.
        Spot bucket = Iso.At(4.4, 1.6, 34);
        g.Stroke(
            new Shape()
                .From(bucket.X - 19, bucket.Y).Bend(bucket.X - 14, bucket.Y - 30, bucket.X + 14, bucket.Y - 30, bucket.X + 19, bucket.Y),
            "5E7A8A", 3);
        Spot foot = Iso.At(2.6, 4, 0);
        g.Stroke(Shape.Line(foot.X, foot.Y, foot.X, foot.Y - 36), "A9774A", 7);
        // The tip hangs at y = 11.4, far beyond the stand and the bucket, which end before y = 3.
        Spot tip = Iso.At(2.6, 11.4, 128);
        g.Stroke(new Shape().From(foot.X + 26, foot.Y - 22).Bend(foot.X - 10, foot.Y - 48, tip.X + 40, tip.Y + 12, tip.X, tip.Y),
            "8A5A34", 6);
        g.Stroke(new Shape().From(tip.X, tip.Y).Bend(tip.X - 4, tip.Y + 30, tip.X - 8, tip.Y + 80, tip.X - 8, tip.Y + 128),
            "FFFFFF", 1.8, 0.9);
        // The line drops 128, the height of the tip, so the float rests at ground level. Its
        // centre is 4 lower than the line's end, which the ball of radius 6 covers.
        g.Ball(new Spot(tip.X - 8, tip.Y + 132), 6, Palette.Coral, 1.6);
    }

    /// <summary>Nothing to see, but something to tap.</summary>
    private static void Touch(Easel g, Piece p) => g.Fill(Iso.Area(0, 0, p.W, p.L, 0.6), "FFFFFF", 0.012);

    private static void Start(Easel g)
    {
        Shape ring = Iso.Top(0, Shape.Oval(2.5, 2.5, 2.2, 2.2));
        g.Fill(ring, "FFF3C4", 0.5);
        // The narrower stroke on top leaves a dark edge of 2 on both sides of the ring.
        g.Stroke(ring, Palette.Honey.Ink, 10, 0.7);
        g.Stroke(ring, Palette.Butter, 6);
        // The arrow lies 4 above the ring and points along growing x, with its tip at (4, 2.5).
        g.Draw(Iso.Top(4, Shape.Line(1.3, 2, 2.6, 2, 2.6, 1.2, 4, 2.5, 2.6, 3.8, 2.6, 3, 1.3, 3).Close()),
            Palette.Butter, Palette.Honey.Ink, 2.2);
    }

    private static void Sunbed(Easel g, Piece p)
    {
        g.Shadow(6, 13.4, 0.24);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.8, 1), (5, 1), (0.8, 12.4), (5, 12.4)])
        {
            // Legs are 38 high and the frame starts at 36, so no gap shows between them.
            g.Leg(x, y, 38, 7, Strokes.Cream);
        }

        g.Box(0.4, 0.4, 36, 5.6, 13.4, 44, "E8C79A", 0.3, 3, 0, 2.2);
        g.Box(0.7, 4, 44, 5.3, 13.1, 52, p.Colour.Mix(Palette.Cream, 0.2), 0.5, 6, 0, 2);
        // Four stripes, at 5.4, 7.6, 9.8 and 12; the last ends at 12.9, just inside the cushion's
        // end at 13.1.
        for (double y = 5.4; y < 13; y += 2.2)
        {
            g.Fill(Iso.Top(52.4, Shape.Box(0.9, y, 4.2, 0.9)), Strokes.Cream, 0.85);
        }

        // The back rest rises from height 50 at y = 4.1 to 84 at y = 0.8. It is drawn after the
        // cushion to cover its end, and before the pillow that lies on it.
        Shape back = Shape.Polygon(Iso.At(0.7, 4.1, 50), Iso.At(5.3, 4.1, 50), Iso.At(5.3, 0.8, 84), Iso.At(0.7, 0.8, 84));
        g.Draw(back, p.Colour.Mix(Palette.Cream, 0.2).Top, p.Colour.Ink, 2.2);
        g.Box(1.4, 1, 74, 4.6, 2, 90, Palette.Cream, 0.4, 7, 0, 1.8);
    }

    private static void CardTable(Easel g)
    {
        g.Shadow(5, 7);
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(0.6, 0.6), (4.4, 0.6), (0.6, 6.4), (4.4, 6.4)])
        {
            g.Leg(x, y, 52, 6, "DDA872");
        }

        g.Box(0, 0, 50, 5, 7, 60, "E3BC88", 0.4, 3, 0, 2.4);
        g.Fill(Iso.Top(60, Shape.Box(0.5, 0.5, 4, 6, 0.4)), "86C9A2");
        // Eight cards in two columns and four rows. Cards 0, 3 and 6 are plain coloured backs, the
        // others cream with a coloured spot.
        for (int i = 0; i < 8; i++)
        {
            double x = 0.9 + (i % 2 * 1.8);
            double y = 0.9 + (i / 2 * 1.4);
            Shape card = Iso.Top(61, Shape.Box(x, y, 1.3, 1, 0.15));
            g.Draw(card, i % 3 == 0 ? balls[i / 2] : Strokes.Cream, Palette.DeepBrown, 1.5);
            if (i % 3 != 0)
            {
                Spot p = Iso.At(x + 0.65, y + 0.5, 61);
                g.Fill(Shape.Oval(p.X, p.Y, 7, 4.5), balls[i % 6]);
            }
        }
    }
}
