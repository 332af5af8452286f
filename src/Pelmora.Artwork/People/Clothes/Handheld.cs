/*
 * Draws the things a figure holds or rides on, and offers them as racks of cuts or, for three work
 * items, through a lookup by name. Small things go through Grip.Hold, which takes the hand, an
 * angle and a drawing made round the point (0, 0). Things that need the whole figure, such as the
 * newspaper, bowl, guitar and broom, are put on a body layer in figure coordinates instead, and
 * the magic stars are animated in front. Within a drawing the order of calls is the order of
 * overlap, so joints are hidden by what is painted later.
 */
using Pelmora.Artwork.People.Moves;

namespace Pelmora.Artwork.People.Clothes;

/// <summary>Things that people hold while they do something: sticks, a rod, food, papers, weights, a guitar.</summary>
internal static class Handheld
{
    /// <summary>
    /// Shared by the newspaper and the held papers, so a change of colour here shows in both.
    /// </summary>
    private static readonly Ramp paper = new(Ramp.Rgb(0xFBF7EC), Ramp.Rgb(0xDDD6C6), SKColors.White, Ramp.Rgb(0x6E6558));

    /// <summary>
    /// Both hands get the same drawing. Pompon starts from a fixed seed, so the two have the same
    /// arrangement of strips.
    /// </summary>
    public static readonly Rack Pompons = new(Dyes.Bright, new Cut("Pompons", item =>
    {
        Grip.Hold(item, true, 0, c => Pompon(c, item), false);
        Grip.Hold(item, false, 0, c => Pompon(c, item), false);
    }));

    public static readonly Rack News = new(Dyes.None, new Cut("Newspaper", Newspaper));
    public static readonly Rack Broom = new(Dyes.None, new Cut("Broom", FlyingBroom));
    public static readonly Rack Wand = new(Dyes.None, new Cut("Wand", item => Grip.Hold(item, true, -166, MagicWand)));
    public static readonly Rack Sparks = new(Dyes.None, new Cut("Magic", Magic));

    /// <summary>
    /// The two sticks are angled by the forearm that reaches the given point, not by a fixed
    /// number. They fit only a pose whose hands are at those points, so change the points together
    /// with the pose.
    /// </summary>
    public static readonly Rack DrumSticks = new(Dyes.None, new Cut("Drum sticks", item =>
    {
        Grip.Hold(item, true, Reach(true, 50, 165), DrumStick);
        Grip.Hold(item, false, Reach(false, 72, 168), DrumStick);
    }));

    public static readonly Rack Games = new(Dyes.Bright, new Cut("Fishing rod", item => Grip.Hold(item, false, 92, c => Rod(c, item))));
    public static readonly Rack Bowl = new(Dyes.Bright, new Cut("Bowl of noodles", Noodles));
    public static readonly Rack Fork = new(Dyes.None, new Cut("Fork", item => Grip.Hold(item, true, 170, DrawFork)));
    public static readonly Rack Dumbbells =
        new(Dyes.Bright, new Cut("Dumbbell", item => Grip.Hold(item, false, 0, c => Dumbbell(c, item))));
    /// <summary>
    /// Dyed is off because Guitar picks its own colour from the item's name.
    /// </summary>
    public static readonly Rack Guitars = new(Dyes.Cloth, new Cut("Guitar", Guitar, Dyed: false));

    public static readonly Rack Work = new(Dyes.None, new Cut("Papers", item => Grip.Hold(item, true, 0, Papers)));

    /// <summary>What one carries to the customer at work.</summary>
    public static bool DrawFixed(Item item)
    {
        // The result tells the caller whether something was drawn. Names must match exactly,
        // including case; an unknown or null name draws nothing and gives false.
        switch (item.Name)
        {
            case "Tray":
                Grip.Hold(item, true, Reach(true, 46, 152), Tray, false);
                return true;
            case "TubeInHand":
                Grip.Hold(item, true, 0, Tube);
                return true;
            case "FlowersInHand":
                Grip.Hold(item, true, 0, Flowers);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// The arm is solved for a hand at (x, y), and only the angle of the forearm is kept, ready to
    /// be passed to Grip.Hold for the same hand.
    /// </summary>
    private static float Reach(bool near, float x, float y) => Body.Person.Reach(near, x, y).Forearm;

    private static void Stick(SKCanvas c, Ramp ramp, float width, params Pt[] points)
    {
        SKPath line = Curve.Open(points);
        // The dark cord is 4.4 wider than the coloured one, which leaves an edge of 2.2 on both
        // sides whatever the width.
        c.Cord(line, ramp, width + 4.4f, width);
        // The shine is the same line moved up and to the left. For width 8 it moves 1.44 each way
        // and is 2.4 wide, which reaches at most about 3.2 from the middle and so stays inside the
        // half width of 4. The shares scale with the width, so this holds for thin sticks too.
        c.Stroke(Curve.Open([.. points.Select(p => p + new Pt(-width * 0.18f, -width * 0.18f))]), ramp.Light.WithAlpha(170), width * 0.3f);
    }

    private static void Pompon(SKCanvas c, Item item)
    {
        // The fixed seed keeps the strips in place from one drawing to the next. Two numbers are
        // taken per strip, first for the angle and then for the length, so an extra call would
        // rearrange all that follow.
        var chance = new Random(7);
        for (int ring = 0; ring < 3; ring++)
        {
            // The rings hold 22, 17 and 12 strips with base lengths of 31, 22 and 13. The longest
            // are painted first, so the shorter ones lie on top and the ball looks full.
            int count = 22 - (ring * 5);
            for (int i = 0; i < count; i++)
            {
                // A strip is moved by at most half a step, so it cannot pass its neighbour.
                float a = (i + ((float)chance.NextDouble() * 0.5f)) / count * MathF.Tau;
                float r = (31 - (ring * 9)) * (0.88f + ((float)chance.NextDouble() * 0.2f));
                Pt end = (r * MathF.Cos(a), r * MathF.Sin(a));
                // One strip in three takes the accent colour, and adding the ring number shifts
                // the pattern so that the colours do not line up from ring to ring.
                Ramp ramp = (i + ring) % 3 == 0 ? item.Accent : item.Cloth;
                c.Cord(Curve.Open((0, 0), (end * 0.6f) + new Pt(0, 1), end), ramp.Line, 7.4f, ring == 0 ? ramp.Shadow : ramp.Base, 4);
            }
        }

        // The dot covers the centre, where the strips all meet.
        c.Fill(Curve.Circle(0, 0, 7), item.Cloth.Light);
    }

    private static void Newspaper(Item item) => item.Put("Body", c =>
    {
        // The two pages share the fold from (394, 328) to (396, 394). If one is moved, the other
        // needs the same points or a gap opens.
        SKPath left = Curve.Closed(new(352, 336, true), new(394, 328, true), new(396, 394, true), new(355, 402, true));
        SKPath right = Curve.Closed(new(394, 328, true), new(434, 322, true), new(436, 388, true), new(396, 394, true));
        foreach ((SKPath page, float x, Ramp ramp) in ((SKPath, float, Ramp)[])[(left, 358, paper), (right, 400, paper)])
        {
            c.Fill(page, ramp.Base);
            c.Within(page, () =>
            {
                c.Stroke(Curve.Open((x, 343), (x + 30, 337)), Ramp.Rgb(0x5A5664), 5);
                for (int i = 0; i < 5; i++)
                {
                    // The lines fall slightly to the left to follow the slant of the page, and
                    // they form two columns with a gap of 5 between them.
                    c.Stroke(Curve.Open((x, 353 + (i * 9)), (x + 12, 351 + (i * 9))), Ramp.Rgb(0xA9A4AC), 2.2f);
                    c.Stroke(Curve.Open((x + 17, 350 + (i * 9)), (x + 31, 347.5f + (i * 9))), Ramp.Rgb(0xA9A4AC), 2.2f);
                }
            });
        }

        // The picture is painted over the text of the right page, so the lines need not leave room
        // for it.
        c.Fill(Curve.Closed(new(404, 357, true), new(426, 353.5f, true), new(427, 372, true), new(405, 375.5f, true)), Ramp.Rgb(0x8FD0F0));
        // The shadow strip is wider than needed and is clipped to the right page, so it ends
        // exactly at the fold. The page edges follow last, since the fills would otherwise cover
        // half their width.
        c.Within(right, () => c.Fill(Curve.Closed((390, 328), (400, 326), (402, 396), (390, 398)), paper.Shadow.WithAlpha(150)));
        c.Stroke(left, paper.Line, 2.8f);
        c.Stroke(right, paper.Line, 2.8f);
    });

    /// <summary>Behind the body, through below the seat.</summary>
    private static void FlyingBroom(Item item) => item.Put("BodyBack", c =>
    {
        // The stick runs on into the twigs, which are painted over its end; the band then hides
        // where the twigs begin.
        Stick(c, Ramp.Wood, 8, (250, 470), (340, 452), (400, 422), (456, 404));
        SKPath twigs = Curve.Closed(
            new(262, 458, true), (226, 452), (176, 462), new(160, 478, true), new(172, 482, true),
            new(158, 492, true), new(174, 495, true), (214, 494), new(262, 480, true));
        c.Rounded(twigs, Ramp.Gold, () =>
        {
            for (int i = 0; i < 5; i++)
            {
                // The strands start 3.4 apart at the band and are 7 apart halfway, so the bundle
                // spreads.
                c.Stroke(Curve.Open((262, 463 + (i * 3.4f)), (220, 460 + (i * 7)), (160, 468 + (i * 6))), Ramp.Gold.Shadow, 2.2f);
            }
        }, -3, -4);
        SKPath band = Curve.Closed(new(256, 456, true), new(266, 455, true), new(266, 484, true), new(256, 484, true));
        c.Rounded(band, Ramp.Of(0xD1495B), null, -2, -2);
    });

    private static void MagicWand(SKCanvas c)
    {
        Stick(c, Ramp.Of(0x5A4A78), 5, (-2, 16), (4, -46));
        // The three stars go from large to small: the dark one stands out by 4 as an edge, and the
        // light one is moved up and left as a shine.
        c.Fill(Curve.Star(5, -56, 17, 7.6f), Ramp.Gold.Line);
        c.Fill(Curve.Star(5, -56, 13, 5.8f), Ramp.Gold.Base);
        c.Fill(Curve.Star(3, -58, 6, 3), Ramp.Gold.Light);
    }

    /// <summary>Stars that rise in a spiral round the whole figure.</summary>
    private static void Magic(Item item) => item.Animate("RootFront", 16, 16, (c, frame) =>
    {
        SKColor[] colours = [Ramp.Rgb(0xFFE27A), Ramp.Rgb(0xFFB3D1), Ramp.Rgb(0xB5E4FF), Ramp.Rgb(0xFFFFFF)];
        for (int i = 0; i < 14; i++)
        {
            // This is how far a star has risen, from 0 to just under 1. The stars start a
            // fourteenth apart and gain a sixteenth per frame, so after 16 frames they are back
            // where they began. Both divisions must stay in floating point.
            float t = ((i / 14f) + (frame / 16f)) % 1;
            float a = (i * 2.4f) + (t * 5);
            float x = 336 + (MathF.Cos(a) * (104 - (t * 34)));
            // Stars climb from about y 540 to 220 while the circle narrows from 104 to 70. Star 0
            // in frame 8 has t 0.5 and lands near (266, 390).
            float y = 540 - (t * 320) + (MathF.Sin(a) * 16);
            // The first sine is zero at both ends of the climb, which hides the jump from top to
            // bottom. The second makes the star twinkle between 0.4 and 1 of that size.
            float size = 12 * MathF.Sin(t * MathF.PI) * (0.7f + (0.3f * MathF.Sin((frame * 0.8f) + i)));
            // Stars this small are skipped; otherwise the brown edge, which adds a fixed 2.4,
            // would still show as a spot.
            if (size > 2)
            {
                c.Fill(Curve.Star(x, y, size + 2.4f, (size * 0.36f) + 1.4f, 4), Ramp.Rgb(0xB0713A).WithAlpha(130));
                c.Fill(Curve.Star(x, y, size, size * 0.36f, 4), colours[i % colours.Length]);
            }
        }
    });

    private static void DrumStick(SKCanvas c)
    {
        Stick(c, Ramp.Wood, 4.6f, (-13, -6), (44, 16));
        c.Rounded(Curve.Oval(46, 17, 5, 4), Ramp.Wood, null, -1, -1, 2.2f);
    }

    private static void Rod(SKCanvas c, Item item)
    {
        // The line starts at the rod's tip, (146, -110), and ends inside the float, so it is drawn
        // before both. Moving the tip means changing this point as well.
        c.Stroke(Curve.Open((146, -110), (150, -30), (150, 92)), SKColors.White.WithAlpha(220), 1.8f);
        c.Rounded(Curve.Oval(150, 98, 6, 8), item.Cloth, () => c.Fill(Curve.Oval(150, 104, 8, 6), SKColors.White), -1, -1, 2.2f);
        Stick(c, Ramp.Wood, 3.4f, (20, -14), (80, -58), (146, -110));
        Stick(c, Ramp.Of(0x5A4A50), 6.4f, (-24, 17), (26, -18));
        c.Rounded(Curve.Circle(17, -2, 8), item.Cloth, () => c.Fill(Curve.Circle(17, -2, 2.6f), Ramp.Steel.Light), -2, -2, 2.4f);
    }

    private static void Noodles(Item item) => item.Put("Body", c =>
    {
        SKPath bowl = Curve.Closed(new(354, 384, true), (382, 392), new(412, 384, true), (405, 408), (394, 417), (372, 417), (360, 408));
        // The noodles and the round topping come before the bowl, whose front then hides their
        // lower ends. The arches peak at y 377 and 374 in turn, which makes the heap uneven.
        for (int i = 0; i < 6; i++)
        {
            float x = 364 + (i * 7.6f);
            c.Cord(Curve.Open((x - 4, 388), (x, 377 - (i % 2 * 3)), (x + 6, 388)), Ramp.Gold.Line, 6, Ramp.Gold.Light, 3);
        }

        c.Rounded(Curve.Circle(392, 379, 6), Ramp.Of(0xF2785C), null, -2, -2, 2.2f);
        c.Rounded(bowl, item.Cloth, () => c.Stroke(Curve.Open((350, 397), (382, 404), (414, 397)), item.Accent.Light, 4), -5, -4);
    });

    private static void DrawFork(SKCanvas c)
    {
        Stick(c, Ramp.Steel, 3.4f, (-2, 18), (2, -24));
        foreach (float x in (float[])[-4, 0.5f, 5])
        {
            Stick(c, Ramp.Steel, 1.8f, (x + 2, -24), (x + 3, -36));
        }

        // The food is wound over the prongs, so it has to be drawn after them.
        c.Cord(Curve.Open((-6, -34), (2, -44), (10, -34), (2, -28)), Ramp.Gold.Line, 6.6f, Ramp.Gold.Light, 3.4f);
    }

    private static void Dumbbell(SKCanvas c, Item item)
    {
        Stick(c, Ramp.Steel, 6, (-24, 0), (24, 0));
        foreach (int side in (int[])[-1, 1])
        {
            // The inner plate reaches from 23 to 31 and so covers the end of the bar at 24; the
            // smaller plate stands outside it, from 33 to 39.
            c.Rounded(Weight(side * 27, 8, 17), item.Cloth, null, -2, -3);
            c.Rounded(Weight(side * 36, 6, 11), item.Cloth, null, -1, -2);
        }

        static SKPath Weight(float x, float width, float high)
        {
            using var path = new SKPathBuilder();
            // The width is the full width, but high is only half the height, as the plate extends
            // that far above and below the bar: 17 gives a plate 34 tall.
            path.AddRoundRect(new SKRoundRect(new SKRect(x - (width / 2), -high, x + (width / 2), high), 3.4f));
            return path.Detach();
        }
    }

    private static void Guitar(Item item) => item.Put("Body", c =>
    {
        // This has to come first, because the drawing below reads item.Cloth and item.Accent. The
        // colour is looked up by name in the furniture code, which ties the held guitar to that
        // table.
        item.Dress(Rooms.Furniture.Hobbies.GuitarColour(item.Name).Right.Base);
        using SKAutoCanvasRestore place = c.At(340, 392);
        // The turn comes after the move, so the guitar rotates about (340, 392) and all points
        // below are relative to it. The canvas is restored when the callback ends.
        c.RotateDegrees(-25);
        SKPath neck = Curve.Closed(new(20, -6, true), new(116, -5, true), new(116, 5, true), new(20, 6, true));
        c.Rounded(neck, Ramp.Of(0x6B4634), () =>
        {
            for (int i = 0; i < 7; i++)
            {
                c.Stroke(Curve.Open((42 + (i * 11), -8), (42 + (i * 11), 8)), Ramp.Steel.Base, 1.4f);
            }
        }, 0, -2, 2.6f);
        c.Rounded(Curve.Closed(new(114, -8, true), new(137, -10, true), new(140, 6, true), new(114, 8, true)),
            item.Cloth, null, -2, -2, 2.6f);
        for (int i = 0; i < 3; i++)
        {
            c.Fill(Curve.Circle(120 + (i * 7), -12, 2.8f), Ramp.Steel.Line);
            c.Fill(Curve.Circle(120 + (i * 7), 11, 2.8f), Ramp.Steel.Line);
        }

        SKPath body = Curve.Closed(
            (-46, -2), (-34, -30), (-8, -29), (6, -20), (20, -25), (34, -14), (37, 1), (33, 16), (18, 25), (5, 20), (-10, 29), (-35, 28));
        // The body is painted after the neck and covers its lower end. The rim is the outline
        // stroked again inside the callback.
        c.Rounded(body, item.Cloth, () => c.Stroke(body, item.Accent.Base, 7), -5, -5);
        c.Fill(Curve.Circle(6, 0, 11), item.Cloth.Line);
        c.Stroke(Curve.Circle(6, 0, 12.4f), item.Accent.Base, 2.4f);
        c.Rounded(Curve.Closed(new(-31, -10, true), new(-25, -10, true), new(-25, 10, true), new(-31, 10, true)),
            Ramp.Of(0x6B4634), null, -1, -1, 2);
        foreach (float y in (float[])[-3.6f, -1.2f, 1.2f, 3.6f])
        {
            // The strings go over everything else, from the bridge to the head. They draw together
            // by a fifth on the way, from 3.6 to about 2.9 off the middle for the outer ones.
            c.Stroke(Curve.Open((-28, y), (126, y * 0.8f)), SKColors.White.WithAlpha(210), 1);
        }
    });

    private static void Papers(SKCanvas c)
    {
        // The rear sheet, moved by 4 and turned by 9 degrees, is first so that the straight one
        // covers it. Saving and restoring the canvas inside the loop keeps that turn from reaching
        // the second sheet.
        foreach ((float x, float turn) in ((float, float)[])[(4, 9), (0, 0)])
        {
            c.Save();
            c.RotateDegrees(turn);
            SKPath sheet = Curve.Closed(new(x - 4, -42, true), new(x + 32, -40, true), new(x + 31, 7, true), new(x - 5, 6, true));
            c.Rounded(sheet, paper, () =>
            {
                for (int i = 0; i < 5; i++)
                {
                    c.Stroke(Curve.Open((x + 2, -33 + (i * 8)), (x + 25 - (i % 2 * 6), -32 + (i * 8))), Ramp.Rgb(0x9AA4B8), 2);
                }
            }, -2, -2, 2.6f);
            c.Restore();
        }
    }

    private static void Tray(SKCanvas c)
    {
        // Between both hands, which are about thirty pixels apart.
        SKPath dish = Curve.Closed((-12, -9), (20, -6), (64, -10), (56, -1), (20, 3), (-5, 0));
        c.Rounded(dish, Ramp.Steel, null, -3, -4);
        // The dome stands on the dish and hides the middle of its rim, and the knob covers the top
        // of the dome.
        SKPath dome = Curve.Closed(new(-2, -9, true), (4, -30), (24, -42), (44, -31), new(52, -10, true), (24, -5));
        c.Rounded(dome, Ramp.Steel, () => c.Stroke(Curve.Open((9, -20), (19, -32)), SKColors.White, 5), -6, -5);
        c.Rounded(Curve.Circle(24, -45, 5), Ramp.Gold, null, -1, -1, 2.4f);
    }

    private static void Tube(SKCanvas c)
    {
        SKPath glass = Curve.Closed(new(-7, -44, true), new(9, -44, true), (9, 6), (1, 15), (-7, 6));
        Ramp liquid = Ramp.Of(0x57C878);
        c.Fill(glass, SKColors.White.WithAlpha(170));
        c.Within(glass, () =>
        {
            // The liquid is drawn wider than the glass and cut to it by the clip, so only its
            // sloping surface needs care. The outline and the rim come afterwards to stay whole on
            // top.
            c.Fill(Curve.Closed(new(-12, -18, true), new(14, -22, true), new(14, 20, true), new(-12, 20, true)), liquid.Base);
            c.Fill(Curve.Circle(4, -11, 2.6f), liquid.Light);
            c.Fill(Curve.Circle(-2, -4, 1.8f), liquid.Light);
        });
        c.Stroke(glass, Ramp.Steel.Line, 2.6f);
        c.Stroke(Curve.Open((-10, -45), (12, -45)), Ramp.Steel.Line, 5);
        c.Stroke(Curve.Open((-9, -45), (11, -45)), Ramp.Steel.Light, 2);
    }

    private static void Flowers(SKCanvas c)
    {
        Ramp green = Ramp.Of(0x4FA66A);
        // Colours and places are matched by index, so a new place needs a colour too; with too few
        // colours the loop below would throw.
        Ramp[] heads = [Ramp.Of(0xF386A8), Ramp.Of(0xF7C84E), Ramp.Of(0xA98BD6), Ramp.Of(0xF07E66), Ramp.Of(0x8FD0F0)];
        Pt[] places = [(-12, -36), (24, -38), (6, -48), (-4, -26), (16, -25)];
        foreach (Pt place in places)
        {
            // All stems start from one point inside the wrapping, (2, 8). They are finished before
            // the first flower so that no stem crosses a blossom.
            Stick(c, green, 2.4f, (2, 8), place);
        }

        for (int i = 0; i < places.Length; i++)
        {
            c.Flower(places[i].X, places[i].Y, heads[i], 6.6f, 5.4f, 4, Ramp.Rgb(0xFFF3BF), 2);
        }

        // The paper is last and covers the lower stems, so the bunch seems to stand in it.
        SKPath wrap = Curve.Closed(new(-17, -22, true), (3, -14), new(26, -23, true), new(8, 16, true), new(-3, 16, true));
        c.Rounded(wrap, Ramp.Pale.Dyed(Ramp.Rgb(0xF4B8C8)), () => c.Stroke(Curve.Open((5, -14), (3, 16)), Ramp.Rgb(0xE08098), 2), -3, -4);
    }
}
