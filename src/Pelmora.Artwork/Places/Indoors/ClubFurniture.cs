/*
 * Builds the club's furniture as designs, each with a name, measures and a drawing callback that
 * runs only when the piece is painted. All finds a design by its key; its callbacks lead to
 * painters such as Table and Bottles, while Counter and Dimmed return whole designs with a
 * callback of their own. Speakers serves both the loudspeaker and the foot of the tower, and the
 * public tints are shared with ClubPicture. Later strokes cover earlier ones, so the order of
 * calls inside a painter is the order from back to front.
 */
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>The club's bar, booths and towers of light.</summary>
internal static class ClubFurniture
{
    public static readonly Tint Pink = "FF6FB5";
    public static readonly Tint Cyan = "55DDF5";
    public static readonly Tint Violet = "A97CFF";
    public static readonly Tint Gold = "FFD166";
    public static readonly Tint Case = "453A7C";
    private const double Bar = 88;
    private static readonly Tint chrome = "C5CBE6";
    private static readonly Tint velvet = "C8468C";

    /// <summary>
    /// Kept out of All and reached by name: ClubPicture puts four of these on the stage.
    /// </summary>
    public static readonly Design Speaker = new("Loudspeaker", 4, 4, 190, (g, p) => Speakers(g, Cyan));

    /// <summary>
    /// Static fields are set from top to bottom, and the sofa's Dyed call runs while this table is
    /// being built. The tints it takes must therefore stay declared above, or it would be dyed with
    /// unset values.
    /// </summary>
    public static readonly Dictionary<string, Design> All = new()
    {
        ["Cupboard/CupboardClub1"] = new("Lit balustrade", 1, 5, 100, (g, p) => Balustrade(g)),
        ["Cupboard/CupboardClub2"] = new("Tower of sound and light", 4, 4, 560, (g, p) => Tower(g)),
        ["Cupboard/CupboardClub3"] = new("Globe lamp", 3, 3, 230, (g, p) =>
        {
            g.Shadow(3, 3);
            g.Turned(1.5, 1.5, Props.Brass, [(26, 0), (22, 6), (4, 12), (4, 130)], 2, false);
            g.Glow(Iso.At(1.5, 1.5, 152), 110, 110, Gold, 0.55);
            // The globe reaches down to 152 - 28 = 124 and so hides the last 6 of the pole, which
            // ends at 130.
            g.Ball(Iso.At(1.5, 1.5, 152), 28, "FFEDB8");
        }),
        ["Cupboard/CupboardClub4"] = new("Tower of bottles", 8, 8, 400, (g, p) => Bottles(g)),
        ["Bollard/BollardClub1"] = Counter(outside: true, (g, at) =>
        {
            g.Lathe(at, chrome, [(17, 0), (24, 30)], "DDF6FF");
            g.Bottle(at.Up(24, -7), "3F9468", 46);
            g.Bottle(at.Up(22, 9), Pink, 42);
        }),

        // Set aside: whoever sits before the middle would wear it on the head.
        ["Bollard/BollardClub2"] = Counter(outside: true, (g, at) => g.Cocktail(at + Iso.At(2, -1.9), "FF9A62")),
        ["Bollard/BollardClub3"] = Counter(outside: true, (g, at) =>
        {
            for (int i = -1; i <= 1; i++)
            {
                // Each tap stands 20 to the right of the last and 8 lower, so the row comes
                // towards the viewer and nearer taps are painted over farther ones. For i = -1
                // that is 8 up and 20 to the left.
                Spot tap = at.Up(i * -8, i * 20);
                g.Rod(Shape.Curve(tap.X, tap.Y, tap.X, tap.Y - 36, tap.X - 11, tap.Y - 30), Props.Brass, 6);
                g.Rod(tap.Up(40), tap.Up(56), Props.Drinks[i + 1], 6);
            }
        }),
        ["Bollard/BollardClub4"] = Counter(outside: false, (g, at) =>
        {
            // Farthest bottle first: the row falls 12 for every 24 to the right, and each bottle
            // may cover the one behind it.
            g.Bottle(at.Up(12, -24), Props.Drinks[1], 54);
            g.Bottle(at, Props.Drinks[0], 44);
            g.Bottle(at.Up(-12, 24), Props.Drinks[2], 58);
        }),
        ["Stool/StoolClub1"] = new("Bar stool", 4, 4, 50, (g, p) =>
        {
            g.Glow(Iso.At(2, 2), 64, 32, Pink, 0.5);
            g.Turned(2, 2, chrome, [(28, 0), (24, 4), (6, 9), (6, 30)], 2, false);
            g.Turned(2, 2, chrome, [(38, 27), (38, 32)], 2, false);
            g.Turned(2, 2, Pink.Mix(velvet, 0.5), [(39, 32), (42, 38), (37, 44)]);
        }),
        ["Sofa/Sofa27"] = Dimmed(Seats.Sofas.Called("Buttoned club sofa").Dyed(velvet, Gold, Cyan, Props.Brass)) with { Width = 5 },
        ["Full_Table/Full_Table27"] = new("Lit club table", 7, 13, 120, (g, p) => Table(g)),
    };

    /// <summary>A design of the homes in the club's light.</summary>
    private static Design Dimmed(Design design) => design with
    {
        Draw = (g, p) =>
        {
            using Easel.Lit dim = g.In("D0B4EC");
            // This is the design passed in, not the copy being made, so its own callback runs and
            // does not call itself. The tint holds until the callback ends.
            design.Draw(g, p);
        },
    };

    /// <summary>
    /// Stacks two cabinets, the lower one first. Cones go on the two sides that face the viewer, x
    /// = 4 and y = 4.
    /// </summary>
    public static void Speakers(Easel g, Tint ring)
    {
        g.Shadow(4, 4);
        foreach (var (low, high, cone) in (ReadOnlySpan<(double, double, double)>)[(0, 96, 1.55), (96, 176, 1.15)])
        {
            g.Box(0, 0, low, 4, 4, high, Case, 0.2, 4);
            foreach (Facade face in (ReadOnlySpan<Facade>)[Facade.AlongX(4), Facade.AlongY(4)])
            {
                // Centre of the cone, 2 below the middle of its cabinet: 46 for the lower one and
                // 134 for the upper. Across the face a cone is measured in cells and upwards in
                // pixels, 20 to a cell, so 1.55 goes with 31 and the oval looks round.
                double z = ((low + high) / 2) - 2;
                g.Draw(face.Lay(Shape.Oval(2, z, cone, cone * 20)), "26233F", ring, 3.4);
                g.Stroke(face.Lay(Shape.Oval(2, z, cone * 0.68, cone * 13.6)), Case.Top, 2);
                g.Inked(face.Lay(Shape.Oval(2, z, cone * 0.34, cone * 6.8)), chrome, 1.4);
            }
        }
    }

    private static void Tower(Easel g)
    {
        Speakers(g, Cyan);
        Spot head = Iso.At(2, 2, 200);
        // The middle lamp comes last because it stands in front of the other two.
        foreach (var (lean, light) in (ReadOnlySpan<(double, Tint)>)[(-1, Pink), (1, Cyan), (0, Gold)])
        {
            // The outer lamps sit 32 to either side at the height of the head, the middle one 6
            // higher. The same lean carries the outer beams 120 sideways over their 370 of height.
            Spot lamp = head.Up(6 - (Math.Abs(lean) * 6), lean * 32);
            g.Beam(lamp, lamp.Up(370, lean * 120), 46, light, 0.6);
            g.Rod(lamp.Up(-18, lean * -6), lamp, Case, 20);
            g.Glow(lamp.Up(6), 36, 36, light, 0.9);
            g.Disc(lamp.Up(6, lean * 2), 11, light.Glint, 1.2);
        }
    }

    private static void Balustrade(Easel g)
    {
        // The pane stands in the middle of a base one cell wide. The strip of light further down
        // uses the plane at 1 instead, which is the front of that base.
        var face = Facade.AlongY(0.5);
        g.Fill(Iso.Area(0.5, 0, 2.6, 5), Cyan, 0.14);
        g.Box(0, 0, 0, 1, 5, 24, "4A3F86", 0.02, 0, 0, 1.4);
        // Two thin layers make the colour change with height: violet covers the whole pane and
        // pink only its lower part, up to 50.
        g.Fill(face.Panel(0, 24, 5, 84), Violet, 0.3);
        g.Fill(face.Panel(0, 24, 5, 50), Pink, 0.2);
        g.Glaze(face, 0, 24, 5, 84, 0.08);
        g.Stroke(Facade.AlongY(1).Line(0, 12, 5, 12), Cyan.Top, 5);
        g.Rod(face.Line(0.1, 24, 0.1, 86, 5, 86, 5, 24), Props.Brass, 4);
    }

    /// <summary>Guests see a lit front, the barman his glasses.</summary>
    private static Design Counter(bool outside, Action<Easel, Spot> stock) => new("Bar counter", 5, 5, 160, (g, p) =>
    {
        // The body ends at 80 and the slab starts at 78, so no gap shows between them. It is also
        // narrower than the slab in y, which gives the top its overhang.
        g.Box(0, 0.2, 0, 5, 4.7, Bar - 8, Case, 0.02, 0, 0, 1.6);
        foreach (Facade face in (ReadOnlySpan<Facade>)[Facade.AlongY(5), Facade.AlongX(4.7)])
        {
            Tint light = outside ? Pink : Gold;
            // Three layers share the upper edge at 70 but start at 12, 34 and 54, so the front
            // grows brighter towards the top.
            g.Fill(face.Panel(0.3, 12, 4.6, 70, 4), light.Mix(Violet, outside ? 0.55 : 0.2));
            g.Fill(face.Panel(0.3, 34, 4.6, 70, 4), light, 0.6);
            g.Fill(face.Panel(0.3, 54, 4.6, 70, 4), light.Glint, 0.6);
            // Gives four places, at 0.9, 1.93, 2.96 and 3.99. They hold dark slats on the guests'
            // side and glasses on the barman's.
            for (double a = 0.9; a < 4.4; a += 1.03)
            {
                if (outside)
                {
                    g.Stroke(face.Line(a, 12, a, 70), Case, 3, 0.55);
                }
                else
                {
                    g.Lathe(face.At(a, 0, 16), "DDF0F8", [(6, 0), (8, 22)]);
                }
            }
        }

        g.Box(0, 0, Bar - 10, 5, 5, Bar, "2F2B52", 0.02, 0, 0, 0, 0);
        // Reaches 0.02 past the slab on every side, so counters set edge to edge overlap a little
        // instead of showing a seam.
        g.Fill(Iso.Ring(-0.02, -0.02, 5.02, 5.02, 0, Bar), "43307C");
        // Brass runs only along the edges at y = 0 and y = 5. The other two stay bare, so a row of
        // counters along x reads as one bar.
        g.Stroke(Iso.Top(Bar, Shape.Line(0, 5, 5, 5).Add(Shape.Line(0, 0, 5, 0))), Props.Brass, 3);
        g.Glow(Iso.At(2.5, 2.5, Bar), 46, 23, Gold, 0.45);
        // The stock is painted last, from the middle of the top, so that it stands in front of
        // everything else.
        stock(g, Iso.At(2.5, 2.5, Bar));
    });

    private static void Bottles(Easel g)
    {
        Spot foot = Iso.At(4, 4);
        g.Glow(foot.Up(170), 190, 230, Gold, 0.4);
        g.Turned(4, 4, Case, [(104, 0), (108, 52)], 2.2, false);
        for (int tier = 0; tier < 3; tier++)
        {
            // Going up, the tiers have radius 108, 84 and 60, tops at 58, 130 and 202, and 16, 12
            // and 8 bottles.
            double radius = 108 - (tier * 24);
            double z = 58 + (tier * 72);
            g.Turned(4, 4, Cyan, [(radius, z - 8), (radius, z)], 2, false, "CFF6FD");
            int count = 16 - (tier * 4);
            // Sorting by Y puts the far bottles first. The half step in the angle keeps every
            // bottle off the line between back and front, so exactly half of them lie behind the
            // middle.
            Spot[] places =
                [.. Enumerable.Range(0, count).Select(i => Touches.Round((i + 0.5) / count, radius - 14)).OrderBy(place => place.Y)];
            for (int i = 0; i < count; i++)
            {
                // The lit core goes in once the back half is painted: it covers those bottles and
                // is covered by the front half.
                if (i == count / 2)
                {
                    g.Drum(4, 4, z, z + 66, radius * 0.4, "FFE9B0");
                }

                // Halving Y flattens the circle to the slant of the floor, and a larger Y sets the
                // bottle lower, which is nearer. The remainder needs at least six tints in
                // Props.Drinks.
                g.Bottle(foot.Up(z - (places[i].Y / 2), places[i].X), Props.Drinks[(i + tier) % 6], 42 + (i % 3 * 5));
            }
        }

        using Easel.Held held = g.Shift(foot.Up(270));
        // Drawn in pixels around a point 270 above the floor, just over the top core, which ends
        // at 202 + 66 = 268.
        g.Neon(Shape.Line(-22, 0, 22, 0).Add(Shape.Line(0, 0, 0, -42, -46, -96, 46, -96, 0, -42)), Pink);
        g.Neon(Shape.Line(4, -66, 34, -122).Add(Shape.Oval(10, -78, 7, 7)), Cyan, 5);
    }

    private static void Table(Easel g)
    {
        const double Top = FurnitureBodies.TableTop;
        g.Glow(Iso.At(3.5, 6.5), 200, 100, Cyan, 0.45);
        g.Box(1.8, 2, 0, 5.2, 11, Top - 8, Case, 1.4, 0);
        g.Box(0.2, 0.2, Top - 10, 6.8, 12.8, Top, "332E5C", 2.6, 2, 0, 2.2, 0);
        g.Fill(Iso.Ring(0.5, 0.5, 6.5, 12.5, 2.4, Top), "3A3488");
        g.Neon(Iso.Ring(0.5, 0.5, 6.5, 12.5, 2.4, Top), Cyan, 3.4);
        g.Cocktail(Iso.At(2.4, 2.6, Top), Pink);
        g.Bottle(Iso.At(4.6, 3.6, Top), "3F9468");
        g.Candle(Iso.At(3.5, 6.2, Top), 14);
        g.Plate(Iso.At(4.4, 8.8, Top), 26);
        for (int i = 0; i < 5; i++)
        {
            // Whole-number division makes a heap: i = 0 to 2 lie side by side at -12, 0 and 12,
            // while 3 and 4 lie 9 higher at -6 and 6, over the gaps.
            g.Ball(Iso.At(4.4, 8.8, Top + 5 + (i / 3 * 9)).Up(0, (i % 3 * 12) - 12 + (i / 3 * 6)), 7, Props.Drinks[i], 1.2);
        }

        g.Cocktail(Iso.At(2.4, 10.8, Top), Props.Drinks[1]);
    }
}
