/*
 * Paints a town at night in a fixed order of light. Draw lays the ground in day colours, lets a
 * Nightfall with its pools of light darken it, and then adds the glowing ring, which therefore
 * keeps its full colour. Houses, trees, lanterns, graves and fences are drawn under the night's
 * tint for things, and fog, ghosts and bats come last without it. The tables of houses and
 * lanterns feed both Lights and Things, so a piece and its pool move together.
 */
using Pelmora.Artwork.Places.Outdoors;

namespace Pelmora.Artwork.Places.Holidays;

/// <summary>
/// The pumpkin town at night: a square of crooked houses, a lane between the witches' house and the graveyard, and a pumpkin yard.
/// </summary>
internal static class HalloweenPicture
{
    /// <summary>
    /// The pieces touch or overlap so that the plot hangs together: the strip at x 188 to 196, for
    /// example, joins the yard that ends at y 76 to the lane that begins at y 92. Moving one edge
    /// can cut a part off.
    /// </summary>
    public static readonly Plot Walk = Plot.Of(
        (23, 29, 84, 90), (104, 105, 175, 174), (134, 92, 205, 105),
        (175, 105, 191, 118), (131, 85, 160, 92), (128, 0, 208, 76), (188, 76, 196, 92))
        .And(73, 79, 98, 79, 125, 105, 104, 138, 73, 104).And(67, 10, 75, 10, 85, 30, 76, 30).And(5, 70, 14, 70, 26, 90, 17, 90);

    private static readonly Tint turf = "84B8A0";
    private static readonly Tint violet = "B890F0";

    private static readonly CrookedHouse[] houses =
    [
        new(76, 133, 95, 153, "E8D4C0", "8C64B8") { Light = Spooks.Poison, Lean = -0.05, Rise = 300 },
        new(103, 52, 121, 71, "E4C8B4", "5C8C9C") { Rise = 250 },
        new(100, 0, 123, 24, "D8C8E4", "C8704C") { Rise = 420, Lean = -0.06 },
        new(-8, 30, 15, 54, "E4C8B4", "C8704C") { Lean = -0.04 },
        new(-8, -4, 17, 21, "C8C4E4", "6C5CA8") { Rise = 460, Light = violet },
        new(26, -4, 50, 19, "E8D4C0", "5C8C9C"),
        new(-20, 64, 2, 86, "D8C8E4", "8C64B8") { Light = Spooks.Poison },
        new(46, -16, 66, 7, "E4D0D8", "8C64B8") { Lean = -0.05 },
        new(140, -26, 162, -3, "E8D4C0", "6C5CA8"),
        new(44, 128, 64, 148, "D8C8E4", "C8704C"),
    ];

    private static readonly (double X, double Y, double High)[] trees =
        [
            (127, 80, 560), (76, 122, 520), (116, -26, 620), (100, -34, 560), (92, 170, 700), (42, 118, 520),
            (92, -4, 680), (121, 38, 640), (10, 110, 620), (176, -6, 700), (70, 168, 640),
        ];

    /// <summary>Carved pumpkins along the kerbs, with their sizes.</summary>
    private static readonly (double X, double Y, double Size)[] lanterns =
    [
        (76, 108, 40), (85, 117.5, 46), (93, 127, 36), (99, 144, 44), (100, 154, 34), (100, 166, 48), (102, 88, 42), (110, 91.5, 34),
        (128, 100, 48), (90, 75, 38), (88, 58, 44), (88, 40, 36), (62, 94, 44), (44, 94, 36), (26, 94, 46), (150, 80, 32), (168, 86, 46),
        (181, 86, 38), (19, 26, 44), (19, 66, 40), (61, 23, 42), (124, 28, 42), (182, 124, 46),
    ];

    public static void Draw(Scenery s)
    {
        Easel g = s.G;
        Ground(s);
        Nightfall night = Lights();
        night.LightGround(g, s.View);
        WitchesRing(g);
        // Finish stays inside this block so that whatever it draws gets the night tint too.
        using (g.In(night.OnThings.Light(0.22)))
        {
            Things(s);
            s.Finish();
        }

        Air(g);
    }

    /// <summary>
    /// Builds the night's base colour and its pools. The fixed pools are tied by number only to
    /// what Ground, Moon and WitchesRing draw, such as 52, 58 for the first ringed square and 95,
    /// 101 for the moon, so they have to be moved by hand with it.
    /// </summary>
    private static Nightfall Lights()
    {
        var night = new Nightfall("5C54A8");
        night.Pool(52, 58, 34, "E8A078");
        night.Pool(128, 124, 30, "E8A088");
        night.Pool(95, 101, 19, "E8C8D8");
        night.Pool(154, 48, 34, "F0A060");
        night.Pool(140, 150, 18, "A0B8F0");
        night.Pool(184, 50, 20, "C8A0E8");
        night.Pool(116, 88, 19, "A0D8F8");
        night.Pool(140, 92, 15, Spooks.Candle);
        foreach (var (x, y, size) in lanterns)
        {
            // A lantern of size 46 lights a pool of radius 10, one of size 34 about 7.4.
            night.Pool(x + 1, y + 1, size / 4.6, Spooks.Candle);
        }

        foreach (CrookedHouse house in houses)
        {
            // Six cells out from the X1 side, so that the light falls on the paving and not under
            // the house.
            night.Pool(house.X1 + 6, house.Y0 + 8, 13, house.Light);
        }

        night.Pool(107, 134, 14, Spooks.Poison);
        return night;
    }

    /// <summary>
    /// Works upwards: paving over everything, then squares, moon and yard, then the kerbed islands,
    /// and last the fallen leaves and puddles that lie on top.
    /// </summary>
    private static void Ground(Scenery s)
    {
        Easel g = s.G;
        g.Setts(Plot.Of((-50, -80, 240, 220)), "C8BCD0", length: 3.4, width: 2.6, round: 14);
        foreach (var (cell, radius) in (ReadOnlySpan<(Spot, double)>)[(new(52, 58), 21), (new(129, 123), 15)])
        {
            g.Rings(cell, radius, 1.5, "F0A060", "8C74B0");
            using Easel.Held flat = g.OnGround(cell.X, cell.Y);
            // The two rings of 1.5 cells take up 3 cells of the radius, and the disc fills the
            // rest: radius 21 leaves 18 cells, or 360 units.
            double inner = (radius - 3) * 20;
            g.Fill(Shape.Oval(0, 0, inner, inner), "84709C");
            g.Stroke(Spooks.Web(inner), "F4E8F0", 6);
        }

        Moon(g, new Spot(95, 101));
        PumpkinYard(g);
        Island(s, Planting.Outline(4, -20, 92, 70.5, 92, 71, 105, 95, 128.5, 96, 140, 102.5, 140, 102.5, 215, 20, 215));
        Island(s,
            Planting.Outline(3, 86.5, -90, 220, -90, 220, -2, 126.5, -2, 126.5, 77.5, 186.5, 77.5, 186.5, 90.5,
                161.5, 90.5, 161.5, 83.5, 129.5, 83.5, 132, 103.5,
            123, 102.5, 108, 93, 101.5, 92.5, 100, 77.5, 86.5, 77.5));
        Island(s, Planting.Oblong(177, 120, 215, 160, 5));
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
            [(86, 104), (106, 104), (116, 112), (112, 152), (146, 112), (134, 150), (74, 76), (34, 78), (70, 36), (168, 104), (152, 136)])
        {
            g.Fallen(x, y, 11, "F09040", "E8C050", "D8604C");
        }

        g.Puddle(112, 106);
        g.Puddle(122, 148, 1.2);
        g.Puddle(160, 112);
    }

    /// <summary>A full moon of stones with a bat before it.</summary>
    private static void Moon(Easel g, Spot cell)
    {
        g.Rings(cell, 10.5, 1.3, "8C74B0", "FFE8A0");
        using Easel.Held flat = g.OnGround(cell.X, cell.Y);
        // The ground's axes run slantwise on the canvas, so an eighth of a turn back sets the moon
        // and its bat upright for the viewer.
        g.Canvas.RotateDegrees(-45);
        g.Fill(Shape.Oval(0, 0, 160, 160), "FFF0B8");
        g.Fill(Shape.Oval(-60, -96, 26, 26).Add(Shape.Oval(70, 90, 32, 32)).Add(Shape.Oval(-40, 104, 16, 16)), "F0D488");
        g.Bat(default, size: 2.7);
    }

    /// <summary>Trodden earth and straw, with tendrils that creep over it.</summary>
    private static void PumpkinYard(Easel g)
    {
        g.Draw(Iso.Area(126, -3, 250, 78), "C8A080", "7C5C4C", 3);
        var scatter = new Pick("straw");
        for (double x = 132; x < 226; x += 9)
        {
            // Each furrow is drawn before its own plants, and rows go from back to front, so
            // leaves lie over the earth and over the row behind.
            g.Trace("987458", 26, 0.6, x, 2, x, 74);
            for (double y = 4; y < 74; y += 3.2)
            {
                Spot leaf = Iso.At(x + scatter.Between(-1.4, 1.4), y);
                g.Stroke(Shape.Curve(0, 0, -24, 2, -40, 22, -62, 30).Shift(leaf.X, leaf.Y), "6C9450", 3.4);
                g.Inked(Shape.Star(0, 0, 20, inner: 0.7).Map(p => new Spot(leaf.X + p.X, leaf.Y + (p.Y * 0.6))), "8CB464", 1.6);
                // Rows are 9 apart, so straw 3 to 6 beyond one falls in the gap before the next.
                Spot straw = Iso.At(x + scatter.Between(3, 6), y);
                g.Stroke(Shape.Line(straw.X, straw.Y, straw.X + scatter.Between(-30, 30), straw.Y + 10), "F4D880", 3);
            }
        }
    }

    /// <summary>Rough grass inside a kerb.</summary>
    private static void Island(Scenery s, Spot[] outline)
    {
        Easel g = s.G;
        g.Kerbed(outline, turf, high: 16);
        // Flattens the corners into x, y, x, y, the form And takes, to get a plot that can be
        // asked for its bounds and whether it holds a point.
        Plot inside = new Plot().And([.. outline.SelectMany(p => new[] { p.X, p.Y })]);
        var scatter = new Pick("weeds");
        // One try for each 11 square cells of the bounding box, and tries outside the outline are
        // dropped, so the growth is equally dense on islands of any shape. A box of 38 by 40 gives
        // 139 tries.
        for (int i = 0; i < (inside.Right - inside.Left) * (inside.Bottom - inside.Top) / 11; i++)
        {
            double x = scatter.Between(inside.Left, inside.Right);
            double y = scatter.Between(inside.Top, inside.Bottom);
            // Testing a point behind and one in front keeps tufts from hanging over the kerb.
            if (inside.Holds(x - 1.5, y - 1.5) && inside.Holds(x + 1, y + 1))
            {
                // The height of 16 matches the kerb above; the two must change together.
                Spot p = Iso.At(x, y, 16);
                // Of four tries in a row one is an orange spot, one a light tuft and two are deep
                // ones.
                g.Fill(i % 4 == 0
                    ? Shape.Oval(p.X, p.Y, 10, 5)
                    : Shape.Line(-8, 0, -16, -18, -4, -8, 0, -26, 5, -8, 16, -16, 9, 0).Close().Shift(p.X, p.Y),
                    i % 4 == 0 ? "E89848" : i % 2 == 0 ? turf.Light(0.25) : turf.Deep);
            }
        }
    }

    private static void WitchesRing(Easel g)
    {
        using Easel.Held flat = g.OnGround(107.5, 134.5);
        Shape ring = Shape.Oval(0, 0, 150, 150).Add(Shape.Oval(0, 0, 116, 116));
        g.Stroke(ring, Spooks.Poison, 18, 0.3);
        g.Stroke(ring, "E8FFD0", 5);
        for (int i = 0; i < 14; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.Tau / 14);
            // Radius 133 is halfway between the circles of 116 and 150. Stars have 4 and 5 points
            // by turns, which closes evenly because 14 is even.
            g.Fill(Shape.Star(cos * 133, sin * 133, 13, points: 4 + (i % 2)), "E8FFD0");
        }
    }

    /// <summary>
    /// Hands the upright pieces to the scenery as callbacks with a place and a size, instead of
    /// painting them here in order. Each loop pass has its own variables, so a callback keeps the
    /// values of its piece.
    /// </summary>
    private static void Things(Scenery s)
    {
        Easel g = s.G;
        Array.ForEach(houses, house => house.AddTo(s));
        foreach (var (x, y, high) in trees)
        {
            s.Stand(x, y, high * 1.1, high * 0.6, () => g.BareTree(x, y, high));
        }

        foreach (var (x, y, size) in lanterns)
        {
            s.Stand(x + 2, y + 2, 200, 200, () =>
            {
                // The small plain pumpkin has to come before the tint is lifted below: it stays in
                // the night while the carved one shines.
                g.Pumpkin(Iso.At(x - 2.6, y + 0.4, 16), size * 0.6, carved: false);
                using Easel.Lit own = g.In(null);
                g.Pumpkin(Iso.At(x, y, 14), size, carved: true);
            });
        }

        (double X, double Y)[] graves =
            [(106, 80), (115, 79), (111, 87), (121, 86), (126, 92), (118, 94), (94, 46), (95, 70), (56, 104), (34, 104)];
        foreach (var (kind, (x, y)) in graves.Index())
        {
            s.Stand(x, y, 180, 140, () => g.Tombstone(x, y, kind));
        }

        (Spot From, Spot To)[] fences = [(new(20, 96), new(66, 96)), (new(91, 30), new(91, 72)),
            (new(132, 81), new(184, 81)), (new(101, 156), new(101, 196)), (new(130, -3), new(190, -3))];
        foreach (var (from, to) in fences)
        {
            // Order follows x + y of the near-left end plus 3, so the fence from 20, 96 gets 119.
            // The one at y -3 would get 130, but 190 is the value of its other end, 190 - 3 + 3,
            // which sorts it after the house behind it.
            s.Build(from.X, from.Y, to.X, to.Y, 140, () => g.Spikes(from, to), order: from.Y < 0 ? 190 : from.X + from.Y + 3);
        }

        s.Stand(96, 153, 600, 140, () => g.Lantern(Iso.At(96.6, 153, 276), Spooks.Poison));
    }

    /// <summary>Fog in the hollows, and who floats above it.</summary>
    private static void Air(Easel g)
    {
        // Fog goes over the finished town, and ghosts and bats over the fog.
        foreach (var (x, y) in (ReadOnlySpan<(double, double)>)
        [
            (114, 90), (104, 78), (128, 88), (82, 120), (98, 162), (60, 106), (30, 108), (98, 50), (108, 34), (170, 84), (118, 172),
            (80, 176), (190, 126), (150, 152), (8, 96), (204, 84),
        ])
        {
            for (int i = 0; i < 3; i++)
            {
                // Three ovals at -130, 0 and 130, the middle one 44 lower. Each reaches 260 to a
                // side and fades to nothing, so they overlap into one bank without edges.
                Spot p = Iso.At(x, y, 14) + new Spot((i * 130) - 130, i % 2 * 44);
                g.Fill(Shape.Oval(p.X, p.Y, 260, 52), Fade.Around(p.X, p.Y, 260, 52, (0, "D8D4FF", 0.3), (1, "D8D4FF", 0)));
            }
        }

        g.Ghost(Iso.At(104, 84, 140));
        g.Ghost(Iso.At(50, 110, 90), mirrored: true);
        g.Ghost(Iso.At(104, 38, 120));
        foreach (var (x, y, up) in (ReadOnlySpan<(double, double, double)>)
            [(88, 122, 260), (92, 122, 200), (131, 90, 330), (134, 89, 260), (96, 24, 300), (100, 24, 240), (30, 112, 260), (130, 2, 320)])
        {
            // Height sets the size as well: a bat at 330 is drawn at 1.1, one at 200 at about
            // 0.67.
            g.Bat(Iso.At(x, y, up), size: up / 300);
        }
    }
}
