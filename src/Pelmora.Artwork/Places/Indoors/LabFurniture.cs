/*
 * Holds the laboratory's colours, its furniture as designs under "category/name" keys, and the
 * glassware and instruments those designs are built from. A design keeps a painting function that
 * runs only when the piece is drawn, in cells and heights counted from its own corner. The
 * extension methods such as Flask, Tank and Panel take a spot or a wall face instead, so the
 * laboratory picture also calls them directly. Within each painter the order of calls is the order
 * of depth: glow, body, contents, then glass.
 */
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>Benches, hoods and glassware of the laboratory.</summary>
internal static class LabFurniture
{
    public static readonly Tint Enamel = "EEF5F8";
    public static readonly Tint Teal = "4FB4B8";
    public static readonly Tint Slate = "56688C";
    public static readonly Tint Warning = "FFCF4E";
    /// <summary>
    /// Callers index this with % 5 or with fixed numbers up to 4, so a shorter array would throw
    /// and a longer one would leave its extra colours unused by the % 5 callers.
    /// </summary>
    public static readonly Tint[] Potions = ["6FE89C", "F478B4", "5CC8F4", "FFC84E", "B48CF4"];
    private const double Top = FurnitureBodies.TableTop;

    public static readonly Design Hood = new("Fume hood", 5, 12, 360, (g, p) => FumeHood(g));

    public static readonly Design Specimens = new("Specimen cabinet", 4, 5, 250, (g, p) =>
    {
        g.Cabinet(4, 5, 60, Teal, Enamel, 2, Enamel);
        // The callback runs for a place on a shelf. The icon follows its jar so that it appears
        // inside it; with three icons against five colours a pairing returns after 15 jars.
        g.Shelving(3.6, 5, 60, 3, 54, Enamel, "D0F4F0", 1.7, (at, i) =>
        {
            g.Jar(at, Potions[i % 5].Top, 34);
            g.Icon(i % 3 == 0 ? "fish" : i % 3 == 1 ? "starfish" : "leaves", at.Up(11), 21);
        });
        // The pane stands at 3.62, just in front of the shelving at 3.6, and comes last to lie
        // over the jars.
        g.Glaze(Facade.AlongY(3.62), 0.4, 66, 4.6, 222, 0.1);
    });

    /// <summary>
    /// Static fields are set in the order they are written, and this initializer reads Hood,
    /// Specimens and Teal at once, so they have to stay above it. Colours used only inside the
    /// painting functions are read later, at drawing time.
    /// </summary>
    public static readonly Dictionary<string, Design> All = new()
    {
        ["BigCupboard/BigCupboardSci1"] = Hood,
        ["BigCupboard/BigCupboardSci2"] = new("Growing tanks", 5, 12, 330, (g, p) =>
        {
            g.Shadow(5, 12);
            g.Box(0, 0, 0, 5, 12, 44, Slate, 0.5, 4);
            g.Panel(Facade.AlongY(5), 6, 22, 190);
            // The pipe joins the outer tanks, at y 2.2 and 9.8. Their caps rise 40 above the
            // tank's height, to 44 + 170 + 40 = 254, and so cover the pipe's ends at 250.
            g.Rod(Iso.At(2.5, 2.2, 250), Iso.At(2.5, 9.8, 250), "E09A68", 9);
            for (int i = 0; i < 3; i++)
            {
                g.Tank(Iso.At(2.5, 2.2 + (i * 3.8), 44), 42, i == 1 ? 210 : 170, Potions[i], i == 1 ? "dna" : i == 0 ? "leaves" : "fish");
            }
        }),
        ["Cupboard/CupboardSci1"] = Specimens,
        ["Partition/PartitionSci1"] = new("Gas cylinder", 1, 5, 170, (g, p) => g.Cylinder(Iso.At(1.6, -0.9), Palette.Coral)),
        ["Painting/PaintingSci1"] = new("Board on wheels", 1, 6, 250, (g, p) =>
        {
            g.Shadow(1.6, 6, 0.16);
            foreach (double y in (ReadOnlySpan<double>)[0.2, 5.6])
            {
                g.Ball(Iso.At(-0.5, y, 5), 5, Slate);
                g.Ball(Iso.At(1.5, y, 5), 5, Slate);
                g.Rod(Iso.At(-0.5, y, 12), Iso.At(1.5, y, 12), Enamel, 4);
                g.Rod(Iso.At(0.5, y, 12), Iso.At(0.5, y, 200), Enamel, 5);
            }

            g.Board(Facade.AlongY(0.6), 2.9, 168, 112, 104, Slate, "FFFFFF", () =>
            {
                g.Molecule(new Spot(0, -14), 22, Slate);
                g.Writing(-44, 28, 88, 2, Teal, 12);
            });
        }),
        ["Full_Table/Full_TableSci1"] = Bench(10),
        ["Half_Table/Half_TableSci1"] = Bench(5),
        ["Stool/StoolSci1"] = OfficeFurniture.Swivel(Teal),
        ["Vase/VaseSci1"] = new("Still", 3, 3, 150, (g, p) =>
        {
            Spot at = Iso.At(2, 2.4);
            g.Rod(Shape.Line(at.X + 30, at.Y - 4, at.X + 30, at.Y - 104, at.X, at.Y - 84), Slate, 3);
            g.Lathe(at, Slate, [(13, 0), (5, 8), (5, 16)]);
            g.Glow(at.Up(24), 18, 18, "5CB0FF", 1);
            g.Rod(Shape.Curve(at.X, at.Y - 86, at.X - 14, at.Y - 102, at.X - 36, at.Y - 74, at.X - 42, at.Y - 20), "D8F0F8", 4);
            g.Rod(at.Up(60), at.Up(86), "D8F0F8", 9);
            g.Ball(at.Up(48), 21, Potions[1]);
            // The receiving flask stands 16 lower and 42 to the left. Its neck is 46 * 0.8 = 36.8
            // tall and so ends about 20.8 above the still's foot, where the curved tube stops at
            // 20.
            g.Flask(at.Up(-16, -42), Potions[1], 0.8);
        }),
        ["Vase/VaseSci2"] = new("Flasks and tubes", 3, 3, 90, (g, p) =>
        {
            g.Flask(Iso.At(1.4, 1), Potions[0], 1.2);
            for (int i = 0; i < 4; i++)
            {
                g.Rod(Iso.At(3.4, 0.8 + (i * 0.7), 6), Iso.At(3.4, 0.8 + (i * 0.7), 44), "E4F6FC", 7);
                // Colours 1 to 4 go to the tubes, as the flask beside them has colour 0. The
                // liquid stops at 30 in a tube that reaches 44.
                g.Stroke(Iso.Front(3.4, Shape.Line(0.8 + (i * 0.7), 6, 0.8 + (i * 0.7), 30)), Potions[i + 1], 7);
            }

            g.Rod(Iso.Front(3.6, Shape.Box(0.3, 0, 3.1, 22)), Palette.Wood, 3);
        }),
    };

    public static void Flask(this Easel g, Spot at, Tint potion, double size)
    {
        g.Glow(at.Up(12 * size), 36 * size, 30 * size, potion, 0.5);
        g.Lathe(at, "E4F6FC", [(18 * size, 0), (5.5 * size, 32 * size), (5.5 * size, 46 * size)]);
        // The glass narrows from 18 to 5.5 over a height of 32, which makes it about 11 wide at
        // 18. The liquid's upper radius is that same 11, so its edge follows the glass; change
        // both profiles together.
        g.Lathe(at, potion, [(18 * size, 0), (11 * size, 18 * size)]);
    }

    public static void Cylinder(this Easel g, Spot at, Tint paint)
    {
        g.Glow(at, 30, 15, "4A2C40", 0.5);
        g.Lathe(at, paint, [(17, 0), (17, 104), (13, 118), (5, 124), (5, 136)]);
        g.Ball(at.Up(142), 9, Enamel);
    }

    /// <summary>A glass column full of glowing liquid, with something afloat in it.</summary>
    public static void Tank(this Easel g, Spot foot, double radius, double high, Tint liquid, string specimen)
    {
        // The liquid fills 20 to high - 34, so high must be well over 54. The cap goes on to high
        // + 40, which callers have to allow for above the tank.
        g.Glow(foot.Up(high / 2), radius * 2.4, high * 0.85, liquid, 0.5);
        g.Lathe(foot, Enamel, [(radius + 4, 0), (radius + 4, 20)]);
        g.Lathe(foot, liquid, [(radius, 20), (radius, high - 34)]);
        g.Glow(foot.Up((high / 2) - 14), radius * 0.9, high * 0.36, "FFFFFF", 0.7);
        g.Icon(specimen, foot.Up((high / 2) - 20), radius * 1.5);
        // Bubbles climb in nine even steps that stay inside the liquid: with high 330 the step is
        // about 29 and the last one sits near 251, below the surface at 296.
        for (int i = 0; i < 9; i++)
        {
            double x = foot.X + ((Flooring.Vary(i, 1, 15) - 7) * radius / 9);
            g.Stroke(Shape.Oval(x, foot.Y - 20 - (i * (high - 70) / 9), 3 + (i % 3), 3 + (i % 3)), "FFFFFF", 1.8, 0.8);
        }

        // The empty glass above the liquid, closed by the cap that is drawn over its upper edge.
        g.Lathe(foot, "DDF4FA", [(radius, high - 34), (radius, high - 16)]);
        g.Stroke(Shape.Line(foot.X - (radius * 0.72), foot.Y - 20, foot.X - (radius * 0.72), foot.Y - high + 44),
            "FFFFFF", radius / 7, 0.55);
        g.Lathe(foot, Enamel, [(radius + 4, high - 16), (radius + 4, high), (radius * 0.6, high + 18), (9, high + 24), (9, high + 40)]);
    }

    /// <summary>A strip of dials and lamps.</summary>
    public static void Panel(this Easel g, Facade face, double along, double up, double wide)
    {
        using Easel.Held flat = g.OnWall(face, along, up);
        g.Tile(-wide / 2, -14, wide, 28, "39456C", 6);
        // Fittings stand 24 apart and stop before the right edge: a width of 190 takes seven, the
        // last at 65 from the middle. A width of 28 or less gets a bare plate.
        for (int i = 0; (i * 24) + 28 < wide; i++)
        {
            var at = new Spot(16 + (i * 24) - (wide / 2), 0);
            g.Dot(at, i % 3 == 0 ? 10 : 5.5, i % 3 == 0 ? Enamel : Potions[i % 5]);
            // Only the large dials, one in three, show a needle; on the small lamps it is drawn
            // with opacity 0.
            g.Stroke(Shape.Line(at.X, 2, at.X + 5, -6), "E8505F", 2, i % 3 == 0 ? 1 : 0);
        }
    }

    public static void Molecule(this Easel g, Spot middle, double radius, Tint bond)
    {
        // Each pass draws one side of a six-cornered ring together with the arm at its first
        // corner. On odd passes arm and atom are the same point, so the dot sits on the ring; on
        // even passes it sits at the end of a spoke 1.6 times as far out.
        for (int i = 0; i < 6; i++)
        {
            Spot atom = middle + Touches.Round(i / 6.0, radius);
            Spot next = middle + Touches.Round((i + 1) / 6.0, radius);
            Spot arm = middle + Touches.Round(i / 6.0, radius * (i % 2 == 0 ? 1.6 : 1));
            g.Stroke(Shape.Line(arm.X, arm.Y, atom.X, atom.Y, next.X, next.Y), bond, radius / 8);
            g.Dot(arm, radius / 4, Potions[i % 5]);
        }
    }

    private static Design Bench(int length) => new("Laboratory bench", 5, length, 70, (g, p) =>
    {
        // Whole-number division gives 4 for a length of 10 and 2 for a length of 5.
        g.Cabinet(5, length, Top, Enamel, Slate.Light(0.08), length * 2 / 5, Teal);
        g.Stroke(Iso.Top(11, Shape.Line(0.2, length, 4.85, length, 4.85, 0.1)), Teal, 5);
        // These things lie at y 5 to 9.2, with one jar at 4.4, so the half bench of length 5 is
        // left empty.
        if (length > 5)
        {
            g.Papers(3.6, 5, Top, Warning);
            g.Jar(Iso.At(0.9, 4.4, Top), Potions[3], 24);
            g.Jar(Iso.At(0.9, 5.7, Top), Potions[4], 32);
            g.Flask(Iso.At(1, 9.2, Top), Potions[2], 0.6);
        }
    });

    private static void FumeHood(Easel g)
    {
        g.Cabinet(5, 12, 84, Teal, Slate, 4, Enamel);
        g.Box(0.1, 0.1, 84, 4.7, 11.9, 280, Enamel, 0.2, 5);
        // What belongs inside the hood is drawn while the niche is held; the pane and its bar come
        // after it is released, so they lie in front.
        using (g.Niche(4.7, 1, 0.7, 88, 11.3, 226, "E4FAF0"))
        {
            g.Fill(Iso.Front(1, Shape.Box(0.7, 88, 12, 200)), "D4F6EC");
            for (int i = 0; i < 4; i++)
            {
                Spot at = Iso.At(3.4, 2 + (i * 2.3), 88);
                g.Stroke(Shape.Curve(at.X, at.Y - 50, at.X - 9, at.Y - 72, at.X + 8, at.Y - 94, at.X, at.Y - 120), Potions[i], 13, 0.4);
                g.Flask(at, Potions[i], 1 + (i % 2 * 0.3));
            }
        }

        // The pane covers 160 to 226 and the niche starts at 88, which leaves the lower part open
        // under the bar at 160.
        g.Glaze(Facade.AlongY(4.72), 0.7, 160, 11.3, 226);
        g.Rod(Iso.At(4.8, 0.8, 160), Iso.At(4.8, 11.2, 160), Warning, 5);
        g.Panel(Facade.AlongY(4.7), 6, 252, 170);
        g.Drum(2.2, 6, 280, 340, 30, "C5CFDE", Slate);
    }
}
