/*
 * Maps the keys of furniture pieces to the designs of an Easter garden: a statue, trees, egg
 * houses, a tulip bed, a giant egg and a stump. Tree and House build a design from a tint or a
 * number, and their callbacks keep that value until they paint. Where tulips surround a piece, the
 * rear half of the ring is drawn before it and the front half after, so the piece stands among
 * them. Within a piece, later shapes cover earlier ones, so the order of calls is part of the
 * drawing.
 */
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>The pieces that stand in the rabbits' garden. All of it can be walked, so its tulips grow around them.</summary>
internal static class EasterFixtures
{
    /// <summary>
    /// Shared by the pedestal and the rabbit's head, ears and paws, so that the statue looks cut
    /// from one stone.
    /// </summary>
    private static readonly Tint marble = "F8F0EC";

    public static readonly Dictionary<string, Design> All = new()
    {
        ["BigCupboard/BigCupboard1021"] = new("The Goddess of Rabbits", 12, 12, 960, (g, p) => Statue(g)),
        ["BigCupboard/BigCupboard1022"] = Tree("Cherry tree with eggs", Foliage.Cherry),
        ["BigCupboard/BigCupboard1023"] = Tree("Apple tree with eggs", Foliage.Lime),
        ["Cupboard/Cupboard1015"] = House(0),
        ["Cupboard/Cupboard1016"] = House(1),
        ["Cupboard/Cupboard1017"] = House(2),
        ["Cupboard/Cupboard1018"] = House(3),
        ["Cupboard/Cupboard1019"] = House(4),
        ["Cupboard/Cupboard1020"] = House(5),
        ["Cupboard/Cupboard1021"] = new("Bed of tulips", 4, 4, 110, (g, p) =>
        {
            // The kerb's height of 18 is repeated as up in both rings, so that the tulips grow
            // from the soil and not from the ground below it.
            g.Kerbed(Planting.Circle(2, 2, 2.7), "5C9458", high: 18);
            g.TulipRing(new(2, 2), 1.8, Eggs.Tulips[0], front: false, up: 18);
            g.Tulip(Iso.At(2, 2, 30), Eggs.Tulips[1]);
            g.TulipRing(new(2, 2), 1.8, Eggs.Tulips[0], front: true, up: 18);
        }),
        ["Cupboard/Cupboard1022"] = new("Giant egg", 6, 6, 240, (g, p) =>
        {
            g.Footing(3, 3, 90);
            // The large egg comes first, since the two small ones lie nearer the viewer and
            // overlap it.
            g.Egg(Iso.At(3.4, 3.4), 220, 0);
            g.Egg(Iso.At(6, 3), 84, 1);
            g.Egg(Iso.At(3.4, 6), 66, 2);
        }),
        ["Cupboard/Cupboard1023"] = new("Stump with a basket", 4, 4, 190, (g, p) => Stump(g)),
    };

    private static Design Tree(string label, Tint leaves) => new(label, 4, 4, 600, (g, p) =>
    {
        g.TulipRing(new(2, 2), 2.2, Eggs.Tulips[1], front: false);
        g.ShadeTree(2, 2, 560, leaves, Palette.White);
        g.TulipRing(new(2, 2), 2.2, Eggs.Tulips[1], front: true);
        foreach (var (i, x) in new double[] { -140, -84, 76, 136 }.Index())
        {
            // The eggs are spread sideways in pixels, and the outer ones hang higher: 232 up at x
            // = -140, about 213 at 76.
            Spot foot = Iso.At(2, 2, 190 + (Math.Abs(x) * 0.3)) + new Spot(x, 0);
            g.Stroke(Shape.Line(foot.X, foot.Y - 40, foot.X, foot.Y - 96), Palette.Coral, 3);
            g.Egg(foot, 46, i + 1);
        }
    });

    private static Design House(int kind) => new("Egg house", 14, 12, 560, (g, p) =>
    {
        // Takes a shell three places on from the house's number and wraps at the end of the array,
        // so the number must not be negative.
        Tint roof = Eggs.Shells[(kind + 3) % Eggs.Shells.Length].Right;
        g.Footing(7, 6, 210);
        g.Turned(7, 6, Strokes.Stone, [(178, 0), (174, 18)], smooth: false, inside: "7CB468");
        using (g.Standing(7, 6))
        {
            using (g.Without([Shape.Box(-300, 52, 600, 80)]))
            {
                g.Egg(new Spot(0, 56), 570, kind);
            }

            g.Rounded(Shape.Line(-110, -420, -124, -520, -80, -526, -70, -440).Close(), -124, -70, "D98B6A");
            // Three caps of shingles from the bottom up, so that an upper one overlaps the one
            // beneath. Half widths are 172, 126 and 80 and the scallops 8, 6 and 4, which keeps a
            // scallop between 40 and 43 pixels wide.
            for (int row = 0; row < 3; row++)
            {
                double half = 172 - (row * 46);
                double low = -372 - (row * 52);
                Shape cap = new Shape()
                    .From(-half, low).Bend(-half * 0.7, low - 100 + (row * 10), half * 0.7, low - 100 + (row * 10), half, low);
                int scallops = 8 - (row * 2);
                for (int i = 1; i <= scallops; i++)
                {
                    // Walks the lower edge from right to left and ends at -half, where the cap
                    // began.
                    double to = half * (1 - (2.0 * i / scallops));
                    // Lowers the edge most at the middle, as on a round roof. In the first row i =
                    // 4 gives to = 0 and a drop of 34.4, while the last scallop has a drop of 0
                    // and so returns to low, the height of the starting point.
                    double sag = low + ((1 - (to * to / half / half)) * half * 0.2);
                    cap.Bend(to + (half * 2 / scallops), sag + 26, to, sag + 26, to, sag);
                }

                g.Rounded(cap.Close(), -half, half, roof.Light(row * 0.14));
            }

            g.Ball(new Spot(0, -546), 15, Palette.Butter);
            g.Rod(Shape.Oval(-92, -190, 42, 48), Palette.White, 12);
            g.Draw(Shape.Oval(-92, -190, 36, 42), Fade.Along(-120, -230, -60, -150, (0, "E4F6FC", 1), (1, "84C4E4", 1)), roof.Ink, 2);
            g.Rod(Shape.Line(-128, -190, -56, -190).Add(Shape.Line(-92, -232, -92, -148)), Palette.White, 4);
            g.Posy(new Spot(-110, -134), 22, Palette.Rose);
            g.Posy(new Spot(-74, -128), 22, Palette.Butter);
            // Tilts what follows so that it rises toward the right, 0.2 pixels for each pixel
            // across. It holds until the end of this block, so the round window and its flowers
            // must be painted before it and the door after.
            g.Canvas.Skew(0, -0.2f);
            g.Rod(Strokes.Arch(62, 56, 116, 286), Palette.White, 13);
            g.Rounded(Strokes.Arch(62, 56, 106, 280), 9, 115, Strokes.Timber);
            g.Stroke(Shape.Line(44, 54, 44, -214).Add(Shape.Line(80, 54, 80, -214)), Strokes.Timber.Ink, 2, 0.5);
            g.Inked(Shape.Heart(62, -150, 20, -20), "FFE8A0");
            g.Ball(new Spot(98, -64), 7, Palette.Butter);
        }

        // Eight tulips, at angles 1.9 down to 0.78, along the side of the house that faces the
        // viewer. They come last so that they stand before its wall.
        for (double angle = 1.9; angle > 0.7; angle -= 0.16)
        {
            g.Tulip(Iso.At(7 + (Math.Cos(angle) * 5.7), 6 + (Math.Sin(angle) * 5.7), 16), Eggs.Tulips[kind % 3]);
        }
    });

    private static void Stump(Easel g)
    {
        Tint wicker = "E0AC68";
        g.Footing(2, 2, 56);
        g.Turned(2, 2, "A9774A", [(52, 0), (42, 14), (40, 42)], smooth: false, inside: "EBC795");
        using Easel.Held top = g.Standing(2, 2, up: 42);
        // The handle goes behind the eggs and the basket's body in front of them, so the eggs seem
        // to lie inside. The handle's curve peaks at about -98, where the bow is tied later.
        g.Rod(new Shape().From(-38, -30).Bend(-40, -120, 40, -120, 38, -30), wicker, 6);
        for (int i = 0; i < 3; i++)
        {
            // The eggs sit 22 pixels apart, the middle one 8 higher than its neighbours.
            g.Egg(new Spot((i * 22) - 22, -16 - (i % 2 * 8)), 44, i);
        }

        g.Rounded(new Shape().From(-42, -32).Bend(-20, -20, 20, -20, 42, -32).Bend(40, 20, -40, 20, -42, -32).Close(), -42, 42, wicker);
        g.Stroke(Shape.Curve(-38, -18, 0, -10, 38, -18).Add(Shape.Curve(-30, -6, 0, 0, 30, -6)), wicker.Ink, 1.8, 0.6);
        g.Bow(new Spot(0, -98), size: 0.7, Palette.Rose);
    }

    private static void Statue(Easel g)
    {
        var middle = new Spot(6, 6);
        g.Kerbed(Planting.Circle(6, 6, 6.8), "5C9458", high: 20);
        g.TulipRing(middle, 5.7, Eggs.Tulips[0], front: false, up: 20);
        // The rose arch comes after the rear tulips and before the pedestal, so the statue stands
        // in front of it.
        Arch(g);
        g.Turned(6, 6, marble, [(112, 20), (112, 48), (90, 58), (86, 130), (108, 144), (108, 160)], 2.6, smooth: false);
        g.TulipRing(middle, 4.6, Eggs.Tulips[1], front: true, up: 20);
        g.TulipRing(middle, 5.7, Eggs.Tulips[0], front: true, up: 20);
        using Easel.Held top = g.Standing(6, 6, up: 160);
        for (int i = -2; i <= 2; i++)
        {
            // The square lifts the outer blooms, from 76 at the middle to 56 at the ends, so the
            // garland follows the round front of the pedestal.
            g.Bloom(i * 34, 76 - (i * i * 5), 14, i % 2 == 0 ? Palette.Rose : Palette.Butter);
        }

        Goddess(g);
    }

    /// <summary>Roses that climb high over the statue, up to the arrow above it.</summary>
    private static void Arch(Easel g)
    {
        using Easel.Held here = g.Standing(6, 6, up: 20);
        // The control points lie 340 above the straight sides, so the curve peaks 255 above them,
        // at 855. That clears the ears, which end below 500 on an origin 140 higher.
        Shape bow = new Shape().From(-150, 0).To(-150, -600).Bend(-150, -940, 150, -940, 150, -600).To(150, 0);
        g.Rod(bow, Strokes.Cream, 12);
        foreach (var (i, (at, _)) in Paving.Along(bow, step: 34).Index())
        {
            // Colour and size both follow i % 3, so roses are 22, white 25 and butter 28.
            g.Posy(at, 22 + (i % 3 * 3), ((Tint[])[Palette.Rose, Palette.White, Palette.Butter])[i % 3]);
        }
    }

    /// <summary>A rabbit in a gown and a wreath, who holds a golden egg.</summary>
    private static void Goddess(Easel g)
    {
        Tint gown = "C8E8E0";
        Shape skirt = new Shape()
            .From(-36, -246).Bend(-56, -170, -84, -80, -94, 0).Bend(-50, 40, 50, 40, 94, 0).Bend(84, -80, 56, -170, 36, -246).Close();
        g.Rounded(skirt, -94, 94, gown, 2.8);
        g.Stroke(Shape.Curve(-30, -110, -42, -50, -48, 16).Add(Shape.Curve(30, -110, 42, -50, 48, 16)).Add(Shape.Line(0, -100, 0, 24)),
            gown.Deep, 3, 0.7);
        g.Rod(new Shape().From(-90, -12).Bend(-50, 26, 50, 26, 90, -12), Palette.Butter, 7);
        g.Egg(new Spot(0, -112), 112, 2);
        // Sleeves and paws come after the egg, so the paws seem to hold it. The ears are drawn
        // here too because the head, painted next, must cover their roots.
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            g.Rod(Shape.Curve(side * 42, -226, side * 64, -176, side * 46, -146), gown.Top, 26);
            g.Ball(new Spot(side * 38, -142), 16, marble, 2.4);
            g.Rounded(new Shape().From(side * 8, -340).Bend(side * -2, -420, side * 26, -500, side * 54, -492)
                .Bend(side * 80, -470, side * 62, -390, side * 42, -334).Close(), -80, 80, marble, 2.8);
            g.Fill(Shape.Blob(side * 26, -352, side * 26, -420, side * 47, -470, side * 52, -416), Palette.Rose.Light(0.3));
        }

        g.Rounded(Shape.Blob(0, -362, 52, -340, 70, -280, 40, -238, -40, -238, -70, -280, -52, -340), -70, 70, marble, 2.8);
        foreach (double side in (ReadOnlySpan<double>)[-1, 1])
        {
            g.Stroke(
                Shape.Curve(side * 16, -296, side * 28, -287, side * 41, -297).Add(Shape.Curve(0, -274, side * 7, -263, side * 16, -268)),
                marble.Ink, 3.4);
            g.Fill(Shape.Oval(side * 44, -272, 12, 7), Palette.Rose, 0.6);
        }

        g.Inked(Shape.Blob(-8, -281, 8, -281, 0, -272), Palette.Rose, 1.6);
        for (int i = -3; i <= 3; i++)
        {
            // The square lowers the wreath by up to 14 pixels toward the sides, to follow the
            // curve of the head. The leaf sits 8 to the right of its bloom and partly beneath it.
            g.Inked(Shape.Oval((i * 18) + 8, -338 + (i * i * 1.6), 11, 6), Foliage.Green, 1.4);
            // Adding 3 keeps the remainder from going negative, so the index alternates between 1
            // and 2.
            g.Bloom(i * 18, -344 + (i * i * 1.6), 13, Eggs.Tulips[1 + ((i + 3) % 2)]);
        }
    }
}
