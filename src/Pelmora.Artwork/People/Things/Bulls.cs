/*
 * Builds a bull from one body joint that carries the tail, four legs and the head, while two puffs
 * of breath hang on the head. Build times all keys as shares of one beat, and each turn ends at
 * the angle it began with, so the movement can repeat without a jump. Pictures stack in the order
 * of the Show calls, so the sequence of calls decides what covers what. The drawing lambdas run
 * only when Thing.Make paints them, each with its joint as origin.
 */
namespace Pelmora.Artwork.People.Things;

/// <summary>A bucking bull under its rider. It hangs on the rider's torso, so both rock together.</summary>
internal static class Bulls
{
    private static readonly Ramp horn = Ramp.Of(0xE8D2A8);

    public static Thing Build(uint fur, float wildness)
    {
        var thing = new Thing();
        var coat = new Ramp(Ramp.Rgb(fur), Ramp.Mix(fur, 0x5A2A40, 0.24f), Ramp.Mix(fur, 0xFFFFFF, 0.4f), Ramp.Mix(fur, 0x2E1420, 0.66f));
        Ramp hoof = Ramp.Of(0x5A4650);
        Ramp muzzle = Ramp.Of(0xF0B0A4);
        // Seconds for one round of the movement. A higher wildness shortens it: 1.3 gives 1
        // second, 2.6 gives half a second. As the divisor it must be above zero.
        float beat = 1.3f / wildness;
        Thing.Joint body = thing.Add(null, 336, 500);

        Thing.Joint tail = thing.Add(body, -98, -22);
        tail.Turn((0, -14), (beat * 0.3f, 34), (beat * 0.65f, -26), (beat, -14));
        thing.Show(tail, c =>
        {
            Limb(c, coat, 7, (4, 0), (-24, -18), (-46, -12));
            c.Rounded(Curve.Closed((-42, -14), (-56, -26), (-74, -18), (-70, -4), (-52, -2)), hoof, null, -2, -3);
        });
        // This pair goes in before the trunk, which covers the tops of its legs; the later pair
        // lies over the trunk. Opposite signs of kick swing the two legs of a pair apart.
        Leg(thing, body, coat, hoof, -66, -1, beat, 24);
        Leg(thing, body, coat, hoof, 62, 1, beat, -20);
        thing.Show(body, c =>
        {
            SKPath trunk = Curve.Closed(
                (-104, -14), (-88, -44), (-30, -48), (30, -50), (70, -66), (106, -40), (112, 8),
                (84, 48), (20, 54), (-40, 52), (-88, 38), (-108, 10));
            c.Rounded(trunk, coat, null, -8, -8);
            SKPath blanket = Curve.Closed(
                new(-42, -50, true), (0, -46), new(44, -52, true), new(44, 22, true), (0, 28), new(-46, 24, true));
            Ramp cloth = Ramp.Of(0xD1495B);
            c.Within(trunk, () =>
            {
                c.Rounded(blanket, cloth, () =>
                {
                    c.Stroke(Curve.Open((-48, 12), (0, 18), (48, 10)), Ramp.Gold.Base, 5);
                    c.Stroke(Curve.Open((-44, -32), (0, -28), (46, -34)), Ramp.Gold.Base, 3);
                }, -3, -4);
            });
            // Stroked after the blanket, which crosses the trunk's upper edge, so that the coat's
            // line stays on top there.
            c.Stroke(trunk, coat.Line, Pen.Outline);
        });
        Leg(thing, body, coat, hoof, -46, 1, beat, -26);
        Leg(thing, body, coat, hoof, 84, -1, beat, 22);

        Thing.Joint head = thing.Add(body, 96, -36);
        head.Turn((0, -8), (beat * 0.28f, 16), (beat * 0.6f, -14), (beat, -8));
        thing.Show(head, c =>
        {
            // The side mirrors a horn: x 54 with side 1 bends out to 84, x 14 with side -1 to -16.
            // Both roots reach into the face, which is drawn later and hides them.
            foreach ((float x, float y, int side) in ((float, float, int)[])[(14, -36, -1), (54, -33, 1)])
            {
                SKPath tip = Curve.Closed(
                    new(x + (side * 2), y + 14, true), (x + (side * 26), y + 2), new(x + (side * 30), y - 30, true),
                    (x + (side * 17), y - 10), new(x - (side * 4), y - 2, true));
                c.Rounded(tip, horn, null, -3, -2, 2.6f);
            }

            c.Rounded(Curve.Closed((2, -26), (-20, -36), (-30, -24), (-16, -14), (2, -14)), coat, null, -2, -3, 2.6f);
            SKPath face = Curve.Closed((-4, -22), (22, -42), (54, -36), (66, -12), (70, 16), (52, 34), (28, 32), (6, 14));
            c.Rounded(face, coat, null, -6, -6);
            c.Rounded(Curve.Oval(52, 20, 22, 16), muzzle, () =>
            {
                c.Fill(Curve.Oval(46, 17, 3.4f, 4.4f), muzzle.Line);
                c.Fill(Curve.Oval(62, 16, 3.2f, 4.2f), muzzle.Line);
            }, -3, -4, 2.6f);
            c.Cord(Curve.Open((47, 24), (52, 36), (60, 24)), Ramp.Gold, 6, 3);
            foreach (float x in (float[])[28, 52])
            {
                c.Fill(Curve.Oval(x, -10, 6.4f, 7.6f), SKColors.White);
                c.Stroke(Curve.Oval(x, -10, 6.4f, 7.6f), coat.Line, 2.2f);
                c.Fill(Curve.Oval(x + 1.5f, -9, 3.6f, 4.8f), Ramp.Rgb(0x3A2430));
                c.Fill(Curve.Circle(x, -11, 1.4f), SKColors.White);
            }

            c.Stroke(Curve.Open((18, -24), (34, -17)), coat.Line, 4.4f);
            c.Stroke(Curve.Open((62, -23), (47, -17)), coat.Line, 4.4f);
        });
        foreach (int i in (int[])[0, 1])
        {
            // The puffs start at 0.1 and 0.6 of a beat and last 0.35, so the second is over at
            // 0.95, before the closing key. A third would start at 1.1 and put the keys out of
            // order.
            float start = beat * (0.1f + (i * 0.5f));
            Thing.Joint breath = thing.Add(head, 72, 22);
            breath.Move((0, 0, 0), (start, 0, 0), (start + (beat * 0.35f), 34, 4), (beat, 34, 4));
            breath.Grow((0, 0.4f, 0.4f), (start, 0.4f, 0.4f), (start + (beat * 0.35f), 1.4f, 1.4f), (beat, 1.4f, 1.4f));
            // Alpha is zero at both ends of the beat, which hides the puff's jump back to the
            // muzzle. The fade-in takes a fixed 0.04 seconds and fits before the fade-out only
            // while wildness stays below about 11.
            thing.Show(breath, c =>
                c.Rounded(Curve.Circle(0, 0, 8),
                    new Ramp(SKColors.White, Ramp.Rgb(0xD8E0EA), SKColors.White, Ramp.Rgb(0x9AA6BA)), null, -2, -2, 2),
                (0, 0), (start, 0), (start + 0.04f, 0.9f), (start + (beat * 0.35f), 0), (beat, 0));
        }

        return thing;
    }

    private static void Leg(Thing thing, Thing.Joint body, Ramp coat, Ramp hoof, float x, int side, float beat, float kick)
    {
        Thing.Joint leg = thing.Add(body, x, 16);
        // Swings that die away over quarter beats: a kick of 24 gives 24, -9.6, 16.8 and then 0
        // degrees. Positive values move the hoof towards the tail.
        leg.Turn((0, 0), (beat * 0.25f, kick), (beat * 0.5f, -kick * 0.4f), (beat * 0.75f, kick * 0.7f), (beat, 0));
        Ramp tone = side < 0 ? coat with { Base = coat.Shadow } : coat;
        thing.Show(leg, c =>
        {
            SKPath shape = Curve.Closed((-23, -2), (0, -16), (22, -2), (16, 40), (13, 74), new(-12, 74, true), (-13, 42));
            c.Rounded(shape, tone, null, -4, -3);
            c.Rounded(Curve.Closed(new(-12, 72, true), new(13, 72, true), new(17, 92, true), new(-15, 92, true)), hoof, null, -3, -3);
        });
    }

    private static void Limb(SKCanvas c, Ramp ramp, float width, params Pt[] points) =>
        c.Cord(Curve.Open(points), ramp, width + 5.4f, width);
}
