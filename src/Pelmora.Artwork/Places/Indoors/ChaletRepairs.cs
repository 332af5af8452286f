/*
 * Draws each decoration that can be mended in the chalet, in a whole and a broken state. Make
 * fills the table once: Pair turns one size and one draw method into two entries, and the snowman
 * has three stages instead. Each draw method takes a flag for the broken state and shares its
 * measurements between both, so the two pictures stay in the same place. Tilted, Splinters and
 * Cobweb supply the signs of decay. The held values change the easel until they are disposed, so
 * the place where a using begins and ends decides which parts are moved or tilted.
 */
using Pelmora.Artwork.Places.Outdoors;
using Pelmora.Artwork.Rooms;
using Pelmora.Artwork.Rooms.Furniture;

namespace Pelmora.Artwork.Places.Indoors;

/// <summary>
/// The decorations of the chalet, whole and broken. Whole ones shine; broken ones have come apart and lie grey in the dust.
/// </summary>
internal static class ChaletRepairs
{
    private const double Top = FurnitureBodies.TableTop;

    /// <summary>The game lifts the tree, the train and the garland by this much.</summary>
    private const double Lift = 60;

    private static readonly Tint log = ChaletFurniture.Log;
    private static readonly Tint red = ChaletFurniture.Red;
    private static readonly Tint green = ChaletFurniture.Green;
    private static readonly Tint snow = ChaletFurniture.Snow;

    /// <summary>
    /// Make only stores draw actions and does not run them, so the tints are read when something is
    /// painted.
    /// </summary>
    public static readonly Dictionary<string, Design> All = Make();

    private static Dictionary<string, Design> Make()
    {
        var all = new Dictionary<string, Design>
        {
            ["NYInteractive/SnowmanRepair"] = new("Heap of snow", 6, 6, 110, (g, p) => Snowman(g, balls: 1)),
            ["NYInteractive/SnowmanHalf"] = new("Half a snowman", 6, 6, 200, (g, p) => Snowman(g, balls: 2)),
            ["NYInteractive/Snowman"] = new("Snowman", 6, 6, 310, (g, p) => Snowman(g, balls: 3)),
        };
        // Adds two entries that differ in label and drawing but share size and overhang. Web, for
        // instance, gives NYInteractive/Web and NYInteractive/WebRepair, the second labelled "Net
        // of snowflakes, broken". Using a name twice would silently replace the earlier pair.
        void Pair(string name, Design whole, Action<Easel, bool> draw)
        {
            all["NYInteractive/" + name] = whole with { Draw = (g, p) => draw(g, false) };
            all[$"NYInteractive/{name}Repair"] = whole with
            {
                Label = whole.Label + ", broken",
                Draw = (g, p) =>
                {
                    using Easel.Held dust = g.Faded();
                    // The fading lasts while draw runs and ends with this action, so draw methods
                    // need not grey their own colours.
                    draw(g, true);
                },
            };
        }

        // Gives a size and label only. Its empty action is never run, because Pair sets Draw in
        // both copies.
        static Design Sized(string label, int width, int length, int height) => new(label, width, length, height, (g, p) => { });
        Pair("Lounger", Sized("Daybed", 10, 5, 130), Daybed);
        Pair("Train", Sized("Toy train", 6, 26, 170), Train);
        Pair("BigTable", Sized("Festive table", 8, 18, 130), Feast);
        Pair("Deer", Sized("Deer of lights", 6, 8, 300), Deer);
        Pair("Web", Sized("Net of snowflakes", 2, 8, 150), Net);
        Pair("Garland", Sized("Garland", 2, 22, 300) with { Overhang = 400 }, Garland);
        Pair("Tree", Sized("New Year tree", 8, 8, 420), Tree);
        return all;
    }

    private static Easel.Held Tilted(this Easel g, Spot around, double degrees)
    {
        // The shift by nothing is there for the value it returns: the rotation belongs to it and
        // ends when the caller disposes it. Call this in a using, or everything painted later is
        // tilted too.
        Easel.Held held = g.Shift(default);
        g.Canvas.RotateDegrees((float)degrees, (float)around.X, (float)around.Y);
        return held;
    }

    private static void Splinters(Easel g, Spot at)
    {
        g.Rod(at.Up(4, -34), at.Up(-8, 12), log, 8);
        g.Rod(at.Up(-14, -10), at.Up(6, 36), log.Top, 7);
    }

    private static void Cobweb(Easel g, Spot corner, double size)
    {
        for (int i = 0; i < 5; i++)
        {
            // Five threads fan out from the corner at 0.05, 0.14, 0.23, 0.32 and 0.41 of a turn.
            Spot end = corner + Touches.Round(0.05 + (i * 0.09), size);
            g.Stroke(Shape.Line(corner.X, corner.Y, end.X, end.Y), "FFFFFF", 2);
            // Cross threads at 0.35, 0.63 and 0.91 of the length join each thread to the next. The
            // last one has no neighbour, hence the test for i below 4.
            for (double part = 0.35; i < 4 && part < 1; part += 0.28)
            {
                Spot from = corner + ((end - corner) * part);
                // 0.14 is 0.05 + 0.09, so this is the same distance along thread i + 1.
                Spot to = corner + Touches.Round(0.14 + (i * 0.09), size * part);
                g.Stroke(Shape.Line(from.X, from.Y, to.X, to.Y), "FFFFFF", 2);
            }
        }
    }

    private static void Daybed(Easel g, bool broken)
    {
        g.Shadow(10, 5);
        // This leg stays outside the tilt: it still stands when the bed has sunk at the other end,
        // where the legs are missing.
        g.Leg(0.7, 4.3, 26, 7, log);
        // Pivots at the head end, level with the top of the leg, so the frame drops at its far end
        // and stays on the leg that is left. Zero degrees leaves the whole bed straight.
        using (g.Tilted(Iso.At(0, 2.5, 26), broken ? 7 : 0))
        {
            if (!broken)
            {
                g.Leg(9.3, 0.7, 26, 7, log);
                g.Leg(9.3, 4.3, 26, 7, log);
            }

            g.Box(0, 0, 22, 1, 5, broken ? 66 : 104, log, 0.4, 9);
            g.Box(0.8, 0, 22, 10, 5, 34, log, 0.2, 3);
            // The broken cushion stops at 5 and bares the frame beyond it, where slats and a loose
            // spring are then painted.
            Shape cushion = g.Box(1, 0.2, 32, broken ? 5 : 9.8, 4.8, 50, red, 0.6, 8, 4);
            if (broken)
            {
                g.Fill(Iso.Ring(6, 0.7, 7, 4.3, 0, 34).Add(Iso.Ring(7.8, 0.7, 9.2, 4.3, 0, 34)), log.Ink);
                g.Stroke(Shape.Line(10, 6, 0, -4, 20, -10, 0, -18, 20, -24, 2, -32, 16, -40), Palette.Graphite, 3);
            }
            else
            {
                // Repeats the limits of the whole cushion as ranges, and must follow if that box
                // changes.
                g.Pattern(cushion, 1, 9.8, 0.2, 4.8, 32, 50, Weave.Checks, Palette.Cream);
                g.Pillow(2.2, 2.5, 50, 58, green, 0.1, 1, Palette.Cream);
            }
        }

        if (broken)
        {
            // Back outside the tilt, so the splinters lie level on the floor. The web starts at
            // height 66, the top of the broken headboard.
            Splinters(g, Iso.At(7, 5.4));
            Cobweb(g, Iso.At(0.5, 4.6, 66), 60);
        }
    }

    private static void Train(Easel g, bool broken)
    {
        // The signal stands at the far end, so it goes first and the wagons cover it.
        Signal(g, Iso.At(2.8, 2.1, 10), broken);
        Tint[] paints = ["6FB8F0", Palette.Butter, green.Top, red];
        // Cars begin at y 1.5, 7.7, 13.9 and 20.1, and the last ends at 25.5, inside the 26 cells.
        // Car 3 is the engine, nearest the viewer. When broken, even cars slide by -1.2 and odd
        // ones by 1.2 and tilt the other way; both changes are undone before the next car.
        for (int car = 0; car < 4; car++)
        {
            using Easel.Held place = g.On(4.2 + (broken ? ((car % 2) - 0.5) * 2.4 : 0), 1.5 + (car * 6.2));
            using Easel.Held tilt = g.Tilted(Iso.At(1.3, 2.5, 10), broken ? (car % 2 == 0 ? 38 : -26) : 0);
            g.Box(0, 0, 10, 2.6, 5.4, car == 3 ? 20 : 38, paints[car], 0.2, 3);
            if (car == 3)
            {
                g.Box(0, 0, 20, 2.6, 2.2, 68, red, 0.2, 2);
                g.Inked(Iso.Front(2.62, Iso.Panel(0.5, 40, 1.7, 58, 3)), broken ? Palette.Graphite : "FFEDA8");
                g.Box(-0.2, -0.2, 66, 2.8, 2.4, 74, green, 0.3, 4);
                g.Box(0.3, 2.2, 20, 2.3, 5.3, 52, green, 0.6, 14, 8);
                g.Turned(1.3, 4.3, Props.Brass, [(7, 50), (13, 78)], 1.8, false, Palette.Graphite);
                // Puffs rise by 12, grow by 3 and drift back over the train, away from the
                // engine's front. A broken engine makes none.
                for (int puff = 0; !broken && puff < 3; puff++)
                {
                    g.Ball(Iso.At(1.3, 4.1 - (puff * 1.1), 96 + (puff * 12)), 10 + (puff * 3), snow, 1);
                }
            }
            else if (!broken)
            {
                // Offsets of 3 and 1 never lead back to the car's own paint: wagon 0 carries a red
                // gift and a butter one.
                g.Gift(0.4, 0.5, 38, 1.8, paints[(car + 3) % 4], Palette.White);
                g.Gift(0.5, 3, 38, 1.6, paints[(car + 1) % 4], red);
            }

            // A broken car keeps just the first of its two wheels.
            for (int wheel = 0; wheel < (broken ? 1 : 2); wheel++)
            {
                g.Draw(Iso.Front(2.7, Shape.Oval(1.2 + (wheel * 3), 13, 0.65, 13)), Props.Brass, red.Ink, 4);
            }
        }
    }

    /// <summary>It stands at the end of the line, with an arm that says whether the way is free.</summary>
    private static void Signal(Easel g, Spot foot, bool broken)
    {
        using Easel.Held place = g.Shift(foot);
        using Easel.Held tilt = g.Tilted(default, broken ? 6 : 0);
        g.Rod(new Spot(0, 0), new Spot(0, -120), log, 7);
        // The arm turns about the point where it meets the post, 108 up. The lamp is painted after
        // it and hides the joint.
        using (g.Tilted(new Spot(0, -108), broken ? 62 : -24))
        {
            g.Rod(new Spot(-4, -108), new Spot(44, -108), red, 11);
        }

        g.Ball(new Spot(0, -108), 11, broken ? Palette.Graphite : green.Top);
    }

    private static void Feast(Easel g, bool broken)
    {
        if (broken)
        {
            g.Shadow(8, 18);
            // Two halves, from y 0 to 8.6 and from 9.4 to 18, each turn about the legs at their
            // outer end. The turns are opposite, so both halves sink towards the gap in the
            // middle.
            foreach (var (y, pivot, turn) in (ReadOnlySpan<(double, double, double)>)[(0, 0.6, -13), (9.4, 17.4, 13)])
            {
                // Legs are drawn before the tilt and stay upright.
                g.Leg(7.3, pivot, 54, 7, log);
                g.Leg(0.7, pivot, 54, 7, log);
                using Easel.Held tilt = g.Tilted(Iso.At(4, pivot, 56), turn);
                g.Box(0, y, 50, 8, y + 8.6, Top, log, 0.1, 2);
                g.Stroke(Iso.Top(Top, Shape.Line(2, y, 2.6, y + 3, 1.8, y + 5).Add(Shape.Line(5.4, y + 8.6, 5, y + 5, 6, y + 3))),
                    log.Ink, 2.6);
            }

            Splinters(g, Iso.At(8, 9));
            g.Plate(Iso.At(8, 13));
            Cobweb(g, Iso.At(7.6, 17.4, 52), 58);
            // The broken table is complete here; the cloth and the meal belong to the whole one.
            return;
        }

        g.ClothTable(8, 18, Palette.White, red, log);
        for (int i = 0; i < 4; i++)
        {
            // Four places at y 2.4, 6.8, 11.2 and 15.6. Candle and cake are set off by -1.6 and
            // 0.6 from that, so they alternate down the middle.
            double y = 2.4 + (i * 4.4);
            g.Cup(Iso.At(1.2, y, Top), green);
            g.Candle(Iso.At(4, y - 1.6, Top), 30);
            g.Cake(Iso.At(4, y + 0.6, Top), ChaletFurniture.Baubles[(i + 3) % 5], 22);
            g.Plate(Iso.At(6.7, y, Top));
            g.Ball(Iso.At(6.7, y, Top + 7), 8, "FF9A3C");
        }
    }

    private static void Deer(Easel g, bool broken)
    {
        Spot foot = Iso.At(3, 4);
        g.Glow(foot, 130, 65, broken ? "3F569E" : "FFD98A", 0.6);
        using Easel.Held place = g.Shift(foot);
        Shape body = Shape.Blob(-66, -112, -30, -130, 24, -128, 44, -164, 62, -156, 62, -104, 34, -76, -48, -78);
        Shape legs = Shape.Line(-54, -90, -62, -44, -54, 4)
            .Add(Shape.Line(-34, -84, -38, -44, -30, -8)).Add(Shape.Line(28, -84, 30, 8)).Add(Shape.Line(48, -92, 56, -2));
        Shape head = Shape.Blob(38, -172, 56, -190, 78, -182, 98, -164, 86, -154, 54, -154);
        Shape antlers = Shape.Line(54, -188, 38, -222, 16, -250).Add(Shape.Line(38, -222, 46, -254)).Add(Shape.Line(44, -206, 16, -214))
            .Add(Shape.Line(62, -188, 74, -222, 96, -246)).Add(Shape.Line(74, -222, 68, -252));
        Tint wicker = "EDBE6C";
        if (broken)
        {
            // It has lost its antlers and sunk into the snow at the front.
            using (g.Tilted(new Spot(-54, 0), 17))
            {
                g.Rod(Shape.Line(-54, -90, -62, -44, -54, 4).Add(Shape.Line(-34, -84, -38, -44, -30, -8)).Add(Shape.Line(28, -84, 30, -30)),
                    wicker, 9);
                g.Inked(body, wicker, 2.4);
                g.Inked(head, wicker, 2.4);
                g.Dot(new Spot(70, -174), 3.4, Palette.DeepBrown);
                g.Stroke(Shape.Line(-14, -128, -2, -110, -14, -100, 0, -78), wicker.Ink, 3);
            }

            g.Inked(Shape.Blob(0, 8, 24, -18, 56, -12, 72, 12, 34, 20), snow, 1.4);
            // Lays the antlers on the ground: moved 70 to the left and squeezed to half their
            // height. A point at -188 lands at 44 and the highest tip, at -254, lands at 11.
            g.Rod(antlers.Map(p => new Spot(p.X - 70, ((p.Y + 188) * 0.5) + 44)), wicker, 5);
            return;
        }

        g.Glow(new Spot(10, -130), 170, 170, "FFE08A", 0.55);
        g.Rod(legs, wicker, 9);
        g.Rod(antlers, wicker, 6);
        g.Inked(body, wicker, 2.4);
        g.Inked(head, wicker, 2.4);
        g.Rod(Shape.Line(36, -146, 62, -138, 66, -108), red, 9);
        g.Ball(new Spot(97, -163), 7, red);
        g.Dot(new Spot(70, -174), 3.4, Palette.DeepBrown);
        for (int i = 0; i < 18; i++)
        {
            // Two rows of nine, with x from -54 to 42, at heights -116 and -94. Odd bulbs hang 8
            // lower, and as nine is odd the second row zigzags opposite to the first.
            Spot bulb = new((i % 9 * 12) - 54, (i / 9 * 22) - 116 + (i % 2 * 8));
            g.Glow(bulb, 13, 13, "FFFFFF", 0.9);
            g.Dot(bulb, 3, "FFFFFF");
        }
    }

    private static void Net(Easel g, bool broken)
    {
        // It ends where the only doorway to the living room begins, and is low enough for the daybed behind it to be tapped.
        var face = Facade.AlongY(1);
        using Easel.Held scale = g.Shrink(Iso.At(1, 0), 8.0 / 14);
        g.Shadow(2, 14, 0.14);
        // Lengths and heights below are for a net of 14 cells. The scale of 8 / 14 brings it down
        // to the 8 cells of its design, and the posts from 200 to about 114.
        g.Rod(face.At(0.5, 0, 0), face.At(0.5, 0, 200), log, 10);
        g.Rod(face.At(13.5, 0, 0), face.At(13.5, 0, broken ? 90 : 200), log, 10);
        g.Rod(face.At(0.5, 0, 196), face.At(13.5, 0, broken ? 86 : 196), log, 7);
        for (int i = 0; i < 6; i++)
        {
            double y = 1.9 + (i * 2.05);
            // Follows the fallen rail, which drops from 196 to 86 over 13 cells, and keeps the
            // torn threads just below it: at y 1.9 the top is about 180, and at 12.15 about 96.
            double top = broken ? 196 - (y * 8.2) : 196;
            g.Stroke(face.Line(y, top, y, broken ? top - 24 - (i % 3 * 18) : 40), "EAF6FF", 2);
            // Whole threads carry three flakes, set 20 lower on odd ones. When broken, odd threads
            // have one flake, which lies on the floor without a glow, and even ones have none.
            for (int row = 0; row < (broken ? i % 2 : 3); row++)
            {
                Spot flake = broken ? Iso.At(2, y) : face.At(y, 0, 150 - (row * 46) - (i % 2 * 20));
                g.Glow(flake, 36, 36, "9CDCFF", broken ? 0 : 0.7);
                g.Draw(Shape.Star(flake.X, flake.Y, 18, 6, 0.42), snow, "5C9CD4", 1.6);
            }
        }

        if (broken)
        {
            Cobweb(g, face.At(4, 0, 160), 90);
        }
        else
        {
            g.Boughs(face.At(0.5, 0, 200), face.At(13.5, 0, 200), sag: 0);
        }
    }

    /// <summary>It hangs from a beam that reaches from one post of the veranda to the next.</summary>
    private static void Garland(Easel g, bool broken)
    {
        // Gives a point on the beam in screen units, from (410, -290) at 0 to (-380, 105) at 1, so
        // the snow and the swags keep to one line.
        Spot Beam(double part) => new(410 - (part * 790), -290 + (part * 395));
        g.Rod(Beam(0), Beam(1), log, 15);
        g.Rod(Beam(0).Up(9), Beam(1).Up(9), snow, 7);
        for (int i = 0; i < 3; i++)
        {
            Spot from = Beam(0.06 + (i * 0.3)).Up(-10);
            // Whole swags run from 0.06 to 0.36, 0.66 and 0.96 of the beam, each starting where
            // the last ended. When broken, the first still hangs by both ends, while the others
            // keep their first end and dangle 170 down, with less sag.
            g.Boughs(from, broken && i > 0 ? from.Up(-170, -30) : Beam(0.36 + (i * 0.3)).Up(-10),
                broken ? 80 - (i * 36) : 40, withered: broken);
        }
    }

    private static void Tree(Easel g, bool broken)
    {
        using Easel.Held down = g.On(0, 0, -Lift);
        Spot foot = Iso.At(4, 4);
        g.Shadow(8, 8, 0.2, 4);
        g.Disc(foot, 96, broken ? log : red);
        if (broken)
        {
            // Needles are strewn before the tilt, so they lie flat on the floor while the trunk
            // leans.
            g.Strew(Plot.Of((0, 0, 8, 8)), 30, 7, green, Palette.Brown);
            using Easel.Held tilt = g.Tilted(foot, 14);
            g.Rod(foot, foot.Up(340), Palette.DarkWood, 12);
            for (int i = 0; i < 10; i++)
            {
                Spot fork = foot.Up(100 + (i * 24));
                // Branches leave the trunk from 100 to 316 up, to the left for even i and to the
                // right for odd. They reach 110 at the bottom and 29 at the top, which keeps the
                // outline of a fir, and the negative sag bends them upwards.
                g.Boughs(fork, fork.Up(-44, ((i % 2 * 2) - 1) * (110 - (i * 9))), sag: -8, withered: true);
            }

            return;
        }

        // Gifts follow the tree, so that they stand in front of its lowest branches.
        g.DressedFir(4, 4, 400, snow: false);
        g.Gift(5.6, 2.4, 0, 2.2, "6FB8F0", Palette.White);
        g.Gift(2.4, 5.6, 0, 2, Palette.Butter, red);
        g.Gift(5.4, 5.4, 0, 1.7, green.Top, Palette.White);
    }

    private static void Snowman(Easel g, int balls)
    {
        Spot foot = Iso.At(3, 3);
        Tint shade = "E4EEFA";
        g.Glow(foot, 100, 50, "3F569E", 0.45);
        // The first stage is a heap with the parts lying about, and shares just the glow with the
        // later ones.
        if (balls == 1)
        {
            g.Inked(Shape.Blob(-76, 4, -50, -34, -6, -58, 44, -36, 78, 2, 10, 26).Shift(foot.X, foot.Y), shade);
            g.Icon("carrot", foot.Up(36, 10), 44, 60);
            g.Rod(foot.Up(30, -30), foot.Up(84, -58), Palette.Brown, 4);
            g.Lathe(foot.Up(-22, 52), red, [(24, 0), (18, 32)]);
            return;
        }

        g.Ball(foot.Up(50), 62, shade, 2.2);
        // The arms go between the two balls: the upper ball, painted next, hides their inner ends.
        g.Rod(Shape.Line(-40, -140, -96, -176, -112, -172).Add(Shape.Line(40, -140, 92, -184, 92, -202)).Shift(foot.X, foot.Y),
            Palette.Brown, 4.5);
        g.Ball(foot.Up(132), 47, shade, 2.2);
        for (int i = 0; i < 3; i++)
        {
            g.Ball(foot.Up(146 - (i * 22), 10), 5, Palette.Graphite);
        }

        // Adds the head and what it wears to the second stage. The ball reaches from 164 to 236,
        // so it overlaps the chest, which ends at 179, and the hat at 228 sits over its crown. The
        // scarf comes after the head to cover the neck.
        if (balls == 3)
        {
            g.Ball(foot.Up(200), 36, shade, 2.2);
            g.Rod(Shape.Curve(-30, -174, 2, -164, 32, -174).Add(Shape.Line(-18, -168, -26, -124)).Shift(foot.X, foot.Y), green, 13);
            g.Dot(foot.Up(208, -4), 4.4, Palette.DeepBrown);
            g.Dot(foot.Up(208, 18), 4.4, Palette.DeepBrown);
            g.Stroke(Shape.Curve(-8, -188, 6, -181, 18, -186).Shift(foot.X, foot.Y), Palette.DeepBrown, 3);
            g.Inked(Shape.Polygon(foot.Up(203, 8), foot.Up(194, 46), foot.Up(192, 8)), "FF9A3C", 1.6);
            g.Lathe(foot.Up(228), red, [(29, 0), (21, 40)]);
        }
    }
}
