/*
 * Holds a table of city furniture and the methods that paint it. All maps a key to a Design with a
 * title, a size in cells, a height in pixels and a callback that draws within those cells. The
 * callbacks combine small painters such as Table, Candle and Stool, so day and night pieces can
 * share a form and differ in colour or additions. Only the witch's stall uses the second argument,
 * for its moving steam.
 */
using Pelmora.Artwork.Rooms;

namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The pieces that stand in the city, by day and by night.</summary>
internal static class CityFixtures
{
    private static readonly Tint cream = Strokes.Cream;
    private static readonly Tint teal = "5FB0B0";

    /// <summary>Pieces of the night carry their own lamps, so they are only a little darker than by day.</summary>
    private static readonly Tint evening = "B4B4E4";

    /// <summary>
    /// Building the table paints nothing; an entry's painter runs when its callback is called. The
    /// drawing has to agree with the size given beside it, since painters use literal cells: the
    /// middle of a 5 x 5 table is written as 2.5.
    /// </summary>
    public static readonly Dictionary<string, Design> All = new()
    {
        ["Stool/StoolCity1"] = new("Wicker stool", 3, 3, 60, (g, p) => Stool(g, Palette.Coral)),
        ["Stool/StoolCityNight1"] = new("Velvet stool", 3, 3, 60, (g, p) => Stool(g, Palette.Lilac)),
        ["Half_Table/Half_TableCity1"] = new("Table with a parasol", 5, 5, 400, (g, p) =>
        {
            // The table comes first, and the parasol's foot at 62 rests just above its top at 60.
            Table(g, teal);
            g.Sunshade(2.5, 2.5, Palette.Coral, foot: 62, radius: 84);
        }),
        ["Half_Table/Half_TableCityNight1"] = new("Table with a candle", 5, 5, 150, (g, p) =>
        {
            Table(g, Palette.Lilac);
            Candle(g, Iso.At(2.2, 2.2, 62), Palette.Butter);
        }),
        ["Half_Table/Half_TableCity2"] = new("The witch's stall", 6, 6, 250, (g, p) => WitchStall(g, p.Turn)) { Frames = 6, FrameRate = 6 },
        ["Vase/LampCityNight1"] = TableLight(Palette.Butter, above: 0),
        ["Vase/LampCityNight2"] = TableLight(Palette.Rose, above: 0),
        ["Vase/LampCityNight3"] = TableLight("FFB060", above: 20),
        ["Cupboard/LampBigCityNight1"] = new("Large lamp", 2, 2, 440, (g, p) =>
        {
            using Easel.Lit dark = g.In(evening);
            g.LampPost(1, 1, Palette.Rose);
        }),
        ["Cupboard/CupboardCity1"] = new("Planter", 16, 4, 130, (g, p) => Planter(g)),
        ["Cupboard/CupboardCity2"] = new("Ice-cream cart", 6, 8, 380, (g, p) => Cart(g)),
        ["Cupboard/CupboardCity3"] = new("Advertising column", 5, 5, 400, (g, p) => Column(g)),
        ["Cupboard/CupboardCity4"] = new("Flower urn", 4, 4, 170, (g, p) => Urn(g, Palette.Coral)),
        ["BigCupboard/TreeCityNight1"] = LitTree(Foliage.Dark),
        ["BigCupboard/TreeCityNight2"] = LitTree("E89CC0"),
        ["Partition/PartitionCity1"] = new("Railing", 1, 9, 130, (g, p) => g.Railing(new(0.5, 0), new(0.5, 9), Strokes.Iron)),
        ["Partition/PartitionCityNight1"] = new("Railing", 1, 9, 130, (g, p) => g.Railing(new(0.5, 0), new(0.5, 9), Strokes.Iron.Deep)),
        ["Partition/PartitionCityNight2"] = new("Railing with lights", 1, 12, 130, (g, p) =>
        {
            g.Railing(new(0.5, 0), new(0.5, 12), Strokes.Iron.Deep);
            // Two strings of lights meet at y 6, the middle of the railing, so each sags by
            // itself. They hang at x 0.6, slightly in front of the rail at 0.5.
            g.Bulbs(Iso.At(0.6, 0, 104), Iso.At(0.6, 6, 104), sag: 22);
            g.Bulbs(Iso.At(0.6, 6, 104), Iso.At(0.6, 12, 104), sag: 22);
        }),
    };

    /// <summary>A stone urn on 4 x 4 cells.</summary>
    public static void Urn(Easel g, Tint petals)
    {
        g.Shadow(4, 4, 0.26);
        g.Box(0.5, 0.5, 0, 3.5, 3.5, 26, Strokes.Stone);
        // The vessel starts at 26, the top of its plinth, and opens to its rim at 92. The flowers
        // follow, the large bunch first and the two small ones over its lower edge.
        g.Turned(2, 2, Strokes.Stone, [(24, 26), (12, 40), (18, 52), (40, 72), (46, 92)], 2.4);
        g.Posy(Iso.At(2, 2, 122), 52, petals);
        g.Posy(Iso.At(2, 2, 84) + new Spot(-34, 0), 20, petals);
        g.Posy(Iso.At(2, 2, 80) + new Spot(30, 0), 18, Palette.Butter);
    }

    private static Design TableLight(Tint glass, double above) =>
        new("Table light", 2, 2, 150, (g, p) => Candle(g, Iso.At(3.4, 3.4, -above), glass));

    private static Design LitTree(Tint leaves) => new("Tree with lights", 4, 4, 560, (g, p) =>
    {
        // The night tint covers only kerb and tree. It ends before the bulbs are drawn, so they
        // keep their full brightness.
        using (g.In("9498D4"))
        {
            g.Kerbed(Planting.Circle(2, 2, 2.4), "6A5040", high: 12);
            g.ShadeTree(2, 2, 520, leaves);
        }

        foreach (var (up, half) in (ReadOnlySpan<(double, double)>)[(465, 102), (390, 158), (306, 148)])
        {
            // Dividing 36 by the half-width sets the bulbs 36 pixels apart on every string: 6 on
            // the one of 102, 9 on each of the others.
            for (double t = -1; t <= 1; t += 36 / half)
            {
                // The squared term is 0 at the ends and 44 in the middle, which makes the string
                // sag; t * 14 tilts it, so its right end hangs 28 lower than its left.
                Spot bulb = Iso.At(2, 2, up) + new Spot(t * half, ((1 - (t * t)) * 44) + (t * 14));
                g.Halo(bulb.X, bulb.Y, 30, Strokes.Lamplight, 0.8);
                g.Fill(Shape.Oval(bulb.X, bulb.Y, 5.5, 5.5), "FFF8D8");
            }
        }
    });

    private static void Candle(Easel g, Spot foot, Tint glass)
    {
        using Easel.Held here = g.Standing(foot);
        // The origin is the candle's foot. The glow goes first so that it lies behind the glass,
        // which fades from near white at the flame to its own colour.
        g.Halo(0, -24, 84, glass.Light(0.3), 0.8);
        g.Draw(Shape.Box(-13, -40, 26, 40, 8), Fade.Around(0, -18, 20, 26, (0, "FFFDF0", 1), (1, glass, 1)), glass.Ink, 2);
        g.Rod(Shape.Line(-11, -41, 11, -41).Add(Shape.Curve(-10, -42, 0, -56, 10, -42)), Strokes.Iron, 2);
    }

    private static void Stool(Easel g, Tint cushion)
    {
        g.Footing(1.5, 1.5, 34);
        g.Turned(1.5, 1.5, "E8BC7C", [(28, 0), (21, 16), (29, 32)]);
        // The crosses of the wickerwork use a frame at the stool's middle, which ends before the
        // cushion is placed in cells. The cushion starts at 31, just under the seat's edge at 32,
        // so no gap shows.
        using (g.Standing(1.5, 1.5))
        {
            for (double x = -18; x <= 12; x += 10)
            {
                g.Stroke(Shape.Line(x, 9, x + 8, -16).Add(Shape.Line(x + 8, 9, x, -16)), "A8743C", 1.4, 0.6);
            }
        }

        g.Turned(1.5, 1.5, cushion, [(28, 31), (32, 37), (27, 44)]);
    }

    private static void Table(Easel g, Tint cloth)
    {
        g.Footing(2.5, 2.5, 60);
        g.Turned(2.5, 2.5, Strokes.Iron, [(28, 0), (7, 10), (6, 50)], smooth: false);
        // The cloth hangs from 60 down to 42 and is 64 wide at the top; the cream oval of 56
        // leaves a border of it. Ovals are half as high as wide, as circles on the floor appear.
        g.Turned(2.5, 2.5, cloth, [(66, 42), (64, 60)], smooth: false);
        using Easel.Held top = g.Standing(2.5, 2.5, up: 60);
        g.Fill(Shape.Oval(0, 0, 56, 28), cream);
        g.Stroke(Shape.Oval(0, 0, 49, 24.5), cloth, 2, 0.6);
        g.Sample(Ware.Cups, new Spot(-32, 6), 1, size: 0.6);
        g.Sample(Ware.Cakes, new Spot(32, 8), 3, size: 0.65);
    }

    private static void WitchStall(Easel g, double turn)
    {
        Tint cloth = "7C5CB8";
        g.Shadow(6, 6);
        g.Box(0, 0, 0, 6, 6, 74, cloth, edge: 0.5, top: 5);
        g.Draw(Iso.Top(74, Shape.Box(0.4, 0.4, 5.2, 5.2, 0.4)), cloth.Light(0.35), Palette.Butter, 2.4);
        // Both visible sides get the same trim, each in its own frame centred at cell 3 of 6.
        foreach (Facade face in (ReadOnlySpan<Facade>)[Facade.AlongX(6), Facade.AlongY(6)])
        {
            using Easel.Held wall = g.OnWall(face, 3);
            g.Stroke(Shape.Line(-52, -10, 52, -10), Palette.Butter, 4);
            g.Fill(Shape.Star(0, -42, 16).Add(Shape.Star(-34, -34, 8)).Add(Shape.Star(34, -48, 8)), Palette.Butter);
        }

        // The kettle stands on the table's top at 74, so its profile starts just above, at 76.
        g.Turned(2.2, 2.2, "565070", [(26, 76), (44, 96), (42, 122), (36, 132), (42, 138)], inside: "9CF08C");
        Spot brew = Iso.At(2.2, 2.2, 138);
        g.Halo(brew.X, brew.Y - 14, 84, "B8FFA0", 0.6);
        for (int i = 0; i < 4; i++)
        {
            // Spreads four bubbles evenly along one rise. With i = 1 and turn 0.5, risen is 0.375:
            // the bubble is 36 pixels up and its size has shrunk from 12 to 9. When turn reaches
            // 1, each bubble is where the next one began, so the motion repeats without a jump.
            double risen = (i + turn) / 4;
            g.Ball(brew + new Spot(Math.Sin(risen * 9) * 18, -risen * 96), 12 - (risen * 8), "B8F8A0", 1.4);
        }

        g.Sample(Ware.Potions, Iso.At(1.2, 5, 74), 0, size: 0.9);
        g.Sample(Ware.Potions, Iso.At(5, 1.2, 74), 2, size: 0.9);
        g.Sample(Ware.Potions, Iso.At(3.4, 5.2, 74), 1, size: 0.8);
        g.Sample(Ware.Potions, Iso.At(5.2, 3.6, 74), 3, size: 0.8);
    }

    private static void Planter(Easel g)
    {
        g.Shadow(16, 4, 0.24);
        g.Box(0, 0, 0, 16, 4, 52, teal, edge: 0.1, top: 3);
        // Four panels of 3.4 cells at steps of 3.85; the last ends at 15.45, inside the 16 cells.
        for (double x = 0.5; x < 15; x += 3.85)
        {
            g.Draw(Facade.AlongX(4).Panel(x, 10, x + 3.4, 40, 4), teal.Light(0.3), teal.Deep, 1.8);
        }

        g.Fill(Iso.Top(52, Shape.Box(0.4, 0.4, 15.2, 3.2)), "4E8458");
        // Leaves fill the back row at y 1.2 and are drawn before the flowers at y 3, which stand
        // in front of them.
        for (int i = 0; i < 9; i++)
        {
            g.Tuft(Iso.At(1.2 + (i * 1.7), 1.2, 60), i % 3 == 1 ? Planting.Cool[2] : Planting.Warm[1]);
        }

        for (int i = 0; i < 7; i++)
        {
            g.Posy(Iso.At(1.4 + (i * 2.2), 3, 60), 24, i % 2 == 0 ? Palette.Rose : Palette.Butter);
        }
    }

    private static void Cart(Easel g)
    {
        Tint paint = "F6B4C4";
        g.Shadow(6, 8);
        g.Leg(1.2, 7, 30, 6, Strokes.Iron);
        g.Box(0.6, 0.2, 26, 5.4, 7.8, 104, paint, edge: 0.4, top: 4);
        g.Box(0.3, 0, 100, 5.7, 8, 112, cream, edge: 0.4, top: 3);
        // The plane lies 0.1 in front of the body's side at 5.4, and 4 is the middle of the cart's
        // 8 cells.
        using (g.OnWall(Facade.AlongY(5.5), 4))
        {
            g.Write("GELATO", new Spot(0, -80), 20, "FFFFFF", room: 124, edge: paint.Ink);
            foreach (double x in (ReadOnlySpan<double>)[-42, 42])
            {
                // A star with an inner radius of almost nothing leaves six spokes. The hub is 28
                // up and the rim's radius 27, so the wheel just reaches the ground.
                g.Rod(Shape.Star(x, -28, 26, points: 6, inner: 0.05), cream, 1.4);
                g.Rod(Shape.Oval(x, -28, 27, 27), teal, 5);
            }
        }

        g.Sample(Ware.Ices, Facade.AlongX(7.8).At(3, 0, 34), 4);
        // The parasol stands on the counter at 112, behind the tubs, so it has to be drawn before
        // them.
        g.Sunshade(2, 4, teal, foot: 112);
        for (int i = 0; i < 4; i++)
        {
            g.Turned(4.2, 1.3 + (i * 1.8), Palette.Steel, [(15, 112), (17, 122)], 1.6, smooth: false);
            // Each scoop sits at 128, just above its tub's rim at 122. Colours 1 to 4 are used, so
            // Strokes.Bright needs at least five entries.
            g.Ball(Iso.At(4.2, 1.3 + (i * 1.8), 128), 13, Strokes.Bright[i + 1].Light(0.2));
        }
    }

    private static void Column(Easel g)
    {
        g.Footing(2.5, 2.5, 72);
        // The parts are stacked from the bottom up and overlap: the shaft starts at 32, below the
        // base's top at 34, and the cap at 292, below the shaft's end at 300.
        g.Turned(2.5, 2.5, teal, [(64, 0), (64, 26), (56, 34)], 2.4, smooth: false);
        g.Turned(2.5, 2.5, cream, [(55, 32), (55, 300)], 2.4, smooth: false);
        using (g.Standing(2.5, 2.5))
        {
            foreach (var (top, paper, title, ware) in (ReadOnlySpan<(double, Tint, string, Ware)>)[(-270, "8C70C4", "MAGIC", Ware.Potions),
                (-146, "F0806C", "TOYS", Ware.Toys)])
            {
                // A bill is 116 high, so the two cover -270 to -154 and -146 to -30 with a gap of
                // 8. Top and bottom bend downwards in the middle to follow the round shaft.
                Shape bill = new Shape().From(-46, top).Bend(-20, top + 16, 20, top + 16, 46, top).To(46, top + 116)
                    .Bend(20, top + 132, -20, top + 132, -46, top + 116);
                g.Rounded(bill.Close(), -46, 46, paper, 1.8);
                g.Fill(Shape.Star(0, top + 58, 40, points: 12, inner: 0.75), Palette.Butter.Light(0.4));
                g.Sample(ware, new Spot(0, top + 84), 2);
                g.Write(title, new Spot(0, top + 108), 16, cream, room: 70);
            }
        }

        g.Turned(2.5, 2.5, teal, [(58, 292), (72, 304), (70, 316), (46, 346), (10, 372)], 2.4);
        g.Ball(Iso.At(2.5, 2.5, 382), 11, Palette.Butter);
    }
}
