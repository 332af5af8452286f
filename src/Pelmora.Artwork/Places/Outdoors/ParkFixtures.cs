/*
 * A catalogue of park pieces, in which a "category/name" key leads to a Design with a title, a
 * size in cells and a painter. OutdoorFixtures joins it to the other catalogues. Small pieces are
 * painted inside their entry, larger ones by the private methods below, and the urns by
 * CityFixtures. Moving pieces take their phase from p.Turn, so a painter holds no state between
 * frames. Painters work from back to front, as later strokes cover earlier ones.
 */
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Outdoors;

/// <summary>The pieces that stand in the park, on the square and along the alley.</summary>
internal static class ParkFixtures
{
    /// <summary>
    /// The first two numbers of a Design are its cells, and painters aim at their middle: 2 by 2 is
    /// drawn at (1, 1), 18 by 18 at (9, 9). Change both together.
    /// </summary>
    public static readonly Dictionary<string, Design> All = new()
    {
        ["Lantern/Lantern1"] = new("Street lamp", 2, 2, 440, (g, p) => g.LampPost(1, 1, Palette.Coral)),
        ["Lantern/Lantern3"] = new("Flickering lamp", 2, 2, 440, (g, p) =>
        {
            g.LampPost(1, 1);
            Spot light = Iso.At(1, 1, StreetThings.Flame);
            // The last value swings between 0.15 and 0.55, one whole wave for each unit of Turn.
            g.Halo(light.X, light.Y, 50, "FFF3C4", 0.35 + (0.2 * Math.Sin(p.Turn * Math.PI * 2)));
        })
        { Frames = 6, FrameRate = 8 },
        ["Fountain/Fountain2"] = new("Fountain", 20, 20, 400, (g, p) =>
        {
            // The square sinks it by one cell.
            using Easel.Held middle = g.Standing(10, 10, up: 20, size: 1.04);
            g.Tiered(p.Turn);
        })
        { Frames = 6, FrameRate = 10 },
        ["Fountain/Fountain1"] = new("Jets of water", 10, 10, 190, (g, p) => Jets(g, p.Turn)) { Frames = 6, FrameRate = 10 },
        ["BigCupboard/G_BigCupboard101"] = new("Cherry tree", 4, 4, 680, (g, p) =>
        {
            g.Footing(2, 2, 60);
            g.ShadeTree(2, 2, 620, Foliage.Cherry, Palette.White);
            g.Tuft(Iso.At(1.4, 4), Palette.Butter);
            g.Tuft(Iso.At(4.2, 2), Planting.Cool[2]);
        }),
        ["BigCupboard/CarouselPark"] = new("Merry-go-round", 18, 18, 400, (g, p) =>
        {
            using Easel.Held middle = g.Standing(9, 9);
            g.MerryGoRound();
        }),
        ["Cupboard/CupboardPark2"] = new("Flower urn", 4, 4, 170, (g, p) => CityFixtures.Urn(g, Palette.Rose)),
        ["Cupboard/CupboardPark3"] = new("Flower urn", 4, 4, 170, (g, p) => CityFixtures.Urn(g, Palette.Lilac)),
        ["Sofa/SofaPark1"] = new("Park bench", 6, 14, 120, (g, p) => LongBench(g, "6FB89C")),
        ["Sofa/SofaPark2"] = new("Bench under the roses", 6, 14, 120, (g, p) => LongBench(g, Strokes.Cream)),
        ["Stool/StoolPark1"] = Seats.Stools.Called("Tree stump"),
        ["Half_Table/Half_TablePark1"] = new("Chess table", 6, 6, 400, (g, p) => ChessTable(g)),
        ["Vase/N_Vase101"] = new("Picnic basket", 2, 2, 100, (g, p) =>
        {
            // The park lifts it 40 pixels above its table, whose board the cloth covers.
            using (g.OnGround(1, 1, up: -37))
            {
                // Lifted by 40, the cloth ends 3 above the board and the meal, painted after it,
                // level with the board.
                g.Checked(62, Palette.Coral);
            }

            g.Meal(Iso.At(1, 1, -40));
        }),
    };

    /// <param name="kind">0 for a pawn, 1 for a rook, 2 for a king.</param>
    private static void Chessman(Easel g, Spot foot, bool white, int kind, double size)
    {
        using Easel.Held here = g.Standing(foot, size);
        Tint wood = white ? Strokes.Cream : "6C6488";
        // The outline gets thicker as the piece gets smaller, 2 / √0.27 = 3.85 on the chess table,
        // so that it does not fade when scaled down.
        double line = 2 / Math.Sqrt(size);
        // Necks are 52, 70 and 88 high for kinds 0, 1 and 2. Heights are positive for Turned but
        // negative in a Spot, where Y grows downwards.
        double neck = 52 + (kind * 18);
        g.Fill(Shape.Oval(6, 3, 34, 16), Strokes.Shadow, 0.22);
        g.Turned(0, 0, wood, [(28, 0), (28, 9), (18, 18), (10, neck - 8), (19, neck)], line, smooth: false);
        if (kind == 0)
        {
            // The ball's centre is 14 above the neck and its radius 17, so it overlaps the neck by
            // 3 and leaves no gap.
            g.Ball(new Spot(0, -neck - 14), 17, wood, line);
            return;
        }

        g.Turned(0, 0, wood, [(kind == 1 ? 20 : 12, neck), (21, neck + 24)],
            line, smooth: false, inside: kind == 1 ? wood.Deep : (Tint?)null);
        if (kind == 2)
        {
            // The king's head ends at 88 + 24 = 112, and there the cross begins, rising to 140.
            g.Rod(Shape.Line(0, -neck - 24, 0, -neck - 52).Add(Shape.Line(-9, -neck - 42, 9, -neck - 42)), Palette.Butter, 5);
        }
    }

    private static void ChessTable(Easel g)
    {
        g.Shadow(6, 6, 0.24);
        g.Sunshade(0.6, 0.6, "F290A8", radius: 88);
        g.Turned(3, 3, Strokes.Stone, [(40, 0), (22, 14), (20, 50)], smooth: false);
        g.Box(0, 0, 48, 6, 6, 60, Strokes.Timber, edge: 0.4, top: 3);
        // The height 60 occurs three times: as the top of the box, as this shift and under the
        // chessmen. They must agree, or board and pieces float.
        using (g.Shift(new Spot(0, -60)))
        {
            // The board is 4.8 cells wide with squares of 0.8, so 6 by 6. The chessmen stand on
            // the centres of squares: 0.6 + 2.5 * 0.8 = 2.6.
            g.Checks(Plot.Of((0.6, 0.6, 5.4, 5.4)), Strokes.Cream, "A8784C", 0.8);
        }

        // Sorted by x + y, from 5.2 to 7.6, so that nearer pieces are painted over those behind.
        // Keep that order when adding one.
        foreach (var (x, y, white, kind) in (ReadOnlySpan<(double, double, bool, int)>)[(2.6, 2.6, false, 2), (3.4, 1.8, false, 0),
            (1.8, 4.2, true, 0), (4.2, 2.6, false, 1), (3.4, 4.2, true, 2)])
        {
            Chessman(g, Iso.At(x, y, 60), white, kind, size: 0.27);
        }
    }

    private static void LongBench(Easel g, Tint paint)
    {
        g.Shadow(6, 14, 0.26);
        void End(double y)
        {
            using Easel.Held side = g.OnWall(Facade.AlongX(y), 0);
            g.Rod(Shape.Curve(14, 0, 24, -40, 12, -108).Add(Shape.Curve(110, 0, 100, -36, 106, -62, 88, -72, 20, -68))
                .Add(Shape.Oval(60, -54, 12, 12)), Strokes.Iron, 6);
        }

        // The far side comes first, then back and seat, and the near side last, because each may
        // cover what was painted before.
        End(0.4);
        foreach (double z in (ReadOnlySpan<double>)[52, 71, 90])
        {
            g.Box(0.8, 0.2, z, 1.2, 13.8, z + 15, paint, edge: 0.1, top: 2, bottom: 2, line: 2);
        }

        // Four slats, from 1.4 to 4.46, each 0.88 wide with a gap of 0.14; the next would start at
        // 5.48 and is left out.
        for (double x = 1.4; x < 5; x += 1.02)
        {
            g.Box(x, 0.2, 35, x + 0.88, 13.8, 42, paint, edge: 0.1, top: 2, line: 2);
        }

        End(13.8);
    }

    private static void Jets(Easel g, double turn)
    {
        Spot nozzle = Iso.At(5, 5);
        for (int i = 0; i < 8; i++)
        {
            // Starting at 4.5 eighths gives the first four jets a negative sine, so they land
            // behind the nozzle and are painted before the four in front. The half step keeps jets
            // off the axes.
            var (sin, cos) = Math.SinCos((i + 4.5) * Math.PI / 4);
            Spot lands = nozzle + new Spot(cos * 92, sin * 46);
            g.Splash(lands, 15, turn);
            g.Jet(nozzle, lands, 112 + (8 * Math.Sin(turn * Math.PI * 2)), turn);
        }

        // The column moves between 178 and 202, a quarter wave apart from the jets, so the two do
        // not rise and fall in step.
        Spot top = nozzle - new Spot(0, 190 + (12 * Math.Cos(turn * Math.PI * 2)));
        g.Stroke(Shape.Polygon(nozzle, top), "7CC6E2", 14, 0.7);
        g.Stroke(Shape.Polygon(nozzle, top), "FFFFFF", 8);
        g.Splash(top, 20, turn);
    }
}
