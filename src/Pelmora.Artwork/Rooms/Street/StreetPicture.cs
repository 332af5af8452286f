/*
 * Paints the ground, houses, greenery and traffic around the room from back to front, with later
 * layers covering earlier ones. Draw lays the flat ground first, then two batches of standing
 * things, then the light, and last the room's shadow. Each batch collects delayed drawing actions
 * with a sort number, mostly at or near x + y, and Paint runs them from small to large so that
 * nearer things cover farther ones. Most positions are grid cells projected by Iso, while the
 * meadow and the light use picture coordinates. Measures are repeated as plain numbers across the
 * methods, so moving a pavement or a house needs matching changes elsewhere.
 */
namespace Pelmora.Artwork.Rooms.Street;

/// <summary>
/// The street around a home, in cells of the room's grid. Nothing tall stands where people walk, and whatever stands beyond
/// the road is so far off that it covers no cell they can reach.
/// </summary>
internal static class StreetPicture
{
    private static readonly Tint slab = "EADBBF";
    private static readonly Tint kerb = "F7ECD6";
    private static readonly Tint road = "B3ADB8";
    private static readonly Tint joint = "CDB996";
    private static readonly Tint leaf1 = "7FBF6E";
    private static readonly Tint leaf2 = "97CB78";
    private static readonly Tint leaf3 = "6DB07A";
    private static readonly Tint bloom = "F3B3B8";
    private static readonly Tint hedge = "7DBB74";

    public static void Draw(Easel g)
    {
        Ground(g);
        Gardens(g);
        FarSide(g);
        // The light is a see-through wash that tints only what is already painted, so it follows
        // both batches. The shadow comes after it and keeps its own colour.
        Daylight(g);

        // The room's own shadow belongs to the street: the shell's pictures end at its walls.
        g.Blur(Shape.Polygon(Iso.At(2, 73), Iso.At(40, 40), Iso.At(72, 3), Iso.At(74, 4), Iso.At(74, 75), Iso.At(3, 75)),
            "6B4A2A", 6, 0.45);
    }

    private static void Line(Easel g, double x0, double y0, double x1, double y1, Tint colour, double width, double alpha) =>
        g.Stroke(Iso.Top(0, Shape.Line(x0, y0, x1, y1)), colour, width, alpha);

    /// <summary>
    /// Given in picture coordinates, not cells, and shared by the meadow and both washes of light
    /// so that they cover the same area.
    /// </summary>
    private static Shape Everything() => Shape.Line(-2800, -520, 2400, -520, 2400, 2420, -2800, 2420).Close();

    private static void Ground(Easel g)
    {
        // One Pick serves both loops here and then Slabs, so an added or removed draw shifts the
        // values that everything after it receives.
        var scatter = new Pick("meadow");
        g.Fill(Everything(), Fade.Along(-2700, -400, 2300, 2300, (0, "C6E09C", 1), (0.5, "B7D68C", 1), (1, "A9CD86", 1)));
        for (int i = 0; i < 150; i++)
        {
            double x = scatter.Between(-2700, 2300);
            double y = scatter.Between(-460, 2360);
            g.Fill(Shape.Oval(x, y, scatter.Between(60, 190), scatter.Between(22, 62)), i % 2 == 0 ? "C9E3A2" : "A6CB80", 0.35);
        }

        for (int i = 0; i < 420; i++)
        {
            double x = scatter.Between(-2700, 2300);
            double y = scatter.Between(-460, 2360);
            g.Stroke(Shape.Line(x - 6, y - 5, x - 2, y + 2, x, y - 8, x + 3, y + 2, x + 8, y - 5), "86B467", 2.2, 0.7);
            // Every sixth tuft gets a blossom. As i is then a multiple of 6, i % 4 is 0 or 2 in
            // turn: 0, 12 and 24 are cream, 6, 18 and 30 are butter.
            if (i % 6 == 0)
            {
                g.Fill(Shape.Oval(x + 14, y, 4, 3.4), i % 4 == 0 ? "FFF6DC" : Palette.Butter);
            }
        }

        // Joints and tinted slabs lie on the pavements, and the paths run up to them, so the three
        // steps must keep this order.
        Roads(g);
        Slabs(g, scatter);
        Paths(g);
    }

    private static void Roads(Easel g)
    {
        // Both helpers span -160 to 260 along their axis and take only the two limits across it.
        void AlongX(double y0, double y1, Tint colour) => g.Fill(Iso.Area(-160, y0, 260, y1), colour);
        void AlongY(double x0, double x1, Tint colour) => g.Fill(Iso.Area(x0, -160, x1, 260), colour);
        AlongX(110, 122, slab);
        AlongY(120, 132, slab);
        AlongX(73, 86, slab);
        g.Fill(Iso.Area(72, -160, 96, 86), slab);
        g.Fill(Iso.Area(84, 110, 96, 260), slab);
        // Each band is painted over a wider one, which leaves rims: slab to 85.2, kerb to 86.2,
        // road to 110.2, kerb to 111.2, slab to 122. Both kerbs come before both roads, otherwise
        // a kerb would run across the crossing.
        AlongX(85.2, 111.2, kerb);
        AlongY(95.2, 121.2, kerb);
        AlongX(86.2, 110.2, road);
        AlongY(96.2, 120.2, road);
        g.Fill(Iso.Area(90, 86.2, 96.4, 110.2), road);
        Line(g, -160, 86.2, 96.2, 86.2, "8C8594", 3, 0.7);
        Line(g, 96.2, -160, 96.2, 86.2, "8C8594", 3, 0.7);
        g.Fill(Iso.Area(-160, 86.2, 96, 88), "97909F", 0.35);
        g.Fill(Iso.Area(96.2, -160, 98, 86), "97909F", 0.35);
        // Dashes of 6 cells with gaps of 5, centred on the road (86.2 to 110.2 has its middle at
        // 98.2). The last one starts at 69 and ends at 75, short of the crossing stripes at 82.
        for (double x = -96; x < 78; x += 11)
        {
            g.Fill(Iso.Area(x, 97.7, x + 6, 98.7), "FBF1DB", 0.95);
        }

        for (double y = -70; y < 66; y += 11)
        {
            g.Fill(Iso.Area(107.7, y, 108.7, y + 6), "FBF1DB", 0.95);
        }

        // Five stripes for each crossing, with u from 0 to 17.6. The last lies at 106 to 108.4 and
        // so stays inside the road's edge at 110.2.
        for (double u = 0; u < 19; u += 4.4)
        {
            g.Fill(Iso.Area(82, 88.4 + u, 92, 90.8 + u, 0.15), "FBF4E4", 0.95);
            g.Fill(Iso.Area(98.4 + u, 74, 100.8 + u, 84, 0.15), "FBF4E4", 0.95);
        }
    }

    private static void Slabs(Easel g, Pick scatter)
    {
        for (double x = -98; x < 72; x += 5.5)
        {
            Line(g, x, 73, x, 85.2, joint, 2, 0.75);
        }

        Line(g, -160, 79, 95, 79, joint, 2, 0.75);
        // From x = 72 on, four columns of 5.75 fill the 23 cells up to 95, so the spacing differs
        // from the 5.5 used before. The lines at 77.75, 83.5 and 89.25 below continue the same
        // columns.
        for (double x = 72; x < 95; x += 5.75)
        {
            Line(g, x, 73, x, 85.2, joint, 2, 0.75);
        }

        for (double y = -80; y < 73; y += 5.5)
        {
            Line(g, 72, y, 95.2, y, joint, 2, 0.7);
        }

        foreach (double x in (ReadOnlySpan<double>)[77.75, 83.5, 89.25])
        {
            Line(g, x, -160, x, 85, joint, 2, 0.7);
        }

        for (double x = -98; x < 95; x += 5.5)
        {
            Line(g, x, 111.2, x, 122, joint, 2, 0.6);
        }

        Line(g, -160, 116.6, 95, 116.6, joint, 2, 0.6);
        for (double y = -98; y < 85; y += 5.5)
        {
            Line(g, 121.2, y, 132, y, joint, 2, 0.6);
        }

        Line(g, 126.6, -160, 126.6, 85, joint, 2, 0.6);
        for (int i = 0; i < 90; i++)
        {
            // The 1 added puts x on the joints drawn above, since -18 * 5.5 + 1 = -98, where they
            // start. Likewise y is 73 or a multiple of 6 beyond it, matching the joint at 79. The
            // inset of 0.2 keeps the joints visible.
            double x = ((scatter.Next(29) - 12) * 5.5) + 1;
            double y = 73 + (scatter.Next(2) * 6);
            g.Fill(Iso.Area(x + 0.2, y + 0.2, x + 5.3, y + 5.8, 0.2), i % 2 == 0 ? "F3E7CF" : "E0CDAA", 0.6);
        }

        for (int i = 0; i < 70; i++)
        {
            double x = 72 + (scatter.Next(4) * 5.75);
            // The 2.5 added matches the joints across this pavement, which start at -80 = -15 *
            // 5.5 + 2.5. Change the two together.
            double y = ((scatter.Next(27) - 14) * 5.5) + 2.5;
            g.Fill(Iso.Area(x + 0.2, y + 0.2, x + 5.5, y + 5.3, 0.2), i % 2 == 0 ? "F3E7CF" : "E0CDAA", 0.55);
        }

        Line(g, -160, 73, 2, 73, "B7A47E", 3, 0.6);
        Line(g, 72, -160, 72, 3, "B7A47E", 3, 0.6);
    }

    private static void Paths(Easel g)
    {
        // Each path joins a doorstep from Gardens to the pavement: the first runs beside the house
        // ending at x = -26 down to y = 73, the second from the house ending at x = 66 to x = 72.
        // Move them with their house.
        foreach (var (x0, y0, x1, y1) in (ReadOnlySpan<(double, double, double, double)>)[(-24, 43, -19, 73), (66, -53, 72, -47)])
        {
            g.Fill(Iso.Area(x0 - 0.3, y0 - 0.3, x1 + 0.3, y1 + 0.3, 0.4), "C9B389");
            g.Fill(Iso.Area(x0, y0, x1, y1, 0.3), "EFE2C8");
            // Only a path longer than 10 cells gets joints: the first is 30 long and has eight,
            // the second is 6 long and has none.
            for (double y = y0 + 3; y < y1 && y1 - y0 > 10; y += 3.4)
            {
                Line(g, x0, y, x1, y, joint, 2, 0.8);
            }
        }

        Shape gravel = Iso.Top(0, Shape.Curve(-60, 150, -20, 146, 16, 147, 40, 141, 78, 150, 110, 146));
        // The wider stroke goes first, so 5 units of the darker colour remain as a rim on either
        // side of the second.
        g.Stroke(gravel, "D9C59A", 96, 0.9);
        g.Stroke(gravel, "F1E3C4", 86);
        Spot cover = Iso.At(60, 95);
        g.Draw(Shape.Oval(cover.X, cover.Y, 34, 17), "938EA3", "6F6A82", 3);
        g.Stroke(Shape.Oval(cover.X, cover.Y, 22, 11), "6F6A82", 2.4);
        foreach (double x in (ReadOnlySpan<double>)[20, 66])
        {
            g.Draw(Iso.Area(x, 86.6, x + 4, 87.8, 0.2), "7C778C", "5F5A72", 2);
        }
    }

    /// <summary>What stands behind the room.</summary>
    private static void Gardens(Easel g)
    {
        // The actions run only in Paint. A house covers many cells, so its number is set by hand
        // close to the sum at its near corner, such as 66 - 34 = 32.
        var things = new List<(double Order, Action Draw)>
        {
            (34, () => g.House(-62, 28, -26, 62, 300, 210, "FBE3C0", "E8866A", "3F9CB8")),
            (32, () => g.House(30, -66, 66, -34, 290, 200, "DDEBF3", "7FA9D2", "F08A72")),
        };
        void Add(double order, Action draw) => things.Add((order, draw));
        // Trees take their sort number by hand, a little off x + y, while bushes compute it. After
        // moving a tree, set its number again.
        void Tree(double order, double x, double y, double height, double radius, Tint leaves) => Add(order, () =>
        {
            g.Cast(x, y, radius * 0.95, 0.26);
            g.Tree(x, y, height, radius, leaves, $"tree{x}");
        });
        void Bush(double x, double y, double radius, Tint leaves, Tint? blossom) => Add(x + y, () =>
        {
            g.Cast(x, y, radius, 0.2);
            g.Bush(x, y, radius, leaves, blossom, $"bush{x}");
        });
        Tree(-12, -14, -10, 150, 120, leaf1);
        Tree(-4, -20, 14, 170, 140, leaf3);
        Tree(20, -14, 36, 130, 104, bloom);
        Tree(-8, 8, -20, 140, 118, leaf2);
        Tree(8, 24, -14, 150, 112, leaf3);
        Tree(-44, -82, 44, 160, 130, leaf1);
        Tree(-36, -100, 64, 120, 100, bloom);
        Tree(54, -12, 62, 120, 96, leaf2);
        Tree(48, 62, -12, 120, 98, leaf1);
        Tree(-2, 70, -74, 130, 105, leaf2);
        Bush(69, -8, 44, leaf2, Palette.Coral);
        Bush(-6, 46, 40, leaf3, "FFF3D6");
        Bush(-7, 54, 46, leaf1, Palette.Rose);
        Bush(-20, 56, 40, leaf2, Palette.Butter);
        Bush(-68, 66, 38, leaf3, Palette.Rose);
        Bush(46, -9, 46, leaf1, Palette.Butter);
        Bush(54, -6, 40, leaf3, "FFF3D6");
        Bush(36, -8, 42, leaf2, Palette.Rose);
        Bush(-4, 24, 40, leaf2, null);
        // The gaps between the hedges, -30 to -18 in x and -56 to -44 in y, let the two paths
        // through. The sums along a long hedge differ widely from end to end, so its number is
        // chosen by hand too.
        foreach (var (order, x0, y0, x1, y1) in (ReadOnlySpan<(double, double, double, double, double)>)
        [
            (11, -96, 69, -30, 71.6), (63, -18, 69, 0, 71.6), (41, 69, -44, 71.4, 0), (-9, 69, -84, 71.4, -56),
        ])
        {
            Add(order, () => g.Hedge(x0, y0, x1, y1, 52, hedge));
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-8, 83.5), (-60, 83.5), (93.5, -22)])
        {
            Add(x + y, () => Lamp(g, x, y));
        }

        Paint(things);
    }

    private static void FarSide(Easel g)
    {
        // This list is sorted apart from that of Gardens and painted after it, so the van numbered
        // 62 still covers the lamp numbered 75.5 there.
        var things = new List<(double Order, Action Draw)>
        {
            (114, () => g.Car(12, 101, "F2B84E", true)),
            (62, () => g.Car(-36, 89, "8FD0B4", true, true)),
            (134, () => g.Car(111.5, 22, "F0917A", false)),
            (155, () => g.ParkBench(14, 137.5)),
            (195, () => g.ParkBench(54, 136)),
        };
        void Add(double order, Action draw) => things.Add((order, draw));
        for (int i = 0; i < 7; i++)
        {
            // Computed inside the loop so that each action keeps its own copy. An action that
            // captured i would read 7 by the time Paint runs it.
            double x = -40 + (i * 17);
            double y = -34 + (i * 17);
            Add(x + 124, () => g.Hedge(x, 123.4, x + 13, 126, 40, hedge));
            Add(y + 133, () => g.Hedge(133.4, y, 136, y + 13, 40, hedge));
        }

        foreach (var (x, y, height, radius, leaves) in (ReadOnlySpan<(double, double, double, double, Tint)>)[
            (-20, 135, 120, 92, leaf1), (2, 134, 130, 100, bloom), (33, 133, 120, 96, leaf2), (20, 160, 150, 120, leaf3),
            (50, 156, 130, 104, leaf1), (70, 135, 120, 96, bloom), (-4, 158, 130, 104, leaf2), (144, 6, 130, 100, leaf2),
            (142, 34, 120, 94, bloom), (150, 54, 140, 112, leaf3), (140, 78, 120, 96, leaf1), (160, 30, 130, 104, leaf1)])
        {
            Add(x + y, () =>
            {
                g.Cast(x, y, radius * 0.95, 0.26);
                g.Tree(x, y, height, radius, leaves, $"far{x}");
            });
        }

        foreach (var (x, y, radius, leaves, blossom) in (ReadOnlySpan<(double, double, double, Tint, Tint)>)[
            (14, 131, 40, leaf3, Palette.Rose), (38, 130, 44, leaf1, "FFF3D6"),
            (60, 131, 42, leaf2, Palette.Butter), (139, 20, 42, leaf1, Palette.Rose),
            (139, 64, 42, leaf3, Palette.Butter)])
        {
            Add(x + y, () =>
            {
                g.Cast(x, y, radius, 0.2);
                g.Bush(x, y, radius, leaves, blossom, $"far{x}");
            });
        }

        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)[(-16, 112.6), (52, 112.6), (122.6, 56), (122.6, -4)])
        {
            Add(x + y, () => Lamp(g, x, y));
        }

        Paint(things);
    }

    private static void Lamp(Easel g, double x, double y)
    {
        // The cast shadow goes first so that the post stands on top of it.
        g.Cast(x, y, 16, 0.25);
        g.StreetLamp(x, y);
    }

    private static void Paint(List<(double Order, Action Draw)> things)
    {
        // OrderBy is stable, so equal numbers keep the order in which they were added. In FarSide
        // the hedge at y = 17 and the tree at (144, 6) both have 150, and the hedge is painted
        // first.
        foreach (var (_, draw) in things.OrderBy(thing => thing.Order))
        {
            draw();
        }
    }

    /// <summary>Warm light from the upper left, a little evening blue at the lower right.</summary>
    private static void Daylight(Easel g)
    {
        // Both washes fade to an alpha of 0 at their rim, which leaves no visible edge where they
        // end.
        g.Fill(Everything(), Fade.Around(-2500, -420, 3300, 2300, (0, "FFE9A8", 0.25), (1, "FFE9A8", 0)));
        g.Fill(Everything(), Fade.Around(2300, 2350, 2900, 1900, (0, "5A62A0", 0.17), (1, "5A62A0", 0)));
    }
}
